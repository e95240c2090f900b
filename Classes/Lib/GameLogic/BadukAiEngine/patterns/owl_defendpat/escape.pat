# Moves that may save a group (O) by a capture or by a way out. "moyo" is a way out; "strategic_attack" brings the stones of
# the pattern into the group; "cut" may leave the group behind; "owl_special" asks another pattern with the same move;
# "weak_connect" counts only together with others that threaten something else.
db owl_defendpat

# --- captures and cuts away from the edge

pattern D308 own no_safety_check safe_for_opponent owl_special value=77
  &X    ..
  .M    aM
  o.    .b
  if play_attack_defend_n(own, 1, 2, M, b, b) && play_attack_defend_n(own, 1, 2, M, a, a) && safe_move(M, opp)

pattern D317 opp value=95
  O&.    ab.
  OM.    .M.
  ~~.    ...
  if does_attack(M, b) && does_defend(M, a)

pattern D637 own value=65
  ~&X    ..a
  .MO    bM.
  if is_ko_point(a) && owl_topological_eye(M, own) >= 3 && !obvious_false_eye(b, own)

# --- captures that give an eye or a way out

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

pattern D1104 own value=100
  ~...    ....
  ~&..    ....
  o...    ....
  o.M.    ..M.
  ~OX~    ..a.
  ----    ----
  if does_attack(M, a)

pattern D1108b opp cut value=95
  ..MX    ..Ma
  O&XO    ..b.
  XOO.    ..c.
  ....    ....
  if owl_goal_dragon(c) && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern D1111 opp no_safety_check cut value=90
  ~O~~~    .....
  .XOOo    a.b..
  ~M&XO    .M..c
  ~...X    .def.
  ~~...    ..ghi
  if owl_goal_dragon(b) && countlib(c) >= 2 && play_attack_defend_n(own, 1, 8, M, a, f, e, h, i, g, d, i)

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

pattern D1134 opp owl_special value=5
  ~..
  O&.
  OMX
  XXO

# --- to friends and into the open

pattern D1301 opp strategic_attack value=90
  ~&.~    ..a.
  OM.O    bMcd
  ....    .efg
  if !(owl_goal_dragon(b) && owl_goal_dragon(d)) &&
     (play_attack_defend_n(own, 1, 6, M, c, f, a, g, e, e) || play_attack_defend_n(own, 1, 6, M, c, f, a, e, g, g))

pattern D1309 own moyo value=85
  ~~~.    ~~~a
  X&M.    ..Mb
  ~~~.    ~~~c
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

pattern D1311 own moyo value=75
  X.~~    ..~~
  &M..    .Mab
  ...~    ..c~
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

pattern D1313 own moyo value=85
  &X~    ..~
  .M.    .Ma
  ~..    ~bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

pattern D1315 opp moyo value=80
  ~.~    ~a~
  &MX    .M.
  ~O~    ...
  if owl_escape_value(a) > 0

pattern D1345 own moyo value=75
  o&o~    .a.~
  ....    ....
  ~.M.    ~.Mb
  ~~..    ~~cd
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) > 0 && !play_connect_n(own, 0, 1, M, a, M)

pattern D1344 own moyo value=70
  o&o    .a.
  ...    ...
  ...    ...
  .M.    .M.
  ~~~    bcd
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) > 0 && !play_connect_n(own, 0, 1, M, a, M)

pattern D1346 own moyo value=55
  &M.    .Ma
  ~..    ~bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

pattern D1316 own safe_for_opponent value=35
  &M    .M
  XO    .a
  if !owl_goal_dragon(a)

pattern D1316b own safe_for_opponent value=90
  &M    .M
  XO    .a
  if owl_strong_dragon(a)

pattern D1320 own safe_for_opponent value=35
  &    a
  M    M
  O    b
  if !(owl_goal_dragon(a) && owl_goal_dragon(b))

pattern D1320b own safe_for_opponent value=90
  &    a
  M    M
  O    b
  if owl_strong_dragon(a) || owl_strong_dragon(b)

