# Moves that attack or defend groups from a distance (CS in the centre, ES on the edge)
db pat

pattern CS1 opp opp_not_dead strategic_defense
  ~&~X~   ~a~b~
  O.O.O   O.O.O
  .....   .....
  ..M..   ..M..
  if countlib(a) >= 2 && countlib(b) >= 2

pattern CS6 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ~~&.~   ~~&a~
  .X.O.   .X.O.
  ..M..   ..M..
  .....   .....
  .....   .....
  ...X~   ...X~
  if !safe_move(a, opp)

pattern CS9 own own_not_dead opp_not_dead strategic_attack strategic_defense helper=jump_out_helper symmetries=8
  ......
  &.M..O
  ......

pattern CS11 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ..&   b.&
  ...   ...
  .MO   .Ma
  .X~   .X~
  if !dragon_weak(a) || moyo(own, b) != opp

pattern CS16 own own_not_dead opp_not_dead strategic_attack
  ~&.x   ~a.x
  XM.X   dMbc
  if !is_same_dragon(c, d) && (dragon_weak(a) || play_connect_n(opp, 1, 2, M, b, d, c))

pattern CS17 opp own_not_dead opp_not_dead strategic_defense symmetries=8
  x&x   x&x
  OMO   bMc
  ...   .a.
  if play_break_through_n(opp, 2, M, a, b, a, c)

pattern CS21 own own_not_dead opp_not_dead strategic_attack
  &OXX   aOXX
  .X..   .X..
  .M..   .M..
  ..O~   ..O~
  if countlib(a) > 2

pattern ES1 own opp_not_dead strategic_defense
  ....&
  O.X..
  ..M.O
  .....
  -----

pattern ES3a own own_not_dead moyo strategic_attack
  ..&..   ..a..
  ....X   ....X
  X.M..   X.M..
  .....   .....
  .....   .....
  -----   -----
  if dragon2_at(a).weakness < 0.7 || (doing_scoring && dragon2_at(a).safety == ALIVE)

pattern ES3b own own_not_dead territory strategic_attack
  ..&..   ..a..
  ....X   ..b.X
  X.M..   X.M..
  .....   .....
  .....   .....
  -----   -----
  if !dragon_weak(a) && play_connect_n(own, 1, 2, M, b, M, a)
