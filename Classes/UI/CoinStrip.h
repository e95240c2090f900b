#pragma once

#include <functional>

#include "UI/NodeFactory.h"

enum class CoinForm {
    Lobby,   // coins and gold, with captions
    Game,    // coins and counting coins
    Banner,  // as Game, but small: above an advert
    Joseki   // coins only
};

struct CoinSpec {
    int tag = 0;  // first of four: coin button, number of coins, picture of gold or counting coins, their number
    CoinForm form = CoinForm::Game;
    std::function<void()> on_coin{}, on_gold{};
};

// What the user owns, at the bottom of the screen. Coins that are won or spent fly one after another.
class CCoinStrip {
public:
    void Create(Node* screen, const CoinSpec&);
    void Remove();
    void Refresh();  // shows the numbers of the user's record

    // Shows coins that were won (above 0) or spent: each one that has flown changes the number. A new call ends the
    // last one at once. So when the user's record has changed, call Refresh(), or Fly() with the difference to shown().
    void Fly(int coins, bool counting = false);
    int shown() const { return m_nShown[0] + (m_bCounting ? 0 : m_nLeft); }  // the number of coins once all have flown

private:
    int Owned(bool counting) const;
    void FlyNext();
    void Write();

    CoinSpec m_Spec;
    Node* m_pScreen = nullptr;  // holds this object
    Keep<Node> m_pFlying, m_pFreeGames;
    Keep<Label> m_pNumber[2];  // coins; gold or counting coins
    int m_nShown[2] = {};
    int m_nLeft = 0;  // still to fly, with their sign
    bool m_bCounting = false;
};
