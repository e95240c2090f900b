#!/usr/bin/env bash
# A new player's first visit, by clicks alone: name, animal, welcome, help, rank test, lobby. Another one declines it all
# and is in a rated game within a minute. The second visit brings the notice and the daily offer.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/purse.bash"

# Closed popups take a moment to go. Then the dump shows what is open.
alone() { printf 'until text "%s"\nwait 0.6\nshot %s.png\ndump %s.alone\n' "$1" "$2" "$2"; }
arrive() {
    cat <<END
until text "New Account"
taptag $new_account
until tag $privacy_page
wait 1
taptag $agree_to_terms
until tag $name_field
taptag $name_field
type $1
taptag $check_name
wait 1
taptag $join
$(alone "Choose your animal." animal)
taptext "Fox"
until text "the fox"
taptext "OK"
$(alone "New to it?" welcome)
END
}

server --computers 2 --top-games 0
client anna <<END
$(arrive Anna)
taptag $welcome_help
$(alone "Finding a Game" help)
$(for _ in {1..8}; do printf "taptag $next_page\nwait 0.2\n"; done)
until text "Rank Changes"
taptag $close
$(alone "New to Go?" uncertified)
taptag $take_rank_test
$(alone "Start Rank Test" test)
taptext "Start Rank Test"
until scene computer
until played 2 timeout 120
taptext "Resign"
wait 0.6
tap -150 190
until text "Play again?"
wait 0.6
taptext "No"
until text "Save the game record?"
wait 0.6
taptext "No"
until notext "Save the game record?"
taptext "Exit"
until scene lobby
until text "Anna(18k)"
wait 2
dump lobby.txt
quit
END
client ben <<END
$(arrive Ben)
taptag $close
$(alone "New to Go?" uncertified)
taptext "Cancel"
until notext "New to Go?"
taptag $big_button
until scene game timeout 15
quit
END
finish

client anna <<END
$(alone "Enjoy your games" notice)
taptag $close
$(alone "Today's gift is here!" gift)
taptag $watch_daily
until text "23"
$(purse)
quit
END
agree anna Anna
[ "$(stored Anna coins animal_avatar rank_test_due)" = "23 6 1" ] || fail "She has $(stored Anna coins animal_avatar rank_test_due)"

# A popup is the only thing that dims the screen.
popups() { grep -c 'ColorLayer tag 9999' "$1" || true; }
for dump in "$folder"/*/*.alone; do [ "$(popups "$dump")" = 1 ] || fail "$dump has $(popups "$dump") popups"; done
[ "$(popups "$folder/anna/lobby.txt")" = 0 ] || fail "The first visit goes on after the rank test"
