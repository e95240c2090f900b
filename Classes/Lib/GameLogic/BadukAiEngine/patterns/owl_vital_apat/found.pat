# Moves that killed a group (X) in solved problems although its eyes looked sound. Harvested by Tools/problems; the
# values belong together.
db owl_vital_apat

pattern VA4 opp value=95
  o.~xo
  xMxx~
  o&.~~
  ~oX~~
  -----

pattern VA5 own value=65
  ~X~
  ~XX
  ~&M
  ~Xx
  X.~
  ~X~

pattern VA7 opp no_safety_check value=50
  ~~~o
  xXXO
  ~&MO
  OOXx
  oX~~

pattern VA8 opp value=75 symmetries=8
  o&.    o&a
  .MX    .MX
  X.o    b.o
  if countlib(b) <= 4 && accuratelib(a, own, 8, 0) <= 1

pattern VA12 opp no_safety_check value=75
  ~X~|
  X.&|
  ~XM|
  ~oX|
  ---+

pattern VA14 opp no_safety_check value=45
  ~~~o    ~~~o
  xXOO    xXOO
  X.Mo    X.Mo
  .&..    .a..
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern VA15 opp value=65
  ~&..    ~&ab
  ~.MX    ~.MX
  XXo~    XXo~
  ~~o~    ~~o~
  if owl_big_eyespace(a) && play_attack_defend_n(own, 1, 2, M, b, b)

pattern VA16 opp value=76
  ~xX~    ~xX~
  ~&.x    ~&ax
  ~OMo    ~OMo
  ooxX    ooxX
  if owl_eyespace(M) && owl_topological_eye(a, opp) > 2

pattern VA18 own no_safety_check value=75
  ~~&XX    ~~&XX
  ~oXoX    ~oXoX
  oXMX~    oXMa~
  -----    -----
  if countlib(a) <= 4

pattern VA19 opp value=35
  XXo~    XXo~
  &MX~    &Ma~
  OXxx    bXxx
  ----    ----
  if countlib(a) <= 4 && !is_ko_point(b)

pattern VA21 opp value=45
  .X~~    .X~~
  X&.~    X&.~
  ~XMX    ~XMX
  ~~.X    ~~aX
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern VA22 opp no_safety_check value=45 symmetries=8
  .&.    a&.
  OMO    OMO
  XXX    XXX
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern VA23 opp no_safety_check value=76
  o~|    o~|
  o&|    oa|
  XM|    XM|
  --+    --+
  if countlib(a) <= 3 && owl_eyespace(M)

pattern VA25 opp no_safety_check value=45
  ~~x
  ~xo
  ~&O
  XMX
  xX~

pattern VA26 opp no_safety_check value=46
  ~~XXO
  ~o&.~
  oXMX~
  -----

pattern VA26b opp no_safety_check value=0 symmetries=8
  XXX
  XMX
  .&.
  ---

pattern VA28 opp value=45
  ~~x~    ~~x~
  X&.O    X&.O
  ~XMx    ~XMx
  ~x.X    ~x.a
  ----    ----
  if countlib(a) == 2

pattern VA29 opp no_safety_check value=75
  xoooo
  ~&o~~
  XMX~~
  xXx~~

pattern VA30 own value=75
  ~&o|    ~&o|
  XMX|    XMX|
  xX.|    xX.|
  X~X|    a~X|
  ---+    ---+
  if countlib(a) <= 4

pattern VA32 own value=76
  |~~~.    |~~~.
  |&ooo    |aooo
  |~MX~    |~MX~
  |~Xo~    |~bo~
  |~~~~    |~~~~
  +----    +----
  if countlib(a) != 2 && attack_code(b)

pattern VA33 opp no_safety_check value=76
  O~~~
  OxX~
  X&..
  X.Mx
  ----

pattern VA34 opp no_safety_check value=45
  ~o&O|
  oOM.|
  ----+
  if owl_eyespace(M)

pattern VA35 opp value=95
  ~OOX    ~OOX
  ~&Mx    ~&Mx
  X.o.    Xao.
  ~X~~    ~X~~
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern VA36 opp no_safety_check value=75
  ~.O|
  Xo&|
  ~XM|
  ~Xo|
  ~~X|
  ---+

pattern VA37 opp value=35
  O.X~    O.a~
  &Mx.    &Mxb
  x..X    x..X
  ----    ----
  if countlib(a) != 3 && owl_topological_eye(b, opp) <= 2

pattern VA38 opp value=95
  ~o~~~    ~o~~~
  ~x~~~    ~x~~~
  ~&~~~    ~&~~~
  X.MXx    X.MXx
  ~OXx~    ~Oax~
  if countlib(a) <= 3

pattern VA39 own no_safety_check value=75 symmetries=8
  |~~X~    |~~X~
  |~XMX    |~aMX
  |~&X~    |~&X~
  +----    +----
  if countlib(a) > 1

pattern VA40 opp value=75
  ~~o    ~~o
  ~Xx    ~ax
  xM.    xMb
  O&O    O&O
  ---    ---
  if owl_eyespace(b) && !attack_code(a)

pattern VA41 opp no_safety_check value=80
  ~&oX
  XMX~
  oX~~
  if !owl_eyespace(M) && accuratelib(M, own, 8, 0) <= 1

pattern VA42 opp value=76
  x.x    xax
  oMx    oMx
  o&O    o&O
  ---    ---
  if !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern VA43 opp no_safety_check value=75
  xXXx|    xaXx|
  xo.&|    xo.&|
  ~.Mo|    ~.Mo|
  ----+    ----+
  if countlib(a) != 3

pattern VA45 opp no_safety_check value=45
  ~o~~|    ~o~~|
  .X..|    .X..|
  ~~&M|    ~~&M|
  ~~..|    ~~a.|
  ----+    ----+
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern VA46 opp no_safety_check value=45
  ~X.X|    ~a.X|
  ~&M.|    ~&M.|
  X.x.|    Xbx.|
  ----+    ----+
  if countlib(a) == 3 && owl_big_eyespace(b)

pattern VA48 opp no_safety_check value=45
  .O.
  &MX
  O..
  ~~~
  ---

pattern VA49 opp no_safety_check value=76
  ~X&X~|    ~a&X~|
  X.MO~|    XbMO~|
  ~x..~|    ~x..~|
  -----+    -----+
  if owl_big_eyespace(b) && play_attack_defend_n(own, 1, 1, M, a)

pattern VA50 opp value=45 symmetries=8
  X&X
  XMX
  ---

pattern VA51 opp value=35
  ~XXxo
  ~~.XO
  OO&Mx
  -----

pattern VA52a opp no_safety_check value=70
  XxxX|
  &MO~|
  X.X~|
  ----+

pattern VA52b opp value=75
  ~XX|
  Xo.|
  ~&M|
  ~..|
  ---+

pattern VA53 opp no_safety_check value=75
  X~|    X~|
  o&|    oa|
  XM|    XM|
  xX|    xX|
  ~~|    ~~|
  --+    --+
  if countlib(a) == 1 && accuratelib(M, opp, 8, 0) <= 2

pattern VA57 opp value=45
  ~~X    ~~X
  &.X    a.X
  .Mo    .Mo
  XOo    XOo
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)
