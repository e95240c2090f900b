/*
 * Lays out the popups that offer rewards for watching adverts, the one that asks for consent to
 * full adverts, and the one that asks for a review. Each reads the user's record and the server's
 * settings once, in its constructor, and is not redrawn afterwards. They play no advert and grant
 * nothing: every button only carries a result tag, and there is no OnPress() here to act on it.
 * One class covers six kinds of advert popup, with a method for each layout.
 */
#include "Popups/Rewards/RewardAD.h"

#include <algorithm>
#include <vector>

#include "State/ConfigInfo.h"
#include "State/Rewards.h"
#include "UI/Messages.h"

static void Make_Line(Node* layer, const Wording& text, float y, int size, Rgb color = kWhite, float width = 600) {
    Make_TextTTF(layer, {.text = text, .y = y, .z = 3, .size = size, .color = color, .width = width});
}

// ---- CUI_SelectADPopup ----

CUI_SelectADPopup::CUI_SelectADPopup() {
    // The wheel has to stay last, because the loop below leaves it out by stopping after two
    // entries.
    static constexpr struct {
        Result tag;
        const char* picture;
        Txt name;
    } kOffers[] = {{kCoins, "lobby/baduk_adcoin2_bt_1.webp", Txt::DailyCoinsTitle},
                   {kCoupon, "lobby/baduk_adcoupon_bt_1.webp", Txt::StampCardTitle},
                   {kWheel, "lobby/baduk_ad_roulette_bt_1.webp", Txt::WheelTitle}};
    m_bShields = true;
    MakeFrame({.title = Txt::FreeCoinsButton});
    // The wheel needs both the Korean version and the server's consent.
    const bool wheel = NationCode() == KOREAN && Config().server.roulette_offer == 1;
    for (int i = 0; i < (wheel ? 3 : 2); ++i) {
        // Keeps the row centered: three buttons stand at -200, 0 and 200, two at -113 and 113.
        const float x = wheel ? 200.f * i - 200 : 226.f * i - 113;
        AddButton({.file = kOffers[i].picture, .x = x, .y = -66, .z = 4, .tag = kOffers[i].tag, .scale = 1.5f});
        Make_TextTTF(m_pContentLayer, {.text = kOffers[i].name, .x = x, .y = 30, .z = 3, .size = 20});
    }
    // The picture tells whether the user has already agreed to full adverts; the tag is the same
    // either way.
    AddButton({.file = Config().own.full_view_advert == 1 ? "lobby/baduk_adcoin4.webp" : "lobby/baduk_adcoin3.webp",
               .text = Txt::FullAdvertTitle,
               .y = 142,
               .z = 4,
               .tag = kFullView,
               .dx = 45});
}

// ---- CUI_GameReWardAD ----

CUI_GameReWardAD::CUI_GameReWardAD(Kind kind) {
    m_bBackKey = m_bShields = true;
    // The three questions share one layout and differ in texts, in the tag of the watch button and
    // in the tag that closing reports. The other kinds have layouts of their own and close with
    // kClose.
    switch (kind) {
        case kCoin: MakeQuestion(Txt::AskCoinAdvert, Txt::CoinAdvertNote, kWatchCoin, kNo); break;
        case kDaily: MakeQuestion(Txt::DailyGift, Txt::DailyGiftNote, kWatchDaily, kBack); break;
        case kTimer: MakeQuestion(Txt::HourlyCoin, Txt::HourlyCoinNote, kWatchTimer, kClose); break;
        case kCoinRow: MakeCoinRow(); break;
        case kStampCard: MakeStampCard(); break;
        case kWheelBoard: MakeWheelBoard(); break;
    }
}

// The close button has a tag of its own, and the back key keeps kBack.
void CUI_GameReWardAD::MakeHead(int frame, Txt title, Result close) {
    // MakeFrame() must run between the two assignments, as it gives the close button the tag held
    // at that moment. In the coin question the close button thus reports kNo, while the back key
    // reports kBack.
    m_nCloseTag = close;
    MakeFrame({.frame = frame, .title = title});
    m_nCloseTag = kBack;
}

