# Moves that a search by random games found better or worse than their reasons say. The drawings say only what mattered
# for that. The values were fitted together: one of them may be there to take back what a wider pattern gives.
db pat

# --- better than they look

pattern Shape6 own no_safety_check shape_value=13
  ~Xo
  &M~
  x~~
  x~~

pattern Shape6b opp no_safety_check shape_value=13
  &Mo   aMo
  Ox~   bx~
  if dragon[a].status == ALIVE && !attack_code(b)

pattern Shape7 own no_safety_check shape_value=13
  ~x   ~x
  ~&   ~a
  M~   M~
  if attack_code(a) && does_capture_something(M, own)

pattern Shape8a own no_safety_check shape_value=13 symmetries=8
  X~   a~
  &M   bM
  X~   c~
  if dragon[a].status == ALIVE && countstones(b) == 1 && countlib(c) == 2

pattern Shape8b own no_safety_check shape_value=10
  ~&~   ~&~
  M~O   M~a
  ~~~   ~~~
  ---   ---
  if dragon_weak(a)

pattern Shape8c opp no_safety_check shape_value=10
  M&~   Ma~
  o~X   o~X
  if countlib(a) == 2 && accuratelib(M, opp, 8, 0) >= 3

pattern Shape8d opp no_safety_check shape_value=10
  &M   aM
  ~o   ~o
  ~X   ~X
  if countlib(a) <= 3 && countstones(a) > 1

pattern Shape10 opp no_safety_check shape_value=10
  .~~   .~~
  &Mx   aMx
  ~~~   ~~~
  ~~~   ~~~
  ---   ---
  if countlib(a) >= 3 && area(own, M) != opp

pattern Shape12 own no_safety_check shape_value=10
  o.M&   o.Ma
  ~~~~   ~~~~
  ~~~~   ~~~~
  ----   ----
  if countstones(a) == 1

pattern Shape13 opp no_safety_check shape_value=8
  ~~oo   ~~oo
  ~&~~   ~a~~
  ~oM~   ~oM~
  O~~~   O~~~
  if dragon[a].status == ALIVE

pattern Shape14 own no_safety_check shape_value=8
  ~~&~   ~~a~
  ~~.~   ~~.~
  ~~M.   ~~M.
  o~~~   o~~~
  ~~~~   ~~~~
  ----   ----
  if countlib(a) >= 3

pattern Shape15 own no_safety_check shape_value=8 symmetries=8
  &~M   a~M
  ~~~   ~~~
  ~~O   ~~b
  if attack_code(a) && countlib(b) >= 3

pattern Shape16 own no_safety_check shape_value=8
  X~~   X~~
  ~~&   ~~a
  oM~   oM~
  if countstones(a) == 1 && area(own, M) != opp

pattern Shape17 opp no_safety_check shape_value=6
  M~   M~
  &~   a~
  ~o   ~o
  if !dragon_weak(a) && area(own, M) != opp && accuratelib(M, own, 8, 0) >= 3

pattern Shape18 own no_safety_check shape_value=6
  ~&   ~a
  M~   M~
  if countlib(a) >= 3 && area(own, M) == opp && edge_distance(M) >= 2 &&
     accuratelib(M, own, 8, 0) >= 3 && accuratelib(M, opp, 8, 0) >= 4

pattern Shape18b opp no_safety_check shape_value=6
  ~&~~~
  o~~~.
  ~oM~~
  ~~~~~
  ~~~~~
  -----

pattern Shape18c opp no_safety_check shape_value=6
  ~M~   ~M~
  o&O   oab
  O~~   O~~
  if countstones(a) > 1 && countlib(b) >= 3

pattern Shape19 own no_safety_check shape_value=6
  xO~
  ~~~
  M~~
  ~~&
  ~x~
  if area(own, M) == opp

pattern Shape20 own no_safety_check shape_value=4
  &M   aM
  ~~   ~~
  x~   x~
  if countlib(a) == 1

