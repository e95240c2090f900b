# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: 5000 on 9 and 16000 on 19 lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat

# Cap or one-point approach, for a framework: 809 moves, 1 % played (0.4 %), 16 choices, -4
pattern CB2 own own_not_dead moyo helper=jump_out_helper
  &XXx
  X...
  X.M.
  x..o

# Attachment, for a framework: 1304 moves, 1 % played (0.7 %), 2 choices, -1
pattern CB3 own own_not_dead moyo helper=jump_out_helper
  ....
  .MX~
  ...X
  ..&~

# Push through, for a framework: 103 moves, 3 % played (1 %), no choice
pattern CB4 own own_not_dead moyo helper=jump_out_helper
  ...
  .&.
  XMX
  ...

# One-point jump, for a framework: 3439 moves, 3 % played (0.9 %), 3 choices, -1
pattern CB5 own own_not_dead moyo helper=jump_out_helper
  x.x~.x
  .....x
  ...M..
  x..x.x
  xXx&xx

# One-point jump, for a framework: 3668 moves, 2 % played (0.5 %), no choice
pattern CB6 own own_not_dead moyo helper=jump_out_helper
  xo...
  &.M.~
  .....
  xX.o.

# Shoulder hit or peep, for a framework: 2000 moves, 1 % played (1 %), no choice
pattern CB7 own own_not_dead opp_not_dead moyo helper=jump_out_helper
  ~.X.xo
  ~..M..
  &.X..~

# Attachment, for a framework: 15542 moves, 2 % played (0.9 %), 10 choices, -1
pattern CB8 own own_not_dead opp_not_dead moyo helper=jump_out_helper
  ~&~
  ...
  .MX
  ~.o

# Block, for a framework: 22675 moves, 3 % played (0.9 %), 41 choices, -1
pattern CB9 own own_not_dead opp_not_dead moyo helper=jump_out_helper
  o&~
  XMx
  ..x

# Block, to defend and for a framework: 123 moves, 14 % played (2 %), 14 choices, 0
pattern CB10 own own_not_dead opp_not_dead moyo strategic_defense helper=jump_out_helper
  o..X
  ..X.
  o.M&
  ....
  o.xx

# Cut, to cut: 890 moves, 11 % played (4 %), no choice
pattern CB12 own own_not_dead cut
  x.XM.
  x.&X.

# Solid connection, to defend and for a framework: 111 moves, 10 % played (1 %), no choice
pattern CB13 opp own_not_dead opp_not_dead moyo strategic_defense helper=jump_out_helper
  XO.
  OM&
  ...

# Attachment, to attack and for a framework: 86 moves, 17 % played (4 %), 16 choices, +13
pattern CB14 own own_not_dead opp_not_dead moyo strategic_attack
  ......
  ....X.
  ....M.
  ..&...
  ....x.

# Attachment, to attack and to defend: 107 moves, 7 % played (0.9 %), 17 choices, +1
pattern CB14a opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ....o
  x....
  ..&.O
  O.M.o
  o...~

# Attachment, to attack and for a framework: 89 moves, 3 % played (2 %), no choice
pattern CB14b own own_not_dead opp_not_dead moyo strategic_attack
  .....   .....
  .....   ...a.
  .XM..   .XM..
  .....   .....
  X.&..   X.&..
  x~...   x~...
  if moyo(own, a) != opp

# Attachment, for a framework: 7922 moves, 2 % played (1 %), 9 choices, -2
pattern CB15 own own_not_dead opp_not_dead moyo
  ~..o~   ~..o~
  ~....   ~....
  o.MXo   o.MXo
  ~x..x   ~xa.x
  ~~o&~   ~~o&~
  if territory(own, a) != opp

# Cut, for a framework: 17 moves, 29 % played (3 %), no choice
pattern CB103 own own_not_dead moyo helper=jump_out_far_helper
  MXx
  X&.
  x..

# Diagonal attachment, for a framework: 306 moves, 4 % played (1 %), no choice
pattern CB104 own own_not_dead moyo helper=jump_out_far_helper
  XM.
  ..&
  oOX

# Attachment, for a framework: 3790 moves, 3 % played (0.8 %), 1 choice, 0
pattern CB105 own own_not_dead moyo helper=jump_out_far_helper
  &o.
  ..x
  XMx

# Block, to attack and to defend: 429 moves, 32 % played (4 %), 91 choices, 0
pattern CB105b opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=20
  .x.x   .x.x
  ~.MO   ~.MO
  oO&x   oOax
  if dragon[a].status == ALIVE

# Cap or one-point approach, for a framework: 417 moves, 2 % played (0.6 %), no choice
pattern CB106 own own_not_dead moyo helper=jump_out_far_helper
  o&x
  XX.
  ...
  .M.
  o.x

