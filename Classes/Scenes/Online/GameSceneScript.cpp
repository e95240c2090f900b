#include <cstdlib>

#include "Engine/Script.h"
#include "Scenes/Online/GameScene.h"

// `until played MOVES` has the finger place the user's stones until so many moves are on the board, however often the
// screen has changed meanwhile. Each side fills rows of its own, where nothing is captured.
bool CGameScene::PlayByScript(const std::string& moves) {
    for (Node* node : Director::get().running()->children()) {
        auto* screen = dynamic_cast<CGameScene*>(node);
        if (!screen || !screen->m_bPlaying) continue;
        if (screen->Moves() >= std::atoi(moves.c_str())) return true;
        if (screen->m_bMyTurn && screen->m_FingerDly.Check_Time(1)) screen->MoveFinger();
    }
    return false;
}

void CGameScene::MoveFinger() {
    const int stones = Moves() / 2, column = 1 + stones % 19, row = (m_nMyColor == 0 ? 2 : 17) + stones / 19;
    const Vec2 place = m_pBoard->HasPreview() ? ToLayout(child(kPlaceButton)->pos()) : m_pBoard->PlaceOf(column, row);
    Script::Tap(ToEngine(place.x, place.y));
}
