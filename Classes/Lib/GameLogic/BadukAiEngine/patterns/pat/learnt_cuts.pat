# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Attachment: 1 %
pattern CC4 own own_not_dead cut
  XX   Xa
  .M   bM
  X.   X.
  X&   Xc
  if dragon[a].status == ALIVE && !play_attack_defend_n(own, 1, 2, M, b, M) &&
     !play_attack_defend2_n(own, 1, 1, M, M, c)

# Block: 17 %
pattern CC5 own own_not_dead cut
  ..X~   ..b~
  ..M&   .aM&
  ~..X   ~..X
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block: 13 %
pattern CC8 opp connect
  ..&..
  .OM.O
  .....

# Block: 12 %
pattern CC9 own own_not_dead cut
  ..X   ..X
  .M&   .Ma
  .XO   .XO
  if play_attack_defend_n(opp, 1, 1, M, a)

# Block: 8 %
pattern CC10 opp opp_not_dead strategic_defense connect
  O&O   b&O
  xMO   xMa
  if dragon[a].status != DEAD && countlib(b) > 1 && !play_connect_n(opp, 1, 1, M, b, a)

# Block: 8 %
pattern CC10b own moyo
  oo.   oo.
  XM.   aM.
  X&.   X&.
  Ox.   Ox.
  if dragon[a].status != DEAD && countlib(a) <= 4

# Block: 8 %
pattern CC11 opp connect
  OM.   OMa
  x&O   x&b
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block: 5 %
pattern CC12 own own_not_dead cut
  X&XO   X&XO
  .MXO   .MaO
  if play_attack_defend_n(own, 0, 1, M, a)

# Block: 3 %
pattern CC13 own own_not_dead cut
  .&M.   .&Mb
  XOX.   cOa.
  if dragon[a].status == ALIVE && !play_attack_defend_n(own, 1, 2, M, b, b) && play_attack_defend_n(own, 0, 1, M, c)

# Block: 3 %
pattern CC13b own connect
  XO
  &.
  MX
  ..

# Block: 3 %
pattern CC14 own cut safe_for_opponent
  X&M..
  X.X.x

# Block: 3 %
pattern CC15 own cut
  .x   .x
  X.   X.
  O&   Oa
  XM   XM
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Block: 3 %
pattern CC16 own own_not_dead cut
  OX   Oa
  &M   &M
  ..   ..
  XX   XX
  if dragon[a].status == ALIVE

# Block: 1 %
pattern CC17 own own_not_dead cut shape_value=2
  XX.   Xa.
  &M.   &M.
  O.X   ObX
  if play_attack_defend_n(own, 1, 1, M, a) && !play_attack_defend2_n(own, 1, 2, M, b, b, a)

# Bump: 2 %
pattern CC19 own connect
  O.   O.
  X&   Xa
  .M   .M
  .X   .X
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Cut: 47 %
pattern CC20 own connect shape_value=2
  ...~
  ....
  .XM.
  .&X.
  ..OX

# Cut: 14 %
pattern CC21 own own_not_dead cut
  x&X.   x&a.
  OXM.   OXM.
  X..~   X..~
  if dragon[a].status == ALIVE

# Cut: 10 %
pattern CC22 own own_not_dead opp_not_dead strategic_attack cut
  .XM~
  .&Xo

# Cut: 10 %
pattern CC23 own own_not_dead cut
  ...
  .&X
  .XM

# Cut: 9 %
pattern CC24 own weak_connect
  .X&   .X&
  .MX   .Ma
  ...   ...
  oO.   oO.
  if !does_attack(M, a)

# Cut: 9 %
pattern CC25 own own_not_dead cut shape_value=2
  &Xo   bao
  XMo   XMo
  o~.   o~.
  if !attack_code(a) && countlib(b) <= 4

# Cut: 7 %
pattern CC27 own cut
  MX
  X&
  .O

