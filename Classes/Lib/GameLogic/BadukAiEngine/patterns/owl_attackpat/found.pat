# Moves that killed a group (X) in solved problems and in games, where no other pattern proposed them in time. Harvested
# by Tools/problems; the values belong together.
db owl_attackpat

# crawl on the first line, right in 6 of the drawn problems
pattern A2 own value=65
  &.XXx
  ~oM.X
  -----

# cut, right in 16 of the drawn problems
pattern A3 opp value=65
  ~~~~o
  ~X&M~
  ~x.X~
  oO~x~
  -----

# push, right in 14 of the drawn problems
pattern A103 opp value=98
  .~X
  xMo
  &ox
  ~xx
  ---

# cut, right in 136 of the drawn problems
pattern A106 own value=98
  ~~o~
  ~~o~
  ~~&x
  ~xMX
  xo~.
  ----

# cut, right in 150 of the drawn problems
pattern A107 own value=98
  &x~
  XMX
  .x~
  ---

# cut, right in 15 of the drawn problems
pattern A110 own value=98
  ~oXX
  &xoX
  ~Mx~
  ~~o~
  ----

# push, right in 80 of the drawn problems
pattern A111 opp value=98
  ~X~~
  Mo&X
  xXox
  ----

# cut, right in 40 of the drawn problems
pattern A114 own connect value=99 symmetries=8
  ~X~~
  &MoX
  ~X~~
  ----

# cut, right in 205 of the drawn problems
pattern A216b opp value=55
  ~oO    ~oO
  xM~    xM~
  .&~    a&~
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# cut, right in 41 of the drawn problems
pattern A217 opp value=85
  X~~~    X~~~
  .MoO    aMoO
  o&~~    o&~~
  ----    ----
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# diagonal move, right in 11 of the drawn problems
pattern A217b own value=75
  ~X~    ~a~
  oox    oox
  xM.    xMb
  &~x    &~x
  ---    ---
  if countlib(a) != 2 && !play_attack_defend_n(opp, 1, 2, M, b, M)

# cut, right in 421 of the drawn problems
pattern A218 opp value=81 symmetries=8
  ~O~
  &MX
  ~.~
  ---

# cut, right in one of the drawn problems
pattern A220 opp value=75
  X.Xo    X.Xo
  ~&MO    ~aMO
  ~Oo~    ~Oo~
  ~~~~    ~~~~
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

# push, right in 74 of the drawn problems
pattern A221 opp value=84
  ~o~~
  ~&o~
  ~oMx
  xxoX
  ~~~~
  ----

# rescue of stones in atari, right in 8 of the drawn problems
pattern A222 opp connect value=80
  ~M~~    ~M~~
  XoXx    Xoax
  x&.~    x&.~
  ----    ----
  if !attack_code(a) && !play_attack_defend_n(opp, 1, 1, M, M)

# hane on the first line, right in 59 of the drawn problems
pattern A223 own connect value=35
  ~~X~~
  &Xx~~
  oMxOo
  -----

# placement, right in 148 of the drawn problems
pattern A224 opp value=55
  ~x~~    ~x~~
  xxM.    xxM.
  &o.~    &oa~
  ----    ----
  if play_attack_defend_n(own, 1, 2, M, a, a)

# cut, right in 57 of the drawn problems
pattern A225 own value=80
  &~~~    &~~~
  oMXX    oMXX
  ~X.X    ~a.X
  ----    ----
  if countlib(a) <= 3

# cut, right in 55 of the drawn problems
pattern A227 own value=80
  ~xX
  oM~
  &Xo
  ---

# push, right in 68 of the drawn problems
pattern A227b opp connect value=80
  X&oo    X&oo
  ~.MX    ~.Ma
  ~~ox    ~~ox
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

# connection on the first line, right in 24 of the drawn problems
pattern A228 own value=65
  ~xX~
  o&MO
  ----

