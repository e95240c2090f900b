# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Block on the first line, to attack and for territory: 15 moves, 13 % played (0.9 %), no choice
pattern ED2 own own_not_dead opp_not_dead territory strategic_attack
  |XOX
  |M&~
  +---

# Block on the first line, to attack: 223 moves, 21 % played (0.8 %), no choice
pattern ED3 opp opp_not_dead strategic_attack no_safety_check
  ~&O   ~&a
  OMo   OMo
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the first line, to attack and to defend: 68 moves, 4 % played (0.6 %), 2 choices, 0
pattern ED4 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  |.XX
  |.M&
  +---

# Solid connection on the fourth line, to attack and to defend: 170 moves, 6 % played (2 %), no choice
pattern ED6 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  x.x
  OMO
  x&x
  ...
  ...
  ---

# Cut on the first line, to cut and to attack: 400 moves, 11 % played (0.4 %), 6 choices, +1
pattern ED7 opp own_not_dead opp_not_dead strategic_attack cut
  ~&~
  XM.
  ---

# Hane on the first line, to defend and for territory: 41 moves, 17 % played (0.8 %), 3 choices, +1
pattern ED8 own own_not_dead opp_not_dead territory strategic_defense followup_value=5
  ~X~   bXc
  &XO   &XO
  ~M.   aM.
  ---   ---
  if !somewhere(own, 1, 3, a, b, c)

# Hane on the first line, to defend and for territory: 2852 moves, 11 % played (0.6 %), 68 choices, +15
pattern ED9 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  x&o   a&o
  ~XM   ~XM
  ---   ---
  if somewhere(opp, 1, 1, a)

# Hane on the first line, to attack and to defend: 316 moves, 5 % played (0.4 %), 2 choices, 0
pattern ED10 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  .X&o
  X.XM
  ----

# Hane on the first line, to attack and to defend: 33 moves, 6 % played (0.3 %), no choice
pattern ED11 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  |&XX
  |~M.
  +---

# Hane on the first line, to attack and to defend: 298 moves, 2 % played (0.2 %), 8 choices, -2
pattern ED13 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XO
  OO
  O&
  .M
  --

# Push or stretch along a stone on the first line, to cut and to attack: 75 moves, 1 % played (0.4 %), no choice
pattern ED14 opp own_not_dead opp_not_dead strategic_attack cut
  ~OO   ~OO
  .&O   .aO
  X.M   X.M
  ---   ---
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, a)

# Solid connection on the first line, to attack and to defend: 321 moves, 6 % played (0.7 %), 11 choices, 0
pattern ED15 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  XO.O
  &MO.
  ----

# Attachment on the second line, to defend and for territory: 2908 moves, 8 % played (1 %), 91 choices, +14
pattern ED16 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  &~   &~
  ~o   ~o
  MX   Ma
  x.   x.
  --   --
  if dragon[a].status == ALIVE

# Block on the second line, to cut: 3 moves, 67 % played (5 %), no choice
pattern ED17 opp own_not_dead cut
  ..X
  O&.
  .MO
  ...
  ---

# Block on the second line, to defend and for territory: 176 moves, 14 % played (2 %), no choice
pattern ED18 own own_not_dead opp_not_dead territory strategic_defense
  X&~
  .MX
  ...
  ---

# Block on the second line, to attack and a good shape: 1728 moves, 8 % played (1 %), 79 choices, +3
pattern ED19 own own_not_dead opp_not_dead strategic_attack shape_value=2
  xo&x   xo&x
  .XMx   .aMx
  ...~   ...~
  ----   ----
  if !attack_code(a)

# Push or stretch along a stone on the second line, to defend: 151 moves, 11 % played (2 %), no choice
pattern ED20 own own_not_dead opp_not_dead strategic_defense
  X&X
  xMx
  ...
  ---

# Clamp on the second line, to attack: 129 moves, 5 % played (0.4 %), 1 choice, 0
pattern ED21 opp opp_not_dead strategic_attack no_safety_check
  ...XO.   ...XO.
  .M&OO.   .M&aO.
  ......   .b....
  ------   ------
  if !dragon_weak(a) && play_attack_defend_n(own, 1, 2, M, b, M)