pattern D1356 own moyo value=90
  o&o    .a.
  ...    ...
  .M.    .M.
  ~~~    bcd
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) >= 1 && !play_connect_n(own, 0, 1, M, a, M)

pattern D1356a own cut moyo value=80
  o&o    .a.
  ...    ...
  .M.    .M.
  ~~~    bcd
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) >= 1 && play_connect_n(own, 0, 1, M, a, M)

pattern D1361b own value=65
  X.X    a.b
  &M.    .M.
  ~XX    .c.
  if !same_string(a, b) && !(countlib(a) >= 5 && countlib(b) >= 5 && countlib(c) >= 5) &&
     !play_connect_n(own, 1, 1, M, a, c)

pattern D1380 own moyo value=65
  &.~    ...
  .M.    .Ma
  ~..    .bc
  if owl_escape_value(b) + owl_escape_value(a) + owl_escape_value(c) > 3

pattern D1390 opp owl_special value=80
  ~~~.O    ...ab
  oM..~    .Mcd.
  O&..~    efg..
  ~x.~~    .....
  -----    -----
  if owl_escape_value(a) >= 1 && play_attack_defend2_n(own, 1, 5, M, g, c, d, a, f, d) &&
     play_connect_n(own, 1, 6, M, g, c, d, a, 0, e, b)

pattern D1393 own cut value=50
  O.&.    a.bc
  ~MXO    .Mde
  if (owl_escape_value(a) > 0 || owl_escape_value(e) >= 1) && play_connect_n(opp, 0, 0, a, b) &&
     play_attack_defend_n(own, 1, 2, M, c, d)

# --- threats that count only together

pattern DC01a opp weak_connect value=35 target_string=d
  ~~~    abc
  &.X    de.
  OM~    .M.
  if somewhere(own, 0, 3, a, b, c) && vital_chain(d) > 0 && !play_attack_defend_n(own, 0, 3, M, 0, e, d)

pattern DC01b opp weak_connect value=35 target_string=e
  ~~~    abc
  &.X    .de
  OM~    .M.
  if somewhere(own, 0, 3, a, b, c) && vital_chain(e) > 0 && !play_attack_defend_n(own, 0, 3, M, 0, d, e)

pattern DC02 opp weak_connect value=35 target_string=a
  OX.~    abc.
  O&..    ....
  .M..    .M..
  ----    ----
  if countlib(a) >= 3 && countlib(b) == 3 && accuratelib(c, own, 8, 0) > 2

pattern DE01a own weak_connect value=30 target_eye=a
  ~&M~    ..M.
  ....    ..a.
  xOOO    ....

pattern DE01b own weak_connect value=30 target_eye=a
  ~&M~    ..M.
  ....    .a..
  OOOo    ....

pattern DE02 own weak_connect value=30 target_eye=b
  ~&M    a.M
  O..    .b.
  ---    ---
  if somewhere(own, 0, 1, a) ||
     (somewhere(opp, 0, 1, a) ? !play_attack_defend_n(own, 0, 1, M, a) : !play_attack_defend_n(own, 0, 2, M, a, a))

pattern DE03 own weak_connect value=30 target_eye=b
  O&~    ..a
  ..M    .bM
  ---    ---
  if somewhere(own, 0, 1, a) ||
     (somewhere(opp, 0, 1, a) ? !play_attack_defend_n(own, 0, 1, M, a) : !play_attack_defend_n(own, 0, 2, M, a, a))

pattern DE04 own weak_connect value=30 target_eye=a
  xXOo~    .....
  X&.O~    ..a..
  X.OXM    ....M
  -----    -----

pattern DR01 own weak_connect value=30 target_empty=b
  .OX~    ..a.
  .&Xx    b...
  ..M.    ..M.
  ----    ----
  if owl_proper_eye(b) && !attack_code(a)

# --- out of a narrow place

pattern D1300b own moyo value=57
  ~X~~   ~X~~
  &M..   &M.a
  ~..~   ~..~
  if owl_escape_value(a) > 0

