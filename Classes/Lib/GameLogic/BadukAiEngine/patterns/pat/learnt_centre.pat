# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Stretch: 4 %
pattern CB2 own own_not_dead moyo helper=jump_out_helper
  .X.
  XOX
  o&o
  .M.
  ...

# Attachment: 2 %
pattern CB3 own own_not_dead moyo helper=jump_out_helper
  ....
  .MX~
  ...X
  .o&o

# Stretch: 6 %
pattern CB4 opp own_not_dead moyo helper=jump_out_helper
  x.x
  ...
  ...
  .&.
  xOx
  .M.

# One-point jump: 2 %
pattern CB5 own own_not_dead moyo helper=jump_out_helper
  .....
  .....
  .....
  ...M.
  .....
  xX.&x

# Hane: 2 %
pattern CB6 own own_not_dead moyo helper=jump_out_helper
  ...
  .M.
  XX&

# Push or stretch along a stone: 7 %
pattern CB7 own own_not_dead opp_not_dead moyo helper=jump_out_helper
  X.
  &M
  X.
  ~x

# Attachment: 2 %
pattern CB8 own own_not_dead opp_not_dead moyo helper=jump_out_helper
  ~&~
  ...
  .MX
  ...
  o~o
  ~oo

# Block: 4 %
pattern CB9 own own_not_dead opp_not_dead moyo helper=jump_out_helper
  o&~
  XMx
  oox

# Push or stretch along a stone: 4 %
pattern CB10 opp own_not_dead opp_not_dead moyo strategic_defense helper=jump_out_helper
  &Ox
  .M.
  x.x
  x~O

# Wedge: 2 %
pattern CB12 own own_not_dead cut
  XMX&
  ....

# Block: 4 %
pattern CB13 own own_not_dead opp_not_dead moyo strategic_defense helper=jump_out_helper
  o.x
  XXX
  M&O
  x.O

# Attachment: 31 %
pattern CB14 own own_not_dead opp_not_dead moyo strategic_attack
  .....
  ...X.
  ...M.
  .&...
  .....
  .....

# Attachment: 29 %
pattern CB14a own own_not_dead opp_not_dead territory safe_for_opponent
  ......
  .&....
  ......
  ..MX..
  ......

# Attachment: 8 %
pattern CB14b own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  x.~.x   x.~.x
  .....   ...a.
  &oM..   &oM..
  ~.X.o   ~.X.o
  X...x   X...x
  if moyo(own, a) != opp

# Attachment: 6 %
pattern CB15 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  ~.X.
  &.M.
  ....
  X...

# Cap or one-point approach: 1 %
pattern CB103 own own_not_dead moyo helper=jump_out_far_helper
  ...
  .M.
  ...
  XXX
  ~&~

# Solid connection: 3 %
pattern CB104 opp own_not_dead moyo helper=jump_out_far_helper
  O&
  MO
  oX

# Wedge: 6 %
pattern CB105 own own_not_dead moyo helper=jump_out_far_helper
  .&
  ..
  .X
  .M
  .X

# Attachment: 1 %
pattern CB105b own own_not_dead territory
  X..~
  ....
  &.MX

# Block: 3 %
pattern CB106 opp own_not_dead moyo helper=jump_out_far_helper
  .....
  .....
  &M...
  OO...

# Attachment: 1 %
pattern CB209 own own_not_dead opp_not_dead territory
  X..O
  X.X.
  &.M.

# Block: 16 %
pattern CB210 opp own_not_dead territory strategic_defense
  ~..
  x&O
  OM.

# Block: 13 %
pattern CB217 opp own_not_dead opp_not_dead territory weak_connect
  xO~   xO~
  &M.   aM.
  O.~   Ob~
  if !attack_code(a) && !defend_against(M, own, b)

# Block: 9 %
pattern CB277 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  xX~
  oM&
  xoX

