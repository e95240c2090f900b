#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "GameLogic/GameRecord.h"

// Reads a game record in SGF: players and rules from the root, and the moves of the main line. The game server sends
// records written by other programs, so unknown properties are skipped.
class CKiboData {
public:
    // Reads up to length bytes, or up to a zero byte, and appends the moves to m_Moves. Returns 0 if the text is no
    // game record; then nothing has changed.
    int LoadServerKibodata(const void* text, int length);

    std::vector<BDTURN> m_Moves;  // colour 1 or 2, x and y from 1, a pass at 0, 0
    std::string m_BlackName, m_WhiteName;
    int m_nBlackRank = 0, m_nWhiteRank = 0;  // 15 kyu is 15, 9 dan 109
    int m_nHandicap = 0;
    int m_nBoardSize = 0;
    int m_nKomi = 0;  // whole points, or ten times the komi when it ends in a half
    int m_nMinutes = 0;
    int m_nRT = 0, m_nZP = 0;  // as in the record; nothing uses them

private:
    void ReadRoot(std::string_view name, const std::string& value);
    void ReadMove(std::string_view name, const std::string& value, int& colour);
};
