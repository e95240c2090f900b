# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Attachment on the first line, for territory and to take a threat away: 893 moves, 19 % played (1 %), 20 choices, +13
pattern EB4 opp own_not_dead opp_not_dead territory reverse_followup_value=3
  x~Xx
  M&.~
  ----

# Attachment on the first line, for territory: 880 moves, 7 % played (0.5 %), no choice
pattern EB5 opp own_not_dead opp_not_dead territory
  ~.~
  x&M
  ---

# Attachment on the first line, for territory: 945 moves, 5 % played (0.6 %), 1 choice, 0
pattern EB6 opp own_not_dead opp_not_dead territory
  ~X.
  M&.
  ---

# Attachment on the first line, for territory: 2955 moves, 2 % played (0.2 %), 4 choices, 0
pattern EB7 opp opp_not_dead territory
  X.&
  x.M
  ---

# Attachment on the first line, for territory: 8176 moves, 3 % played (0.3 %), 7 choices, +2
pattern EB8 opp own_not_dead opp_not_dead territory
  Xx
  &.
  M.
  --

# Attachment on the first line, for territory: 11530 moves, 2 % played (0.3 %), 27 choices, +8
pattern EB9 opp own_not_dead territory
  X&~
  xMo
  ---
  if moyo(own, M) != own

# Attachment on the first line, for territory: 231 moves, 0.9 % played (0.2 %), 2 choices, 0
pattern EB10 opp own_not_dead territory
  .&..   .a..
  ~M..   ~M..
  ----   ----
  if dragon[a].status == ALIVE

# Attachment on the first line, for territory and to take a threat away: 4 moves, 0 % played (0.2 %), no choice
pattern EB11 opp own_not_dead opp_not_dead territory reverse_followup_value=6
  X&~   Xa~
  .Mo   .M.
  ---   ---
  if !attack_code(a) && does_attack(M, a)

# Block on the first line, for territory: 552 moves, 13 % played (0.7 %), no choice
pattern EB102 opp own_not_dead opp_not_dead territory
  OO.
  &M.
  ---

# Block on the first line, to attack and to defend: 500 moves, 12 % played (0.6 %), 13 choices, -1
pattern EB104 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XO&.
  xXM.
  ----

# Block on the first line, for territory: 923 moves, 9 % played (0.5 %), no choice
pattern EB105 opp own_not_dead opp_not_dead territory
  Ox
  OO
  M&
  --

# Block on the first line, for territory: 353 moves, 9 % played (0.6 %), no choice
pattern EB106 opp own_not_dead opp_not_dead territory
  OO
  XO
  &M
  --

# Block on the first line, for territory: 2742 moves, 8 % played (0.5 %), 1 choice, 0
pattern EB107 own opp_not_dead territory
  o&o
  XMo
  ---

# Block on the first line, for territory: 478 moves, 7 % played (0.3 %), no choice
pattern EB108 opp own_not_dead opp_not_dead territory
  OO&
  oOM
  ---

# Block on the first line, to defend and for territory: 3124 moves, 5 % played (0.4 %), no choice
pattern EB109 own own_not_dead territory strategic_defense
  o&~x   o&~x
  oMXx   oMax
  ----   ----
  if !attack_code(a)

# Block on the first line, to defend and for territory: 4783 moves, 6 % played (0.4 %), 4 choices, -1
pattern EB110 own own_not_dead opp_not_dead territory strategic_defense
  ~&~
  XMo
  ---

# Block on the first line, for territory: 792 moves, 9 % played (0.5 %), 5 choices, -1
pattern EB111 own opp_not_dead territory
  oXxo
  ~M&o
  ----

# Cap or one-point approach on the third line, for territory: 248 moves, 3 % played (3 %), 5 choices, -1
pattern EB112 opp own_not_dead territory
  |x.&.~
  |.....
  |..M..
  |.....
  |.....
  +-----

# Block on the first line, for territory: 113 moves, 6 % played (0.7 %), no choice
pattern EB113 own own_not_dead opp_not_dead territory
  .&.
  .MX
  ---

# Block on the first line, to defend and for territory: 2142 moves, 5 % played (0.5 %), 4 choices, +3
pattern EB114 own own_not_dead opp_not_dead territory strategic_defense
  &X~
  MXx
  ---

# Block on the first line, to defend and for territory: 180 moves, 3 % played (0.2 %), 1 choice, 0
pattern EB201 opp own_not_dead opp_not_dead territory strategic_defense
  OO&.
  xOM.
  ----

# Block on the first line, for territory: 977 moves, 2 % played (0.4 %), no choice
pattern EB202 own own_not_dead territory
  X&O
  XM.
  ---

# Cut on the first line, to defend and for territory: 195 moves, 6 % played (0.2 %), 1 choice, +1
pattern EB203 own own_not_dead territory strategic_defense
  XX&
  xMX
  ---

# Cut on the first line, for territory: 50 moves, 2 % played (0.2 %), no choice
pattern EB204 own own_not_dead opp_not_dead territory
  &XX.
  XM..
  ----

# Cut on the first line, for territory: 180 moves, 4 % played (0.2 %), no choice
pattern EB205 own own_not_dead territory
  XX&
  .MX
  ---

# Cut on the first line, for territory: 998 moves, 9 % played (0.3 %), no choice
pattern EB206 opp own_not_dead opp_not_dead territory
  ~&~
  oMX
  ---

# Cut on the first line, to link up and for territory: 107 moves, 4 % played (0.2 %), 1 choice, 0
pattern EB207 own own_not_dead opp_not_dead territory weak_connect
  X&.
  MXO
  ---

# Cut on the first line, to attack and to defend: 387 moves, 7 % played (0.2 %), 14 choices, +5
pattern EB208 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ~Xxx   ~Xab
  &MX~   &MX~
  ----   ----
  if somewhere(opp, 1, 2, a, b)

# Block on the fifth line, the usual answer: never seen
pattern EB209 opp joseki_less_urgent shape_value=-2
  ..
  &O
  MO
  .O
  OX
  O.
  ..
  --

# Stretch on the second line, a poor shape: 69484 moves, 0.2 % played (0.4 %), 75 choices, 0
pattern EB210 own shape_value=-8
  oo
  &M
  oo
  --

# Diagonal move on the first line, a poor shape: 63595 moves, 0.2 % played (0.2 %), 38 choices, +2
pattern EB211 own shape_value=-8
  ~o&   ~oa
  .Mo   bMo
  ---   ---
  if moyo(own, M) != own && !play_attack_defend2_n(own, 1, 1, M, M, a) &&
     play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Diagonal attachment on the first line, for a framework: 494 moves, 7 % played (0.6 %), no choice
pattern EB301 own own_not_dead opp_not_dead moyo
  ~.&
  XM.
  ---

# Diagonal move on the first line, to defend and for territory: 632 moves, 1 % played (0.2 %), 4 choices, +1
pattern EB302 opp own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=6
  OO~
  O.&
  xMx
  ---

# Hane on the first line, to defend and for territory: 122 moves, 50 % played (2 %), no choice
pattern EB303 opp own_not_dead territory strategic_defense
  O..
  O..
  &M.
  ---

