# Moves that saved a group (O) in solved problems and in games, where no other pattern proposed them in time. Harvested
# by Tools/problems; the values belong together.
db owl_defendpat

# connection, right in 15 of the drawn problems
pattern D2 opp value=55
  xO.
  xMO
  x&x
  ~~~
  ---

# connection, right in 32 of the drawn problems
pattern D3 own value=75
  X~o~
  XMo~
  o&.O
  ----

# connection, right in 26 of the drawn problems
pattern D4 own value=83
  xXox~
  ~&M~~
  ~oxOo
  ~~~~~
  -----

# connection, right in 377 of the drawn problems
pattern D108 own value=75
  Xx~
  &Mo
  x.x
  ---

# crawl on the first line, right in 9 of the drawn problems
pattern D109 opp owl_special value=75
  X~~
  &.O
  .MO
  ---

# cut, right in one of the drawn problems
pattern D110 own value=90
  xxO
  xMx
  O&.
  ---

# crawl on the first line, right in 21 of the drawn problems
pattern D111 opp value=46
  ~&~|
  Ox.|
  OMx|
  ---+

# diagonal move on the first line, right in 173 of the drawn problems
pattern D112 own value=89
  ~~&~
  ~o..
  .XMo
  ----

# connection, right in 89 of the drawn problems
pattern D113 own value=95
  ~XO
  &Mo
  Oxo
  ---

# push, right in 88 of the drawn problems
pattern D114 opp value=95
  oOO
  &Mx
  xxO
  ---

# connection, right in 9 of the drawn problems
pattern D119 own value=80
  xx.
  &MO
  .Ox
  ~~~
  ---

# connection, right in 2 of the drawn problems
pattern D120 own value=40
  OO.
  xM.
  .&O
  ---

# connection, right in 246 of the drawn problems
pattern D121 own value=95 symmetries=8
  X~X
  &MO
  oxo
  ---

# push, right in 100 of the drawn problems
pattern D122 opp value=91
  ~&~~    ~&~~
  ~ooO    ~ooa
  ~.Mx    ~.Mx
  o.x.    o.x.
  ----    ----
  if attack_code(a) && !play_attack_defend_n(opp, 1, 1, M, M)

# diagonal move, right in 79 of the drawn problems
pattern D123 own value=95
  &~~
  o.o
  .Mx
  xo~
  ---

# diagonal move on the first line, right in 104 of the drawn problems
pattern D124 opp value=94
  &Oo    &Oo
  OxO    axO
  xM.    xM.
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 82 of the drawn problems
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

# connection, right in 131 of the drawn problems
pattern D127 opp value=90
  ~&oo
  ~oMx
  XOx~
  ----

# capture, right in 67 of the drawn problems
pattern D205 own value=65
  ~O~
  &X~
  MXO
  ---

# descent, right in 252 of the drawn problems
pattern D206 own value=81
  X&oo~
  ~XM.O
  -----

# connection, right in 141 of the drawn problems
pattern D207 own safe_for_opponent value=80
  ~x~
  ~XO
  &M~
  xxo
  ---

# crawl on the first line, right in 3 of the drawn problems
pattern D208 own value=65
  X~o~~
  O.oO~
  o&MXX
  -----

# crawl on the first line, right in 42 of the drawn problems
pattern D209 own value=35
  O&.O
  ~XMO
  ----

# hane, right in 47 of the drawn problems
pattern D209b own value=80
  OxO
  oM.
  &..
  ---

# eye point on the first line, right in 108 of the drawn problems
pattern D210 own value=75
  ~&O~
  o.xo
  O.M.
  ----

# connection, right in 449 of the drawn problems
pattern D211 own value=50
  &X~
  ~Mo
  ~x~
  ---

# connection, right in 32 of the drawn problems
pattern D212 own value=80
  ~xO
  &Mo
  O.O
  ---

# descent, right in 276 of the drawn problems
pattern D214 own value=64
  x&.
  ~MX
  ---

# stretch, right in 11 of the drawn problems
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

# rescue of stones in atari, right in 21 of the drawn problems
pattern D217 own value=80
  ~xx~
  x&X~
  .MoX
  ----

# descent, right in 365 of the drawn problems
pattern D217c opp value=35
  OOo~    OOo~
  &M.O    &MaO
  ----    ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# connection, right in one of the drawn problems
pattern D217d own safe_for_opponent value=45
  ..x
  &MO
  O.O
  ---

# eye point on the first line, right in 154 of the drawn problems
pattern D217e own value=80
  &~
  x.
  .M
  xx
  --

# descent, right in 451 of the drawn problems
pattern D218 opp value=60
  OOOO
  &Mx~
  ----

# descent, right in 251 of the drawn problems
pattern D220 own value=80
  X&O~    a&O~
  oMxO    oMxO
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# connection, right in 3 of the drawn problems
pattern D221 own safe_for_opponent value=65
  xxx
  ~MO
  ~&.
  ~XO
  ---

# stretch
pattern D221b own value=10 symmetries=8
  Oxx
  &Mx
  OOO
  ---

# connection, right in 15 of the drawn problems
pattern D222 own value=70
  .&.
  xM.
  xOx
  ~~~
  ---

# atari, right in 15 of the drawn problems
pattern D223 own value=75
  ~~O~    ~~O~
  ~&Mo    ~&Mo
  X.XO    a.XO
  ----    ----
  if countlib(a) <= 2 && play_attack_defend_n(opp, 1, 1, M, M)

# connection, right in 172 of the drawn problems
pattern D224 opp value=80
  o&X
  OMO
  x.~
  ---

# connection, right in 13 of the drawn problems
pattern D225 opp value=75
  ~~O
  x&O
  ~Mo
  .Ox
  ---

# push, right in 252 of the drawn problems
pattern D227 own value=80
  &~    &~
  xo    xo
  XM    aM
  ox    ox
  --    --
  if play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 32 of the drawn problems
