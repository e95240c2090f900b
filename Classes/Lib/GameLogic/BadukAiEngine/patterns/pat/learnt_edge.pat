# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Attachment on the first line: 4 %
pattern EB4 opp own_not_dead territory
  ~X&   ~Xa
  X.M   X.M
  ---   ---
  if play_attack_defend_n(own, 1, 1, M, a)

# Block on the first line: 9 %
pattern EB5 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  xX~
  &OO
  MOo
  ---

# Block on the first line: 6 %
pattern EB6 own own_not_dead opp_not_dead territory strategic_defense
  ~&~
  XMo
  ---

# Block on the first line: 6 %
pattern EB7 own own_not_dead territory
  ~x
  XX
  M&
  --

# Block on the first line: 5 %
pattern EB8 own own_not_dead territory
  .&.
  XM.
  ---

# Block on the first line: 5 %
pattern EB9 own own_not_dead opp_not_dead territory strategic_defense
  &X~
  MXx
  ---

# Block on the first line: under 1 %
pattern EB10 own own_not_dead territory weak_connect
  XXO
  M&X
  ---

# Clamp on the first line: 3 %
pattern EB11 own own_not_dead opp_not_dead territory
  ~&x
  XXX
  ~M~
  ---

# Cut on the first line: 10 %
pattern EB102 opp own_not_dead opp_not_dead territory
  ~&~
  oMX
  ---

# Cut on the first line: 7 %
pattern EB104 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ~X.X   ~X.X
  &MX~   bMa~
  ----   ----
  if play_attack_defend_n(own, 1, 1, M, a) && !play_connect_n(own, 0, 1, M, M, b)

# Cut on the first line: 7 %
pattern EB105 own own_not_dead opp_not_dead territory weak_connect
  X&.   X&.
  MXO   MXa
  ---   ---
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Diagonal attachment on the first line: 13 %
pattern EB106 own own_not_dead opp_not_dead territory
  &.o
  oMX
  ---

# Diagonal move on the first line: 25 %
pattern EB107 opp own_not_dead opp_not_dead territory
  &XO.
  .OOO
  M...
  ----

# Hane on the first line: 49 %
pattern EB108 own own_not_dead opp_not_dead territory
  &..
  XM.
  ---

# Hane on the first line: 41 %
pattern EB109 own own_not_dead territory
  X&.
  .XM
  ---

# Hane on the first line: 40 %
pattern EB110 own opp_not_dead territory
  ~.
  &.
  XM
  --

# Hane on the first line: 28 %
pattern EB111 opp own_not_dead opp_not_dead territory
  .O
  O.
  &M
  --

# Hane on the first line: 2 %
pattern EB112 own own_not_dead territory
  |~X&X   |~X&a
  |...M   |...M
  +----   +----
  if play_attack_defend_n(own, 0, 1, M, a)

# Hane on the first line: 21 %
pattern EB113 own own_not_dead weak_connect
  ...X
  .X&X
  .M.O
  ----

# Hane on the first line: 20 %
pattern EB114 own opp_not_dead territory
  x~&
  ~MX
  ---

# Hane on the first line: 16 %
pattern EB201 opp opp_not_dead territory
  O.O
  oM&
  ---

# Hane on the first line: 15 %
pattern EB202 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  O&O   OaO
  .M~   .M~
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the first line: 13 %
pattern EB203 own own_not_dead territory
  ~~&
  xMX
  ---
  if moyo(own, M) != own

# Hane on the first line: 10 %
pattern EB204 own own_not_dead opp_not_dead territory
  .&.
  .XM
  ---

# Hane on the first line: 8 %
pattern EB205 own own_not_dead opp_not_dead strategic_defense
  XO~
  X&X
  M..
  ---

# Hane on the first line: 3 %
pattern EB206 own own_not_dead opp_not_dead territory
  ~X   ~X
  &X   aX
  ~M   ~M
  --   --
  if countlib(a) > 2

# Push or stretch along a stone on the first line: 2 %
pattern EB207 own opp_not_dead territory
  X.X~
  ~M&x
  ----

# Solid connection on the first line: 7 %
pattern EB208 opp own_not_dead opp_not_dead territory
  ..OO&O
  ...MOO
  ------

# Solid connection on the second line: 37 %
pattern EB209 opp joseki_less_urgent shape_value=-2
  &OXXo
  OMOXO
  .O.O.
  -----

# Clamp on the third line, poor here: 3 %
pattern EB210 own shape_value=-8
  xo~MX&x
  ....~..
  .......
  -------

# Diagonal move on the first line, poor here: under 1 %
pattern EB211 own shape_value=-8
  ~o&
  .Mo
  ---

# Solid connection on the first line: 7 %
pattern EB301 own own_not_dead territory
  X&.
  XMO
  ---

# Solid connection on the first line: 2 %
pattern EB302 opp own_not_dead opp_not_dead territory
  oOO~
  oO&X
  oMO~
  ----

# Solid connection on the first line: 2 %
pattern EB303 opp own_not_dead opp_not_dead territory strategic_defense
  Oo
  O&
  MO
  --

# Stretch on the first line: 9 %
pattern EB304 own opp_not_dead territory
  xxx&
  xX~M
  ----

# Stretch on the first line: 1 %
pattern EB305 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  &OO
  OOO
  ~OM
  ---

# Attachment on the second line: 11 %
pattern EB306 own own_not_dead opp_not_dead territory
  ~&~
  ..~
  .MX
  ...
  ---

# Attachment on the second line: 10 %
pattern EB307 opp opp_not_dead territory strategic_attack
  ..Mo
  ~.&.
  ----