# Hane on the first line, to defend and for territory: 232 moves, 43 % played (2 %), no choice
pattern EB304 own own_not_dead opp_not_dead territory strategic_defense
  X&..
  .XM.
  ----

# Hane on the first line, for territory: 313 moves, 39 % played (2 %), no choice
pattern EB305 own own_not_dead opp_not_dead territory
  &..
  XM.
  ---

# Hane on the first line, to defend and for territory: 367 moves, 33 % played (2 %), no choice
pattern EB306 own own_not_dead opp_not_dead territory strategic_defense
  .&X
  MX.
  ---

# Hane on the first line, for territory: 795 moves, 24 % played (1 %), no choice
pattern EB307 own opp_not_dead territory
  x&x
  xXM
  ---

# Hane on the first line, for territory and as a threat: 758 moves, 20 % played (1 %), 21 choices, +9
pattern EB308 own own_not_dead opp_not_dead territory followup_value=4
  x&~
  MXo
  ---

# Hane on the first line, to defend and for territory: 427 moves, 6 % played (0.3 %), 5 choices, +1
pattern EB309 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  O&O   O&a
  .M~   .M~
  ---   ---
  if !dragon_weak(a)

# Hane on the first line, for territory: 222 moves, 6 % played (0.2 %), no choice
pattern EB310 opp own_not_dead opp_not_dead territory
  OO&O
  ..M.
  ----

# Hane on the first line, to attack and for territory: 5737 moves, 5 % played (0.4 %), 26 choices, +2
pattern EB311 opp opp_not_dead territory strategic_attack
  Ox   Ox
  &O   &a
  M~   M~
  --   --
  if dragon[a].status != DEAD && !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane on the first line, for territory and as a threat: 69 moves, 10 % played (0.8 %), 4 choices, 0
pattern EB312 own own_not_dead opp_not_dead territory followup_value=8
  X&Xo   Xaco
  o.M.   o.Mb
  ----   ----
  if play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend2_n(own, 1, 2, M, b, b, c)

# Hane on the first line, for territory: 1227 moves, 4 % played (0.3 %), 1 choice, 0
pattern EB313 own own_not_dead opp_not_dead territory
  ..X
  .X&
  .M.
  ---

# Hane on the first line, to defend and for territory: 161 moves, 3 % played (0.3 %), 1 choice, 0
pattern EB314 own own_not_dead opp_not_dead territory strategic_defense
  X~
  .X
  X.
  &X
  .M
  --

# Hane on the first line, for territory: 869 moves, 3 % played (0.4 %), no choice
pattern EB315 own own_not_dead opp_not_dead territory
  X&X
  ~.M
  ---

# Hane on the first line, to defend and for territory: 808 moves, 4 % played (0.2 %), 3 choices, +1
pattern EB316 opp own_not_dead territory strategic_defense
  oOO   oOO
  O&X   O&X
  .M.   .Ma
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the first line, for territory: 7537 moves, 3 % played (0.3 %), 1 choice, 0
pattern EB317 own own_not_dead opp_not_dead territory
  oX
  &X
  ~M
  --

# Block on the first line, for territory: 1810 moves, 5 % played (0.4 %), no choice
pattern EB401 own own_not_dead territory helper=jump_out_far_helper
  ~&~
  XM.
  ---

# Cap or one-point approach on the third line, for territory: 196 moves, 3 % played (1 %), no choice
pattern EB402 own own_not_dead territory helper=jump_out_far_helper
  ....o
  &.X.M
  .....
  .....
  -----

# Clamp on the second line, for territory: 1088 moves, 1 % played (0.4 %), no choice
pattern EB403 own own_not_dead territory helper=jump_out_far_helper
  &x
  X~
  M.
  .x
  --

# Diagonal move on the third line, for territory: 308 moves, 2 % played (1 %), no choice
pattern EB405 opp own_not_dead territory helper=jump_out_helper
  x.O&
  .M.O
  ....
  ....
  ----

# Block on the second line, for territory: 1303 moves, 5 % played (0.7 %), 4 choices, +1
pattern EB406 own own_not_dead territory helper=jump_out_helper
  XX
  &M
  .o
  --

# Block on the second line, for territory: 44 moves, 5 % played (0.8 %), no choice
pattern EB407 own own_not_dead territory helper=jump_out_helper
  .M&
  .X.
  ---

# Hane on the first line, for territory: 129 moves, 40 % played (2 %), no choice
pattern EB408 own own_not_dead territory helper=jump_out_helper
  &...
  XM.o
  ----

# Hane on the first line, for territory: 921 moves, 2 % played (0.1 %), 2 choices, 0
pattern EB410 opp own_not_dead territory
  oOX.x
  .OO&.
  ~..M.
  -----

# Knight's move on the first line, for territory: 380 moves, 0.5 % played (0.2 %), 1 choice, -1
pattern EB411 own own_not_dead opp_not_dead territory
  &XX   &XX
  ~.X   ~ab
  .M~   .M~
  ---   ---
  if moyo(own, M) != opp && !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Push or stretch along a stone on the first line, to defend and for territory: 3715 moves, 9 % played (0.3 %), 54 choices, +7
pattern EB412 own own_not_dead opp_not_dead territory strategic_defense
  ~X&   ~a&
  X~M   X~M
  ---   ---
  if !dragon_weak(a)

# Push or stretch along a stone on the first line, to attack and for territory: 3873 moves, 7 % played (0.3 %), 47 choices, +3
pattern EB501 opp opp_not_dead territory strategic_attack
  ~O
  &~
  OM
  --

# Push or stretch along a stone on the first line, for territory: 131 moves, 4 % played (1 %), no choice
pattern EB501a own opp_not_dead territory
  xX&Xx   aX&db
  ..M.~   .cM.~
  -----   -----
  if somewhere(opp, 1, 2, a, b) && play_attack_defend2_n(own, 1, 2, M, c, c, d)

# Push or stretch along a stone on the first line, to defend and for territory: 2588 moves, 2 % played (0.3 %), 24 choices, -1
pattern EB502 own own_not_dead territory strategic_defense
  XX
  ~X
  M&
  --

# Shoulder hit or peep on the first line, to link up: 203 moves, 1 % played (0.3 %), no choice
pattern EB503 opp own_not_dead weak_connect
  O~   O~
  ~O   ~b
  .o   .o
  &~   &~
  .M   aM
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M) && !play_connect_n(own, 0, 1, M, M, b)

# Solid connection on the first line, for territory: 440 moves, 5 % played (0.7 %), no choice
pattern EB504 own own_not_dead territory
  X&.
  XMO
  ---

# Solid connection on the first line, for territory: 798 moves, 2 % played (0.2 %), no choice
pattern EB505 opp own_not_dead territory
  ~&Ooo
  OOMoo
  -----

# Solid connection on the first line, for territory: 439 moves, 0.9 % played (0.2 %), 3 choices, +1
pattern EB506 opp own_not_dead opp_not_dead territory
  OOo
  X&O
  .OM
  ---

# Stretch on the first line, to defend and for territory: 141 moves, 0 % played (0.2 %), 2 choices, 0
pattern EB507 opp own_not_dead opp_not_dead territory strategic_defense
  &OO
  OO~
  .OM
  ---