pattern Shape21 opp no_safety_check shape_value=4
  .~~&   .~~a
  ~~M~   ~~M~
  ~x~~   ~x~~
  ~x~~   ~x~~
  if countstones(a) == 1

pattern Shape22 own no_safety_check shape_value=4
  ~~&   ~~a
  ~o.   ~o.
  X~M   b~M
  ~~o   ~~o
  if countlib(a) >= 3 && countlib(b) >= 3

pattern Shape23 opp no_safety_check shape_value=4
  ~~~OX   ~~~aX
  x~M&~   x~Mb~
  if !attack_code(a) && countlib(b) <= 3

pattern Shape24 opp no_safety_check shape_value=3
  &M   aM
  if countlib(a) == 2

pattern Shape26 own no_safety_check shape_value=2
  .~~~~   .~~~~
  ~xM~&   ~xM~a
  if countstones(a) == 1 && !dragon_weak(a)

pattern Shape27 opp no_safety_check shape_value=2
  ~~o~
  O~~~
  ~~M~
  ~&~o

pattern Shape28 opp no_safety_check shape_value=1
  ~M~
  O&o

pattern Shape30 own no_safety_check shape_value=1
  ~~x
  Mxo
  X&~

pattern Shape31 opp no_safety_check shape_value=1
  x~   x~
  ~~   ~~
  ~M   ~M
  ~&   ~a
  x~   x~
  if countlib(a) <= 3

pattern Shape32 own no_safety_check shape_value=1
  ~&
  ~~
  ~M
  ~~
  .~
  if area(own, M) != own && edge_distance(M) >= 1

pattern Shape33 own no_safety_check shape_value=1
  ~&x   ~ax
  M~~   M~~
  if countlib(a) <= 3

pattern Shape34 opp no_safety_check shape_value=1
  o~~   o~~
  &M~   aM~
  o~~   o~~
  ~~o   ~~o
  if dragon[a].status == ALIVE

pattern Shape35 opp no_safety_check shape_value=1
  M&   M&
  ~O   ~a
  if dragon_weak(a)

pattern Shape36 own no_safety_check shape_value=1
  ~xx
  &Mo
  X~~

pattern Shape37 opp no_safety_check shape_value=1
  &~~   a~~
  ~Mx   ~Mx
  ~~o   ~~o
  ~o~   ~o~
  if countlib(a) <= 3

pattern Shape38 own no_safety_check shape_value=1
  ~xM
  o&X

pattern Shape39 own no_safety_check shape_value=1
  ~&X   ~ab
  ~M~   ~M~
  ~~~   ~~~
  o~~   o~~
  if countlib(a) <= 3 && countlib(b) <= 3

pattern Shape40 own no_safety_check shape_value=1
  o~x~
  ~~M&
  ~~~X

pattern Shape41 own no_safety_check shape_value=1
  X&o   abo
  M~~   M~~
  ~x~   ~x~
  if dragon[a].status == ALIVE && !attack_code(b)

pattern Shape42 opp no_safety_check shape_value=1
  ~~O
  ~M&
  o~~

pattern Shape43 opp no_safety_check shape_value=1
  O~~
  ~o~
  &Mx

pattern Shape46 own no_safety_check shape_value=1
  ~o~o
  ~M~~
  ~o~~
  &~~~
  if accuratelib(M, opp, 8, 0) >= 3

pattern Shape47 own no_safety_check shape_value=1
  x~o   x~o
  ~M~   ~M~
  ~&X   ~ab
  if countlib(a) <= 3 && dragon[b].status == ALIVE && accuratelib(M, opp, 8, 0) >= 3

pattern Shape49 own no_safety_check shape_value=1
  ~o~   ~o~
  ~&x   ~&x
  MX~   Ma~
  o~~   o~~
  if !attack_code(a)

pattern Shape50 opp no_safety_check shape_value=1
  O&~   ab~
  xMo   xMo
  ~~~   ~~~
  ~~.   ~~.
  if countlib(a) >= 3 && !attack_code(b)

