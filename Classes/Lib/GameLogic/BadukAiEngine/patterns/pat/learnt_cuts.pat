# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Attachment, to connect: 234 moves, 4 % played (0.9 %), 2 choices, +1
pattern CC4 opp connect
  .....
  O.M.O
  ~o&o~

# Attachment, to cut: never seen
pattern CC5 opp own_not_dead cut
  xX.   xX.
  ..&   ..a
  ..M   ..M
  ...   ...
  ...   ...
  if dragon[a].status == ALIVE && does_attack(M, a)

# Block, to cut: 246 moves, 13 % played (2 %), 1 choice, 0
pattern CC8 own own_not_dead cut
  ...   .b.
  .MX   cMa
  X&.   X&.
  if dragon[a].status == ALIVE && !defend_against(M, own, b) && !play_attack_defend_n(own, 1, 2, M, c, c)

# Block, to cut and to attack: 208 moves, 11 % played (2 %), 1 choice, 0
pattern CC9 own own_not_dead opp_not_dead strategic_attack cut
  ~&..o   ~a..o
  XM.X.   XM.X.
  .....   .....
  ....o   ....o
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Block, to cut and to attack: 165 moves, 17 % played (2 %), 3 choices, +1
pattern CC10 own own_not_dead opp_not_dead strategic_attack cut
  ~..~X   ~..~a
  ..XXO   ..XXO
  ..M&.   ..M&.
  .....   .....
  if countlib(a) > 2

# Block, to cut: 12 moves, 58 % played (4 %), no choice
pattern CC10b own own_not_dead cut
  OXoX   OaoX
  .M&.   bM&.
  ....   ....
  if dragon[a].status == ALIVE && !play_attack_defend_n(own, 1, 2, M, b, b)

# Block, for a framework: 4904 moves, 8 % played (2 %), 16 choices, +2
pattern CC11 own moyo
  ~~&xx   ~~bxx
  .XM..   .XM..
  .o...   ao...
  o.~.x   o.~.x
  if moyo(own, a) != own && countlib(b) <= 4

# Block, to cut: 2629 moves, 6 % played (1 %), 6 choices, -2
pattern CC12 own own_not_dead cut
  Xo   Xo
  M&   M&
  .X   .a
  x~   x~
  if dragon[a].status == ALIVE && countlib(a) > 2 && !play_attack_defend_n(own, 1, 1, M, a)

# Hane, to cut: 6 moves, 33 % played (3 %), no choice
pattern CC13 own own_not_dead cut
  .....   .....
  .....   .....
  .....   .....
  .MX..   aMX..
  ..&X.   ..&X.
  ..OX.   ..OX.
  ..OX.   ..OX.
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Cut, to cut: 1 move, 0 % played (2 %), no choice
pattern CC13b own cut
  .&..   .&..
  XM.O   bMaO
  OX.X   OX.X
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut, to connect: 33 moves, 12 % played (1 %), no choice
pattern CC14 opp connect
  o.o
  .O.
  .&O
  xMX
  oO.

# Hane, to cut: 3 moves, 0 % played (0.5 %), no choice
pattern CC15 opp own_not_dead cut
  .O&OOX~
  ..M.XOX

# Push or stretch along a stone, to cut: 125 moves, 8 % played (2 %), 5 choices, +1
pattern CC16 own cut
  X&..   a&..
  .M..   .M..
  ..X.   ..X.
  if dragon[a].status == ALIVE

# Hane, to cut: 30 moves, 17 % played (2 %), no choice
pattern CC17 own own_not_dead cut
  ...X&.   ...a&.
  ...M..   ...Mb.
  ......   ......
  ...X..   ...X..
  if dragon[a].status == ALIVE && !play_attack_defend_n(own, 1, 2, M, b, b) && play_attack_defend_n(own, 0, 1, M, a)

# Push or stretch along a stone, to cut: 51 moves, 6 % played (3 %), 1 choice, -1
pattern CC19 opp own_not_dead cut
  o.O&   o.Ob
  O.M.   OaM.
  xX..   xX..
  if !play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend_n(own, 0, 1, M, b) &&
     !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block, to connect: 10426 moves, 0.7 % played (0.6 %), no choice
pattern CC20 opp connect
  .&~
  .MO
  O.~

# Bump, to connect: 2855 moves, 4 % played (1 %), no choice
pattern CC21 opp connect safe_for_opponent
  O.x
  &MO
  ..~

