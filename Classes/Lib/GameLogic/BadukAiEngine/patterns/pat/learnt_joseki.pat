# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Block on the first line: 93 %
pattern EJ2 own strategic_defense joseki_standard
  O.OX   O.OX
  OOXX   OOXX
  &X.X   &XaX
  MXX.   MXX.
  ----   ----
  do add_replacement_move(a, M, own);

# Block on the first line: 81 %
pattern EJ2b opp own_not_dead joseki_less_urgent
  ....O&
  O.O.OM
  ------

# Block on the first line: 54 %
pattern EJ3 opp joseki_less_urgent
  OO.&.
  ...MO
  -----

# Block on the first line: 32 %
pattern EJ6 own strategic_defense joseki_less_urgent
  ~oOXx
  ..&OX
  ~.MX~
  -----

# Block on the first line: 28 %
pattern EJ7b own joseki_standard
  oo
  .x
  .X
  XX
  M&
  --

# Block on the first line: 27 %
pattern EJ8 opp joseki_standard
  XO&OO
  ..MO.
  -----

# Block on the first line: 24 %
pattern EJ9 opp joseki_standard
  &OO..~
  MO....
  ------

# Hane on the first line: 33 %
pattern EJ15 own joseki_less_urgent
  ~XO.X
  X.X&~
  ..M..
  -----

# Hane on the first line: 32 %
pattern EJ17 own strategic_defense joseki_less_urgent
  .&X   .aX
  MX~   MX~
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the first line: 31 %
pattern EJ18 own strategic_defense joseki_less_urgent
  O~~   Ocb
  x&~   x&a
  XXM   XXM
  ---   ---
  if somewhere(own, 1, 3, a, b, c)

# Hane on the first line: 30 %
pattern EJ19 opp strategic_defense joseki_standard
  OOOOO&OX   OOOOO&OX
  .....M.o   ....aM.o
  --------   --------
  do add_replacement_move(a, M, own);

# Hane on the first line: 28 %
pattern EJ20 own strategic_defense joseki_standard
  oXXo   aXXb
  &XO.   &XO.
  ~M..   ~M..
  ----   ----
  if somewhere(own, 1, 2, a, b)

# Hane on the first line: 27 %
pattern EJ21 own joseki_standard
  |xx   |xx
  |x~   |x~
  |x~   |x~
  |X&   |a&
  |Mo   |Mo
  |..   |..
  if !dragon_weak(a)

# Push or stretch along a stone on the first line: 25 %
pattern EJ22 own strategic_defense joseki_standard
  xOO..
  XXO..
  X.X&.
  .X.M.
  -----

# Push or stretch along a stone on the first line: under 1 %
pattern EJ23 opp own_not_dead joseki_standard
  X&..O
  OOM..
  -----

# Solid connection on the first line: 89 %
pattern EJ24 own joseki_standard
  ..&X..   ..&X..
  ..MOX.   a.MOX.
  ------   ------
  do add_antisuji_move(a);

# Solid connection on the first line: 68 %
pattern EJ25 opp joseki_standard
  |O&Xo
  |MOOo
  |~.O.
  |.o.o

# Solid connection on the first line: 51 %
pattern EJ26 own joseki_standard
  xXX&~
  XOOMo
  -----

# Solid connection on the first line: 48 %
pattern EJ27 own joseki_standard
  ~~x~   ~~a~
  ~&Xx   ~&Xb
  .MOX   .MOX
  ----   ----
  if somewhere(opp, 1, 2, a, b)

# Solid connection on the first line: 42 %
pattern EJ28 own joseki_less_urgent
  xX&~
  XOM.
  ----

# Solid connection on the first line: 41 %
pattern EJ29 opp moyo joseki_less_urgent
  ~O.O..
  &O.O..
  OMO...
  ------

# Solid connection on the first line: under 1 %
pattern EJ32 own own_not_dead joseki_standard
  &XX
  MOX
  ---

# Block on the second line: 50 %
pattern EJ33 own strategic_defense joseki_less_urgent
  O.X.X
  .&.X.
  XM...
  .....
  -----

# Block on the second line: 20 %
pattern EJ34 opp moyo strategic_attack
  O&x
  .MO
  ...
  ---

# Diagonal attachment on the second line: 1 %
pattern EJ35 own territory strategic_defense
  ..&xX
  ...MX
  ....x
  -----

# Hane on the second line: 35 %
pattern EJ37 own moyo joseki_standard
  X..~   X..a
  ....   ....
  &X..   &X..
  .M..   .M..
  ....   ....
  ----   ----
  if !somewhere(opp, 1, 1, a)

# Hane on the second line: 35 %
pattern EJ39 own joseki_standard
  xo&X..|
  .MX...|
  ......|
  ------+

