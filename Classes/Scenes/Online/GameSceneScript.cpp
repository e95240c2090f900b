#include "Engine/Script.h"
#include "Scenes/Online/GameScene.h"

// For scripts that wait until a number of moves has been played: true once they are on the board, even if the screen
// has changed in between. Each side fills its own rows, so that nothing is captured.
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
