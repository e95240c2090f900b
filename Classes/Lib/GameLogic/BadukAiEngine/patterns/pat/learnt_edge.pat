# Learnt by learn_shapes (Tools/shapes/), which writes this file anew, from the games that Tools/README.md names.
# A line tells what the move is, what the pattern finds it good or bad for, and how often strong players choose it
# where the generator accepts the pattern.
db pat

# Attachment on the first line, for territory and to take a threat away: 23 %
pattern EB4 opp own_not_dead opp_not_dead territory reverse_followup_value=3
  x~Xx
  M&.~
  ----

# Attachment on the first line, for territory: 7 %
pattern EB5 opp own_not_dead opp_not_dead territory
  ~.~
  x&M
  ---

# Attachment on the first line, for territory: 5 %
pattern EB6 opp own_not_dead opp_not_dead territory
  ~X.
  M&.
  ---

# Attachment on the first line, for territory: 3 %
pattern EB7 opp opp_not_dead territory
  X.&
  x.M
  ---

# Attachment on the first line, for territory: 3 %
pattern EB8 opp own_not_dead opp_not_dead territory
  Xx
  &.
  M.
  --

# Attachment on the first line, for territory: 2 %
pattern EB9 opp own_not_dead territory
  X&~
  xMo
  ---
  if moyo(own, M) != own

# Attachment on the first line, for territory: 2 %
pattern EB10 opp own_not_dead territory
  .&..   .a..
  ~M..   ~M..
  ----   ----
  if dragon[a].status == ALIVE

# Attachment on the first line, for territory and to take a threat away: 2 %
pattern EB11 opp own_not_dead opp_not_dead territory reverse_followup_value=6
  X&~   Xa~
  .Mo   .Mb
  ---   ---
  if !attack_code(a) && !somewhere(own, 1, 1, b) && does_attack(M, a)

# Block on the first line, for territory: 17 %
pattern EB102 opp own_not_dead opp_not_dead territory
  OO.
  &M.
  ---

# Block on the first line, to attack and to defend: 16 %
pattern EB104 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XO&.
  xXM.
  ----

# Block on the first line, for territory: 10 %
pattern EB105 opp own_not_dead opp_not_dead territory
  Ox
  OO
  M&
  --

# Block on the first line, for territory: 8 %
pattern EB106 opp own_not_dead opp_not_dead territory
  OO
  XO
  &M
  --

# Block on the first line, for territory: 8 %
pattern EB107 own opp_not_dead territory
  o&o
  XMo
  ---

# Block on the first line, for territory: 7 %
pattern EB108 opp own_not_dead opp_not_dead territory
  OO&
  oOM
  ---

# Block on the first line, to defend and for territory: 6 %
pattern EB109 own own_not_dead territory strategic_defense
  o&~x   o&~x
  oMXx   oMax
  ----   ----
  if !attack_code(a)

# Block on the first line, to defend and for territory: 6 %
pattern EB110 own own_not_dead opp_not_dead territory strategic_defense
  ~&~
  XMo
  ---

# Block on the first line, for territory: 6 %
pattern EB111 own opp_not_dead territory
  oXxo
  ~M&o
  ----

# Cap or one-point approach on the third line, for territory: 2 %
pattern EB112 opp own_not_dead territory
  |x.&.~
  |.....
  |..M..
  |.....
  |.....
  +-----

# Block on the first line, for territory: 4 %
pattern EB113 own own_not_dead opp_not_dead territory
  .&.
  .MX
  ---

# Block on the first line, to defend and for territory: 4 %
pattern EB114 own own_not_dead opp_not_dead territory strategic_defense
  &X~
  MXx
  ---

# Block on the first line, to defend and for territory: 3 %
pattern EB201 opp own_not_dead opp_not_dead territory strategic_defense
  OO&.
  xOM.
  ----

# Block on the first line, for territory: 3 %
pattern EB202 own own_not_dead territory
  X&O
  XM.
  ---

# Cut on the first line, to defend and for territory: 13 %
pattern EB203 own own_not_dead territory strategic_defense
  XX&
  xMX
  ---

# Cut on the first line, for territory: 13 %
pattern EB204 own own_not_dead opp_not_dead territory
  &XX.
  XM..
  ----

# Cut on the first line, for territory: 13 %
pattern EB205 own own_not_dead territory
  XX&
  .MX
  ---

# Cut on the first line, for territory: 10 %
pattern EB206 opp own_not_dead opp_not_dead territory
  ~&~
  oMX
  ---

# Cut on the first line, to link up and for territory: 10 %
pattern EB207 own own_not_dead opp_not_dead territory weak_connect
  X&.
  MXO
  ---

# Cut on the first line, to attack and to defend: 8 %
pattern EB208 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ~Xxx   ~Xab
  &MX~   &MX~
  ----   ----
  if somewhere(opp, 1, 2, a, b)

# Block on the fifth line, the usual answer: 42 %
pattern EB209 opp joseki_less_urgent shape_value=-2
  ..
  &O
  MO
  .O
  OX
  O.
  ..
  --

# Stretch on the second line, a poor shape: under 1 %
pattern EB210 own shape_value=-8
  oo
  &M
  oo
  --

# Diagonal move on the first line, a poor shape: under 1 %
pattern EB211 own shape_value=-8
  ~o&   ~oa
  .Mo   bMo
  ---   ---
  if moyo(own, M) != own && !play_attack_defend2_n(own, 1, 1, M, M, a) &&
     play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Diagonal attachment on the first line, for a framework: 10 %
pattern EB301 own own_not_dead opp_not_dead moyo
  ~.&
  XM.
  ---

# Diagonal move on the first line, to defend and for territory: 2 %
pattern EB302 opp own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=6
  OO~
  O.&
  xMx
  ---

# Hane on the first line, to defend and for territory: 64 %
pattern EB303 opp own_not_dead territory strategic_defense
  O..
  O..
  &M.
  ---

# Hane on the first line, to defend and for territory: 54 %
pattern EB304 own own_not_dead opp_not_dead territory strategic_defense
  X&..
  .XM.
  ----