# Block: 9 %
pattern CB202 own own_not_dead opp_not_dead moyo strategic_attack
  xxxxx   xxxxx
  x.Xoo   x.Xoo
  .&M.o   a&M.o
  ~ox.~   ~ox.~
  if moyo(own, a) != own

# Block: 8 %
pattern CB212 opp opp_not_dead territory
  xMO
  O&o

# Block: 8 %
pattern CB213 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  .X~   .X~
  oM&   oMa
  o~X   o~X
  if countlib(a) > 2

# Block: 8 %
pattern CB216 own own_not_dead opp_not_dead territory strategic_defense
  ~oX   ~oX
  oM&   oM&
  ~X~   ~a~
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block: 7 %
pattern CB219 own own_not_dead opp_not_dead territory strategic_attack
  ~X~   ~a~
  oM&   oM&
  o~X   o~X
  if countlib(a) <= 4 && !play_attack_defend_n(own, 1, 1, M, a)

# Block, poor here: 2 %
pattern CB220 own shape_value=-3
  ~X
  ..
  ..
  XX
  M&

# Block: 7 %
pattern CB221 own own_not_dead opp_not_dead territory shape_value=1
  o.~   o.~
  XM~   XM~
  ~&X   ~ab
  if countlib(a) > 2 && play_attack_defend_n(own, 0, 1, M, b)

# Block: 7 %
pattern CB223 own own_not_dead opp_not_dead territory strategic_defense
  x&xx   x&xx
  xMX~   xMX~
  .o..   .oa.
  x..o   xb.o
  if area(own, a) == opp && territory(own, b) != opp

# Block: 7 %
pattern CB231 own own_not_dead opp_not_dead territory reverse_followup_value=5
  oMX   oMX
  X&~   a&~
  if area(own, M) != opp && countlib(a) > 2

# Block: 7 %
pattern CB232 own own_not_dead opp_not_dead territory shape_value=2
  XM.x   XMax
  x&X~   x&X~
  if area(own, a) == opp && !play_attack_defend_n(own, 1, 2, M, a, M)

# Block: 6 %
pattern CB236 own own_not_dead opp_not_dead territory strategic_defense
  .X&.
  .XM.
  ....
  ....

# Block: 5 %
pattern CB240 own own_not_dead opp_not_dead territory followup_value=5
  ~XXo   ~XXo
  O&M.   O&Mb
  x...   x.a.
  if moyo(own, a) != opp && play_attack_defend_n(own, 1, 2, M, b, b)

# Block: 5 %
pattern CB241a own own_not_dead opp_not_dead territory weak_connect
  .&X.   .&X.
  .MXO   .MXa
  ...x   ...x
  if play_attack_defend_n(opp, 1, 1, M, a)

# Block: 4 %
pattern CB241b opp own_not_dead opp_not_dead territory strategic_defense
  xxx.   xxx.
  .OM.   .OM.
  O.&.   a.&.
  if play_attack_defend_n(opp, 1, 1, M, a)

# Block: 4 %
pattern CB244 own own_not_dead opp_not_dead territory
  XX.
  &M.
  ...

# Block: 4 %
pattern CB247 own own_not_dead opp_not_dead territory
  x.o   xao
  xMX   xMb
  ~&x   ~&x
  if territory(own, a) != opp && does_attack(M, b)

# Block: 4 %
pattern CB262 opp own_not_dead opp_not_dead territory
  X~
  OM
  O&
  O~

# Block: 3 %
pattern CB271 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  x&.oOX~
  XMx~oOX

# Block: 3 %
pattern CB275 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  OXO~   aXO~
  ~&.o   ~&.o
  OM.o   OM.o
  if countlib(a) > 3

# Block: 2 %
pattern CB281 own own_not_dead opp_not_dead territory shape_value=3
  .MXXo
  x&..O

# Block: 2 %
pattern CB288 own own_not_dead opp_not_dead territory strategic_defense
  ..   ..
  XX   XX
  M&   M&
  ..   a.
  ..   ..
  O.   O.
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Block: 1 %
pattern CB296 own own_not_dead opp_not_dead territory safe_for_opponent
  O&X
  .MX
  ...

