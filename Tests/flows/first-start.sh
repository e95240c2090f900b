#!/usr/bin/env bash
# A first start makes an account, a second one goes straight in.
source "$(dirname "$0")/flow.bash"

server --house 0
client anna <<'END'
until text "New Account"
shot choice.png
taptext "New Account"
until text "Agree"
wait 1
shot terms.png
taptext "Agree"
until text "2 to 12 characters"
wait 1
shot join.png
taptext "Input"
type Anna
taptext "Check"
until text "This nickname is free"
shot checked.png
taptag 3
until scene lobby
until text "Anna"
quit
END
finish

client anna <<'END'
until scene lobby
until text "Anna"
quit
END
