# Moves that killed a group (X) in solved problems and in games, where no other pattern proposed them in time. Harvested
# by Tools/problems; the values belong together.
db owl_attackpat

pattern A2 own value=65
  oXx
  &Mo
  oXo
  ---

pattern A3 opp value=65
  o&X
  oM.
  oXo
  ~~~
  ---

pattern A101 opp value=98 symmetries=8
  ~o~
  &MX
  xox
  ---

pattern A102 own value=98
  ~.Xo
  x&Mx
  ----

pattern A103 opp value=98
  ~x
  Mx
  &o
  --

pattern A106 opp value=98 symmetries=8
  o&.
  .MX
  o.o
  ---

pattern A107 opp value=91
  ~Xx
  &x.
  oM.
  ---

pattern A110 own value=95
  ~~x
  &xx
  XM~
  x~~
  ---

pattern A111 opp value=50
  Xoo
  &Mo
  o.X
  ---

pattern A114 opp connect value=98 symmetries=8
  X.x
  oM.
  &.x
  ---

pattern A207d opp value=75
  xox
  xMX
  .&.
  ---

pattern A208a opp value=70 symmetries=8
  &~X    a~X
  xMx    xMx
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern A208b opp value=76
  .oX
  oMx
  o&.
  ---

pattern A208c opp value=20
  XOo
  &MX
  x.o
  ~~~
  ---

pattern A208d own value=85
  x&x    xax
  xMX    xMX
  x.x    x.x
  ---    ---
  if countlib(a) != 3 && !attack_code(a)

pattern A209 opp value=80 symmetries=8
  oxo
  XMX
  .&.
  ~~~
  ---

pattern A211 own value=85
  ~&x
  ~XM
  xox
  ---

pattern A214 own value=84
  ~~x~
  xoX.
  ~&Mo
  ----

pattern A215 opp value=80
  ~.X
  xMo
  &ox
  ~~~
  ---

pattern A216 opp value=80 symmetries=8
  Xox    Xox
  oM.    oM.
  &ox    aox
  ---    ---
  if countlib(a) > 1

pattern A216b opp value=60
  ~~XX
  ~&x~
  oMo~
  ----

pattern A217 opp connect value=71
  &~.    &~a
  OMO    OMO
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

pattern A217b opp value=45
  ~~X
  xMx
  &.~
  ---

pattern A218 own value=84
  ~~x
  XoX
  &Mo
  ---

pattern A220 own value=75
  &xX    axb
  xMX    xMX
  ---    ---
  if countlib(b) != 3 && play_attack_defend_n(opp, 1, 1, M, a)

pattern A221 opp value=85
  ~oX
  &M.
  oo.
  ---

pattern A222 own value=80
  .XX
  &Mo
  X.X
  ---

pattern A223 own value=84
  &.o
  XMX
  oxo
  ~~~
  ---

pattern A224 opp connect value=80
  &x~    ax~
  xMo    xMo
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern A225 opp value=85
  XxX
  &.M
  ---

pattern A227 opp value=75
  .~
  oM
  &.
  ~X
  --

pattern A227b own value=80
  XXO
  &Mo
  ---

pattern A228 own value=80
  o~o
  XMx
  &xo
  ---
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern A229b opp value=75
  ~~&oo    ~~aoo
  OX.Mo    OX.Mo
  -----    -----
  if countlib(a) == 2 && play_attack_defend_n(own, 1, 1, M, a)

pattern A229c own value=80
  oXo
  &M.
  ~Xx
  ---

pattern A229d opp connect value=84
  oxx
  &Mx
  Xox
  ---

pattern A230 own value=55
  &o~
  XMx
  Xox
  ---

pattern A231 own value=85
  xx&X
  ~xMX
  ~~Xo

pattern A232 own value=81
  XXo
  &MX
  XXx
  ---

pattern A233 own value=80
  xXX
  &Mo
  xXx
  ---

pattern A234 own value=80
  ~oX    ~oa
  &Mo    &Mo
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern A235 opp connect value=35
  o&O
  oM.
  Ooo
  ~~~
  ---

pattern A238 opp value=80
  Xoo
  oMx
  &o.
  ---