# Attachment on the second line, a good shape: 2448 moves, 9 % played (2 %), 53 choices, +3
pattern EB507a opp own_not_dead opp_not_dead shape_value=3
  ~~X.   ~~a.
  M&~.   M&~.
  ....   ....
  ----   ----
  if !attack_code(a)

# Attachment on the second line, for territory: 295 moves, 8 % played (1 %), no choice
pattern EB508 opp own_not_dead territory
  OO
  ..
  &M
  ..
  --

# Attachment on the second line, for territory: 517 moves, 2 % played (2 %), no choice
pattern EB509 own own_not_dead opp_not_dead territory
  o.&
  ...
  .MX
  ...
  ---

# Attachment on the second line, for territory: 104 moves, 9 % played (2 %), 1 choice, 0
pattern EB510 own own_not_dead opp_not_dead territory
  ~&~   ~&~
  o.X   o.X
  .MX   .Ma
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 1, M, a)

# Attachment on the second line, for territory: 288 moves, 1 % played (0.5 %), 1 choice, 0
pattern EB511 own own_not_dead opp_not_dead territory
  O.X.
  ....
  &.X.
  ..M.
  ....
  ----

# Attachment on the second line, for territory: 338 moves, 2 % played (0.7 %), no choice
pattern EB512 opp own_not_dead opp_not_dead territory
  xOO.&.x
  ....M..
  .......
  -------

# Block on the second line, to defend: 39 moves, 31 % played (3 %), no choice
pattern EB513 own own_not_dead opp_not_dead strategic_defense
  OXX
  .M&
  ...
  ---

# Block on the second line, to defend and for territory: 29 moves, 17 % played (3 %), 2 choices, 0
pattern EB514 own own_not_dead opp_not_dead territory strategic_defense
  ..O
  .XX
  .M&
  ...
  ---

# Block on the second line, to attack and for territory: 101 moves, 13 % played (1 %), no choice
pattern EB515 own own_not_dead opp_not_dead territory strategic_attack
  x.
  .X
  &O
  MX
  ..
  --

# Block on the second line, to attack: 38 moves, 5 % played (0.7 %), 3 choices, 0
pattern EB516 opp own_not_dead opp_not_dead strategic_attack
  O.
  O.
  X&
  OM
  ..
  --

# Block on the second line, for territory and a good shape: 663 moves, 4 % played (0.9 %), 12 choices, 0
pattern EB517 own own_not_dead opp_not_dead territory shape_value=3
  XX.o   XX.o
  &M..   &Ma.
  o...   o...
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Block on the second line, for territory: 948 moves, 4 % played (0.8 %), no choice
pattern EB518 own own_not_dead opp_not_dead territory safe_for_opponent
  ..
  XX
  &M
  ..
  --

# Push or stretch along a stone on the second line, for territory: 55 moves, 7 % played (3 %), no choice
pattern EB519 own own_not_dead territory
  |..X
  |..X
  |.X&
  |..M
  |...
  +---

# Block on the second line, for territory: 2641 moves, 6 % played (1 %), 1 choice, 0
pattern EB520 own own_not_dead opp_not_dead territory
  &.
  MX
  ..
  --

# Block on the second line, for territory: 2981 moves, 9 % played (1 %), 14 choices, 0
pattern EB601 own opp_not_dead territory
  ~Xo   ~Xo
  &Mx   aMx
  ..~   ..~
  ---   ---
  if dragon_weak(a)

# Block on the second line, for territory: 3119 moves, 5 % played (1 %), 16 choices, -6
pattern EB602 own opp_not_dead territory
  ox&.   oxa.
  oXM~   oXM~
  ~.~.   ~.~.
  ----   ----
  if countlib(a) > 2

# Block on the second line, for territory and a good shape: 63 moves, 3 % played (0.4 %), no choice
pattern EB603 opp own_not_dead opp_not_dead territory shape_value=3
  OOX
  ~&O
  .MO
  ...
  ---

# Block on the second line, to defend and for territory: 259 moves, 4 % played (0.4 %), 1 choice, -1
pattern EB604 own own_not_dead opp_not_dead territory strategic_defense
  XX~
  XO.
  M&.
  ...
  ---

# Solid connection on the second line, to connect: 3 moves, 0 % played (5 %), no choice
pattern EB605 opp own_not_dead connect
  ...
  &OX
  OM.
  ...
  ---

# Clamp on the second line, to attack and to defend: 102 moves, 5 % played (1 %), 1 choice, +1
pattern EB606 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ~~&X~
  O.X..
  ..M..
  .....
  -----

# Clamp on the second line, for territory: 236 moves, 2 % played (0.8 %), 1 choice, -1
pattern EB608 own own_not_dead opp_not_dead territory
  x.Xx~
  MX&Oo
  ~.x.~
  -----

# Clamp on the second line, for territory: 496 moves, 3 % played (0.4 %), 3 choices, +2
pattern EB609 opp own_not_dead opp_not_dead territory
  OX.x
  OO&M
  ..~.
  ----

# Clamp on the second line, for territory: 1085 moves, 2 % played (0.5 %), 5 choices, -1
pattern EB610 own own_not_dead opp_not_dead territory
  ~x..~
  ..MX&
  ....o
  -----

# Cut on the second line, to defend and for territory: 299 moves, 7 % played (0.4 %), no choice
pattern EB611 opp own_not_dead opp_not_dead territory strategic_defense
  OO
  O&
  XM
  ..
  --

# Cut on the second line, for territory: 420 moves, 5 % played (1 %), no choice
pattern EB615 own own_not_dead territory
  ~X&
  XM.
  ...
  ---

# Cut on the second line, for territory: 297 moves, 3 % played (0.3 %), no choice
pattern EB616 own own_not_dead opp_not_dead territory
  .X
  X&
  MX
  ..
  --

# Diagonal attachment on the second line, for territory: 186 moves, 3 % played (1 %), 2 choices, +1
pattern EB617 own own_not_dead opp_not_dead territory safe_for_opponent
  &o
  .M
  .X
  --

# Diagonal attachment on the second line, to defend and for territory: 1275 moves, 3 % played (1 %), 12 choices, +1
pattern EB618 own own_not_dead opp_not_dead territory strategic_defense
  &o.
  xMX
  o..
  ---

# Diagonal move on the second line, for territory: 1299 moves, 4 % played (0.5 %), 11 choices, 0
pattern EB619 own opp_not_dead territory
  ~Xo&o   ~ao.o
  XoM.~   XoMb~
  x...o   x...o
  -----   -----
  if countlib(a) > 2 && play_attack_defend2_n(own, 1, 2, M, b, b, a)

# Diagonal move on the second line, for territory: 110 moves, 4 % played (1 %), no choice
pattern EB624 own own_not_dead territory
  &x
  .M
  X.
  --

# Diagonal move on the second line, for territory: 1081 moves, 3 % played (0.6 %), 1 choice, 0
pattern EB626 own opp_not_dead territory
  ~~~X   ~~~X
  ~x&X   ~x&a
  xM.O   xM.O
  ....   ....
  ----   ----
  if !dragon_weak(a)

# Diagonal move on the second line, for territory and a poor shape: 901 moves, 1 % played (0.4 %), no choice
pattern EB627 own own_not_dead territory shape_value=-0.5
  X.~~
  .X.&
  ..M.
  ....
  ----

