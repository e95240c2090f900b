# Learnt by learn_shapes (Tools/shapes/), which writes this file anew, from the games that Tools/README.md names.
# A line tells what the move is, what the pattern finds it good or bad for, and how often strong players choose it
# where the generator accepts the pattern.
db pat

# Block on the first line, to attack and for territory: 13 %
pattern ED2 own own_not_dead opp_not_dead territory strategic_attack
  |XOX
  |M&~
  +---

# Block on the first line, to attack: 10 %
pattern ED3 opp opp_not_dead strategic_attack no_safety_check
  ~&O   ~&a
  OMo   OMo
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the first line, to attack and to defend: 7 %
pattern ED4 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  |.XX
  |.M&
  +---

# Solid connection on the fourth line, to attack and to defend: 8 %
pattern ED6 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  x.x
  OMO
  x&x
  ...
  ...
  ---

# Cut on the first line, to cut and to attack: 14 %
pattern ED7 opp own_not_dead opp_not_dead strategic_attack cut
  ~&~
  XM.
  ---

# Hane on the first line, to defend and for territory: 23 %
pattern ED8 own own_not_dead opp_not_dead territory strategic_defense followup_value=5
  ~X~   bXc
  &XO   &XO
  ~M.   aM.
  ---   ---
  if !somewhere(own, 1, 3, a, b, c)

# Hane on the first line, to defend and for territory: 13 %
pattern ED9 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  x&o   a&o
  ~XM   ~XM
  ---   ---
  if somewhere(opp, 1, 1, a)

# Hane on the first line, to attack and to defend: 11 %
pattern ED10 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  .X&o
  X.XM
  ----

# Hane on the first line, to attack and to defend: 5 %
pattern ED11 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  |&XX
  |~M.
  +---

# Hane on the first line, to attack and to defend: 3 %
pattern ED13 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XO
  OO
  O&
  .M
  --

# Push or stretch along a stone on the first line, to cut and to attack: 4 %
pattern ED14 opp own_not_dead opp_not_dead strategic_attack cut
  ~OO   ~OO
  .&O   .aO
  X.M   X.M
  ---   ---
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, a)

# Solid connection on the first line, to attack and to defend: 9 %
pattern ED15 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  XO.O
  &MO.
  ----

# Attachment on the second line, to defend and for territory: 8 %
pattern ED16 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  &~   &~
  ~o   ~o
  MX   Ma
  x.   x.
  --   --
  if dragon[a].status == ALIVE

# Block on the second line, to cut: 61 %
pattern ED17 opp own_not_dead cut
  ..X
  O&.
  .MO
  ...
  ---

# Block on the second line, to defend and for territory: 16 %
pattern ED18 own own_not_dead opp_not_dead territory strategic_defense
  X&~
  .MX
  ...
  ---

# Block on the second line, to attack and a good shape: 8 %
pattern ED19 own own_not_dead opp_not_dead strategic_attack shape_value=2
  xo&x   xo&x
  .XMx   .aMx
  ...~   ...~
  ----   ----
  if !attack_code(a)

# Push or stretch along a stone on the second line, to defend: 9 %
pattern ED20 own own_not_dead opp_not_dead strategic_defense
  X&X
  xMx
  ...
  ---

# Clamp on the second line, to attack: 4 %
pattern ED21 opp opp_not_dead strategic_attack no_safety_check
  ...XO.   ...XO.
  .M&OO.   .M&aO.
  ......   .b....
  ------   ------
  if !dragon_weak(a) && play_attack_defend_n(own, 1, 2, M, b, M)

# Block on the second line, to cut: 24 %
pattern ED22 own own_not_dead cut
  .X&.
  ..MX
  ....
  ----

# Cut on the second line, to defend: 16 %
pattern ED23 own own_not_dead opp_not_dead strategic_defense
  |..X&
  |..MX
  |....
  +----

# Cut on the second line, to defend: 8 %
pattern ED24 own own_not_dead strategic_defense
  X~
  X&
  MX
  ..
  --