# Block on the second line, to cut: 37 moves, 14 % played (2 %), no choice
pattern ED22 own own_not_dead cut
  .X&.
  ..MX
  ....
  ----

# Cut on the second line, to defend: 104 moves, 11 % played (1 %), no choice
pattern ED23 own own_not_dead opp_not_dead strategic_defense
  |..X&
  |..MX
  |....
  +----

# Cut on the second line, to defend: 775 moves, 5 % played (0.4 %), no choice
pattern ED24 own own_not_dead strategic_defense
  X~
  X&
  MX
  ..
  --

# Hane on the second line, to attack and to defend: 59 moves, 37 % played (3 %), 7 choices, 0
pattern ED25 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~X~   ~X~
  &XO   &XO
  .M~   .M~
  ...   .a.
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line, to defend: 28 moves, 32 % played (7 %), 3 choices, -2
pattern ED26 own own_not_dead opp_not_dead strategic_defense
  |...X.O   |...X.O
  |......   |.....a
  |...X&.   |...X&.
  |...M..   |...M..
  |......   |......
  +------   +------
  do add_antisuji_move(a);

# Hane on the second line, to defend and for territory: 150 moves, 23 % played (1 %), no choice
pattern ED27 own own_not_dead opp_not_dead territory strategic_defense
  |X&
  |M~
  |~~
  +--

# Hane on the second line, to attack and to defend: 24 moves, 17 % played (2 %), 1 choice, 0
pattern ED28 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  X..~   X..~
  &X.O   &X.O
  .M..   .M..
  ....   ...a
  ----   ----
  do add_replacement_move(a, M, own);

# Attachment on the second line, to attack: 258 moves, 5 % played (1 %), 2 choices, 0
pattern ED29 opp own_not_dead opp_not_dead strategic_attack
  xMx
  o&o
  ---

# Hane on the second line, to defend and a good shape: 761 moves, 19 % played (2 %), 13 choices, -1
pattern ED30 own own_not_dead opp_not_dead strategic_defense shape_value=3
  x&x   xax
  .XM   .bM
  ...   ...
  ---   ---
  if countlib(a) > 2 && play_attack_defend_n(own, 1, 1, M, b)

# Hane on the second line, to connect and to defend: 47 moves, 23 % played (3 %), 8 choices, -1
pattern ED31 own strategic_defense connect
  ....   ....
  ...O   ...O
  ..&X   ..&X
  .MX.   .MX.
  ....   .a..
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the second line, to defend and for territory: 3507 moves, 11 % played (2 %), 54 choices, -3
pattern ED31b own own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=3
  o~
  .&
  MX
  .~
  --

# Hane on the second line, to link up and to defend: 153 moves, 12 % played (1 %), 10 choices, +2
pattern ED31c own own_not_dead strategic_defense weak_connect
  X&oO   X&oO
  .XM.   .bM.
  ...o   ..ao
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend_n(own, 0, 1, M, b)

# Knight's approach on the third line, a poor shape: 32337 moves, 0.3 % played (0.7 %), 31 choices, +2
pattern ED32 opp shape_value=-3
  &~x   &~x
  ~oM   ~oM
  xo.   xoa
  x.~   x.~
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line, to defend and a good shape: 664 moves, 12 % played (1 %), 4 choices, 0
pattern ED33 own own_not_dead opp_not_dead strategic_defense shape_value=1
  .x   .x
  .X   .a
  X&   Xb
  M.   M.
  ..   ..
  --   --
  if countlib(a) > 2 && !play_attack_defend2_n(own, 1, 1, M, M, b)

# Hane on the second line, to attack and to defend: 80 moves, 9 % played (0.8 %), 2 choices, +1
pattern ED34 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  .&O.   .aO.
  .M.O   .M.O
  ....   ....
  ----   ----
  if countlib(a) > 3

# Push or stretch along a stone on the second line, to connect and to defend: 110 moves, 44 % played (5 %), no choice
pattern ED35 own strategic_defense connect
  OX.
  X&X
  .M.
  ...
  ---

# Push or stretch along a stone on the second line, to attack and to defend: 34 moves, 26 % played (4 %), 5 choices, +4
pattern ED36 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=2
  ..~   ..~
  ...   ...
  .O.   .O.
  ...   ...
  &O.   &O.
  .M.   .M.
  ...   ..a
  ---   ---
  do add_replacement_move(a, M, own);

