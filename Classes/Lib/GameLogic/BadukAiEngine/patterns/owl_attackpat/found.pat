# Moves that killed a group (X) in solved problems and in games, where no other pattern proposed them in time. Harvested
# by Tools/problems; the values belong together.
db owl_attackpat

pattern A2 own value=65
  &.XXx
  ~oM.X
  -----

pattern A3 opp value=65
  ~~~~o
  ~X&M~
  ~x.X~
  oO~x~
  -----

pattern A103 opp value=98
  .~X
  xMo
  &ox
  ~xx
  ---

pattern A106 own value=98
  ~~o~
  ~~o~
  ~~&x
  ~xMX
  xo~.
  ----

pattern A107 own value=98
  &x~
  XMX
  .x~
  ---

pattern A110 own value=98
  ~oXX
  &xoX
  ~Mx~
  ~~o~
  ----

pattern A111 opp value=98
  ~X~~
  Mo&X
  xXox
  ----

pattern A114 own connect value=99 symmetries=8
  ~X~~
  &MoX
  ~X~~
  ----

pattern A216b opp value=55
  ~oO    ~oO
  xM~    xM~
  .&~    a&~
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern A217 opp value=85
  X~~~    X~~~
  .MoO    aMoO
  o&~~    o&~~
  ----    ----
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern A217b own value=75
  ~X~    ~a~
  oox    oox
  xM.    xMb
  &~x    &~x
  ---    ---
  if countlib(a) != 2 && !play_attack_defend_n(opp, 1, 2, M, b, M)

pattern A218 opp value=81 symmetries=8
  ~O~
  &MX
  ~.~
  ---

pattern A220 opp value=75
  X.Xo    X.Xo
  ~&MO    ~aMO
  ~Oo~    ~Oo~
  ~~~~    ~~~~
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern A221 opp value=84
  ~o~~
  ~&o~
  ~oMx
  xxoX
  ~~~~
  ----

pattern A222 opp connect value=80
  ~M~~    ~M~~
  XoXx    Xoax
  x&.~    x&.~
  ----    ----
  if !attack_code(a) && !play_attack_defend_n(opp, 1, 1, M, M)

pattern A223 own connect value=35
  ~~X~~
  &Xx~~
  oMxOo
  -----

pattern A224 opp value=55
  ~x~~    ~x~~
  xxM.    xxM.
  &o.~    &oa~
  ----    ----
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern A225 own value=80
  &~~~    &~~~
  oMXX    oMXX
  ~X.X    ~a.X
  ----    ----
  if countlib(a) <= 3

pattern A227 own value=80
  ~xX
  oM~
  &Xo
  ---

pattern A227b opp connect value=80
  X&oo    X&oo
  ~.MX    ~.Ma
  ~~ox    ~~ox
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern A228 own value=65
  ~xX~
  o&MO
  ----

pattern A229b opp value=80
  ~XX~    ~XX~
  xoMo    xoMo
  ~~&O    ~~&a
  ~~~~    ~~~~
  ----    ----
  if countlib(a) > 4

pattern A229c own value=80
  ~X~
  X.X
  ~Mx
  &.o
  ---

pattern A229d own value=75
  ~~o~
  ~~Mx
  Xo&X
  ~~~x
  ----

pattern A230 own value=20
  &X~O    &a~O
  OXMo    OXMo
  ----    ----
  if countlib(a) != 3 && play_attack_defend_n(own, 1, 1, M, a)

pattern A231 own connect value=35
  ~x~~
  ~&~~
  Xoo~
  xMXX
  ~oo~

pattern A232 own value=80
  O&Xx
  oX.X
  ~MX~
  ----

pattern A233 opp value=80
  ~x~
  xXo
  xM.
  X&O
  ---

pattern A234 opp value=85
  oo~~
  ~Oxx
  ~&Mo
  ~xox
  ----

pattern A235 opp value=50
  OxX
  &O~
  M~~
  ---

pattern A238 opp value=75
  ~~~~x~
  ~o&xXx
  ooM.~o
  ------

pattern A239 opp value=80
  ~x~~
  x&x~
  ~OMx
  ~X~~
  ~~~~
  ----

pattern A240 opp value=60
  x&x
  oMO
  ~oX
  ---

pattern A302 opp value=30
  ~X~O~
  Xx&OO
  O~xM~
  -----

