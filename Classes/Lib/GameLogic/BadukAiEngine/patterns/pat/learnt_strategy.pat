# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Block: 16 %
pattern CS2 opp own_not_dead opp_not_dead strategic_attack
  O..
  &Mx
  ~O~

# Block: 13 %
pattern CS3 own own_not_dead opp_not_dead strategic_attack
  x...x
  x.o..
  x.MX.
  x.&..

# Block: 12 %
pattern CS4 own own_not_dead opp_not_dead strategic_defense
  X.o
  &Mo
  ~Xo

# Block: 7 %
pattern CS5 own own_not_dead opp_not_dead strategic_attack strategic_defense
  o.MX.
  .X&Oo

# Block: 7 %
pattern CS7 own own_not_dead opp_not_dead strategic_attack strategic_defense
  oX~
  .&M
  O.X
  x..

# Block: 3 %
pattern CS8 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  .OX   .aX
  .&O   .&O
  .MO   .MO
  x..   x..
  if dragon_weak(a)

# Clamp: 1 %
pattern CS10 own own_not_dead opp_not_dead strategic_attack strategic_defense no_safety_check
  ~o&
  ...
  OXM
  XX~

# Cut: 11 %
pattern CS12 own own_not_dead opp_not_dead strategic_defense
  .XO.   .Xa.
  &MX.   bMX.
  if !play_connect_n(opp, 1, 1, M, a, b)

# Cut: 10 %
pattern CS13 opp own_not_dead opp_not_dead strategic_defense
  OM&.
  oXOo

# Diagonal move: 1 %
pattern CS14 own own_not_dead opp_not_dead strategic_attack strategic_defense
  &.X
  .Mo
  XoX

# Hane: 17 %
pattern CS15 opp own_not_dead opp_not_dead strategic_attack
  x~.
  ..M
  .O&
  xx.

# Hane: 13 %
pattern CS18 own own_not_dead opp_not_dead strategic_defense
  x.
  .M
  &X
  X.

# Hane: 11 %
pattern CS19 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ~.oo
  o.M&
  oxxO

# Hane: 11 %
pattern CS20a opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ....~
  ..M.O
  ..&O.

# Push or stretch along a stone: 25 %
pattern CS20b own own_not_dead opp_not_dead strategic_attack strategic_defense
  o...
  .&X.
  .M.X
  ....

# Push or stretch along a stone: 18 %
pattern CS22 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ..M.
  .X&.
  o.X.

# Push or stretch along a stone: 11 %
pattern CS23 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  oo.O&~
  ...Mo.
  x.....
  ......
  ......
  o~.xxx

# Push or stretch along a stone: 7 %
pattern CS24 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ...x
  ..M&
  ...X
  ...X
  o..o

# Push through: 10 %
pattern CS25 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  O.~
  .OO
  &MX
  ...

# Push through: 3 %
pattern CS26 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  &MX
  XOO
  OO.

# Hane on the second line: 9 %
pattern ES2 own opp_not_dead strategic_defense
  &~
  XM
  ox
  --
