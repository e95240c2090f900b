# Eyes of a group (O) anywhere and in the corner, the strings that hold it together, and ko.
db owl_defendpat

# Hane, where the cutting stone would be lost
pattern D300 own moyo value=65
  &X~    &X~
  .M.    aMb
  ~..    ~..
  if owl_escape_value(b) > 0 && play_attack_defend_n(own, 1, 2, M, a, a)

# Stretches, with a turn in reserve
pattern D301 opp moyo value=60
  &.~    &a~
  OM.    OMb
  X.~    X.~
  if owl_escape_value(b) > 0 && safe_move(a, own)

# An atari in a crosscut that wins one of the stones
pattern D304 opp owl_special value=70
  XO    aO
  O&    Ob
  ~M    ~M
  if !play_attack_defend2_n(own, 0, 1, M, a, b)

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

# The corner point, under the 2-2 stone
pattern D400 own value=30
  |oo~    |ab~
  |.&.    |.&.
  |M..    |M..
  +---    +---
  if somewhere(own, 0, 2, a, b)

# Makes an eye of the point between two stones
pattern D700 own value=35
  &.O
  .M.

# Takes the diagonal that decides a half eye
pattern D701 own value=45
  oO~    aO~
  O.o    Oco
  o&M    b&M
  if owl_topological_eye(c, own) == 3 && somewhere(own, 0, 2, a, b)

pattern D702 own safe_for_opponent value=70
  ~&.    ..a
  XMO    .M.
  ~O.    ..b
  if owl_topological_eye(a, own) == 2 && (owl_topological_eye(b, own) == 2 || owl_topological_eye(b, own) == 3)

pattern D711 own value=25
  &~    ..
  XM    aM
  if countlib(a) == 1 && countstones(a) == 4 && bent_four_helper(a)

pattern D712 own value=25 symmetries=8
  &XM    &aM
  if countlib(a) == 1 && countstones(a) == 4 && bent_four_helper(a)

# Closes an eye
pattern D713 own value=45
  ~&~    ~&~
  O.O    OaO
  ~M~    ~M~
  if !obvious_false_eye(a, own) && owl_eyespace(a)

# Gains liberties inside, before an atari costs an eye
pattern D715 own value=35
  &    a
  M    M
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 2 && owl_big_eyespace(M)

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

# Takes the 3-3 point under the 4-4 stone
pattern D800 own value=55
  |....
  |...&
  |..M.
  |....
  |....
  +----

# Jumps into the corner
pattern D801 own value=55
  |.....
  |..M.&
  |.....
  |.....
  +-----

# The 2-2 point under the 3-3 stone
pattern D802 own value=35 symmetries=8
  |..&
  |.M.
  |...
  +---

# Jumps to the 2-2 point
pattern D803 own value=45
  |....
  |.M.&
  |....
  +----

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

pattern D1000 own value=60
  &M    aM
  XO    bc
  if !same_string(a, c) && countstones(a) >= 2 && countstones(c) >= 2 && safe_move(M, opp) &&
     !play_attack_defend_n(opp, 1, 1, M, b)

# Connects where a cut would stand
pattern D1000a own safe_for_opponent value=90
  ~&~    ~a~
  XMx    XMx
  ~O~    ~b~
  if !same_string(a, b) && countstones(a) + countstones(b) > 3 && !play_attack_defend_n(opp, 1, 1, M, M)

# Joins a stone in danger by its knight's move
pattern D1001 own safe_for_opponent value=70
  &~    a~
  M.    M.
  ~O    ~b
  if !same_string(a, b) && attack_code(a) && play_attack_defend2_n(own, 0, 1, M, a, b)

# Covers a cutting point with a tiger's mouth
pattern D1002 own value=64
  X&.    Xa.
  O.M    bcM
  ~..    ~..
  if countlib(a) <= 3 && attack_code(a) && !play_attack_defend2_n(opp, 0, 1, c, a, b)

# Descends for a liberty
pattern D1003 own value=35
  o&    ba
  .M    .M
  --    --
  if countlib(a) == 2 && somewhere(own, 0, 1, b) && accuratelib(M, own, 8, 0) > 2 && attack_code(a)

# Captures on the edge, and threatens more
pattern D1004 opp safe_for_opponent value=35
  O&    Oa
  XM    bM
  --    --
  if countlib(b) == 1 && is_legal(M, opp) && does_attack(M, a)

# Saves a large string from atari
pattern D1006 own safe_for_opponent value=94
  &    a
  M    M
  if countlib(a) == 1 && countstones(a) > 2 && !play_attack_defend_n(own, 1, 1, M, a)

# Runs from an atari towards the open
pattern D1006b own safe_for_opponent moyo value=80
  &    a
  M    M
  .    b
  if countlib(a) == 1 && owl_escape_value(b) > 0

pattern D1007 opp strategic_attack value=90
  O&O    abc
  .M.    .M.
  ---    ---
  if countlib(b) == 2 && countlib(a) >= 2 && countlib(c) >= 2 && !attack_code(b) && !play_connect_n(own, 0, 1, M, a, c)

# Separates two stones on the edge
pattern D1201a opp value=55
  oX    ab
  M.    M.
  &~    c~
  --    --
  if somewhere(own, 0, 1, a) && defence_code(b) && !play_attack_defend2_n(own, 0, 1, M, b, c)

# Captures a stone, which leaves an eye
pattern D1205 own value=65
  &XO    &aO
  ~M~    ~M~
  if countlib(a) == 1 && countstones(a) <= 2 && !obvious_false_eye(a, own)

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