# Push or stretch along a stone on the second line, to attack and to defend: 1550 moves, 6 % played (1 %), 28 choices, -3
pattern ED42 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ox   ox
  &M   &M
  X~   a~
  --   --
  if !attack_code(a)

# Solid connection on the second line, to attack: 331 moves, 17 % played (1 %), 1 choice, 0
pattern ED43 own opp_not_dead strategic_attack no_safety_check
  ooX&.   ooX&.
  .XOM.   .XOM.
  .....   ..a..
  -----   -----
  do add_replacement_move(a, M, own);

# Attachment on the third line, to attack and to defend: 32 moves, 44 % played (4 %), 7 choices, +4
pattern ED44 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ...   ...
  O..   O..
  ...   ...
  .O.   .Ob
  ...   ...
  &M.   &Ma
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)
  do add_antisuji_move(b);

# Block on the fourth line, to cut: 1 move, 0 % played (1 %), no choice
pattern ED45 opp own_not_dead cut
  ..O&
  X.OM
  XO..
  XO..
  ....
  ----

# Block on the third line, to attack and to defend: 22 moves, 59 % played (5 %), no choice
pattern ED46 own own_not_dead opp_not_dead strategic_attack strategic_defense
  OXX   OXX
  .M&   .M&
  ...   ...
  ...   ..a
  ---   ---
  do add_antisuji_move(a);

# Block on the third line, to attack and to defend: 181 moves, 24 % played (5 %), 7 choices, +2
pattern ED47 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~..x   ~..x
  .&..   .&..
  .MX.   aMX.
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Block on the third line, to defend and for territory: 219 moves, 20 % played (3 %), 23 choices, -1
pattern ED48 own own_not_dead opp_not_dead territory strategic_defense followup_value=5
  x..o
  ..X.
  .&M.
  ....
  ....
  ----

# Block on the third line, to attack and to defend: 137 moves, 18 % played (3 %), 18 choices, -1
pattern ED49 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~.&x   ~.&x
  O.MO   a.MO
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Push or stretch along a stone on the fifth line, the usual answer and to defend: 10 moves, 0 % played (1 %), 3 choices, 0
pattern ED49b own strategic_defense joseki_standard
  ..~.
  ..~.
  .M..
  .&XX
  .x..
  ....
  ....
  ----

# Block on the third line, to attack and to defend: 78 moves, 12 % played (3 %), 9 choices, -1
pattern ED50 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=2
  ...x   ...x
  ....   ....
  .X..   .X..
  &M..   aM..
  ....   ....
  ....   ....
  ----   ----
  if dragon_weak(a)

# Block on the third line, to cut and to attack: 16 moves, 6 % played (0.9 %), 3 choices, -1
pattern ED51 own own_not_dead opp_not_dead strategic_attack cut
  oMX   oMa
  X&O   X&O
  ~..   ~..
  ---   ---
  if does_attack(M, a)

# Cut on the third line, to defend and a good shape: 462 moves, 11 % played (3 %), 26 choices, +4
pattern ED52 own own_not_dead opp_not_dead strategic_defense shape_value=2
  &X.   &Xa
  XM.   XM.
  ...   ...
  ...   ...
  ---   ---
  if moyo(own, a) == opp

# Hane on the third line, to attack: 672 moves, 23 % played (5 %), 1 choice, 0
pattern ED53 own own_not_dead opp_not_dead strategic_attack
  ~.&x
  .MX.
  ....
  ....
  ----

# Hane on the third line, to attack: 1421 moves, 14 % played (3 %), 3 choices, +1
pattern ED54 opp opp_not_dead strategic_attack
  o&O   obO
  oMx   oMx
  ~..   ~a.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the third line, to attack and to defend: 83 moves, 4 % played (0.7 %), 4 choices, 0
pattern ED55 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xO.O   xO.O
  X&M.   X&M.
  ....   ....
  ....   ...a
  ----   ----
  do add_antisuji_move(a);

# Knight's move on the third line, to attack: 120 moves, 23 % played (4 %), 17 choices, -1
pattern ED56 opp opp_not_dead strategic_attack
  ......
  .O.&..
  ......
  ..M...
  ......
  ......
  ------