# Wedge, to cut: never seen
pattern CC22 opp own_not_dead cut
  X.X
  X.X
  &MX
  ...

# Cap or one-point approach, to connect: 245 moves, 0.8 % played (0.5 %), 2 choices, 0
pattern CC23 own connect
  .M.
  ...
  .X.
  &XO

# Cut, to cut: 4156 moves, 6 % played (1 %), no choice
pattern CC24 own own_not_dead cut
  ...
  .MX
  .X&

# Cut, to cut: never seen
pattern CC25 own own_not_dead cut
  .XM   .XM
  .&X   .aX
  if play_attack_defend_n(own, 1, 1, M, a)

# Cut, to connect: 228 moves, 8 % played (1 %), no choice
pattern CC27 own connect
  X&X
  OXM
  ...

# Cut, to cut: 1246 moves, 5 % played (0.9 %), no choice
pattern CC28 own own_not_dead cut
  xX   xX
  X&   a&
  MX   Mb
  if !play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Cut, to cut: 3401 moves, 6 % played (0.9 %), no choice
pattern CC29 own cut
  XM   XM
  &X   aX
  OX   OX
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Cut, to connect: 159 moves, 3 % played (0.8 %), no choice
pattern CC30 own connect
  .X&   .X&
  .MX   aMX
  O.X   O.X
  if !defend_against(M, own, a)

# Cut, to cut: 608 moves, 3 % played (0.4 %), no choice
pattern CC33 own own_not_dead cut
  .MX   aMX
  XX&   XX&
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Wedge, to cut: 34 moves, 12 % played (2 %), no choice
pattern CC34 own own_not_dead cut
  .X.   .X.
  .M.   aM.
  .X&   .X&
  .OX   .OX
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Cut, to cut and for territory: 23020 moves, 2 % played (0.7 %), 25 choices, +1
pattern CC35 own own_not_dead opp_not_dead territory cut
  oMX
  &X.

# Cut, to cut: never seen
pattern CC36 own own_not_dead cut
  XXM   XXM
  &.X   a.X
  if play_attack_defend_n(own, 1, 1, M, a)

# Push through, to cut: 6 moves, 17 % played (2 %), no choice
pattern CC37 own own_not_dead cut
  .X.   .X.
  &M.   bMa
  XXO   XXc
  if !play_attack_defend_n(own, 1, 2, M, a, a) && !play_connect_n(opp, 1, 1, M, b, c)

# Hane, to cut: never seen
pattern CC38 own own_not_dead cut
  o.   o.
  ..   ..
  .M   .M
  &X   aX
  X.   X.
  ~x   ~x
  if !play_attack_defend_n(own, 0, 1, M, a)

# Hane, to connect and to defend: 1881 moves, 16 % played (2 %), 15 choices, +2
pattern CC39 opp opp_not_dead strategic_defense connect
  ~oo   ~oo
  O.o   bao
  &M.   &M.
  Ox~   Ox~
  if moyo(own, a) != own && dragon[b].status != DEAD && countlib(b) > 1

# Hane, to connect and to defend: 44 moves, 7 % played (2 %), 1 choice, 0
pattern CC40 opp opp_not_dead strategic_defense connect
  ~.x
  .O&
  ..M
  ...
  ...
  O.~

# Hane, to connect: 62 moves, 15 % played (1 %), no choice
pattern CC41 own connect
  X..
  .M.
  .X&
  xO.

# Hane, to connect: 1430 moves, 12 % played (2 %), no choice
pattern CC42 own connect
  XO.
  &X.
  .M.

# Cut, to cut: 11 moves, 9 % played (4 %), no choice
pattern CC43 opp own_not_dead cut
  ....   ..a.
  .&M.   .bM.
  .OXO   .OXO
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane, to link up: 285 moves, 11 % played (1 %), 7 choices, 0
pattern CC44 opp weak_connect
  x..x
  ..M.
  .O&.
  O..x

# Hane, to connect: 255 moves, 13 % played (1 %), no choice
pattern CC45 own connect
  M.O   MaO
  X&.   Xb.
  .XX   .XX
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to cut and a good shape: 2525 moves, 10 % played (2 %), 54 choices, -3
pattern CC46 own own_not_dead cut shape_value=2
  ~x&.~   ~x&.~
  .MX~X   .Ma~X
  if dragon[a].status != DEAD && countlib(a) <= 4

# Hane, for territory: 34111 moves, 7 % played (1 %), 130 choices, -3
pattern CC47 own territory
  .o~   .o~
  XM.   XMa
  &xx   bxx
  o~~   o~~
  if moyo(own, a) != own && countlib(b) > 1