# Block: 1 %
pattern CB297 own opp_not_dead territory
  O&~
  OMX
  ~XX

# Bump: 8 %
pattern CB298 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ..OXo..oo
  ..o&MX...

# Stretch, poor here: under 1 %
pattern CB307 opp shape_value=-3
  oo   oo
  MO   MO
  o~   o~
  ~o   ~o
  ~~   ~~
  ~&   ~a
  if does_attack(M, a)

# Bump: 5 %
pattern CB309 own own_not_dead opp_not_dead territory strategic_defense
  XO.
  X&.
  .M.
  .X.

# Bump: 5 %
pattern CB310 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  o..X
  o.&X
  ..M.
  ..Xo

# Bump: 3 %
pattern CB313 opp own_not_dead opp_not_dead territory
  O..
  &MO

# Bump: 1 %
pattern CB323 own own_not_dead opp_not_dead moyo strategic_defense
  OOX~~
  Xx&MX

# Bump: 1 %
pattern CB329a own own_not_dead opp_not_dead territory safe_for_opponent
  oXo
  .M.
  .&.
  ..X

# Cap or one-point approach: 1 %
pattern CB335 own own_not_dead opp_not_dead moyo
  oM.
  x..
  XX.
  O&~
  XX~

# Clamp: 3 %
pattern CB339 own own_not_dead opp_not_dead moyo strategic_defense
  ~.~
  ~M~
  oXo
  ~&~
  XXX
  ~.~

# Cut: 10 %
pattern CB205 own own_not_dead opp_not_dead territory strategic_defense
  oOx
  &X.
  XM.
  ...

# Cut: 8 %
pattern CB225 own own_not_dead opp_not_dead territory safe_for_opponent
  ..X&
  ..MX

# Cut: 8 %
pattern CB235 own own_not_dead opp_not_dead strategic_defense shape_value=3
  ..o   a.o
  MXX   MXX
  X&.   b&.
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Cut: 7 %
pattern CB251 own own_not_dead opp_not_dead territory weak_connect
  ~XM&
  xOXx

# Cut: 6 %
pattern CB256 own own_not_dead territory strategic_defense
  XM&x   XMbx
  OX~.   OX~a
  if moyo(own, a) != own && play_attack_defend_n(own, 1, 1, M, b)

# Cut: 6 %
pattern CB257 own own_not_dead opp_not_dead territory
  ~MX
  &XO

# Cut: 6 %
pattern CB260 own own_not_dead opp_not_dead moyo strategic_attack
  ~..o
  &...
  XM..
  ~X..

# Cut: 3 %
pattern CB267 own own_not_dead opp_not_dead territory
  .X.
  XM.
  &..

# Cut: 2 %
pattern CB289 own own_not_dead opp_not_dead territory weak_connect
  x&XO   x&XO
  xMXO   xMXa
  ~X.x   ~X.x
  if !play_connect_n(own, 0, 1, M, M, a)

# Diagonal attachment: 2 %
pattern CB203 own own_not_dead opp_not_dead territory
  ...
  ...
  .MX
  &..
  ..x
  ~..
  ~.~

# Diagonal attachment: 1 %
pattern CB204 own own_not_dead opp_not_dead territory
  ~&..x   ~&a.x
  X.M..   X.M..
  X.X.o   X.X.o
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Diagonal move: 30 %
pattern CB204b own own_not_dead opp_not_dead territory strategic_defense
  ....o
  ....X
  ...X~
  ....M
  ...&.

# Diagonal move: 2 %
pattern CB206 own own_not_dead opp_not_dead moyo strategic_defense
  ....X.o
  X.&....
  x..M...

# Diagonal move: 1 %
pattern CB214 own own_not_dead opp_not_dead territory strategic_defense
  X.O
  .X.
  &..
  xMx

# Diagonal move: 1 %
pattern CB215 own own_not_dead opp_not_dead moyo
  X.&X.
  oM.X.
  if moyo(own, M) == opp