// The daily gift is recognized by its watch tag: it puts the text in the title and shows three
// coins, where the others use a general title, set the text above the coin and show a single one.
void CUI_GameReWardAD::MakeQuestion(Txt text, Txt note, Result watch, Result close) {
    const bool gift = watch == kWatchDaily;
    MakeHead(1, gift ? text : Txt::Notice, close);
    // The values are places, -70, 70 and 0 after scaling by 70. The middle coin comes last and is
    // the larger one.
    for (const int i : gift ? std::vector{-1, 1, 0} : std::vector{0})  // the reward
        Make_Sprite(m_pContentLayer, {.file = "popup/icon_coin_big.webp",
                                      .x = 70.f * static_cast<float>(i),
                                      .y = i ? -170.f : -178.f,
                                      .z = 3,
                                      .scale = i ? 0.75f : 0.9f});
    if (!gift) Make_Line(m_pContentLayer, text, -85, 28);
    Make_Line(m_pContentLayer, note, gift ? -35 : -5, gift ? 28 : 20);
    // Only a question that closes with kNo gets a second button; otherwise the watch button moves
    // to the middle.
    if (close == kNo) AddButton({.look = kSecond, .text = Txt::No, .x = -150, .y = 190, .z = 4, .tag = kNo});
    AddButton({.look = kMain, .text = Txt::View, .x = close == kNo ? 150.f : 0.f, .y = 190, .z = 4, .tag = watch});
}

// Shows the coins as four above three. With 3 taken, coins 0 to 2 are ticked, coin 3 is the
// button, and the later ones are faint. Once all are taken, no index equals the count, so there is
// no button left to press.
void CUI_GameReWardAD::MakeCoinRow() {
    constexpr Vec2 kPlaces[kAdvertRow] = {{-215, -24}, {-72, -24}, {72, -24}, {215, -24},
                                          {-145, 88},  {0, 88},    {145, 88}};
    constexpr const char* kCoinPicture = "popup/icon_coin_big.webp";
    const int taken = Config().own.attendance_days;
    MakeHead(1, Txt::DailyCoinsTitle, kClose);
    Make_Line(m_pContentLayer, Fill(Txt::DailyCoinsLeft, kAdvertRow - taken), -142, 28, kBrass);
    Make_Line(m_pContentLayer, Txt::DailyCoinsNote, 212, 20);
    for (int i = 0; i < kAdvertRow; ++i) {
        const auto [x, y] = kPlaces[i];
        // Coins in succession get different tags, odd and even, so the result also tells which of
        // the two was pressed.
        if (i == taken)
            AddButton({.file = kCoinPicture, .x = x, .y = y, .z = 4, .tag = i % 2 ? kWatchOddCoin : kWatchEvenCoin});
        else
            Make_Sprite(m_pContentLayer, {.file = i < taken ? "popup/icon_coin_big_check.webp" : kCoinPicture,
                                          .x = x,
                                          .y = y,
                                          .z = 4,
                                          .opacity = i < taken ? 255 : 100});
    }
}

void CUI_GameReWardAD::MakeStampCard() {
    // The count is part of the picture names and of the number still missing, so it is kept from 0
    // to kAdvertRow: a higher count would ask for pictures beyond the row and show a negative
    // number.
    const int stamps = std::clamp<int>(Config().own.coupon_stamps, 0, kAdvertRow);
    MakeHead(3, Txt::StampCardTitle, kClose);
    Make_Line(m_pContentLayer, Txt::StampCardLead, -280, 28, kBrass);
    Make_Line(m_pContentLayer, Txt::StampPerAdvert, -190, 20);
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_ad_coupon_bg.webp", .y = -50, .z = 4});
    // All stamps are placed exactly where the card is, at the same z, and are added after it;
    // stamp 1 comes first, and 3 stamps use pictures 1 to 3.
    for (int i = 1; i <= stamps; ++i)
        Make_Sprite(m_pContentLayer,
                    {.file = "popup/popup_ad_coupon_" + std::to_string(i) + ".webp", .y = -50, .z = 4});
    Make_Line(m_pContentLayer, Fill(Txt::StampsMissing, kAdvertRow - stamps), 50, 20, kBrass);
    Make_Line(m_pContentLayer,
              Text(Txt::StampPause) + "\n" + Text(Txt::StampsPerCoupon) + "\n" + Text(Txt::StampDailyLimit), 140, 24);
    Make_Line(m_pContentLayer, Txt::StampCouponUse, 235, 28);
    AddButton(
        {.file = "popup/reserve_bt_1.webp", .text = Txt::StampWatch, .y = 350, .z = 4, .tag = kWatchStamp, .size = 28});
}