# Hane, to connect and a good shape: 8362 moves, 8 % played (1 %), 128 choices, -22
pattern CC48 own connect shape_value=2
  xM~   xM~
  &Xo   aXo
  XO~   XO~
  if countlib(a) <= 3 && dragon[a].status != DEAD

# Hane, to cut: 16 moves, 6 % played (2 %), no choice
pattern CC49 opp cut safe_for_opponent
  ...   ...
  XO.   XO.
  O&.   a&.
  .M.   .M.
  O..   O..
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Cut, to cut: 137 moves, 12 % played (3 %), 7 choices, 0
pattern CC51 own own_not_dead cut
  ...   ...
  ...   ...
  XM.   bMa
  &X.   &X.
  .OX   .OX
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane, to connect: 437 moves, 9 % played (1 %), 1 choice, 0
pattern CC52a own connect
  XO   XO
  &X   bX
  .M   aM
  X.   X.
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane, to cut: 326 moves, 6 % played (2 %), 4 choices, +1
pattern CC53 own cut safe_for_opponent
  ~&   ~&
  MX   Ma
  .O   .O
  X~   X~
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane, to connect: 736 moves, 3 % played (0.9 %), 3 choices, +1
pattern CC54 own connect
  X.
  .M
  &X
  .O

# Hane, to connect: 1484 moves, 4 % played (1 %), no choice
pattern CC57 opp connect
  .O.
  M..
  &O.
  ~.~

# Push or stretch along a stone, to link up and a good shape: 501 moves, 29 % played (4 %), 60 choices, +3
pattern CC58 own weak_connect shape_value=2
  o~XO   o~Xa
  .M&~   .M&~
  ..Xx   ..Xx
  ~ooo   ~ooo
  if countlib(a) <= 4

# Push or stretch along a stone, to link up: 1556 moves, 25 % played (3 %), 84 choices, -5
pattern CC59 own weak_connect
  ~M~   ~M~
  X&X   a&X
  OX~   OX~
  if countlib(a) > 1

# Push or stretch along a stone, to cut and to attack: 1075 moves, 15 % played (4 %), 4 choices, +2
pattern CC60 own own_not_dead opp_not_dead strategic_attack cut
  ~.x   ~.x
  .M.   .Ma
  X&.   X&.
  .X~   .X~
  if area(own, a) != opp

