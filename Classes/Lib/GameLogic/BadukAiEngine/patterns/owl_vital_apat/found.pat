# Moves that killed a group (X) in solved problems although its eyes looked sound. Harvested by Tools/problems; the
# values belong together.
db owl_vital_apat

# crawl on the first line, right in 6 of the drawn problems
pattern VA4 opp value=95
  xXx~
  xo&O
  OXMo
  ----

# capture, right in 2 of the drawn problems
pattern VA5 own value=65
  ~&~~~
  oxo~~
  XMXxO
  ~XoX~
  ~o~~~

# cut
pattern VA7 opp no_safety_check value=50
  ~XX
  ~oX
  X&M
  ~.O
  ~X.

# cut, right in one of the drawn problems
pattern VA8 opp value=75
  ~~o    ~~o
  X&O    a&O
  .M.    bM.
  ~XX    ~XX
  ~~X    ~~X
  if countlib(a) != 3 && accuratelib(b, opp, 8, 0) > 1

# throw-in, right in 24 of the drawn problems
pattern VA12 opp no_safety_check value=75
  |~~XO
  |x&.~
  |.M.X
  +----

# stretch, right in 7 of the drawn problems
pattern VA14 opp no_safety_check value=45
  xXo~
  X.Mo
  .&.x
  ----
  if !play_attack_defend_n(own, 1, 1, M, M)

# push, right in 27 of the drawn problems
pattern VA15 opp value=65
  ~~X    ~~X
  &.x    &.x
  oMo    oMo
  .X~    aX~
  if owl_big_eyespace(M) && play_attack_defend_n(own, 1, 2, M, a, a)

# atari, right in 2 of the drawn problems
pattern VA16 opp value=76
  o&O    o&O
  OM.    OMa
  X.x    Xbx
  if owl_eyespace(a) && owl_topological_eye(b, opp) > 2

# atari, right in 4 of the drawn problems
pattern VA18 own no_safety_check value=75
  ooX    ooX
  XMo    aMo
  &x.    &x.
  ---    ---
  if countlib(a) > 1

# cut, right in 27 of the drawn problems
pattern VA19 opp value=35
  ~xX    ~xX
  oMx    oMx
  o&O    o&a
  ---    ---
  if countlib(a) != 2 && !is_ko_point(a)

# capture, right in 15 of the drawn problems
pattern VA21 opp value=45
  X&Oo    X&ao
  OMX~    OMX~
  oXX~    oXX~
  if !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 71 of the drawn problems
pattern VA22 opp no_safety_check value=45
  ~oX    ~oa
  o&M    o&M
  X.X    X.X
  XX~    XX~
  if !play_attack_defend_n(own, 0, 1, M, a)

# throw-in, right in 6 of the drawn problems
pattern VA23 opp no_safety_check value=76
  XxxX|    XxxX|
  &MO~|    &MO~|
  X.X~|    X.a~|
  ----+    ----+
  if countlib(a) == 2 && owl_eyespace(M)

# throw-in, right in 3 of the drawn problems
pattern VA25 opp no_safety_check value=45 symmetries=8
  .&.
  OMO
  XXX

# capture, right in 48 of the drawn problems
pattern VA26 opp no_safety_check value=46
  ~~xX
  ~o&.
  oXMX
  ----

# cut
pattern VA26b opp no_safety_check value=0 symmetries=8
  .XX
  XMX
  .&X
  ---

# placement on the first line, right in 64 of the drawn problems
pattern VA28 opp value=45
  x&X~    x&X~
  ..x~    ..x~
  .M.X    .M.a
  ----    ----
  if countlib(a) > 1

# capture, right in 161 of the drawn problems
pattern VA29 opp no_safety_check value=75 symmetries=8
  ~&X
  XMX
  ~X~

# capture, right in 19 of the drawn problems
pattern VA30 own value=75
  ox&|    ox&|
  XMx|    aMx|
  ox.|    ox.|
  ---+    ---+
  if countlib(a) != 2

# connection on the first line, right in 2 of the drawn problems
pattern VA32 own value=76
  |&Xx    |aXx
  |Mx~    |Mx~
  |OX~    |Ob~
  |~~~    |~~~
  +---    +---
  if countlib(b) <= 4 && !attack_code(a)

# placement
pattern VA33 opp no_safety_check value=76
  ~~~X~
  ~X&X~
  ~oMo~
  X...X
  -----