# Block, to defend and for territory: 404 moves, 18 % played (2 %), 11 choices, 0
pattern CB209 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  XXO
  &M.
  ..o

# Block, to link up and for territory: 586 moves, 24 % played (3 %), 23 choices, 0
pattern CB210 opp own_not_dead opp_not_dead territory weak_connect
  x~O~   x~O~
  x&Mx   xbMx
  xO.x   xa.x
  if countlib(a) > 2 && !does_attack(M, b)

# Block, for territory and a good shape: 346 moves, 22 % played (3 %), 11 choices, 0
pattern CB217 own own_not_dead opp_not_dead territory shape_value=3
  x.O   x.a
  .MX   .Mb
  ~&X   ~&X
  if !play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Block, to attack and for territory: 497 moves, 18 % played (2 %), no choice
pattern CB277 opp own_not_dead opp_not_dead territory strategic_attack
  .&O
  OM.
  ...

# Block, to defend and for territory: 25 moves, 16 % played (0.4 %), 6 choices, 0
pattern CB202 own own_not_dead opp_not_dead territory strategic_defense
  ....
  .M&.
  .XOX
  ..XO

# Block, to defend and a good shape: 1180 moves, 19 % played (2 %), 78 choices, -2
pattern CB212 opp own_not_dead opp_not_dead strategic_defense shape_value=3
  ~Oxx   ~axx
  x&Mx   xbMx
  x~Oo   x~Oo
  if countlib(a) <= 4 && !does_attack(M, b)

# Block, for territory: 113 moves, 12 % played (2 %), no choice
pattern CB213 own own_not_dead opp_not_dead territory
  XXX
  OXO
  .M&

# Block, to attack and for territory: 56 moves, 16 % played (3 %), 2 choices, 0
pattern CB216 own own_not_dead opp_not_dead territory strategic_attack
  o....
  .....
  .&.X.
  XM...
  .....

# Block, to defend and for territory: 631 moves, 6 % played (2 %), 18 choices, -2
pattern CB219 own own_not_dead opp_not_dead territory strategic_defense
  ....   ....
  ....   ....
  .XM.   .bMa
  ..&.   ..&.
  if moyo(own, a) != opp && play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Shoulder hit or peep, a poor shape: 102444 moves, 0.4 % played (1 %), 27 choices, +1
pattern CB220 opp shape_value=-3
  oo..
  o~M.
  .&..
  o..~

# Block, to link up and for territory: 62 moves, 11 % played (3 %), 5 choices, +2
pattern CB221 own own_not_dead opp_not_dead territory weak_connect
  ....
  ..M&
  ..XX
  ...O
  ....

# Block, for territory and to take a threat away: 2697 moves, 8 % played (1 %), 117 choices, -4
pattern CB223 own own_not_dead opp_not_dead territory reverse_followup_value=5
  xoMXx   xoMXx
  xX&~~   xa&~~
  if countlib(a) > 2

# Block, to defend and for territory: 3377 moves, 9 % played (1 %), 25 choices, +2
pattern CB231 own own_not_dead opp_not_dead territory strategic_defense
  ~oX   ~oa
  oM&   oM&
  ~X~   ~X~
  if countlib(a) > 2

# Block, for territory and as a threat: 132 moves, 5 % played (1 %), 2 choices, 0
pattern CB232 own own_not_dead opp_not_dead territory followup_value=5
  ~.....
  X&M...
  XOX...

# Block, for territory and a good shape: 4557 moves, 7 % played (1 %), 79 choices, -5
pattern CB236 own own_not_dead opp_not_dead territory shape_value=2
  XMo~   XMo~
  ~&Xx   ~&ax
  if countlib(a) > 2

# Block, for territory and a good shape: 5013 moves, 7 % played (1 %), 63 choices, -1
pattern CB240 own own_not_dead opp_not_dead territory shape_value=1
  XMo   XMo
  ~&X   ~&a
  if countlib(a) > 2

# Block, to defend and for territory: 141 moves, 6 % played (1 %), 2 choices, 0
pattern CB241a own own_not_dead opp_not_dead territory strategic_defense
  .xx   .xx
  .X.   .X.
  XO.   XO.
  M&.   M&.
  ...   ..a
  ..x   ..x
  if moyo(own, a) != own

# Block, for territory: 3157 moves, 5 % played (1 %), 3 choices, +2
pattern CB241b own own_not_dead opp_not_dead territory
  XM~
  X&X

# Block, for territory: 29675 moves, 6 % played (1 %), 68 choices, +3
pattern CB244 opp opp_not_dead territory
  ~MO
  O&~

# Block, for territory: 11736 moves, 4 % played (1 %), no choice
pattern CB247 own own_not_dead opp_not_dead territory
  .XX
  .M&
  ...

