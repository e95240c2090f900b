#pragma once

#include "Scenes/Lobby/LobbyPart.h"
#include "State/TextNames.h"

// What gold and stars buy: coins, stars, titles, membership, items. Every popup closes before its request goes out, so
// nothing is asked for twice.
class CShopPages : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;

    void callback_exchange();
    void ShowStarExchange();
    void ShowFameShop();
    void ShowMemberShop(int page = 0, int grade = 0);
    void ShowItem(int page);

private:
    void BuyFameTitle(int title);  // 0..9: checks, asks, sends
    void OnMemberResult(MsgReader& body, Txt done);
    void onBtnClickItemCallbackFnc(int result);
    void ShowRankItem();
    void ShowNicknameItem();
};
