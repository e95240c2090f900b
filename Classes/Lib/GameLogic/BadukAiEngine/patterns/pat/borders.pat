# Moves on the border between the two sides' areas. They hold on to a living stone; what they gain is left to the
# influence.
db pat

# --- in the centre

pattern CB14 opp own_not_dead opp_not_dead territory
  ~&~
  OM.

pattern CB14a own own_not_dead opp_not_dead territory
  X~
  &M

pattern CB14b own own_not_dead opp_not_dead territory
  &MX

pattern CB15 own own_not_dead opp_not_dead territory
  &M.X

pattern CB105b opp own_not_dead opp_not_dead territory
  ~~&
  OM.

pattern CB217 own own_not_dead opp_not_dead territory
  &X   aX
  .M   bM
  if play_attack_defend2_n(own, 0, 2, M, b, a, M) || play_attack_defend_n(own, 1, 2, M, b, b)

pattern CB277 own own_not_dead opp_not_dead territory
  &.X
  .M.

pattern CB221 own own_not_dead opp_not_dead territory
  &.~
  .MX

pattern CB223 own own_not_dead opp_not_dead territory
  &.~
  .M.
  ~.X

pattern CB231 own own_not_dead opp_not_dead territory
  ~.~~   ~.~~
  &.MX   a.MX
  ~.~~   ~.~~
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB232 opp own_not_dead opp_not_dead territory
  ~.&   ~.&
  O.M   a.M
  ~.~   ~.~
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB236 opp own_not_dead opp_not_dead territory
  ~&~   ~&~
  O.M   a.M
  ~..   ~..
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB240 own own_not_dead opp_not_dead territory
  &.X   a.X
  ..M   ..M
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB241a own own_not_dead opp_not_dead territory
  &.~~   a.~~
  ..MX   ..MX
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB241b opp own_not_dead opp_not_dead territory
  O&.   a&.
  ..M   ..M
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB244 own own_not_dead opp_not_dead territory
  &.x   a.x
  X.M   X.M
  if !play_connect_n(own, 0, 1, M, a, M)

pattern CB247 own own_not_dead territory
  ~...   ~...
  &.M.   a.M.
  ~...   ~...
  if territory(own, M) != own && (area(own, M) == own || !play_connect_n(own, 0, 1, M, a, M))

pattern CB262 own own_not_dead territory
  &...   a...
  ..M.   ..M.
  ~...   ~...
  if territory(own, M) != own && (area(own, M) == own || !play_connect_n(own, 0, 1, M, a, M))

pattern CB271 own own_not_dead territory
  &..
  .M.
  ...
  if territory(own, M) != own && area(own, M) != opp

# --- on the side

pattern EB8 own own_not_dead territory
  &.~
  .M.
  ...
  ---
  if territory(own, M) != own

pattern EB9 own own_not_dead territory
  &
  M
  .
  -
  if territory(own, M) != own

pattern EB10 own own_not_dead territory
  ~..~
  &.M.
  ....
  ----
  if territory(own, M) != own

pattern EB11 own own_not_dead territory
  &..~
  ..M.
  ....
  ----
  if territory(own, M) != own

pattern EB109 own own_not_dead territory
  ~.~
  &M.
  ...
  ---
  if territory(own, M) != own

pattern EB110 own own_not_dead territory
  ~&~
  ...
  .M.
  ...
  ---
  if territory(own, M) != own

pattern EB111 own own_not_dead territory
  &.~   a.~
  ...   ...
  .M.   .M.
  ...   ...
  ---   ---
  if territory(own, M) != own && !play_connect_n(own, 0, 1, M, a, M)

pattern EB113 own own_not_dead territory
  ~&~
  ...
  .M.
  ...
  ...
  ---
  if territory(own, M) != own

pattern EB114 own own_not_dead territory
  &.~
  ...
  .M.
  ...
  ...
  ---
  if territory(own, M) != own

pattern EB203 own own_not_dead territory
  ~xxx~   ~xxx~
  &..M.   a..M.
  .....   .....
  -----   -----
  if !play_connect_n(own, 0, 1, M, a, M)

pattern EB204 own own_not_dead territory
  ~xxx~   ~xxx~
  &....   a....
  ...M.   ...M.
  -----   -----
  if !play_connect_n(own, 0, 1, M, a, M)

pattern EB205 own own_not_dead territory
  ~xx~   ~xx~
  &...   a...
  ..M.   ..M.
  ----   ----
  if !play_connect_n(own, 0, 1, M, a, M)

pattern EB206 own own_not_dead territory
  ~...~
  &..M.
  .....
  .....
  -----
  if territory(own, M) != own && area(own, M) != opp

# --- blocks that cannot wait

pattern EB207 opp own_not_dead opp_not_dead territory strategic_defense
  ~O~   ~O~
  .M&   aM&
  ...   ...
  ---   ---
  if own_territory(own, a) == own || own_moyo(own, a) == own

pattern EB208 own own_not_dead opp_not_dead territory strategic_defense
  ~&X   ~aX
  .M.   bM.
  ...   ...
  ---   ---
  if own_moyo(own, b) == own && countlib(a) > 1

pattern EB302 opp own_not_dead opp_not_dead territory strategic_defense
  ~O~   ~O~
  .M&   aM&
  ...   ...
  ...   ...
  ---   ---
  if own_area(own, a) == own

pattern EB303 own own_not_dead opp_not_dead territory strategic_defense
  ~&X   ~&X
  .M.   aM.
  ...   ...
  ...   ...
  ---   ---
  if own_area(own, a) == own

pattern EB304 own own_not_dead opp_not_dead territory
  ~&~   ~&~
  .MX   aMX
  ---   ---
  if own_moyo(own, a) == own

pattern EB305 own own_not_dead opp_not_dead territory strategic_defense
  &.X   &.X
  .M.   aM.
  ...   ...
  ---   ---
  if own_area(own, a) == own
