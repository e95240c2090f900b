# Moves that take room from a group (X): blocks, slides and hanes from outside, and placements inside.
db owl_attackpat

# --- on the side

pattern A102 opp value=85
  ~O~
  &M.
  ...
  ---

pattern A103 opp value=56
  &O~
  .M.
  ...
  ---

pattern A106 opp value=79
  ~O~
  &M.
  ...
  ...
  ---

pattern A107 opp value=53
  &O~
  .M.
  ...
  ...
  ---

pattern A110 opp value=53
  ~&O   ~&a
  .M.   .Mb
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern A111 opp value=47
  .&O   .&a
  .M.   .Mb
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern A203 opp value=51
  ~&~   ~&~
  .MO   aMO
  ...   ...
  ---   ---
  if owl_proper_eye(a)

pattern A204 opp value=51
  &x~~   &x~~
  .M.O   aM.O
  ....   ....
  ----   ----
  if owl_proper_eye(a)

pattern A205 opp value=49
  &..O
  .M..
  ....
  ----

pattern A205b opp value=46
  &.O
  .M.
  ...
  ---

pattern A206 opp value=46
  &.~
  .MO
  ...
  ---

pattern A206b opp value=49
  ~..o
  &.M.
  ....
  ....
  ----
  if !owl_proper_eye(M)

pattern A207 opp value=46
  &..o
  ..M.
  ....
  ....
  ----
  if !owl_proper_eye(M)

pattern A207b opp value=48
  ~~o~
  &.M.
  ....
  ----
  if !owl_proper_eye(M)

pattern A207d opp value=44
  &..~
  ..M.
  ....
  ----
  if !owl_proper_eye(M)

pattern A208a opp value=43
  ~.~
  &Mo
  ...
  ---
  if !owl_proper_eye(M)

pattern A208b opp value=40
  &.X
  .M.
  ...
  ---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A208c opp value=39
  &..X
  .M..
  ....
  ----
  if owl_big_eyespace(M)

# --- on the first line

pattern A504 opp value=45
  ~&O   ~&O
  .M.   aM.
  ---   ---
  if owl_proper_eye(a)

pattern A505 opp value=42
  ~&~   ~&~
  .MO   aMO
  ---   ---
  if owl_proper_eye(a)

pattern A506 opp value=41
  &x.O   &x.O
  .M..   aM..
  ----   ----
  if owl_proper_eye(a)

pattern A507 opp value=43
  &xx~~   &xx~~
  ~...O   ~...O
  .M...   aM...
  -----   -----
  if owl_proper_eye(a)

pattern A508 opp value=38
  &.O   &.O
  .M.   aM.
  ---   ---
  if owl_proper_eye(a)

pattern A510 opp value=32
  .&O   .&O
  ..M   a.M
  ---   ---
  if owl_proper_eye(a)

pattern A511 opp no_safety_check value=35
  x&x   x&x
  .M.   aMb
  ---   ---
  if owl_proper_eye(a) && owl_proper_eye(b) && owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A512 opp no_safety_check value=29
  &xX   &xX
  .M.   aMb
  ---   ---
  if owl_proper_eye(a) && owl_proper_eye(b) && owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A515 opp no_safety_check value=37
  ~&O   ~&O
  .MX   aMX
  ---   ---
  if owl_maxeye(a) && owl_topological_eye(a, opp) == 3

# --- in the corner

pattern A1302 opp value=54
  |~~&
  |.M.
  |...
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1305 opp value=46
  |~x~
  |.M&
  |...
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1305b opp no_safety_check value=37
  |x&~
  |.M.
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1306 opp no_safety_check value=36
  |xx&
  |.M.
  +---
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1307 opp no_safety_check value=35
  |M.
  |.&
  +--
  if owl_big_eyespace(M) && owl_mineye(M) < 2

pattern A1308 opp value=50
  |....
  |...&
  |..M.
  |....
  |....
  +----
  if !owl_proper_eye(M)

pattern A1310 opp value=51
  |.....
  |..M.&
  |.....
  |.....
  +-----
  if !owl_proper_eye(M)

# --- eyes anywhere

pattern A703 opp value=53
  ~x~   ~x~
  x.x   xax
  ~&M   ~&M
  if owl_topological_eye(a, opp) == 3

pattern A704 opp value=44
  ~&~   ~&~
  .MO   aMO
  if owl_proper_eye(a) && owl_maxeye(a) > 0

pattern A705b opp value=33
  ~&O   ~&O
  .M.   aM.
  if owl_proper_eye(a) && owl_maxeye(a) > 0

pattern A710 opp value=34
  ~&~   ~&~
  X.X   XaX
  ~M~   ~M~
  if !obvious_false_eye(a, opp) && owl_mineye(a) < 1

pattern A711 opp value=28
  &.   &a
  xM   xM
  if owl_proper_eye(a) && !owl_proper_eye(M) && owl_maxeye(a) > 0

pattern A712 opp no_safety_check value=19
  ~x~
  xM&
  ~x~
  if owl_big_eyespace(M) && owl_mineye(M) < 2 && accuratelib(M, own, 8, 0) > 2