# Block, for territory: 15404 moves, 4 % played (1 %), 2 choices, 0
pattern CB262 own own_not_dead opp_not_dead territory
  .XX
  .M&
  xxx

# Block, to attack and for territory: 20711 moves, 3 % played (0.9 %), 281 choices, +9
pattern CB271 own own_not_dead opp_not_dead territory strategic_attack shape_value=2
  oX.   oa.
  &M.   &M.
  xxx   xxx
  if !dragon_weak(a)

# Block, for territory: 14412 moves, 3 % played (1 %), 18 choices, +1
pattern CB275 own own_not_dead opp_not_dead territory
  XX.   XXa
  &M.   &M.
  ~.x   ~.x
  if moyo(own, a) == opp

# Block, for territory: 5139 moves, 3 % played (0.8 %), 17 choices, +6
pattern CB281 own own_not_dead opp_not_dead territory
  X~~
  &M~
  OXX

# Block, to defend and for territory: 230 moves, 0.9 % played (0.5 %), 8 choices, -2
pattern CB288 own own_not_dead territory strategic_defense
  oXX.~
  OOXMx
  ~Xx&o

# Block, for territory: 486 moves, 2 % played (0.9 %), no choice
pattern CB296 own own_not_dead opp_not_dead territory
  XX..
  &M.X
  ....

# Block, to attack and for a framework: 184 moves, 1 % played (1 %), 1 choice, 0
pattern CB297 own own_not_dead opp_not_dead moyo strategic_attack
  XXM&X   XXM&a
  xXOO~   xXOO~
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, a)

# Block, for territory: 1301 moves, 0.5 % played (0.7 %), 1 choice, -1
pattern CB298 own opp_not_dead territory
  O&~
  OMX
  ~XX

# Attachment, a poor shape: 82584 moves, 0.4 % played (1 %), 31 choices, -1
pattern CB307 opp shape_value=-3
  ...   ..a
  .M&   .M&
  ...   b..
  x..   x..
  if territory(own, a) != opp && moyo(own, b) == opp

# Bump, to defend and for a framework: 4114 moves, 3 % played (0.9 %), 26 choices, -2
pattern CB309 own own_not_dead opp_not_dead moyo strategic_defense
  xXXo~   xXbo~
  ~~&MX   ~~aMX
  if countlib(a) > 2 && !play_attack_defend_n(own, 1, 1, M, b)

# Bump, for territory: 12725 moves, 3 % played (0.8 %), 6 choices, 0
pattern CB310 opp own_not_dead opp_not_dead territory
  O.~   O.~
  &MO   aMO
  if dragon[a].status == ALIVE

# Bump, for territory: 9752 moves, 2 % played (1 %), 18 choices, +1
pattern CB313 own own_not_dead opp_not_dead territory
  X~   a~
  M.   M.
  &X   &X
  ~x   ~x
  if dragon[a].status == ALIVE

# Cut, for territory: 1990 moves, 8 % played (2 %), no choice
pattern CB323 own own_not_dead territory
  o...
  .MX.
  .X&~

# Cut, to defend and for territory: 3286 moves, 6 % played (1 %), no choice
pattern CB329a own own_not_dead opp_not_dead territory strategic_defense
  ....
  ..MX
  ..X&

# Cut, to defend and for territory: 1460 moves, 4 % played (0.6 %), 2 choices, +1
pattern CB335 opp own_not_dead opp_not_dead territory strategic_defense
  ~OO
  .&O
  .MX
  ...

# Cut, to link up and for territory: 466 moves, 7 % played (0.8 %), 8 choices, +1
pattern CB339 own own_not_dead opp_not_dead territory weak_connect
  ~XM&   ~XM&
  xOXx   xaXx
  if !play_connect_n(own, 0, 1, M, M, a)

# Cut, to defend and for a framework: 142 moves, 8 % played (7 %), no choice
pattern CB205 own own_not_dead opp_not_dead moyo strategic_defense
  ....
  .MX.
  .X&.
  ....

# Diagonal attachment, for territory: 277 moves, 6 % played (1 %), no choice
pattern CB225 own own_not_dead opp_not_dead territory
  oOX   oOX
  ..&   .a&
  XMx   XMx
  if area(own, M) != opp && !play_attack_defend_n(own, 1, 2, M, a, M)

# Diagonal attachment, to defend and for a framework: 166 moves, 7 % played (2 %), 3 choices, 0
pattern CB235 own own_not_dead opp_not_dead moyo strategic_defense
  oXo   oXo
  .M.   .M.
  ..&   .a&
  ooX   oob
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Diagonal attachment, for a framework: 214 moves, 2 % played (0.5 %), no choice
pattern CB251 own own_not_dead opp_not_dead moyo
  o..X
  ....
  .MX.
  &~~X

