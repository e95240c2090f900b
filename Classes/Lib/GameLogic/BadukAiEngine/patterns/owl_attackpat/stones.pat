# Moves that mend the fence around a group (X), or save the stones that cut it.
db owl_attackpat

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

pattern A1101c opp value=81 symmetries=8
  ~&~    ~&~
  OMO    aMb
  if vital_chain(b) && vital_chain(a) && !play_attack_defend2_n(opp, 0, 1, M, b, a)

# Connects and cuts
pattern A1102 own connect value=60 symmetries=8
  ~X~    ~a~
  &MO    &MO
  ~X~    ~b~
  if !play_connect_n(own, 1, 1, M, a, b)

pattern A1104 own connect value=85
  .MO    .Ma
  .&X    b&X
  .XO    .cO
  if play_attack_defend_n(opp, 1, 2, M, b, a) && !play_attack_defend_n(own, 0, 1, M, c)

# Cuts, which saves a stone in danger on the other side
pattern A1105 own connect safe_for_opponent value=86
  OX    aX
  XM    XM
  ~&    ~b
  if attack_code(a) && play_attack_defend2_n(own, 0, 1, M, a, b)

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

# Cuts the diagonal to a friend
pattern A1113 opp value=89
  &M    aM
  ~X    ~b
  if owl_escape_value(b) > 0 && !play_connect_n(own, 1, 1, M, a, b)

# Cuts the two-space jump to a friend
pattern A1114 opp value=65 symmetries=8
  &M.X    aM.b
  if (owl_escape_value(a) > 0 || owl_escape_value(b) > 0) && !play_connect_n(own, 1, 1, M, a, b)

# Wedges into the jump to a friend
pattern A1116 opp value=60 symmetries=8
  ~&~    ~a~
  .M.    .M.
  ~X~    ~b~
  if owl_escape_value(b) > 0

# Mends the fence where a cut would win a stone
pattern A1117 own connect safe_for_opponent value=79
  &X    aX
  MO    Mb
  .~    c~
  if owl_escape_value(c) >= 0 && !play_attack_defend2_n(opp, 0, 1, M, a, b)

# Mends the fence where a cut would win a stone, with an opponent behind it
pattern A1117a own connect safe_for_opponent value=70
  &X    aX
  MO    Mb
  x.    c.
  if owl_escape_value(c) >= 0 && !play_attack_defend2_n(opp, 0, 1, M, a, b)

# Cuts the knight's move to a friend
pattern A1118 opp value=65
  &M~    aM~
  ~.X    ~.b
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Answers a peep
pattern A1119 own connect safe_for_opponent value=76 symmetries=8
  ~&~    ~a~
  XM.    XMc
  ~O~    ~b~
  if owl_escape_value(c) > 0 && play_attack_defend2_n(opp, 1, 2, M, c, a, b)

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

# Covers a cut in the fence with a tiger's mouth
pattern A1123 own value=35
  X&.    Xa.
  O.M    bcM
  ~..    ~.d
  if owl_escape_value(d) > 0 && !play_attack_defend2_n(opp, 0, 1, c, a, b)

# Covers a cut in the fence with a tiger's mouth on the edge
pattern A1123a own value=35
  X&.    Xa.
  O.M    bcM
  ~.x    ~.d
  ---    ---
  if owl_escape_value(d) > 0 && !play_attack_defend2_n(opp, 0, 1, c, a, b)

# Saves a stone of the fence
pattern A1124 own value=88
  X&    Xa
  ~M    ~M
  if attack_code(a) && vital_chain(a) > 1 && !play_attack_defend_n(own, 1, 1, M, a)

# Descends, where a hane would break the fence
pattern A1124a own value=35
  X&.    Xab
  .M.    .Mc
  ...    ...
  ---    ---
  if owl_escape_value(c) >= 0 && play_attack_defend2_n(opp, 1, 2, M, c, a, c)

pattern A1124b own connect value=70
  ~&X    ~&a
  x.M    bcM
  xx~    de~
  if (owl_escape_value(e) >= 1 || owl_escape_value(b) >= 1 || owl_escape_value(d) >= 1) &&
     play_connect_n(opp, 1, 2, c, M, c, a) && play_connect_n(own, 0, 2, M, c, c, a)

# Pulls out the stone between two
pattern A1126 own connect value=70
  X&X    XaX
  ~M~    ~M~
  ~.~    ~b~
  if owl_escape_value(b) > 0 && !play_attack_defend_n(own, 1, 1, M, a)

pattern A1127 opp safe_for_opponent value=70
  O&~    ab~
  XMO    cMO
  if (attack_code(a) != WIN || (countstones(a) <= 2 && does_attack(M, a))) && !(owl_goal_dragon(c) &&
     owl_goal_dragon(b))

pattern A1127a opp safe_for_opponent value=70 symmetries=8
  O&~    ab~
  XMO    cMO
  ~O~    ~O~
  if (attack_code(a) != WIN || (countstones(a) <= 2 && does_attack(M, a))) && !(owl_goal_dragon(c) &&
     owl_goal_dragon(b))

# Connects on the second line
pattern A1128 own connect value=55
  X&    ca
  .M    dM
  ~O    ~b
  --    --
  if owl_goal_dragon(c) && play_attack_defend2_n(opp, 1, 2, M, d, a, b)

# Blocks inside its own knight's move
pattern A1129 opp value=50
  ~O.    ~ad
  &M.    &Mc
  ~.O    ~.b
  if owl_escape_value(d) > 0 && play_attack_defend2_n(own, 0, 2, M, c, a, b)

pattern A1131 own value=90
  X~|    a~|
  &M|    &M|
  ..|    ..|
  X~|    b~|
  if owl_strong_dragon(a) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A1133a own value=65
  ~&.~    ~&.~
  ~..X    ~..X
  x.M.    a.M.
  x..~    b..~
  xx~~    cd~~
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) > 0

pattern A1133b own value=45
  ~&.~    ~&.~
  ~.MX    ~.MX
  x...    a...
  x..~    b..~
  xx~~    cd~~
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) > 0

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

pattern A1134d own connect value=40
  X&X    X&X
  xMO    xMa
  ---    ---
  if countlib(a) == 1

# Closes over a stone in the fence
pattern A1135 opp value=30
  Oo    ac
  &M    &M
  O.    bd
  if somewhere(own, 0, 1, c) && play_attack_defend2_n(own, 0, 2, M, d, a, b)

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

pattern A1141 opp connect value=76
  &.O    a.O
  M.~    M.~
  .X~    .b~
  if !play_connect_n(own, 1, 1, M, a, b)

pattern A1141b opp connect value=76
  ~&.    ~a.
  OM.    OM.
  ~.X    ~.b
  if !play_connect_n(own, 1, 1, M, a, b)