# Attachment on the second line: 5 %
pattern EB308 own own_not_dead opp_not_dead territory reverse_followup_value=2
  ~o
  .O
  .&
  .X
  .X
  .M
  ..
  --

# Attachment on the second line: 3 %
pattern EB309 opp opp_not_dead territory
  ...
  &..
  M.X
  ...
  ---

# Attachment on the second line: 3 %
pattern EB310 opp own_not_dead opp_not_dead territory followup_value=8
  O..O
  ....
  &M..
  ....
  ----

# Attachment on the second line: 2 %
pattern EB311 opp opp_not_dead territory
  ..o
  X..
  .M&
  ...
  ---

# Attachment on the second line: 2 %
pattern EB312 opp own_not_dead opp_not_dead territory
  xOO.&.x   xOa.&.x
  ....M..   ...bM..
  .......   .......
  -------   -------
  if dragon_weak(a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Block on the second line: 21 %
pattern EB313 opp own_not_dead opp_not_dead territory
  O&~
  .MO
  ...
  ---

# Block on the second line: 13 %
pattern EB314 own own_not_dead opp_not_dead territory
  ..o
  ..&
  .XM
  ...
  ---

# Block on the second line: 10 %
pattern EB315 own own_not_dead opp_not_dead territory reverse_followup_value=3
  xX
  O&
  XM
  ..
  --

# Block on the second line: 10 %
pattern EB316 opp own_not_dead opp_not_dead strategic_attack
  O.
  O.
  X&
  OM
  ..
  --

# Block on the second line: 8 %
pattern EB317 opp own_not_dead opp_not_dead strategic_defense shape_value=3
  xOOX
  ..&O
  ..MO
  ....
  ----

# Hane on the second line: 5 %
pattern EB401 own own_not_dead territory helper=jump_out_far_helper
  X&
  M~
  ~~
  --

# Hane on the first line: 8 %
pattern EB402 own own_not_dead territory helper=jump_out_far_helper
  .X~X&
  ~..M.
  -----

# Push or stretch along a stone on the third line: 4 %
pattern EB403 own own_not_dead territory helper=jump_out_far_helper
  x~
  .X
  ..
  .X
  M&
  ..
  ..
  --

# Hane on the fourth line: 4 %
pattern EB405 own own_not_dead territory helper=jump_out_helper
  &.
  XM
  ..
  X.
  o.
  --

# Push or stretch along a stone on the second line: 4 %
pattern EB406 own own_not_dead territory helper=jump_out_helper
  X..o
  X&..
  .M..
  ....
  ----

# Block on the second line: 3 %
pattern EB407 own own_not_dead territory helper=jump_out_helper
  XOX
  O&X
  .MX
  ...
  ---

# Push or stretch along a stone on the second line: 11 %
pattern EB408 own own_not_dead territory helper=jump_out_helper
  .XO
  X&.
  .M.
  ...
  ---

# Block on the second line: 8 %
pattern EB410 own own_not_dead territory strategic_defense
  ooo   ooo
  XX.   Xb.
  &M.   aM.
  ...   ...
  ---   ---
  if !play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Block on the second line: 8 %
pattern EB411 opp own_not_dead opp_not_dead territory safe_for_opponent
  OO.
  &M.
  ...
  ---

# Block on the second line: 8 %
pattern EB412 own own_not_dead opp_not_dead territory shape_value=3
  XX.o
  &M..
  o...
  ----

# Block on the second line: 7 %
pattern EB501 own own_not_dead opp_not_dead territory strategic_defense
  o&x
  XM.
  ...
  ---

# Block on the second line: 7 %
pattern EB501a opp own_not_dead opp_not_dead territory strategic_defense
  OO   OO
  XO   XO
  &M   aM
  ~x   ~x
  --   --
  if play_attack_defend_n(own, 1, 1, M, a)

# Block on the second line: 6 %
pattern EB502 own own_not_dead territory shape_value=-0.5
  OXX   OXX
  X&O   X&O
  XM.   aM.
  ...   b..
  ---   ---
  if dragon[a].status != DEAD
  do add_antisuji_move(b);

# Block on the second line: 5 %
pattern EB503 own own_not_dead territory
  x.X   x.X
  .XO   .XO
  .M&   .M&
  ...   ..a
  ---   ---
  do add_antisuji_move(a);

# Block on the second line: 3 %
pattern EB504 own own_not_dead opp_not_dead territory reverse_followup_value=3
  oX
  MX
  &~
  --

# Clamp on the second line: 3 %
pattern EB505 own own_not_dead opp_not_dead territory followup_value=8
  .xo
  X.x
  X..
  &XM
  o..
  ---

# Clamp on the second line: 3 %
pattern EB506 opp own_not_dead opp_not_dead territory
  OX.x
  OO&M
  ..~.
  ----

# Cut on the second line: 17 %
pattern EB507 own own_not_dead opp_not_dead territory strategic_defense
  X&
  MX
  XX
  --

# Cut on the second line: 14 %
pattern EB507a opp own_not_dead opp_not_dead shape_value=3
  ~&   a&
  XM   XM
  ~X   bX
  --   --
  if somewhere(own, 1, 2, a, b)

# Diagonal move on the second line: 5 %
pattern EB508 opp own_not_dead territory
  ..&O..   ..cO.a
  ..O.M.   ..O.Mb
  ......   ...d..
  ------   ------
  if moyo(own, a) == own && play_attack_defend2_n(own, 1, 2, M, b, b, c)
  do add_antisuji_move(d);

# Diagonal move on the second line: 5 %
pattern EB509 own own_not_dead opp_not_dead moyo
  &.X.
  .M~X
  ....
  ----

# Diagonal move on the second line: 4 %
pattern EB510 own own_not_dead opp_not_dead territory strategic_defense
  &.   &.
  ~M   ~M
  X.   a.
  --   --
  if !attack_code(a)

# Hane on the second line: 28 %
pattern EB511 own own_not_dead opp_not_dead strategic_defense shape_value=3
  ...x
  .X&.
  .M..
  ....
  ----

# Hane on the second line: 23 %
pattern EB512 opp own_not_dead opp_not_dead territory
  ~O&O
  ..M.
  ....
  ----

# Hane on the second line: 18 %
pattern EB513 own own_not_dead opp_not_dead territory strategic_attack
  &..
  XM.
  ...
  ---

# Hane on the second line: 18 %
pattern EB514 opp own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=6
  O&O   OaO
  .Mo   .Mo
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# Hane on the second line: 17 %
pattern EB515 opp own_not_dead opp_not_dead territory weak_connect
  O&O   OaO
  ~M.   ~M.
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# Hane on the second line: 16 %
pattern EB516 own own_not_dead territory
  ..x   ..x
  .X&   .a&
  .M.   bM.
  ...   ...
  ---   ---
  if does_attack(M, a) && !play_attack_defend2_n(own, 1, 2, M, b, b, a)

# Hane on the second line: 14 %
pattern EB517 own own_not_dead opp_not_dead territory
  X..
  &X.
  .M.
  ...
  ---

# Hane on the second line: 14 %
pattern EB518 own own_not_dead territory strategic_defense
  X.o
  &X.
  .M.
  ...
  ---

# Clamp on the fourth line: 3 %
pattern EB519 opp own_not_dead territory
  |..O&M
  |..O..
  |.....
  |.....
  +-----

# Hane on the second line: 13 %
pattern EB520 opp own_not_dead opp_not_dead territory shape_value=3
  &OOX
  M..O
  ....
  ----

# Hane on the second line: 13 %
pattern EB601 opp own_not_dead opp_not_dead territory strategic_defense
  OO&
  O.M
  ...
  ---

# Hane on the second line: 13 %
pattern EB602 own own_not_dead opp_not_dead territory
  &.
  XM
  ~.
  --

# Hane on the second line: 13 %
pattern EB603 own own_not_dead opp_not_dead territory
  &.
  XM
  ..
  --

# Hane on the second line: 12 %
pattern EB604 opp own_not_dead opp_not_dead territory
  .O
  .O
  M&
  ..
  --

# Hane on the second line: 12 %
pattern EB605 own opp_not_dead territory
  ~o&
  .MX
  ..o
  ---

# Hane on the second line: 11 %
pattern EB606 opp own_not_dead opp_not_dead territory strategic_defense
  O.O
  .M&
  ...
  ---

# Hane on the second line: 10 %
pattern EB608 own own_not_dead territory
  &x   &x
  XM   XM
  .x   ax
  --   --
  if moyo(own, a) != own

# Hane on the second line: 8 %
pattern EB609 opp own_not_dead territory
  O.&O.   O.bO.
  ..M..   .aM..
  .....   .....
  -----   -----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the second line: 5 %
pattern EB610 own own_not_dead opp_not_dead strategic_defense
  .X
  .X
  &X
  .M
  ..
  --

# Knight's move on the second line: 18 %
pattern EB611 own own_not_dead opp_not_dead territory strategic_defense
  ..&   ..&
  M~X   M~X
  ~Xx   ~ax
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# One-point jump on the second line: 7 %
pattern EB615 own own_not_dead territory
  XOO
  XXX
  OX.
  &.M
  ...
  ---

# One-point jump on the second line: 4 %
pattern EB616 opp own_not_dead territory
  OOx
  ..&
  .M.
  ~..
  ---

# One-point jump on the second line: 2 %
pattern EB617 own own_not_dead opp_not_dead territory
  xM~&Ox
  o~~.Oo
  ------

# One-point jump on the second line: 1 %
pattern EB618 own own_not_dead opp_not_dead territory
  .XX
  .X.
  M.&
  ...
  ---

# Push or stretch along a stone on the second line: 19 %
pattern EB619 own opp_not_dead territory
  x~~
  X&X
  ~M~
  ...
  ---

# Push or stretch along a stone on the second line: 13 %
pattern EB624 own own_not_dead opp_not_dead territory safe_for_opponent
  X&X~
  .M..
  ....
  ----

# Push or stretch along a stone on the second line: 11 %
pattern EB626 own own_not_dead opp_not_dead territory
  ~O.x
  X.&X
  ..M.
  ....
  ----

# Push or stretch along a stone on the second line: 8 %
pattern EB627 own own_not_dead territory
  X&X.
  .M..
  ....
  ----

# Push or stretch along a stone on the second line: 7 %
pattern EB628 own opp_not_dead territory
  ~o   ~o
  ~~   ~~
  M&   M&
  xX   xa
  --   --
  if !attack_code(a)

# Push or stretch along a stone on the second line: 6 %
pattern EB629 own own_not_dead opp_not_dead territory
  ...X
  .&X.
  .M..
  ....
  ----

# Push or stretch along a stone on the second line: 3 %
pattern EB630 own own_not_dead opp_not_dead territory
  &XX
  M.X
  ..x
  ---

# Push or stretch along a stone on the second line: 3 %
pattern EB631 own own_not_dead opp_not_dead territory followup_value=5
  ..   .a
  .X   .X
  .X   .X
  M&   M&
  ..   ..
  --   --
  if moyo(own, a) == opp

# Push or stretch along a stone on the second line: 1 %
pattern EB632 opp own_not_dead opp_not_dead territory strategic_attack
  &.O.o   &.O.o
  OM...   aM...
  .....   .....
  -----   -----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Push through on the second line: 11 %
pattern EB633 own own_not_dead territory strategic_defense
  ~X
  &M
  .X
  --

# Shoulder hit or peep on the second line: 7 %
pattern EB634 opp own_not_dead opp_not_dead shape_value=3
  M~X
  .&.
  ---

# Solid connection on the second line: under 1 %
pattern EB635 opp own_not_dead connect
  &O
  OM
  ..
  --

# Wedge on the second line: 9 %
pattern EB637 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XMX&
  ....
  ----

# Wedge on the second line: 9 %
pattern EB638 opp own_not_dead opp_not_dead territory followup_value=4
  o&MX
  x...
  ----

# Attachment on the third line: 10 %
pattern EB639 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ......   ..a...
  o.X.&.   o.X.&.
  ooM...   ooM...
  ......   ......
  ......   ......
  ------   ------
  if moyo(own, a) == opp

# Attachment on the third line: 10 %
pattern EB640a opp own_not_dead opp_not_dead territory
  Xo
  ..
  M.
  &.
  ..
  --

# Attachment on the third line: 9 %
pattern EB640b own own_not_dead territory
  x....~
  ..X.&.
  o.M...
  ......
  ......
  ------

# Attachment on the third line: 8 %
pattern EB640c own own_not_dead opp_not_dead territory strategic_defense
  ..o&~   ..o&~
  .....   .....
  ..MX~   a.MX~
  .....   .....
  .....   .....
  -----   -----
  if moyo(own, a) != opp

# Attachment on the third line: 8 %
pattern EB641a own own_not_dead opp_not_dead territory
  ...~
  ..&.
  ....
  .MX.
  ....
  ....
  ----

# Attachment on the third line: 4 %
pattern EB641b own own_not_dead opp_not_dead territory
  ~o&~
  o..o
  .XM.
  ....
  ....
  ----

# Block on the third line: 23 %
pattern EB641c opp own_not_dead opp_not_dead territory weak_connect
  .&..   .b..
  OM.O   OMaO
  ....   ....
  ....   ....
  ----   ----
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Attachment on the second line: 19 %
pattern EB642 opp own_not_dead territory
  |o.
  |.M
  |.&
  +--

# Block on the third line: 21 %
pattern EB643 own own_not_dead opp_not_dead territory strategic_defense
  XX.
  ...
  &M.
  OX.
  ...
  ---

# Cap or one-point approach on the fourth line: 4 %
pattern EB701 opp own_not_dead opp_not_dead territory
  |.......   |.......
  |..&.M..   |..&.M..
  |.......   |....a..
  |.......   |.......
  |.......   |.......
  +-------   +-------
  if moyo(own, a) == opp

# Block on the third line: 21 %
pattern EB702a opp own_not_dead opp_not_dead territory followup_value=8
  ~O~   ~O~
  .M&   .Ma
  ..O   ..O
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# One-point jump on the second line: 9 %
pattern EB702b opp own_not_dead opp_not_dead territory
  OOO..|
  &....|
  .M...|
  .....|
  -----+

# Block on the third line: 20 %
pattern EB703 own own_not_dead territory strategic_defense
  ..&x
  .XM.
  ....
  ....
  ----

# Block on the third line: 15 %
pattern EB704 own own_not_dead opp_not_dead territory strategic_defense
  .x.&x   .x.&x
  ...MX   ...Ma
  .....   .....
  .....   .....
  -----   -----
  if !dragon_weak(a)

# Block on the third line: 13 %
pattern EB705 own own_not_dead opp_not_dead territory strategic_attack
  X..
  .X.
  &M.
  ...
  ...
  ---

# Block on the third line: 11 %
pattern EB706 opp own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=6
  ~O   ~O
  &M   aM
  O.   O.
  .o   .o
  --   --
  if dragon[a].status == ALIVE

# Attachment on the third line: 11 %
pattern EB707 own own_not_dead opp_not_dead territory
  |..&.X
  |....M
  |.....
  |.....
  +-----

# Block on the third line: 10 %
pattern EB708 own own_not_dead opp_not_dead territory
  XM~
  .&X
  ..~
  ---

# Hane on the first line: 7 %
pattern EB709 own own_not_dead opp_not_dead territory
  |.X&
  |.M.
  +---

# Two-point approach on the fifth line: 12 %
pattern EB709b opp own_not_dead opp_not_dead territory
  |......
  |..M..&
  |......
  |......
  |......
  |......
  +------

# Block on the third line: 9 %
pattern EB710 opp own_not_dead territory strategic_defense
  .O
  &M
  O.
  ..
  --

# Block on the third line: 6 %
pattern EB711 own own_not_dead opp_not_dead territory strategic_defense
  o..   o..
  MX.   MX.
  &..   a..
  o..   o..
  ---   ---
  if play_attack_defend_n(opp, 1, 1, M, a)

# Block on the third line: 4 %
pattern EB712 own own_not_dead opp_not_dead territory strategic_defense
  ~X   bX
  &M   &M
  ~~   ca
  ~x   dx
  --   --
  if somewhere(own, 1, 4, a, b, c, d)

# Block on the third line: 4 %
pattern EB713 own own_not_dead opp_not_dead territory
  XX
  &M
  ..
  ..
  --

# Cut on the second line: 8 %
pattern EB714 own own_not_dead cut
  &X
  XM
  ..
  --

# Block on the third line: 4 %
pattern EB715 own own_not_dead opp_not_dead territory strategic_defense
  ..
  XX
  &M
  ..
  ..
  --

# Block on the third line: 3 %
pattern EB716 opp own_not_dead territory strategic_defense
  ~Ox   ~Ox
  OO.   OO.
  &M.   &M.
  ...   ...
  ...   ..a
  ---   ---
  if moyo(own, a) == opp

# Block on the first line: 8 %
pattern EB717 own opp_not_dead territory no_safety_check
  ~&.
  XM~
  ---

# Block on the third line: 2 %
pattern EB719 own own_not_dead opp_not_dead territory
  XX
  MX
  &O
  oo
  --

# Block on the third line: 2 %
pattern EB801 opp own_not_dead territory strategic_defense
  .Xx
  M&O
  OO.
  o.~
  ---

# Cap or one-point approach on the third line: 3 %
pattern EB803 own own_not_dead opp_not_dead territory
  ......o
  ......&
  X.M...~
  .......
  .......
  -------

# Cut on the third line: 18 %
pattern EB804 own own_not_dead connect
  XO
  &X
  XM
  ..
  ..
  --

# Cut on the third line: 14 %
pattern EB805 own own_not_dead opp_not_dead territory safe_for_opponent
  X&
  MX
  ..
  ..
  --

# Cut on the third line: 7 %
pattern EB806 own own_not_dead opp_not_dead strategic_defense
  XM
  &X
  .O
  --

# Cut on the third line: 6 %
pattern EB909 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  x&
  MX
  X.
  ~X
  --

# Diagonal attachment on the third line: 3 %
pattern EB910 opp own_not_dead territory
  ..O..   ..a..
  ...M&   ...M&
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a)