pattern A239 opp value=75
  x&o    xao
  ~Mx    ~Mx
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern A240 own value=75
  &Xx
  .M.
  oXX
  ~~~
  ---

pattern A302 opp value=30
  ooX
  .Mx
  &oX
  ~~~
  ---

pattern A305 opp connect value=45 symmetries=8
  X.X
  .MX
  X&X
  ---

pattern A501 opp connect value=35
  ooo~
  XMo~
  o&X.
  ~~~~
  ----

pattern A503 opp no_safety_check value=45
  ~xx
  ~O~
  M&O
  ---

pattern A504 own connect value=80
  .oX
  &MX
  o.X
  ---

pattern A505 opp value=79
  Xxo
  oMx
  &o.
  ---

pattern A506 own value=75
  &~~
  ~Mx
  ~Xo
  ---
  if !owl_eyespace(M)

pattern A507 own value=80
  xx    xx
  ~M    ~M
  &X    &a
  --    --
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern A508 own value=75
  &XX
  XO~
  M~~
  ---

pattern A510 own connect value=74
  ~~X
  &Xo
  ~MX
  ---

pattern A511 own connect value=6 symmetries=8
  .&.
  XMX
  ---

pattern A512 opp connect value=75
  ..X
  xMo
  o&o
  ~~~
  ---

pattern A515 opp connect value=80
  o&X
  .M.
  XX.
  ~~~
  ---

pattern A517 own value=5
  ooO
  oMX
  o&X
  ---

pattern A518 own value=55
  ~&oo~
  ~oMX~
  .oXoX
  ~~X~~
  -----

pattern A603b opp no_safety_check value=50 symmetries=8
  ~x~    ~x~
  ~M~    ~M~
  &.X    a.X
  ---    ---
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern A604 own no_safety_check value=70
  xX
  Mo
  &X
  ox
  --

pattern A605 own value=80
  .Xx
  &Mo
  X.X
  ---

pattern A606 own no_safety_check value=70
  ~&M|    ~aM|
  xXo|    xXo|
  ---+    ---+
  if countlib(a) <= 2 && attack_code(a)

pattern A607b opp no_safety_check value=50
  X~~    X~~
  &oX    &oX
  XMO    XMa
  ---    ---
  if attack_code(a)

pattern A607c own no_safety_check value=75
  .XX    aXX
  XM.    XM.
  &ox    &ox
  ---    ---
  if !owl_eyespace(a) && play_attack_defend_n(own, 1, 1, M, M)

pattern A609 opp value=35
  ~~o    ~~o
  XM~    aM~
  o&o    o&o
  ~~~    ~~~
  ---    ---
  if countlib(a) == 2

pattern A610 opp no_safety_check value=80
  ~X~|    ~X~|
  .&X|    .&X|
  XM.|    aM.|
  ---+    ---+
  if countlib(a) == 3

pattern A611 opp value=65
  x&o    xao
  oMX    oMb
  ---    ---
  if countlib(b) == 2 && attack_code(a)

pattern A612 own no_safety_check value=69
  xXX    xXa
  &Mo    &Mo
  .xx    .xx
  ---    ---
  if countlib(a) != 3

pattern A616 opp value=55
  xX~~
  &oMx
  ~~x~
  ----

pattern A617 own no_safety_check value=60
  XXo|
  &MX|
  .X.|
  ---+

pattern A619 opp no_safety_check value=75
  x&X~
  oMox
  Xxx~
  ~~~~
  ----

pattern A620 own value=80
  xX~    xX~
  &Mo    &Mo
  .o.    ao.
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, a) && obvious_false_eye(a, opp)

pattern A623 own no_safety_check value=80
  &XX~
  XMoX
  ----

pattern A703 opp connect value=82
  ~~X
  ~&o
  OM.
  xxx

pattern A704 opp value=50
  ~&M    ~aM
  xxo    xxo
  if accuratelib(M, own, 8, 0) > 2 && !play_attack_defend_n(own, 0, 1, M, a)

pattern A705b opp connect value=79 symmetries=8
  X&.    X&a
  oMX    oMb
  XX.    XX.
  if countlib(b) != 3 && owl_topological_eye(a, opp) != 3

