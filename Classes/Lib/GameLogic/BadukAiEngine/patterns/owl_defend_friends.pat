# Moves that join a group to friends who live or have a way out
db owl_defendpat

pattern D1302 own strategic_attack value=84
  ~.~    ~.~
  &MO    bMa
  ~.~    ~.~
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)

pattern D1303 own strategic_attack value=86
  .O    .a
  M.    M.
  &.    b.
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)

pattern D1304 own strategic_attack value=85
  MO    Ma
  &~    b~
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)

pattern D1305 own strategic_attack value=82
  ~..~    ~..~
  &.MO    b.Ma
  ~..~    ~..~
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)

pattern D1306 own strategic_attack value=82
  ~...~    ~...~
  &.M.O    b.M.a
  ~...~    ~...~
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)

pattern D1307 own strategic_attack value=81
  ..O    ..a
  .M.    .M.
  &..    b..
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)

pattern D1308 own strategic_attack value=81
  ..O    ..a
  M..    M..
  ...    ...
  &..    b..
  if !owl_goal_dragon(a) && owl_escape_value(a) > 0 && !play_connect_n(own, 0, 1, M, a, b)
