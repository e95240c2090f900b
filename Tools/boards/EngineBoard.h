#pragma once

#include "BoardText.h"
#include "GameLogic/BadukEngine.h"

// Puts drawn boards on the rules engine's board, and draws what stands there.

inline int IndexOf(const DrawnBoard& board, int place) {
    return (place / board.lines + 1) * (board.lines + 2) + place % board.lines + 1;
}

// Puts the stones as they are drawn: nothing is captured, nothing recorded.
inline DrawnBoard SetBoard(CBadukEngine& engine, std::string_view text) {
    const DrawnBoard board = ParseBoard(text);
    if (!engine.CalcInit(board.lines, 0, true)) throw std::invalid_argument("no engine for a board of this size");
    for (int i = 0; i < static_cast<int>(board.colours.size()); ++i) {
        engine.m_pBadukPan->m_Stone[IndexOf(board, i)] = board.colours[i] != 0;
        engine.m_pBadukPan->m_Color[IndexOf(board, i)] = static_cast<uint8_t>(board.colours[i]);
    }
    return board;
}

inline DrawnBoard GetBoard(const CBadukEngine& engine) {
    DrawnBoard board;
    board.lines = engine.m_nLineSize - 2;
    for (int i = 0; i < engine.m_nBoardSize; ++i) {
        board.colours.push_back(engine.m_pBadukPan->m_Color[engine.m_IndexArray[i]]);
    }
    return board;
}
