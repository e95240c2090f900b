/*
 * Checks what the lobby's shop and profile popups send when the user pays, and what the server's
 * answers do to the user's record. A test edits the shared record through own, opens a lobby with
 * ComeBack, walks through popups by their button tags and then reads the requests. Two rules run
 * through many of the tests: a double press sends one request, and gold or rank change with the
 * server's answer rather than with the press. Receipts and the state after a game outlive a scene,
 * so several tests open the lobby repeatedly to see what is carried over.
 */
#include "Java/JavaPart.h"
#include "LobbyPopupsTest.h"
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
#include "Services/Bridge.h"
#include "Services/Receipts.h"
#include "State/Membership.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

namespace {

using Lobby = CLobbyScene;
using Page = CUI_MyInfo;

class LobbyShop : public LobbyPopups {
protected:
    // Prices and gold are both 10, so each of the priced items can just be afforded; a test sets 9
    // to fall short. The number of games is the minimum for the details, and a test that needs a
    // newcomer resets it.
    void SetUp() override {
        LobbyScene::SetUp();
        Config().server.detail = Config().server.avatar_switch = Config().server.lucky_chance = 1;
        Config().limits.lowest_rank = 18;
        Config().limits.lucky_limit = 100;
        SHOP_INFO& prices = Config().shop.info;
        prices.rank_price = prices.nickname_price = prices.reset_price = 10;
        own.user_key = 77;
        own.gold = 10;
        own.coins = 20;
        own.games = DETAILS_GAMES_MIN;
        own.animal_avatar = 5;
        own.avatar.skin = 11;
        // The purchase in progress and the stored receipts live outside the fixture. They are
        // cleared before the bridge connects, so that no receipt of an earlier test is left to be
        // reported.
        Purchase() = {};
        Java::Set("purchase", "");
        ConnectBridge();
    }

    // Writes into the field of the topmost layer directly, so the popup has to be open already.
    static void Type(int field, const std::string& text) { Get<TextField>(field, Top()).setString(text); }

    // Needs an open lobby. The shop opens on the server's answer, so no shop button is pressed;
    // the second offer is then confirmed with a double press.
    void Buy() {
        Tell(MSG_GOLD_SHOP_RES, int32_t{0});
        Pause();
        Go(CUI_ShopPopup::kFirstOfSetA + 1);
        Hit(static_cast<int>(Answer::BuyGold), 2);
    }

    // An alias of the global record: what a test assigns is what the screens read, and what an
    // answer changes can be read back here.
    USER_RECORD& own = Config().own;
};

}  // namespace

