# Moves that keep a group (X) from its friends.
db owl_attackpat

pattern A1001 opp connect safe_for_opponent value=80 symmetries=8
  &O    ab
  MX    Mc
  if !same_string(a, c) && (owl_escape_value(a) >= 1 || owl_escape_value(c) >= 1) &&
     !play_attack_defend2_n(own, 1, 1, M, M, b)

pattern A1001b opp connect safe_for_opponent value=50 symmetries=8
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

pattern A1006 own connect value=70 symmetries=8
  X&X
  .M.
  ~.~

pattern A1006b own connect value=75 symmetries=8
  X&X    XaX
  .M.    .M.
  ~.~    ~.~
  if countlib(a) < 3

# Peeps, then cuts
pattern A1008 own connect value=69
  X&    ab
  .M    cM
  X.    de
  if owl_escape_value(d) > 0 && play_attack_defend2_n(own, 0, 2, M, c, b, M)

# Pushes into a jump
pattern A1008b own connect value=50
  ~&~    ~a~
  XMX    XMb
  ~.~    ~c~
  if owl_escape_value(b) > 0 && play_attack_defend2_n(own, 0, 2, M, c, a, M)

pattern A1009 own connect value=55
  X.|    X.|
  &.|    &a|
  M.|    M.|
  X.|    X.|
  if play_attack_defend_n(opp, 1, 2, M, a, a)

pattern A1010 opp connect value=75
  ~&O    ~aO
  .MX    bMX
  ~.~    ~.~
  if play_attack_defend_n(own, 1, 2, M, b, a)

# Descends between two strings
pattern A1011 own connect value=65
  X&.    Xab
  .MX    cMd
  ...    ...
  ---    ---
  if owl_escape_value(d) > 0 && play_attack_defend2_n(own, 0, 2, M, c, a, M)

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

# Cuts a knight's move with help
pattern A1015 opp connect value=75
  &M.    &M.
  ~.X    ~.a
  ~o~    ~b~
  if owl_escape_value(a) > 0 && somewhere(own, 0, 1, b)

# Cuts a knight's move with help, against a stronger shape
pattern A1015a opp connect value=55
  &Mo    &Mo
  x.X    x.a
  ~o~    ~b~
  if owl_escape_value(a) > 0 && somewhere(own, 0, 1, b)

# Separates on the second line
pattern A1016 own connect value=75
  ~&~~    ~b~~
  XM.X    XMca
  ....    ....
  ----    ----
  if owl_escape_value(a) > 0 && play_attack_defend2_n(own, 0, 2, M, c, b, M)

# Separates on the first line
pattern A1016a opp connect value=60
  ~O~~    ~b~~
  &M.X    &Mca
  ----    ----
  if owl_escape_value(a) > 0 && play_attack_defend2_n(own, 0, 2, M, c, b, M)

pattern A1017 opp connect value=65
  xX|    xX|
  &.|    &.|
  .M|    aM|
  Xo|    bc|
  if !play_attack_defend_n(own, 1, 2, M, a, M) && (somewhere(own, 0, 1, c) ||
     !play_attack_defend_n(own, 1, 2, M, c, M)) && !attack_code(b)

# Pushes between two stones from a wall
pattern A1018 opp connect value=50
  OO~
  &MX
  ...

pattern A1019 opp connect value=65
  .&.    .&.
  M.o    Mab
  ...    cde
  X.~    fg~
  if !owl_goal_dragon(f) && !play_attack_defend2_n(own, 1, 5, M, a, c, d, g, c, g) && (somewhere(own, 0, 1, b) ||
     !play_attack_defend2_n(own, 1, 5, M, d, a, b, e, a, e))

pattern A1020 opp value=45
  ~...M    a...M
  ~..&.    b..&.
  ~....    c....
  ~....    d....
  ~~~~~    efghi
  if (owl_escape_value(i) > 0) + (owl_escape_value(h) > 0) + (owl_escape_value(g) > 0) + (owl_escape_value(f) > 0) +
     (owl_escape_value(e) > 0) + (owl_escape_value(d) > 0) + (owl_escape_value(c) > 0) + (owl_escape_value(b) > 0) +
     (owl_escape_value(a) > 0) < 2

pattern A1021 opp value=45
  ~&~    ~a~
  ~MO    ~MO
  OX.    Ob.
  if !owl_goal_dragon(b) && !play_connect_n(own, 1, 1, M, b, a)

pattern A1022 own connect value=55 symmetries=8
  X.&    a.&
  .M.    .M.
  ~.X    ~.b
  if !play_connect_n(own, 1, 1, M, b, a)

pattern A1023 opp connect value=45
  ~&~    ~a~
  .M.    bM.
  O.o    O.o
  ~X~    ~c~
  if play_connect_n(own, 0, 2, M, b, a, c)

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

# Attaches at the waist of a knight's move
pattern A1026 opp connect value=50
  X.    ab
  .M    cM
  ~&    ~d
  if !owl_goal_dragon(d) && !play_attack_defend_n(own, 1, 2, M, c, M)