pattern D228 own value=75
  ~OoX~    ~OoX~
  x&xOo    xaxOo
  ~M~~~    ~M~~~
  -----    -----
  if !play_attack_defend_n(own, 1, 1, M, a) && safe_move(M, opp)

# diagonal move on the first line, right in 59 of the drawn problems
pattern D230 opp value=75
  ~x~~    ~x~~
  .OXx    .aXx
  M&o~    M&o~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# diagonal move, right in 11 of the drawn problems
pattern D231 own value=80 symmetries=8
  &..    &..
  .M.    .Ma
  ..x    ..x
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# connection on the first line, right in 13 of the drawn problems
pattern D233 opp value=35
  X&O
  OMO
  ---

# eye point on the first line, right in 46 of the drawn problems
pattern D235 own safe_for_opponent value=75
  &xxX
  ~oM.
  ----

# connection, right in 624 of the drawn problems
pattern D302 own value=95
  ~&X
  ~MX
  xO~

# rescue of stones in atari, right in 25 of the drawn problems
pattern D303 own value=95
  X&~x
  oMxO
  XoO~

# atari, right in 28 of the drawn problems
pattern D305 opp value=95
  ~&O~
  xMx~
  xOOO
  ~~X~

# push, right in 5 of the drawn problems
pattern D306 own value=90
  X&O    XaO
  .MX    bMX
  o.x    o.x
  if countlib(a) <= 3 && !obvious_false_eye(b, own)

# connection, right in 8 of the drawn problems
pattern D307 opp value=50
  x&o~    x&o~
  ~MO~    ~MO~
  ~O.O    ~OaO
  ~~Ox    ~~Ox
  if play_attack_defend_n(opp, 1, 2, M, a, a)

# crawl on the first line, right in 315 of the drawn problems
pattern D309 own value=95
  o&X    o&a
  OxM    OxM
  ooo    ooo
  if !play_attack_defend_n(own, 1, 1, M, M) && !does_attack(M, a)

# capture, right in 5 of the drawn problems
pattern D309a own value=95
  Ox~    Ox~
  X&X    X&a
  ~~M    ~~M
  ~xx    ~xx
  ~~X    ~~X
  if !play_attack_defend_n(own, 0, 1, M, a)

# rescue of stones in atari, right in 16 of the drawn problems
pattern D309b own value=85
  x&.
  OM.
  xOx
  if !play_attack_defend_n(opp, 1, 1, M, M)

# cut, right in 21 of the drawn problems
pattern D310a opp value=65
  O&.    O&.
  xMX    xMX
  OoO    aoO
  if play_attack_defend_n(opp, 1, 1, M, a)

# rescue of stones in atari, right in 54 of the drawn problems
pattern D310b opp value=80
  ~&Ox    ~&Ox
  XOM~    XOM~
  xXO~    xXa~
  if countlib(a) <= 4

# capture, right in 53 of the drawn problems
pattern D311 own value=90
  ~o~~~    ~o~~~
  ~&xxo    ~&xxo
  ~XMx~    ~aMx~
  xO~x~    xO~x~
  if play_attack_defend_n(own, 1, 1, M, a)

# connection, right in 103 of the drawn problems
pattern D313 opp value=89
  x&.
  .MO
  ooX

# connection, right in 51 of the drawn problems
pattern D314 opp value=90
  O~~
  x&O
  xMO
  oox

# connection, right in 5 of the drawn problems
pattern D315 opp owl_special value=75
  &.x    &ax
  xMO    xMO
  .O.    .b.
  if play_attack_defend_n(opp, 1, 1, M, b) && !safe_move(a, own)

# connection, right in 30 of the drawn problems
pattern D316 opp value=95
  ~&O    ~&O
  XOx    Xax
  ~Mx    ~Mx
  Xo~    Xo~
  if !play_attack_defend_n(own, 1, 1, M, a)

# atari, right in 8 of the drawn problems
pattern D318 opp safe_for_opponent value=89
  o&O    oaO
  oMx    oMx
  X.x    X.x
  if does_attack(M, a)

# hane, right in 188 of the drawn problems
pattern D319 opp value=95
  O&oO    a&oO
  ~Mx~    ~Mx~
  ~~o~    ~~o~
  if countlib(a) <= 4

# capture, right in 135 of the drawn problems
pattern D320 own value=95
  &xO
  XM~
  OO~

# connection on the first line
pattern D401 own value=55
  O&|
  .M|
  xO|
  --+
  if !play_attack_defend_n(opp, 1, 1, M, M)

# connection, right in 83 of the drawn problems
pattern D402 opp value=80
  ~x~~|
  ~&o~|
  OMO~|
  ~~x~|
  ----+

# descent, right in 111 of the drawn problems
pattern D403 own value=85
  o&O|
  XMx|
  ---+

# descent, right in 33 of the drawn problems
pattern D404 own value=80
  ~oX~|
  ~~&M|
  o.o.|
  ----+

# connection, right in 21 of the drawn problems
pattern D405 opp value=85
  |~x&O    |~xab
  |~oMo    |~oMo
  |~o.o    |~o.o
  +----    +----
  if countlib(b) <= 3 && !attack_code(a)

# diagonal move on the first line, right in 30 of the drawn problems
pattern D406 own value=70
  ~o&|
  Oo.|
  OxM|
  ---+

# connection, right in 56 of the drawn problems
pattern D407 own value=65
  ~O~~|
  x&.~|
  ~Mo~|
  oOx~|
  ~~~~|
  ----+

# connection, right in 27 of the drawn problems
pattern D408 own value=90
  xx.|
  OM&|
  ..x|
  ---+

# stretch, right in 9 of the drawn problems
pattern D409 own value=85
  |Oo~
  |xMO
  |&.x
  +---

