# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Attachment, poor here: 1 %
pattern Shape6 opp shape_value=-3
  &M   &M
  ~.   ~b
  ~X   ~a
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 2, M, b, M)

# Attachment, poor here: 1 %
pattern Shape6b opp shape_value=-3
  xx
  Mx
  &X

# Block: 8 %
pattern Shape7 own shape_value=5
  o..x
  x&xx
  XM.~
  ooxx
  ~o~~

# Block: 8 %
pattern Shape8a own shape_value=5
  x.~x
  ~.oo
  ..o.
  .XMx
  xo&x

# Block: 5 %
pattern Shape8b own opp_not_dead shape_value=1
  o.o
  MX.
  &.~
  ~ox

# Clamp: 7 %
pattern Shape8c own shape_value=1
  xMx
  oXo
  X&X
  x.x

# Diagonal approach, poor here: under 1 %
pattern Shape8d opp shape_value=-2
  Mxx
  x..
  x.&

# Diagonal move, poor here: under 1 %
pattern Shape10 own no_safety_check shape_value=-2
  x..
  x..
  oM.
  o.&

# Attachment, poor here: 1 %
pattern Shape12 opp shape_value=-3
  &~X   a~X
  M..   M..
  if countlib(a) > 1 && play_attack_defend_n(own, 0, 1, M, a)

# Block: 9 %
pattern Shape13 own shape_value=3
  ..X.   ..a.
  .&M.   .&M.
  ....   ....
  oxxx   oxxx
  if countlib(a) > 3

# Clamp, poor here: 2 %
pattern Shape14 own shape_value=-2
  oMX&   oMXa
  oooo   oooo
  if dragon[a].status != DEAD

# Cut: 8 %
pattern Shape15 own shape_value=2
  .o   .o
  XM   XM
  &X   aX
  ox   ox
  if countlib(a) > 1

# Diagonal attachment, poor here: 1 %
pattern Shape16 own shape_value=-3
  xoMX   xoMX
  x&ox   xaox
  if accuratelib(M, opp, 8, 0) <= 2 && play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, a)

# Diagonal move, poor here: under 1 %
pattern Shape17 own shape_value=-2
  oM.o   oMao
  ~o&X   ~o&X
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Distant approach, poor here: under 1 %
pattern Shape18 opp shape_value=-4
  x......   x......
  o.M.xo&   o.Maxob
  if !play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend_n(own, 0, 1, M, b)

# Hane: 14 %
pattern Shape18b own shape_value=7
  xx~   xx~
  oM.   oM.
  &X.   ab.
  xo.   xo.
  Xxo   Xxo
  if countlib(a) > 1 && play_attack_defend_n(own, 0, 1, M, b)

# Hane: 8 %
pattern Shape18c opp shape_value=1
  xM~   aM~
  O&.   d&.
  xOx   bOc
  if somewhere(opp, 1, 3, a, b, c) && countlib(d) > 1

# Hane: 8 %
pattern Shape19 own own_not_dead shape_value=2
  .MXX   .MXX
  ox&O   oa&O
  if !is_proper_eye_space(M) && !somewhere(opp, 1, 1, a)

# Hane: 17 %
pattern Shape20 own own_not_dead shape_value=1
  o..~
  .XM.
  x&.~

# Hane: 8 %
pattern Shape21 own shape_value=1
  ox~~x
  XMo~~
  &xo~~
  ooxx~

# Hane: 6 %
pattern Shape22 own shape_value=1
  ~Mx
  oX&
  x~x
  if accuratelib(M, own, 8, 0) > 3

# Hane: 7 %
pattern Shape23 opp opp_not_dead shape_value=3
  ~O
  o~
  &M
  Ox

# Knight's approach, poor here: under 1 %
pattern Shape24 opp shape_value=-1
  ...~
  ....
  .M..
  ox~&

# Push or stretch along a stone: 11 %
pattern Shape26 own own_not_dead shape_value=5
  .x~o~   .x~o~
  xX.~o   xX.~o
  ~&M.o   ~aM.o
  ~x.x~   ~x.x~
  if countlib(a) <= 4

# Knight's move, poor here: under 1 %
pattern Shape27 own shape_value=-1
  ~..&o
  .M..~
  ~...o

# Push or stretch along a stone: 6 %
pattern Shape28 own shape_value=1
  X&X   X&a
  ~Mo   ~Mo
  if countlib(a) > 1

