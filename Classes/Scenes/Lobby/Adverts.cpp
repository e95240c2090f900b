/*
 * Puts the advert buttons on a lobby tab and leads from a button through an offer popup to the
 * start of an advert or of the wheel. ShowOffer() opens the offers, and their results come back to
 * onRewardADPopupCallbackFnc(), which first asks Hindrance() whether the choice is possible now.
 * The server's answers enter at OnAdvertMessage() and update the counters in Config() that these
 * checks read. own.roulette_state links the offer with the wheel: below 0 there are no more spins,
 * at 0 an advert has to come first, and above 0 it is the prize already drawn.
 */
#include "Net/SocketMng.h"
#include "Popups/Rewards/RewardAD.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Bridge.h"
#include "Services/Sounds.h"
#include "State/Rewards.h"
#include "UI/Messages.h"

// The lobby only starts an advert. The bridge tells the server when it has been watched, and what it has earned comes
// with the own record.

using Offer = CUI_GameReWardAD;

// ---- the buttons between help and membership ----

void CLobbyScene::Make_RewardButton() {
    if (m_nTab != kMatch && m_nTab != kWatch && m_nTab != kRecords) return;  // the others have no room for them
    if (ShowsRecords(CMyGiboListView::kOwn) || ShowsRecords(CMyGiboListView::kBookmarks))
        return;  // these can be deleted
    // The old nodes go first, because MSG_AD_COIN_NTF calls this method again while the tab may
    // already have them.
    Remove_Tags(m_pTab, kMakerLogo, kCouponAdvert);
    const auto button = [this](int tag, const char* file, float x, Txt text, void (CLobbyScene::*open)()) {
        const auto on_click = [this, open](int) {
            My_PlaySound(kClick);
            (this->*open)();
        };
        Make_Button(m_pTab, {.file = file,
                             .text = text == Txt::None ? "" : Text(text),
                             .on_click = on_click,
                             .x = x,
                             .y = 550,
                             .z = 4,
                             .tag = tag,
                             .size = ByNation(20, 20, 19, 20),  // 無料コイン in one line
                             .dy = 32});
    };
    const SERVER_OPTION& server = Config().server;
    // Two buttons stand at -65 and 65 when advert_buttons is 1. When it is 0, the logo stays until
    // MSG_AD_COIN_NTF has set coin_available; then one button takes the middle. Other values keep
    // the logo.
    if (server.advert_buttons == 1 && server.new_advert_layout) {
        button(kAdvertChoice, "lobby/baduk_adcoin5.webp", -65, Txt::FreeCoinsButton, &CLobbyScene::callback_selectad);
        button(kGameTime, "lobby/baduk_time_setup.webp", 65, Txt::GameTimeButton, &CLobbyScene::ShowTimeSetup);
    } else if (server.advert_buttons == 1) {
        button(kCoinAdvert, "lobby/baduk_adcoin2_bt_1.webp", -65, Txt::None, &CLobbyScene::callback_adcoin);
        button(kCouponAdvert, "lobby/baduk_adcoupon_bt_1.webp", 65, Txt::None, &CLobbyScene::callback_adResetcoupon);
    } else if (server.advert_buttons == 0 && Config().adverts.coin_available) {
        button(kCoinAdvert, "lobby/baduk_adcoin_bt_1.webp", 0, Txt::None, &CLobbyScene::callback_adcoin);
    } else {
        Make_Sprite(m_pTab, {.file = "lobby/lobby_velmora_logo.webp", .y = 550, .z = 7, .tag = kMakerLogo});
    }
}

void CLobbyScene::PressFreeCoin() {
    My_PlaySound(kClick);
    // MSG_AD_TIMER_NTF sets coin_minutes to 60, and until it is down to 0 a press gives only this
    // message and no offer.
    if (Config().line.coin_minutes > 0) return Alarm_msg(this, Txt::HourlyCoinNotReady, 2);
    ADTimerUpdate();
    ShowOffer(Offer::kTimer);
}

void CLobbyScene::callback_selectad() {
    using Choice = CUI_SelectADPopup;
    auto* popup = Choice::create();
    const auto on_result = [this, popup](int result) {
        // This result leaves the choice open and lays the message on it. Every other result closes
        // the popup before the next one opens.
        if (result == Choice::kAgreedAlready) return Alarm_msg(popup, Txt::FullAdvertAgreed, 2);
        popup->closePopup();
        if (result == Choice::kCoins) callback_adcoin();
        if (result == Choice::kCoupon) callback_adResetcoupon();
        if (result == Choice::kWheel) ShowOffer(Offer::kWheelBoard);
        if (result == Choice::kFullView) OfferFullView();
    };
    popup->showPopup(this, {.on_result = on_result});
}

