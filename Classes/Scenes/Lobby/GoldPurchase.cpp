#include <algorithm>

#include "Engine/Director.h"
#include "Net/SocketMng.h"
#include "Popups/Shop/GoldShop.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Bridge.h"
#include "Services/Receipts.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

namespace {

constexpr int kAwayInShop = 600;  // seconds that the user may be away, because the store is another app

// The message when one of GOLD_PACKAGES has been delivered: in the shop's first layouts, and in layout B
constexpr std::pair<Txt, Txt> kDelivered[] = {
    {Txt::FirstPackageDelivered, Txt::FirstPackageDelivered}, {Txt::PackageDeliveredA2, Txt::PackageDeliveredB2},
    {Txt::PackageDeliveredA3, Txt::PackageDeliveredB3},       {Txt::PackageDeliveredA4, Txt::PackageDeliveredB4},
    {Txt::PackageDelivered5, Txt::PackageDeliveredB5},        {Txt::PackageDelivered6, Txt::PackageDelivered6}};
static_assert(std::size(kDelivered) == std::size(GOLD_PACKAGES));

// What the buttons of the shop's layouts sell
constexpr struct {
    int result;
    Txt question;
    int package;
} kOffers[] = {{4, Txt::AskPackage1, 1},   {5, Txt::AskPackage2, 2},   {6, Txt::AskPackage3, 3},
               {7, Txt::AskPackage4, 4},   {8, Txt::AskPackage5, 5},   {9, Txt::AskPackageA5, 6},
               {11, Txt::AskPackageA2, 2}, {12, Txt::AskPackageA3, 3}, {13, Txt::AskPackageA4, 4},
               {14, Txt::AskPackageB2, 2}, {15, Txt::AskPackageB3, 3}, {16, Txt::AskPackageB4, 4},
               {17, Txt::AskPackageB5, 5}};

Txt DeliveredText(const std::string& product_id) {
    const int layout = Config().server.shop_layout;
    for (size_t i = 0; i < std::size(GOLD_PACKAGES); ++i)
        if (product_id == GOLD_PACKAGES[i].product && layout <= SHOP_LAYOUT_B)
            return layout == SHOP_LAYOUT_B ? kDelivered[i].second : kDelivered[i].first;
    return Txt::FirstPackageDelivered;  // names no amount
}

}  // namespace

void CGoldPurchase::ShowGoldShop() {
    if (UI_PopupWindowBase* open = Find_Popup(&m_Lobby, kGoldShop)) open->closePopup(false);
    CUI_ShopPopup::create()->showPopup(&m_Lobby,
                                       {kGoldShop, [this](int result) { onBtnClickShopCallbackFnc(result); }});
    Config().away.seconds_outside = kAwayInShop;
}

void CGoldPurchase::onBtnClickShopCallbackFnc(int result) {
    if (result == CUI_ShopPopup::kClose) Config().away.seconds_outside = AwayState{}.seconds_outside;
    for (const auto& offer : kOffers) {
        if (offer.result != result) continue;
        Show_Confirm(&m_Lobby, {.kind = Confirm::BuyGold,
                                .text = offer.question,
                                .tag = kBuyQuestion,
                                .on_result = [this, product = GOLD_PACKAGES[offer.package - 1].product](Answer answer) {
                                    if (answer != Answer::BuyGold) return;
                                    m_Lobby.m_Match.EndMatching();
                                    Purchase().pending = true;
                                    BuyItem_Item(product);
                                }});
    }
}

// Called every frame. Each lobby reports all open receipts, one after another, including those of earlier lobbies,
// logins and runs.
void CGoldPurchase::BuyItem_Process() {
    const int outcome = std::exchange(Purchase().state, 0);
    if (outcome > 0) m_Receipts.due = true;
    if (outcome < 0 && std::exchange(Purchase().pending, false)) {
        Close_Popup(&m_Lobby, kBuyQuestion);
        Director::get().messageBox(Text(Txt::PurchaseFailed), Text(Txt::Notice));
    }
    if (m_Receipts.due && !m_Receipts.reported) Send_BuyItem();
}

void CGoldPurchase::Send_BuyItem() {
    const std::vector<PURCHASE_REPORT> open = OpenReceipts();
    m_Receipts.due = m_Receipts.refused < open.size();
    if (!m_Receipts.due) return;
    m_Receipts.reported = open[m_Receipts.refused];
    Send(MSG_PURCHASE_REQ, *m_Receipts.reported);
}

// A refused receipt is kept: the server may only have been unable to store the gold. The failure is shown only if
// the user is waiting for this purchase.
void CGoldPurchase::OnPurchaseResult(bool credited) {
    const auto report = std::exchange(m_Receipts.reported, std::nullopt);
    if (!report) return;
    const std::string order = Str(report->order_id);
    const bool awaited = order == Purchase().order_id && std::exchange(Purchase().pending, false);
    if (credited)
        DropReceipt(order);
    else
        ++m_Receipts.refused;
    if (credited || awaited)
        MobileBillingPopup(credited ? DeliveredText(Str(report->product_id)) : Txt::PurchaseFailed);
}

void CGoldPurchase::MobileBillingPopup(Txt text) {
    Close_Popup(&m_Lobby, kBuyQuestion);
    Show_Message(&m_Lobby, {.text = text, .tag = kMessage});
}

bool CGoldPurchase::OnMessage(int id, MsgReader& body) {
    if (id == MSG_GOLD_SHOP_RES) ShowGoldShop();
    if (PURCHASE_RESULT answer; id == MSG_PURCHASE_RES && body.Take(answer))
        OnPurchaseResult(answer.result == PLAIN_YES);
    return id == MSG_GOLD_SHOP_RES || id == MSG_PURCHASE_RES;
}
