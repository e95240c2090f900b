# Where the side to move can push in from one of its stones (&), and points that only look like territory because it
# can. Level 0, the beginner's partner, sees that only along the edge.
db barrierspat

# --- along the edge

pattern Intrusion1d own cut value=30
  &Xx   aXx
  .7.   bc.
  ...   ...
  ---   ---
  if safe_move(c, own) && play_attack_defend2_n(own, 0, 2, c, b, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion2 own cut value=30
  &.x   a.x
  .7.   .7.
  ...   ...
  ---   ---
  if countlib(a) > 1

pattern Intrusion3 own cut value=30
  &.xx   a.xx
  ..7.   ..7.
  ....   ....
  ----   ----
  if countlib(a) > 2

pattern Intrusion4 own cut value=30
  ~xxx   ~xxx
  &.7.   a.7.
  ....   ....
  ----   ----
  if countlib(a) > 2

pattern Intrusion5a own cut value=30
  ~X~   ~X~
  &7.   &a.
  ...   ...
  ---   ---
  if safe_move(a, own)

pattern Intrusion5b own cut value=30
  ~xxxx   ~xxxx
  &....   a....
  ..77.   ..77.
  -----   -----
  if countlib(a) > 2

pattern Intrusion6 own cut value=30
  O.xx   O.xx
  &.7.   a.7.
  ----   ----
  if countlib(a) > 2

pattern Intrusion7b own cut value=30
  &X.   &X.
  .7.   .ab
  ---   ---
  if safe_move(a, own) && play_attack_defend_n(own, 1, 2, a, b, a) != WIN

pattern Intrusion8a own cut value=30
  &X.x   &a.x
  .7..   .bc.
  ----   ----
  if countlib(a) == 2 && safe_move(b, own) && play_attack_defend2_n(own, 1, 2, b, c, a, c)

# --- in the open

pattern Intrusion8b own cut value=30
  ~...   ~...
  &.7.   a.7.
  ~...   ~...
  if countlib(a) > 2

pattern Intrusion9 own cut value=20
  &..   a..
  .7.   .7.
  ...   ...
  if countlib(a) > 1

pattern Intrusion11 own cut value=30
  &X~   aX~
  .7.   bc.
  ~.~   ~.~
  if countlib(a) > 2 && safe_move(c, own) && (play_attack_defend_n(own, 1, 2, c, b, b) ||
     play_attack_defend2_n(own, 0, 2, c, b, a, c))

pattern Intrusion12a own cut value=30
  ~X~   ~X~
  &7.   &a.
  ~..   ~..
  if safe_move(a, own)

pattern Intrusion12b own cut value=30
  ~X.   ~a.
  &7.   &bc
  ~X.   ~d.
  if safe_move(b, own) && play_break_through_n(own, 2, b, c, a, c, d) == WIN

pattern Intrusion13 own cut value=20
  &...   a...
  ..7.   ..7.
  ....   ....
  if countlib(a) > 2

pattern Intrusion14 own cut value=30
  &X   &a
  X7   bc
  if safe_move(c, own) && play_attack_defend2_n(own, 1, 1, c, a, b) &&
     !play_attack_defend2_n(own, 0, 1, c, a, b)

# --- no territory

pattern Nonterritory5 own joseki_minor
  ~&~   ~&~
  X.X   XaX
  ~.~   ~b~
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory6 opp joseki_minor
  O&.   O&.
  ...   abc
  ---   ---
  if safe_move(b, own) && play_attack_defend_n(own, 1, 3, b, c, a, c) == 0 &&
     play_attack_defend_n(own, 1, 3, b, c, a, b) == 0
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp);

pattern Nonterritory7 opp joseki_minor
  ~&   ~&
  O.   Oa
  --   --
  if safe_move(a, own)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory7c opp joseki_minor
  ~&x   ~&x
  O..   Oab
  ---   ---
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory8 own joseki_minor
  &X   &X
  X.   Xa
  if safe_move(a, own) && play_attack_defend_n(own, 1, 1, a, a) == 0
  do influence_mark_non_territory(a, opp);

pattern Nonterritory8b opp joseki_minor
  .&.   abc
  ~O~   ~d~
  if countlib(b) == 2 && safe_move(a, own) && !adjacent_to_stone_in_atari(b) && !attack_code(b) && !attack_code(d)
  do influence_mark_non_territory(c, opp);

pattern Nonterritory9 opp joseki_minor
  ~.   ~a
  .&   bc
  ~O   ~d
  if countlib(c) == 2 && safe_move(b, own) && !adjacent_to_stone_in_atari(c) && !attack_code(c) && !attack_code(d)
  do influence_mark_non_territory(a, opp);

# --- past the opponent's stones

pattern Intrusion16 own cut value=30
  ~X.~   ~X.~
  &.7.   a.7.
  ~..~   ~..~
  if countlib(a) > 2

pattern Intrusion17 own cut value=30
  X~~   X~~
  &7.   &a.
  ~.X   ~.X
  if safe_move(a, own)

pattern Intrusion18 own cut value=30
  &.X   a.X
  .7.   .7.
  ~.~   ~.~
  if countlib(a) > 1

pattern Intrusion19 own cut value=30
  &X~   &a~
  .7.   .b.
  ~.~   ~.~
  if countlib(a) == 2 && safe_move(b, own)

pattern Intrusion21 own cut value=20
  ~.~~   ~.~~
  &.7X   a.7X
  ~.~~   ~.~~
  if countlib(a) > 2
