# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Attachment, a poor shape: 8160 moves, 2 % played (0.7 %), 25 choices, -4
pattern Shape6 opp shape_value=-3
  &M   &M
  ~.   ~b
  ~X   ~a
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 2, M, b, M)

# Attachment, a poor shape: 139064 moves, 0.6 % played (0.8 %), 184 choices, +25
pattern Shape6b opp shape_value=-3
  xx
  Mx
  &X

# Block, a good shape: 3981 moves, 7 % played (1 %), 137 choices, +4
pattern Shape7 own shape_value=5
  x.~x
  ~.oo
  ..o.
  .XMx
  xo&x

# Block, a good shape: 14301 moves, 5 % played (1 %), 125 choices, +3
pattern Shape8a own opp_not_dead shape_value=1
  o.o
  MX.
  &.~
  ~ox

# Clamp, a good shape: 621 moves, 6 % played (1 %), 3 choices, -1
pattern Shape8b own shape_value=1
  xMx
  oXo
  X&X
  x.x

# Diagonal approach, a poor shape: 230704 moves, 0.3 % played (0.4 %), 143 choices, +2
pattern Shape8c opp shape_value=-2
  Mxx
  x..
  x.&

# Diagonal move, a poor shape: 181473 moves, 0.2 % played (0.4 %), 33 choices, +1
pattern Shape8d own no_safety_check shape_value=-2
  x..
  x..
  oM.
  o.&

# Hane, a good shape: 10472 moves, 6 % played (1 %), 215 choices, -8
pattern Shape10 opp opp_not_dead shape_value=3
  ~O
  o~
  &M
  Ox

# Attachment, a poor shape: 121141 moves, 0.8 % played (0.7 %), 236 choices, +14
pattern Shape12 opp shape_value=-3
  &~X   b~a
  M..   M..
  if !play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Block, a good shape: 2481 moves, 9 % played (2 %), 32 choices, -3
pattern Shape13 own shape_value=3
  ..X.   ..a.
  .&M.   .&M.
  ....   ....
  oxxx   oxxx
  if countlib(a) > 3

# Block, a good shape: 6642 moves, 8 % played (2 %), 217 choices, +13
pattern Shape14 own shape_value=5
  o..x   o..x
  x&xx   xaxx
  XM.~   XM.~
  ooxx   ooxx
  ~o~~   ~o~~
  if dragon[a].status == ALIVE

# Clamp, a poor shape: 67659 moves, 2 % played (0.9 %), 415 choices, +19
pattern Shape15 own shape_value=-2
  oMX&   oMa&
  oooo   oooo
  if countlib(a) <= 3

# Cut, a good shape: 5877 moves, 8 % played (2 %), 183 choices, -13
pattern Shape16 own shape_value=2
  .o   .o
  XM   XM
  &X   aX
  ox   ox
  if countlib(a) > 1

# Diagonal attachment, a poor shape: 2799 moves, 1 % played (0.5 %), 2 choices, 0
pattern Shape17 own shape_value=-3
  xoMX
  x&ox
  if accuratelib(M, opp, 8, 0) <= 2

# Diagonal move, a poor shape: 10883 moves, 0.6 % played (0.6 %), 11 choices, 0
pattern Shape18 own shape_value=-2
  oM.o   oMao
  ~o&X   ~o&X
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Distant approach, a poor shape: 132229 moves, 0.2 % played (0.4 %), 50 choices, +1
pattern Shape18b opp shape_value=-4
  x......   x......
  o.M.xo&   o.Maxob
  if !play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend_n(own, 0, 1, M, b)

# Hane, a good shape: 2599 moves, 13 % played (3 %), 42 choices, +1
pattern Shape18c own own_not_dead shape_value=1
  o..~   o..~
  .XM.   .XM.
  x&.~   x&a~
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Hane, a good shape: 2677 moves, 13 % played (2 %), 264 choices, +13
pattern Shape19 own shape_value=7
  xx~   xx~
  oM.   oM.
  &X.   ab.
  xo.   xo.
  Xxo   Xxo
  if countlib(a) > 1 && play_attack_defend_n(own, 0, 1, M, b)

# Knight's approach, a poor shape: 182629 moves, 0.4 % played (0.6 %), 44 choices, -5
pattern Shape20 opp shape_value=-1
  ...~
  ....
  .M..
  ox~&

# Knight's move, a poor shape: 190925 moves, 0.3 % played (0.3 %), 13 choices, -2
pattern Shape21 own shape_value=-1
  ~..&o
  .M..~
  ~...o

