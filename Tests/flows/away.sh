#!/usr/bin/env bash
# A player who switches to another app stays online for three minutes. If it takes longer, the app logs in again when
# the player comes back.
KESTRUNE_SPEED=${KESTRUNE_SPEED:-25}
source "$(dirname "$0")/flow.bash"

server --computers 0 --auto-join
player anna
client anna <<'END'
until scene lobby
background
wait 150
foreground
wait 5
expect scene lobby
background
dump away
until file gone timeout 200
foreground
until scene title timeout 2
until scene lobby
quit
END
reached anna away
until [ "$(control state)" = "0 users, 0 rooms" ]; do sleep 0.1; done
touch "$folder/anna/gone"