# Hane on the first line, for territory: 52 %
pattern EB305 own own_not_dead opp_not_dead territory
  &..
  XM.
  ---

# Hane on the first line, to defend and for territory: 47 %
pattern EB306 own own_not_dead opp_not_dead territory strategic_defense
  .&X
  MX.
  ---

# Hane on the first line, for territory: 29 %
pattern EB307 own opp_not_dead territory
  x&x
  xXM
  ---

# Hane on the first line, for territory and as a threat: 28 %
pattern EB308 own own_not_dead opp_not_dead territory followup_value=4
  x&~
  MXo
  ---

# Hane on the first line, to defend and for territory: 15 %
pattern EB309 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  O&O   O&a
  .M~   .M~
  ---   ---
  if !dragon_weak(a)

# Hane on the first line, for territory: 14 %
pattern EB310 opp own_not_dead opp_not_dead territory
  OO&O
  ..M.
  ----

# Hane on the first line, to attack and for territory: 4 %
pattern EB311 opp opp_not_dead territory strategic_attack
  Ox   Ox
  &O   &a
  M~   M~
  --   --
  if dragon[a].status != DEAD && !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane on the first line, for territory and as a threat: 4 %
pattern EB312 own own_not_dead opp_not_dead territory followup_value=8
  X&Xo   Xaco
  o.M.   o.Mb
  ----   ----
  if play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend2_n(own, 1, 2, M, b, b, c)

# Hane on the first line, for territory: 4 %
pattern EB313 own own_not_dead opp_not_dead territory
  ..X
  .X&
  .M.
  ---

# Hane on the first line, to defend and for territory: 4 %
pattern EB314 own own_not_dead opp_not_dead territory strategic_defense
  X~
  .X
  X.
  &X
  .M
  --

# Hane on the first line, for territory: 4 %
pattern EB315 own own_not_dead opp_not_dead territory
  X&X
  ~.M
  ---

# Hane on the first line, to defend and for territory: 4 %
pattern EB316 opp own_not_dead territory strategic_defense
  oOO   oOO
  O&X   O&X
  .M.   .Ma
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the first line, for territory: 3 %
pattern EB317 own own_not_dead opp_not_dead territory
  oX
  &X
  ~M
  --

# Block on the first line, for territory: 6 %
pattern EB401 own own_not_dead territory helper=jump_out_far_helper
  ~&~
  XM.
  ---

# Cap or one-point approach on the third line, for territory: 4 %
pattern EB402 own own_not_dead territory helper=jump_out_far_helper
  ....o
  &.X.M
  .....
  .....
  -----

# Clamp on the second line, for territory: 3 %
pattern EB403 own own_not_dead territory helper=jump_out_far_helper
  &x
  X~
  M.
  .x
  --

# Diagonal move on the third line, for territory: 3 %
pattern EB405 opp own_not_dead territory helper=jump_out_helper
  x.O&
  .M.O
  ....
  ....
  ----

# Block on the second line, for territory: 6 %
pattern EB406 own own_not_dead territory helper=jump_out_helper
  XX
  &M
  .o
  --

# Block on the second line, for territory: 4 %
pattern EB407 own own_not_dead territory helper=jump_out_helper
  .M&
  .X.
  ---

# Hane on the first line, for territory: 53 %
pattern EB408 own own_not_dead territory helper=jump_out_helper
  &...
  XM.o
  ----

# Hane on the first line, for territory: 2 %
pattern EB410 opp own_not_dead territory
  oOX.x
  .OO&.
  ~..M.
  -----

# Knight's move on the first line, for territory: 1 %
pattern EB411 own own_not_dead opp_not_dead territory
  &XX   &XX
  ~.X   ~ab
  .M~   .M~
  ---   ---
  if moyo(own, M) != opp && !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Push or stretch along a stone on the first line, to defend and for territory: 8 %
pattern EB412 own own_not_dead opp_not_dead territory strategic_defense
  ~X&   ~a&
  X~M   X~M
  ---   ---
  if !dragon_weak(a)

# Push or stretch along a stone on the first line, to attack and for territory: 6 %
pattern EB501 opp opp_not_dead territory strategic_attack
  ~O
  &~
  OM
  --

# Push or stretch along a stone on the first line, for territory: 5 %
pattern EB501a own opp_not_dead territory
  xX&Xx   aX&db
  ..M.~   .cM.~
  -----   -----
  if somewhere(opp, 1, 2, a, b) && play_attack_defend2_n(own, 1, 2, M, c, c, d)

# Push or stretch along a stone on the first line, to defend and for territory: 2 %
pattern EB502 own own_not_dead territory strategic_defense
  XX
  ~X
  M&
  --

# Shoulder hit or peep on the first line, to link up: 1 %
pattern EB503 opp own_not_dead weak_connect
  O~   O~
  ~O   ~b
  .o   .o
  &~   &~
  .M   aM
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M) && !play_connect_n(own, 0, 1, M, M, b)

# Solid connection on the first line, for territory: 7 %
pattern EB504 own own_not_dead territory
  X&.
  XMO
  ---

# Solid connection on the first line, for territory: 2 %
pattern EB505 opp own_not_dead territory
  ~&Ooo
  OOMoo
  -----

# Solid connection on the first line, for territory: 1 %
pattern EB506 opp own_not_dead opp_not_dead territory
  OOo
  X&O
  .OM
  ---

# Stretch on the first line, to defend and for territory: 5 %
pattern EB507 opp own_not_dead opp_not_dead territory strategic_defense
  &OO
  OO~
  .OM
  ---

# Attachment on the second line, a good shape: 10 %
pattern EB507a opp own_not_dead opp_not_dead shape_value=3
  ~~X.   ~~a.
  M&~.   M&~.
  ....   ....
  ----   ----
  if !attack_code(a)

# Attachment on the second line, for territory: 9 %
pattern EB508 opp own_not_dead territory
  OO
  ..
  &M
  ..
  --

