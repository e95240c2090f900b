# Threats of a group (O) that count only together with others that threaten something else.
db owl_defendpat

pattern DC01a opp weak_connect value=35 target_string=d
  ~~~    abc
  &.X    de.
  OM~    .M.
  if somewhere(own, 0, 3, a, b, c) && vital_chain(d) > 0 && !play_attack_defend_n(own, 0, 3, M, 0, e, d)

pattern DC01b opp weak_connect value=35 target_string=e
  ~~~    abc
  &.X    .de
  OM~    .M.
  if somewhere(own, 0, 3, a, b, c) && vital_chain(e) > 0 && !play_attack_defend_n(own, 0, 3, M, 0, d, e)

pattern DC02 opp weak_connect value=35 target_string=a
  OX.~    abc.
  O&..    ....
  .M..    .M..
  ----    ----
  if countlib(a) >= 3 && countlib(b) == 3 && accuratelib(c, own, 8, 0) > 2

pattern DE01a own weak_connect value=30 target_eye=a
  ~&M~    ..M.
  ....    ..a.
  xOOO    ....

pattern DE01b own weak_connect value=30 target_eye=a
  ~&M~    ..M.
  ....    .a..
  OOOo    ....

pattern DE02 own weak_connect value=30 target_eye=b
  ~&M    a.M
  O..    .b.
  ---    ---
  if somewhere(own, 0, 1, a) ||
     (somewhere(opp, 0, 1, a) ? !play_attack_defend_n(own, 0, 1, M, a) : !play_attack_defend_n(own, 0, 2, M, a, a))

pattern DE03 own weak_connect value=30 target_eye=b
  O&~    ..a
  ..M    .bM
  ---    ---
  if somewhere(own, 0, 1, a) ||
     (somewhere(opp, 0, 1, a) ? !play_attack_defend_n(own, 0, 1, M, a) : !play_attack_defend_n(own, 0, 2, M, a, a))

pattern DE04 own weak_connect value=30 target_eye=a
  xXOo~    .....
  X&.O~    ..a..
  X.OXM    ....M
  -----    -----

pattern DR01 own weak_connect value=30 target_empty=b
  .OX~    ..a.
  .&Xx    b...
  ..M.    ..M.
  ----    ----
  if owl_proper_eye(b) && !attack_code(a)
