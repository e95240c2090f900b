# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Block on the second line, the usual answer and to defend: 3 moves, 33 % played (5 %), no choice
pattern EJ2 own strategic_defense joseki_standard
  ~..X.
  XO.X~
  o.&M~
  .....
  -----

# Block on the second line, the usual answer and to defend: 1 move, 0 % played (0.07 %), 1 choice, 0
pattern EJ2b opp strategic_defense joseki_standard
  X.O
  OO.
  OXO
  X&M
  ...
  ---

# Block on the second line, the usual answer and to defend: 6 moves, 0 % played (0.5 %), no choice
pattern EJ3 opp strategic_defense joseki_less_urgent
  ...O
  ...O
  .&.O
  .MOX
  ....
  ----

# Clamp on the second line, the usual answer: never seen
pattern EJ6 own own_not_dead joseki_standard
  X.O&X
  .O..X
  .OXM.
  .....
  -----

# Cut on the second line, the usual answer: 19 moves, 21 % played (0.4 %), 11 choices, -2
pattern EJ7b own joseki_standard
  X&
  MX
  XO
  --

# Diagonal move on the second line, the usual answer: 8 moves, 25 % played (1 %), 1 choice, +1
pattern EJ8 own joseki_standard
  ..X.
  XXO.
  .&..
  ..M.
  ....
  ----

# Hane on the second line, the usual answer: 16 moves, 56 % played (1 %), 3 choices, 0
pattern EJ9 opp joseki_standard
  ~X~
  XO.
  O&M
  ~O.
  ---

# Hane on the second line, to link up: 11 moves, 73 % played (6 %), no choice
pattern EJ15 own own_not_dead weak_connect
  oXX   oXX
  &XO   &XO
  .M.   .M.
  ...   ..a
  ---   ---
  do add_antisuji_move(a);

# Hane on the second line, the usual answer and for a framework: 25 moves, 60 % played (4 %), 1 choice, +1
pattern EJ17 opp moyo joseki_less_urgent
  ~.OO~   ~.OO~
  ..OXX   ..OXX
  .M&.x   .M&.a
  .....   .....
  -----   -----
  if !somewhere(opp, 1, 1, a)

# Hane on the second line, the usual answer: 67 moves, 37 % played (5 %), 13 choices, 0
pattern EJ18 own joseki_standard
  |..X&ox
  |...XM.
  |......
  +------

# Hane on the second line, the usual answer and to defend: 46 moves, 24 % played (4 %), 7 choices, -3
pattern EJ19 opp strategic_defense joseki_standard
  ~xo~   ~xo~
  x.OX   xaOX
  oM&O   oM&O
  ...x   ...x
  ----   ----
  if moyo(own, a) != own && play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the second line, the usual answer: 202 moves, 27 % played (3 %), 6 choices, -1
pattern EJ20 own joseki_less_urgent
  XXo.   XXo.
  O&X.   O&X.
  ..M.   ..M.
  .~..   a~..
  ----   ----
  do add_replacement_move(a, M, own);

# Hane on the second line, the usual answer: 10 moves, 10 % played (2 %), 2 choices, -1
pattern EJ21 own joseki_standard
  xXX.~
  .OoX&
  ..oM.
  .....
  -----

# Hane on the second line, the usual answer: 8 moves, 12 % played (2 %), no choice
pattern EJ22 own joseki_less_urgent
  ~.~....   ~.~....
  ~...X..   ~...X..
  o..X&..   o..X&..
  ...M...   ...Ma..
  .......   .......
  -------   -------
  do add_replacement_move(a, M, own);

# Hane on the second line, to defend and for territory: 1309 moves, 9 % played (2 %), 3 choices, +2
pattern EJ23 opp territory strategic_defense
  ..   ..
  O&   a&
  .M   .M
  ..   ..
  --   --
  if !attack_code(a)