# cut, right in 23 of the drawn problems
pattern A229b opp value=80
  ~XX~    ~XX~
  xoMo    xoMo
  ~~&O    ~~&a
  ~~~~    ~~~~
  ----    ----
  if countlib(a) > 4

# hane, right in 11 of the drawn problems
pattern A229c own value=80
  ~X~
  X.X
  ~Mx
  &.o
  ---

# connection, right in 9 of the drawn problems
pattern A229d own value=75
  ~~o~
  ~~Mx
  Xo&X
  ~~~x
  ----

# hane on the first line, right in 42 of the drawn problems
pattern A230 own value=20
  &X~O    &a~O
  OXMo    OXMo
  ----    ----
  if countlib(a) != 3 && play_attack_defend_n(own, 1, 1, M, a)

# cut, right in 46 of the drawn problems
pattern A231 own connect value=35
  ~x~~
  ~&~~
  Xoo~
  xMXX
  ~oo~

# capture, right in 52 of the drawn problems
pattern A232 own value=80
  O&Xx
  oX.X
  ~MX~
  ----

# cut
pattern A233 opp value=80
  ~x~
  xXo
  xM.
  X&O
  ---

# cut, right in 366 of the drawn problems
pattern A234 opp value=85
  oo~~
  ~Oxx
  ~&Mo
  ~xox
  ----

# capture, right in 163 of the drawn problems
pattern A235 opp value=50
  OxX
  &O~
  M~~
  ---

# hane on the first line, right in 48 of the drawn problems
pattern A238 opp value=75
  ~~~~x~
  ~o&xXx
  ooM.~o
  ------

# cut, right in 9 of the drawn problems
pattern A239 opp value=80
  ~x~~
  x&x~
  ~OMx
  ~X~~
  ~~~~
  ----

# push, right in 69 of the drawn problems
pattern A240 opp value=60
  x&x
  oMO
  ~oX
  ---

# descent, right in 62 of the drawn problems
pattern A302 opp value=30
  ~X~O~
  Xx&OO
  O~xM~
  -----

# cut, right in 34 of the drawn problems
pattern A305 opp connect value=45
  ~Oo~
  ~xMX
  ~xox
  o&xo
  ----

# crawl on the first line, right in 26 of the drawn problems
pattern A501 opp connect value=80
  O~~X
  Xo.x
  ~&Mo
  ----

# throw-in, right in 545 of the drawn problems
pattern A503 opp no_safety_check value=55
  O&Xx
  ~MoX
  ----

# hane on the first line, right in 7 of the drawn problems
pattern A504 own connect value=69
  ~&o~~
  OoXx.
  ~.M.o
  -----

# cut, right in 12 of the drawn problems
pattern A505 opp connect value=79
  &xo
  OMx
  Oxo
  ---

# cut, right in 9 of the drawn problems
pattern A506 own connect value=75
  ~&.
  xMx
  X.X
  ---

# placement on the first line, right in 84 of the drawn problems
pattern A507 opp value=80
  ~~X~
  xx..
  &.M.
  ----

# capture, right in 7 of the drawn problems
pattern A508 opp connect value=76
  ~o~~    ~o~~
  ~Ooo    ~aoo
  o&MO    o&MO
  ~Ooo    ~Ooo
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# crawl on the first line, right in 32 of the drawn problems
pattern A510 opp value=79
  ~x~
  o&O
  OMo
  ---

# push
pattern A511 own value=35
  o&X
  oMX
  oXX
  ~OX
  ---

# cut, right in 52 of the drawn problems
pattern A512 own value=75
  ~&.~
  XXM~
  ~oXo
  ~~~~
  ----

# crawl on the first line, right in 29 of the drawn problems
pattern A515 opp connect value=80
  ~x&O    ~x&O
  oOM.    oOMa
  ----    ----
  if !owl_eyespace(a)

# cut, right in 7 of the drawn problems
pattern A517 own value=5
  X&X
  .MX
  xX.
  ~~~
  ---

