# Learnt from the games of strong players by learn_shapes (Tools/shapes/), which writes this file anew. A rate tells
# how often they play the move when the shape is on the board.
db pat

# Hane on the first line: 16 %
pattern ED2 opp own_not_dead opp_not_dead territory strategic_defense followup_value=5
  O&Oo   OaOo
  ~M.o   ~M.o
  ----   ----
  if !does_attack(M, a)

# Hane on the first line: 8 %
pattern ED3 own own_not_dead opp_not_dead strategic_attack cut
  X~~
  X&X
  M..
  ---

# Hane on the first line: 4 %
pattern ED4 own own_not_dead opp_not_dead strategic_attack strategic_defense
  |..&XX.x   |..aXX.x
  |...M...   |...Mb..
  +-------   +-------
  if countlib(a) > 3
  do add_replacement_move(b, M, own);

# Solid connection on the fourth line: 9 %
pattern ED6 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  x.x
  OMO
  x&x
  ...
  ...
  ---

# Attachment on the second line: 6 %
pattern ED7 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  &~   &~
  x.   x.
  MX   MX
  ..   a.
  --   --
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Block on the second line: 24 %
pattern ED8 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  O&.   O&.
  .MO   .Ma
  ...   ...
  ---   ---
  if dragon_weak(a)

# Block on the second line: 22 %
pattern ED9 own own_not_dead opp_not_dead strategic_attack strategic_defense followup_value=8
  Ooo   Ooo
  XX.   Xa.
  &M.   &M.
  ...   ...
  ---   ---
  if !attack_code(a)

# Block on the second line: 8 %
pattern ED10 own own_not_dead cut
  &.X.
  MX..
  ....
  ----

# Block on the second line: 8 %
pattern ED11 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  xo&~   xo&~
  ~XMx   ~bMx
  ....   ..a.
  ----   ----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Block on the second line: 7 %
pattern ED13 own own_not_dead opp_not_dead strategic_attack shape_value=2
  xo&   xo&
  .XM   .aM
  ...   ...
  ---   ---
  if !attack_code(a)

# Bump on the second line: 13 %
pattern ED14 own own_not_dead strategic_defense weak_connect
  O..X
  XXM&
  ....
  ----

# Hane on the second line: 40 %
pattern ED15 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  ~X~   ~X~
  &XO   &aO
  .M~   .M~
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the second line: 22 %
pattern ED16 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  o..~
  .&.X
  .XM.
  ....
  ----

# Hane on the second line: 22 %
pattern ED17 own own_not_dead opp_not_dead strategic_attack strategic_defense
  X&.O
  .XM.
  ....
  ----

# Hane on the second line: 19 %
pattern ED18 own own_not_dead opp_not_dead territory strategic_defense
  |o~~&   |o~~&
  |.~MX   |.~Ma
  |..~~   |..~~
  +----   +----
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the second line: 16 %
pattern ED19 own own_not_dead opp_not_dead strategic_defense shape_value=3
  x&x   x&x
  .XM   .aM
  ...   ...
  ---   ---
  if !dragon_weak(a) && play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone on the second line: 12 %
pattern ED20 own own_not_dead opp_not_dead strategic_defense
  X&X
  xMx
  ...
  ---

# Hane on the second line: 15 %
pattern ED21 own own_not_dead strategic_defense
  X.
  O.
  &.
  XM
  ..
  --

# Hane on the second line: 14 %
pattern ED22 own own_not_dead opp_not_dead territory strategic_defense shape_value=2
  x&.   x&a
  ~XM   ~XM
  ~..   ~..
  ---   ---
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the second line: 11 %
pattern ED23 own own_not_dead opp_not_dead territory strategic_defense reverse_followup_value=3
  x&   x&
  MX   Ma
  x~   x~
  --   --
  if !attack_code(a)

# Hane on the second line: 8 %
pattern ED24 own own_not_dead strategic_defense
  xx
  &X
  .M
  x.
  --

# Push or stretch along a stone on the second line: 41 %
pattern ED25 own strategic_defense connect
  OX.
  X&X
  .M.
  ...
  ---