TEST_F(LobbyShop, ADoublePressSendsOneRequest) {
    using Members = CUI_MemberShopPopup;
    using Item = CUI_Item_Popup;
    // Buttons of a question carry their Answer as tag, so they can stand in one list with ordinary
    // button tags.
    const auto tag = [](Answer answer) { return static_cast<int>(answer); };
    const struct {
        int member_grade;
        // The way from the lobby to the paying button; the last entry is the one pressed twice.
        std::vector<int> presses;
        int id;
        // The expected body as 32-bit words, lowest byte first, so 7 << 8 is a 7 in the second
        // byte. For the memberships the third word is the grade, one more than the row: row 1
        // gives 2. Opening row 2 and going back first shows that the abandoned choice is
        // forgotten.
        std::vector<int32_t> body;
    } cases[] = {
        {0,
         {Lobby::kCoins, CUI_CoinChangePopup::kPlus, CUI_CoinChangePopup::kExchange, tag(Answer::GoldToCoins)},
         MSG_COIN_CHANGE_REQ,
         {2}},
        {0,
         {Lobby::kMyInfo, Page::kStars, CUI_StarChangePopup::kExchange, tag(Answer::GoldToStars)},
         MSG_STAR_CHANGE_REQ,
         {0, 1}},
        {0,
         {Lobby::kMyInfo, Page::kFameTitle, CUI_BuyFamePopup::kFirstTitle + 7, tag(Answer::BuyFameTitle)},
         MSG_FAME_TITLE_REQ,
         {7 << 8}},
        {0,
         {Lobby::kMember, Members::RowTag(Members::kJoinPage, 2), Members::kBack,
          Members::RowTag(Members::kJoinPage, 1), Members::kOpenPage, Members::kJoin},
         MSG_MEMBER_JOIN_REQ,
         {0, 0, 2, 0}},
        {2,
         {Lobby::kMember, Members::RowTag(Members::kChangePage, 3), Members::kOpenPage, Members::kChange},
         MSG_MEMBER_CHANGE_REQ,
         {0, 0, 4, 0}},
        {3,
         {Lobby::kMember, Members::RowTag(Members::kExtendPage, 2), Members::kExtend},
         MSG_MEMBER_EXTEND_REQ,
         {0, 0, 3, 0}},
        {0,
         {Lobby::kMyInfo, Page::kRank, Item::kChangeRank, CUI_RankChangePopup::kWeaker, CUI_RankChangePopup::kChange},
         MSG_RANK_CHANGE_REQ,
         {108}},
        {0,
         {Lobby::kMyInfo, Page::kResetRecord, Item::kResetRecord, tag(Answer::ResetRecord)},
         MSG_RECORD_RESET_REQ,
         {}},
        {0,
         {Lobby::kMyInfo, Page::kResetDetails, Item::kResetDetails, tag(Answer::ResetDetails)},
         MSG_DETAIL_RESET_REQ,
         {}},
        {0, {Lobby::kMyInfo, Page::kDetails, 24}, MSG_USER_DETAIL_REQ, {1 << 8, 7}},
        {0, {Lobby::kMyInfo, Page::kLuckyChance, CUI_Lucky_Chance::kTry}, MSG_LUCKY_CHANCE_REQ, {}},
        {0,
         {Lobby::kMyInfo, Page::kFlag, CUI_Change_Flag::kLeft, CUI_Change_Flag::kRight, CUI_Change_Flag::kChange},
         MSG_NATION_FLAG_REQ,
         {1}},
    };
    // These amounts cover all cases at once, since nothing is charged without an answer. The 109
    // is also the starting point of the rank change, where one step weaker gives 108.
    own.rank = 109;
    own.stars = FAME_PRICE;
    own.lucky_points = 100;
    own.gold = 50;
    // A full table of blank entries leaves title 7 without a holder.
    Rankers().fame_titles.Set(std::vector<S_TITLENAME_INFO>(FAME_TITLES));
    for (const auto& one : cases) {
        SCOPED_TRACE(one.id);
        own.member_grade = static_cast<uint8_t>(one.member_grade);
        ComeBack();
        // The last press is recognised by its address, which works only because the loop variable
        // is a reference; a copy would never match.
        for (const int& press : one.presses) Hit(press, &press == &one.presses.back() ? 2 : 1);
        EXPECT_EQ(SentWords(one.id), one.body);
        EXPECT_TRUE(IsSilent());
        if (one.id == MSG_NATION_FLAG_REQ) continue;  // costs nothing

        ComeBack();  // the answer has not come, and the user tries again
        for (const int press : one.presses) Hit(press, 1);
        EXPECT_TRUE(IsSilent());
        EXPECT_TRUE(Reads(Text(Txt::WaitingForServer)));
        // Relies on each answer's id being one above that of its request. Even a zero result has
        // to end the waiting.
        Tell(one.id + 1, int32_t{});
        EXPECT_TRUE(Until([] { return !Reads(Text(Txt::WaitingForServer)); }, 1));
        // Takes out whatever was sent after the answer, so that the next case reads its own
        // request first.
        while (!IsSilent()) {}
    }
}

TEST_F(LobbyShop, RefusalsAreToldAndCostNothing) {
    const struct {
        int id;
        int32_t result;
        Txt text;
    } cases[] = {{MSG_FAME_TITLE_RES, -2, Txt::FameTaken},           {MSG_FAME_TITLE_RES, -6, Txt::FameNotNow},
                 {MSG_STAR_CHANGE_RES, -1, Txt::StarsNeedGold},      {MSG_MEMBER_EXTEND_RES, -1, Txt::MemberRefused},
                 {MSG_RECORD_RESET_RES, -1, Txt::RecordResetFailed}, {MSG_DETAIL_RESET_RES, -1, Txt::NoGamesToReset},
                 {MSG_AVATAR_RES, -1, Txt::AvatarRefused},           {MSG_RANK_REVERSE_RES, -4, Txt::TakeBackNoCoupon},
                 {MSG_USER_DETAIL_RES, -2, Txt::DetailsNeedGames},   {MSG_LUCKY_CHANCE_RES, -1, Txt::LuckyNoPrize},
                 {MSG_RANK_CHANGE_RES, -12, Txt::RankChangeNoGold}};
    const USER_RECORD before = own;
    for (const auto& one : cases) {
        SCOPED_TRACE(one.id);
        ComeBack();
        // Two bytes are too few for the result. Such a message has to be dropped without a change
        // to the record.
        Tell(one.id, int16_t{1});  // cut short
        // The zero bytes behind the result make the body long enough for answers that carry a
        // record, so that the result is what gets judged.
        Tell(one.id, one.result, std::array<char, sizeof(S_RES_USER_DETAILINFO)>{});
        EXPECT_TRUE(Says(one.text));
        EXPECT_EQ(std::memcmp(&own, &before, sizeof own), 0);
    }
}

