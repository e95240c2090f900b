# Ways out for a group (O). "moyo" counts as running; "cut" may leave the group behind.
db owl_defendpat

# Steps out diagonally, against the stone that would shut it in
pattern D1300 own moyo value=50
  &.X    &.X
  .M.    .M.
  ..x    ..x
  ~.~    ~a~
  if owl_escape_value(a) > 0

# Pushes along a stone that presses
pattern D1300b own moyo value=57
  ~X~~    ~X~~
  &M..    &M.a
  ~..~    ~..~
  if owl_escape_value(a) > 0

# Pushes on the third line
pattern D1301b own moyo value=65
  ~X.~    ~X.~
  &M..    &M.a
  ~..~    ~..~
  ~..~    ~..~
  ----    ----
  if owl_escape_value(a) > 0

# Hane, where the cut does not hurt
pattern D1302 opp moyo value=66
  O&~~    a&~~
  .M..    bM.c
  ~..~    ~..~
  ~.~~    ~d~~
  if owl_escape_value(c) + owl_escape_value(d) > 0 && play_attack_defend2_n(own, 0, 2, M, b, a, M)

# Pushes through a jump
pattern D1303 own moyo value=80
  ~&~    ~&~
  XMX    XMX
  ~.~    ~a~
  if owl_escape_value(a) > 0

# Stretches out from between two stones
pattern D1304 own moyo value=60
  X&X    X&X
  .M.    .M.
  ~.~    ~.~
  ~.~    ~a~
  if owl_escape_value(a) > 0

# Jumps from a wall
pattern D1305 own moyo value=70
  o&O    o&O
  ...    ...
  .M.    .M.
  ~.~    ~a~
  if owl_escape_value(a) > 0

# Slides along the second line
pattern D1306 own moyo value=45
  &..~    &..~
  ..M.    ..Ma
  ...~    ...~
  ----    ----
  if owl_escape_value(a) > 0

# An attachment that holds
pattern D1307 opp moyo value=45
  ~.&~    ~.&~
  O.M.    a.Mb
  ~...    ~..c
  if owl_escape_value(b) + owl_escape_value(c) > 0 && !play_connect_n(own, 0, 1, M, a, M)

# Keeps ahead of a wall
pattern D1308 own moyo value=65
  X.X    X.X
  X&.    X&.
  .M.    .M.
  ..~    ab~
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Extends away from a contact
pattern D1309 own moyo value=85 symmetries=8
  ~~~.    ~~~a
  X&M.    X&Mb
  ~~~.    ~~~c
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Jumps along the third line
pattern D1309b own moyo value=55
  ~xx~~    ~xx~~
  &.M..    &.M.a
  ~..~~    ~..~~
  ~..~~    ~..~~
  -----    -----
  if owl_escape_value(a) > 0

# Crawls on the second line
pattern D1310 own moyo value=45
  ~X~~    ~X~~
  &M..    &M.a
  ~..~    ~..~
  ----    ----
  if owl_escape_value(a) > 0

# Extends past a stone that touches its own
pattern D1311 own moyo value=80
  X.~~    X.~~
  &M..    &Mab
  ...~    ..c~
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Hane
pattern D1313 own moyo value=80
  &X~    &X~
  .M.    .Ma
  ~..    ~bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Hane at the head of a stone, from two
pattern D1315 own moyo value=75
  O&X~    O&X~
  ~.M.    ~.Ma
  ~...    ~..b
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Pushes towards a stone of its own
pattern D1317 own moyo value=65
  ~XO~    ~XO~
  &M..    &M.a
  ~...    ~..b
  if owl_escape_value(a) + owl_escape_value(b) > 0

# A diagonal step towards any opening
pattern D1318 own moyo value=35 symmetries=8
  &..~    &..~
  .M..    .M.a
  ....    ...b
  ~...    ~cde
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0 || owl_escape_value(c) > 0 || owl_escape_value(d) > 0 ||
     owl_escape_value(e) > 0

