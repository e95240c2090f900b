# Moves that may kill a group (X). The values say which are tried first. "connect" tells the search which strings of the
# group the move may cut apart; "weak_connect" counts only together with others that threaten something else.
db owl_attackpat

# --- along the side

pattern A1 own safe_for_opponent value=80
  .MOx    .Max
  .&XX    .&XX
  ....    ....
  ....    ....
  ----    ----
  if countlib(a) < 4

pattern A104 own value=90
  O..~    O..~
  X&M.    a&M.
  .X..    .X..
  ....    ....
  ----    ----
  if countlib(a) > 2

pattern A105 opp value=99
  XxO..
  ~.&M.
  ~....
  ~....
  -----

pattern A109 opp value=79
  .&o    .&a
  .MO    .MO
  ..o    ..b
  ---    ---
  if somewhere(own, 0, 1, a) || !somewhere(own, 0, 1, b)

pattern A113 own connect value=99
  ~&.X
  XM.x
  ....
  ----

pattern A115 opp value=85
  o..&~~    a..&~~
  o.M.X~    b.M.X~
  .....~    .....~
  ------    ------
  if somewhere(own, 0, 2, a, b)

pattern A201 own value=60
  ...OO    a.bOO
  .O&XX    cO&XX
  MXX..    MXX..
  .....    .....
  -----    -----
  if play_attack_defend_n(own, 1, 2, M, c, c) || !play_attack_defend_n(own, 1, 4, M, c, a, b, M)

pattern A207c opp value=78
  xx&.O~    xx&.O~
  xx.M.~    xx.M.a
  ~~...~    ~~...~
  ------    ------
  if !somewhere(opp, 0, 1, a) || attack_code(a)

pattern A208e opp value=56
  ..~    a.~
  M&~    M&~
  oo~    oo~
  ---    ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern A210 opp connect value=85
  ~OO~x    ~OO~x
  x&M.x    x&M.a
  x...~    x...~
  -----    -----
  if owl_escape_value(a) > 0

pattern A217c own value=60
  .&XX    abXX
  .M..    cM..
  ....    ....
  ----    ----
  if !play_attack_defend2_n(opp, 0, 3, M, c, a, b, c)

pattern A219 own no_safety_check value=70
  O..~    ab.~
  X&.~    c&d~
  .XM.    eXMf
  ...~    ..g~
  ----    ----
  if (accuratelib(b, opp, 8, 0) == 1 || countlib(a) >= 3) && countlib(c) <= 3 && accuratelib(e, own, 8, 0) >= 2 &&
     play_attack_defend_n(own, 1, 6, M, d, b, f, e, g, c) && play_attack_defend_n(own, 0, 4, M, d, b, e, M)

pattern A226 own value=80
  .&X~    abX~
  .M.X    cM.X
  ...x    ...x
  ----    ----
  if play_attack_defend_n(opp, 1, 2, M, c, b) || !play_attack_defend2_n(opp, 0, 3, M, c, a, c, b)

pattern A229 own connect value=80
  ~O.xx    ~O.ab
  X&M.x    X&M.c
  .X..~    .X..~
  -----    -----
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(a) > 0

pattern A232b opp value=80
  ~O.    ~ab
  &..    &cd
  .M.    .Me
  ...    ...
  ---    ---
  if accuratelib(b, opp, 8, 0) <= 2 && countlib(a) > 3 && play_attack_defend_n(own, 1, 4, M, c, d, e, e)

pattern A236 opp value=66
  x..
  &.M
  X..
  xO.
  ~~~
  ---
  if !play_attack_defend_n(own, 1, 1, M, M)

pattern A237 opp value=80
  ~~O.    ~~Oa
  x&MO    b&Mc
  X..o    X.do
  ----    ----
  if (somewhere(opp, 0, 1, b) || !safe_move(b, own)) && !play_attack_defend_n(opp, 0, 3, M, d, a, c)

pattern A241 opp value=37
  O.&O    a.&b
  ~.Mo    ~.Mo
  ~...    ~...
  ----    ----
  if !play_connect_n(own, 0, 1, M, a, b)

