#!/usr/bin/env bash
# A player gives her account a password and takes it to another device.
source "$(dirname "$0")/flow.bash"

server --house 0
client phone <<'END'
until text "New Account"
taptag 4
until text "Agree"
taptext "Agree"
until tag 10000
taptag 10000
type Anna
taptag 2
until text "is free"
taptag 3
until scene lobby
quit
END
finish

# The device does not remember that she has settled for this account.
sed -i /AccountSyncType/d "$folder/phone/home/settings.ini"
client phone <<'END'
until text "Keep This Account"
shot offer.png
taptag 7
until text "Keep"
wait 0.5
shot keep.png
taptext "Back"
wait 1
until text "Keep This Account"
taptag 5
until tag 20000
taptag 10000
type Anna
taptag 20000
type none
wait 0.5
shot login.png
taptag 5
until text "Account Password"
wait 0.5
taptag 10000
type fuseki12
shot password.png
taptext "OK"
until scene lobby
until text "Anna"
quit
END
finish

client tablet <<'END'
until text "New Account"
taptag 5
until tag 20000
taptag 10000
type Anna
taptag 20000
type wrong1
taptag 5
until text "password is wrong"
dump wrong
taptext "OK"
until text "New Account"
wait 1
taptag 5
until tag 20000
taptag 10000
type Anna
taptag 20000
type fuseki12
dump typed
taptag 5
until scene lobby
until text "Anna"
quit
END
finish

# Whoever knows the id can log in with it: it stands in the device's own settings and nowhere else.
id=$(sed -n 's/^signin_id=//p' "$folder/phone/home/java.ini")
! grep -rl --exclude={script,settings.ini,java.ini} -e fuseki12 -e "$id" "$folder" || fail "These files tell id or password"
