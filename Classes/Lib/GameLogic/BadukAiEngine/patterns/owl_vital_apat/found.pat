# Moves that killed a group (X) in solved problems although its eyes looked sound. Harvested by Tools/problems; the
# values belong together.
db owl_vital_apat

pattern VA4 opp value=95
  xXx~
  xo&O
  OXMo
  ----

pattern VA5 own value=65
  ~&~~~
  oxo~~
  XMXxO
  ~XoX~
  ~o~~~

pattern VA7 opp no_safety_check value=50
  ~XX
  ~oX
  X&M
  ~.O
  ~X.

pattern VA8 opp value=75
  ~~o    ~~o
  X&O    a&O
  .M.    bM.
  ~XX    ~XX
  ~~X    ~~X
  if countlib(a) != 3 && accuratelib(b, opp, 8, 0) > 1

pattern VA12 opp no_safety_check value=75
  |~~XO
  |x&.~
  |.M.X
  +----

pattern VA14 opp no_safety_check value=45
  xXo~
  X.Mo
  .&.x
  ----
  if !play_attack_defend_n(own, 1, 1, M, M)

pattern VA15 opp value=65
  ~~X    ~~X
  &.x    &.x
  oMo    oMo
  .X~    aX~
  if owl_big_eyespace(M) && play_attack_defend_n(own, 1, 2, M, a, a)

pattern VA16 opp value=76
  o&O    o&O
  OM.    OMa
  X.x    Xbx
  if owl_eyespace(a) && owl_topological_eye(b, opp) > 2

pattern VA18 own no_safety_check value=75
  ooX    ooX
  XMo    aMo
  &x.    &x.
  ---    ---
  if countlib(a) > 1

pattern VA19 opp value=35
  ~xX    ~xX
  oMx    oMx
  o&O    o&a
  ---    ---
  if countlib(a) != 2 && !is_ko_point(a)

pattern VA21 opp value=45
  X&Oo    X&ao
  OMX~    OMX~
  oXX~    oXX~
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern VA22 opp no_safety_check value=45
  ~oX    ~oa
  o&M    o&M
  X.X    X.X
  XX~    XX~
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern VA23 opp no_safety_check value=76
  XxxX|    XxxX|
  &MO~|    &MO~|
  X.X~|    X.a~|
  ----+    ----+
  if countlib(a) == 2 && owl_eyespace(M)

pattern VA25 opp no_safety_check value=45 symmetries=8
  .&.
  OMO
  XXX

pattern VA26 opp no_safety_check value=46
  ~~xX
  ~o&.
  oXMX
  ----

pattern VA26b opp no_safety_check value=0 symmetries=8
  .XX
  XMX
  .&X
  ---

pattern VA28 opp value=45
  x&X~    x&X~
  ..x~    ..x~
  .M.X    .M.a
  ----    ----
  if countlib(a) > 1

pattern VA29 opp no_safety_check value=75 symmetries=8
  ~&X
  XMX
  ~X~

pattern VA30 own value=75
  ox&|    ox&|
  XMx|    aMx|
  ox.|    ox.|
  ---+    ---+
  if countlib(a) != 2

pattern VA32 own value=76
  |&Xx    |aXx
  |Mx~    |Mx~
  |OX~    |Ob~
  |~~~    |~~~
  +---    +---
  if countlib(b) <= 4 && !attack_code(a)

pattern VA33 opp no_safety_check value=76
  ~~~X~
  ~X&X~
  ~oMo~
  X...X
  -----

pattern VA34 opp no_safety_check value=45
  ~~~X|    ~~~X|
  ~.~.|    ~a~.|
  ~&..|    ~&..|
  XoM.|    XoM.|
  ----+    ----+
  if !owl_eyespace(a)

pattern VA35 opp value=95
  x&OO    xaOO
  xMoo    xMoo
  ~.x~    ~.x~
  ~Xx~    ~Xx~
  if play_attack_defend_n(own, 1, 1, M, a)

pattern VA36 opp no_safety_check value=75
  |&X~
  |.x~
  |MoX
  |xoX
  |~~x
  +---

pattern VA37 opp value=35
  ~~~.X    ~~~aX
  ~o&O~    ~obO~
  OoMx~    OoMx~
  -----    -----
  if countlib(b) <= 4 && owl_topological_eye(a, opp) != 3

pattern VA38 opp value=95
  .&.    .&.
  .MX    .MX
  X.O    a.O
  if countlib(a) <= 4

pattern VA39 own no_safety_check value=75
  ~&X|    ~aX|
  oXM|    oXM|
  ---+    ---+
  if countlib(a) <= 2

pattern VA40 opp value=75
  ~~o~~    ~~o~~
  x&OXx    x&aXx
  ~XMx~    ~XMx~
  -----    -----
  if !owl_eyespace(M) && !attack_code(a)

pattern VA41 opp no_safety_check value=80
  o&oo
  XMX~
  oXo~
  if !owl_eyespace(M) && accuratelib(M, own, 8, 0) <= 1

pattern VA42 opp value=76
  X~~
  oMo
  &oX
  ~X~
  ---
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern VA43 opp no_safety_check value=75
  |X~~~    |a~~~
  |x&O~    |x&O~
  |xMOO    |xMOO
  +----    +----
  if countlib(a) != 3

pattern VA45 opp no_safety_check value=45
  |~OXo    |~OXo
  |~&MX    |~&Ma
  +----    +----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern VA46 opp no_safety_check value=45
  ~~.|    ~~.|
  ~.&|    ~a&|
  XoM|    boM|
  .x.|    .x.|
  ---+    ---+
  if countlib(b) != 2 && owl_big_eyespace(a)

pattern VA48 opp no_safety_check value=45
  xxXo~
  ~&~oX
  XxM~X
  -----

pattern VA49 opp no_safety_check value=76
  Xxx|    Xxx|
  o.&|    o.a|
  .Mo|    .Mo|
  ---+    ---+
  if owl_big_eyespace(M) && play_attack_defend_n(own, 0, 1, M, a)

pattern VA50 opp value=45
  ~Ooo
  o&Mo
  ~.XO
  ----

pattern VA51 opp value=35
  ~x~~
  ~&Ox
  oM~~
  xxX~
  ----

pattern VA52a opp no_safety_check value=70
  ~Xo~|
  ~&.X|
  OoMo|
  ----+

pattern VA52b opp value=75
  ~xX~|
  ~o&o|
  oOMx|
  ----+

pattern VA53 opp no_safety_check value=75
  ~&x|    ~&x|
  OM.|    aMb|
  ~X~|    ~X~|
  ~~~|    ~~~|
  ---+    ---+
  if countlib(a) > 4 && accuratelib(b, opp, 8, 0) > 2

pattern VA57 opp value=45
  ~~x~    ~~x~
  xoX~    xoa~
  ~&MO    ~&MO
  Xx~O    Xx~O
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)