pattern A710 opp value=35
  ~XOo    ~XOo
  ~&Mo    ~&Mo
  O.Xo    a.Xo
  ~x~~    ~x~~
  if countlib(a) != 2

pattern A711 own connect value=82
  X~~
  o&.
  XM.
  o..

pattern A712 opp connect value=65
  X&oo
  ~Mo~
  X..~

pattern A714 opp connect value=55 symmetries=8
  ~~oO    ~~oO
  ~&Mo    ~&Mo
  X.X~    XaX~
  ~X~~    ~X~~
  if owl_eyespace(a) && !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern A716 opp connect value=80
  o&oX
  XMo~
  .~o~

pattern A802 opp safe_for_opponent value=74
  oxo
  &Mx
  Xox
  ~~~
  ---

pattern A805 own value=84
  ~&X~
  oXoX
  ~Mx~
  ----
  if !owl_eyespace(M)

pattern A806 opp connect value=74 symmetries=8
  &~X
  xxx
  xMx
  ---
  if owl_eyespace(M)

pattern A807 own value=84
  x~&X    x~aX
  xMX~    xMX~
  ----    ----
  if countlib(a) <= 4

pattern A808 opp value=75
  |~.oX
  |~&Mo
  |~ooo
  +----

pattern A809 own value=85
  Xxo
  oMX
  &.~
  ---

pattern A810 own value=84
  &~~~
  xMXo
  X.ox

pattern A812 own connect value=85
  xxx
  XMX
  &Xo
  ---

pattern A901 opp no_safety_check value=70
  |.Xo
  |&MX
  +---

pattern A903 opp no_safety_check value=65
  Xx&O
  ~OMx
  ----

pattern A905 own no_safety_check value=85
  Xo.x
  &XMo
  ----

pattern A908 opp no_safety_check value=84
  XoO|
  xM&|
  X.x|
  ---+

pattern A909 own no_safety_check value=45
  ~.X.
  .&MX
  ----

pattern A911 own no_safety_check value=80
  |oxX
  |&Mo
  |oXX
  |~~~
  +---

pattern A912 own no_safety_check value=35
  |~&o.
  |~XM.
  +----

pattern A916 opp no_safety_check value=80 symmetries=8
  ~~x~~
  ~&oX~
  xoMox
  -----

pattern A919 opp no_safety_check value=35
  |~~XX
  |~&.x
  |~.Mx
  +----
  if accuratelib(M, opp, 8, 0) > 2

pattern A920 opp no_safety_check value=81
  |&xX
  |oMo
  |xxX
  +---

pattern A1110 own value=95
  ~o~
  xM.
  x&X
  ~~~
  ---

pattern A1111 own value=95
  ~.X
  .Mo
  &X~
  ~~~
  ---

pattern A1115 own value=95
  ~&X
  XMx
  x.~
  ---

pattern A1125 opp connect value=80
  x&~~
  xM~x
  ~.xX

pattern A1130 opp value=95 symmetries=8
  ~O~
  o&o
  .M.
  ---

pattern A1132 own value=95
  ~o|
  XM|
  x&|
  ~~|
  --+

pattern A1136 opp connect value=95
  x&o    xao
  ~Mx    ~Mx
  .oX    .oX
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern A1137 own value=95
  x~~    x~~
  oX~    oa~
  &Mo    &Mo
  ---    ---
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern A1138 opp value=95
  ~&x
  XoX
  xM~

pattern A1139 own connect value=95
  X&.    a&.
  .Mx    .Mx
  xoX    xoX
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern A1208 opp connect value=79
  ooX
  &Mo
  o.X
  ---

pattern A1302 own no_safety_check value=90
  ~xX~|
  ~&Mx|
  xo..|
  ----+

pattern A1303 opp no_safety_check value=90
  ~X~|
  xo&|
  xMo|
  ---+

pattern A1303b opp no_safety_check value=50
  X.X|
  .M&|
  ..X|
  ---+

pattern A1305 opp no_safety_check value=89
  &.~|
  OM.|
  ---+

pattern A1305b opp no_safety_check value=90
  ~~x|
  Xo&|
  xMo|
  ---+

pattern A1306 opp no_safety_check value=80
  |~x&.
  |X.M.
  +----

