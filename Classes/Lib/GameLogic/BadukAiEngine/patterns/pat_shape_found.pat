# Moves that a search by random games found better or worse than their reasons say. The drawings say only what mattered
# for that. The values were fitted together: one of them may be there to take back what a wider pattern gives.
db pat

# --- better than they look

pattern Shape6 own no_safety_check shape_value=13
  X&~
  M~~
  ~~o

pattern Shape6b opp no_safety_check shape_value=13
  X~~   a~~
  OM~   OM~
  &~~   b~~
  ~oo   ~oo
  if countlib(a) <= 3 && dragon[b].status == ALIVE

pattern Shape7 own no_safety_check shape_value=13
  X~   X~
  M&   Ma
  ~x   ~x
  ~x   ~x
  if countlib(a) >= 4

pattern Shape8a opp no_safety_check shape_value=13
  XM.   aM.
  ~~&   ~~&
  if !attack_code(a)

pattern Shape8b opp no_safety_check shape_value=10
  ~M~   ~M~
  o&O   o&a
  if dragon_weak(a)

pattern Shape8c opp no_safety_check shape_value=10
  &~~   a~~
  M~O   M~b
  ~x~   ~x~
  if dragon[a].status == ALIVE && countlib(b) >= 3

pattern Shape8d own no_safety_check shape_value=10
  xO   xa
  &x   bx
  ~M   ~M
  if countlib(a) <= 3 && countstones(a) > 1 && countlib(b) <= 3

pattern Shape10 opp no_safety_check shape_value=8
  ~M~
  ~~&
  oo~
  if edge_distance(M) >= 2 && accuratelib(M, own, 8, 0) >= 4

pattern Shape12 own no_safety_check shape_value=8
  &   a
  o   o
  M   M
  ~   ~
  o   o
  if countlib(a) >= 4 && area(own, M) != own

pattern Shape13 opp no_safety_check shape_value=8
  M   M
  &   a
  if countlib(a) == 2 && dragon[a].status == ALIVE

pattern Shape14 opp no_safety_check shape_value=8
  O~~
  ~o&
  ~M~
  ~~o

pattern Shape15 opp no_safety_check shape_value=6
  M&~   Ma~
  x~X   x~X
  if dragon[a].status == CRITICAL

pattern Shape16 opp no_safety_check shape_value=4
  oM~O   oM~a
  ~~~~   ~~~~
  ~&~~   ~&~~
  if countlib(a) >= 3

pattern Shape17 own no_safety_check shape_value=4
  ~~o~~
  ~~~~~
  x~M~~
  &~~~.
  ~x~~~

pattern Shape18 own no_safety_check shape_value=2
  ~~x   ~~x
  M~~   M~~
  &~~   a~~
  if countlib(a) == 1 && dragon_weak(a)

pattern Shape18b own no_safety_check shape_value=2
  ~o   ~o
  o~   o~
  ~M   ~M
  X&   Xa
  if countlib(a) <= 3 && accuratelib(M, opp, 8, 0) >= 3

pattern Shape18c opp no_safety_check shape_value=2
  &~~   a~~
  M~X   M~X
  if countlib(a) <= 3

pattern Shape19 opp no_safety_check shape_value=1
  ~o~   ~o~
  ~~~   ~~~
  ~M&   ~Ma
  ~~o   ~~o
  o~~   o~~
  if dragon[a].status == ALIVE

pattern Shape20 own no_safety_check shape_value=1
  MX
  x&
  ~o
  if safe_move(M, opp)

pattern Shape21 opp no_safety_check shape_value=1
  xx~
  ~M~
  ~~&

pattern Shape22 opp no_safety_check shape_value=1
  x~~   x~~
  ~~~   ~~~
  xMo   xMo
  ~o&   ~oa
  if !attack_code(a)

pattern Shape23 opp no_safety_check shape_value=1
  ~x   ~x
  xM   xM
  O&   ab
  if !attack_code(a) && dragon[b].status == ALIVE

pattern Shape24 opp no_safety_check shape_value=1
  &O   ab
  Mx   Mx
  if dragon[a].status == ALIVE && !attack_code(b)

pattern Shape26 own no_safety_check shape_value=1
  o~   o~
  ~&   ~a
  MX   Mb
  if !attack_code(a) && dragon[b].status == ALIVE && edge_distance(M) >= 1

pattern Shape27 opp no_safety_check shape_value=1
  ~~M   ~~M
  O~&   O~a
  if countlib(a) <= 3