# atari, right in 12 of the drawn problems
pattern D500 own value=75
  Ox.
  &M.
  ..x
  O~~

# push, right in 52 of the drawn problems
pattern D502 own value=90
  ~oX~
  o.Mo
  ~&xo
  ----

# stretch, right in 6 of the drawn problems
pattern D504 own value=80
  &.o    &ao
  .MO    .MO
  .ox    box
  ~~~    ~~~
  ---    ---
  if play_attack_defend_n(opp, 1, 2, M, a, a) && !safe_move(b, own)

# connection, right in 50 of the drawn problems
pattern D505 opp value=90
  ~&Oo    ~&Oo
  ~Oxo    ~axo
  XMoo    bMoo
  if countlib(b) > 2 && does_defend(M, a)

# descent, right in 161 of the drawn problems
pattern D506 own value=90
  X&O~    a&O~
  OMxO    bMxO
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, b) && !does_attack(M, a)

# descent, right in 7 of the drawn problems
pattern D507 own value=90
  ~~.O    ~~.O
  X&xO    abxO
  xMx~    xMx~
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a) && does_defend(M, b)

# descent, right in 62 of the drawn problems
pattern D508 own value=80
  o&.    oa.
  XMX    bMX
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a) && !does_attack(M, b)

# cut, right in 4 of the drawn problems
pattern D509 own value=80
  OOO    aOO
  &MX    &Mb
  Xxx    Xxx
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, b) && !does_defend(M, a)

# capture, right in 60 of the drawn problems
pattern D510 own value=80
  xo~~    xo~~
  ~&X~    ~&X~
  ~oMO    ~oMa
  ----    ----
  if countlib(a) <= 3 && !obvious_false_eye(M, own)

# crawl on the first line, right in 6 of the drawn problems
pattern D511 opp value=89
  .~~    .~~
  o&O    o&a
  OMx    OMx
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a) && safe_move(M, opp)

# capture, right in 5 of the drawn problems
pattern D512 own value=90
  O~~~
  OO~~
  ~&O~
  O.Mx
  ----

# diagonal move on the first line, right in 192 of the drawn problems
pattern D513 own value=80
  ~o.x
  ~O.M
  ~&ox
  XXO~
  ~X~~

# stretch, right in 25 of the drawn problems
pattern D514 own value=85
  x&x    xax
  .M.    .M.
  Ox.    Ox.
  if countlib(a) != 3 && does_defend(M, a)

# descent, right in 15 of the drawn problems
pattern D515 own value=90
  OOxX~    OOxX~
  ~x&x~    ~xax~
  ~~M.X    ~~M.X
  -----    -----
  if countlib(a) != 3 && safe_move(M, opp)

# descent, right in 62 of the drawn problems
pattern D600 own value=95
  ~~~Ox
  ~~&o~
  xXMX~
  -----

# diagonal move on the first line, right in 122 of the drawn problems
pattern D600a own value=89
  ~~O~
  o&..
  O.Mx
  ----

# descent, right in 55 of the drawn problems
pattern D603 own value=55
  ~~X
  ~&O
  oX~
  MoX
  ---
  if !play_attack_defend_n(own, 1, 1, M, M)

# hane on the first line, right in 117 of the drawn problems
pattern D604a own value=81
  &XxO    &axb
  xM~~    xM~~
  ----    ----
  if countlib(b) <= 4 && does_attack(M, a)

# capture, right in 113 of the drawn problems
pattern D605 own no_safety_check value=90
  ~&X~
  xXMX
  ----

# diagonal move on the first line, right in 169 of the drawn problems
pattern D606 opp value=70
  ~Oo    ~Oo
  O.O    a.O
  &M~    &M~
  ---    ---
  if countlib(a) > 1

# stretch
pattern D607 own safe_for_opponent value=80
  xxO    xxa
  xM.    xM.
  x&O    x&b
  ---    ---
  if !attack_code(b) && !play_attack_defend_n(opp, 1, 1, M, a)

# diagonal move on the first line, right in 45 of the drawn problems
pattern D608 own value=96
  o.~    o.~
  &.O    &aO
  XM.    XM.
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# diagonal move on the first line, right in 142 of the drawn problems
pattern D608b own value=80
  ~~O~    ~~O~
  O&.O    O&aO
  ~xM~    ~xM~
  ----    ----
  if !obvious_false_eye(a, own)

# stretch, right in 39 of the drawn problems
pattern D609 own owl_special value=80
  OxO
  &M.
  x..
  ~~~
  ---

# diagonal move on the first line, right in 19 of the drawn problems
pattern D610 own value=96
  xoOo    xoOo
  ~&.O    ~&aO
  ~.M.    ~bM.
  ----    ----
  if owl_big_eyespace(a) && !obvious_false_eye(b, own)

# descent, right in 79 of the drawn problems
pattern D611 own value=75
  ~~~XX    ~~~XX
  ~O&X~    ~a&X~
  oxMO~    oxMO~
  -----    -----
  if countlib(a) != 2

# descent, right in 54 of the drawn problems
pattern D612 opp value=90
  ~&~~~
  oOooo
  OxM.O
  -----

# descent, right in 87 of the drawn problems
pattern D613 own value=96
  o&o~
  XMXX
  ----

# descent, right in 293 of the drawn problems
pattern D614 own value=55
  oo&X    oo&a
  oXMo    oXMo
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# descent, right in 133 of the drawn problems
pattern D614b opp value=96
  xx&oO~
  ~~OM.O
  ------

# stretch
pattern D615 own value=90
  OOo    Oao
  &Mx    &Mx
  XxX    XxX
  ---    ---
  if countlib(a) == 3 && obvious_false_eye(M, own)

# rescue of stones in atari, right in 9 of the drawn problems
pattern D617 opp value=96
  ~Oo
  oMx
  &OO
  ---
  if !play_attack_defend_n(opp, 1, 1, M, M)

