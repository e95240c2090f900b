# Moves that keep a group (X) from running into the open.
db owl_attackpat

# Blocks a push
pattern A401 opp value=60
  ~O~~    ~O~~
  &M..    &M.a
  ~.~~    ~.~~
  if owl_escape_value(a) > 0

# Closes the gap in a jump
pattern A401a opp value=65 symmetries=8
  ~O~~    ~O~~
  &M..    &M.a
  ~O~~    ~O~~
  if owl_escape_value(a) > 0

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

# Caps
pattern A404 opp value=45
  ~.~    ~.~
  ~.~    ~a~
  .M.    .M.
  ...    ...
  ~&~    ~&~
  if owl_escape_value(a) > 0

# Stands in the way of its jump
pattern A406 opp value=50
  ~~O~    ~~O~
  &.M.    &.Ma
  ~..~    ~..~
  if owl_escape_value(a) > 0

pattern A406b own value=80
  ~oo~    ~oab
  x.&~    x.&c
  x.MX    d.MX
  x...    x...
  if owl_escape_value(d) >= 1 && (!somewhere(opp, 0, 2, c, b) || somewhere(own, 0, 2, c, a) ||
     (somewhere(own, 0, 1, b) && !safe_move(a, opp)))

# Stands in the way of its jump, diagonal to a friend
pattern A406c opp value=60
  ~O.~    ~O.~
  &.M.    &.Ma
  ~..~    ~..~
  if owl_escape_value(a) > 0

# Extends alongside
pattern A406d opp value=54
  &O~~    &c~~
  .M..    dM.a
  ~..~    ~..~
  ~.~~    ~b~~
  if (owl_escape_value(a) > 0 || owl_escape_value(b) > 0) && countlib(c) > 1

pattern A407 opp value=45
  ...~    ...a
  .&M~    .&Mb
  X.O~    X.Oc
  if !somewhere(own, 0, 1, c) || !somewhere(own, 0, 1, b) || somewhere(opp, 0, 1, a)

# Takes the point of its diagonal move
pattern A407b opp value=50
  &.O~    &.O~
  .M..    .M.a
  ~..~    ~..~
  ~.~~    ~b~~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

pattern A408 opp value=70
  ~~~&~    ~~~&~
  oo...    ab...
  oo.M.    cd.M.
  ~~~x~    ~~~e~
  if somewhere(own, 0, 4, d, b, c, a) && owl_escape_value(e) > 0

# Steps between the group and a friend
pattern A409 opp connect value=75
  &O~    &b~
  .M.    .M.
  ~.X    ~.a
  if owl_escape_value(a) > 0 && !play_attack_defend_n(own, 1, 1, M, M)

pattern A410 opp cut value=90
  xxx    xax
  .M.    .M.
  O&O    O&O
  ~X~    ~X~
  if owl_escape_value(a) > 0

pattern A411 opp value=79
  ~~oo~    ~~ab~
  ~~oo~    ~~cd~
  ~~oo~    ~~ef~
  ~&..~    ~&..~
  o..Mx    g..Mh
  oo.~~    ij.~~
  if owl_escape_value(h) > 0 && ((somewhere(own, 0, 3, i, g, j) && somewhere(own, 0, 6, f, d, b, e, c, a)) ||
     (somewhere(own, 0, 1, j) && owl_escape_value(f) == 0 && owl_escape_value(d) == 0))

# Shuts in with a knight's move
pattern A411a opp value=50
  &..~    &..~
  ..M.    ..Ma
  ~oo~    ~bo~
  if owl_escape_value(a) > 0 && somewhere(own, 0, 1, b)

# Shuts in with a knight's move, opposite a friend
pattern A413a opp value=50
  oo~    bc~
  &..    &..
  ..M    ..M
  ~~.    ~~a
  if owl_escape_value(a) > 0 && somewhere(own, 0, 2, b, c)

# A shoulder hit
pattern A414 opp value=50
  &.~    &.~
  .M.    .M.
  o..    b.a
  if owl_escape_value(a) > 0 && !somewhere(own, 0, 1, b)

pattern A414a opp value=65
  ~~~&.oo    ~~~&.ab
  ~~~...~    c~~...~
  ~~~.M.~    d~~.M.~
  ~~~~~~x    e~~~~~f
  if owl_escape_value(f) >= 1 && owl_escape_value(e) == 0 && owl_escape_value(d) == 0 && owl_escape_value(c) == 0 &&
     somewhere(own, 0, 2, b, a)

pattern A415 opp connect value=80
  .&O    .&a
  .M.    .Mb
  o.X    o.c
  if owl_escape_value(c) >= 1 && play_attack_defend2_n(own, 0, 2, M, b, M, a)

# Hane at the head
pattern A416 opp value=65
  ~&O    ~&a
  .M.    cMb
  ~.~    ~d~
  if owl_escape_value(d) > 0 && play_attack_defend2_n(own, 0, 2, M, b, a, M)

# A knight's move over a contact, which holds
pattern A417 opp value=50
  O.~    ab~
  &.M    &cM
  ~..    ~..
  if play_attack_defend2_n(own, 0, 3, M, c, b, a, M)

# Blocks at the waist of its own knight's move
pattern A418 opp value=69
  &O    &a
  M.    Mb
  O.    c.
  if play_attack_defend2_n(own, 0, 2, M, b, a, c)

# Splits a far diagonal
pattern A419 opp connect value=65 symmetries=8
  &.O    &.O
  .M.    .M.
  O.X    O.a
  if owl_escape_value(a) > 0

# Pushes into a gap
pattern A419b opp connect value=61
  XO    Xa
  .M    bM
  ~&    ~c
  if play_attack_defend2_n(own, 0, 2, M, b, a, M) && play_attack_defend_n(own, 1, 2, M, b, b)

pattern A420 opp value=75
  ~X.o    ~X.o
  O&.O    a&bO
  .OM.    cdM.
  xxxx    xexx
  if owl_escape_value(e) >= 1 && !play_attack_defend2_n(opp, 0, 3, M, b, c, a, d)

# Steps diagonally ahead of two stones
pattern A421 opp value=45
  OO~
  &.M
  X..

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

# Keeps its own stones together between two
pattern A423 opp connect value=50 symmetries=8
  &O
  .M
  XO

# Hane beside two stones
pattern A423a opp value=45
  O.~
  &M.
  X.~

# Closes a gate from behind
pattern A424 opp value=45 symmetries=8
  ~O.    ~O.
  &.M    &aM
  ~O.    ~O.
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Stops a stone that pushes through
pattern A425 opp safe_for_opponent value=65
  O&O
  .M.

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
