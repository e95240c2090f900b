# The last points in a corner (see edge.pat)
db endpat

pattern EE401 opp own_not_dead opp_not_dead territory
  |.O&
  |M..
  +---

pattern EE402 opp own_not_dead opp_not_dead territory
  |.&O
  |M..
  +---

pattern EE406 opp own_not_dead opp_not_dead territory
  |&O
  |M.
  |..
  +--

pattern EE411 opp own_not_dead opp_not_dead territory min_territorial_value=1
  |&OO
  |M..
  +---

pattern EE412 opp own_not_dead opp_not_dead territory min_territorial_value=0.1
  |&O
  |.M
  +--

pattern EE413 opp own_not_dead opp_not_dead territory min_territorial_value=0.1
  |O&
  |.M
  +--

pattern EE414 opp own_not_dead opp_not_dead min_territorial_value=0.1
  |O&
  |MO
  +--

pattern EE801 opp own_not_dead opp_not_dead territory min_territorial_value=2
  |.&O
  |M.O
  |...
  +---

pattern EE805 opp own_not_dead opp_not_dead territory min_territorial_value=1
  |..O
  |.M&
  |...
  +---

pattern EE403 opp own_not_dead opp_not_dead territory min_territorial_value=1 reverse_followup_value=2
  |.O&   |.O&
  |.M.   |aM.
  +---   +---
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern EE404 opp own_not_dead opp_not_dead territory min_territorial_value=0.5
  |O&   |O&
  |.M   |aM
  +--   +--
  if is_marginal_eye_space(M) && is_proper_eye_space(a)

pattern EE404b opp own_not_dead opp_not_dead no_safety_check territory min_territorial_value=0.5
  |&O   |&O
  |.M   |aM
  +--   +--
  if is_marginal_eye_space(M) && is_proper_eye_space(a) && !play_attack_defend_n(own, 1, 1, M, M)

pattern EE405 opp opp_not_dead min_territorial_value=0.6
  |O&   |O&
  |MO   |Ma
  +--   +--
  if dragon[a].status != DEAD

pattern EE407 opp own_not_dead no_safety_check min_move_value=0.5
  |&O   |&O
  |MX   |Ma
  +--   +--
  if dragon[a].status != DEAD && play_attack_defend_n(own, 1, 1, M, a)

pattern EE408 opp own_not_dead opp_not_dead no_safety_check territory min_move_value=1.5
  |.&O   |.aO
  |MXO   |MXO
  +---   +---
  if !play_attack_defend_n(own, 0, 1, M, a)

pattern EE409 own own_not_dead no_safety_check min_territorial_value=0.5
  |&X~   |&a~
  |XMX   |XMX
  +---   +---
  if dragon[a].status != DEAD

pattern EE416 own own_not_dead opp_not_dead territory
  |.&O~   |.aO~
  |..MX   |..MX
  +----   +----
  if play_attack_defend_n(opp, 1, 1, M, a) && !play_attack_defend_n(own, 1, 1, M, a)
  do add_reverse_followup_value(M, 2 * worm[a].effective_size);

pattern EE806 own own_not_dead opp_not_dead territory min_territorial_value=3
  |.&~~   |a&~~
  |.OX.   |.OX.
  |.MX.   |.MXb
  |....   |....
  +----   +----
  if moyo(own, b) == opp && moyo(own, a) == own
