# Moves with a threat behind them (Sente), moves that do two things at once (DD), and moves that are out of place in an open
# side (Temp)
db pat

pattern Sente1 opp reverse_followup_value=5
  ~&~   ~&~
  XOX   ..a
  OMo   bM.
  if countlib(a) >= 2 && play_attack_defend_n(opp, 1, 1, M, b)

pattern Sente1b opp reverse_followup_value=5
  ~&~   ~&~
  .OX   .ba
  OMX   OMX
  if countlib(a) >= 2 && play_attack_defend_n(opp, 1, 1, M, b)

pattern Sente1c opp reverse_followup_value=5
  ~&~   ~&~
  XO.   ab.
  .MO   .MO
  ---   ---
  if countlib(a) >= 2 && play_attack_defend_n(opp, 1, 1, M, b)

pattern Sente1d opp reverse_followup_value=5
  &X~   &X~
  OOX   OaX
  .MO   .MO
  if play_attack_defend_n(opp, 1, 1, M, a)

pattern Sente2 opp followup_value=5
  .&.   .a.
  XOX   b.c
  OMO   .M.
  if play_break_through_n(own, 1, M, b, a, c) && countlib(b) > 1 && countlib(c) > 1

pattern Sente3 opp followup_value=6
  ~&OO
  XOXM
  ....
  ----

pattern Sente4 own followup_value=6
  o&X.   .&a.
  .MOX   .M.b
  ----   ----
  if play_attack_defend2_n(own, 1, 1, M, a, b) && !attack_code(a) && !attack_code(b)

# The hane on the first line, with an atari to follow
pattern Sente5 own followup_value=6
  &X.   abc
  .M.   .M.
  ---   ---
  if countlib(a) > 2 && countlib(b) == 3 && !attack_code(b) && play_attack_defend_n(own, 1, 3, M, 0, c, b)

# Pushes through, and can capture next
pattern Sente6 own opp_not_dead followup_value=6
  ~&~   ~&~
  XMX   aMX
  ..x   b.x
  if countlib(a) == 3 && play_attack_defend_n(own, 1, 3, M, 0, b, a)

# A peep
pattern Sente7 own opp_not_dead followup_value=8
  X.X   abX
  ~M.   ~M.
  ~&~   ~&~
  if !play_attack_defend_n(own, 1, 3, M, 0, b, b) && play_attack_defend_n(own, 1, 3, M, 0, b, a)

pattern Sente8 own opp_not_dead followup_value=9
  &X~   aX~
  OX.   Ob.
  .M.   .M.
  ---   ---
  if countlib(a) > 2 && play_attack_defend_n(own, 1, 1, M, b)

pattern Sente9 opp followup_value=6
  ~&OOO
  XOXXM
  .....
  -----

# At the head of two stones
pattern Sente10 own own_not_dead opp_not_dead strategic_defense followup_value=5 shape_value=1
  O&.   Oa.
  XXM   XbM
  x..   x..
  if countlib(a) > 2 && countlib(b) <= 3 && play_attack_defend_n(own, 1, 1, M, b)

pattern Sente11 own own_not_dead opp_not_dead followup_value=10
  &Xx   abx
  XM.   cM.
  ~..   ~..
  if countlib(a) >= 3 && countlib(b) > 1 && countlib(c) > 1 && play_attack_defend2_n(own, 1, 1, M, b, c)

pattern Sente13 own own_not_dead no_safety_check
  M&   Ma
  if countlib(a) == 2 && !attack_code(a) && safe_move(M, opp) && safe_move(M, own)
  do defend_against_atari_helper(M, a);

pattern Sente13b own own_not_dead no_safety_check
  .&   ab
  M~   Mc
  if countlib(b) == 2 && !attack_code(b) && accuratelib(a, own, 8, 0) >= 3 && safe_move(M, own) &&
     (safe_move(M, opp) || safe_move(a, opp)) && (play_attack_defend_n(own, 1, 2, M, a, a) == WIN ||
     (somewhere(opp, 0, 1, c) && play_attack_defend2_n(own, 1, 2, M, a, a, c)))
  do defend_against_atari_helper(M, b);

pattern Sente13c own own_not_dead no_safety_check symmetries=8
  M.&   Mba
  if countlib(a) == 2 && !attack_code(a) && accuratelib(b, own, 8, 0) >= 3 && safe_move(M, own) &&
     safe_move(b, opp) && play_attack_defend_n(own, 1, 2, M, b, b) == WIN
  do defend_against_atari_helper(M, a);

pattern Sente13d own own_not_dead no_safety_check
  ~&~   ~a~
  O.M   ObM
  ~.~   ~.~
  if countlib(a) == 2 && !attack_code(a) && accuratelib(b, opp, 8, 0) == 2 && safe_move(b, opp) && safe_move(M, own)
  do defend_against_atari_helper(M, a);

pattern Sente13e opp no_safety_check
  ~O   ~a
  M&   Mb
  if countlib(a) == 2 && countlib(b) == 1 && !attack_code(a) && safe_move(M, opp)
  do defend_against_atari_helper(M, a);