# Push or stretch along a stone on the second line: 2 %
pattern ED26 own strategic_defense connect
  X~.   X~.
  X.O   b.O
  &M.   aM.
  ...   ...
  ---   ---
  if play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Solid connection on the second line: 2 %
pattern ED27 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  |O&   |Oa
  |MO   |MO
  |o.   |o.
  +--   +--
  if dragon[a].status == ALIVE

# Attachment on the third line: 53 %
pattern ED28 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  O...
  ....
  .O..
  ....
  &M..
  ....
  ....
  ----

# Stretch on the third line: 2 %
pattern ED29 opp own_not_dead opp_not_dead strategic_attack
  x&x
  xOx
  .M.
  ...
  ...
  ---

# Block on the third line: 20 %
pattern ED30 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~.&x   ~.ax
  O.MO   O.MO
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 1, M, a)

# Block on the third line: 16 %
pattern ED31 own own_not_dead opp_not_dead territory strategic_defense followup_value=5
  ..X.   ..b.
  .&M.   .&Ma
  ....   ....
  ....   ....
  ----   ----
  if !play_attack_defend2_n(own, 1, 2, M, a, a, b)

# Clamp on the third line: 5 %
pattern ED31b opp own_not_dead opp_not_dead strategic_defense
  |xO   |aO
  |.&   |.c
  |.M   |.M
  |..   |.b
  |..   |..
  +--   +--
  if !somewhere(opp, 1, 1, a) && !play_attack_defend_n(own, 1, 2, M, b, M) && play_attack_defend_n(own, 0, 1, M, c)

# Cut on the third line: 18 %
pattern ED31c opp own_not_dead cut
  &O.
  MXO
  ...
  ...
  ---

# Knight's approach on the third line, poor here: 1 %
pattern ED32 opp shape_value=-3
  &~.
  ~oM
  ~xo
  x..
  ---

# Cut on the third line: 15 %
pattern ED33 own own_not_dead opp_not_dead strategic_defense shape_value=2
  &X.   &a.
  XM.   bM.
  ...   ...
  ...   ..c
  ---   ---
  if dragon[a].status == ALIVE && play_attack_defend_n(own, 0, 1, M, b)
  do add_antisuji_move(c);

# Cut on the third line: 13 %
pattern ED34 own own_not_dead opp_not_dead strategic_attack cut
  X&.
  MX.
  ...
  ...
  ---

# Cut on the third line: 11 %
pattern ED35 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ~o   ~o
  MX   MX
  X&   Xa
  xo   xo
  --   --
  if play_attack_defend_n(opp, 1, 1, M, a)

# Cut on the third line: 8 %
pattern ED36 own own_not_dead cut
  X&.
  MXX
  ...
  ...
  ---

# Diagonal attachment on the third line: 21 %
pattern ED42 own own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=2
  xX.   xX.
  ...   ...
  .&.   .&.
  M..   M..
  X..   X..
  ...   ..a
  ---   ---
  do add_antisuji_move(a);

# Hane on the third line: 19 %
pattern ED43 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  O&o
  xM~
  ...
  ...
  ---

# Hane on the third line: 13 %
pattern ED44 opp opp_not_dead strategic_attack no_safety_check
  ~Oo   ~Oo
  O..   ab.
  &M.   cM.
  ...   ...
  ...   .d.
  ---   ---
  if play_attack_defend_n(opp, 1, 1, M, a) && play_attack_defend2_n(own, 1, 2, M, b, b, c)
  do add_antisuji_move(d);

# Hane on the third line: 4 %
pattern ED45 own own_not_dead opp_not_dead territory strategic_defense
  ~M~   ~M~
  .X&   .a&
  xXx   xXx
  ---   ---
  if play_attack_defend_n(own, 1, 1, M, a) && play_attack_defend_n(own, 0, 1, M, a)

# Knight's move on the third line: 8 %
pattern ED46 opp own_not_dead opp_not_dead territory strategic_attack followup_value=7
  ..~O
  .&..
  ..M.
  ....
  ....
  ----