# Diagonal move: 1 %
pattern CB218 opp own_not_dead opp_not_dead territory
  O~xo
  ~M..
  x.OO
  o.O&

# Hane: 24 %
pattern CB224 opp own_not_dead opp_not_dead territory strategic_defense
  O&O
  .M.
  ...

# Hane: 23 %
pattern CB226 own own_not_dead opp_not_dead territory strategic_attack
  ...
  .X&
  .M.
  ~..

# Hane: 19 %
pattern CB227 own own_not_dead opp_not_dead shape_value=3
  o..   o..
  .M.   aM.
  &X.   &X.
  x..   x..
  if defend_against(M, own, a)

# Hane: 19 %
pattern CB228 own own_not_dead opp_not_dead moyo strategic_defense
  X&.O
  .XM.
  ....
  x...

# Hane: 16 %
pattern CB229 own own_not_dead opp_not_dead strategic_attack
  x.XM.
  ~.&..

# Hane: 13 %
pattern CB230 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ooo~o   ooo~o
  o.~ox   oa~ox
  x.MX~   x.MX~
  o~x&x   o~x&x
  if area(own, a) == opp

# Hane: 12 %
pattern CB233 own own_not_dead territory
  ..&X
  .MXO
  ....
  ....

# Hane: 12 %
pattern CB234 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  ~.x&   ~ax&
  ~.MX   ~cMb
  xooo   xooo
  if area(own, a) != own && countlib(b) > 2 && !play_attack_defend2_n(own, 1, 2, M, c, c, b)

# Hane: 11 %
pattern CB237 opp own_not_dead opp_not_dead territory strategic_defense
  O&~
  .M.
  O..
  O..
  x..

# Hane: 10 %
pattern CB238 opp own_not_dead opp_not_dead territory shape_value=2
  ~..   ~..
  ...   ...
  xMx   xMx
  O&.   Oa.
  OOX   OOX
  if !attack_code(a)

# Hane: 10 %
pattern CB242 opp opp_not_dead territory strategic_attack
  xOxx   xaxx
  O&M.   b&M.
  ~.~x   ~.~x
  if countlib(a) > 1 && play_attack_defend_n(opp, 1, 1, M, b) && !play_connect_n(own, 0, 1, M, M, a)

# Hane: 10 %
pattern CB243 opp opp_not_dead territory strategic_attack
  x~   x~
  ~O   ~a
  M&   M&
  ~O   ~b
  if area(own, M) != own && !play_attack_defend2_n(own, 1, 1, M, M, a) && !play_attack_defend_n(own, 1, 1, M, b)

# Hane: 9 %
pattern CB243b own own_not_dead opp_not_dead territory strategic_defense
  o...o   o...o
  oxMoo   oxMoo
  ~&Xoo   ~aXoo
  if countlib(a) > 2

# Hane: 9 %
pattern CB246 own own_not_dead opp_not_dead territory weak_connect
  ~OX   ~ba
  .X&   .X&
  .Mx   .Mx
  if dragon[a].status == ALIVE && countlib(b) <= 3

# Hane: 9 %
pattern CB248 own own_not_dead opp_not_dead territory followup_value=5
  &X.
  .M.
  ...

# Hane: 9 %
pattern CB250 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  oo~   oo~
  x~o   x~o
  xMo   xMo
  &Xo   aXo
  if countlib(a) <= 4

# Hane: 8 %
pattern CB252 own own_not_dead opp_not_dead territory followup_value=5
  oX&   oa&
  oMx   oMb
  ~.~   ~c~
  if !attack_code(a) && !somewhere(opp, 1, 1, b) && !play_attack_defend_n(own, 1, 2, M, c, M)

# Hane: 8 %
pattern CB254 opp own_not_dead opp_not_dead territory
  O..
  O..
  &M.

# Hane: 8 %
pattern CB255 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  XO.
  &..
  XM.
  ~..

