#pragma once

#include <string>

#include "GameLogic/BadukEngine.h"

// A game against the computer, or of two players, that an account has left half-way: one protected file with the header
// of a game record and the moves. Two fields of the header mean something else here than in a record.
struct CUnfinishedGame {
    CGiboInfo info{};
    bool user_black = true;  // of two players: black is to move
    bool users_turn = true;
    CBadukEngine engine;  // with the moves played and recorded

    bool Save(const std::string& account) const;
    bool Load(const std::string& account);  // false when there is no file, or none that a game can have left
    static void Remove(const std::string& account);
};
