# Moves that saved a group (O) in solved problems and in games, where no other pattern proposed them in time. Harvested
# by Tools/problems; the values belong together.
db owl_defendpat

pattern D2 opp value=65
  &.O
  .MO
  ..O
  ~~~
  ---

pattern D3 own value=83
  &~~
  x.~
  ~Mo
  Xo~
  ---

pattern D4 own value=55
  ~x~~
  ~&xx
  XxMx
  ----

pattern D100 opp value=90
  &.|
  OM|
  O.|
  --+

pattern D101 own value=70
  xXx
  ~Mo
  o&.
  ---

pattern D102 own value=80
  OxO
  &MX
  xOo
  ~~~
  ---

pattern D103 opp value=85
  ~O~
  &Mx
  xo~
  ---

pattern D105 own value=75
  .ox
  .M.
  &.O
  ---

pattern D106 own value=81
  oXo
  xMx
  x&o
  ---

pattern D108 opp value=90
  o.O
  xMx
  &ox
  ---

pattern D109 own owl_special value=85 symmetries=8
  OxO
  &MO
  O.O
  ---

pattern D110 own value=89
  ~~X
  O&X
  .MO
  ---

pattern D111 own value=89
  ~x~
  OMo
  &.O
  ---

pattern D112 own value=89
  ~xx
  OMx
  x&X
  ---

pattern D113 own value=70
  ...
  &M.
  OxO
  ---

pattern D114 opp value=75
  x&O
  OMo
  OxO
  ---

pattern D119 own value=40
  o&Oxx
  O.Mx~
  -----

pattern D120 opp value=85
  ~~O~
  Ox&O
  ~oMx
  ----

pattern D121 opp value=95
  ~X~
  xO.
  &Mx
  ---

pattern D122 own value=90
  .MO    aMO
  &.x    &.x
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern D123 own value=95
  &x~~
  ~XMx
  ----

pattern D124 own value=75
  OxO    Oxa
  &MX    &MX
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D125 own value=95
  Oxo    axo
  oMo    oMo
  &.O    &.b
  ---    ---
  if attack_code(b) && play_attack_defend_n(opp, 1, 1, M, a)

pattern D126 opp value=95
  ~~~O
  x..O
  ~&Mx
  ----

pattern D127 opp value=85
  .&O
  xMo
  oO.
  ---

pattern D200 own value=80 symmetries=8
  O&O
  xMx
  .X.
  ---

pattern D201 own value=25
  ~~O
  &..
  oMx
  ...
  ---

pattern D202 own value=81 symmetries=8
  xXx
  &MO
  x.x
  ---

pattern D203 own value=35
  OOX
  &M~
  OX.
  ---

pattern D205 own value=35
  OxO
  &Mo
  oX.
  ---

pattern D206 own value=75
  Oxx
  xMx
  &..
  ---

pattern D207 own value=45
  Oxx
  &MX
  .OO
  ~~~
  ---

pattern D208 own value=81
  xxo
  xMO
  O&X
  ---

pattern D209 own value=75
  x..
  .Mx
  &xO
  ~~~
  ---

pattern D209b own value=75
  Xx.
  .Mo
  x&.
  ~~~
  ---

pattern D210 own safe_for_opponent value=80
  x&O
  OM.
  ---

pattern D211 opp safe_for_opponent value=65
  &O~
  ~xO
  ~OM
  ---

pattern D212 own value=50
  ~ox
  ~xM
  &.x
  ---

pattern D214 own value=35
  O&.
  xMx
  xx.
  O~~
  ---

pattern D215 own value=80
  &~~
  x..
  oMX
  ---

pattern D216 own safe_for_opponent value=80
  ~xOx
  ~&MO
  OoOx
  ~~~~
  ----

pattern D217 own no_safety_check value=80
  &XO
  .Mo
  O.x
  ---

pattern D217c opp value=80
  &ox~    &ox~
  ~MO~    ~Ma~
  OxxO    OxxO
  ~~~~    ~~~~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, a)

pattern D217d own value=45 symmetries=8
  OxO
  .M.
  .&.
  ---

pattern D217e own value=70 symmetries=8
  .x.
  .M.
  &.O
  ---

pattern D218 own value=70
  xxO
  .M.
  O&.
  ---

pattern D220 own value=35 symmetries=8
  Oxx    axx
  &Mx    &Mx
  xOO    xOO
  ---    ---
  if play_attack_defend_n(opp, 1, 1, M, a)

