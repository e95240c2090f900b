# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Block on the first line: 43 %
pattern EJ2 own strategic_defense joseki_less_urgent
  xO&x
  XXM.
  ----

# Block on the first line: 42 %
pattern EJ2b own joseki_less_urgent
  ~O.
  XO&
  XXM
  ---

# Block on the first line: 41 %
pattern EJ3 opp strategic_defense joseki_standard
  .O.
  OOO
  OXO
  M&X
  ---

# Block on the first line: 32 %
pattern EJ6 own own_not_dead joseki_standard
  XOOXX
  XO&OX
  .XMOX
  -----

# Bump on the first line: 89 %
pattern EJ7b opp strategic_defense joseki_standard
  O.OX
  OM&O
  ----

# Hane on the first line: 59 %
pattern EJ8 own moyo joseki_standard
  XO..
  X&..
  .XM.
  ----

# Hane on the first line: 49 %
pattern EJ9 opp own_not_dead joseki_standard
  ~Ox
  XO.
  .&M
  ---

# Hane on the first line: 48 %
pattern EJ15 own joseki_standard
  ~Xo
  Xo.
  &XO
  .M.
  ---

# Hane on the first line: 39 %
pattern EJ17 own joseki_less_urgent
  ~XO.X
  X.X&~
  ..M..
  -----

# Hane on the first line: 34 %
pattern EJ18 own strategic_defense joseki_less_urgent
  .&X
  MXx
  ---

# Hane on the first line: 32 %
pattern EJ19 opp joseki_standard
  O..~OX~   O..aOXb
  ...M&..   ...M&..
  -------   -------
  if !somewhere(opp, 1, 2, a, b)

# Hane on the first line: 32 %
pattern EJ20 opp joseki_standard
  xoX.
  .O&O
  ..M.
  ----

# Hane on the first line: 28 %
pattern EJ21 opp joseki_standard
  x~~Oo.   x~~Oo.
  xxx&M.   xxxaM.
  ------   ------
  if dragon[a].status == ALIVE

# Hane on the first line: 25 %
pattern EJ22 opp joseki_standard
  .~~   .cb
  OO~   OOa
  X&M   X&M
  ---   ---
  if !somewhere(opp, 1, 3, a, b, c)

# Hane on the first line: 3 %
pattern EJ23 opp strategic_defense joseki_less_urgent
  xOOO
  O&.O
  .M.O
  ----

# Push or stretch along a stone on the first line: 55 %
pattern EJ24 own joseki_standard
  ~XXo~
  XO&Mo
  -----

# Solid connection on the first line: 55 %
pattern EJ25 own strategic_defense joseki_standard
  ~&XXx
  .MOXx
  -----

# Solid connection on the first line: 47 %
pattern EJ26 opp joseki_standard
  ~~x~   cbxd
  ~O&x   aO&x
  .MOX   .MOX
  ----   ----
  if somewhere(own, 1, 4, a, b, c, d)

# Solid connection on the first line: 32 %
pattern EJ27 own moyo joseki_less_urgent
  XXX~
  OX.X
  .&X.
  OMX.
  ----

# Block on the second line: 48 %
pattern EJ28 own strategic_defense joseki_standard
  ~..X.
  XO.X~
  o.&M~
  .....
  -----

# Block on the second line: 30 %
pattern EJ29 opp strategic_defense joseki_standard
  X.O
  OO.
  OXO
  X&M
  ...
  ---

# Block on the second line: 27 %
pattern EJ32 opp strategic_defense joseki_less_urgent
  ...O
  ...O
  .&.O
  .MOX
  ....
  ----

# Diagonal move on the second line: 27 %
pattern EJ33 own joseki_standard
  ..X.
  XXO.
  .&..
  ..M.
  ....
  ----

# Hane on the second line: 58 %
pattern EJ34 own own_not_dead weak_connect
  oXX   oXX
  &XO   &XO
  .M.   .M.
  ...   ..a
  ---   ---
  do add_antisuji_move(a);

# Hane on the second line: 42 %
pattern EJ35 own joseki_standard
  |..X&ox
  |...XM.
  |......
  +------

# Hane on the second line: 38 %
pattern EJ37 opp strategic_defense joseki_standard
  ~xo~   ~xo~
  x.OX   xaOX
  oM&O   oM&O
  ...x   ...x
  ----   ----
  if moyo(own, a) != own && play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the second line: 36 %
pattern EJ39 own joseki_less_urgent
  XXo.   XXo.
  O&X.   O&X.
  ..M.   ..M.
  .~..   a~..
  ----   ----
  do add_replacement_move(a, M, own);

# Solid connection on the first line: 37 %
pattern EJ40 opp joseki_minor
  o.O.O&.x
  o..oMOX.
  --------