# Diagonal move on the second line, for territory: 1144 moves, 1 % played (0.4 %), 1 choice, 0
pattern EB628 own own_not_dead territory
  XX.&o   XXa&o
  ..M.o   ..M.o
  ~....   ~b...
  -----   -----
  if !play_attack_defend_n(own, 1, 2, M, a, M)
  do add_antisuji_move(b);

# Hane on the second line, to defend and for territory: 62 moves, 39 % played (3 %), 10 choices, 0
pattern EB629 own own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=6
  ~X~   ~X~
  &XO   &XO
  xM~   xM~
  ...   .a.
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line, to defend and a good shape: 489 moves, 15 % played (4 %), 10 choices, +1
pattern EB630 own own_not_dead opp_not_dead strategic_defense shape_value=3
  ~..x
  .X&.
  .M..
  ....
  ----

# Hane on the second line, to attack and to defend: 172 moves, 12 % played (2 %), 1 choice, 0
pattern EB631 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ..o
  X.&
  .MX
  ...
  ---

# Hane on the second line, to defend and for territory: 614 moves, 11 % played (1 %), 1 choice, 0
pattern EB632 own own_not_dead opp_not_dead territory strategic_defense
  X.o   X.o
  &X.   &b.
  .M.   aM.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the second line, for territory and a good shape: 354 moves, 8 % played (0.8 %), 2 choices, 0
pattern EB633 own own_not_dead opp_not_dead territory shape_value=1
  xX   xX
  .X   .X
  X&   Xa
  M.   M.
  ..   ..
  --   --
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Hane on the second line, for territory: 4056 moves, 9 % played (1 %), no choice
pattern EB634 own own_not_dead territory
  .&
  MX
  ..
  --

# Hane on the second line, for territory: 274 moves, 10 % played (1 %), no choice
pattern EB635 opp own_not_dead opp_not_dead territory
  O.O
  &M.
  ...
  ---

# Hane on the second line, for territory: 5642 moves, 8 % played (1 %), no choice
pattern EB637 own own_not_dead territory
  &x   &x
  XM   XM
  .x   ax
  --   --
  if moyo(own, a) != own

# Hane on the second line, to link up and for territory: 417 moves, 10 % played (1 %), 17 choices, +3
pattern EB638 opp own_not_dead opp_not_dead territory weak_connect
  ~Oo&O   ~OoaO
  ~..M.   ~..Mb
  .....   .....
  -----   -----
  if play_attack_defend_n(own, 0, 1, M, a) && play_attack_defend2_n(own, 1, 2, M, b, b, a)

# Hane on the second line, for territory: 384 moves, 7 % played (1 %), no choice
pattern EB639 opp own_not_dead territory
  O.&O.
  ..M..
  .....
  -----

# Hane on the second line, to defend: 214 moves, 7 % played (0.7 %), no choice
pattern EB640a opp own_not_dead opp_not_dead strategic_defense
  OO&
  O.M
  ...
  ---

# Hane on the second line, to defend and for territory: 73 moves, 8 % played (1 %), no choice
pattern EB640b own own_not_dead territory strategic_defense
  &~   &~
  XM   aM
  X~   X~
  --   --
  if dragon[a].status != DEAD

# Hane on the second line, to defend: 82 moves, 2 % played (0.3 %), 1 choice, 0
pattern EB640c own own_not_dead opp_not_dead strategic_defense
  .x
  .X
  MX
  .&
  --

# Knight's move on the second line, for territory: 182 moves, 1 % played (1 %), no choice
pattern EB641a opp own_not_dead territory
  OO~.
  ...&
  ..M.
  ....
  ----

# Knight's move on the second line, for territory: 369 moves, 4 % played (0.5 %), no choice
pattern EB641b opp own_not_dead opp_not_dead territory
  Ox&~   Ox&~
  O...   O..a
  ..M.   ..M.
  ....   ....
  ----   ----
  if moyo(own, a) == opp

# Knight's move on the second line, for territory: 322 moves, 1 % played (0.4 %), no choice
pattern EB641c own own_not_dead opp_not_dead territory
  xX.~
  X..&
  .M..
  ....
  ----

# Shoulder hit or peep on the third line, for territory: 4157 moves, 1 % played (0.9 %), 7 choices, 0
pattern EB642 opp own_not_dead territory
  |...&.~
  |..M.~o
  |......
  |......
  +------

# One-point jump on the second line, for territory: 453 moves, 4 % played (1 %), 1 choice, 0
pattern EB643 opp own_not_dead territory
  OOx
  ..&
  .M.
  ...
  ---

# Cap or one-point approach on the fourth line, for territory: 794 moves, 3 % played (0.7 %), 17 choices, -1
pattern EB701 opp own_not_dead opp_not_dead territory
  |......
  |..&.M.
  |......
  |......
  |......
  +------

# One-point jump on the second line, for a framework: 596 moves, 4 % played (0.8 %), 1 choice, -1
pattern EB702a own own_not_dead opp_not_dead moyo
  xM.&   xM.a
  x.~X   x.~X
  ----   ----
  if countlib(a) > 2 && !play_connect_n(own, 0, 1, M, M, a)

# Knight's approach on the third line, for territory: never seen
pattern EB702b opp own_not_dead opp_not_dead territory
  .........|   .........|
  ......&..|   ....a.&..|
  ....M....|   ....M....|
  .........|   .........|
  .........|   .........|
  ---------+   ---------+
  if defend_against(M, own, a)

# One-point jump on the second line, for territory: 743 moves, 1 % played (0.4 %), 1 choice, +1
pattern EB703 own own_not_dead territory
  X.~
  .X~
  M.&
  ...
  ---

# One-point jump on the second line, for territory: 382 moves, 1 % played (0.7 %), no choice
pattern EB704 own own_not_dead opp_not_dead territory
  ...X.
  ..M.&
  .....
  -----

# One-point jump on the second line, for territory: 591 moves, 0.5 % played (0.4 %), 1 choice, +1
pattern EB705 opp own_not_dead territory
  OOO~
  X&o.
  x.M.
  ~...
  ----

# Push or stretch along a stone on the second line, for territory: 814 moves, 19 % played (3 %), 5 choices, 0
pattern EB706 own opp_not_dead territory
  X&X
  ~Mo
  ..o
  ---

# Clamp on the second line, for territory: 55 moves, 4 % played (0.3 %), no choice
pattern EB707 own own_not_dead opp_not_dead territory
  |&XM
  |...
  +---

# Push or stretch along a stone on the second line, for territory: 254 moves, 7 % played (2 %), 2 choices, 0
pattern EB708 own opp_not_dead territory
  ..
  M&
  .X
  --

# Diagonal move on the third line, for territory: 157 moves, 7 % played (2 %), no choice
pattern EB709 opp own_not_dead opp_not_dead territory
  |...O
  |..M.
  |...&
  |....
  +----

# Attachment on the fourth line, for territory: 177 moves, 2 % played (0.8 %), no choice
pattern EB709b opp own_not_dead opp_not_dead territory
  |.oO~
  |....
  |.M&.
  |....
  |....
  |....
  +----

# Push or stretch along a stone on the second line, to defend and for territory: 77 moves, 6 % played (2 %), 1 choice, 0
pattern EB710 opp own_not_dead territory strategic_defense
  Oo
  ..
  OM
  &.
  --

