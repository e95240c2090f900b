#include "Engine/Script.h"
#include "Scenes/Online/GameScene.h"

// It holds when so many moves are on the board, however often the screen has changed meanwhile. Each side fills rows of
// its own, where nothing is captured.
bool CGameScene::PlayByScript(int moves) {
    if (!m_bPlaying || Moves() >= moves) return m_bPlaying;
    if (m_bMyTurn && m_FingerDly.Check_Time(1)) MoveFinger();
    return false;
}

void CGameScene::MoveFinger() {
    const int stones = Moves() / 2, column = 1 + stones % 19, row = (m_nMyColor == 0 ? 2 : 17) + stones / 19;
    const Vec2 place = m_pBoard->HasPreview() ? ToLayout(child(kPlaceButton)->pos()) : m_pBoard->PlaceOf(column, row);
    Script::Tap(ToEngine(place.x, place.y));
}
