#pragma once

#include <optional>

#include "Scenes/Lobby/LobbyPart.h"
#include "State/Records.h"
#include "State/TextNames.h"

// Gold for real money: shop, question, store, report to the server, outcome
class CGoldPurchase : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;
    void BuyItem_Process();  // every frame, also while the lobby opens

private:
    void ShowGoldShop();
    void onBtnClickShopCallbackFnc(int result);
    void Send_BuyItem();
    void OnPurchaseResult(bool credited);
    void MobileBillingPopup(Txt text);

    struct {
        bool due = true;                          // there may be receipts that this lobby has not reported
        size_t refused = 0;                       // receipts that the server has refused; they stay open
        std::optional<PURCHASE_REPORT> reported;  // the report that waits for its answer
    } m_Receipts;
};