pattern A305 opp connect value=45
  ~Oo~
  ~xMX
  ~xox
  o&xo
  ----

pattern A501 opp connect value=80
  O~~X
  Xo.x
  ~&Mo
  ----

pattern A503 opp no_safety_check value=55
  O&Xx
  ~MoX
  ----

pattern A504 own connect value=69
  ~&o~~
  OoXx.
  ~.M.o
  -----

pattern A505 opp connect value=79
  &xo
  OMx
  Oxo
  ---

pattern A506 own connect value=75
  ~&.
  xMx
  X.X
  ---

pattern A507 opp value=80
  ~~X~
  xx..
  &.M.
  ----

pattern A508 opp connect value=76
  ~o~~    ~o~~
  ~Ooo    ~aoo
  o&MO    o&MO
  ~Ooo    ~Ooo
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern A510 opp value=79
  ~x~
  o&O
  OMo
  ---

pattern A511 own value=35
  o&X
  oMX
  oXX
  ~OX
  ---

pattern A512 own value=75
  ~&.~
  XXM~
  ~oXo
  ~~~~
  ----

pattern A515 opp connect value=80
  ~x&O    ~x&O
  oOM.    oOMa
  ----    ----
  if !owl_eyespace(a)

pattern A517 own value=5
  X&X
  .MX
  xX.
  ~~~
  ---

pattern A518 own value=60
  &~
  .o
  .M
  Xo
  .X
  --

pattern A603b own no_safety_check value=60
  &~~
  oxo
  XMx
  XoX
  ---

pattern A604 own no_safety_check value=55
  ~~~X    ~~~X
  x.X.    x.X.
  o&MX    o&Ma
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern A605 own value=35
  ~&|
  XX|
  XM|
  --+

pattern A606 opp value=80
  x&M    xaM
  X.X    X.X
  ---    ---
  if countlib(a) != 2 && !obvious_false_eye(M, opp)

pattern A607b opp no_safety_check value=75
  oox&|
  ~.M.|
  ----+

pattern A607c own no_safety_check value=80
  &xx~~    axx~~
  ~oxX~    ~oxX~
  XXM.X    XXM.b
  -----    -----
  if countlib(a) > 4 && !attack_code(b)

pattern A609 own no_safety_check value=50
  ~&x
  OXM
  ---

pattern A610 own no_safety_check value=75
  xX~
  MoX
  &x~
  ~X~
  ---

pattern A611 opp no_safety_check value=60
  Xx&O    Xx&a
  ~OMX    ~OMX
  ----    ----
  if !attack_code(a)

pattern A612 opp value=55
  &..X
  ~Mx~
  ~Oo~
  ----

pattern A616 opp no_safety_check value=70 symmetries=8
  XxX    axX
  ~M~    ~M~
  &.X    &.X
  ---    ---
  if countlib(a) > 2 && owl_eyespace(M)

pattern A617 own value=80
  ~x~~    ~x~~
  ~ox~    ~ox~
  ~&xX    ~axX
  MXo~    MXo~
  ----    ----
  if countlib(a) <= 3

pattern A619 own no_safety_check value=75
  o&X~    o&a~
  ~XMX    ~XMX
  ~oXx    ~oXx
  ~~~~    ~~~~
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern A620 opp value=35
  x&O    x&a
  xMo    xMo
  oX~    ob~
  ---    ---
  if attack_code(b) && !play_attack_defend_n(opp, 1, 1, M, a)

pattern A623 own no_safety_check value=80
  ~&|    ~a|
  oo|    oo|
  XM|    XM|
  X.|    X.|
  ~x|    ~x|
  --+    --+
  if countlib(a) > 2

pattern A703 own connect value=80
  &Xx    &Xx
  M.X    Mab
  xXx    xXx
  if countlib(b) != 2 && owl_topological_eye(a, opp) != 3

pattern A704 own connect value=80
  O&Oo    O&Oo
  ~XMo    ~XMo
  X.XX    XaXX
  ~X~o    ~X~o
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern A705b own connect value=82
  ~~&~    ~~&~
  ~xMX    ~xMX
  xx.X    xxab
  ~xX~    ~xX~
  if owl_eyespace(a) && !play_attack_defend_n(opp, 1, 1, M, b)