# Knight's move down to the third line
pattern D1320a own moyo value=35
  &.~~    &.~~
  ..M.    ..Ma
  ~...    ~..b
  ~...    ~...
  ----    ----
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Knight's move from the side towards the centre
pattern D1321 own moyo value=35
  ~..~    ~ab~
  .M.X    .M.X
  ....    ....
  &..x    &..x
  ~..~    ~..~
  ----    ----
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Jumps up from the second line
pattern D1321b own moyo value=55
  ..~    ab~
  .M.    .M.
  ...    ...
  O&X    O&X
  ...    ...
  ---    ---
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Jumps out of a narrow lane, though it may be cut
pattern D1322 own cut moyo value=35
  X.~~    X.~~
  &.M.    &.Ma
  X...    X..b
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Jumps two spaces past a stone
pattern D1324 own cut moyo value=35
  ~X.~~    ~X.~~
  &..M.    &..Ma
  ~....    ~...b
  ~~..~    ~~..~
  if owl_escape_value(a) + owl_escape_value(b) > 0

# Turns round the head of a stone
pattern D1325 own moyo value=75
  OX~    OX~
  &M.    &Ma
  ~..    ~bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Jumps from the end of two stones
pattern D1330 own moyo value=65
  O.~~    O.~~
  &.M.    &.Ma
  ~...    ~..b
  ~~~.    ~~~c
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# A knight's move from both stones of a diagonal
pattern D1331 own moyo value=60
  ~&.~    ~&.~
  O..~    O..~
  ..M.    ..Ma
  ~...    ~.bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# A knight's move from both stones of a jump
pattern D1332 own moyo value=60 symmetries=8
  &.O    &.O
  ...    ...
  .M.    .M.
  ...    abc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Steps far on the diagonal
pattern D1333 own cut moyo value=35
  &..~    &..~
  ...~    ...~
  ..M.    ..Ma
  ~...    ~.bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Attaches with a jump
pattern D1333b own cut moyo value=35
  ~.X~    ~.X~
  &.M.    &.Ma
  ~...    ~..b
  ~~~.    ~~~c
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# Jumps to peep at a jump
pattern D1334 opp moyo value=70
  ~.~    ~b~
  &.X    &.X
  .M.    .M.
  ~.~    ~.~
  ~O~    ~a~
  if owl_escape_value(b) > 0 && !play_connect_n(own, 0, 1, M, a, M)

# The diagonal move, which cannot be cut
pattern D1336 own moyo value=45 symmetries=8
  &.~~    &.~~
  .M..    .M.a
  ~..~    ~..~
  ~.~~    ~b~~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# The diagonal move that separates
pattern D1337 own moyo value=35
  &.X~    &.X~
  .M..    .M.a
  ~..~    ~..~
  ~.~~    ~b~~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Through the middle of a far diagonal
pattern D1338 own moyo value=66 symmetries=8
  &.X    &.X
  .M.    .Ma
  X.~    Xb~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Into the gap of a two-space jump
pattern D1340 own moyo value=70
  ~X.    ~Xa
  &M.    &M.
  ~..    ~.b
  ~X~    ~X~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Into the waist of a knight's move
pattern D1341 opp moyo value=64
  ~&~    ~&~
  OM.    OMa
  ~.X    ~.X
  ~.~    ~b~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Hane underneath, on the second line
pattern D1343a opp moyo value=45
  O&~~    O&~~
  .M..    .M.a
  ....    ...b
  ----    ----
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Slips under a wall on the first line
pattern D1343b opp moyo value=35
  ~X&~~    ~X&~~
  OO..x    OO..a
  ..M.x    ..M.b
  -----    -----
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Attaches with a knight's move
pattern D1343c opp cut moyo value=35
  O.&.    O.&a
  ..M.    ..Mb
  ~..~    ~..~
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# Rises diagonally from the third line
pattern D1343d opp moyo value=45
  ..~    a.~
  .M.    .Mb
  O.&    O.&
  ...    ...
  ...    ...
  ---    ---
  if owl_escape_value(a) > 0 || owl_escape_value(b) > 0

# A two-space jump that holds
pattern D1344 own moyo value=71 symmetries=8
  o&o    oao
  ...    ...
  ...    ...
  .M.    .M.
  ~~~    bcd
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) > 0 && !play_connect_n(own, 0, 1, M, a, M)

# A knight's move that holds
pattern D1345 own moyo value=75
  o&o~    oao~
  ....    ....
  ~.M.    ~.Mb
  ~~..    ~~cd
  if owl_escape_value(b) + owl_escape_value(c) + owl_escape_value(d) > 0 && !play_connect_n(own, 0, 1, M, a, M)