// The prizes go from right to left, the lower row first.
void CUI_GameReWardAD::MakeWheelBoard() {
    MakeHead(3, Txt::WheelTitle, kClose);
    Make_Line(m_pContentLayer, Txt::WheelLead, -280, 28, kBrass);
    Make_Line(m_pContentLayer, Txt::OneSpinADay, -210, 20);
    for (int prize = 1; prize <= kWheelPrizes; ++prize) {
        // Prize 1 stands at 200, 146 and prize 3 at -200, 146; prize 4 starts the upper row at
        // 200, -70. The row depends on the whole-number division being done before the
        // multiplication.
        const float x = 200 - (prize - 1) % 3 * 200, y = 146 - (prize - 1) / 3 * 216;
        // The box is made before the item, as both have the same place and z.
        for (const std::string& name : {std::string("box"), "item_" + std::to_string(prize)})
            Make_Sprite(m_pContentLayer, {.file = "popup/roulette/roulette_" + name + ".webp", .x = x, .y = y, .z = 2});
        Make_TextTTF(
            m_pContentLayer,
            {.text = Numbered(Txt::PrizeName1, prize), .x = x, .y = y - 70, .z = 3, .size = 20, .color = kBrass});
        Make_TextTTF(m_pContentLayer,
                     {.text = Numbered(Txt::PrizeNote1, prize), .x = x, .y = y + 65, .z = 3, .size = 16});
    }
    // A positive state means a spin is ready, 0 asks for an advert first, and a negative one makes
    // the button look unchosen while keeping the advert text. The tag is kSpin in all three cases,
    // so the state has to be looked at again when the result is handled.
    AddButton({.file = "popup/option/baduk_setting2_pw_btn_n.webp",
               .text = Config().own.roulette_state > 0 ? Txt::Spin : Txt::WatchAndSpin,
               .y = 330,
               .z = 4,
               .tag = kSpin,
               .size = 28,
               .state = Config().own.roulette_state < 0 ? ButtonState::Unchosen : ButtonState::On});
}

// ---- CUI_OpeningADPopup ----

CUI_OpeningADPopup::CUI_OpeningADPopup() {
    // A user who has agreed before still gets the whole popup, but with the agree button off and a
    // message that says why. Cancel stays on, which matters because the frame has no close button.
    const bool agreed = Config().own.full_view_advert == 1;
    m_bShields = true;
    MakeFrame({.frame = 3, .title = Txt::FullAdvertTitle, .title_size = 32, .with_close = false});
    Make_Line(m_pContentLayer, Txt::FullAdvertLead, -280, 32);
    Make_Line(m_pContentLayer, Txt::FullAdvertOffer, -200, 22);
    Make_Line(m_pContentLayer, Txt::FullAdvertWhen, -145, 22, kBrass);
    Make_Sprite(m_pContentLayer, {.file = "popup/change_bg.webp", .y = 80, .z = 1, .fixed = {585, 340}});
    Make_Line(m_pContentLayer, Txt::FullAdvertThanks, 40, 28, kWhite, 500);
    Make_Line(m_pContentLayer, Txt::FullAdvertCoins, 100, 24, kYellow, 500);
    AddButton({.look = kMain,
               .text = Txt::FullAdvertAgree,
               .x = -150,
               .y = 350,
               .z = 4,
               .tag = kAgree,
               .state = agreed ? ButtonState::Off : ButtonState::On});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 350, .z = 4, .tag = kCancel});
    if (agreed) Alarm_msg(this, Txt::FullAdvertAgreed, 2);
}

// ---- CUI_ReviewPopup ----

CUI_ReviewPopup::CUI_ReviewPopup() {
    // Without a close button in the frame, the answer is one of the two buttons; both only report,
    // and opening the review page is not done here.
    MakeFrame({.title = Txt::Notice, .title_size = 32, .with_close = false});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    Make_Line(m_pContentLayer, Txt::AskReview, -70, 32, kWhite, 590);
    AddButton({.look = kMain, .text = Txt::Review, .x = -150, .y = 190, .z = 4, .tag = kReview});
    AddButton({.look = kSecond, .text = Txt::ReviewLater, .x = 150, .y = 190, .z = 4, .tag = kLater});
}
