#!/usr/bin/env bash
# Midnight in the lobby. The player gets what a login in the morning would have brought: the notice, the gift and the
# coins.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/purse.bash"

server --computers 0 --auto-join
player mia
client mia <<END
until text "mia(18k)"
wait 3
expect notext "Enjoy your games"
dump evening
until text "Enjoy your games" timeout 60
wait 0.5
shot notice.png
key back
until text "Today's gift"
wait 0.5
shot gift.png
key back
wait 1
$(purse)
quit
END
reached mia evening
control set mia coins 3 >/dev/null
control date 24 >/dev/null
agree mia
[ "$(stored mia coins join_days)" = "20 2" ] || fail "She has $(stored mia coins join_days)"
