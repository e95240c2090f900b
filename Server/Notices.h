#pragma once

#include "Server/World.h"

// What the server tells players in its own words, in the language of the app. Accounts store the numbers of notices
// that wait for the next login, so a new notice must come last, before Count.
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
    BothDisconnected,
    TitleMissed,
    PlaceLost,
    OpponentMissing,
    HolderAwaited,
    GameLostUnseen,
    GameDrawn,
    RecordReceived,
    ThemeOver,
    OfferMissed,
    Count
};
void SendNotice(const User& user, Notice notice, const std::string& nickname = {});  // OfferMissed names the friend

void TellLater(World& world, const Account& account, Notice notice);  // shown when the user next opens the lobby
void Tell(World& world, const Account& account, Notice notice);       // shown at once if the user is online
void TellWaiting(World& world, const User& user);                     // sends what TellLater has kept for the user