# Diagonal attachment, for territory: 456 moves, 2 % played (0.9 %), no choice
pattern CB256 own own_not_dead opp_not_dead territory
  ~&..~
  X.M.x
  X.X.o

# Diagonal attachment, for territory: 481 moves, 1 % played (0.8 %), no choice
pattern CB257 own own_not_dead opp_not_dead territory safe_for_opponent
  ~~X   ~~X
  &.x   &.x
  .Mo   bMa
  .X~   .c~
  x.x   x.x
  if !somewhere(own, 1, 1, a) && !play_attack_defend2_n(own, 1, 2, M, b, b, c)

# Diagonal attachment, for territory and as a threat: 409 moves, 1 % played (1 %), 1 choice, 0
pattern CB260 own own_not_dead opp_not_dead territory followup_value=5
  .~   .~
  ..   ..
  X.   X.
  M.   Ma
  .&   .&
  XO   XO
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Diagonal move, to defend and for territory: 506 moves, 4 % played (1 %), 5 choices, -1
pattern CB267 own own_not_dead opp_not_dead territory strategic_defense
  oo.X
  ~.M.
  ~X.&
  if moyo(own, M) == opp

# Diagonal move, for territory: 626 moves, 2 % played (0.7 %), no choice
pattern CB289 own own_not_dead opp_not_dead territory
  ....x
  ....x
  .X.M.
  ....&
  .....

# Diagonal move, for territory: 3118 moves, 1 % played (0.6 %), 1 choice, 0
pattern CB203 own own_not_dead opp_not_dead territory
  Xx.o
  ..&.
  .M..
  ..xx
  ..xx

# Diagonal move, to defend and for territory: 129 moves, 2 % played (0.9 %), 2 choices, 0
pattern CB204 own own_not_dead opp_not_dead territory strategic_defense
  X.O
  .X.
  &..
  xMx

# Diagonal move, for territory: 1273 moves, 1 % played (0.8 %), 1 choice, 0
pattern CB204b own own_not_dead opp_not_dead territory
  XoX
  oMo
  Xo&

# Diagonal move, for territory: 554 moves, 1 % played (0.7 %), no choice
pattern CB206 opp own_not_dead territory
  x&~O   x&~O
  ...O   ...O
  x.M.   x.M.
  ...x   ...x
  x..x   x.ax
  if area(own, a) == opp

# Diagonal move, for territory: 4766 moves, 1 % played (1 %), 2 choices, 0
pattern CB214 own own_not_dead territory
  X.X
  oM.
  ..&

# Diagonal move, for territory: 2017 moves, 2 % played (0.7 %), no choice
pattern CB215 own own_not_dead opp_not_dead territory
  .x..
  .M.x
  &.X.
  o~X~

# Hane, to attack and to defend: 311 moves, 25 % played (3 %), 22 choices, +2
pattern CB218 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  Xx.o   Xx.o
  ~&X.   ~&X.
  ~.M.   ~.Ma
  o...   o...
  if moyo(own, a) == opp

# Hane, to defend and for territory: 458 moves, 21 % played (2 %), no choice
pattern CB224 opp own_not_dead opp_not_dead territory strategic_defense
  O&O
  .M.
  ...

# Hane, to defend and for a framework: 984 moves, 23 % played (4 %), 7 choices, +1
pattern CB226 own own_not_dead opp_not_dead moyo strategic_defense
  o...x
  ~.MX.
  o..&.

# Hane, to defend and for territory: 1255 moves, 23 % played (4 %), 40 choices, +1
pattern CB227 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  .~~o   .~~o
  x...   x...
  &X.~   &X.~
  .M..   .M..
  ....   a...
  if moyo(own, a) != own

# Hane, a good shape: 1388 moves, 20 % played (4 %), 28 choices, -3
pattern CB228 own own_not_dead opp_not_dead shape_value=3
  .ooo   aooo
  ..M.   ..M.
  .&X.   .&X.
  x..x   x..x
  if moyo(own, a) != own

# Hane, for a framework: 1853 moves, 18 % played (3 %), no choice
pattern CB229 own own_not_dead opp_not_dead moyo
  ...&X
  ..MX.

# Hane, to defend and for territory: 1880 moves, 17 % played (3 %), no choice
pattern CB230 own own_not_dead territory strategic_defense
  ...
  .M.
  &X.
  X..

# Hane, to attack and to defend: 37 moves, 14 % played (2 %), 7 choices, 0
pattern CB233 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  x~....o
  OXXXM..
  ~Oo&..o

# Hane, to attack and for territory: 1044 moves, 17 % played (2 %), 30 choices, +7
pattern CB234 opp opp_not_dead territory strategic_attack
  o~   o~
  .O   .O
  M&   Ma
  .O   .O
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane, to defend and for a framework: 61 moves, 10 % played (3 %), 2 choices, 0
pattern CB237 opp own_not_dead opp_not_dead moyo strategic_defense
  ..O&.....
  o..M.O...

