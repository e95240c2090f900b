#pragma once

#include <functional>

#include "UI/NodeFactory.h"

enum class CoinForm {
    Lobby,   // coins and gold, with captions
    Game,    // coins and counting coins
    Banner,  // the same, small, above an advert
    Joseki   // coins only
};

struct CoinSpec {
    int tag = 0;  // first of four: coin button, coins, gold or counting coins, their number
    CoinForm form = CoinForm::Game;
    std::function<void()> on_coin{}, on_gold{};
};

// What the user owns, at the bottom of the screen. Coins that come or go fly one after another.
class CCoinStrip {
public:
    void Create(Node* screen, const CoinSpec&);
    void Refresh();  // the numbers of the own record

    // Coins that were won (above 0) or spent. Each changes the number shown; a new run ends the old one.
    void Fly(int coins, bool counting = false);

private:
    void FlyNext();

    CoinSpec m_Spec;
    Keep<Node> m_pScreen, m_pFlying;
    Keep<Label> m_pCoins, m_pSecond;
    int m_nLeft = 0, m_nSign = 0;
    bool m_bCounting = false;
};