# Cut: 7 %
pattern CC28 own own_not_dead cut
  x.X&   x.a&
  x.MX   xbMX
  if dragon[a].status == ALIVE && !play_attack_defend2_n(own, 1, 2, M, b, b, a) &&
     play_attack_defend_n(own, 1, 1, M, a)

# Cut: 7 %
pattern CC29 own cut safe_for_opponent
  MX
  X&
  X.

# Cut: 7 %
pattern CC30 own own_not_dead cut
  .MX   bMa
  .X&   .X&
  if dragon[a].status == ALIVE && moyo(own, b) != own && !play_attack_defend_n(own, 1, 2, M, b, b)

# Cut: 7 %
pattern CC33 own cut
  XMo
  &X.
  X..

# Cut: 3 %
pattern CC34 own connect
  .X&   .X&
  .MX   aMX
  O.X   O.X
  if !defend_against(M, own, a)

# Cut: 3 %
pattern CC35 own own_not_dead opp_not_dead territory cut
  .MX   .MX
  &X.   aX.
  x~~   x~~
  if moyo(own, M) != opp && countlib(a) <= 4

# Cut: 3 %
pattern CC36 own own_not_dead cut
  XM.   XM.
  .X&   .Xa
  if !play_attack_defend_n(own, 0, 1, M, a)

# Cut: 1 %
pattern CC37 own own_not_dead cut
  OX.   Ob.
  &MX   &MX
  ...   .a.
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut: 1 %
pattern CC38 opp own_not_dead cut
  ..   a.
  M&   Mb
  X.   X.
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane: 22 %
pattern CC39 own connect
  ..X
  .M.
  &X.
  .OX

# Hane: 17 %
pattern CC40 own connect
  ..X.
  MXO.
  .&X.

# Hane: 14 %
pattern CC41 own own_not_dead opp_not_dead strategic_attack cut
  ~...X   ~...a
  ..M..   ..M..
  ..X&o   ..b&o
  if countlib(a) > 3 && !play_attack_defend_n(own, 1, 1, M, b)

# Hane: 13 %
pattern CC42 opp connect
  XO.   aO.
  O&.   O&.
  .M.   .M.
  if dragon[a].status != DEAD

# Hane: 12 %
pattern CC43 opp opp_not_dead strategic_defense connect
  ~O~   ~a~
  ~&M   ~&M
  XO~   Xb~
  ~Ox   ~Ox
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, a) && !play_attack_defend2_n(own, 1, 1, M, M, b)

# Hane: 9 %
pattern CC44 opp territory
  oooo   oooo
  ~&M.   ~&Mb
  ~Oxx   ~axx
  ~oo~   ~oo~
  if countlib(a) > 1 && moyo(own, M) != own && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Hane: 8 %
pattern CC45 opp connect safe_for_opponent
  ..M.
  .O&.
  OX..

# Hane: 8 %
pattern CC46 opp weak_connect
  O...   O..a
  ~.Mx   ~.Mx
  ~o&O   ~o&O
  if moyo(own, M) != own && area(own, a) != own

# Hane: 8 %
pattern CC47 own connect
  XO   XO
  &X   bX
  .M   aM
  X.   X.
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane: 7 %
pattern CC48 own own_not_dead cut
  MX.   MX.
  .&X   a&X
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane: 7 %
pattern CC49 own cut
  .X.   .X.
  ..M   ..M
  .&X   .&a
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane: 5 %
pattern CC51 own own_not_dead cut
  ~..X   ~..X
  .M..   .M..
  &X.x   aX.x
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane: 4 %
pattern CC52a opp cut safe_for_opponent
  X.
  .M
  O&
  .O
  ..
  ..

# Hane: 4 %
pattern CC53 opp connect
  O.OO
  &M..

# Hane: 4 %
pattern CC54 opp connect
  ..   ..
  &M   &M
  O.   ba
  XO   XO
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane: 3 %
pattern CC57 opp connect
  .O.M.
  O.O&.