TEST_F(LobbyShop, AReceiptIsReportedUntilItIsCredited) {
    ComeBack();
    Buy();
    const auto report = Sent<PURCHASE_REPORT>(MSG_PURCHASE_REQ);
    EXPECT_EQ(Str(report.product_id), "gamegold_10000");
    EXPECT_TRUE(IsSilent()) << "the second press has bought, too";

    // A new lobby must send the receipt again under the same order id, so the server can recognise
    // it as the same purchase.
    const auto reported_again = [&] {
        ComeBack();
        EXPECT_EQ(Str(Sent<PURCHASE_REPORT>(MSG_PURCHASE_REQ).order_id), Str(report.order_id));
    };
    reported_again();  // the answer has not come
    // A result of 0 keeps the receipt but does not repeat it at once; the silence shows that the
    // next try waits for another lobby.
    Tell(MSG_PURCHASE_RES, PURCHASE_RESULT{0, {}});
    EXPECT_TRUE(Says(Txt::PurchaseFailed));
    EXPECT_TRUE(IsSilent());

    own.user_key = 78;
    ComeBack();
    EXPECT_TRUE(IsSilent()) << "it is not this account's";

    own.user_key = 77;
    reported_again();
    // Only a result of 1 removes the receipt, as the silent lobby afterwards shows.
    Tell(MSG_PURCHASE_RES, PURCHASE_RESULT{1, {}});
    EXPECT_TRUE(Says(Txt::PackageDeliveredA3));
    ComeBack();
    EXPECT_TRUE(IsSilent());
}

TEST_F(LobbyShop, ARefusedReceiptDoesNotHoldUpTheNext) {
    // KeepReceipt stores the current purchase, so changing the order id between the calls leaves
    // two receipts in this order.
    for (const char* order : {"first", "second"}) {
        Purchase().order_id = order;
        KeepReceipt();
    }
    ComeBack();
    EXPECT_EQ(Str(Sent<PURCHASE_REPORT>(MSG_PURCHASE_REQ).order_id), "first");
    Tell(MSG_PURCHASE_RES, PURCHASE_RESULT{0, {}});
    // No new lobby is opened here: the refusal itself has to send the next receipt on its way,
    // while the refused one stays stored.
    EXPECT_EQ(Str(Sent<PURCHASE_REPORT>(MSG_PURCHASE_REQ).order_id), "second");
    Tell(MSG_PURCHASE_RES, PURCHASE_RESULT{1, {}});
    EXPECT_TRUE(IsSilent());
    ASSERT_EQ(OpenReceipts().size(), 1u);
    EXPECT_EQ(Str(OpenReceipts()[0].order_id), "first");
}

TEST_F(LobbyShop, TheAmountStaysWithinTheGoldHeld) {
    own.gold = 2;
    own.rank = RANK_NINE_DAN;
    ComeBack();
    // The cast to a reference throws when another popup is on top, so a wrong path fails here
    // instead of reading a wrong amount.
    const auto amount = [] { return dynamic_cast<CExchangePopup&>(*Top()).amount(); };
    using Coins = CUI_CoinChangePopup;
    // Coins stop at both ends: minus at 1 stays at 1, and two presses on plus reach 2, the gold
    // held. Stars go from 1 to 2 and then back to 1.
    Go(Lobby::kCoins, Coins::kMinus);
    EXPECT_EQ(amount(), 1);
    Go(Coins::kPlus, Coins::kPlus);
    EXPECT_EQ(amount(), 2);
    Go(Coins::kClose, Lobby::kMyInfo, Page::kStars, CUI_StarChangePopup::kPlus, CUI_StarChangePopup::kPlus);
    EXPECT_EQ(amount(), 1) << "stars go round";

    own.gold = 0;
    Go(CUI_StarChangePopup::kClose, Lobby::kCoins);
    // Without gold the popup offers no exchange but a way to the gold shop.
    EXPECT_FALSE(ButtonOf(Top(), Coins::kExchange));
    Go(Coins::kGoldShop);
    EXPECT_TRUE(Asked(MSG_GOLD_SHOP_REQ));

    // One below the price of 10, so the nickname cannot be bought.
    own.gold = 9;
    Go(Lobby::kMyInfo, Page::kNickname);
    EXPECT_FALSE(ButtonOf(Top(), CUI_Item_Popup::kChangeNickname));
    Go(CUI_Item_Popup::kGoldShop);
    EXPECT_TRUE(Asked(MSG_GOLD_SHOP_REQ));
}