# connection, right in one of the drawn problems
pattern D618 own value=35
  O.x    Oax
  &Mx    &Mx
  xO.    xO.
  ~~~    ~~~
  ---    ---
  if obvious_false_eye(a, own)

# descent, right in 153 of the drawn problems
pattern D619 opp value=75
  &OO
  XMx
  ---

# connection, right in 50 of the drawn problems
pattern D620 own value=96
  XMO~    XMO~
  X&.O    X&aO
  ----    ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# crawl on the first line, right in 29 of the drawn problems
pattern D621 own value=65
  ~~O~
  O&Xo
  ~xMO
  ----

# capture, right in 402 of the drawn problems
pattern D622 own value=95
  ~oo
  OxM
  ~&x
  ---
  if !play_attack_defend_n(own, 1, 1, M, M)

# capture, right in 26 of the drawn problems
pattern D623 opp no_safety_check value=90
  ~O~~~    ~O~~~
  XOOOO    XOOOO
  ~~&Mo    ~~aMo
  -----    -----
  if !owl_proper_eye(M) && !play_attack_defend_n(own, 0, 1, M, a)

# capture, right in 117 of the drawn problems
pattern D624 own value=96 symmetries=8
  ~O~
  &XO
  xMx
  ---

# push, right in 47 of the drawn problems
pattern D625 own value=96
  xxO~    xxa~
  &Mxo    &Mxo
  xx.~    xx.~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a) && defence_code(a)

# descent, right in 371 of the drawn problems
pattern D626 own value=96
  ~~~x
  ~&Xx
  XM~~
  ----

# stretch, right in 3 of the drawn problems
pattern D627 own value=90
  O..    a..
  &M.    &M.
  ..x    b.x
  ---    ---
  if !attack_code(a) && obvious_false_eye(b, own)

# capture, right in 56 of the drawn problems
pattern D628 opp value=95
  OO~    Oa~
  &Mx    &Mx
  Oxo    Oxo
  ~~~    ~~~
  ---    ---
  if countlib(a) <= 3

# capture, right in 86 of the drawn problems
pattern D629 own value=65
  ~o~~
  O.O~
  ~&XM
  ----

# crawl on the first line, right in 84 of the drawn problems
pattern D630 own value=95
  oX&|    oa&|
  oM.|    oMb|
  ---+    ---+
  if play_attack_defend_n(opp, 1, 2, M, b, b) && does_attack(M, a)

# connection, right in 106 of the drawn problems
pattern D631 own value=96
  xOx    xOx
  xM~    xM~
  x&X    x&a
  ~~~    ~~~
  ---    ---
  if !play_attack_defend_n(opp, 1, 1, M, a) && !does_attack(M, a)

# stretch, right in 3 of the drawn problems
pattern D632 own value=80
  O.x    a.x
  xMo    xMo
  x&O    x&O
  ~~~    ~~~
  ---    ---
  if countlib(a) == 2

# connection, right in 20 of the drawn problems
pattern D633 own value=96
  xXo
  &Mo
  OxO
  ---

# diagonal move on the first line, right in 51 of the drawn problems
pattern D634 own no_safety_check value=80
  ~~Oo
  o&xO
  OxMx
  ----
  if !play_attack_defend_n(own, 1, 1, M, M)

# stretch, right in 23 of the drawn problems
pattern D635 own value=96
  ~xo    ~xo
  &M.    &M.
  X.~    Xa~
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# stretch, right in 671 of the drawn problems
pattern D636 own value=75
  ~&o~    ~&o~
  OxMo    axMo
  ~~x~    ~~x~
  ----    ----
  if countlib(a) > 1 && !obvious_false_eye(M, own)

# descent, right in 9 of the drawn problems
pattern D638 own safe_for_opponent value=91
  ~o&X
  XOMo
  ----

# connection, right in 22 of the drawn problems
pattern D639 own value=75
  ~~o    ~~o
  Xox    Xox
  ~MX    ~MX
  ~&~    ~a~
  ---    ---
  if countlib(a) <= 3

# connection, right in 8 of the drawn problems
pattern D640 opp value=96
  xox    xox
  .MO    aMO
  &.o    &.o
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# descent, right in 107 of the drawn problems
pattern D641 own value=96
  .&Ox    abOx
  OxM~    OxM~
  ----    ----
  if accuratelib(a, opp, 8, 0) <= 2 && !play_attack_defend_n(own, 1, 1, M, b)

# capture, right in 325 of the drawn problems
pattern D642 opp value=95
  ~o~    ~o~
  OxO    axO
  &Mo    &Mo
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# diagonal move on the first line, right in 328 of the drawn problems
pattern D643 own value=90
  ~~&O
  Ooo.
  ~~XM
  ----

# diagonal move on the first line, right in 97 of the drawn problems
pattern D643b own value=96
  OO~~
  &.oo
  XMx~
  ----

# connection, right in 161 of the drawn problems
pattern D644 own value=96
  ~X~~
  ~X~~
  &Moo
  .~xo
  ----

# push, right in 397 of the drawn problems
pattern D645 own value=85
  &~    &~
  o~    o~
  MX    Ma
  x~    x~
  --    --
  if countlib(a) <= 4

# descent, right in 68 of the drawn problems
pattern D703 own value=70
  ~Xo    ~ao
  ~&M    ~&M
  Ox.    Oxb
  ~~O    ~~O
  if accuratelib(b, opp, 8, 0) > 1 && !play_attack_defend_n(opp, 1, 1, M, a)

# stretch, right in one of the drawn problems
pattern D704 own value=81
  .&.    .&.
  .M.    .M.
  x..    xab
  if accuratelib(b, own, 8, 0) > 2 && play_attack_defend_n(own, 1, 2, M, a, M)

