# Moves that capture strings where reading by itself does not look. Every opponent stone of the drawing is a target.
db attpat

pattern Attack1 opp block_opponent
  &OO~
  OX..
  O.M~
  ~.~~

pattern Attack4 opp block_opponent
  MO&
  .XO

pattern Attack15 opp block_opponent
  &OX     aOX
  X.M     X.M
  ---     ---
  if countlib(a) == 1

pattern Attack16 opp block_opponent
  ~M&~    ~M&~
  O.OX    b.OX
  ~XX~    ~aX~
  if countlib(a) == 1 && accuratelib(M, own, 8, 0) >= 2 && countlib(b) > 1

pattern Attack19 opp block_opponent
  M.O     M.O
  O.&     O.a
  ..O     ..O
  if countlib(a) == 1