# Hane: 2 %
pattern CC58 opp own_not_dead cut
  M&O   MbO
  .OX   aOX
  .O.   .O.
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane: 1 %
pattern CC59 opp connect
  X..
  &M.
  O.O

# One-point jump: 1 %
pattern CC60 opp connect
  ~&.X~
  O.M.O
  .....

# Push or stretch along a stone: 41 %
pattern CC61 own weak_connect shape_value=2
  ~oXO
  oM&X
  ~.Xx
  oooo

# Push or stretch along a stone: 19 %
pattern CC63 own own_not_dead opp_not_dead strategic_attack cut
  ~.x   ~.x
  .M.   .M.
  X&.   a&.
  .Xo   .Xo
  if countlib(a) > 2

# Push or stretch along a stone: 11 %
pattern CC64 opp connect shape_value=2
  Oxox   Oxox
  XOMo   aOMo
  ~&.o   ~&.o
  if moyo(own, M) != own && countlib(a) > 1

# Push or stretch along a stone: 6 %
pattern CC65 opp connect
  ....   ....
  O.MO   O.MO
  ...&   ...a
  ....   ....
  if !play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone: 6 %
pattern CC66 own own_not_dead cut
  X&M.   XbMa
  .X.o   .X.o
  if play_attack_defend_n(own, 1, 2, M, a, a) && !play_attack_defend_n(own, 0, 1, M, b)

# Push or stretch along a stone: 5 %
pattern CC67 own own_not_dead cut
  ..
  .M
  X&
  .X

# Push or stretch along a stone: 3 %
pattern CC68 opp connect
  OM.
  &.O
  XO.

# Push or stretch along a stone: 2 %
pattern CC69 own connect
  .M&   aM&
  X.X   X.X
  OX.   bX.
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push through: 14 %
pattern CC70 opp own_not_dead opp_not_dead strategic_attack cut
  .&~
  .MO
  OX.

# Shoulder hit or peep: 1 %
pattern CC72 own own_not_dead cut
  .&   .&
  X.   X.
  .X   .X
  M.   Ma
  if play_attack_defend_n(own, 0, 2, M, a, M)

# Shoulder hit or peep: under 1 %
pattern CC73 opp own_not_dead cut
  ...X   ...X
  .&..   .&a.
  ..M.   ..M.
  ....   ....
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Solid connection: 21 %
pattern CC74 opp own_not_dead cut
  ~&~
  OMO
  .X.

# Solid connection: 11 %
pattern CC75 opp opp_not_dead strategic_defense connect
  XO..   Xa..
  OM&.   OM&.
  if countlib(a) > 2

# Solid connection: 7 %
pattern CC76 opp connect safe_for_opponent
  O&
  MO
  ..

# Solid connection: 6 %
pattern CC77 opp own_not_dead cut
  OX   OX
  MO   MO
  &.   a.
  if !play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 5 %
pattern CC78 opp own_not_dead cut
  &O.   bO.
  OM.   OMa
  X..   X..
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection: 3 %
pattern CC79 opp connect shape_value=2
  xMO   xMa
  xO&   xbc
  ox~   ox~
  if dragon[a].status != DEAD && !is_same_dragon(a, b) && countlib(c) > 1

# Solid connection: 2 %
pattern CC81 opp connect
  ..&
  OMO

# Solid connection: 1 %
pattern CC82 own connect safe_for_opponent
  O&M
  ..O

# Solid connection: under 1 %
pattern CC83 own connect
  &MO
  O..

# Stretch: 1 %
pattern CC84 own own_not_dead cut
  X.X
  .M.
  .&.

# Stretch: 1 %
pattern CC85 own connect
  ..   ..
  ..   ..
  .O   aO
  M.   M.
  &.   &.
  ~O   ~O
  if defend_against(M, own, a)

