# Moves that attack or defend groups in a fight (ED on the edge, CD in the centre). Some tell which moves nearby are wrong.
db pat

pattern ED1 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  ~&X~
  .OMO
  ....
  ----

pattern ED12 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ..&.~~~   ..&.~~~
  .......   .......
  .X.O..O   .X.O..O
  ...XM..   ..aXM..
  .......   .......
  -------   -------
  do add_antisuji_move(a);

pattern ED22b opp own_not_dead opp_not_dead territory strategic_defense followup_value=5
  ~~M.   ~~Mb
  ..&O   ..ac
  ..X~   ..X~
  ----   ----
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend2_n(own, 0, 2, M, b, M, c)

pattern ED37 own opp_not_dead no_safety_check symmetries=8
  &~~~O   c~~~d
  X.X.X   a.X.b
  X.M.X   X.M.X
  -----   -----
  if countlib(a) == 2 && countlib(b) == 2 && countlib(c) >= 2 && countlib(d) > 1
  do test_attack_either_move(M, own, a, b);

# Threatens two strings from the first line
pattern ED38 own opp_not_dead
  &Oo   &Oo
  X.X   a.b
  .M.   .M.
  ---   ---
  if countlib(a) == 2 && countlib(b) == 2
  do test_attack_either_move(M, own, a, b);

pattern ED39 opp opp_not_dead no_safety_check strategic_attack helper=throw_in_atari_helper
  ~&XO   ~cXb
  X.MX   XdMa
  ----   ----
  if countlib(a) == 2 && countlib(b) >= 2 && dragon[c].status != ALIVE && is_proper_eye_space(d)

pattern ED40 opp opp_not_dead no_safety_check strategic_attack helper=throw_in_atari_helper
  ~&XO   ~&Xb
  X.MX   X.Ma
  ~XXO   ~XXc
  ----   ----
  if countlib(a) == 2 && countlib(b) >= 2 && countlib(c) >= 2

pattern ED41 opp opp_not_dead no_safety_check strategic_attack helper=throw_in_atari_helper
  ~~&XO   ~~&Xb
  X..MX   X..Ma
  -----   -----
  if countlib(a) == 2 && countlib(b) >= 2

pattern ED57 own shape_value=3
  &OXX~~   &OXX~~
  .XOX..   .aOX..
  ..OM..   ..OM..
  ......   ......
  ------   ------
  if does_attack(M, a)

pattern ED58 opp connect cut strategic_attack strategic_defense
  ~~&~~   ~~a~~
  ~OXO~   ~dXO~
  .MOX.   .MObe
  .....   ..cfg
  -----   -----
  if dragon[a].status == ALIVE && !play_attack_defend_n(own, 0, 1, M, b) && play_attack_defend_n(opp, 1, 2, M, c, d)
  do add_antisuji_move(c); add_antisuji_move(e); add_antisuji_move(f); add_antisuji_move(g);

pattern ED70 own own_not_dead opp_not_dead territory followup_value=6
  &MX   &Mb
  OX.   Oac
  if territory(own, c) == opp && !attack_code(a) && !attack_code(b) && !play_attack_defend_n(own, 1, 3, M, 0, c, c) &&
     !play_attack_defend2_n(own, 0, 3, M, 0, c, a, b)

pattern ED77 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~&X~   ~&X~
  OMO.   OMOc
  ....   .ab.
  ....   ....
  ----   ----
  if play_attack_defend2_n(opp, 1, 4, M, a, b, c, a, c)

pattern ED88 opp shape_value=2
  ~~...&~   ~~...&~
  oo..MOX   oo..MOX
  oo....O   oo..b.a
  ......o   ......o
  .......   .......
  -------   -------
  if countlib(a) > 2
  do add_replacement_move(b, M, own);

pattern ED90 opp strategic_defense joseki_less_urgent
  ~~~..o~   ~~~..o~
  ~~~&.oo   ~~~&.oo
  ~O..M.o   ~gfaM.o
  ~O....o   ~Ocbd.o
  o......   o.e....
  -------   -------
  if play_attack_defend_n(own, 1, 6, M, a, b, c, d, e, e) && !play_attack_defend_n(own, 1, 7, M, a, b, c, d, f, e, g)
  do add_replacement_move(b, M, own);

pattern ED91 opp connect
  ~~&Xoo   ~~&Xoo
  O..OM.   a..OM.
  O....o   O....o
  ......   ......
  ------   ------
  if !play_connect_n(own, 0, 1, M, M, a)