# Push or stretch along a stone on the third line: 59 %
pattern ED47 own own_not_dead opp_not_dead strategic_attack shape_value=3
  ...
  ..X
  .M&
  ..X
  ...
  ---

# Push or stretch along a stone on the third line: 26 %
pattern ED48 own own_not_dead opp_not_dead territory strategic_attack followup_value=10
  o.X~   o.X~
  .M&X   .M&a
  ...o   ...o
  ....   ..b.
  ----   ----
  if countlib(a) > 2 && play_attack_defend_n(own, 0, 1, M, a)
  do add_antisuji_move(b);

# Push or stretch along a stone on the third line: 21 %
pattern ED49 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  O..&   O..&
  ..MO   ..MO
  ....   ....
  ....   ...a
  ----   ----
  do add_antisuji_move(a);

# Hane on the first line: 31 %
pattern ED49b own strategic_defense joseki_standard
  ~XO~   ~aO~
  X&XO   X&XO
  ~.Mx   ~.Mx
  ----   ----
  if countlib(a) > 2

# Push or stretch along a stone on the third line: 16 %
pattern ED50 own opp_not_dead strategic_defense no_safety_check
  ~oX
  oM&
  .oX
  o~~
  ---

# Push or stretch along a stone on the third line: 14 %
pattern ED51 opp own_not_dead opp_not_dead strategic_attack cut
  ~..O   ~..O
  .MOX   .MOX
  ..&.   ..&.
  ....   a...
  ----   ----
  do add_antisuji_move(a);

# Shoulder hit or peep on the third line: 1 %
pattern ED52 opp opp_not_dead strategic_attack
  ..&...   ..&a..
  ...M..   ...M..
  ......   ......
  ......   ......
  ------   ------
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Solid connection on the third line: 20 %
pattern ED53 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  oXx   oXx
  &O.   &O.
  OM.   OM.
  ...   ..a
  ...   ...
  ---   ---
  do add_replacement_move(a, M, own);

# Solid connection on the third line: 4 %
pattern ED54 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=2
  ~&M   ~&M
  XXO   XXb
  .Xo   .Xa
  ---   ---
  if !somewhere(own, 1, 1, a) && countlib(b) <= 2

# Attachment on the fourth line: 3 %
pattern ED55 opp own_not_dead opp_not_dead territory strategic_defense
  .o.&   .oa&
  O..M   O..M
  ....   ....
  ....   ....
  ....   ....
  ----   ----
  if moyo(own, a) != opp

# Block on the fourth line: 22 %
pattern ED56 opp opp_not_dead strategic_defense no_safety_check
  O.
  M&
  xO
  ..
  ..
  --

# Block on the fourth line: 7 %
pattern ED59 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  XM.o   aM.o
  .&.X   .&.X
  ....   ....
  ....   ....
  ----   ----
  if !dragon_weak(a)

# Block on the second line: 52 %
pattern ED61 own strategic_defense joseki_standard
  XOX~
  M&OX
  ...X
  ----

# Diagonal move on the fourth line: 11 %
pattern ED62 opp opp_not_dead strategic_attack no_safety_check
  ..&...
  ....M.
  ...O..
  ......
  ......
  ------

# Hane on the fourth line: 57 %
pattern ED63 opp own_not_dead opp_not_dead territory strategic_defense
  |...O.   |...O.
  |....M   |....M
  |...O&   |...O&
  |...X.   |..aX.
  |.....   |.....
  +-----   +-----
  do add_replacement_move(a, M, own);

# Hane on the fourth line: 23 %
pattern ED64 opp opp_not_dead strategic_attack
  O&.
  .M.
  ...
  ...
  ...
  ---

# Hane on the fourth line: 22 %
pattern ED65 opp opp_not_dead strategic_attack no_safety_check
  oO   oO
  M&   M&
  .O   .a
  ..   ..
  ..   ..
  --   --
  if !play_attack_defend_n(own, 1, 1, M, a)