# Push or stretch along a stone on the second line, to defend and for territory: 277 moves, 2 % played (0.6 %), no choice
pattern EB711 own own_not_dead opp_not_dead territory strategic_defense
  X.X
  &M.
  ...
  ---

# Push or stretch along a stone on the second line, to defend and for territory: 1531 moves, 5 % played (1 %), 18 choices, 0
pattern EB712 opp own_not_dead opp_not_dead territory strategic_defense
  Ox
  OM
  &~
  --

# Push or stretch along a stone on the second line, for territory and as a threat: 1138 moves, 2 % played (0.4 %), 13 choices, -3
pattern EB713 own own_not_dead opp_not_dead territory followup_value=5
  xo
  .X
  .X
  M&
  ..
  --

# Cut on the second line, to cut: 2451 moves, 4 % played (0.5 %), no choice
pattern EB714 own own_not_dead cut
  &X
  XM
  ..
  --

# Shoulder hit or peep on the second line, a good shape: 1274 moves, 8 % played (2 %), 8 choices, +6
pattern EB715 opp own_not_dead opp_not_dead shape_value=3
  M~X   M~X
  .&.   .a.
  ---   ---
  if countlib(a) <= 2

# Shoulder hit or peep on the second line, for territory: 410 moves, 1 % played (2 %), 28 choices, -6
pattern EB716 opp own_not_dead opp_not_dead territory
  .M.x
  &..~
  ----

# Push or stretch along a stone on the first line, for territory: 5639 moves, 6 % played (0.4 %), 7 choices, -1
pattern EB717 own opp_not_dead territory no_safety_check
  ~X&
  XoM
  ---

# Solid connection on the second line, to link up and for territory: 31 moves, 0 % played (2 %), no choice
pattern EB719 own own_not_dead territory weak_connect
  .X~   .X~
  .&X   .&a
  .MO   .MO
  ...   ...
  ---   ---
  if dragon[a].status != DEAD && play_attack_defend_n(own, 1, 1, M, a)

# Solid connection on the second line, for territory: 490 moves, 2 % played (0.6 %), 2 choices, +2
pattern EB801 own own_not_dead opp_not_dead territory
  .&X
  OMX
  .~~
  ---

# Hane on the second line, to connect: 8 moves, 12 % played (2 %), no choice
pattern EB803 opp own_not_dead connect
  O&.O.
  .M.OX
  .....
  -----

# Attachment on the third line, for territory: 81 moves, 30 % played (5 %), no choice
pattern EB804 own opp_not_dead territory
  .&.X
  ....
  .MX.
  ....
  ....
  ----

# Attachment on the third line, for territory: 158 moves, 23 % played (4 %), no choice
pattern EB805 own own_not_dead territory
  ..&~
  ....
  ...o
  ..MX
  ....
  ....
  ----

# Attachment on the third line, to attack and to defend: 369 moves, 9 % played (2 %), 23 choices, +2
pattern EB806 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ......   ..a...
  o.X.&.   o.X.&.
  ooM...   ooM...
  ......   ......
  ......   ......
  ------   ------
  if moyo(own, a) == opp

# Attachment on the third line, for territory: 731 moves, 5 % played (2 %), 3 choices, 0
pattern EB909 own own_not_dead opp_not_dead territory
  ..&o
  ....
  .MX.
  ....
  ....
  ----

# Attachment on the third line, for territory: 122 moves, 5 % played (4 %), 1 choice, 0
pattern EB910 opp own_not_dead opp_not_dead territory
  x..M..
  ...&..
  ......
  ------

# Block on the third line, to defend and for territory: 67 moves, 19 % played (3 %), 14 choices, +8
pattern EB911 own own_not_dead opp_not_dead territory strategic_defense
  o.Xx.   o.ax.
  ~.M&.   ~.M&.
  .....   .....
  .....   .....
  -----   -----
  if play_attack_defend_n(own, 1, 1, M, a)

# Block on the third line, for territory and as a threat: 100 moves, 14 % played (2 %), 6 choices, -2
pattern EB912 opp own_not_dead opp_not_dead territory followup_value=8
  ~O~
  .M&
  ..O
  ...
  ---

# Block on the third line, to attack and to defend: 86 moves, 8 % played (3 %), 10 choices, -2
pattern EB913 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  x.o
  &M.
  .X.
  ...
  ---

# Block on the third line, to defend and for territory: 441 moves, 15 % played (3 %), 6 choices, +2
pattern EB913b own own_not_dead territory strategic_defense
  ..&x
  .XM.
  ....
  ....
  ----

# Block on the third line, to attack and to defend: 62 moves, 18 % played (2 %), 6 choices, +1
pattern EB915 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ...X
  ..Xo
  ..M&
  ....
  ....
  ----

# Block on the third line, to defend and for territory: 208 moves, 14 % played (3 %), 4 choices, 0
pattern EB917 own own_not_dead territory strategic_defense
  o..~
  ....
  XX..
  &M..
  ....
  ....
  ----

# Block on the third line, for territory and to take a threat away: 668 moves, 9 % played (3 %), 6 choices, +2
pattern EB918 own own_not_dead opp_not_dead territory reverse_followup_value=2
  x.~
  .XX
  .M&
  ...
  ...
  ---

# Block on the third line, to defend and for territory: 134 moves, 2 % played (0.8 %), 4 choices, 0
pattern EB919 own own_not_dead opp_not_dead territory strategic_defense
  ~O&.x   ~O&.x
  XXM..   XaM..
  ~....   ~..b.
  ~....   ~....
  -----   -----
  if !dragon_weak(a)
  do add_antisuji_move(b);

# Block on the third line, to defend and for territory: 91 moves, 7 % played (2 %), no choice
pattern EB920 own own_not_dead opp_not_dead territory strategic_defense
  .XM..o
  .X&...
  ......
  ------

# Push or stretch along a stone on the second line, for territory: 49 moves, 12 % played (0.8 %), no choice
pattern EB921 own own_not_dead territory
  |...O~
  |..&XX
  |..M..
  |.....
  +-----

# Block on the third line, to link up and for territory: 200 moves, 2 % played (2 %), 4 choices, 0
pattern EB922 opp own_not_dead opp_not_dead territory weak_connect
  OO
  x.
  MO
  &~
  ~x
  --

# Block on the third line, for territory: 289 moves, 7 % played (2 %), no choice
pattern EB923 own own_not_dead opp_not_dead territory
  XM.~
  X&..
  x...
  ----

# Cap or one-point approach on the third line, to attack and to defend: 160 moves, 7 % played (0.7 %), 1 choice, 0
pattern EB924 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o......
  .....&.
  X.M...o
  .......
  .......
  -------

# Cap or one-point approach on the third line, for territory: 282 moves, 4 % played (0.6 %), no choice
pattern EB924a own own_not_dead opp_not_dead territory
  ......o
  ......&
  X.M...o
  .......
  .......
  -------

# Cap or one-point approach on the third line, to defend and for territory: 127 moves, 6 % played (0.6 %), no choice
pattern EB924b own own_not_dead opp_not_dead territory strategic_defense
  ........~
  ..X.M...&
  .........
  .........
  ---------
  if moyo(own, M) != opp