# Push or stretch along a stone, to connect and a good shape: 3005 moves, 12 % played (3 %), 50 choices, +11
pattern CC61 opp connect shape_value=2
  Oxox   cxox
  XOMo   aOMo
  ~&.o   ~&bo
  if moyo(own, M) != own && !attack_code(a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Push or stretch along a stone, to connect and to defend: 72 moves, 12 % played (3 %), 1 choice, 0
pattern CC63 opp opp_not_dead strategic_defense connect
  x..x   x..x
  ..M.   ..M.
  ..O&   ..O&
  O..X   a..X
  if countlib(a) <= 4

# Push or stretch along a stone, to connect: 1275 moves, 13 % played (3 %), 1 choice, 0
pattern CC64 opp connect
  XOM
  O&.
  ...

# Knight's move, to cut: never seen
pattern CC65 own own_not_dead cut
  ~...~   ~...~
  ..M..   ..Ma.
  X..X.   X..X.
  ~&..~   ~&..~
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Push through, to cut and to attack: 118 moves, 17 % played (2 %), 2 choices, 0
pattern CC66 opp own_not_dead opp_not_dead strategic_attack cut
  .&~
  .MO
  OX.

# Push through, to cut and a good shape: 5602 moves, 4 % played (1 %), 78 choices, 0
pattern CC67 own own_not_dead cut shape_value=2
  oXo   oao
  .M&   .M&
  ~Xx   ~bx
  if dragon[a].status != DEAD && !play_attack_defend_n(own, 1, 1, M, b)

# Push through, to cut: 6015 moves, 3 % played (0.9 %), no choice
pattern CC68 opp own_not_dead cut
  .&
  OM
  OX

# Push or stretch along a stone, to cut: 22 moves, 5 % played (5 %), no choice
pattern CC69 own own_not_dead cut
  .M.
  X&X
  ...

# Solid connection, to connect: 493 moves, 6 % played (1 %), no choice
pattern CC70 own connect
  .M&
  XOX
  .XX

# Block, to cut: 53 moves, 13 % played (2 %), 1 choice, -1
pattern CC72 own cut safe_for_opponent
  ..O   ..O
  .XX   .XX
  .M&   aM&
  ...   ...
  ..X   ..b
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection, to connect: 547 moves, 8 % played (2 %), no choice
pattern CC73 opp connect
  o~
  .&
  OM
  XO
  .o

# Solid connection, to connect: 3245 moves, 9 % played (1 %), no choice
pattern CC74 opp connect
  XO
  OM
  O&

# Solid connection, to cut: 65 moves, 0 % played (0.6 %), no choice
pattern CC75 opp own_not_dead cut
  X&.   X&.
  .MO   aMO
  OOX   OOb
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection, to connect and a good shape: 9547 moves, 11 % played (1 %), 218 choices, +22
pattern CC76 opp connect shape_value=2
  xMOX   xMbX
  ~O&x   ~cax
  if countlib(a) > 1 && !is_same_dragon(b, c)

# Solid connection, to connect: 49794 moves, 2 % played (0.7 %), 1 choice, 0
pattern CC77 opp connect
  OM.
  &O.

# Solid connection, to connect: 29 moves, 41 % played (6 %), no choice
pattern CC78 opp connect
  .......
  ..OMO..
  ...&...

# Solid connection, to connect: 12173 moves, 2 % played (0.9 %), no choice
pattern CC79 opp connect
  ..&
  OMO

# Bump, to connect: never seen
pattern CC81 opp connect safe_for_opponent
  OOO
  O.X
  &MO
  ...
  ...

# Push or stretch along a stone, to connect: 5 moves, 40 % played (4 %), no choice
pattern CC82 opp connect
  O&..
  XOM.
  .X.O

# Hane, to connect: 27 moves, 52 % played (6 %), 2 choices, +2
pattern CC83 opp connect
  .....
  .&M..
  .O...
  ...O.

# Block, to connect: 35 moves, 6 % played (1 %), no choice
pattern CC84 own connect
  oXO
  M&.
  X.O
  .Xx

# Stretch, to connect: 3163 moves, 0.2 % played (0.7 %), no choice
pattern CC85 opp connect safe_for_opponent
  O&X
  .O.
  .M.

# Wedge, to cut: 6185 moves, 2 % played (1 %), no choice
pattern CC86 own own_not_dead cut
  XMX   XMX
  &..   a..
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Wedge, to cut: 2656 moves, 3 % played (1 %), no choice
pattern CC87 own cut
  ..&   ..a
  XMX   XMX
  ...   ...
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Cut on the fourth line, to cut: 37 moves, 5 % played (6 %), no choice
pattern EC2 opp cut
  x..   x..
  O&M   O&M
  .OX   .aX
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the second line, to cut: 7 moves, 14 % played (2 %), no choice
pattern EC4 own own_not_dead cut
  XXO.   XXO.
  XO&.   XOa.
  .XM.   .cMb
  ....   ....
  ----   ----
  if countlib(a) <= 4 && play_attack_defend_n(own, 1, 2, M, b, b) && play_attack_defend2_n(own, 1, 2, M, b, b, c)

# Cut on the first line, to cut: 75 moves, 7 % played (0.2 %), no choice
pattern EC5 own own_not_dead cut
  .X&   .a&
  .MX   .MX
  ---   ---
  if dragon[a].status == ALIVE && safe_move(M, opp)

# Cut on the first line, to cut: 80 moves, 4 % played (0.1 %), no choice
pattern EC6 own own_not_dead cut
  OX   OX
  &X   aX
  XM   bM
  --   --
  if countlib(a) <= 3 && !play_attack_defend_n(own, 0, 1, M, b)

# Block on the fourth line, to connect: never seen
pattern EC7 opp opp_not_dead connect
  .&O
  OM.
  ..X
  .OO
  ...
  ---

# Hane on the first line, to cut: 16 moves, 50 % played (3 %), no choice
pattern EC8 own own_not_dead cut
  X.X&..   X.a&..
  ...XM.   ...XM.
  ------   ------
  if countlib(a) <= 2

# Clamp on the first line, to cut: 6 moves, 17 % played (0.3 %), no choice
pattern EC9 own own_not_dead cut
  OX   OX
  XO   XO
  X&   X&
  .X   .a
  .M   .M
  --   --
  if !attack_code(a) && dragon[a].status == ALIVE

# Hane on the first line, to connect and to defend: 130 moves, 7 % played (0.3 %), no choice
pattern EC10 own own_not_dead strategic_defense connect
  oXX
  &XO
  oM.
  ---

# Hane on the first line, to connect: 2457 moves, 8 % played (0.3 %), no choice
pattern EC11 opp connect
  O&O.   b&O.
  .M..   aM..
  ----   ----
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block on the third line, to cut: 5 moves, 0 % played (0.8 %), no choice
pattern EC12 own own_not_dead cut
  OX..   Oa..
  XO&.   XO&.
  XXM.   XXM.
  ....   ....
  ....   ....
  ----   ----
  if dragon[a].status == ALIVE

# Hane on the first line, to cut: never seen
pattern EC14 own own_not_dead cut
  .X   .X
  X&   .&
  M.   Mb
  --   --
  if !defend_against(M, own, b)

# Solid connection on the third line, to connect: 17 moves, 65 % played (9 %), no choice
pattern EC15 own connect
  ..X   .aX
  .M&   .M&
  .OX   .Ob
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the first line, to cut: 1 move, 0 % played (2 %), no choice
pattern EC16 own own_not_dead cut
  OX   OX
  X&   X&
  M.   Ma
  --   --
  if !defend_against(M, own, a)

# Block on the fourth line, to cut: 78 moves, 6 % played (1 %), no choice
pattern EC17 opp own_not_dead cut
  O&   Oa
  OM   OM
  X.   Xb
  ..   ..
  ..   ..
  --   --
  if !attack_code(a) && dragon[a].status == ALIVE && !play_attack_defend_n(own, 1, 2, M, b, M)

# Attachment on the second line, to cut and a good shape: 319 moves, 16 % played (2 %), 10 choices, -1
pattern EC18 opp own_not_dead cut shape_value=2
  X.~   X.~
  ...   ...
  &o.   ao.
  M..   M..
  ...   ...
  ---   ---
  if countlib(a) <= 3

# Hane on the first line, to cut: 21 moves, 52 % played (3 %), no choice
pattern EC19 own cut
  .XO..   .XO..
  .X&..   .Xb..
  ..XM.   ..XMa
  -----   -----
  if play_attack_defend_n(own, 1, 2, M, a, a) && !play_attack_defend2_n(own, 1, 1, M, M, b)

# Attachment on the second line, to connect: 52 moves, 0 % played (2 %), no choice
pattern EC20 own connect
  &XO
  .X.
  .M.
  ...
  ---

# Block on the second line, to cut: 51 moves, 16 % played (3 %), no choice
pattern EC23 own own_not_dead cut
  .&X   .&X
  XM.   XMa
  ...   ...
  ---   ---
  if !defend_against(M, own, a)

# Block on the second line, to link up: 12 moves, 0 % played (0.3 %), no choice
pattern EC24 own own_not_dead weak_connect
  OX&..o
  .XM...
  ......
  ------

# Block on the second line, to connect and to defend: 250 moves, 8 % played (1 %), 2 choices, -1
pattern EC25 own own_not_dead strategic_defense connect
  OXXo   aXXo
  .&M.   .bM.
  ....   ....
  ----   ----
  if countlib(a) <= 4 && play_attack_defend_n(opp, 1, 1, M, b)

# Hane on the third line, to cut: 33 moves, 6 % played (1 %), no choice
pattern EC26 opp own_not_dead cut
  XO..   aO..
  O&M.   O&M.
  O...   O...
  ....   ....
  ----   ----
  if dragon[a].status == ALIVE

# Cut on the third line, to connect: 64 moves, 6 % played (2 %), no choice
pattern EC28 own connect
  .X&.
  .MXO
  ....
  ....
  ----

# Block on the second line, to cut: 344 moves, 6 % played (1 %), 6 choices, -1
pattern EC30 own cut
  X.&x   X.ax
  ..MX   ..MX
  ....   ....
  ----   ----
  if countlib(a) <= 4

# Block on the second line, to connect: 252 moves, 6 % played (2 %), 5 choices, -4
pattern EC31 own connect safe_for_opponent
  ..
  .O
  &X
  MX
  ..
  --

# Block on the second line, to cut: 41 moves, 0 % played (0.7 %), no choice
pattern EC32 own own_not_dead cut
  Xo   bo
  &.   &.
  MX   Mc
  ..   a.
  --   --
  if defend_against(M, own, a) && !play_attack_defend_n(own, 1, 1, M, b) && !play_attack_defend_n(own, 0, 1, M, c)

# Push or stretch along a stone on the first line, to cut: never seen
pattern EC33 own own_not_dead cut
  OX.XX
  ..M&O
  -----

# Hane on the second line, to cut: 23 moves, 4 % played (1 %), no choice
pattern EC43 own own_not_dead cut
  ..&X   .a&X
  .MXO   bMXO
  ....   ....
  ----   ----
  if defend_against(M, own, a) && play_attack_defend_n(own, 1, 2, M, b, b)

# Diagonal attachment on the second line, to cut: 7 moves, 14 % played (4 %), no choice
pattern EC44 opp cut safe_for_opponent
  O.X
  .OO
  M..
  &..
  ---

# Diagonal move on the second line, to connect: 805 moves, 3 % played (0.4 %), no choice
pattern EC45 opp opp_not_dead connect
  M.O
  .O&
  ---

# Diagonal move on the second line, to connect: 4515 moves, 2 % played (0.5 %), 1 choice, 0
pattern EC46 opp connect
  &O.
  O.M
  ...
  ---

# Diagonal move on the second line, to connect: 6846 moves, 0.7 % played (0.5 %), no choice
pattern EC47 opp connect
  &O   &b
  O.   Oa
  .M   .M
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane on the second line, to connect and to defend: 35 moves, 46 % played (4 %), no choice
pattern EC48 own own_not_dead strategic_defense connect
  xX~
  &XO
  .M.
  ...
  ---

# Hane on the second line, to connect: 88 moves, 9 % played (2 %), 4 choices, -1
pattern EC49 opp connect
  OXO
  .O&
  ..M
  ...
  ---

# Hane on the second line, to defend and a good shape: 5764 moves, 9 % played (1 %), 120 choices, -7
pattern EC50 own own_not_dead opp_not_dead strategic_defense shape_value=2
  &x
  XM
  ~x
  --

# Hane on the second line, to connect: 200 moves, 6 % played (1 %), no choice
pattern EC51 opp connect safe_for_opponent
  O.O.
  &M..
  ....
  ----

# Hane on the second line, to connect: 755 moves, 8 % played (0.9 %), no choice
pattern EC52 opp connect
  O&O
  .M.
  ...
  ---

# Hane on the third line, to cut: 2 moves, 0 % played (0.2 %), no choice
pattern EC53 opp own_not_dead cut
  O.OO   O.OO
  &M.X   aM.X
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# Solid connection on the second line, urgent and to connect: 21 moves, 10 % played (2 %), 3 choices, -3
pattern EC54 opp connect min_move_value=10
  .OO&
  .OMO
  ~.OX
  ----

# Solid connection on the second line, to connect: 330 moves, 9 % played (2 %), no choice
pattern EC55 opp connect
  OMO
  &..
  ---

# Solid connection on the second line, to connect: 1182 moves, 2 % played (0.7 %), 2 choices, 0
pattern EC57 opp connect
  O.
  &O
  OM
  ..
  --

# Solid connection on the second line, to connect: 1868 moves, 2 % played (0.5 %), no choice
pattern EC58 own connect
  .X
  &X
  MO
  ..
  --

# Solid connection on the second line, to connect and a good shape: 578 moves, 13 % played (1 %), 18 choices, +2
pattern EC59 own connect shape_value=3
  oM&
  .Ox
  ---
  if safe_move(M, opp)

# Stretch on the second line, to connect and a good shape: 148 moves, 11 % played (2 %), 3 choices, -1
pattern EC60 opp connect shape_value=3
  O~   O~
  O&   Oc
  .O   .a
  .M   .M
  ..   .b
  --   --
  if countlib(a) <= 2 && safe_move(b, opp) && !play_attack_defend_n(own, 1, 1, M, c)

# Block on the third line, to cut and to attack: 84 moves, 18 % played (3 %), 3 choices, +1
pattern EC60a own own_not_dead opp_not_dead strategic_attack cut
  o.&.
  X.MX
  ....
  ....
  ----

# Block on the third line, to connect: 95 moves, 21 % played (3 %), 1 choice, 0
pattern EC61 opp connect
  .&.x   .&.x
  OM.O   OMab
  ....   ....
  ....   ....
  ----   ----
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block on the first line, to cut: 43 moves, 28 % played (1 %), no choice
pattern EC62 opp own_not_dead cut
  OOX   OOX
  .OO   .OO
  .M&   aM&
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Bump on the third line, to cut: 396 moves, 5 % played (2 %), 1 choice, +1
pattern EC64 own cut safe_for_opponent
  ..X   ..X
  XM&   aM&
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Cut on the third line, to cut: 48 moves, 12 % played (2 %), 1 choice, +1
pattern EC65 own own_not_dead cut
  X.   X.
  &X   &X
  XM   XM
  ..   .a
  ..   ..
  --   --
  if !defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, a, a)