# Hane on the second line, to attack and for territory: 11726 moves, 8 % played (1 %), 126 choices, +3
pattern EJ24 opp opp_not_dead territory strategic_attack
  ~O
  M&
  x~
  --

# Push or stretch along a stone on the second line, the usual answer: never seen
pattern EJ25 opp joseki_less_urgent
  XX.O   XX.O
  O.&O   O.&O
  .MOX   .MOX
  ....   ...a
  ----   ----
  do add_antisuji_move(a);

# Push or stretch along a stone on the second line, the usual answer: 3 moves, 0 % played (3 %), 1 choice, 0
pattern EJ26 own joseki_standard
  xOX.
  X&.X
  .M.X
  ....
  ----

# Push or stretch along a stone on the second line, to link up: 226 moves, 24 % played (4 %), 4 choices, +1
pattern EJ27 opp weak_connect
  OX.   OX.
  xO&   xO&
  .M.   .Ma
  ...   ...
  ---   ---
  if moyo(own, a) == opp

# Push or stretch along a stone on the second line, to attack and for territory: 718 moves, 12 % played (1 %), 10 choices, -1
pattern EJ28 own opp_not_dead territory strategic_attack
  xoXo   xoao
  .M&X   .M&X
  ..~x   ..~x
  ----   ----
  if dragon[a].status == ALIVE

# Solid connection on the second line, the usual answer and to defend: 3 moves, 33 % played (3 %), 1 choice, 0
pattern EJ29 own strategic_defense joseki_standard
  X&XX
  .MOX
  ...O
  ----

# Solid connection on the second line, the usual answer: 56 moves, 32 % played (1 %), 25 choices, 0
pattern EJ32 opp joseki_standard
  .o.O~   .o.O~
  ..MOX   ..MOX
  ..O&X   .aO&X
  -----   -----
  do add_antisuji_move(a);

# Solid connection on the second line, the usual answer: 15 moves, 20 % played (1 %), 5 choices, -2
pattern EJ33 opp joseki_less_urgent
  ~x.~
  OO.~
  XOM.
  X&O.
  ----

# Attachment on the third line, the usual answer: 2 moves, 0 % played (0.8 %), 1 choice, 0
pattern EJ34 opp joseki_standard
  |..O...
  |.....O
  |..M&.X
  |......

# Block on the third line, the usual answer: 7 moves, 43 % played (4 %), 7 choices, +2
pattern EJ35 opp joseki_standard
  oO..o
  ~O.O.
  .X&M.
  .....
  .....
  -----

# Block on the third line, the usual answer and to defend: 184 moves, 23 % played (5 %), 33 choices, +6
pattern EJ37 opp strategic_defense joseki_standard
  ...~~
  .O..x
  .M&.x
  .....
  .....
  -----

# Block on the second line, to connect: 2 moves, 0 % played (0.07 %), no choice
pattern EJ39 opp connect
  .OO
  XXO
  O&M
  ...
  ---

# Cut on the second line, the usual answer: 48 moves, 25 % played (5 %), no choice
pattern EJ40 own joseki_minor
  O..
  X&.
  MX.
  ...
  ---

# Block on the third line, to defend and for territory: 142 moves, 4 % played (1 %), 4 choices, +2
pattern EJ41 opp territory strategic_defense
  ~..   ~..
  &M.   &M.
  .O.   .O.
  ..o   ..a
  ---   ---
  if !somewhere(own, 1, 1, a)

# Hane on the third line, the usual answer: 4 moves, 0 % played (0.1 %), no choice
pattern EJ42 opp joseki_minor
  ~x
  &O
  M.
  .~
  .O
  --

# Block on the third line, the usual answer and to defend: 20 moves, 5 % played (0.3 %), 9 choices, +1
pattern EJ43 opp strategic_defense joseki_less_urgent
  ...
  ...
  XX.
  O&M
  OOO
  ...
  ---

# Shoulder hit or peep on the third line, a poor shape: 76797 moves, 0.7 % played (1 %), 109 choices, +4
pattern EJ44 opp shape_value=-3
  ~x
  &~
  xM
  ~.
  ~~
  --