TEST_F(LobbyShop, ANewcomerIsSoldNothingUseless) {
    own.games = 0;
    ComeBack();
    // The refusal comes on the profile page itself; the item popup must not open.
    Go(Lobby::kMyInfo, Page::kResetRecord);
    EXPECT_TRUE(Says(Txt::NoGamesToReset));
    EXPECT_FALSE(Find(Lobby::kItem));
    Go(Page::kStars);
    EXPECT_TRUE(Says(Txt::StarsForNineDan));
    EXPECT_FALSE(ButtonOf(Top(), CUI_StarChangePopup::kExchange));
}

TEST_F(LobbyShop, TheRankItemKeepsItsLimits) {
    // Six steps up from 15 stop at 10, and three down from 17 stop at 18, the lowest. A user at 18
    // where 15 is the lowest is brought to 15, and one at 101 with reference 102 cannot go higher.
    const struct {
        int own, reference, lowest, steps, chosen;  // steps: above 0 stronger
    } cases[] = {{101, 109, 18, -2, 2},  {1, 109, 18, 1, 101}, {3, 102, 18, 3, 2},    {101, 102, 18, 1, 101},
                 {103, 109, 18, 4, 105}, {15, 109, 18, 6, 10}, {17, 109, 18, -3, 18}, {18, 109, 15, -1, 15}};
    ComeBack();
    Go(Lobby::kMyInfo);
    for (const auto& one : cases) {
        own.rank = static_cast<uint8_t>(one.own);
        Config().limits.reference_rank = static_cast<uint8_t>(one.reference);
        Config().limits.lowest_rank = static_cast<uint8_t>(one.lowest);
        Go(Page::kRank, CUI_Item_Popup::kChangeRank);
        // The sign picks the button and the size gives the number of presses, which may exceed the
        // steps allowed.
        Hit(one.steps > 0 ? CUI_RankChangePopup::kStronger : CUI_RankChangePopup::kWeaker, std::abs(one.steps));
        // The popup's rank is converted to the numbering of the table, where dan ranks start at
        // 101.
        EXPECT_EQ(Rank_ByStrength(dynamic_cast<CUI_RankChangePopup&>(*Top()).Get_Rank()), one.chosen) << one.own;
        Go(CUI_RankChangePopup::kClose);
    }
}

TEST_F(LobbyShop, OnlyTheNameThatWasFoundFreeIsBought) {
    using Popup = CUI_NickChangePopup;
    ComeBack();
    Go(Lobby::kMyInfo, Page::kNickname, CUI_Item_Popup::kChangeNickname);
    Type(Popup::kField, "ab");
    Go(Popup::kCheck);
    EXPECT_TRUE(Asked(MSG_NICKNAME_CHECK_REQ));
    Tell(MSG_NICKNAME_CHECK_RES, int32_t{1});
    EXPECT_TRUE(Says(Txt::NicknameFree));
    // A changed text makes the earlier answer void, although "ab" was found free.
    Type(Popup::kField, "abc");
    Go(Popup::kChange);
    EXPECT_TRUE(Says(Txt::CheckNicknameFirst));
    Go(Popup::kCheck);
    EXPECT_TRUE(Asked(MSG_NICKNAME_CHECK_REQ));
    Tell(MSG_NICKNAME_CHECK_RES, int32_t{0});
    // The request to check first must have faded, or the expectation below would read the old
    // text.
    Pause(3);
    Go(Popup::kChange);
    EXPECT_FALSE(Says(Txt::CheckNicknameFirst)) << "the nickname has been checked";
    // Going back to a name that was once free is not enough: it is checked again, since the last
    // answer was about "abc".
    Type(Popup::kField, "ab");
    Go(Popup::kCheck);
    EXPECT_TRUE(Asked(MSG_NICKNAME_CHECK_REQ));
    Tell(MSG_NICKNAME_CHECK_RES, int32_t{1});
    Hit(Popup::kChange, 2);
    EXPECT_EQ(Str(Sent<NICKNAME_REQ>(MSG_NICKNAME_REQ).nickname), "ab");
    EXPECT_TRUE(IsSilent());
}