# Hane on the second line, to attack and to defend: 50 %
pattern ED25 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~X~   ~X~
  &XO   &XO
  .M~   .M~
  ...   .a.
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line, to defend: 46 %
pattern ED26 own own_not_dead opp_not_dead strategic_defense
  |...X.O   |...X.O
  |......   |.....a
  |...X&.   |...X&.
  |...M..   |...M..
  |......   |......
  +------   +------
  do add_antisuji_move(a);

# Hane on the second line, to defend and for territory: 30 %
pattern ED27 own own_not_dead opp_not_dead territory strategic_defense
  |X&
  |M~
  |~~
  +--

# Hane on the second line, to attack and to defend: 20 %
pattern ED28 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  X..~   X..~
  &X.O   &X.O
  .M..   .M..
  ....   ...a
  ----   ----
  do add_replacement_move(a, M, own);

# Attachment on the second line, to attack: 9 %
pattern ED29 opp own_not_dead opp_not_dead strategic_attack
  xMx
  o&o
  ---

# Hane on the second line, to defend and a good shape: 17 %
pattern ED30 own own_not_dead opp_not_dead strategic_defense shape_value=3
  x&x   xax
  .XM   .bM
  ...   ...
  ---   ---
  if countlib(a) > 2 && play_attack_defend_n(own, 1, 1, M, b)

# Hane on the second line, to connect and to defend: 15 %
pattern ED31 own strategic_defense connect
  ....   ....
  ...O   ...O
  ..&X   ..&X
  .MX.   .MX.
  ....   .a..
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the second line, to defend and for territory: 13 %
pattern ED31b own own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=3
  o~
  .&
  MX
  .~
  --

# Hane on the second line, to link up and to defend: 13 %
pattern ED31c own own_not_dead strategic_defense weak_connect
  X&oO   X&oO
  .XM.   .bM.
  ...o   ..ao
  ----   ----
  if play_attack_defend_n(own, 1, 2, M, a, a) && play_attack_defend_n(own, 0, 1, M, b)

# Knight's approach on the third line, a poor shape: 1 %
pattern ED32 opp shape_value=-3
  &~x   &~x
  ~oM   ~oM
  xo.   xoa
  x.~   x.~
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the second line, to defend and a good shape: 13 %
pattern ED33 own own_not_dead opp_not_dead strategic_defense shape_value=1
  .x   .x
  .X   .a
  X&   Xb
  M.   M.
  ..   ..
  --   --
  if countlib(a) > 2 && !play_attack_defend2_n(own, 1, 1, M, M, b)

# Hane on the second line, to attack and to defend: 9 %
pattern ED34 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  .&O.   .aO.
  .M.O   .M.O
  ....   ....
  ----   ----
  if countlib(a) > 3

# Push or stretch along a stone on the second line, to connect and to defend: 50 %
pattern ED35 own strategic_defense connect
  OX.
  X&X
  .M.
  ...
  ---

# Push or stretch along a stone on the second line, to attack and to defend: 21 %
pattern ED36 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=2
  ..~   ..~
  ...   ...
  .O.   .O.
  ...   ...
  &O.   &O.
  .M.   .M.
  ...   ..a
  ---   ---
  do add_replacement_move(a, M, own);

# Push or stretch along a stone on the second line, to attack and to defend: 5 %
pattern ED42 own own_not_dead opp_not_dead strategic_attack strategic_defense
  ox   ox
  &M   &M
  X~   a~
  --   --
  if !attack_code(a)

# Solid connection on the second line, to attack: 15 %
pattern ED43 own opp_not_dead strategic_attack no_safety_check
  ooX&.   ooX&.
  .XOM.   .XOM.
  .....   ..a..
  -----   -----
  do add_replacement_move(a, M, own);

# Attachment on the third line, to attack and to defend: 23 %
pattern ED44 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ...   ...
  O..   O..
  ...   ...
  .O.   .Ob
  ...   ...
  &M.   &Ma
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, M)
  do add_antisuji_move(b);

# Block on the fourth line, to cut: 14 %
pattern ED45 opp own_not_dead cut
  ..O&
  X.OM
  XO..
  XO..
  ....
  ----

# Block on the third line, to attack and to defend: 50 %
pattern ED46 own own_not_dead opp_not_dead strategic_attack strategic_defense
  OXX   OXX
  .M&   .M&
  ...   ...
  ...   ..a
  ---   ---
  do add_antisuji_move(a);

