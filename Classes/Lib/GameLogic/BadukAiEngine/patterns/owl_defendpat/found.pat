# Moves that saved a group (O) in solved problems and in games, where no other pattern proposed them in time. Harvested
# by Tools/problems; the values belong together.
db owl_defendpat

# push, right in one of the drawn problems
pattern D2 opp value=55
  OOo
  .Mx
  x&x
  ~~O
  ---

# connection, right in 28 of the drawn problems
pattern D3 own value=75
  X~o~
  XMo~
  o&.O
  ----

# connection, right in 30 of the drawn problems
pattern D4 own value=83
  xXox~
  ~&M~~
  ~oxOo
  ~~~~~
  -----

# hane on the first line, right in 27 of the drawn problems
pattern D108 own value=75
  O&.
  ~XM
  ~oX
  ---

# connection, right in 5 of the drawn problems
pattern D109 opp owl_special value=75
  ~~x~
  &OMX
  OxO~
  o~o~
  ----

# atari, right in 50 of the drawn problems
pattern D110 own value=90
  ~&.~
  oXMo
  ooo~
  ----

# eye point on the first line, right in 42 of the drawn problems
pattern D111 opp value=46
  ~x&x|
  O.M.|
  ----+

# diagonal move on the first line, right in 179 of the drawn problems
pattern D112 own value=89
  ~~&~
  ~o..
  .XMo
  ----

# connection, right in 104 of the drawn problems
pattern D113 own value=95
  ~XO
  &Mo
  Oxo
  ---

# cut, right in one of the drawn problems
pattern D114 opp value=95
  .&.
  xM.
  oxO
  ---

# eye point, right in 11 of the drawn problems
pattern D119 own value=80
  ~xox
  ~.Mx
  &.x.
  ----

# connection
pattern D120 own value=40
  OO.
  xM.
  .&O
  ---

# connection, right in 250 of the drawn problems
pattern D121 own value=95 symmetries=8
  X~X
  &MO
  oxo
  ---

# push, right in 7 of the drawn problems
pattern D122 opp value=91
  xOo~    xOo~
  &Mo~    aMo~
  o.oO    oboO
  ~~~~    ~~~~
  ----    ----
  if !attack_code(a) && play_attack_defend_n(own, 1, 2, M, b, b)

# connection, right in 2 of the drawn problems
pattern D123 own value=95
  ~O~~
  ox.~
  &Mx~
  .oXx
  ----

# diagonal move on the first line, right in 103 of the drawn problems
pattern D124 opp value=94
  &Oo    &Oo
  OxO    axO
  xM.    xM.
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 88 of the drawn problems
pattern D125 own value=80
  ~&ox
  XXMx
  ----
  if !play_attack_defend_n(own, 1, 1, M, M)

# rescue of stones in atari, right in 10 of the drawn problems
pattern D126 own value=70
  x~~x
  XOOo
  ~M~~
  X&.O
  ----

# push, right in 22 of the drawn problems
pattern D127 opp value=90
  &xoO
  ~M.~
  Ox.~
  ----

# capture, right in 59 of the drawn problems
pattern D205 own value=65
  ~O~
  &X~
  MXO
  ---

# descent, right in 3 of the drawn problems
pattern D206 own value=81
  ~~XOoo
  ox&.~~
  ~XMo~~
  ------

# connection, right in 130 of the drawn problems
pattern D207 own safe_for_opponent value=80
  ~x~
  ~XO
  &M~
  xxo
  ---

# crawl on the first line, right in 2 of the drawn problems
pattern D208 own value=65
  X~o~~
  O.oO~
  o&MXX
  -----

# crawl on the first line, right in 32 of the drawn problems
pattern D209 own value=35
  O&.O
  ~XMO
  ----

# rescue of stones in atari, right in 17 of the drawn problems
pattern D209b own value=80
  x~o
  xMO
  X&X
  ---

# eye point on the first line, right in 102 of the drawn problems
pattern D210 own value=75
  ~&O~
  o.xo
  O.M.
  ----

# connection, right in 9 of the drawn problems
pattern D211 own value=50
  OOo~
  ~&MO
  oXX.
  ----

# connection, right in 37 of the drawn problems
pattern D212 own value=80
  ~xO
  &Mo
  O.O
  ---

# connection, right in 10 of the drawn problems
pattern D214 own value=64
  XOx
  &Mo
  O.O
  ---

# stretch, right in 9 of the drawn problems
pattern D215 own no_safety_check value=70
  ~~&x
  OxMx
  x..X
  ----

# crawl on the first line, right in 8 of the drawn problems
pattern D216 own value=75
  oO~~
  Ox&O
  OM.o
  ----

# rescue of stones in atari, right in 26 of the drawn problems
pattern D217 own value=80
  ~xx~
  x&X~
  .MoX
  ----

# descent, right in 377 of the drawn problems
pattern D217c opp value=35
  OOo~    OOo~
  &M.O    &MaO
  ----    ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# push
pattern D217d own safe_for_opponent value=45
  .Xx
  oM.
  O&.
  ---

# connection, right in 3 of the drawn problems
pattern D217e own value=80
  ~~x
  OXo
  X&M
  ~~.
  ---

# push, right in one of the drawn problems
pattern D218 opp value=60
  x&.
  .M.
  xOx
  ~~~
  ---

# descent, right in 259 of the drawn problems
pattern D220 own value=80
  X&O~    a&O~
  oMxO    oMxO
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# connection, right in 4 of the drawn problems
pattern D221 own safe_for_opponent value=65
  xxx
  ~MO
  ~&.
  ~XO
  ---

# eye point on the first line, right in 10 of the drawn problems
pattern D221b own value=10
  &.XX~
  ~.M..
  -----

# connection, right in one of the drawn problems
pattern D222 own value=70
  ..x~
  OM.~
  x&X.
  ~~~~
  ----

# atari, right in 11 of the drawn problems
pattern D223 own value=75
  ~~O~    ~~O~
  ~&Mo    ~&Mo
  X.XO    a.XO
  ----    ----
  if countlib(a) <= 2 && play_attack_defend_n(opp, 1, 1, M, M)