TEST_F(LobbyShop, TheEditorBuildsAnAvatarPartByPart) {
    using Editor = CUI_AvatarChange;
    own.avatar = {};
    own.gold = 0;
    ComeBack();
    Go(Lobby::kMyInfo, Page::kMakeAvatar, CUI_CheckAvatarChange::kMake);
    EXPECT_TRUE(Says(Txt::AvatarNeedsGold)) << "before the user has made one";
    own.gold = AVATAR_PRICE;
    Go(Lobby::kMyInfo, Page::kMakeAvatar, CUI_CheckAvatarChange::kMake);
    // One cell for each page in turn. The 5 of the first page arrives as 22, and the sixth and
    // seventh pages fill each other's place in the record: the 8 tapped before the 7 is stored
    // after it.
    for (const int cell : {5, 11, 2, 3, 4, 8, 7, 1}) {
        Go(Editor::kFirstCell + cell);
        Hit(Editor::kNext, 2);  // the second tap finds the page sliding
    }
    Hit(Editor::kDone, 2);
    const S_AVATAR_INFO sent = Sent<AVATAR_REQ>(MSG_AVATAR_REQ).avatar, wanted{22, 11, 2, 3, 4, 7, 8, 1};
    EXPECT_EQ(std::memcmp(&sent, &wanted, sizeof sent), 0);
    EXPECT_TRUE(IsSilent());

    // The price is taken with this answer and not with the press. The animal avatar goes from 5 to
    // 105, so the added 100 marks that the made avatar is in use.
    Tell(MSG_AVATAR_RES, OPTION_MSG{1, 0, 0, 0});
    EXPECT_TRUE(Says(Txt::AvatarChanged));
    EXPECT_EQ(own.gold, 0);
    EXPECT_EQ(own.animal_avatar, 105);
    // The same answer comes twice and the result must still be 5; a handler that merely toggled
    // would be back at 105.
    for (int press = 0; press < 2; ++press) Tell(MSG_AVATAR_SWITCH_RES, OPTION_MSG{1, 2, 0, 0});
    Pause();
    EXPECT_EQ(own.animal_avatar, 5);
}

TEST_F(LobbyShop, TakingBackALossIsOfferedForWhatTheUserCanPay) {
    using Offer = CUI_RankReverse;
    constexpr int kCoins = TAKE_BACK_PRICE[PAY_COINS], kGold = TAKE_BACK_PRICE[PAY_GOLD];
    // When both coins and gold suffice, gold is preselected unless the user picks coins. Picking
    // gold with one too little leaves the payment at coins.
    const struct {
        int coins, gold, coupons, pressed, paid;  // pressed: a payment, 0 none; paid: 0 when nothing is offered
    } cases[] = {{kCoins - 1, kGold - 1, 0, 0, 0},
                 {kCoins, 0, 0, 0, PAY_COINS},
                 {10, 5, 1, 0, PAY_COUPON},
                 {20, kGold, 0, 0, PAY_GOLD},
                 {20, 1, 1, 0, PAY_COUPON},
                 {kCoins, kGold, 0, 0, PAY_GOLD},
                 {kCoins, kGold, 0, PAY_COINS, PAY_COINS},
                 {kCoins, kGold - 1, 0, PAY_GOLD, PAY_COINS}};
    for (const auto& one : cases) {
        own.coins = one.coins;
        own.gold = one.gold;
        own.coupons = static_cast<uint16_t>(one.coupons);
        // Has to be set for each case, because the end of each one leaves the state at kArmed.
        Config().after_game.reverse = AfterGame::kDue;
        ComeBack();
        Pause();
        // Payments count from 1 while their buttons start at kFirstPayment, hence the -1; 0 leaves
        // the preselected one.
        if (one.pressed) Go(Offer::kFirstPayment + one.pressed - 1);
        if (one.paid) {
            Hit(Offer::kTakeBack, 2);
            EXPECT_EQ(Sent<int32_t>(MSG_RANK_REVERSE_REQ), one.paid);
            EXPECT_EQ(Config().after_game.reverse, AfterGame::kDue) << "the connection may break";
            Tell(MSG_RANK_REVERSE_RES, int32_t{TAKE_BACK_NOTHING});
            Pause();
        }
        EXPECT_FALSE(Find(Lobby::kRankReverse));
        EXPECT_EQ(Config().after_game.reverse, AfterGame::kArmed);
    }
}