# Blocks before the opponent crawls in with an atari
pattern Sente14 own opp_not_dead reverse_followup_value=5
  .&X   .aX
  .MX   .MX
  ---   ---
  if dragon[a].status == ALIVE && play_attack_defend_n(opp, 1, 1, M, a)

pattern Sente15 own own_not_dead opp_not_dead followup_value=5
  &X.   abc
  oOX   d.e
  ooM   fgM
  if countlib(a) >= 2 && somewhere(own, 1, 3, d, f, g) && !attack_code(b) && !attack_code(e) &&
     !play_attack_defend2_n(own, 0, 3, M, 0, c, b, e)

pattern Sente16 opp own_not_dead opp_not_dead reverse_followup_value=5
  ~O~   ~a~
  .M&   .M&
  ...   ...
  ---   ---
  if safe_move(M, opp) && play_attack_defend_n(opp, 1, 1, M, a)

pattern Sente17 own opp_not_dead reverse_followup_value=5
  .&Xx   ab..
  .MoX   cMd.
  ----   ----
  if dragon[b].status == ALIVE && !play_attack_defend2_n(opp, 0, 5, M, c, d, 0, a, c, b)

pattern Sente18 opp opp_not_dead reverse_followup_value=5
  &..O..   a..b..
  XOXM..   ...M.c
  ......   ......
  ------   ------
  if own_moyo(own, c) == own && dragon[b].status == ALIVE && dragon[a].status == ALIVE

pattern Sente19 own own_not_dead opp_not_dead reverse_followup_value=1
  ~o&   ~a&
  o.M   bcM
  ~OX   ~..
  if ((!somewhere(own, 0, 1, b) && territory(own, b) == own) || (!somewhere(own, 0, 1, a) &&
     territory(own, a) == own)) && safe_move(M, opp) && !play_attack_defend_n(opp, 1, 2, M, c, M)

pattern Sente20 own own_not_dead opp_not_dead reverse_followup_value=2
  ..&   a.&
  ..M   bcM
  ~OX   ~OX
  if territory(own, a) == own && territory(own, b) == own && safe_move(M, opp) &&
     !play_attack_defend_n(opp, 1, 2, M, c, M)

pattern Sente21 own own_not_dead opp_not_dead reverse_followup_value=3
  .&~   a&~
  ..M   bdM
  .OX   cOX
  if territory(own, a) == own && territory(own, b) == own && territory(own, c) == own && safe_move(M, opp) &&
     !play_attack_defend_n(opp, 1, 2, M, d, M)

pattern Sente22 own own_not_dead opp_not_dead
  ~&X~   ~&.~
  O.M.   .aMb
  ~XX~   ~c.~
  if play_attack_defend_n(own, 1, 1, M, c) && play_attack_defend_n(own, 1, 2, M, a, c) &&
     play_attack_defend_n(own, 1, 3, M, b, a, c)
  do register_good_attack_threat(M, c);

pattern Sente23 own own_not_dead
  ~&X   ~&.
  O.O   a.b
  OMX   .Mc
  if countlib(a) >= 4 && dragon[c].status == ALIVE && play_attack_defend_n(opp, 1, 1, M, b)
  do add_reverse_followup_value(M, 2 * worm[b].effective_size);

# Gets out of a ladder before it begins
pattern Sente24 own own_not_dead opp_not_dead reverse_followup_value=8
  ~X~   ~X~
  X&.   Xa.
  .M.   .M.
  ~.~   ~.~
  if countlib(a) == 2 && play_attack_defend_n(opp, 1, 1, M, a)

pattern DD1 opp opp_not_dead
  M&   Ma
  XO   b.
  do test_attack_either_move(M, own, a, b);

pattern DD2 own own_not_dead safe_for_opponent symmetries=4
  M&   Ma
  OX   b.
  if !play_attack_defend2_n(opp, 0, 1, M, a, b)
  do add_all_move(M, REASON_DEFEND, a, REASON_DEFEND, b);

pattern DD2b own own_not_dead
  ~X~   ~X~
  &MO   aMb
  ~.x   ~.x
  if safe_move(M, opp) && !play_attack_defend2_n(opp, 0, 1, M, a, b)
  do add_all_move(M, REASON_DEFEND, a, REASON_DEFEND, b);

pattern DD3 own own_not_dead
  X&~   Xa~
  O..   bc.
  ~M~   ~M~
  if safe_move(c, opp) && !play_attack_defend2_n(opp, 0, 1, c, a, b) && play_attack_defend_n(own, 1, 2, M, c, c)
  do add_all_move(M, REASON_DEFEND, a, REASON_DEFEND, b);

pattern DD4 opp own_not_dead
  &OO   &a.
  O..   bcd
  O.M   .eM
  if play_attack_defend_n(opp, 1, 1, c, b) && play_attack_defend2_n(opp, 1, 2, c, M, b, a) &&
     !play_attack_defend2_n(opp, 0, 3, c, e, d, b, a) && !play_attack_defend2_n(opp, 0, 3, c, d, e, b, a) &&
     !play_connect_n(opp, 1, 1, c, b, a) && play_connect_n(own, 1, 2, M, c, b, a)
  do add_all_move(M, REASON_DEFEND, b, REASON_DEFEND, a);