void CLobbyScene::callback_adcoin() {
    // Without the two buttons there is a single coin offer. The row of daily coins has its own
    // limit, which is checked here before the offer opens and again in Hindrance() when an advert
    // is chosen.
    if (Config().server.advert_buttons != 1) return ShowOffer(Offer::kCoin);
    if (Config().own.attendance_days >= kAdvertRow) return Alarm_msg(this, Txt::DailyCoinsUsedUp, 1);
    ShowOffer(Offer::kCoinRow);
}

void CLobbyScene::callback_adResetcoupon() {
    if (Config().server.coupon_advert) ShowOffer(Offer::kStampCard);
}

void CLobbyScene::OfferFullView() {
    auto* popup = CUI_OpeningADPopup::create();
    const auto on_result = [this, popup](int result) {
        popup->closePopup();
        if (result != CUI_OpeningADPopup::kAgree) return;
        Alarm_msgByText(this, Text(Txt::FullAdvertThanks) + "\n" + Text(Txt::FullAdvertCoins), 2);
        Send(MSG_AD_FULL_VIEW_REQ);
        // Set at once, without waiting for an answer to the request.
        Config().own.full_view_advert = 1;
    };
    popup->showPopup(this, {.on_result = on_result});
}

// ---- the offers ----

void CLobbyScene::TodayRewardEvent() {
    // Cleared as the offer opens, whether or not the user then takes it.
    Config().server.daily_reward = 0;
    ShowOffer(Offer::kDaily);
}

// All offers share the tag kOffer, so Close_Popup(this, kOffer) reaches whichever of them is open.
void CLobbyScene::ShowOffer(int kind) {
    Offer::create(static_cast<Offer::Kind>(kind))->showPopup(this, {kOffer, [this](int result) {
                                                                        onRewardADPopupCallbackFnc(result);
                                                                    }});
}

static std::string StampPauseText(int minutes) {
    return Text(Txt::StampPause) + "\n" + Fill(Txt::StampNextAdvert, minutes);
}

// Why the advert of this button cannot be shown now; empty when it can
static std::string Hindrance(int result) {
    const CConfigInfo& config = Config();
    switch (result) {
        case Offer::kWatchCoin:
        case Offer::kWatchDaily:
        case Offer::kWatchTimer: return config.adverts.loaded ? "" : Text(Txt::NoAdvertReady);
        case Offer::kWatchEvenCoin:
        case Offer::kWatchOddCoin: return config.own.attendance_days < kAdvertRow ? "" : Text(Txt::DailyCoinsUsedUp);
        case Offer::kWatchStamp:
            // The daily limit comes before the pause: a user who has all stamps of the day must
            // not be told to come back in some minutes.
            if (config.own.coupon_stamps >= kAdvertRow) return Text(Txt::StampDailyLimit);
            return config.line.coupon_minutes > 0 ? StampPauseText(config.line.coupon_minutes) : "";
        case Offer::kSpin: return config.own.roulette_state < 0 ? Text(Txt::NoMoreSpins) : "";
        default: return "";
    }
}

void CLobbyScene::onRewardADPopupCallbackFnc(int result) {
    const std::string hindrance = Hindrance(result);
    // A hindered daily or stamp offer stays open under the message, so the user can choose again.
    // The offer with the wheel stays as well; MakeRewardRoulette() closes it once no spin is left.
    const bool waits = !hindrance.empty() && (result == Offer::kWatchDaily || result == Offer::kWatchStamp);
    if (!waits && result != Offer::kSpin) Close_Popup(this, kOffer);
    if (!hindrance.empty()) return Alarm_msgByText(TopLayer(this), hindrance, 2);

    const auto watch = [this](void (*advert)()) {
        EndMatching();
        advert();
    };
    switch (result) {
        case Offer::kBack: Send(MSG_AD_CLOSED_REQ); break;
        case Offer::kWatchCoin:
        case Offer::kWatchDaily:
            // Both results start the same Rewarded_View(), so the kind is what tells them apart
            // and has to be written before the call.
            Config().adverts.kind = result == Offer::kWatchDaily ? ADVERT_STATE::kDaily : ADVERT_STATE::kCoin;
            Rewarded_View();
            break;
        case Offer::kWatchTimer: return watch(TimerRewarded_View);
        case Offer::kWatchEvenCoin:
        case Offer::kWatchOddCoin: return watch(FaceBookAD_View);
        case Offer::kWatchStamp: return watch(CouponAD_View);
        // With a prize already drawn, for example roulette_state 3, the wheel turns at once and no
        // further advert is asked for.
        case Offer::kSpin: return Config().own.roulette_state == 0 ? RouletteAD_View() : MakeRewardRoulette();
        default: break;
    }
    // Goes on with the welcome after a refusal or a daily advert. A hindered daily advert has
    // returned above, so the welcome waits while its offer is still open.
    if (result == Offer::kBack || result == Offer::kWatchDaily) NextWelcome(false);
}

