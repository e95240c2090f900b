#!/usr/bin/env bash
# A spectator watches a game and books a match, loses the connection and with it the booking, comes back to the game,
# studies it while it goes on, saves it, and goes back to the lobby.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --computers 0 --auto-join --main 600 --periods 3 --period 30

leave_game() {
    cat <<END
until text "73"
taptext "OK"
until text "Lucky points"
taptext "OK"
until notext "Lucky points"
taptext "Exit"
until scene lobby
quit
END
}

# They wait for the spectator before the ko, and after it.
player anna
client anna <<END
$(enter "anna(18k)")
$(plays black 1 14)
until text "71"
$(plays black 15 22)
until text "72"
taptext "Resign"
until text "Yes"
taptext "Yes"
until text "White wins by resignation"
$(leave_game)
END

player bert
client bert <<END
$(enter "bert(16k)")
$(plays white 1 14)
until text "71"
$(plays white 15 22)
until text "White wins by resignation"
$(leave_game)
END
meet
until control state | grep -q "moves 14"; do sleep 0.05; done

player cara
client cara <<END
until text "cara(18k)"
taptag $watch_tab
taptext "My Level"
until text "anna"
taptext "anna"
taptag $big_button
until scene watch
until text "(14 played)"
expect text "30s"
taptext "Play"
until text "Yes"
wait 0.5
taptext "Yes"
until notext "Yes"
expect text "Cancel"
dump watching
until scene title
until scene watch
until text "Your match booking has ended"
wait 0.5
shot live.png
taptag $close
wait 0.5
expect text "(14 played)"
taptext "Study"
wait 1
taptag $study_back
taptag $study_back
taptag $study_back
tappoint 3 3
wait 1
shot study.png
until text "(22 played)"
taptext "Return"
wait 1
shot back.png
dump back.txt
until text "White wins by resignation"
wait 0.5
shot result.png
expect text "20/20"
taptext "Save"
wait 1
taptext "Exit"
until scene lobby
until text "My Level"
shot lobby.png
quit
END

reached cara watching
control drop cara
reached cara study.png
for name in anna bert; do control set $name counting_coins 71; done
reached cara back.txt
control positions 1 >"$folder/positions"
control set anna counting_coins 72

# While she studied, a stone was taken in the ko. Back at the live game she sees what the server has after 22 moves.
read -r _ _ black white board < <(tail -n 1 "$folder/positions")
for seen in "BoardView .*\"$board\"" "Label .* at -104 368 \"$black\"" "Label .* at 104 368 \"$white\""; do
    grep -q "$seen" "$folder/cara/back.txt" || fail "The spectator does not see $seen"
done
reached cara lobby.png
for name in anna bert; do control set $name counting_coins 73; done
finish

# She has seen every position from the one she came to, and the clocks as the players did.
tail -n +15 "$folder/positions" | diff <(grep '^board' "$folder/cara/home/events.log" | cut -d' ' -f2- | uniq) -
diff <(grep '^clocks' "$folder/anna/home/events.log" | tail -n 8) <(grep '^clocks' "$folder/cara/home/events.log" | tail -n 8)
[ "$(stat -c %s "$folder/cara/home/Recode_cara_f_0000000000.sav")" = $((629 + 4 * 22)) ] || fail "The game was not kept"

# Later a player walks through the game: from its end to its start, a move on, by the slider, and by itself to the end.
client anna <<END
until text "anna(18k)"
taptag $record_tab
taptext "vs bert"
taptext "Replay"
until scene replay
dump 22.txt
taptag $replay_to_start
dump 0.txt
taptag $replay_forward
wait 1
dump 1.txt
drag -300 235 10 235
wait 1
shot slider.png
dump 11.txt
taptag $replay_auto
until text "Stop"
until text "Auto"
dump end.txt
taptext "Exit"
until text "anna(18k)"
quit
END
finish
for move in 0 1 11 22; do
    board=$(grep "^$move " "$folder/positions" | cut -d' ' -f5)
    grep -q "BoardView .*\"$board\"" "$folder/anna/$move.txt" || fail "The replay shows another board after $move moves"
done
diff <(grep BoardView "$folder/anna/22.txt") <(grep BoardView "$folder/anna/end.txt")