pattern D1301b own moyo value=58
  ~X~~   ~X~~
  &M..   &M.a
  ~X~~   ~X~~
  if owl_escape_value(a) > 0

pattern D1302 own moyo value=50
  &X~~   aX~~
  .M..   bM.c
  ~..~   ~..~
  ~.~~   ~d~~
  if owl_escape_value(c) + owl_escape_value(d) > 0 && play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern D1305 own moyo value=47
  &.~~   &.~~
  .M..   .M.a
  ~..~   ~..~
  ~.~.   ~b~c
  if (owl_escape_value(a) > 0 || owl_escape_value(b) > 0 || owl_escape_value(c) > 0)

pattern D1306 own moyo value=40
  &.X~   &.X~
  .M..   .M.a
  ~..~   ~..~
  ~.~~   ~b~~
  if (owl_escape_value(a) > 0 || owl_escape_value(b) > 0)

pattern D1307 own moyo value=44
  ~.X~   ~.X~
  &.M.   a.Mb
  ~...   ~..c
  if owl_escape_value(b) + owl_escape_value(c) > 0 && !play_connect_n(own, 0, 1, M, a, M)

pattern D1308 own moyo value=28
  &M..   &M.a
  if owl_escape_value(a) > 0 && accuratelib(M, own, 8, 0) > 3

pattern D1309b own moyo value=55
  ~xx~~   ~xx~~
  &.M..   &.M.a
  ~..~~   ~..~~
  ~..~~   ~..~~
  -----   -----
  if owl_escape_value(a) > 0

pattern D1310 own moyo value=42
  ~X~~   ~X~~
  &M..   &M.a
  ~..~   ~..~
  ----   ----
  if owl_escape_value(a) > 0

# --- to friends that live

pattern D1312 own strategic_attack value=64
  &.~   a.~
  .M.   .M.
  ~.O   ~.b
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1314 own strategic_attack value=65
  &M.O   aM.b
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1317 own strategic_attack value=63
  &.MO   a.Mb
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1319 own strategic_attack value=65
  &M~   aM~
  ~.O   ~.b
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1320a own strategic_attack value=64
  &.~   a.~
  ~MO   ~Mb
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1321 own strategic_attack value=62
  &.M.O   a.M.b
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1321b own strategic_attack value=61
  &.M~   a.M~
  ~..O   ~..b
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1322 own strategic_attack value=61
  &.~~   a.~~
  ~M.O   ~M.b
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1324 own strategic_attack value=62
  &~O   a~b
  .M.   .M.
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1325 own strategic_attack value=60
  &~~O   a~~b
  .M..   .M..
  ----   ----
  if (owl_strong_dragon(a) || owl_strong_dragon(b)) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1329 own strategic_attack value=60
  &~~~O   a~~~b
  ..M..   ..M..
  -----   -----
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1330 own strategic_attack value=60
  &~~~O   a~~~b
  ..M..   ..M..
  .....   .....
  -----   -----
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

# --- against the stones around

pattern D1103 own owl_special value=88
  &X   &a
  ~M   ~M
  if vital_chain(a) > 0 && countlib(a) <= 3 && does_attack(M, a)

pattern D1105 own owl_special value=85
  &XM   &aM
  if vital_chain(a) > 0 && countlib(a) <= 3 && does_attack(M, a)

pattern D1106 own owl_special value=32
  &X   &a
  XM   bM
  if countlib(a) <= 3 && countlib(b) <= 4 && !same_string(a, b)

pattern D1107 own owl_special value=32
  &X   &a
  ~M   ~M
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 2

pattern D1108 own owl_special value=27
  &XM   &aM
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 2

pattern D1109 own owl_special value=34
  &X   &a
  M~   M~
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 2

pattern D1110 own moyo value=49
  ~X.   ~a.
  &M.   &Mb
  ~X.   ~c.
  if !same_string(a, c) && play_break_through_n(own, 2, M, b, a, b, c)
