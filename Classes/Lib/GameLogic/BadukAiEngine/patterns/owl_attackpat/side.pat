# Moves that may kill a group (X) on the side. The values say which are tried first. "connect" tells the search which
# strings of the group the move may cut apart.
db owl_attackpat

pattern A1 own safe_for_opponent value=80
  .MOx    .Max
  .&XX    .&XX
  ....    ....
  ....    ....
  ----    ----
  if countlib(a) < 4

# Blocks on the third line
pattern A101 opp value=60
  ~O~
  &M.
  ...
  ...
  ---

# Descends to the third line
pattern A102 opp value=50
  &O~
  .M.
  ...
  ...
  ---

pattern A104 own value=90
  O..~    O..~
  X&M.    a&M.
  .X..    .X..
  ....    ....
  ----    ----
  if countlib(a) > 2

pattern A105 opp value=99
  XxO..
  ~.&M.
  ~....
  ~....
  -----

pattern A108 opp safe_for_opponent value=70
  ~O~
  &M.
  ...
  ---

pattern A109 opp value=79
  .&o    .&a
  .MO    .MO
  ..o    ..b
  ---    ---
  if somewhere(own, 0, 1, a) || !somewhere(own, 0, 1, b)

pattern A112 opp value=79
  .&O    .&a
  .M.    .M.
  ...    ...
  ---    ---
  if countlib(a) > 2

pattern A113 own connect value=99
  ~&.X
  XM.x
  ....
  ----

pattern A115 opp value=85
  o..&~~    a..&~~
  o.M.X~    b.M.X~
  .....~    .....~
  ------    ------
  if somewhere(own, 0, 2, a, b)

pattern A201 own value=60
  ...OO    a.bOO
  .O&XX    cO&XX
  MXX..    MXX..
  .....    .....
  -----    -----
  if play_attack_defend_n(own, 1, 2, M, c, c) || !play_attack_defend_n(own, 1, 4, M, c, a, b, M)

# Blocks a crawl on the second line
pattern A203 opp value=80
  ~O~~    ~O~~
  &M..    &M.a
  ...~    ...~
  ----    ----
  if owl_escape_value(a) > 0

# Blocks on the third line
pattern A204 opp connect value=75
  ~O~~    ~O~~
  &M..    &M.a
  ...~    ...~
  ...~    ...~
  ----    ----
  if owl_escape_value(a) > 0

# Descends to keep the group from the side
pattern A205 opp connect value=60
  &O~~    &O~~
  .M.x    .M.a
  ...~    ...~
  ----    ----
  if owl_escape_value(a) > 0

# Takes the point of its jump on the third line
pattern A205b opp connect value=55
  ~.O~    ~.O~
  &.M.    &.Ma
  ....    ....
  ....    ....
  ----    ----
  if owl_escape_value(a) > 0

# Takes the point of its jump on the second line
pattern A206 opp connect value=50
  ~~O~    ~~O~
  &.M.    &.Ma
  ....    ....
  ----    ----
  if owl_escape_value(a) > 0

# Takes the point of its slide
pattern A206b opp value=45
  &..~    &..~
  ..M.    ..Ma
  ....    ....
  ----    ----
  if owl_escape_value(a) > 0

# Stops a connection underneath
pattern A207 opp connect value=75
  &~X    &~a
  .M.    .M.
  ---    ---
  if owl_escape_value(a) > 0

# Stops a longer connection underneath
pattern A207b opp connect value=35
  &~~X    &~~a
  .M..    .M..
  ----    ----
  if owl_escape_value(a) > 0

pattern A207c opp value=78
  xx&.O~    xx&.O~
  xx.M.~    xx.M.a
  ~~...~    ~~...~
  ------    ------
  if !somewhere(opp, 0, 1, a) || attack_code(a)

# The diagonal move on the second line, which takes the base away
pattern A207d opp value=50
  &.O
  .M.
  ...
  ---

# Slides under the group
pattern A208a opp value=50
  &..O
  .M..
  ....
  ----

# Descends beside it
pattern A208b opp value=35
  &O~
  .M.
  ...
  ---

# Crawls in
pattern A208c opp value=45
  &.~
  .MO
  ...
  ---

# Hane on the third line
pattern A208d opp value=50
  .&O
  .M.
  ...
  ...
  ---

pattern A208e opp value=56
  ..~    a.~
  M&~    M&~
  oo~    oo~
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# A placement under a jump
pattern A209 opp value=35 symmetries=8
  &.X
  .M.
  ...
  ---

pattern A210 opp connect value=85
  ~OO~x    ~OO~x
  x&M.x    x&M.a
  x...~    x...~
  -----    -----
  if owl_escape_value(a) > 0

# A placement under a two-space extension
pattern A211 opp value=35
  &..X
  .M..
  ....
  ----

# Slides in on the first line
pattern A214 opp value=35
  x&.O
  .M..
  ----

# The monkey jump
pattern A215 opp value=35
  X&x~~
  ....O
  .M...
  -----

# The diagonal move on the first line
pattern A216 opp value=35
  x&.O
  ..M.
  ----

pattern A217c own value=60
  .&XX    abXX
  .M..    cM..
  ....    ....
  ----    ----
  if !play_attack_defend2_n(opp, 0, 3, M, c, a, b, c)

pattern A219 own no_safety_check value=70
  O..~    ab.~
  X&.~    c&d~
  .XM.    eXMf
  ...~    ..g~
  ----    ----
  if (accuratelib(b, opp, 8, 0) == 1 || countlib(a) >= 3) && countlib(c) <= 3 && accuratelib(e, own, 8, 0) >= 2 &&
     play_attack_defend_n(own, 1, 6, M, d, b, f, e, g, c) && play_attack_defend_n(own, 0, 4, M, d, b, e, M)

pattern A226 own value=80
  .&X~    abX~
  .M.X    cM.X
  ...x    ...x
  ----    ----
  if play_attack_defend_n(opp, 1, 2, M, c, b) || !play_attack_defend2_n(opp, 0, 3, M, c, a, c, b)

pattern A229 own connect value=80
  ~O.xx    ~O.ab
  X&M.x    X&M.c
  .X..~    .X..~
  -----    -----
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(a) > 0

pattern A232b opp value=80
  ~O.    ~ab
  &..    &cd
  .M.    .Me
  ...    ...
  ---    ---
  if accuratelib(b, opp, 8, 0) <= 2 && countlib(a) > 3 && play_attack_defend_n(own, 1, 4, M, c, d, e, e)

pattern A236 opp value=66
  x..
  &.M
  X..
  xO.
  ~~~
  ---
  if !play_attack_defend_n(own, 1, 1, M, M)

pattern A237 opp value=80
  ~~O.    ~~Oa
  x&MO    b&Mc
  X..o    X.do
  ----    ----
  if (somewhere(opp, 0, 1, b) || !safe_move(b, own)) && !play_attack_defend_n(opp, 0, 3, M, d, a, c)

pattern A241 opp value=37
  O.&O    a.&b
  ~.Mo    ~.Mo
  ~...    ~...
  ----    ----
  if !play_connect_n(own, 0, 1, M, a, b)

pattern A242 own value=37
  ~~.o~    ~~.o~
  ..M&~    abMc~
  ~~.Xx    ~~.Xx
  -----    -----
  if play_connect_n(opp, 0, 2, M, b, b, c) && play_connect_n(opp, 0, 2, M, a, a, c)

pattern A301 own value=60
  X&.X    X&.a
  XM..    XM..
  ----    ----
  if !owl_goal_dragon(a)