# Hane, a good shape: 17146 moves, 7 % played (2 %), 245 choices, -13
pattern Shape22 own shape_value=1
  ox~~x   ox~~x
  XMo~~   aMo~~
  &xo~~   &xo~~
  ooxx~   ooxx~
  if countlib(a) <= 4

# Knight's move, a poor shape: 206997 moves, 0.2 % played (0.3 %), 38 choices, +1
pattern Shape23 own shape_value=-3
  xo.~
  x.M.
  ~..o
  o&~.

# One-point jump, a poor shape: 182672 moves, 0.4 % played (0.4 %), 80 choices, -1
pattern Shape24 own shape_value=-3
  o&o
  x.x
  oMo
  o.o

# Hane, a good shape: 10693 moves, 7 % played (1 %), 109 choices, -17
pattern Shape26 opp shape_value=1
  xM~   xM~
  O&.   a&.
  xOx   xOx
  if countlib(a) > 1

# Push or stretch along a stone, a good shape: 7506 moves, 9 % played (3 %), 72 choices, +14
pattern Shape27 own opp_not_dead shape_value=1
  o~~
  M..
  &X.
  Xoo

# Hane, a good shape: 5920 moves, 6 % played (1 %), 56 choices, +10
pattern Shape28 own own_not_dead shape_value=2
  .MXX   .MXX
  ox&O   oa&O
  if !is_proper_eye_space(M) && !somewhere(opp, 1, 1, a)

# Hane, a good shape: 19361 moves, 6 % played (2 %), 168 choices, +9
pattern Shape30 own shape_value=1
  ~Mx   ~Mx
  oX&   oXa
  x~x   x~x
  if play_attack_defend_n(opp, 1, 1, M, a)

# Push or stretch along a stone, a good shape: 17071 moves, 7 % played (1 %), 282 choices, +18
pattern Shape31 own shape_value=1
  ~~o
  ~M~
  X&X

# Push or stretch along a stone, a good shape: 3893 moves, 13 % played (3 %), 189 choices, +19
pattern Shape32 own own_not_dead shape_value=5
  .x~o~   .x~o~
  xX.~o   xX.~o
  ~&M.o   ~aM.o
  ~x.x~   ~x.x~
  if countlib(a) <= 4

# Two-point approach, a poor shape: 188283 moves, 0.3 % played (0.4 %), 58 choices, -2
pattern Shape33 opp shape_value=-1
  xMx
  x.x
  x.x
  x&x

# Push or stretch along a stone, a good shape: 17180 moves, 7 % played (1 %), 264 choices, +19
pattern Shape34 own shape_value=1
  X&X   X&a
  ~Mo   ~Mo
  if countlib(a) > 1

# Attachment on the first line, a good shape: 2052 moves, 14 % played (0.8 %), 14 choices, +5
pattern Shape35 opp shape_value=1
  o~x
  &Mx
  ---

# Stretch, a poor shape: 104178 moves, 0.7 % played (0.5 %), 156 choices, +6
pattern Shape36 own shape_value=-2
  M.o   M.o
  &o~   ao~
  ~Ox   ~Ox
  if countlib(a) <= 4

# Cap or one-point approach on the first line, a poor shape: 126680 moves, 0.4 % played (0.2 %), 30 choices, +4
pattern Shape37 opp shape_value=-3
  ~&
  x~
  .M
  --

# Cut on the first line, a good shape: 637 moves, 20 % played (1 %), 8 choices, +4
pattern Shape38 opp opp_not_dead no_safety_check shape_value=1
  ~&o
  XMX
  ---

# Stretch, a poor shape: 96684 moves, 0.7 % played (0.7 %), 226 choices, +5
pattern Shape39 own shape_value=-3
  oM   oM
  o&   oa
  XX   Xb
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, b)

# Diagonal move on the first line, a poor shape: 154082 moves, 0.6 % played (0.2 %), 45 choices, 0
pattern Shape40 own shape_value=-2
  x~&
  oMo
  ---

# Diagonal move on the first line, a poor shape: 149332 moves, 0.5 % played (0.2 %), 39 choices, +1
pattern Shape41 own shape_value=-3
  x~&
  xMo
  ---

# Diagonal move on the first line, a poor shape: 147064 moves, 0.5 % played (0.2 %), 33 choices, 0
pattern Shape42 own shape_value=-3
  &~x
  oM.
  ---

# Stretch on the first line, a poor shape: 89952 moves, 0.2 % played (0.2 %), 15 choices, +1
pattern Shape43 own shape_value=-1
  ~&~
  .M.
  ---