# connection, right in 183 of the drawn problems
pattern D224 opp value=80
  o&X
  OMO
  x.~
  ---

# connection, right in 10 of the drawn problems
pattern D225 opp value=75
  ~~O
  x&O
  ~Mo
  .Ox
  ---

# push, right in 250 of the drawn problems
pattern D227 own value=80
  &~    &~
  xo    xo
  XM    aM
  ox    ox
  --    --
  if play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 31 of the drawn problems
pattern D228 own value=75
  ~OoX~    ~OoX~
  x&xOo    xaxOo
  ~M~~~    ~M~~~
  -----    -----
  if !play_attack_defend_n(own, 1, 1, M, a) && safe_move(M, opp)

# capture, right in 63 of the drawn problems
pattern D230 opp value=75
  ~x~~    ~x~~
  .OXx    .aXx
  M&o~    M&o~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# cut, right in 4 of the drawn problems
pattern D231 own value=80
  O~~    O~~
  Ox.    Ox.
  &M.    &M.
  .X.    .a.
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a)

# atari, right in 26 of the drawn problems
pattern D233 opp value=35
  OoO
  &MO
  OxO
  ---

# push, right in 2 of the drawn problems
pattern D235 own safe_for_opponent value=75
  O&X
  OMX
  X~O
  ~~~
  ---

# atari, right in 4 of the drawn problems
pattern D302 own value=95
  x&.O
  XM~~
  O.xo

# rescue of stones in atari, right in 29 of the drawn problems
pattern D303 own value=95
  X&~x
  oMxO
  XoO~

# atari, right in 26 of the drawn problems
pattern D305 opp value=95
  ~&O~
  xMx~
  xOOO
  ~~X~

# push, right in 3 of the drawn problems
pattern D306 own value=90
  X&O    XaO
  .MX    bMX
  o.x    o.x
  if countlib(a) <= 3 && !obvious_false_eye(b, own)

# connection, right in 10 of the drawn problems
pattern D307 opp value=50
  x&o~    x&o~
  ~MO~    ~MO~
  ~O.O    ~OaO
  ~~Ox    ~~Ox
  if play_attack_defend_n(opp, 1, 2, M, a, a)

# crawl on the first line, right in 305 of the drawn problems
pattern D309 own value=95
  o&X    o&a
  OxM    OxM
  ooo    ooo
  if !play_attack_defend_n(own, 1, 1, M, M) && !does_attack(M, a)

# capture, right in 4 of the drawn problems
pattern D309a own value=95
  Ox~    Ox~
  X&X    X&a
  ~~M    ~~M
  ~xx    ~xx
  ~~X    ~~X
  if !play_attack_defend_n(own, 0, 1, M, a)

# push, right in 6 of the drawn problems
pattern D309b own value=85
  x&.    x&.
  .Mx    aMx
  .xO    .xO
  O~~    O~~
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# cut, right in 13 of the drawn problems
pattern D310a opp value=65
  O&.    O&.
  xMX    xMX
  OoO    aoO
  if play_attack_defend_n(opp, 1, 1, M, a)

# rescue of stones in atari, right in 63 of the drawn problems
pattern D310b opp value=80
  ~&Ox    ~&Ox
  XOM~    XOM~
  xXO~    xXa~
  if countlib(a) <= 4

# capture, right in 61 of the drawn problems
pattern D311 own value=90
  ~o~~~    ~o~~~
  ~&xxo    ~&xxo
  ~XMx~    ~aMx~
  xO~x~    xO~x~
  if play_attack_defend_n(own, 1, 1, M, a)

# stretch, right in one of the drawn problems
pattern D313 opp value=89
  X~~
  &xO
  .M.
  .O~

# hane on the first line, right in 26 of the drawn problems
pattern D314 opp value=90
  ~Oo
  o&M
  ~..
  O..

# push, right in 4 of the drawn problems
pattern D315 opp owl_special value=75
  x&O    x&O
  xM.    xMa
  OOX    OOb
  if play_attack_defend_n(own, 1, 1, M, b) && safe_move(a, opp)

# connection, right in 33 of the drawn problems
pattern D316 opp value=95
  ~&O    ~&O
  XOx    Xax
  ~Mx    ~Mx
  Xo~    Xo~
  if !play_attack_defend_n(own, 1, 1, M, a)

# cut, right in 9 of the drawn problems
pattern D318 opp safe_for_opponent value=89
  o&O    oaO
  oMx    oMx
  X.x    X.x
  if does_attack(M, a)

# rescue of stones in atari, right in 10 of the drawn problems
pattern D319 opp value=95
  ~~o    ~~o
  &.o    &.o
  OM~    aM~
  XoX    XoX
  if countlib(a) <= 4

# capture, right in 15 of the drawn problems
pattern D320 own value=95
  &xO
  XM~
  OXx

# diagonal move on the first line, right in 23 of the drawn problems
pattern D401 own value=55
  x.&|    xa&|
  .M.|    .M.|
  ---+    ---+
  if play_attack_defend_n(own, 1, 2, M, a, a)

# connection, right in 94 of the drawn problems
pattern D402 opp value=80
  ~x~~|
  ~&o~|
  OMO~|
  ~~x~|
  ----+

# diagonal move
pattern D403 own value=85 symmetries=8
  |OoO
  |.Mo
  |&.O
  +---

# descent, right in 35 of the drawn problems
pattern D404 own value=80
  ~oX~|
  ~~&M|
  o.o.|
  ----+

# rescue of stones in atari, right in one of the drawn problems
pattern D405 opp value=85
  x~&|    x~a|
  OM.|    OM.|
  .O.|    .b.|
  ~~~|    ~~~|
  ---+    ---+
  if countlib(b) != 3 && !attack_code(a)

# diagonal move on the first line, right in 30 of the drawn problems
pattern D406 own value=70
  ~o&|
  Oo.|
  OxM|
  ---+

