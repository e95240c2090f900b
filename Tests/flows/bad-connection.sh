#!/usr/bin/env bash
# A player's connection fails during a game in every way, mostly without being closed. The opponent is told, the app
# finds the way back to the board by itself, and it never speaks of another device. On a slow connection a move in the
# last second counts, and a purchase is made only once.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --computers 0 --auto-join --main 600 --periods 3 --period 30
player anna
player bert

for trouble in "die" "die up" "die down" "cut up" "cut down" "off"; do
    connection anna "delay 300"
    client anna <<END
$(enter "anna(18k)")
$(plays black 1 5)
dump before.txt
until scene title
until text "(5 played)"
dump back.txt
$(plays black 6 11)
taptext "Resign"
taptext "Yes"
until text "White wins by resignation"
quit
END
    client bert <<END
$(enter "bert(16k)")
$(plays white 1 5)
dump before.txt
until text "Waiting time"
dump told.txt
until notext "Waiting time"
$(plays white 6 11)
until text "White wins by resignation"
quit
END
    rm -f "$folder"/*/*.txt
    meet
    reached anna before.txt
    reached bert before.txt
    connection anna "$trouble"
    failed=$(seconds)
    reached bert told.txt
    told=$(($(seconds) - failed))
    [ "$trouble" != off ] || connection anna on
    good=$([ "$trouble" = off ] && seconds || echo "$failed")
    reached anna back.txt
    back=$(($(seconds) - good))
    echo "$trouble: her opponent is told after $told s, she is back after $back s"
    finish
    [ $told -le 30 ] && [ $back -le 45 ] || fail "That is late, even where every step of this script takes seconds"
done