# Knight's move on the third line, to attack and for territory: 493 moves, 4 % played (2 %), 11 choices, +1
pattern ED59 opp own_not_dead opp_not_dead territory strategic_attack followup_value=7
  ~~O   ~~O
  &..   &..
  oM.   aM.
  ..~   .b~
  ...   ...
  ---   ---
  if !somewhere(own, 1, 1, a) && !play_attack_defend_n(own, 1, 2, M, b, M)

# Solid connection on the fourth line, the usual answer and to defend: 1 move, 0 % played (3 %), 1 choice, -1
pattern ED61 opp strategic_defense joseki_standard
  &OXX   &OXX
  OMOO   OMOO
  OO.O   OOaO
  ....   ....
  ....   ....
  ----   ----
  do add_antisuji_move(a);

# Knight's move on the third line, to defend and for territory: 658 moves, 1 % played (1 %), 3 choices, 0
pattern ED62 opp own_not_dead opp_not_dead territory strategic_defense
  O..&x   O..&x
  ..M.~   .aM.~
  .....   .....
  .....   .....
  -----   -----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Push or stretch along a stone on the third line, to attack and for territory: 166 moves, 24 % played (3 %), 18 choices, -1
pattern ED63 own own_not_dead opp_not_dead territory strategic_attack followup_value=10
  x~x   x~x
  .Xx   .Xx
  M&X   M&a
  ..o   ..o
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# Push or stretch along a stone on the third line, to defend: 1067 moves, 16 % played (2 %), 34 choices, 0
pattern ED64 own opp_not_dead strategic_defense no_safety_check
  ~oX   ~oX
  oM&   oMa
  .oX   .oX
  o~~   o~~
  ---   ---
  if dragon_weak(a)

# Push or stretch along a stone on the third line, to defend: 262 moves, 8 % played (3 %), 6 choices, -2
pattern ED65 opp opp_not_dead strategic_defense no_safety_check
  O&x.   b&x.
  XOM.   aOMc
  ~...   ~...
  ....   ....
  ----   ----
  if !attack_code(a) && countlib(b) <= 3 && play_attack_defend_n(own, 0, 2, M, c, M)

# Push or stretch along a stone on the third line, to defend and for territory: 131 moves, 8 % played (4 %), no choice
pattern ED68 opp own_not_dead opp_not_dead territory strategic_defense
  |...   |...
  |.MO   |.Ma
  |..&   |..b
  |...   |...
  +---   +---
  if play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Push through on the third line, to defend: 272 moves, 4 % played (0.9 %), no choice
pattern ED69 own own_not_dead strategic_defense
  O&X   O&X
  XMX   bMa
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Attachment on the fourth line, to attack and to defend: 10 moves, 40 % played (5 %), no choice
pattern ED71 own own_not_dead opp_not_dead strategic_attack strategic_defense
  |..&   |..&
  |...   |...
  |..X   |a.X
  |...   |...
  |..M   |..M
  |..X   |..X
  |...   |...
  |...   |...
  +---   +---
  do add_antisuji_move(a);

# Block on the fourth line, to attack and to defend: 61 moves, 5 % played (2 %), 11 choices, 0
pattern ED72 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  oo
  O.
  ..
  &M
  .O
  ..
  .~
  --

# Attachment on the fourth line, a poor shape: 8374 moves, 1 % played (1 %), 15 choices, -4
pattern ED73 opp shape_value=-3
  ....   ...b
  x..M   x.aM
  x..&   x..c
  ...o   ...o
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, M) && !play_attack_defend2_n(own, 1, 2, M, b, b, c)

# Block on the fourth line, to defend: 10 moves, 20 % played (1 %), no choice
pattern ED74 opp own_not_dead strategic_defense
  x..   x..
  ...   b..
  OM.   OMa
  O&.   O&.
  X.x   X.x
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)
  do add_replacement_move(b, M, own);

# Diagonal move on the second line, a poor shape: 97940 moves, 0.4 % played (0.4 %), 79 choices, +3
pattern ED75 own shape_value=-3
  &~xx   a~xx
  oM..   oM..
  x..~   x..~
  ----   ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Cap or one-point approach on the fourth line, to attack and a good shape: 142 moves, 13 % played (3 %), no choice
