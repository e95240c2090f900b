# Moves that a search by random games often chose against a group (X) in danger. The drawings say only what mattered for
# that, and the values follow how often the move was the chosen one.
db owl_attackpat

# --- seldom wrong

pattern A208d opp value=97
  &   a
  M   M
  if owl_goal_dragon(a) && does_capture_something(M, own)

pattern A209 own value=97
  &X   ab
  X~   c~
  M~   M~
  if owl_goal_dragon(b) && countlib(a) == 1 && countlib(c) == 1

pattern A211 own value=97
  X~~   a~~
  &M~   &M~
  X~o   b~o
  .~~   .~~
  if owl_goal_dragon(a) && !owl_goal_dragon(b) && accuratelib(M, opp, 8, 0) >= 3

pattern A214 own value=97
  .~~~   a~~~
  X&Mx   bcMx
  ~~~~   ~~~~
  ~~OX   ~~Od
  if owl_escape_value(a) > 0 && owl_goal_dragon(d) && countlib(c) <= 3 && countlib(b) >= 3

pattern A215 opp value=97
  ~x~   ~x~
  oM~   oM~
  o&O   o&a
  ~X~   ~b~
  if owl_goal_dragon(b) && countlib(a) <= 3 && countlib(a) == 3

pattern A216 own value=97
  &Mo   aMo
  ~~~   ~~~
  X~~   b~~
  if owl_goal_dragon(b) && countlib(a) == 1 && accuratelib(M, opp, 8, 0) >= 3

pattern A216b own value=94
  ~~xo   ~~xo
  X&M~   abM~
  ~~~~   ~~~~
  ----   ----
  if owl_goal_dragon(a) && countlib(b) == 2 && accuratelib(M, opp, 8, 0) >= 3

pattern A217 own value=94
  X~   a~
  &~   b~
  ~M   ~M
  if owl_goal_dragon(a) && countlib(b) == 1 && does_capture_something(M, own)

pattern A217b opp value=94
  &~   a~
  M~   M~
  ~X   ~b
  if owl_goal_dragon(a) && owl_strong_dragon(b)

pattern A218 opp value=91
  ~o~~   ~o~~
  XO~~   ab~~
  ~&M.   ~&M.
  ~~~~   ~~~~
  ----   ----
  if owl_goal_dragon(a) && countlib(b) <= 3

pattern A220 opp value=88
  O&~   Oa~
  ~Mo   ~Mo
  ~~~   ~~~
  ~~.   ~~b
  if owl_escape_value(b) > 0 && owl_goal_dragon(a) && accuratelib(M, opp, 8, 0) >= 4

pattern A221 opp value=82
  &~   a~
  M~   M~
  x~   x~
  ~X   ~b
  if owl_goal_dragon(b) && countlib(a) == 2 && !owl_goal_dragon(a)

pattern A222 own value=82
  &~   a~
  M~   M~
  ~o   ~o
  ~X   ~b
  if owl_goal_dragon(b) && countlib(a) == 1

# --- often right

pattern A223 opp value=79
  &~   a~
  M~   M~
  ~X   ~b
  if owl_goal_dragon(b) && !owl_goal_dragon(a) && !does_capture_something(M, own) && accuratelib(M, opp, 8, 0) >= 3

pattern A224 own value=79
  &~~   a~~
  M~~   M~~
  ~~X   ~~b
  if owl_goal_dragon(b) && countlib(a) == 1

pattern A225 opp value=76
  &M~   aM~
  O~x   b~x
  if owl_goal_dragon(a) && countlib(b) <= 3 && countstones(b) > 1 && vital_chain(b) > 1 &&
     accuratelib(M, opp, 8, 0) >= 3

pattern A227 own value=76
  &M   aM
  ~~   ~~
  ~X   ~b
  if owl_goal_dragon(b) && countlib(a) == 1 && vital_chain(a) > 1

pattern A227b opp value=73
  ~&OX   ~&ab
  .MO~   .MO~
  ~.~~   ~.~~
  if owl_goal_dragon(b) && countlib(a) <= 3 && accuratelib(M, opp, 8, 0) >= 3

pattern A228 opp value=70
  x~~   x~~
  &~~   a~~
  M~~   M~~
  ~~X   ~~b
  if owl_goal_dragon(b) && countlib(a) <= 3 && countstones(a) == 1 && !owl_goal_dragon(a)

pattern A229b own value=67
  X&~   a&~
  ~M~   ~M~
  ~~~   ~~~
  ~..   ~bc
  if owl_goal_dragon(a) && owl_escape_value(c) > 0 && owl_escape_value(b) > 0 && accuratelib(M, opp, 8, 0) >= 3

pattern A229c own value=67
  &~~   a~~
  ~~~   ~~~
  M~X   M~b
  .~x   c~x
  if owl_goal_dragon(b) && countstones(a) > 1 && owl_proper_eye(c)

pattern A229d opp value=64
  xX~~   xa~~
  ~&Oo   ~&Oo
  ~M.~   ~M.~
  if owl_goal_dragon(a) && owl_mineye(M) < 2

pattern A230 opp value=64
  ~M~   ~M~
  ~&~   ~a~
  o~X   o~b
  if owl_goal_dragon(b) && countlib(a) == 2 && accuratelib(M, opp, 8, 0) >= 4

pattern A232 opp value=64
  Xx   Xx
  &~   a~
  ~M   ~M
  if owl_goal_dragon(a) && owl_big_eyespace(M)

pattern A233 opp value=61
  ~M&~   ~Ma~
  x~~X   x~~b
  ~~O~   ~~O~
  if owl_goal_dragon(b) && countstones(a) == 1

pattern A234 opp value=58
  oo~   oo~
  ~&M   ~aM
  ~~~   ~~~
  ---   ---
  if owl_goal_dragon(a)

pattern A235 own value=55
  &X   ab
  M~   M~
  ~o   ~o
  oo   oo
  if owl_goal_dragon(b) && countlib(a) <= 3 && accuratelib(M, opp, 8, 0) >= 3

pattern A238 own value=55
  &X   ab
  M~   M~
  if owl_goal_dragon(b) && countlib(a) == 1

# --- when nothing better is known

pattern A239 own value=49
  ~~&~~   ~~a~~
  .~M~X   b~M~c
  if owl_escape_value(b) > 0 && owl_goal_dragon(c) && countlib(a) <= 3