# Cut on the third line, to cut: 151 moves, 13 % played (6 %), no choice
pattern EC66 own own_not_dead cut
  ..   ..
  &X   &X
  XM   XM
  ..   .a
  ..   ..
  --   --
  if !defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, a, a)

# Cut on the third line, to cut and to attack: 640 moves, 11 % played (3 %), no choice
pattern EC67 own own_not_dead opp_not_dead strategic_attack cut
  ~o   ~o
  &X   &a
  XM   XM
  ..   ..
  ..   ..
  --   --
  if countlib(a) <= 3

# Cut on the third line, to cut: 267 moves, 4 % played (0.7 %), no choice
pattern EC68 own own_not_dead cut
  MX   Ma
  X&   Xb
  ..   ..
  --   --
  if play_attack_defend_n(own, 1, 1, M, a) && !play_connect_n(own, 0, 1, M, M, b)

# Hane on the third line, to cut: 23 moves, 30 % played (4 %), no choice
pattern EC70 own own_not_dead cut
  .XX   .XX
  X&O   X&O
  M..   Ma.
  ...   ...
  ...   ...
  ---   ---
  if defend_against(M, own, a)

# Cut on the third line, to cut: never seen
pattern EC71 opp own_not_dead cut
  .&   .&
  XM   XM
  ..   .a
  ..   ..
  --   --
  if defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the third line, to connect: 14 moves, 14 % played (1 %), no choice
