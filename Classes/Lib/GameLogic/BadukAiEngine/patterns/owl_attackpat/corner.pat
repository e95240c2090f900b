# Moves against a group (X) in the corner. "weak_connect" counts only together with others that threaten something else.
db owl_attackpat

pattern A1301 own value=90
  |~~~~    |~a~~
  |Oooo    |Oboo
  |X&O.    |X&O.
  |XX..    |XX..
  |..M.    |..M.
  +----    +----
  if somewhere(own, 0, 2, a, b)

# The 3-3 point under the 4-4 stone
pattern A1302 opp no_safety_check value=45
  |....
  |...&
  |..M.
  |....
  |....
  +----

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

# The 2-1 point, deep in an open corner
pattern A1305 opp no_safety_check value=35
  |.&X
  |...
  |.M.
  +---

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

pattern A1318 opp no_safety_check value=55
  |..X    |..a
  |.&X    |.&X
  |.M.    |.M.
  +---    +---
  if countlib(a) == 2 && attack_code(a) != WIN

pattern A1319 opp no_safety_check value=61
  |..X    |..a
  |M&X    |M&X
  |..X    |..X
  +---    +---
  if !attack_code(a)

pattern A1319c opp no_safety_check value=61
  |X.X    |X.a
  |.&.    |.&.
  |.M.    |.M.
  +---    +---
  if !attack_code(a)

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

pattern A1332 opp no_safety_check value=55
  |.&X    |.&X
  |M.X    |MaX
  |...    |...
  +---    +---
  if play_attack_defend_n(own, 0, 2, M, a, M)

pattern A1333 own no_safety_check value=55
  ~XXX|    aXXX|
  X.M.|    b.M.|
  XO&X|    XO&X|
  X...|    X...|
  ----+    ----+
  if !somewhere(opp, 0, 1, a) || countlib(b) < 7

pattern A1335 opp no_safety_check value=41
  ~X..|    ~X..|
  O&.M|    a&bM|
  ~.X.|    ~.X.|
  ----+    ----+
  if play_attack_defend_n(own, 1, 1, b, b) && !play_attack_defend_n(own, 1, 1, b, a)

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
