# Sourced by flows that play a game. It has two handicap stones, and both players know its moves by heart. White
# captures the handicap stone on the right, a ko is fought on the border, and in the end two walls divide the board.
#
#   enter TEXT                          the lines that match a player in the lobby, once it shows the text
#   meet                                waits until anna and bert are there, and sets their ranks for the handicap
#   plays white|black FROM TO           the lines of a client's script that play this colour's moves among these
#   play NUMBER "COLUMN ROW"            the lines that play this move, once all moves before it have been made
#   late NUMBER                         the lines that play a move of the game in the last second on the player's clock.
#                                       A second earlier, the client writes soon-NUMBER.txt

moves=(
    "15 4" "10 9" "17 4" "10 11" "16 3" "9 10" "16 5" "10 8" "11 9" "10 7" "11 11" "10 6" "12 10" "10 5"
    "10 10" "11 10" # black takes the ko
    "11 8" "10 4"
    "10 10" "10 12" # white retakes it
    "11 10" "10 3"
)
white=() black=()
for y in 7 6 5 4 3 2 1 12 13 14 15 16 17 18 19; do white+=("11 $y"); done
for y in 2 1 13 14 15 16 17 18 19; do black+=("10 $y"); done
for y in 3 7 11 15 18; do
    for x in 13 15 17 18; do white+=("$x $y"); done
    for x in 2 3 5 7 8; do black+=("$x $y"); done
done
for i in {0..32}; do moves+=("${white[i]}" "${black[i]}"); done

enter() {
    cat <<END
until scene lobby
dump in-lobby
until text "$1"
taptag $big_button
until scene game
until text "2 stones"
END
}

meet() {
    reached anna in-lobby
    reached bert in-lobby
    control set bert rank 16
}

plays() {
    local side=$1 i=$2
    [ $((i % 2)) = $([ "$side" = white ] && echo 1 || echo 0) ] || ((i += 1))
    for (( ; i <= $3; i += 2)); do play $i "${moves[i - 1]}"; done
    echo "until text \"($3 played)\" timeout 120"
}

play() {
    echo "until text \"($(($1 - 1)) played)\" timeout 120"
    echo "tappoint $2"
    echo "taptag $place"
}

late() {
    play "$1" "${moves[$1 - 1]}" | sed '$d'
    echo 'until text "00:02"'
    echo "dump soon-$1.txt"
    echo 'until text "00:01"'
    echo "taptag $place"
}
