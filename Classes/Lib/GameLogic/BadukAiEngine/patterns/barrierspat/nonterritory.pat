# Walls with a gap (5 stops influence, 7 weakens it), points that one side can push into (7, with "cut"), and points that
# only look like territory. "block_own": the own stones are the wall; "block_opponent": the opponent's.
db barrierspat

pattern Barrier1 own block_own
  &5O

pattern Barrier3 opp block_opponent
  .5.     .b.
  &5X     cad
  if play_break_through_n(own, 2, a, b, c, b, d) != WIN

pattern Barrier6b own block_opponent
  &X      aX
  5.      5.
  --      --
  if !defence_code(a)

pattern Barrier11 own block_opponent
  &X      &c
  X5      ba
  if !safe_move(a, own) || play_attack_defend2_n(own, 0, 1, a, b, c)

pattern Barrier34b opp block_own
  &OO     &OO
  .5X     .5a
  .5~     .5~
  ---     ---
  if attack_code(a)

pattern Barrier37 own block_opponent
  &Xxx    &abx
  .55x    .cdx
  ..5x    ..5x
  ----    ----
  if countlib(a) > 3 || !is_legal(b, own) ||
     (countlib(a) >= 3 && (accuratelib(b, own, 8, 0) <= 2 || play_attack_defend2_n(own, 1, 3, c, d, b, b, c)))

pattern Barrier60a opp block_opponent opp_not_dead
  .&M
  ...
  .7.
  .7.
  ---

pattern Intrusion1a own cut value=30
  |~~x    |~~x
  |77X    |7bX
  |..&    |.ca
  +---    +---
  if safe_move(b, own)
  also countlib(a) > 2 || (countlib(a) == 2 && connect_and_cut_helper(a, c, b))

pattern Intrusion10 own cut value=30
  xxx~~   xxxfg
  ..XO~   ..dOe
  77.&~   7cabh
  -----   -----
  if play_attack_defend2_n(own, 1, 2, a, c, c, d)
  also !play_attack_defend_n(opp, 1, 1, a, b) && somewhere(own, 0, 4, e, f, g, h)

pattern Intrusion51b own cut opp_not_dead value=20 move=e
  ~O~     ~O~
  X&X     a&c
  7X7     dbe
  if play_break_through_n(own, 0, a, b, c) == WIN &&
     (!is_ko_point(a) || play_attack_defend2_n(own, 1, 1, d, b, c)) &&
     (!is_ko_point(c) || play_attack_defend2_n(own, 1, 1, e, b, a))

pattern Intrusion61 own cut value=20
  |..7~   |.a7~
  |.X..   |bec.
  |.&XX   |.&dX
  |.OO~   |.OO~
  if !play_connect_n(own, 1, 3, a, b, c, d, e)

pattern Nonterritory1b own joseki_minor
  &x.     &xb
  XoX     XaX
  do if (half_eye[a].type != 0 && safe_move(b, own) && !false_eye_territory[a]) influence_mark_non_territory(a, opp);

pattern Nonterritory7b opp joseki_minor
  .&M     a&M
  ..O     cbO
  ---     ---
  if safe_move(b, own) && play_attack_defend_n(own, 1, 3, b, c, a, b) && connect_and_cut_helper2(b, c, a, own)
  do influence_mark_non_territory(a, opp);

pattern Nonterritory42 own joseki_minor
  &X      bX
  .O      ac
  if !play_attack_defend2_n(opp, 0, 1, a, b, c) && !adjacent_to_defendable_stone_in_atari(b) &&
     !adjacent_to_defendable_stone_in_atari(c)
  do influence_mark_non_territory(a, own);

pattern Nonterritory52 own joseki_minor
  &~~     &~~
  .XO     cbd
  ~.~     ~a~
  if countlib(b) == 2 && !adjacent_to_stone_in_atari(b) && !play_attack_defend2_n(own, 1, 1, c, c, d)
  do influence_mark_non_territory(a, opp);