# Hane on the fourth line: 7 %
pattern ED68 opp opp_not_dead strategic_attack no_safety_check
  x...   x...
  .M&X   .MaX
  ..OO   ..OO
  ....   ....
  ....   ....
  ----   ----
  if !dragon_weak(a)

# Hane on the fourth line: 5 %
pattern ED69 own own_not_dead opp_not_dead strategic_attack
  .&   a&
  MX   MX
  ..   ..
  .X   .X
  ..   ..
  --   --
  if play_attack_defend_n(own, 1, 2, M, a, M) && play_attack_defend_n(own, 0, 2, M, a, M)

# One-point jump on the fourth line: 13 %
pattern ED71 opp own_not_dead opp_not_dead strategic_defense shape_value=2
  x&~o   x&~o
  M.OX   M.OX
  ..OO   .aOO
  ....   ....
  ....   ....
  ----   ----
  do add_antisuji_move(a);

# One-point jump on the fourth line: 12 %
pattern ED72 opp own_not_dead opp_not_dead strategic_defense shape_value=1
  x&o.   x&o.
  O.M.   O.M.
  O...   O...
  o...   o.a.
  ....   ....
  ----   ----
  do add_replacement_move(a, M, own);

# Wedge on the third line, poor here: 1 %
pattern ED73 opp shape_value=-3
  ~.o   ~.o
  &MX   aMX
  ...   ...
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone on the fourth line: 29 %
pattern ED74 own opp_not_dead strategic_defense no_safety_check
  ooX
  .M&
  o.X
  ...
  ...
  ---

# Diagonal move on the second line, poor here: 1 %
pattern ED75 own shape_value=-3
  &~xx   &~xx
  oM.~   oMa~
  o..o   o..o
  ----   ----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Push or stretch along a stone on the fourth line: 20 %
pattern ED76 opp own_not_dead opp_not_dead territory strategic_attack
  |~.x
  |.O&
  |.M.
  |...
  |...
  |...
  +---

# Push or stretch along a stone on the fourth line: 15 %
pattern ED78 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=7
  .o..   .o..
  oo.x   oo.x
  ~M.x   ~Max
  &O.x   bO.x
  ....   ....
  ....   ....
  ----   ----
  if area(own, a) != own && !play_attack_defend_n(own, 1, 1, M, b)

# Solid connection on the fourth line: 29 %
pattern ED79 opp own_not_dead opp_not_dead strategic_attack strategic_defense
  .O.   .O.
  &M.   &Ma
  .O.   .O.
  ...   ...
  ~..   ~..
  ---   ---
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Solid connection on the fourth line: 14 %
pattern ED80 opp strategic_defense connect
  ..
  .O
  &M
  .O
  ..
  ..
  --

# Diagonal move on the third line, poor here: 1 %
pattern ED81 own shape_value=-3
  ...x~&
  ....Mo
  ......
  ......
  ------

# Attachment on the fourth line, poor here: 2 %
pattern ED82 opp shape_value=-2
  |x~x.x
  |.X&M~

# Block on the third line: 72 %
pattern ED83 own own_not_dead opp_not_dead strategic_attack strategic_defense
  |...O   |...O
  |..MX   |a.MX
  |..&X   |..&X
  do add_replacement_move(a, M, own);

# Block on the second line: 7 %
pattern ED84 own own_not_dead opp_not_dead strategic_defense
  |.XXO
  |.M&.
  |...o

# Stretch on the fourth line: 5 %
pattern ED85 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense
  ~&OM
  XXO.
  ..O.
  ....
  ----

# Attachment on the fifth line: 24 %
pattern ED86 own own_not_dead opp_not_dead territory strategic_attack strategic_defense
  |..XM..   |..XM..
  |.....X   |.....X
  |...&..   |.a.&..
  |......   |......
  |......   |......
  +------   +------
  do add_antisuji_move(a);

# Shoulder hit or peep on the third line, poor here: 1 %
pattern ED87 opp shape_value=-2
  o~&
  ~M.
  ...
  ...
  ---

