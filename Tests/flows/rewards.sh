#!/usr/bin/env bash
# Banner, help list, adverts and the wheel, in Korean, which has them all: with double presses, a connection that breaks
# while the wheel turns, and a restart. App and server agree on what the player has.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/purse.bash"

locale=ko_KR profile="일반 회원"
start() { server --computers 0 --auto-join; }
has() { [ "$(stored mira "${@:2}")" = "$1" ] || fail "${*:2}: she has $(stored mira "${@:2}"), not $1"; }
choose() { printf 'taptag %s\nuntil text "행운의 룰렛"\nwait 0.5\ntaptag %s\nwait 0.6\n' $advert_choice "$1"; }
twice() { printf 'tap %s\ntap %s\n' "$*" "$*"; }

start
control daily "오늘의 소식" >/dev/null
player mira
client mira <<END
until text "오늘의 소식"
wait 0.6
shot notice.png
dump notice.txt
tap 0 338
key back
until notext "오늘의 소식"
shot lobby.png
taptag $help
until text "바둑의 규칙"
wait 0.5
shot help.png
taptext "바둑의 규칙"
taptag $close
until notext "바둑의 규칙"

# the free coin: an advert that is skipped earns nothing
java advert skip
taptag $free_coin
wait 0.6
taptag $watch_timer
wait 2
java advert watched
taptag $free_coin
wait 0.6
$(twice 0 190)
until text "60분"

$(choose $advert_coins)
$(twice -215 -24)
until text "오늘 6개 더"
until notext "오늘 6개 더"
$(choose $advert_coupon)
$(twice 0 350)
until text "6개 남았습니다"
until notext "6개 남았습니다"
$(choose $advert_full_view)
taptag $agree_to_adverts
until notext "응원해 주셔서"

$(choose $advert_wheel)
taptag $spin
until tag $wheel
dump turning
until scene title timeout 60
quit
END
reached mira turning
stop_server
finish
has "22 1 1 1" coins attendance_days coupon_stamps full_view_advert
grep -q 'banner_[12].webp' "$folder/mira/notice.txt" || fail "The notice shows no banner of the server"
[ "$(grep -c 'url https://ko.wikipedia.org/' "$folder/mira/home/events.log")" = 2 ] || fail "Banner and help open no pages"

start
control set mira roulette_state 3 >/dev/null # gold, whatever was drawn
client mira <<END
until text "mira("
expect notext "+1Coin"
$(choose $advert_wheel)
expect notext "광고 보고 돌리기"
$(twice 0 330)
until text "골드 1개를 받"
shot wheel.png
taptag $close
until notext "행운의 룰렛"
$(choose $advert_wheel)
taptag $spin
until text "더 돌릴 수 없습니다"
key back
until notext "행운의 룰렛"
$(purse)
quit
END
agree mira
has "11 22 -1" gold coins roulette_state