# Hane on the second line: 33 %
pattern EJ41 own joseki_standard
  xXX.~
  .OoX&
  ..oM.
  .....
  -----

# Cut on the first line: 24 %
pattern EJ42 own joseki_minor
  xX
  XO
  X&
  MX
  --

# Hane on the second line: 31 %
pattern EJ43 own joseki_less_urgent
  ~.~....   ~.~....
  ~...X..   ~...X..
  o..X&..   o..X&..
  ...M...   ...Ma..
  .......   .......
  -------   -------
  do add_replacement_move(a, M, own);

# Shoulder hit or peep on the third line, poor here: 1 %
pattern EJ44 opp shape_value=-3
  ~x
  &~
  xM
  ~.
  ~~
  --

# Hane on the second line: 13 %
pattern EJ46 opp territory strategic_defense
  ..   ..
  O&   a&
  .M   .M
  ..   ..
  --   --
  if !attack_code(a)

# Push or stretch along a stone on the second line: 44 %
pattern EJ49b own no_safety_check joseki_standard
  ~~XXx
  .M&OX
  ..oX~
  -----

# Push or stretch along a stone on the second line: 11 %
pattern EJ50 own strategic_defense no_safety_check shape_value=3
  ooXoo   ooaoo
  xX&M.   xX&M.
  .....   .....
  -----   -----
  if !attack_code(a)

# Hane on the second line: 9 %
pattern EJ52 opp opp_not_dead territory strategic_attack
  ~O
  M&
  x~
  --

# Push or stretch along a stone on the second line: 79 %
pattern EJ53 opp joseki_less_urgent
  XX.O   XX.O
  O.&O   O.&O
  .MOX   .MOX
  ....   ...a
  ----   ----
  do add_antisuji_move(a);

# Push or stretch along a stone on the second line: 19 %
pattern EJ54 opp weak_connect
  OX.   OX.
  xO&   xO&
  .M.   .Ma
  ...   ...
  ---   ---
  if moyo(own, a) == opp

# Push or stretch along a stone on the second line: 10 %
pattern EJ55 own opp_not_dead territory strategic_attack
  xoXo   xoao
  .M&X   .M&X
  ..~x   ..~x
  ----   ----
  if dragon[a].status == ALIVE

# Solid connection on the second line: 30 %
pattern EJ56 opp joseki_standard
  .o.O~   .o.O~
  ..MOX   ..MOX
  ..O&X   .aO&X
  -----   -----
  do add_antisuji_move(a);

# Solid connection on the second line: 25 %
pattern EJ57 opp joseki_less_urgent
  ~x.~
  OO.~
  XOM.
  X&O.
  ----

# Block on the third line: 44 %
pattern EJ58 opp joseki_standard
  oO..o
  ~O.O.
  .X&M.
  .....
  .....
  -----

# Hane on the first line: 28 %
pattern EJ62b opp territory strategic_attack followup_value=8
  ~OX
  M&O
  ---

# Stretch on the fourth line: 2 %
pattern EJ63 opp territory strategic_attack followup_value=8
  Ox   Ox
  M.   M.
  ..   a.
  &.   &.
  xx   xx
  --   --
  if moyo(own, a) == opp

# Block on the third line: 28 %
pattern EJ64 opp strategic_defense joseki_standard
  ...~~
  .O..x
  .M&.x
  .....
  .....
  -----

# Block on the third line: 5 %
pattern EJ65 opp connect
  O.
  XO
  &M
  ..
  ..
  --

# Block on the third line: 4 %
pattern EJ66 opp territory strategic_defense
  ~..   ~..
  &M.   &M.
  .O.   .O.
  ..o   ..a
  ---   ---
  if !somewhere(own, 1, 1, a)

# Bump on the third line: 33 %
pattern EJ67 opp strategic_defense joseki_standard
  ~&.O   a&.O
  .M.O   .M.O
  XO..   XO..
  ....   ....
  ----   ----
  if somewhere(opp, 1, 1, a)

# Cut on the third line: 53 %
pattern EJ68 opp moyo joseki_less_urgent
  .O.O
  OOM&
  .OX.
  OXX.
  ----

# Cut on the third line: 36 %
pattern EJ69 own strategic_defense joseki_standard
  o&.~
  OXM.
  X.X.
  ....
  ----

# Cut on the third line: 31 %
pattern EJ71 opp joseki_less_urgent
  .OM&o
  ..XO.
  .....
  -----

# Hane on the third line: 37 %
pattern EJ72 opp joseki_standard
  ~..o
  o.O.
  .M&.
  x..~
  ....
  ----

# Cut on the second line: 33 %
pattern EJ73 opp joseki_minor
  O..
  &O.
  MX.
  ...
  ---

# Hane on the third line: 31 %
pattern EJ74 opp joseki_standard
  ~~O   abO
  .Xo   .Xo
  &OO   &OO
  M..   M..
  ...   ...
  ...   ...
  ---   ---
  if somewhere(opp, 1, 2, a, b)