# Hane, to defend and for a framework: 756 moves, 33 % played (3 %), no choice
pattern CB238 own own_not_dead opp_not_dead moyo strategic_defense
  ..   ..
  .M   .M
  &X   ba
  X.   X.
  if play_attack_defend_n(own, 1, 1, M, a) && !play_connect_n(own, 0, 1, M, M, b)

# Hane, to defend and for territory: 6602 moves, 11 % played (2 %), no choice
pattern CB242 own own_not_dead opp_not_dead territory strategic_defense
  ...&
  ..MX
  ....

# Hane, to attack and to defend: 80 moves, 6 % played (0.4 %), 7 choices, -2
pattern CB243 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ....O~~
  ...M&O~
  .....XO

# Hane, to defend and for territory: 812 moves, 10 % played (1 %), no choice
pattern CB243b opp own_not_dead opp_not_dead territory strategic_defense
  .O.
  O..
  &M.
  ...

# Hane, for territory and as a threat: 7949 moves, 12 % played (2 %), 186 choices, 0
pattern CB246 own own_not_dead opp_not_dead territory followup_value=5
  oX&   ob&
  oM.   oMa
  o.x   ocx
  ~o~   ~o~
  if area(own, a) != opp && !attack_code(b) && !play_attack_defend_n(own, 1, 2, M, c, M)

# Hane, to defend and for territory: 6742 moves, 11 % played (2 %), 289 choices, -10
pattern CB248 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  o..x&   o.ax&
  ~o.MX   ~o.Mb
  o.o.o   o.o.o
  if area(own, a) != own && !attack_code(b)

# Hane, for territory: 2637 moves, 11 % played (1 %), no choice
pattern CB250 own own_not_dead opp_not_dead territory
  ~X~
  &XO
  ~M~

# Hane, to defend and for territory: 819 moves, 23 % played (2 %), 37 choices, +8
pattern CB252 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ~.Mo   ~aMo
  oO&O   oObO
  if moyo(own, a) != own && !attack_code(b) && !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane, to defend and for territory: 1120 moves, 7 % played (2 %), no choice
pattern CB254 own own_not_dead opp_not_dead territory strategic_defense
  ....
  XM..
  &.X.

# Hane, to link up and for territory: 533 moves, 7 % played (1 %), 21 choices, -4
pattern CB255 own own_not_dead opp_not_dead territory weak_connect
  X.x.   X.x.
  OXM.   OaM.
  ~&..   ~&..
  ....   ....
  if dragon[a].status == ALIVE

# Hane, to attack and for territory: 6896 moves, 8 % played (2 %), 124 choices, -20
pattern CB259 opp opp_not_dead territory strategic_attack
  xOx~   xax~
  O&Mx   O&Mx
  ~.ox   ~.ox
  if countlib(a) > 1

# Hane, for territory and a good shape: 521 moves, 6 % played (0.8 %), 10 choices, -2
pattern CB261 opp own_not_dead opp_not_dead territory shape_value=2
  ~..
  ...
  xMx
  O&.
  OOX

# Hane, to defend and for territory: 647 moves, 10 % played (1 %), 12 choices, 0
pattern CB263 opp own_not_dead opp_not_dead territory strategic_defense
  O.o
  .M&
  x.O

# Hane, for territory: 403 moves, 4 % played (1 %), no choice
pattern CB263b opp own_not_dead opp_not_dead territory safe_for_opponent
  ...
  .M&
  ..O
  OO~

# Hane, for territory and as a threat: 1118 moves, 5 % played (1 %), 11 choices, 0
pattern CB264 own own_not_dead opp_not_dead territory followup_value=5
  ooX   ooX
  XM.   aM.
  &.o   &bo
  if dragon[a].status == ALIVE && defend_against(M, own, b)

# Hane, for territory: 13765 moves, 4 % played (0.9 %), 9 choices, +1
pattern CB265 opp opp_not_dead territory
  ~.~
  &Mo
  OxO

# Hane, for territory: 15038 moves, 1 % played (0.8 %), 11 choices, +1
pattern CB266 own own_not_dead opp_not_dead territory
  &XX
  .M.
  ~o~

# Hane, to defend and for a framework: 1061 moves, 11 % played (1 %), no choice
pattern CB268 opp own_not_dead opp_not_dead moyo strategic_defense helper=jump_out_helper
  oox
  &M.
  O..
  xOx

# Knight's move, for territory and a good shape: 7236 moves, 3 % played (1 %), 37 choices, +4
pattern CB269 own own_not_dead opp_not_dead territory shape_value=2
  ~..o~
  xX.~~
  ~oM.x
  &..x~