# Attachment on the second line, for territory: 3 %
pattern EB509 own own_not_dead opp_not_dead territory
  o.&
  ...
  .MX
  ...
  ---

# Attachment on the second line, for territory: 2 %
pattern EB510 own own_not_dead opp_not_dead territory
  ~&~   ~&~
  o.X   o.X
  .MX   .Ma
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 1, M, a)

# Attachment on the second line, for territory: 2 %
pattern EB511 own own_not_dead opp_not_dead territory
  O.X.
  ....
  &.X.
  ..M.
  ....
  ----

# Attachment on the second line, for territory: 1 %
pattern EB512 opp own_not_dead opp_not_dead territory
  xOO.&.x
  ....M..
  .......
  -------

# Block on the second line, to defend: 42 %
pattern EB513 own own_not_dead opp_not_dead strategic_defense
  OXX
  .M&
  ...
  ---

# Block on the second line, to defend and for territory: 32 %
pattern EB514 own own_not_dead opp_not_dead territory strategic_defense
  ..O
  .XX
  .M&
  ...
  ---

# Block on the second line, to attack and for territory: 8 %
pattern EB515 own own_not_dead opp_not_dead territory strategic_attack
  x.
  .X
  &O
  MX
  ..
  --

# Block on the second line, to attack: 8 %
pattern EB516 opp own_not_dead opp_not_dead strategic_attack
  O.
  O.
  X&
  OM
  ..
  --

# Block on the second line, for territory and a good shape: 8 %
pattern EB517 own own_not_dead opp_not_dead territory shape_value=3
  XX.o   XX.o
  &M..   &Ma.
  o...   o...
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Block on the second line, for territory: 6 %
pattern EB518 own own_not_dead opp_not_dead territory safe_for_opponent
  ..
  XX
  &M
  ..
  --

# Push or stretch along a stone on the second line, for territory: 9 %
pattern EB519 own own_not_dead territory
  |..X
  |..X
  |.X&
  |..M
  |...
  +---

# Block on the second line, for territory: 6 %
pattern EB520 own own_not_dead opp_not_dead territory
  &.
  MX
  ..
  --

# Block on the second line, for territory: 6 %
pattern EB601 own opp_not_dead territory
  ~Xo   ~Xo
  &Mx   aMx
  ..~   ..~
  ---   ---
  if dragon_weak(a)

# Block on the second line, for territory: 6 %
pattern EB602 own opp_not_dead territory
  ox&.   oxa.
  oXM~   oXM~
  ~.~.   ~.~.
  ----   ----
  if countlib(a) > 2

# Block on the second line, for territory and a good shape: 5 %
pattern EB603 opp own_not_dead opp_not_dead territory shape_value=3
  OOX
  ~&O
  .MO
  ...
  ---

# Block on the second line, to defend and for territory: 4 %
pattern EB604 own own_not_dead opp_not_dead territory strategic_defense
  XX~
  XO.
  M&.
  ...
  ---

# Solid connection on the second line, to connect: 9 %
pattern EB605 opp own_not_dead connect
  ...
  &OX
  OM.
  ...
  ---

# Clamp on the second line, to attack and to defend: 5 %
pattern EB606 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ~~&X~
  O.X..
  ..M..
  .....
  -----

# Clamp on the second line, for territory: 4 %
pattern EB608 own own_not_dead opp_not_dead territory
  x.Xx~
  MX&Oo
  ~.x.~
  -----

# Clamp on the second line, for territory: 3 %
pattern EB609 opp own_not_dead opp_not_dead territory
  OX.x
  OO&M
  ..~.
  ----

# Clamp on the second line, for territory: 3 %
pattern EB610 own own_not_dead opp_not_dead territory
  ~x..~
  ..MX&
  ....o
  -----

# Cut on the second line, to defend and for territory: 11 %
pattern EB611 opp own_not_dead opp_not_dead territory strategic_defense
  OO
  O&
  XM
  ..
  --

# Cut on the second line, for territory: 10 %
pattern EB615 own own_not_dead territory
  ~X&
  XM.
  ...
  ---

# Cut on the second line, for territory: 6 %
pattern EB616 own own_not_dead opp_not_dead territory
  .X
  X&
  MX
  ..
  --

# Diagonal attachment on the second line, for territory: 4 %
pattern EB617 own own_not_dead opp_not_dead territory safe_for_opponent
  &o
  .M
  .X
  --

# Diagonal attachment on the second line, to defend and for territory: 4 %
pattern EB618 own own_not_dead opp_not_dead territory strategic_defense
  &o.
  xMX
  o..
  ---

