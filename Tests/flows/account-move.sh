#!/usr/bin/env bash
# A player gives her account a password and takes it to another device.
source "$(dirname "$0")/flow.bash"

server --computers 0
client phone <<END
until text "New Account"
taptag $new_account
until text "Agree"
taptext "Agree"
until tag $name_field
taptag $name_field
type Anna
taptag $check_name
until text "is free"
taptag $join
until scene lobby
quit
END
finish

# The device has forgotten that she keeps this account, so it asks again.
sed -i /AccountSyncType/d "$folder/phone/home/settings.ini"
client phone <<END
until text "Keep This Account"
shot offer.png
taptag $keep_account
until text "Keep"
wait 0.5
shot keep.png
taptext "Back"
wait 1
until text "Keep This Account"
taptag $other_account
until tag $password_field
taptag $name_field
type Anna
taptag $password_field
type none
wait 0.5
shot login.png
taptag $log_in
until text "Account Password"
wait 0.5
taptag $new_password_field
type fuseki12
shot password.png
taptext "OK"
until scene lobby
until text "Anna"
quit
END
finish

client tablet <<END
until text "New Account"
taptag $other_account
until tag $password_field
taptag $name_field
type Anna
taptag $password_field
type wrong1
taptag $log_in
until text "password is wrong"
dump wrong
taptext "OK"
until text "New Account"
wait 1
taptag $other_account
until tag $password_field
taptag $name_field
type Anna
taptag $password_field
type fuseki12
dump typed
taptag $log_in
until scene lobby
until text "Anna"
quit
END
finish

# Anybody who knows the id can log in with it, so it must be nowhere but in the device's own settings.
id=$(sed -n 's/^signin_id=//p' "$folder/phone/home/java.ini")
! grep -rl --exclude={script,settings.ini,java.ini} -e fuseki12 -e "$id" "$folder" || fail "These files tell id or password"
