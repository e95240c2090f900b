#include "Engine/Script.h"
#include "Scenes/Offline/AIGameScene.h"

// True when it is the user's turn and at least `moves` moves have been played, or when the game can be counted and the
// user has no stone left to play.
bool CAIGameScene::PlayByScript(int moves) { return m_nState == UsersTurn && (Moves() >= moves || !MoveFinger()); }

// One touch: on the point that the weakest level would take, then on the place button.
bool CAIGameScene::MoveFinger() {
    const auto touch = [](Vec2 place) {
        Script::Tap(ToEngine(place.x, place.y));
        return true;
    };
    if (m_pBoard->HasPreview()) return touch(ToLayout(child(kPlace)->pos()));
    if (RecordFull()) return false;

    int x = -1, y = -1;
    CAIManager::m_PlayLine = Lines();
    CAIManager::SetLevel(0);
    m_AI.GetNextMove(m_Engine.m_Record, Moves() * static_cast<int>(sizeof(BDTURN)), Lines(), m_Engine.m_nHandicap, x, y,
                     m_nUserColor);
    const auto legal = [&] { return m_Engine.CalcStone_Check(x + 1, y + 1, m_nUserColor) == 0; };
    // While passing is not allowed, the user must play somewhere.
    for (int point = 0; !legal() && !m_bMayPass && point < Lines() * Lines(); ++point) {
        x = point % Lines();
        y = point / Lines();
    }
    return legal() && touch(m_pBoard->PlaceOf(x + 1, y + 1));
}