# stretch, right in 3 of the drawn problems
pattern D704b own value=70 symmetries=8
  .&.    a&.
  .M.    .M.
  O.O    ObO
  if owl_big_eyespace(a) && play_attack_defend_n(own, 1, 2, M, b, b)

# atari, right in 8 of the drawn problems
pattern D705 own value=80
  ~&o~    ~&o~
  ~XMx    ~aMx
  O..X    O..X
  if !play_attack_defend_n(own, 0, 1, M, a) && safe_move(M, opp)

# atari, right in one of the drawn problems
pattern D706 opp value=65
  O.O    OaO
  &Mo    &Mo
  OoO    OoO
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a) && safe_move(a, own)

# connection, right in 36 of the drawn problems
pattern D707 own value=80
  O&O~    O&O~
  XMxO    aMxb
  xOO~    xOO~
  if countlib(b) > 1 && !does_attack(M, a)

# rescue of stones in atari, right in 20 of the drawn problems
pattern D708 own value=80
  X&X~    X&a~
  ~Mo~    ~Mo~
  Ooxx    Ooxx
  if !owl_proper_eye(M) && play_attack_defend_n(own, 0, 1, M, a)

# connection, right in 6 of the drawn problems
pattern D709 opp value=80
  &Ox    &Ox
  OMO    OMO
  O..    O.a
  ~O~    ~O~
  if owl_topological_eye(a, own) > 2

# connection, right in 71 of the drawn problems
pattern D710 own value=35
  ~~O    ~~O
  ~&x    ~&x
  OMx    OMx
  oXx    oax
  if !does_attack(M, a)

# capture, right in 4 of the drawn problems
pattern D714 own value=35
  OOx
  xMO
  O&O
  ~~~
  ---

# connection, right in 33 of the drawn problems
pattern D715b opp value=45
  x&O~    x&O~
  xMO~    xMO~
  xO.O    xOaO
  if owl_topological_eye(a, own) == 3

# connection, right in 6 of the drawn problems
pattern D717 own safe_for_opponent value=75
  X&.    X&a
  xMo    xMo
  x.O    xbO
  if !play_attack_defend_n(own, 1, 2, M, b, M) && !obvious_false_eye(a, own)

# atari, right in 124 of the drawn problems
pattern D718 own value=80
  ~&Xx
  OxM~
  ~OO~

# hane, right in 23 of the drawn problems
pattern D720 own safe_for_opponent value=80
  &.O    &aO
  XMo    XMo
  O..    O..
  if owl_topological_eye(a, own) != 3

# connection, right in 87 of the drawn problems
pattern D721 own value=80
  x&O
  OMx
  o.O
  ---

# cut, right in 18 of the drawn problems
pattern D722 own value=81
  x&O    x&O
  xM.    xMa
  oXO    obO
  if owl_topological_eye(a, own) != 3 && !does_attack(M, b)

# push, right in 66 of the drawn problems
pattern D723 own value=75
  x&x
  oMX
  x.O

# stretch, right in 16 of the drawn problems
pattern D804a own value=98
  ~oo|    ~oo|
  xM.|    xM.|
  Ox&|    ax&|
  ~~~|    ~~~|
  ---+    ---+
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent, right in 165 of the drawn problems
pattern D804b own value=85
  O~|
  Ox|
  &M|
  O.|
  --+

# hane on the first line, right in 67 of the drawn problems
pattern D805 opp value=98
  |~~oX
  |~&O~
  |oMx~
  +----

# diagonal move on the first line, right in 58 of the drawn problems
pattern D805a opp value=98
  O&|
  .M|
  ..|
  --+

# descent, right in 90 of the drawn problems
pattern D805b own value=94
  |o&X
  |.Mx
  +---

# stretch
pattern D806 opp value=35 symmetries=8
  |~OOx    |~OOx
  |~OMO    |~OMO
  |~&OO    |~aOO
  |~~~~    |~~~~
  +----    +----
  if !play_attack_defend_n(own, 1, 1, M, a)

# connection, right in 73 of the drawn problems
pattern D807 opp value=94
  x~~~|    x~~~|
  oMO~|    oMO~|
  o&o~|    oao~|
  ~~~~|    ~~~~|
  ----+    ----+
  if countlib(a) <= 3 && does_attack(M, a)

# hane on the first line, right in 108 of the drawn problems
pattern D808 own value=66
  &o|    ao|
  XM|    bM|
  ~.|    ~.|
  ~~|    ~~|
  --+    --+
  if attack_code(a) && !play_attack_defend_n(opp, 1, 1, M, b)

# diagonal move on the first line, right in 60 of the drawn problems
pattern D809 opp value=91
  O&|
  xM|
  O.|
  --+
  if !play_attack_defend_n(opp, 1, 1, M, M)

# descent, right in 63 of the drawn problems
pattern D810 opp value=65
  X~|    X~|
  OM|    aM|
  x&|    x&|
  ~~|    ~~|
  --+    --+
  if !play_attack_defend_n(own, 1, 1, M, a)

# descent
pattern D811 own value=50
  Ox&.~|
  ~OMO~|
  -----+

# atari, right in 48 of the drawn problems
pattern D811a own value=80
  |~OoO
  |~xMx
  |~&x.
  |~~~~
  +----

# diagonal move, right in 11 of the drawn problems
pattern D812 own value=98
  o.&|
  xM.|
  ...|
  ---+

# diagonal move on the first line, right in 54 of the drawn problems
pattern D813 opp value=60
  O.|
  .M|
  x&|
  ~~|
  --+

# diagonal move on the first line, right in 89 of the drawn problems
pattern D814 own value=98
  |~~o~
  |~&.~
  |~XMx
  +----

# descent, right in 82 of the drawn problems
pattern D815 own value=85
  Xo|
  &M|
  Ox|
  ~~|
  --+

