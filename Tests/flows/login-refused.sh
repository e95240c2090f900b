#!/usr/bin/env bash
# Every way in which a login fails, and what the player reads then
KESTRUNE_SPEED=${KESTRUNE_SPEED:-20}  # some of it takes a minute
source "$(dirname "$0")/flow.bash"

reads() {  # CLIENT TEXT
    client "$1" <<END
until text "$2" timeout 90
wait 0.5
shot shot.png
quit
END
}

# Failures at the login server
server --computers 0 --version 1003
reads newer-server "new version is available"
finish
server --computers 0 --version 1001
reads older-server "server is being updated"
finish
server --computers 0 --refuse
reads refused "server cannot be reached"
finish
server --computers 0 --delay 100000
reads silence "server is not answering"
finish
stop_server
reads nobody "server is not answering"
finish

# Failures at the game server
server --computers 0
while read -r code text; do
    control refuse "$code" 1501
    reads "code-$code" "$text"
    finish
done <<'END' >"$folder/control.log"
1 account does not exist
2 details are not valid
3 Time left: 1 d, 1 h, 1 min
4 server is full
5 down for maintenance
6 Connecting again
7 device is blocked
8 cannot open your account
10 New Account
14 on another device
101 new version is available
END
