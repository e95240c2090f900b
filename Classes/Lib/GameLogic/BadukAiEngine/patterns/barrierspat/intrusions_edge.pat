# Where the side to move can push in along the edge from one of its stones (&). The points marked 7 radiate for it; those
# of one stone share its strength. `also` is asked about a stone just played: its threat to go on counts only when the
# opponent's block does not capture it.
db barrierspat

# --- from the first line

pattern Intrusion1 own cut value=30
  ~x~   ~x~
  77X   7bX
  ..&   .ca
  ---   ---
  if safe_move(b, own)
  also countlib(a) > 2 || (countlib(a) == 2 && connect_and_cut_helper(a, c, b))

pattern Intrusion1a own cut value=30
  |~~x   |~~x
  |77X   |7bX
  |..&   |.ca
  +---   +---
  if safe_move(b, own)
  also countlib(a) > 2 || (countlib(a) == 2 && connect_and_cut_helper(a, c, b))

pattern Intrusion1b own cut value=30
  X.X   XbX
  .7&   .ca
  ---   ---
  if safe_move(c, own)
  also countlib(a) > 2 || (countlib(a) == 2 && connect_and_cut_helper(a, c, b))

pattern Intrusion1c own cut value=30
  |7X   |bX
  |.&   |ca
  +--   +--
  if safe_move(b, own)
  also countlib(a) > 2 || (countlib(a) == 2 && connect_and_cut_helper(a, c, b))

pattern Intrusion10 own cut value=30
  xxx~~   xxxfg
  ..XO~   ..dOe
  77.&~   7cabh
  -----   -----
  if play_attack_defend2_n(own, 1, 2, a, c, c, d)
  also !play_attack_defend_n(opp, 1, 1, a, b) && somewhere(own, 0, 4, e, f, g, h)

pattern Intrusion1d own cut value=30
  ~X~   ~X~
  &7.   ab.
  ---   ---
  if safe_move(b, own)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion2 own cut value=30
  ~.~   ~.~
  .7.   .7.
  &..   ab.
  ---   ---
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion3 own cut value=30
  ooxx   abxx
  &.7.   &.7.
  ----   ----
  if somewhere(own, 0, 2, a, b)

# --- from the second line

pattern Intrusion4 own cut value=30
  &Xx   aXx
  .7.   bcd
  ---   ---
  if play_attack_defend_n(own, 0, 2, c, d, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

# The hane cannot be blocked.
pattern Intrusion5a own cut value=30
  &Xx   aXx
  ..7   bcd
  ---   ---
  if safe_move(c, own) && play_attack_defend_n(own, 1, 2, c, d, d)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion5b own cut value=30
  &.x   abx
  .7.   .7.
  ---   ---
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion6 own cut value=30
  ~X~   ~X~
  &7.   ab.
  ...   ...
  ---   ---
  if safe_move(b, own)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion7b own cut value=30
  ~.x~   ~.x~
  &.7.   ab7.
  ....   ....
  ----   ----
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion8a own cut value=30
  ~Xx~   ~Xx~
  &.7.   abc.
  ....   ....
  ----   ----
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

# The monkey jump
pattern Intrusion8b own cut value=30
  ~xxxx   ~xxxx
  &....   ab...
  ..77.   ..7c.
  -----   -----
  if play_attack_defend2_n(own, 0, 1, c, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion9 own cut value=30
  oo.xx   ab.xx
  &..7.   &..7.
  .....   .....
  -----   -----
  if somewhere(own, 0, 2, a, b)

pattern Intrusion11 own cut value=30
  &.X.   &.X.
  ..7.   ..a.
  ----   ----
  if !play_attack_defend_n(own, 1, 1, a, a)

# A placement that cannot be cut off
pattern Intrusion12a own cut value=30
  &XX.   &XX.
  ..7.   .ba.
  ----   ----
  if play_attack_defend_n(own, 1, 2, a, b, b)

# The clamp
pattern Intrusion12b own cut value=30
  ~xx   ~xx
  &X7   &ca
  ...   .b.
  ---   ---
  if safe_move(a, own) && play_attack_defend_n(own, 1, 2, a, b, c)

pattern Intrusion44a own cut value=30
  oo~~   cd~~
  &..x   ab.x
  ..7.   ..7.
  ----   ----
  if !play_attack_defend_n(own, 1, 1, b, a)
  also !play_attack_defend_n(opp, 1, 1, b, a) && somewhere(own, 0, 2, c, d)

# Hane and cut
pattern Intrusion62 own cut value=30
  &X7   &ed
  ...   bca
  ---   ---
  if countlib(e) <= 3 && !play_attack_defend2_n(own, 0, 3, c, a, d, a, e)
  also !safe_move(b, opp) && !play_attack_defend2_n(own, 0, 3, c, a, d, a, e)

# --- from the third and fourth

pattern Intrusion13 own cut value=30
  &Xx   aXx
  .7.   bc.
  ...   ...
  ---   ---
  if play_attack_defend2_n(own, 0, 2, c, b, a, c)
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion14 own cut value=30
  &.x   abx
  .7.   .7.
  ...   ...
  ---   ---
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion16 own cut value=30
  &.xx   abxx
  ..7.   ..7.
  ....   ....
  ----   ----
  also !play_attack_defend_n(opp, 1, 1, b, a)

pattern Intrusion17 own cut value=20
  &..xx
  ...7.
  .....
  -----

pattern Intrusion18 own cut value=10
  &X
  7.
  ..
  --

pattern Intrusion19 own cut value=30
  &XX.   cXX.
  ..7.   .ba.
  ....   ....
  ----   ----
  if play_attack_defend2_n(own, 0, 2, a, b, a, c)

pattern Intrusion21 own cut value=30
  ~X~~   ~X~~
  &..X   &..X
  ..7.   ..a.
  ....   ....
  ----   ----
  if !play_attack_defend_n(own, 1, 1, a, a)

pattern Intrusion21b own cut value=20
  &.X   &.X
  ...   ...
  .7.   .a.
  ...   ...
  ---   ---
  if !play_attack_defend_n(own, 1, 1, a, a)

pattern Intrusion22 own cut value=30
  &..X
  ....
  ..7.
  ....
  ----

pattern Intrusion61 own cut value=20
  |..7~   |.a7~
  |.X..   |bec.
  |.&XX   |.&dX
  |.OO~   |.OO~
  if !play_connect_n(own, 1, 3, a, b, c, d, e)