# placement on the first line, right in 5 of the drawn problems
pattern A518 own value=60
  &~
  .o
  .M
  Xo
  .X
  --

# throw-in, right in 22 of the drawn problems
pattern A603b own no_safety_check value=60
  &~~
  oxo
  XMx
  XoX
  ---

# throw-in, right in 17 of the drawn problems
pattern A604 own no_safety_check value=55
  ~~~X    ~~~X
  x.X.    x.X.
  o&MX    o&Ma
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

# placement on the first line
pattern A605 own value=35
  ~&|
  XX|
  XM|
  --+

# cut, right in 94 of the drawn problems
pattern A606 opp value=80
  x&M    xaM
  X.X    X.X
  ---    ---
  if countlib(a) != 2 && !obvious_false_eye(M, opp)

# throw-in, right in 35 of the drawn problems
pattern A607b opp no_safety_check value=75
  oox&|
  ~.M.|
  ----+

# capture, right in 3 of the drawn problems
pattern A607c own no_safety_check value=80
  &xx~~    axx~~
  ~oxX~    ~oxX~
  XXM.X    XXM.b
  -----    -----
  if countlib(a) > 4 && !attack_code(b)

# capture, right in 576 of the drawn problems
pattern A609 own no_safety_check value=50
  ~&x
  OXM
  ---

# throw-in, right in 31 of the drawn problems
pattern A610 own no_safety_check value=75
  xX~
  MoX
  &x~
  ~X~
  ---

# capture, right in 70 of the drawn problems
pattern A611 opp no_safety_check value=60
  Xx&O    Xx&a
  ~OMX    ~OMX
  ----    ----
  if !attack_code(a)

# push, right in 3 of the drawn problems
pattern A612 opp value=55
  &..X
  ~Mx~
  ~Oo~
  ----

# throw-in, right in 115 of the drawn problems
pattern A616 opp no_safety_check value=70 symmetries=8
  XxX    axX
  ~M~    ~M~
  &.X    &.X
  ---    ---
  if countlib(a) > 2 && owl_eyespace(M)

# capture, right in 38 of the drawn problems
pattern A617 own value=80
  ~x~~    ~x~~
  ~ox~    ~ox~
  ~&xX    ~axX
  MXo~    MXo~
  ----    ----
  if countlib(a) <= 3

# capture, right in 157 of the drawn problems
pattern A619 own no_safety_check value=75
  o&X~    o&a~
  ~XMX    ~XMX
  ~oXx    ~oXx
  ~~~~    ~~~~
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# cut, right in 116 of the drawn problems
pattern A620 opp value=35
  x&O    x&a
  xMo    xMo
  oX~    ob~
  ---    ---
  if attack_code(b) && !play_attack_defend_n(opp, 1, 1, M, a)

# hane on the first line, right in 7 of the drawn problems
pattern A623 own no_safety_check value=80
  ~&|    ~a|
  oo|    oo|
  XM|    XM|
  X.|    X.|
  ~x|    ~x|
  --+    --+
  if countlib(a) > 2

# crawl on the first line, right in 69 of the drawn problems
pattern A703 own connect value=80
  &Xx    &Xx
  M.X    Mab
  xXx    xXx
  if countlib(b) != 2 && owl_topological_eye(a, opp) != 3

# cut, right in 6 of the drawn problems
pattern A704 own connect value=80
  O&Oo    O&Oo
  ~XMo    ~XMo
  X.XX    XaXX
  ~X~o    ~X~o
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# cut, right in 13 of the drawn problems
pattern A705b own connect value=82
  ~~&~    ~~&~
  ~xMX    ~xMX
  xx.X    xxab
  ~xX~    ~xX~
  if owl_eyespace(a) && !play_attack_defend_n(opp, 1, 1, M, b)

# cut, right in 3 of the drawn problems
pattern A710 own connect value=70
  ~x~~
  ~&Xx
  ~.Mo
  xxXO

# cut
pattern A711 opp connect value=35
  o~x
  o&X
  XMO
  ..O

