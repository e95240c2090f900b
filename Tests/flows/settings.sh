#!/usr/bin/env bash
# Every setting is still there after a new start of app and server; a withdrawal ends the account.
source "$(dirname "$0")/flow.bash"

server --computers 0 --auto-join --no-offers
player anna
client anna <<END
until text "Settings"
dump there
until text "55"
wait 1
taptext "Settings"
until text "Music"
wait 0.5
taptag $music_off
taptag $effects_off
taptag $requests_from_nobody
shot settings.png
key back
until text "friend setting was saved"
wait 2

taptext "Display"
until text "Themes"
wait 0.5
taptag $second_board
taptag $third_stones
shot display.png
taptext "Apply"
until notext "Themes"
wait 1
taptext "Display"
until text "Themes"
wait 0.5
taptext "Themes"
taptag $third_theme
taptext "Buy"
until text "Buy this theme?"
wait 0.5
shot buy.png
tap -150 285
until text "You bought the theme"
wait 2
taptag $third_theme
taptext "Apply"
until text "In use"
shot themes.png
tap -150 -370
taptag $korean
taptext "Apply"
until text "The language was changed"
wait 0.5
taptext "OK"
until scene title
wait 1
expect notext "연결이 끊겼습니다"
until scene lobby timeout 30
until text "혼자 두기"
quit
END
reached anna there
control set anna join_days 30
control set anna coins 55
finish
for setting in SoundFlagBGM=b:0 SoundFlag0=b:0 Display1=i:2 Display2=i:3 NationCode=i:0; do
    grep -qx "$setting" "$folder/anna/home/settings.ini" || fail "$setting is not stored"
done

server --computers 0 --no-offers
records=("$folder"/anna/home/{Recode_anna_0000000001,Recode_anna_f_0000000001,Record_AI_anna}.sav)
touch "${records[@]}"
client anna <<END
until text "혼자 두기"
wait 1
taptag $display
until tag $display_popup
wait 0.5
tap 150 -370
until text "사용 중"
key back
wait 1
taptag $settings
until tag $requests_from_nobody
wait 0.5
dump settings
tap -200 301
until text "계정을 삭제"
wait 0.5
tap -150 190
wait 5
expect text "the app has ended"
END
finish
grep -q "tag $requests_from_everybody .* opacity" "$folder/anna/settings" &&
    ! grep -q "tag $requests_from_nobody .* opacity" "$folder/anna/settings" ||
    fail "The friend option is forgotten"
client anna <<'END'
until text "새로 시작하기"
quit
END
finish
! ls "${records[@]}" 2>/dev/null || fail "Games of a deleted account are left"
