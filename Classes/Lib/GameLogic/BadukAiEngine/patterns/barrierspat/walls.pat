# Links between stones that the other colour's influence does not pass (5), or only weakened (7). O is to move, so its
# walls hold where those of X would have to be read.
db barrierspat

# --- of the side to move

pattern Barrier1b own block_own
  &5
  5O

pattern Barrier2 own block_own
  &X   &X
  5O   5a
  if !attack_code(a)

pattern Barrier4a own block_own
  &55
  55O

pattern Barrier4b opp block_own
  O5&
  ~5O

pattern Barrier5 own block_own
  ~..~
  &55O
  ~..~

pattern Barrier6 own block_own
  ~oo~
  O55O
  ~&O~

pattern Barrier7 own block_own
  O77.
  .77&
  ~..~

pattern Barrier8 own block_own
  &
  5
  -

pattern Barrier9 own block_own
  x&x
  .5.
  ---

pattern Barrier10 own block_own
  .&.
  .7.
  .7.
  ---

pattern Barrier12 own block_own
  .&X
  .7.
  .7.
  ---

pattern Barrier13 own block_own
  o&~
  o5X
  .5.
  ---

# --- of the other side

pattern Barrier15 opp block_opponent
  &5
  5X

pattern Barrier16 opp block_opponent
  &O   &O
  5X   aX
  if !safe_move(a, own) || play_attack_defend_n(own, 1, 1, a, a)

pattern Barrier16b opp block_opponent
  x&x
  ~5~
  xXx

pattern Barrier17 opp block_opponent
  ...
  &5X
  ...

pattern Barrier18 opp block_opponent
  ~..~
  X5..
  .5&.
  ~..~

pattern Barrier19 opp block_opponent
  &55
  x5X

pattern Barrier20 opp block_opponent
  ~xx~
  &55X
  ~xx~
  ~xx~

pattern Barrier21 opp block_opponent
  xxxx
  &55X
  ....
  ----

pattern Barrier22 opp block_opponent
  x&x
  .5.
  ---

pattern Barrier22a opp block_opponent
  O&.   Oa.
  .5.   .5.
  ---   ---
  if countlib(a) > 2

pattern Barrier22b opp block_opponent
  x&x
  x5x
  .5.
  ---

pattern Barrier23 opp block_opponent
  O&.   Oa.
  .7.   .7.
  .7.   .7.
  ---   ---
  if countlib(a) > 2