# Block on the third line, to attack and to defend: 24 %
pattern ED47 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~..x   ~..x
  .&..   .&..
  .MX.   aMX.
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Block on the third line, to defend and for territory: 19 %
pattern ED48 own own_not_dead opp_not_dead territory strategic_defense followup_value=5
  x..o
  ..X.
  .&M.
  ....
  ....
  ----

# Block on the third line, to attack and to defend: 17 %
pattern ED49 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~.&x   ~.&x
  O.MO   a.MO
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Push or stretch along a stone on the fifth line, the usual answer and to defend: 31 %
pattern ED49b own strategic_defense joseki_standard
  ..~.
  ..~.
  .M..
  .&XX
  .x..
  ....
  ....
  ----

# Block on the third line, to attack and to defend: 14 %
pattern ED50 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=2
  ...x   ...x
  ....   ....
  .X..   .X..
  &M..   aM..
  ....   ....
  ....   ....
  ----   ----
  if dragon_weak(a)

# Block on the third line, to cut and to attack: 6 %
pattern ED51 own own_not_dead opp_not_dead strategic_attack cut
  oMX   oMa
  X&O   X&O
  ~..   ~..
  ---   ---
  if does_attack(M, a)

# Cut on the third line, to defend and a good shape: 17 %
pattern ED52 own own_not_dead opp_not_dead strategic_defense shape_value=2
  &X.   &Xa
  XM.   XM.
  ...   ...
  ...   ...
  ---   ---
  if moyo(own, a) == opp

# Hane on the third line, to attack: 27 %
pattern ED53 own own_not_dead opp_not_dead strategic_attack
  ~.&x
  .MX.
  ....
  ....
  ----

# Hane on the third line, to attack: 17 %
pattern ED54 opp opp_not_dead strategic_attack
  o&O   obO
  oMx   oMx
  ~..   ~a.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Hane on the third line, to attack and to defend: 7 %
pattern ED55 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  xO.O   xO.O
  X&M.   X&M.
  ....   ....
  ....   ...a
  ----   ----
  do add_antisuji_move(a);

# Knight's move on the third line, to attack: 22 %
pattern ED56 opp opp_not_dead strategic_attack
  ......
  .O.&..
  ......
  ..M...
  ......
  ......
  ------

# Knight's move on the third line, to attack and for territory: 6 %
pattern ED59 opp own_not_dead opp_not_dead territory strategic_attack followup_value=7
  ~~O   ~~O
  &..   &..
  oM.   aM.
  ..~   .b~
  ...   ...
  ---   ---
  if !somewhere(own, 1, 1, a) && !play_attack_defend_n(own, 1, 2, M, b, M)

# Solid connection on the fourth line, the usual answer and to defend: 83 %
pattern ED61 opp strategic_defense joseki_standard
  &OXX   &OXX
  OMOO   OMOO
  OO.O   OOaO
  ....   ....
  ....   ....
  ----   ----
  do add_antisuji_move(a);

# Knight's move on the third line, to defend and for territory: 2 %
pattern ED62 opp own_not_dead opp_not_dead territory strategic_defense
  O..&x   O..&x
  ..M.~   .aM.~
  .....   .....
  .....   .....
  -----   -----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Push or stretch along a stone on the third line, to attack and for territory: 36 %
pattern ED63 own own_not_dead opp_not_dead territory strategic_attack followup_value=10
  x~x   x~x
  .Xx   .Xx
  M&X   M&a
  ..o   ..o
  ...   ...
  ---   ---
  if dragon[a].status == ALIVE

# Push or stretch along a stone on the third line, to defend: 13 %
pattern ED64 own opp_not_dead strategic_defense no_safety_check
  ~oX   ~oX
  oM&   oMa
  .oX   .oX
  o~~   o~~
  ---   ---
  if dragon_weak(a)

# Push or stretch along a stone on the third line, to defend: 8 %
pattern ED65 opp opp_not_dead strategic_defense no_safety_check
  O&x.   b&x.
  XOM.   aOMc
  ~...   ~...
  ....   ....
  ----   ----
  if !attack_code(a) && countlib(b) <= 3 && play_attack_defend_n(own, 0, 2, M, c, M)

