# Moves that keep a group (X) from running into the open, or from reaching its friends. "connect" tells the search which
# strings of the group the move may cut apart.
db owl_attackpat

# --- towards the open

pattern A402 opp value=70
  ~..    ~..
  &..    &..
  OM.    aM.
  if countlib(a) <= 2 || accuratelib(M, opp, 8, 0) > 2

pattern A403 own value=55
  O&.    Oab
  X..    Xcd
  X.M    XeM
  if play_attack_defend2_n(own, 0, 4, M, c, d, b, a, d) && play_attack_defend2_n(own, 0, 4, M, d, c, e, M, a)

pattern A403b own value=75
  O&.~    Oab~
  X..~    Xcd~
  X.M~    XeMf
  if owl_escape_value(f) >= 1 && play_attack_defend2_n(own, 0, 4, M, c, d, b, a, d) &&
     play_attack_defend2_n(own, 0, 4, M, d, c, e, M, a)

pattern A406b own value=80
  ~oo~    ~oab
  x.&~    x.&c
  x.MX    d.MX
  x...    x...
  if owl_escape_value(d) >= 1 && (!somewhere(opp, 0, 2, c, b) || somewhere(own, 0, 2, c, a) ||
     (somewhere(own, 0, 1, b) && !safe_move(a, opp)))

pattern A407 opp value=45
  ...~    ...a
  .&M~    .&Mb
  X.O~    X.Oc
  if !somewhere(own, 0, 1, c) || !somewhere(own, 0, 1, b) || somewhere(opp, 0, 1, a)

pattern A410 opp cut value=90
  xxx    xax
  .M.    .M.
  O&O    O&O
  ~X~    ~X~
  if owl_escape_value(a) > 0

pattern A415 opp connect value=80
  .&O    .&a
  .M.    .Mb
  o.X    o.c
  if owl_escape_value(c) >= 1 && play_attack_defend2_n(own, 0, 2, M, b, M, a)

pattern A420 opp value=75
  ~X.o    ~X.o
  O&.O    a&bO
  .OM.    cdM.
  xxxx    xexx
  if owl_escape_value(e) >= 1 && !play_attack_defend2_n(opp, 0, 3, M, b, c, a, d)

pattern A422 own value=85
  ~&o~    ~&o~
  XM.X    aM.b
  ~xo~    ~xo~
  if !owl_goal_dragon(b) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A422a own value=85
  ~&o~    ~&o~
  XM.X    aM.b
  ~xo~    ~xo~
  if !owl_goal_dragon(a) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A426 opp value=80
  ~~~~    ~ab~
  M..O    M..O
  ..&~    cde~
  .O~~    fg~~
  if countlib(g) == 3 && countlib(e) > 2 && (owl_escape_value(a) > 0 || owl_escape_value(b) > 0 ||
     owl_escape_value(c) > 0) && play_attack_defend_n(own, 0, 4, M, d, c, f, g)

pattern A427 opp value=60
  ~~.O    ~~.a
  ~M&X    bMcX
  ~~.O    ~~.d
  if owl_escape_value(b) > 0 && countlib(c) == 3 && !play_attack_defend2_n(own, 1, 1, M, a, d)

# --- blocking the way to other groups

pattern A1001 opp connect safe_for_opponent value=80
  &O    ab
  MX    Mc
  if !same_string(a, c) && (owl_escape_value(a) >= 1 || owl_escape_value(c) >= 1) &&
     !play_attack_defend2_n(own, 1, 1, M, M, b)

pattern A1001b opp connect safe_for_opponent value=50
  &O    ab
  MX    Mc
  if !same_string(a, c) && !play_attack_defend2_n(own, 1, 1, M, M, b)

pattern A1002 opp connect value=75
  &O    &a
  .X    bX
  M~    M~
  if !safe_move(b, own) && !play_attack_defend2_n(own, 1, 3, M, 0, b, b, a) && !play_attack_defend_n(own, 1, 2, M, b, M)

pattern A1003 opp connect value=55
  &O    &a
  .X    bX
  M~    M~
  if !safe_move(b, own) && !play_attack_defend2_n(own, 1, 3, M, 0, b, b, a)

pattern A1005 own connect value=90
  ~&X    ~ab
  XM.    XMc
  if owl_escape_value(b) >= 1 && play_attack_defend2_n(opp, 1, 2, M, c, c, a)

pattern A1005b own connect value=90
  ~&X    ~aX
  XM.    bMc
  if owl_escape_value(b) >= 1 && play_attack_defend2_n(opp, 1, 2, M, c, c, a)

pattern A1006 own connect value=70
  X&X
  .M.
  ~.~

pattern A1006b own connect value=75
  X&X    XaX
  .M.    .M.
  ~.~    ~.~
  if countlib(a) < 3