pattern EC73 opp connect
  O.&O
  O.M.
  ....
  ....
  ----

# Hane on the third line, to defend and for territory: 395 moves, 8 % played (1 %), 2 choices, 0
pattern EC74 own own_not_dead opp_not_dead territory strategic_defense
  XM.o   XMao
  &...   &...
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the third line, to connect: 1126 moves, 6 % played (0.6 %), no choice
pattern EC75 opp connect
  O.   ba
  &M   &M
  O.   O.
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Knight's move on the third line, to defend and for territory: 126 moves, 23 % played (4 %), 14 choices, -1
pattern EC76 own own_not_dead opp_not_dead territory strategic_defense
  ......
  ..&.X.
  ......
  ...M..
  ......
  ......
  ------

# Push or stretch along a stone on the third line, to cut and to attack: 140 moves, 22 % played (3 %), no choice
pattern EC78 own own_not_dead opp_not_dead strategic_attack cut
  .X.
  X&M
  ...
  ...
  ---

# Push or stretch along a stone on the third line, to cut and to attack: 73 moves, 19 % played (4 %), 1 choice, +1
pattern EC79 own own_not_dead opp_not_dead strategic_attack cut
  .Xx
  M&X
  ..O
  ...
  ---

# Push or stretch along a stone on the third line, to cut: 1 move, 0 % played (0.04 %), no choice
pattern EC80 opp cut safe_for_opponent
  X.X
  .&O
  MO.
  .O.
  ..O
  ---