# cut, right in 61 of the drawn problems
pattern A712 own value=80
  &Xx    aXx
  X.X    X.X
  Mxx    Mxx
  ~x~    ~x~
  if countlib(a) != 2 && accuratelib(M, opp, 8, 0) > 2

# push, right in 26 of the drawn problems
pattern A714 opp value=35
  ~&Ox
  XoMX
  ~ox~

# placement on the first line, right in 50 of the drawn problems
pattern A716 opp connect value=75
  x&x~
  x.x~
  .M.O

# cut, right in 61 of the drawn problems
pattern A802 own safe_for_opponent value=80
  &ox
  XMX
  Xo~
  ---

# cut, right in 8 of the drawn problems
pattern A805 own value=80
  &.x
  xMo
  oXo
  ---

# capture, right in 21 of the drawn problems
pattern A806 own connect value=70
  o&Xo
  MXO~
  ----
  if !owl_eyespace(M)

# placement on the first line, right in 27 of the drawn problems
pattern A807 opp value=85
  ~O~~
  o&.X
  ~.M.
  ----

# cut
pattern A808 own value=80
  ~&X|    ~aX|
  ~MX|    ~MX|
  xX.|    xX.|
  .~~|    .~~|
  ---+    ---+
  if countlib(a) != 3

# crawl on the first line, right in 17 of the drawn problems
pattern A809 own value=75
  ~~~x~    ~~~x~
  ~xXX~    ~xXX~
  o&M.X    o&MaX
  -----    -----
  if owl_eyespace(a)

# cut, right in 2 of the drawn problems
pattern A810 opp value=85
  ~~x~
  o&.X
  .MX~
  ..o~

# crawl on the first line, right in 2 of the drawn problems
pattern A812 own connect value=75
  ~~~x~
  o.Xo.
  &xMo~
  -----

# throw-in, right in 44 of the drawn problems
pattern A901 opp no_safety_check value=70
  X.O|
  &Mx|
  X.o|
  ---+

# throw-in, right in 230 of the drawn problems
pattern A903 opp no_safety_check value=80
  Xx~&X
  XoMoX
  -----

# capture, right in 108 of the drawn problems
pattern A905 own no_safety_check value=84
  &Xo
  XMX
  ~Xx
  ---

# push, right in 63 of the drawn problems
pattern A908 own no_safety_check value=35
  XxX~
  ~&M.
  xoxx
  ----

# diagonal move on the first line, right in one of the drawn problems
pattern A909 opp no_safety_check value=70
  |~.~
  |&OX
  |M~O
  |.o~
  +---

# throw-in, right in 17 of the drawn problems
pattern A911 opp no_safety_check value=65
  ~ox|
  xM&|
  ~Ox|
  ---+

# capture, right in 166 of the drawn problems
pattern A912 own no_safety_check value=75 symmetries=8
  ~X~
  XMX
  &X~
  ---

# throw-in, right in 130 of the drawn problems
pattern A916 own no_safety_check value=85
  ~X~|
  XX&|
  X.M|
  ---+

# capture, right in 25 of the drawn problems
pattern A919 opp no_safety_check value=35
  |~OOx
  |~&Mx
  +----
  if accuratelib(M, own, 8, 0) > 1

# throw-in, right in 17 of the drawn problems
pattern A920 opp no_safety_check value=65
  |~x~~
  |~&Xx
  |OOMx
  +----

# crawl on the first line, right in 2 of the drawn problems
pattern A1110 own value=95
  o.X~
  ~X.x
  &M.~
  ----

# hane on the first line, right in 32 of the drawn problems
pattern A1111 opp value=95
  xXO~
  Xo&O
  ~.M.

# hane on the first line, right in 92 of the drawn problems
pattern A1115 own connect value=95
  &X~~
  XoX~
  ~oMo
  ----

# placement, right in 91 of the drawn problems
pattern A1125 opp value=95
  ~X~
  &.x
  oMo
  X~x