pattern A1009 own connect value=55
  X.|    X.|
  &.|    &a|
  M.|    M.|
  X.|    X.|
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern A1012 opp connect value=45
  X.~~    Xa~~
  O&MO    O&MO
  oOX~    obX~
  if !safe_move(a, own) && countlib(b) > 1

pattern A1013 opp value=10
  ~&X    ~&X
  O.M    abM
  ~.~    ~c~
  if owl_escape_value(c) >= 1 && play_attack_defend2_n(own, 0, 3, M, b, c, a, c) &&
     play_attack_defend2_n(own, 0, 3, M, b, c, c, M)

pattern A1014 own connect value=55
  x&..xx    x&..ab
  .XM.~~    .XM.~~
  ------    ------
  if somewhere(opp, 0, 2, a, b) && owl_escape_value(a) + owl_escape_value(b) > 0

pattern A1017 opp connect value=65
  xX|    xX|
  &.|    &.|
  .M|    aM|
  Xo|    bc|
  if !play_attack_defend_n(own, 1, 2, M, a, M) && (somewhere(own, 0, 1, c) ||
     !play_attack_defend_n(own, 1, 2, M, c, M)) && !attack_code(b)

pattern A1019 opp connect value=65
  .&.    .&.
  M.o    Mab
  ...    cde
  X.~    fg~
  if !owl_goal_dragon(f) && !play_attack_defend2_n(own, 1, 5, M, a, c, d, g, c, g) && (somewhere(own, 0, 1, b) ||
     !play_attack_defend2_n(own, 1, 5, M, d, a, b, e, a, e))

pattern A1020 opp value=45
  ~~..M    a~..M
  ~~.&.    b~.&.
  ~~...    c~...
  ~~...    d~...
  ~~~~~    efghi
  if (owl_escape_value(i) > 0) + (owl_escape_value(h) > 0) + (owl_escape_value(g) > 0) + (owl_escape_value(f) > 0) + (owl_escape_value(e) > 0) + (owl_escape_value(d) > 0) + (owl_escape_value(c) > 0) + (owl_escape_value(b) > 0) + (owl_escape_value(a) > 0) < 2

pattern A1021 opp value=45
  ~&~    ~a~
  ~MO    ~MO
  OX.    Ob.
  if !owl_goal_dragon(b) && !play_connect_n(own, 1, 1, M, b, a)

pattern A1024a own connect owl_special moyo value=90
  X&.~    a&.~
  xM.X    xM.b
  ----    ----
  if owl_strong_dragon(b) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A1024b own owl_special moyo value=90
  X&.~    a&.~
  xM.X    xM.b
  ----    ----
  if owl_strong_dragon(a) && !play_connect_n(opp, 0, 1, M, a, b)

pattern A1025 own value=75
  X&.X    a&.b
  OXMx    OXMx
  ----    ----
  if owl_escape_value(b) >= 1 && !play_connect_n(opp, 0, 1, M, a, b) && !play_connect_n(own, 1, 1, M, a, b)

# --- shutting in

pattern A401a opp value=60
  ~O~~   ~O~~
  &M..   &M.a
  ~.~~   ~.~~
  if owl_escape_value(a) > 0

pattern A406 opp value=61
  ~O~~   ~O~~
  &M..   &M.a
  ~O~~   ~O~~
  if owl_escape_value(a) > 0

pattern A406c opp value=55
  ~~O~   ~~O~
  &.M.   &.Ma
  ~..~   ~..~
  if owl_escape_value(a) > 0

pattern A406d opp value=58
  ~O.~   ~O.~
  &.M.   &.Ma
  ~..~   ~..~
  if owl_escape_value(a) > 0

pattern A407b opp value=31
  ~.o~   ~.o~
  &.M.   &.Ma
  ~..~   ~..~
  if owl_escape_value(a) > 0

pattern A411a opp value=54
  &O~~   &O~~
  .M..   .M.a
  ~..~   ~..~
  ~.~~   ~b~~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

pattern A413a opp value=53
  &.O~   &.O~
  .M..   .M.a
  ~..~   ~..~
  ~.~~   ~b~~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

pattern A414 opp value=48
  &..~   &..~
  ..M.   ..Ma
  ~O.~   ~O.~
  if owl_escape_value(a) > 0

pattern A416 opp value=46
  ~O.~   ~O.~
  &..~   &..~
  ..M.   ..Ma
  if owl_escape_value(a) > 0

pattern A417 opp value=40
  &.~   &.~
  .M.   .M.
  ~..   ~.a
  if owl_escape_value(a) > 0

pattern A418 opp value=30
  ~.~~   ~.~~
  &M..   &M.a
  ~.~~   ~.~~
  if owl_escape_value(a) > 0