# Diagonal move on the second line, for territory: 5 %
pattern EB619 own opp_not_dead territory
  ~Xo&o   ~aoco
  XoM.~   XoMb~
  x...o   x...o
  -----   -----
  if countlib(a) > 2 && play_attack_defend2_n(own, 1, 2, M, b, b, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

# Diagonal move on the second line, for territory: 5 %
pattern EB624 own own_not_dead territory
  &x
  .M
  X.
  --

# Diagonal move on the second line, for territory: 3 %
pattern EB626 own opp_not_dead territory
  ~~~X   ~~~X
  ~x&X   ~x&a
  xM.O   xM.O
  ....   ....
  ----   ----
  if !dragon_weak(a)

# Diagonal move on the second line, for territory and a poor shape: 1 %
pattern EB627 own own_not_dead territory shape_value=-0.5
  X.~~
  .X.&
  ..M.
  ....
  ----

# Diagonal move on the second line, for territory: 1 %
pattern EB628 own own_not_dead territory
  XX.&o   XXa&o
  ..M.o   ..M.o
  ~....   ~b...
  -----   -----
  if !play_attack_defend_n(own, 1, 2, M, a, M)
  do add_antisuji_move(b);

# Hane on the second line, to defend and for territory: 48 %
pattern EB629 own own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=6
  ~X~   ~X~
  &XO   &XO
  xM~   xM~
  ...   .a.
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line, to defend and a good shape: 20 %
pattern EB630 own own_not_dead opp_not_dead strategic_defense shape_value=3
  ~..x
  .X&.
  .M..
  ....
  ----

# Hane on the second line, to attack and to defend: 19 %
pattern EB631 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ..o
  X.&
  .MX
  ...
  ---

# Hane on the second line, to defend and for territory: 14 %
pattern EB632 own own_not_dead opp_not_dead territory strategic_defense
  X.o   X.o
  &X.   &b.
  .M.   aM.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the second line, for territory and a good shape: 12 %
pattern EB633 own own_not_dead opp_not_dead territory shape_value=1
  xX   xX
  .X   .X
  X&   Xa
  M.   M.
  ..   ..
  --   --
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane on the second line, for territory: 12 %
pattern EB634 own own_not_dead territory
  .&
  MX
  ..
  --

# Hane on the second line, for territory: 12 %
pattern EB635 opp own_not_dead opp_not_dead territory
  O.O
  &M.
  ...
  ---

# Hane on the second line, for territory: 11 %
pattern EB637 own own_not_dead territory
  &x   &x
  XM   XM
  .x   ax
  --   --
  if moyo(own, a) != own

# Hane on the second line, to link up and for territory: 11 %
pattern EB638 opp own_not_dead opp_not_dead territory weak_connect
  ~Oo&O   ~OoaO
  ~..M.   ~..Mb
  .....   .....
  -----   -----
  if play_attack_defend_n(own, 0, 1, M, a) && play_attack_defend2_n(own, 1, 2, M, b, b, a)

# Hane on the second line, for territory: 9 %
pattern EB639 opp own_not_dead territory
  O.&O.
  ..M..
  .....
  -----

# Hane on the second line, to defend: 9 %
pattern EB640a opp own_not_dead opp_not_dead strategic_defense
  OO&
  O.M
  ...
  ---

# Hane on the second line, to defend and for territory: 8 %
pattern EB640b own own_not_dead territory strategic_defense
  &~   &~
  XM   aM
  X~   X~
  --   --
  if dragon[a].status != DEAD

# Hane on the second line, to defend: 6 %
pattern EB640c own own_not_dead opp_not_dead strategic_defense
  .x
  .X
  MX
  .&
  --

# Knight's move on the second line, for territory: 3 %
pattern EB641a opp own_not_dead territory
  OO~.
  ...&
  ..M.
  ....
  ----

# Knight's move on the second line, for territory: 2 %
pattern EB641b opp own_not_dead opp_not_dead territory
  Ox&~   Ox&~
  O...   O..a
  ..M.   ..M.
  ....   ....
  ----   ----
  if moyo(own, a) == opp

# Knight's move on the second line, for territory: 1 %
pattern EB641c own own_not_dead opp_not_dead territory
  xX.~
  X..&
  .M..
  ....
  ----

# Shoulder hit or peep on the third line, for territory: 2 %
pattern EB642 opp own_not_dead territory
  |...&.~
  |..M.~o
  |......
  |......
  +------

# One-point jump on the second line, for territory: 4 %
pattern EB643 opp own_not_dead territory
  OOx
  ..&
  .M.
  ...
  ---

# Cap or one-point approach on the fourth line, for territory: 4 %
pattern EB701 opp own_not_dead opp_not_dead territory
  |......
  |..&.M.
  |......
  |......
  |......
  +------

# One-point jump on the second line, for a framework: 4 %
pattern EB702a own own_not_dead opp_not_dead moyo
  xM.&   xM.a
  x.~X   x.~X
  ----   ----
  if countlib(a) > 2 && !play_connect_n(own, 0, 1, M, M, a)

# Knight's approach on the third line, for territory: 9 %
pattern EB702b opp own_not_dead opp_not_dead territory
  .........|   .........|
  ......&..|   ....a.&..|
  ....M....|   ....M....|
  .........|   .........|
  .........|   .........|
  ---------+   ---------+
  if defend_against(M, own, a)

# One-point jump on the second line, for territory: 2 %
pattern EB703 own own_not_dead territory
  X.~
  .X~
  M.&
  ...
  ---

# One-point jump on the second line, for territory: 2 %
pattern EB704 own own_not_dead opp_not_dead territory
  ...X.
  ..M.&
  .....
  -----

# One-point jump on the second line, for territory: 1 %
pattern EB705 opp own_not_dead territory
  OOO~
  X&o.
  x.M.
  ~...
  ----

# Push or stretch along a stone on the second line, for territory: 19 %
pattern EB706 own opp_not_dead territory
  X&X
  ~Mo
  ..o
  ---

# Clamp on the second line, for territory: 8 %
pattern EB707 own own_not_dead opp_not_dead territory
  |&XM
  |...
  +---

# Push or stretch along a stone on the second line, for territory: 12 %
pattern EB708 own opp_not_dead territory
  ..
  M&
  .X
  --

# Diagonal move on the third line, for territory: 7 %
pattern EB709 opp own_not_dead opp_not_dead territory
  |...O
  |..M.
  |...&
  |....
  +----

# Attachment on the fourth line, for territory: 2 %
pattern EB709b opp own_not_dead opp_not_dead territory
  |.oO~
  |....
  |.M&.
  |....
  |....
  |....
  +----

# Push or stretch along a stone on the second line, to defend and for territory: 10 %
pattern EB710 opp own_not_dead territory strategic_defense
  Oo
  ..
  OM
  &.
  --

# Push or stretch along a stone on the second line, to defend and for territory: 5 %
pattern EB711 own own_not_dead opp_not_dead territory strategic_defense
  X.X
  &M.
  ...
  ---

# Push or stretch along a stone on the second line, to defend and for territory: 5 %
pattern EB712 opp own_not_dead opp_not_dead territory strategic_defense
  Ox
  OM
  &~
  --

# Push or stretch along a stone on the second line, for territory and as a threat: 3 %
pattern EB713 own own_not_dead opp_not_dead territory followup_value=5
  xo
  .X
  .X
  M&
  ..
  --

# Cut on the second line, to cut: 8 %
pattern EB714 own own_not_dead cut
  &X
  XM
  ..
  --

# Shoulder hit or peep on the second line, a good shape: 7 %
pattern EB715 opp own_not_dead opp_not_dead shape_value=3
  M~X   M~X
  .&.   .a.
  ---   ---
  if countlib(a) <= 2

# Shoulder hit or peep on the second line, for territory: 2 %
pattern EB716 opp own_not_dead opp_not_dead territory
  .M.x   aM.x
  &..~   &..~
  ----   ----
  if play_attack_defend_n(own, 0, 2, M, a, M)

# Push or stretch along a stone on the first line, for territory: 7 %
pattern EB717 own opp_not_dead territory no_safety_check
  ~X&
  XoM
  ---

# Solid connection on the second line, to link up and for territory: 4 %
pattern EB719 own own_not_dead territory weak_connect
  .X~   .X~
  .&X   .&a
  .MO   .MO
  ...   ...
  ---   ---
  if dragon[a].status != DEAD && play_attack_defend_n(own, 1, 1, M, a)

# Solid connection on the second line, for territory: 2 %
pattern EB801 own own_not_dead opp_not_dead territory
  .&X
  OMX
  .~~
  ---

# Hane on the second line, to connect: 22 %
pattern EB803 opp own_not_dead connect
  O&.O.
  .M.OX
  .....
  -----

# Attachment on the third line, for territory: 23 %
pattern EB804 own opp_not_dead territory
  .&.X
  ....
  .MX.
  ....
  ....
  ----

# Attachment on the third line, for territory: 15 %
pattern EB805 own own_not_dead territory
  ..&~
  ....
  ...o
  ..MX
  ....
  ....
  ----

# Attachment on the third line, to attack and to defend: 11 %
pattern EB806 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ......   ..a...
  o.X.&.   o.X.&.
  ooM...   ooM...
  ......   ......
  ......   ......
  ------   ------
  if moyo(own, a) == opp

# Attachment on the third line, for territory: 7 %
pattern EB909 own own_not_dead opp_not_dead territory
  ..&o
  ....
  .MX.
  ....
  ....
  ----

# Attachment on the third line, for territory: 4 %
pattern EB910 opp own_not_dead opp_not_dead territory
  x..M..
  ...&..
  ......
  ------

# Block on the third line, to defend and for territory: 23 %
pattern EB911 own own_not_dead opp_not_dead territory strategic_defense
  o.Xx.   o.ax.
  ~.M&.   ~.M&.
  .....   .....
  .....   .....
  -----   -----
  if play_attack_defend_n(own, 1, 1, M, a)

# Block on the third line, for territory and as a threat: 21 %
pattern EB912 opp own_not_dead opp_not_dead territory followup_value=8
  ~O~
  .M&
  ..O
  ...
  ---

# Block on the third line, to attack and to defend: 16 %
pattern EB913 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  x.o
  &M.
  .X.
  ...
  ---

# Block on the third line, to defend and for territory: 16 %
pattern EB913b own own_not_dead territory strategic_defense
  ..&x
  .XM.
  ....
  ....
  ----

# Block on the third line, to attack and to defend: 16 %
pattern EB915 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ...X
  ..Xo
  ..M&
  ....
  ....
  ----

# Block on the third line, to defend and for territory: 15 %
pattern EB917 own own_not_dead territory strategic_defense
  o..~
  ....
  XX..
  &M..
  ....
  ....
  ----

# Block on the third line, for territory and to take a threat away: 9 %
pattern EB918 own own_not_dead opp_not_dead territory reverse_followup_value=2
  x.~
  .XX
  .M&
  ...
  ...
  ---

# Block on the third line, to defend and for territory: 6 %
pattern EB919 own own_not_dead opp_not_dead territory strategic_defense
  ~O&.x   ~O&.x
  XXM..   XaM..
  ~....   ~..b.
  ~....   ~....
  -----   -----
  if !dragon_weak(a)
  do add_antisuji_move(b);

# Block on the third line, to defend and for territory: 5 %
pattern EB920 own own_not_dead opp_not_dead territory strategic_defense
  .XM..o
  .X&...
  ......
  ------

# Push or stretch along a stone on the second line, for territory: 19 %
pattern EB921 own own_not_dead territory
  |...O~
  |..&XX
  |..M..
  |.....
  +-----

# Block on the third line, to link up and for territory: 4 %
pattern EB922 opp own_not_dead opp_not_dead territory weak_connect
  OO
  x.
  MO
  &~
  ~x
  --

# Block on the third line, for territory: 4 %
pattern EB923 own own_not_dead opp_not_dead territory
  XM.~
  X&..
  x...
  ----

# Cap or one-point approach on the third line, to attack and to defend: 4 %
pattern EB924 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o......
  .....&.
  X.M...o
  .......
  .......
  -------

# Cap or one-point approach on the third line, for territory: 3 %
pattern EB924a own own_not_dead opp_not_dead territory
  ......o
  ......&
  X.M...o
  .......
  .......
  -------

# Cap or one-point approach on the third line, to defend and for territory: 3 %
pattern EB924b own own_not_dead opp_not_dead territory strategic_defense
  ........~
  ..X.M...&
  .........
  .........
  ---------
  if moyo(own, M) != opp

# Cap or one-point approach on the third line, for a framework: 2 %
pattern EB925 own own_not_dead opp_not_dead moyo
  &..M.Xx   &.aM.Xx
  .......   .......
  .......   .......
  -------   -------
  if moyo(own, a) != own

# Clamp on the third line, for territory: 3 %
pattern EB1001 own own_not_dead territory
  O..
  &XM
  X..
  ...
  ---

# Diagonal attachment on the third line, for territory: 3 %
pattern EB1003 opp own_not_dead opp_not_dead territory
  ~..
  ..O
  .M.
  .&.
  ...
  ---

# Diagonal attachment on the third line, for territory: 3 %
pattern EB1004 opp own_not_dead territory
  oO..
  x.M&
  ....
  ....
  ----

# Diagonal attachment on the third line, for territory: 2 %
pattern EB1005 opp own_not_dead opp_not_dead territory
  ..O   .aO
  &M.   &M.
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Diagonal move on the third line, for territory: 3 %
pattern EB1006 opp own_not_dead opp_not_dead territory
  &OO   aOO
  O..   O..
  xMx   xMx
  ~..   ~..
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# Diagonal move on the third line, for territory: 2 %
pattern EB1007 opp own_not_dead opp_not_dead territory
  &..x
  .M..
  O...
  ....
  ----

# Hane on the third line, to defend and a good shape: 59 %
pattern EB1008 opp own_not_dead opp_not_dead strategic_defense shape_value=3
  o.O   o.O
  ...   ...
  XO.   XOa
  .&M   .&M
  ...   ...
  ...   ...
  ---   ---
  do add_antisuji_move(a);

# Hane on the third line, to defend and for territory: 24 %
pattern EB1008b opp own_not_dead opp_not_dead territory strategic_defense
  oX~
  .O~
  .O&
  ..M
  ...
  ...
  ---

# Hane on the third line, for territory and to take a threat away: 21 %
pattern EB1008c opp own_not_dead opp_not_dead territory reverse_followup_value=5
  x~   x~
  &O   aO
  Mx   Mx
  ..   ..
  ..   ..
  --   --
  if dragon[a].status == ALIVE

# Hane on the third line, to link up and for territory: 16 %
pattern EB1009 opp own_not_dead opp_not_dead territory weak_connect
  O.~   O.~
  ...   ...
  O..   O..
  &M.   &Ma
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the third line, for territory: 8 %
pattern EB1011 opp opp_not_dead territory
  Mx
  &O
  ~o
  --

# Hane on the third line, to defend: 7 %
pattern EB1012 opp own_not_dead opp_not_dead strategic_defense
  ..   ..
  O.   O.
  O.   O.
  &M   aM
  ..   ..
  ..   ..
  --   --
  if does_attack(M, a)

# Hane on the third line, for territory: 7 %
pattern EB1013 opp own_not_dead opp_not_dead territory
  O.
  &M
  ..
  ~.
  --

# Knight's move on the third line, to defend and for territory: 16 %
pattern EB1014 opp own_not_dead opp_not_dead territory strategic_defense
  .O...   .O...
  ...&.   ...&.
  ..M..   .aM..
  .....   .....
  .....   .....
  -----   -----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Knight's move on the third line, for territory: 14 %
pattern EB1015 opp own_not_dead opp_not_dead territory
  .....&.
  .......
  ....O..
  ..M....
  .......
  .......
  -------

# Knight's move on the third line, for territory and to take a threat away: 13 %
pattern EB1016 opp own_not_dead opp_not_dead territory reverse_followup_value=3
  &.O.
  ....
  .M..
  ....
  ....
  ----

# Knight's move on the third line, for territory and as a threat: 8 %
pattern EB1017 opp own_not_dead opp_not_dead territory followup_value=8
  .....
  OO...
  X&.M.
  .....
  .....
  -----

# Knight's move on the third line, for territory: 6 %
pattern EB1018 opp opp_not_dead territory
  x&x~   x&x~
  ...O   ...O
  .M.~   .Ma~
  ...~   ...~
  ....   ....
  ----   ----
  if moyo(own, a) != opp

# Knight's move on the third line, for territory: 3 %
pattern EB1019 own own_not_dead opp_not_dead territory
  ...o~   ...o~
  .....   .....
  ..&..   ..&..
  .....   ....a
  ...M.   ...M.
  .....   .....
  .....   .....
  -----   -----
  if moyo(own, a) != own

# Knight's approach on the third line, for territory: 11 %
pattern EB1020 opp own_not_dead opp_not_dead territory
  |..&...
  |......
  |...M..
  |......
  |......
  +------

# Knight's move on the third line, for territory: 2 %
pattern EB1021 opp own_not_dead opp_not_dead territory
  oO
  ..
  M.
  .&
  ..
  --

# Large knight's move on the third line, for territory: 6 %
pattern EB1101 own own_not_dead opp_not_dead territory safe_for_opponent
  x....
  ..&..
  .....
  .....
  .Mx..
  .....
  .....
  -----

# One-point jump on the third line, for territory and to take a threat away: 11 %
pattern EB1201 opp own_not_dead opp_not_dead territory reverse_followup_value=2.5
  xOO
  &..
  .M.
  ...
  ...
  ---

# One-point jump on the third line, for territory: 5 %
pattern EB1202 opp own_not_dead opp_not_dead territory
  x...~
  .....
  x&..o
  O.M.~
  ~....
  .....
  -----

# One-point jump on the third line, for territory: 5 %
pattern EB1203 own own_not_dead territory
  x.&..
  .....
  ..M..
  .....
  .....
  -----

# Push or stretch along a stone on the third line, to link up and for territory: 74 %
pattern EB1301 opp own_not_dead territory weak_connect
  O.&.
  .MOX
  ....
  ....
  ----

# Push or stretch along a stone on the third line, to defend: 10 %
pattern EB1302 opp own_not_dead opp_not_dead strategic_defense
  ~..
  ...
  ...
  .MO
  ..&
  ...
  ---

# Push or stretch along a stone on the third line, for territory: 10 %
pattern EB1303 own own_not_dead territory
  xX.   xX.
  X~.   X~.
  &M.   &Ma
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone on the third line, for territory: 2 %
pattern EB1304 own own_not_dead opp_not_dead territory
  M&
  ~X
  .X
  --

# Shoulder hit or peep on the third line, for territory: 1 %
pattern EB1305 opp own_not_dead opp_not_dead territory
  x~~   x~~
  &.x   &ax
  .M.   .M.
  X..   b..
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection on the third line, to defend and for territory: 16 %
pattern EB1306 opp own_not_dead opp_not_dead territory strategic_defense
  xO.
  .M&
  .O.
  ...
  ---

# Stretch on the third line, for territory: 1 %
pattern EB1308 opp own_not_dead territory
  .....
  .....
  ...O.
  .&.M.
  .....
  .....
  -----

# Two-point approach on the third line, a poor shape: under 1 %
pattern EB1309 opp shape_value=-3
  M.~&   M.~a
  ..~~   ..~~
  ...~   ...~
  ----   ----
  if play_attack_defend_n(own, 0, 1, M, a)

# Two-point approach on the third line, for territory: 3 %
pattern EB1310 opp own_not_dead opp_not_dead territory
  ....   ....
  ....   ....
  ..&.   ..&.
  ....   ....
  ....   ....
  ..M.   ..M.
  ....   ..a.
  ....   ....
  ----   ----
  if moyo(own, a) == opp

# Attachment on the fourth line, for territory: 17 %
pattern EB1311 own own_not_dead territory
  &X...
  X....
  .....
  .XM..
  .....
  .....
  .....
  -----

# Attachment on the second line, for territory: 9 %
pattern EB1401 opp own_not_dead opp_not_dead territory
  |..o.X
  |.....
  |....&
  |....M
  |.....
  +-----

# Attachment on the fourth line, for a framework: 2 %
pattern EB1402 opp own_not_dead opp_not_dead moyo
  M~   M~
  &X   aX
  XO   XO
  OO   OO
  --   --
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the fourth line, to link up and for territory: 28 %
pattern EB1403 opp own_not_dead opp_not_dead territory weak_connect
  xMO
  O&X
  ...
  ...
  ---

# Block on the fourth line, for territory and as a threat: 18 %
pattern EB1404a opp own_not_dead opp_not_dead territory followup_value=6
  ~xxx
  .OMo
  ..&.
  ....
  ....
  ----

# Block on the fourth line, for territory: 10 %
pattern EB1404c opp own_not_dead opp_not_dead territory
  x&o
  OM.
  ...
  ...
  ..o
  ---

# Bump on the fourth line, for territory and as a threat: 3 %
pattern EB1405 opp own_not_dead opp_not_dead territory followup_value=6
  &X
  M~
  O.
  .O
  x~
  --

# Clamp on the fourth line, for territory and to take a threat away: 1 %
pattern EB1501 own own_not_dead opp_not_dead territory reverse_followup_value=3
  MX&O   MXaO
  .XXX   .XXX
  ...x   ...x
  ....   ....
  ----   ----
  if !play_connect_n(own, 0, 1, M, M, a)

# Cut on the fourth line, for territory: 9 %
pattern EB1502 own own_not_dead territory
  XM.
  &X.
  ...
  ...
  ---

# Diagonal approach on the fourth line, for territory: 31 %
pattern EB1503 opp own_not_dead opp_not_dead territory
  .....&..
  ........
  ...M....
  .....o..
  ........
  ........
  --------

# Diagonal attachment on the fourth line, for territory: 3 %
pattern EB1601 opp own_not_dead opp_not_dead territory
  o&~o
  .M..
  O...
  ....
  ....
  ----

# Diagonal move on the fourth line, a good shape: 12 %
pattern EB1603 opp own_not_dead opp_not_dead shape_value=3
  ......
  ...&..
  .M....
  ..O...
  ......
  ......
  ------

# Diagonal move on the fourth line, for territory: 2 %
pattern EB1604 own own_not_dead opp_not_dead territory
  ~....
  x..M.
  X.&.X
  .....
  .....
  -----

# Hane on the fourth line, to defend and for territory: 30 %
pattern EB1605 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ~...   ~...
  .M&.   .Ma.
  ..O.   ..O.
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the fourth line, to attack: 20 %
pattern EB1606 opp own_not_dead opp_not_dead strategic_attack
  x.x
  .M.
  .&O
  ...
  ...
  ---

# Knight's move on the fourth line, a poor shape: 1 %
pattern EB1606b own shape_value=-3
  o~   o~
  .M   aM
  ~~   ~~
  &o   bo
  x~   x~
  --   --
  if defend_against(M, own, a) && !play_connect_n(own, 0, 1, M, M, b) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane on the fourth line, to link up and for territory: 19 %
pattern EB1607 opp own_not_dead territory weak_connect
  O.x   O.x
  &M.   &Ma
  O..   O..
  ...   ...
  ...   ...
  ---   ---
  if !defend_against(M, own, a)

# Hane on the fourth line, to attack and to defend: 18 %
pattern EB1608 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  O.~~
  &M..
  ....
  ....
  ....
  ----

# Shoulder hit or peep on the second line, for territory: 2 %
pattern EB1609 opp own_not_dead territory
  X&.XX
  X.M.X
  x...x
  -----

# Hane on the fourth line, to defend and for territory: 13 %
pattern EB1610 own own_not_dead territory strategic_defense
  ...Mo   ..aMo
  ...X&   ...bc
  ....X   ....X
  .....   .....
  -----   -----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b) && !play_connect_n(own, 0, 1, M, M, c)