# connection, right in 59 of the drawn problems
pattern D407 own value=65
  ~O~~|
  x&.~|
  ~Mo~|
  oOx~|
  ~~~~|
  ----+

# diagonal move on the first line, right in 79 of the drawn problems
pattern D408 own value=90
  x~|
  O&|
  O.|
  ~M|
  o.|
  --+

# diagonal move on the first line, right in 27 of the drawn problems
pattern D409 own value=85
  ~~.~|
  OO.&|
  ~~Mx|
  ----+

# diagonal move, right in 13 of the drawn problems
pattern D500 own value=75
  ~&x~
  OxM.
  ~..o
  ~~~O

# push, right in 44 of the drawn problems
pattern D502 own value=90
  ~oX~
  o.Mo
  ~&xo
  ----

# connection, right in 2 of the drawn problems
pattern D504 own value=80
  ~xx~    ~xx~
  ~&Mo    ~&Mo
  O.OO    OaOO
  ~O~~    ~O~~
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, M) && !safe_move(a, opp)

# connection, right in 41 of the drawn problems
pattern D505 opp value=90
  ~&Oo    ~&Oo
  ~Oxo    ~axo
  XMoo    bMoo
  if countlib(b) > 2 && does_defend(M, a)

# rescue of stones in atari, right in 11 of the drawn problems
pattern D506 own value=90
  XO.    XOa
  &Mo    &Mo
  OX~    Ob~
  ---    ---
  if !play_attack_defend_n(own, 1, 2, M, a, M) && does_attack(M, b)

# descent, right in 5 of the drawn problems
pattern D507 own value=90
  ~~.O    ~~.O
  X&xO    abxO
  xMx~    xMx~
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a) && does_defend(M, b)

# connection, right in 7 of the drawn problems
pattern D508 own value=80
  ~O~~    ~a~~
  OMX~    OMb~
  x&XX    x&XX
  ----    ----
  if !play_attack_defend_n(own, 1, 1, M, a) && !does_attack(M, b)

# atari, right in 10 of the drawn problems
pattern D509 own value=80
  O&O    O&a
  OM.    OMb
  xXO    xXO
  ~~~    ~~~
  ---    ---
  if !play_attack_defend_n(own, 1, 2, M, b, M) && !does_defend(M, a)

# connection, right in 3 of the drawn problems
pattern D510 own value=80
  ~xo~    ~xo~
  ~MxO    ~Mxa
  x&x.    x&x.
  ----    ----
  if countlib(a) > 3 && !obvious_false_eye(M, own)

# atari, right in 23 of the drawn problems
pattern D511 opp value=89
  oOo    oOo
  .MO    aMO
  O&O    O&O
  ~~~    ~~~
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a) && !safe_move(M, opp)

# descent, right in 7 of the drawn problems
pattern D512 own value=90
  O~~~
  OO~~
  ~&O~
  O.Mx
  ----

# diagonal move on the first line, right in 191 of the drawn problems
pattern D513 own value=80
  ~o.x
  ~O.M
  ~&ox
  XXO~
  ~X~~

# connection, right in 4 of the drawn problems
pattern D514 own value=85
  ~~~O    ~~~a
  ~X&.    ~Xb.
  ~~MO    ~~MO
  OxX.    OxX.
  if countlib(a) <= 3 && does_defend(M, b)

# descent, right in 18 of the drawn problems
pattern D515 own value=90
  OOxX~    OOxX~
  ~x&x~    ~xax~
  ~~M.X    ~~M.X
  -----    -----
  if countlib(a) != 3 && safe_move(M, opp)

# descent, right in 61 of the drawn problems
pattern D600 own value=95
  ~~~Ox
  ~~&o~
  xXMX~
  -----

# diagonal move on the first line, right in 118 of the drawn problems
pattern D600a own value=89
  ~~O~
  o&..
  O.Mx
  ----

# descent, right in 60 of the drawn problems
pattern D603 own value=55
  ~~X
  ~&O
  oX~
  MoX
  ---
  if !play_attack_defend_n(own, 1, 1, M, M)

# hane on the first line, right in 111 of the drawn problems
pattern D604a own value=81
  &XxO    &axb
  xM~~    xM~~
  ----    ----
  if countlib(b) <= 4 && does_attack(M, a)

# capture, right in 120 of the drawn problems
pattern D605 own no_safety_check value=90
  ~&X~
  xXMX
  ----

# diagonal move on the first line, right in 167 of the drawn problems
pattern D606 opp value=70
  ~Oo    ~Oo
  O.O    a.O
  &M~    &M~
  ---    ---
  if countlib(a) > 1

# descent, right in 2 of the drawn problems
pattern D607 own safe_for_opponent value=80
  ~.~O    ~.~O
  X&.o    ab.o
  XMx~    XMx~
  ----    ----
  if attack_code(b) && !play_attack_defend_n(own, 1, 1, M, a)

# diagonal move on the first line, right in 50 of the drawn problems
pattern D608 own value=96
  o.~    o.~
  &.O    &aO
  XM.    XM.
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# atari, right in 45 of the drawn problems
pattern D608b own value=80
  &X.    &Xa
  oM.    oM.
  Oxx    Oxx
  ---    ---
  if !obvious_false_eye(a, own)

# connection, right in 11 of the drawn problems
pattern D609 own owl_special value=80
  x~~~
  o~~~
  &oxX
  ~oMo
  ~x.~
  ----

# diagonal move on the first line, right in 24 of the drawn problems
pattern D610 own value=96
  xoOo    xoOo
  ~&.O    ~&aO
  ~.M.    ~bM.
  ----    ----
  if owl_big_eyespace(a) && !obvious_false_eye(b, own)

# descent, right in 87 of the drawn problems
pattern D611 own value=75
  ~~~XX    ~~~XX
  ~O&X~    ~a&X~
  oxMO~    oxMO~
  -----    -----
  if countlib(a) != 2

# descent, right in 62 of the drawn problems
pattern D612 opp value=90
  ~&~~~
  oOooo
  OxM.O
  -----