pattern D221 opp value=10
  OO~~
  o&xo
  ~xM.
  ----

pattern D221b own value=10
  ..O
  .M.
  .&.
  ~~~
  ---

pattern D222 own safe_for_opponent value=80
  x&O
  .M.
  OOo
  ~~~
  ---

pattern D223 opp value=75
  &OO    aOO
  oMx    oMx
  xxO    xxO
  ---    ---
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern D224 opp value=75
  OOX
  &MO
  ---

pattern D225 own value=80
  .~x
  .MX
  &.o
  ~~~
  ---

pattern D227 opp value=74
  O~O    O~a
  &Mx    &Mx
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D228 own value=80
  .Ox    aOx
  &Mx    &Mx
  O.o    O.o
  ~~~    ~~~
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern D230 own value=80
  xxoO    xxoO
  &M.~    &Ma~
  ~x~~    ~x~~
  ----    ----
  if play_attack_defend_n(own, 1, 2, M, a, a) && safe_move(a, own)

pattern D231 opp value=80
  O~~~    O~~~
  xo~x    xo~x
  ~&Mx    ~aMx
  ----    ----
  if countlib(a) <= 4 && !play_attack_defend_n(opp, 1, 1, M, M)

pattern D233 own value=50
  .Ox
  &M.
  Oxx
  ~~~
  ---

pattern D235 own value=35 symmetries=8
  O..
  &M.
  .OO
  ~~~
  ---

pattern D302 opp value=70
  ~~O
  ~&O
  MOx
  xx~

pattern D303 own value=50
  o&O
  xMX
  OOx

pattern D305 opp value=70
  O~~
  &OO
  OMx
  xOO

pattern D306 opp owl_special value=70
  O&.    a&.
  OM.    OM.
  xOO    xOO
  if countlib(a) <= 3

pattern D307 own value=85
  o&X    o&a
  .M~    .M~
  oXO    oXO
  if !play_attack_defend_n(own, 1, 1, M, M) && !does_attack(M, a)

pattern D309 own safe_for_opponent value=80
  x&O    x&a
  OM.    OM.
  xOo    xOo
  if countlib(a) <= 3

pattern D309a opp value=80
  x&.    x&a
  OM.    OMb
  OO.    OO.
  if play_attack_defend_n(opp, 1, 2, M, a, M) && obvious_false_eye(b, own)

pattern D309b own value=50
  &oo    &oo
  XM~    aM~
  .xx    .xx
  ~O~    ~O~
  if play_attack_defend_n(own, 0, 1, M, a)

pattern D310a own value=95
  ~&Oo    ~&Oo
  oMx~    oMx~
  ~XO~    ~Xa~
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D310b own value=70
  ~&~    ~&~
  ~XM    ~aM
  o..    o..
  O~~    O~~
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern D311 own value=74
  &.O
  .Mx
  ..O
  if play_attack_defend_n(opp, 1, 1, M, M)

pattern D313 opp value=95
  o&O
  ~Mx
  ~x~

pattern D314 own value=80
  ~~&X
  OxMo
  ~OoX

pattern D315 opp value=95
  &X    aX
  OM    OM
  x~    x~
  if does_attack(M, a)

pattern D316 opp value=95
  o&O    o&O
  xMx    xMx
  OoO    aoO
  if countlib(a) <= 4 && !safe_move(M, opp)

pattern D318 opp value=95
  O&.~
  xMoO
  oxo~
  if !play_attack_defend_n(own, 1, 1, M, M)

pattern D319 opp value=94
  &..    &..
  .M.    .M.
  O..    O.a
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern D320 opp value=80
  O&o
  ~M.
  xxO

pattern D401 own value=70 symmetries=8
  xOO|    xOO|
  &Mx|    &Mx|
  Ox.|    ax.|
  ---+    ---+
  if countlib(a) != 3 && attack_code(a)

pattern D402 own value=80
  ~O|
  Ox|
  &M|
  Ox|
  --+

pattern D403 own value=85
  oxO~|
  OMx~|
  x&O~|
  ~~~~|
  ----+

pattern D404 own value=70
  |.OO
  |xMo
  |&.O
  +---

pattern D405 own value=90
  ~X&|
  oMx|
  ---+
  if play_attack_defend_n(opp, 1, 1, M, M)

pattern D406 opp value=90
  Xo|
  OM|
  o&|
  ~~|
  --+