# Tiger's mouth: under 1 %
pattern CC86 opp connect
  x&x
  ...
  ~M~
  O.O

# Wedge: 2 %
pattern CC87 opp connect
  &MX
  O.O

# Attachment on the first line: 3 %
pattern EC2 opp own_not_dead cut
  .X   .X
  X.   X.
  &.   &.
  M.   Ma
  --   --
  if defend_against(M, own, a) && play_attack_defend_n(own, 1, 2, M, a, M)

# Block on the first line: 45 %
pattern EC4 opp connect min_move_value=10
  XOOXO
  O.M&O
  -----

# Block on the first line: 14 %
pattern EC5 own cut
  XO&.   XO&.
  .XM.   .bMa
  ----   ----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block on the first line: 2 %
pattern EC6 opp own_not_dead strategic_defense connect
  X&O.O   X&O.O
  .MO..   aMO..
  -----   -----
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the first line: 2 %
pattern EC7 own own_not_dead cut
  .X   .X
  X&   b&
  M.   Ma
  --   --
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection on the first line: 25 %
pattern EC8 own connect shape_value=3
  .OX
  &XX
  MOX
  ---

# Attachment on the second line: 5 %
pattern EC9 opp own_not_dead opp_not_dead strategic_attack cut
  .X.&M..   .X.&Ma.
  ......x   ......x
  -------   -------
  if !defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, a, M)

# Attachment on the second line: 4 %
pattern EC10 opp own_not_dead cut shape_value=2
  X.~
  ...
  &o.
  M..
  ...
  ---

# Attachment on the second line: 1 %
pattern EC11 own connect
  &XO
  .X.
  .M.
  ...
  ---

# Attachment on the second line: under 1 %
pattern EC12 opp own_not_dead cut
  .&.X   .b.X
  .M..   aM..
  ....   ....
  ----   ----
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block on the second line: 7 %
pattern EC14 own own_not_dead cut
  .X   .X
  &O   &O
  MX   Mb
  ..   a.
  --   --
  if safe_move(M, opp) && defend_against(M, own, a) && play_attack_defend_n(own, 1, 1, M, b)

# Block on the second line: 5 %
pattern EC15 opp own_not_dead cut
  oOOX   oOOX
  &M.O   &MbO
  ...~   .a.~
  ----   ----
  if !defend_against(M, own, a) && play_attack_defend_n(own, 1, 2, M, b, M)

# Block on the second line: 4 %
pattern EC16 opp own_not_dead cut
  XO&O
  OOM.
  ....
  ----

# Clamp on the second line: 1 %
pattern EC17 own own_not_dead cut
  X&X
  ~X~
  .M.
  ...
  ---

# Cut on the second line: 13 %
pattern EC18 own cut safe_for_opponent
  X&x
  MX.
  ...
  ---

# Cut on the second line: 8 %
pattern EC19 opp own_not_dead opp_not_dead strategic_defense shape_value=2
  .&OO   .aOO
  .MXO   .MXO
  ...~   ...~
  ----   ----
  if countlib(a) <= 4

# Cut on the second line: 6 %
pattern EC20 own connect
  O.X&
  ..MX
  ....
  ----

# Diagonal move on the second line: 2 %
pattern EC23 opp connect
  &O.
  O.M
  ...
  ---

# Hane on the second line: 19 %
pattern EC24 own connect
  X&.   Xba
  OXM   OXM
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane on the second line: 14 %
pattern EC25 own own_not_dead cut
  .&X   .aX
  MX.   MX.
  ...   ...
  ---   ---
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane on the second line: 14 %
pattern EC26 opp connect
  OXO
  .O&
  ..M
  ...
  ---

# Hane on the second line: 10 %
pattern EC28 own own_not_dead cut
  .X   .X
  X&   X&
  M.   Ma
  ..   ..
  --   --
  if defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the second line: 9 %