# Diagonal move on the third line: 2 %
pattern EB911 opp own_not_dead opp_not_dead territory
  &OO
  O..
  xMx
  ~..
  ...
  ---

# Hane on the third line: 39 %
pattern EB912 opp own_not_dead territory weak_connect
  O..
  ...
  .O.
  .&M
  ...
  ...
  ---

# Hane on the third line: 37 %
pattern EB913 own own_not_dead opp_not_dead territory strategic_defense
  ....o
  .&...
  MX.X.
  .....
  .....
  -----

# Hane on the third line: 28 %
pattern EB913b own own_not_dead opp_not_dead territory
  X.
  &X
  .M
  ..
  ..
  --

# Hane on the third line: 26 %
pattern EB915 own opp_not_dead territory
  ..
  Xo
  &X
  .M
  ..
  ..
  --

# Hane on the third line: 23 %
pattern EB917 opp own_not_dead territory strategic_defense
  .&O.
  .M..
  ....
  ....
  ----

# Hane on the third line: 21 %
pattern EB918 opp own_not_dead opp_not_dead territory
  &O
  M.
  ..
  ..
  --

# Hane on the third line: 18 %
pattern EB919 opp own_not_dead opp_not_dead territory reverse_followup_value=5
  &O   &a
  Mx   Mx
  ..   ..
  ..   ..
  --   --
  if countlib(a) <= 4 && !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane on the third line: 14 %
