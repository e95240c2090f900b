#!/usr/bin/env bash
# Two on one device, by clicks from the lobby: two walls on 9 lines, the count, a correction by hand, the record, and a
# second game that goes on when the server has gone.
source "$(dirname "$0")/flow.bash"

# Black has the four columns on the left. In the end each player puts stones into the other's territory, where they die.
stones() {
    for y in {1..9}; do printf 'tappoint %s\ntaptag %s\n' "4 $y" $black_place "5 $y" $white_place; done
    printf 'tappoint %s\ntaptag %s\n' "2 3" $black_place "7 3" $white_place "2 7" $black_place \
        "7 7" $white_place "9 1" $black_place "1 9" $white_place
}
start='until text "tom(18k)"
taptag '$single_play'
wait 0.5
taptext "Two Players"
wait 0.5'

server --auto-join
player tom
client tom <<END
$start
taptag $next_lines
taptext "30 minutes"
shot setup.png
taptext "Start"
until scene together
until text "29:58"
$(stones)
wait 1
shot playing.png
taptag $count_button
expect text "White wins by 10.5 points"
wait 2.5
shot counted.png

taptext "Mark Dead"
tappoint 5 5
shot marked.png
taptext "Count Again"
expect text "Black "
expect notext "White wins by 10.5 points"
wait 2.5
shot corrected.png
taptext "Mark Again"
taptext "Count Again"
expect text "White wins by 10.5 points"
dump counted.txt
taptext "Exit"
wait 0.5
taptext "Yes"
until scene lobby
until text "tom(18k)"
taptag $record_tab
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
taptag $replay_estimate
until text "White wins by 10.5 points"
taptag $replay_exit
until scene lobby

$start
taptag $next_handicap_for_two
taptag $next_handicap_for_two
taptext "No clock"
taptext "Start"
until scene together
dump cut
wait 8
tappoint 5 5
taptag $white_place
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

# The record keeps the names that it was saved with, but shows them in the language that is set now.
server
client tom --language jpn <<END
until text "tom(18"
taptag $record_tab
taptext "保存"
until text "二人で対局"
shot japanese.png
quit
END
finish
board() { grep -o 'BoardView .*' "$folder/tom/$1.txt" | cut -d'"' -f2; }
[ "$(board counted)" = "$(board replayed)" ] || fail "The record shows another board"
[ "$(board rematch | tr -d ./)" = XX ] || fail "The rematch does not begin with its two stones"