# stretch, right in 26 of the drawn problems
pattern D816 own value=98
  ~o~|
  O.O|
  &Mx|
  o.o|
  ---+

# diagonal move on the first line, right in 116 of the drawn problems
pattern D817 own value=98
  |~~o    |~~o
  |&.o    |a.o
  |xMx    |xMx
  +---    +---
  if !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 233 of the drawn problems
pattern D818 own no_safety_check value=90
  oo~|    oo~|
  ~&X|    ~&X|
  ~XM|    ~aM|
  ---+    ---+
  if play_attack_defend_n(own, 1, 1, M, a)

# atari, right in 90 of the drawn problems
pattern D819 own value=70
  ~&O~|
  XMx~|
  oxo~|
  ----+

# descent, right in 57 of the drawn problems
pattern D820 opp value=94
  |~OO~
  |~&MX
  +----

# capture, right in 41 of the drawn problems
pattern D820b own value=95
  xO|    xO|
  &X|    aX|
  .M|    .M|
  --+    --+
  if !play_attack_defend_n(own, 1, 1, M, a)

# connection, right in 15 of the drawn problems
pattern D821 own no_safety_check value=75
  |oo~~
  |xo~~
  |~&MX
  |~.o~
  +----

# crawl on the first line, right in 3 of the drawn problems
pattern D822 opp value=70
  &O|    aO|
  xM|    xM|
  x.|    x.|
  ~~|    ~~|
  --+    --+
  if play_attack_defend_n(own, 0, 1, M, a)

# descent, right in 49 of the drawn problems
pattern D823a own value=98
  |~&~X
  |xMXx
  +----

# crawl on the first line, right in 54 of the drawn problems
pattern D823b own value=90
  ~~&|
  OXM|
  ~~x|
  ---+

# eye point on the first line, right in 60 of the drawn problems
pattern D824 own no_safety_check value=85
  ~O~~|
  ~oox|
  ~&.M|
  xo..|
  ----+

# capture, right in 95 of the drawn problems
pattern D825 opp no_safety_check value=35
  |xxO    |xxO
  |&Mx    |aMx
  +---    +---
  if play_attack_defend_n(opp, 1, 1, M, a)

# descent, right in 145 of the drawn problems
pattern D826 opp value=90
  O~|    O~|
  o&|    o&|
  OM|    OM|
  ~.|    ~a|
  --+    --+
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# descent, right in 3 of the drawn problems
pattern D827 own value=70
  .x&|
  ~.M|
  ---+

# descent, right in 112 of the drawn problems
pattern D828 opp value=98
  ~&|
  OM|
  O.|
  --+

# connection, right in 3 of the drawn problems
pattern D829 own value=69
  |~OOO    |~aOO
  |~&Mx    |~&Mx
  |~.Ox    |~.Ox
  +----    +----
  if countlib(a) == 3

# eye point on the first line, right in 59 of the drawn problems
pattern D830 opp no_safety_check value=98
  ~o&|    ~o&|
  ~.M|    ~.M|
  O..|    a..|
  ---+    ---+
  if countlib(a) > 3

# connection, right in 34 of the drawn problems
pattern D831 own value=98
  xx.|
  OM&|
  x.o|
  ---+

# atari, right in 7 of the drawn problems
pattern D832 own no_safety_check value=95
  |.OO    |.OO
  |xMO    |xMO
  |&.O    |&.a
  +---    +---
  if play_attack_defend_n(opp, 1, 1, M, a)

# diagonal move on the first line, right in 233 of the drawn problems
pattern D833 opp value=98
  ~O|
  ~x|
  O&|
  .M|
  --+

# crawl on the first line, right in 177 of the drawn problems
pattern D834 own value=80
  ~O~|
  ox&|
  oMx|
  ---+

# diagonal move on the first line, right in 79 of the drawn problems
pattern D835 own value=98
  o.&|
  XMo|
  ---+

# rescue of stones in atari, right in 3 of the drawn problems
pattern D836 own value=95
  |~OOx    |~OOx
  |~&MO    |~&Ma
  |~.Ox    |~bOx
  +----    +----
  if attack_code(a) && !play_attack_defend_n(own, 1, 2, M, b, M)

# atari, right in 11 of the drawn problems
pattern D837 own value=94
  |OOO
  |xMO
  |x&O
  |~X~
  +---

# descent, right in 52 of the drawn problems
pattern D838 opp value=80
  |~&Ox    |~&ax
  |~oM.    |~oM.
  +----    +----
  if countlib(a) != 3

# crawl on the first line, right in 93 of the drawn problems
pattern D839 opp value=98
  o~|    o~|
  &M|    aM|
  O.|    b.|
  --+    --+
  if attack_code(b) && does_attack(M, a)

# throw-in, right in 8 of the drawn problems
pattern D840 own no_safety_check value=35
  |XxO
  |&Mx
  +---

# atari, right in 35 of the drawn problems
pattern D841 own value=80
  OX~|
  &M~|
  ...|
  ---+

# descent, right in 34 of the drawn problems
pattern D842 own value=79
  ~~o|
  ~oM|
  ~&X|
  OX~|
  ---+

# rescue of stones in atari, right in 26 of the drawn problems
pattern D843 opp value=64
  &O|
  OM|
  ox|
  --+

# capture, right in 41 of the drawn problems
pattern D845 own no_safety_check value=70
  ~~~X|    ~~~a|
  ~&~X|    ~&~X|
  OMxX|    OMxX|
  ----+    ----+
  if countlib(a) <= 2

# atari, right in 27 of the drawn problems
pattern D846 own value=89
  O&O~|
  OMx~|
  o.O~|
  ----+

# eye point on the first line, right in 42 of the drawn problems
pattern D847 opp no_safety_check value=98
  &OO~|
  ~..x|
  OxMo|
  ----+

