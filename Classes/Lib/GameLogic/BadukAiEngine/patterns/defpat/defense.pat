# Moves that save strings where reading by itself does not look. Every own stone of the drawing is to be saved.
db defpat

pattern Def1 own block_own
  XM
  &x
  if accuratelib(M, own, 8, 0) > 1

pattern Def2 own block_own
  &.M   a.M
  O..   O.b
  if attack_code(a) && play_attack_defend_n(own, 0, 2, M, b, a)

pattern Def29 own block_own
  ~X~
  .&.
  ...
  .M.
  ~.~

pattern Def69 own block_own
  &XM   acM
  ~O.   ~b.
  if countlib(a) >= 2 && countlib(b) >= 2 && countlib(c) <= 2 && accuratelib(M, own, 8, 0) > 1

# --- jumps out of a net

pattern Def4 own block_own symmetries=8
  ~.~
  &.M
  ~.~

pattern Def5 own block_own symmetries=8
  &..
  .M.
  ..~

pattern Def6 own block_own
  &.X
  .M.

pattern Def9 own block_own
  &...
  ..M.
  ~...

pattern Def10 own block_own
  X.~
  &..
  X.M

pattern Def12 own block_own symmetries=8
  O..
  &.M
  O..

# --- links with a friend

pattern Def16 own block_own symmetries=8
  &.O
  .M.

pattern Def17 own block_own
  &..
  ..M
  O..

pattern Def25 own block_own
  &O
  ..
  MO

pattern Def26 own block_own
  &.~
  .MO

pattern Def28 own block_own symmetries=4
  &.M.O

pattern Def39 own block_own
  &.M
  ~.O

pattern Def44 own block_own
  &X~
  .M.
  ~O~

# --- counterattacks on a neighbour

pattern Def45 own block_own
  &X.
  O.M

pattern Def49 own block_own
  &X.M
  ~O.~

pattern Def50 own block_own
  &X.M
  OX..

pattern Def52 own block_own
  &XM
  ~OX

# --- at the edge

pattern Def21 own block_own
  |o&O   |oaO
  |.X.   |.X.
  |.OX   |.OX
  |MXO   |MXO
  |.O~   |.O~
  if countlib(a) > 2

pattern Def55 own block_own
  &.
  .M
  --

pattern Def56 own block_own
  &.M
  ---

pattern Def57 own block_own
  &..
  ..M
  ---

# Crossing under
pattern Def58 own block_own
  &XO
  .M.
  ---

pattern Def59 own block_own
  &...
  ...M
  ----

pattern Def60 own block_own
  &XXO
  .M..
  ----

pattern Def61 own block_own
  &X..
  ..M.
  ----

pattern Def62 own block_own
  &X.
  ...
  .M.
  ---

pattern Def63 own block_own
  &.
  ..
  M.
  --

pattern Def68 own block_own
  &XX
  .XM
  ---

pattern Def70 own block_own
  |.&
  |M.
  |..
  +--
