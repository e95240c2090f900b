#pragma once

#include <string>

#include "GameLogic/BadukEngine.h"

class CKestruneRecodeManager;

// A game of an account that is under way, or over and neither saved nor given up: one protected file with the header of
// its record and the moves.
struct CUnfinishedGame {
    CGiboInfo info{};
    bool user_black = true;  // of two players: black is to move
    bool users_turn = true;
    CBadukEngine engine;  // with the moves played and recorded

    bool Save(const std::string& account) const;
    bool Load(const std::string& account);  // false when there is no file, or none that can be gone on with
    static void Remove(const std::string& account);
    static void MoveTo(CKestruneRecodeManager& records, const std::string& account);  // it stays when that fails

private:
    bool Read(const std::string& account);
};
