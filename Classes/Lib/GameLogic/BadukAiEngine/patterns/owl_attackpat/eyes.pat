# Moves against the eyes of a group (X). With "no_safety_check" the stone may be a sacrifice.
db owl_attackpat

pattern A502 own connect safe_for_opponent value=45
  ~&X|    ~aX|
  XM.|    XM.|
  oXX|    oXX|
  if attack_code(a)

pattern A503b own no_safety_check value=32
  ~X~
  &M.
  ---
  if accuratelib(M, own, 8, 0) > 1

pattern A509 opp value=80
  x&X|    x&a|
  .M.|    .Mb|
  xXO|    xXO|
  if countlib(a) <= 3 && accuratelib(b, opp, 8, 0) <= 2 && play_attack_defend_n(own, 1, 2, M, b, b)

pattern A513 opp value=45
  ~~~   ~a~
  &..   &b.
  OM.   OM.
  ---   ---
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

# Descends, to threaten the hane
pattern A601 opp value=45
  x&O    a&O
  ..M    b.M
  ---    ---
  if somewhere(opp, 0, 1, a) && owl_maxeye(b)

pattern A602 opp value=70
  O&.|    a&.|
  .M.|    .M.|
  ---+    ---+
  if !attack_code(a)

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

pattern A607d opp no_safety_check value=36
  o&XO    a&Xb
  o.M.    cdM.
  ----    ----
  if !owl_maxeye(d) && ((somewhere(own, 0, 1, c) && owl_lunch(c)) || (somewhere(own, 0, 1, a) && owl_lunch(a))) &&
     !play_attack_defend_n(own, 1, 1, M, b) && !obvious_false_eye(d, opp)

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

# A placement on the first line
pattern A615 opp no_safety_check value=35
  x&x    x&x
  .M.    aMb
  ---    ---
  if owl_eyespace(a) && owl_eyespace(b) && !obvious_false_eye(a, opp) && !obvious_false_eye(b, opp)

pattern A618 own value=75
  OXM    aXM
  X&.    X&b
  XXX    XXX
  ---    ---
  if play_attack_defend2_n(own, 0, 2, M, b, a, M)

pattern A621 own no_safety_check value=10
  &X    &a
  ~M    ~M
  --    --
  if countlib(a) <= 2 && owl_eyespace(M)

pattern A622 opp value=35
  x&.O    a&bO
  X.Mo    X.Mo
  ----    ----
  if play_attack_defend_n(opp, 1, 2, M, b, b) && (somewhere(opp, 0, 1, a) || !safe_move(a, own))

pattern A626 opp no_safety_check value=75
  xX&~    xX&~
  X..O    X..O
  ..M.    a.M.
  ----    ----
  if owl_proper_eye(a)

pattern A701 opp value=79
  .Oo    .Oo
  M&O    M&O
  ..X    ..a
  xX~    xX~
  if countlib(a) > 1

pattern A702 opp value=80
  oO~    oO~
  M&O    M&O
  ..X    ..a
  xXx    xXx
  if countlib(a) > 1

pattern A706 opp connect value=70
  ~&~    ~&~
  M.X    MaX
  ~X.    ~Xb
  if owl_topological_eye(a, opp) <= 2 && owl_topological_eye(b, opp) == 2

pattern A707 opp connect value=70
  ~&.    ~&a
  OMX    OMX
  ~X.    ~Xb
  if owl_topological_eye(a, opp) == 2 && (owl_topological_eye(b, opp) == 2 || owl_topological_eye(b, opp) == 3)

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

pattern A718 opp connect value=50
  O&~
  X.M
  ~X~
  if 1

pattern A719 opp no_safety_check value=50
  ~&XO    ~&Xa
  X.MX    XbMX
  ~XX.    ~XXc
  if owl_mineye(M) == 1 && accuratelib(c, opp, 8, 0) == 2 && !play_attack_defend_n(own, 1, 1, M, a) &&
     !play_attack_defend_n(own, 1, 3, M, b, c, c)

pattern A719b opp no_safety_check value=50
  ~X&O    ~X&a
  X.MX    XbMX
  ~XX.    ~XXc
  ----    ----
  if accuratelib(c, opp, 8, 0) == 2 && !play_attack_defend_n(own, 1, 1, M, a) &&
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

pattern A801 opp safe_for_opponent value=80
  xX&O
  X.M.
  xxx.
  ----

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

pattern A811 opp no_safety_check value=65
  &.    &a
  .M    bM
  Xx    cx
  if countlib(c) <= 3 && owl_proper_eye(a) && owl_proper_eye(b)

pattern A813 opp connect no_safety_check value=85
  XM.    XM.
  O&O    a&b
  .X.    cXd
  ---    ---
  if (!attack_code(a) && accuratelib(d, own, 8, 0) > 2) || (!attack_code(b) && accuratelib(c, own, 8, 0) > 2)

pattern A814 opp no_safety_check value=35
  &M.    aM.
  x..    xb.
  ---    ---
  if countlib(a) == 3 && owl_big_eyespace(M) && accuratelib(M, own, 8, 0) > 2 && accuratelib(b, own, 8, 0) > 1