# diagonal move on the first line, right in 130 of the drawn problems
pattern D848 own value=90
  ~~&O|
  oOxo|
  ~xMx|
  ----+

# descent, right in 15 of the drawn problems
pattern D900 opp value=85
  ~O~o    ~O~o
  O&Oo    OaOo
  ~XM~    ~XM~
  ----    ----
  if !owl_eyespace(M) && !play_attack_defend_n(own, 0, 1, M, a)

# atari, right in 9 of the drawn problems
pattern D906 own value=70 symmetries=8
  &.x
  xMx
  x.O

# atari, right in 44 of the drawn problems
pattern D907 own value=75
  O~O
  &M~
  OXX
  ~~~
  ---

# descent, right in 570 of the drawn problems
pattern D908 opp value=85
  ~~x~    ~~x~
  ~Oo~    ~ao~
  &M.O    &M.O
  ~~~~    ~~~~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a)

# diagonal move on the first line, right in 225 of the drawn problems
pattern D910a own value=75
  oo~~
  .&Oo
  Mxoo
  ----

# stretch, right in 12 of the drawn problems
pattern D1001b own value=95
  x&O
  xM.
  OxX

# cut, right in 16 of the drawn problems
pattern D1004b opp value=75 symmetries=8
  OO~
  XMO
  x&O
  ---

# rescue of stones in atari, right in 8 of the drawn problems
pattern D1005 own value=75
  ~~xO
  ~X&.
  XOMO
  ----

# push, right in one of the drawn problems
pattern D1105 opp value=50 symmetries=8
  .&.
  .M.
  xOx

# stretch, right in 2 of the drawn problems
pattern D1107 own value=70 symmetries=8
  .&.
  .M.
  x.x

# descent, right in 105 of the drawn problems
pattern D1115 opp value=95
  o~~X
  OxOx
  x&M~
  ----

# hane, right in 15 of the drawn problems
pattern D1117a opp value=99
  ~~x~    ~~x~
  o&o~    o&o~
  oMxO    oMxa
  O~.~    b~.~
  if vital_chain(a) > 0 && play_attack_defend_n(opp, 1, 1, M, b)

# push, right in 23 of the drawn problems
pattern D1118 opp value=99
  ~X~~
  ~&oO
  ~M.o
  xO~~
  ----

# connection, right in 243 of the drawn problems
pattern D1120b opp value=99
  ~&~
  oMo
  oxO
  ~Oo

# atari, right in 67 of the drawn problems
pattern D1121a opp value=99
  ~O~~
  &M~x
  O.Ox
  ----

# cut, right in 11 of the drawn problems
pattern D1121b own value=99
  &~O
  XMX
  O.~

# push, right in 20 of the drawn problems
pattern D1121c opp owl_special value=99
  oxx    oxx
  ~&o    ~&o
  OM.    OM.
  .xo    axo
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

# connection, right in 3 of the drawn problems
pattern D1123 opp owl_special value=75
  ~Xx~    ~Xx~
  o&o~    o&o~
  OMO~    OMO~
  .OoO    aOoO
  if accuratelib(a, opp, 8, 0) <= 1 && !play_attack_defend_n(own, 1, 2, M, a, M)

# capture, right in 110 of the drawn problems
pattern D1126 own value=99
  o&X    oaX
  ~XM    ~XM
  ~~O    ~~O
  if !play_attack_defend_n(own, 1, 1, M, a)

# connection, right in 275 of the drawn problems
pattern D1127 opp value=80
  ~&~    ~a~
  oMO    oMO
  oxO    oxb
  ~O~    ~O~
  if countlib(a) > 1 && !play_attack_defend_n(own, 1, 1, M, b)

# connection, right in 13 of the drawn problems
pattern D1128 opp owl_special value=80
  o&x
  oMO
  xOO
  ~~~
  ---

# descent, right in 417 of the drawn problems
pattern D1129 opp value=99
  ~OOo
  &M.O
  ----

# eye point on the first line, right in 119 of the drawn problems
pattern D1130 opp value=95
  &xO    axO
  M.~    M.~
  ..~    b.~
  if countlib(a) <= 3 && play_attack_defend_n(own, 1, 2, M, b, M)

# diagonal move on the first line, right in 91 of the drawn problems
pattern D1131 opp value=99
  O~~    O~~
  x.O    xaO
  &M.    &M.
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# connection, right in 73 of the drawn problems
pattern D1132 opp owl_special value=99
  ~&O    ~&a
  OM.    OM.
  Xo~    Xo~
  if !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 70 of the drawn problems
pattern D1135 opp value=99
  O&O    OaO
  .MX    .MX
  if play_attack_defend_n(own, 1, 1, M, a) && safe_move(M, opp)

# diagonal move on the first line, right in 227 of the drawn problems
pattern D1137 own value=99
  OxM    axM
  o&.    ob.
  ~OO    ~OO
  ~X~    ~X~
  if countlib(a) > 1 && !play_attack_defend_n(own, 1, 1, M, b)

# connection, right in 144 of the drawn problems
pattern D1138 opp value=99
  ~~o    ~~o
  ~&o    ~ao
  OMo    bMo
  ~X~    ~X~
  if countlib(a) <= 4 && play_attack_defend_n(opp, 1, 1, M, b)

# hane on the first line, right in 3 of the drawn problems
pattern D1140 opp value=75
  x&OO    x&aO
  .M.X    .M.b
  ----    ----
  if countlib(b) != 2 && !play_attack_defend_n(own, 1, 1, M, a)

# connection
pattern D1141 opp value=99
  &~~    a~~
  ..o    ..o
  OMO    OMO
  xO.    xO.
  if countlib(a) == 2

# descent, right in 129 of the drawn problems
pattern D1142 opp owl_special value=99
  OOX    aOX
  &Mx    &Mx
  ---    ---
  if countstones(a) > 2 && !play_attack_defend_n(own, 1, 1, M, a)