# Knight's move on the fourth line, to defend: 5 %
pattern EB1611 opp own_not_dead opp_not_dead strategic_defense
  &....
  .....
  ..M..
  O....
  .....
  .....
  -----

# Knight's move on the fourth line, for territory: 4 %
pattern EB1701 opp own_not_dead opp_not_dead territory
  ..&..o
  x...M.
  ..O..x
  ......
  ......
  ------

# Knight's move on the fourth line, for territory: 3 %
pattern EB1702 opp own_not_dead territory
  x.O~
  ....
  .M..
  ..&.
  ....
  ....
  ----

# Knight's move on the fourth line, to defend and for territory: 3 %
pattern EB1702b opp own_not_dead opp_not_dead territory strategic_defense
  ........
  &...M...
  ..O.....
  O.......
  ........
  --------

# Knight's move on the fourth line, for territory: 3 %
pattern EB1703 opp own_not_dead opp_not_dead territory
  O..~
  x.M.
  .&.x
  ....
  ....
  ----

# Knight's move on the fourth line, for territory: 3 %
pattern EB1704 opp own_not_dead opp_not_dead territory
  ..O.
  ....
  .M.&
  ....
  ....
  ....
  ----

# Knight's move on the fourth line, for territory: 3 %
pattern EB1705 opp opp_not_dead territory
  ......&
  ....M..
  ......O
  .......
  .......
  -------

