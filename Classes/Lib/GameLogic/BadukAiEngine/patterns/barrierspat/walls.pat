# Links between stones, and between a stone and the edge, that the other colour's influence does not pass (5) or
# passes weakened (7). O is to move, so its walls (block_own) hold where those of X (block_opponent) have to be read.
# The walls in this file hold without reading. They are tried first, so that what they have closed need not be read.
db barrierspat

# --- of the other side

pattern Barrier1b opp block_opponent symmetries=8
  &5
  5X

# A jump that nobody is near
pattern Barrier2 opp block_opponent symmetries=4
  x5x
  &5X
  x5x

pattern Barrier4a opp block_opponent symmetries=4
  &X
  55
  XX

pattern Barrier4b opp block_opponent symmetries=8
  ~xx
  &5x
  x5X
  xx~

pattern Barrier5 opp block_opponent symmetries=4
  &55X
  X55X

pattern Barrier6 opp block_opponent
  ~xx~
  &55X
  ~Xx~

pattern Barrier7 opp block_opponent symmetries=4
  ~xx~
  &77X
  ~xx~

pattern Barrier8 opp block_opponent
  x&x
  x5x
  ---

pattern Barrier9 opp block_opponent
  x&x
  x5x
  x5x
  ---

pattern Barrier10 opp block_opponent
  xxxx
  &55X
  xxxx
  ....
  ----

# The wall can always draw back from a hane.
pattern Barrier12 opp block_opponent
  O&5x
  ..55
  ----

pattern Barrier60a opp block_opponent opp_not_dead symmetries=4
  .&M
  ...
  .7.
  .7.
  ---

pattern Barrier60b opp block_opponent
  xxxxx
  &777X
  .....
  .....
  -----

# --- of the side to move, in the open

pattern Barrier1 own block_own
  &5O

pattern Barrier13 own block_own
  &5
  5O

pattern Barrier14 own block_own
  &X
  5O

pattern Barrier15 own block_own symmetries=8
  &5o
  o5O

pattern Barrier16 own block_own
  &5X
  o5O

pattern Barrier16b own block_own
  ~oo~
  &55O
  ~oo~

pattern Barrier17 own block_own
  ~Xx~
  &55O
  ~oo~

pattern Barrier18 own block_own
  &55o
  o55O

pattern Barrier19 own block_own
  &55X
  o55O

pattern Barrier20 own block_own own_not_dead
  &.o
  .5.
  o.O

pattern Barrier21 own block_own own_not_dead opp_not_dead
  &.X
  .5.
  o.O

pattern Barrier22 own block_own own_not_dead
  ~...~
  &777O
  ~...~

pattern Barrier22a own block_own own_not_dead
  &..o
  .77.
  o..O

# --- down to the edge

pattern Barrier22b own block_own
  &
  5
  -

pattern Barrier23 own block_own
  o&o
  o5o
  o5o
  ---

pattern Barrier24 own block_own
  X&o
  o5o
  o5o
  ---

pattern Barrier25 own block_own
  X&X
  .5.
  .5.
  ---

pattern Barrier26 own block_own
  ~&~
  X5o
  x5o
  ---

pattern Barrier27 own block_own
  ~&~
  .5o
  X5o
  ---

pattern Barrier28 own block_own
  &5O
  X5.
  .5.
  ---

# Drawing back from a hane
pattern Barrier29 own block_own
  &5o
  X.5
  ---

# Against the monkey jump
pattern Barrier30 own block_own
  &ooo
  .55o
  .X5o
  ----

pattern Barrier31 own block_own
  .&.
  .7.
  .7.
  .7.
  ---

pattern Barrier32 own block_own
  X&o
  .7o
  .7o
  .7o
  ---

pattern Barrier33 own block_own
  ~&o
  X5o
  .5o
  .5o
  ---

pattern Barrier34 own block_own
  ~&o
  .5o
  X5o
  .5o
  ---

pattern Barrier35 own block_own
  |...&
  |..7.
  |....
  |....
  +----
