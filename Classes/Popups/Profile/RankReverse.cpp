/*
 * Offers to take back a lost game for coins, gold or a coupon, and remembers which payment the
 * user picked. The constructor picks a first choice and draws the rows; a press on a row checks
 * the user's means again, stores the choice and redraws the circles. Only the take back button
 * reports, and choice() then tells the payment. The box at the bottom works apart from this and
 * changes a stored setting at once.
 */
#include "Popups/Profile/RankReverse.h"

#include <algorithm>

#include "State/ConfigInfo.h"
#include "UI/Messages.h"

namespace {

// Indexed by payment, which counts from 1, so entry 0 is an empty filler.
constexpr struct {
    Txt text, missing;
} kPayments[] = {{},
                 {Txt::TakeBackForCoins, Txt::TakeBackNoCoins},
                 {Txt::TakeBackForGold, Txt::TakeBackNoGold},
                 {Txt::TakeBackForCoupon, Txt::TakeBackCouponMissing}};
// A new payment has to be added to both tables, or the build stops here.
static_assert(std::size(kPayments) == std::size(TAKE_BACK_PRICE));
// Must follow the numbers of the payments: MakeButton() derives a tag from the number, and
// OnPress() uses that tag as an index into this list.
constexpr TAKE_BACK_PAYMENT kInOrder[] = {PAY_COINS, PAY_GOLD, PAY_COUPON};
constexpr float kBoxX = -160, kNeverAgainY = 125;
constexpr int kTick = 9;

bool CanPay(TAKE_BACK_PAYMENT payment) {
    const USER_RECORD& own = Config().own;
    const int owned = payment == PAY_COINS ? own.coins : payment == PAY_GOLD ? own.gold : own.coupons;
    return owned >= TAKE_BACK_PRICE[payment];
}

// The cheapest payment that the user can afford: coupons buy nothing else, and the price in gold would buy fewer coins
// than the price in coins.
TAKE_BACK_PAYMENT FirstChoice() {
    static_assert(TAKE_BACK_PRICE[PAY_GOLD] * COINS_PER_GOLD < TAKE_BACK_PRICE[PAY_COINS]);
    // Coins are also the answer when the user can pay none of the prices.
    return CanPay(PAY_COUPON) ? PAY_COUPON : CanPay(PAY_GOLD) ? PAY_GOLD : PAY_COINS;
}

// Gives -170, -104 and -38 for payments 1 to 3.
float RowOf(TAKE_BACK_PAYMENT payment) { return -170 + 66.0f * (payment - 1); }

}  // namespace

bool CUI_RankReverse::IsWorthOffering() { return std::ranges::any_of(kInOrder, CanPay); }

CUI_RankReverse::CUI_RankReverse() {
    m_bBackKey = m_bShields = m_bUnasked = true;
    m_nChoice = FirstChoice();
    MakeFrame({.frame = 3, .title = Txt::TakeBackTitle, .with_close = false});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/popup_text_area.webp", .y = -103, .z = 1, .fixed = {603, 233}});
    Make_TextTTF(m_pContentLayer, {.text = Txt::TakeBackLead, .y = -295, .z = 2, .size = 28, .width = 585});
    Make_TextTTF(m_pContentLayer, {.text = Txt::TakeBackLimit, .y = 52, .z = 2, .width = 560});
    Make_TextTTF(m_pContentLayer, {.text = Txt::TakeBackSettingsNote, .y = 218, .z = 2, .color = kMist, .width = 600});
    const auto beside_box = [&](Txt text, float y) {
        Make_TextTTF(m_pContentLayer,
                     {.text = text, .x = 70, .y = y, .z = 2, .size = 28, .align = Align::Left, .width = 360});
    };
    for (const TAKE_BACK_PAYMENT payment : kInOrder) beside_box(kPayments[payment].text, RowOf(payment));
    beside_box(Txt::DoNotShowAgain, kNeverAgainY);
    AddButton({.file = "popup/new_circle_1.webp", .x = kBoxX, .y = kNeverAgainY, .z = 4, .tag = kNeverAgain});
    AddButton({.look = kMain, .text = Txt::TakeBack, .x = -150, .y = 355, .z = 4, .tag = kTakeBack});
    AddButton({.look = kSecond, .text = Txt::TakeBackCancel, .x = 150, .y = 355, .z = 4, .tag = kClose});
    MakeButton();
}

void CUI_RankReverse::MakeButton() {
    // Clears tags 5 to 7, the three circles, and stops before the box with tag 8, which stays.
    Remove_Tags(m_pContentLayer, kFirstPayment, kNeverAgain - 1);
    for (const TAKE_BACK_PAYMENT payment : kInOrder) {
        const bool chosen = payment == m_nChoice;
        AddButton({.file = chosen ? "popup/new_circle_2.webp" : "popup/new_circle_1.webp",
                   .x = kBoxX,
                   .y = RowOf(payment),
                   .z = 4,
                   .tag = kFirstPayment + (payment - 1),
                   .state = CanPay(payment) ? ButtonState::On : ButtonState::Asleep});
    }
}

void CUI_RankReverse::ToggleOffer() {
    // The setting says whether to offer, the box says the opposite: turning the offer off draws
    // the tick.
    const bool offer = !Stored::ReverseOffer.Get();
    Stored::ReverseOffer.Set(offer);
    m_pContentLayer->removeChild(kTick);
    if (!offer)
        Make_Sprite(m_pContentLayer,
                    {.file = "popup/check_icon.webp", .x = kBoxX, .y = kNeverAgainY, .z = 5, .tag = kTick});
}

void CUI_RankReverse::OnPress(int tag) {
    if (tag == kTakeBack) return Report(tag);
    if (tag == kNeverAgain) return ToggleOffer();
    // Only the row tags 5 to 7 may get this far; tag 6 gives index 1, gold.
    const TAKE_BACK_PAYMENT payment = kInOrder[tag - kFirstPayment];
    // A row the user cannot pay is refused with its own message, and the earlier choice stands.
    if (!CanPay(payment)) return Alarm_msg(this, kPayments[payment].missing, 2);
    m_nChoice = payment;
    MakeButton();
}
