# Games with many handicap stones or without hope (HH, Reinforce, Th), larger open spaces (LE), better moves in the place
# of others (RE), and an end to copied play (M)
db pat

pattern HH1 own min_move_value=40 helper=high_handicap_helper
  .......
  .......
  &..M..O
  .......
  .......

pattern HH2 own min_move_value=40 helper=high_handicap_helper
  |.......
  |.......
  |.......
  |...&...
  |.......
  |.....M.
  |.......
  |.......
  +-------

pattern HH3 own min_move_value=30 helper=high_handicap_helper
  ~..o..~
  ~.....~
  ~..M..~
  ~..&..~
  ~.....~
  ~.....~
  -------

pattern HH4 own min_move_value=30 helper=high_handicap_helper
  |......
  |......
  |..M...
  |......
  |...&..
  |......
  |......
  +------

pattern HH5 own min_move_value=30 helper=high_handicap_helper
  |.......
  |.......
  |.......
  |...&.M.
  |.......
  |.......
  |.......
  +-------

pattern HH6 own min_move_value=30 helper=high_handicap_helper
  .......
  &.....O
  ...M...
  .......
  .......
  -------

pattern HH7 own min_move_value=20 helper=high_handicap_helper
  .....
  .....
  &.M..
  .....
  .....

pattern HH8 own min_move_value=10 helper=high_handicap_helper
  |....
  |...&
  |..M.
  |....
  |....
  +----

pattern HH9 own min_move_value=10 helper=high_handicap_helper
  .&.
  ...
  .M.
  ...
  ...
  ---

pattern HH10 own min_move_value=5 helper=high_handicap_helper
  &...o
  .....
  ..M..
  .....
  .....

pattern HH11 own min_move_value=5 helper=high_handicap_helper
  .....
  &....
  ..M..
  .....
  .....
  -----

pattern HH12 own min_move_value=3 helper=high_handicap_helper
  &...
  ..M.
  ....

pattern HH13 own min_move_value=2 helper=high_handicap_helper
  |....
  |..&.
  |..M.
  |....
  +----

pattern HH14 own min_move_value=1 helper=high_handicap_helper
  &..
  .M.
  ...

pattern HH15 own min_move_value=1 helper=high_handicap_helper
  ~...
  &M..
  ~...

pattern HH16 own min_move_value=1 helper=high_handicap_helper
  &..
  .M.
  ...
  ---

pattern HH17 own min_move_value=1 helper=high_handicap_helper symmetries=8
  ~...~
  &..M.
  ~...~

pattern Reinforce1 own no_safety_check min_move_value=5 helper=reinforce_helper
  ~...~
  ..M..
  &...O
  .....
  .....
  -----

pattern Reinforce2 own no_safety_check min_move_value=3 helper=reinforce_helper
  ~&~
  .M.
  ...
  ...
  ---

pattern Reinforce3 own no_safety_check min_move_value=2 helper=reinforce_helper
  &..O
  .M..
  ....

pattern Reinforce4 own no_safety_check min_move_value=1 helper=reinforce_helper
  &.O
  .M.
  ...

pattern Reinforce5 opp no_safety_check min_move_value=1 helper=reinforce_helper
  ~&~
  OM.
  ~..

pattern Reinforce102 own own_not_dead min_move_value=8 symmetries=8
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

# Under two stones that face each other
pattern LE12 own own_not_dead opp_not_dead
  &.X
  ...
  .M.
  ---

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

# Gains as much without losing a point
pattern RE2 own
  OO&X   OO&X
  ..MX   .aMX
  ----   ----
  do add_replacement_move(a, M, own);

pattern RE3 own
  OO&X   OO&X
  ..M.   .aM.
  ----   ----
  do add_replacement_move(a, M, own);

pattern RE6 own
  O&OO~   O&OO~
  OXM.o   ObMao
  -----   -----
  if countlib(b) == 1
  do add_replacement_move(a, M, own);

pattern RE8 own
  ----   ----
  ....   ....
  O.MX   OaMX
  OO&X   OO&X
  do add_replacement_move(a, M, own);

pattern RE9 opp
  ~&~   ~&~
  OMO   OMO
  O.O   OaO
  ---   ---
  do add_replacement_move(a, M, own);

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

pattern Th2 opp min_move_value=5 helper=thrash_around_helper
  ......
  &.M..X
  ......
  ......
  ------

pattern Th3 opp min_move_value=5 helper=thrash_around_helper
  ....
  &...
  ..M.
  ....
  ....
  ----

pattern Th4 opp min_move_value=4 helper=thrash_around_helper
  .&.
  ...
  .M.
  ...
  ...
  ---

pattern Th5 opp min_move_value=4 helper=thrash_around_helper
  &..
  .M.
  ...
  ...
  ---

pattern Th6 opp no_safety_check min_move_value=3 helper=thrash_around_helper
  &..
  .M.
  ~.x