# Knight's move, for territory: 1593 moves, 2 % played (0.6 %), 2 choices, +1
pattern CB270 own own_not_dead opp_not_dead territory safe_for_opponent
  .X.~.   .a.~.
  &....   &....
  ..M..   ..M..
  ..x..   ..x..
  xx..~   xx..~
  if !play_attack_defend_n(own, 1, 1, M, a)

# Knight's move, to defend and for territory: 360 moves, 1 % played (0.6 %), 1 choice, 0
pattern CB272 own own_not_dead opp_not_dead territory strategic_defense
  x....
  ..X..
  .....
  ..M..
  .....
  .&...
  ~o.x.

# Knight's move, for a framework: 2420 moves, 2 % played (0.7 %), 12 choices, -3
pattern CB273 own own_not_dead opp_not_dead moyo
  .X.x
  X.Mo
  &X.x

# One-point jump, to attack and for a framework: 124 moves, 12 % played (0.6 %), no choice
pattern CB274 own own_not_dead opp_not_dead moyo strategic_attack
  ........
  ........
  ........
  ......X.
  ........
  ...M.&..
  ........
  ........
  ........

# One-point jump, to defend and for territory: 141 moves, 10 % played (0.6 %), no choice
pattern CB276 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ..~&..o
  ..O....
  ...O.M.
  .......
  .......

# One-point jump, to attack and for territory: 302 moves, 4 % played (0.7 %), 4 choices, +1
pattern CB278 own own_not_dead opp_not_dead territory strategic_attack
  o....
  .....
  X.M..
  .....
  X.&..
  ....x

# One-point jump, to attack and for a framework: 737 moves, 3 % played (0.8 %), 2 choices, +1
pattern CB279 own own_not_dead opp_not_dead moyo strategic_attack
  ~xxM.&.x
  o....XXx

# One-point jump, for territory: 729 moves, 3 % played (0.9 %), no choice
pattern CB280 opp own_not_dead opp_not_dead territory
  OO~~   OO~~
  ..&x   ..&x
  .M.~   .Mb~
  ~.x~   ~ax~
  if defend_against(M, own, a) && !play_attack_defend_n(own, 1, 2, M, b, M)

# One-point jump, for territory: 231 moves, 2 % played (0.4 %), no choice
pattern CB282 own own_not_dead opp_not_dead territory safe_for_opponent
  o&OX   odOX
  x..X   xb.c
  .M..   .M.a
  ....   ....
  ....   ....
  if moyo(own, a) == opp && !play_attack_defend2_n(own, 1, 2, M, b, b, c) && !play_attack_defend_n(opp, 1, 1, M, d)

# One-point jump, for territory: 2430 moves, 3 % played (0.8 %), no choice
pattern CB283 opp own_not_dead territory
  O.~x.   Odax.
  O.M.~   OeM.c
  &x.~.   &x.b.
  if !somewhere(own, 1, 3, a, b, c) && moyo(own, d) != own && !play_attack_defend_n(own, 1, 2, M, e, M)

# One-point jump, to defend and for territory: 1457 moves, 2 % played (1 %), 4 choices, +1
pattern CB284 own own_not_dead opp_not_dead territory strategic_defense
  ~.&~   ~.&~
  ...x   ..ax
  ..M.   ..M.
  .X.x   .X.x
  ...o   ...o
  if !defend_against(M, own, a)

# One-point jump, for territory: 8326 moves, 2 % played (0.6 %), 2 choices, -1
pattern CB285 own own_not_dead opp_not_dead territory
  ~~X~   ~~X~
  ~..x   ~a.x
  &.M.   &.M.
  x..x   x..x
  if area(own, a) != own

# Push or stretch along a stone, to defend and for territory: 48 moves, 35 % played (5 %), 7 choices, +4
pattern CB286 own own_not_dead territory strategic_defense
  ~....
  ~....
  O....
  ~.&M.
  ~XX..
  ~..o.

# Push or stretch along a stone, for territory: 490 moves, 26 % played (3 %), no choice
pattern CB287 own opp_not_dead territory
  ~X&X~
  ..M..
  .....

# Push or stretch along a stone, to defend and for territory: 59 moves, 24 % played (4 %), 3 choices, +2
pattern CB290 own own_not_dead opp_not_dead territory strategic_defense
  xXO
  XO.
  X&.
  .M.
  ...
  ...
  ..o

# Push or stretch along a stone, to link up and for territory: 69 moves, 14 % played (2 %), 6 choices, +4
pattern CB291 opp own_not_dead opp_not_dead territory weak_connect
  x..
  .MO
  ..&
  OOX

# Push or stretch along a stone, to defend and for territory: 441 moves, 17 % played (3 %), 13 choices, +1
pattern CB292 own own_not_dead opp_not_dead territory strategic_defense
  oX.~.o
  X&M...
  .....~
  oo~~oo

