# Sourced by every flow. A flow is a short shell script: it starts its own server and one or more real clients, each
# with a script that plays its user. It fails when one of them does. What they leave behind, pictures included, is in
# build/flows/<flow>/.
#
#   server SWITCH...                    starts the server, or restarts it; accounts stay
#   player NAME                         makes a home whose user has an account at a server with --auto-join, and needs
#                                       none of the app's first explanations
#   client NAME OPTION... <<END ... END     starts the app with that script; the same name keeps its home. The device
#                                       speaks English, or what `locale` says
#   connection NAME COMMAND             disturbs the connection of that client; `bad-connection` lists the commands. The first
#                                       time must come before the client, which then does not connect directly. With
#                                       KESTRUNE_CONNECTION="delay 1500" all clients begin like this
#   crash NAME                          kills that client
#   finish NAME...                      waits for these clients, without names for all. The end of a flow does it too
#   reached NAME FILE                   waits until that client's script has written FILE, with `dump` or `shot`
#   seconds                             prints the common clock in whole seconds; `until ... timeout` counts real ones
#   control COMMAND...                  one of the server's commands (`control help` lists them)
#   stop_server
#   close_two                           the lines of a script that close two windows, whichever is in front

set -euo pipefail
source "$(dirname "${BASH_SOURCE[0]}")/tags.bash"
export SDL_VIDEODRIVER=${SDL_VIDEODRIVER:-dummy} SDL_AUDIODRIVER=${SDL_AUDIODRIVER:-dummy}
export KESTRUNE_SPEED=${KESTRUNE_SPEED:-8}

build=$(cd "${KESTRUNE_BUILD:-$(dirname "$0")/../../build}" && pwd)
folder=$build/flows/$(basename "$0" .sh)
rm -rf "$folder"
mkdir -p "$folder"
export KESTRUNE_CLOCK=${KESTRUNE_CLOCK-$folder/clock}  # one clock for all, which waits for the slowest
address=127.$((RANDOM % 200 + 20)).$((RANDOM % 256)).$((RANDOM % 254 + 1))
server_id=
declare -A clients=() connections=() connection_ids=()

sweep() {
    for id in "${clients[@]}" $server_id "${connection_ids[@]}"; do kill "$id" 2>/dev/null || true; done
}

fail() {
    echo "$*" >&2
    sweep
    exit 1
}

stop_server() {
    [ -n "$server_id" ] || return 0
    kill "$server_id"
    wait "$server_id" || fail "The server ended with status $?: $(tail -n 40 "$folder/server.log")"
    server_id=
}

server() {
    stop_server
    : >"$folder/server.log"
    "$build/kestrune-server" --address "$address" --data "$folder/data" --control "$folder/control" "$@" \
        >"$folder/server.log" 2>&1 &
    server_id=$!
    for _ in {1..1200}; do
        grep -q '^Listening' "$folder/server.log" && return
        kill -0 "$server_id" 2>/dev/null || break
        sleep 0.05
    done
    fail "The server does not start: $(cat "$folder/server.log")"
}

player() {
    mkdir -p "$folder/$1/home"
    echo "signin_id=$1" >"$folder/$1/home/java.ini"
    printf '%s=b:1\n' ChakSu OneRest JudgeUse >"$folder/$1/home/settings.ini"
    echo 'AccountSyncType=i:1' >>"$folder/$1/home/settings.ini"
}

connection() {
    local name=$1 log=$folder/$1/connection.log
    shift
    if [ -n "${connections[$name]:-}" ]; then
        echo "$*" >"$folder/$name/connection"
        return
    fi
    mkdir -p "$folder/$name"
    connections[$name]=${address%.*}.$(((${address##*.} + ${#connections[@]}) % 254 + 1))
    "$build/bad-connection" "${connections[$name]}" "$address" "$folder/$name/connection" "$*" >"$log" 2>&1 &
    connection_ids[$name]=$!
    until grep -qs "^Listening" "$log"; do
        kill -0 $! 2>/dev/null || fail "No connection: $(cat "$log")"
        sleep 0.02
    done
}

client() {
    local name=$1
    shift
    [ -z "${KESTRUNE_CONNECTION:-}" ] || [ -n "${connections[$name]:-}" ] || connection "$name" "$KESTRUNE_CONNECTION"
    [ -z "${clients[$name]:-}" ] || finish "$name"
    mkdir -p "$folder/$name/home"
    cat >"$folder/$name/script"
    (cd "$folder/$name" && exec env LC_ALL="${locale:-C}" timeout 1500 "$build/kestrune" --home home \
        --server "${connections[$name]:-$address}" --script script "$@" >log 2>&1) &
    clients[$name]=$!
}

crash() {
    pkill -KILL -P "${clients[$1]}"
    wait "${clients[$1]}" 2>/dev/null || true
    unset "clients[$1]"
}

finish() {
    local name status
    [ $# -gt 0 ] || set -- "${!clients[@]}"
    for name in "$@"; do
        status=0
        wait "${clients[$name]}" || status=$?
        unset "clients[$name]"
        [ $status = 0 ] || fail "Client $name ended with status $status: $(head -n 150 "$folder/$name/log")"
    done
}

reached() {
    until [ -e "$folder/$1/$2" ]; do
        kill -0 "${clients[$1]}" 2>/dev/null || finish "$1"
        [ -e "$folder/$1/$2" ] || sleep 0.02
    done
}

seconds() { perl -e 'read STDIN, $_, 16; printf "%d\n", (unpack "dd")[1]' <"$KESTRUNE_CLOCK"; }

control() {
    perl -MIO::Socket::UNIX -e '
        my $server = IO::Socket::UNIX->new(Peer => shift) or die "The server takes no commands\n";
        print $server "@ARGV\n";
        $server->shutdown(1);
        print while <$server>;' "$folder/control" "$*"
}

# Their crosses are at the same place. The last press only matters if one of the others came too early.
close_two() { printf 'wait 1\ntap 310 -422\n%.0s' 1 2 3; }

leave() {
    if [ $? != 0 ]; then
        sweep
    else
        finish
        stop_server
        sweep
    fi
}
trap leave EXIT
