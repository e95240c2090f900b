#!/usr/bin/env bash
# Messages that end too early, or count more than they hold: the lobby ignores them and stays open.
source "$(dirname "$0")/flow.bash"

server --computers 100 --auto-join
player lina
client lina <<END
until text "All (140)"
dump ready
until text "Are you there?" timeout 600
wait 1
key back
wait 1
expect text "All (140)"
taptag $watch_tab
until text "My Level"
quit
END
reached lina ready
for id in 119 121 123 127 131 151 177 201 209 219 235 239 249 251 1104 1109 1184 1193 1195 1212 1232 1245 1270 1401 1405; do
    control "$(perl -e '
        for my $count (0, -1, 2**30) {
            for my $size (0, 1, 3, 7, 12, 95, 247, 271) {
                next if $ARGV[0] == 1184 && $size > 7;  # would be a refusal
                next if $ARGV[0] == 219 && $size > 239;  # would be whole, and open the details
                print "send lina $ARGV[0] ", unpack("H*", substr(pack("l<", $count) x 68, 0, $size)), "\n";
            }
        }' "$id")" >/dev/null
    sleep 0.1
done
control notice "Are you there?"
