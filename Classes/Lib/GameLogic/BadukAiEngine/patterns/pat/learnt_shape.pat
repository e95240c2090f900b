# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Attachment, poor here: 2 %
pattern Shape6 opp shape_value=-1
  xxX   xxX
  x.&   x.a
  x.M   x.M
  ~~x   ~~x
  if countlib(a) > 3

# Attachment: 33 %
pattern Shape6b own shape_value=1
  .....
  .....
  .....
  .XM..
  .....
  ...&.
  .....

# Attachment: 12 %
pattern Shape7 own shape_value=3
  .....
  &.M..
  ..X..
  X....
  .....
  x....

# Attachment, poor here: 3 %
pattern Shape8a opp shape_value=-2
  xXx
  o&o
  .M.
  ...
  ~X~

# Attachment, poor here: 1 %
pattern Shape8b opp shape_value=-3
  X&
  xM
  ~~
  ~.

# Block: 5 %
pattern Shape8c own opp_not_dead shape_value=1
  o.o
  MX.
  &.x
  oox

# Distant approach, poor here: under 1 %
pattern Shape8d opp shape_value=-4
  ..~....
  ..M.x.&

# Hane: 15 %
pattern Shape10 own shape_value=7
  ~..o
  oM.o
  &X..
  x..x
  Xoxx

# Attachment, poor here: 1 %
pattern Shape12 opp shape_value=-3
  &M   &M
  ~.   ab
  xX   xX
  if !somewhere(own, 1, 1, a) && play_attack_defend_n(own, 0, 2, M, b, M)

# Attachment, poor here: 1 %
pattern Shape13 opp shape_value=-3
  ..x   ..x
  X..   X.a
  x&M   x&M
  if accuratelib(M, own, 8, 0) <= 3 && play_attack_defend_n(own, 0, 2, M, a, M)

# Block: 7 %
pattern Shape14 own shape_value=5
  o.x   o.x
  x&x   x&x
  XMx   aMx
  ooo   ooo
  oox   oox
  if countlib(a) > 3

# Clamp, poor here: 1 %
pattern Shape15 opp shape_value=-2
  oM&O   oM&O
  xo~O   ao~O
  if !somewhere(opp, 1, 1, a)

# Cut: 8 %
pattern Shape16 own opp_not_dead shape_value=3
  oOX   oOX
  .X&   .Xa
  .MX   .Mb
  ..~   ..~
  ~.o   ~.o
  if countlib(a) > 1 && play_attack_defend_n(own, 0, 1, M, b)

# Diagonal attachment, poor here: 1 %
pattern Shape17 own shape_value=-3
  ~~x   ~~x
  .MX   bMa
  &~x   &~x
  if countlib(a) > 2 && play_attack_defend2_n(own, 1, 2, M, b, b, a) && play_attack_defend_n(own, 0, 2, M, b, M)

# Diagonal move, poor here: under 1 %
pattern Shape18 own shape_value=-2
  .M.o
  x~&X
  if accuratelib(M, own, 8, 0) > 3

# Hane: 18 %
pattern Shape18b own own_not_dead shape_value=1
  o...   o...
  .XM.   .XM.
  x&.~   x&a~
  if defend_against(M, own, a)

# Hane: 9 %
pattern Shape18c own shape_value=1
  ~x~   ~x~
  oMx   oMx
  oX&   oba
  xox   xox
  if countlib(a) > 1 && play_attack_defend_n(own, 1, 1, M, b)

# Hane: 8 %
pattern Shape19 own shape_value=1
  xM~   xM~
  &Xo   &Xo
  XO~   aO~
  if countlib(a) > 1 && play_attack_defend_n(own, 0, 1, M, a)

# Hane: 9 %
pattern Shape20 opp own_not_dead shape_value=2
  ...O.
  ..M..
  o.&O.

# Knight's move: 9 %
pattern Shape21 own shape_value=5
  ~.......
  ........
  ...X....
  .x...M..
  ...&....

# Push or stretch along a stone: 8 %
pattern Shape22 own opp_not_dead shape_value=1
  .o~   .o~
  M..   M..
  &X.   aX.
  X~o   X~o
  if countlib(a) <= 4

# Knight's move, poor here: under 1 %
pattern Shape23 own shape_value=-1
  ~..&o
  .M...
  ....x

# One-point jump, poor here: 1 %
pattern Shape24 own no_safety_check shape_value=-2
  x.M.&
  .....
  ...o.

# Push or stretch along a stone: 8 %
pattern Shape26 own shape_value=2
  oo..X   oo..X
  ~..M&   ~a.Mb
  x.~~x   x.~~x
  if !is_proper_eye_space(a) && countlib(b) <= 4

