# Points that only look like territory: nobody gets them, or their owner will have to fill them when the side to move has
# made its forcing moves.
db barrierspat

# --- false eyes

pattern Nonterritory1 own joseki_minor symmetries=8
  &X~   &X~
  X.X   XaX
  ~XO   ~XO
  do if (!false_eye_territory[a]) influence_mark_non_territory(a, opp);

pattern Nonterritory1b own joseki_minor
  &x.   &xb
  XoX   XaX
  do if (half_eye[a].type != 0 && safe_move(b, own) && !false_eye_territory[a]) influence_mark_non_territory(a, opp);

pattern Nonterritory1c own joseki_minor symmetries=8
  &X   &X
  X.   Xa
  do if (half_eye[a].type == FALSE_EYE && !false_eye_territory[a]) influence_mark_non_territory(a, opp);

pattern Nonterritory2 own joseki_minor
  &XO   &XO
  X.X   XaX
  do if (!false_eye_territory[a]) influence_mark_non_territory(a, opp);

# --- between living stones of both colours

pattern Nonterritory5 own joseki_minor
  &.X   &aX
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(a, own);

pattern Nonterritory6 own joseki_minor
  &.   &a
  ~X   ~X
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(a, own);

pattern Nonterritory7 own joseki_minor
  &.X   &.X
  ...   .a.
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(a, own);

# --- the opponent has to block

pattern Nonterritory7c own joseki_minor
  ~&~   ~&~
  X.X   XaX
  ~.~   ~b~
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory8 own joseki_minor
  ~X~   ~X~
  &..   &ab
  ~.~   ~.~
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory8b own joseki_minor
  &X   &X
  ..   .a
  if !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory9 own joseki_minor
  &X   &X
  X.   Xa
  if !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory10 own joseki_minor
  ~X~   ~X~
  &..   &ab
  ~O~   ~O~
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory11 own joseki_minor
  &X~   &X~
  ...   .ab
  ~X~   ~X~
  if !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory12 own joseki_minor
  &X~   &X~
  X.X   XaX
  ~.~   ~b~
  if play_attack_defend_n(own, 0, 2, a, b, a)
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(b, opp);

pattern Nonterritory13 own joseki_minor
  ~.X~   ~.X~
  &...   &.ab
  ~.X~   ~.X~
  if play_attack_defend_n(own, 0, 2, a, b, a)
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(b, opp);

pattern Nonterritory14 opp joseki_minor
  &.O   &bO
  ...   .a.
  ~.X   ~.X
  if !play_attack_defend_n(own, 1, 2, a, b, a)
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(b, opp);

# --- the opponent's block leaves a cut

pattern Nonterritory15 own joseki_minor
  ~&~   ~&~
  X.X   XaX
  ..~   cb~
  if safe_move(a, own) && !play_attack_defend_n(own, 1, 3, a, b, c, c)
  do influence_mark_non_territory(c, opp);

pattern Nonterritory16 own joseki_minor
  X.&   Xa&
  ..X   cbX
  if safe_move(a, own) && !play_attack_defend_n(own, 1, 3, a, b, c, c)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp);

pattern Nonterritory17 own joseki_minor
  ~&~   ~&~
  X..   Xa.
  ..X   cbX
  if !play_attack_defend2_n(own, 1, 3, a, b, c, a, c)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp);

pattern Nonterritory17b own joseki_minor
  &X.   &Xc
  ...   .ab
  if !play_attack_defend2_n(own, 1, 3, a, b, c, a, c)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp);

pattern Nonterritory18a own joseki_minor
  ~X.   ~Xc
  &..   &ab
  ~~X   ~~X
  if !play_attack_defend2_n(own, 1, 3, a, b, c, a, c)
  do influence_mark_non_territory(c, opp);

# --- the opponent has to answer an atari

