#!/usr/bin/env bash
# The lobby among hundreds of players. Nobody there moves, so its numbers stand still.
source "$(dirname "$0")/flow.bash"

server --computers 650 --pace 3600 --auto-join
player lina
client lina <<END
# lists of several pages: 678 users (the app shows a tenth more) and 325 rooms with the strongest players last
until text "All (745)"
expect text "Playing (715)"
taptag $watch_tab
until text "Spectators"
dump watch.txt
shot watch.png

# an opponent would be found after three seconds, but not for a user who turns to something else
taptag $match_tab
taptag $big_button
until text "Cancel"
taptag $watch_tab
wait 4
taptag $match_tab
taptag $big_button
until text "Cancel"
background
wait 1
foreground
wait 4
expect text "New Game"

dump poor
until text "do not have enough coins"
taptext "OK"
wait 1
expect text "New Game"

# the connection breaks
dump cut
until scene title
until scene lobby
until text "All (745)"
taptag $big_button
until scene game
quit
END
reached lina poor
name=$(control state | grep -o 'lina\S*')
control set "$name" coins 0
control send "$name" 1184 ffffffff00000000  # MSG_AUTO_MATCH_REGIST_REQ: too few coins
reached lina cut
control set "$name" coins 20
control drop "$name"
finish
grep -q 'Label .*"3[0-9][0-9]"' "$folder/lina/watch.txt" || fail "The rooms of the second page are missing"