pattern A242 own value=37
  ~~.o~    ~~.o~
  ..M&~    abMc~
  ~~.Xx    ~~.Xx
  -----    -----
  if play_connect_n(opp, 0, 2, M, b, b, c) && play_connect_n(opp, 0, 2, M, a, a, c)

pattern A301 own value=60
  X&.X    X&.a
  XM..    XM..
  ----    ----
  if !owl_goal_dragon(a)

# --- towards the open

pattern A402 opp value=70
  ~..    ~..
  &..    &..
  OM.    aM.
  if countlib(a) <= 2 || accuratelib(M, opp, 8, 0) > 2

pattern A403 own value=55
  O&.    Oab
  X..    Xcd
  X.M    XeM
  if play_attack_defend2_n(own, 0, 4, M, c, d, b, a, d) && play_attack_defend2_n(own, 0, 4, M, d, c, e, M, a)

pattern A403b own value=75
  O&.~    Oab~
  X..~    Xcd~
  X.M~    XeMf
  if owl_escape_value(f) >= 1 && play_attack_defend2_n(own, 0, 4, M, c, d, b, a, d) &&
     play_attack_defend2_n(own, 0, 4, M, d, c, e, M, a)

pattern A406b own value=80
  ~oo~    ~oab
  x.&~    x.&c
  x.MX    d.MX
  x...    x...
  if owl_escape_value(d) >= 1 && (!somewhere(opp, 0, 2, c, b) || somewhere(own, 0, 2, c, a) ||
     (somewhere(own, 0, 1, b) && !safe_move(a, opp)))

pattern A407 opp value=45
  ...~    ...a
  .&M~    .&Mb
  X.O~    X.Oc
  if !somewhere(own, 0, 1, c) || !somewhere(own, 0, 1, b) || somewhere(opp, 0, 1, a)

pattern A410 opp cut value=90
  xxx    xax
  .M.    .M.
  O&O    O&O
  ~X~    ~X~
  if owl_escape_value(a) > 0

pattern A415 opp connect value=80
  .&O    .&a
  .M.    .Mb
  o.X    o.c
  if owl_escape_value(c) >= 1 && play_attack_defend2_n(own, 0, 2, M, b, M, a)

pattern A420 opp value=75
  ~X.o    ~X.o
  O&.O    a&bO
  .OM.    cdM.
  xxxx    xexx
  if owl_escape_value(e) >= 1 && !play_attack_defend2_n(opp, 0, 3, M, b, c, a, d)

pattern A422 own value=85
  ~&o~    ~&o~
  XM.X    aM.b
  ~xo~    ~xo~
  if !owl_goal_dragon(b) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A422a own value=85
  ~&o~    ~&o~
  XM.X    aM.b
  ~xo~    ~xo~
  if !owl_goal_dragon(a) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A426 opp value=80
  ~~~~    ~ab~
  M..O    M..O
  ..&~    cde~
  .O~~    fg~~
  if countlib(g) == 3 && countlib(e) > 2 && (owl_escape_value(a) > 0 || owl_escape_value(b) > 0 ||
     owl_escape_value(c) > 0) && play_attack_defend_n(own, 0, 4, M, d, c, f, g)

pattern A427 opp value=60
  ~~.O    ~~.a
  ~M&X    bMcX
  ~~.O    ~~.d
  if owl_escape_value(b) > 0 && countlib(c) == 3 && !play_attack_defend2_n(own, 1, 1, M, a, d)

# --- against eyes on the side

pattern A502 own connect safe_for_opponent value=45
  ~&X|    ~aX|
  XM.|    XM.|
  oXX|    oXX|
  if attack_code(a)

pattern A509 opp value=80
  x&X|    x&a|
  .M.|    .Mb|
  xXO|    xXO|
  if countlib(a) <= 3 && accuratelib(b, opp, 8, 0) <= 2 && play_attack_defend_n(own, 1, 2, M, b, b)

pattern A513 opp value=45
  ~~    ~a
  &.    &b
  OM    OM
  --    --
  if somewhere(opp, 0, 1, a) || play_attack_defend_n(own, 1, 2, b, a, b)