# Solid connection on the third line, to link up and to defend: 232 moves, 13 % played (2 %), 15 choices, -3
pattern EC81 own strategic_defense weak_connect
  xX~   xX~
  x&X   x&a
  .MO   .MO
  o..   o..
  ...   ...
  ---   ---
  if countlib(a) > 2

# Solid connection on the third line, to connect: 151 moves, 12 % played (2 %), no choice
pattern EC101 own connect
  &X
  MO
  X.
  ..
  --

# Solid connection on the third line, to connect: 6939 moves, 3 % played (1 %), no choice
pattern EC102 opp connect
  O&
  MO
  ..
  ..
  --

# Block on the fourth line, to cut: 5 moves, 20 % played (2 %), no choice
pattern EC103 own own_not_dead cut
  .XO   .aO
  .M&   .M&
  ..X   ..X
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Solid connection on the third line, to cut: never seen
pattern EC104 opp own_not_dead cut
  OXO
  &OX
  OMO
  OOO
  ...
  ---

# Tiger's mouth on the third line, to connect: 466 moves, 2 % played (0.8 %), no choice
pattern EC106 own connect
  xMx
  &.O
  ...
  ---

# Wedge on the third line, to cut: 668 moves, 3 % played (1 %), no choice
pattern EC107 opp cut safe_for_opponent
  .&
  .M
  .X
  ..
  --