# Knight's move on the fourth line, for territory: 2 %
pattern EB1706 own own_not_dead opp_not_dead territory
  ....&.
  ..M...
  ....x.
  ......
  ......
  ------

# Knight's move on the fourth line, for territory: 2 %
pattern EB1707 opp opp_not_dead territory
  .....&
  ..M...
  ....O.
  ......
  ......
  ------

# One-point jump on the fourth line, a good shape: 8 %
pattern EB1709 opp own_not_dead opp_not_dead shape_value=3
  .&....
  ......
  ..O.M.
  ......
  ......
  ......
  ------

# One-point jump on the fourth line, for territory and to take a threat away: 6 %
pattern EB1710 own own_not_dead opp_not_dead territory reverse_followup_value=8
  .....
  .....
  ...&.
  .....
  ...M.
  .....
  .....
  .....
  -----

# Push or stretch along a stone on the fourth line, to link up and for territory: 24 %
pattern EB1711 opp own_not_dead opp_not_dead territory weak_connect
  O...
  ..OM
  .X&.
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, to link up: 23 %
pattern EB1801 opp own_not_dead weak_connect
  ..O&
  ..M.
  ...O
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, to defend and for territory: 22 %
pattern EB1802 opp own_not_dead territory strategic_defense
  o..
  ...
  .M.
  &O.
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line, to attack and for territory: 11 %
pattern EB1803 opp own_not_dead opp_not_dead territory strategic_attack
  ....
  ...&
  ..MO
  ....
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, for territory and as a threat: 7 %
pattern EB1804 opp own_not_dead opp_not_dead territory followup_value=8
  xxx~   xxx~
  OM.x   OM.x
  &~~.   &~~.
  x...   x...
  ....   .a..
  ----   ----
  if moyo(own, a) == opp