pattern Shape51 own no_safety_check shape_value=1
  Mxx   Mxx
  X&~   ab~
  if dragon[a].status == ALIVE && countlib(b) >= 3

pattern Shape53 own no_safety_check shape_value=1
  ~~~o   ~~~o
  &M~~   aM~~
  if dragon_weak(a) && dragon[a].status == CRITICAL && accuratelib(M, own, 8, 0) >= 4 &&
     accuratelib(M, opp, 8, 0) >= 3

pattern Shape54 own no_safety_check shape_value=1
  M~~
  o~X
  ~&~
  if accuratelib(M, opp, 8, 0) >= 3

pattern Shape56 opp no_safety_check shape_value=1
  x~~   x~~
  ~M~   ~M~
  ~&~   ~a~
  .~X   .~X
  if countlib(a) <= 3

pattern Shape57 opp no_safety_check shape_value=1
  ~x   ~x
  ~M   ~M
  O&   a&
  if dragon_weak(a) && accuratelib(M, own, 8, 0) >= 3

pattern Shape58 own no_safety_check shape_value=1
  &~Mx
  X~~~

pattern Shape59 own no_safety_check shape_value=1
  x~~   x~~
  ~M&   ~Ma
  o~X   o~b
  if countlib(a) <= 3 && dragon[b].status == ALIVE && accuratelib(M, opp, 8, 0) >= 3

pattern Shape60 own no_safety_check shape_value=1
  ~~o   ~~o
  M~~   M~~
  &~~   a~~
  if countlib(a) == 1 && attack_code(a)

pattern Shape60b opp no_safety_check shape_value=1
  ~~.O   ~~.a
  ~~M&   ~~M&
  x~~~   x~~~
  if dragon[a].status == ALIVE && accuratelib(M, opp, 8, 0) >= 3

pattern Shape60c opp no_safety_check shape_value=1
  ~~o~.
  ~xM~~
  &~~~~
  ~O~~~

pattern Shape61 own no_safety_check shape_value=1
  ~&X   ~&a
  xM~   xM~
  ~o~   ~o~
  if countstones(a) > 1 && area(own, M) != own

pattern Shape62 opp no_safety_check shape_value=1
  O~&
  ~~M
  ~~x
  if accuratelib(M, own, 8, 0) >= 3

pattern Shape63 own no_safety_check shape_value=1
  &Mo   &Mo
  Xo~   ao~
  if countlib(a) >= 3 && accuratelib(M, opp, 8, 0) >= 3

pattern Shape64 own no_safety_check shape_value=1
  x&X
  ~~M
  if territory(own, M) == opp

pattern Shape65 opp no_safety_check shape_value=1
  xM&   xMa
  ~~O   ~~O
  if countstones(a) > 1

pattern Shape67 opp no_safety_check shape_value=1
  ~~~~x   ~~~~x
  x~M&~   x~Ma~
  ~~~Ox   ~~~Ox
  if countlib(a) <= 3

pattern Shape68 opp no_safety_check shape_value=1
  x~
  ~&
  ~M
  ~~
  ~~
  --
  if edge_distance(M) >= 2 && accuratelib(M, own, 8, 0) >= 4

pattern Shape69 own no_safety_check shape_value=1
  ~x~~   ~x~~
  ~~~~   ~~~~
  &M~o   aM~o
  X~~~   X~~~
  if dragon_weak(a) && area(own, M) != opp

pattern Shape70 opp no_safety_check shape_value=1
  ~x~   ~x~
  ~~~   ~~~
  .M.   .M.
  ~&O   ~&a
  if !attack_code(a)

pattern Shape71 opp no_safety_check shape_value=1
  x~&~   x~a~
  ~M~~   ~M~~
  ~~~.   ~~~.
  if !dragon_weak(a) && accuratelib(M, own, 8, 0) >= 4 && accuratelib(M, opp, 8, 0) >= 3