# Two-point jump, a poor shape: 142166 moves, 0.5 % played (0.5 %), 51 choices, -1
pattern Shape46 own shape_value=-1
  .~&   .~&
  ..o   ..o
  ...   ...
  ..M   .aM
  o.o   o.o
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Attachment on the second line, a poor shape: 63652 moves, 2 % played (0.8 %), 148 choices, +10
pattern Shape47 opp shape_value=-1
  o&x
  ~M.
  ..~
  ---

# Knight's move on the first line, a poor shape: 139723 moves, 0.3 % played (0.3 %), 32 choices, +4
pattern Shape49 own no_safety_check shape_value=-1
  ~~&
  Mox
  ---
  if accuratelib(M, opp, 8, 0) > 2

# Block on the second line, a good shape: 904 moves, 7 % played (2 %), 28 choices, -4
pattern Shape50 opp shape_value=3
  OxO
  M&.
  ..x
  ---

# Block on the second line, a good shape: 1732 moves, 8 % played (1 %), 14 choices, +2
pattern Shape51 own opp_not_dead shape_value=1
  XXo
  &M.
  o..
  ---

# Cap or one-point approach on the second line, a poor shape: 90815 moves, 0.7 % played (0.6 %), 103 choices, +1
pattern Shape53 opp shape_value=-2
  ~~&
  ~x~
  x.M
  ~.o
  ---

# One-point jump on the second line, a poor shape: 74645 moves, 0.5 % played (0.5 %), 35 choices, +1
pattern Shape54 own opp_not_dead no_safety_check shape_value=-1
  ~&
  ~.
  .M
  ..
  --

# Shoulder hit or peep on the second line, a poor shape: 118443 moves, 0.4 % played (0.7 %), 73 choices, +9
pattern Shape56 opp opp_not_dead shape_value=-3
  &x
  xM
  ~o
  --

# Shoulder hit or peep on the second line, a poor shape: 121422 moves, 0.4 % played (0.7 %), 55 choices, +7
pattern Shape57 opp shape_value=-1
  x&
  Mx
  .~
  --

# Knight's move on the first line, a poor shape: 135821 moves, 0.2 % played (0.2 %), 39 choices, 0
pattern Shape58 own shape_value=-3
  &x   ax
  ~~   ~~
  .M   bM
  --   --
  if countlib(a) > 1 && play_attack_defend_n(own, 1, 2, M, b, M) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Solid connection on the second line, a good shape: 1284 moves, 7 % played (0.9 %), 24 choices, -5
pattern Shape59 own shape_value=1
  xX&.
  XOM.
  o...
  ----

# Stretch on the second line, a poor shape: 5190 moves, 1 % played (0.8 %), 18 choices, +1
pattern Shape60 own shape_value=-2
  |..x
  |..&
  |..M
  |..~
  +---

# Stretch on the second line, a poor shape: 97792 moves, 0.2 % played (0.4 %), 50 choices, 0
pattern Shape60b own opp_not_dead shape_value=-3
  o&~~
  .Moo
  ....
  ----

# Block on the third line, a good shape: 669 moves, 19 % played (4 %), 15 choices, +1
pattern Shape60c own opp_not_dead shape_value=2
  .xXo
  .&M.
  ....
  ....
  ----

# Cap or one-point approach on the third line, a poor shape: 53692 moves, 0.9 % played (0.8 %), 102 choices, -1
pattern Shape61 opp shape_value=-3
  oMx&~
  ~....
  ~....
  -----

# Large knight's move on the third line, a poor shape: 116978 moves, 0.5 % played (0.6 %), 142 choices, +9
pattern Shape62 own shape_value=-3
  &~~o
  ~~~M
  ~~..
  o..~
  ----

# Shoulder hit or peep on the third line, a poor shape: 86248 moves, 0.6 % played (1 %), 24 choices, 0
pattern Shape63 opp shape_value=-1
  x&
  Mx
  o~
  ~~
  --

# Shoulder hit or peep on the third line, a poor shape: 85662 moves, 0.6 % played (1 %), 25 choices, +1
pattern Shape64 opp shape_value=-2
  &x
  xM
  ~o
  o~
  --

# Stretch on the first line, a poor shape: 90088 moves, 0.2 % played (0.2 %), 43 choices, 0
pattern Shape65 own shape_value=-1
  ~&~   ~&~
  oM.   aM.
  ---   ---
  if !somewhere(own, 1, 1, a)