# Hane: 8 %
pattern CB259 own own_not_dead opp_not_dead territory
  ..&
  .MX

# Hane: 8 %
pattern CB261 own own_not_dead opp_not_dead moyo strategic_defense
  .Mx   aMx
  .X&   .X&
  .XO   .XO
  .OX   .OX
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane: 7 %
pattern CB263 opp own_not_dead opp_not_dead territory strategic_defense
  oO~   oa~
  ~oo   ~oo
  ~.O   ~.O
  oM&   oM&
  if countlib(a) > 3

# Hane: 7 %
pattern CB263b own own_not_dead opp_not_dead territory strategic_attack
  xX.
  x.X
  MXo
  x&o

# Hane: 7 %
pattern CB264 own own_not_dead opp_not_dead territory strategic_defense
  X&   a&
  M.   M.
  ox   ox
  if countlib(a) <= 4

# Hane: 6 %
pattern CB265 opp own_not_dead opp_not_dead territory strategic_defense
  ~...   ~...
  ..M.   ..Ma
  ..&O   ..&O
  ~O~~   ~O~~
  if !defend_against(M, own, a)

# Hane: 6 %
pattern CB266 own own_not_dead opp_not_dead moyo
  &~~   a~~
  XM.   XM.
  oo.   oo.
  ~~.   ~~.
  if play_attack_defend_n(opp, 1, 1, M, a)

# Hane: 10 %
pattern CB268 own own_not_dead opp_not_dead moyo strategic_defense helper=jump_out_helper
  o&X
  o.M
  .x.
  oo.
  ooo

# Hane: 6 %
pattern CB269 opp opp_not_dead territory
  ..~   .a~
  &M.   &M.
  O.O   ObO
  if moyo(own, a) != own && play_attack_defend_n(own, 1, 2, M, b, b)

# Hane: 4 %
pattern CB270 own own_not_dead opp_not_dead territory
  ..
  ..
  .&
  MX
  ..
  X.

# Hane: 4 %
pattern CB272 opp own_not_dead opp_not_dead territory
  O~   Ob
  ~O   ac
  M&   M&
  if somewhere(own, 1, 2, a, b) && !dragon_weak(c)

# Knight's move: 18 %
pattern CB273 own own_not_dead territory
  ....&Oo
  ..M.XX.
  .......
  .......

# Knight's move: 10 %
pattern CB274 own own_not_dead opp_not_dead territory shape_value=2
  o......o   o......o
  ...X.&..   ...X.&..
  ........   ........
  ....M...   ....M...
  ........   ...a....
  ........   ........
  if moyo(own, a) != opp

# Knight's move: 1 %
pattern CB276 own own_not_dead opp_not_dead territory
  xX&X~
  OXX.M
  ~X.X~

# Knight's move: 1 %
pattern CB278 opp own_not_dead opp_not_dead territory
  O.O..   O.O..
  ....&   ....b
  ~..M~   ~.aM~
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Knight's move: 1 %
pattern CB279 own own_not_dead opp_not_dead territory strategic_defense
  ..&~   .a&~
  ....   ....
  .M..   .M..
  X..X   X..X
  ...x   ...x
  if moyo(own, a) == own

# One-point jump: 6 %
pattern CB280 own own_not_dead opp_not_dead territory strategic_defense
  ......
  ..X.M.
  ......
  o.X.&.
  o.....

# One-point jump: 6 %
pattern CB282 own own_not_dead opp_not_dead territory strategic_attack
  o....
  .....
  X.M..
  .....
  X.&..
  ....x

# One-point jump: 6 %
pattern CB283 own own_not_dead opp_not_dead moyo strategic_attack
  xx.....
  ....X..
  .......
  .M.&...
  xx.....

# One-point jump: 5 %
pattern CB284 own own_not_dead opp_not_dead territory shape_value=3
  ..X.X.o
  .......
  ..&.M..
  .......

# One-point jump: 4 %
pattern CB285 own own_not_dead opp_not_dead territory
  ~x.X..
  ......
  .&.M..
  o.....