# Solid connection on the first line: 34 %
pattern EJ40 opp joseki_minor
  o.O.O&.x   o.O.O&.a
  o..oMOX.   o..oMOX.
  --------   --------
  if !somewhere(opp, 1, 1, a)

# Hane on the second line: 33 %
pattern EJ41 opp joseki_standard
  .&O~.   .&O~.
  .M.ox   .M.ox
  ....O   ...aO
  -----   -----
  do add_antisuji_move(a);

# Cut on the first line: 21 %
pattern EJ42 own joseki_minor
  xX
  XO
  X&
  MX
  --

# Hane on the second line: 31 %
pattern EJ43 own strategic_defense joseki_standard
  X~~o
  X&o.
  .XM.
  ....
  ----

# One-point jump on the fourth line, poor here: 1 %
pattern EJ44 own shape_value=-3
  &x
  .o
  M~
  ..
  ..
  ..
  --

# Hane on the second line: 24 %
pattern EJ46 opp strategic_defense joseki_standard
  ooo
  xOx
  oOX
  M&O
  ..x
  ---

# Solid connection on the first line: 73 %
pattern EJ49b opp no_safety_check joseki_standard
  OO.O
  .OOO
  OM&X
  ----

# Hane on the fourth line: 11 %
pattern EJ50 opp strategic_defense no_safety_check shape_value=3
  OO
  ..
  &M
  O.
  ..
  ..
  --

# Hane on the second line: 9 %
pattern EJ52 own opp_not_dead territory strategic_attack
  ~&   ~a
  MX   MX
  x.   x.
  --   --
  if !attack_code(a)

# Hane on the second line: 8 %
pattern EJ53 opp moyo strategic_defense
  O~   O~
  &M   aM
  ~~   ~~
  --   --
  if dragon[a].status != DEAD

# Hane on the second line: 7 %
pattern EJ54 opp own_not_dead weak_connect
  O&Oo.   OaOo.
  .M...   .M...
  .....   .....
  -----   -----
  if !attack_code(a)

# One-point jump on the second line: 28 %
pattern EJ55 opp joseki_standard
  ...OOx
  ..&..x
  ...M..
  ......
  ------

# Push or stretch along a stone on the second line: 37 %
pattern EJ56 own moyo joseki_less_urgent
  XX.O.
  .&M.X
  .....
  -----

# Push or stretch along a stone on the second line: 18 %
pattern EJ57 opp weak_connect
  OX.
  xO&
  .M.
  ...
  ---
  if moyo(own, M) == opp

# Solid connection on the second line: 69 %
pattern EJ58 opp joseki_less_urgent
  OM.
  &OX
  ---

# Block on the third line: 10 %
pattern EJ62b opp territory strategic_attack followup_value=8
  ~xo   ~xo
  .&o   .&o
  OM.   OM.
  ~..   ~..
  ...   ..a
  ---   ---
  if area(own, a) != opp

# Hane on the first line: 3 %
pattern EJ63 opp territory strategic_attack followup_value=8
  ooO   ooO
  oO&   oOa
  o~M   o~M
  ---   ---
  if dragon[a].status != DEAD

# Solid connection on the second line: 29 %
pattern EJ64 opp strategic_defense joseki_standard
  .oOoXx   .oOoXx
  ...O&.   ..aO&.
  ...MOX   ...MOX
  ......   ......
  ------   ------
  do add_antisuji_move(a);

# Solid connection on the second line: 29 %
pattern EJ65 own joseki_standard
  X~~
  ~X&
  ~OM
  ~X.
  ---

# Solid connection on the second line: 27 %
pattern EJ66 own joseki_standard
  ~x~.o~
  ...M&X
  ...OXX
  ------

# Solid connection on the second line: 7 %
pattern EJ67 opp opp_not_dead territory strategic_attack
  X&~
  OMO
  ...
  ---

# Block on the third line: 32 %
pattern EJ68 opp joseki_standard
  |~~X   |~~X
  |.OO   |.OO
  |.OX   |aOX
  |.M&   |.M&
  |.~.   |.~.
  |...   |...
  +---   +---
  do add_antisuji_move(a);

# Block on the third line: 30 %
pattern EJ69 opp own_not_dead joseki_standard
  o.O...   a.O...
  .&M.x.   .&M.x.
  .....~   .....~
  ......   ......
  ------   ------
  if !somewhere(own, 1, 1, a)

# Block on the third line: 29 %
pattern EJ71 opp strategic_defense joseki_standard
  ...~~
  .O..x
  .M&.x
  .....
  .....
  -----

# Block on the third line: 5 %
pattern EJ72 opp connect
  O.
  XO
  &M
  ..
  ..
  --

