# Walls (see walls.pat) that hold only if the push or the cut fails
db barrierspat

# --- of the other side, in the open

pattern Barrier3 opp block_opponent
  .5.   .b.
  &5X   cad
  if play_break_through_n(own, 2, a, b, c, b, d) != WIN

pattern Barrier11 own block_opponent
  &X   &c
  X5   ba
  if !safe_move(a, own) || play_attack_defend2_n(own, 0, 1, a, b, c)

# The knight's move cannot be cut.
pattern Barrier36 opp block_opponent
  ~o~   ~d~
  &.o   &ae
  55X   cbX
  if somewhere(own, 0, 2, d, e) && play_attack_defend_n(own, 1, 3, a, b, c, c)

pattern Barrier38 opp block_opponent
  &O~   &O~
  55X   5aX
  if !safe_move(a, own)

pattern Barrier39 opp block_opponent
  X5.   Xbc
  &5X   &aX
  if play_attack_defend_n(own, 1, 3, a, b, c, c)

pattern Barrier40 opp block_opponent
  &.x   &.x
  .5.   .a.
  x.X   x.X
  if play_attack_defend_n(own, 1, 1, a, a)

pattern Barrier41a opp block_opponent
  ~OO~   ~OO~
  &55X   a55b
  ~.x~   ~.x~
  if !play_connect_n(own, 0, 0, a, b)

pattern Barrier41b opp block_opponent
  &55O   a55O
  O55X   O55b
  if !play_connect_n(own, 0, 0, a, b)

# --- at the edge

pattern Barrier6b own block_opponent
  &X   aX
  5.   5.
  --   --
  if !defence_code(a)

pattern Barrier37 own block_opponent
  &Xxx   &abx
  .55x   .cdx
  ..5x   ..5x
  ----   ----
  if countlib(a) > 3 || !is_legal(b, own) || (countlib(a) >= 3 && (accuratelib(b, own, 8, 0) <= 2 ||
     play_attack_defend2_n(own, 1, 3, c, d, b, b, c)))

# The hane can be blocked.
pattern Barrier42 opp block_opponent
  O&x   O&x
  .55   .ab
  ---   ---
  if !play_attack_defend_n(own, 1, 2, a, b, b)

pattern Barrier43 opp block_opponent
  ~&5   ~&c
  O.5   Oab
  ..5   ..5
  ---   ---
  if play_attack_defend_n(own, 1, 3, a, b, c, c)

pattern Barrier44 opp block_opponent
  ~&x   ~&x
  O.5   Oab
  ---   ---
  if !safe_move(a, own) || !play_attack_defend_n(own, 1, 2, a, b, b)

pattern Barrier45 opp block_opponent
  ~&.   ~c.
  O.5   Oab
  ..5   ..5
  ..5   ..5
  ---   ---
  if play_attack_defend2_n(own, 0, 2, a, b, b, c)

pattern Barrier46 opp block_opponent
  O&O   O&O
  .5.   .a.
  .5.   .5.
  ---   ---
  if play_attack_defend_n(own, 1, 1, a, a)

# In the corner the hane is lost.
pattern Barrier47 opp block_opponent
  |.&O   |.&O
  |55.   |5a.
  +---   +---
  if play_attack_defend_n(own, 1, 1, a, a)

# --- of the side to move, in the open

pattern Barrier48 own block_own
  &X~   &X~
  55O   baO
  if play_attack_defend_n(own, 1, 2, a, b, b)

pattern Barrier49 own block_own
  &X~   bX~
  75O   7aO
  if play_attack_defend2_n(own, 0, 1, a, a, b)

pattern Barrier50 own block_own
  &5X   caX
  X5O   Xbd
  if play_attack_defend2_n(own, 0, 2, a, b, c, d)

pattern Barrier51 own block_own
  &X~   &X~
  55.   ba.
  o.O   o.O
  if play_attack_defend_n(own, 1, 2, a, b, b)

pattern Barrier52 own block_own
  ~XX~   ~XX~
  &55O   a55b
  ~.X~   ~.X~
  if play_connect_n(own, 1, 0, a, b)

# --- at the edge

pattern Barrier34b opp block_own
  &OO   &OO
  .5X   .5a
  .5~   .5~
  ---   ---
  if attack_code(a)

# The hane cannot be cut.
pattern Barrier53 own block_own
  &5   &b
  X5   Xa
  .5   .5
  --   --
  if play_attack_defend_n(own, 1, 2, a, b, b)

pattern Barrier54 opp block_own
  Oo   Oo
  &5   &a
  --   --
  if !play_attack_defend_n(own, 1, 1, a, a)

pattern Barrier55 opp block_own
  O5   cb
  &5   &a
  .5   .5
  .5   .5
  --   --
  if play_attack_defend2_n(own, 0, 2, a, b, a, c)

pattern Barrier56 opp block_own
  O5oo   O5ab
  .&5o   .&co
  ..5o   ..5o
  ----   ----
  if somewhere(own, 0, 2, a, b) && safe_move(c, own)

pattern Barrier56b opp block_own
  O5o   c5o
  &.5   &ba
  ..5   ..5
  ---   ---
  if play_attack_defend2_n(own, 0, 2, a, b, a, c)

pattern Barrier57 opp block_own
  O&   O&
  O5   ba
  .5   .c
  --   --
  if play_attack_defend2_n(own, 0, 2, a, c, a, b)

pattern Barrier58 opp block_own
  O5   O5
  &5   a5
  55   55
  --   --
  if attack_code(a)

# --- where the opponent is short of liberties: the wall holds even if the stones that have taken them are lost

pattern Barrier59 opp block_own no_safety_check
  O&5   Oa5
  if countlib(a) == 1 && attack_code(a)

pattern Barrier61 opp block_own no_safety_check
  O&   Oa
  ~5   ~5
  if countlib(a) == 1 && attack_code(a)

pattern Barrier62 opp block_own no_safety_check
  &O   &O
  5X   aX
  O~   O~
  if !safe_move(a, opp)

pattern Barrier63 opp block_own no_safety_check
  ~&~   ~&~
  O5O   OaO
  ~O~   ~O~
  if accuratelib(a, opp, 8, 0) <= 1

pattern Barrier64 opp block_own no_safety_check
  O~   O~
  &5   &a
  --   --
  if !safe_move(a, opp)

pattern Barrier65 opp block_own no_safety_check
  O&O   O&O
  .5.   .a.
  ---   ---
  if play_attack_defend_n(opp, 1, 1, a, a)

pattern Barrier66 opp block_own no_safety_check
  ~O   ~O
  &5   &a
  --   --
  if play_attack_defend_n(opp, 1, 1, a, a)

pattern Barrier67 opp block_own no_safety_check
  O&5   Oab
  ---   ---
  if !play_attack_defend_n(own, 0, 1, b, a)
