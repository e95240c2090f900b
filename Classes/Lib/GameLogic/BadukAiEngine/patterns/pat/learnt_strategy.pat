# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# about how often they play the move when the shape is on the board.
db pat

# Block: 15 %
pattern CS2 opp own_not_dead opp_not_dead strategic_attack
  O.x   a.x
  &M.   &M.
  ~Oo   ~bo
  if !play_connect_n(opp, 1, 1, M, a, b)

# Block: 12 %
pattern CS3 own own_not_dead opp_not_dead strategic_attack
  x.o~x
  x.&.~
  xXM.x
  ..o.x

# Block: 11 %
pattern CS4 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~X.
  &M.
  X.x

# Block: 8 %
pattern CS5 own own_not_dead opp_not_dead strategic_defense
  X~.
  &Mo
  ~Xo

# Block: 6 %
pattern CS7 own own_not_dead opp_not_dead strategic_attack strategic_defense
  .MX
  .&O
  .OX
  OXX

# Hane: 27 %
pattern CS8 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xo.ox
  ..M..
  ~O&O~

# Hane: 24 %
pattern CS10 own own_not_dead opp_not_dead strategic_defense
  xMx
  &XO
  xX~

# Hane: 19 %
pattern CS12 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xOx.
  .&M.
  ....
  xx.x

# Hane: 17 %
pattern CS13 opp own_not_dead opp_not_dead strategic_attack
  x~.
  ..M
  .O&
  xx.

# Hane: 17 %
pattern CS14 opp own_not_dead opp_not_dead strategic_defense
  xO.o   xO.o
  .&M.   .aM.
  ~..o   ~..o
  oooo   oooo
  if !dragon_weak(a)

# Hane: 16 %
pattern CS15 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  x.O
  .M&
  ..o
  xO~

# Hane: 14 %
pattern CS18 own own_not_dead opp_not_dead strategic_defense
  x.
  .M
  &X
  X.

# Hane: 13 %
pattern CS19 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  o&O
  .Mx
  o..
  ...

# Hane: 10 %
pattern CS20a own own_not_dead opp_not_dead strategic_attack strategic_defense
  x.x.
  o.MX
  oX.&

# Hane: 10 %
pattern CS20b opp own_not_dead opp_not_dead strategic_attack strategic_defense
  .&O~
  .M.o
  ~..o
  x..O

# Push or stretch along a stone: 45 %
pattern CS22 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ....
  .MOX
  O.&.

# Push or stretch along a stone: 26 %
pattern CS23 own own_not_dead opp_not_dead strategic_attack strategic_defense
  o...
  .&X.
  .M.X
  ....

# Push or stretch along a stone: 21 %
pattern CS24 own own_not_dead opp_not_dead strategic_attack strategic_defense no_safety_check
  .....
  ....X
  ..M..
  .X&.o

# Push or stretch along a stone: 18 %
pattern CS25 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o.X.
  .M&X
  x..~

# Push through: 5 %
pattern CS26 own own_not_dead opp_not_dead strategic_attack strategic_defense
  .OX.
  .&M.
  xXX.

# Hane on the second line: 10 %
pattern ES2 own opp_not_dead strategic_defense
  &x
  XM
  ~~
  --
