# Moves that join a group (O) to other stones, or round it off. "strategic_attack" brings the stones of the pattern into
# the group.
db owl_defendpat

pattern D1301 opp strategic_attack value=90
  ~&.~    ..a.
  OM.O    bMcd
  ....    .efg
  if !(owl_goal_dragon(b) && owl_goal_dragon(d)) && (play_attack_defend_n(own, 1, 6, M, c, f, a, g, e, e) ||
     play_attack_defend_n(own, 1, 6, M, c, f, a, e, g, g))

# The middle of a far diagonal
pattern D1312 own moyo strategic_attack value=70 symmetries=8
  &.~    a.~
  .M.    .M.
  ~.O    ~.b
  if owl_strong_dragon(b) && !owl_goal_dragon(b)

# Into a two-space gap
pattern D1314 own moyo strategic_attack value=64 symmetries=8
  &M.O    aM.b
  if (owl_strong_dragon(a) || owl_strong_dragon(b)) && !play_connect_n(own, 0, 1, M, a, b)

pattern D1316 own safe_for_opponent value=35
  &M    .M
  XO    .a
  if !owl_goal_dragon(a)

pattern D1316b own safe_for_opponent value=90
  &M    .M
  XO    .a
  if owl_strong_dragon(a)

# Blocks with a tiger's mouth
pattern D1319 opp value=35
  ~O~
  .M&
  O.~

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

# Joins a stone that is short of liberties
pattern D1323 own safe_for_opponent strategic_attack value=45
  &    a
  M    M
  O    b
  if owl_goal_dragon(a) != owl_goal_dragon(b) && (countlib(a) <= 2 || countlib(b) <= 2)

# Connects before the opponent pushes through
pattern D1326 opp safe_for_opponent strategic_attack value=95
  ~O~    ~a~
  &MX    &MX
  ~O~    ~b~
  if !same_string(a, b) && (owl_goal_dragon(a) || owl_goal_dragon(b))

# Jumps ahead on the third line
pattern D1329 opp value=45
  ~&~~
  O.M.
  ....
  ....
  ----

# Answers a peep on the way out
pattern D1335 opp safe_for_opponent moyo strategic_attack value=80
  ~O~    ~a~
  &Mx    &Mx
  ~O~    ~b~
  if owl_goal_dragon(a) != owl_goal_dragon(b) && (owl_escape_value(a) > 0 || owl_escape_value(b) > 0)

# Fills a jump towards the open
pattern D1339 own safe_for_opponent moyo strategic_attack value=70
  &    a
  M    M
  O    b
  if owl_goal_dragon(a) && owl_escape_value(b) > 1

# Jumps from two stones that are pressed
pattern D1342 opp value=45
  OO~
  ..&
  .M.
  o.~

# Closes a room beside a jump
pattern D1353 own value=35
  &.O
  ...
  .Mx

# Jumps with a stone at its back
pattern D1359 opp value=55
  o.&~    a.&~
  O.M.    O.Mb
  o...    c...
  if owl_escape_value(b) > 0 && somewhere(own, 0, 2, a, c) && accuratelib(M, own, 8, 0) > 2

# A knight's move with support
pattern D1360 own value=45
  oo~~    ab~~
  &...    &...
  ..M.    ..M.
  ~..~    ~cd~
  if owl_escape_value(c) + owl_escape_value(d) > 0 && somewhere(own, 0, 2, a, b)

# Extends two spaces where nothing presses
pattern D1361a own value=45
  ~xx~    ~ab~
  &..M    &..M
  ....    ....
  ....    ...c
  ----    ----
  if owl_escape_value(c) > 0 && !somewhere(opp, 0, 2, a, b)

pattern D1361b own value=65
  X.X    a.b
  &M.    .M.
  ~XX    .c.
  if !same_string(a, b) && !(countlib(a) >= 5 && countlib(b) >= 5 && countlib(c) >= 5) &&
     !play_connect_n(own, 1, 1, M, a, c)

# Attaches to widen a jump
pattern D1362 opp value=35
  O.&
  ..M
  O..

# Stands at the side of a cutting point
pattern D1363 opp value=45
  X&O
  O.M
  ...

# Rounds off a room
pattern D1364 own value=35
  &..
  ..M
  O.x
  oo~

# Blocks and joins
pattern D1365 opp value=55
  ~&O
  OM.
  ...

# Joins a stone that is nearer to the open
pattern D1366 opp safe_for_opponent moyo strategic_attack value=75
  OM    aM
  &O    &b
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

# Builds on a diagonal
pattern D1367 opp value=35
  ~O.~
  O..&
  ..M.
  ~..~

# Secures a knight's move on the way out
pattern D1368 opp safe_for_opponent moyo strategic_attack value=75
  O&    a&
  M.    M.
  .O    .b
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

# Passes under a stone
pattern D1370 opp safe_for_opponent moyo strategic_attack value=66
  O&O    a&b
  .M.    .M.
  ---    ---
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

# Pushes towards a stone outside
pattern D1371 opp safe_for_opponent moyo strategic_attack value=66
  ~&~    ~&~
  OM.    aM.
  ~.O    ~.b
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

# The middle of a three-space gap
pattern D1372 own moyo strategic_attack value=62 symmetries=8
  &.M.O    a.M.b
  if owl_escape_value(b) > 0 && !play_connect_n(own, 0, 1, M, a, b)

# The bridge on the first line
pattern D1373 own moyo strategic_attack value=65
  &~~~O    a~~~b
  ..M..    ..M..
  -----    -----
  if owl_strong_dragon(a) || owl_strong_dragon(b)