# Cap or one-point approach on the third line, for a framework: 992 moves, 3 % played (0.7 %), no choice
pattern EB925 own own_not_dead opp_not_dead moyo
  &..M.Xx   &.aM.Xx
  .......   .......
  .......   .......
  -------   -------
  if moyo(own, a) != own

# Clamp on the third line, for territory: 286 moves, 2 % played (1 %), no choice
pattern EB1001 own own_not_dead territory
  O..
  &XM
  X..
  ...
  ---

# Diagonal attachment on the third line, for territory: 152 moves, 3 % played (0.9 %), no choice
pattern EB1003 opp own_not_dead opp_not_dead territory
  ~..
  ..O
  .M.
  .&.
  ...
  ---

# Diagonal attachment on the third line, for territory: 2676 moves, 2 % played (1 %), no choice
pattern EB1004 opp own_not_dead territory
  oO..
  x.M&
  ....
  ....
  ----

# Diagonal attachment on the third line, for territory: 287 moves, 0.3 % played (1 %), no choice
pattern EB1005 opp own_not_dead opp_not_dead territory
  ..O   .aO
  &M.   &M.
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Diagonal move on the third line, for territory: 215 moves, 4 % played (1 %), 1 choice, 0
pattern EB1006 opp own_not_dead opp_not_dead territory
  &OO   aOO
  O..   O..
  xMx   xMx
  ~..   ~..
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# Diagonal move on the third line, for territory: 264 moves, 4 % played (0.6 %), no choice
pattern EB1007 opp own_not_dead opp_not_dead territory
  &..x
  .M..
  O...
  ....
  ----

# Hane on the third line, to defend and a good shape: 20 moves, 80 % played (9 %), 16 choices, +16
pattern EB1008 opp own_not_dead opp_not_dead strategic_defense shape_value=3
  o.O   o.O
  ...   ...
  XO.   XOa
  .&M   .&M
  ...   ...
  ...   ...
  ---   ---
  do add_antisuji_move(a);

# Hane on the third line, to defend and for territory: 40 moves, 22 % played (5 %), 1 choice, 0
pattern EB1008b opp own_not_dead opp_not_dead territory strategic_defense
  oX~
  .O~
  .O&
  ..M
  ...
  ...
  ---

# Hane on the third line, for territory and to take a threat away: 1619 moves, 19 % played (4 %), 56 choices, -4
pattern EB1008c opp own_not_dead opp_not_dead territory reverse_followup_value=5
  x~   x~
  &O   aO
  Mx   Mx
  ..   ..
  ..   ..
  --   --
  if dragon[a].status == ALIVE

# Hane on the third line, to link up and for territory: 52 moves, 15 % played (3 %), 4 choices, -1
pattern EB1009 opp own_not_dead opp_not_dead territory weak_connect
  O.~   O.~
  ...   ...
  O..   O..
  &M.   &Ma
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the third line, for territory: 2138 moves, 8 % played (2 %), 5 choices, 0
pattern EB1011 opp opp_not_dead territory
  Mx
  &O
  ~o
  --

# Hane on the third line, to defend: 40 moves, 8 % played (0.9 %), no choice
pattern EB1012 opp own_not_dead opp_not_dead strategic_defense
  ..   ..
  O.   O.
  O.   O.
  &M   aM
  ..   ..
  ..   ..
  --   --
  if does_attack(M, a)

# Hane on the third line, for territory: 5954 moves, 6 % played (1 %), 7 choices, -3
pattern EB1013 opp own_not_dead opp_not_dead territory
  O.
  &M
  ..
  ~.
  --

# Knight's move on the third line, to defend and for territory: 58 moves, 10 % played (5 %), 1 choice, 0
pattern EB1014 opp own_not_dead opp_not_dead territory strategic_defense
  .O...   .O...
  ...&.   ...&.
  ..M..   .aM..
  .....   .....
  .....   .....
  -----   -----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Knight's move on the third line, for territory: 147 moves, 12 % played (0.7 %), no choice
pattern EB1015 opp own_not_dead opp_not_dead territory
  .....&.
  .......
  ....O..
  ..M....
  .......
  .......
  -------

# Knight's move on the third line, for territory and to take a threat away: 267 moves, 14 % played (3 %), 3 choices, -2
pattern EB1016 opp own_not_dead opp_not_dead territory reverse_followup_value=3
  &.O.
  ....
  .M..
  ....
  ....
  ----

# Knight's move on the third line, for territory and as a threat: 62 moves, 10 % played (2 %), no choice
pattern EB1017 opp own_not_dead opp_not_dead territory followup_value=8
  .....
  OO...
  X&.M.
  .....
  .....
  -----

# Knight's move on the third line, for territory: 297 moves, 6 % played (2 %), 1 choice, -1
pattern EB1018 opp opp_not_dead territory
  x&x~   x&x~
  ...O   ...O
  .M.~   .Ma~
  ...~   ...~
  ....   ....
  ----   ----
  if moyo(own, a) != opp

# Knight's move on the third line, for territory: 57 moves, 2 % played (1 %), 2 choices, 0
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

# Knight's approach on the third line, for territory: 63 moves, 6 % played (1 %), no choice
pattern EB1020 opp own_not_dead opp_not_dead territory
  |..&...
  |......
  |...M..
  |......
  |......
  +------

# Knight's move on the third line, for territory: 241 moves, 3 % played (2 %), no choice
pattern EB1021 opp own_not_dead opp_not_dead territory
  oO
  ..
  M.
  .&
  ..
  --

# Large knight's move on the third line, for territory: 100 moves, 2 % played (2 %), 2 choices, 0
pattern EB1101 own own_not_dead opp_not_dead territory safe_for_opponent
  x....
  ..&..
  .....
  .....
  .Mx..
  .....
  .....
  -----

# One-point jump on the third line, for territory and to take a threat away: 90 moves, 8 % played (2 %), no choice
pattern EB1201 opp own_not_dead opp_not_dead territory reverse_followup_value=2.5
  xOO
  &..
  .M.
  ...
  ...
  ---

# One-point jump on the third line, for territory: 276 moves, 5 % played (3 %), no choice
pattern EB1202 opp own_not_dead opp_not_dead territory
  x...~
  .....
  x&..o
  O.M.~
  ~....
  .....
  -----

# One-point jump on the third line, for territory: 472 moves, 3 % played (2 %), 7 choices, -1
pattern EB1203 own own_not_dead territory
  x.&..
  .....
  ..M..
  .....
  .....
  -----

# Push or stretch along a stone on the third line, to link up and for territory: 38 moves, 53 % played (2 %), 1 choice, 0
pattern EB1301 opp own_not_dead territory weak_connect
  O.&.
  .MOX
  ....
  ....
  ----

# Push or stretch along a stone on the third line, to defend: 242 moves, 11 % played (4 %), 2 choices, -1
pattern EB1302 opp own_not_dead opp_not_dead strategic_defense
  ~..
  ...
  ...
  .MO
  ..&
  ...
  ---

# Push or stretch along a stone on the third line, for territory: 185 moves, 10 % played (1 %), no choice
pattern EB1303 own own_not_dead territory
  xX.   xX.
  X~.   X~.
  &M.   &Ma
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone on the third line, for territory: 777 moves, 3 % played (0.6 %), no choice
pattern EB1304 own own_not_dead opp_not_dead territory
  M&
  ~X
  .X
  --