pattern Th7 opp no_safety_check min_move_value=4 helper=thrash_around_helper
  ....x   .....
  .&.o.   .&.a.
  .M.o.   .M.b.
  ....x   .....
  if somewhere(own, 0, 2, a, b)

pattern Th8 opp no_safety_check min_move_value=3 helper=thrash_around_helper
  x...   x...
  &M.o   &M.a
  x..o   x..b
  if somewhere(own, 0, 2, a, b)

pattern Th9 own min_move_value=3 helper=thrash_around_helper
  ~...~
  &..M.
  .....
  .....
  -----

pattern Th10 own min_move_value=3 helper=thrash_around_helper
  ~...
  &.M.
  ~...

pattern Th11 own min_move_value=3 helper=thrash_around_helper
  &...
  ..M.
  ~...

pattern Th12 own no_safety_check min_move_value=3 helper=thrash_around_helper
  &X
  .M
  ~.

pattern Th13 own no_safety_check min_move_value=3 helper=thrash_around_helper
  &X~
  XM.
  x..

pattern Th14 own min_move_value=3 helper=thrash_around_helper
  &..~
  ..M.
  ....
  ----

pattern Th15 opp safe_for_opponent min_move_value=2 helper=thrash_around_helper
  &.X
  .M.
  ~.x

pattern Th16 own min_move_value=2 helper=thrash_around_helper
  X.~
  &M.
  ~.~

pattern Th17 own min_move_value=2 helper=thrash_around_helper
  &.x
  .M.
  ~..

pattern Th18 opp no_safety_check min_move_value=2 helper=thrash_around_helper
  ~.~
  &MX
  ~O~

pattern Th19 own min_move_value=1 helper=thrash_around_helper
  ~X.
  &M.
  ~..

pattern Th20 opp min_move_value=1 helper=thrash_around_helper
  o..
  &M.
  ~..

pattern Th21 own no_safety_check min_move_value=1 helper=thrash_around_helper
  &M.
  XO~

pattern Th22 own min_move_value=1 helper=thrash_around_helper
  &M.
  X..

pattern Th23 own min_move_value=0.5 helper=thrash_around_helper
  &M.
  ~.o

pattern Th24 own min_move_value=0.5 helper=thrash_around_helper
  O..
  &M.
  ~..

pattern M1 opp min_move_value=30 symmetries=4
  .....   .abc.
  .....   .defg
  ..&..   .hij.
  ..M..   klMn.
  .....   .pqr.
  if play_attack_defend_n(own, 1, 16, M, e, n, d, j, h, f, l, b, q, p, c, a, r, k, g, i) &&
     break_mirror_helper(i, own)

pattern M2 opp min_move_value=40
  .....   .abc.
  ..&..   .d&fg
  ..X..   .hij.
  ..OM.   klOM.
  .....   .pqr.
  if play_attack_defend_n(own, 1, 14, M, d, j, h, f, l, b, q, p, c, a, r, k, g, i) && break_mirror_helper(i, own)

pattern M3 opp min_move_value=40
  .....   .abc.
  .X&..   .X&fg
  ..XM.   .hiM.
  ..OO.   klOO.
  .....   .pqr.
  if play_attack_defend_n(own, 1, 12, M, h, f, l, b, q, p, c, a, r, k, g, i) && break_mirror_helper(i, own)

pattern M4 opp min_move_value=40
  .....   .abc.
  .X&M.   .X&Mg
  .XXO.   .XiO.
  ..OO.   klOO.
  .....   .pqr.
  if play_attack_defend_n(own, 1, 10, M, l, b, q, p, c, a, r, k, g, i) && break_mirror_helper(i, own)

pattern M5 opp min_move_value=40
  ..M..   .aMc.
  .X&O.   .X&Og
  .XXO.   .XiO.
  .XOO.   kXOO.
  .....   .pqr.
  if play_attack_defend_n(own, 1, 8, M, q, p, c, a, r, k, g, i) && break_mirror_helper(i, own)

pattern M6 own min_move_value=40
  ..O..   .aOc.
  .XXO.   .XXOg
  .XXO.   .XiO.
  .X&O.   kX&O.
  .MX..   .MXr.
  if play_attack_defend_n(own, 1, 6, M, c, a, r, k, g, i) && break_mirror_helper(i, own)

pattern M7 own min_move_value=70
  .MOX.   .MOX.
  .XXO.   .XXOg
  .XXO.   .XiO.
  .X&O.   kX&O.
  .OX..   .OXr.
  if play_attack_defend_n(own, 1, 4, M, r, k, g, i) && break_mirror_helper(i, own)

pattern M8 own min_move_value=60
  .OOX.   .OOX.
  .XXO.   .XXOg
  .XXO.   .XiO.
  MX&O.   MX&O.
  .OXX.   .OXX.
  if play_attack_defend_n(own, 1, 2, M, g, i) && break_mirror_helper(i, own)
