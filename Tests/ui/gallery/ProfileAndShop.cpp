/*
 * Puts one of two sample users into the global config, then builds profile and shop popups against
 * that state and passes each to Show under its own picture name. A popup goes through ShowAfter,
 * which creates it, shows it on the layer and presses the listed buttons in turn. The config is
 * shared by every picture, so the order of calls matters: a change to it holds for the popups
 * after it until BeNewcomer or BeVeteran writes that field again.
 */
#include "Gallery.h"
#include "Popups/Profile/AnimalSelect.h"
#include "Popups/Profile/AvatarChange.h"
#include "Popups/Profile/Changes.h"
#include "Popups/Profile/MyInfo.h"
#include "Popups/Profile/RankReverse.h"
#include "Popups/Shop/BuyFame.h"
#include "Popups/Shop/Coupon.h"
#include "Popups/Shop/Exchange.h"
#include "Popups/Shop/GoldShop.h"
#include "Popups/Shop/Item.h"
#include "Popups/Shop/MemberShop.h"
#include "State/ConfigInfo.h"

// Clears the whole own record first, so nothing of a veteran survives. Outside that record only
// the fields named here are written, and other limits, server values and prices stay as they were.
static void BeNewcomer() {
    CConfigInfo& config = Config();
    config.own = {};
    Put(config.own.nickname, "Mira");
    config.own.rank = 18;
    config.own.animal_avatar = 5;
    config.own.rank_test_due = 1;
    config.own.join_days = 1;
    config.own.coins = 20;
    config.limits.lucky_limit = 100;
    config.server.lucky_chance = config.server.avatar_switch = 1;
    config.server.shop_layout = 0;
    config.server.member_coins = 30;
    config.server.member_coin_cap = 60;
    std::ranges::fill(config.server.grade_coins, 40);
    SHOP_INFO& prices = config.shop.info;
    prices.coins_per_gold = prices.stars_per_gold = prices.nickname_price = prices.rank_price = prices.reset_price = 10;
}

// Starts from BeNewcomer, so the prices, the server values and the own fields not set below are
// those of the newcomer.
static void BeVeteran() {
    BeNewcomer();
    USER_RECORD& own = Config().own;
    Put(own.nickname, LongName());
    own.rank = 109;
    own.rank_test_due = 0;
    own.fame_title = 3;
    own.member_grade = MEMBER_SILVER;
    own.member_days = 128;
    own.join_days = 400;
    own.animal_avatar = 105;
    own.avatar = {21, 3, 2, 4, 5, 0, 0, 2};
    own.games = 12345;
    own.wins = 6789;
    // Minus one sets every bit of the mask. The results below are a bit row of ten digits, seven
    // of them set.
    own.recent_mask = -1;
    own.recent_results = 0b1101101110;
    // Two values share one decimal number: the END_ code in the tens and a 1 in the units.
    own.result_type = 10 * END_GIVEUP + 1;
    own.ranking = 128;
    own.manner = 60;
    own.lucky_points = 130;
    own.coupons = 2;
    own.gold = own.coins = own.stars = own.counting_coins = 12345;
}

// Searches depth first, a node before its children. A node with the right tag that is no Button is
// passed over and its children are still searched, so a result other than nullptr can be cast to
// Button.
static Node* FindButton(Node* node, int tag) {
    if (node->tag() == tag && dynamic_cast<Button*>(node)) return node;
    for (Node* child : node->children())
        if (Node* found = FindButton(child, tag)) return found;
    return nullptr;
}

// Shows the popup as it is after these buttons were pressed.
template <class POPUP, class... DATA>
static void ShowAfter(const std::string& name, const std::vector<int>& presses, DATA... data) {
    // The callback holds its arguments by reference and the popups read the shared config, so it
    // has to run before Show returns.
    Show(name, [&](Layer* layer) {
        POPUP* popup = POPUP::create(data...);
        popup->showPopup(layer);
        for (const int tag : presses) {
            // Eighteen frames go by before each press, the first included, so that a press meets
            // the popup as it stands after them. No frames are run here after the last press.
            for (int frame = 0; frame < 18; ++frame) Director::get().frame(false);
            // The button is looked up anew for every press, because an earlier press may have
            // changed the popup's nodes. Each tag must belong to a button present at that moment.
            auto* button = static_cast<Button*>(FindButton(popup, tag));
            button->onClick(button);
        }
    });
}