# push, right in 42 of the drawn problems
pattern D1143 opp value=99
  &.x    &ax
  oM~    oM~
  Oxo    Oxo
  if !play_attack_defend_n(opp, 1, 2, M, a, M) && safe_move(a, opp)

# hane, right in 31 of the drawn problems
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

# descent, right in 95 of the drawn problems
pattern D1200 own value=45
  ~&~|
  Xox|
  xM.|
  ---+

# capture, right in 66 of the drawn problems
pattern D1201b own no_safety_check value=85
  Ox~    Ox~
  XMx    aMx
  &xx    bxx
  ---    ---
  if attack_code(b) && !play_attack_defend_n(own, 0, 1, M, a)

# connection, right in 157 of the drawn problems
pattern D1202 opp value=65
  &~~    a~~
  MOo    Mbo
  Ox~    Ox~
  ---    ---
  if !attack_code(a) && !play_attack_defend_n(own, 1, 1, M, b)

# atari, right in 5 of the drawn problems
pattern D1203 opp value=80
  O&.    Oa.
  .M.    bM.
  Ox.    Ox.
  if attack_code(a) && obvious_false_eye(b, own)

# connection, right in 232 of the drawn problems
pattern D1204 own value=80
  X&o    X&o
  ~MX    ~Ma
  ~Oo    ~Oo
  if !play_attack_defend_n(opp, 1, 1, M, a)

# connection, right in 47 of the drawn problems
pattern D1206 own value=80
  xX~~    xX~~
  ~MO~    ~MO~
  o&.O    oa.O
  ----    ----
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, M)

# connection, right in 5 of the drawn problems
pattern D1207 own value=40
  O&.    a&.
  OMx    OMx
  oOX    oOX
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, a)

# hane on the first line, right in 52 of the drawn problems
pattern D1400 opp value=95
  ~o~~    ~o~~
  Oo&O    Oo&a
  ~.Mx    ~.Mx
  ----    ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 364 of the drawn problems
pattern D1400b own no_safety_check value=65
  ~O|    ~O|
  &x|    ax|
  XM|    XM|
  --+    --+
  if countlib(a) <= 3

# crawl on the first line, right in 49 of the drawn problems
pattern D1401 opp value=94
  O&|    O&|
  .M|    .M|
  oO|    oa|
  ~~|    ~~|
  --+    --+
  if countlib(a) != 2

# rescue of stones in atari, right in 14 of the drawn problems
pattern D1403 opp value=95
  ~&o~|
  XOMx|
  ----+

# push, right in 104 of the drawn problems
pattern D1404 opp value=95
  |oxo    |oxo
  |&MO    |&Ma
  |.xO    |.xO
  +---    +---
  if play_attack_defend_n(opp, 1, 1, M, a)

# capture, right in 173 of the drawn problems
pattern D1405 own no_safety_check value=35
  &X~    &X~
  XMX    XMX
  oX~    oa~
  if !attack_code(a)

# capture, right in 204 of the drawn problems
pattern D1405b own no_safety_check value=35 symmetries=8
  |~O~
  |x&O
  |Mx~
  +---
  if play_attack_defend_n(opp, 1, 1, M, M)

# stretch, right in 91 of the drawn problems
pattern D1406 opp no_safety_check value=60
  ~O~|
  oo&|
  oMx|
  Oxx|
  ---+

# capture, right in 68 of the drawn problems
pattern D1407 opp no_safety_check value=55
  |~O~
  |x&O
  |~MX
  +---

# descent, right in one of the drawn problems
pattern D1408 own value=25
  .O|
  &M|
  O.|
  --+

# throw-in, right in 69 of the drawn problems
pattern D1409 opp no_safety_check value=35
  ~~O~|
  &oo~|
  OMo~|
  Oxx~|
  ----+

# descent, right in 237 of the drawn problems
pattern D1410 opp value=94
  ~~Xx~
  x&oOO
  ~oMxo
  -----

# hane on the first line, right in 41 of the drawn problems
pattern D1411 opp value=94
  |x&O    |x&O
  |oM.    |oMa
  +---    +---
  if !safe_move(a, opp)

# capture, right in 57 of the drawn problems
pattern D1411b own no_safety_check value=65
  ~X~~    ~X~~
  x&x~    xax~
  OXMX    OXMX
  ----    ----
  if countlib(a) == 1

# push, right in 10 of the drawn problems
pattern D1412 own no_safety_check value=55
  OXO~
  &Moo
  x.O~
  ----

# crawl on the first line, right in 68 of the drawn problems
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

# capture, right in 22 of the drawn problems
pattern D1419 own no_safety_check value=80
  |OOO    |aOO
  |xMO    |xMO
  |x&O    |x&O
  |~X~    |~X~
  +---    +---
  if countlib(a) != 2

# diagonal move on the first line, right in 82 of the drawn problems
pattern D1420 own value=80
  x&x|    xax|
  ~.M|    ~.M|
  ~ox|    ~ox|
  ---+    ---+
  if attack_code(a)

# capture, right in 191 of the drawn problems
pattern D1421 own no_safety_check value=75
  &Xo    &ao
  XMX    XMX
  ---    ---
  if play_attack_defend_n(own, 1, 1, M, a)

# capture, right in 233 of the drawn problems
pattern D1422 own no_safety_check value=75
  ~&X|    ~aX|
  xXM|    xXM|
  ---+    ---+
  if countlib(a) <= 2

# throw-in, right in 99 of the drawn problems
pattern D1423 own no_safety_check value=91
  ~~O~
  ~~ox
  &oMX
  ~xx.
  ----

# push, right in 123 of the drawn problems
pattern D1424 own no_safety_check value=80
  |o&O
  |xM.
  |xX.
  +---
