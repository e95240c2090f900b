#!/usr/bin/env bash
# Against the computer, by clicks from the lobby: a game that is left half-way, continued until the window is closed,
# played to its count after another start, saved and replayed. Then a start with a saved game that is cut short, and a
# start without one of the move generator's tables.
source "$(dirname "$0")/flow.bash"

board() { grep -o 'BoardView .*' "$folder/mia/$1.txt" | cut -d'"' -f2; }
solo='until text "mia(18k)"
taptag '$single_play'
wait 0.5
shot menu.png
taptext "Play the Computer"
wait 0.5'
leave_saving='taptext "Save & Exit"
wait 0.5
taptext "Yes"
until scene lobby'

server --auto-join
player mia
client mia <<END
$solo
# 9 lines, easy, white, two stones
taptag $next_lines
taptag $previous_level
taptag $next_color
taptag $next_handicap
taptag $next_handicap
expect text "EASY"
shot setup.png
taptext "Start"
until scene computer
until played 12
wait 1
shot playing.png
dump left.txt
$leave_saving
quit
END
finish
saved=$(echo "$folder"/mia/home/Record_AI_*.sav)
cp "$saved" "$folder/saved"

client mia <<END
$solo
expect text "unfinished game"
taptext "Yes"
until scene computer
expect text "Computer game · 2 stones"
dump continued.txt
until played 16
wait 1
dump closed.txt
quit
END
finish

client mia <<END
$solo
taptext "Yes"
until scene computer
dump reopened.txt
until played 500 timeout 200
taptag $computer_pass
until tag $computer_result
wait 0.5
shot result.png
dump counted.txt
# After a win of Black, the question comes only when OK is pressed, in the middle. Otherwise nothing is there to press.
tap 0 200
wait 0.5
expect text "Play again?"
taptext "No"
wait 0.5
expect text "Save the game record?"
taptext "Yes"
until scene lobby
until text "mia(18k)"
taptag $record_tab
taptext "Saved"
shot records.png
taptext "Computer"
taptext "Replay"
until scene replay
shot replay.png
dump replayed.txt
quit
END
finish
[ "$(board left)" = "$(board continued)" ] || fail "The game goes on with another board"
[ "$(board closed)" = "$(board reopened)" ] || fail "The game has not outlived the window"
[ "$(board counted)" = "$(board replayed)" ] || fail "The record shows another board"
[ ! -e "$saved" ] || fail "A game that is over can still be continued"

cp "$folder/saved" "$saved"
sed -i 's/^RecordOwner=.*/RecordOwner=s:another/' "$folder/mia/home/settings.ini"
client mia <<END
$solo
expect text "Start"
expect notext "unfinished game"
quit
END
finish
[ -e "$saved" ] || fail "The game of another account of this device is gone"
sed -i '/^RecordOwner=/d' "$folder/mia/home/settings.ini"

head -c 640 "$folder/saved" >"$saved"
cp -rs "$(realpath "${KESTRUNE_ASSETS:-$build/assets}")/." "$folder/assets"
rm "$folder/assets/ai_04.dat"
KESTRUNE_ASSETS=$folder/assets client mia <<END
$solo
taptext "Start"
until scene computer
tappoint 4 4
taptag $computer_place
until text "(1 played)"
wait 1
shot passed.png
taptag $computer_pass
until text "points. You"
quit
END

# Nobody passes a rank test against a computer that cannot start.
KESTRUNE_ASSETS=$folder/assets client mia <<END
until tag $my_info
taptag $my_info
until text "Rank Test"
wait 0.5
taptext "Rank Test"
until text "Start Rank Test"
wait 0.5
taptext "Start Rank Test"
until text "The computer opponent cannot start"
until scene lobby
quit
END