pattern DD5 opp own_not_dead
  &OO   &a.
  O..   bc.
  O.M   ..M
  if !doing_scoring && countlib(a) <= 4 && play_attack_defend_n(opp, 1, 1, c, b) && safe_move(c, opp) &&
     defend_against(M, own, c)
  do add_all_move(M, REASON_DEFEND, b, REASON_DEFEND, a);

pattern DD6 opp
  &MX   aMb
  do test_attack_either_move(M, own, a, b);

pattern DD7 own
  M&X   Mab
  ~XO   ~cd
  if countlib(a) <= 3 && (countlib(a) <= 2 || accuratelib(M, opp, 8, 0) > 1) &&
     play_attack_defend_n(own, 0, 1, M, b) && play_attack_defend_n(own, 0, 1, M, c) &&
     !play_attack_defend_n(own, 1, 1, M, d)
  do test_attack_either_move(M, own, b, c);

pattern DD8 own own_not_dead
  &.O   acb
  M.~   M.~
  if countlib(a) <= 3 && !play_attack_defend2_n(opp, 0, 1, c, a, b) && play_attack_defend2_n(own, 0, 2, M, c, a, b)
  do add_all_move(M, REASON_DEFEND, a, REASON_DEFEND, b);

pattern DD8b own own_not_dead shape_value=-1
  &..   ab.
  XOM   ..M
  ~o.   ~..
  if play_connect_n(own, 0, 2, M, b, M, a)

pattern DD9 own own_not_dead
  X&~   Xa~
  O..   bc.
  ..M   ..M
  ---   ---
  if !play_attack_defend2_n(opp, 0, 1, c, a, b) && play_attack_defend_n(own, 1, 2, M, c, c)
  do add_all_move(M, REASON_DEFEND, a, REASON_DEFEND, b);

pattern DD10 own
  M&.   Mab
  ~XO   ~.c
  if (dragon[a].status == ALIVE || dragon[c].status == ALIVE) && safe_move(b, opp) == WIN &&
     !play_attack_defend2_n(opp, 0, 1, b, a, c) && play_attack_defend_n(own, 1, 2, M, b, b) == WIN
  do add_all_move(M, REASON_DEFEND, a, REASON_DEFEND, c);

pattern DD11 opp shape_value=2
  &.~   a.~
  OM.   .M.
  ~~X   ~~b
  if !attack_code(a) && !attack_code(b) && play_attack_defend_n(own, 1, 1, M, a) &&
     play_attack_defend_n(own, 1, 1, M, b)
  do test_attack_either_move(M, own, a, b);

pattern DD12 opp
  &O~   aO~
  .MX   .Mb
  ---   ---
  if !attack_code(a) && !attack_code(b) && play_attack_defend_n(own, 0, 1, M, a) &&
     !play_attack_defend2_n(own, 0, 1, M, a, b)
  do test_attack_either_move(M, own, a, b);

pattern DD13 own
  X&   a&
  .M   .M
  ~X   ~b
  if countlib(a) <= 3 && countlib(b) <= 3 && !play_attack_defend_n(own, 1, 1, M, M) &&
     !play_attack_defend2_n(own, 0, 1, M, a, b)
  do test_attack_either_move(M, own, a, b);

pattern Temp1 own max_move_value=25
  |........
  |........
  |.....M..
  |...&....
  |.....X..
  |........
  |........
  +--------

# Too close to a stone that stands alone, or to an extension that is sound
pattern Temp5 own
  |........
  |........
  |........
  |...M....
  |...&....
  |........
  |........
  |........
  +--------
  do add_antisuji_move(M);

pattern Temp6 own
  .........|   .........|
  .........|   .........|
  .........|   .........|
  .........|   ..a......|
  ...M..&..|   ...Mb.&..|
  .........|   .........|
  .........|   .........|
  ---------+   ---------+
  do add_antisuji_move(M); add_antisuji_move(b); add_antisuji_move(a);

pattern Temp7a own
  ........
  ........
  ........
  ..&M.O..
  ........
  ........
  --------
  do add_antisuji_move(M);

pattern Temp7b opp
  &...xxx   a...bcd
  XXO.xxx   ....efg
  OXM....   ..M....
  .......   .......
  -------   -------
  if !dragon_weak(a) && somewhere(opp, 1, 6, b, c, d, e, f, g)
  do add_antisuji_move(M);

pattern Temp8 opp shape_value=-10
  .....o
  .M&.Oo
  .XO..o
  .....o
  ......
  ------

pattern Temp9 own
  ........|   ........|
  ........|   ........|
  ........|   ........|
  ........|   ........|
  ....&M..|   ....&M..|
  ........|   ....a...|
  ........|   ........|
  --------+   --------+
  do add_antisuji_move(M); add_antisuji_move(a);