pattern Shape72 opp no_safety_check shape_value=1
  ooX   ooa
  &M~   bM~
  if !attack_code(a) && !attack_code(b)

pattern Shape73 own no_safety_check shape_value=1
  ~x   ~x
  Mx   Mx
  X&   Xa
  ~X   ~X
  if !attack_code(a)

pattern Shape74 opp no_safety_check shape_value=1
  .o~   .o~
  ~M&   ~M&
  ~~O   ~~a
  if countlib(a) >= 3 && area(own, M) == opp

pattern Shape75 own no_safety_check shape_value=1
  ~X   ~a
  M&   M&
  x~   x~
  if countstones(a) > 1 && area(own, M) != opp

pattern Shape76 opp no_safety_check shape_value=1
  ~&~   ~&~
  ~ox   ~ox
  O~M   a~M
  if !attack_code(a)

pattern Shape77 opp no_safety_check shape_value=1
  ~M~   ~M~
  O&~   ab~
  X~o   X~o
  if countstones(a) > 1 && countlib(b) <= 3 && accuratelib(M, opp, 8, 0) >= 4

pattern Shape78 opp no_safety_check shape_value=1
  O&x   abx
  M~~   M~~
  ~o~   ~o~
  if countlib(a) <= 3 && countlib(b) <= 3 && accuratelib(M, opp, 8, 0) >= 3

pattern Shape79 opp no_safety_check shape_value=1
  ~~&oo   ~~aoo
  ~~M~~   ~~M~~
  o~x~~   o~x~~
  if countlib(a) >= 4

pattern Shape80 opp no_safety_check shape_value=1
  o~M&   o~Ma
  ~~~~   ~~~~
  ~~~~   ~~~~
  ----   ----
  if countstones(a) == 1 && !attack_code(a)

pattern Shape81 own no_safety_check shape_value=1
  o&   oa
  MX   MX
  if dragon_weak(a) && safe_move(M, opp)

pattern Shape83 own no_safety_check shape_value=1
  ~&~
  ~oX
  M~~
  if area(own, M) == opp && accuratelib(M, opp, 8, 0) >= 4

pattern Shape84 own no_safety_check shape_value=1
  XM   aM
  &.   b.
  ~x   ~x
  if dragon[a].status == ALIVE && countlib(b) >= 3 && accuratelib(M, own, 8, 0) >= 3

pattern CD56 own no_safety_check shape_value=1
  .~o~   .~o~
  ~Mx&   ~Mxa
  ~~~~   ~~~~
  ~X~~   ~b~~
  if countlib(a) >= 3 && countlib(b) >= 3

pattern CD79 own no_safety_check shape_value=1
  XMx   aMx
  &.~   b.~
  ~.~   ~.~
  if countlib(a) >= 3 && countlib(b) >= 3

pattern CD83 own no_safety_check shape_value=1
  &o~~   ao~~
  ~M~~   ~M~~
  ~~.x   ~~.x
  if dragon[a].status == ALIVE && area(own, M) == opp

pattern CD89 opp no_safety_check shape_value=1
  o~M&O   o~Mab
  ~~o~~   ~~o~~
  if dragon_weak(a) && attack_code(a) && dragon_weak(b)

pattern CD90 opp no_safety_check shape_value=1
  o~~   o~~
  ~&M   ~aM
  if countlib(a) == 2 && !dragon_weak(a)

pattern CD91 own no_safety_check shape_value=1
  o~~   o~~
  ~&X   ~ab
  xM~   xM~
  if countlib(a) >= 3 && dragon[b].status == ALIVE && accuratelib(M, opp, 8, 0) >= 4

pattern CD92 opp no_safety_check shape_value=1
  ~&~   ~&~
  oMo   oMo
  ~~X   ~~a
  if !attack_code(a) && accuratelib(M, opp, 8, 0) >= 3

pattern CD92a own no_safety_check shape_value=1
  &~x   a~x
  M~x   M~x
  if countlib(a) == 1