# Solid connection on the fourth line, to attack and to defend: 24 %
pattern EB1805 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xO.
  &M.
  .O.
  ...
  x..
  ---

# Solid connection on the fourth line, for territory and as a threat: 23 %
pattern EB1806 opp own_not_dead opp_not_dead territory followup_value=5
  .Ox
  .M&
  .O.
  o..
  ...
  ---

# Solid connection on the fourth line, to defend and for territory: 17 %
pattern EB1807 opp own_not_dead territory strategic_defense
  ...x
  OMO.
  X&..
  ....
  ....
  ----

# Stretch on the fourth line, to defend and for territory: 2 %
pattern EB1808 own own_not_dead opp_not_dead territory strategic_defense
  oM   oM
  O&   Oa
  O.   O.
  Oo   Oo
  --   --
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Two-point approach on the fourth line, for territory: 19 %
pattern EB1808a opp own_not_dead opp_not_dead territory safe_for_opponent
  x....
  .....
  ..&..
  .....
  .....
  ..M..
  .....
  .....
  .....
  -----

# Block on the fifth line, to defend and for territory: 57 %
pattern EB1901 opp own_not_dead opp_not_dead territory strategic_defense
  O.
  &M
  XO
  XO
  ..
  ..
  --

# Block on the fifth line, to attack and for territory: 13 %
pattern EB1902 opp own_not_dead opp_not_dead territory strategic_attack
  ..
  ..
  &.
  MO
  ..
  ~.
  ..
  ..
  --

