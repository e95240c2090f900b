#!/usr/bin/env bash
# The first start makes an account, and the second goes straight to the lobby, in every language. Two windows that are
# started for the first time at once share an account. Where nothing can be stored, no account is offered.
source "$(dirname "$0")/flow.bash"

server --computers 0
while read -r locale name offer; do
    client "$locale" <<END
until text "$offer"
shot choice.png
taptag $new_account
until tag $privacy_page
wait 1
shot terms.png
taptag $agree_to_terms
until tag $name_field
taptag $name_field
type $name
taptag $check_name
wait 1
shot join.png
taptag $join
until scene lobby
until text "$name"
quit
END
done <<'END'
ko_KR 바둑돌 새로 시작하기
zh_CN 小棋手 新账号
ja_JP さくら 新しく始める
en_US Anna New Account
END
finish

locale=C
for name in ko_KR zh_CN ja_JP en_US; do
    client $name <<'END'
until scene title
until scene lobby
quit
END
done

client alone --home /proc/kestrune <<'END'
until text "Nothing can be saved in this folder:"
wait 0.5
shot nowhere.png
expect notext "New Account"
quit
END
mkdir -p "$folder/one/home"
for window in one two; do
    client $window --home "$folder/one/home" <<'END'
until text "New Account"
quit
END
done
finish
[ "$(grep -c signin_id "$folder/one/home/java.ini")" = 1 ] || fail "Two windows have made an account each"