pattern CD94 own no_safety_check shape_value=1
  &.~~~
  ~~M~o
  x~~~~
  if area(own, M) == opp

pattern CD96 opp no_safety_check shape_value=1
  ~O~~~
  x~~&o
  ~~M.~

pattern CD99 own no_safety_check shape_value=1
  .~~x   .~~x
  ~&M~   ~aM~
  ~X~~   ~b~~
  if !attack_code(a) && dragon[b].status == ALIVE

pattern CD102 own no_safety_check shape_value=1
  ~&~   ~&~
  M~O   M~a
  ~~~   ~~~
  ---   ---
  if attack_code(a)

pattern CD104b opp no_safety_check shape_value=1
  ~.   ~.
  &~   a~
  M~   M~
  ~~   ~~
  ~.   ~.
  if countlib(a) <= 3 && !dragon_weak(a) && !attack_code(a)

pattern CD107 opp no_safety_check shape_value=1
  &~o   a~o
  ~M~   ~M~
  X~x   b~x
  if countlib(a) <= 3 && countlib(b) == 2

# --- worse than they look

pattern CB329a opp no_safety_check shape_value=-14
  ~~M&   ~~Ma
  ..~~   ..~~
  if !dragon_weak(a) && territory(own, M) == opp && accuratelib(M, own, 8, 0) >= 3

pattern CB335 own no_safety_check shape_value=-10
  ~X~
  X&.
  ~~M
  if !does_capture_something(M, own)

pattern CB339 opp no_safety_check shape_value=-10
  ~O~x   ~a~x
  O&M~   bcM~
  if dragon[a].status == ALIVE && countlib(b) >= 3 && countstones(c) == 1 && attack_code(c)

pattern CB225 opp no_safety_check shape_value=-10
  ~~&~~   ~~a~~
  X~M~x   b~M~x
  ~oo~~   ~oo~~
  if countlib(a) >= 3 && countlib(b) >= 3

pattern CB235 opp no_safety_check shape_value=-10
  .Mo   .Mo
  ~~o   ~~o
  ~&~   ~a~
  if !attack_code(a) && territory(own, M) == opp

pattern CB251 own no_safety_check shape_value=-10
  ~&~~   ~a~~
  oM~O   oM~b
  ~~~o   ~~~o
  ~o~~   ~o~~
  if countlib(a) >= 3 && countlib(b) == 2

pattern CB256 opp no_safety_check shape_value=-7
  ~o~X   ~o~a
  o~M&   o~Mb
  if countlib(a) >= 3 && !attack_code(b)

pattern CB257 own no_safety_check shape_value=-7
  ~~&~   ~~a~
  x~~.   x~~.
  ~oM~   ~oM~
  ----   ----
  if countlib(a) >= 3

pattern CB260 opp no_safety_check shape_value=-7
  M&O   Mab
  ~~~   ~~~
  ~.~   ~.~
  if !attack_code(a) && countlib(b) == 1 && dragon[b].status == CRITICAL

pattern CB267 own no_safety_check shape_value=-7
  .~M~x   .~M~x
  ~O&~~   ~ab~~
  if countstones(a) > 1 && !attack_code(b)

pattern CB289 opp no_safety_check shape_value=-7
  o~   o~
  .~   .~
  M~   M~
  &~   &~
  OO   aO
  if !attack_code(a)

pattern CB204b opp no_safety_check shape_value=-7
  ~~&~   ~~a~
  ~.~~   ~.~~
  x~MO   x~Mb
  if countstones(a) > 1 && !dragon_weak(a) && countlib(b) <= 3

pattern CB224 opp no_safety_check shape_value=-7
  oo   oo
  M~   M~
  &O   ab
  if dragon[a].status == ALIVE && countlib(b) == 1

pattern CB226 own no_safety_check shape_value=-7
  ~~.~
  .~~&
  ~xM~
  ~~~~
  ----

pattern CB227 opp no_safety_check shape_value=-5
  ~Mo
  x~~
  &~~
  if !does_capture_something(M, own) && territory(own, M) == opp

