#!/usr/bin/env bash
# Two players on connections that stall, break and die all the time. In the end both have seen the game that the server
# has kept. KESTRUNE_GAMES=50 plays more games.
source "$(dirname "$0")/flow.bash"

games=${KESTRUNE_GAMES:-1} moves=40
declare -A away troubles=()

pause() { sleep "$(perl -e 'print(($ARGV[0] + rand($ARGV[1] - $ARGV[0])) / $ARGV[2])' "$1" "$2" "$KESTRUNE_SPEED")"; }

# A game waits ninety seconds in all for each player, so each of them loses the connection twice at most.
trouble() {
    local name=$1 way what
    way=$(shuf -n 1 -e "" " up" " down")
    what=$(shuf -n 1 -e "delay $((RANDOM % 1500))" stall stall cut die off)
    if [[ $what =~ cut|die|off ]]; then
        [ "${away[$name]}" -lt 2 ] || return 0
        away[$name]=$((away[$name] + 1))
    fi
    [[ $what =~ delay|off ]] || what+=$way
    troubles[${what%% [0-9]*}]=$((${troubles[${what%% [0-9]*}]:-0} + 1))
    connection "$name" "$what"
    pause 2 9  # longer stalls count as lost connections, too
    connection "$name" "$([ "$what" = off ] && echo on || echo go)"
}

# Resigns once the connections have been good for a minute.
resign() { printf '%s\n' 'wait 60' 'until notext "Waiting time"' "until played $moves" 'taptext "Resign"' 'taptext "Yes"'; }

board() { grep -o 'BoardView.*' "$folder/$1/end.txt" | grep -o '"[^"]*"'; }

server --computers 0 --auto-join --main 600 --periods 3 --period 30 --no-offers
player anna
player bert
for ((game = 1; game <= games; ++game)); do
    rm -f "$folder"/*/{in-lobby,in-game,played,end.txt}
    loser=anna winner=White
    [ $((game % 2)) = 1 ] || { loser=bert winner=Black; }  # they lose in turn, so that their ranks stay the same
    for player in "anna 18" "bert 16"; do
        read -r name rank <<<"$player"
        connection $name "delay 200"
        client $name <<END
until text "$name(1"
dump in-lobby
until text "$name(${rank}k)"
taptag $big_button
until scene game
until played 2
dump in-game
until played $moves timeout 120
dump played
$([ $name != $loser ] || resign)
until text "$winner wins by resignation" timeout 60
dump end.txt
quit
END
        away[$name]=0
    done
    for name in anna bert; do reached $name in-lobby; done
    control set anna rank 18 >/dev/null
    control set bert rank 16 >/dev/null
    for name in anna bert; do reached $name in-game; done
    while [ ! -e "$folder/anna/played" ] && [ ! -e "$folder/bert/played" ]; do
        pause 3 15
        trouble "$(shuf -n 1 -e anna bert)"
        for name in anna bert; do kill -0 "${clients[$name]}" 2>/dev/null || finish $name; done
    done
    for name in anna bert; do connection $name "delay 200"; done
    finish

    # Black has two stones more than moves: the handicap.
    kept=$folder/data/games/$game.game
    for _ in {1..200}; do [ -e "$kept" ] || sleep 0.05; done
    stored=$(grep -ao ';[BW]\[[a-s][a-s]\]' "$kept" | perl -ne '
        BEGIN { @board = map { "." x 19 } 1 .. 19; substr($board[3], 15, 1) = substr($board[15], 3, 1) = "X" }
        /;(.)\[(.)(.)/; substr($board[ord($3) - 97], ord($2) - 97, 1) = $1 eq "B" ? "X" : "O";
        END { print join "/", @board }')
    [ "$(board anna)" = "$(board bert)" ] || fail "In game $game they have seen two boards"
    [ "$(board anna)" = "\"$stored\"" ] || fail "In game $game the server has kept another board: $stored, not $(board anna)"
done
echo "$games games, and no difference between both players and the server. Troubles:"
for what in "${!troubles[@]}"; do echo "${troubles[$what]} $what"; done | sort -rn
