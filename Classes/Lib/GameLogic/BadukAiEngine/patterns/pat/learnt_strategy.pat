# Learnt by learn_shapes (Tools/shapes/), which writes this file anew, from the games that Tools/README.md names.
# A line tells what the move is, what the pattern finds it good or bad for, and how often strong players choose it
# where the generator accepts the pattern.
db pat

# Block, to attack: 15 %
pattern CS2 opp own_not_dead opp_not_dead strategic_attack
  O.x   a.x
  &M.   &M.
  ~Oo   ~bo
  if !play_connect_n(opp, 1, 1, M, a, b)

# Block, to attack: 12 %
pattern CS3 own own_not_dead opp_not_dead strategic_attack
  x.o~x
  x.&.~
  xXM.x
  ..o.x

# Block, to attack and to defend: 11 %
pattern CS4 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~X.
  &M.
  X.x

# Block, to defend: 8 %
pattern CS5 own own_not_dead opp_not_dead strategic_defense
  X~.
  &Mo
  ~Xo

# Block, to attack and to defend: 6 %
pattern CS7 own own_not_dead opp_not_dead strategic_attack strategic_defense
  .MX
  .&O
  .OX
  OXX

# Hane, to attack and to defend: 27 %
pattern CS8 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xo.ox
  ..M..
  ~O&O~

# Hane, to defend: 24 %
pattern CS10 own own_not_dead opp_not_dead strategic_defense
  xMx
  &XO
  xX~

# Hane, to attack and to defend: 19 %
pattern CS12 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xOx.
  .&M.
  ....
  xx.x

# Hane, to attack: 17 %
pattern CS13 opp own_not_dead opp_not_dead strategic_attack
  x~.
  ..M
  .O&
  xx.

# Hane, to defend: 17 %
pattern CS14 opp own_not_dead opp_not_dead strategic_defense
  xO.o   xO.o
  .&M.   .aM.
  ~..o   ~..o
  oooo   oooo
  if !dragon_weak(a)

# Hane, to attack and to defend: 16 %
pattern CS15 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  x.O
  .M&
  ..o
  xO~

# Hane, to defend: 14 %
pattern CS18 own own_not_dead opp_not_dead strategic_defense
  x.
  .M
  &X
  X.

# Hane, to attack and to defend: 13 %
pattern CS19 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  o&O
  .Mx
  o..
  ...

# Hane, to attack and to defend: 10 %
pattern CS20a own own_not_dead opp_not_dead strategic_attack strategic_defense
  x.x.
  o.MX
  oX.&

# Hane, to attack and to defend: 10 %
pattern CS20b opp own_not_dead opp_not_dead strategic_attack strategic_defense
  .&O~
  .M.o
  ~..o
  x..O

# Push or stretch along a stone, to attack and to defend: 45 %
pattern CS22 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ....
  .MOX
  O.&.

# Push or stretch along a stone, to attack and to defend: 26 %
pattern CS23 own own_not_dead opp_not_dead strategic_attack strategic_defense
  o...
  .&X.
  .M.X
  ....

# Push or stretch along a stone, to attack and to defend: 21 %
pattern CS24 own own_not_dead opp_not_dead strategic_attack strategic_defense no_safety_check
  .....
  ....X
  ..M..
  .X&.o

# Push or stretch along a stone, to attack and to defend: 18 %
pattern CS25 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o.X.
  .M&X
  x..~

# Push through, to attack and to defend: 5 %
pattern CS26 own own_not_dead opp_not_dead strategic_attack strategic_defense
  .OX.
  .&M.
  xXX.

# Hane on the second line, to defend: 10 %
pattern ES2 own opp_not_dead strategic_defense
  &x
  XM
  ~~
  --