# descent, right in 96 of the drawn problems
pattern D613 own value=96
  o&o~
  XMXX
  ----

# descent, right in 308 of the drawn problems
pattern D614 own value=55
  oo&X    oo&a
  oXMo    oXMo
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# descent, right in 144 of the drawn problems
pattern D614b opp value=96
  xx&oO~
  ~~OM.O
  ------

# connection
pattern D615 own value=90
  .&X    .&X
  OM.    OMa
  oOX    obX
  ---    ---
  if countlib(b) <= 3 && obvious_false_eye(a, own)

# eye point on the first line, right in 28 of the drawn problems
pattern D617 opp value=96
  ...O    ...O
  &M.~    aM.~
  ----    ----
  if !play_attack_defend_n(own, 0, 1, M, a)

# stretch
pattern D618 own value=35
  xxx
  &M.
  ..O
  ---
  if !obvious_false_eye(M, own)

# connection, right in 33 of the drawn problems
pattern D619 opp value=75
  X~~~
  xMO~
  &OxO
  ----

# connection, right in 44 of the drawn problems
pattern D620 own value=96
  XMO~    XMO~
  X&.O    X&aO
  ----    ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# crawl on the first line, right in 35 of the drawn problems
pattern D621 own value=65
  ~~O~
  O&Xo
  ~xMO
  ----

# capture, right in 390 of the drawn problems
pattern D622 own value=95
  ~oo
  OxM
  ~&x
  ---
  if !play_attack_defend_n(own, 1, 1, M, M)

# push, right in 14 of the drawn problems
pattern D623 opp no_safety_check value=90
  .OO~    .OO~
  &M.~    &Ma~
  xoo.    xoo.
  ----    ----
  if owl_proper_eye(a) && !play_attack_defend_n(own, 1, 2, M, a, M)

# stretch, right in 2 of the drawn problems
pattern D624 own value=96
  ~O.O
  ~&Mx
  xO.O
  ----

# push, right in 49 of the drawn problems
pattern D625 own value=96
  xxO~    xxa~
  &Mxo    &Mxo
  xx.~    xx.~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a) && defence_code(a)

# descent, right in 384 of the drawn problems
pattern D626 own value=96
  ~~~x
  ~&Xx
  XM~~
  ----

# connection, right in 22 of the drawn problems
pattern D627 own value=90
  ~~O    ~~O
  X&.    a&b
  XMo    XMo
  ~o.    ~o.
  ---    ---
  if !attack_code(a) && !obvious_false_eye(b, own)

# capture, right in 59 of the drawn problems
pattern D628 opp value=95
  OO~    Oa~
  &Mx    &Mx
  Oxo    Oxo
  ~~~    ~~~
  ---    ---
  if countlib(a) <= 3

# capture, right in 80 of the drawn problems
pattern D629 own value=65
  ~o~~
  O.O~
  ~&XM
  ----

# capture, right in 11 of the drawn problems
pattern D630 own value=95
  o&x|    o&x|
  XMX|    aMb|
  ---+    ---+
  if !play_attack_defend_n(own, 0, 1, M, a) && !does_attack(M, b)

# diagonal move on the first line, right in 43 of the drawn problems
pattern D631 own value=96
  ~&x    ~&x
  o.M    o.M
  ~Xo    ~ao
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, M) && does_attack(M, a)

# connection, right in 31 of the drawn problems
pattern D632 own value=80
  oxo~~    oxo~~
  ~&MXx    ~&Max
  ~xo~~    ~xo~~
  -----    -----
  if countlib(a) != 2

# connection, right in 24 of the drawn problems
pattern D633 own value=96
  xXo
  &Mo
  OxO
  ---

# capture, right in 62 of the drawn problems
pattern D634 own no_safety_check value=80
  ~~Oo
  o&xO
  OxMx
  ----
  if !play_attack_defend_n(own, 1, 1, M, M)

# stretch, right in 22 of the drawn problems
pattern D635 own value=96
  ~xo    ~xo
  &M.    &M.
  X.~    Xa~
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# stretch, right in 683 of the drawn problems
pattern D636 own value=75
  ~&o~    ~&o~
  OxMo    axMo
  ~~x~    ~~x~
  ----    ----
  if countlib(a) > 1 && !obvious_false_eye(M, own)

# capture, right in 7 of the drawn problems
pattern D638 own safe_for_opponent value=91
  ~XX
  ~ox
  OxM
  o&.
  o~o
  ---

# connection, right in 25 of the drawn problems
pattern D639 own value=75
  ~~o    ~~o
  Xox    Xox
  ~MX    ~MX
  ~&~    ~a~
  ---    ---
  if countlib(a) <= 3

# atari, right in 43 of the drawn problems
pattern D640 opp value=96
  xoOO    xoOO
  ~OMx    ~OMx
  ~~&O    ~~&a
  ~~~~    ~~~~
  ----    ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 2 of the drawn problems
pattern D641 own value=96
  ~~~x~    ~~~x~
  ~O&.x    ~O&.x
  O.M.~    O.Ma~
  -----    -----
  if accuratelib(a, own, 8, 0) > 2 && !play_attack_defend_n(own, 1, 2, M, a, a)

# capture, right in 4 of the drawn problems
pattern D642 opp value=95
  ~~.~x    ~~.~x
  O&O.o    O&Oao
  ~xM~~    ~xM~~
  -----    -----
  if play_attack_defend_n(own, 1, 2, M, a, a)

# diagonal move on the first line, right in 315 of the drawn problems
pattern D643 own value=90
  ~~&O
  Ooo.
  ~~XM
  ----

# diagonal move on the first line, right in 94 of the drawn problems
pattern D643b own value=96
  OO~~
  &.oo
  XMx~
  ----

# connection, right in 163 of the drawn problems
pattern D644 own value=96
  ~X~~
  ~X~~
  &Moo
  .~xo
  ----

# cut, right in 22 of the drawn problems
pattern D645 own value=85
  ~Oo    ~ao
  &MX    &MX
  XXo    XXo
  ---    ---
  if countlib(a) <= 4