pattern A514 opp no_safety_check value=45
  X.x.    Xab.
  O&M.    O&M.
  oXO.    cdO.
  ----    ----
  if play_attack_defend_n(own, 1, 1, M, d) && !play_attack_defend_n(own, 1, 4, M, b, c, a, c)

pattern A516 own value=70
  OXX.    OXXa
  .&MX    .&MX
  ....    ...b
  ----    ----
  if !obvious_false_eye(a, opp) || !obvious_false_eye(b, own)

pattern A603 opp no_safety_check value=35
  xX&.O    xX&.a
  x.M..    bcM..
  -----    -----
  if !attack_code(a) && owl_proper_eye(c) && (somewhere(opp, 0, 1, b) || owl_proper_eye(b))

pattern A607a opp no_safety_check value=36
  X&O    X&a
  .M.    bM.
  ---    ---
  if owl_maxeye(b) && !play_attack_defend_n(own, 1, 1, M, a) && !obvious_false_eye(b, opp)

pattern A608 opp no_safety_check value=75
  O&x    abx
  .M.    .Mc
  ---    ---
  if countlib(b) == 2 && countstones(b) > 1 && !play_attack_defend_n(own, 1, 1, M, a) && !obvious_false_eye(c, opp)

pattern A613 opp value=65
  ~O.|    ~Oa|
  X&M|    b&M|
  ...|    .cd|
  X..|    X..|
  if play_attack_defend_n(own, 1, 4, M, d, c, a, b)

pattern A614 opp value=65
  ~O.|    ~O.|
  O&M|    O&M|
  X..|    Xa.|
  X.X|    X.X|
  if !play_attack_defend_n(own, 1, 2, a, M, M)

pattern A618 own value=75
  OXM    aXM
  X&.    X&b
  XXX    XXX
  ---    ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern A622 opp value=35
  x&.O    a&bO
  X.Mo    X.Mo
  ----    ----
  if play_attack_defend_n(opp, 1, 2, M, b, b) && (somewhere(opp, 0, 1, a) || !safe_move(a, own))

# --- against eyes in the middle

pattern A701 opp value=79
  .Oo    .Oo
  M&O    M&O
  ..X    ..a
  xX~    xX~
  if countlib(a) > 1

pattern A706 opp connect value=70
  ~&~    ~&~
  M.X    MaX
  ~X.    ~Xb
  if owl_topological_eye(a, opp) <= 2 && owl_topological_eye(b, opp) == 2

pattern A708 opp safe_for_opponent value=80
  ~&M    ~&M
  x.X    xab
  ~x~    ~x~
  if owl_topological_eye(a, opp) == 3 && does_attack(M, b)

pattern A709 opp connect value=45
  ~&x    ~&x
  x.X    xaX
  ~M.    ~Mb
  if owl_topological_eye(a, opp) == 3 && safe_move(b, own) && safe_move(M, own) &&
     play_attack_defend_n(opp, 1, 2, M, b, b)

pattern A713 opp value=45
  O&Xx    a&Xx
  O..M    Ob.M
  ~XXx    ~XXx
  if !attack_code(a) && play_attack_defend_n(opp, 1, 1, b, a)

pattern A715 opp value=60
  ~M&X    ~M&X
  x..x    x..x
  ~xXO    ~xXa
  if !owl_proper_eye(M) && !attack_code(a)

pattern A717 own connect no_safety_check value=75
  ~~.~    ~~.~
  XM&X    XM&X
  X.X~    abX~
  if owl_big_eyespace(b) && play_attack_defend_n(own, 1, 1, M, a)

pattern A719 opp no_safety_check value=50
  ~&XO    ~&Xa
  X.MX    XbMX
  ~XX.    ~XXc
  if owl_mineye(M) == 1 && accuratelib(c, opp, 8, 0) == 2 && !play_attack_defend_n(own, 1, 1, M, a) &&
     !play_attack_defend_n(own, 1, 3, M, b, c, c)

pattern A720 own connect value=40
  ~~~~    ~~a~
  x..X    x.bX
  x&MX    x&MX
  ...~    ...~
  ~OO~    ~OO~
  if (owl_eyespace(b) || owl_eyespace(a)) && play_attack_defend_n(own, 1, 1, b, b)