# Stretch, poor here: 1 %
pattern Shape30 own shape_value=-2
  M.o   M.o
  &o~   &o~
  ~Ox   ~ax
  if countlib(a) <= 4

# Knight's move, poor here: under 1 %
pattern Shape31 own shape_value=-3
  xo.~
  x.M.
  ~..o
  o&~.

# Stretch, poor here: under 1 %
pattern Shape32 own shape_value=-3
  oM   oM
  o&   oa
  XX   XX
  if countlib(a) <= 4 && accuratelib(M, opp, 8, 0) <= 2

# One-point jump, poor here: under 1 %
pattern Shape33 own shape_value=-3
  o&o
  x.x
  oMo
  o.o

# Two-point jump, poor here: under 1 %
pattern Shape34 own shape_value=-1
  .~&   .~&
  ..o   ..o
  ...   ...
  ..M   .aM
  o.o   o.o
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone: 8 %
pattern Shape35 own opp_not_dead shape_value=1
  o~~
  M..
  &X.
  Xoo

# Knight's move on the first line, poor here: under 1 %
pattern Shape36 own no_safety_check shape_value=-1
  ~~&   ~~a
  Mox   Mox
  ---   ---
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Push or stretch along a stone: 6 %
pattern Shape37 own shape_value=1
  ~~o
  ~M~
  X&X

# Two-point approach, poor here: under 1 %
pattern Shape38 opp shape_value=-1
  xMx
  x.x
  x.x
  x&x

# Knight's move on the first line, poor here: under 1 %
pattern Shape39 own shape_value=-3
  &x   ax
  ~~   ~~
  .M   bM
  --   --
  if countlib(a) > 1 && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Attachment on the first line: 19 %
pattern Shape40 opp shape_value=1
  o~x
  &Mx
  ---

# Cap or one-point approach on the first line, poor here: under 1 %
pattern Shape41 opp shape_value=-3
  ~&
  x~
  .M
  --

# Cut on the first line: 31 %
pattern Shape42 opp opp_not_dead no_safety_check shape_value=1
  ~&o
  XMX
  ---

# Diagonal move on the first line, poor here: 1 %
pattern Shape43 own shape_value=-2
  x~&
  oMo
  ---

# Stretch on the first line, poor here: under 1 %
pattern Shape46 own shape_value=-1
  ~&~   ~&~
  oM.   oMa
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Diagonal move on the first line, poor here: 1 %
pattern Shape47 own shape_value=-3
  x~&
  xMo
  ---

# Attachment on the second line, poor here: 2 %
pattern Shape49 opp shape_value=-3
  xx&o   xxbo
  ..Mo   .aMo
  ~...   ~...
  ----   ----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Diagonal move on the first line, poor here: 1 %
pattern Shape50 own shape_value=-3
  &~x
  oM.
  ---

# Stretch on the first line, poor here: under 1 %
pattern Shape51 own shape_value=-1
  ~&~
  .M.
  ---

# Attachment on the second line, poor here: 2 %
pattern Shape53 opp shape_value=-1
  o&x
  ~M.
  ..~
  ---

# Block on the second line: 11 %
pattern Shape54 opp shape_value=3
  OxO
  M&.
  ..x
  ---

# Block on the second line: 10 %
pattern Shape56 own opp_not_dead shape_value=1
  XXo
  &M.
  o..
  ---

# Cap or one-point approach on the second line, poor here: 1 %
pattern Shape57 opp shape_value=-2
  ~~&
  ~x~
  x.M
  ~.o
  ---

# Diagonal move on the second line, poor here: 1 %
pattern Shape58 own shape_value=-1
  &~x   &~x
  oM.   oM.
  ~.x   ~ax
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Shoulder hit or peep on the second line, poor here: 1 %
pattern Shape59 opp opp_not_dead shape_value=-3
  &x
  xM
  ~o
  --

# Shoulder hit or peep on the second line, poor here: 1 %
pattern Shape60 opp shape_value=-1
  x&
  Mx
  .~
  --

# Stretch on the second line, poor here: 1 %
pattern Shape60b own shape_value=-2
  |..x
  |..&
  |..M
  |..~
  +---

# Stretch on the second line, poor here: under 1 %
pattern Shape60c own opp_not_dead shape_value=-3
  o&~~
  .Moo
  ....
  ----