pattern EB920 opp own_not_dead opp_not_dead territory
  O.
  &M
  O.
  ..
  --

# Attachment on the third line: 4 %
pattern EB921 opp own_not_dead territory
  |M&
  |~~
  |.~
  +--

# Hane on the third line: 12 %
pattern EB922 opp own_not_dead opp_not_dead territory strategic_defense
  .xO
  .M&
  ...
  ...
  ---

# Hane on the third line: 12 %
pattern EB923 opp own_not_dead opp_not_dead territory strategic_defense
  .x
  O.
  ..
  O.
  &M
  ..
  ..
  --

# Hane on the third line: 11 %
pattern EB924 opp own_not_dead opp_not_dead territory strategic_defense
  ..O
  .M&
  ...
  ...
  ---

# Hane on the third line: 10 %
pattern EB924a opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ...   ...
  .M&   aM&
  ..O   ..O
  ...   ...
  ---   ---
  if !defend_against(M, own, a)

# Hane on the third line: 10 %
pattern EB924b opp opp_not_dead territory
  ~x
  M.
  &O
  ~.
  --

# Hane on the third line: 10 %
pattern EB925 opp opp_not_dead territory
  oo   oo
  M&   M&
  xO   xa
  o~   o~
  --   --
  if play_attack_defend_n(opp, 1, 1, M, a)

