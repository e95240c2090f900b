# Sacrifices, captures and ko against a group (X), and strings that are short of liberties.
db owl_attackpat

pattern A902 own no_safety_check value=70 symmetries=8
  X&X    XaX
  OMO    bMc
  ---    ---
  if countlib(b) == 1 && countlib(a) == 1 && countlib(c) < 3

pattern A902b own no_safety_check value=30 symmetries=8
  X&X    XaX
  OMO    bMc
  ---    ---
  if countlib(b) <= 2 && countlib(a) == 1 && countlib(c) < 3

pattern A904 own no_safety_check value=55
  |X&X    |a&X
  |OMx    |bMx
  +---    +---
  if countlib(b) == 1 && countlib(a) > 1

pattern A906a opp no_safety_check value=32
  |X~~~    |Xa~~
  |.&X~    |.&X~
  |XO.X    |XO.X
  |M.O.    |M.O.
  +----    +----
  if !somewhere(own, 0, 1, a) || !defence_code(a)

pattern A906b opp no_safety_check value=32
  |X~~~    |Xa~~
  |.&X~    |.&X~
  |MO.X    |MO.X
  |.XO.    |.XO.
  +----    +----
  if !somewhere(own, 0, 1, a) || !defence_code(a)

pattern A907 opp no_safety_check value=65
  |O&x    |a&x
  |.Mx    |.Mx
  +---    +---
  if !defence_code(a)

pattern A910 opp no_safety_check value=25
  |x&    |x&
  |.M    |aM
  +--    +--
  if !obvious_false_eye(a, opp) && owl_maxeye(M) > 1

pattern A913 opp no_safety_check value=80
  XX|    aX|
  &.|    &.|
  .M|    bM|
  X.|    X.|
  if countlib(a) == 2 && !safe_move(b, own)

pattern A914 opp no_safety_check value=25
  XX|    XX|
  &.|    &.|
  .M|    bM|
  X.|    X.|
  if !safe_move(b, own)

pattern A915 opp no_safety_check value=85
  X&o~    X&a~
  X.Mo    X.Mb
  ....    ....
  ----    ----
  if somewhere(own, 0, 2, a, b)

# Adds a stone to a sacrifice
pattern A917 opp no_safety_check value=35
  &OX    &aX
  ~M~    ~M~
  if countlib(a) == 1

# Throws in between four stones
pattern A918 opp no_safety_check value=45 symmetries=8
  ~&O
  XMX
  OX~

pattern A921 opp no_safety_check value=30
  ~X&~~    ~X&~~
  X.MX~    X.Ma~
  xO..x    xO..x
  -----    -----
  if play_attack_defend_n(own, 0, 1, M, a) != WIN

pattern A1201 own value=75
  ~&~    ~a~
  MXO    MbO
  if countlib(a) == 1 && countlib(b) == 1

pattern A1203 opp no_safety_check value=80 symmetries=8
  O&O    OaO
  ~M~    ~M~
  if countstones(a) >= 4 && countlib(a) == 1

pattern A1204 opp no_safety_check value=30 symmetries=8
  O&O    OaO
  ~M~    ~M~
  if countstones(a) <= 3 && countlib(a) == 1 && accuratelib(M, own, 8, 0) > 1

pattern A1205 opp no_safety_check value=75
  &M    aM
  OX    OX
  if countstones(a) >= 4 && does_attack(M, a)

pattern A1206 opp connect no_safety_check value=30
  &M    aM
  OX    OX
  if countstones(a) <= 3 && does_attack(M, a) && (accuratelib(M, own, 8, 0) >= 2 || is_ko_point(M))

pattern A1207 opp connect value=45
  X&O    X&O
  .MX    .Ma
  ...    ...
  if does_attack(M, a)

pattern A1209 opp value=65
  O&XM
  .O..
  ----
  if owl_proper_eye(M)

pattern A1210 own value=65 symmetries=8
  ~&~    ~a~
  XMX    bMc
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a) && !play_attack_defend2_n(own, 0, 1, M, b, c)