# One-point jump: 3 %
pattern CB286 own own_not_dead opp_not_dead moyo strategic_attack
  X...~
  &.M..
  x..X.

# One-point jump: 2 %
pattern CB287 opp own_not_dead opp_not_dead territory followup_value=3
  ~..   ~..
  .Mx   aMx
  &..   &..
  .OO   .OO
  ~~X   ~~X
  if moyo(own, a) == opp

# One-point jump: 1 %
pattern CB290 opp own_not_dead opp_not_dead territory
  X~M.O.
  O&...x

# Push or stretch along a stone: 47 %
pattern CB291 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~~O~
  .M..
  .O&.
  .X..
  ...x

# Push or stretch along a stone: 36 %
pattern CB292 opp own_not_dead opp_not_dead territory strategic_attack shape_value=2
  O.x
  .M.
  &O.
  .Xo

# Push or stretch along a stone: 28 %
pattern CB293 own opp_not_dead territory
  ~X&X~
  ..M..
  .....

# Push or stretch along a stone: 21 %
pattern CB294 opp own_not_dead opp_not_dead moyo strategic_defense
  .&O.O
  ..M..
  .....
  .....
  .....
  x...~

# Push or stretch along a stone: 21 %
pattern CB295 own own_not_dead opp_not_dead strategic_defense shape_value=3
  .X...
  M&X.X
  ....~

# Push or stretch along a stone: 15 %
pattern CB299 own own_not_dead opp_not_dead territory shape_value=2
  .X.   .Xa
  X&.   X&.
  .Mx   .Mx
  if moyo(own, a) != opp

# Push or stretch along a stone: 13 %
pattern CB300 opp own_not_dead opp_not_dead moyo strategic_attack
  ~..O   b..O
  .MOX   aMOX
  ~.&x   c.&x
  if moyo(own, a) != opp && !somewhere(own, 1, 2, b, c)

# Push or stretch along a stone: 12 %
pattern CB301 own own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=20
  .xX
  .M&
  .oX

# Push or stretch along a stone: 10 %
pattern CB302 opp own_not_dead territory strategic_defense
  xO&xo
  xMxx~
  ..o..
  o....
  ~~o.~

# Push or stretch along a stone: 10 %
pattern CB303 own own_not_dead opp_not_dead territory strategic_defense
  .xX~   .xa~
  .M&X   bM&X
  ...o   ...o
  .oo~   .oo~
  if dragon[a].status == ALIVE && countlib(a) <= 3 && !play_attack_defend_n(own, 1, 2, M, b, b)

# Push or stretch along a stone: 10 %
pattern CB304 opp own_not_dead opp_not_dead territory shape_value=2
  ~x~   ~x~
  ~.x   ~ax
  .Mx   .Mx
  &Ox   &Ox
  xxo   xxo
  if moyo(own, a) != own

# Push or stretch along a stone: 9 %
pattern CB305 opp own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ~..o   ~..o
  ....   ....
  .~.x   .~ax
  x.Mx   x.Mx
  x&O.   x&b.
  if moyo(own, a) != own && countlib(b) <= 4

# Push or stretch along a stone: 9 %
pattern CB306 opp own_not_dead opp_not_dead territory weak_connect
  x....
  .O.o&
  o..MO
  .....

# Push or stretch along a stone: 6 %
pattern CB308 own own_not_dead opp_not_dead territory
  ..
  X.
  &M
  X.

# Push or stretch along a stone: 6 %
pattern CB311 opp own_not_dead opp_not_dead territory strategic_defense
  ...   ...
  .Mx   .Mx
  .O&   .O&
  .XO   .aO
  if dragon[a].status == ALIVE

# Push or stretch along a stone: 6 %
pattern CB312 opp opp_not_dead territory
  xo~   xo~
  xxx   xxx
  xMo   xMo
  xO&   xa&
  if moyo(own, M) != own && !play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone: 6 %