pattern A721 opp no_safety_check value=45
  ~&X.    ~&Xa
  X.M.    XbMc
  ~XX.    ~dXe
  if countlib(d) == 3 && !obvious_false_eye(b, opp) && play_attack_defend_n(own, 0, 3, M, e, c, M) &&
     play_attack_defend_n(own, 0, 3, M, a, c, M) && play_attack_defend2_n(own, 0, 5, M, c, e, b, a, e, a)

# --- sacrifices on the edge

pattern A803 own value=80
  xxX~    xxX~
  o&XO    oaXO
  ..M.    ..M.
  ----    ----
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

pattern A804 opp value=45
  .&O~    .&O~
  OMoo    aMoo
  ----    ----
  if does_attack(M, a)

pattern A813 opp connect no_safety_check value=85
  XM.    XM.
  O&O    a&b
  .X.    cXd
  ---    ---
  if (!attack_code(a) && accuratelib(d, own, 8, 0) > 2) || (!attack_code(b) && accuratelib(c, own, 8, 0) > 2)

pattern A902 own no_safety_check value=70
  X&X    XaX
  OMO    bMc
  ---    ---
  if countlib(b) == 1 && countlib(a) == 1 && countlib(c) < 3

pattern A902b own no_safety_check value=30
  X&X    XaX
  OMO    bMc
  ---    ---
  if countlib(b) <= 2 && countlib(a) == 1 && countlib(c) < 3

pattern A906a opp no_safety_check value=32
  |X~~~    |Xa~~
  |.&X~    |.&X~
  |XO.X    |XO.X
  |M.O.    |M.O.
  +----    +----
  if !somewhere(own, 0, 1, a) || !defence_code(a)

pattern A913 opp no_safety_check value=80
  XX|    aX|
  &.|    &.|
  .M|    bM|
  X.|    X.|
  if countlib(a) == 2 && !safe_move(b, own)

pattern A921 opp no_safety_check value=30
  ~X&~~    ~X&~~
  X.MX~    X.Ma~
  xO..x    xO..x
  -----    -----
  if play_attack_defend_n(own, 0, 1, M, a) != WIN

# --- blocking the way to other groups

pattern A1001 opp connect safe_for_opponent value=80
  &O    ab
  MX    Mc
  if !same_string(a, c) && (owl_escape_value(a) >= 1 || owl_escape_value(c) >= 1) &&
     !play_attack_defend2_n(own, 1, 1, M, M, b)

pattern A1001b opp connect safe_for_opponent value=50
  &O    ab
  MX    Mc
  if !same_string(a, c) && !play_attack_defend2_n(own, 1, 1, M, M, b)

pattern A1002 opp connect value=75
  &O    &a
  .X    bX
  M~    M~
  if !safe_move(b, own) && !play_attack_defend2_n(own, 1, 3, M, 0, b, b, a) && !play_attack_defend_n(own, 1, 2, M, b, M)

pattern A1003 opp connect value=55
  &O    &a
  .X    bX
  M~    M~
  if !safe_move(b, own) && !play_attack_defend2_n(own, 1, 3, M, 0, b, b, a)

pattern A1005 own connect value=90
  ~&X    ~ab
  XM.    XMc
  if owl_escape_value(b) >= 1 && play_attack_defend2_n(opp, 1, 2, M, c, c, a)

pattern A1005b own connect value=90
  ~&X    ~aX
  XM.    bMc
  if owl_escape_value(b) >= 1 && play_attack_defend2_n(opp, 1, 2, M, c, c, a)

pattern A1006 own connect value=70
  X&X
  .M.
  ~.~

pattern A1006b own connect value=75
  X&X    XaX
  .M.    .M.
  ~.~    ~.~
  if countlib(a) < 3

pattern A1009 own connect value=55
  X.|    X.|
  &.|    &a|
  M.|    M.|
  X.|    X.|
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern A1012 opp connect value=45
  X.~~    Xa~~
  O&MO    O&MO
  oOX~    obX~
  if !safe_move(a, own) && countlib(b) > 1