TEST_F(LobbyShop, AMembershipThatCostsTooMuchIsRefusedBeforeItsQuestion) {
    using Members = CUI_MemberShopPopup;
    // Exactly the price at index 2: row 1 can be paid, row 2 not.
    own.gold = kMemberPrice[2];
    const struct {
        int member_grade, row;
        bool info, refused;
    } cases[] = {{0, Members::RowTag(Members::kJoinPage, 1), true, false},
                 {0, Members::RowTag(Members::kJoinPage, 2), true, true},
                 {3, Members::RowTag(Members::kExtendPage, 2), false, true}};
    for (const auto& one : cases) {
        SCOPED_TRACE(one.row);
        own.member_grade = static_cast<uint8_t>(one.member_grade);
        ComeBack();
        Go(Lobby::kMember);
        Go(one.row);
        EXPECT_EQ(Says(Txt::RankChangeNoGold), one.refused);
        // A refused grade can still be read about, but its page lacks the button to join.
        if (one.info) Go(Members::kOpenPage);
        EXPECT_EQ(Find(Members::kJoin) != nullptr, !one.refused);
        EXPECT_FALSE(Find(Members::kExtend));
    }
}

TEST_F(LobbyShop, ADemotionIsShownOnlyWhenTheLossStays) {
    Config().lobby.tab = CLobbyScene::kRecords;  // where no row shows a rank
    // The 1 has to come last, because the check after the loop is about the third success of the
    // day.
    for (const int answer : {0, -1, 1}) {        // 0: the offer is declined
        Config().after_game.rank_change = 2;
        Config().after_game.reverse = AfterGame::kDue;
        own.rank_reverses = 2;
        ComeBack();
        EXPECT_FALSE(Says(Txt::Demoted));
        Go(answer ? CUI_RankReverse::kTakeBack : CUI_RankReverse::kClose);
        if (answer) Tell(MSG_RANK_REVERSE_RES, int32_t{answer});
        EXPECT_EQ(Says(Txt::Demoted), answer != 1) << answer;
        // The records tab shows no rank, so the rank text can come only from the announcement.
        EXPECT_EQ(Reads(RankText(own.rank)), answer != 1) << "the new rank";
    }
    EXPECT_EQ(Config().after_game.reverse, AfterGame::kNoOffer) << "that was the third of the day";
}

TEST_F(LobbyShop, NoButtonWorksInTheDarkBehindANewRank) {
    Config().after_game.rank_change = AfterGame::kPromoted;
    ComeBack();
    ASSERT_TRUE(Says(Txt::Promoted));
    Press(Lobby::kMyInfo);
    EXPECT_FALSE(Says(Txt::ProfileTitle));
    // Once the announcement has gone, the same button has to work again.
    Pause(3);
    Press(Lobby::kMyInfo);
    EXPECT_TRUE(Says(Txt::ProfileTitle));
}

TEST_F(LobbyShop, OnlyCodesOfTwelveBytesAreSent) {
    ComeBack();
    Go(Lobby::kMyInfo, Page::kCoupon);
    // The last code has four syllables of three bytes each in UTF-8, so 12 bytes but only 4
    // characters. As it is the first code found sent, the ones of 11 and 13 bytes were held back.
    for (const char* code : {"ELEVENBYTES", "THIRTEENBYTES", "바둑바둑"}) {
        Type(CUI_CouponPopup::kField, code);
        Go(CUI_CouponPopup::kRedeem);
    }
    EXPECT_EQ(Str(Sent<COUPON_REQ>(MSG_COUPON_REQ).code), "바둑바둑");
    Pause(3);
    Tell(MSG_COUPON_RES, COUPON_RES{0, {}, 5, 20});
    EXPECT_TRUE(Until([] { return Reads("Coins 5, Gold 20 received"); }, 1));
}