pattern A710 own connect value=70
  ~x~~
  ~&Xx
  ~.Mo
  xxXO

pattern A711 opp connect value=35
  o~x
  o&X
  XMO
  ..O

pattern A712 own value=80
  &Xx    aXx
  X.X    X.X
  Mxx    Mxx
  ~x~    ~x~
  if countlib(a) != 2 && accuratelib(M, opp, 8, 0) > 2

pattern A714 opp value=35
  ~&Ox
  XoMX
  ~ox~

pattern A716 opp connect value=75
  x&x~
  x.x~
  .M.O

pattern A802 own safe_for_opponent value=80
  &ox
  XMX
  Xo~
  ---

pattern A805 own value=80
  &.x
  xMo
  oXo
  ---

pattern A806 own connect value=70
  o&Xo
  MXO~
  ----
  if !owl_eyespace(M)

pattern A807 opp value=85
  ~O~~
  o&.X
  ~.M.
  ----

pattern A808 own value=80
  ~&X|    ~aX|
  ~MX|    ~MX|
  xX.|    xX.|
  .~~|    .~~|
  ---+    ---+
  if countlib(a) != 3

pattern A809 own value=75
  ~~~x~    ~~~x~
  ~xXX~    ~xXX~
  o&M.X    o&MaX
  -----    -----
  if owl_eyespace(a)

pattern A810 opp value=85
  ~~x~
  o&.X
  .MX~
  ..o~

pattern A812 own connect value=75
  ~~~x~
  o.Xo.
  &xMo~
  -----

pattern A901 opp no_safety_check value=70
  X.O|
  &Mx|
  X.o|
  ---+

pattern A903 opp no_safety_check value=80
  Xx~&X
  XoMoX
  -----

pattern A905 own no_safety_check value=84
  &Xo
  XMX
  ~Xx
  ---

pattern A908 own no_safety_check value=35
  XxX~
  ~&M.
  xoxx
  ----

pattern A909 opp no_safety_check value=70
  |~.~
  |&OX
  |M~O
  |.o~
  +---

pattern A911 opp no_safety_check value=65
  ~ox|
  xM&|
  ~Ox|
  ---+

pattern A912 own no_safety_check value=75 symmetries=8
  ~X~
  XMX
  &X~
  ---

pattern A916 own no_safety_check value=85
  ~X~|
  XX&|
  X.M|
  ---+

pattern A919 opp no_safety_check value=35
  |~OOx
  |~&Mx
  +----
  if accuratelib(M, own, 8, 0) > 1

pattern A920 opp no_safety_check value=65
  |~x~~
  |~&Xx
  |OOMx
  +----

pattern A1110 own value=95
  o.X~
  ~X.x
  &M.~
  ----

pattern A1111 opp value=95
  xXO~
  Xo&O
  ~.M.

pattern A1115 own connect value=95
  &X~~
  XoX~
  ~oMo
  ----

pattern A1125 opp value=95
  ~X~
  &.x
  oMo
  X~x

pattern A1130 opp value=95 symmetries=8
  ~x~
  ~M~
  O&O
  ---

pattern A1132 own value=95
  ~~x~|
  &~x~|
  xM~~|
  Xxo~|
  ----+

pattern A1136 opp value=95
  x&.~    x&a~
  XoM~    XoM~
  x~Xo    x~Xo
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern A1137 own connect value=89
  ~x~~
  ox~~
  ~&Mx
  ~~Xo
  ----
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern A1138 own value=95
  o~~
  &XX
  XO~
  Mx~
  ---

pattern A1139 own connect value=95
  &Xx
  X.X
  XXM
  ~O~
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern A1208 opp connect value=75 symmetries=8
  ~~o~~
  x&OXx
  ~xMx~
  -----

pattern A1303 opp no_safety_check value=90
  |oxX
  |&O~
  |MX~
  +---

pattern A1303b own no_safety_check value=50
  ~x~|
  xX&|
  xMX|
  ---+

pattern A1305b opp no_safety_check value=45
  X~~|
  oX&|
  xMO|
  ~x.|
  ---+

pattern A1306 opp no_safety_check value=89
  ~XX~|
  Xo~&|
  ~xM.|
  ----+

pattern A1307 opp no_safety_check value=60
  |x~x
  |&ox
  |oM~
  +---

