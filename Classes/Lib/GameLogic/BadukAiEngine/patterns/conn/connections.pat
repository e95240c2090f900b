# Which strings belong together. First the points where the opponent can cut; a 7 marks a second point where the
# connection is as good as lost. Then the shapes that hold, and that join groups before anybody asks whether they live.
db conn

pattern CB1b own cut
  ~&.   ~b.
  XMO   XMO
  ~O.   ~a.
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CB2b own cut
  ~&~   ~b~
  x.x   x.x
  XM.   XM.
  ~O~   ~a~
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CB3b own cut
  &XO   &Xa
  .M.   .M.
  ~O~   ~b~
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CB3c own cut
  &7O   b7a
  .M.   .M.
  .OX   .cX
  if !play_connect_n(opp, 0, 0, a, b) && !play_connect_n(opp, 0, 0, b, c) && !play_connect_n(opp, 1, 1, M, a, c)

# Counts the stone between two cutting points; marks nothing.
pattern CB7 own cut helper=cutstone2_helper
  X&   a&
  OM   OM
  if attack_code(a)

pattern CB11b own cut
  &X~   bX~
  .X.   .X.
  M.O   M.a
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CB15b own cut
  XM.   XM.
  &XO   aXb
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CB16 own cut
  ~&~   ~a~
  .MX   .MX
  ..~   ..~
  O~~   b~~
  if play_connect_n(own, 1, 0, a, b) && !play_connect_n(opp, 1, 1, M, a, b)

pattern CB17 own cut
  &.O   &.a
  .M.   .M.
  O.X   b.X
  if !play_connect_n(opp, 1, 1, M, a, b)

pattern CB18 own cut
  ~.~   ~c~
  &XO   &ab
  .OM   .dM
  if play_attack_defend_n(opp, 1, 1, M, a) != WIN && !play_connect_n(opp, 1, 3, M, 0, c, d, b)

# --- on the edge

pattern EC1 own connect
  ~o~o~
  o&.Oo
  .....
  ..M..
  -----

pattern EC1b own connect
  &.X.O
  .OMO.
  .....
  -----

pattern EC3a own connect
  &..   &..
  .MO   .MO
  ...   a..
  ---   ---
  if own_moyo(own, a) == own

# --- diagonals, jumps and bamboo joints

pattern CC101 own connect
  .&   a&
  O.   Ob
  if !cut_mark(a, own) && !cut_mark(b, own)

pattern CC103 own connect move=a
  &O   &O
  ..   ..
  OO   Oa

pattern CC104 own connect move=a
  &Oo   &Oo
  ...   ...
  ~OO   ~aO

pattern CC105 own connect
  ~&O~
  o..o
  o.Mo
  ~OO~

pattern CC106 own connect
  ~.~
  &MO
  XO~

pattern CC107 own connect
  ~.~
  &MO
  O..

pattern CC108 own connect
  &.O   &aO
  ...   bcd
  ...   efg
  if own_moyo(own, a) == own && own_area(own, c) == own && own_area(own, f) == own &&
     (own_moyo(own, b) == own) + (own_moyo(own, c) == own) + (own_moyo(own, d) == own) + (own_moyo(own, e) == own) +
     (own_moyo(own, f) == own) + (own_moyo(own, g) == own) > 2

pattern CC109 own connect
  &O   cO
  ..   .a
  ..   .b
  ~O   ~d
  if own_moyo(own, a) == own && own_moyo(own, b) == own && countlib(c) >= 4 && countlib(d) > 3

# --- a cut that leaves the stone in the middle to one side only: it goes with the more valuable one

pattern CC401 own
  ~&M   ~dM
  X.O   Xac
  ~O.   ~b.
  if cut_mark(a, own)
  do amalgamate_most_valuable_helper(b, c, d)

pattern CC402 own
  ~&M   ~fM
  x..   xbc
  X.O   Xae
  ~O.   ~d.
  if cut_mark(a, own)
  do if (play_attack_defend2_n(opp, 1, 3, b, c, M, b, M) && play_attack_defend2_n(opp, 1, 3, c, b, a, c, a)) {
         amalgamate_most_valuable_helper(d, e, f);
     } else {
         join_dragons(d, e);
     }

# --- cuts that do not work

pattern CC501 own connect no_safety_check
  X&   X&
  O.   Oa
  if is_suicide(a, opp)

pattern CC502 own connect no_safety_check
  X&   Xb
  O.   ac
  if countlib(a) >= 2 && countlib(b) >= 2 && !cut_mark(c, own) && accuratelib(c, opp, 8, 0) == 1 &&
     play_attack_defend_n(opp, 1, 1, c, c) == WIN

pattern CC502b own connect no_safety_check
  .&   db
  O.   ac
  if countlib(a) >= 2 && countlib(b) >= 2 && !cut_mark(c, own) && !cut_mark(d, own) && accuratelib(c, opp, 8, 0) == 1 &&
     play_attack_defend_n(opp, 1, 1, c, c)

pattern CC503 own connect
  &   b
  .   a
  O   c
  if !cut_mark(a, own) && !disconnect_helper(c, b)

pattern CC504 own connect
  X&   Xb
  O.   ca
  if !cut_mark(a, own) && !disconnect_helper(b, c)

pattern CC505 own connect
  X&   bc
  OX   da
  if ((attack_code(a) && !distrust_tactics_helper(a)) || (attack_code(b) && !distrust_tactics_helper(b))) &&
     !disconnect_helper(c, d)

pattern CC506 own connect
  &   c
  .   a
  .   b
  O   d
  if !cut_mark(a, own) && !cut_mark(b, own) && !disconnect_helper(c, d)

pattern CC506b own connect
  &~   d~
  X.   c.
  ..   ab
  O~   e~
  if !cut_mark(a, own) && !cut_mark(b, own) && countlib(c) <= 2 && !disconnect_helper(d, e)

pattern CC507 own connect
  &~   c~
  ..   ab
  ~O   ~d
  if !cut_mark(a, own) && !cut_mark(b, own) && !disconnect_helper(c, d)

pattern CC508 own connect
  &~   b~
  .X   aX
  ~O   ~c
  if !cut_mark(a, own) && !disconnect_helper(b, c)

pattern CC509 own connect
  &~   e~
  ..   ab
  ..   cd
  ~O   ~f
  if !cut_mark(a, own) && !cut_mark(b, own) && !cut_mark(c, own) && !cut_mark(d, own) && !disconnect_helper(e, f)

# Two strings that are both as good as captured go together.
pattern CC511 own connect no_safety_check
  .&   db
  O.   ac
  if attack_code(a) && attack_code(b) && !cut_mark(c, own) && !cut_mark(d, own)
