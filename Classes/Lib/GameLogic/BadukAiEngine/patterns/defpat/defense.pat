# Moves that save strings where reading by itself does not look. Every own stone of the drawing is to be saved.
db defpat

pattern Def1 own block_own
  XM
  &x
  if accuratelib(M, own, 8, 0) > 1

pattern Def2 own block_own
  &.M     a.M
  O..     O.b
  if attack_code(a) && play_attack_defend_n(own, 0, 2, M, b, a)

pattern Def21 own block_own
  |o&O    |oaO
  |.X.    |.X.
  |.OX    |.OX
  |MXO    |MXO
  |.O~    |.O~
  if countlib(a) > 2

pattern Def29 own block_own
  ~X~
  .&.
  ...
  .M.
  ~.~

pattern Def69 own block_own
  &XM     acM
  ~O.     ~b.
  if countlib(a) >= 2 && countlib(b) >= 2 && countlib(c) <= 2 && accuratelib(M, own, 8, 0) > 1