# Hane on the third line: 8 %
pattern EB1001 opp own_not_dead opp_not_dead territory
  Ox   Ox
  &M   bM
  ..   .a
  x.   x.
  --   --
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the third line: 8 %
pattern EB1003 opp own_not_dead opp_not_dead territory reverse_followup_value=8
  x~   x~
  Ox   Ox
  &M   aM
  ~~   ~~
  xo   xo
  --   --
  if countlib(a) <= 4

# Hane on the third line: 5 %
pattern EB1004 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  o.   oa
  .M   .M
  O&   b&
  oo   oo
  --   --
  if !play_attack_defend_n(own, 1, 2, M, a, M) && !play_connect_n(own, 0, 1, M, M, b)

# Knight's move on the third line: 7 %
pattern EB1005 opp opp_not_dead territory
  x&.o   x&.o
  ...O   ...O
  .M..   aM..
  ....   ....
  ....   ....
  ----   ----
  if !defend_against(M, own, a)

# Knight's move on the third line: 2 %
pattern EB1006 own own_not_dead opp_not_dead territory
  ...X.
  ....&
  X.M..
  .....
  .....
  -----

# Knight's move on the third line: 2 %
pattern EB1007 own own_not_dead opp_not_dead territory
  ~X&   ~X&
  M.X   MaX
  .X.   .X.
  ..x   ..x
  ---   ---
  if play_attack_defend_n(own, 0, 2, M, a, M)

