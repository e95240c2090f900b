#!/usr/bin/env bash
# Two clones of the project that are started at once share one server. It outlives the first window that is closed, and
# ends by itself after the last one.
source "$(dirname "$0")/flow.bash"
run=$(cd "$(dirname "$0")/../.." && pwd)/run

# --help answers before anything is installed or built.
mkdir -p "$folder/new/cmake"
cp "$run" "$folder/new"
echo 'exit 1' >"$folder/new/cmake/prepare"
"$folder/new/run" --help || fail "--help does not answer at once"

# Clones that build nothing; each would keep its accounts in a folder of its own.
for name in first second; do
    player $name
    mkdir -p "$folder/$name/cmake" "$folder/$name/build"
    cp "$run" "$folder/$name"
    echo 'set -euo pipefail' >"$folder/$name/cmake/prepare"
    ln -s "$build/kestrune" "$folder/$name/build"
    cat >"$folder/$name/build/kestrune-server" <<END
#!/bin/sh
echo \$\$ >>"$folder/servers"
exec "$build/kestrune-server" --data data --computers 0 --auto-join "\$@"
END
    chmod +x "$folder/$name/build/kestrune-server"
done

open() {
    cat >"$folder/$1/script"
    (cd "$folder/$1" && exec ./run --home home --server "$address" --script script >log 2>&1) &
    clients[$1]=$!
}

servers() {
    local id
    for id in $(cat "$folder/servers"); do
        ! grep -qs '^State:.[^Z]' "/proc/$id/status" || echo "$id"
    done
}

open first <<'END'
until scene lobby
dump lobby
until file closed timeout 200
END
open second <<'END'
until scene lobby
dump lobby
until file alone timeout 200
wait 60
expect scene lobby
quit
END
reached first lobby
reached second lobby
[ "$(servers | wc -l)" = 1 ] || fail "Servers: $(servers)"
kill -KILL "${clients[first]}"
unset "clients[first]"
touch "$folder/second/alone"
finish second
for _ in {1..600}; do
    [ -n "$(servers)" ] || exit 0
    sleep 0.1
done
kill $(servers)
fail "Left behind: the server"