pattern D407 own value=55
  ..|
  XM|
  x&|
  ~~|
  --+

pattern D408 own value=65
  ~&x|
  ~xM|
  Oox|
  ---+

pattern D409 opp value=45
  |~oOx
  |~OMO
  |~&OO
  +----

pattern D500 own value=80
  .xO
  &Mx
  O.x
  ~~~
  ---

pattern D502 own value=64 symmetries=8
  ...
  xMx
  &oO
  ~~~
  ---

pattern D504 own value=90
  ~~O    ~~O
  ~&.    ~a.
  xMx    xMx
  ~o~    ~o~
  if countlib(a) == 2 && safe_move(M, opp)

pattern D505 own value=90
  &ox    &ox
  xM.    xMa
  ooo    ooo
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M) && obvious_false_eye(a, own)

pattern D506 opp value=90
  &O~    ab~
  ~M~    ~M~
  x~X    x~X
  if !play_attack_defend_n(own, 0, 1, M, a) && does_defend(M, b)

pattern D507 own value=90
  &o    &o
  XM    aM
  ~.    ~b
  if !play_attack_defend_n(opp, 1, 2, M, b, M) && does_attack(M, a)

pattern D508 own value=90
  oo&X    ooab
  ~XMo    ~XMo
  ----    ----
  if !play_attack_defend_n(own, 1, 1, M, a) && !does_attack(M, b)

pattern D509 own value=85
  &XO    &ab
  oM~    oM~
  ~x~    ~x~
  if countlib(a) != 2 && does_defend(M, b)

pattern D510 own value=45
  oxx    oxx
  &M.    &Ma
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M) && !safe_move(a, opp)

pattern D511 opp value=75
  o&O    oaO
  oMx    oMx
  xoO    xoO
  ---    ---
  if countlib(a) != 3 && safe_move(M, opp)

pattern D512 own value=45
  ~O
  &X
  XM
  --

pattern D513 own value=90
  ~&O~
  O.MX
  ----

pattern D514 own value=90
  xx~    xx~
  &MO    aMb
  Oox    Oox
  ~~~    ~~~
  ---    ---
  if countlib(b) == 2 && does_defend(M, a)

pattern D515 own value=75
  x&X    xaX
  OMO    OMb
  ~o~    ~o~
  ---    ---
  if play_attack_defend_n(opp, 1, 1, M, a) && does_defend(M, b)

pattern D600 own safe_for_opponent value=35
  ..x
  .Mx
  &..
  ---

pattern D600a opp value=96
  x.O
  OMx
  &oo
  ---

pattern D603 own value=95
  &MX    aMb
  ~xo    ~xo
  ---    ---
  if play_attack_defend_n(opp, 1, 1, M, a) && does_attack(M, b)

pattern D604a own value=95
  ~X~    ~a~
  &Mo    &Mo
  oXo    oXo
  ~~~    ~~~
  ---    ---
  if countlib(a) > 4 && accuratelib(M, own, 8, 0) > 2

pattern D605 opp value=95
  oO~
  O.o
  &Mo
  ---

pattern D606 own value=45
  .ox    aox
  .M.    .M.
  &.O    &.O
  ---    ---
  if obvious_false_eye(a, own)

pattern D607 own value=95
  xxx    xxx
  &M.    &Ma
  oxO    oxO
  ---    ---
  if obvious_false_eye(a, own)

pattern D608 own value=96
  o.x    oax
  .Mx    .Mx
  ~&.    ~&.
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern D608b own value=85
  O~~    a~~
  o&X    o&X
  OMX    OMX
  ---    ---
  if countlib(a) <= 3 && attack_code(a)

pattern D609 own value=91
  X~O
  ~Mx
  X&x
  ---

pattern D610 own no_safety_check value=64
  Oo&X    Oo&X
  .XM~    abM~
  ----    ----
  if !owl_proper_eye(a) && !play_attack_defend_n(own, 0, 1, M, b)

pattern D611 own value=64 symmetries=8
  O.O    abO
  &M.    &M.
  OOO    OOO
  ~~~    ~~~
  ---    ---
  if owl_big_eyespace(b) && play_attack_defend_n(opp, 1, 1, M, a)

pattern D612 own value=95
  o&O~
  O.MX
  ----

pattern D613 own value=75
  o.x
  .Mx
  &.O
  ~~~
  ---

pattern D614 own value=96
  ~x~    ~x~
  o&x    oax
  OMX    OMX
  ---    ---
  if countlib(a) == 2