# One-point jump on the third line: 11 %
pattern EB1008 opp own_not_dead opp_not_dead territory reverse_followup_value=2.5
  xOO
  &..
  .M.
  ...
  ...
  ---

# One-point jump on the third line: 3 %
pattern EB1008b opp own_not_dead territory
  x.x&~   x.xa~
  .M.OO   .M.OO
  .....   .....
  .....   .....
  -----   -----
  if countlib(a) > 3

# Push or stretch along a stone on the third line: 26 %
pattern EB1008c own own_not_dead opp_not_dead territory
  .Xo
  M&X
  ...
  ...
  ---

# Push or stretch along a stone on the third line: 15 %
pattern EB1009 opp own_not_dead opp_not_dead territory followup_value=6
  x.o..   xao..
  ~M...   ~M...
  &O...   bO...
  .....   .....
  -----   -----
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Push or stretch along a stone on the third line: 9 %
pattern EB1011 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  X~X   a~X
  .M&   .M&
  ...   ...
  ...   ...
  ---   ---
  if countlib(a) <= 3

# Push or stretch along a stone on the third line: 8 %
pattern EB1012 opp own_not_dead territory
  ..~   ..~
  OM.   OM.
  &..   a..
  ...   ...
  ---   ---
  if !attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone on the third line: 6 %
pattern EB1013 own own_not_dead territory
  xX.   xb.
  X..   X..
  &M.   &Ma
  ...   ...
  ~..   ~..
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Shoulder hit or peep on the third line: 5 %
pattern EB1014 opp own_not_dead opp_not_dead territory
  xXX
  ~X.
  ..&
  .M.
  ...
  ...
  ---

# Shoulder hit or peep on the third line: 4 %
pattern EB1015 opp own_not_dead opp_not_dead moyo
  .....
  .O...
  .....
  ..&..
  .M...
  .....
  .....
  -----

# Shoulder hit or peep on the third line: 2 %
pattern EB1016 opp own_not_dead opp_not_dead territory
  &.Xo
  .M..
  ..X.
  ....
  ----

# Solid connection on the third line: 18 %
pattern EB1017 opp own_not_dead opp_not_dead territory
  OM&
  XO.
  ...
  ---

# Solid connection on the third line: 11 %
pattern EB1018 opp own_not_dead opp_not_dead territory safe_for_opponent
  ..
  ..
  O&
  MO
  ..
  ..
  --

# Solid connection on the third line: 7 %
pattern EB1019 opp own_not_dead opp_not_dead territory
  xx
  &O
  ~M
  XO
  ..
  --

# Attachment on the fourth line: 14 %
pattern EB1020 opp own_not_dead opp_not_dead territory
  |M&
  |..
  |.X
  |.X
  +--

# Solid connection on the third line: 5 %
pattern EB1021 opp own_not_dead opp_not_dead territory followup_value=5
  Oo
  M&
  OX
  x~
  --

# Solid connection on the third line: 3 %
pattern EB1101 opp own_not_dead opp_not_dead territory
  MO
  O&
  .X
  --

# Solid connection on the third line: 1 %
pattern EB1201 own own_not_dead opp_not_dead strategic_defense
  XX   XX
  &X   dX
  MO   Mb
  ..   c.
  ..   .a
  --   --
  if moyo(own, a) == own && play_attack_defend_n(opp, 1, 1, M, b) && play_attack_defend2_n(own, 0, 2, M, c, M, d)

# Stretch on the third line: 6 %
pattern EB1202 opp own_not_dead opp_not_dead territory
  .O..
  .M..
  ..&.
  ....
  ----

# Wedge on the third line: 2 %
pattern EB1203 own own_not_dead territory
  XMX
  &..
  ...
  ---

# Attachment on the fourth line: 31 %
pattern EB1301 opp own_not_dead opp_not_dead shape_value=3
  .O..
  ....
  ..M&
  ....
  ....
  ....
  ----

# Attachment on the fourth line: 15 %
pattern EB1302 own own_not_dead territory
  &X...
  X....
  .....
  .XM..
  .....
  .....
  .....
  -----

# Attachment on the fourth line: 11 %
pattern EB1303 own own_not_dead opp_not_dead strategic_defense
  &X~
  X..
  ...
  .XM
  ...
  ...
  ...
  ---

# Attachment on the fourth line: 3 %
pattern EB1304 opp own_not_dead opp_not_dead territory strategic_defense
  ...   ...
  ...   ...
  O..   O..
  ...   ...
  M..   Ma.
  &..   b..
  ...   ...
  ...   ...
  ---   ---
  if moyo(own, M) != opp && !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block on the fourth line: 15 %
pattern EB1305 opp own_not_dead opp_not_dead territory weak_connect
  ...
  O..
  ...
  .M&
  .OO
  ...
  ...
  ---

# Block on the fourth line: 9 %
pattern EB1306 opp own_not_dead opp_not_dead shape_value=3
  ooo   ooo
  &M.   &M.
  xO.   xb.
  ...   ...
  ~..   ~.a
  ---   ---
  if moyo(own, a) != own && !play_connect_n(own, 0, 1, M, M, b)

