#!/usr/bin/env bash
# Sora holds a title, and Mia has challenged her. When their match begins, Sora is in the middle of a joseki drill, and
# Mia in a game against the computer. Mia comes first, and reads what she is waiting for, because Sora's connection is
# slow. Afterwards both are back at their boards as they were.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/joseki.bash"

board() { grep -o 'BoardView .*' "$folder/$1" | cut -d'"' -f2; }
known() {
    client "$1" <<'END'
until scene lobby
quit
END
    finish "$1"
    control set "$1" rank 109
}

server --computers 0 --auto-join --no-offers
for name in sora mia; do
    player $name
    echo GameReverseFlag=b:0 >>"$folder/$name/home/settings.ini"  # no offer to take the loss back
    known $name
done
control set sora fame_title 3
server --computers 0 --auto-join --no-offers  # a server finds out who holds a title only when it starts

connection sora "delay 4000"
client sora --language kor <<END
$study
tap 0 220
$(stones "4 4" "3 6" "6 3" "2 4" "3 3" "3 9")
taptag $joseki_drill
until text "외운 순서대로"
$(stones "4 4" "3 6")
wait 0.5
shot drill.png
dump drill

until scene game timeout 200
until text "명예 타이틀이 걸려"
expect text "대국이 끝나면 하던 화면으로"
wait 0.5
shot called.png
tap 310 -427
until notext "명예 타이틀이 걸려"
until file ../mia/ready
taptext "기권"
until text "예"
wait 0.5
taptext "예"
until text "명예 타이틀이 도전자에게"
until text "수고하셨습니다"
wait 0.5
shot lost.png
$(close_two)
until notext "명예 타이틀이 도전자에게"
until notext "수고하셨습니다"
wait 0.5
taptext "나가기"

until scene joseki
wait 1
shot drill-again.png
$(stones "6 3" "2 4" "3 3" "3 9")
expect text "잘하셨습니다"
quit
END

reached sora drill
client mia <<END
until text "mia(9d)"
until tag $single_play
taptag $single_play
wait 0.5
taptext "Play the Computer"
wait 0.5
taptext "Start"
until scene computer
until played 4
wait 1
taptext "Save & Exit"
wait 0.5
taptext "Yes"
until scene lobby
# the match begins soon after this, however long the computer thinks
until tag $rank_tab
taptag $rank_tab
until tag $third_title
taptag $third_title
until text "Free place"
wait 0.5
taptag $join_queue
until text "You are in the queue"
until notext "You are in the queue"
taptag $match_tab
until tag $single_play
taptag $single_play
wait 0.5
taptext "Play the Computer"
wait 0.5
taptext "Yes"
until scene computer
wait 1
dump before

until scene game timeout 60
until text "Waiting for your opponent"
shot first.png
until text "win, and the fame title is yours"
expect text "you will go back to what you were doing"
wait 0.5
shot called.png
tap 310 -427
until notext "win, and the fame title is yours"
dump ready
until text "You have won the fame title!"
until text "Thank you for the game."
$(close_two)
until notext "You have won the fame title!"
until notext "Thank you for the game."
wait 0.5
taptext "Exit"

until scene computer
wait 1
shot again.png
dump after
until played 6
quit
END
finish
[ "$(board mia/before)" = "$(board mia/after)" ] || fail "Mia has not found her game again"
