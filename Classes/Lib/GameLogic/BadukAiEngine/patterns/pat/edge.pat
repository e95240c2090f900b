# Moves that make territory along the edge
db pat

pattern EB404 own own_not_dead territory helper=jump_out_helper
  o&...
  O..M.
  .....
  -----

pattern EB409 own own_not_dead territory helper=jump_out_helper
  o....
  &..M.
  .....
  -----
  if area(own, M) == own

pattern EB521 own opp_not_dead strategic_defense
  ..&~   ..&~
  ..OX   ..OX
  .MXO   .MXa
  ....   ....
  ....   ....
  ----   ----
  if attack_code(a) && !defence_code(a)

pattern EB612 own own_not_dead opp_not_dead territory
  ~~~~   ~~~b
  .&..   .&a.
  XXO.   XXO.
  ..M.   ..M.
  ....   ....
  ----   ----
  if defend_against(M, own, a) || moyo(own, b) == own

pattern EB615b own own_not_dead opp_not_dead territory strategic_defense
  .&~   .&~
  .MX   aMX
  ...   ...
  ---   ---
  if own_moyo(own, a) == own

pattern EB712b own opp_not_dead territory reverse_followup_value=6
  ~M&..   ~Ma..
  OXO..   eXOd.
  .X...   .Xbc.
  -----   -----
  if dragon[a].status == ALIVE && !play_attack_defend2_n(opp, 1, 3, b, c, d, b, d) &&
     play_attack_defend_n(own, 1, 2, M, b, b) && !play_connect_n(own, 1, 2, b, M, a, e)

pattern EB718 own own_not_dead opp_not_dead territory
  &.M   cbM
  X..   Xa.
  ---   ---
  if !play_attack_defend2_n(own, 0, 2, a, b, c, a) && play_attack_defend2_n(own, 0, 2, M, b, c, M)

pattern EB802 own own_not_dead opp_not_dead territory
  ~~xxxx   bcefgx
  ~&....   da....
  o...M.   o...M.
  ------   ------
  if !dragon_weak(a) && somewhere(own, 1, 3, b, c, d) && somewhere(opp, 1, 3, e, f, g) &&
     !play_connect_n(own, 0, 1, M, M, a)

pattern EB808 own own_not_dead opp_not_dead territory
  ~xxx~   ~xxx~
  &X..~   aX..~
  .O.M.   bc.M.
  -----   -----
  if !dragon_weak(a) && play_attack_defend_n(own, 1, 2, M, b, b)
  do defend_against_atari_helper(M, c);

pattern EB914 own strategic_defense
  ~&~~X.   ~&~~X.
  MXOO..   MaOOb.
  ......   ......
  ......   ......
  ------   ------
  if does_attack(M, a) && play_attack_defend_n(own, 0, 1, b, a)
  do add_antisuji_move(b);

pattern EB1022 opp own_not_dead shape_value=2
  ~&xx~~   ~&xd~~
  oOX.x~   ocX.e~
  o.OM..   obOMa.
  ......   ......
  ------   ------
  if play_attack_defend_n(own, 1, 3, a, b, M, c) || somewhere(opp, 1, 2, d, e)
  do add_replacement_move(a, M, own);

pattern EB1307 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ~..~~   ~..~~
  ..&Oo   ..&ao
  ..M.o   ..M.o
  ....o   ....o
  -----   -----
  if countlib(a) > 2

pattern EB1708 own own_not_dead opp_not_dead territory
  ~.&~   ~.&~
  M.OX   MacX
  .OXX   bOXX
  ----   ----
  if cut_mark(a, own) || play_attack_defend_n(opp, 1, 2, a, b, c)

pattern EB1809 opp own_not_dead opp_not_dead territory
  ..&..   ..&..
  o.OMo   o.OMo
  o....   o....
  .....   ..a..
  .....   .....
  -----   -----
  if safe_move(M, opp) && territory(own, a) == own

pattern EB1810 opp own_not_dead opp_not_dead connect territory
  ~&~   ~&~
  OXO   bXa
  .M.   .M.
  ...   ...
  ---   ---
  if !play_break_through_n(own, 1, M, a, M, b)