# Hane on the second line: 21 %
pattern EJ73 opp joseki_minor
  XO   XO
  OO   OO
  XO   XO
  O.   O.
  &M   &M
  ..   .a
  --   --
  do add_antisuji_move(a);

# Clamp on the third line: 41 %
pattern EJ74 own joseki_standard
  oxo
  .Mo
  ~X~
  .&X
  ---

# Hane on the third line: 36 %
pattern EJ75 opp territory strategic_defense
  .O..
  .&M.
  ....
  ....
  ----

# Hane on the third line: 35 %
pattern EJ76 opp moyo joseki_standard
  oOx   oOx
  M&X   M&X
  xO.   xOa
  ...   ...
  ---   ---
  if moyo(own, a) == opp

# Hane on the third line: 32 %
pattern EJ77 own strategic_defense joseki_standard
  X..X.   X..X.
  OXM..   OXM..
  x&...   x&a..
  .....   .....
  -----   -----
  do add_antisuji_move(a);

# Hane on the third line: 30 %
pattern EJ78 own own_not_dead joseki_standard
  X.   X.
  x~   a~
  X&   X&
  M.   M.
  ..   ..
  ..   ..
  --   --
  if !somewhere(opp, 1, 1, a)

# Hane on the third line: 30 %
pattern EJ79 opp joseki_less_urgent
  ~xooox
  ~xO.o~
  xx&M.~
  x.....
  ......
  ------

# Hane on the third line: 17 %
pattern EJ80 opp territory strategic_defense
  .OX
  M&O
  ...
  ...
  ---

# Push or stretch along a stone on the third line: 37 %
pattern EJ81c opp joseki_standard
  OOX
  .&O
  ..M
  .O.
  ...
  ---

# Block on the fourth line: 13 %
pattern EJ84 opp territory strategic_defense reverse_followup_value=10
  O~   a~
  M&   M&
  xO   xO
  o.   o.
  ~o   ~o
  --   --
  if !attack_code(a) && moyo(own, M) != own

# Push or stretch along a stone on the third line: 5 %
pattern EJ85 opp territory strategic_defense
  xM.
  .O&
  ...
  ---

# Solid connection on the third line: 34 %
pattern EJ86 opp strategic_defense joseki_standard
  .X.~   .X.~
  xO&x   xO&x
  .MOO   .MOO
  x..o   xa.o
  ....   ....
  ----   ----
  if moyo(own, a) != own

# Attachment on the fourth line: 37 %
pattern EJ87 opp territory strategic_defense
  ...o
  .O..
  ....
  ..M&
  ....
  ....
  ....
  ----

# Attachment on the fourth line: 22 %
pattern EJ88 own strategic_defense
  X...
  ....
  .&.M
  ...X
  ....
  ....
  ----

# Block on the fourth line: 32 %
pattern EJ89 opp joseki_standard
  ..Xx
  .&OX
  .MO.
  ...O
  ....
  ....
  ----

# Cut on the fourth line: 63 %
pattern EJ90 opp territory strategic_defense
  ~O.
  .M&
  .XO
  ...
  ...
  ---

# Cut on the fourth line: 34 %
pattern EJ91 own joseki_less_urgent
  XXO
  X&O
  XMO
  .XX
  XXO
  XOO
  ---

# Hane on the fourth line: 65 %
pattern EJ93 opp joseki_standard
  XO.
  XO.
  x&M
  ~Oo
  ~..
  ...
  ---

# Push or stretch along a stone on the fourth line: 46 %
pattern EJ94 own strategic_defense joseki_less_urgent
  Xoo~   Xab~
  &M..   &M..
  X...   X...
  ...~   ...~
  ....   ....
  ----   ----
  if somewhere(own, 1, 2, a, b)

# Push or stretch along a stone on the fourth line: 17 %
pattern EJ95 own territory
  ~X
  M&
  .X
  ..
  ..
  --

# Solid connection on the fourth line: 2 %
pattern EJ97 own connect
  M&
  OX
  XX
  ..
  --

# Tiger's mouth on the fourth line: 35 %
pattern EJ98 opp joseki_less_urgent
  O&O.
  XO.M
  XOO.
  XXO.
  ..X.
  ----

# Solid connection on the fifth line: 56 %
pattern EJ100 opp joseki_less_urgent
  &OO   &OO
  MOo   MOo
  O..   O..
  .~O   a~O
  ..o   ..o
  ...   ...
  ---   ---
  do add_replacement_move(a, M, own);

# Solid connection on the fifth line: 53 %
pattern EJ101 own joseki_standard
  |X.XO.X
  |.XXXOX
  |..XOM&
