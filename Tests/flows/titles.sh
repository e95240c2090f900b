#!/usr/bin/env bash
# A 9 dan buys a title and loses it to a computer player before a spectator. Then she challenges a holder herself.
source "$(dirname "$0")/flow.bash"

server --computers 6 --pace 3600 --auto-join --no-offers

player mia
client mia <<END
until text "mia(18k)"
# a new server has games to be looked at
taptag $record_tab
taptext "Top"
until text "Black: "
taptext "Black: "
shot professional.png
taptext "Replay"
until text " wins by "
taptext "Exit"
until text "Black: "
taptag $rank_tab
until text "defence"
expect notext "Challenge"
dump here
until text "lina"
until text "Challenger" timeout 60
wait 0.5
shot announced.png
taptag $watch_title_match
until scene watch
until text "lina"
dump watching
until text "Black wins by resignation"
wait 0.5
taptext "OK"
wait 0.5
taptext "Exit"
until text "defence"
expect notext "lina"
shot titles.png
taptext "Win Rate"
shot win-rate.png
taptext "Stars"
shot stars.png
quit
END
reached mia here

player lina
echo GameReverseFlag=b:0 >>"$folder/lina/home/settings.ini"  # no offer to take her loss back
client lina <<END
until text "lina(18k)"
dump here
until text "lina(9d)"
taptag $rank_tab
until tag $second_title
shot vacant.png
taptag $second_title
wait 0.5
taptag $buy_second_title
until text "Yes"
wait 0.5
taptext "Yes"
until notext "Buy"
dump bought
until scene game timeout 60
until text "7171"
until text "your fame title is at stake"
wait 0.5
tap 310 -427
until notext "your fame title is at stake"
taptext "Resign"
until text "Yes"
wait 0.5
taptext "Yes"
until text "You have lost your fame title"
until text "Black wins by resignation"
$(close_two)
until notext "Black wins by resignation"
until notext "You have lost your fame title"
wait 0.5
taptext "Exit"

until tag $first_title
taptag $first_title
until text "Free place"
wait 0.5
taptag $join_queue
until text "You are in the queue"
until notext "You are in the queue"
taptag $first_title
until text "Leave Queue"
wait 0.5
shot queue.png
taptext "Leave Queue"
until text "Your reservation was cancelled"
wait 25
expect scene lobby
taptag $first_title
until text "Free place"
wait 0.5
taptag $join_queue
until scene game timeout 60
until text "win, and the fame title is yours"
wait 0.5
tap 310 -427
until notext "win, and the fame title is yours"
tappoint 16 4
taptag $place
until text "(1 played)"
shot match.png
quit
END
reached lina here
control set lina stars 100
control set lina rank 109
reached lina bought
control challenge 2
reached mia watching
control set lina counting_coins 7171