pattern EC30 own own_not_dead cut
  XO   XO
  &.   &.
  XM   XM
  ..   .a
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line: 8 %
pattern EC31 opp connect safe_for_opponent
  O&.O   a&.O
  .M..   .M..
  ....   ....
  ----   ----
  if countlib(a) <= 4

# Hane on the second line: 7 %
pattern EC32 own own_not_dead cut
  XO.   bc.
  &X.   &X.
  .M.   aM.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b) && !play_connect_n(own, 0, 1, M, M, c)

# Hane on the second line: 3 %
pattern EC33 own own_not_dead cut
  OX   OX
  X&   X&
  M.   Ma
  ..   ..
  --   --
  if defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, a, M)

# Push or stretch along a stone on the second line: 6 %
pattern EC43 own connect safe_for_opponent
  OX
  .X
  M&
  ..
  --

# Push or stretch along a stone on the second line: 4 %
pattern EC44 own connect
  OX   OX
  X&   Xb
  .M   aM
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push through on the second line: 7 %
pattern EC45 own own_not_dead cut
  X&.   X&.
  XMX   aMX
  ...   .b.
  ---   ---
  if !attack_code(a) && !play_attack_defend_n(own, 1, 2, M, b, M)

# Solid connection on the second line: 9 %
pattern EC46 opp connect
  OMO   bMO
  &..   &a.
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Solid connection on the second line: 8 %
pattern EC47 own shape_value=3
  ~X&o   ~b&o
  XOM.   aOM.
  ....   ....
  ----   ----
  if dragon[a].status != DEAD && countlib(b) > 1

# Solid connection on the second line: 2 %
pattern EC48 opp connect
  &OO
  OM.
  ...
  ---

# Wedge on the second line: under 1 %
pattern EC49 own connect
  &.X.X.O
  XX...XX
  ..XMX..
  .......
  -------

# Attachment on the third line: under 1 %
pattern EC50 opp own_not_dead cut
  X.&.   X.&.
  ..M.   .aM.
  ....   ....
  ....   ....
  ----   ----
  if defend_against(M, own, a)

# Block on the third line: 23 %
pattern EC51 own own_not_dead cut
  o&..   o&..
  XM.X   XM.a
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the third line: 20 %
pattern EC52 opp connect
  O&.
  .MO
  ...
  ...
  ---

# Block on the third line: 19 %
pattern EC53 own own_not_dead cut
  .&X   .&X
  XM.   XMa
  ...   ...
  ...   ...
  ---   ---
  if !defend_against(M, own, a)

# Block on the third line: 11 %
pattern EC54 opp own_not_dead strategic_defense connect
  .O.
  &M.
  O..
  ...
  ---

# Block on the third line: 9 %
pattern EC55 own cut
  XX
  &M
  X.
  ..
  --

# Block on the third line: 8 %
pattern EC57 opp own_not_dead opp_not_dead strategic_attack cut
  .&OX   .&Oa
  .MOO   .MOO
  ....   ....
  ....   ....
  ----   ----
  if countlib(a) > 3

# Bump on the third line: 5 %
pattern EC58 own cut safe_for_opponent
  ..X   ..X
  XM&   aM&
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Cut on the third line: 14 %
pattern EC59 own own_not_dead opp_not_dead strategic_attack cut
  ~o
  &X
  XM
  ..
  ..
  --

# Cut on the third line: 12 %
pattern EC60 own own_not_dead opp_not_dead strategic_attack cut
  ..
  XM
  &X
  ..
  --

# Cut on the third line: 12 %
pattern EC60a own own_not_dead strategic_defense connect
  &.
  MX
  XO
  ..
  --

# Cut on the third line: 7 %
pattern EC61 own own_not_dead weak_connect
  OXMx   abMx
  ~&X.   ~&X.
  ..o.   ..o.
  ----   ----
  if countlib(a) <= 4 && !play_attack_defend_n(own, 0, 1, M, b)

