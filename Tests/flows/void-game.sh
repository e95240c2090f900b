#!/usr/bin/env bash
# The server stops during a game against a computer player. After the next login the coin is back, and a notice says
# why.
source "$(dirname "$0")/flow.bash"

server --computers 2 --auto-join
player lina
client lina <<END
until text "20/20"
taptag $big_button
until scene game
until text "(0 played)"
wait 3
quit
END
finish lina

server --computers 2 --auto-join
client lina <<'END'
until text "your coin is back"
wait 1
shot notice.png
until text "20/20"
quit
END
