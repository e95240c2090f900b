# Moves against a group (X) in the corner, in a ko or short of liberties. "weak_connect" counts only together with others
# that threaten something else.
db owl_attackpat

# --- in the corner

pattern A1301 own value=90
  |~~~~    |~a~~
  |Oooo    |Oboo
  |X&O.    |X&O.
  |XX..    |XX..
  |..M.    |..M.
  +----    +----
  if somewhere(own, 0, 2, a, b)

pattern A1303c own no_safety_check value=85
  |..X~    |..X~
  |X&Xo    |XaXo
  |.M.~    |.M.~
  +----    +----
  if defence_code(a) != WIN

pattern A1304 opp no_safety_check value=60
  O&.|    O&a|
  XM.|    bM.|
  ---+    ---+
  if countlib(b) == 2 && !obvious_false_eye(a, opp)

pattern A1309 opp no_safety_check value=90
  ~&.|    ~&a|
  OM.|    bM.|
  ---+    ---+
  if countlib(b) >= 2 && !obvious_false_eye(a, opp)

pattern A1317 opp no_safety_check value=55
  X..|    a..|
  X&.|    X&.|
  .M.|    .M.|
  ---+    ---+
  if countlib(a) == 4 && attack_code(a) != WIN

pattern A1324 opp value=90
  O...|
  M&..|
  ....|
  ....|
  ----+

pattern A1327 opp connect no_safety_check value=85
  +----
  |M.XO
  |.&.O
  |XOO.
  |o~~~

pattern A1330 opp no_safety_check value=75
  |XX~    |aX~
  |M&X    |M&X
  |XOX    |XbX
  |OoO    |OoO
  |~~~    |~~~
  +---    +---
  if countlib(a) <= 3 && defence_code(b) != WIN

pattern A1331 own no_safety_check value=55
  |~XO    |~XO
  |X&.    |X&a
  |MXO    |MXO
  +---    +---
  if play_attack_defend_n(own, 1, 1, a, a)

pattern A1333 own no_safety_check value=55
  ~XXX|    aXXX|
  X.M.|    b.M.|
  XO&X|    XO&X|
  X...|    X...|
  ----+    ----+
  if !somewhere(opp, 0, 1, a) || countlib(b) < 7

pattern A1335b own no_safety_check value=41
  |..X~    |..X~
  |M&XO    |MaXO
  |.X.O    |.XbO
  +----    +----
  if play_attack_defend_n(own, 1, 1, b, a) || play_attack_defend_n(own, 1, 1, b, b)

pattern A1336 opp no_safety_check value=35
  |X&XO    |X&XO
  |...X    |abcX
  |MXO.    |MXd.
  +----    +----
  if !play_attack_defend_n(own, 1, 3, M, a, c, c) && play_attack_defend_n(own, 0, 2, M, b, d)

pattern A1348 opp no_safety_check value=75
  |xX~    |xX~
  |OxX    |axb
  |O&X    |O&X
  |XMX    |XMX
  +---    +---
  if countlib(a) == 1 && countlib(b) <= 3 && defence_code(a) != WIN

pattern A1350 opp no_safety_check value=75
  ~XXX|    ~XXa|
  ~&.O|    ~&.O|
  XX.X|    XX.X|
  O.M.|    O.M.|
  ----+    ----+
  if countlib(a) == 3

pattern A1352a opp no_safety_check value=55
  |~X~~    |~X~~
  |X.&~    |Xa&~
  |.MXX    |.MXX
  |...x    |...x
  +----    +----
  if is_proper_eye_space(a)

pattern A1352b opp no_safety_check value=75
  |~X~~    |~X~~
  |X.&~    |Xa&~
  |.MXX    |bMXX
  |...x    |.c.x
  +----    +----
  if is_proper_eye_space(a) && play_attack_defend_n(own, 0, 3, M, c, b, M)

pattern A1401 opp value=46
  &..|
  .M.|
  ...|
  ---+

pattern A1403 own value=55
  |.&.X
  |..M.
  |...o
  +----

# --- ko, and groups short of liberties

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

pattern A1604 opp connect no_safety_check value=55
  X&O~    X&O~
  M.XO    MabO
  .X.~    .X.~
  ----    ----
  if !play_attack_defend_n(own, 0, 3, M, 0, a, b)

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

# --- threats that count only together

pattern AC01 opp weak_connect no_safety_check value=25 target_string=c target_eye=a
  x&O    a&b
  x.X    x.c
  M.X    M.X
  ---    ---
  if countlib(c) == 2 && countlib(b) >= 2 && accuratelib(M, own, 8, 0) > 1

pattern AE01 opp weak_connect no_safety_check value=20 target_eye=b
  |OXx    |aXx
  |X.X    |XbX
  |.&x    |.&x
  |.M.    |.M.
  +---    +---
  if owl_proper_eye(b) && !attack_code(a)