# placement on the first line
pattern VA34 opp no_safety_check value=45
  ~~~X|    ~~~X|
  ~.~.|    ~a~.|
  ~&..|    ~&..|
  XoM.|    XoM.|
  ----+    ----+
  if !owl_eyespace(a)

# push, right in 24 of the drawn problems
pattern VA35 opp value=95
  x&OO    xaOO
  xMoo    xMoo
  ~.x~    ~.x~
  ~Xx~    ~Xx~
  if play_attack_defend_n(own, 1, 1, M, a)

# throw-in, right in 63 of the drawn problems
pattern VA36 opp no_safety_check value=75
  |&X~
  |.x~
  |MoX
  |xoX
  |~~x
  +---

# hane on the first line, right in 3 of the drawn problems
pattern VA37 opp value=35
  ~~~.X    ~~~aX
  ~o&O~    ~obO~
  OoMx~    OoMx~
  -----    -----
  if countlib(b) <= 4 && owl_topological_eye(a, opp) != 3

# cut, right in 4 of the drawn problems
pattern VA38 opp value=95
  .&.    .&.
  .MX    .MX
  X.O    a.O
  if countlib(a) <= 4

# capture, right in 85 of the drawn problems
pattern VA39 own no_safety_check value=75
  ~&X|    ~aX|
  oXM|    oXM|
  ---+    ---+
  if countlib(a) <= 2

# descent, right in 29 of the drawn problems
pattern VA40 opp value=75
  ~~o~~    ~~o~~
  x&OXx    x&aXx
  ~XMx~    ~XMx~
  -----    -----
  if !owl_eyespace(M) && !attack_code(a)

# capture, right in 76 of the drawn problems
pattern VA41 opp no_safety_check value=80
  o&oo
  XMX~
  oXo~
  if !owl_eyespace(M) && accuratelib(M, own, 8, 0) <= 1

# rescue of stones in atari, right in 7 of the drawn problems
pattern VA42 opp value=76
  X~~
  oMo
  &oX
  ~X~
  ---
  if !play_attack_defend_n(opp, 1, 1, M, M)

# crawl on the first line
pattern VA43 opp no_safety_check value=75
  |X~~~    |a~~~
  |x&O~    |x&O~
  |xMOO    |xMOO
  +----    +----
  if countlib(a) != 3

# capture, right in 74 of the drawn problems
pattern VA45 opp no_safety_check value=45
  |~OXo    |~OXo
  |~&MX    |~&Ma
  +----    +----
  if play_attack_defend_n(own, 1, 1, M, a)

# throw-in, right in 2 of the drawn problems
pattern VA46 opp no_safety_check value=45
  ~~.|    ~~.|
  ~.&|    ~a&|
  XoM|    boM|
  .x.|    .x.|
  ---+    ---+
  if countlib(b) != 2 && owl_big_eyespace(a)

# hane on the first line, right in 11 of the drawn problems
pattern VA48 opp no_safety_check value=45
  xxXo~
  ~&~oX
  XxM~X
  -----

# throw-in, right in 36 of the drawn problems
pattern VA49 opp no_safety_check value=76
  Xxx|    Xxx|
  o.&|    o.a|
  .Mo|    .Mo|
  ---+    ---+
  if owl_big_eyespace(M) && play_attack_defend_n(own, 0, 1, M, a)

# cut, right in 14 of the drawn problems
pattern VA50 opp value=45
  ~Ooo
  o&Mo
  ~.XO
  ----

# cut, right in 9 of the drawn problems
pattern VA51 opp value=35
  ~x~~
  ~&Ox
  oM~~
  xxX~
  ----

# crawl on the first line, right in 4 of the drawn problems
pattern VA52a opp no_safety_check value=70
  ~Xo~|
  ~&.X|
  OoMo|
  ----+

# crawl on the first line, right in 20 of the drawn problems
pattern VA52b opp value=75
  ~xX~|
  ~o&o|
  oOMx|
  ----+

# cut, right in 101 of the drawn problems
pattern VA53 opp no_safety_check value=75
  ~&x|    ~&x|
  OM.|    aMb|
  ~X~|    ~X~|
  ~~~|    ~~~|
  ---+    ---+
  if countlib(a) > 4 && accuratelib(b, opp, 8, 0) > 2

# cut, right in 2 of the drawn problems
pattern VA57 opp value=45
  ~~x~    ~~x~
  xoX~    xoa~
  ~&MO    ~&MO
  Xx~O    Xx~O
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)
