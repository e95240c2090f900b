# Connections that have to be read (Conn), cuts that do (Cut), and moves that only look like one (AS)
db pat

pattern Conn101 own connect
  &MO

pattern Conn102 own connect
  &.O   abc
  ~M~   ~M~
  if defend_against(M, own, b) && !play_attack_defend_n(own, 1, 1, M, a) && !play_attack_defend_n(own, 1, 1, M, c)

pattern Conn103 own connect
  &.O   &a.
  M..   Mbc
  if play_attack_defend_n(own, 1, 4, M, a, b, c, a) || play_attack_defend_n(own, 1, 4, M, a, b, c, c)

pattern Conn105 own connect symmetries=8
  &XO   a.b
  .M.   .M.
  if !play_break_through_n(own, 1, M, a, M, b)

# Connects around a stone that stands in the gap
pattern Conn106 own connect
  &XO   aXb
  .M.   .M.
  ---   ---
  if !play_break_through_n(own, 1, M, a, M, b)

pattern Conn201 own connect
  &M
  ~O

pattern Conn202 own connect
  ~&~   ~a~
  O.M   cbM
  if defend_against(M, own, b) && !play_attack_defend_n(own, 1, 1, M, a) && !play_attack_defend_n(own, 1, 1, M, c)

pattern Conn203 own connect
  &XO   aXb
  .M.   .M.
  ~X~   ~X~
  if !play_break_through_n(own, 1, M, a, M, b)

pattern Conn204 own connect
  &XM   aXM
  .O.   .b.
  if !play_break_through_n(own, 1, M, a, b, M)

pattern Conn205 opp connect
  &OM   a.M
  O.~   .b~
  if play_attack_defend2_n(own, 1, 2, M, b, b, a)

pattern Conn207 opp connect
  ~.&   ~.&
  ..X   ...
  MXO   M.a
  .O.   ...
  if countlib(a) > 1

pattern Conn301 own connect
  &M~
  ~~O

pattern Conn302 own connect
  &XM   aXM
  .O.   .b.
  ---   ---
  if !play_break_through_n(own, 1, M, a, b, M)

pattern Conn303 own connect
  &..M   &abM
  ..O~   cde~
  if play_attack_defend2_n(own, 1, 4, M, d, a, b, d, b) && play_attack_defend2_n(own, 1, 4, M, a, d, c, a, c) &&
     play_attack_defend2_n(own, 0, 2, M, b, M, e)

pattern Conn304 own connect
  &.M   acM
  .O.   .b.
  ~~O   ~~O
  if !play_break_through_n(own, 2, M, c, a, b, M)

pattern Conn305 own connect
  &.O   acb
  .M.   .M.
  ...   ...
  ---   ---
  if !play_break_through_n(own, 2, M, c, a, M, b)

pattern Conn309 own connect
  &.M   &aM
  X.O   bc.
  if !play_attack_defend2_n(own, 0, 3, M, a, c, a, b)

pattern Conn505 own connect
  ~..~   ~..~
  &X.O   a..b
  .M..   .M..
  if !play_connect_n(own, 0, 1, M, a, b)

pattern Conn801 own connect
  .&M.   .&M.
  O..O   .a..
  if cut_mark(a, own)

pattern Cut101 opp own_not_dead cut
  ...   ...
  &MX   aMb
  OoO   c.d
  if countlib(c) >= 2 && countlib(d) >= 2 && (countlib(a) == 2 || countlib(b) == 2)

pattern Cut201 opp own_not_dead cut
  &M   &M
  OX   a.
  if !play_attack_defend2_n(own, 1, 1, M, M, a)

pattern Cut302 opp own_not_dead cut
  &M.   &Ma
  .OX   .b.
  if !play_attack_defend2_n(opp, 1, 2, M, a, b, a)

pattern Cut303 opp cut
  &MO   aMb
  ~OX   ~cd
  if (dragon[b].status == ALIVE || dragon[c].status == ALIVE) && !play_connect_n(opp, 0, 1, M, a, d) &&
     !play_connect_n(own, 1, 1, M, a, d)

pattern Cut304 own own_not_dead cut
  X..   abc
  &MX   &Md
  if !play_attack_defend2_n(own, 0, 3, M, b, c, d, a) && !play_connect_n(own, 1, 1, M, d, a)

pattern Cut501 opp own_not_dead cut
  &.OX   &ab.
  ..M.   cdMe
  ....   ....
  ----   ----
  if countlib(b) == 3 && play_attack_defend2_n(opp, 1, 4, M, a, d, c, a, c) &&
     play_attack_defend2_n(opp, 1, 4, M, a, d, e, a, e) && !play_attack_defend_n(opp, 0, 5, M, d, a, 0, e, d)

pattern Cut601 opp own_not_dead cut
  &O..   a.b.
  .M.X   cMde
  ....   ..f.
  ----   ----
  if !play_break_through_n(opp, 3, M, d, f, M, f, e) && !play_attack_defend_n(opp, 1, 5, M, d, f, c, b, a)

pattern AS1 opp shape_value=-3
  ~&O   ~&.
  XO.   .a.
  .M.   bM.
  ---   ---
  if attack_code(a) && !play_attack_defend_n(own, 1, 2, M, b, b) && play_attack_defend_n(own, 1, 2, M, b, M)

pattern AS2 opp
  ~&O   ~&.
  XO.   ..a
  M..   Mb.
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend_n(own, 1, 3, M, a, b, b)
  do add_antisuji_move(M);

pattern AS3 own own_not_dead opp_not_dead no_safety_check
  &OX   &ab
  MX.   Mcd
  ---   ---
  if !dragon_weak(b) && !dragon_weak(c) && play_attack_defend_n(own, 1, 2, M, d, M)
  do add_antisuji_move(M); backfill_helper(M, d, a);

pattern AS4 own opp_not_dead
  |M&   |Ma
  |OX   |..
  |.O   |bc
  +--   +--
  if dragon[a].status == ALIVE && attack_code(c)
  do add_replacement_move(b, M, own);

pattern AS5 opp own_not_dead opp_not_dead
  ~&O~   ~&.~
  XO..   ..a.
  XOM.   ..M.
  .X..   bcd.
  ----   ----
  if play_attack_defend_n(own, 1, 5, d, M, b, a, c, d)
  do add_replacement_move(d, M, own);

pattern AS6 own no_safety_check
  |.&   |ab
  |OX   |.c
  |XM   |.M
  +--   +--
  if dragon[b].status == ALIVE && dragon[c].status == ALIVE && is_legal(M, own)
  do add_replacement_move(a, M, own);

pattern AS7 opp opp_not_dead shape_value=-10
  ~&X~   a&.b
  oM.o   cMde
  ----   ----
  if somewhere(own, 1, 2, a, c) && somewhere(own, 1, 2, b, e) && !play_attack_defend_n(own, 1, 2, M, d, d) &&
     (play_attack_defend_n(own, 1, 2, M, d, M) ||
     (somewhere(own, 0, 1, b) ? play_attack_defend_n(own, 1, 2, M, d, b) : play_attack_defend_n(own, 1, 2, M, d, e)))
