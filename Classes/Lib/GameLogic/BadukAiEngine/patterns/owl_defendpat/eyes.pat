# Moves that may give a group (O) its eyes. The values say which are tried first. With "no_safety_check" the stone may be a
# sacrifice.
db owl_defendpat

# --- on the edge

pattern D1 own value=75
  ~...    ....
  ~&..    ..ab
  ~O.M    ..cM
  ~~X.    ....
  ----    ----
  if play_attack_defend_n(own, 1, 4, M, c, a, b, b)

pattern D104 own value=75
  ~~MO    ..M.
  X&..    .a..
  ....    ....
  ----    ----
  if attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

pattern D116 own value=50
  X&.|    .a.|
  M..|    M..|
  O..|    ...|
  if countlib(a) > 3

pattern D204 own value=60
  ~~~~    .a..
  ~&.~    ....
  XMx~    .M..
  ~..~    ....
  ----    ----
  if !somewhere(opp, 0, 1, a) || !defence_code(a)

pattern D213 own value=80
  ~&..    ..a.
  ~...    .bc.
  X.M.    ..M.
  ----    ----
  if play_attack_defend2_n(own, 1, 4, M, b, c, a, b, a)

pattern D226 opp moyo value=45
  ~&O.    ..a.
  o.M.    ..M.
  OoX.    b...
  ~~~~    ....
  ----    ----
  if owl_goal_dragon(a) && owl_escape_value(b) > 0

pattern D229 opp value=76
  oo~     ..a
  oM.     .M.
  O&.     ...
  XO.     ...
  ---     ---
  if owl_eyespace(a)

pattern D232 own value=45
  ~~O~~    .....
  X&.OM    ..a.M
  ..O.X    bc.de
  -----    -----
  if countlib(e) >= 3 && owl_topological_eye(a, own) <= 2 && !play_attack_defend_n(opp, 1, 3, b, c, d, b)

pattern D234 opp value=35
  ~~.x~    .....
  ..M&~    abMc.
  ~~.Oo    .....
  -----    -----
  if play_connect_n(own, 0, 2, M, b, b, c) && play_connect_n(own, 0, 2, M, a, a, c)

pattern D503b own no_safety_check value=45
  |o.O    |.a.
  |~M&    |.M.
  |..O    |b..
  |.OX    |c..
  if owl_proper_eye(a) && play_attack_defend_n(own, 1, 3, M, c, b, c)

pattern D604 own value=35
  o&OX    ...a
  ~.Mx    .bM.
  ----    ----
  if (!obvious_false_eye(b, own) || play_attack_defend_n(own, 1, 1, M, a)) && !play_attack_defend_n(opp, 1, 1, M, a)

pattern D616 own value=25
  o.OM
  X&.O
  ~XOo
  ----
  if accuratelib(M, opp, 8, 0) > 1

# --- eyes

pattern D702 own safe_for_opponent value=70
  ~&.    ..a
  XMO    .M.
  ~O.    ..b
  if owl_topological_eye(a, own) == 2 && (owl_topological_eye(b, own) == 2 || owl_topological_eye(b, own) == 3)

pattern D711 own value=25
  &~    ..
  XM    aM
  if countlib(a) == 1 && countstones(a) == 4 && bent_four_helper(a)

pattern D715c own value=60
  .&X    .a.
  X.O    b..
  MOo    M..
  if countlib(a) == 2 && countlib(b) == 3 && owl_big_eyespace(M)

pattern D716 own value=60
  ~&~    ...
  M.o    M..
  O.O    .a.
  Oo~    ...
  if owl_maxeye(a) == 1

# --- in the corner

pattern D804 own value=25
  O&O|    ...|
  .M.|    aM.|
  ---+    ---+
  if !obvious_false_eye(a, own)

pattern D818b own no_safety_check value=76
  |O~~    |a..
  |.&O    |...
  |.XM    |..M
  +---    +---
  if countlib(a) == 2

pattern D844 own value=40
  |.&O    |a..
  |.M.    |.Mb
  +---    +---
  if owl_proper_eye(b) && owl_proper_eye(a) && owl_big_eyespace(b)

# --- captures on the edge, connections under stones

pattern D905 opp value=86
  M&OX    Ma..
  ....    ....
  ----    ----
  if does_attack(M, a)

pattern D910b opp value=75
  o~~|    ...|
  .M.|    aM.|
  O&.|    ...|
  ...|    .b.|
  X..|    ...|
  if play_attack_defend_n(opp, 1, 3, b, M, a, a)

pattern D911 opp value=70
  oo~~~    .a...
  oooo~    bcd..
  ~M...    .M...
  ~.&..    .....
  -----    -----
  if somewhere(own, 0, 4, b, a, c, d)

pattern D1000 own value=60
  &M    aM
  XO    bc
  if !same_string(a, c) && countstones(a) >= 2 && countstones(c) >= 2 && safe_move(M, opp) &&
     !play_attack_defend_n(opp, 1, 1, M, b)

pattern D1007 opp strategic_attack value=90
  O&O    abc
  .M.    .M.
  ---    ---
  if countlib(b) == 2 && countlib(a) >= 2 && countlib(c) >= 2 && !attack_code(b) && !play_connect_n(own, 0, 1, M, a, c)

# --- ko

pattern D1402 own no_safety_check value=45
  .&X~    a...
  OXMX    ..M.
  ----    ----
  if owl_topological_eye(a, own) == (is_legal(M, own) ? 3 : 2)

pattern D1415 opp value=35
  &~    a.
  MO    M.
  if countlib(a) == 1 && finish_ko_helper(a)

pattern D1416 opp value=35
  &    a
  M    M
  O    .
  if countlib(a) == 1 && finish_ko_helper(a)

pattern D1417 opp value=35
  &~    a.
  MO    M.
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) >= 2 && squeeze_ko_helper(a)

pattern D1418 opp value=35
  &    a
  M    M
  O    .
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) >= 2 && squeeze_ko_helper(a)
