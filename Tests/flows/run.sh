#!/usr/bin/env bash
# ./run leaves no program behind, however it ends, and takes the server from no other ./run.
source "$(dirname "$0")/flow.bash"

# A copy of it that builds nothing, and whose app only waits
mkdir -p "$folder/cmake" "$folder/build"
cp "$(dirname "$0")/../../run" "$folder"
cd "$folder"
echo 'set -euo pipefail' >cmake/prepare
printf '#!/bin/sh\necho $$ >"$1"\nexec sleep 500\n' >build/kestrune
printf '#!/bin/sh\necho $$ >server.id\nexec "%s" --data data --house 0 "$@"\n' "$build/kestrune-server" >build/kestrune-server
chmod +x build/kestrune build/kestrune-server

open() {
    ./run "$1.id" --server "$address" >"$1.log" 2>&1 &
    clients[$1]=$!
    until [ -s "$1.id" ]; do
        kill -0 $! || fail "./run has ended: $(cat "$1.log")"
        sleep 0.02
    done
}

lives() { grep -qs '^State:.[^Z]' "/proc/$(cat "$1.id")/status"; }

ends() {
    for _ in {1..1200}; do
        lives "$1" || return 0
        sleep 0.05
    done
    kill "$(cat "$1.id")"
    fail "Left behind: $1"
}

gone() {
    wait "${clients[$1]}" 2>/dev/null || true
    unset "clients[$1]"
    ends "$1"
}

open first
open second
kill "${clients[first]}"
gone first
sleep 0.5
lives server || fail "The first has taken the server from the second"
kill "$(cat second.id)"  # its window is closed
gone second
ends server

open third
kill -KILL "${clients[third]}"
gone third
ends server
