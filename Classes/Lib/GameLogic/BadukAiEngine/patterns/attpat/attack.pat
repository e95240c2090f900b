# Moves that capture strings where reading by itself does not look. Every opponent stone of the drawing is a target.
db attpat

# --- nets

pattern Attack1 opp block_opponent symmetries=8
  &OO~
  OX..
  O.M~
  ~.~~

pattern Attack2 opp block_opponent
  ~O~
  O&.
  ~.M
  ~~.

pattern Attack5 opp block_opponent
  ~O~~
  O&..
  ~..M

pattern Attack6 opp block_opponent
  OO~~
  &..M
  O.~~

pattern Attack19 opp block_opponent
  M.O   M.O
  O.&   O.a
  ..O   ..O
  if countlib(a) == 1

# --- throw-ins and squeezes

pattern Attack4 opp block_opponent
  MO&
  .XO

pattern Attack16 opp block_opponent
  ~M&~   ~M&~
  O.OX   b.OX
  ~XX~   ~aX~
  if countlib(a) == 1 && accuratelib(M, own, 8, 0) >= 2 && countlib(b) > 1

pattern Attack10 opp block_opponent
  O&~
  XMX
  O.~

pattern Attack11 opp block_opponent
  O&.
  XM.
  OX~

# --- at the edge

pattern Attack15 opp block_opponent
  &OX   aOX
  X.M   X.M
  ---   ---
  if countlib(a) == 1

pattern Attack13 opp block_opponent
  O&..
  ..M.
  ----

# The belly attachment
pattern Attack14 opp block_opponent
  O&X.
  ..M.
  ----

pattern Attack17 opp block_opponent
  O&.M
  ....
  ----

pattern Attack18 opp block_opponent
  O&~
  XM.
  ---
