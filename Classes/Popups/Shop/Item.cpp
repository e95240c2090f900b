/*
 * Builds the popup for one paid item in a single pass. The page number selects a row of texts with
 * a result, and a price from the server's settings. The constructor compares that price with the
 * user's gold, and the outcome decides the offer's text and the button. No gold is taken here: the
 * button just carries a tag, either the item's result or the one for the gold shop.
 */
#include "Popups/Shop/Item.h"

#include "State/ConfigInfo.h"

namespace {

using Item = CUI_Item_Popup;

// The rows stand in the order of Page, because the constructor uses the page as the index. A new
// page needs its row at the same position.
constexpr struct {
    Txt title, offer, too_dear, caption;
    Item::Result result;
} kItems[] = {
    {Txt::ItemTitle, Txt::None, Txt::None, Txt::BuyPackage, Item::kBuyBundle},
    {Txt::RankChangeTitle, Txt::RankChangeOffer, Txt::RankChangeLacksGold, Txt::Change, Item::kChangeRank},
    {Txt::NicknameChangeTitle, Txt::NicknameChangeOffer, Txt::NicknameChangeLacksGold, Txt::Change,
     Item::kChangeNickname},
    {Txt::RecordResetTitle, Txt::RecordResetOffer, Txt::RecordResetLacksGold, Txt::Reset, Item::kResetRecord},
    {Txt::ResetItemTitle, Txt::RecordResetOffer, Txt::RecordResetLacksGold, Txt::Reset, Item::kUseReset},
    {Txt::DetailsResetTitle, Txt::DetailsResetOffer, Txt::DetailsResetLacksGold, Txt::Reset, Item::kResetDetails}};

// The bundle shares the price of the rank change. The default covers kRecord and kDetails, which
// share reset_price.
int PriceOf(Item::Page page) {
    const SHOP_INFO& prices = Config().shop.info;
    switch (page) {
        case Item::kBundle:
        case Item::kRank: return prices.rank_price;
        case Item::kNickname: return prices.nickname_price;
        // A value of 0x1E05, for example, gives a price of 30.
        case Item::kReset: return Config().server.newest_version >> 8;  // the upper byte holds this price
        default: return prices.reset_price;
    }
}

std::string BundleText() {
    const SHOP_INFO& info = Config().shop.info;
    return std::to_string(info.amount_16) + Text(Txt::ItemGold) + Text(Txt::ItemGames) + std::to_string(info.count_24) +
           Text(Txt::ItemLevel) + std::to_string(info.count_22) + Text(Txt::ItemPoints);
}

}  // namespace

CUI_Item_Popup::CUI_Item_Popup(Page page) {
    const auto& item = kItems[page];
    const USER_RECORD& own = Config().own;
    // Gold equal to the price is enough: 30 gold pays for an item that costs 30.
    const bool can_pay = PriceOf(page) <= own.gold;
    // The bundle lists its contents here, so its text is the same whether or not the gold
    // suffices.
    const std::string offer =
        page == kBundle ? BundleText() : std::to_string(PriceOf(page)) + Text(can_pay ? item.offer : item.too_dear);
    const bool note = page == kNickname && NationCode() == KOREAN && own.member_grade == MEMBER_GOLD;

    m_nCloseTag = kClose;
    MakeFrame({.frame = 3, .title = item.title});
    // The pictures are numbered from 1 and the pages from 0, so kNickname, page 2, loads the icon
    // that ends in 3.
    Make_Sprite(m_pContentLayer,
                {.file = "popup/myinfo/baduk_popup_icon_" + std::to_string(page + 1) + ".webp", .y = -250, .z = 1});
    Make_TextTTF(m_pContentLayer, {.text = Text(Txt::YourGold) + ": " + std::to_string(own.gold) + Text(Txt::GoldUnit),
                                   .y = -115,
                                   .z = 1,
                                   .size = 28,
                                   .color = kBrass});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/popup_text_area.webp", .y = 80, .z = 1, .fixed = {600, 260}});
    Make_Lines(m_pContentLayer, 80, 240,
               {{.text = Text(Txt::Price) + " " + offer, .z = 2, .size = 28, .width = 520},
                {.text = note ? Txt::NicknameChangeNote : Txt::None, .z = 2, .color = kRed, .width = 520}});
    // Look, caption and tag depend on the same test, so a user without enough gold can't send the
    // item's result from here.
    AddButton({.look = can_pay ? kAgreeing : kOtherWay,
               .text = can_pay ? item.caption : Txt::ItemToGoldShop,
               .y = 320,
               .z = 4,
               .tag = can_pay ? item.result : kGoldShop,
               .size = 28});
}