pattern D614b opp value=90
  ~~Ox
  O&Mo
  ~x.x
  ----

pattern D615 own value=85 symmetries=8
  |~O~    |~O~
  |x&O    |xaO
  |Mx~    |Mx~
  +---    +---
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D617 opp value=96
  ~~O    ~~a
  &Mx    &Mx
  o.O    o.O
  ~~~    ~~~
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D618 own value=85
  xoo    xoo
  .Mx    aMx
  &.o    &.o
  ~~~    ~~~
  ---    ---
  if obvious_false_eye(a, own)

pattern D619 own no_safety_check value=50
  oOX
  XMO
  X&.
  ---

pattern D620 own value=96
  ~&X    ~&a
  XMx    XMx
  ---    ---
  if countlib(a) > 1

pattern D621 own value=89
  &x~
  xMo
  X..
  ---

pattern D622 own value=64
  ~x~X    ~x~a
  ~&M~    ~bM~
  OxO~    OxO~
  ~o~~    ~o~~
  ----    ----
  if play_attack_defend_n(opp, 1, 1, M, b) && defence_code(a)

pattern D623 own value=81
  o~x    o~x
  xM.    xMa
  &oo    boo
  ~~~    ~~~
  ---    ---
  if attack_code(b) && !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern D624 own value=95
  o&o
  xMX
  Oox
  ---

pattern D625 opp safe_for_opponent value=95
  o&o    oao
  ~MO    ~MO
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern D626 own value=96
  ~oo
  O.M
  ~&x
  ---

pattern D627 own value=80
  ~&x~    ~ax~
  xXMx    xXMx
  ----    ----
  if countlib(a) <= 4

pattern D628 own value=70
  OOx
  &MO
  XX.
  ---
  if !obvious_false_eye(M, own)

pattern D629 own value=70
  .xO
  .M.
  x&.
  ~~~
  ---

pattern D630 own value=95
  &o~    &o~
  xMx    xMx
  Xxo    axo
  ---    ---
  if countlib(a) > 1 && does_attack(M, a)

pattern D631 own value=85
  Ox~
  XM~
  &xx
  ---
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern D632 own owl_special value=80
  X&o~    a&o~
  ~MxO    ~MxO
  ----    ----
  if countlib(a) > 4

pattern D633 own value=85 symmetries=8
  O&O
  xMx
  OxO
  ~~~
  ---

pattern D634 own value=96
  ~xO    ~xO
  &Mo    &Mo
  o.x    oax
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern D635 opp value=89
  O&OO    OaOO
  ~Mx~    ~Mx~
  ----    ----
  if countlib(a) <= 2

pattern D636 own value=76
  ~~&~    ~~&~
  ~o..    ~o..
  O.M.    O.Ma
  ----    ----
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern D638 own value=65
  ...
  .Mo
  &.O
  ---

pattern D639 own value=90
  x&.    x&.
  XMo    XMo
  O.o    abo
  ---    ---
  if countlib(a) != 3 && obvious_false_eye(b, own)

pattern D640 opp value=96
  &OO~    aOO~
  oMxO    oMxO
  ----    ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern D641 own value=90
  ~X.    ~Xa
  ~Mo    ~Mo
  x&x    x&x
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern D642 own value=96
  &Xo    abo
  xM~    xM~
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a) && does_attack(M, b)

pattern D643 opp value=90 symmetries=8
  xOx
  OMO
  O&O
  ~~~
  ---

pattern D643b own value=75
  O.O
  &Mx
  Ox.
  ---

pattern D644 own no_safety_check value=70
  O&.~
  XMXX
  ----

pattern D645 opp value=96
  ~x~    ~x~
  OMo    OMo
  ~&O    ~aO
  ~~~    ~~~
  ---    ---
  if !play_attack_defend_n(own, 0, 1, M, a) && !obvious_false_eye(M, own)

pattern D703 own value=81
  xO~    xO~
  &MX    &Ma
  xo~    xo~
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D704 own safe_for_opponent value=75
  X~    X~
  &M    &M
  o.    oa
  --    --
  if owl_topological_eye(a, own) > 2 && owl_big_eyespace(a)

pattern D704b own value=45
  ~&O    ~&O
  XMx    XMx
  xxO    xxa
  if countlib(a) <= 2 && !play_attack_defend_n(own, 1, 1, M, a)

