# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Block, to connect: 171 moves, 8 % played (2 %), no choice
pattern Conn104 own connect
  .O   .a
  XX   XX
  M&   Mc
  .X   bX
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Block, to connect: 1414 moves, 6 % played (1 %), no choice
pattern Conn206 own connect
  &X   .X
  MX   MX
  .O   aO
  ~.   ~.
  if defend_against(M, own, a)

# Block, to connect: 335 moves, 7 % played (1 %), no choice
pattern Conn306 own connect
  x....   x....
  .X...   .X...
  &M.O.   .MaO.
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Block, to connect: 4628 moves, 5 % played (0.7 %), no choice
pattern Conn307 own connect
  &O   .O
  MX   MX
  .O   aO
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Bump, to connect: 201 moves, 3 % played (0.8 %), no choice
pattern Conn308 own connect
  ~O~   ~O~
  ...   .b.
  XM&   XMc
  O..   a..
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Bump, to connect: 289 moves, 4 % played (1 %), no choice
pattern Conn310 own connect
  OOX   OOX
  ..O   .bO
  &MX   aMX
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Solid connection, to connect: 28 moves, 0 % played (0.5 %), no choice
pattern Conn311 own connect
  O&XXO   O&XXO
  XMOXO   aMOXO
  if play_attack_defend_n(own, 1, 1, M, a)

# Cut, to connect: 81 moves, 10 % played (2 %), 4 choices, +1
pattern Conn312 own connect
  ....   ..b.
  ..MX   ..MX
  ..X&   ..Xa
  ..O.   ..O.
  ....   ....
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Cut, to connect: 289 moves, 6 % played (1 %), no choice
pattern Conn313 own connect
  ~O~   ~O~
  &X.   &X.
  .MX   aMb
  ..o   ..o
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut, to connect: 260 moves, 12 % played (1 %), no choice
pattern Conn314 own connect
  OX   OX
  XM   XM
  O&   Oa
  if play_attack_defend_n(opp, 1, 1, M, a)

# Diagonal move, to connect: 6322 moves, 1 % played (0.5 %), no choice
pattern Conn315 own connect
  ~..&X
  ..M.O
  x....

# Hane, to connect: 36 moves, 22 % played (2 %), no choice
pattern Conn401 own connect
  .&..   .ba.
  OXM.   OXM.
  X..X   X..X
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to connect: 201 moves, 8 % played (2 %), 2 choices, 0
pattern Conn402 own connect
  ..MX.   ..MX.
  O..&.   a..&.
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane, to connect: 1648 moves, 7 % played (1 %), no choice
pattern Conn403 own connect
  ..   ..
  M.   M.
  X&   X&
  OX   aX
  xo   xo
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane, to connect: 80 moves, 10 % played (1 %), 1 choice, +1
pattern Conn501 opp connect
  O...   O...
  O.M.   O.Ma
  O.&O   O.&b
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to connect: 1170 moves, 7 % played (1 %), 3 choices, +1
pattern Conn502 own connect
  ....   ....
  .M..   .M..
  &X.O   cX..
  if !play_connect_n(own, 0, 1, M, M, c)

# Hane, to connect: 2468 moves, 17 % played (2 %), no choice
pattern Conn503 own connect
  o&   o&
  MX   Ma
  .O   .O
  o~   o~
  if play_attack_defend_n(own, 0, 1, M, a)