pattern A1013 opp value=10
  ~&X    ~&X
  O.M    abM
  ~.~    ~c~
  if owl_escape_value(c) >= 1 && play_attack_defend2_n(own, 0, 3, M, b, c, a, c) &&
     play_attack_defend2_n(own, 0, 3, M, b, c, c, M)

pattern A1014 own connect value=55
  x&..xx    x&..ab
  .XM.~~    .XM.~~
  ------    ------
  if somewhere(opp, 0, 2, a, b) && owl_escape_value(a) + owl_escape_value(b) > 0

pattern A1017 opp connect value=65
  xX|    xX|
  &.|    &.|
  .M|    aM|
  Xo|    bc|
  if !play_attack_defend_n(own, 1, 2, M, a, M) && (somewhere(own, 0, 1, c) ||
     !play_attack_defend_n(own, 1, 2, M, c, M)) && !attack_code(b)

pattern A1019 opp connect value=65
  .&.    .&.
  M.o    Mab
  ...    cde
  X.~    fg~
  if !owl_goal_dragon(f) && !play_attack_defend2_n(own, 1, 5, M, a, c, d, g, c, g) && (somewhere(own, 0, 1, b) ||
     !play_attack_defend2_n(own, 1, 5, M, d, a, b, e, a, e))

pattern A1020 opp value=45
  ~~..M    a~..M
  ~~.&.    b~.&.
  ~~...    c~...
  ~~...    d~...
  ~~~~~    efghi
  if (owl_escape_value(i) > 0) + (owl_escape_value(h) > 0) + (owl_escape_value(g) > 0) + (owl_escape_value(f) > 0) + (owl_escape_value(e) > 0) + (owl_escape_value(d) > 0) + (owl_escape_value(c) > 0) + (owl_escape_value(b) > 0) + (owl_escape_value(a) > 0) < 2

pattern A1021 opp value=45
  ~&~    ~a~
  ~MO    ~MO
  OX.    Ob.
  if !owl_goal_dragon(b) && !play_connect_n(own, 1, 1, M, b, a)

pattern A1024a own connect owl_special moyo value=90
  X&.~    a&.~
  xM.X    xM.b
  ----    ----
  if owl_strong_dragon(b) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A1024b own owl_special moyo value=90
  X&.~    a&.~
  xM.X    xM.b
  ----    ----
  if owl_strong_dragon(a) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A1025 own value=75
  X&.X    a&.b
  OXMx    OXMx
  ----    ----
  if owl_escape_value(b) >= 1 && !play_connect_n(opp, 0, 1, M, a, b) && !play_connect_n(own, 1, 1, M, a, b)

# --- saving the stones that cut

pattern A1100 opp value=90
  &O    ab
  .M    cM
  OX    OX
  if owl_escape_value(a) >= 1 && play_attack_defend2_n(opp, 1, 2, M, c, c, b)

pattern A1101 own value=93
  ~&.    ~a.
  XM.    XMb
  ~O.    ~c.
  if play_break_through_n(opp, 2, M, b, a, b, c) == WIN

pattern A1101b own value=94
  ~&.    ~a.
  XM.    XMb
  ~O.    ~c.
  if countlib(a) <= 4 && countlib(c) <= 4 && play_break_through_n(opp, 2, M, b, a, b, c) == WIN

pattern A1101c opp value=81
  ~&~    ~&~
  OMO    aMb
  if vital_chain(b) && vital_chain(a) && !play_attack_defend2_n(opp, 0, 1, M, b, a)

pattern A1104 own connect value=85
  .MO    .Ma
  .&X    b&X
  .XO    .cO
  if play_attack_defend_n(opp, 1, 2, M, b, a) && !play_attack_defend_n(own, 0, 1, M, c)

pattern A1106 own connect value=70
  OO.~    OO.~
  X&XM    X&aM
  xXO.    xbc.
  xx..    xx..
  ----    ----
  if !attack_code(b) && attack_code(c) && !play_attack_defend_n(own, 0, 1, M, a)

pattern A1107 own value=95
  X&    Xa
  OM    bM
  if vital_chain(a) && vital_chain(b) && !play_attack_defend2_n(opp, 0, 1, M, a, b)