pattern ED76 opp own_not_dead opp_not_dead strategic_attack shape_value=3
  ...&..
  ......
  ...M..
  ......
  ......
  ......
  ------

# Diagonal move on the fourth line, to attack and to defend: 271 moves, 5 % played (0.9 %), 4 choices, +1
pattern ED78 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=2
  .....
  .....
  .....
  ..&..
  ....M
  ...O.
  .....
  .....
  -----

# Hane on the fourth line, to defend and for territory: 9 moves, 67 % played (4 %), 3 choices, -1
pattern ED79 opp own_not_dead opp_not_dead territory strategic_defense
  |...O.   |...O.
  |....M   |....M
  |...O&   |...O&
  |...X.   |..aX.
  |.....   |.....
  +-----   +-----
  do add_replacement_move(a, M, own);

# Hane on the fourth line, to attack and to defend: 160 moves, 29 % played (5 %), 6 choices, -3
pattern ED80 opp own_not_dead opp_not_dead strategic_attack strategic_defense followup_value=8
  x..~
  .M&.
  ..O.
  ....
  ....
  ----

# Diagonal move on the third line, a poor shape: 17476 moves, 0.5 % played (0.8 %), 32 choices, +3
pattern ED81 own shape_value=-3
  ~x~~&
  ...M.
  .....
  .....
  -----

# Cap or one-point approach on the second line, a poor shape: 50114 moves, 0.9 % played (0.5 %), 85 choices, +6
pattern ED82 opp shape_value=-2
  |.M
  |xx
  |~&

# Hane on the second line, to attack and to defend: 45 moves, 13 % played (2 %), 1 choice, 0
pattern ED83 own own_not_dead opp_not_dead strategic_attack strategic_defense
  |..X
  |.X&
  |.M.
  |..O

# Hane on the second line, to defend: 132 moves, 9 % played (0.9 %), no choice
pattern ED84 own own_not_dead opp_not_dead strategic_defense
  |..&
  |.M.
  |.XO
  |~X~

# Hane on the fourth line, to attack: 529 moves, 19 % played (2 %), 4 choices, -1
pattern ED85 opp opp_not_dead strategic_attack no_safety_check
  oO
  M&
  .O
  ..
  ..
  --

# Knight's move on the fourth line, to connect and to defend: 19 moves, 21 % played (2 %), 3 choices, +3
pattern ED86 opp strategic_defense connect
  ....~   ....~
  ..&.O   ..&.a
  .M...   .M.b.
  o..O.   o..O.
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a)
  do add_antisuji_move(b);

# Shoulder hit or peep on the third line, a poor shape: 49117 moves, 0.6 % played (1 %), 23 choices, -1
pattern ED87 opp shape_value=-2
  o~&
  .M.
  ..~
  ...
  ---

# Push or stretch along a stone on the third line, a good shape: 147 moves, 30 % played (3 %), 8 choices, -2
pattern ED87a own shape_value=3
  ..x~   ..x~
  oX..   oX..
  M&X.   M&X.
  ....   a...
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the third line, a good shape: 1263 moves, 9 % played (2 %), 35 choices, -1
pattern ED89 opp shape_value=3
  .~~   .~~
  &M.   &M.
  Ox~   ax~
  o.~   o.~
  ---   ---
  if countlib(a) > 1

# Push or stretch along a stone on the third line, a good shape: 14 moves, 29 % played (4 %), no choice
pattern ED92 own shape_value=3
  .XX&..   .XX&..
  ...M..   ...Ma.
  ......   ....b.
  ......   ......
  ------   ------
  if play_attack_defend_n(own, 1, 2, M, a, a)
  do add_antisuji_move(b);

# Push or stretch along a stone on the fourth line, to defend: 262 moves, 24 % played (3 %), 4 choices, 0
pattern ED93 own opp_not_dead strategic_defense no_safety_check
  ooX
  .M&
  o.X
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line, to defend and for territory: 45 moves, 20 % played (4 %), 1 choice, 0
pattern ED95 opp own_not_dead opp_not_dead territory strategic_defense shape_value=2
  .....   .....
  MOO..   MaO..
  x&X..   x&X..
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a)