# Block on the fourth line: 9 %
pattern EB1308 opp own_not_dead territory
  oO
  OX
  M&
  ..
  ..
  ..
  --

# Bump on the third line, poor here: 1 %
pattern EB1309 own shape_value=-3
  oXM&   oXMb
  ~...   ~.a.
  ....   ....
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend2_n(own, 0, 2, M, a, M, b) &&
     !play_connect_n(own, 0, 1, M, M, b)

# Block on the fourth line: 5 %
pattern EB1310 own own_not_dead opp_not_dead territory
  ~X
  XX
  &M
  .o
  .O
  ~~
  --

# Block on the fourth line: under 1 %
pattern EB1311 own own_not_dead opp_not_dead territory weak_connect
  &XX
  MXO
  .X.
  ..X
  ...
  ---

# Diagonal move on the third line: 8 %
pattern EB1401 opp own_not_dead opp_not_dead territory
  |...O~
  |..M..
  |...&.
  |.....
  +-----

# Bump on the fourth line: 11 %
pattern EB1402 opp own_not_dead territory strategic_defense
  .....   .....
  .....   a....
  O....   O....
  M....   M....
  &....   &....
  .....   .....
  .....   .....
  -----   -----
  if moyo(own, a) != own

# Bump on the fourth line: 4 %
pattern EB1403 opp own_not_dead opp_not_dead territory followup_value=6
  &X
  M~
  O.
  .O
  x~
  --

# Cap or one-point approach on the fourth line: 10 %
pattern EB1404a opp own_not_dead opp_not_dead territory
  x..o
  .&..
  ....
  .M..
  o..o
  ....
  ....
  ----

# Cut on the fourth line: 9 %
pattern EB1404c own own_not_dead territory
  XM.
  &X.
  ...
  ...
  ---

# Diagonal approach on the fourth line: 38 %
pattern EB1405 opp own_not_dead opp_not_dead territory
  .......
  .......
  .....&.
  .......
  ...M...
  .....oo
  .......
  .......
  -------

# Hane on the fourth line: 18 %
pattern EB1501 opp opp_not_dead territory
  oxMo
  .O&.
  ....
  ....
  ----

# Hane on the fourth line: 18 %
pattern EB1502 opp own_not_dead territory weak_connect
  O.x   O.x
  &M.   &Ma
  O..   O..
  ...   ...
  ...   ...
  ---   ---
  if !defend_against(M, own, a)

# Hane on the fourth line: 17 %
pattern EB1503 own own_not_dead opp_not_dead strategic_attack
  ..   ..
  ..   ..
  .M   aM
  &X   &X
  X.   b.
  ..   ..
  --   --
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the fourth line: 17 %
pattern EB1601 opp own_not_dead opp_not_dead territory strategic_defense
  O&
  .M
  O.
  O.
  ..
  --

# Hane on the fourth line: 16 %
pattern EB1603 opp opp_not_dead territory strategic_attack
  o&O
  .Mx
  ...
  ...
  ...
  ---

# Hane on the fourth line: 16 %
pattern EB1604 opp own_not_dead opp_not_dead territory reverse_followup_value=6
  ~.M&   ~.Ma
  ...O   ...O
  ....   ....
  ....   ....
  ----   ----
  if !does_attack(M, a)

# Hane on the fourth line: 11 %
pattern EB1605 opp own_not_dead opp_not_dead strategic_defense
  .X
  ..
  .M
  O&
  O.
  ..
  --

# Hane on the fourth line: 10 %
pattern EB1606 opp own_not_dead opp_not_dead moyo
  ~.o   ~do
  .M&   aMb
  ..O   ..c
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b) && !play_connect_n(own, 0, 1, M, M, c) &&
     play_attack_defend2_n(own, 0, 2, M, d, M, c)

# Knight's move on the fourth line, poor here: under 1 %
pattern EB1606b own shape_value=-3
  oo
  .M
  ~~
  &o
  ~~
  --

# Hane on the fourth line: 9 %
pattern EB1607 opp own_not_dead territory strategic_defense
  ...
  &M.
  O..
  ...
  ...
  ---

# Hane on the fourth line: 8 %
pattern EB1608 own own_not_dead territory
  ..XM
  .X&.
  ....
  ....
  ----

# Stretch on the second line: 1 %
pattern EB1609 own own_not_dead territory
  Xx&xX
  ..M..
  .....
  -----

# Hane on the fourth line: 5 %
pattern EB1610 opp own_not_dead opp_not_dead territory weak_connect
  M...   Ma..
  &O..   &O..
  O...   O...
  ....   ....
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the fourth line: 4 %
pattern EB1611 opp own_not_dead territory strategic_defense
  M&~
  oOO
  .OX
  o~x
  ---

# Knight's move on the fourth line: 7 %
pattern EB1701 opp own_not_dead opp_not_dead strategic_defense
  &....
  .....
  ..M..
  O....
  .....
  .....
  -----

# Knight's move on the fourth line: 4 %
pattern EB1702 opp own_not_dead opp_not_dead territory
  ..&...
  ....M.
  ..O...
  ......
  ......
  ------

# Knight's move on the fourth line: 4 %
pattern EB1702b opp own_not_dead opp_not_dead territory
  ....   ....
  ....   ....
  ..O.   ..O.
  ....   ....
  .M.&   .M.a
  ....   ....
  ....   ....
  ....   ....
  ----   ----
  if !dragon_weak(a)

