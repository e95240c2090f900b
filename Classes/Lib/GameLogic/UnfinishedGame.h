#pragma once

#include <string>

#include "GameLogic/BadukEngine.h"

class CKestruneRecodeManager;

// A game of an account that is still going on, or that is over but was neither saved nor discarded. It is one protected
// file with the header of a record and the moves.
struct CUnfinishedGame {
    CGiboInfo info{};
    bool user_black = true;  // in a game of two people on one device: black is to move
    bool users_turn = true;
    CBadukEngine engine;  // with the moves played and recorded

    bool Save(const std::string& account) const;
    bool Load(const std::string& account);  // false if there is no game that can be continued
    static void Remove(const std::string& account);
    // Saves the game in `records` and removes it here. If it cannot be saved, it stays.
    static void MoveTo(CKestruneRecodeManager& records, const std::string& account);

private:
    bool Read(const std::string& account);
};
