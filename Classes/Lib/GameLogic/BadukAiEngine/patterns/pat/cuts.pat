# Moves that connect or cut (CC in the centre, EC on the edge). What a cut or a connection is worth is found out elsewhere;
# the conditions see to it that the move really makes one.
db pat

pattern CC1 own weak_connect
  ~.~~
  &M.O
  .X..

pattern CC2 opp safe_for_opponent connect cut
  ~.&   ~a&
  OMO   bMc
  ~X~   ~X~
  if play_attack_defend2_n(opp, 1, 2, M, a, a, b) || play_attack_defend_n(opp, 1, 2, M, a, c)

pattern CC3 own own_not_dead cut
  ~&~   ~a~
  XMX   XMX
  ~O~   ~b~
  if dragon[a].status == ALIVE || dragon[b].status == ALIVE

pattern CC6 opp connect
  ~xxx   ~xxx
  &OOM   &OOM
  O...   Oa..
  if cut_mark(a, own) && defend_against(M, own, a)

pattern CC7 own own_not_dead cut
  &X~   aX~
  XM.   XM.
  ~.~   ~.~
  if countlib(a) >= 3 && worm[a].liberties2 > 3

pattern CC26 opp cut
  ~&.o~   ~&.o~
  ..M.O   ..M.b
  O.XO~   O.Xa~
  if countlib(a) >= 2 && dragon[b].status == ALIVE

pattern CC31 own connect
  ~&.   ~a.
  XMO   XMO
  ~O.   ~b.
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CC32 opp
  ~&.   ~ca
  OMX   OMd
  ~X.   ~eb
  if play_attack_defend2_n(own, 0, 3, M, a, b, M, b) && play_attack_defend2_n(own, 0, 3, M, b, a, M, a)
  do add_cut_move(M, c, d); add_cut_move(M, c, e); add_cut_move(M, d, e);

pattern CC50 opp own_not_dead cut
  o.&.~   o.&fb
  O.M.~   OeMda
  oOX.~   oOXgc
  if !(area(own, a) == opp && area(own, b) == opp && area(own, c) == opp) &&
     !play_attack_defend2_n(own, 1, 5, M, d, e, f, g, g, e) && !play_attack_defend2_n(own, 1, 5, M, d, e, g, f, f, e)

pattern CC52b own weak_connect
  .&X.~   .bX.~
  ..M.O   ..M.a
  ~..oo   ~..oo
  if !is_same_dragon(a, b) && (dragon[a].status == ALIVE || dragon[b].status == ALIVE)

pattern CC55 opp own_not_dead cut
  &OX   aOb
  .M.   .M.
  ~.~   ~.~
  if !play_break_through_n(opp, 1, M, a, M, b)

# Between two stones that are peeped at from both sides
pattern CC62 own connect
  ~X~
  &MO
  ~X~

pattern CC71 own connect
  ~&.x   ~&bx
  .XMX   aXMe
  ~O..   ~fcd
  if !play_attack_defend2_n(own, 0, 5, M, a, b, c, d, c, e) && dragon[f].size <= countstones(e)

pattern CC74b own connect shape_value=2
  .&M.   a&Mb
  OXXO   OcXO
  if play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend_n(own, 1, 2, M, b, b) && (!attack_code(c) ||
     !play_attack_defend_n(own, 0, 1, M, c))

pattern CC80 own cut
  &MX   aMX
  XO~   XO~
  if does_attack(M, a)

# Takes a ko that holds the opponent's stones together
pattern CC88 opp no_safety_check cut
  ~&~   ~&~
  XMX   XMX
  OXO   OaO
  ~O~   ~O~
  if countlib(a) == 1

pattern EC1 own connect
  &.XO~   &cdO~
  ..M.O   ebMaO
  .....   .....
  -----   -----
  if defend_against(M, own, a) && !play_attack_defend2_n(own, 0, 3, M, b, c, b, d) &&
     play_attack_defend2_n(own, 1, 4, M, c, b, e, c, e)

pattern EC8a own joseki_minor
  ~~xx~   ~~ab~
  &.xx~   &.cd~
  .~X.O   .~X.O
  .OM..   .OM..
  .....   .....
  -----   -----
  if somewhere(opp, 1, 4, a, b, c, d)

pattern EC13 opp cut
  &XO~   &Xa~
  .OMX   .OMb
  ----   ----
  if dragon[a].status != DEAD && countlib(b) > 2

pattern EC16a own connect shape_value=3
  ~..&~   ~..&~
  .M.OX   .MbOX
  o.OXX   o.OXX
  .....   ..a..
  -----   -----
  if !play_attack_defend_n(own, 1, 2, a, b, b)
  do add_antisuji_move(a); add_antisuji_move(b);

pattern EC21 opp own_not_dead cut
  o.o   o.o
  &OX   aOb
  .M.   .M.
  ...   ...
  ---   ---
  if !play_break_through_n(opp, 1, M, a, M, b)

pattern EC22 opp own_not_dead cut
  &OX   aOb
  .M.   .M.
  ---   ---
  if !play_break_through_n(opp, 1, M, a, M, b)

pattern EC27 opp shape_value=3
  ~&MO   ~&MO
  ~XOX   ~XOa
  ...O   ..bO
  ....   ....
  ----   ----
  if !attack_code(a) && play_attack_defend_n(own, 1, 2, M, b, b)

pattern EC29 opp own_not_dead cut
  &..Oo   &.aOo
  ..MX.   ..Mb.
  .....   .....
  -----   -----
  if play_attack_defend2_n(own, 1, 2, M, a, b, a)

pattern EC34 opp connect symmetries=8
  ~&~   ~&~
  XMX   XMX
  OXO   OaO
  ---   ---
  if is_ko_point(a)

# Kos at the edge that join or part stones
pattern EC35 own connect
  ~&X~
  OMOX
  ----
  if is_ko_point(M)

pattern EC36 opp no_safety_check cut
  ~&O~   ~&O~
  XMXO   XMaO
  ----   ----
  if is_ko_point(a)

pattern EC42 own connect
  ~&X~
  OMOX
  ~OX~
  ----
  if is_ko_point(M)

pattern EC56 opp own_not_dead cut
  &MO~   bMO~
  ...X   ...a
  ----   ----
  if play_connect_n(own, 1, 0, a, b) && !play_connect_n(own, 1, 1, M, a, b)

pattern EC63 opp opp_not_dead connect
  ~&~   ~&~
  OXO   aXb
  .M.   .M.
  ...   ...
  ---   ---
  if !play_connect_n(own, 0, 1, M, a, b)

pattern EC69 own opp_not_dead connect strategic_attack strategic_defense
  ~&Xx~   ~&Xx~
  XM..O   aM..O
  ..O..   ..O..
  .....   .....
  -----   -----
  if does_attack(M, a)

pattern EC77 opp own_not_dead opp_not_dead territory
  |..x   |..x
  |.M.   |.M.
  |.&.   |.a.
  |XOO   |XOO
  if play_attack_defend_n(own, 0, 1, M, a) != WIN

pattern EC105 opp own_not_dead cut
  &O~   bO~
  .MX   aMX
  ---   ---
  if defend_against(a, opp, M) || (safe_move(M, opp) && play_attack_defend2_n(opp, 0, 2, M, a, M, b))