pattern CB228 opp no_safety_check shape_value=-5
  ~o   ~o
  X&   a&
  Mx   Mx
  if countlib(a) >= 3

pattern CB229 own no_safety_check shape_value=-5
  ~~o   ~~o
  x&M   xaM
  ~~o   ~~o
  ~~x   ~~x
  if countlib(a) >= 4

pattern CB230 opp no_safety_check shape_value=-5
  M&~   Ma~
  x~X   x~X
  .x~   .x~
  if countlib(a) >= 3

pattern CB233 opp no_safety_check shape_value=-5
  &Mo~   aMo~
  ~~~.   ~~~.
  if countlib(a) >= 4 && !dragon_weak(a) && area(own, M) == opp

pattern CB234 own no_safety_check shape_value=-5 symmetries=8
  &~~x   a~~x
  ~M~~   ~M~~
  O~~x   b~~x
  if !attack_code(a) && dragon[b].status == ALIVE && !does_capture_something(M, own)

pattern CB237 own no_safety_check shape_value=-3
  .~Mo   .~Mo
  ~~&o   ~~ao
  if dragon_weak(a)

pattern CB238 own no_safety_check shape_value=-3
  ~oM~
  .~~o
  ~&o~

pattern CB242 opp no_safety_check shape_value=-3
  ~O~   ~O~
  &~~   a~~
  M~~   M~~
  ~xo   ~xo
  ~x~   ~x~
  if countstones(a) == 1

pattern CB243 opp no_safety_check shape_value=-3
  ~~o   ~~o
  ~o~   ~o~
  oM~   oM~
  ~~&   ~~a
  if !attack_code(a) && territory(own, M) == opp

pattern CB243b opp no_safety_check shape_value=-3
  M~.   M~.
  &~~   a~~
  ~~~   ~~~
  ~~~   ~~~
  ---   ---
  if countlib(a) <= 3

pattern CB246 own no_safety_check shape_value=-1
  &o   ao
  ~M   ~M
  .o   .o
  if countlib(a) >= 4 && accuratelib(M, own, 8, 0) >= 4

pattern CB248 own no_safety_check shape_value=-1
  ~O~   ~a~
  M~&   M~b
  ~oo   ~oo
  if countlib(a) >= 3 && !attack_code(b)

pattern CB250 opp no_safety_check shape_value=-1
  ~X~   ~a~
  ~&M   ~bM
  x~~   x~~
  if countlib(a) >= 3 && !attack_code(b)

pattern CB252 own no_safety_check shape_value=-1
  X~~   X~~
  &~~   a~~
  M~.   M~.
  if countlib(a) >= 3 && accuratelib(M, own, 8, 0) >= 4

pattern CB254 opp no_safety_check shape_value=-1
  x~   x~
  &x   ax
  M~   M~
  O~   O~
  if countstones(a) > 1 && !attack_code(a)

pattern CB255 opp no_safety_check shape_value=-1
  M&   Ma
  ~X   ~b
  if !attack_code(a) && countlib(b) >= 3 && edge_distance(M) >= 2

pattern CB259 own no_safety_check shape_value=-1
  ~O~   ~a~
  o~&   o~b
  ~M~   ~M~
  ~x~   ~x~
  if !attack_code(a) && countlib(b) >= 3 && countstones(b) > 1

pattern CB261 own no_safety_check shape_value=-1
  ~&o   ~ao
  O~o   b~o
  ~M~   ~M~
  if dragon[a].status == ALIVE && countlib(b) >= 3

pattern CB263 own no_safety_check shape_value=-1
  ~~~o   ~~~o
  x~~o   x~~o
  ~~M~   ~~M~
  ~O&~   ~Oa~
  if countlib(a) >= 3

pattern CB263b own no_safety_check shape_value=-1
  ~~~x   ~~~x
  x&M~   xaM~
  ~~O~   ~~b~
  if dragon[a].status == ALIVE && dragon[b].status == ALIVE