# stretch, right in 3 of the drawn problems
pattern D703 own value=70
  X&O    X&a
  .M.    .M.
  ..X    b.X
  if accuratelib(b, opp, 8, 0) <= 2 && play_attack_defend_n(opp, 1, 1, M, a)

# diagonal move
pattern D704 own value=81 symmetries=8
  &.O    &aO
  .M.    .M.
  O.O    b.O
  if accuratelib(a, opp, 8, 0) <= 2 && !play_attack_defend_n(own, 1, 1, M, b)

# diagonal move
pattern D704b own value=70 symmetries=8
  &.O    abO
  .M.    .M.
  O.O    O.O
  if !owl_big_eyespace(b) && !play_attack_defend_n(own, 1, 1, M, a)

# atari, right in 5 of the drawn problems
pattern D705 own value=80
  ~&o~    ~&o~
  ~XMx    ~aMx
  O..X    O..X
  if !play_attack_defend_n(own, 0, 1, M, a) && safe_move(M, opp)

# capture, right in 2 of the drawn problems
pattern D706 opp value=65
  O~~~    O~~~
  &O.~    &Oa~
  XMoO    XMoO
  ----    ----
  if !play_attack_defend_n(opp, 1, 2, M, a, a) && safe_move(a, own)

# connection, right in 38 of the drawn problems
pattern D707 own value=80
  O&O~    O&O~
  XMxO    aMxb
  xOO~    xOO~
  if countlib(b) > 1 && !does_attack(M, a)

# hane on the first line, right in 44 of the drawn problems
pattern D708 own value=80
  o&.    o&a
  oXM    oXM
  ~xx    ~xx
  Oo~    Oo~
  if !owl_proper_eye(M) && play_attack_defend_n(own, 1, 2, M, a, a)

# push, right in 12 of the drawn problems
pattern D709 opp value=80
  O&X    O&X
  xMO    xMO
  xx.    xxa
  if owl_topological_eye(a, own) > 3

# stretch, right in one of the drawn problems
pattern D710 own value=35
  .&XO    .&aO
  .Mo~    .Mo~
  X.x~    X.x~
  if !does_attack(M, a)

# rescue of stones in atari, right in 8 of the drawn problems
pattern D714 own value=35
  xoO
  oMX
  X&.
  ---

# connection
pattern D715b opp value=45
  ~&xO    ~&xO
  .OMx    aOMx
  ~.OX    ~.OX
  if owl_topological_eye(a, own) > 2

# push, right in 12 of the drawn problems
pattern D717 own safe_for_opponent value=75
  o&.    o&.
  .x~    ax~
  xMx    xMx
  ~O~    ~O~
  if play_attack_defend_n(own, 1, 2, M, a, M) && !obvious_false_eye(M, own)

# connection, right in 7 of the drawn problems
pattern D718 own value=80
  X&.O
  OMo~
  Xxx~
  ~~.~

# hane, right in 18 of the drawn problems
pattern D720 own safe_for_opponent value=80
  &.O    &aO
  XMo    XMo
  O..    O..
  if owl_topological_eye(a, own) != 3

# diagonal move, right in 45 of the drawn problems
pattern D721 own value=80
  ~oxO
  ~.Mo
  &..x
  ----

# atari, right in 8 of the drawn problems
pattern D722 own value=81
  &oX    &oX
  MX~    Ma~
  .ox    box
  O~o    O~o
  if owl_topological_eye(b, own) != 3 && !does_attack(M, a)

# connection, right in 18 of the drawn problems
pattern D723 own value=75
  &ox
  .MX
  Xoo
  ~~O

# push, right in 10 of the drawn problems
pattern D804a own value=98
  ~oo|    ~oo|
  xM.|    xM.|
  Ox&|    ax&|
  ~~~|    ~~~|
  ---+    ---+
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 53 of the drawn problems
pattern D804b own value=85
  |x&X~
  |oM.X
  +----

# hane on the first line, right in 63 of the drawn problems
pattern D805 opp value=98
  |~~oX
  |~&O~
  |oMx~
  +----

# connection, right in 21 of the drawn problems
pattern D805a opp value=98
  xX~|
  oMO|
  oo&|
  ~~~|
  ---+

# diagonal move on the first line, right in 56 of the drawn problems
pattern D805b own value=94
  ~O.|
  &oo|
  XM.|
  ---+

# connection, right in 19 of the drawn problems
pattern D806 opp value=35
  xo.|    xo.|
  oM&|    oM&|
  O..|    Oa.|
  ---+    ---+
  if play_attack_defend_n(opp, 1, 2, M, a, a)

# connection, right in 75 of the drawn problems
pattern D807 opp value=94
  x~~~|    x~~~|
  oMO~|    oMO~|
  o&o~|    oao~|
  ~~~~|    ~~~~|
  ----+    ----+
  if countlib(a) <= 3 && does_attack(M, a)

# eye point on the first line, right in 34 of the drawn problems
pattern D808 own value=66
  O&|    a&|
  .o|    .o|
  xM|    xM|
  x.|    x.|
  ~~|    ~~|
  --+    --+
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, M)

# stretch
pattern D809 opp value=91
  x.&|    xa&|
  OM.|    OM.|
  xx.|    xx.|
  ---+    ---+
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# descent, right in 65 of the drawn problems
pattern D810 opp value=65
  X~|    X~|
  OM|    aM|
  x&|    x&|
  ~~|    ~~|
  --+    --+
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent
pattern D811 own value=50
  ~~X|
  .O&|
  .M.|
  ---+

# atari, right in 50 of the drawn problems
pattern D811a own value=80
  |~OoO
  |~xMx
  |~&x.
  |~~~~
  +----

# connection, right in 23 of the drawn problems
pattern D812 own value=98
  O&O|
  XMo|
  Ooo|
  ~~~|
  ---+

# connection on the first line, right in 15 of the drawn problems
pattern D813 opp value=60
  |~&Xo
  |~OMo
  +----

# diagonal move on the first line, right in 83 of the drawn problems
pattern D814 own value=98
  |~~o~
  |~&.~
  |~XMx
  +----