# Bump on the third line, the usual answer and to defend: 1 move, 0 % played (0.4 %), 1 choice, 0
pattern EJ46 opp strategic_defense joseki_standard
  ~&.O   a&.O
  .M.O   .M.O
  XO..   XO..
  ....   ....
  ----   ----
  if somewhere(opp, 1, 1, a)

# Push or stretch along a stone on the second line, the usual answer: 27 moves, 41 % played (1 %), 9 choices, -1
pattern EJ49b own no_safety_check joseki_standard
  ~~XXx
  .M&OX
  ..oX~
  -----

# Push or stretch along a stone on the second line, to defend and a good shape: 809 moves, 13 % played (1 %), 130 choices, +17
pattern EJ50 own strategic_defense no_safety_check shape_value=3
  ooXoo   ooaoo
  xX&M.   xX&M.
  .....   .....
  -----   -----
  if !attack_code(a)

# Cut on the third line, the usual answer and for a framework: never seen
pattern EJ52 opp moyo joseki_less_urgent
  .O.O
  OOM&
  .OX.
  OXX.
  ----

# Cut on the third line, the usual answer and to defend: 14 moves, 36 % played (3 %), 9 choices, +3
pattern EJ53 own strategic_defense joseki_standard
  o&.~
  OXM.
  X.X.
  ....
  ----

# Cut on the third line, the usual answer: 24 moves, 25 % played (5 %), 2 choices, 0
pattern EJ54 opp joseki_less_urgent
  .OM&o
  ..XO.
  .....
  -----

# Hane on the third line, the usual answer: 267 moves, 34 % played (5 %), 26 choices, +5
pattern EJ55 opp joseki_standard
  ~..o
  o.O.
  .M&.
  x..~
  ....
  ----

# Hane on the third line, the usual answer: 14 moves, 21 % played (3 %), 4 choices, -1
pattern EJ56 opp joseki_standard
  ~~O   abO
  .Xo   .Xo
  &OO   &OO
  M..   M..
  ...   ...
  ...   ...
  ---   ---
  if somewhere(opp, 1, 2, a, b)

# Hane on the third line, to defend and for territory: 465 moves, 22 % played (5 %), 2 choices, +1
pattern EJ57 opp territory strategic_defense
  .O.~
  .&M.
  ....
  ....
  ----

# Hane on the third line, to defend and for territory: 301 moves, 15 % played (3 %), 5 choices, 0
pattern EJ58 opp territory strategic_defense
  .OX   .OX
  M&O   M&O
  ...   ...
  ...   .a.
  ---   ---
  if moyo(own, a) == opp

# Hane on the first line, to attack and for territory: 223 moves, 24 % played (1 %), 18 choices, +2
pattern EJ62b own territory strategic_attack followup_value=8
  ~&X
  MXO
  ---

# Stretch on the fourth line, to attack and for territory: 120 moves, 3 % played (1 %), 5 choices, 0
pattern EJ63 opp territory strategic_attack followup_value=8
  Ox   Ox
  M.   M.
  ..   a.
  &.   &.
  xx   xx
  --   --
  if moyo(own, a) == opp

# Hane on the third line, to attack and for a framework: 1884 moves, 8 % played (2 %), 17 choices, -1
pattern EJ64 opp moyo strategic_attack
  x~.
  oM&
  .xO
  ..o
  ---

# Knight's approach on the third line, the usual answer and for a framework: 1 move, 0 % played (3 %), 1 choice, 0
pattern EJ65 own moyo joseki_standard
  ..Xx.X   ..Xa.X
  o..~..   o..~..
  .M..&.   .M..&.
  ......   ......
  ......   ......
  ------   ------
  if somewhere(opp, 1, 1, a)