# capture, right in 47 of the drawn problems
pattern A1130 opp value=95 symmetries=8
  ~x~
  ~M~
  O&O
  ---

# cut, right in 99 of the drawn problems
pattern A1132 own value=95
  ~~x~|
  &~x~|
  xM~~|
  Xxo~|
  ----+

# hane, right in 58 of the drawn problems
pattern A1136 opp value=95
  x&.~    x&a~
  XoM~    XoM~
  x~Xo    x~Xo
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# cut, right in 29 of the drawn problems
pattern A1137 own connect value=89
  ~x~~
  ox~~
  ~&Mx
  ~~Xo
  ----
  if !play_attack_defend_n(opp, 1, 1, M, M)

# capture, right in 128 of the drawn problems
pattern A1138 own value=95
  o~~
  &XX
  XO~
  Mx~
  ---

# capture, right in 22 of the drawn problems
pattern A1139 own connect value=95
  &Xx
  X.X
  XXM
  ~O~
  if !play_attack_defend_n(opp, 1, 1, M, M)

# descent, right in 43 of the drawn problems
pattern A1208 opp connect value=75 symmetries=8
  ~~o~~
  x&OXx
  ~xMx~
  -----

# capture, right in 73 of the drawn problems
pattern A1303 opp no_safety_check value=90
  |oxX
  |&O~
  |MX~
  +---

# capture, right in 345 of the drawn problems
pattern A1303b own no_safety_check value=50
  ~x~|
  xX&|
  xMX|
  ---+

# push
pattern A1305b opp no_safety_check value=45
  X~~|
  oX&|
  xMO|
  ~x.|
  ---+

# throw-in, right in 69 of the drawn problems
pattern A1306 opp no_safety_check value=89
  ~XX~|
  Xo~&|
  ~xM.|
  ----+

# throw-in, right in 308 of the drawn problems
pattern A1307 opp no_safety_check value=60
  |x~x
  |&ox
  |oM~
  +---

# cut, right in 15 of the drawn problems
pattern A1308 opp no_safety_check value=35
  ~~X~|
  ~o&o|
  ~xMo|
  ~Xox|
  oX~~|
  ----+

# capture, right in 274 of the drawn problems
pattern A1310 opp no_safety_check value=65
  ~x|
  ~X|
  XM|
  ~&|
  ~~|
  --+

# throw-in, right in 15 of the drawn problems
pattern A1310b own no_safety_check value=85
  x.o|
  XMx|
  Xo&|
  ~~.|
  ---+

# throw-in, right in 121 of the drawn problems
pattern A1311 opp no_safety_check value=84
  |x&xX
  |oMO~
  +----

# cut, right in 59 of the drawn problems
pattern A1311b opp no_safety_check value=89
  x~~~~|
  ooo~~|
  ~&Mx~|
  ~xo~~|
  ~~x~~|
  -----+

# throw-in, right in 173 of the drawn problems
pattern A1312 opp no_safety_check value=90
  ~X&~|
  ~x.x|
  X.M.|
  ----+

# hane on the first line, right in 14 of the drawn problems
pattern A1313 opp value=75
  .~~|
  ox&|
  oMx|
  ---+

# throw-in, right in 297 of the drawn problems
pattern A1314 opp no_safety_check value=85
  X&|    X&|
  Xo|    ao|
  xM|    xM|
  ~o|    ~o|
  --+    --+
  if !attack_code(a)

# descent, right in 3 of the drawn problems
pattern A1315 opp value=90
  ~~X|
  xo&|
  ~OM|
  .x.|
  ---+

# throw-in, right in one of the drawn problems
pattern A1316 opp no_safety_check value=35
  .X|
  .M|
  &.|
  X~|
  --+

# throw-in, right in one of the drawn problems
pattern A1319b own no_safety_check value=70
  ~O&|
  .Xo|
  ~~M|
  ~x.|
  ---+

