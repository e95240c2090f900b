# The last points away from the edge (see edge.pat)
db endpat

# --- what prevents a forcing move

pattern EF101 own own_not_dead opp_not_dead reverse_followup_value=4
  &..   &a.
  XM.   XM.
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && play_attack_defend_n(own, 1, 2, M, a, a)

pattern EF102 own own_not_dead reverse_followup_value=3 symmetries=8
  &.   ab
  MO   Mc
  if is_proper_eye_space(b) && territory(own, b) == own && !play_attack_defend_n(own, 1, 1, M, M) &&
     !play_attack_defend_n(opp, 1, 1, M, M) && play_attack_defend2_n(opp, 1, 1, M, a, c)

# --- any step at a boundary: the influence tells what it is worth

pattern CE6 own own_not_dead opp_not_dead territory symmetries=8
  &MX

pattern CE12 own own_not_dead opp_not_dead territory
  &M
  ~X

pattern CE22 own own_not_dead opp_not_dead territory
  &M.
  ~.X

pattern CE26 own own_not_dead opp_not_dead territory symmetries=8
  &M.X

pattern CE28b own own_not_dead opp_not_dead territory
  &.
  .M
  ~X

pattern CE31 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=0.1 symmetries=8
  &X
  XM

pattern CE32 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=0.1
  &X
  MO

pattern CE34 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=0.1
  ~X~
  &MO

# Nothing is left to gain around it.
pattern CE33 own own_not_dead opp_not_dead max_territorial_value=0.1 symmetries=4
  ~X~
  &MO
  ~X~

pattern CE3 own own_not_dead opp_not_dead territory min_territorial_value=1
  ...
  &MX
  ...

# --- closing

pattern CE4a opp own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=1
  ~~&   ~~&
  OM.   OM.
  ~.O   ~aO
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && (half_eye[a].type != HALF_EYE || false_eye_territory[a])

pattern CE13 opp own_not_dead opp_not_dead territory min_territorial_value=1
  &.X   &aX
  .M.   .M.
  O.O   ObO
  if is_proper_eye_space(a) || is_proper_eye_space(b)

pattern CE16 opp own_not_dead opp_not_dead territory min_territorial_value=1
  .&~   .&~
  .MO   aMO
  X~~   X~~
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && accuratelib(M, own, 8, 0) >= 3

pattern CE18 own own_not_dead opp_not_dead territory min_territorial_value=1
  &X   &X
  .M   aM
  oO   oO
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) > 0

pattern CE21 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1 reverse_followup_value=2
  M&X   MaX
  O.O   ObO
  if is_proper_eye_space(b) && countlib(a) == 2 && territory(own, M) != own

pattern CE24 own opp_not_dead min_territorial_value=4
  ~~&X   ~~&X
  XM.O   XM.a
  ~O..   ~Ob.
  if moyo(own, b) == own && countlib(a) == 2

pattern CE1 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1 reverse_followup_value=1
  ~&~   ~&~
  XM.   XMa
  ~O~   ~O~
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) > 0

pattern CE2 own own_not_dead opp_not_dead territory min_territorial_value=1
  ~&o   ~&o
  .M.   .Ma
  ~Oo   ~Oo
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) > 0

pattern CE4b opp own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=2
  ~Oo   ~Oo
  &M.   &Ma
  ~.O   ~.O
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern CE14 opp own_not_dead opp_not_dead territory min_territorial_value=2 reverse_followup_value=3
  ~O.   ~Ob
  &M.   &Ma
  ~O.   ~Oc
  if is_proper_eye_space(a) && is_proper_eye_space(b) && is_proper_eye_space(c) &&
     !play_attack_defend_n(opp, 1, 1, M, M)

pattern CE15 opp own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1 reverse_followup_value=2
  &Oo   &Oo
  OM.   OMa
  ~o~   ~o~
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern CE15b opp own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=2
  ~O~   ~O~
  .M.   .Ma
  &.O   &.O
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# --- pushing in

pattern CE9 opp own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1
  .&   a&
  MO   MO
  if is_marginal_eye_space(M) && max_eye_value(M) >= 1 && !safe_move(a, own) && !obvious_false_eye(a, opp)

pattern CE27 opp min_territorial_value=3
  ...   .a.
  &MX   bMc
  ~O~   ~O~
  if moyo(own, a) == opp && play_break_through_n(own, 2, M, a, b, a, c) == WIN

pattern CE29 opp own_not_dead opp_not_dead no_safety_check territory
  &MX   aMX
  O.X   ObX
  if play_attack_defend2_n(own, 1, 2, M, b, b, a)
  do if (!safe_move(M, own)) register_known_safe_move(M);

pattern CE16b opp own_not_dead opp_not_dead territory min_territorial_value=1
  ~&~   ~&~
  OM.   OMa
  ~X~   ~X~
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) > 0

pattern CE17 opp own_not_dead opp_not_dead territory min_territorial_value=1
  ~&x   ~&x
  .M.   .Ma
  OXx   OXx
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) > 0 && accuratelib(M, own, 8, 0) >= 2

pattern CE19 opp own_not_dead opp_not_dead territory min_territorial_value=1
  ~&x   ~&x
  OM.   OMa
  ~.X   ~.X
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# The opponent cannot block at once.
pattern CE20a opp own_not_dead opp_not_dead territory min_territorial_value=2
  ~&~   ~&~
  OM.   OMa
  ~X~   ~X~
  if is_proper_eye_space(a) && play_attack_defend_n(own, 1, 2, M, a, a)

pattern CE20b opp own_not_dead opp_not_dead territory min_territorial_value=1
  O&x   O&x
  .M.   .Ma
  O.X   O.X
  if is_proper_eye_space(a) && accuratelib(M, own, 8, 0) >= 3

pattern CE20c opp own_not_dead opp_not_dead territory min_territorial_value=1
  O&~   O&~
  .M.   .Ma
  OX~   OX~
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# --- kos

pattern CE23 opp own_not_dead no_safety_check min_territorial_value=0.5
  ~&O~   ~&O~
  XMXO   XMaO
  ~XO~   ~XO~
  if dragon[a].status != DEAD

pattern CE28 opp opp_not_dead min_territorial_value=0.6
  ~O&~   ~O&~
  OMOX   OMaX
  ~OX~   ~OX~
  if dragon[a].status != DEAD

# --- making or spoiling a half eye

pattern EY1 opp own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1
  &MO   &Ma
  .X~   bX~
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b] && !dragon_weak(a)

pattern EY2 opp own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1
  &M~   &M~
  .XO   bXa
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b] && !dragon_weak(a)

pattern EY3 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1
  &M   &M
  .O   bO
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b]

pattern EY4 own own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1
  ~&~   ~&~
  O..   Ob.
  ~.M   ~.M
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b]

pattern EY5 opp own_not_dead opp_not_dead territory safe_for_opponent min_territorial_value=1
  ~.&   ~.&
  O.M   OaM
  .O~   bO~
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b] &&
     play_attack_defend_n(own, 1, 2, M, a, a) == WIN
