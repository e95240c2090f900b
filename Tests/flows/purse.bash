# For flows about money.
#
#   purse                   lines of a script in the lobby: the profile page is written to purse.txt. In another
#                           language `profile` holds a text that only that page has
#   agree NAME              waits for that client; its purse.txt must show what the server has in its file
#   stored NAME FIELD...    what that file says

purse() {
    cat <<END
until tag $my_info
taptag $my_info
until text "${profile:-My Profile}"
wait 0.5
dump purse.txt
key back
until notext "${profile:-My Profile}"
END
}

stored() {
    local file field
    file=$(grep -lx "nickname $1" "$folder"/data/accounts/*.account)
    for field in "${@:2}"; do sed -n "s/^$field //p" "$file"; done | xargs
}

agree() {
    local page shown has days
    finish "$1"
    page=$(sed -n '/MyInfo/,$p' "$folder/$1/purse.txt")
    shown=$(for tag in 14 16 15 17; do sed -n "s/.*Label tag $tag .*\"\([0-9]*\).*\"/\1/p" <<<"$page"; done | xargs)
    days=$(sed -n 's/.*"\([0-9]*\) days"/\1/p' <<<"$page")
    for _ in {1..100}; do  # the server updates its files every few seconds
        has=$(stored "${2:-$1}" gold coins stars counting_coins 2>/dev/null) || true
        [ "$shown" != "$has" ] || break
        sleep 0.1
    done
    [ "$shown" = "$has" ] || fail "Gold, coins, stars and counting coins: the app shows $shown, the server has $has"
    has=$(($(stored "${2:-$1}" member_until) - $(stored "${2:-$1}" last_day member_from | tr ' ' '\n' | sort -n | tail -1)))
    [ "${days:-0}" = $((has > 0 ? has : 0)) ] || fail "Days of membership: the app shows ${days:-none}, the server has $has"
}
