# Moves that give a group (O) room for its eyes, close that room, or divide it.
db owl_defendpat

# --- room on the side

pattern D101 own value=56
  ~....
  &..M.
  .....
  .....
  -----
  if !owl_proper_eye(M)

pattern D102 own value=49
  &....
  ...M.
  .....
  .....
  -----
  if !owl_proper_eye(M)

pattern D103 own value=34
  &..x
  ..M.
  ....
  ----
  if !owl_proper_eye(M)

pattern D105 own value=46
  ~..~
  &.Mx
  ....
  ....
  ----
  if !owl_proper_eye(M)

pattern D106 own value=42
  &..~
  ..Mx
  ....
  ....
  ----
  if !owl_proper_eye(M)

pattern D108 own value=43
  &.~
  .Mx
  ...
  ---
  if !owl_proper_eye(M)

pattern D110 own value=50
  &.X
  .M.
  ...
  ---

pattern D111 own value=85
  ~&~   ~&~
  .MX   aMX
  ...   ...
  ---   ---
  if !obvious_false_eye(a, own)

pattern D112 own value=40
  ~&X   ~&X
  .M.   aM.
  ...   ...
  ---   ---
  if !obvious_false_eye(a, own)

pattern D113 own value=56
  ~&~
  .MX
  ...
  ...
  ---

pattern D114 own value=46
  ~&X
  .M.
  ...
  ...
  ---

pattern D115 own value=47
  &X~   aX~
  .M.   bM.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern D119 own value=44
  &X.   aX.
  .M.   bM.
  ...   ...
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern D120 own value=43
  ~X~
  &M.
  ...
  ---
  if !owl_proper_eye(M)

pattern D121 own value=46
  ~X~~
  &M..
  ....
  ....
  ----

pattern D122 own value=46
  ~xx~
  &.M.
  ....
  ----
  if !owl_proper_eye(M)

pattern D123 own value=35
  ~ox
  &.M
  ...
  ---
  if !owl_proper_eye(M)

pattern D124 own value=39
  &..
  ...
  M..
  ...
  ---
  if !owl_proper_eye(M)

pattern D125 own value=49
  &.X
  ...
  .M.
  ...
  ---
  if !owl_proper_eye(M)

pattern D126 own value=36
  &...
  ....
  .M..
  ....
  ----
  if !owl_proper_eye(M)

pattern D127 own value=37
  &.x
  M..
  ...
  ---
  if !owl_proper_eye(M)

pattern D201 own value=53
  ~O~
  &MX
  ...
  ---

pattern D202 own value=49
  ~&~   ~&~
  .MX   aMX
  ~.~   ~.~
  ---   ---
  if owl_proper_eye(a)

# --- on the first line

pattern D600a own value=73
  ~&~   ~&~
  .MX   aMX
  ---   ---
  if !obvious_false_eye(a, own)

pattern D602 own value=39
  ~&X   ~&X
  .M.   aM.
  ---   ---
  if !obvious_false_eye(a, own)

pattern D603 own value=30
  ~&.X   ~&.X
  .M..   aM..
  ----   ----
  if !obvious_false_eye(a, own)

pattern D604a own value=33
  &.X   &.X
  .M.   aM.
  ---   ---
  if !obvious_false_eye(a, own) && owl_proper_eye(a)

pattern D605 own value=25
  ~&X   ~aX
  ..M   .bM
  ---   ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M) && owl_proper_eye(b)

pattern D606 own value=41
  O&o   O&o
  O.M   OaM
  ---   ---
  if !obvious_false_eye(a, own) && owl_mineye(a) < 2

pattern D607 own value=36
  o&O~   o&O~
  ..M.   .aMb
  ----   ----
  if owl_proper_eye(a) && owl_proper_eye(b) && owl_mineye(a) < 2

pattern D608 own value=32
  &.O   &.O
  .M.   aMb
  ---   ---
  if owl_proper_eye(a) && owl_proper_eye(b) && owl_mineye(a) < 2

pattern D608b own value=46
  o&M   o&M
  o.o   oao
  ---   ---
  if owl_topological_eye(a, own) == 3