# Cut on the third line: 7 %
pattern EC62 own own_not_dead cut
  MX   MX
  X&   Xa
  ..   ..
  --   --
  if safe_move(M, opp) && play_attack_defend_n(own, 1, 1, M, a)

# Cut on the third line: 4 %
pattern EC64 own own_not_dead cut
  X.   a.
  MX   MX
  .&   .&
  ..   ..
  --   --
  if safe_move(M, opp) && !play_attack_defend_n(own, 1, 1, M, a)

# Cut on the third line: 1 %
pattern EC65 opp own_not_dead cut
  .&   .b
  XM   XM
  ..   .a
  ..   ..
  --   --
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the third line: 16 %
pattern EC66 opp connect
  O.&O
  O.M.
  ....
  ....
  ----

# Hane on the third line: 11 %
pattern EC67 own own_not_dead opp_not_dead territory strategic_defense
  XM.o   aM.o
  &...   &...
  ....   ....
  ----   ----
  if !attack_code(a) && countlib(a) <= 3

# Hane on the third line: 10 %
pattern EC68 opp connect
  &O   &b
  M.   Ma
  .O   .O
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane on the third line: 9 %
pattern EC70 own strategic_defense weak_connect
  xX   xX
  ~&   ~a
  MX   Mb
  .O   .O
  .o   .o
  --   --
  if countlib(a) <= 3 && dragon[b].status != DEAD

# Knight's move on the third line: 16 %
pattern EC71 own own_not_dead opp_not_dead territory strategic_defense
  x..x   x..x
  .&.X   .&.a
  o...   o...
  ..M.   ..M.
  ....   ....
  ....   ....
  ----   ----
  if countlib(a) <= 4

# Push or stretch along a stone on the third line: 20 %
pattern EC73 own own_not_dead cut
  ~..X
  &M..
  X...
  ....
  ----

# Push or stretch along a stone on the third line: 8 %
pattern EC74 own connect
  OX   bX
  X&   X&
  .M   aM
  ..   ..
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Push or stretch along a stone on the third line: 4 %
pattern EC75 opp opp_not_dead connect
  O.
  &O
  .M
  ..
  ..
  --

# Push or stretch along a stone on the third line: 3 %
pattern EC76 own connect
  O.M
  XX&
  ...
  ---

# Shoulder hit or peep on the third line: 1 %
pattern EC78 opp cut safe_for_opponent
  X.M
  .&.
  ...
  ---

# Solid connection on the third line: 13 %
pattern EC79 own connect
  &X
  MO
  X.
  ..
  --

# Solid connection on the third line: 1 %
pattern EC80 opp connect
  O.
  MO
  &.
  ..
  --

# Solid connection on the third line: under 1 %
pattern EC81 own own_not_dead cut
  &M   &M
  XO   aO
  .X   .X
  --   --
  if !play_attack_defend_n(own, 1, 1, M, a)

# Stretch on the third line: 2 %
pattern EC101 own cut safe_for_opponent
  xo~X   xo~X
  ~M&~   ~Mb~
  X..o   Xa.o
  ....   ....
  ----   ----
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Stretch on the third line: 1 %
pattern EC102 own connect
  ~&~
  ~M~
  O.O
  ...
  ---

# Stretch on the third line: 1 %
pattern EC103 own connect
  &M
  O.
  .O
  --

# Block on the fourth line: 14 %
pattern EC104 opp connect
  O.   ba
  &M   &M
  .O   .O
  ..   ..
  ..   ..
  --   --
  if play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Block on the fourth line: 9 %
pattern EC106 own own_not_dead opp_not_dead strategic_attack cut
  X~
  &M
  XX
  X.
  ~~
  --

# Block on the fourth line: 9 %
pattern EC107 own connect
  XXO
  M&.
  ...
  ...
  ...
  ---