pattern A1308 opp no_safety_check value=35
  ~~X~|
  ~o&o|
  ~xMo|
  ~Xox|
  oX~~|
  ----+

pattern A1310 opp no_safety_check value=65
  ~x|
  ~X|
  XM|
  ~&|
  ~~|
  --+

pattern A1310b own no_safety_check value=85
  x.o|
  XMx|
  Xo&|
  ~~.|
  ---+

pattern A1311 opp no_safety_check value=84
  |x&xX
  |oMO~
  +----

pattern A1311b opp no_safety_check value=89
  x~~~~|
  ooo~~|
  ~&Mx~|
  ~xo~~|
  ~~x~~|
  -----+

pattern A1312 opp no_safety_check value=90
  ~X&~|
  ~x.x|
  X.M.|
  ----+

pattern A1313 opp value=75
  .~~|
  ox&|
  oMx|
  ---+

pattern A1314 opp no_safety_check value=85
  X&|    X&|
  Xo|    ao|
  xM|    xM|
  ~o|    ~o|
  --+    --+
  if !attack_code(a)

pattern A1315 opp value=90
  ~~X|
  xo&|
  ~OM|
  .x.|
  ---+

pattern A1316 opp no_safety_check value=35
  .X|
  .M|
  &.|
  X~|
  --+

pattern A1319b own no_safety_check value=70
  ~O&|
  .Xo|
  ~~M|
  ~x.|
  ---+

pattern A1320 opp no_safety_check value=85
  ~&x|
  Xox|
  ~Mo|
  Xo~|
  ---+

pattern A1321 opp no_safety_check value=80
  |~X~
  |&.X
  |oMx
  |~~~
  +---

pattern A1322 opp no_safety_check value=80
  |&XO
  |.~~
  |MX~
  |o~~
  +---

pattern A1323 opp no_safety_check value=35
  ~XX|
  ~&.|
  OOM|
  ---+

pattern A1325 own value=89
  oo|
  XM|
  x&|
  ~~|
  --+

pattern A1326 opp value=89
  |.~x
  |&Mo
  |~oo
  +---

pattern A1328 opp no_safety_check value=50
  ~x|
  O&|
  ~M|
  Xx|
  --+

pattern A1329 opp no_safety_check value=35
  |oXoX
  |~&Mx
  |~oO~
  +----

pattern A1334 opp no_safety_check value=86
  |o&O~
  |xMxO
  +----

pattern A1337 opp no_safety_check value=75 symmetries=8
  |xX~
  |o&X
  |Mox
  +---

pattern A1338 own no_safety_check value=45
  |xXox~
  |o&MXo
  +-----

pattern A1339 opp no_safety_check value=85
  X~~|
  X.X|
  x&M|
  xX.|
  ---+

pattern A1340 opp no_safety_check value=80
  XX~|
  &.X|
  XMo|
  ---+

pattern A1341 opp no_safety_check value=90
  |oX~
  |&MX
  |oXx
  |~~~
  +---

pattern A1342 opp no_safety_check connect value=89
  ~Xx~
  Xo.x
  O&Mo
  ----

pattern A1343 opp no_safety_check value=35
  |~&xX~
  |~xMo~
  |~OooX
  +-----

pattern A1344 opp no_safety_check value=90
  ~~X~
  x&oX
  ~oMo
  ----

pattern A1345 opp no_safety_check value=35
  ~~x&|
  ~~ox|
  XoMo|
  ----+

pattern A1346 opp no_safety_check value=30
  ~XX|
  ~&M|
  OOO|
  ---+

pattern A1347 opp no_safety_check value=45
  ~&X|
  Xox|
  xMo|
  ---+

pattern A1349a own no_safety_check value=45
  |.~~    |.~~
  |&XX    |&Xa
  |Mo~    |Mo~
  |oo~    |oo~
  +---    +---
  if !attack_code(a)

pattern A1349b opp no_safety_check value=84
  |~~X    |~~X
  |&.x    |a.x
  |oMo    |oMo
  +---    +---
  if !attack_code(a)

pattern A1351 opp no_safety_check value=81
  |oX~
  |&MX
  +---

pattern A1608b opp value=75
  ~O~~
  ~OOo
  oxMo
  ~&Oo
  ----

pattern A1609 opp no_safety_check value=70
  xx~~
  ~o&X
  ~MoX
  ----
