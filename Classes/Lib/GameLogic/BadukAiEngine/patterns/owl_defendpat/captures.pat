# Moves of a group (O) against the stones that shut it in. "cut" may leave the group behind; "owl_special" asks another
# pattern with the same move whether it does.
db owl_defendpat

pattern D1100 opp owl_special value=88
  &M    aM
  OX    .b
  if vital_chain(a) > 0 && vital_chain(b) > 0 && !is_ko_point(M) && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern D1100b opp owl_special value=90
  &M    aM
  OX    .b
  if vital_chain(a) >= 2 && vital_chain(b) >= 2 && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern D1101 opp value=95
  ~&.    .a.
  OM.    .Mb
  ~X.    .c.
  if play_break_through_n(own, 2, M, b, a, b, c) == WIN

# Splits two strings, one of which must fall
pattern D1102 own cut value=65
  X&X    a&b
  ~M~    ~M~
  if !same_string(a, b) && (countlib(a) <= 2 || countlib(b) <= 2) && !play_attack_defend2_n(own, 0, 1, M, a, b)

# Peeps at a jump
pattern D1102a opp value=35
  &.X
  .M.
  oOo

# Extends beside a jump, which then cannot be connected
pattern D1103 opp cut value=60
  O&    ca
  M.    M.
  .X    .b
  if owl_goal_dragon(c) && countlib(a) <= 3 && !play_connect_n(own, 1, 1, M, a, b)

pattern D1104 own value=100
  ~...    ....
  ~&..    ....
  o...    ....
  o.M.    ..M.
  ~OX~    ..a.
  ----    ----
  if does_attack(M, a)

# Cuts on the second line
pattern D1106 opp cut value=75
  O&.    ca.
  XM.    bM.
  ...    ...
  ---    ---
  if owl_goal_dragon(c) && !play_attack_defend2_n(own, 0, 1, M, a, b)

# Wedges from the side
pattern D1108 opp cut value=55
  O&    ca
  .M    dM
  ~X    ~b
  if owl_goal_dragon(c) && play_attack_defend2_n(own, 1, 2, M, d, d, a)

pattern D1108b opp cut value=95
  ..MX    ..Ma
  O&XO    ..b.
  XOO.    ..c.
  ....    ....
  if owl_goal_dragon(c) && !play_attack_defend2_n(own, 0, 1, M, a, b)

# Hane into a gap on the edge
pattern D1109 opp cut value=66
  O&~    ca~
  .M.    .Md
  ~.X    ~.b
  ---    ---
  if owl_goal_dragon(c) && play_attack_defend2_n(own, 1, 2, M, d, a, d)

# Pushes through a gate
pattern D1110 opp cut moyo value=70 symmetries=8
  ~&~~    ~a~~
  OM..    OMdc
  ~X~~    ~b~~
  if owl_escape_value(c) > 0 && play_attack_defend2_n(own, 1, 2, M, d, a, b)

pattern D1111 opp no_safety_check cut value=90
  ~O~~~    .....
  .XOOo    a.b..
  ~M&XO    .M..c
  ~...X    .def.
  ~~...    ..ghi
  if owl_goal_dragon(b) && countlib(c) >= 2 && play_attack_defend_n(own, 1, 8, M, a, f, e, h, i, g, d, i)

# An atari that gains a step
pattern D1112 opp moyo value=70
  O&~    Oa~
  ~M.    ~Mb
  if owl_escape_value(b) > 0 && countlib(a) == 2 && accuratelib(M, own, 8, 0) > 2

# An atari from behind
pattern D1113 opp owl_special value=60 symmetries=8
  O&M.    OaMb
  if owl_escape_value(b) > 0 && countlib(a) == 2 && !play_attack_defend_n(own, 1, 1, M, M)

# Captures a stone of the fence
pattern D1114 opp owl_special moyo value=85
  O&    Oa
  ~M    ~M
  ~.    ~b
  if owl_escape_value(b) >= 0 && vital_chain(a) > 1 && !play_attack_defend_n(own, 0, 1, M, a)

# Forces one string in order to catch the other
pattern D1116 opp no_safety_check owl_special moyo value=45
  XO~    aO~
  O&M    ObM
  ~..    ~cd
  if owl_escape_value(d) > 0 && countlib(b) == 2 && play_attack_defend_n(own, 1, 2, M, c, a)

# Runs out of an atari
pattern D1117 opp moyo value=50
  ~&.    ~&.
  OM.    aMb
  ~..    ~..
  if owl_escape_value(b) > 0 && countlib(a) == 1 && does_defend(M, a)

# Pushes out between two stones
pattern D1119 own moyo value=71
  ~&X    ~&X
  XM.    XM.
  ~..    ~.a
  if owl_escape_value(a) > 0

# Pushes along a jump
pattern D1120 own moyo value=65
  ~&X    ~&X
  .M.    .M.
  x.X    xaX
  if owl_escape_value(a) > 0

# Pushes between two strings, one of which must fall
pattern D1122 opp cut value=70
  ~O~    ~O~
  &MX    aMb
  if (countlib(a) <= 3 || countlib(b) <= 3) && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern D1124 opp owl_special moyo value=90
  O&O    ab.
  ~MX    .Mc
  if countlib(b) == 2 && owl_escape_value(a) >= 1 && !play_attack_defend2_n(own, 0, 1, M, b, c)

pattern D1125 opp moyo value=79
  ~o.X    ....
  o.&O    a...
  o.MO    b.M.
  o..~    c...
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Joins a diagonal on the way out
pattern D1133 own moyo value=55
  X.~    X.~
  &M.    &Ma
  XO~    XO~
  if owl_escape_value(a) > 0

pattern D1134 opp owl_special value=5
  ~..
  O&.
  OMX
  XXO