# Wedge on the third line, to cut: 3228 moves, 2 % played (1 %), no choice
pattern EC108 opp own_not_dead cut
  &MX
  ...
  ...
  ---

# Block on the fourth line, to connect: 133 moves, 11 % played (2 %), no choice
pattern EC109 opp connect
  O.   ba
  &M   &M
  .O   .O
  ..   ..
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block on the fourth line, to connect: 51 moves, 4 % played (2 %), no choice
pattern EC110 opp connect safe_for_opponent
  .O   .O
  ..   a.
  M&   Mb
  O.   O.
  ..   ..
  ..   ..
  --   --
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block on the fourth line, to connect: 72 moves, 7 % played (2 %), 1 choice, +1
pattern EC201 own connect
  XXO
  M&.
  ...
  ...
  ...
  ---

# Block on the fourth line, to connect: 86 moves, 9 % played (1 %), no choice
pattern EC202 opp connect
  .O
  ..
  MO
  &O
  .X
  ..
  --

# Block on the fourth line, to connect: 10 moves, 20 % played (6 %), no choice
pattern EC203 own connect safe_for_opponent
  .XO
  ...
  .M&
  .X.
  ...
  ...
  ---

# Cap or one-point approach on the fourth line, a good shape: 125 moves, 13 % played (4 %), no choice
pattern EC204 opp shape_value=3
  ..&....
  .......
  ..M....
  .......
  .......
  .......
  -------

# Cut on the fourth line, to cut: 147 moves, 7 % played (4 %), no choice
pattern EC205 own own_not_dead cut
  ..   a.
  MX   Mb
  X&   X&
  ..   ..
  ..   ..
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M) && !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut on the fourth line, to cut: 383 moves, 7 % played (3 %), no choice
pattern EC206 own own_not_dead cut
  XM
  &X
  ..
  ..
  --

# Cut on the fourth line, to cut: 534 moves, 4 % played (0.7 %), no choice
pattern EC207 own own_not_dead cut
  MX
  X&
  O.
  ..
  --

# Cut on the fourth line, to cut: 697 moves, 2 % played (0.6 %), no choice
pattern EC208 opp own_not_dead cut
  M&
  XO
  OO
  ..
  --

# Hane on the fourth line, to cut: 140 moves, 14 % played (4 %), 1 choice, 0
pattern EC209 own own_not_dead cut
  X.   X.
  .M   .M
  &X   aX
  ..   ..
  ..   ..
  --   --
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Knight's move on the fourth line, to cut and to attack: 14 moves, 7 % played (1 %), no choice
pattern EC210 own own_not_dead opp_not_dead strategic_attack cut
  ....
  .X..
  X...
  ...M
  .&..
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, to cut and a good shape: 31 moves, 35 % played (2 %), no choice
pattern EC211 opp own_not_dead cut shape_value=2
  .O.
  M..
  O&.
  X..
  ...
  ---

# Push or stretch along a stone on the fourth line, to cut and to attack: 49 moves, 43 % played (4 %), no choice
pattern EC212 own own_not_dead opp_not_dead strategic_attack cut
  x...
  .M.X
  .&X.
  ....
  ....
  ----

# Cut on the third line, to cut: 74 moves, 12 % played (1 %), no choice
pattern EC213 own own_not_dead cut
  X&O   XbO
  MX.   MX.
  ...   a..
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a) && !play_attack_defend2_n(own, 1, 1, M, M, b)

# Push or stretch along a stone on the fourth line, to cut: never seen
pattern EC214 opp own_not_dead cut
  ...
  .M.
  &OX
  O.O
  ...
  ---

# Wedge on the fourth line, to cut: 2485 moves, 0.8 % played (1 %), no choice
pattern EC215 opp own_not_dead cut
  &MX
  ...
  ...
  ...
  ---

# Block on the third line, to cut: 6 moves, 0 % played (2 %), no choice
pattern EC216 own own_not_dead cut
  X.
  .X
  O&
  XM
  O.
  ..
  --

# Hane on the fifth line, to connect: 125 moves, 10 % played (1 %), 1 choice, 0
pattern EC217 opp connect
  ..
  ..
  ..
  ..
  M.
  &O
  O.
  ..
  ..
  --

# Hane on the fifth line, to connect: 196 moves, 5 % played (2 %), no choice
pattern EC218 opp connect
  .M   aM
  O&   b&
  XO   XO
  ..   ..
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)