pattern A1501 opp value=35
  &~    a~
  MO    MO
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 1 && finish_ko_helper(a)

pattern A1502 opp value=35
  &    a
  M    M
  O    O
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 1 && finish_ko_helper(a)

pattern A1503 opp connect no_safety_check value=75
  ~O~    ~O~
  O&O    O&O
  XMX    aMb
  OX~    OX~
  if owl_escape_value(a) >= 1 || owl_escape_value(b) > 0

pattern A1503a opp no_safety_check connect value=75 symmetries=8
  ~O~    ~O~
  O&O    O&O
  XMX    aMb
  xXx    xXx
  if owl_escape_value(a) >= 1 || owl_escape_value(b) > 0

pattern A1504 opp value=60
  ~.M|    ~aM|
  XO.|    Xb.|
  X&.|    X&.|
  X.X|    X.X|
  OX.|    cX.|
  if !attack_code(c) && !play_attack_defend_n(opp, 0, 1, a, b)

pattern A1601 opp no_safety_check value=35
  ~&.    ~&a
  x.M    xbM
  x.X    xcX
  ---    ---
  if !safe_move(b, own) && play_attack_defend_n(own, 0, 2, M, b, M) && !play_attack_defend_n(own, 1, 3, M, a, c, c)

pattern A1602 opp connect no_safety_check value=55
  ~O~    ~O~
  O&.    Oa.
  X.X    XbX
  .M.    cM.
  ---    ---
  if !play_attack_defend_n(own, 0, 3, M, c, b, a)

pattern A1603 opp no_safety_check connect value=55
  ~OX.|    ~OXa|
  O&.M|    ObcM|
  ~.X.|    ~.X.|
  if !play_attack_defend_n(own, 0, 3, M, a, c, b)

pattern A1604 opp connect no_safety_check value=55
  X&O~    X&O~
  M.XO    MabO
  .X.~    .X.~
  ----    ----
  if !play_attack_defend_n(own, 0, 3, M, 0, a, b)

pattern A1605 opp no_safety_check connect value=55
  X&O~    X&O~
  ..XO    .abO
  .M.~    .M.~
  ----    ----
  if !play_attack_defend_n(own, 0, 3, M, 0, a, b)

pattern A1606 opp no_safety_check connect value=35
  O&O    OaO
  M.X    MbX
  .X.    .X.
  ---    ---
  if !play_attack_defend_n(own, 0, 3, M, 0, b, a)

pattern A1607 opp no_safety_check value=35
  ~OX~    ~OX~
  O&.X    OabX
  ~.M.    ~.M.
  ----    ----
  if !play_attack_defend_n(own, 0, 3, M, 0, b, a)

pattern A1608 opp no_safety_check value=45
  ~OO    ~aO
  O&.    O&.
  XMX    XMX
  X..    X..
  ---    ---
  if !play_attack_defend_n(own, 1, 1, M, a)

pattern A1610 opp value=45
  OX&X~    ab&X~
  X...O    XcdeO
  ~X.M.    ~XfM.
  -----    -----
  if countlib(b) == 3 && !attack_code(a) && !play_attack_defend_n(own, 1, 5, M, f, d, c, e, e)

pattern A1611 opp value=35
  ~X&Xx~    ~X&Xx~
  X...XO    X.abXc
  ~.M..~    ~dMef~
  ------    ------
  if play_attack_defend_n(own, 1, 6, M, d, f, e, b, a, a) && !play_attack_defend_n(own, 1, 1, M, c)

pattern A1612 opp value=45
  MX~~    MX~~
  &.X~    abX~
  .X.O    cXde
  ----    ----
  if countlib(e) >= 3 && !play_attack_defend_n(own, 0, 7, M, 0, c, 0, d, 0, b, a)

pattern A1613 own no_safety_check value=75
  ~XX~
  X&.x
  OXMX
  ----
