#!/usr/bin/env bash
# Two people become friends, haggle over a game and play it, pass its record on, and fall out again.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/moves.bash"

server --computers 0 --auto-join --no-offers

# The lines that press a button of a popup, once it is open, and wait until the popup has gone
press() { printf 'until text "%s"\nwait 0.5\ntaptext "%s"\nwait 0.5\n' "$1" "$2"; }

player bert
client bert <<END
until text "bert(18k)"
taptag $friend_tab
until text "You have no friends yet"
dump here
$(press "anna wants to be your friend" "Add Friend")
until text "anna(18k)"
until text "Game Settings"
wait 0.5
taptag $next_time
shot counter.png
taptext "Propose"
until text "Waiting for your friend"
until scene game
$(play 2 "4 4")
until text "(3 played)"
taptext "Resign"
$(press "Yes" "Yes")
$(press "Black wins by resignation" "OK")
until text "71"
taptext "Exit"
until text "anna(18k)"

# her record of the game
until text "has sent you a game"
wait 0.5
shot sent.png
taptag $close
wait 0.5
until text "72"
taptag $record_tab
taptext "Saved"
until text "Black won by resignation"
taptext "Black: anna"
shot received.png
taptext "Replay"
until text "anna VS bert"
dump replay.txt
$(press "Game Settings" "Cancel")
taptext "Exit"
until text "Black: anna"
taptag $friend_tab
until text "You have no friends yet"
dump blocked

until text "73"
taptag $big_button
wait 0.5
tap 0 -35
type anna
taptag $add_friend
$(press "anna will get a friend request" "Confirm")
$(press "This player has blocked you" "OK")
dump refused
$(press "anna wants to be your friend" "Add Friend")
until text "anna(18k)"
until text "You have no friends yet"
quit
END
reached bert here

ask_for_game() {
    cat <<END
until tag $play_friend
taptag $play_friend
until text "Game Settings"
wait 0.5
${1:-}
taptag $invite
END
}
name_bert() { printf "taptag $big_button\nwait 0.5\ntap 0 -35\ntype bert\n"; }

player anna
client anna <<END
until text "anna(18k)"
taptag $friend_tab
until text "You have no friends yet"
taptag $big_button
wait 0.5
taptext "Find a Player"
wait 0.5
tap -100 -223
type be
taptag $search
until text "bert"
taptext "bert"
shot search.png
taptext "OK"
wait 0.5
taptag $add_friend
$(press "bert will get a friend request" "Confirm")
$(press "The friend request was sent" "OK")
until text "Online"
shot friends.png

# she takes black; the other player wants more time
$(ask_for_game "taptag $next_invited_color")
until text "Waiting for your friend"
until text "30 min"
until notext "Waiting for your friend"
wait 0.5
taptext "Start"
until scene game
$(play 1 "16 4")
$(play 3 "16 16")
$(press "Black wins by resignation" "OK")
taptext "Exit"
until scene lobby

# the other player still looks at the board
$(ask_for_game)
$(press "Your friend is busy" "OK")
dump busy

taptag $record_tab
until text "Black (you) won"
taptag $bookmark
$(press "Bookmark this game" "Save")
shot records.png
taptext "Replay"
until scene replay
taptag $send_record
$(press "bert" "bert")
taptext "OK"
wait 1
taptext "Exit"
until text "vs bert"
taptext "Marked"
taptext "White: bert"
taptext "Replay"
until text "anna VS bert"
dump replay.txt
taptext "Exit"
until text "White: bert"

# a request reaches the user on the replay screen
until text "71"
taptag $friend_tab
$(ask_for_game)
$(press "The invitation has ended" "OK")

$(name_bert)
taptag $block
$(press "bert will be blocked" "Confirm")
$(press "The player was blocked" "OK")
expect text "You have no friends yet"
taptag $blocked_list
until text "72"
taptext "bert"
shot blocked.png
taptag $delete_button
until text "Unblock bert?"
wait 0.5
taptag $yes_unblock
until text "You have blocked nobody"
wait 0.5

$(name_bert)
taptag $add_friend
$(press "bert will get a friend request" "Confirm")
$(press "The friend request was sent" "OK")
taptag $friend_list
until text "bert(18k)"
taptext "bert(18k)"
taptag $delete_button
until text "Remove bert from your friends?"
wait 0.5
taptag $yes_remove_friend
until text "You have no friends yet"
quit
END

reached anna busy
control set bert counting_coins 71
reached anna replay.txt
control set bert gold 72
reached bert replay.txt
control set anna gold 71
reached bert blocked
control set bert gold 73
reached bert refused
control set anna gold 72
finish

# The bookmark and the received record show the board that they have played.
for name in anna bert; do
    grep BoardView "$folder/$name/replay.txt" | grep -o '"[.XO/]*"' | tr -d './"\n' | grep -qx OXX ||
        fail "The replay of $name shows another board"
done
