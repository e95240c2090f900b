# Where the side to move can push in from one of its stones, anywhere on the board (see intrusions_edge.pat)
db barrierspat

# --- into open space

pattern Intrusion34 own cut value=10 symmetries=8
  ~...
  &.7.
  ~...
  also 0

pattern Intrusion23 own cut value=30 symmetries=8
  ~~...   ~~...
  O&.7.   Oab7.
  ~~...   ~~...
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion24 own cut value=20 symmetries=8
  o...   a...
  &.7.   &.7.
  o...   b...
  if somewhere(own, 0, 2, a, b)

pattern Intrusion25 own cut own_not_dead value=10
  O....
  &..7.
  ~....

pattern Intrusion15 own cut value=30
  &...   ac..
  ..7.   ..7.
  O...   b...
  also countlib(a) >= 3 && countlib(b) >= 3 && !play_attack_defend_n(opp, 1, 1, c, a)

# --- pushes

pattern Intrusion26 own cut value=30
  ~X~   ~X~
  &7.   ab.
  ~..   ~..
  if safe_move(b, own)
  also !play_attack_defend_n(opp, 1, 1, b, a)

# The opponent cannot hane at the head.
pattern Intrusion27 own cut value=30
  ~X.   ~Xd
  &.7   abc
  ~..   ~..
  if safe_move(b, own) && play_attack_defend_n(own, 1, 3, b, c, d, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion28 own cut value=50 symmetries=8
  ~X.   ~d.
  &77   abc
  ~X.   ~e.
  if safe_move(b, own) && play_break_through_n(own, 2, b, c, d, c, e) == WIN
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion29 own cut value=50 symmetries=8
  ~X~   ~X~
  &.7   abc
  ~X~   ~X~
  if safe_move(b, own) && play_attack_defend_n(own, 1, 2, b, c, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion30 own cut value=30
  ~X~   ~X~
  &7.   ab.
  ~.X   ~cX
  if play_attack_defend_n(own, 0, 2, b, c, b)
  also !play_attack_defend_n(opp, 1, 1, b, a)

# Through the waist of a knight's move
pattern Intrusion30a own cut value=40
  ~X~   ~X~
  &..   abd
  ~7X   ~cX
  if !play_attack_defend2_n(own, 1, 3, b, d, c, b, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion31 own cut value=30
  X~~   X~~
  &7.   ab.
  ~.X   ~.X
  if safe_move(b, own)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion32 own cut value=30
  OX~   Oc~
  &77   &a7
  O..   O..
  ~X~   ~d~
  if !play_connect_n(own, 1, 1, a, c, d)

pattern Intrusion33 own cut value=30
  ~X~   ~X~
  &7.   ab.
  ~O~   ~O~
  if !play_attack_defend_n(own, 1, 1, b, b)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion35 own cut value=5 symmetries=8
  ~.~
  &7X
  ~.~

# --- hane and cuts

pattern Intrusion36 own cut value=30
  &X~   aX~
  .7.   bc.
  ~.~   ~.~
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion37 own cut value=30
  &X~   &a~
  .7.   .b.
  ~.~   ~.~
  if countlib(a) == 2 && safe_move(b, own)

# The opponent cannot answer with another hane.
pattern Intrusion38 own cut value=30
  &X.   &ed
  ..7   .bc
  ~.~   ~.~
  if countlib(e) <= 3 && !play_attack_defend2_n(own, 0, 3, b, c, d, c, e)

pattern Intrusion39 own cut value=30
  &X~   aX~
  .7X   bcX
  ~.~   ~.~
  if !play_attack_defend_n(own, 1, 1, c, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion40 own cut value=30
  &X~   aX~
  .7.   bc.
  ~X~   ~X~
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion20 own cut value=30
  &X~   aX~
  .7.   bc.
  O.~   d.~
  if !play_attack_defend_n(own, 1, 2, c, b, c)
  also !play_attack_defend_n(opp, 1, 1, b, a) && play_attack_defend2_n(opp, 0, 1, c, a, d)

pattern Intrusion41 own cut value=30 symmetries=8
  &X   bX
  X7   Xa
  if !play_attack_defend_n(own, 1, 1, a, a) && play_attack_defend2_n(own, 0, 1, a, a, b)

pattern Intrusion42 own cut value=50 symmetries=8
  &X~   &a~
  X77   bc7
  ~7~   ~7~
  if safe_move(c, own) && !play_attack_defend2_n(own, 0, 1, c, a, b)

# The clamp
pattern Intrusion43 own cut value=30
  ~.~   ~.~
  &X7   &ab
  ~.~   ~c~
  if countlib(a) <= 3 && !play_attack_defend_n(own, 1, 2, b, c, b) && play_attack_defend_n(own, 1, 2, b, c, a)

pattern Intrusion51b own cut opp_not_dead value=20 move=e
  ~O~   ~O~
  X&X   a&c
  7X7   dbe
  if play_break_through_n(own, 0, a, b, c) == WIN && (!is_ko_point(a) || play_attack_defend2_n(own, 1, 1, d, b, c)) &&
     (!is_ko_point(c) || play_attack_defend2_n(own, 1, 1, e, b, a))

pattern Intrusion51a own cut value=20
  ~.~   ~.~
  X&X   a&c
  7X7   7b7
  if play_break_through_n(own, 0, a, b, c) == WIN

# --- jumps past the opponent's stones

pattern Intrusion44b own cut value=30
  ~X.~   ~X.~
  &.7.   abc.
  ~..~   ~..~
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion45 own cut value=30
  ~.X~   ~.X~
  &.7.   ab7.
  ~..~   ~..~
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion46 own cut value=30
  ~..X   ~..X
  &.7.   ab7.
  ~...   ~...
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion47 own cut value=30
  ~.X~   ~.X~
  &.7.   abc.
  ~.X~   ~.X~
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)

pattern Intrusion48 own cut value=20
  ~.~~   ~.~~
  &.7X   &.aX
  ~.~~   ~.~~
  if !play_attack_defend_n(own, 1, 1, a, a)

pattern Intrusion49 own cut value=30
  ~X..~   ~X..~
  ~....   ~....
  &.77.   a.77.
  ~....   ~....
  ~X..~   ~X..~
  if countlib(a) > 3

pattern Intrusion50 own cut value=30
  ~~X~   ~~X~
  &.7.   a.b.
  ~...   ~...
  ~~X~   ~~X~
  if play_attack_defend2_n(own, 0, 1, b, a, b)

# --- diagonal moves and knight's moves

pattern Intrusion52 own cut value=30
  &.X
  .7.
  ~.~

pattern Intrusion53 own cut value=30
  &..   ab.
  .7X   .7X
  ~..   ~..
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion54 own cut value=30 symmetries=8
  &..
  .7.
  ..X

pattern Intrusion55 own cut own_not_dead value=30
  &..X
  ..7.
  ~...

pattern Intrusion56 own cut value=30
  &...
  ..7.
  ...X

pattern Intrusion57 own cut value=30
  &X.~   aX.~
  ..7.   .bc.
  ~...   ~...
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)

pattern Intrusion58 own cut value=30
  &.X~   a.X~
  ..7.   .bc.
  ~...   ~...
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)

pattern Intrusion59 own cut value=20
  &...   a...
  ..7X   .bcX
  ~...   ~...
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)

pattern Intrusion60 own cut value=30
  &...   ab..
  ..7.   ..c.
  ~.X.   ~.X.
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)

pattern Intrusion63 own cut value=30
  &.X
  ...
  .7.
  ~.~