# Push or stretch along a stone on the third line, to defend and for territory: 6 %
pattern ED68 opp own_not_dead opp_not_dead territory strategic_defense
  |...   |...
  |.MO   |.Ma
  |..&   |..b
  |...   |...
  +---   +---
  if play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Push through on the third line, to defend: 5 %
pattern ED69 own own_not_dead strategic_defense
  O&X   O&X
  XMX   bMa
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Attachment on the fourth line, to attack and to defend: 43 %
pattern ED71 own own_not_dead opp_not_dead strategic_attack strategic_defense
  |..&   |..&
  |...   |...
  |..X   |a.X
  |...   |...
  |..M   |..M
  |..X   |..X
  |...   |...
  |...   |...
  +---   +---
  do add_antisuji_move(a);

# Block on the fourth line, to attack and to defend: 10 %
pattern ED72 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  oo
  O.
  ..
  &M
  .O
  ..
  .~
  --

# Attachment on the fourth line, a poor shape: 1 %
pattern ED73 opp shape_value=-3
  ....   ...b
  x..M   x.aM
  x..&   x..c
  ...o   ...o
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, M) && !play_attack_defend2_n(own, 1, 2, M, b, b, c)

# Block on the fourth line, to defend: 10 %
pattern ED74 opp own_not_dead strategic_defense
  x..   x..
  ...   b..
  OM.   OMa
  O&.   O&.
  X.x   X.x
  ...   ...
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)
  do add_replacement_move(b, M, own);

# Diagonal move on the second line, a poor shape: 1 %
pattern ED75 own shape_value=-3
  &~xx   a~xx
  oM..   oM..
  x..~   x..~
  ----   ----
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Cap or one-point approach on the fourth line, to attack and a good shape: 18 %
pattern ED76 opp own_not_dead opp_not_dead strategic_attack shape_value=3
  ...&..
  ......
  ...M..
  ......
  ......
  ......
  ------

# Diagonal move on the fourth line, to attack and to defend: 11 %
pattern ED78 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=2
  .....
  .....
  .....
  ..&..
  ....M
  ...O.
  .....
  .....
  -----

# Hane on the fourth line, to defend and for territory: 60 %
pattern ED79 opp own_not_dead opp_not_dead territory strategic_defense
  |...O.   |...O.
  |....M   |....M
  |...O&   |...O&
  |...X.   |..aX.
  |.....   |.....
  +-----   +-----
  do add_replacement_move(a, M, own);

# Hane on the fourth line, to attack and to defend: 27 %
pattern ED80 opp own_not_dead opp_not_dead strategic_attack strategic_defense followup_value=8
  x..~
  .M&.
  ..O.
  ....
  ....
  ----

# Diagonal move on the third line, a poor shape: 1 %
pattern ED81 own shape_value=-3
  ~x~~&
  ...M.
  .....
  .....
  -----

# Cap or one-point approach on the second line, a poor shape: 1 %
pattern ED82 opp shape_value=-2
  |.M
  |xx
  |~&

# Hane on the second line, to attack and to defend: 24 %
pattern ED83 own own_not_dead opp_not_dead strategic_attack strategic_defense
  |..X
  |.X&
  |.M.
  |..O

# Hane on the second line, to defend: 6 %
pattern ED84 own own_not_dead opp_not_dead strategic_defense
  |..&
  |.M.
  |.XO
  |~X~

# Hane on the fourth line, to attack: 18 %
pattern ED85 opp opp_not_dead strategic_attack no_safety_check
  oO
  M&
  .O
  ..
  ..
  --

# Knight's move on the fourth line, to connect and to defend: 13 %
pattern ED86 opp strategic_defense connect
  ....~   ....~
  ..&.O   ..&.a
  .M...   .M.b.
  o..O.   o..O.
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a)
  do add_antisuji_move(b);

# Shoulder hit or peep on the third line, a poor shape: 1 %
pattern ED87 opp shape_value=-2
  o~&
  .M.
  ..~
  ...
  ---

