#!/usr/bin/env bash
# A connection fails for five seconds at the very end of the last period. The stone was placed in time, so it counts.
# Then the connection fails as the opponent moves: the player's clock begins later, and the player still has the whole
# time.
KESTRUNE_SPEED=${KESTRUNE_SPEED:-1}    # the shell has one second to break the connection
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --computers 0 --auto-join --main 1 --periods 1 --period 12
player anna
player bert
connection anna "delay 200"
client anna <<END
$(enter "anna(18k)")
$(late 2)
$(late 4)
$(late 6)
until text "(7 played)"
taptext "Resign"
taptext "Yes"
until text "White wins by resignation"
quit
END
client bert <<END
$(enter "bert(16k)")
$(plays white 1 4)
until text "00:10"
dump moves
wait 1
$(play 5 "${moves[4]}")
$(play 7 "${moves[6]}")
until text "White wins by resignation"
quit
END
meet
for move in 2 4; do
    reached anna soon-$move.txt
    connection anna fail 5
done
reached bert moves
connection anna fail 8