pattern A1307 opp no_safety_check value=86
  |xxx
  |oMX
  |&oX
  +---

pattern A1308 opp no_safety_check value=35
  x~&|
  oM.|
  x.o|
  ---+

pattern A1310 opp no_safety_check value=79
  |&XO
  |ox~
  |Mx~
  |o~~
  +---

pattern A1310b opp no_safety_check value=55
  .X.|
  &Mx|
  XO.|
  ---+

pattern A1311 own no_safety_check value=65
  |~XX
  |&Mo
  |x~x
  +---

pattern A1311b own no_safety_check value=75
  XXX|
  oM&|
  xXx|
  ---+

pattern A1312 own no_safety_check value=30
  &X|
  ~M|
  X.|
  --+

pattern A1313 opp value=90
  |o~o
  |&MX
  |o~x
  |~~~
  +---

pattern A1314 opp no_safety_check value=75
  Ox&|    Oxa|
  ~Mo|    ~Mo|
  ---+    ---+
  if !attack_code(a)

pattern A1315 opp value=89
  X~~|
  x&o|
  ~Mx|
  ---+

pattern A1316 opp no_safety_check value=90
  x~|
  o&|
  XM|
  --+

pattern A1319b opp no_safety_check value=50
  |X.X
  |&M.
  +---

pattern A1320 opp no_safety_check value=79
  .xo~|
  &MX~|
  X.X~|
  ----+

pattern A1321 own no_safety_check value=35
  o&X~|
  XM.~|
  ----+

pattern A1322 opp no_safety_check value=75
  ~XX|
  ~&.|
  OOM|
  ---+

pattern A1323 opp no_safety_check value=70 symmetries=8
  |xX~
  |o&X
  |Mox
  +---

pattern A1325 opp value=75
  o&X~|
  .Mo.|
  ----+

pattern A1326 opp value=80
  x~|
  o&|
  xM|
  --+

pattern A1328 own no_safety_check value=80
  &..|
  XMX|
  ...|
  ---+

pattern A1329 opp no_safety_check value=79
  X~&|
  OM.|
  ---+

pattern A1334 opp no_safety_check value=65
  |&.X
  |oMx
  |xx~
  +---

pattern A1337 opp no_safety_check value=50
  X&X~|
  .M.~|
  .Xo~|
  ----+

pattern A1338 opp no_safety_check value=75
  |&OOx
  |~xMx
  +----

pattern A1339 opp no_safety_check value=50
  .XX~|
  &M.~|
  .o.~|
  ----+

pattern A1340 opp no_safety_check value=75 symmetries=8
  |oX~
  |&MX
  |oX~
  |~~~
  +---

pattern A1341 opp no_safety_check value=86
  ~&~|
  x.x|
  oM.|
  ~~o|
  ---+

pattern A1342 opp no_safety_check connect value=89
  ~X~~
  ~x&X
  oMoX
  ----

pattern A1343 opp no_safety_check value=81
  X~|
  Xo|
  &M|
  Xo|
  --+

pattern A1344 opp no_safety_check value=65 symmetries=8
  ~X~
  &.X
  ~M~
  ~~~
  ---

pattern A1345 opp no_safety_check value=45
  |&X~
  |ox~
  |M~~
  |oxX
  +---

pattern A1346 opp no_safety_check value=60 symmetries=8
  oX|
  XM|
  o&|
  ~~|
  --+

pattern A1347 opp no_safety_check value=89
  |&xooo
  |.Mx~~
  +-----

pattern A1349a opp no_safety_check value=50
  o&X~|    o&X~|
  oMo~|    oMo~|
  Xxx~|    axx~|
  ~~~~|    ~~~~|
  ----+    ----+
  if attack_code(a)

pattern A1349b opp no_safety_check value=65 symmetries=8
  |~XXo    |~aXo
  |~.MX    |~.MX
  |~&.X    |~&.X
  +----    +----
  if !attack_code(a)

pattern A1351 opp no_safety_check value=50
  ~~&~|
  ox.o|
  ~.M.|
  ----+

pattern A1608b opp value=45
  o&X
  oMo
  Xxo
  ---

pattern A1609 opp no_safety_check value=69
  xX~~
  ~o&X
  ~MoX
  ----