# Push or stretch along a stone on the fourth line, to attack and to defend: 368 moves, 22 % played (3 %), 41 choices, 0
pattern ED97 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=7
  .oox   .oox
  x...   xa..
  ~M.o   ~M.o
  &O.~   &O.~
  ...o   ...o
  ....   ....
  ----   ----
  if area(own, a) != own

# Push or stretch along a stone on the fourth line, to attack and for territory: 2 moves, 0 % played (5 %), no choice
pattern ED99a opp own_not_dead opp_not_dead territory strategic_attack
  |~.x
  |.O&
  |.M.
  |...
  |...
  |...
  +---

# Push or stretch along a stone on the fourth line, to defend and a good shape: 376 moves, 18 % played (3 %), 18 choices, -2
pattern ED100 opp own_not_dead opp_not_dead strategic_defense shape_value=2
  ...   ...
  ...   .a.
  .M~   .M~
  .O&   .O&
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# One-point jump on the fifth line, to attack: 72 moves, 11 % played (0.9 %), 6 choices, +1
pattern ED101 own opp_not_dead strategic_attack
  ......
  ...M..
  .....X
  .X.&..
  ......
  ......
  ------

# Block, to attack and to defend: 1041 moves, 24 % played (3 %), 53 choices, -1
pattern CD3 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  xxo   xxo
  .MO   .MO
  O&~   Oa~
  if !attack_code(a) && countlib(a) > 2

# Block, to attack and to defend: 807 moves, 12 % played (2 %), 46 choices, 0
pattern CD28 own own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=5
  ~X~   ~X~
  oM&   oM&
  o.X   o.X
  ~xx   ~ab
  if !somewhere(opp, 1, 2, a, b)

# Block, to attack and to defend: 554 moves, 10 % played (2 %), 110 choices, +9
pattern CD31 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=3
  ~~..o   ~~..o
  OX&..   OX&..
  ~OM..   ~aM..
  ..x.o   ..x.o
  if countlib(a) <= 3

# Block, to attack and for a framework: 223 moves, 4 % played (0.8 %), 2 choices, -1
pattern CD39 opp own_not_dead opp_not_dead moyo strategic_attack
  XO
  &M
  Oo
  OO

# Bump, to attack and to defend: 61 moves, 10 % played (1 %), 5 choices, 0
pattern CD43 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  oo   oo
  Xx   Xx
  ~.   ~.
  X&   a&
  oM   oM
  .X   .X
  ox   ox
  if countlib(a) > 3

# Bump, to attack and for territory: 194 moves, 5 % played (0.9 %), 3 choices, +1
pattern CD48 opp own_not_dead opp_not_dead territory strategic_attack
  O~o   O~o
  XO.   aO.
  .M.   .M.
  o&.   o&.
  if countlib(a) > 2

# Cut, to attack: 238 moves, 6 % played (1 %), 8 choices, 0
pattern CD49 own own_not_dead opp_not_dead strategic_attack
  ~..   ~..
  ...   ...
  &..   &..
  XM.   aM.
  .X.   .X.
  if !attack_code(a) && play_attack_defend_n(own, 1, 1, M, a)

# Solid connection, to attack: 2173 moves, 6 % played (1 %), 54 choices, -3
pattern CD55 opp opp_not_dead strategic_attack
  &Ox.
  OM..
  x...
  ....

# Diagonal move, a poor shape: 122029 moves, 0.5 % played (0.6 %), 161 choices, +4
pattern CD56 opp opp_not_dead shape_value=-3
  oM.&
  ~~O~

# Solid connection, to defend: 417 moves, 27 % played (3 %), 34 choices, +10
pattern CD67 opp opp_not_dead strategic_defense
  ~X~
  &OX
  OMO
  ~.~

# Hane, to defend and a good shape: 749 moves, 31 % played (5 %), 28 choices, -1
pattern CD79 opp own_not_dead strategic_defense shape_value=3
  o..o
  .M&.
  ..O.
  ~...
  oooo

# Hane, to attack and to defend: 1042 moves, 23 % played (4 %), 44 choices, -1
pattern CD83 own own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=2
  x.~   x.~
  .M.   .M.
  .X&   .a&
  .oX   .ob
  o.o   o.o
  if !defence_code(a) && countlib(b) > 2 && !play_attack_defend_n(own, 1, 1, M, b)

