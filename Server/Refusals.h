#pragma once

#include "Server/World.h"

// What the server says in its own words, in the language of the client
enum class Notice {
    CannotStore, GameVoided, MembershipOver, TitleAtStake, TitleToWin, TitleKept, TitleLost, TitleWon
};
void SendNotice(const User& user, Notice notice);

// What the message had changed could not be stored and is undone: its sender gets the answer that means "no".
void RefuseUnstored(Line& line, const ReceivedMsg& message);
