# Threats that an attacker may combine: ataris and their like. Every X of the drawing is a target. "weak_connect" counts
# only when another pattern threatens something else with the same move.
db aa_attackpat

# --- ataris and nets

pattern A1 opp
  &   a
  M   M
  if countlib(a) == 2

pattern A10 opp
  ~O~
  O&.
  O.M

pattern A12 opp symmetries=8
  ~O~   ~O~
  O&.   Oa.
  ~.M   ~.M
  if countlib(a) == 2 && accuratelib(M, own, 8, 0) > 3

pattern A13 opp
  ~O~   ~O~
  O&M   OaM
  ~.~   ~.~
  ~O~   ~O~
  if countlib(a) == 3 && accuratelib(M, own, 8, 0) > 2

pattern A16 opp
  OO~   OO~
  X&M   XaM
  ~O.   ~O.
  if countlib(a) == 3 && accuratelib(M, own, 8, 0) > 2

pattern A6 opp weak_connect
  oM
  &.
  OX
  if accuratelib(M, own, 8, 0) > 3

pattern A8 opp weak_connect
  O&M
  ~XO

pattern A11 opp weak_connect
  &M   aM
  O.   O.
  if countlib(a) == 3 && accuratelib(M, own, 8, 0) > 2

pattern A19 opp weak_connect
  O&M   OaM
  ~.~   ~.~
  if countlib(a) == 3 && accuratelib(M, own, 8, 0) > 2

pattern A20 opp weak_connect
  &MX   aMb
  ~.~   ~.~
  if countlib(a) + countlib(b) <= 6 && accuratelib(M, own, 8, 0) > 1

# --- cuts and wedges

pattern A9 opp
  &M
  OX
  if safe_move(M, own)

pattern A14 opp
  ~&.   ~a.
  OMX   OMX
  ~X.   ~b.
  if safe_move(M, own) && play_attack_defend2_n(own, 1, 1, M, a, b) && !play_connect_n(own, 1, 1, M, a, b)

pattern A17 opp symmetries=8
  ~&~   ~a~
  OM.   OM.
  ~X~   ~b~
  if countlib(a) <= 3 && countlib(b) <= 3 && accuratelib(M, own, 8, 0) > 1

pattern A18 own
  ~~O~~   ~~a~~
  ~X&X~   ~c&e~
  .MX..   .MXd.
  ~...~   ~.b.~
  if !play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 1, 2, M, b, c) &&
     play_attack_defend_n(own, 1, 2, d, b, e)

pattern A21 opp
  O&O   OaO
  .M.   .M.
  ~X~   ~X~
  if countlib(a) <= 3 && !play_attack_defend_n(own, 1, 1, M, M)

pattern A23 opp
  O&~   Oa~
  .MX   .Mb
  ~.~   ~.~
  if countlib(a) == 3 && countlib(b) <= 4 && accuratelib(M, own, 8, 0) > 1

pattern A24 own
  ~M~   ~M~
  X&X   bac
  if countlib(a) == 1 && countlib(b) + countlib(c) <= 6 && !play_attack_defend2_n(own, 0, 1, M, b, c)

pattern A25 opp
  &M.   aM.
  O.X   O.b
  if countlib(a) <= 3 && countlib(b) <= 3

pattern A26 own
  ~XX   ~dX
  &M.   bMc
  ~X.   ~a.
  if countlib(a) <= 5 && countlib(a) < countlib(b) && !play_attack_defend_n(own, 0, 3, M, 0, c, d)

# --- throw-ins

pattern A7 opp no_safety_check
  O&X
  XM.
  OXX

pattern A7b opp no_safety_check symmetries=8
  O&O
  XMX
  ~.~

pattern A7c opp no_safety_check
  O&~
  XM.
  ~X~
  if accuratelib(M, own, 8, 0) == 1

pattern A15 own no_safety_check
  &X~   &a~
  XM.   XMb
  ---   ---
  if countlib(a) <= 3 && play_attack_defend_n(own, 1, 2, M, b, a)

pattern A22 own no_safety_check
  ~X&~   ~X&~
  XM..   XMb.
  ~XXX   ~XXa
  if countlib(a) <= 4 && play_attack_defend_n(own, 1, 2, M, b, a) && play_attack_defend_n(own, 0, 2, M, 0, M)

# --- at the edge

pattern A2 opp
  x..|
  XM.|
  O&.|
  X..|
  x..|

pattern A3 own
  &XM
  X..
  ---

pattern A4 own
  ~&~
  OXM
  ...
  ---

pattern A5 own
  ~&O~
  OXXM
  ....
  ----