# One solid step
pattern D1346 own moyo value=55
  &M.    &Ma
  ~..    ~bc
  if owl_escape_value(a) + owl_escape_value(b) + owl_escape_value(c) > 0

# A knight's move that can be cut at the waist without harm
pattern D1347 own moyo value=65
  &.o~    abg~
  ..M.    cdMe
  ~~..    ~~.f
  if owl_escape_value(e) + owl_escape_value(f) > 0 && !somewhere(own, 0, 1, g) &&
     play_attack_defend2_n(own, 0, 4, M, d, c, b, a, M)

# Cuts out between two stones, one of which must fall
pattern D1348 opp moyo value=70
  XO~    aO~
  OM.    OMb
  ~&.    ~cd
  if owl_escape_value(d) + owl_escape_value(b) > 0 && !play_attack_defend2_n(own, 0, 1, M, a, c)

# Pushes and cuts a knight's move
pattern D1348b opp moyo value=80
  ~&~    ~a~
  OM.    OMb
  ~.X    ~cd
  if owl_escape_value(b) > 0 && play_attack_defend2_n(own, 1, 3, M, c, b, c, d)

# Pushes and cuts a jump
pattern D1348c opp moyo value=75
  ~&.    ~ab
  OM.    OMc
  ~X.    ~de
  if owl_escape_value(c) > 0 && play_attack_defend2_n(own, 1, 3, M, c, b, a, c)

# Cuts on the outside
pattern D1348d opp owl_special moyo value=65
  O&.    Oab
  XM.    cM.
  ~..    ~.d
  if owl_escape_value(d) > 0 && play_attack_defend2_n(own, 1, 2, M, b, a, c)

# Cuts with an atari
pattern D1350 opp owl_special moyo value=70
  ~O&    ~Oa
  OXM    ObM
  ~..    ~cd
  if owl_escape_value(d) > 0 && countlib(b) == 2 && play_attack_defend2_n(own, 1, 2, M, c, a, b)

# Hane, and an atari on the stone that cuts
pattern D1351 opp cut moyo value=55
  O&.    a&b
  .M.    cMd
  ~..    ~ef
  if owl_escape_value(f) > 0 && play_attack_defend2_n(own, 0, 3, M, c, e, M, e)

# A large slide that holds
pattern D1352 own moyo value=45
  &..~~    a..~~
  ...M.    ...Mb
  .....    ....c
  -----    -----
  if owl_escape_value(b) + owl_escape_value(c) > 0 && !play_connect_n(own, 0, 1, M, a, M)

# A ladder towards the open
pattern D1354 opp owl_special moyo value=70
  ~O~    ~O~
  O&M    OaM
  ~..    ~bc
  if owl_escape_value(c) > 0 && !play_attack_defend_n(own, 0, 1, M, a)

# A net towards the open
pattern D1355 opp owl_special moyo value=70
  ~O.~    ~O.~
  O&.~    Oa.~
  ..M.    ..Mb
  if owl_escape_value(b) > 0 && !play_attack_defend_n(own, 0, 1, M, a)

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

# Gives up a stone to squeeze a way out
pattern D1356b opp no_safety_check owl_special moyo value=65
  O&~    Oa~
  XM.    bMc
  ~.~    ~d~
  if owl_escape_value(c) > 0 && countlib(b) == 2 && play_attack_defend_n(own, 1, 2, M, c, b)

# Runs with a stone that could be caught
pattern D1357 opp moyo value=65
  ~&~    ~&~
  OM.    aMb
  ~..    ~cd
  if owl_escape_value(d) > 0 && attack_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

# Catches the stone in the way from behind
pattern D1358 opp owl_special moyo value=80 symmetries=8
  O&M.    OaMb
  if owl_escape_value(b) > 0 && countlib(a) <= 3 && does_attack(M, a)

pattern D1380 own moyo value=65 symmetries=8
  &.~    ...
  .M.    .Ma
  ~..    .bc
  if owl_escape_value(b) + owl_escape_value(a) + owl_escape_value(c) > 3

# Pushes before it is shut in
pattern D1387 opp safe_for_opponent moyo value=50
  O&    a&
  Mx    Mx
  ..    b.
  if owl_escape_value(b) > 0 && countlib(a) <= 3