# One-point jump, poor here: under 1 %
pattern Shape27 own shape_value=-3
  o~&~o
  ~.~.~
  ~oMo~
  ~ooo~

# Push or stretch along a stone: 8 %
pattern Shape28 own shape_value=1
  o~~~   o~~~
  ~oM~   ~oM~
  ~X&X   ~a&X
  if countlib(a) > 1

# Push or stretch along a stone: 7 %
pattern Shape30 own shape_value=1
  X&X   X&a
  ~Mo   ~Mo
  if countlib(a) > 1

# Push or stretch along a stone: 9 %
pattern Shape31 own own_not_dead shape_value=5
  ..~o
  xX.~
  x&M.
  o..x

# Stretch, poor here: 1 %
pattern Shape32 own shape_value=-3
  o.M&x   oaMbx
  ~x~Ox   ~x~Ox
  if defend_against(M, own, a) && !play_attack_defend_n(opp, 1, 1, M, b) && play_attack_defend_n(own, 0, 2, M, a, M)

# Stretch: 10 %
pattern Shape33 own shape_value=1
  o.o
  .X.
  x&x
  oMo
  o.o
  ~o~

# Wedge, poor here: 1 %
pattern Shape34 opp shape_value=-1
  x&~   x&~
  .M.   .Ma
  oXx   oXx
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Stretch, poor here: 1 %
pattern Shape35 own shape_value=-2
  M.o
  &oo
  ~Ox

# Hane on the first line: 8 %
pattern Shape36 opp shape_value=1
  O&O   OaO
  xM.   xM.
  ---   ---
  if dragon[a].status != DEAD

# Stretch, poor here: under 1 %
pattern Shape37 own shape_value=-3
  x.o&.
  x..Mo

# Two-point approach, poor here: under 1 %
pattern Shape38 opp shape_value=-1
  ~M~
  ...
  ...
  ~&~

# Stretch on the first line, poor here: 1 %
pattern Shape39 own shape_value=-1
  ~&x   ~ax
  .M~   .M~
  ---   ---
  if play_attack_defend_n(opp, 1, 1, M, a)

# Cap or one-point approach on the first line, poor here: under 1 %
pattern Shape40 opp shape_value=-3
  ~&
  x~
  xM
  --

# Diagonal move on the first line, poor here: 1 %
pattern Shape41 own shape_value=-3
  &~x
  oMo
  ---

# Diagonal move on the first line, poor here: 1 %
pattern Shape42 own shape_value=-3
  x~&
  xMo
  ---

# Diagonal move on the first line, poor here: under 1 %
pattern Shape43 own shape_value=-2
  .~&
  oMo
  ---

# Block on the second line: 17 %
pattern Shape46 opp own_not_dead opp_not_dead shape_value=3
  O&o   Oao
  .MO   .MO
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the first line: 14 %
pattern Shape47 own shape_value=1
  &o~
  XMx
  ---

# Diagonal move on the second line, poor here: under 1 %
pattern Shape49 own opp_not_dead shape_value=-3
  o&x   oax
  Mox   Mox
  ..~   ..~
  ---   ---
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Knight's move on the first line, poor here: under 1 %
pattern Shape50 own shape_value=-3
  &x
  ~o
  oM
  --

# Attachment on the second line, poor here: 4 %
pattern Shape51 opp shape_value=-2
  |..o
  |..x
  |..&
  |..M
  |...
  +---

# Attachment on the second line, poor here: 1 %
pattern Shape53 opp no_safety_check shape_value=-1
  o.x.&
  ....M
  .....
  -----

# Knight's move on the second line, poor here: under 1 %
pattern Shape54 own shape_value=-3
  ooo&
  oM~o
  o..o
  ----

# Shoulder hit or peep on the second line, poor here: 1 %
pattern Shape56 opp shape_value=-1
  x&
  Mx
  ~x
  --

# Stretch on the second line, poor here: under 1 %
pattern Shape57 own shape_value=-2
  ~&o
  .Mo
  ..~
  ---

# Hane on the second line: 17 %
pattern Shape58 own shape_value=5
  xo&X   xoaX
  .MXO   .MXO
  ...~   ...~
  ----   ----
  if countlib(a) > 1

# Block on the third line: 14 %
pattern Shape59 own shape_value=1
  x..o
  ~X..
  &M.o
  ....
  ....
  ----

# Cut on the third line, poor here: 8 %
pattern Shape60 own shape_value=-2
  o~x
  .&X
  .XM
  ...
  ...
  ---

