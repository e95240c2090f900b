#!/usr/bin/env bash
# On a connection with a round trip of two seconds, a move in the last second of a period counts. A user who presses
# again before the answer has come buys only once.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"
source "$(dirname "$0")/purse.bash"

server --computers 0 --auto-join --main 1 --periods 1 --period 8
player anna
player bert
connection anna "delay 2000"
connection bert "delay 2000"
client anna <<END
$(enter "anna(18k)")
$(for i in 2 4 6; do late $i; done)
until text "(6 played)"
wait 1
taptext "Resign"
taptext "Yes"
until text "White wins by resignation"
quit
END
client bert <<END
$(enter "bert(16k)")
$(play 1 "${moves[0]}")
$(for i in 3 5; do late $i; done)
until text "White wins by resignation"
shot end.png
quit
END
meet

player mira
connection mira "delay 6000"
exchange='taptag '$coin_button'
until text "available"
taptag '$exchange_for_coins'
until text "Gold 1 → coins"
wait 0.5
tap 150 200
until notext "→ coins"'
client mira <<END
until text "mira(18k)" timeout 60
$exchange
$exchange
until text "Waiting for the server..."
wait 0.5
shot waiting.png
until notext "Waiting for the server..."
wait 1
$(purse)
quit
END
agree mira
[ "$(stored mira gold)" = 9 ] || fail "She has paid $((10 - $(stored mira gold))) times"
