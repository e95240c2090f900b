# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Block, to attack: 1151 moves, 21 % played (2 %), 4 choices, 0
pattern CS2 opp own_not_dead opp_not_dead strategic_attack
  O.x   a.x
  &M.   &M.
  ~Oo   ~bo
  if !play_connect_n(opp, 1, 1, M, a, b)

# Block, to attack: 1898 moves, 12 % played (3 %), 96 choices, +2
pattern CS3 own own_not_dead opp_not_dead strategic_attack
  x.o~x
  x.&.~
  xXM.x
  ..o.x

# Block, to attack and to defend: 1190 moves, 10 % played (2 %), 77 choices, +7
pattern CS4 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~X.
  &M.
  X.x

# Block, to defend: 4373 moves, 8 % played (1 %), 46 choices, +5
pattern CS5 own own_not_dead opp_not_dead strategic_defense
  X~.
  &Mo
  ~Xo

# Block, to attack and to defend: 122 moves, 6 % played (0.9 %), 7 choices, -3
pattern CS7 own own_not_dead opp_not_dead strategic_attack strategic_defense
  .MX
  .&O
  .OX
  OXX

# Hane, to attack and to defend: 314 moves, 24 % played (2 %), 2 choices, +1
pattern CS8 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xo.ox
  ..M..
  ~O&O~

# Hane, to defend: 550 moves, 25 % played (2 %), no choice
pattern CS10 own own_not_dead opp_not_dead strategic_defense
  xMx
  &XO
  xX~

# Hane, to attack and to defend: 3139 moves, 16 % played (3 %), 25 choices, +4
pattern CS12 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xOx.
  .&M.
  ....
  xx.x

# Hane, to attack: 3536 moves, 14 % played (4 %), 34 choices, +1
pattern CS13 opp own_not_dead opp_not_dead strategic_attack
  x~.
  ..M
  .O&
  xx.

# Hane, to defend: 1943 moves, 15 % played (3 %), 13 choices, -3
pattern CS14 opp own_not_dead opp_not_dead strategic_defense
  xO.o   xO.o
  .&M.   .aM.
  ~..o   ~..o
  oooo   oooo
  if !dragon_weak(a)

# Hane, to attack and to defend: 569 moves, 11 % played (2 %), 39 choices, -2
pattern CS15 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  x.O
  .M&
  ..o
  xO~

# Hane, to defend: 4609 moves, 12 % played (2 %), 12 choices, -2
pattern CS18 own own_not_dead opp_not_dead strategic_defense
  x.
  .M
  &X
  X.

# Hane, to attack and to defend: 10460 moves, 10 % played (2 %), 263 choices, +11
pattern CS19 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  o&O
  .Mx
  o..
  ...

# Hane, to attack and to defend: 1401 moves, 6 % played (2 %), 37 choices, -4
pattern CS20a own own_not_dead opp_not_dead strategic_attack strategic_defense
  x.x.
  o.MX
  oX.&

# Hane, to attack and to defend: 496 moves, 7 % played (1 %), 20 choices, -1
pattern CS20b opp own_not_dead opp_not_dead strategic_attack strategic_defense
  .&O~
  .M.o
  ~..o
  x..O

# Push or stretch along a stone, to attack and to defend: 107 moves, 32 % played (2 %), no choice
pattern CS22 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ....
  .MOX
  O.&.

# Push or stretch along a stone, to attack and to defend: 107 moves, 28 % played (3 %), 5 choices, -1
pattern CS23 own own_not_dead opp_not_dead strategic_attack strategic_defense
  o...
  .&X.
  .M.X
  ....

# Push or stretch along a stone, to attack and to defend: 43 moves, 19 % played (3 %), 9 choices, +2
pattern CS24 own own_not_dead opp_not_dead strategic_attack strategic_defense no_safety_check
  .....
  ....X
  ..M..
  .X&.o

# Push or stretch along a stone, to attack and to defend: 1302 moves, 14 % played (4 %), 19 choices, +3
pattern CS25 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o.X.
  .M&X
  x..~

# Push through, to attack and to defend: 222 moves, 3 % played (1 %), 3 choices, 0
pattern CS26 own own_not_dead opp_not_dead strategic_attack strategic_defense
  .OX.
  .&M.
  xXX.

# Hane on the second line, to defend: 8235 moves, 8 % played (1 %), 9 choices, +3
pattern ES2 own opp_not_dead strategic_defense
  &x
  XM
  ~~
  --
