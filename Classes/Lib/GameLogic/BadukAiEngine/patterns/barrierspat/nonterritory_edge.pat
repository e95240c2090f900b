# Points at the edge that only look like territory (see nonterritory_open.pat)
db barrierspat

# --- false eyes and neutral points

pattern Nonterritory3 own joseki_minor
  &X~   &X~
  X.X   XaX
  ---   ---
  do if (!false_eye_territory[a]) influence_mark_non_territory(a, opp);

pattern Nonterritory4 own joseki_minor
  &X~   &X~
  X..   Xa.
  ---   ---
  do if (!false_eye_territory[a]) influence_mark_non_territory(a, opp);

pattern Nonterritory35 opp joseki_minor
  O&   O&
  ..   ab
  --   --
  do influence_mark_non_territory(a, own); influence_mark_non_territory(b, opp);

pattern Nonterritory36 opp joseki_minor
  O&   O&
  ..   ab
  ..   cd
  --   --
  do influence_mark_non_territory(a, own); influence_mark_non_territory(c, own); influence_mark_non_territory(b, opp);
     influence_mark_non_territory(d, opp);

pattern Nonterritory37 opp joseki_minor
  O.&   O.&
  ...   a.b
  ---   ---
  do influence_mark_non_territory(a, own); influence_mark_non_territory(b, opp);

# --- hane and crawl on the first line

pattern Nonterritory7b opp joseki_minor
  .&M   a&M
  ..O   cbO
  ---   ---
  if safe_move(b, own) && play_attack_defend_n(own, 1, 3, b, c, a, b) && connect_and_cut_helper2(b, c, a, own)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory25 own joseki_minor
  ~~x   ~~x
  ~.X   ~bX
  ..&   .ca
  ---   ---
  if countlib(a) == 2 && connect_and_cut_helper(a, c, b)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp);

pattern Nonterritory38 opp joseki_minor
  O&~   O&~
  ...   .ab
  ---   ---
  if play_attack_defend_n(own, 0, 2, a, b, a)
  do influence_mark_non_territory(b, opp);

# After hane and connection, the opponent has a cut to mend.
pattern Nonterritory39 opp joseki_minor
  O&.   O&d
  ...   cab
  ---   ---
  if play_attack_defend_n(own, 0, 2, a, b, a) && !play_attack_defend_n(own, 1, 5, a, b, c, 0, d, d)
  do influence_mark_non_territory(d, opp);

# The opponent has to draw back from the hane.
pattern Nonterritory40 opp joseki_minor
  O&.x   O&cx
  ....   .abd
  ----   ----
  if safe_move(a, own) && play_attack_defend_n(own, 1, 2, a, b, b)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp); influence_mark_non_territory(d, opp);

pattern Nonterritory41 opp joseki_minor
  ~&~   ~&~
  O..   Oab
  ---   ---
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory43 opp joseki_minor
  ~&.x   ~&cx
  O...   Oabd
  ----   ----
  if safe_move(a, own) && play_attack_defend_n(own, 1, 2, a, b, b)
  do influence_mark_non_territory(c, opp); influence_mark_non_territory(d, opp);

pattern Nonterritory44 opp joseki_minor
  &.~   &b~
  O..   Oac
  ---   ---
  if !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp);

pattern Nonterritory45 opp joseki_minor
  O.&~   O.&~
  ....   .ab.
  ----   ----
  if !play_attack_defend_n(own, 1, 2, a, b, a)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory46 opp joseki_minor
  |.&O   |a&O
  |...   |bc.
  +---   +---
  if play_attack_defend_n(own, 0, 2, c, b, c) && !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(b, opp);

# --- on the second line

pattern Nonterritory47 opp joseki_minor
  O&.   e&.
  ...   dab
  ...   ..f
  ---   ---
  if play_attack_defend2_n(own, 0, 2, a, d, a, e)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(f, opp);

pattern Nonterritory48 opp joseki_minor
  ~&~   ~&~
  O..   Oab
  ...   .cd
  ---   ---
  if safe_move(a, own)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp); influence_mark_non_territory(d, opp);

pattern Nonterritory49 opp joseki_minor
  ~&.~   ~&c~
  O...   Oabd
  ....   ...e
  ----   ----
  if !play_attack_defend2_n(own, 1, 3, a, b, c, a, c)
  do influence_mark_non_territory(c, opp); influence_mark_non_territory(d, opp); influence_mark_non_territory(e, opp);

pattern Nonterritory50 opp joseki_minor
  ~&Xx   ~&Xx
  O...   d.a.
  ....   ..ce
  ----   ----
  if play_attack_defend2_n(own, 0, 1, c, c, d)
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(c, opp); influence_mark_non_territory(e, opp);

# The monkey jump
pattern Nonterritory51 own joseki_minor
  ~xxxx   ~xxxx
  &...x   a..bx
  .....   ..cde
  -----   -----
  if countlib(a) > 2 && !play_attack_defend_n(own, 1, 1, d, d)
  do influence_mark_non_territory(b, opp); influence_mark_non_territory(c, opp); influence_mark_non_territory(d, opp);
     influence_mark_non_territory(e, opp);

pattern Nonterritory53 opp joseki_minor
  O&   O&
  X.   Xa
  ..   .b
  --   --
  if !play_attack_defend_n(own, 1, 1, a, a)
  do influence_mark_non_territory(b, opp);

# The clamping stone cannot be captured.
pattern Nonterritory54 opp joseki_minor
  ~X~   ~X~
  O&.   O&a
  ...   .bc
  ---   ---
  if !play_attack_defend_n(own, 1, 2, a, b, a)
  do influence_mark_non_territory(a, opp); influence_mark_non_territory(c, opp);

# --- the opponent has to connect

pattern Nonterritory55 opp joseki_minor
  ~O&   ~O&
  .X.   acb
  ---   ---
  if safe_move(a, own) && play_attack_defend_n(own, 1, 1, a, c)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory56 opp joseki_minor
  O&.   O&b
  .X.   ac.
  ---   ---
  if !play_attack_defend_n(own, 0, 3, a, 0, b, c)
  do influence_mark_non_territory(b, opp);

pattern Nonterritory57 opp joseki_minor
  O&~   Oc~
  ~o.   ~ba
  ---   ---
  if somewhere(own, 0, 1, b) && attack_code(b) && !play_attack_defend_n(own, 0, 1, a, c)
  do influence_mark_non_territory(a, opp);

# --- the side to move has to connect

pattern Nonterritory58 opp joseki_minor
  &O   &O
  O.   ca
  --   --
  if play_attack_defend_n(opp, 1, 1, a, c)
  do influence_mark_non_territory(a, own);

pattern Nonterritory59 opp joseki_minor
  ~&O   ~&O
  .O.   acb
  ---   ---
  if play_attack_defend_n(opp, 1, 1, a, c)
  do influence_mark_non_territory(b, own);

# After blocking, the side to move has to connect.
pattern Nonterritory60 opp joseki_minor
  O.   cb
  &.   &a
  --   --
  if !play_attack_defend2_n(own, 0, 2, a, b, a, c)
  do influence_mark_non_territory(a, own); influence_mark_non_territory(b, own);