pattern CB315 own own_not_dead opp_not_dead territory weak_connect
  ~.XX   ~.XX
  ..XO   a.Xb
  .M&.   .M&.
  ....   ....
  if moyo(own, a) == opp && !play_connect_n(own, 0, 1, M, M, b)

# Push or stretch along a stone: 5 %
pattern CB316 opp own_not_dead opp_not_dead territory strategic_defense
  ...
  .M.
  &O.
  OX.

# Push or stretch along a stone: 4 %
pattern CB317 opp own_not_dead opp_not_dead territory strategic_defense
  ~&~
  MOO
  ~X~
  ~x~
  if area(own, M) != own

# Push or stretch along a stone: 4 %
pattern CB318 own own_not_dead opp_not_dead territory strategic_defense
  X...
  ....
  .M..
  X&..

# Push or stretch along a stone: 3 %
pattern CB319 own own_not_dead opp_not_dead territory followup_value=5
  .&XX   .&XX
  .M..   aM..
  x..X   x..X
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone: 2 %
pattern CB320 opp own_not_dead opp_not_dead territory strategic_defense
  &.x
  OM.
  ..O
  ~XO

# Push through: 7 %
pattern CB321 own own_not_dead opp_not_dead territory strategic_defense
  oo.
  XMX
  .&X
  ...

# Push through: 6 %
pattern CB322 own own_not_dead opp_not_dead territory strategic_attack
  o.o
  XMX
  o&o

# Push through: 5 %
pattern CB324 own own_not_dead opp_not_dead territory strategic_defense
  x&x
  XMX
  ...

# Push through: 4 %
pattern CB325 own own_not_dead opp_not_dead territory
  ...
  ...
  XMX
  O&O
  XXX
  ...

# Push through: 3 %
pattern CB326 opp own_not_dead territory
  ~X
  O&
  OM
  OX
  XO

# Shoulder hit or peep: 2 %
pattern CB330 opp own_not_dead territory
  Xooxo
  o.xox
  oxMox
  xoo&o
  oxxo.

# Shoulder hit or peep: 1 %
pattern CB331 own own_not_dead opp_not_dead moyo
  xM.   xM.
  ..X   a.X
  ...   ...
  .&X   .&X
  x.~   x.~
  if moyo(own, a) == opp

# Solid connection: 17 %
pattern CB332 opp own_not_dead opp_not_dead territory weak_connect
  ..o
  ...
  .X.
  .O&
  .MO
  ...
  ..o

# Solid connection: 12 %
pattern CB334 opp own_not_dead opp_not_dead territory weak_connect
  .....o   .....o
  XOM...   XOM...
  .&O...   .aO...
  if dragon[a].status == ALIVE

# Solid connection: 12 %
pattern CB337 opp own_not_dead opp_not_dead territory strategic_attack
  oX&~
  .OMO
  ....

# Solid connection: 10 %
pattern CB338 opp own_not_dead opp_not_dead territory weak_connect
  .Ox
  &M~
  .Ox
  o~~

# Solid connection: 10 %
pattern CB340 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  X.
  X&
  OM
  .X

# Solid connection: 5 %
pattern CB341 opp own_not_dead opp_not_dead territory safe_for_opponent
  ~OM~   ~OM~
  X&O.   XaO.
  if dragon[a].status == ALIVE && moyo(own, M) != own && play_attack_defend_n(own, 1, 1, M, a)

# Solid connection: 4 %
pattern CB342 own own_not_dead opp_not_dead territory
  .&XX
  .MOX
  ....

# Solid connection: 3 %
pattern CB344a own own_not_dead opp_not_dead weak_connect
  o..O
  O..~
  &...
  MO.x

# Solid connection: under 1 %
pattern CB344b opp own_not_dead opp_not_dead territory
  .O.
  .O.
  .M.
  .O.
  .&.

# Tiger's mouth: 1 %
pattern CB344c opp own_not_dead territory
  ...
  .M.
  O.O
  .O.
  X&X