# Solid connection, to defend: 696 moves, 11 % played (2 %), no choice
pattern CD87 opp own_not_dead strategic_defense
  ...
  OMO
  .&.

# Hane, to attack and to defend: 861 moves, 18 % played (2 %), 42 choices, +3
pattern CD89 opp own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=2
  ~X~   ~X~
  O&O   OaO
  .M~   bM~
  if countlib(a) > 2 && !play_attack_defend_n(own, 1, 2, M, b, M)

# Hane, to defend and a good shape: 1321 moves, 16 % played (3 %), 38 choices, -2
pattern CD90 opp own_not_dead strategic_defense shape_value=1
  o.O..
  ~.&M.
  ox...

# Hane, to attack and for territory: 3757 moves, 15 % played (3 %), 63 choices, 0
pattern CD91 opp own_not_dead opp_not_dead territory strategic_attack
  .o..x   .o..x
  .M&.x   .Ma.x
  xxO~x   xxO~x
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane, to attack and to defend: 564 moves, 8 % played (3 %), 36 choices, -8
pattern CD92 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  O&.   ba.
  .Mo   .Mo
  ...   ...
  ~x.   ~x.
  .~x   .~x
  oox   oox
  if dragon[a].status == ALIVE && play_attack_defend_n(opp, 1, 1, M, b)

# Hane, to defend and a good shape: 8736 moves, 13 % played (1 %), 394 choices, +40
pattern CD92a opp opp_not_dead strategic_defense shape_value=3
  xM~   xM~
  O&O   b&a
  if dragon[a].status != DEAD && !play_attack_defend_n(own, 1, 1, M, b)

# Knight's move, to defend and for territory: 716 moves, 2 % played (0.4 %), 5 choices, 0
pattern CD94 opp own_not_dead opp_not_dead territory strategic_defense
  o.o.&xx   o.o.&xx
  .....OO   .....OO
  ...M...   ...M...
  ......o   ...a..o
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone, to attack and to defend: 78 moves, 10 % played (3 %), 5 choices, +2
pattern CD95 own own_not_dead opp_not_dead strategic_attack strategic_defense
  o.o
  .M.
  X&X
  o.o

# Push or stretch along a stone, to defend and a good shape: 1238 moves, 21 % played (3 %), 176 choices, +16
pattern CD96 own opp_not_dead strategic_defense shape_value=3
  ~Xo   ~Xo
  X&X   b&c
  oM.   oMa
  ~oo   ~oo
  if !play_attack_defend_n(own, 1, 2, M, a, M) && !does_attack(M, b) && play_attack_defend_n(own, 0, 1, M, c)

# Push or stretch along a stone, to defend and for territory: 1194 moves, 16 % played (3 %), 72 choices, +2
pattern CD99 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ooo   ooo
  x.~   x.~
  .M.   .M.
  .&X   .&X
  oXx   oax
  if !attack_code(a)

# Push or stretch along a stone, to attack: 2931 moves, 17 % played (3 %), 54 choices, +1
pattern CD102 own opp_not_dead strategic_attack
  x..
  oXo
  x&M
  ~X~

# Push or stretch along a stone, to attack: 1539 moves, 12 % played (4 %), 16 choices, +3
pattern CD104b opp opp_not_dead strategic_attack
  .x.   .x.
  .O&   .Oa
  xM.   xM.
  ...   ...
  o.~   o.~
  if !attack_code(a)

# Solid connection, to attack and to defend: 51 moves, 12 % played (1 %), 4 choices, 0
pattern CD107 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  x~&X   x~&a
  XXMO   XXMb
  if !attack_code(a) && play_attack_defend_n(opp, 1, 1, M, b)

# Stretch, a poor shape: 157781 moves, 0.5 % played (0.5 %), 225 choices, +9
pattern CD108 own shape_value=-3
  oO~   oO~
  ~&M   ~aM
  xoo   xoo
  if dragon[a].status == ALIVE

# Push or stretch along a stone, to defend: 70 moves, 11 % played (3 %), 1 choice, 0
pattern CD109 own own_not_dead opp_not_dead strategic_defense
  xX&Xx
  ..M..
  .....