# Push or stretch along a stone on the third line, the usual answer and for a framework: 129 moves, 19 % played (3 %), 29 choices, -4
pattern EJ66 own moyo joseki_standard
  .X&X   .X&X
  x.M~   x.M~
  ..x~   ..x~
  ....   ...a
  ----   ----
  if area(own, a) != own

# Push or stretch along a stone on the third line, to defend and for a framework: 723 moves, 11 % played (3 %), 5 choices, 0
pattern EJ67 own moyo strategic_defense
  o.X~   o.X~
  .M&X   .MaX
  ...~   ...~
  ....   ....
  ----   ----
  if dragon[a].status != DEAD

# Solid connection on the third line, the usual answer and to defend: never seen
pattern EJ68 opp strategic_defense joseki_standard
  XOXO
  &MXO
  OOO.
  ....
  ----

# Solid connection on the third line, the usual answer: never seen
pattern EJ69 own joseki_less_urgent
  OX.
  .O.
  X&M
  .XO
  X.X
  ---

# Attachment on the fourth line, to defend and for territory: 40 moves, 35 % played (7 %), 16 choices, +13
pattern EJ71 opp territory strategic_defense
  o.O..
  .....
  ...M&
  .....
  .....
  .....
  -----

# Attachment on the fourth line, the usual answer and to defend: 26 moves, 35 % played (3 %), 2 choices, 0
pattern EJ72 own strategic_defense joseki_standard
  X....
  .....
  .&.M.
  ...X.
  .....
  .....
  -----

# Hane on the fourth line, the usual answer: 4 moves, 0 % played (0.3 %), 3 choices, -1
pattern EJ73 opp joseki_minor
  .O
  M.
  &O
  OO
  O.
  --

# Block on the fourth line, the usual answer: 14 moves, 64 % played (4 %), 11 choices, +7
pattern EJ74 own joseki_standard
  ..OXX   ..OXX
  ...&o   ...&o
  ...MX   ...MX
  .....   .....
  .....   .a...
  .....   .....
  -----   -----
  do add_antisuji_move(a);

# Block on the fourth line, the usual answer: 50 moves, 54 % played (6 %), 6 choices, -1
pattern EJ75 own own_not_dead joseki_standard
  ~.~..   d.a..
  .oo..   .oo..
  .XM.~   .XM.b
  .X&.~   .X&.c
  .....   .....
  .....   .....
  -----   -----
  if !somewhere(opp, 1, 4, a, b, c, d)

# Block on the fourth line, the usual answer: 1 move, 0 % played (0.3 %), no choice
pattern EJ76 opp joseki_less_urgent
  O...
  ..O.
  X&M.
  ....
  ....
  ....
  ----

# Cut on the fourth line, the usual answer and to defend: 15 moves, 13 % played (4 %), 7 choices, -1
pattern EJ77 opp strategic_defense joseki_standard
  ..M&o
  O.XO.
  ....~
  .....
  -----

# Diagonal move on the fourth line, the usual answer and to defend: 13 moves, 8 % played (1 %), no choice
pattern EJ78 opp strategic_defense joseki_less_urgent
  ........
  ..&.....
  ........
  ..M.....
  ...O....
  ........
  ........
  --------

# Diagonal move on the fourth line, for territory: 82 moves, 2 % played (2 %), no choice
pattern EJ79 opp territory
  ~M.O   ~M.O
  ..O&   ..a&
  ..X.   ..X.
  ...~   ...~
  ----   ----
  if dragon_weak(a)

# Hane on the fourth line, to defend: 14 moves, 86 % played (7 %), no choice
pattern EJ80 opp strategic_defense
  O....   O....
  .....   .....
  .X.&M   .X.&M
  ...O.   ...Oa
  .....   .....
  .....   .....
  -----   -----
  do add_antisuji_move(a);

# Hane on the fourth line, the usual answer and to defend: 79 moves, 37 % played (6 %), 2 choices, 0
pattern EJ81c opp strategic_defense joseki_less_urgent
  ..x   ..a
  .&O   .&O
  .M.   .M.
  ...   ...
  ...   ...
  ...   ...
  ---   ---
  if somewhere(opp, 1, 1, a)