# throw-in, right in 176 of the drawn problems
pattern A1320 opp no_safety_check value=85
  ~&x|
  Xox|
  ~Mo|
  Xo~|
  ---+

# throw-in, right in 250 of the drawn problems
pattern A1321 opp no_safety_check value=80
  |~X~
  |&.X
  |oMx
  |~~~
  +---

# throw-in, right in 265 of the drawn problems
pattern A1322 opp no_safety_check value=80
  |&XO
  |.~~
  |MX~
  |o~~
  +---

# throw-in, right in 31 of the drawn problems
pattern A1323 opp no_safety_check value=35
  ~XX|
  ~&.|
  OOM|
  ---+

# crawl on the first line, right in 21 of the drawn problems
pattern A1325 own value=89
  oo|
  XM|
  x&|
  ~~|
  --+

# placement, right in 15 of the drawn problems
pattern A1326 opp value=89
  |.~x
  |&Mo
  |~oo
  +---

# throw-in, right in 28 of the drawn problems
pattern A1328 opp no_safety_check value=50
  ~x|
  O&|
  ~M|
  Xx|
  --+

# push
pattern A1329 opp no_safety_check value=35
  |oXoX
  |~&Mx
  |~oO~
  +----

# capture, right in 72 of the drawn problems
pattern A1334 opp no_safety_check value=86
  |o&O~
  |xMxO
  +----

# throw-in, right in 155 of the drawn problems
pattern A1337 opp no_safety_check value=75 symmetries=8
  |xX~
  |o&X
  |Mox
  +---

# throw-in, right in 61 of the drawn problems
pattern A1338 own no_safety_check value=45
  |xXox~
  |o&MXo
  +-----

# throw-in, right in one of the drawn problems
pattern A1339 opp no_safety_check value=85
  X~~|
  X.X|
  x&M|
  xX.|
  ---+

# throw-in, right in 73 of the drawn problems
pattern A1340 opp no_safety_check value=80
  XX~|
  &.X|
  XMo|
  ---+

# capture, right in 67 of the drawn problems
pattern A1341 opp no_safety_check value=90
  |oX~
  |&MX
  |oXx
  |~~~
  +---

# throw-in, right in 18 of the drawn problems
pattern A1342 opp no_safety_check connect value=89
  ~Xx~
  Xo.x
  O&Mo
  ----

# throw-in, right in 16 of the drawn problems
pattern A1343 opp no_safety_check value=35
  |~&xX~
  |~xMo~
  |~OooX
  +-----

# throw-in, right in 329 of the drawn problems
pattern A1344 opp no_safety_check value=90
  ~~X~
  x&oX
  ~oMo
  ----

# throw-in, right in 231 of the drawn problems
pattern A1345 opp no_safety_check value=35
  ~~x&|
  ~~ox|
  XoMo|
  ----+

# crawl on the first line
pattern A1346 opp no_safety_check value=30
  ~XX|
  ~&M|
  OOO|
  ---+

# throw-in, right in 210 of the drawn problems
pattern A1347 opp no_safety_check value=45
  ~&X|
  Xox|
  xMo|
  ---+

# throw-in, right in 10 of the drawn problems
pattern A1349a own no_safety_check value=45
  |.~~    |.~~
  |&XX    |&Xa
  |Mo~    |Mo~
  |oo~    |oo~
  +---    +---
  if !attack_code(a)

# throw-in, right in 98 of the drawn problems
pattern A1349b opp no_safety_check value=84
  |~~X    |~~X
  |&.x    |a.x
  |oMo    |oMo
  +---    +---
  if !attack_code(a)

# capture, right in 362 of the drawn problems
pattern A1351 opp no_safety_check value=81
  |oX~
  |&MX
  +---

# push, right in 7 of the drawn problems
pattern A1608b opp value=75
  ~O~~
  ~OOo
  oxMo
  ~&Oo
  ----

# throw-in, right in 537 of the drawn problems
pattern A1609 opp no_safety_check value=70
  xx~~
  ~o&X
  ~MoX
  ----
