# Threats that an attacker may combine: ataris and their like. Every X of the drawing is a target. "weak_connect" counts
# only when another pattern threatens something else with the same move.
db aa_attackpat

pattern A1 opp
  &    a
  M    M
  if countlib(a) == 2

pattern A2 opp
  x..|
  XM.|
  O&.|
  X..|
  x..|

pattern A6 opp weak_connect
  oM
  &.
  OX
  if accuratelib(M, own, 8, 0) > 3

pattern A7 opp no_safety_check
  O&X
  XM.
  OXX

pattern A9 opp
  &M
  OX
  if safe_move(M, own)

pattern A14 opp
  ~&.    ~a.
  OMX    OMX
  ~X.    ~b.
  if safe_move(M, own) && play_attack_defend2_n(own, 1, 1, M, a, b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A18 own
  ~~O~~    ~~a~~
  ~X&X~    ~b&c~
  .MX..    .MXd.
  ~...~    ~.e.~
  if !play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 1, 2, M, e, b) &&
     play_attack_defend_n(own, 1, 2, d, e, c)

pattern A22 own no_safety_check
  ~X&~    ~X&~
  XM..    XMa.
  ~XXX    ~XXb
  if countlib(b) <= 4 && play_attack_defend_n(own, 1, 2, M, a, b) && play_attack_defend_n(own, 0, 2, M, 0, M)

pattern A24 own
  ~M~    ~M~
  X&X    abc
  if countlib(b) == 1 && countlib(a) + countlib(c) <= 6 && !play_attack_defend2_n(own, 0, 1, M, a, c)

pattern A26 own
  ~XX    ~aX
  &M.    bMc
  ~X.    ~d.
  if countlib(d) <= 5 && countlib(d) < countlib(b) && !play_attack_defend_n(own, 0, 3, M, 0, c, a)
