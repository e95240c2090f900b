#!/usr/bin/env bash
# One account on two devices. The device that asked for it last gets it, although its connection has become slow and the
# other app reconnects first.
source "$(dirname "$0")/flow.bash"

server --computers 0 --auto-join
for device in old new; do
    player $device
    echo "signin_id=the-same-player" >"$folder/$device/home/java.ini"
done

client old <<'END'
until scene lobby
dump there
until text "on another device" timeout 60
taptext "Cancel"
wait 20
END
reached old there
connection new "delay 100"
client new <<'END'
until text "on another device"
taptext "Continue"
until text "Ending the other session"
dump asks
until scene lobby timeout 60
wait 20
expect scene lobby
quit
END
reached new asks
connection new "delay 4000"
