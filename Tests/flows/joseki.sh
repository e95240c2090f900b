#!/usr/bin/env bash
# Joseki study, by clicks from the Korean lobby: a line browsed in its mirror image, the drill with a slip and a second
# attempt, both paid at the server, a few moves against the book, and both ways back.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/joseki.bash"

line=("4 4" "3 6" "6 3" "2 4" "3 3" "3 9")

server --auto-join
player sora
client sora --language kor <<END
$study
shot menu.png
tap 0 90
until scene lobby
until text "정석 공부"
wait 1
taptext "정석 공부"
until scene joseki
wait 1
tap 0 220
$(stones "4 4")
tappoint 3 6
expect text "날일자 걸침"
shot browsing.png
taptag $joseki_place
$(stones "${line[@]:2}")
expect text "정석이 여기서 끝났습니다"
shot end.png

taptag $joseki_drill
until text "외운 순서대로"
$(stones "4 4" "6 3")
expect text "그 자리가 아닙니다"
shot slip.png
taptext "다시"
until notext "그 자리가 아닙니다"
$(stones "${line[@]}")
expect text "잘하셨습니다"
wait 1
shot drilled.png

taptext "메뉴"
tap 0 350
shot colour.png
tap 0 220
$(stones "10 10")
expect text "이 수는 정석 책에 없습니다"
$(stones "3 4")
wait 0.5
shot playing.png
dump playing.txt
taptext "나가기"
until scene lobby
quit
END
finish
[ "$(grep -o 'BoardView .*' "$folder/sora/playing.txt" | cut -d'"' -f2 | tr -d ./ | wc -L)" = 2 ] ||
    fail "The computer has not answered"
