#!/usr/bin/env bash
# A 9 dan buys a title and loses it to the house before a spectator. Then she challenges a holder herself.
source "$(dirname "$0")/flow.bash"

server --house 6 --pace 3600 --auto-join --no-offers

player mia
client mia <<'END'
until text "mia(18k)"
# a new server has games to be looked at
taptag 14
taptext "Top"
until text "Black: "
taptext "Black: "
shot professional.png
taptext "Replay"
until text " wins by "
taptext "Exit"
until text "Black: "
taptag 16
until text "defences"
expect notext "Challenge"
dump here
until text "lina"
until text "Challenger" timeout 60
wait 0.5
shot announced.png
taptag 5
until scene watch
until text "lina"
dump watching
until text "Black wins by resignation"
wait 0.5
taptext "OK"
wait 0.5
taptext "Exit"
until text "defences"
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
client lina <<'END'
until text "lina(18k)"
dump here
until text "lina(9d)"
taptag 16
until tag 401
shot vacant.png
taptag 401
wait 0.5
taptag 101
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
wait 0.5
taptext "OK"
until notext "Black wins by resignation"
wait 0.5
key back
until notext "You have lost your fame title"
wait 0.5
taptext "Exit"

until tag 400
taptag 400
until text "Free place"
wait 0.5
taptag 100
until text "You are in the queue"
until notext "You are in the queue"
taptag 400
until text "Leave Queue"
wait 0.5
shot queue.png
taptext "Leave Queue"
until text "Your reservation was cancelled"
wait 25
expect scene lobby
taptag 400
until text "Free place"
wait 0.5
taptag 100
until scene game timeout 60
until text "win, and the fame title is yours"
wait 0.5
tap 310 -427
until notext "win, and the fame title is yours"
tappoint 16 4
taptag 8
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