# One-point jump on the fourth line: 10 %
pattern EB1703 opp own_not_dead opp_not_dead territory
  x&.~
  O.M.
  O...
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line: 93 %
pattern EB1704 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  O.....
  ..OM..
  .X&...
  ......
  ......
  ------

# Push or stretch along a stone on the fourth line: 44 %
pattern EB1705 opp own_not_dead weak_connect
  ..O&
  ..M.
  ...O
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line: 23 %
pattern EB1706 opp own_not_dead territory strategic_defense
  o..
  ...
  .M.
  &O.
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line: 17 %
pattern EB1707 opp own_not_dead opp_not_dead territory shape_value=1
  ....
  ....
  ..MO
  ...&
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line: 14 %
pattern EB1709 opp own_not_dead opp_not_dead territory strategic_defense
  ...
  &O.
  .M.
  ...
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line: 10 %
pattern EB1710 opp own_not_dead territory
  OM.x   OM.x
  &...   &.a.
  ....   ....
  ....   ....
  ----   ----
  if moyo(own, a) == opp

# Push or stretch along a stone on the fourth line: 10 %
pattern EB1711 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  .X
  M&
  .X
  ..
  ..
  --

# Push or stretch along a stone on the fourth line: 8 %
pattern EB1801 opp own_not_dead opp_not_dead territory followup_value=8
  xxx~
  OM.x
  &~~.
  x...
  ....
  ----

# Push or stretch along a stone on the fourth line: 6 %
pattern EB1802 opp own_not_dead opp_not_dead strategic_defense
  ~X.   aX.
  O&.   Ocb
  .OM   .dM
  ...   ...
  ...   ...
  ...   ...
  ---   ---
  if !somewhere(opp, 1, 1, a) && !play_attack_defend2_n(own, 1, 2, M, b, b, c) && !play_connect_n(own, 0, 1, M, M, d)

# Solid connection on the fourth line: 12 %
pattern EB1803 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  OMO.
  .&..
  ....
  ....
  ----

# Solid connection on the fourth line: 8 %
pattern EB1804 opp opp_not_dead territory
  xx   xx
  OM   OM
  &O   aO
  X.   X.
  ..   ..
  --   --
  if dragon_weak(a)

# Solid connection on the fourth line: 5 %
pattern EB1805 opp own_not_dead opp_not_dead territory reverse_followup_value=3
  X&
  OM
  .O
  O.
  xo
  --

# Stretch on the fourth line: 3 %
pattern EB1806 own own_not_dead opp_not_dead territory
  M&
  .O
  OO
  .O
  --

# Two-point jump on the fourth line: 3 %
pattern EB1807 own own_not_dead opp_not_dead territory
  ...o
  ..&.
  ....
  ...~
  ..M.
  ...x
  ....
  ....
  ----

# Cap or one-point approach on the fifth line: 17 %
pattern EB1808 opp own_not_dead opp_not_dead territory
  .....x
  ~.M.&.
  ......
  ......
  ......
  ......
  ------

# Cut on the fifth line: 21 %
pattern EB1808a opp own_not_dead opp_not_dead territory
  X&M
  X.X
  X.X
  X..
  X..
  ---

# Hane on the fifth line: 9 %
pattern EB1901 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ~M~x
  &X..
  X..X
  ....
  ....
  ----

# Hane on the fifth line: 9 %
pattern EB1902 opp own_not_dead territory
  O..   O..
  &M.   aM.
  ...   ...
  ...   ...
  ...   ...
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE && play_attack_defend_n(own, 1, 1, M, a)

# Hane on the fifth line: 8 %
pattern EB1903 opp own_not_dead opp_not_dead territory strategic_defense
  ..O
  ..O
  .M&
  ...
  ...
  ...
  ...
  ---

# Knight's approach on the fifth line: 25 %
pattern EB1904 opp own_not_dead opp_not_dead territory strategic_defense
  .....
  .O...
  ....M
  .....
  x..&.
  .....
  .....
  -----

# One-point jump on the fifth line: 10 %
pattern EB1905 own own_not_dead opp_not_dead territory
  ..M.x
  X....
  ..&.X
  .....
  .....
  -----

# One-point jump on the fifth line: 8 %
pattern EB1906 own own_not_dead opp_not_dead moyo
  o.....
  .&.M..
  ......
  ......
  ......
  ......
  ------

# Solid connection on the fifth line: 5 %
pattern EB2001 opp own_not_dead territory
  oO
  .O
  OM
  O&
  X.
  ..
  ..
  --

# Shoulder hit or peep on the second line, poor here: 1 %
pattern EB2002 opp shape_value=-3
  &.   &a
  ~M   ~M
  ~x   ~x
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M)

# One-point jump on the first line, poor here: under 1 %
pattern EB2003 own shape_value=-3
  x&
  ~o
  .M
  --

# Push or stretch along a stone: 11 %
pattern LE1 own own_not_dead opp_not_dead territory
  x.X
  .M&
  ..X

# Hane on the second line: 11 %
pattern LE2 own own_not_dead opp_not_dead territory
  x.
  &X
  .M
  ..
  --

# Hane on the fourth line: 20 %
pattern LE3 opp own_not_dead opp_not_dead territory
  O~
  &M
  O.
  ..
  ..
  --

# Hane on the fourth line: 9 %
pattern LE8 own own_not_dead opp_not_dead territory
  xMX
  ..&
  ...
  x..
  ---

# One-point jump on the fifth line: 1 %
pattern LE9 own own_not_dead opp_not_dead territory
  ....~
  .....
  .....
  .....
  ..M..
  .....
  X.&..
  .....
  .....
  -----