# hane on the first line, right in 3 of the drawn problems
pattern D815 own value=85
  Oo~~|
  ~&X.|
  x.M.|
  ----+

# stretch, right in 17 of the drawn problems
pattern D816 own value=98
  ~o~|
  O.O|
  &Mx|
  o.o|
  ---+

# diagonal move on the first line, right in 101 of the drawn problems
pattern D817 own value=98
  |~~o    |~~o
  |&.o    |a.o
  |xMx    |xMx
  +---    +---
  if !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 231 of the drawn problems
pattern D818 own no_safety_check value=90
  oo~|    oo~|
  ~&X|    ~&X|
  ~XM|    ~aM|
  ---+    ---+
  if play_attack_defend_n(own, 1, 1, M, a)

# atari, right in 82 of the drawn problems
pattern D819 own value=70
  ~&O~|
  XMx~|
  oxo~|
  ----+

# descent, right in 69 of the drawn problems
pattern D820 opp value=94
  |~OO~
  |~&MX
  +----

# capture, right in 34 of the drawn problems
pattern D820b own value=95
  xO|    xO|
  &X|    aX|
  .M|    .M|
  --+    --+
  if !play_attack_defend_n(own, 1, 1, M, a)

# connection, right in 14 of the drawn problems
pattern D821 own no_safety_check value=75
  |oo~~
  |xo~~
  |~&MX
  |~.o~
  +----

# rescue of stones in atari, right in 5 of the drawn problems
pattern D822 opp value=70
  |~~O    |~~O
  |&Ox    |&ax
  |OMO    |OMO
  +---    +---
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 60 of the drawn problems
pattern D823a own value=98
  |~&~X
  |xMXx
  +----

# crawl on the first line, right in 59 of the drawn problems
pattern D823b own value=90
  ~~&|
  OXM|
  ~~x|
  ---+

# eye point on the first line, right in 63 of the drawn problems
pattern D824 own no_safety_check value=85
  ~O~~|
  ~oox|
  ~&.M|
  xo..|
  ----+

# eye point on the first line, right in 5 of the drawn problems
pattern D825 opp no_safety_check value=35
  OO~|    OO~|
  ~o&|    ~oa|
  ~xM|    ~xM|
  ...|    ...|
  ---+    ---+
  if play_attack_defend_n(own, 0, 1, M, a)

# descent, right in 149 of the drawn problems
pattern D826 opp value=90
  O~|    O~|
  o&|    o&|
  OM|    OM|
  ~.|    ~a|
  --+    --+
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# descent, right in 47 of the drawn problems
pattern D827 own value=70
  oO|
  Ox|
  &M|
  Ox|
  --+

# descent, right in 133 of the drawn problems
pattern D828 opp value=98
  ~&|
  OM|
  O.|
  --+

# diagonal move on the first line, right in 38 of the drawn problems
pattern D829 own value=69
  |~OO~    |~OO~
  |.&.O    |.&.a
  |~.M~    |~.M~
  +----    +----
  if countlib(a) != 3

# eye point on the first line, right in 63 of the drawn problems
pattern D830 opp no_safety_check value=98
  ~o&|    ~o&|
  ~.M|    ~.M|
  O..|    a..|
  ---+    ---+
  if countlib(a) > 3

# push, right in 2 of the drawn problems
pattern D831 own value=98
  |~~xo
  |~&MX
  |~x..
  +----

# descent, right in 7 of the drawn problems
pattern D832 own no_safety_check value=95
  XX|
  &X|
  Mx|
  --+
  if !play_attack_defend_n(own, 1, 1, M, M)

# diagonal move on the first line, right in 202 of the drawn problems
pattern D833 opp value=98
  ~O|
  ~x|
  O&|
  .M|
  --+

# diagonal move on the first line
pattern D834 own value=80
  |~.~~~
  |~&x.x
  |..M.~
  +-----

# diagonal move on the first line, right in 68 of the drawn problems
pattern D835 own value=98
  o.&|
  XMo|
  ---+

# descent, right in 26 of the drawn problems
pattern D836 own value=95
  Xo|    ao|
  &M|    &M|
  O.|    O.|
  --+    --+
  if !attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 8 of the drawn problems
pattern D837 own value=94
  |~&Oo
  |OXMo
  +----

# crawl on the first line, right in 7 of the drawn problems
pattern D838 opp value=80
  Xx&|    Xxa|
  OMx|    OMx|
  ---+    ---+
  if countlib(a) <= 4

# crawl on the first line, right in 81 of the drawn problems
pattern D839 opp value=98
  o~|    o~|
  &M|    aM|
  O.|    b.|
  --+    --+
  if attack_code(b) && does_attack(M, a)

# connection, right in 27 of the drawn problems
pattern D840 own no_safety_check value=35
  xX.|
  &Mo|
  ..x|
  ---+

# connection, right in 38 of the drawn problems
pattern D841 own value=80
  OX~|
  &M~|
  ...|
  ---+

# descent, right in 37 of the drawn problems
pattern D842 own value=79
  ~~o|
  ~oM|
  ~&X|
  OX~|
  ---+

# descent, right in 13 of the drawn problems
pattern D843 opp value=64
  |&OOX
  |~xMx
  +----

# diagonal move on the first line
pattern D845 own no_safety_check value=70
  ..&|    ..&|
  XMx|    aMx|
  ---+    ---+
  if countlib(a) > 3

# push, right in 2 of the drawn problems
pattern D846 own value=89
  |Oxo
  |&Mx
  |...
  |~~~
  +---

# capture, right in 34 of the drawn problems
pattern D847 opp no_safety_check value=98
  ~~~O|
  ~~~X|
  OOO&|
  ~MxX|
  ----+

# diagonal move on the first line, right in 134 of the drawn problems
pattern D848 own value=90
  ~~&O|
  oOxo|
  ~xMx|
  ----+

