# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Attachment: 1 %
pattern Conn104 own connect
  X...O   X...O
  M..&X   Mb.aX
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Block: 7 %
pattern Conn206 own connect
  ...   ..b
  .&M   .cM
  XOX   XOX
  OX.   aX.
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Block: 7 %
pattern Conn306 own connect
  x....   x....
  .X...   .b...
  &M.O.   &MaO.
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block: 7 %
pattern Conn307 own connect
  o..   oa.
  XM.   bM.
  X&.   Xc.
  O..   O..
  if play_attack_defend2_n(own, 1, 2, M, a, a, b) && play_attack_defend2_n(own, 0, 2, M, a, M, c)

# Block: 7 %
pattern Conn308 own connect
  O..   O.b
  X&M   XaM
  XOX   XOX
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Block: 5 %
pattern Conn310 own connect
  &XO   &XO
  MXO   MXO
  ...   a..
  if defend_against(M, own, a)

# Block: 5 %
pattern Conn311 own connect
  .&M.   .aM.
  O.X.   O.X.
  x...   x...
  if !play_attack_defend_n(own, 0, 1, M, a)

# Block: 4 %
pattern Conn312 own connect
  &Xo   aXo
  MXO   MXc
  ...   b..
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Block: 3 %
pattern Conn313 own connect
  &.   &.
  MX   Ma
  ..   ..
  .O   .O
  ..   ..
  if play_attack_defend_n(own, 0, 1, M, a)

# Block: 3 %
pattern Conn314 own connect
  x&M..   x&Mb.
  XOX.O   XOX.a
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Block: 3 %
pattern Conn315 own connect
  ox   ox
  .X   .X
  OO   aO
  XX   XX
  M&   M&
  if !play_attack_defend_n(own, 1, 1, M, a)

# Bump: 3 %
pattern Conn401 opp connect
  OOX   OOX
  ..O   ..O
  OM&   aM&
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Cut: 9 %
pattern Conn402 own connect
  &XO   bXO
  XM.   XMa
  ...   ...
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Cut: 8 %
pattern Conn403 own connect
  .XO   .XO
  &MX   aMX
  if play_attack_defend_n(own, 1, 1, M, a)

# Cut: 7 %
pattern Conn501 own connect
  &XO   aXc
  XM.   XMb
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c) &&
     !play_connect_n(own, 0, 1, M, M, a)

# Hane: 12 %
pattern Conn502 own connect
  ..M.   ..Ma
  ..X&   ..Xc
  ..OX   ..Ob
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b) && play_attack_defend2_n(own, 0, 2, M, a, M, c)

# Hane: 10 %
pattern Conn503 own connect
  M.O   M.O
  X&X   XaX
  ..O   ..O
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane: 8 %
pattern Conn504 own connect
  ....   ....
  .M..   aM..
  &X.O   bX.O
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane: 6 %
pattern Conn506 own connect
  x.X   x.X
  MXO   MXa
  ~&.   ~&.
  if !play_attack_defend_n(own, 1, 1, M, a)

# Knight's move: 1 %
pattern Conn507 own connect
  .X&XO   bX&Xa
  M..X.   M..X.
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Push or stretch along a stone: 13 %
pattern Conn508 own connect
  ..O   .ab
  .M.   .M.
  X&X   X&X
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone: 8 %
pattern Conn509 own connect
  .XX   aXX
  M&X   MbX
  .XO   .XO
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone: 3 %
pattern Conn509b own connect
  ..O   ..b
  .&X   .&X
  .M.   aM.
  ..X   ..X
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone: 1 %
pattern Conn510 own connect
  XO   Xc
  .X   bX
  M&   Ma
  ..   ..
  if !play_attack_defend2_n(own, 1, 1, M, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c) &&
     !play_connect_n(own, 0, 1, M, M, c)

# Push or stretch along a stone: 1 %
pattern Conn601 own connect
  .O   .O
  .X   .X
  .X   .X
  M&   Ma
  if !play_attack_defend_n(own, 0, 1, M, a)

# Push through: 6 %
pattern Conn602 own connect
  o.O   o.O
  .X.   .b.
  .M&   aM&
  oXo   oXo
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection: 9 %
pattern Conn603 own connect
  .M&   aM&
  XOX   bOX
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection: 6 %
pattern Conn603b own connect
  .&X.   .&X.
  XMO.   aMO.
  if !play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 2 %
pattern Conn604 own connect
  M&   Ma
  OX   OX
  OX   OX
  ..   ..
  if play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 2 %
pattern Conn605 own connect
  ~&M   ~&M
  OXO   OXa
  ~XX   ~XX
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Solid connection: 2 %
pattern Conn606 own connect
  M&   Ma
  OX   OX
  OX   OX
  if play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 2 %
pattern Conn607 own connect
  &M   aM
  XO   XO
  ..   ..
  if play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 2 %
pattern Conn608 own connect
  .X   .X
  &X   aX
  MO   MO
  if play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 2 %
pattern Conn609 own connect
  .&M.   .aM.
  .XO.   .XO.
  if !play_attack_defend_n(own, 0, 1, M, a)

# Solid connection: 1 %
pattern Conn610 opp connect
  OO&   OO&
  .MO   aMO
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Solid connection: 1 %
pattern Conn611 own connect
  .&   .&
  .M   aM
  .O   .O
  ..   ..
  if defend_against(M, own, a)

# Solid connection: under 1 %
pattern Conn701 own connect
  X...   X...
  X&MO   XaMO
  if !play_attack_defend_n(own, 0, 1, M, a)

# Solid connection: under 1 %
pattern Conn702 own connect
  .&.   .b.
  OM.   OMa
  if defend_against(M, own, a) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Stretch: under 1 %
pattern Conn703 own connect
  .X..   .X.a
  O.&M   O.&M
  if !defend_against(M, own, a)

# Stretch: under 1 %
pattern Conn704 opp connect
  O.O.&   O.O.b
  O.M.~   OaM.~
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut on the first line: under 1 %
pattern Conn705 own connect
  OXX&   OXXa
  .XMX   .XMX
  ----   ----
  if play_attack_defend_n(own, 1, 1, M, a)

# Hane on the first line: 3 %
pattern Conn706 own connect
  .O   .O
  &X   aX
  .M   .M
  --   --
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Bump on the third line: 7 %
pattern Conn707 own connect
  ..O   .ab
  &MX   &MX
  X..   X..
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Solid connection on the third line: 1 %
pattern Conn708 opp connect
  &O   &a
  OM   OM
  OO   OO
  ..   ..
  --   --
  if play_attack_defend_n(own, 1, 1, M, a)
