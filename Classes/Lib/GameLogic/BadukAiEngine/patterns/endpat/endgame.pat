# The last points: moves on the borders of territory, with what they gain
db endpat

pattern EE1 own own_not_dead opp_not_dead territory
  ~&Ox   ~a..
  ..Mx   bcM.
  ----   ----
  if is_marginal_eye_space(M) && is_proper_eye_space(b) && is_proper_eye_space(c) &&
     !play_attack_defend_n(opp, 1, 1, M, a)

pattern EE2 own own_not_dead opp_not_dead min_territorial_value=1
  &XXx   &...
  xOOX   .a..
  M..x   M.b.
  ----   ----
  if play_attack_defend_n(opp, 1, 1, b, a)

pattern EE2c own own_not_dead opp_not_dead min_territorial_value=1
  &XX~   &..~
  MOO~   M..a
  ...~   ..bc
  ----   ----
  if somewhere(opp, 1, 2, a, c) && play_attack_defend_n(own, 1, 1, b, b) &&
     !play_attack_defend_n(own, 1, 3, M, 0, b, b)

pattern EE5 opp own_not_dead opp_not_dead territory min_territorial_value=0.1
  ~~~   abc
  &O~   &.d
  .M~   .Me
  ---   ---
  if somewhere(own, 0, 5, b, c, d, e, a)

pattern EE102 opp own_not_dead opp_not_dead territory min_territorial_value=2 followup_value=7
  ~~~&~   ~~~&~
  OXX..   .a...
  .M..~   .M..~
  -----   -----
  if countlib(a) == 3

pattern EE107 own own_not_dead strategic_attack
  +--   +--
  |.M   |.M
  |.&   |.&
  |OX   |.a
  if defence_code(a) && !play_attack_defend_n(own, 0, 1, M, a) && safe_move(M, opp)

pattern EE109 own own_not_dead opp_not_dead territory
  &X
  .M
  --

pattern EE110 own opp_not_dead territory followup_value=5
  &X.O   a..b
  .M..   cMd.
  ----   ----
  if dragon[a].status == ALIVE && dragon[b].status == DEAD && play_attack_defend_n(own, 0, 3, M, d, c, b)

pattern EE201b opp own_not_dead opp_not_dead no_safety_check territory
  ~&X   ~&.
  O.M   .aM
  ---   ---
  if is_marginal_eye_space(a) && is_proper_eye_space(M) && max_eye_value(M) >= 1 && (safe_move(M, own) ||
     play_attack_defend_n(own, 1, 2, M, a, a))
  do if (!safe_move(M, own)) register_known_safe_move(M);

pattern EE302 own own_not_dead opp_not_dead territory min_territorial_value=2 reverse_followup_value=5
  &.   ab
  XM   .M
  --   --
  if is_eye_space(M) && is_proper_eye_space(b) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

pattern EE409 own own_not_dead no_safety_check min_territorial_value=0.5
  |&X~   |&a~
  |XMX   |.M.
  +---   +---
  if dragon[a].status != DEAD

pattern EE416 own own_not_dead opp_not_dead territory
  |.&O~   |.a.~
  |..MX   |..M.
  +----   +----
  if play_attack_defend_n(opp, 1, 1, M, a) && !play_attack_defend_n(own, 1, 1, M, a)
  do add_reverse_followup_value(M, 2 * worm[a].effective_size);

pattern EE504 own own_not_dead territory
  ...
  M.&
  ---
  if moyo(own, M) != own

pattern EE601 own own_not_dead opp_not_dead min_territorial_value=3 followup_value=5
  ~~&~   ~~&~
  .XMX   abM.
  ....   ....
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, b) && !play_attack_defend_n(own, 1, 2, a, M, b)
  do add_replacement_move(a, M, own);

pattern EE806 own own_not_dead opp_not_dead territory min_territorial_value=3
  |.&~~   |a&~~
  |.OX.   |....
  |.MX.   |.M.b
  |....   |....
  +----   +----
  if moyo(own, b) == opp && moyo(own, a) == own

pattern EE903 opp own_not_dead opp_not_dead territory
  ~~&O~   ~~&.~
  ~OOM.   ~..M.
  X....   .a...
  -----   -----
  if !safe_move(a, own)