# Cut on the third line: 17 %
pattern ED87a opp shape_value=3
  o&O   ocO
  OMX   OMa
  ...   .b.
  ...   ...
  ---   ---
  if !dragon_weak(a) && !play_attack_defend_n(own, 1, 2, M, b, M) && play_attack_defend_n(own, 0, 1, M, c)

# Attachment on the fourth line: 29 %
pattern ED89 own shape_value=3
  ..X
  X..
  M.&
  ...
  ...
  ...
  ---

# Hane on the fourth line: 4 %
pattern ED92 opp shape_value=3
  oo   ab
  M&   M&
  .O   .O
  O.   O.
  ..   ..
  --   --
  if somewhere(own, 1, 2, a, b)

# Block on the fifth line: 16 %
pattern ED93 opp opp_not_dead strategic_attack
  O~
  M&
  .O
  ..
  ..
  ..
  --

# Block on the fifth line: 12 %
pattern ED95 opp own_not_dead opp_not_dead territory strategic_attack
  |.O
  |.O
  |MO
  |&O
  |.X
  |..
  |..
  +--

# Cut on the fifth line: 8 %
pattern ED97 own own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=2
  MX   MX
  X&   Xa
  .X   .X
  .~   .~
  .~   .~
  --   --
  if countlib(a) > 3

# Diagonal attachment on the fifth line: 8 %
pattern ED99a opp own_not_dead opp_not_dead territory strategic_defense
  |...O   |...O
  |..M.   |..Ma
  |..&.   |..&.
  |....   |....
  |....   |....
  |....   |....
  +----   +----
  if !play_attack_defend_n(own, 1, 2, M, a, a)

# Hane on the fifth line: 11 %
pattern ED100 own own_not_dead strategic_defense
  .M   .M
  &X   &a
  X.   X.
  ..   ..
  ..   ..
  --   --
  if play_attack_defend_n(own, 1, 1, M, a)

# Stretch on the fifth line: 27 %
pattern ED101 own own_not_dead opp_not_dead strategic_defense
  |M&
  |.O
  |..
  |.O
  |.O
  +--

# Block: 14 %
pattern CD3 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  xx~   xx~
  .MO   .MO
  O&~   ba~
  if !attack_code(a) && countlib(a) > 2 && !play_attack_defend_n(opp, 1, 1, M, b)

# Block: 10 %
pattern CD28 own own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=3
  ~~.oo   ~~.oo
  OXX..   OXa..
  ~&M..   ~&M..
  .x...   .x...
  if !attack_code(a)

# Block: 8 %
pattern CD31 own own_not_dead strategic_defense shape_value=3
  xx..   xxb.
  &Moo   cMoo
  xX~.   xa~.
  o..o   o..o
  if dragon[a].status != DEAD && territory(own, b) != own && countlib(c) > 2

# Bump: 8 %
pattern CD39 opp opp_not_dead strategic_attack
  ..   ..
  X.   X.
  &O   &O
  M.   Ma
  O.   O.
  x.   x.
  if play_attack_defend_n(own, 1, 2, M, a, a)

# Bump: 7 %
pattern CD43 opp own_not_dead opp_not_dead strategic_attack
  ..X   ..X
  &MO   &MO
  O..   a..
  if !play_attack_defend_n(opp, 1, 1, M, a)

# Diagonal move, poor here: 1 %
pattern CD48 opp opp_not_dead shape_value=-3
  xM.&
  x~O~

# Hane: 29 %
pattern CD49 opp own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=2
  o.x.x
  .&Oox
  .M..o
  ..oxx

# Solid connection: 8 %
pattern CD55 opp opp_not_dead strategic_attack
  &Ox.
  OM..
  x...
  ....

# Hane: 20 %
pattern CD56 own own_not_dead opp_not_dead moyo strategic_attack strategic_defense shape_value=2
  x.o   x.o
  .M.   .M.
  .X&   .X&
  ..X   ..a
  x..   x..
  if countlib(a) > 2

