# Moves that killed a group (X) in solved problems although its eyes looked sound. Harvested by Tools/problems; the
# values belong together.
db owl_vital_apat

pattern VA4 opp value=75 symmetries=8
  x&O
  XoX
  MXx

pattern VA5 opp no_safety_check value=80
  ~~x|
  Xo&|
  oM.|
  ---+

pattern VA7 opp value=76 symmetries=8
  x~x
  ~M~
  o&o
  ---

pattern VA8 opp value=95
  ~x    ~x
  &M    aM
  xx    xx
  --    --
  if attack_code(a) && !play_attack_defend_n(opp, 1, 1, M, a)

pattern VA12 opp no_safety_check value=76 symmetries=8
  x&x
  OMO
  xxx

pattern VA14 opp no_safety_check value=76
  x&~    xa~
  ~M~    ~M~
  ~~o    ~~o
  ~~o    ~~o
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern VA15 opp no_safety_check value=75
  X~~x    X~~x
  &.Mo    &aMo
  ----    ----
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern VA16 own value=75
  ~&~    ~a~
  oX.    oX.
  xM~    xM~
  ---    ---
  if countlib(a) > 4

pattern VA18 opp no_safety_check value=76
  |~~X~    |~~a~
  |~.xX    |~.xX
  |~&M.    |~&Mb
  |~..o    |~..o
  +----    +----
  if countlib(a) <= 4 && accuratelib(b, opp, 8, 0) > 2

pattern VA19 opp value=45
  ~&x|    ~ax|
  ~Mx|    ~Mx|
  Xx~|    Xx~|
  ~~~|    ~~~|
  ---+    ---+
  if countlib(a) > 1

pattern VA21 opp no_safety_check value=65 symmetries=8
  ~XX    ~XX
  X&.    X&.
  X.M    a.M
  if countlib(a) != 2

pattern VA22 opp no_safety_check value=76
  ~~&~|    ~~a~|
  ~x.x|    ~x.x|
  XoM.|    XoM.|
  ----+    ----+
  if countlib(a) > 3

pattern VA23 opp no_safety_check value=45
  X~~|    a~~|
  xo&|    xob|
  .Mo|    .Mo|
  ---+    ---+
  if countlib(a) > 3 && !attack_code(b)

pattern VA25 opp no_safety_check value=45
  |Xx~
  |~Mx
  |&xX
  +---

pattern VA26 opp no_safety_check value=45
  XX~|
  ~.&|
  xM.|
  ---+

pattern VA26b opp value=0 symmetries=8
  ~&x
  XoM
  ~Xx

pattern VA28 own value=35
  oo|    oo|
  XM|    XM|
  ~&|    ~a|
  ~~|    ~~|
  --+    --+
  if countlib(a) > 1 && !owl_big_eyespace(M)

pattern VA29 opp value=45
  xx
  M~
  &o
  --

pattern VA30 opp value=75
  &o|    &o|
  xM|    xM|
  xO|    xa|
  ~~|    ~~|
  --+    --+
  if play_attack_defend_n(opp, 1, 1, M, a)

pattern VA32 opp no_safety_check value=45
  |x&.X    |xabX
  |~OMx    |~OMx
  +----    +----
  if countlib(a) != 2 && owl_topological_eye(b, opp) <= 2

pattern VA33 opp value=45
  x&x
  X.M
  x.x
  ~~O

pattern VA34 opp value=75
  x~~|
  x&~|
  ~Mx|
  ---+
  if owl_eyespace(M) && accuratelib(M, opp, 8, 0) > 1

pattern VA35 opp no_safety_check value=75 symmetries=8
  ~&o    ~ao
  XMX    XMX
  oX~    oX~
  if !is_ko_point(a) && play_attack_defend_n(own, 1, 1, M, M)

pattern VA36 opp no_safety_check value=35
  oox&|
  ~.M.|
  ----+

pattern VA37 opp value=76
  x&x    xax
  MoX    MoX
  ~Xx    ~Xx
  if countlib(a) != 2

pattern VA38 opp no_safety_check value=50
  ~~x~    ~~x~
  ~~&~    ~~&~
  ~~.x    ~~ax
  XoMO    XoMb
  ----    ----
  if countlib(b) != 2 && owl_topological_eye(a, opp) != 3

pattern VA39 opp value=75
  x&|
  x~|
  Mx|
  --+
  if !play_attack_defend_n(opp, 1, 1, M, M)

pattern VA40 opp value=75
  o&X    o&X
  ~M.    ~Ma
  Xox    Xox
  if owl_eyespace(a)

pattern VA41 opp no_safety_check value=65
  ~Ox    ~ax
  O&M    O&M
  ---    ---
  if countlib(a) <= 2 && !owl_big_eyespace(M)

pattern VA42 opp no_safety_check value=46
  ~~Xx    ~~Xx
  O&.~    O&.~
  OMX~    OMa~
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, a)

pattern VA43 opp no_safety_check value=35
  ~.~    ~a~
  .&O    .&O
  oMO    oMO
  ---    ---
  if !owl_eyespace(a)

pattern VA45 opp value=45
  x&~x    xa~x
  ~xMX    ~xMX
  ----    ----
  if countlib(a) <= 3

pattern VA46 opp value=45
  .&X~|    .&X~|
  .Mo~|    aMo~|
  ----+    ----+
  if owl_eyespace(M) && accuratelib(a, own, 8, 0) > 2

pattern VA48 own no_safety_check value=75
  ~x~
  x&x
  MXO
  ---

pattern VA49 own no_safety_check value=45
  &~~    &~~
  ~M~    ~M~
  xXo    xao
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern VA50 opp value=75
  X&X
  XoM
  ---

pattern VA51 opp no_safety_check value=45
  ~X~
  X.~
  &MO
  xX~
  ---

pattern VA52a opp no_safety_check value=75
  xoX
  oMx
  &.x
  ---

pattern VA52b opp no_safety_check value=70
  ~~~o
  Xx&X
  ~OMx
  ~x.X

pattern VA53 own value=95
  ~o~    ~o~
  &XM    &XM
  ~.x    ~ax
  ~X~    ~X~
  ---    ---
  if owl_eyespace(a) && !play_attack_defend_n(opp, 1, 2, M, a, M)

pattern VA57 opp value=95
  &.x    &.x
  OMo    aMo
  xX~    xX~
  if countlib(a) <= 2 && !owl_big_eyespace(M)
