# Small corners (S), games with many handicap stones or without hope (HH, Reinforce, Th), larger open spaces (LE), better
# moves in the place of others (RE), and an end to copied play (M)
db pat

pattern S1 opp opp_not_dead no_safety_check territory min_territorial_value=5 symmetries=4
  |&X~~   |a.~~
  |.XX~   |...~
  |oMXX   |.M..
  |.o.X   |....
  +----   +----
  if countlib(a) == 3 && neighbours_safe(a)

pattern S10c opp opp_not_dead no_safety_check territory min_territorial_value=8 followup_value=16
  |&XX~~   |c..~~
  |..XX~   |....~
  |.OMXX   |a.M..
  |..X.X   |.b...
  +-----   +-----
  if countlib(c) == 4 && neighbours_safe(c)
  do add_replacement_move(a, M, own); add_replacement_move(b, M, own);

pattern S10d opp opp_not_dead no_safety_check
  |&XX~~   |&..~~
  |M.XX~   |M...~
  |.OOXX   |a....
  |.XX.X   |.....
  +-----   +-----
  do add_replacement_move(a, M, own);

pattern HH1 own min_move_value=40 helper=high_handicap_helper
  .......
  .......
  &..M..O
  .......
  .......

pattern HH3 own min_move_value=30 helper=high_handicap_helper
  ~..o..~
  ~.....~
  ~..M..~
  ~..&..~
  ~.....~
  ~.....~
  -------

pattern Reinforce1 own no_safety_check min_move_value=5 helper=reinforce_helper
  ~...~
  ..M..
  &...O
  .....
  .....
  -----

pattern Reinforce102 own own_not_dead min_move_value=8
  .......
  &..O..O
  ...M...
  .......
  .......
  -------
  if !doing_scoring

pattern LE5 opp own_not_dead opp_not_dead territory
  ~&xx   ~&..
  O...   ab..
  ..M.   .cM.
  ....   ....
  ----   ----
  if !play_connect_n(own, 0, 3, M, b, c, M, a)

pattern LE6 opp own_not_dead opp_not_dead territory moyo
  ~oo~~~   ~.abc~
  ~..M.x   ~..M..
  ~....&   ~d...&
  ~..O~~   ~...~~
  if moyo(own, d) == own && (!somewhere(own, 1, 1, b) || !somewhere(own, 1, 2, a, c))

pattern LE10 own own_not_dead opp_not_dead threat followup_value=5
  &X   &a
  XM   bM
  if moyo(own, M) == opp && !attack_code(a) && !attack_code(b) && safe_move(M, own) &&
     play_attack_defend2_n(own, 1, 1, M, b, a)

pattern LE13 own own_not_dead opp_not_dead territory reverse_followup_value=5
  |~~o~   |~~.~
  |...&   |..a&
  |..OX   |....
  |..MX   |..M.
  |....   |....
  +----   +----
  if play_attack_defend_n(own, 1, 2, M, a, a)

pattern LE15 own own_not_dead moyo
  xxx
  x.x
  .M.
  ...
  ...
  &oO
  ~o~
  if territory(own, M) != own

pattern LE16 own own_not_dead opp_not_dead min_territorial_value=3 followup_value=2
  +----   +----
  |..&.   |.a&.
  |.MXO   |.M..
  |~.X~   |~..~
  do add_replacement_move(a, M, own);

pattern RE1 opp
  &OO~   &..~
  OM.O   aMb.
  XO.O   ....
  ~OO~   ~..~
  if countlib(a) == 1
  do add_replacement_move(b, M, own);

pattern RE10 opp strategic_defense
  xxxx   ....
  ...&   .a.&
  x.OM   ...M
  ~XXO   ~..b
  if dragon[b].status != DEAD
  do add_replacement_move(a, M, own);

pattern RE12 own shape_value=3
  ~~~&X.   ~~~a..
  O.XO..   ..b...
  ....M.   ..c.M.
  ......   ......
  ------   ------
  if countlib(a) == 2 && countlib(b) >= 2 && !play_attack_defend_n(own, 1, 1, M, a)
  do add_replacement_move(c, M, own);

pattern RE13 opp own_not_dead opp_not_dead
  ~&XO   ~&..
  OM..   aMb.
  ~XXO   ~...
  if play_attack_defend_n(own, 1, 2, M, b, M) && play_attack_defend_n(own, 0, 2, M, b, M)
  do backfill_replace(M, a);

pattern RE14 own own_not_dead
  +---   +---
  |..~   |..~
  |M.&   |M.&
  |..O   |a..
  |O.O   |...
  |.O~   |b.~
  if accuratelib(b, own, 8, 0) == 2 && !play_attack_defend_n(own, 1, 2, b, a, a)
  do add_replacement_move(b, M, own);

pattern Th1 opp min_move_value=5 helper=thrash_around_helper
  .....
  &.M.X
  .....
  .....
  -----

pattern Th7 opp no_safety_check min_move_value=4 helper=thrash_around_helper
  ....x   .....
  .&.o.   .&.a.
  .M.o.   .M.b.
  ....x   .....
  if somewhere(own, 0, 2, a, b)

pattern M1 opp min_move_value=30 symmetries=4
  .....   .abc.
  .....   .defg
  ..&..   .hij.
  ..M..   klMn.
  .....   .pqr.
  if play_attack_defend_n(own, 1, 16, M, e, n, d, j, h, f, l, b, q, p, c, a, r, k, g, i) &&
     break_mirror_helper(i, own)