# descent, right in 21 of the drawn problems
pattern D900 opp value=85
  ~O~o    ~O~o
  O&Oo    OaOo
  ~XM~    ~XM~
  ----    ----
  if !owl_eyespace(M) && !play_attack_defend_n(own, 0, 1, M, a)

# connection, right in 72 of the drawn problems
pattern D906 own value=70
  ~XO.
  ~&M~
  XOXo
  x~~~

# diagonal move on the first line, right in 36 of the drawn problems
pattern D907 own value=75
  XxO~~
  ~~&.x
  ~~.MX
  -----

# descent, right in 565 of the drawn problems
pattern D908 opp value=85
  ~~x~    ~~x~
  ~Oo~    ~ao~
  &M.O    &M.O
  ~~~~    ~~~~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# diagonal move on the first line, right in 207 of the drawn problems
pattern D910a own value=75
  oo~~
  .&Oo
  Mxoo
  ----

# hane, right in 3 of the drawn problems
pattern D1001b own value=95
  ~~&Xo
  ..xM.
  ~~x.~

# cut, right in 18 of the drawn problems
pattern D1004b opp value=75 symmetries=8
  OO~
  XMO
  x&O
  ---

# rescue of stones in atari, right in 9 of the drawn problems
pattern D1005 own value=75
  ~~xO
  ~X&.
  XOMO
  ----

# connection, right in 23 of the drawn problems
pattern D1105 opp value=50
  ~~O
  &Oo
  OM.
  O.O

# connection, right in 2 of the drawn problems
pattern D1107 own value=70
  ~~&xx
  OxxM~
  ~~XOo

# descent, right in 108 of the drawn problems
pattern D1115 opp value=95
  o~~X
  OxOx
  x&M~
  ----

# hane, right in 16 of the drawn problems
pattern D1117a opp value=99
  ~~x~    ~~x~
  o&o~    o&o~
  oMxO    oMxa
  O~.~    b~.~
  if vital_chain(a) > 0 && play_attack_defend_n(opp, 1, 1, M, b)

# push, right in 24 of the drawn problems
pattern D1118 opp value=99
  ~X~~
  ~&oO
  ~M.o
  xO~~
  ----

# connection, right in 232 of the drawn problems
pattern D1120b opp value=99
  ~&~
  oMo
  oxO
  ~Oo

# connection, right in 75 of the drawn problems
pattern D1121a opp value=99
  ~O~~
  &M~x
  O.Ox
  ----

# capture, right in 17 of the drawn problems
pattern D1121b own value=99
  &~O
  XMX
  O.~

# push, right in 21 of the drawn problems
pattern D1121c opp owl_special value=99
  oxx    oxx
  ~&o    ~&o
  OM.    OM.
  .xo    axo
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# connection, right in one of the drawn problems
pattern D1123 opp owl_special value=75
  ~Xx~    ~Xx~
  o&o~    o&o~
  OMO~    OMO~
  .OoO    aOoO
  if accuratelib(a, opp, 8, 0) <= 1 && !play_attack_defend_n(own, 1, 2, M, a, M)

# capture, right in 111 of the drawn problems
pattern D1126 own value=99
  o&X    oaX
  ~XM    ~XM
  ~~O    ~~O
  if !play_attack_defend_n(own, 1, 1, M, a)

# connection
pattern D1127 opp value=80
  &Ox    &Ox
  .MO    .Ma
  x.x    xbx
  ~O~    ~O~
  if countlib(a) == 3 && !play_attack_defend_n(opp, 1, 2, M, b, M)

# connection, right in 52 of the drawn problems
pattern D1128 opp owl_special value=80
  &OO
  OMx
  .xO
  ---

# descent, right in 429 of the drawn problems
pattern D1129 opp value=99
  ~OOo
  &M.O
  ----

# diagonal move on the first line, right in 2 of the drawn problems
pattern D1130 opp value=95
  OX    aX
  &.    &.
  .M    .M
  O.    b.
  if countlib(a) > 3 && play_attack_defend_n(opp, 1, 1, M, b)

# diagonal move on the first line, right in 91 of the drawn problems
pattern D1131 opp value=99
  O~~    O~~
  x.O    xaO
  &M.    &M.
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# connection, right in 85 of the drawn problems
pattern D1132 opp owl_special value=99
  ~&O    ~&a
  OM.    OM.
  Xo~    Xo~
  if !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 65 of the drawn problems
pattern D1135 opp value=99
  O&O    OaO
  .MX    .MX
  if play_attack_defend_n(own, 1, 1, M, a) && safe_move(M, opp)

# diagonal move on the first line, right in 223 of the drawn problems
pattern D1137 own value=99
  OxM    axM
  o&.    ob.
  ~OO    ~OO
  ~X~    ~X~
  if countlib(a) > 1 && !play_attack_defend_n(own, 1, 1, M, b)

# connection, right in 133 of the drawn problems
pattern D1138 opp value=99
  ~~o    ~~o
  ~&o    ~ao
  OMo    bMo
  ~X~    ~X~
  if countlib(a) <= 4 && play_attack_defend_n(opp, 1, 1, M, b)

# hane on the first line, right in 7 of the drawn problems
pattern D1140 opp value=75
  x&OO    x&aO
  .M.X    .M.b
  ----    ----
  if countlib(b) != 2 && !play_attack_defend_n(own, 1, 1, M, a)

# stretch, right in 3 of the drawn problems
pattern D1141 opp value=99
  &Ox    &Ox
  .M.    .M.
  OxO    Oxa
  ~~o    ~~o
  if countlib(a) <= 3

# push, right in 8 of the drawn problems
pattern D1142 opp owl_special value=99
  O&O    Oab
  oM.    oM.
  OoO    OoO
  ---    ---
  if countstones(a) > 1 && !play_attack_defend_n(own, 1, 1, M, b)

# atari, right in 14 of the drawn problems
pattern D1143 opp value=99
  o&o    o&o
  OM.    OMa
  x..    xb.
  ~O~    ~O~
  if play_attack_defend_n(opp, 1, 2, M, a, a) && safe_move(b, opp)

