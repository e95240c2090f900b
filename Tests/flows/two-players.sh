#!/usr/bin/env bash
# Two on one device, by clicks from the lobby: two walls on 9 lines, the count, a correction by hand, the record, and a
# second game that goes on when the server has gone.
source "$(dirname "$0")/flow.bash"

# Black has the four columns on the left. The last stones stand in the other's territory: they are dead.
stones() {
    for y in {1..9}; do printf 'tappoint %s\ntaptag %s\n' "4 $y" 13 "5 $y" 15; done
    printf 'tappoint %s\ntaptag %s\n' "2 3" 13 "7 3" 15 "2 7" 13 "7 7" 15 "9 1" 13 "1 9" 15
}
start='until text "tom(18k)"
taptag 54
wait 0.5
taptext "Two Players"
wait 0.5'

server --auto-join
player tom
client tom <<END
$start
taptag 5
taptext "30 minutes"
shot setup.png
taptext "Start"
until scene together
until text "29:58"
$(stones)
wait 1
shot playing.png
taptag 21
expect text "White 10.5"
wait 2.5
shot counted.png

taptext "Mark Dead"
tappoint 5 5
shot marked.png
taptext "Count Again"
expect text "Black "
expect notext "White 10.5"
wait 2.5
shot corrected.png
taptext "Mark Again"
taptext "Count Again"
expect text "White 10.5"
dump counted.txt
taptext "Exit"
wait 0.5
taptext "Yes"
until scene lobby
until text "tom(18k)"
taptag 14
taptext "Saved"
expect text "Black: Two Players"
expect text "White won by 10.5 pts"
shot records.png
taptext "Two"
taptext "Replay"
until scene replay
expect text "White wins by 10.5"
dump replayed.txt
shot replayed.png
taptag 7
until text "White 10.5"
taptag 11
until scene lobby

$start
taptag 7
taptag 7
taptext "No clock"
taptext "Start"
until scene together
dump cut
wait 8
tappoint 5 5
taptag 15
taptext "Rematch"
wait 0.5
taptext "Yes"
until text "Save the game record?"
wait 0.5
taptext "No"
wait 1
expect text "No clock"
shot rematch.png
dump rematch.txt
quit
END
reached tom cut
stop_server
finish

# The record keeps the names that it was saved with; they are told in the language of today.
server
client tom --language jpn <<END
until text "tom(18"
taptag 14
taptext "保存"
until text "二人で対局"
shot japanese.png
quit
END
finish
board() { grep -o 'BoardView .*' "$folder/tom/$1.txt" | cut -d'"' -f2; }
[ "$(board counted)" = "$(board replayed)" ] || fail "The record shows another board"
[ "$(board rematch | tr -d ./)" = XX ] || fail "The rematch does not begin with its two stones"
