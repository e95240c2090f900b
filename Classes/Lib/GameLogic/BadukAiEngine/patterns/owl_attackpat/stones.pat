# Moves that save the stones which shut a group (X) in, or capture some of its own
db owl_attackpat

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

# --- cuts, and the stones that make them

pattern A1102 opp connect value=62
  ~&~   ~a~
  OMO   OMO
  ~X~   ~b~
  if !same_string(a, b)

pattern A1110 opp connect value=97
  ~&~   ~a~
  OM.   OM.
  ~X~   ~b~
  if !same_string(a, b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1111 opp value=65
  &MX   &Ma
  if owl_strong_dragon(a)

pattern A1113 opp value=97
  &M   aM
  ~X   ~b
  if owl_strong_dragon(b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1114 opp value=63
  &M.X   aM.b
  if owl_strong_dragon(b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1115 opp value=70
  &.MX   a.Mb
  if owl_strong_dragon(b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1116 opp value=62
  &M~   aM~
  ~.X   ~.b
  if owl_strong_dragon(b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1118 opp value=62
  &.~   a.~
  ~MX   ~Mb
  if owl_strong_dragon(b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A1124 opp value=76
  &OM   &aM
  if countlib(a) <= 2 && vital_chain(a) > 1 && does_defend(M, a)

pattern A1124a opp value=88
  &O   &a
  ~M   ~M
  if countlib(a) <= 2 && vital_chain(a) > 1 && does_defend(M, a)

pattern A1125 opp value=85
  &   a
  M   M
  if countlib(a) == 2 && countstones(a) > 1 && does_attack(M, a)

pattern A1128 opp value=23
  &   a
  M   M
  if countlib(a) <= 3 && owl_goal_dragon(a) && accuratelib(M, own, 8, 0) > 2 && !owl_proper_eye(M)
