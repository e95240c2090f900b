# What stones that touch ask for, and the links between stones that do not.
db pat

# --- links that are read

pattern Conn104 own connect
  &M
  ~O

pattern Conn106 own connect
  &M.O

pattern Conn203 own connect
  &.M.O

pattern Conn204 own connect
  &M~
  ~.O

pattern Conn302 own connect
  &.~
  .M.
  ~.O

pattern Conn304 own connect
  &~O
  .M.

pattern Conn305 own connect
  &.M~
  ~..O

pattern Conn306 own connect
  &.~~
  ~M.O

pattern Conn307 own connect
  &~~O
  .M..
  ----

pattern Conn308 own connect
  &~~~O
  ..M..
  -----

pattern Conn310 own connect
  X&.   X&.
  O.M   OaM
  if safe_move(a, opp)

# --- cuts that are read

pattern CC4 opp own_not_dead cut
  ~&~
  OM.
  ~X~

pattern CC5 own own_not_dead cut
  &X
  XM

pattern CC8 own own_not_dead cut
  XM.X
  ~&~~

pattern CC9 own own_not_dead cut
  XM~
  &.X

pattern CC10b own own_not_dead cut
  XM&
  ~.X

pattern CC11 own own_not_dead cut
  X.&
  .M.
  ~.X

# --- stones in contact

pattern CD3 own own_not_dead opp_not_dead territory strategic_defense
  ~.~   ~.~
  X&.   ab.
  .M.   .M.
  ~.~   ~.~
  if countstones(b) == 1 && countlib(b) == 3 && countlib(a) >= 3 && !is_edge_vertex(M)

pattern CD28 own own_not_dead opp_not_dead territory strategic_defense
  ~X~   ~X~
  X&.   Xa.
  ~M.   ~M.
  ~.~   ~.~
  if countlib(a) == 2 && !is_edge_vertex(M)

pattern CD31 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  OO.   OO.
  X&M   XaM
  ~..   ~..
  if countlib(a) <= 3 && !is_edge_vertex(M)

pattern CD39 own own_not_dead opp_not_dead territory strategic_defense
  XX.   XX.
  O&M   OaM
  ~..   ~..
  if countlib(a) <= 3 && !is_edge_vertex(M)

pattern CD43 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ~&~   ~a~
  XM.   bM.
  ~O~   ~c~
  if countstones(b) > 0 && !same_string(a, c) && safe_move(M, opp)

pattern CD48 own own_not_dead opp_not_dead strategic_defense
  ~&~   ~a~
  XM.   XM.
  ~O~   ~b~
  if !same_string(a, b) && safe_move(M, opp) && play_connect_n(opp, 0, 1, M, a, b)

pattern CD49 own own_not_dead opp_not_dead territory strategic_defense
  ~.~~   ~.~~
  .M.~   .M.~
  .&X~   .aX~
  ~XO~   ~XO~
  if countlib(a) == 2 && !is_edge_vertex(M) && countstones(a) == 1