# Push or stretch along a stone on the third line, a good shape: 33 %
pattern ED87a own shape_value=3
  ..x~   ..x~
  oX..   oX..
  M&X.   M&X.
  ....   a...
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane on the third line, a good shape: 12 %
pattern ED89 opp shape_value=3
  .~~   .~~
  &M.   &M.
  Ox~   ax~
  o.~   o.~
  ---   ---
  if countlib(a) > 1

# Push or stretch along a stone on the third line, a good shape: 15 %
pattern ED92 own shape_value=3
  .XX&..   .XX&..
  ...M..   ...Ma.
  ......   ....b.
  ......   ......
  ------   ------
  if play_attack_defend_n(own, 1, 2, M, a, a)
  do add_antisuji_move(b);

# Push or stretch along a stone on the fourth line, to defend: 26 %
pattern ED93 own opp_not_dead strategic_defense no_safety_check
  ooX
  .M&
  o.X
  ...
  ...
  ---

# Push or stretch along a stone on the fourth line, to defend and for territory: 23 %
pattern ED95 opp own_not_dead opp_not_dead territory strategic_defense shape_value=2
  .....   .....
  MOO..   MaO..
  x&X..   x&X..
  .....   .....
  .....   .....
  -----   -----
  if dragon_weak(a)

# Push or stretch along a stone on the fourth line, to attack and to defend: 22 %
pattern ED97 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=7
  .oox   .oox
  x...   xa..
  ~M.o   ~M.o
  &O.~   &O.~
  ...o   ...o
  ....   ....
  ----   ----
  if area(own, a) != own

# Push or stretch along a stone on the fourth line, to attack and for territory: 19 %
pattern ED99a opp own_not_dead opp_not_dead territory strategic_attack
  |~.x
  |.O&
  |.M.
  |...
  |...
  |...
  +---

# Push or stretch along a stone on the fourth line, to defend and a good shape: 17 %
pattern ED100 opp own_not_dead opp_not_dead strategic_defense shape_value=2
  ...   ...
  ...   .a.
  .M~   .M~
  .O&   .O&
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# One-point jump on the fifth line, to attack: 10 %
pattern ED101 own opp_not_dead strategic_attack
  ......
  ...M..
  .....X
  .X.&..
  ......
  ......
  ------

# Block, to attack and to defend: 14 %
pattern CD3 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  xxo   xxo
  .MO   .MO
  O&~   Oa~
  if !attack_code(a) && countlib(a) > 2

# Block, to attack and to defend: 12 %
pattern CD28 own own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=5
  ~X~   ~X~
  oM&   oM&
  o.X   o.X
  ~xx   ~ab
  if !somewhere(opp, 1, 2, a, b)

# Block, to attack and to defend: 9 %
pattern CD31 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=3
  ~~..o   ~~..o
  OX&..   OX&..
  ~OM..   ~aM..
  ..x.o   ..x.o
  if countlib(a) <= 3

# Block, to attack and for a framework: 4 %
pattern CD39 opp own_not_dead opp_not_dead moyo strategic_attack
  XO
  &M
  Oo
  OO

# Bump, to attack and to defend: 5 %
pattern CD43 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  oo   oo
  Xx   Xx
  ~.   ~.
  X&   a&
  oM   oM
  .X   .X
  ox   ox
  if countlib(a) > 3

# Bump, to attack and for territory: 3 %
pattern CD48 opp own_not_dead opp_not_dead territory strategic_attack
  O~o   O~o
  XO.   aO.
  .M.   .M.
  o&.   o&.
  if countlib(a) > 2

# Cut, to attack: 6 %
pattern CD49 own own_not_dead opp_not_dead strategic_attack
  ~..   ~..
  ...   ...
  &..   &..
  XM.   aM.
  .X.   .X.
  if !attack_code(a) && play_attack_defend_n(own, 1, 1, M, a)

# Solid connection, to attack: 7 %
pattern CD55 opp opp_not_dead strategic_attack
  &Ox.
  OM..
  x...
  ....

# Diagonal move, a poor shape: 1 %
pattern CD56 opp opp_not_dead shape_value=-3
  oM.&
  ~~O~

