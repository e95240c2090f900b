# The last points at the edge. These patterns are asked only when no move is worth more than six points. Where the
# influence misjudges a boundary, they give the least that the move is worth.
db endpat

# --- hane and descent on the first line

pattern EE1 own own_not_dead opp_not_dead territory
  ~&Ox   ~aOx
  ..Mx   bcMx
  ----   ----
  if is_marginal_eye_space(M) && is_proper_eye_space(b) && is_proper_eye_space(c) &&
     !play_attack_defend_n(opp, 1, 1, M, a)

pattern EE109 own own_not_dead opp_not_dead territory
  &X
  .M
  --

pattern EE206 own own_not_dead opp_not_dead territory
  &X
  M.
  --

# After the descent, no block and no connection are needed.
pattern EE1a own own_not_dead opp_not_dead territory min_territorial_value=2
  .&X   a&X
  .M.   bM.
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(b) && is_proper_eye_space(a)

pattern EE4 own own_not_dead opp_not_dead territory min_territorial_value=2
  &X.   &Xa
  .M.   .Mb
  ---   ---
  if is_proper_eye_space(a) && is_proper_eye_space(b) && !play_attack_defend_n(own, 1, 2, M, b, M)

pattern EE6 own own_not_dead opp_not_dead territory min_territorial_value=1
  O&X   O&X
  .M.   aM.
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern EE7 own own_not_dead opp_not_dead territory min_territorial_value=1
  &XX   &XX
  .M.   .Ma
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# The hane that cannot be blocked
pattern EE101 own own_not_dead opp_not_dead territory min_territorial_value=3 followup_value=2
  &X.   &Xc
  .M.   .Ma
  ---   ---
  if is_proper_eye_space(c) && play_attack_defend_n(own, 1, 2, M, a, a)

pattern EE103 own own_not_dead opp_not_dead territory min_territorial_value=3 reverse_followup_value=4
  .&X   c&X
  .M.   aM.
  ---   ---
  if is_proper_eye_space(c) && play_attack_defend_n(opp, 1, 2, M, a, a)

pattern EE5 opp own_not_dead opp_not_dead territory min_territorial_value=0.1
  ~~~   abc
  &O~   &Od
  .M~   .Me
  ---   ---
  if somewhere(own, 0, 5, b, c, d, e, a)

pattern EE107 own own_not_dead strategic_attack
  +--   +--
  |.M   |.M
  |.&   |.&
  |OX   |Oa
  if defence_code(a) && !play_attack_defend_n(own, 0, 1, M, a) && safe_move(M, opp)

pattern EE110 own opp_not_dead territory followup_value=5
  &X.O   aX.b
  .M..   cMd.
  ----   ----
  if dragon[a].status == ALIVE && dragon[b].status == DEAD && play_attack_defend_n(own, 0, 3, M, d, c, b)

# --- blocks and connections

pattern EE2 own own_not_dead opp_not_dead min_territorial_value=1
  &XXx   &XXx
  xOOX   xaOX
  M..x   M.bx
  ----   ----
  if play_attack_defend_n(opp, 1, 1, b, a)

pattern EE2b own own_not_dead opp_not_dead min_territorial_value=1
  X&~   X&~
  OM.   aM.
  ---   ---
  if play_attack_defend_n(opp, 1, 1, M, a)

pattern EE2c own own_not_dead opp_not_dead min_territorial_value=1
  &XX~   &XX~
  MOO~   MOOa
  ...~   ..bc
  ----   ----
  if somewhere(opp, 1, 2, a, c) && play_attack_defend_n(own, 1, 1, b, b) && !play_attack_defend_n(own, 1, 3, M, 0, b, b)

pattern EE302 own own_not_dead opp_not_dead territory min_territorial_value=2 reverse_followup_value=5
  &.   ab
  XM   XM
  --   --
  if is_eye_space(M) && is_proper_eye_space(b) && play_attack_defend2_n(own, 0, 2, M, b, M, a)

pattern EE301 own own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=1
  &O~   &O~
  XM.   XMa
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern EE303 own own_not_dead opp_not_dead territory
  &M
  X.
  --

pattern EE104 own own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=2
  ~&~
  X.M
  ...
  ---
  if is_marginal_eye_space(M)

pattern EE105 own own_not_dead opp_not_dead territory min_territorial_value=2 reverse_followup_value=2
  ~&~   ~&~
  XM.   XMa
  x..   x..
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# Drawing back where a block would be cut
pattern EE106 own own_not_dead opp_not_dead territory strategic_defense min_territorial_value=2 reverse_followup_value=6
  &M   cM
  X.   Xa
  --   --
  if is_proper_eye_space(M) && !play_attack_defend2_n(own, 0, 2, a, M, a, c)

pattern EE108 own own_not_dead opp_not_dead territory strategic_defense min_territorial_value=1
  X&M
  .O.
  ---
  if safe_move(M, opp)

