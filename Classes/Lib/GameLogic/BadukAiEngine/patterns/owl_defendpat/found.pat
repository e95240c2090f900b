# Moves that a search by random games often chose for a group (O) in danger. The drawings say only what mattered for
# that, and the values follow how often the move was the chosen one.
db owl_defendpat

# --- seldom wrong

pattern D301 own value=97
  &M   aM
  XO   Xb
  if owl_goal_dragon(a) && !owl_goal_dragon(b) && accuratelib(M, opp, 8, 0) >= 3

pattern D302 opp owl_special value=97
  o~   o~
  O~   a~
  &M   &M
  Oo   bo
  if owl_goal_dragon(b) && !owl_goal_dragon(a)

pattern D303 own moyo value=97
  ~&M.   ~aMb
  O~~~   c~~~
  ----   ----
  if owl_escape_value(b) > 0 && owl_goal_dragon(c) && countlib(a) == 2

pattern D304 own owl_special value=97
  &~~   a~~
  ~Mo   ~Mo
  if owl_goal_dragon(a) && countlib(a) <= 3 && does_capture_something(M, own) && !owl_proper_eye(M)

pattern D305 own owl_special value=97
  &~   a~
  M~   M~
  ~O   ~b
  if owl_goal_dragon(b) && countlib(a) == 1 && countstones(a) > 1

pattern D306 opp owl_special value=97
  &~   a~
  M~   M~
  .O   bc
  if owl_goal_dragon(c) && countlib(a) == 2 && owl_proper_eye(b) && accuratelib(b, opp, 8, 0) <= 1

pattern D307 own owl_special value=94
  &M   aM
  ~~   ~~
  ~O   ~b
  if owl_goal_dragon(b) && countlib(a) == 1

pattern D309 own owl_special value=94
  &~   a~
  ~~   ~~
  ~M   ~M
  if owl_goal_dragon(a) && does_capture_something(M, own) && !owl_proper_eye(M) && accuratelib(M, opp, 8, 0) <= 2

pattern D309a own owl_special value=91
  M~   M~
  &~   a~
  ~O   ~b
  if owl_goal_dragon(b) && countlib(a) == 1

pattern D309b own owl_special value=91
  ~&Xo   ~aXo
  O~M~   b~M~
  ~..x   ~..x
  if owl_goal_dragon(b) && countlib(a) == 2

pattern D310a opp owl_special value=91
  .~~   .~~
  &~~   a~~
  Mo~   Mo~
  xxO   xxb
  if owl_goal_dragon(b) && countlib(a) <= 3

pattern D310b opp owl_special value=91
  ~~~x   ~~~x
  ~M~~   ~M~~
  o&O~   oab~
  ~XO~   ~Xc~
  if owl_goal_dragon(c) && countlib(b) <= 3 && countlib(b) >= 3 && vital_chain(a) > 1

pattern D311 own moyo value=88
  &~   a~
  MX   Mb
  .~   c~
  if owl_escape_value(c) > 0 && owl_goal_dragon(a) && vital_chain(b) > 1

pattern D313 own owl_special value=85
  &~   a~
  M~   M~
  ~O   ~b
  if owl_goal_dragon(b) && !owl_goal_dragon(a) && owl_big_eyespace(M)

pattern D314 opp value=82
  O~   a~
  &M   &M
  ~O   ~b
  if owl_goal_dragon(b) && !owl_goal_dragon(a)

pattern D315 opp owl_special value=82
  .&M~   .&M~
  OXOx   abcx
  if owl_goal_dragon(a) && countlib(b) <= 3 && countstones(b) > 1 && !owl_goal_dragon(c)

pattern D316 own owl_special value=82
  &X~   aX~
  oMo   oMo
  X~o   X~o
  ~~o   ~~o
  if owl_goal_dragon(a)

pattern D318 opp owl_special value=82
  .~x   .~x
  ~&~   ~a~
  ~M.   ~M.
  x~~   x~~
  ~~O   ~~b
  if owl_goal_dragon(b) && countlib(a) <= 3

# --- often right

pattern D319 opp owl_special value=79
  x&M~   x&M~
  ~O~x   ~a~x
  ~O~~   ~b~~
  if owl_goal_dragon(b) && countlib(a) >= 3

pattern D320 own owl_special value=76
  ~~o   ~~o
  ~~~   ~~~
  &M~   aM~
  ~~~   ~~~
  O.~   b.~
  if owl_goal_dragon(b) && countlib(a) == 1

pattern D401 opp owl_special value=76
  O&~   a&~
  Moo   Moo
  ~xO   ~xb
  if owl_goal_dragon(b) && !owl_goal_dragon(a)
