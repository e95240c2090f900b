# Moves that make territory or a framework away from the edge
db pat

pattern CB1 own own_not_dead moyo helper=jump_out_helper
  .......
  .&.O.M.
  .......

pattern CB101 own own_not_dead moyo shape_value=-1 helper=jump_out_far_helper
  &.....
  ~...M.
  ~.....

pattern CB207 own own_not_dead opp_not_dead safe_for_opponent territory strategic_attack shape_value=2
  ~~x   ~~x
  &M.   &M.
  .XO   .ba
  if countlib(a) >= 2 && (!attack_code(b) || defence_code(b))

pattern CB217a own strategic_attack
  ~.&   ~.&
  .MX   .Ma
  ~OX   ~OX
  if owl_threat(M, a)

pattern CB327 own own_not_dead opp_not_dead weak_connect territory strategic_defense shape_value=3
  ~.~   ~.~
  ...   ...
  .M&   .M&
  OX~   Oa~
  if !attack_code(a) || !play_attack_defend_n(own, 0, 1, M, a)

pattern CB328 own own_not_dead opp_not_dead connect shape_value=3
  ~.~   ~.~
  ...   ...
  .M&   aM&
  OX~   Ob~
  if play_attack_defend2_n(own, 1, 2, M, a, a, b) && (!attack_code(b) || does_attack(M, b))

pattern CB245 own own_not_dead opp_not_dead territory
  ~..~~   ~..~~
  &XXM~   aXdMf
  ~OO.~   ~bOce
  if countlib(a) >= 2 && !play_attack_defend_n(own, 1, 1, M, b) && play_attack_defend2_n(own, 0, 2, M, c, M, b) &&
     (play_attack_defend_n(own, 1, 2, M, c, d) || !somewhere(opp, 1, 2, e, f))

pattern CB239 own opp_not_dead territory strategic_attack strategic_defense
  ..x   ..x
  &MO   bMa
  ~X~   ~X~
  if !is_same_dragon(a, b) && (dragon[a].status == ALIVE || dragon[b].status == ALIVE)

pattern CB241c own own_not_dead opp_not_dead territory
  ..   ..
  M.   M.
  &X   &X
  .O   aO
  if defend_against(M, own, a)

pattern CB258 own own_not_dead opp_not_dead strategic_defense
  ~....   ~....
  o&.M.   oa.M.
  ~....   ~....
  ~X...   ~X...
  if dragon2_at(a).surround_status != 0

pattern CB314 opp own_not_dead opp_not_dead territory
  x&..   x&..
  ~...   ~...
  O.M.   a.M.
  ~o~~   ~o~~
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB322a opp opp_not_dead moyo strategic_attack
  ~~.ooo   ~~.bcd
  ~~.ooo   ~~.efg
  ~~....   ~~....
  xx&.M.   xxa.M.
  ~~....   ~~....
  ~~.ooo   ~~.ooo
  if territory(own, M) != opp && dragon_weak(a) && somewhere(own, 1, 6, b, c, d, e, f, g)

pattern CB333 own own_not_dead opp_not_dead shape_value=3 symmetries=8
  ~.~   ~a~
  &XO   bXc
  .M.   .M.
  ~.~   ~.~
  if !safe_move(a, own) && countlib(b) >= 2 && countlib(c) > 1

pattern CB338b own own_not_dead opp_not_dead territory
  ~xxx   ~abc
  ~.Mx   ~.Md
  &O.x   fOhe
  ~oO~   ~ig~
  if (somewhere(opp, 0, 5, a, b, c, d, e) || area(own, c) == opp) && (same_string(f, g) ||
     play_attack_defend_n(own, 1, 4, M, h, 0, i, i))

pattern CB343 opp own_not_dead opp_not_dead territory reverse_followup_value=2 followup_value=1 min_territorial_value=3
  x&..   x&de
  ..M.   ..M.
  ....   ....
  ..Oo   ..Oo
  ....   .abc
  if moyo(own, a) == own && moyo(own, b) == own && moyo(own, c) == own && moyo(own, d) == opp && moyo(own, e) == opp