pattern EF101 own own_not_dead opp_not_dead reverse_followup_value=4
  &..   &a.
  XM.   .M.
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && play_attack_defend_n(own, 1, 2, M, a, a)

pattern EF102 own own_not_dead reverse_followup_value=3
  &.   ab
  MO   Mc
  if is_proper_eye_space(b) && territory(own, b) == own && !play_attack_defend_n(own, 1, 1, M, M) &&
     !play_attack_defend_n(opp, 1, 1, M, M) && play_attack_defend2_n(opp, 1, 1, M, a, c)

pattern CE3 own own_not_dead opp_not_dead territory min_territorial_value=1
  ...
  &MX
  ...

pattern CE4a opp own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=1
  ~~&   ~~&
  OM.   .M.
  ~.O   ~a.
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && (half_eye[a].type != HALF_EYE || false_eye_territory[a])

pattern CE9 opp own_not_dead opp_not_dead safe_for_opponent territory min_territorial_value=1
  .&   a&
  MO   M.
  if is_marginal_eye_space(M) && max_eye_value(M) >= 1 && !safe_move(a, own) && !obvious_false_eye(a, opp)

pattern CE13 opp own_not_dead opp_not_dead territory min_territorial_value=1
  &.X   &a.
  .M.   .M.
  O.O   .b.
  if is_proper_eye_space(a) || is_proper_eye_space(b)

pattern CE16 opp own_not_dead opp_not_dead territory min_territorial_value=1
  .&~   .&~
  .MO   aM.
  X~~   .~~
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && accuratelib(M, own, 8, 0) >= 3

pattern CE18 own own_not_dead opp_not_dead territory min_territorial_value=1
  &X   &.
  .M   aM
  oO   ..
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) > 0

pattern CE21 own own_not_dead opp_not_dead safe_for_opponent territory min_territorial_value=1 reverse_followup_value=2
  M&X   Ma.
  O.O   .b.
  if is_proper_eye_space(b) && countlib(a) == 2 && territory(own, M) != own

pattern CE24 own opp_not_dead min_territorial_value=4
  ~~&X   ~~&.
  XM.O   .M.a
  ~O..   ~.b.
  if moyo(own, b) == own && countlib(a) == 2

pattern CE27 opp min_territorial_value=3
  ...   .a.
  &MX   bMc
  ~O~   ~.~
  if moyo(own, a) == opp && play_break_through_n(own, 2, M, a, b, a, c) == WIN

pattern CE29 opp own_not_dead opp_not_dead no_safety_check territory
  &MX   aM.
  O.X   .b.
  if play_attack_defend2_n(own, 1, 2, M, b, b, a)
  do if (!safe_move(M, own)) register_known_safe_move(M);

pattern EY1 opp own_not_dead opp_not_dead safe_for_opponent territory min_territorial_value=1
  &MO   &Ma
  .X~   b.~
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b] && !dragon_weak(a)

pattern EY5 opp own_not_dead opp_not_dead safe_for_opponent territory min_territorial_value=1
  ~.&   ~.&
  O.M   .aM
  .O~   b.~
  if max_eye_value(b) >= 1 && half_eye[b].type == HALF_EYE && !false_eye_territory[b] &&
     play_attack_defend_n(own, 1, 2, M, a, a) == WIN

# --- any step into the other side's area, and any step against one

pattern EE1a own own_not_dead opp_not_dead territory
  &M
  if territory(own, M) != own && own_territory(own, M) != own

pattern EE2b own own_not_dead opp_not_dead territory
  &.
  .M
  if territory(own, M) != own && area(own, M) != own

pattern EE4 own own_not_dead opp_not_dead territory
  ~&~
  .M.
  ---
  if territory(own, M) != own

pattern EE6 opp own_not_dead opp_not_dead territory
  ~&
  OM
  --

pattern EE7 own own_not_dead opp_not_dead territory
  &MX
  ---

pattern EE101 own own_not_dead opp_not_dead territory
  &.X
  .M.
  ---

pattern EE103 own own_not_dead opp_not_dead territory
  ~o~   ~o~
  &.M   &aM
  if safe_move(a, opp) && cut_mark(a, own)

pattern EE104 own own_not_dead territory
  &M
  XO
  if safe_move(M, opp)
