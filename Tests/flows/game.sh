#!/usr/bin/env bash
# Two players meet in the lobby and play a game to its counted end, then another one that is given up, and go back.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --computers 0 --auto-join --main 10 --periods 3 --period 60

leave_game() {
    cat <<END
wait 0.5
taptext "OK"
until text "Lucky points"
taptext "OK"
until notext "Lucky points"
taptext "Exit"
until scene lobby
END
}

# The weaker player is black and has two stones.
player anna
client anna <<END
$(enter "anna(18k)")
$(plays black 1 19)
# the ko cannot be taken back at once
tappoint 11 10
expect notag $preview
$(plays black 20 40)
until text "(41 played)"
# she thinks too long
until text "2x" timeout 90
shot overtime.png
$(plays black 42 88)
until text "bert passed"
$(play 89 "2 4")
$(play 91 "2 5")
$(play 93 "2 6")
until text "(94 played)"
tappoint 2 9
# nothing is left to play for
taptag $place
until text "Black wins by 15.0 points"
wait 2
shot result.png
dump result.txt
until text "77"
taptext "Rematch"
until text "(1 played)"
taptext "Resign"
until text "bad manners"
taptext "Yes"
until text "White wins by resignation"
$(leave_game)
until text "anna(18k)"
quit
END

player bert
client bert <<END
$(enter "bert(16k)")
$(plays white 1 16)
tappoint 10 10
expect notag $preview
$(plays white 17 88)
taptext "Pass"
$(play 90 "18 4")
$(play 92 "18 5")
$(play 94 "18 6")
until text "Black wins by 15.0 points"
wait 2
shot result.png
dump result.txt
until text "77"
taptext "Rematch"
until text "(0 played)"
$(plays white 1 1)
until text "White wins by resignation"
shot resigned.png
$(leave_game)
quit
END
meet

# Both have seen every position as the server has it, and the same clocks.
reached anna result.txt
reached bert result.txt
control positions 1 >"$folder/positions"
for name in anna bert; do
    grep '^board' "$folder/$name/home/events.log" | cut -d' ' -f2- | uniq | diff - "$folder/positions"
    control set $name counting_coins 77
done
finish
diff <(grep '^clocks' "$folder/anna/home/events.log") <(grep '^clocks' "$folder/bert/home/events.log")

# Each keeps both games.
for name in anna bert; do
    sizes=$(stat -c %s "$folder/$name"/home/Recode_"$name"_0*.sav | sort -n | tr '\n' ' ')
    [ "$sizes" = "$((629 + 4)) $((629 + 4 * 94)) " ] || fail "$name has records of $sizes bytes"
done
