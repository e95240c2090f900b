#pragma once

#include "Server/World.h"

// What the server says in its own words, in the language of the client. Accounts keep the numbers of notices that wait
// for a visit, so a new one comes last, before Count.
enum class Notice {
    CannotStore,
    GameVoided,
    MembershipOver,
    TitleAtStake,
    TitleToWin,
    TitleKept,
    TitleLost,
    TitleWon,
    GameLost,
    GameWon,
    LinesLost,
    TitleMissed,
    PlaceLost,
    OpponentMissing,
    HolderAwaited,
    GameLostUnseen,
    Count
};
void SendNotice(const User& user, Notice notice);

void TellLater(World& world, const Account& account, Notice notice);  // he reads it in the lobby at his next visit
void Tell(World& world, const Account& account, Notice notice);       // he reads it at once if he is there
void TellWaiting(World& world, const User& user);                     // what TellLater has kept for him
