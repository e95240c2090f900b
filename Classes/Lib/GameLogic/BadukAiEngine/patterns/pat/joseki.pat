# What to answer where corner and side meet. The classes give the moves a value of their own.
db pat

pattern EJ1 own no_safety_check moyo strategic_defense joseki_standard
  ~....
  o&MX.
  o.XO.
  .....
  -----

pattern EJ4 own moyo strategic_defense joseki_less_urgent
  ...M.~   ...M.~
  .&OX.o   .&OX.o
  ..XOX~   .aXOX~
  .....~   .....~
  ------   ------
  do add_antisuji_move(a);

pattern EJ7 own territory strategic_defense
  ~~~~~...~   ~~~~~...~
  ........~   ........~
  .&..O.X.o   .&..O.a.o
  ......M..   ......M..
  .........   .........
  ---------   ---------
  if !dragon_weak(a)

pattern EJ12 opp invasion
  ooooo   ooooo
  .oooo   .oooo
  ...oo   .d.oo
  &....   hba..
  ..M.X   fcMeX
  .....   ..g..
  .....   .....
  -----   -----
  if play_attack_defend_n(own, 1, 5, M, a, b, c, d, a) && play_attack_defend_n(own, 1, 8, M, a, b, c, d, e, f, g, h)

# Into an extension that is too wide
pattern EJ13 opp invasion symmetries=8
  ooooo
  .....
  &.M.X
  .....
  .....
  -----

pattern EJ13b opp invasion
  ~oooo~
  ......
  &.M..X
  ......
  ......
  ------

pattern EJ14 opp invasion
  ~...~
  ....&
  X.M..
  .....
  .....
  -----

pattern EJ30 opp strategic_attack
  oo.&.~   oo.d.~
  ~.....   ~.....
  ~O.XMO   ~a.cMb
  ~..OX.   ~.eOX.
  ~.....   ~.....
  ------   ------
  do add_connection_move(M, a, b); add_cut_move(M, c, d); add_antisuji_move(e);

pattern EJ31 opp territory strategic_defense
  ~~..~~~~   ~a..~b~~
  xx&.....   xx&.....
  x.OM.X.O   x.OM.X.O
  x.......   x.......
  ~.......   ~.......
  --------   --------
  if area(own, a) != own && moyo(own, b) != opp

pattern EJ45 opp joseki_standard
  ....~   ....~
  .M..~   .M..~
  .&OOo   .&bOo
  ..XX~   .aXX~
  ....~   ....~
  ....~   ....~
  -----   -----
  if !safe_move(a, own) && !play_attack_defend_n(own, 1, 1, M, b)

pattern EJ47 opp joseki_minor shape_value=2
  ...........   ...........
  ...........   ...........
  .........xx   .........ab
  &...M....xx   &...M....cd
  ...........   ...........
  ...........   ...........
  -----------   -----------
  if somewhere(opp, 1, 4, a, b, c, d)

pattern EJ51 own joseki_standard
  ......   ......
  ......   ......
  .&M...   .&M...
  .XO...   .aO...
  X.....   X.....
  ......   ......
  ------   ------
  if !attack_code(a)

pattern EJ59 own joseki_standard
  o...   o...
  o.M&   o.M&
  oOXX   oOaX
  ....   ....
  ....   ....
  ----   ----
  if owl_threat(M, a)

# Takes the base of a group that needs it
pattern EJ60 opp opp_not_dead territory strategic_attack
  ~O&   ~Oa
  .M.   .M.
  ...   ...
  ---   ---
  if owl_threat(M, a)

pattern EJ62a opp opp_not_dead territory strategic_attack
  O.&   O.a
  .M.   .M.
  ...   ...
  ---   ---
  if owl_threat(M, a)

pattern EJ63a opp opp_not_dead territory strategic_attack
  O..&   O..a
  ..M.   ..M.
  ....   ....
  ----   ----
  if owl_threat(M, a)

pattern EJ81 own joseki_less_urgent
  ~....x..   ~....x..
  ~&.O....   ~&.O....
  o..M.X.x   o..M.abx
  ........   ........
  ........   ........
  --------   --------
  if visible_along_edge(opp, a, b)

# Kicks a stone that has no room to extend
pattern EJ81b own territory strategic_attack strategic_defense
  ~......   ~......
  ~&.....   ~&.....
  ..MX...   ..Mab..
  .......   .......
  .......   .......
  -------   -------
  if visible_along_edge(own, a, b)

pattern EJ82 own joseki_less_urgent
  ~o&..   ~oa..
  XXO..   XXO..
  ~OMX.   ~OMX.
  .....   .....
  -----   -----
  if dragon[a].status != DEAD

pattern EJ92 own joseki_less_urgent
  oo.........   oo.........
  oo.....M...   oo.....M...
  oooo...&XX.   abcg..i&XX.
  ooo.....O.X   def.....O.X
  .........ox   .........hx
  ...........   ...........
  -----------   -----------
  if somewhere(own, 1, 7, a, b, c, d, e, f, g)
  do add_replacement_move(h, M, own); add_replacement_move(i, M, own);

pattern EJ96 opp joseki_less_urgent
  ..&XOO   ..&XOO
  .OXOX.   .OXOa.
  ..MO..   ..MO..
  ......   ......
  ------   ------
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern EJ99 own joseki_less_urgent shape_value=3
  ........   ........
  ooo&M.oo   ooo&M.ab
  ooOXX.oo   ooOXX.cd
  o.......   o.e.....
  ........   ........
  --------   --------
  if somewhere(own, 0, 4, a, b, c, d)
  do add_replacement_move(e, M, own);