# A jump that meets a stone diagonally
pattern D1374 own moyo strategic_attack value=65
  &.M~    a.M~
  ~..O    ~..b
  if owl_escape_value(b) > 0 && !play_connect_n(own, 0, 1, M, a, b)

# Under the stones between, on the first line
pattern D1375 own moyo strategic_attack value=60
  &~~O    a~~b
  .M..    .M..
  ----    ----
  if (owl_escape_value(a) > 0 || owl_escape_value(b) > 0) && !play_connect_n(own, 0, 1, M, a, b)

# The waist of a knight's move
pattern D1376 own moyo strategic_attack value=70
  &Mo    aMo
  ~.O    ~.b
  if owl_strong_dragon(a) || owl_strong_dragon(b)

# Round the stone between
pattern D1377 own moyo strategic_attack value=65
  &~O    a~b
  .M.    .M.
  if owl_strong_dragon(b) && !play_connect_n(own, 0, 1, M, a, b)

# The bridge on the second line
pattern D1378 opp owl_special moyo strategic_attack value=65
  O.&.O    a.&.b
  ..M..    ..M..
  .....    .....
  -----    -----
  if owl_strong_dragon(a) || owl_strong_dragon(b)

# Saves a stone that would be cut off
pattern D1379 opp safe_for_opponent strategic_attack value=75
  OM    aM
  &O    &b
  if owl_goal_dragon(a) && !owl_goal_dragon(b) && countlib(b) <= 3 && !play_attack_defend_n(opp, 1, 1, M, M)

# Joins a knight's move
pattern D1381 own strategic_attack value=60
  &M.    aMc
  ..O    deb
  if !(owl_goal_dragon(a) && owl_goal_dragon(b)) && play_attack_defend2_n(own, 0, 3, M, c, e, a, b)

# A hane that joins two stones
pattern D1382 opp strategic_attack value=65 symmetries=8
  O&O    a&b
  .M.    cMd
  if !(owl_goal_dragon(a) && owl_goal_dragon(b)) && play_attack_defend2_n(own, 0, 2, M, c, M, b) &&
     play_attack_defend2_n(own, 0, 2, M, d, M, a)

# A tiger's mouth on the edge
pattern D1383 own strategic_attack value=55 symmetries=8
  &.O    acb
  .M.    .M.
  ---    ---
  if !(owl_goal_dragon(a) && owl_goal_dragon(b)) && play_attack_defend_n(own, 1, 2, M, c, c)

# A bamboo joint
pattern D1384 own strategic_attack value=70
  OO    ac
  ..    d.
  &M    bM
  if !(owl_goal_dragon(a) && owl_goal_dragon(b)) && safe_move(d, opp) && play_attack_defend2_n(own, 0, 1, M, a, b)

# Reaches a stone on the first line
pattern D1385 opp strategic_attack value=55
  O&~    a&~
  .M.    cMd
  ..O    ..b
  ---    ---
  if !(owl_goal_dragon(a) && owl_goal_dragon(b)) && play_attack_defend2_n(own, 0, 2, M, c, a, b)

# Captures the stone that separates
pattern D1386a opp strategic_attack value=65 symmetries=8
  O&O    abc
  ~M~    ~M~
  if !(owl_goal_dragon(a) && owl_goal_dragon(c)) && attack_code(b) && !play_attack_defend_n(own, 0, 1, M, b)

# Covers two strings at once
pattern D1386b opp safe_for_opponent value=75
  O.    ab
  &M    &M
  O.    cd
  if owl_goal_dragon(a) && owl_goal_dragon(c) && !play_attack_defend2_n(opp, 0, 1, b, a, c)

# Cuts two strings that are short of liberties
pattern D1388 opp cut value=45 symmetries=8
  O&    ca
  XM    bM
  if owl_escape_value(c) < 0 && countlib(a) <= 3 && countlib(b) <= 4 && play_attack_defend2_n(own, 1, 1, M, a, b)

# Presses two stones at once
pattern D1389 opp cut value=35
  OX~    Oa~
  ~.M    ~.M
  ~~&    ~~b
  if vital_chain(a) > 1 && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern D1390 opp owl_special value=80
  ~~~.O    ...ab
  oM..~    .Mcd.
  O&..~    efg..
  ~x.~~    .....
  -----    -----
  if owl_escape_value(a) >= 1 && play_attack_defend2_n(own, 1, 5, M, g, c, d, a, f, d) &&
     play_connect_n(own, 1, 6, M, g, c, d, a, 0, e, b)

# Captures a wedging stone
pattern D1391 opp cut value=45 symmetries=8
  O~    a~
  &M    bM
  O~    c~
  if owl_goal_dragon(a) && !owl_goal_dragon(c) && defence_code(b) && !play_attack_defend_n(own, 0, 1, M, b)

# An atari that leaves no good answer
pattern D1392 opp owl_special value=45
  XOo    aOo
  .&M    .bM
  x.~    c.~
  if somewhere(opp, 0, 1, c) && countlib(b) == 2 && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern D1393 own cut value=50
  O.&.    a.bc
  ~MXO    .Mde
  if (owl_escape_value(a) > 0 || owl_escape_value(e) >= 1) && play_connect_n(opp, 0, 0, a, b) &&
     play_attack_defend_n(own, 1, 2, M, c, d)

# Captures a stone before it becomes a nuisance
pattern D1394 opp no_safety_check owl_special value=35
  O&x    Oac
  XM.    bM.
  ---    ---
  if somewhere(opp, 0, 1, c) && countlib(b) == 1 && !defence_code(b)

# Hane for room, where there is no way out
pattern D1395 opp value=45
  O&~    a&~
  .M.    .Mb
  oo~    oo~
  if owl_escape_value(b) == 0 && countlib(a) > 2
