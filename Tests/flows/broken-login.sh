#!/usr/bin/env bash
# A connection that breaks at any moment of a login, or in the lobby, is restored by itself.
source "$(dirname "$0")/flow.bash"

# The server closes the connection instead of sending the version, the game server's address, the answer to the login,
# or the server's options.
for messages in 0 1 2 4; do
    server --computers 0 --auto-join --cut-after $messages
    player "after-$messages"
    client "after-$messages" <<'END'
until scene title
wait 6
dump cut
until scene lobby timeout 60
quit
END
    reached "after-$messages" cut
    server --computers 0 --auto-join
    finish
done

# The main login server is dead: the other one answers.
player sub
client sub <<'END'
java main_host 127.0.0.250
until scene lobby
quit
END
finish

# In the lobby: first the server drops the connection, then it is restarted
player anna
client anna <<'END'
until scene lobby
dump there
until scene title
until text "Connecting again"
shot again.png
until scene lobby
dump back
until scene title
until scene lobby timeout 60
quit
END
reached anna there
control drop anna
reached anna back
server --computers 0 --auto-join