# Solid connection: 28 %
pattern CD67 opp opp_not_dead strategic_defense
  xXx
  &OX
  OMO
  ~.~

# Hane: 17 %
pattern CD79 opp own_not_dead opp_not_dead territory strategic_defense
  ~.&M.   ~.aM.
  o.O..   o.O..
  oo..~   oo..~
  if !attack_code(a)

# Hane: 16 %
pattern CD83 opp own_not_dead opp_not_dead territory strategic_attack
  xo~.x   xo~.x
  .M&.x   .Ma.x
  ~xOxx   ~xbxx
  if !defence_code(a) && countlib(a) <= 3 && !play_attack_defend_n(opp, 1, 1, M, b)

# Push or stretch along a stone: 9 %
pattern CD87 own own_not_dead strategic_defense
  ...
  ...
  .M.
  X&X

# Hane: 13 %
pattern CD89 opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ~Ox   ~Ox
  x&M   xaM
  xO~   xO~
  if dragon[a].status == ALIVE

# Hane: 11 %
pattern CD90 opp opp_not_dead strategic_defense shape_value=3
  xM~
  O&O

# Hane: 11 %
pattern CD91 opp own_not_dead opp_not_dead moyo strategic_attack
  Ox~x   Ox~x
  &M..   &Ma.
  oo.x   oo.x
  if !play_attack_defend_n(own, 1, 2, M, a, M)

# Hane: 10 %
pattern CD92 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense shape_value=3
  O&o   abo
  xMo   xMo
  ..o   ..o
  ~~~   ~~~
  ~o~   ~o~
  if countlib(a) <= 4 && dragon[b].status == ALIVE && !play_attack_defend_n(opp, 1, 1, M, a)

# Hane: 8 %
pattern CD92a opp own_not_dead opp_not_dead strategic_attack strategic_defense shape_value=3
  ..O&o   ..Oao
  ...M.   ...M.
  ~.O..   ~.O..
  if play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone: 34 %
pattern CD94 own opp_not_dead strategic_defense shape_value=3
  OX~
  X&X
  oMo
  xoo

# Clamp: 1 %
pattern CD95 own own_not_dead opp_not_dead strategic_attack strategic_defense
  oMo
  oXo
  o&o
  oXo

# Push or stretch along a stone: 21 %
pattern CD96 own own_not_dead opp_not_dead territory strategic_defense shape_value=3
  ..o   ..b
  .M.   .M.
  .&X   .&X
  oX.   ca.
  ~x~   ~x~
  if !attack_code(a) && somewhere(own, 1, 2, b, c)

# Push or stretch along a stone: 16 %
pattern CD99 own opp_not_dead strategic_attack
  ~.o   ~.o
  oXo   oao
  x&M   x&M
  ~X~   ~b~
  if !does_attack(M, a) && play_attack_defend_n(own, 0, 1, M, b)

# Push or stretch along a stone: 10 %
pattern CD102 opp own_not_dead opp_not_dead territory strategic_attack strategic_defense followup_value=5
  ~.~x   ~.~x
  ~.o~   ~.o~
  oo.x   oo.x
  o..x   o..x
  o.Mx   o.Mx
  x&Ox   xaOx
  if !attack_code(a) && countlib(a) > 2 && !play_attack_defend_n(own, 1, 1, M, a)

# Push or stretch along a stone: 10 %
pattern CD104b own own_not_dead strategic_defense shape_value=1
  X&X
  xM.
  ...

# Push or stretch along a stone: 6 %
pattern CD107 own own_not_dead opp_not_dead territory strategic_attack
  o..x   o..x
  ..M&   ..M&
  ...X   ...a
  ...X   ...X
  if !defence_code(a)

# Stretch, poor here: 1 %
pattern CD108 own shape_value=-3
  oO~   oO~
  ~&M   ~aM
  x.~   x.~
  if !doing_scoring && play_attack_defend_n(own, 1, 1, M, a)

# Clamp: 1 %
pattern CD109 opp own_not_dead opp_not_dead strategic_defense
  ...
  ...
  .M.
  .&.
  .O.