pattern D705 own value=35 symmetries=8
  &oO    &oO
  .M.    aMb
  OoO    OoO
  if owl_topological_eye(a, own) <= 2 && accuratelib(b, opp, 8, 0) <= 2

pattern D706 opp value=79
  &xx    &xx
  OM~    OM~
  .OO    aOO
  if owl_topological_eye(a, own) == 3 && !safe_move(a, own)

pattern D707 own safe_for_opponent value=81
  xox    xox
  &Mo    &Mo
  O.o    Oao
  ---    ---
  if owl_topological_eye(a, own) <= 3 && obvious_false_eye(M, own)

pattern D708 own value=80 symmetries=8
  ~&.
  OxM
  ~O.
  if play_attack_defend_n(opp, 1, 1, M, M)

pattern D709 own value=80
  ~&o    ~&o
  XMX    XMa
  if does_attack(M, a)

pattern D710 own value=80
  ~&~    ~&~
  o..    o.a
  .M.    bM.
  O~x    O~x
  if play_attack_defend_n(opp, 1, 2, M, b, b) && safe_move(a, opp)

pattern D714 own value=80
  ~x&X
  O.Mo
  ~oxo

pattern D715b own value=80
  &~    &~
  XX    Xa
  Mo    Mo
  if !owl_proper_eye(M) && !play_attack_defend_n(own, 0, 1, M, a)

pattern D717 opp value=75
  &~    a~
  MO    MO
  Ox    Ox
  if !play_attack_defend_n(opp, 1, 1, M, a) && does_attack(M, a)

pattern D718 own value=65 symmetries=8
  O&X
  xMO
  OxO

pattern D720 own value=76
  &o    &o
  MX    Ma
  ~O    ~O
  if accuratelib(M, own, 8, 0) > 2 && does_attack(M, a)

pattern D721 opp value=65
  ~&~
  oM.
  O..
  ~O~

pattern D722 own value=80 symmetries=8
  &xO
  .Mx
  ..O
  if play_attack_defend_n(opp, 1, 1, M, M)

pattern D723 own value=75
  ~&o
  x.o
  oMX

pattern D800 own value=90
  &o|
  XM|
  .X|
  --+

pattern D801 opp value=85
  |~&O
  |OMO
  |.Ox
  +---

pattern D802 opp no_safety_check value=35
  ~O|
  x&|
  xM|
  X.|
  --+

pattern D803 opp value=98
  o&O|
  oM.|
  O.o|
  ~~~|
  ---+

pattern D804a own value=95
  ~o~|    ~o~|
  ox&|    oxa|
  xMx|    xMx|
  ---+    ---+
  if countlib(a) <= 4

pattern D804b opp value=96
  ~&O~|
  OMo~|
  oxo~|
  ----+

pattern D805 own value=50
  x&.|
  OMX|
  oOo|
  ~~~|
  ---+

pattern D805a opp value=80
  &o|
  OM|
  Ox|
  --+

pattern D805b opp value=95
  &O~~|
  oMo~|
  xxo~|
  ~O~~|
  ----+

pattern D806 own value=75
  x&x|    xax|
  oMx|    oMx|
  O..|    O..|
  ~~~|    ~~~|
  ---+    ---+
  if attack_code(a) && !play_attack_defend_n(opp, 1, 1, M, M)

pattern D807 own value=35
  O&|    Oa|
  ~M|    ~M|
  Ox|    Ox|
  --+    --+
  if countlib(a) <= 3

pattern D808 own value=75
  |~&Oo    |~&Oo
  |~XM~    |~aM~
  +----    +----
  if !play_attack_defend_n(own, 0, 1, M, a) && does_attack(M, a)

pattern D809 own no_safety_check value=91
  oo&|    ooa|
  XMx|    bMx|
  ---+    ---+
  if !play_attack_defend_n(own, 1, 1, M, a) && !does_attack(M, b)

pattern D810 own value=75
  O~|    a~|
  &x|    &x|
  xM|    xM|
  .x|    .x|
  --+    --+
  if countlib(a) <= 4

pattern D811 own value=89
  |~~o
  |&Xx
  |Mx~
  +---

pattern D811a own value=90
  ~~&~|
  XXMx|
  ----+

pattern D812 opp value=45
  xO|
  O&|
  oM|
  --+

pattern D813 opp value=98
  O&|
  oM|
  ox|
  ~O|
  --+

pattern D814 own value=85
  O~|
  &x|
  XM|
  --+

