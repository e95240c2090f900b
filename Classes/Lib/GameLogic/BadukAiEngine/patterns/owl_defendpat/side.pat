# Moves that may give a group (O) its eyes on the side. The values say which are tried first. With "no_safety_check" the
# stone may be a sacrifice.
db owl_defendpat

pattern D1 own value=75
  ~...    ....
  ~&..    ..ab
  ~O.M    ..cM
  ~~X.    ....
  ----    ----
  if play_attack_defend_n(own, 1, 4, M, c, a, b, b)

# Blocks on the second line
pattern D100 own value=79
  ~&~
  .MX
  ...
  ---

# The diagonal move on the second line, which makes a base
pattern D101 own value=45
  &.X
  .M.
  ...
  ---

# Descends at the end of the wall
pattern D102 own value=46
  .&X
  .M.
  ...
  ---

# Blocks on the third line
pattern D103 opp value=55
  ~O~
  .M&
  ...
  ...
  ---

pattern D104 own value=75
  ~~MO    ..M.
  X&..    .a..
  ....    ....
  ----    ----
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

pattern D104b own value=70
  X&~    Xa~
  .M.    .M.
  ---    ---
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

# Descends to the third line
pattern D105 opp value=45
  .O&
  .M.
  ...
  ...
  ---

# A knight's move down to close the side
pattern D106 opp value=46
  O.&
  ...
  .M.
  ...
  ---

# Extends two spaces under a stone, lightly
pattern D107 own cut value=45
  ~X~~
  &..M
  ....
  ....
  ----

# Extends two spaces towards the open
pattern D115 own value=55
  ~.~~~    ~.~~~
  &..M.    &..Ma
  .....    .....
  .....    .....
  -----    -----
  if owl_escape_value(a) > 0

pattern D116 own value=50
  X&.|    .a.|
  M..|    M..|
  O..|    ...|
  if countlib(a) > 3

pattern D117 own value=45
  .&X    .aX
  ..M    ..M
  ---    ---
  if countlib(a) > 2

pattern D118 own value=55
  .&X    .aX
  .M.    .M.
  ---    ---
  if countlib(a) > 1

# Crawls for room
pattern D200 own value=35
  ~X~
  &M.
  ...
  ---

# Slides under a stone
pattern D201 own value=35
  &..X
  ..M.
  ....
  ----

# Jumps ahead on the second line
pattern D202 opp value=45
  ~&x~
  O.M.
  ....
  ----

# Stands firm on the second line
pattern D203 opp value=35
  O.&
  M..
  ...
  ---

pattern D204 own value=60
  ~~~~    .a..
  ~&.~    ....
  XMx~    .M..
  ~..~    ....
  ----    ----
  if !somewhere(opp, 0, 1, a) || !defence_code(a)

# Clamps on the second line
pattern D209a own no_safety_check owl_special moyo value=55
  ~X.~    ~X.~
  &XM.    aXMb
  ....    ....
  ----    ----
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

pattern D213 own value=80
  ~&..    ..a.
  ~...    .bc.
  X.M.    ..M.
  ----    ----
  if play_attack_defend2_n(own, 1, 4, M, b, c, a, b, a)

# Connects underneath
pattern D217a own value=60 symmetries=8
  &~O    a~b
  .M.    .M.
  ---    ---
  if owl_goal_dragon(a) != owl_goal_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

# Jumps on the second line, on its own
pattern D217b own value=45
  oo~    ab~
  &.M    &.M
  ...    ...
  ---    ---
  if !somewhere(own, 0, 2, a, b) && !play_attack_defend_n(own, 1, 1, M, M)

pattern D226 opp moyo value=45
  ~&O.    ..a.
  o.M.    ..M.
  OoX.    b...
  ~~~~    ....
  ----    ----
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

pattern D229 opp value=76
  oo~    ..a
  oM.    .M.
  O&.    ...
  XO.    ...
  ---    ---
  if owl_eyespace(a)

pattern D232 own value=45
  ~~O~~    .....
  X&.OM    ..a.M
  ..O.X    bc.de
  -----    -----
  if countlib(e) >= 3 && owl_topological_eye(a, own) <= 2 && !play_attack_defend_n(opp, 1, 3, b, c, d, b)

pattern D234 opp value=35
  ~~.x~    .....
  ..M&~    abMc.
  ~~.Oo    .....
  -----    -----
  if play_connect_n(own, 0, 2, M, b, b, c) && play_connect_n(own, 0, 2, M, a, a, c)

# Hane on the second line
pattern D503 own value=55
  &X~    aX~
  .M.    bM.
  ...    ...
  ---    ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern D503b own no_safety_check value=45
  |o.O    |.a.
  |~M&    |.M.
  |..O    |b..
  |.OX    |c..
  if owl_proper_eye(a) && play_attack_defend_n(own, 1, 3, M, c, b, c)

# Divides the room under a wall
pattern D602 own value=35 symmetries=8
  o&o    a&b
  .M.    .M.
  ---    ---
  if somewhere(own, 0, 1, a) && somewhere(own, 0, 1, b) && !play_attack_defend_n(own, 1, 1, M, M)

pattern D604 own value=35
  o&OX    ...a
  ~.Mx    .bM.
  ----    ----
  if (!obvious_false_eye(b, own) || play_attack_defend_n(own, 1, 1, M, a)) && !play_attack_defend_n(opp, 1, 1, M, a)

pattern D616 own value=25
  o.OM
  X&.O
  ~XOo
  ----
  if accuratelib(M, opp, 8, 0) > 1

pattern D616a own value=60
  ~&~
  .MX
  ---
  if accuratelib(M, opp, 8, 0) > 1

pattern D637 own value=65
  ~&X    ..a
  .MO    bM.
  if is_ko_point(a) && owl_topological_eye(M, own) >= 3 && !obvious_false_eye(b, own)

pattern D902 opp value=80
  ~O~    ~O~
  O&M    OaM
  ...    ...
  ---    ---
  if does_attack(M, a)

pattern D903 opp value=65 symmetries=8
  O&O    OaO
  .M.    .M.
  ---    ---
  if does_attack(M, a)

pattern D904 own value=60
  &~    &~
  XM    aM
  --    --
  if does_attack(M, a)

pattern D905 opp value=86
  M&OX    Ma..
  ....    ....
  ----    ----
  if does_attack(M, a)

# Captures a wedging stone from underneath
pattern D909 own value=45
  &XO    &aO
  .M.    .M.
  ...    ...
  ---    ---
  if countlib(a) == 1 && accuratelib(M, own, 8, 0) > 2

pattern D910b opp value=75
  o~~|    ...|
  .M.|    aM.|
  O&.|    ...|
  ...|    .b.|
  X..|    ...|
  if play_attack_defend_n(opp, 1, 3, b, M, a, a)

pattern D911 opp value=70
  oo~~~    .a...
  oooo~    bcd..
  ~M...    .M...
  ~.&..    .....
  -----    -----
  if somewhere(own, 0, 4, b, a, c, d)
