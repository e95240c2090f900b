#!/usr/bin/env bash
# Gold is bought and spent, with double presses, lost connections and restarts. App and server always agree on what the
# player has.
source "$(dirname "$0")/flow.bash"
source "$(dirname "$0")/purse.bash"

start() { server --computers 0 --auto-join; }
has() { [ "$(stored mira gold coins stars)" = "$*" ] || fail "She has $(stored mira gold coins stars), not $*"; }
twice() { printf 'wait 0.5\ntap %s\ntap %s\n' "$*" "$*"; }
buy() {
    cat <<END
until tag $gold_button
taptag $gold_button
until text "Medium"
taptext "Medium"
until text "Buy 25 gold?"
$(twice -150 200)
END
}

start
player mira
connection mira "delay 0"
client mira <<END
java purchase fail
$(buy)
until text "The purchase failed."
taptext "OK"
until notext "Buy 25 gold?"
key back
until notext "Medium"
java purchase ok
$(buy)
until text "You received 25 gold"
shot bought.png
taptext "OK"
until notext "You received"
key back
until notext "Medium"

# two gold for coins, and as a 9 dan one for stars
dump rich
until text "mira(9d)"
taptag $coin_button
until text "Gold 35 available"
taptag $more_gold
taptag $exchange_for_coins
until text "Gold 2 → coins"
$(twice 150 200)
until notext "→ coins"
wait 3
taptag $my_info
until text "Buy Stars"
taptag $buy_stars
until text "Gold 33 available"
taptag $exchange_for_stars
until text "Gold 1 → stars"
$(twice 150 200)
until text "You have 10 stars"
until notext "You have 10 stars"

# the highest grade is too expensive, the lowest is not
taptag $membership
until text "Join Gold"
taptag $join_highest_grade
until text "not have enough gold"
taptext "Buy"
wait 0.5
expect notext "Join now?"
taptext "Cancel"
until notext "not have enough gold"
until text "Join Bronze"
shot members.png
taptag $join_lowest_grade
taptext "Buy"
until text "Join now?"
$(twice 150 200)
until text "Days left: 30."
shot member.png

# the connection breaks between a request and its answer
taptag $coin_button
until text "Gold 20 available"
taptag $exchange_for_coins
until text "Gold 1 → coins"
dump asking
wait 8
tap 150 200
wait 2
dump asked
until scene title
until scene lobby
until text "Please see if this was done"
wait 1
taptag $close
until notext "Please see if this was done"
$(purse)

# the server stops while the store is open, and the app ends before the server is back
java purchase wait
$(buy)
dump paying
until scene title
java purchase ok
wait 2
quit
END
reached mira rich
control set mira rank 109
reached mira asking
connection mira stall down
reached mira asked
connection mira cut
reached mira paying
stop_server
agree mira
read -r gold coins _ <<<"$(stored mira gold coins)"
[ $((10 * gold + coins)) = 240 ] || fail "She has $gold gold and $coins coins"

# Her receipt is credited at the next login. It comes again, as when the answer was lost, and is not credited twice.
receipts=$folder/mira/home/receipts.dat
cp "$receipts" "$folder/receipts.dat"
for _ in first again; do
    cp "$folder/receipts.dat" "$receipts"
    start
    client mira <<END
until text "You received 25 gold"
taptext "OK"
until notext "You received"
$(purse)
quit
END
    agree mira
    has $((gold + 25)) "$coins" 10
    [ ! -e "$receipts" ] || fail "The receipt is still open"
done
