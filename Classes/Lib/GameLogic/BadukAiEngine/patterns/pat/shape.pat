# Good and bad shape: each gives its move a small value, up or down
db pat

pattern Shape1 own shape_value=-2
  &O   &.
  .M   aM
  if !is_proper_eye_space(a) && !does_capture_something(M, own) && !does_capture_something(M, opp)

pattern Shape2 own shape_value=-2
  &M   &M
  .O   a.
  if !is_eye_space(a) && !does_capture_something(M, own)

pattern Shape3 own shape_value=-1
  &M
  OO
  if !is_ko_point(M) && !does_capture_something(M, own)

pattern Shape4 own shape_value=-2
  M.&   M.&
  .OX   a..
  xXX   ...
  if !defend_against(M, own, a)

pattern Shape5 own shape_value=3
  ~&.O
  ~.OX
  ~MXX

pattern Shape9a opp shape_value=2
  ooo   abc
  oMo   dMe
  &OX   fOg
  .X.   .X.
  if somewhere(own, 1, 1, d) + somewhere(own, 1, 1, e) + somewhere(own, 1, 1, b) <= 1 && (!somewhere(own, 1, 1, b) ||
     !somewhere(own, 1, 2, a, c)) && countlib(f) >= 2 && countlib(g) >= 2

pattern Shape9b opp shape_value=4
  ooo   abc
  oMo   dMe
  &OX   f.g
  .XX   ...
  if somewhere(own, 1, 1, d) + somewhere(own, 1, 1, e) + somewhere(own, 1, 1, b) <= 1 && (!somewhere(own, 1, 1, b) ||
     !somewhere(own, 1, 2, a, c)) && !attack_code(f) && !attack_code(g)

pattern Shape9c opp shape_value=1
  ooo   abc
  oMo   dMe
  &OX   fOg
  OXO   OhO
  if somewhere(own, 1, 1, d) + somewhere(own, 1, 1, e) + somewhere(own, 1, 1, b) <= 1 && (!somewhere(own, 1, 1, b) ||
     !somewhere(own, 1, 2, a, c)) && !attack_code(f) && !attack_code(g) && !attack_code(h)

pattern Shape11 opp shape_value=-3
  ~..x   ~...
  x.M&   ..M&
  ~.OX   ~.a.
  ~~X~   ~~b~
  if countlib(b) >= 2 && dragon[a].status != DEAD

pattern Shape12b opp shape_value=-3
  ..x   ab.
  .M&   .Mc
  .OX   ...
  if !play_attack_defend2_n(own, 1, 2, M, b, b, c) && play_attack_defend_n(own, 1, 3, M, b, a, M)

# Leaves a weak stone behind the opponent's
pattern Shape25 own shape_value=-2
  &..   a..
  .X.   .X.
  ..M   ..M
  if dragon_weak(a)

pattern Shape29 own opp_not_dead shape_value=-5
  &.M   abM
  ~X~   ~.~
  if (!attack_code(a) || defence_code(a)) && !play_attack_defend2_n(own, 0, 2, M, b, M, a)

pattern Shape44 own shape_value=2
  ~...~   ~...~
  ~.&X~   a.&.~
  ~.M.x   ~.M..
  ~~.~~   ~~.~~
  if moyo(own, a) != opp

pattern Shape45 own shape_value=-1
  xxx~   abc~
  &..O   d..e
  M...   M...
  ....   ....
  ----   ----
  if !is_same_dragon(d, e) || somewhere(opp, 1, 3, a, b, c)

# Touches a stone that it should attack
pattern Shape48 opp shape_value=-2
  ...   ...
  .&.   .a.
  .M.   .M.
  ...   ...
  if dragon_weak(a)

pattern Shape55 own shape_value=-3
  &.   a.
  X.   ..
  .M   .M
  if dragon_weak(a)

pattern Shape66 opp shape_value=-3
  x&.   .&.
  O.M   abM
  ...   .c.
  ~~~   ~~~
  ~~~   ~~~
  if play_connect_n(own, 0, 3, M, b, c, M, a)

pattern Shape73b own shape_value=1
  ~&O   ~a.
  O.M   ..M
  OoO   ...
  if countlib(a) == 2 && accuratelib(M, opp, 8, 0) > 1

pattern Shape82 opp opp_not_dead no_safety_check shape_value=2
  |&XO   |a..
  |.MX   |.M.
  |.X~   |..~
  |.~~   |b~~
  if !dragon_weak(a) && countlib(a) == 2 && territory(own, b) == opp

pattern Shape85 own opp_not_dead no_safety_check shape_value=-1
  &OX   a..
  MXO   Mb.
  ...   .c.
  xxx   ...
  if (accuratelib(M, opp, 8, 0) == 2 || (countlib(a) >= 3 &&
     accuratelib(M, opp, 8, 0) < accuratelib(c, opp, 8, 0))) && !play_attack_defend_n(own, 0, 1, c, b)

pattern Shape86 opp opp_not_dead no_safety_check shape_value=1
  &O   a.
  MX   Mb
  if play_attack_defend2_n(own, 1, 1, M, a, b) && !safe_move(M, own)

pattern Shape87 own opp_not_dead no_safety_check shape_value=-1
  .&Xx   .a..
  .XO.   ..b.
  .M..   .M..
  if dragon[a].status != DEAD && dragon[b].status != DEAD && dragon_weak(a) && dragon_weak(b) &&
     play_connect_n(own, 0, 1, M, a, b)
