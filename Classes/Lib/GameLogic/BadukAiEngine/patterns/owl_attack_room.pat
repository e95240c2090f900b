# Moves that take room from a group (X): blocks, slides and hanes from outside, and placements inside.
db owl_attackpat

# --- on the side

pattern A102 opp value=82
  ~O~
  &M.
  ...
  ---

pattern A103 opp value=81
  &O~
  .M.
  ...
  ---

pattern A106 opp value=84
  ~O~
  &M.
  ...
  ...
  ---

pattern A107 opp value=76
  &O~
  .M.
  ...
  ...
  ---

pattern A110 opp value=77
  ~&O   ~&a
  .M.   .Mb
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern A111 opp value=68
  .&O   .&a
  .M.   .Mb
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern A203 opp value=74
  ~&~   ~&~
  .MO   aMO
  ...   ...
  ---   ---
  if owl_proper_eye(a)

pattern A204 opp value=74
  &x~~   &x~~
  .M.O   aM.O
  ....   ....
  ----   ----
  if owl_proper_eye(a)

pattern A205 opp value=71
  &..O
  .M..
  ....
  ----

pattern A205b opp value=75
  &.O
  .M.
  ...
  ---

pattern A206 opp value=66
  &.~
  .MO
  ...
  ---

pattern A206b opp value=70
  ~..o
  &.M.
  ....
  ....
  ----
  if !owl_proper_eye(M)

pattern A207 opp value=67
  &..o
  ..M.
  ....
  ....
  ----
  if !owl_proper_eye(M)

pattern A207b opp value=69
  ~~o~
  &.M.
  ....
  ----
  if !owl_proper_eye(M)

pattern A207d opp value=63
  &..~
  ..M.
  ....
  ----
  if !owl_proper_eye(M)

pattern A208a opp value=62
  ~.~
  &Mo
  ...
  ---
  if !owl_proper_eye(M)

pattern A208b opp value=58
  &.X
  .M.
  ...
  ---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A208c opp value=57
  &..X
  .M..
  ....
  ----
  if owl_big_eyespace(M)

# --- on the first line

pattern A504 opp value=65
  ~&O   ~&O
  .M.   aM.
  ---   ---
  if owl_proper_eye(a)

pattern A505 opp value=60
  ~&~   ~&~
  .MO   aMO
  ---   ---
  if owl_proper_eye(a)

pattern A506 opp value=59
  &x.O   &x.O
  .M..   aM..
  ----   ----
  if owl_proper_eye(a)

pattern A507 opp value=62
  &xx~~   &xx~~
  ~...O   ~...O
  .M...   aM...
  -----   -----
  if owl_proper_eye(a)

pattern A508 opp value=55
  &.O   &.O
  .M.   aM.
  ---   ---
  if owl_proper_eye(a)

pattern A510 opp value=46
  .&O   .&O
  ..M   a.M
  ---   ---
  if owl_proper_eye(a)

pattern A511 opp no_safety_check value=50
  x&x   x&x
  .M.   aMb
  ---   ---
  if owl_proper_eye(a) && owl_proper_eye(b) && owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A512 opp no_safety_check value=42
  &xX   &xX
  .M.   aMb
  ---   ---
  if owl_proper_eye(a) && owl_proper_eye(b) && owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A515 opp no_safety_check value=53
  ~&O   ~&O
  .MX   aMX
  ---   ---
  if owl_maxeye(a) && owl_topological_eye(a, opp) == 3

# --- in the corner

pattern A1302 opp value=78
  |~~&
  |.M.
  |...
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1305 opp value=66
  |~x~
  |.M&
  |...
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1305b opp no_safety_check value=54
  |x&~
  |.M.
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1306 opp no_safety_check value=52
  |xx&
  |.M.
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1307 opp no_safety_check value=51
  |M.
  |.&
  +--
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1308 opp value=72
  |....
  |...&
  |..M.
  |....
  |....
  +----
  if !owl_proper_eye(M)

pattern A1310 opp value=73
  |.....
  |..M.&
  |.....
  |.....
  +-----
  if !owl_proper_eye(M)

# --- eyes anywhere

pattern A703 opp value=76
  ~x~   ~x~
  x.x   xax
  ~&M   ~&M
  if owl_topological_eye(a, opp) == 3

pattern A704 opp value=63
  ~&~   ~&~
  .MO   aMO
  if owl_proper_eye(a) && owl_maxeye(a) > 0

pattern A705b opp value=48
  ~&O   ~&O
  .M.   aM.
  if owl_proper_eye(a) && owl_maxeye(a) > 0

pattern A710 opp value=49
  ~&~   ~&~
  X.X   XaX
  ~M~   ~M~
  if !obvious_false_eye(a, opp) && owl_mineye(a) < 1

pattern A711 opp value=40
  &.   &a
  xM   xM
  if owl_proper_eye(a) && !owl_proper_eye(M) && owl_maxeye(a) > 0

pattern A712 opp no_safety_check value=28
  ~x~
  xM&
  ~x~
  if owl_big_eyespace(M) && owl_mineye(M) < 2 && accuratelib(M, own, 8, 0) > 2
