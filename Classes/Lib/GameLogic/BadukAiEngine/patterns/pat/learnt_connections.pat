# Learnt by learn_shapes (Tools/shapes/), which writes this file anew, from the games that Tools/README.md names.
# A line tells what the move is, what the pattern finds it good or bad for, and how often strong players choose it
# where the generator accepts the pattern.
db pat

# Block, to connect: 9 %
pattern Conn104 own connect
  .O   .a
  XX   XX
  M&   Mc
  .X   bX
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Block, to connect: 8 %
pattern Conn206 own connect
  &X   bX
  MX   MX
  .O   aO
  ~.   ~.
  if defend_against(M, own, a) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block, to connect: 7 %
pattern Conn306 own connect
  x....   x....
  .X...   .X...
  &M.O.   bMaO.
  if !play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block, to connect: 4 %
pattern Conn307 own connect
  &O   bO
  MX   MX
  .O   aO
  if play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Bump, to connect: 3 %
pattern Conn308 own connect
  ~O~   ~O~
  ...   .b.
  XM&   XMc
  O..   a..
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Bump, to connect: 2 %
pattern Conn310 own connect
  OOX   OOX
  ..O   .bO
  &MX   aMX
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Solid connection, to connect: 20 %
pattern Conn311 own connect
  O&XXO   O&XXO
  XMOXO   aMOXO
  if play_attack_defend_n(own, 1, 1, M, a)

# Cut, to connect: 18 %
pattern Conn312 own connect
  ....   ..b.
  ..MX   ..MX
  ..X&   ..Xa
  ..O.   ..O.
  ....   ....
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Cut, to connect: 7 %
pattern Conn313 own connect
  ~O~   ~O~
  &X.   &X.
  .MX   aMb
  ..o   ..o
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut, to connect: 5 %
pattern Conn314 own connect
  OX   OX
  XM   XM
  O&   Oa
  if play_attack_defend_n(opp, 1, 1, M, a)

# Diagonal move, to connect: 1 %
pattern Conn315 own connect
  ~..&X   ~.abX
  ..M.O   ..M.O
  x....   x....
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to connect: 19 %
pattern Conn401 own connect
  .&..   .ba.
  OXM.   OXM.
  X..X   X..X
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to connect: 12 %
pattern Conn402 own connect
  ..MX.   ..MX.
  O..&.   a..&.
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane, to connect: 9 %
pattern Conn403 own connect
  ..   ..
  M.   M.
  X&   X&
  OX   aX
  xo   xo
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane, to connect: 8 %
pattern Conn501 opp connect
  O...   O...
  O.M.   O.Ma
  O.&O   O.&b
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to connect: 8 %
pattern Conn502 own connect
  ....   .a..
  .M..   .M..
  &X.O   cX.b
  if play_attack_defend2_n(own, 0, 2, M, a, M, b) && !play_connect_n(own, 0, 1, M, M, c)

# Hane, to connect: 6 %
pattern Conn503 own connect
  o&   o&
  MX   Ma
  .O   .O
  o~   o~
  if play_attack_defend_n(own, 0, 1, M, a)

# Hane, to connect: 5 %
pattern Conn504 own connect
  X.   X.
  &X   aX
  .M   .M
  O~   O~
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 56 %
pattern Conn506 own connect
  ...   ...
  ...   .b.
  &M.   &Ma
  XOX   XOX
  XXO   XXc
  if !defend_against(M, own, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Stretch, to connect: 34 %
pattern Conn507 own connect
  X.XO   X.Xb
  X.X.   X.Xa
  OX.M   OX.M
  XXO&   XXO&
  if defend_against(M, own, a) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone, to connect: 9 %
pattern Conn508 own connect
  OXx   aXx
  .OX   .OX
  .&X   .&X
  .M.   .M.
  x.o   x.o
  if !play_connect_n(own, 0, 1, M, M, a)

# Push or stretch along a stone, to connect: 6 %
pattern Conn509 own connect
  X.X   X.X
  &X.   &X.
  M.O   Mba
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Attachment, to connect: 13 %
pattern Conn509b own connect
  .....   .....
  .....   ..a..
  .XM.&   .XM.b
  .....   .....
  X.O..   X.O..
  if play_attack_defend_n(own, 0, 2, M, a, M) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone, to connect: 6 %
pattern Conn510 own connect
  O..   O.a
  X&M   X&M
  .Xx   .bx
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection, to connect: 22 %
pattern Conn601 own connect
  .&.   .a.
  XM.   XM.
  .OX   .OX
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 12 %
pattern Conn602 own connect
  .X&X   .XaX
  O.MO   O.MO
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 7 %
pattern Conn603 own connect
  .M&   .Ma
  XOX   XOX
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 5 %
pattern Conn603b own connect
  XX   XX
  M&   Ma
  OX   OX
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 2 %
pattern Conn604 own connect
  X&M   XaM
  .XO   .XO
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 2 %
pattern Conn605 own connect
  XX&   XXa
  XOM   XOM
  OO.   OO.
  if !play_attack_defend_n(opp, 0, 1, M, a)

# Solid connection, to connect: 2 %
pattern Conn606 own connect
  M&   Ma
  OX   OX
  OX   OX
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 1 %
pattern Conn607 own connect
  M&   Ma
  OX   OX
  .X   .X
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 1 %
pattern Conn608 own connect
  M&O   MaO
  OX.   OX.
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 1 %
pattern Conn609 own connect
  O&X   OaX
  .MO   .MO
  if !play_attack_defend_n(opp, 0, 1, M, a)

# Solid connection, to connect: 1 %
pattern Conn610 opp connect
  ..   ..
  O.   a.
  MO   MO
  O&   O&
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 15 %
pattern Conn611 own connect
  ..X   ..X
  .&.   .&.
  XM.   XMa
  .O.   .O.
  if !defend_against(M, own, a)

# Solid connection, to connect: 64 %
pattern Conn701 own connect
  .&X.   .&X.
  .MOX   aMOX
  ..XO   ..XO
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Block, to connect: 14 %
pattern Conn702 own connect
  .X.O   .a.O
  .M&.   bM&.
  ..XO   ..Xc
  if play_attack_defend_n(own, 0, 1, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Stretch, to connect: 2 %
pattern Conn703 own connect
  O.&x   O.&x
  O.M.   baM.
  XX.x   XX.x
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Stretch, to connect: under 1 %
pattern Conn704 opp connect
  &OO   bOO
  O.M   OaM
  .O.   .O.
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Push or stretch along a stone on the second line, to connect: 25 %
pattern Conn705 own connect
  ...O   ...a
  .M&X   .M&X
  ..X.   ..X.
  ----   ----
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Stretch on the second line, to connect: 1 %
pattern Conn706 own connect
  ~.Oo   ~.Oo
  &M..   aM..
  ....   ....
  ----   ----
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection on the third line, to connect: 1 %
pattern Conn707 opp connect
  &O   &a
  OM   OM
  OO   OO
  ..   ..
  --   --
  if play_attack_defend_n(opp, 1, 1, M, a)

# Stretch on the fourth line, to connect: 1 %
pattern Conn708 own connect
  M&X   M&X
  ..O   ..a
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend2_n(own, 1, 1, M, M, a)