pattern D815 opp value=98
  |~Ox
  |&MO
  |x.~
  |~~~
  +---

pattern D816 opp no_safety_check value=50
  xO.|
  OM&|
  OOO|
  ---+

pattern D817 own value=98
  |~&oo    |~&oo
  |~XMX    |~XMa
  +----    +----
  if !play_attack_defend_n(opp, 1, 1, M, a)

pattern D818 own value=90
  |&.O    |&aO
  |.Mo    |.Mo
  |oxo    |oxo
  +---    +---
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern D819 own no_safety_check value=35
  |OOO
  |xMO
  |x&O
  |~X~
  +---

pattern D820 opp value=98
  ~&O|
  OMx|
  ---+

pattern D820b own no_safety_check value=80
  |~O~~    |~O~~
  |~&xx    |~&xx
  |~oMo    |~oMo
  |~OOx    |~Oax
  |~~~~    |~~~~
  +----    +----
  if attack_code(a) && play_attack_defend_n(own, 1, 1, M, a)

pattern D821 own value=75
  ~o&|
  XM.|
  ---+

pattern D822 own value=98
  x&o~|    x&o~|
  xMX~|    xMa~|
  ----+    ----+
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern D823a own value=80
  Oxx|
  &MX|
  o..|
  ---+

pattern D823b own no_safety_check value=35
  |~OOO
  |~&M.
  |~..O
  +----

pattern D824 own no_safety_check value=45
  O&.~|
  xMO~|
  xxx~|
  ~~~~|
  ----+

pattern D825 own value=98
  &x|
  XM|
  xx|
  --+
  if play_attack_defend_n(opp, 1, 1, M, M)

pattern D826 own value=95
  ~o&X|    ~o&a|
  OoM.|    OoM.|
  ----+    ----+
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D827 opp value=98
  OOO|
  &M.|
  .x.|
  ---+

pattern D828 own value=75
  Ox.|
  OM&|
  ..O|
  ---+

pattern D829 own no_safety_check value=55
  ~O~|    ~a~|
  Oox|    Oox|
  &Mx|    &Mx|
  O.o|    O.o|
  ---+    ---+
  if countlib(a) != 2

pattern D830 own value=75
  |~x~    |~x~
  |MO~    |MO~
  |x&O    |x&O
  |~X~    |~a~
  +---    +---
  if countlib(a) <= 2

pattern D831 own value=80 symmetries=8
  |Oxx
  |&Mx
  |xOO
  |~~~
  +---

pattern D832 own value=98
  X~|
  &M|
  Xo|
  --+
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern D833 own value=80
  ..&|
  xM.|
  ---+

pattern D834 own value=80
  X~|
  &M|
  Ox|
  --+

pattern D835 opp value=91
  x&O~|
  OMo~|
  oox~|
  ----+

pattern D836 own value=50
  x&.~|
  .Mx~|
  xoO~|
  ----+
  if play_attack_defend_n(own, 1, 1, M, M)

pattern D837 opp value=90
  o&x|
  oMo|
  oOx|
  ~~~|
  ---+

pattern D838 own value=76
  ~&X|    ~&a|
  O.M|    O.M|
  ---+    ---+
  if attack_code(a)

pattern D839 own value=98
  |~Oox
  |~&MO
  |~oxO
  +----
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern D840 own no_safety_check value=75
  O~|
  &X|
  XM|
  --+

pattern D841 opp value=98
  O&o|
  OMx|
  Oxo|
  ~~~|
  ---+

pattern D842 opp value=65
  &xo|
  OM.|
  ---+

pattern D843 opp value=45
  |xOO
  |&MO
  |Oo~
  |~~~
  +---

pattern D845 own value=80
  ~~.~|
  .~&x|
  .Mx~|
  ----+
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern D846 own value=35
  ..&|
  OM.|
  ---+

pattern D847 opp value=89
  Ox.|
  OM&|
  ox.|
  ---+

pattern D848 own value=90
  ~&|
  xo|
  XM|
  xx|
  --+

pattern D900 own value=65
  x&.    x&a
  .M.    .Mb
  Xxx    Xxx
  if !owl_eyespace(b) && play_attack_defend_n(own, 1, 2, M, a, a)

pattern D906 own value=45
  x.O
  &M.
  .x.
  ~~~
  ---

pattern D907 opp value=85
  o..
  &Mx
  ooO
  ~~~
  ---