# Attachment on the second line, a poor shape: 43689 moves, 0.7 % played (0.7 %), 32 choices, 0
pattern Shape67 opp shape_value=-3
  xx&o   xxbo
  ..Mo   .aMo
  ~...   ~...
  ----   ----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Diagonal move on the second line, a poor shape: 8259 moves, 2 % played (0.9 %), 16 choices, +1
pattern Shape68 own shape_value=-1
  &~x   &~x
  oM.   oM.
  ~.x   ~ax
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Shoulder hit or peep on the third line, a poor shape: 115421 moves, 0.4 % played (1 %), 19 choices, 0
pattern Shape69 opp opp_not_dead no_safety_check shape_value=-1
  x&
  Mx
  .~
  .~
  --

# Hane on the second line, a good shape: 633 moves, 20 % played (3 %), 29 choices, +7
pattern Shape70 own shape_value=5
  ~&X   ~ba
  MXO   MXc
  ..o   ..o
  ---   ---
  if !attack_code(a) && countlib(b) <= 4 && play_attack_defend_n(opp, 1, 1, M, c)

# Attachment on the fourth line, a good shape: 49 moves, 29 % played (6 %), no choice
pattern Shape71 opp own_not_dead opp_not_dead shape_value=3
  ..O.
  ....
  &M..
  ....
  ....
  ....
  ----

# Push or stretch along a stone on the second line, a good shape: 10734 moves, 4 % played (0.7 %), 57 choices, -2
pattern Shape72 own shape_value=1
  X~o   a~o
  &M.   &M.
  o..   o..
  ---   ---
  if countlib(a) > 2

# Stretch on the second line, a poor shape: 104079 moves, 0.4 % played (0.5 %), 61 choices, 0
pattern Shape73 own shape_value=-2
  ~&o   ~&o
  xMo   xMo
  x.~   xa~
  ---   ---
  if defend_against(M, own, a)

# Cap or one-point approach on the fourth line, a good shape: 164 moves, 12 % played (3 %), no choice
pattern Shape74 opp shape_value=1
  ..&..
  .....
  ..M..
  .....
  .....
  .....
  -----

# Stretch on the second line, a poor shape: 7805 moves, 2 % played (1 %), 47 choices, -5
pattern Shape75 own shape_value=-2
  ~~&~   ~~a~
  ..M.   ..M.
  ....   ....
  ----   ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# Block on the third line, a good shape: 260 moves, 18 % played (3 %), 6 choices, +1
pattern Shape76 opp shape_value=1
  x..x   x..x
  ~&.o   ~&.o
  OM.o   aM.o
  ....   ....
  ....   ....
  ----   ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# Hane on the fourth line, a good shape: 85 moves, 34 % played (6 %), no choice
pattern Shape77 own opp_not_dead no_safety_check shape_value=1
  X..
  &X.
  .M.
  ...
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line, a good shape: 646 moves, 13 % played (3 %), 12 choices, 0
pattern Shape78 opp own_not_dead opp_not_dead no_safety_check shape_value=1
  ...
  ~M.
  &O.
  ...
  ...
  ---

# Hane on the third line, a good shape: 1672 moves, 15 % played (2 %), 126 choices, +5
pattern Shape79 opp own_not_dead opp_not_dead shape_value=5
  &O   bO
  M.   Ma
  o~   o~
  ~~   ~~
  --   --
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Push or stretch along a stone on the fourth line, a good shape: 1207 moves, 9 % played (3 %), 19 choices, -1
pattern Shape80 opp shape_value=1
  .Mx
  .O&
  ...
  ...
  ---

# Shoulder hit or peep on the fifth line, a poor shape: 119894 moves, 0.5 % played (0.8 %), 107 choices, -2
pattern Shape81 opp shape_value=-3
  xM
  &x
  ~~
  ~~
  ~.
  --

# Shoulder hit or peep on the third line, a poor shape: 78787 moves, 0.7 % played (1 %), 64 choices, +7
pattern Shape83 opp shape_value=-1
  ~&   ~a
  Mx   Mx
  .x   .x
  ~~   ~~
  --   --
  if !play_attack_defend_n(own, 1, 1, M, a)

# Solid connection on the third line, a good shape: 1370 moves, 13 % played (2 %), 99 choices, -9
pattern Shape84 opp safe_for_opponent shape_value=5
  xO&   xOa
  ~MO   ~MO
  .~o   .~o
  ...   ...
  ---   ---
  if countlib(a) > 1

# Shoulder hit or peep on the fourth line, a poor shape: 11634 moves, 1 % played (1 %), 12 choices, +1
pattern Shape88 opp shape_value=-2
  ---
  ...
  ...
  o&.
  ~~M
  if accuratelib(M, own, 8, 0) <= 3