# Solid connection, to defend: 37 %
pattern CD67 opp opp_not_dead strategic_defense
  ~X~
  &OX
  OMO
  ~.~

# Hane, to defend and a good shape: 33 %
pattern CD79 opp own_not_dead strategic_defense shape_value=3
  o..o
  .M&.
  ..O.
  ~...
  oooo

# Hane, to attack and to defend: 20 %
pattern CD83 own own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=2
  x.~   x.~
  .M.   .M.
  .X&   .a&
  .oX   .ob
  o.o   o.o
  if !defence_code(a) && countlib(b) > 2 && !play_attack_defend_n(own, 1, 1, M, b)

# Solid connection, to defend: 12 %
pattern CD87 opp own_not_dead strategic_defense
  ...
  OMO
  .&.

# Hane, to attack and to defend: 17 %
pattern CD89 opp own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=2
  ~X~   ~X~
  O&O   OaO
  .M~   bM~
  if territory(own, M) != opp && countlib(a) > 2 && !play_attack_defend_n(own, 1, 2, M, b, M)

# Hane, to defend and a good shape: 16 %
pattern CD90 opp own_not_dead strategic_defense shape_value=1
  o.O..
  ~.&M.
  ox...

# Hane, to attack and for territory: 16 %
pattern CD91 opp own_not_dead opp_not_dead territory strategic_attack
  .o..x   .o..x
  .M&.x   .Ma.x
  xxO~x   xxO~x
  if !defence_code(a) && !play_attack_defend_n(own, 1, 1, M, a)

# Hane, to attack and to defend: 13 %
pattern CD92 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  O&.   ba.
  .Mo   .Mo
  ...   ...
  ~x.   ~x.
  .~x   .~x
  oox   oox
  if dragon[a].status == ALIVE && play_attack_defend_n(opp, 1, 1, M, b)

# Hane, to defend and a good shape: 10 %
pattern CD92a opp opp_not_dead strategic_defense shape_value=3
  xM~   xM~
  O&O   b&a
  if dragon[a].status != DEAD && !play_attack_defend_n(own, 1, 1, M, b)

# Knight's move, to defend and for territory: 2 %
pattern CD94 opp own_not_dead opp_not_dead territory strategic_defense
  o.o.&xx   o.o.&xx
  .....OO   .....OO
  ...M...   ...M...
  ......o   ...a..o
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone, to attack and to defend: 11 %
pattern CD95 own own_not_dead opp_not_dead strategic_attack strategic_defense
  o.o
  .M.
  X&X
  o.o

# Push or stretch along a stone, to defend and a good shape: 28 %
pattern CD96 own opp_not_dead strategic_defense shape_value=3
  ~Xo   ~Xo
  X&X   b&c
  oM.   oMa
  ~oo   ~oo
  if !play_attack_defend_n(own, 1, 2, M, a, M) && !does_attack(M, b) && play_attack_defend_n(own, 0, 1, M, c)

# Push or stretch along a stone, to defend and for territory: 18 %
pattern CD99 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ooo   ooo
  x.~   x.~
  .M.   .M.
  .&X   .&X
  oXx   oax
  if !attack_code(a)

# Push or stretch along a stone, to attack: 17 %
pattern CD102 own opp_not_dead strategic_attack
  x..
  oXo
  x&M
  ~X~

# Push or stretch along a stone, to attack: 12 %
pattern CD104b opp opp_not_dead strategic_attack
  .x.   .x.
  .O&   .Oa
  xM.   xM.
  ...   ...
  o.~   o.~
  if !attack_code(a)

# Solid connection, to attack and to defend: 12 %
pattern CD107 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  x~&X   x~&a
  XXMO   XXMb
  if !attack_code(a) && play_attack_defend_n(opp, 1, 1, M, b)

# Stretch, a poor shape: 1 %
pattern CD108 own shape_value=-3
  oO~   oO~
  ~&M   ~aM
  xoo   xoo
  if dragon[a].status == ALIVE

# Push or stretch along a stone, to defend: 13 %
pattern CD109 own own_not_dead opp_not_dead strategic_defense
  xX&Xx
  ..M..
  .....