# Push or stretch along a stone, to defend and a good shape: 286 moves, 17 % played (2 %), 24 choices, 0
pattern CB293 own own_not_dead opp_not_dead strategic_defense shape_value=3
  ~.~.o   ~.~.o
  .....   ..a..
  .oM..   .oM..
  .X&..   .X&..
  .X..~   .X..~
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone, to attack and to defend: 52 moves, 25 % played (3 %), 9 choices, +2
pattern CB294 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ...M&O.o
  o...XXX.

# Push or stretch along a stone, to defend and for territory: 599 moves, 21 % played (4 %), 27 choices, +4
pattern CB295 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  .xx   .xx
  o.x   o.x
  .M.   .M.
  X&.   X&.
  oXo   oao
  if countlib(a) > 2

# Push or stretch along a stone, to attack and for a framework: 724 moves, 17 % played (3 %), 45 choices, +11
pattern CB299 own own_not_dead opp_not_dead moyo strategic_attack
  ~~~X~   ~~~X~
  x.&X.   x.&X.
  x.M..   x.Ma.
  x....   x....
  ~.x.o   ~.x.o
  if area(own, a) == opp

# Push or stretch along a stone, to attack and to defend: 57 moves, 19 % played (1 %), 7 choices, 0
pattern CB300 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o..o
  ..M.
  XX&.
  oOX.

# Push or stretch along a stone, to link up: 58 moves, 16 % played (3 %), 2 choices, 0
pattern CB301 opp own_not_dead opp_not_dead weak_connect
  o...
  ..&X
  .MO.
  ....
  ~..O

# Push or stretch along a stone, for territory: 60 moves, 2 % played (1 %), no choice
pattern CB302 opp own_not_dead territory
  ~O~
  &OX
  .M.
  ...
  ...

# Push or stretch along a stone, to attack and to defend: 126 moves, 18 % played (3 %), 10 choices, +4
pattern CB303 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XO&M.o
  .XX...
  ......

# Push or stretch along a stone, to attack: 40 moves, 8 % played (2 %), no choice
pattern CB304 own own_not_dead opp_not_dead strategic_attack
  .XXx
  M&O.
  ....
  ~.X~

# Push or stretch along a stone, to defend and for territory: 1533 moves, 10 % played (3 %), 12 choices, +2
pattern CB305 own own_not_dead opp_not_dead territory strategic_defense
  .xX~   .xX~
  .M&X   .M&a
  ...o   ...o
  .oo~   .oo~
  if countlib(a) > 2

# Push or stretch along a stone, to defend and for territory: 337 moves, 7 % played (0.8 %), 12 choices, +1
pattern CB306 opp own_not_dead opp_not_dead territory strategic_defense
  o..o   o..o
  .O..   ab..
  X&O.   X&O.
  ..Mx   ..Mx
  if area(own, a) != opp && !play_attack_defend_n(opp, 1, 1, M, b)

# Push or stretch along a stone, to defend and for territory: 81 moves, 7 % played (2 %), 3 choices, +1
pattern CB308 own own_not_dead opp_not_dead territory strategic_defense
  X...   b...
  ....   ....
  &M..   &M.a
  X...   X...
  x..~   x..~
  if moyo(own, a) != opp && !play_attack_defend_n(own, 1, 1, M, b)

# Push or stretch along a stone, for territory and as a threat: 4058 moves, 10 % played (3 %), 48 choices, +9
pattern CB311 opp own_not_dead opp_not_dead territory followup_value=3
  xO&x   xa&x
  .M..   .M..
  x...   x...
  ~..o   ~..o
  if countlib(a) <= 4

# Push or stretch along a stone, for territory and a good shape: 7775 moves, 7 % played (3 %), 84 choices, +5
pattern CB312 opp own_not_dead opp_not_dead territory shape_value=2
  ~.x   ~ax
  .Mx   .Mx
  &O.   bO.
  xx~   xx~
  if moyo(own, a) != own && countlib(b) > 2

# Push or stretch along a stone, to attack and for territory: 330 moves, 5 % played (2 %), 15 choices, 0
pattern CB315 own own_not_dead opp_not_dead territory strategic_attack
  ...X
  .&M.
  ~X.~

# Push or stretch along a stone, to defend and for territory: 231 moves, 4 % played (1 %), 9 choices, 0
pattern CB316 opp own_not_dead opp_not_dead territory strategic_defense
  ~&.o
  O.Mo
  ~.OX

# Push or stretch along a stone, to link up and for territory: 71 moves, 6 % played (0.5 %), 2 choices, +1
pattern CB317 own own_not_dead opp_not_dead territory weak_connect
  ~.XX   ~.XX
  ..XO   ..Xb
  .M&.   .M&.
  ....   ..a.
  if moyo(own, a) != own && !play_connect_n(own, 0, 1, M, M, b) && !play_attack_defend_n(opp, 1, 1, M, b)