// ---- the wheel ----

void CLobbyScene::MakeRewardRoulette() {
    if (Find_Popup(this, CRoulettePopup::kTag)) return;  // a second advert was answered with the same prize
    auto* popup = CRoulettePopup::create();
    popup->showPopup(this, {.tag = CRoulettePopup::kTag, .on_result = [this](int) {
                                if (Config().own.roulette_state < 0)
                                    Close_Popup(this, kOffer);  // of the spin he has had
                            }});
    // m_Wheel must have the popup before SpinTo() can turn it. After WHEEL_DRAWN the target is the
    // number just stored.
    m_Wheel.RewardCouponGame(popup);
    m_Wheel.SpinTo(Config().own.roulette_state);
}

void CLobbyScene::OnWheelResult(const OPTION_MSG& answer) {
    switch (answer.result) {
        case WHEEL_DRAWN:
            // Numbers outside 1 to kWheelPrizes are dropped before they are stored, since 0 would
            // read as "advert first" and -1 as "no more spins".
            if (answer.value < 1 || answer.value > kWheelPrizes) return;
            Config().own.roulette_state = static_cast<int8_t>(answer.value);
            return MakeRewardRoulette();
        case WHEEL_SHOW: return MakeRewardRoulette();
        case WHEEL_WON: return m_Wheel.RewardCouponResult(answer.value);
        case WHEEL_NONE_LEFT:  // a wheel that waits for its prize must let the user go
            if (auto* popup = dynamic_cast<CRoulettePopup*>(Find_Popup(this, CRoulettePopup::kTag)))
                popup->EnableCloseButton(true);
            return Alarm_msg(TopLayer(this), Txt::NoMoreSpins, 2);
        default: break;
    }
}

// ---- the server's answers ----

static void OnCoinRowResult(Node* top, const OPTION_MSG& answer) {
    if (answer.result == PLAIN_FAILED) Alarm_msg(top, Txt::DailyCoinsUsedUp, 1);
    if (answer.result != PLAIN_YES) return;
    // The answer carries the total so far, not a step, so the same answer twice does no harm. The
    // message tells how many of the row are left.
    Config().own.attendance_days = answer.value;
    Alarm_msgByText(top, Fill(Txt::DailyCoinGiven, kAdvertRow - answer.value), 1);
}

static void OnStampResult(Node* top, const OPTION_MSG& answer) {
    USER_RECORD& own = Config().own;
    switch (answer.result) {
        case STAMP_COUPON:
            ++own.coupons;
            ++own.coupon_stamps;
            return Alarm_msgByText(top, Text(Txt::StampCouponEarned) + "\n" + Text(Txt::StampDailyLimit), 2);
        case STAMP_DAY_FULL: return Alarm_msg(top, Txt::StampDailyLimit, 1);
        // The stamp is counted before the subtraction, so the message names what is missing after
        // this one.
        case STAMP_GIVEN: Alarm_msgByText(top, Fill(Txt::StampCollected, kAdvertRow - ++own.coupon_stamps), 1); break;
        case STAMP_PAUSE: Alarm_msgByText(top, StampPauseText(answer.extra), 2); break;
        case STAMP_STATUS: break;
        default: return;
    }
    CSocketMng::GetInst()->ADCouponTimerCreate(answer.extra);
}

// Returns true for each id handled here, even if the body is too short; Take() then fails and
// nothing is changed.
bool CLobbyScene::OnAdvertMessage(int id, MsgReader& body) {
    constexpr int kCoinMinutes = 60;
    OPTION_MSG answer;
    switch (id) {
        case MSG_AD_COIN_NTF:
            Config().adverts.coin_available = true;
            Make_RewardButton();
            break;
        case MSG_AD_TIMER_NTF:
            Config().line.coin_minutes = kCoinMinutes;
            CSocketMng::GetInst()->ADTimerCreate();
            ADTimerUpdate();
            break;
        case MSG_AD_DAILY_RES:
            if (body.Take(answer)) OnCoinRowResult(TopLayer(this), answer);
            break;
        case MSG_AD_COUPON_RES:
            if (body.Take(answer)) OnStampResult(TopLayer(this), answer);
            break;
        case MSG_ROULETTE_RES:
            if (body.Take(answer)) OnWheelResult(answer);
            break;
        default: return false;
    }
    return true;
}