pattern EE202 own own_not_dead opp_not_dead territory min_territorial_value=0.5
  ~&~   ~&~
  .M.   .Ma
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern EE203 own own_not_dead opp_not_dead min_territorial_value=0.1
  X&~
  .M.
  ---
  if is_proper_eye_space(M)

pattern EE204 own own_not_dead opp_not_dead territory min_territorial_value=1
  X.&   X.&
  .M.   .Ma
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# --- pushes and jumps

pattern EE102 opp own_not_dead opp_not_dead territory min_territorial_value=2 followup_value=7
  ~~~&~   ~~~&~
  OXX..   OaX..
  .M..~   .M..~
  -----   -----
  if countlib(a) == 3

pattern EE201b opp own_not_dead opp_not_dead no_safety_check territory
  ~&X   ~&X
  O.M   OaM
  ---   ---
  if is_marginal_eye_space(a) && is_proper_eye_space(M) && max_eye_value(M) >= 1 && (safe_move(M, own) ||
     play_attack_defend_n(own, 1, 2, M, a, a))
  do if (!safe_move(M, own)) register_known_safe_move(M);

pattern EE201 own own_not_dead opp_not_dead territory min_territorial_value=1 followup_value=0.5
  ~Xx   ~Xx
  &M.   &Ma
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && max_eye_value(a) >= 1

pattern EE205 own own_not_dead opp_not_dead territory min_territorial_value=2 followup_value=1
  ~Xx   ~Xx
  &M.   &Ma
  ...   ..b
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && is_proper_eye_space(b)

pattern EE410 own own_not_dead opp_not_dead territory min_territorial_value=0.75
  &.X   &.X
  .M.   .Ma
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

# The monkey jump
pattern EE415 own own_not_dead opp_not_dead territory min_territorial_value=8
  OXXxx   OXXxx
  &...x   c..ax
  ...M.   ...Mb
  -----   -----
  if is_proper_eye_space(a) && is_proper_eye_space(b) && countlib(c) > 3 && !play_attack_defend_n(own, 1, 1, M, M)

pattern EE501 own own_not_dead opp_not_dead territory min_territorial_value=2
  ~XXx   ~XXx
  &...   &..a
  ..M.   ..Mb
  ----   ----
  if is_proper_eye_space(a) && is_proper_eye_space(b)

pattern EE502 own own_not_dead opp_not_dead territory min_territorial_value=1
  X.X   X.X
  &M.   &Ma
  ---   ---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern EE504 own own_not_dead territory
  ...
  M.&
  ---
  if moyo(own, M) != own

pattern EE601 own own_not_dead opp_not_dead min_territorial_value=3 followup_value=5
  ~~&~   ~~&~
  .XMX   abMX
  ....   ....
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, b) && !play_attack_defend_n(own, 1, 2, a, M, b)
  do add_replacement_move(a, M, own);

pattern EE903 opp own_not_dead opp_not_dead territory
  ~~&O~   ~~&O~
  ~OOM.   ~OOM.
  X....   Xa...
  -----   -----
  if !safe_move(a, own)

# --- single stones and kos

# Filling a ko
pattern EE802 own opp_not_dead min_territorial_value=0.6
  ~&X~   ~&X~
  OMOX   OMaX
  ----   ----
  if dragon[a].status != DEAD

# Taking that ko
pattern EE803 own own_not_dead no_safety_check min_territorial_value=0.6
  ~X&~   ~X&~
  XMXO   XMaO
  ----   ----
  if dragon[a].status != DEAD

pattern EE804 own opp_not_dead min_territorial_value=2
  ~&X   ~&X
  MXO   MaO
  ---   ---
  if dragon[a].status == CRITICAL

pattern EE851 own opp_not_dead min_territorial_value=2
  &XX   &XX
  MOX   MaX
  ---   ---
  if dragon[a].status == CRITICAL

# A throw-in whose captor would be captured
pattern EE901 opp own_not_dead opp_not_dead no_safety_check territory min_territorial_value=0.1
  O&~   O&~
  XM.   XMa
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Between two strings, one of which can then be captured
pattern EE902 opp own_not_dead opp_not_dead no_safety_check territory min_territorial_value=0.5
  ~O~   ~O~
  &MX   aMb
  ---   ---
  if play_attack_defend2_n(own, 1, 1, M, a, b)

# A connection where the opponent would throw in
pattern EE1002 opp own_not_dead opp_not_dead min_territorial_value=0.1 reverse_followup_value=5
  ~&~   ~&~
  OMO   aMb
  ---   ---
  if countlib(a) + countlib(b) <= 4

# --- neutral points that may be worth something

pattern EE1003 opp own_not_dead opp_not_dead territory safe_for_opponent strategic_defense reverse_followup_value=0.5
  OM&
  ---
  if is_marginal_eye_space(M)