void ShowProfilePopups() {
    using Check = CUI_CheckAvatarChange;
    using Editor = CUI_AvatarChange;
    BeNewcomer();
    ShowAfter<CUI_MyInfo>("profile_new", {});
    ShowAfter<CUI_AnimalSelect>("profile_animals", {});
    ShowAfter<CUI_AnimalSelectOK>("profile_animal", {}, 12);
    ShowAfter<Check>("profile_avatar_none", {}, Check::kNoPerson);
    ShowAfter<CUI_RankReverse>("profile_take_back", {});
    ShowAfter<CUI_RankChangePopup>("profile_rank", {});
    ShowAfter<CUI_NickChangePopup>("profile_nickname", {});
    ShowAfter<CUI_Change_Flag>("profile_flag", {}, 7);
    BeVeteran();
    ShowAfter<CUI_MyInfo>("profile_veteran", {});
    ShowAfter<Check>("profile_avatar_animal", {}, Check::kAnimalShown);
    ShowAfter<Check>("profile_avatar_person", {}, Check::kPersonShown);
    // The vector holds kNext as many times as the step says: step 2 gives two presses, step 0
    // none. The parentheses make it a count and a value. Only step 0 passes true to create.
    for (const size_t step : {0, 1, 2, 7, 8})
        ShowAfter<Editor>("profile_editor_" + std::to_string(step), std::vector<int>(step, Editor::kNext), step == 0);
}

void ShowShopPopups() {
    using Members = CUI_MemberShopPopup;
    using Item = CUI_Item_Popup;
    BeNewcomer();
    ShowAfter<CUI_ShopPopup>("shop_gold_a", {});
    // This layout stays for the popups that follow, until BeVeteran sets it back to 0 by way of
    // BeNewcomer.
    Config().server.shop_layout = 2;
    ShowAfter<CUI_ShopPopup>("shop_gold_b", {});
    ShowAfter<CUI_ShopPopup>("shop_gold_desktop", {}, CUI_ShopPopup::kDesktopNote);
    ShowAfter<CUI_CoinChangePopup>("shop_coins_poor", {});
    ShowAfter<CUI_StarChangePopup>("shop_stars_poor", {});
    ShowAfter<Item>("shop_item_poor", {}, Item::kRank);
    ShowAfter<Members>("shop_members", {});
    // The row number serves as the tag of the one button that is pressed.
    for (const int row : {5, 6, 7}) ShowAfter<Members>("shop_member_info_" + std::to_string(row), {row});
    ShowAfter<Members>("shop_member_join", {}, Members::kJoinPage, 1);
    ShowAfter<CUI_CouponPopup>("shop_coupon", {});
    BeVeteran();
    ShowAfter<Members>("shop_members_silver", {});
    ShowAfter<Members>("shop_member_change", {}, Members::kChangePage, 3);
    ShowAfter<Members>("shop_member_extend", {}, Members::kExtendPage, 2);
    ShowAfter<CUI_CoinChangePopup>("shop_coins", {});
    ShowAfter<CUI_StarChangePopup>("shop_stars", {});
    ShowAfter<CUI_Lucky_Chance>("shop_lucky", {});
    Config().own.member_grade = MEMBER_GOLD;
    // Walks the enumerators by number, so the pages from kBundle to kDetails must have consecutive
    // values. The number also ends the picture's name.
    for (int page = Item::kBundle; page <= Item::kDetails; ++page)
        ShowAfter<Item>("shop_item_" + std::to_string(page), {}, static_cast<Item::Page>(page));
    // Only titles 1 and 4 get a name, one of them the long one; the others stay as default
    // entries.
    std::vector<S_TITLENAME_INFO> titles(FAME_TITLES);
    Put(titles[1].name, LongName());
    Put(titles[4].name, "Mira");
    Rankers().fame_titles.Set(titles);
    ShowAfter<CUI_BuyFamePopup>("shop_fame", {});
    BeNewcomer();
}
