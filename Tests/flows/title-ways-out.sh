#!/usr/bin/env bash
# Whatever goes wrong on the way to an account, the title screen leaves a button to press.
KESTRUNE_SPEED=${KESTRUNE_SPEED:-20}
source "$(dirname "$0")/flow.bash"

log_in_as() {
    cat <<END
until text "Keep This Account"
wait 1
taptag $other_account
until tag $password_field
wait 0.5
taptag $name_field
type $1
taptag $password_field
type none
taptag $log_in
END
}

server --computers 0 --auto-join
player anna
sed -i /AccountSyncType/d "$folder/anna/home/settings.ini"
client anna <<END
$(log_in_as nobody)
until text "password is wrong"
wait 0.5
taptext "OK"
# Her own name, which has no password yet; she does not set one.
$(log_in_as anna)
until text "Account Password"
wait 1
tap 310 -285
until text "Keep This Account"
dump refused
until text "Too many wrong passwords"
wait 0.5
taptext "OK"
until text "Keep This Account"
dump searched
until text "No account was found"
wait 0.5
taptext "OK"
until tag $title_join
dump failed
until text "Login failed"
wait 0.5
taptext "OK"
wait 1
until text "Keep This Account"
quit
END
reached anna refused
control send anna 17 f5ffffff  # MSG_SYNC_REFUSED_NTF: not now
reached anna searched
control send anna 1209 00000000  # MSG_SYNC_REGISTERED_NTF: no
reached anna failed
control send anna 19 ffffffff  # MSG_SYNC_RES: failed
finish

# The game server accepts the connection and never answers the login.
server --computers 0 --auto-join --silent-after 2
player bert
client bert <<'END'
until text "Logging in"
until text "server is not answering" timeout 60
quit
END