# Shoulder hit or peep on the third line, for territory: 30 moves, 0 % played (0.6 %), no choice
pattern EB1305 opp own_not_dead opp_not_dead territory
  x~~   x~~
  &.x   &ax
  .M.   .M.
  X..   b..
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Solid connection on the third line, to defend and for territory: 25 moves, 20 % played (3 %), no choice
pattern EB1306 opp own_not_dead opp_not_dead territory strategic_defense
  xO.
  .M&
  .O.
  ...
  ---

# Stretch on the third line, for territory: 579 moves, 1 % played (1 %), no choice
pattern EB1308 opp own_not_dead territory
  .....
  .....
  ...O.
  .&.M.
  .....
  .....
  -----

# Two-point approach on the third line, a poor shape: 83753 moves, 0.4 % played (0.6 %), 73 choices, -1
pattern EB1309 opp shape_value=-3
  M.~&   M.~a
  ..~~   ..~~
  ...~   ...~
  ----   ----
  if play_attack_defend_n(own, 0, 1, M, a)

# Two-point approach on the third line, for territory: 66 moves, 3 % played (2 %), 6 choices, -1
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

# Attachment on the fourth line, for territory: 21 moves, 10 % played (2 %), no choice
pattern EB1311 own own_not_dead territory
  &X...
  X....
  .....
  .XM..
  .....
  .....
  .....
  -----

# Attachment on the second line, for territory: 40 moves, 8 % played (4 %), no choice
pattern EB1401 opp own_not_dead opp_not_dead territory
  |..o.X
  |.....
  |....&
  |....M
  |.....
  +-----

# Attachment on the fourth line, for a framework: 190 moves, 3 % played (0.7 %), no choice
pattern EB1402 opp own_not_dead opp_not_dead moyo
  M~   M~
  &X   aX
  XO   XO
  OO   OO
  --   --
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the fourth line, to link up and for territory: 39 moves, 23 % played (3 %), no choice
pattern EB1403 opp own_not_dead opp_not_dead territory weak_connect
  xMO
  O&X
  ...
  ...
  ---

# Block on the fourth line, for territory and as a threat: 280 moves, 18 % played (4 %), 13 choices, 0
pattern EB1404a opp own_not_dead opp_not_dead territory followup_value=6
  ~xxx
  .OMo
  ..&.
  ....
  ....
  ----

# Block on the fourth line, for territory: 656 moves, 9 % played (3 %), 1 choice, -1
pattern EB1404c opp own_not_dead opp_not_dead territory
  x&o
  OM.
  ...
  ...
  ..o
  ---

# Bump on the fourth line, for territory and as a threat: 393 moves, 2 % played (0.7 %), 7 choices, +1
pattern EB1405 opp own_not_dead opp_not_dead territory followup_value=6
  &X
  M~
  O.
  .O
  x~
  --

# Clamp on the fourth line, for territory and to take a threat away: 603 moves, 0.3 % played (0.2 %), 2 choices, -1
pattern EB1501 own own_not_dead opp_not_dead territory reverse_followup_value=3
  MX&O   MXaO
  .XXX   .XXX
  ...x   ...x
  ....   ....
  ----   ----
  if !play_connect_n(own, 0, 1, M, M, a)

# Cut on the fourth line, for territory: 264 moves, 8 % played (4 %), no choice
pattern EB1502 own own_not_dead territory
  XM.
  &X.
  ...
  ...
  ---

# Diagonal approach on the fourth line, for territory: 78 moves, 27 % played (3 %), 34 choices, +20
pattern EB1503 opp own_not_dead opp_not_dead territory
  .....&..
  ........
  ...M....
  .....o..
  ........
  ........
  --------

# Diagonal attachment on the fourth line, for territory: 1207 moves, 2 % played (1 %), no choice
pattern EB1601 opp own_not_dead opp_not_dead territory
  o&~o
  .M..
  O...
  ....
  ....
  ----

# Diagonal move on the fourth line, a good shape: 230 moves, 7 % played (0.8 %), no choice
pattern EB1603 opp own_not_dead opp_not_dead shape_value=3
  ......
  ...&..
  .M....
  ..O...
  ......
  ......
  ------

# Diagonal move on the fourth line, for territory: 116 moves, 2 % played (1 %), no choice
pattern EB1604 own own_not_dead opp_not_dead territory
  ~....
  x..M.
  X.&.X
  .....
  .....
  -----

# Hane on the fourth line, to defend and for territory: 106 moves, 42 % played (6 %), 3 choices, -1
pattern EB1605 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ~...   ~...
  .M&.   .Ma.
  ..O.   ..O.
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the fourth line, to attack: 205 moves, 20 % played (4 %), no choice
pattern EB1606 opp own_not_dead opp_not_dead strategic_attack
  x.x
  .M.
  .&O
  ...
  ...
  ---

# Knight's move on the fourth line, a poor shape: 11694 moves, 0.5 % played (0.5 %), 33 choices, +2
pattern EB1606b own shape_value=-3
  o~   o~
  .M   aM
  ~~   ~~
  &o   bo
  x~   x~
  --   --
  if defend_against(M, own, a) && !play_connect_n(own, 0, 1, M, M, b) && play_attack_defend2_n(own, 0, 2, M, a, M, b)

# Hane on the fourth line, to link up and for territory: 32 moves, 38 % played (4 %), 1 choice, +1
pattern EB1607 opp own_not_dead territory weak_connect
  O.x   O.x
  &M.   &Ma
  O..   O..
  ...   ...
  ...   ...
  ---   ---
  if !defend_against(M, own, a)

# Hane on the fourth line, to attack and to defend: 257 moves, 11 % played (3 %), no choice
pattern EB1608 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  O.~~
  &M..
  ....
  ....
  ....
  ----

# Shoulder hit or peep on the second line, for territory: 10 moves, 0 % played (1 %), 1 choice, 0
pattern EB1609 opp own_not_dead territory
  X&.XX
  X.M.X
  x...x
  -----

# Hane on the fourth line, to defend and for territory: 75 moves, 20 % played (2 %), 5 choices, +1
pattern EB1610 own own_not_dead territory strategic_defense
  ...Mo   ..aMo
  ...X&   ...bc
  ....X   ....X
  .....   .....
  -----   -----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b) && !play_connect_n(own, 0, 1, M, M, c)

# Knight's move on the fourth line, to defend: 96 moves, 1 % played (0.9 %), 1 choice, 0
pattern EB1611 opp own_not_dead opp_not_dead strategic_defense
  &....
  .....
  ..M..
  O....
  .....
  .....
  -----

# Knight's move on the fourth line, for territory: 273 moves, 4 % played (1 %), no choice
pattern EB1701 opp own_not_dead opp_not_dead territory
  ..&..o
  x...M.
  ..O..x
  ......
  ......
  ------

# Knight's move on the fourth line, for territory: 155 moves, 2 % played (2 %), 1 choice, -1
pattern EB1702 opp own_not_dead territory
  x.O~
  ....
  .M..
  ..&.
  ....
  ....
  ----