# Hane, to connect: 3081 moves, 5 % played (0.9 %), no choice
pattern Conn504 own connect
  X.   X.
  &X   aX
  .M   .M
  O~   O~
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 11 moves, 36 % played (5 %), no choice
pattern Conn506 own connect
  ...   ...
  ...   .b.
  &M.   &Ma
  XOX   XOX
  XXO   XXc
  if !defend_against(M, own, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Stretch, to connect: never seen
pattern Conn507 own connect
  X.XO   X.Xb
  X.X.   X.Xa
  OX.M   OX.M
  XXO&   XXO&
  if defend_against(M, own, a) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone, to connect: 247 moves, 13 % played (3 %), 4 choices, +3
pattern Conn508 own connect
  OXx   aXx
  .OX   .OX
  .&X   .&X
  .M.   .M.
  x.o   x.o
  if !play_connect_n(own, 0, 1, M, M, a)

# Push or stretch along a stone, to connect: 148 moves, 5 % played (2 %), no choice
pattern Conn509 own connect
  X.X   X.X
  &X.   &X.
  M.O   Mba
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Attachment, to connect: 1 move, 0 % played (0.2 %), no choice
pattern Conn509b own connect
  .....   .....
  .....   ..a..
  .XM.&   .XM.b
  .....   .....
  X.O..   X.O..
  if play_attack_defend_n(own, 0, 2, M, a, M) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone, to connect: 1889 moves, 4 % played (2 %), no choice
pattern Conn510 own connect
  O..   O.a
  X&M   X&M
  .Xx   .bx
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection, to connect: 93 moves, 15 % played (2 %), no choice
pattern Conn601 own connect
  .&.   .a.
  XM.   XM.
  .OX   .OX
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 228 moves, 18 % played (3 %), 2 choices, +1
pattern Conn602 own connect
  .X&X   .XaX
  O.MO   O.MO
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Solid connection, to connect: 4317 moves, 9 % played (2 %), no choice
pattern Conn603 own connect
  .M&
  XOX

# Solid connection, to connect: 1608 moves, 7 % played (1 %), no choice
pattern Conn603b own connect
  XX   XX
  M&   Ma
  OX   OX
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 12627 moves, 6 % played (1 %), 1 choice, 0
pattern Conn604 own connect
  X&M   XaM
  .XO   .XO
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 301 moves, 24 % played (2 %), no choice
pattern Conn605 own connect
  XX&   XXa
  XOM   XOM
  OO.   OO.
  if !play_attack_defend_n(opp, 0, 1, M, a)

# Solid connection, to connect: 10549 moves, 5 % played (0.8 %), no choice
pattern Conn606 own connect
  M&   Ma
  OX   OX
  OX   OX
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 6300 moves, 5 % played (0.9 %), no choice
pattern Conn607 own connect
  M&   Ma
  OX   OX
  .X   .X
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 866 moves, 5 % played (1 %), no choice
pattern Conn608 own connect
  M&O   MaO
  OX.   OX.
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 418 moves, 16 % played (2 %), no choice
pattern Conn609 own connect
  O&X   OaX
  .MO   .MO
  if !play_attack_defend_n(opp, 0, 1, M, a)

# Solid connection, to connect: 287 moves, 10 % played (2 %), no choice
pattern Conn610 opp connect
  ..   ..
  O.   a.
  MO   MO
  O&   O&
  if play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection, to connect: 22 moves, 5 % played (2 %), no choice
pattern Conn611 own connect
  ..X   ..X
  .&.   .&.
  XM.   XMa
  .O.   .O.
  if !defend_against(M, own, a)

# Solid connection, to connect: 40 moves, 70 % played (7 %), no choice
pattern Conn701 own connect
  .&X.   .&X.
  .MOX   aMOX
  ..XO   ..XO
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Block, to connect: 31 moves, 13 % played (1 %), no choice
pattern Conn702 own connect
  .X.O   .a.O
  .M&.   bM&.
  ..XO   ..Xc
  if play_attack_defend_n(own, 0, 1, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Stretch, to connect: 534 moves, 2 % played (0.6 %), 1 choice, 0
pattern Conn703 own connect
  O.&x
  O.M.
  XX.x

# Stretch, to connect: never seen
pattern Conn704 opp connect
  &OO   bOO
  O.M   OaM
  .O.   .O.
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Push or stretch along a stone on the second line, to connect: 22 moves, 9 % played (4 %), no choice
pattern Conn705 own connect
  ...O   ...a
  .M&X   .M&X
  ..X.   ..X.
  ----   ----
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Stretch on the second line, to connect: 6950 moves, 0.5 % played (0.3 %), no choice
pattern Conn706 own connect
  ~.Oo
  &M..
  ....
  ----

# Solid connection on the third line, to connect: 177 moves, 4 % played (1 %), no choice
pattern Conn707 opp connect
  &O   &a
  OM   OM
  OO   OO
  ..   ..
  --   --
  if play_attack_defend_n(opp, 1, 1, M, a)

# Stretch on the fourth line, to connect: 1938 moves, 1 % played (1 %), no choice
pattern Conn708 own connect
  M&X   M&X
  ..O   ..a
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend2_n(own, 1, 1, M, M, a)
