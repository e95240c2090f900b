# Moves that give a weak group room or a way out, and moves that take them from it. Their worth grows with the weakness.
db pat

# --- a base on the side

pattern EB306 own own_not_dead territory strategic_defense
  ~...~   ~...~
  &..M.   a..M.
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a) && territory(own, M) != own

pattern EB307 own own_not_dead territory strategic_defense
  &...~   a...~
  ...M.   ...M.
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a) && territory(own, M) != own

pattern EB308 own own_not_dead territory strategic_defense
  &..x   a..x
  ..M.   ..M.
  ....   ....
  ----   ----
  if dragon_weak(a) && territory(own, M) != own

pattern EB309 own own_not_dead territory strategic_defense
  ~..~   ~..~
  &.Mx   a.Mx
  ....   ....
  ....   ....
  ----   ----
  if dragon_weak(a) && territory(own, M) != own

pattern EB310 own own_not_dead territory strategic_defense
  &..~   a..~
  ..Mx   ..Mx
  ....   ....
  ....   ....
  ----   ----
  if dragon_weak(a) && territory(own, M) != own

pattern EB311 own own_not_dead territory strategic_defense
  ~&~   ~a~
  ...   ...
  .M.   .M.
  ...   ...
  ...   ...
  ---   ---
  if dragon_weak(a) && territory(own, M) != own

pattern EB312 own own_not_dead opp_not_dead territory strategic_attack
  ~...~~   ~...~~
  &..M.X   &..M.a
  ......   ......
  ......   ......
  ------   ------
  if dragon_weak(a)

pattern EB313 own own_not_dead opp_not_dead territory strategic_attack
  ~..~~   ~..~~
  &.M.X   &.M.a
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a)

pattern EB314 own own_not_dead opp_not_dead territory strategic_attack
  &.X   &.a
  .M.   .M.
  ...   ...
  ---   ---
  if dragon_weak(a)

pattern EB315 own own_not_dead opp_not_dead territory strategic_attack
  &..X   &..a
  ..M.   ..M.
  ....   ....
  ----   ----
  if dragon_weak(a)

pattern EB316 opp own_not_dead opp_not_dead territory strategic_attack
  ~O~   ~O~
  .M&   .Ma
  ...   ...
  ---   ---
  if dragon_weak(a)

pattern EB317 own own_not_dead opp_not_dead territory strategic_attack
  ~&X   ~&a
  .M.   .M.
  ...   ...
  ---   ---
  if dragon_weak(a)

pattern EB410 opp own_not_dead opp_not_dead territory strategic_attack
  ~O~   ~O~
  .M&   .Ma
  ...   ...
  ...   ...
  ---   ---
  if dragon_weak(a)

# --- running

pattern CB275 own own_not_dead moyo strategic_defense
  ~...~   ~...~
  &.M..   a.M.b
  ~...~   ~...~
  if dragon_weak(a) && !is_edge_vertex(b) && area(own, M) != opp && own_area(own, b) != opp && own_area(own, b) != own

pattern CB281 opp own_not_dead moyo strategic_defense
  ~&~~   ~&~~
  OM..   aM.b
  ~..~   ~..~
  if dragon_weak(a) && !is_edge_vertex(b) && own_area(own, b) != opp

pattern CB288 opp own_not_dead moyo strategic_defense
  O.&~   a.&~
  .M..   .M.b
  ~..~   ~..~
  if dragon_weak(a) && !is_edge_vertex(b) && own_area(own, b) != opp

pattern CB296 opp own_not_dead moyo strategic_defense
  ~&.~   ~&.~
  O.M.   a.Mb
  ~...   ~...
  if dragon_weak(a) && !is_edge_vertex(b) && own_area(own, b) != opp && !play_connect_n(own, 0, 1, M, a, M)

# --- chasing

pattern CB297 own own_not_dead opp_not_dead moyo strategic_attack
  ~.&~   ~.a~
  ....   ....
  X.M.   b.Mc
  ~...   ~...
  if dragon_weak(b) && !is_edge_vertex(c) && !dragon_weak(a)

pattern CB298 opp own_not_dead opp_not_dead moyo strategic_attack
  ~O.~   ~a.~
  ....   ....
  &.M.   b.Mc
  ~...   ~...
  if dragon_weak(b) && !is_edge_vertex(c) && !dragon_weak(a)

pattern CB309 own own_not_dead opp_not_dead moyo strategic_attack
  ~&~~   ~a~~
  XM..   bM.c
  ~..~   ~..~
  if dragon_weak(b) && !is_edge_vertex(c) && countlib(a) > 2

pattern CB310 own own_not_dead opp_not_dead moyo strategic_attack
  ~&.~   ~&.~
  X.M.   a.Mb
  ~...   ~...
  if dragon_weak(a) && !is_edge_vertex(b)

pattern CB313 own own_not_dead opp_not_dead moyo strategic_attack
  ~~&~   ~~&~
  X.M.   a.Mb
  ~...   ~...
  if dragon_weak(a) && !is_edge_vertex(b)

pattern CB323 opp own_not_dead opp_not_dead moyo strategic_attack
  O...   a...
  ..M.   ..M.
  &...   b...
  ~...   ~...
  if dragon_weak(b) && !dragon_weak(a)