# Knight's move on the fourth line, to defend and for territory: 42 moves, 0 % played (0.2 %), no choice
pattern EB1702b opp own_not_dead opp_not_dead territory strategic_defense
  ........
  &...M...
  ..O.....
  O.......
  ........
  --------

# Knight's move on the fourth line, for territory: 873 moves, 3 % played (1 %), no choice
pattern EB1703 opp own_not_dead opp_not_dead territory
  O..~
  x.M.
  .&.x
  ....
  ....
  ----

# Knight's move on the fourth line, for territory: 846 moves, 2 % played (0.3 %), 1 choice, -1
pattern EB1704 opp own_not_dead opp_not_dead territory
  ..O.
  ....
  .M.&
  ....
  ....
  ....
  ----

# Knight's move on the fourth line, for territory: 242 moves, 4 % played (0.8 %), no choice
pattern EB1705 opp opp_not_dead territory
  ......&
  ....M..
  ......O
  .......
  .......
  -------

# Knight's move on the fourth line, for territory: 632 moves, 3 % played (2 %), 1 choice, 0
pattern EB1706 own own_not_dead opp_not_dead territory
  ....&.
  ..M...
  ....x.
  ......
  ......
  ------

# Knight's move on the fourth line, for territory: 423 moves, 3 % played (0.4 %), no choice
pattern EB1707 opp opp_not_dead territory
  .....&
  ..M...
  ....O.
  ......
  ......
  ------

# One-point jump on the fourth line, a good shape: 160 moves, 11 % played (0.6 %), no choice
pattern EB1709 opp own_not_dead opp_not_dead shape_value=3
  .&....
  ......
  ..O.M.
  ......
  ......
  ......
  ------

# One-point jump on the fourth line, for territory and to take a threat away: 106 moves, 4 % played (3 %), no choice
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

# Push or stretch along a stone on the fourth line, to link up and for territory: 53 moves, 15 % played (2 %), 2 choices, 0
pattern EB1711 opp own_not_dead opp_not_dead territory weak_connect
  O...
  ..OM
  .X&.
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, to link up: 53 moves, 28 % played (3 %), 1 choice, 0
pattern EB1801 opp own_not_dead weak_connect
  ..O&
  ..M.
  ...O
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, to defend and for territory: 127 moves, 22 % played (4 %), no choice
pattern EB1802 opp own_not_dead territory strategic_defense
  o..
  ...
  .M.
  &O.
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line, to attack and for territory: 122 moves, 16 % played (4 %), 2 choices, +2
pattern EB1803 opp own_not_dead opp_not_dead territory strategic_attack
  ....
  ...&
  ..MO
  ....
  ....
  ....
  ----

# Push or stretch along a stone on the fourth line, for territory and as a threat: 1887 moves, 6 % played (2 %), 43 choices, +5
pattern EB1804 opp own_not_dead opp_not_dead territory followup_value=8
  xxx~   xxx~
  OM.x   OM.x
  &~~.   &~~.
  x...   x...
  ....   .a..
  ----   ----
  if moyo(own, a) == opp

# Solid connection on the fourth line, to attack and to defend: 77 moves, 27 % played (4 %), no choice
pattern EB1805 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xO.
  &M.
  .O.
  ...
  x..
  ---

# Solid connection on the fourth line, for territory and as a threat: 89 moves, 25 % played (4 %), 5 choices, +2
pattern EB1806 opp own_not_dead opp_not_dead territory followup_value=5
  .Ox
  .M&
  .O.
  o..
  ...
  ---

# Solid connection on the fourth line, to defend and for territory: 33 moves, 12 % played (4 %), no choice
pattern EB1807 opp own_not_dead territory strategic_defense
  ...x
  OMO.
  X&..
  ....
  ....
  ----

# Stretch on the fourth line, to defend and for territory: 241 moves, 0.4 % played (0.8 %), 4 choices, -2
pattern EB1808 own own_not_dead opp_not_dead territory strategic_defense
  oM   oM
  O&   Oa
  O.   O.
  Oo   Oo
  --   --
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

# Two-point approach on the fourth line, for territory: 17 moves, 12 % played (2 %), 2 choices, 0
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

# Block on the fifth line, to defend and for territory: 7 moves, 43 % played (6 %), no choice
pattern EB1901 opp own_not_dead opp_not_dead territory strategic_defense
  O.
  &M
  XO
  XO
  ..
  ..
  --

# Block on the fifth line, to attack and for territory: 183 moves, 19 % played (3 %), 1 choice, +1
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

# Cap or one-point approach on the fifth line, for territory: 161 moves, 15 % played (2 %), 24 choices, +15
pattern EB1903 opp own_not_dead opp_not_dead territory
  .....x   .a...x
  ..M.&x   ..M.&x
  ......   ......
  ......   ......
  ......   ......
  ......   ......
  ------   ------
  if moyo(own, a) == opp

# Hane on the fifth line, to defend: 133 moves, 17 % played (2 %), no choice
pattern EB1904 opp own_not_dead opp_not_dead strategic_defense
  O~
  &M
  O.
  ..
  ..
  ..
  --

# Hane on the fifth line, to defend: 214 moves, 10 % played (2 %), no choice
pattern EB1905 own own_not_dead opp_not_dead strategic_defense
  .o
  .M
  &X
  .X
  ..
  ..
  --

# Hane on the fifth line, to attack and to defend: 78 moves, 10 % played (0.9 %), 1 choice, 0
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

# Push or stretch along a stone on the fifth line, to defend and for territory: 83 moves, 27 % played (5 %), 3 choices, 0
pattern EB2001 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  x.o
  .M.
  .&X
  .X.
  ...
  ...
  ---

# Attachment on the second line, a poor shape: 8390 moves, 2 % played (1 %), 75 choices, +3
pattern EB2002 opp shape_value=-3
  xx~   xx~
  ..~   ..~
  .M&   .Ma
  ...   ...
  ---   ---
  if countlib(a) > 2

# One-point jump on the first line, a poor shape: 84323 moves, 0.3 % played (0.2 %), 55 choices, +3
pattern EB2003 own shape_value=-3
  x&   xb
  ~~   ~~
  .M   aM
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend2_n(own, 0, 2, M, a, M, b) &&
     !play_connect_n(own, 0, 1, M, M, b)

# Hane, for territory: 23163 moves, 8 % played (2 %), 1 choice, 0
pattern LE1 own own_not_dead opp_not_dead territory
  xooo
  ~.MX
  ~~x&

# Hane on the second line, for territory: 2806 moves, 8 % played (2 %), no choice
pattern LE2 own own_not_dead opp_not_dead territory
  x.
  &X
  .M
  o.
  --

# Hane on the third line, for territory: 1756 moves, 17 % played (3 %), no choice
pattern LE3 own own_not_dead opp_not_dead territory
  &X
  .M
  ..
  ..
  --

# Diagonal move on the fourth line, for territory: 115 moves, 3 % played (2 %), no choice
pattern LE8 own own_not_dead opp_not_dead territory
  o.Xx
  ....
  ..M.
  ...&
  ....
  ....
  ----

# Hane on the fourth line, for territory: 306 moves, 13 % played (1 %), no choice
pattern LE9 opp own_not_dead opp_not_dead territory
  O~
  &M
  O.
  ..
  ..
  --