# Push or stretch along a stone on the fourth line, to defend and for territory: 106 moves, 27 % played (3 %), 5 choices, -1
pattern EJ84 own territory strategic_defense reverse_followup_value=10
  oxxx
  X.M.
  .X&.
  ....
  ....
  ----

# Hane on the fourth line, the usual answer: 20 moves, 30 % played (1 %), 5 choices, -1
pattern EJ85 own joseki_standard
  xMXXXx
  ..&O.x
  ......
  ......
  ------

# Hane on the fourth line, the usual answer: 98 moves, 39 % played (6 %), 13 choices, +2
pattern EJ86 own joseki_standard
  |.o.MX.xx   |.o.MX.ab
  |....&X.x   |....&X.c
  if !somewhere(opp, 1, 3, a, b, c)

# One-point jump on the fourth line, the usual answer: 8 moves, 38 % played (2 %), no choice
pattern EJ87 opp own_not_dead joseki_standard
  x.XOO   x.XOO
  ..&..   ..&.a
  ...M.   ...M.
  .....   .....
  .....   .....
  .....   .....
  -----   -----
  do add_antisuji_move(a);

# One-point jump on the fourth line, to defend and for territory: 42 moves, 14 % played (4 %), 4 choices, +1
pattern EJ88 opp territory strategic_defense
  O....   O....
  O.M..   a.M..
  X&...   X&...
  .....   .....
  .....   .....
  -----   -----
  if !attack_code(a)

# Push or stretch along a stone on the fourth line, the usual answer: 4 moves, 50 % played (5 %), 1 choice, 0
pattern EJ89 own joseki_standard
  ......|
  .M&O..|
  X.XX..|
  ......|
  ......|
  ------+

# Push or stretch along a stone on the fourth line, the usual answer: never seen
pattern EJ90 own joseki_standard
  |...M...
  |..X&X..
  |..XO.XO

# Push or stretch along a stone on the fourth line, the usual answer: 61 moves, 23 % played (4 %), 3 choices, +1
pattern EJ91 own own_not_dead joseki_less_urgent
  .....
  ..M&.
  ...XX
  .....
  .....
  -----

# Solid connection on the fourth line, the usual answer: 1 move, 0 % played (0.3 %), 1 choice, 0
pattern EJ93 own joseki_standard
  X.
  OX
  &O
  MO
  OX
  XX
  .X
  --

# Solid connection on the fourth line, the usual answer: 62 moves, 34 % played (5 %), 4 choices, +1
pattern EJ94 opp joseki_less_urgent
  .Ox
  &M.
  .O.
  ...
  ...
  ---

# Solid connection on the fourth line, the usual answer and to defend: 11 moves, 0 % played (0.8 %), 6 choices, -1
pattern EJ95 own strategic_defense joseki_less_urgent
  XX
  Xo
  &M
  XO
  XO
  xx
  --

# Solid connection on the fourth line, to connect: 2265 moves, 3 % played (0.9 %), no choice
pattern EJ97 own connect
  M&
  OX
  XX
  ..
  --

# Two-point approach on the fourth line, the usual answer: 5 moves, 60 % played (2 %), no choice
pattern EJ98 own joseki_standard
  .....&X   .....&X
  ..M..XX   ..M.aXX
  .......   .......
  .......   .......
  .......   .......
  -------   -------
  do add_replacement_move(a, M, own);

# Diagonal move on the fifth line, the usual answer: 1 move, 100 % played (5 %), no choice
pattern EJ100 opp own_not_dead joseki_standard
  O.M
  OO.
  &O.
  OO.
  XO.
  ---

# Hane on the fifth line, the usual answer: 2 moves, 50 % played (0.6 %), 1 choice, -1
pattern EJ101 opp joseki_standard
  ...
  ...
  .O.
  M&O
  .XO
  .OX
  .X.
  ...
  ---