# Hane on the third line: 25 %
pattern EJ75 opp territory strategic_defense
  .O.~
  .&M.
  ....
  ....
  ----

# Hane on the third line: 15 %
pattern EJ76 opp territory strategic_defense
  .OX   .OX
  M&O   M&O
  ...   ...
  ...   .a.
  ---   ---
  if moyo(own, a) == opp

# Hane on the third line: 10 %
pattern EJ77 opp moyo strategic_attack
  x~.
  oM&
  .xO
  ..o
  ---

# Push or stretch along a stone on the third line: 28 %
pattern EJ78 own moyo joseki_standard
  .X&X   .X&X
  x.M~   x.M~
  ..x~   ..x~
  ....   ...a
  ----   ----
  if area(own, a) != own

# Push or stretch along a stone on the third line: 12 %
pattern EJ79 own moyo strategic_defense
  o.X~   o.a~
  .M&X   .M&X
  ...~   ...~
  ....   ....
  ----   ----
  if !attack_code(a)

# Attachment on the fourth line: 33 %
pattern EJ80 opp territory strategic_defense
  o.O..
  .....
  ...M&
  .....
  .....
  .....
  -----

# Attachment on the fourth line: 33 %
pattern EJ81c own strategic_defense joseki_standard
  X....
  .....
  .&.M.
  ...X.
  .....
  .....
  -----

# Push or stretch along a stone on the fourth line: 30 %
pattern EJ84 own territory strategic_defense reverse_followup_value=10
  oxxx
  X.M.
  .X&.
  ....
  ....
  ----

# Block on the fourth line: 58 %
pattern EJ85 own joseki_standard
  |......   |......
  |......   |.a....
  |.....O   |.....O
  |...M&X   |...M&X
  |...XoX   |...XoX
  do add_antisuji_move(a);

# Block on the fourth line: 48 %
pattern EJ86 own own_not_dead joseki_standard
  ~.~..   d.a..
  .oo..   .oo..
  .XM.~   .XM.b
  .X&.~   .X&.c
  .....   .....
  .....   .....
  -----   -----
  if !somewhere(opp, 1, 4, a, b, c, d)

# Diagonal move on the fourth line: 2 %
pattern EJ87 opp territory
  ~M.O   ~M.O
  ..O&   ..a&
  ..X.   ..X.
  ...~   ...~
  ----   ----
  if dragon_weak(a)

# Hane on the fourth line: 83 %
pattern EJ88 opp strategic_defense
  O....   O....
  .....   .....
  .X.&M   .X.&M
  ...O.   ...Oa
  .....   .....
  .....   .....
  -----   -----
  do add_antisuji_move(a);

# Hane on the fourth line: 32 %
pattern EJ89 opp strategic_defense joseki_less_urgent
  ..x   ..a
  .&O   .&O
  .M.   .M.
  ...   ...
  ...   ...
  ...   ...
  ---   ---
  if somewhere(opp, 1, 1, a)

# Hane on the fourth line: 32 %
pattern EJ90 own joseki_standard
  |...x
  |...M
  |..&X
  |..OX
  |...X
  |..xx

# One-point jump on the fourth line: 34 %
pattern EJ91 opp own_not_dead joseki_standard
  x.XOO   x.XOO
  ..&..   ..&.a
  ...M.   ...M.
  .....   .....
  .....   .....
  .....   .....
  -----   -----
  do add_antisuji_move(a);

# One-point jump on the fourth line: 14 %
pattern EJ93 opp territory strategic_defense
  O....
  O.M..
  X&...
  .....
  .....
  -----

# Push or stretch along a stone on the fourth line: 65 %
pattern EJ94 own joseki_standard
  ......|
  .M&O..|
  X.XX..|
  ......|
  ......|
  ------+

# Push or stretch along a stone on the fourth line: 28 %
pattern EJ95 own own_not_dead joseki_less_urgent
  .....
  ..M&.
  ...XX
  .....
  .....
  -----

# Solid connection on the fourth line: 67 %
pattern EJ97 own joseki_standard
  X.
  OX
  &O
  MO
  OX
  XX
  .X
  --

# Solid connection on the fourth line: 35 %
pattern EJ98 opp joseki_less_urgent
  .Ox
  &M.
  .O.
  ...
  ...
  ---

# Solid connection on the fourth line: 2 %
pattern EJ100 own connect
  M&
  OX
  XX
  ..
  --

# Two-point approach on the fourth line: 75 %
pattern EJ101 own joseki_standard
  |.....   |.....
  |.....   |.....
  |...M.   |...M.
  |.....   |.....
  |.....   |...a.
  |...X&   |...X&
  |...XX   |...XX
  do add_replacement_move(a, M, own);
