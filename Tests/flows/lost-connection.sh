#!/usr/bin/env bash
# A player's connection breaks during a game. The app finds the way back to the board, first by itself, then after it
# was started again.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --computers 0 --auto-join --main 600 --periods 3 --period 30

player anna
client anna <<END
$(enter "anna(18k)")
$(plays black 1 21)
dump before.txt
until scene title
until scene lobby
until scene game
until text "(21 played)"
wait 1
shot back.png
dump back.txt
$(plays black 22 24)
dump gone.txt
wait 600
END

player bert
client bert <<END
$(enter "bert(16k)")
$(plays white 1 21)
until text "Waiting time"
wait 2
shot waiting.png
dump waiting.txt
expect text "anna"
until notext "Waiting time"
$(plays white 22 25)
until text "Waiting time"
until notext "Waiting time"
$(plays white 26 27)
shot end.png
until text "White wins by resignation"
quit
END
meet

reached anna before.txt
control drop anna
reached anna gone.txt
until control state | grep -q 'moves 25'; do sleep 0.05; done
crash anna
client anna <<END
until scene game
until text "(25 played)"
expect text "2 stones"
shot again.png
$(plays black 26 27)
taptext "Resign"
taptext "Yes"
until text "White wins by resignation"
quit
END
finish

# The board came back as it was.
board() { grep -o 'BoardView.*' "$folder/anna/$1"; }
[ "$(board before.txt)" = "$(board back.txt)" ] || fail "another board came back"