pattern Shape28 own no_safety_check shape_value=1
  ~~~x   ~~~x
  ~~~~   ~~~~
  o~M&   o~Ma
  if countstones(a) == 1 && area(own, M) != own && edge_distance(M) >= 2

pattern Shape30 opp no_safety_check shape_value=1
  .~~~   .~~~
  ~xM&   ~xMa
  x~~~   x~~~
  if dragon[a].status == ALIVE && area(own, M) != opp

pattern Shape31 own no_safety_check shape_value=1
  &~M~   a~M~
  ~~~o   ~~~o
  if attack_code(a)

pattern Shape32 opp no_safety_check shape_value=1
  ~Ox   ~ax
  M&~   M&~
  ~o~   ~o~
  if dragon_weak(a)

pattern Shape33 own no_safety_check shape_value=1
  ~&X
  o~~
  xMo

pattern Shape34 opp no_safety_check shape_value=1
  &O   ab
  ~M   ~M
  ~~   ~~
  o~   o~
  if !attack_code(a) && dragon_weak(b) && edge_distance(M) >= 2 && accuratelib(M, opp, 8, 0) >= 3

pattern Shape35 own no_safety_check shape_value=1
  x~~   x~~
  ~xM   ~xM
  ~&X   ~ab
  if !attack_code(a) && dragon[b].status == ALIVE

pattern Shape36 own no_safety_check shape_value=1
  xo~.   xo~.
  ~~M~   ~~M~
  ~~&~   ~~a~
  if attack_code(a)

pattern Shape37 opp no_safety_check shape_value=1
  o~~   o~~
  ~&O   ~ab
  ~M~   ~M~
  ~~x   ~~x
  .~~   .~~
  if !attack_code(a) && !attack_code(b)

pattern Shape38 own no_safety_check shape_value=1
  ~~&
  ~~o
  ~M~
  .~~
  if area(own, M) == opp

pattern Shape39 own no_safety_check shape_value=1
  ~~&   ~~a
  x~M   x~M
  if countlib(a) == 1 && dragon_weak(a)

pattern Shape40 opp no_safety_check shape_value=1
  O&   a&
  ~M   ~M
  if countlib(a) == 1 && does_capture_something(M, own)

pattern Shape41 opp no_safety_check shape_value=1
  O~&
  ~~M
  ~x.

pattern Shape42 own no_safety_check shape_value=1
  ~&X   ~&a
  ~M~   ~M~
  ~~~   ~~~
  o~~   o~~
  if dragon_weak(a)

pattern Shape43 opp no_safety_check shape_value=1
  ~~o   ~~o
  O&~   ab~
  ~M~   ~M~
  x~~   x~~
  ~~.   ~~.
  if dragon[a].status == ALIVE && !attack_code(b)

pattern Shape46 opp no_safety_check shape_value=1
  ~O~
  ~o&
  Mx~

pattern Shape47 own no_safety_check shape_value=1
  ~M   ~M
  &~   a~
  if attack_code(a) && does_capture_something(M, own)

pattern Shape49 own no_safety_check shape_value=1
  &~M   a~M
  ~~~   ~~~
  ---   ---
  if dragon_weak(a)

pattern Shape50 opp no_safety_check shape_value=1
  ~~~x~   ~~~x~
  &~M~~   a~M~~
  .~~~.   .~~~.
  if !attack_code(a) && area(own, M) != opp

pattern Shape51 opp no_safety_check shape_value=1
  x~   x~
  ~M   ~M
  ~&   ~a
  if countlib(a) <= 3 && !dragon_weak(a)

pattern Shape53 own no_safety_check shape_value=1
  xx~   xx~
  ~~M   ~~M
  ~~.   ~~.
  ~x&   ~xa
  if !dragon_weak(a)

pattern Shape54 own no_safety_check shape_value=1
  &~~   a~~
  x~~   x~~
  M~O   M~O
  if dragon_weak(a)

pattern Shape56 opp no_safety_check shape_value=1
  ~~&   ~~a
  x~M   x~M
  if dragon[a].status == CRITICAL && territory(own, M) == opp

pattern Shape57 opp no_safety_check shape_value=1
  ox~O
  ~M~&
  o~~~

pattern Shape58 opp no_safety_check shape_value=1
  M~   M~
  &O   ab
  if attack_code(a) && countlib(b) == 1

pattern Shape59 opp no_safety_check shape_value=1
  &~
  M~
  ~X
  if accuratelib(M, own, 8, 0) >= 4

pattern Shape60 own no_safety_check shape_value=1
  ~X   ~a
  M&   M&
  ~X   ~b
  .~   .~
  if dragon[a].status == ALIVE && !attack_code(b)