# Block on the fourth line: 4 %
pattern EC108 own own_not_dead cut
  MX.
  &.X
  ...
  ...
  ---

# Block on the fourth line: 3 %
pattern EC109 own own_not_dead cut
  ~.X   ~aX
  &M.   &M.
  .X.   .b.
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a) && !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block on the fourth line: 1 %
pattern EC110 opp connect
  O.
  ..
  MO
  &.
  ..
  ..
  --

# Bump on the fourth line: 4 %
pattern EC201 own cut
  &MX
  X..
  ...
  ...
  ---

# Bump on the fourth line: under 1 %
pattern EC202 own own_not_dead cut
  .X.
  ...
  .&.
  .M.
  .X.
  .X.
  ...
  ---

# Clamp on the fourth line: 1 %
pattern EC203 own opp_not_dead connect
  M.
  XX
  &.
  .O
  --

# Cut on the fourth line: 17 %
pattern EC204 opp connect safe_for_opponent
  .M&
  OXO
  ...
  ...
  ---

# Cut on the fourth line: 9 %
pattern EC205 own own_not_dead cut
  ..   c.
  MX   Ma
  X&   b&
  ..   ..
  ..   ..
  --   --
  if dragon[a].status == ALIVE && play_attack_defend_n(own, 1, 1, M, b) &&
     !play_attack_defend2_n(own, 1, 2, M, c, c, b)

# Cut on the fourth line: 8 %
pattern EC206 own own_not_dead cut
  XM   bM
  &X   &a
  ..   ..
  ..   ..
  --   --
  if !attack_code(a) && dragon[b].status == ALIVE && play_attack_defend_n(own, 1, 1, M, b)

# Cut on the fourth line: 1 %
pattern EC207 opp own_not_dead cut
  M&
  X.
  ..
  ..
  --

# Hane on the fourth line: 57 %
pattern EC208 opp own_not_dead cut
  &OO
  M..
  .O.
  .OX
  ...
  ---

# Hane on the fourth line: 38 %
pattern EC209 own own_not_dead cut
  &.X.   &.X.
  XM..   aM..
  ....   ....
  ....   ....
  ....   ....
  ----   ----
  if play_attack_defend_n(own, 1, 1, M, a)

# Hane on the fourth line: 15 %
pattern EC210 opp own_not_dead opp_not_dead strategic_attack cut
  O&M.
  XO..
  XO..
  ....
  ----

# Hane on the fourth line: 12 %
pattern EC211 opp connect safe_for_opponent
  oO
  ..
  &M
  O.
  ..
  ..
  --

# Push or stretch along a stone on the fourth line: 30 %
pattern EC212 opp own_not_dead cut shape_value=2
  ..
  .O
  M.
  O&
  X.
  ..
  --

# Push or stretch along a stone on the fourth line: 14 %
pattern EC213 opp connect
  O.M.   O.M.
  ..O&   ..a&
  ....   ....
  ....   ....
  ----   ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# Shoulder hit or peep on the fourth line: 1 %
pattern EC214 opp own_not_dead cut
  .M.
  &.X
  ...
  ...
  ---

# Shoulder hit or peep on the fourth line: 1 %
pattern EC215 opp own_not_dead cut
  .&   a&
  M.   M.
  .X   .X
  ..   ..
  ..   ..
  --   --
  if defend_against(M, own, a)

# Solid connection on the fourth line: 16 %
pattern EC216 opp connect shape_value=3
  &O   bO
  OM   OM
  X.   a.
  ..   ..
  ..   ..
  --   --
  if countlib(a) <= 3 && dragon[b].status == ALIVE

# Wedge on the fourth line: 1 %
pattern EC217 opp own_not_dead cut
  &MX
  ...
  ...
  ...
  ---

# Hane on the fifth line: 5 %
pattern EC218 opp own_not_dead cut
  .M   .M
  O&   Oa
  XO   bO
  ..   ..
  ..   ..
  --   --
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)