# Block on the third line: 18 %
pattern Shape61 own opp_not_dead shape_value=2
  .xXo
  .&M.
  ....
  ....
  ----

# Cap or one-point approach on the third line, poor here: 1 %
pattern Shape62 opp shape_value=-3
  oMx&~
  ~....
  ~....
  -----

# Large knight's move on the third line, poor here: 1 %
pattern Shape63 own shape_value=-3
  &~~o
  ~~~M
  ~~..
  o..~
  ----

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape64 opp shape_value=-1
  x&
  Mx
  o~
  ~~
  --

# Hane on the second line: 12 %
pattern Shape65 own shape_value=5
  ~&X   ~&b
  MXO   MXa
  ..o   ..o
  ---   ---
  if countlib(a) <= 3 && !attack_code(b)

# One-point jump on the second line, poor here: 1 %
pattern Shape67 own opp_not_dead no_safety_check shape_value=-1
  ~&   ~&
  ~.   ~a
  .M   .M
  ..   ..
  --   --
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone on the second line: 3 %
pattern Shape68 own shape_value=1
  X~o   a~o
  &M.   &M.
  o..   o..
  ---   ---
  if countlib(a) > 2

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape69 opp shape_value=-2
  &x
  xM
  ~o
  o~
  --

# Solid connection on the second line: 9 %
pattern Shape70 own shape_value=1
  xX&.   xa&.
  XOM.   XOMb
  o...   o...
  ----   ----
  if countlib(a) > 2 && play_attack_defend_n(own, 1, 2, M, b, b)

# Shoulder hit or peep on the third line, poor here: under 1 %
pattern Shape71 opp opp_not_dead no_safety_check shape_value=-1
  x&
  Mx
  .~
  .~
  --

# Stretch on the second line, poor here: 1 %
pattern Shape72 own shape_value=-2
  ~&o   ~&o
  xMo   xMo
  x.~   xa~
  ---   ---
  if defend_against(M, own, a)

# Stretch on the second line, poor here: under 1 %
pattern Shape73 own shape_value=-2
  ~~&~   ~~&~
  ..M.   ..M.
  ....   ..a.
  ----   ----
  if !defend_against(M, own, a)

# Attachment on the fourth line: 25 %
pattern Shape74 opp own_not_dead opp_not_dead shape_value=3
  ..O.
  ....
  &M..
  ....
  ....
  ....
  ----

# Block on the third line: 13 %
pattern Shape75 opp shape_value=1
  x..x   x..x
  ~&.o   ~&.o
  OM.o   aM.o
  ....   ....
  ....   ....
  ----   ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# Hane on the third line: 16 %
pattern Shape76 opp own_not_dead opp_not_dead shape_value=5
  &O   bO
  M.   Ma
  o~   o~
  ~~   ~~
  --   --
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cap or one-point approach on the fourth line: 16 %
pattern Shape77 opp shape_value=1
  ..&..
  .....
  ..M..
  .....
  .....
  .....
  -----

# Push or stretch along a stone on the fourth line: 12 %
pattern Shape78 opp own_not_dead opp_not_dead no_safety_check shape_value=1
  ...
  ~M.
  &O.
  ...
  ...
  ---

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape79 opp shape_value=-1
  ~&   ~a
  Mx   Mx
  .x   .x
  ~~   ~~
  --   --
  if !play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone on the fourth line: 9 %
pattern Shape80 opp shape_value=1
  .Mx
  .O&
  ...
  ...
  ---

# Shoulder hit or peep on the fifth line, poor here: 1 %
pattern Shape81 opp shape_value=-3
  xM
  &x
  ~~
  ~~
  ~.
  --

# Solid connection on the third line: 11 %
pattern Shape83 opp safe_for_opponent shape_value=5
  xO&   xOa
  ~MO   ~MO
  .~o   .~o
  ...   ...
  ---   ---
  if countlib(a) > 1

# Hane on the fourth line: 35 %
pattern Shape84 own opp_not_dead no_safety_check shape_value=1
  X..   a..
  &X.   &X.
  .M.   .Mb
  ...   ...
  ...   ...
  ...   ...
  ---   ---
  if countlib(a) > 2 && !play_attack_defend_n(own, 1, 2, M, b, M)

# Shoulder hit or peep on the fourth line, poor here: 1 %
pattern Shape88 opp shape_value=-2
  ---   ---
  ...   ...
  ...   ...
  o&.   oa.
  ~~M   ~~M
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, a)