# Push or stretch along a stone, to defend and for territory: 936 moves, 4 % played (2 %), 11 choices, 0
pattern CB318 own own_not_dead opp_not_dead territory strategic_defense
  o.X
  &M.
  X.o

# Push or stretch along a stone, for territory: 30412 moves, 5 % played (2 %), 112 choices, -4
pattern CB319 opp opp_not_dead territory
  ~.x   ~.x
  xM.   xM.
  xO&   xOa
  if countlib(a) > 1

# Push or stretch along a stone, for territory: 210 moves, 3 % played (0.9 %), no choice
pattern CB320 own own_not_dead opp_not_dead territory
  ~..M.
  .XX&X

# Push through, to defend and for territory: 1718 moves, 5 % played (1 %), 52 choices, +1
pattern CB321 own own_not_dead opp_not_dead territory strategic_defense
  x&x
  XMX
  ...

# Push through, for territory and a good shape: 294 moves, 5 % played (0.8 %), 14 choices, -2
pattern CB322 own own_not_dead opp_not_dead territory shape_value=2
  ..~   a.~
  XX.   XX.
  &M.   &Mb
  OXo   OXo
  if moyo(own, a) == opp && !play_attack_defend_n(own, 1, 2, M, b, M)

# Push through, for territory: 1452 moves, 2 % played (0.5 %), 4 choices, 0
pattern CB324 own own_not_dead opp_not_dead territory
  X~X
  XMX
  O&O

# Shoulder hit or peep, to attack and for territory: never seen
pattern CB325 opp own_not_dead opp_not_dead territory strategic_attack
  ...X
  .M..
  ..&X
  X.XX

# Solid connection, to defend and for territory: 10 moves, 0 % played (0.5 %), no choice
pattern CB326 own own_not_dead opp_not_dead territory strategic_defense
  ...
  ...
  .&O
  OMX
  XXX
  .XO

# Solid connection, for territory and a good shape: 26 moves, 23 % played (2 %), 1 choice, 0
pattern CB330 opp own_not_dead opp_not_dead territory shape_value=3
  ...X.
  ..O&O
  ..MOX

# Solid connection, to link up and for territory: 35 moves, 9 % played (1 %), 4 choices, 0
pattern CB331 opp own_not_dead opp_not_dead territory weak_connect
  ....
  OM..
  &O..
  OXXx

# Solid connection, to attack and to defend: 25 moves, 28 % played (1 %), 4 choices, +1
pattern CB332 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ..X.o
  OO&O.
  oXOMx

# Solid connection, to attack and to defend: 33 moves, 12 % played (2 %), 3 choices, -1
pattern CB334 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  .O.
  .M&
  .O.
  XO.

# Solid connection, to link up and for territory: 73 moves, 16 % played (2 %), 5 choices, 0
pattern CB337 opp own_not_dead opp_not_dead territory weak_connect
  ..o
  ...
  .X.
  .O&
  .MO
  ...
  ..o

# Solid connection, to link up and for territory: 714 moves, 12 % played (2 %), 27 choices, +4
pattern CB338 opp own_not_dead opp_not_dead territory weak_connect
  .Ox
  &Mx
  .Ox
  ~oo

# Solid connection, to link up and for territory: 422 moves, 15 % played (2 %), 6 choices, +2
pattern CB340 opp own_not_dead opp_not_dead territory weak_connect
  ~.OX   a.Ob
  .&MO   .&MO
  if !somewhere(opp, 1, 1, a) && !play_attack_defend_n(own, 1, 1, M, b)

# Solid connection, for territory: 1275 moves, 8 % played (1 %), no choice
pattern CB341 opp own_not_dead opp_not_dead territory
  &MO
  .OX

# Solid connection, to defend and for territory: 175 moves, 7 % played (1 %), no choice
pattern CB342 opp own_not_dead opp_not_dead territory strategic_defense
  &.
  MO
  OX
  OX

# Solid connection, for territory: 602 moves, 2 % played (0.7 %), no choice
pattern CB344a opp own_not_dead opp_not_dead territory safe_for_opponent
  &~
  MO
  O.
  OO
  oo

# Two-point jump, to attack and for territory: 86 moves, 5 % played (0.4 %), no choice
pattern CB344b opp own_not_dead opp_not_dead territory strategic_attack
  .......
  ....O..
  .&....x
  .......
  ....M..
  .......
  .......

# Two-point jump, for territory: 544 moves, 1 % played (0.3 %), no choice
pattern CB344c opp own_not_dead territory
  ...
  .&.
  ...
  ...
  .M.
  ...
  ...
  .O.
  ...
