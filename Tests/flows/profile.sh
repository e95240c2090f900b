#!/usr/bin/env bash
# A player changes the profile, buys coins during a game, and takes the loss of that game back. All of it outlasts a
# restart.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/purse.bash"

open() { printf 'taptag %s\nuntil text "My Profile"\ntaptext "%s"\n' $my_info "$1"; }
ok() { printf 'until text "%s"\ntaptext "OK"\nuntil notext "%s"\n' "$1" "$1"; }

server --computers 2 --pace 1 --auto-join
player otto
client otto <<'END'
until text "otto(18k)"
dump known
until text "77"
quit
END
reached otto known
for value in "animal_avatar 0" "lucky_points 100" "gold 77"; do control set otto $value; done

client otto <<END
until text "Choose your animal."
taptext "Fox"
until text "the fox"
taptext "OK"
until text "Welcome!"
wait 0.5
taptag $close
until text "New to Go?"
wait 0.5
taptext "Cancel"
until notext "New to Go?"

$(open "Change Avatar")
until text "instead of the animal"
taptag $use_person
until text "Your own avatar is shown"
until notext "Your own avatar is shown"
$(open "Change Avatar")
until text "Edit Avatar"
taptext "Edit Avatar"
$(for cell in 29 27 28 26 30 25 25 27; do printf "until tag $avatar_page\ntaptag $cell\ntaptag $avatar_next\n"; done)
until tag $avatar_page
expect text "Free changes left: 1"
shot avatar.png
taptext "Confirm"
until text "Your avatar was changed"
until notext "Use this avatar?"

$(open Coupon)
until text "Redeem"
taptag $coupon_field
type STONESANDTEA
taptext "Redeem"
until text "Coins 10, Gold 2 received"
until notext "received"
taptext "Redeem"
until text "already used"
taptag $close
until notext "Redeem"

$(open Flag)
until text "Choose a Flag"
taptag $next_flag
taptag $change_flag
until notext "Choose a Flag"
taptext "Nickname"
until text "choose a new nickname"
taptag $change_nickname
until text "2 to 12"
taptag $nickname_field
type Ottokar
taptext "Check"
until notext "choose a new nickname"
until text "This nickname is free."
taptag $change_nickname
$(ok "nickname was changed")
taptext "Change Rank"
until text "up to 5 steps"
taptag $close
until notext "up to 5 steps"
taptag $stronger
taptag $stronger
taptag $change_rank
$(ok "rank was changed")
taptag $lucky_chance
until text "Lucky points: 100 / 100"
taptext "Yes"
until tag $message_popup
shot lucky.png
taptext "OK"
until notag $message_popup
wait 0.5
key back
until notext "My Profile"
expect text "Ottokar(16k)"

taptag $big_button
until scene game
until text "played)"
wait 3
tap -295 550
until text "Gold 59 available"
taptag $more_gold
shot exchange.png
taptag $exchange_for_coins
until text "Gold 2 → coins"
taptag $yes_exchange
until notext "→ coins"
taptext "Resign"
until text "Yes"
taptext "Yes"
until text "wins by resignation"
wait 0.5
taptext "OK"
until text "Lucky points"
taptext "OK"
until notext "Lucky points"
taptext "Exit"
until text "Take Back a Loss"
wait 0.5
taptag $second_payment
shot take-back.png
taptag $take_back
until text "Ottokar(16k) 0P 0W"
until notext "Take Back a Loss"
$(purse)
quit
END
agree otto Ottokar

server --computers 0 --auto-join
client otto <<END
until text "Ottokar(16k) 0P 0W"
$(purse)
taptag $my_info
wait 1
shot profile.png
quit
END
agree otto Ottokar
has=$(stored Ottokar gold animal_avatar avatar nation_flag lucky_points rank_points)
[[ $has == "55 106 21 2 3 1 5 0 0 2 4 "?" 0" ]] || fail "The server has $has"
