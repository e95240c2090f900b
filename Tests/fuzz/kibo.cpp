// Game records from outside: whatever the text, its moves can be replayed.

#include "GameLogic/BadukEngine.h"
#include "GameLogic/KiboData.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    CKiboData game;
    game.LoadServerKibodata(data, static_cast<int>(size));
    static CBadukEngine engine;
    if (!engine.CalcInit(game.m_nBoardSize, game.m_nHandicap, true)) engine.CalcInit(19, game.m_nHandicap, true);
    engine.SetRecordMode(true);
    for (const BDTURN& move : game.m_Moves) engine.CalcAddStone(move.x, move.y, move.color, false);
    engine.GotoPlayStone(engine.m_nRecordCount / 2, false);
    return 0;
}