pattern ED94 own opp_not_dead strategic_defense
  oo.&~   oo.&~
  .M.OX   .MbOa
  ..OXX   ..OXX
  -----   -----
  if !attack_code(a) && safe_move(b, opp)

pattern ED96 own own_not_dead opp_not_dead territory
  ~....   ~....
  &M.X.   hM.X.
  ..OX.   fegXd
  .....   ..cab
  -----   -----
  if !play_connect_n(own, 1, 8, a, b, c, d, 0, e, 0, f, g, h)
  do add_replacement_move(a, M, own);

pattern ED98 own own_not_dead opp_not_dead territory strategic_defense
  .....   .....
  &.M.x   c.M.a
  O...x   O...b
  .....   .....
  .....   .....
  -----   -----
  if somewhere(opp, 1, 2, a, b) && dragon_weak(c)

pattern CD1 opp own_not_dead opp_not_dead safe_for_opponent strategic_defense
  ~xx~
  &OM.
  XX.O

pattern CD7 opp opp_not_dead strategic_attack
  ~&~   ~&~
  X.X   a.b
  .M.   .M.
  if dragon_weak(a) || dragon_weak(b) || territory(own, M) != opp

pattern CD40 opp opp_not_dead
  ~&~~   ~e~~
  .M..   .Md.
  OX..   bac.
  ~XO.   ~XO.
  if countlib(a) == 2 && !play_attack_defend_n(own, 1, 1, M, b) && !play_attack_defend2_n(own, 0, 3, M, c, d, a, e)
  do test_attack_either_move(M, own, e, a);

pattern CD64 opp opp_not_dead no_safety_check strategic_attack helper=throw_in_atari_helper symmetries=8
  ~&XO   ~&Xb
  X.MX   XdMa
  ~XXO   ~XXc
  if countlib(a) == 2 && countlib(b) >= 2 && countlib(c) >= 2 && is_proper_eye_space(d)

pattern CD76 opp opp_not_dead
  ~.o   ~.o
  &M.   &M.
  OXO   aXb
  ~.o   ~.o
  if attack_code(a) && !defence_code(a) && !play_attack_defend_n(own, 1, 1, M, b)
  do add_followup_value(M, 2 + 2 * worm[a].effective_size);

pattern CD77 opp opp_not_dead
  ~oo   ~oo
  &Mo   &Mo
  OXO   aXb
  ~.o   ~.o
  if attack_code(a) && !defence_code(a) && dragon[b].status != DEAD
  do add_followup_value(M, 2 + 2 * worm[a].effective_size);

pattern CD82 own own_not_dead min_move_value=20
  ~xxxx   ~xxxx
  ~xxxx   ~xxxx
  &M.xx   &M.xx
  OXO.~   bac.~
  ~O~~~   ~O~~~
  if !doing_scoring && (!is_same_dragon(b, c) || worm[a].cutstone2 > 1)

pattern CD88 opp own_not_dead opp_not_dead weak_connect strategic_attack strategic_defense
  &M..   aM..
  O..O   O..O
  if does_attack(M, a)

pattern CD92b own own_not_dead territory strategic_attack strategic_defense shape_value=3 reverse_followup_value=8
  .&.   a&.
  OXM   OXM
  .OX   .OX
  if !play_attack_defend2_n(opp, 1, 3, M, 0, a, M, a)

pattern CD93 own opp_not_dead cut strategic_attack strategic_defense shape_value=3
  ~&X.   ~&g.
  ~M..   ~Maf
  X.X.   dbe.
  ...O   .c.O
  if play_break_through_n(own, 4, M, a, b, c, d, c, e) && play_break_through_n(own, 4, M, b, a, f, g, f, e)

pattern CD94b opp own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=3
  ........   ........
  ..M.....   ..M.....
  &...~~~~   &e..abcd
  O.O..~~~   f.O..~~~
  if somewhere(opp, 1, 4, a, b, c, d) && play_connect_n(own, 1, 2, M, e, M, f)

pattern CD104a own moyo strategic_defense
  ...   ...
  .M.   .M.
  &X.   aX.
  XO~   Xb~
  if countlib(a) >= 2 && dragon[a].status == ALIVE && attack_code(b) && !defence_code(b)

pattern CD105 opp own_not_dead joseki_minor
  ~.&~   ~.a~
  O.MO   O.Mb
  x...   x...
  xxxx   xxxx
  if dragon[a].status == DEAD && dragon[a].effective_size > 8 && countlib(b) < 5
