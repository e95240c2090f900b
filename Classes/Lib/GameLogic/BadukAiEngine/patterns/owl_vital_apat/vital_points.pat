# Moves of an attacker (O) that spoil an eye of a group (X), or keep it from making one. The search looks at what
# happens at the 7, or at the move where there is none.
db owl_vital_apat

pattern VA1 opp value=75
  X.X~    XaX~
  .&.x    b&.x
  XMX~    XMc~
  ~O~~    ~d~~
  if countlib(d) > 2 && owl_topological_eye(b, opp) == 2 && owl_topological_eye(a, opp) == 2 &&
     play_attack_defend_n(own, 1, 1, M, c)

# Cuts inside, and one of the strings falls
pattern VA2 opp value=75
  &O    aO
  MX    Mb
  .x    .x
  if countlib(a) <= 2 && countlib(b) <= 3 && !play_attack_defend2_n(own, 0, 1, M, a, b)

pattern VA3 opp value=45
  ~~~XX|
  O~xXO|
  MX&.O|
  .....|
  -----+

# Throws in on the edge
pattern VA6 opp no_safety_check value=45
  x&O    a&O
  xMX    bMX
  ---    ---
  if somewhere(opp, 0, 2, a, b) && owl_eyespace(M)

pattern VA9 opp no_safety_check value=45
  &    a
  M    M
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 1 && owl_big_eyespace(M) && (owl_eye_size(M) <= 8 ||
     !play_attack_defend_n(own, 1, 1, M, M))

pattern VA9b own no_safety_check value=45 symmetries=4
  &X    &X
  XM    aM
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 1 && owl_big_eyespace(M) && !owl_goal_dragon(a) &&
     (owl_eye_size(M) <= 8 || !play_attack_defend_n(own, 1, 1, M, M))

pattern VA10 opp no_safety_check value=35
  &    a
  M    M
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) == 1 && owl_big_eyespace(M) &&
     play_attack_defend_n(own, 1, 1, M, M) != WIN

pattern VA11 own no_safety_check value=65
  ~XX~~~    ~XX~~~
  XO&XXx    Xa&XXx
  7OXM.x    7OXM.x
  ------    ------
  if attack_code(a) && !defence_code(a)

pattern VA13 opp no_safety_check value=85
  ~XX|    ~Xa|
  X&M|    X&M|
  XOX|    XOX|
  O7O|    ObO|
  ---+    ---+
  if countlib(a) <= 3 && play_attack_defend_n(own, 1, 1, b, b)

pattern VA17 own no_safety_check value=35
  .7x    .ax
  X&X    X&X
  .MX    .MX
  XXO    XXO
  oOo    oOo
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Adds to a stone inside
pattern VA20 own no_safety_check value=45
  X&X    XaX
  .M.    .M.
  if countlib(a) <= 2 && owl_big_eyespace(M) && accuratelib(M, own, 8, 0) > 1

# Takes a liberty from inside
pattern VA24 opp no_safety_check value=35
  x&x    xax
  .M.    .M.
  ---    ---
  if countlib(a) == 3 && owl_big_eyespace(M) && accuratelib(M, own, 8, 0) > 1

pattern VA27 opp no_safety_check value=45
  X&~~    X&~~
  .MxX    .MaX
  OXOx    OXOb
  ----    ----
  if somewhere(opp, 0, 2, a, b)

pattern VA31 opp no_safety_check value=45
  &xx~    &xx~
  ..XO    ..XO
  M...    Mba.
  ----    ----
  if !play_attack_defend_n(own, 1, 3, a, 0, b, a)

pattern VA44 opp no_safety_check value=57
  o&    ab
  Mo    Mc
  oX    de
  if owl_proper_eye(M) && owl_proper_eye(a) && owl_proper_eye(c) && owl_proper_eye(d) &&
     (play_attack_defend_n(own, 1, 2, M, a, e) || play_attack_defend_n(own, 1, 2, M, d, b))

pattern VA47a own value=95
  &M    aM
  XO    Xb
  if vital_chain(a) && vital_chain(b) && !is_ko_point(M) && !play_attack_defend2_n(opp, 0, 1, M, a, b)

pattern VA47b own value=65
  &M    aM
  XO    Xb
  if vital_chain(a) && vital_chain(b) && is_ko_point(M) && !play_attack_defend2_n(opp, 0, 1, M, a, b)

pattern VA54 opp no_safety_check value=45
  X.X    XaX
  M&O    MbO
  if countlib(b) == 2 && accuratelib(M, own, 8, 0) > 1 && owl_proper_eye(M) && owl_maxeye(a)

pattern VA55 opp no_safety_check value=45
  ~X~    ~X~
  X.X    X.X
  .&O    a&O
  M.~    Mb~
  ---    ---
  if accuratelib(b, opp, 8, 0) == 3 && play_lib_n(own, 3, M, b, a, a) > 1

pattern VA56 opp value=45
  xXOo    xXOo
  X.&O    Xa&O
  OX.M    OX.M
  ----    ----
  if owl_mineye(a) == 1

pattern VA58 opp no_safety_check value=35
  X..x    X..x
  O&M.    abM.
  ~X..    ~X..
  ----    ----
  if countlib(b) == 3 && is_proper_eye_space(M) && owl_mineye(M) && owl_maxeye(M) > 1 && !attack_code(a)