pattern D609 own value=34
  &.O   &aO
  .M.   .M.
  ---   ---
  if !obvious_false_eye(a, own) && owl_mineye(a) < 2

pattern D610 own value=26
  &..   &..
  .M.   aM.
  ---   ---
  if owl_proper_eye(a) && owl_mineye(a) < 2

pattern D611 own value=21
  &...
  ..M.
  ----
  if !owl_proper_eye(M)

# --- in the corner

pattern D801 own value=57
  |....
  |...&
  |..M.
  |....
  |....
  +----
  if !owl_big_eyespace(M)

pattern D802 own value=58
  |.....
  |..M.&
  |.....
  |.....
  +-----
  if !owl_big_eyespace(M)

pattern D803 own value=53
  |~~&
  |.M.
  |...
  +---
  if owl_mineye(M) < 2

pattern D804a own value=48
  |~.~
  |.M&
  |...
  +---
  if owl_mineye(M) < 2

pattern D804b own value=45
  |~..~
  |.M.&
  |....
  +----
  if owl_mineye(M) < 2

pattern D805 own value=42
  |o&~
  |.M.
  +---
  if owl_mineye(M) < 2

pattern D805a own value=39
  |&.O
  |.M.
  +---
  if owl_mineye(M) < 2

pattern D805b own value=37
  |.o&
  |.M.
  +---
  if owl_mineye(M) < 2

pattern D806 own value=43
  |M.
  |.&
  +--
  if owl_mineye(M) < 2

# --- eyes anywhere

pattern D701 own value=44
  ~&~   ~&~
  O.O   OaO
  ~M~   ~M~
  if !obvious_false_eye(a, own) && owl_mineye(a) < 2

pattern D703 own value=35
  ~&~   ~&~
  O..   Oa.
  ~M~   ~M~
  if !obvious_false_eye(a, own) && owl_proper_eye(a) && owl_mineye(a) < 1

pattern D704 own value=49
  ~o~   ~o~
  o.o   oao
  ~&M   ~&M
  if owl_topological_eye(a, own) == 3

pattern D704b own value=42
  ~&~   ~&~
  .MX   aMX
  if owl_proper_eye(a) && owl_maxeye(a) > 0

pattern D705 own value=31
  ~&X   ~&X
  .M.   aM.
  if owl_proper_eye(a) && owl_maxeye(a) > 0

pattern D706 own value=29
  &.O   &aO
  .M.   .M.
  if owl_proper_eye(a) && owl_mineye(a) < 2

pattern D707 own value=28
  &.~   &.~
  .M.   aM.
  o.~   o.~
  if owl_proper_eye(a) && !owl_proper_eye(M)

pattern D708 own value=23
  &
  M
  if owl_big_eyespace(M) && owl_mineye(M) < 2 && accuratelib(M, own, 8, 0) > 2 && owl_proper_eye(M)

# --- keeping the group together

pattern D502 own safe_for_opponent value=51
  ~&~   ~a~
  XM.   XM.
  ~O~   ~b~
  if !same_string(a, b) && owl_goal_dragon(a) && owl_goal_dragon(b)

pattern D503 own safe_for_opponent value=97
  ~&~   ~a~
  XMX   XMX
  ~O~   ~b~
  if !same_string(a, b)

pattern D504 own safe_for_opponent value=33
  &M   aM
  XO   Xb
  if !same_string(a, b) && owl_goal_dragon(a) && owl_goal_dragon(b) && !play_attack_defend_n(opp, 1, 1, M, M)

pattern D505 own value=36
  X&.   Xa.
  O.M   bcM
  ~..   ~..
  if !same_string(a, b) && safe_move(c, opp) && defend_against(M, own, c)

pattern D506 own value=97
  &   a
  M   M
  if countlib(a) == 1 && countstones(a) > 1 && owl_goal_dragon(a) && does_defend(M, a)

pattern D507 own value=52
  &   a
  M   M
  if countlib(a) == 2 && owl_goal_dragon(a) && accuratelib(M, own, 8, 0) > 2 && attack_code(a) && does_defend(M, a)

pattern D508 own value=18
  &   a
  M   M
  if countlib(a) == 1 && owl_goal_dragon(a) && accuratelib(M, own, 8, 0) > 2