# hane, right in 33 of the drawn problems
pattern D1144 own value=99
  o&Xo    o&Xo
  ~xMx    ~xMx
  ~O.o    ~a.o
  if play_attack_defend_n(opp, 1, 1, M, a)

# hane, right in 26 of the drawn problems
pattern D1144b own owl_special value=95
  oox~    oox~
  ~.Mx    ~aMx
  ~&.o    ~&.o
  ~~~~    ~~~~
  ----    ----
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# connection, right in 11 of the drawn problems
pattern D1200 own value=45
  |xX~
  |&MO
  |XOo
  |~~~
  +---

# capture, right in 61 of the drawn problems
pattern D1201b own no_safety_check value=85
  Ox~    Ox~
  XMx    aMx
  &xx    bxx
  ---    ---
  if attack_code(b) && !play_attack_defend_n(own, 0, 1, M, a)

# connection, right in 146 of the drawn problems
pattern D1202 opp value=65
  &~~    a~~
  MOo    Mbo
  Ox~    Ox~
  ---    ---
  if !attack_code(a) && !play_attack_defend_n(own, 1, 1, M, b)

# push, right in 3 of the drawn problems
pattern D1203 opp value=80
  x&O    x&O
  .M.    .M.
  xOo    xao
  X~~    X~~
  if !attack_code(a) && obvious_false_eye(M, own)

# connection, right in one of the drawn problems
pattern D1204 own value=80
  ~ox~    ~ox~
  .&Mx    .&Mx
  ~.Ox    ~aOx
  XOO~    XOO~
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# connection, right in 47 of the drawn problems
pattern D1206 own value=80
  xX~~    xX~~
  ~MO~    ~MO~
  o&.O    oa.O
  ----    ----
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, M)

# hane, right in one of the drawn problems
pattern D1207 own value=40
  &.o    &ao
  XM.    XM.
  XX.    Xb.
  if countlib(b) > 4 && play_attack_defend_n(own, 1, 2, M, a, a)

# hane on the first line, right in 65 of the drawn problems
pattern D1400 opp value=95
  ~o~~    ~o~~
  Oo&O    Oo&a
  ~.Mx    ~.Mx
  ----    ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# throw-in, right in 22 of the drawn problems
pattern D1400b own no_safety_check value=65
  ~x&O|    ~x&O|
  ~OMx|    ~OMx|
  OoOx|    OoOx|
  O~~~|    a~~~|
  ----+    ----+
  if countlib(a) > 1

# descent
pattern D1401 opp value=94
  OOO&|    OOO&|
  OOM.|    aOM.|
  ----+    ----+
  if countlib(a) <= 4

# rescue of stones in atari, right in 13 of the drawn problems
pattern D1403 opp value=95
  ~&o~|
  XOMx|
  ----+

# push, right in 102 of the drawn problems
pattern D1404 opp value=95
  |oxo    |oxo
  |&MO    |&Ma
  |.xO    |.xO
  +---    +---
  if play_attack_defend_n(opp, 1, 1, M, a)

# capture, right in 174 of the drawn problems
pattern D1405 own no_safety_check value=35
  &X~    &X~
  XMX    XMX
  oX~    oa~
  if !attack_code(a)

# capture, right in 9 of the drawn problems
pattern D1405b own no_safety_check value=35
  OX|    aX|
  XM|    XM|
  ~&|    ~&|
  ~~|    ~~|
  --+    --+
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 18 of the drawn problems
pattern D1406 opp no_safety_check value=60
  ~&O|
  ~OM|
  ~O.|
  Xx~|
  ---+

# capture, right in 65 of the drawn problems
pattern D1407 opp no_safety_check value=55
  |~O~
  |x&O
  |~MX
  +---

# crawl on the first line
pattern D1408 own value=25
  OO|
  XM|
  &o|
  O~|
  --+

# connection, right in 2 of the drawn problems
pattern D1409 opp no_safety_check value=35
  |~x&O
  |~OM.
  |~.O.
  +----

# connection, right in 5 of the drawn problems
pattern D1410 opp value=94
  ~&~o
  XOxO
  ~Mx~
  oxo~
  ----

# descent, right in 5 of the drawn problems
pattern D1411 opp value=94
  ~.o|
  oO&|
  xMX|
  ---+
  if !safe_move(M, opp)

# capture, right in 56 of the drawn problems
pattern D1411b own no_safety_check value=65
  ~X~~    ~X~~
  x&x~    xax~
  OXMX    OXMX
  ----    ----
  if countlib(a) == 1

# connection, right in 7 of the drawn problems
pattern D1412 own no_safety_check value=55
  OXO~
  &Moo
  x.O~
  ----

# crawl on the first line, right in 65 of the drawn problems
pattern D1413 opp value=94
  OO|    OO|
  &M|    aM|
  O.|    O.|
  --+    --+
  if play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 299 of the drawn problems
pattern D1414 own no_safety_check value=94
  o~~
  &X~
  XMX
  ---

# connection, right in 42 of the drawn problems
pattern D1419 own no_safety_check value=80
  x&o|    xao|
  OMX|    OMX|
  ~.x|    ~.x|
  ~~~|    ~~~|
  ---+    ---+
  if countlib(a) != 3

# capture, right in 8 of the drawn problems
pattern D1420 own value=80
  |&OO    |&OO
  |M~~    |M~~
  |XX~    |aX~
  |~~~    |~~~
  +---    +---
  if attack_code(a)

# capture, right in 190 of the drawn problems
pattern D1421 own no_safety_check value=75
  &Xo    &ao
  XMX    XMX
  ---    ---
  if play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 238 of the drawn problems
pattern D1422 own no_safety_check value=75
  ~&X|    ~aX|
  xXM|    xXM|
  ---+    ---+
  if countlib(a) <= 2

# capture, right in 18 of the drawn problems
pattern D1423 own no_safety_check value=91
  oOO
  xMo
  x&O
  XXO
  ---

# throw-in, right in 25 of the drawn problems
pattern D1424 own no_safety_check value=80
  |~O~~
  |x&O~
  |XMO~
  |.XxO
  +----