# Cap or one-point approach on the fifth line, for territory: 16 %
pattern EB1903 opp own_not_dead opp_not_dead territory
  .....x   .a...x
  ..M.&x   ..M.&x
  ......   ......
  ......   ......
  ......   ......
  ......   ......
  ------   ------
  if moyo(own, a) == opp

# Hane on the fifth line, to defend: 25 %
pattern EB1904 opp own_not_dead opp_not_dead strategic_defense
  O~
  &M
  O.
  ..
  ..
  ..
  --

# Hane on the fifth line, to defend: 14 %
pattern EB1905 own own_not_dead opp_not_dead strategic_defense
  .o
  .M
  &X
  .X
  ..
  ..
  --

# Hane on the fifth line, to attack and to defend: 5 %
pattern EB1906 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  Ox   Ox
  .O   .O
  M&   M&
  ..   a.
  .~   .~
  ..   ..
  ..   ..
  --   --
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Push or stretch along a stone on the fifth line, to defend and for territory: 33 %
pattern EB2001 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  x.o
  .M.
  .&X
  .X.
  ...
  ...
  ---

# Attachment on the second line, a poor shape: 3 %
pattern EB2002 opp shape_value=-3
  xx~   xx~
  ..~   ..~
  .M&   .Ma
  ...   ...
  ---   ---
  if countlib(a) > 2

# One-point jump on the first line, a poor shape: under 1 %
pattern EB2003 own shape_value=-3
  x&   xb
  ~~   ~~
  .M   aM
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend2_n(own, 0, 2, M, a, M, b) &&
     !play_connect_n(own, 0, 1, M, M, b)

# Hane, for territory: 10 %
pattern LE1 own own_not_dead opp_not_dead territory
  xooo
  ~.MX
  ~~x&

# Hane on the second line, for territory: 12 %
pattern LE2 own own_not_dead opp_not_dead territory
  x.
  &X
  .M
  o.
  --

# Hane on the third line, for territory: 19 %
pattern LE3 own own_not_dead opp_not_dead territory
  &X
  .M
  ..
  ..
  --

# Diagonal move on the fourth line, for territory: 5 %
pattern LE8 own own_not_dead opp_not_dead territory
  o.Xx
  ....
  ..M.
  ...&
  ....
  ....
  ----

# Hane on the fourth line, for territory: 17 %
pattern LE9 opp own_not_dead opp_not_dead territory
  O~
  &M
  O.
  ..
  ..
  --