pattern Nonterritory52 own joseki_minor
  &~~   &~~
  .XO   cbd
  ~.~   ~a~
  if countlib(b) == 2 && !adjacent_to_stone_in_atari(b) && !play_attack_defend2_n(own, 1, 1, c, c, d)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory18b opp joseki_minor
  .&.   abc
  ~O~   ~O~
  if countlib(b) == 2 && safe_move(a, own) && !attack_code(b)
  do influence_mark_non_territory(c, opp);

pattern Nonterritory19 opp joseki_minor
  ~.   ~c
  .&   ab
  ~O   ~O
  if countlib(b) == 2 && safe_move(a, own) && !attack_code(b)
  do influence_mark_non_territory(c, opp);

pattern Nonterritory20 opp joseki_minor
  .~~   a~~
  &X.   bXc
  O~~   O~~
  if countlib(b) == 2 && !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(c, opp);

# --- the opponent has to connect when a liberty is filled

pattern Nonterritory21 own joseki_minor
  ~.   ~a
  &X   &c
  X.   db
  if !play_attack_defend_n(own, 1, 1, a, a) && !play_attack_defend2_n(own, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory22 own joseki_minor
  &X.   &ca
  X.~   db~
  if !play_attack_defend_n(own, 1, 1, a, a) && !play_attack_defend2_n(own, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory23 own joseki_minor
  .X   aX
  &X   &c
  X.   db
  if !play_attack_defend2_n(own, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

# The peep at a tiger's mouth
pattern Nonterritory24 own joseki_minor
  &X~   &c~
  ..X   abX
  ~X~   ~d~
  if !play_attack_defend_n(own, 1, 1, a, a) && !play_attack_defend2_n(own, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory26 own joseki_minor
  ~~X~   ~~c~
  &..X   &abX
  ~~X~   ~~d~
  if !play_attack_defend2_n(own, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory27 own joseki_minor
  &.X   &ac
  ~X.   ~db
  if safe_move(a, own) && !play_attack_defend2_n(own, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

# The peep at a jump
pattern Nonterritory28 own joseki_minor
  &.O   &aO
  X.X   cbd
  ~.~   ~.~
  if !play_connect_n(own, 1, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, opp);

# --- the opponent has to capture a dead stone

pattern Nonterritory29 opp joseki_minor
  O&~   Oc~
  ~o.   ~ba
  if somewhere(own, 0, 1, b) && countlib(c) <= 2 && attack_code(b)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory30 opp joseki_minor
  O&o.   Ocba
  if somewhere(own, 0, 1, b) && countlib(c) <= 2 && attack_code(b)
  do influence_mark_non_territory(a, opp);

# --- the side to move has to connect

pattern Nonterritory42 own joseki_minor symmetries=8
  &X   bX
  .O   ac
  if !play_attack_defend2_n(opp, 0, 1, a, b, c) && !adjacent_to_defendable_stone_in_atari(b) &&
     !adjacent_to_defendable_stone_in_atari(c)
  do influence_mark_non_territory(a, own);

pattern Nonterritory31 opp joseki_minor
  ~.   ~a
  &O   &c
  O.   db
  if !play_attack_defend_n(opp, 1, 1, a, a) && !play_attack_defend2_n(opp, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, own);

pattern Nonterritory32 opp joseki_minor
  &O.   &ca
  O.~   db~
  if !play_attack_defend_n(opp, 1, 1, a, a) && !play_attack_defend2_n(opp, 0, 3, a, 0, b, c, d)
  do influence_mark_non_territory(b, own);

pattern Nonterritory33 opp joseki_minor
  &OX   &OX
  O.O   OaO
  if !play_attack_defend_n(opp, 1, 1, a, a)
  do influence_mark_non_territory(a, own);

pattern Nonterritory34 opp joseki_minor
  &O~   &c~
  O.O   dbO
  ~OX   ~OX
  if !play_attack_defend2_n(opp, 0, 1, b, c, d)
  do influence_mark_non_territory(b, own);