pattern D908 own value=65
  XMO~    XMa~
  ~&.O    ~&.O
  ----    ----
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D910a opp value=55
  .oO
  oM.
  &OO
  ---

pattern D1001b opp value=95
  o&O
  .Mo
  oxO
  ---

pattern D1004b own value=65
  x&.
  .MX
  O..

pattern D1005 own value=70 symmetries=8
  ~oO
  o&.
  O.M
  ---

pattern D1105 opp value=99
  O.
  &O
  Mx
  oX

pattern D1107 opp owl_special value=75
  &OO
  xMx
  OOO
  ---

pattern D1115 opp owl_special value=99
  xx
  Mx
  &O
  ~~
  --

pattern D1117a opp value=99
  O~~    O~~
  o.O    oaO
  &Mx    &Mx
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern D1118 opp value=99
  ox~
  ~&.
  OM.
  .xo

pattern D1120b opp value=99
  xO~
  &MX
  ---

pattern D1121a opp value=65 symmetries=8
  &OO
  OMx
  Oxo
  ---

pattern D1121b opp value=95 symmetries=8
  O&O
  xMx
  OoO

pattern D1121c opp owl_special value=90
  ~&O~    ~&a~
  ~O.O    ~O.O
  ~MO~    ~MO~
  xX~~    xb~~
  if countlib(a) > 1 && !play_attack_defend_n(own, 1, 1, M, b)

pattern D1123 own value=99 symmetries=8
  &..    &.a
  .M.    .M.
  O.O    b.O
  if !play_attack_defend_n(own, 1, 1, M, b) && !safe_move(a, opp)

pattern D1126 own value=35 symmetries=8
  &..
  .M.
  ...
  if play_attack_defend_n(own, 1, 1, M, M)

pattern D1127 opp value=95
  o&x    oax
  .MO    bMO
  ~xx    ~xx
  if accuratelib(b, opp, 8, 0) <= 2 && !play_attack_defend_n(own, 1, 1, M, a)

pattern D1128 opp value=99
  ~x~~
  xOx~
  ~&Mx
  ----

pattern D1129 opp value=99 symmetries=8
  &OX
  OMx
  Xxo

pattern D1130 opp value=75
  ~X~    ~X~
  ~&O    ~&O
  OM~    aM~
  oO~    oO~
  if play_attack_defend_n(opp, 1, 1, M, a)

pattern D1131 opp value=99
  .xO    .xa
  .Mx    .Mx
  &ox    &ox
  ---    ---
  if countlib(a) != 2 && !play_attack_defend_n(opp, 1, 1, M, M)

pattern D1132 own owl_special value=99
  O&X    O&a
  XM.    XM.
  ox.    oxb
  if vital_chain(a) > 0 && play_attack_defend_n(opp, 1, 2, M, b, b)

pattern D1135 own value=99
  &.o    &.o
  XM.    aM.
  Oxo    bxo
  if countlib(b) <= 4 && !play_attack_defend_n(own, 1, 1, M, a)

pattern D1137 opp owl_special value=99
  x&O    x&a
  OMx    OMx
  xxO    xxO
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D1138 opp value=99
  x&O    x&a
  oMo    oMo
  ..x    ..x
  ~O~    ~O~
  if countlib(a) <= 3 && !play_attack_defend_n(own, 1, 1, M, a)

pattern D1140 own value=99 symmetries=8
  o.~    o.~
  .M.    aM.
  &.o    &.o
  ~~~    ~~~
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern D1141 opp value=99
  ~&~    ~a~
  ~MO    ~MO
  OxO    bxO
  ~O~    ~O~
  if countlib(a) != 3 && !play_attack_defend_n(own, 1, 1, M, b)

pattern D1142 opp owl_special value=99
  ~Oo    ~Oo
  &Mx    aMx
  xOx    xOx
  ---    ---
  if countlib(a) > 3 && countstones(a) > 1

pattern D1143 own value=80
  .&O~    a&O~
  xM.O    xMbO
  xxO~    xxO~
  if !play_attack_defend_n(own, 1, 2, M, a, M) && safe_move(b, opp)

pattern D1144 opp value=99
  X&O    X&O
  oMx    oMx
  xOx    xax
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D1144b opp owl_special value=99
  ~~~o
  x&Mo
  ~Ox~
  ~oOo
  if !play_attack_defend_n(own, 1, 1, M, M)

pattern D1200 own value=80 symmetries=8
  &xO
  .Mx
  OxO

