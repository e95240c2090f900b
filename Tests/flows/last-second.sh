#!/usr/bin/env bash
# A line fails for five seconds at the very end of the last period. The stone was placed before that was over, so it counts.
KESTRUNE_SPEED=${KESTRUNE_SPEED:-1}    # the shell has one second to break the line
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --house 0 --auto-join --main 1 --periods 1 --period 12
player anna
player bert
line anna "delay 200"
client anna <<END
$(enter "anna(18k)")
$(late 2)
$(late 4)
until text "(5 played)"
taptext "Resign"
taptext "Yes"
until text "White wins by resignation"
quit
END
client bert <<END
$(enter "bert(16k)")
$(plays white 1 5)
until text "White wins by resignation"
quit
END
meet
for move in 2 4; do
    reached anna soon-$move.txt
    line anna fail 5
done