pattern Shape60b own no_safety_check shape_value=1
  x~~&   x~~a
  ~~M~   ~~M~
  ~~~~   ~~~~
  ~o~~   ~o~~
  if countlib(a) >= 3 && area(own, M) == opp && accuratelib(M, opp, 8, 0) >= 4

# --- worse than they look

pattern Shape60c opp no_safety_check shape_value=-14
  xMx   xMx
  x&X   x&a
  if countlib(a) >= 3

pattern Shape61 opp no_safety_check shape_value=-10
  O~   O~
  ~&   ~a
  ~M   ~M
  ~.   ~.
  if countstones(a) == 1 && dragon_weak(a)

pattern Shape62 opp no_safety_check shape_value=-10
  o~~   o~~
  M~X   M~a
  &~~   b~~
  if !attack_code(a) && countlib(b) >= 4

pattern Shape63 own no_safety_check shape_value=-10
  ~.   ~.
  &M   aM
  ~.   ~.
  o~   o~
  if countlib(a) >= 4

pattern Shape64 opp no_safety_check shape_value=-10
  xM~
  x~x
  &~X

pattern Shape65 opp no_safety_check shape_value=-10
  ~~&   ~~a
  oM~   oM~
  ~o~   ~o~
  if countlib(a) >= 3 && territory(own, M) == opp

pattern Shape67 own no_safety_check shape_value=-7
  ~~x   ~~x
  ~&O   ~&a
  oM~   oM~
  if dragon[a].status == ALIVE

pattern Shape68 opp no_safety_check shape_value=-7
  ~~M   ~~M
  o~&   o~a
  ~O~   ~O~
  if countlib(a) >= 3 && accuratelib(M, own, 8, 0) <= 2

pattern Shape69 opp no_safety_check shape_value=-7
  .~   .~
  ~M   ~M
  ~&   ~a
  if countlib(a) >= 3 && !dragon_weak(a) && territory(own, M) == opp && accuratelib(M, own, 8, 0) >= 3

pattern Shape70 own no_safety_check shape_value=-7
  ooo   ooo
  &M~   aM~
  ~X~   ~b~
  if countstones(a) > 1 && countlib(b) >= 3

pattern Shape71 own no_safety_check shape_value=-7
  &o   ao
  ~o   ~o
  M~   M~
  --   --
  if countlib(a) >= 3 && accuratelib(M, own, 8, 0) >= 3

pattern Shape72 own no_safety_check shape_value=-5
  ~~~&
  ~~~~
  .~M~
  ~.~~
  ~~~x
  ~~~~
  ----

pattern Shape73 own no_safety_check shape_value=-5
  ~x   ~x
  ~~   ~~
  M.   M.
  ~&   ~a
  ~X   ~X
  if attack_code(a) && area(own, M) == opp

pattern Shape74 own no_safety_check shape_value=-5
  ~~~x   ~~~x
  ~o~~   ~o~~
  .~M~   .~M~
  ~~~&   ~~~a
  ~~O~   ~~b~
  if !attack_code(a) && countlib(b) >= 4

pattern Shape75 opp no_safety_check shape_value=-5
  x&~   xa~
  XMo   bMo
  if countlib(a) >= 3 && countlib(b) >= 3

pattern Shape76 own no_safety_check shape_value=-5
  ~o
  ~&
  M~
  ~x
  ~.
  if accuratelib(M, own, 8, 0) <= 2

pattern Shape77 opp no_safety_check shape_value=-3
  &~~
  ~oM
  if !does_capture_something(M, own) && territory(own, M) == opp

pattern Shape78 own no_safety_check shape_value=-3
  &~O   a~b
  ~M~   ~M~
  ~o~   ~o~
  x~~   x~~
  if !attack_code(a) && countlib(b) >= 4

pattern Shape79 own no_safety_check shape_value=-3
  ~&~~.   ~a~~.
  x~M~~   x~M~~
  ~~~~~   ~~~~~
  -----   -----
  if countstones(a) == 1

pattern Shape80 opp no_safety_check shape_value=-1
  M~   M~
  &X   &a
  if countlib(a) >= 3 && edge_distance(M) >= 2

pattern Shape81 own no_safety_check shape_value=-1
  O~~   O~~
  ~&~   ~a~
  ~M~   ~M~
  ~~x   ~~x
  x~~   x~~
  if countlib(a) >= 3

pattern Shape83 own no_safety_check shape_value=-1 symmetries=8
  ~&~   ~a~
  ~MO   ~Mb
  x~~   x~~
  if dragon[a].status == ALIVE && !attack_code(b)
