# Sourced by the flows that study joseki. The lobby speaks Korean there.
#
#   $study                              the lines of a client's script that lead from its start to the choice of a way
#   stones "COLUMN ROW"...              the lines that place stones on these points

study='until scene lobby
until tag '$single_play'
wait 2
taptag '$single_play'
wait 0.5
taptext "정석 공부"
until scene joseki
wait 1'

stones() { printf "tappoint %s\ntaptag $joseki_place\n" "$@"; }