pattern D1201b own value=85
  |~&xO    |~axb
  |~xM~    |~xM~
  +----    +----
  if attack_code(b) && !play_attack_defend_n(own, 1, 1, M, a)

pattern D1202 opp value=80
  oO.    oa.
  &M.    bM.
  x..    x..
  ~~~    ~~~
  ---    ---
  if countlib(a) <= 3 && !play_attack_defend_n(own, 0, 1, M, b)

pattern D1203 own no_safety_check value=60
  xxx    xxx
  OMX    OMX
  x&.    x&a
  ---    ---
  if !play_attack_defend_n(own, 1, 2, M, a, M) && obvious_false_eye(a, own)

pattern D1204 opp value=85
  .&.    .a.
  OMO    bMO
  ~o.    ~o.
  if !attack_code(a) && play_attack_defend_n(opp, 1, 1, M, b)

pattern D1206 own value=65
  ~O    ~O
  &.    &.
  oM    oM
  o.    oa
  ~O    ~O
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern D1207 own value=85
  ~~~x    ~~~x
  Ox&X    Oxab
  ~xM~    ~xM~
  ----    ----
  if attack_code(a) && countlib(b) > 2

pattern D1400 opp value=70
  OOo    OOo
  ~Mx    ~Mx
  o&O    o&a
  ~~~    ~~~
  ---    ---
  if countlib(a) > 1

pattern D1400b own no_safety_check value=90
  O~~~    O~~~
  x&O~    x&O~
  XMOo    XMao
  .Xx~    .Xx~
  if countlib(a) <= 4

pattern D1401 own no_safety_check value=70
  &X|
  oM|
  ox|
  --+
  if !play_attack_defend_n(own, 1, 1, M, M)

pattern D1403 own no_safety_check value=66
  xO.
  XMO
  O&.
  ---

pattern D1404 opp value=80
  &O|
  OM|
  xo|
  --+
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern D1405 opp no_safety_check value=65
  |~xxx    |~xxx
  |~&MO    |~&Ma
  |~..x    |~..x
  +----    +----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern D1405b opp value=95
  ~~&|    ~~a|
  ~OM|    ~OM|
  Oxo|    Oxo|
  ---+    ---+
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D1406 opp no_safety_check value=45
  O..~|
  &MO~|
  ...~|
  ----+

pattern D1407 opp value=95
  o.O
  xMx
  &oO
  ~~~
  ---

pattern D1408 own value=80
  |~.xO
  |~&Mx
  |~x.o
  +----

pattern D1409 own no_safety_check value=50
  ~O.~
  O&OX
  XM.~
  ----

pattern D1410 own no_safety_check value=35
  |~...
  |~&MO
  |~O..
  +----

pattern D1411 own no_safety_check value=80
  o.&|    o.a|
  oM.|    oM.|
  ---+    ---+
  if countlib(a) > 3

pattern D1411b opp no_safety_check value=35
  ~~~X|    ~~~X|
  ~OO&|    ~OO&|
  OMx~|    aMx~|
  ----+    ----+
  if countlib(a) <= 2

pattern D1412 own no_safety_check value=69
  ~&x.|
  .XM.|
  ----+

pattern D1413 opp no_safety_check value=85
  ~&OO    ~&Oa
  ~oMx    ~oMx
  Oo~x    Oo~x
  O~~~    O~~~
  ----    ----
  if countlib(a) <= 2

pattern D1414 own no_safety_check value=80
  OX|
  XM|
  x&|
  ~~|
  --+

pattern D1419 opp value=95
  ~O~~|    ~a~~|
  o&X~|    o&X~|
  oMo~|    oMo~|
  ----+    ----+
  if attack_code(a)

pattern D1420 opp value=70
  |OOo    |OOo
  |&MO    |&MO
  |.xO    |axO
  |~~~    |~~~
  +---    +---
  if !safe_move(a, own)

pattern D1421 own value=25
  |~&Ox    |~&Ox
  |~oM~    |~oM~
  |~Oxx    |~axx
  |~~~~    |~~~~
  +----    +----
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern D1422 own value=80
  .xx    .xx
  &Mx    aMx
  OxO    OxO
  ~~~    ~~~
  ---    ---
  if attack_code(a)

pattern D1423 own no_safety_check value=80
  .&.
  XMx
  xO.
  ~~~
  ---

pattern D1424 own no_safety_check value=45
  x.&|
  .M.|
  x..|
  ---+