# Hane on the third line: 15 %
pattern Shape60b own opp_not_dead no_safety_check shape_value=1
  MXX
  .&.
  ...
  ---

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape60c opp shape_value=-2
  &x
  xM
  ~o
  ~o
  --

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape61 opp shape_value=-1
  x&
  Mx
  ..
  .~
  --

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape62 opp opp_not_dead no_safety_check shape_value=-1
  x&
  M.
  ..
  .~
  --

# Solid connection on the third line: 4 %
pattern Shape63 opp shape_value=1
  ~&~
  OMO
  xOx
  ~.~
  ---

# Stretch on the third line, poor here: 1 %
pattern Shape64 own shape_value=-1
  x&x
  .M.
  ...
  ...
  ---

# Hane on the second line: 10 %
pattern Shape65 opp shape_value=1
  xO&O   xa&O
  ..M.   ..M.
  ...x   ...x
  ----   ----
  if countlib(a) <= 4

# Knight's approach on the second line, poor here: under 1 %
pattern Shape67 opp opp_not_dead no_safety_check shape_value=-1
  ~&   ~&
  ~.   ~.
  M.   Ma
  x~   x~
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M)

# One-point jump on the second line, poor here: 1 %
pattern Shape68 own shape_value=-1
  M.&   M.a
  o.~   o.~
  ---   ---
  if play_attack_defend_n(opp, 1, 1, M, a)

# Diagonal move on the fourth line: 8 %
pattern Shape69 opp opp_not_dead no_safety_check shape_value=1
  .&...
  ...M.
  ..O..
  .....
  .....
  -----

# Shoulder hit or peep on the second line, poor here: 1 %
pattern Shape70 opp shape_value=-3
  x&
  Mx
  x~
  --
  if accuratelib(M, opp, 8, 0) > 2

# Hane on the fourth line: 13 %
pattern Shape71 opp opp_not_dead shape_value=1
  Mxx
  &O.
  o..
  ...
  ---

# Stretch on the second line, poor here: under 1 %
pattern Shape72 own opp_not_dead shape_value=-3
  o&~o   oa~o
  oM~.   oM~.
  x..x   xb.x
  ----   ----
  if !play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Block on the third line: 14 %
pattern Shape73 opp opp_not_dead shape_value=2
  ~O   ~O
  &M   &M
  Ox   ax
  o~   o~
  --   --
  if play_attack_defend_n(opp, 1, 1, M, a)

# Push or stretch along a stone on the fourth line: 9 %
pattern Shape74 opp shape_value=1
  .Mx
  .O&
  ...
  ...
  ---

# Hane on the third line: 21 %
pattern Shape75 own own_not_dead opp_not_dead shape_value=5
  X&~   Xa~
  M.o   M.o
  .o~   bo~
  ..~   ..~
  ---   ---
  if countlib(a) <= 4 && play_attack_defend_n(own, 1, 2, M, b, M) && !play_attack_defend2_n(own, 1, 1, M, M, a)

# Push or stretch along a stone on the third line: 15 %
pattern Shape76 own shape_value=3
  x&XXx   x&aXx
  .M...   .M...
  .....   .....
  .....   .....
  -----   -----
  if countlib(a) <= 4

# Shoulder hit or peep on the fourth line, poor here: 1 %
pattern Shape77 opp shape_value=-2
  M~
  .&
  x~
  ox
  --

# Stretch on the fourth line, poor here: under 1 %
pattern Shape78 own shape_value=-3
  ~o.M&
  .....
  .....
  .....
  -----

# Shoulder hit or peep on the third line, poor here: 1 %
pattern Shape79 opp shape_value=-1
  x&   x&
  Mx   Mx
  .~   a~
  .~   .~
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Stretch on the fourth line, poor here: under 1 %
pattern Shape80 own shape_value=-2
  ---
  ~..
  o..
  o~.
  ~&M
  ~oo

# Shoulder hit or peep on the fifth line, poor here: 1 %
pattern Shape81 opp shape_value=-3
  ~M
  &.
  ..
  ..
  ..
  --

# Solid connection on the third line: 20 %
pattern Shape83 opp safe_for_opponent shape_value=5
  X&O   X&O
  oOM   oaM
  ...   ...
  ...   ...
  ---   ---
  if !attack_code(a)

# Hane on the fourth line: 10 %
pattern Shape84 opp own_not_dead opp_not_dead no_safety_check shape_value=1
  x&Mx   xbMx
  ~O..   ~a..
  ~...   ~...
  ...x   ...x
  ----   ----
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, b)

# One-point jump on the fourth line, poor here: 1 %
pattern Shape88 own shape_value=-1
  &xM   axM
  ~..   ~..
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(opp, 1, 1, M, a)