pattern A1107b own value=96
  X&M    XaM
  O..    bc.
  if countlib(b) > 2 && vital_chain(a) && vital_chain(b) && play_attack_defend_n(own, 1, 2, M, c, c) &&
     !play_attack_defend2_n(opp, 0, 1, c, a, b)

pattern A1107c own value=60
  X&.    Xa.
  O.M    bcM
  if countlib(b) > 2 && vital_chain(a) && vital_chain(b) && play_attack_defend_n(own, 1, 2, M, c, c) &&
     !play_attack_defend2_n(opp, 0, 1, c, a, b)

pattern A1108 opp value=80
  ~&O    ~aO
  MOX    MbX
  if owl_escape_value(a) >= 1 && does_defend(M, b)

pattern A1109 opp connect value=65
  ~~xX~    ~~xX~
  oo&O~    ab&c~
  ~.M.O    ~.M.O
  ~....    ~....
  -----    -----
  if somewhere(own, 0, 2, b, a) && attack_code(c)

pattern A1112 own value=50
  XX.|    XX.|
  .&.|    .a.|
  M..|    M..|
  O..|    O..|
  if attack_code(a)

pattern A1121 opp connect value=35
  ~&O    ~&a
  OM.    bM.
  ~.O    ~.c
  if !same_string(a, c) && (countlib(a) < 5 || countlib(c) < 5 || countlib(b) < 5)

pattern A1122 opp value=75
  &.    a.
  M.    M.
  .X    .b
  if !owl_goal_dragon(b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1122a opp value=75
  &.    a.
  M.    M.
  .X    .b
  if !owl_goal_dragon(a) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1122b opp connect value=76
  &.    a.
  M.    M.
  .X    .b
  if countlib(a) == 2 && !play_connect_n(own, 1, 1, M, a, b)

pattern A1124b own connect value=70
  ~&X    ~&a
  x.M    bcM
  xx~    de~
  if (owl_escape_value(e) >= 1 || owl_escape_value(b) >= 1 || owl_escape_value(d) >= 1) &&
     play_connect_n(opp, 1, 2, c, M, c, a) && play_connect_n(own, 0, 2, M, c, c, a)

pattern A1127 opp safe_for_opponent value=70
  O&~    ab~
  XMO    cMO
  if (attack_code(a) != WIN || (countstones(a) <= 2 && does_attack(M, a))) && !(owl_goal_dragon(c) &&
     owl_goal_dragon(b))

pattern A1131 own value=90
  X~|    a~|
  &M|    &M|
  ..|    ..|
  X~|    b~|
  if owl_strong_dragon(a) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A1134 own connect value=75
  X&X    a&X
  .MO    .Mb
  ---    ---
  if countlib(b) == 1 && owl_escape_value(a) > 0

pattern A1134b own connect value=75
  X&X    X&a
  .MO    .Mb
  ---    ---
  if countlib(b) == 1 && owl_escape_value(a) > 0

pattern A1134c own connect value=40
  X&X    X&X
  .MO    .Ma
  ---    ---
  if countlib(a) == 1

pattern A1140a opp value=40
  ~&OX    ~aOb
  XOMo    XOMo
  ----    ----
  if owl_escape_value(a) >= 1 && play_connect_n(opp, 0, 1, M, a, b) != WIN

pattern A1140b opp value=40
  ~&OX    ~aOb
  XOMo    XOMo
  ----    ----
  if owl_escape_value(b) >= 1 && play_connect_n(opp, 0, 1, M, a, b) != WIN

# --- captures

pattern A1201 own value=75
  ~&~    ~a~
  MXO    MbO
  if countlib(a) == 1 && countlib(b) == 1

pattern A1203 opp no_safety_check value=80
  O&O    OaO
  ~M~    ~M~
  if countstones(a) >= 4 && countlib(a) == 1

pattern A1204 opp no_safety_check value=30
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

pattern A1210 own value=65
  ~&~    ~a~
  XMX    bMc
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a) && !play_attack_defend2_n(own, 0, 1, M, b, c)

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
