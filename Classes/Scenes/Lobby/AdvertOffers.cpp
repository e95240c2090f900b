/*
 * Offers rewards for adverts in the lobby and keeps the counters that limit them. A button opens
 * an offer, and its result goes through Hindrance, which either yields a message or lets the
 * advert start. The server's answers come in through OnMessage and change the user's record, the
 * timers or the wheel. Both directions meet in Config(): the answers write the counts and minutes
 * that the buttons and Hindrance read later.
 */
#include "Net/SocketMng.h"
#include "Popups/Rewards/RewardAD.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Bridge.h"
#include "Services/Sounds.h"
#include "State/Rewards.h"
#include "UI/Messages.h"

using Offer = CUI_GameReWardAD;

// ---- the buttons between help and membership ----

void CAdvertOffers::Make_RewardButton() {
    // On other tabs, and while records can be deleted, the page is left as it is.
    const bool has_room = m_Lobby.m_Match.IsOpen() || m_Lobby.m_Watch.IsOpen() || m_Lobby.m_Records.IsOpen();
    if (!has_room || m_Lobby.m_Records.CanDelete()) return;
    Node* page = m_Lobby.page();
    // A notice from the server can call this again for the same page, so the earlier buttons go
    // first. A button with a tag outside this range would be drawn twice.
    Remove_Tags(page, kMakerLogo, kCouponAdvert);
    const auto button = [&](int tag, const char* file, float x, Txt text, std::function<void()> open) {
        // Holds its own copy of open, since the click comes long after this function and its
        // locals are gone.
        const auto on_click = [open](int) {
            My_PlaySound(kClick);
            open();
        };
        Make_Button(page, {.file = file,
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
    // The new layout needs both settings. With advert_buttons at 0, a single coin button stands in
    // the middle once the server has announced a coin; in the remaining cases the logo fills the
    // place.
    if (server.advert_buttons == 1 && server.new_advert_layout) {
        button(kAdvertChoice, "lobby/baduk_adcoin5.webp", -65, Txt::FreeCoinsButton, [this] { callback_selectad(); });
        button(kGameTime, "lobby/baduk_time_setup.webp", 65, Txt::GameTimeButton,
               [this] { m_Lobby.m_Options.ShowTimeSetup(); });
    } else if (server.advert_buttons == 1) {
        button(kCoinAdvert, "lobby/baduk_adcoin2_bt_1.webp", -65, Txt::None, [this] { callback_adcoin(); });
        button(kCouponAdvert, "lobby/baduk_adcoupon_bt_1.webp", 65, Txt::None, [this] { callback_adResetcoupon(); });
    } else if (server.advert_buttons == 0 && Config().adverts.coin_available) {
        button(kCoinAdvert, "lobby/baduk_adcoin_bt_1.webp", 0, Txt::None, [this] { callback_adcoin(); });
    } else {
        Make_Sprite(page, {.file = "lobby/lobby_velmora_logo.webp", .y = 550, .z = 7, .tag = kMakerLogo});
    }
}

void CAdvertOffers::Make_FreeCoin() {
    if (!Config().server.advert_timer) return;
    Make_Button(&m_Lobby, {.file = "lobby/free_btn_1.webp",
                           .text = "+1Coin",
                           .on_click = [this](int) { PressFreeCoin(); },
                           .x = 265,
                           .y = -590,
                           .z = 6,
                           .tag = kFreeCoin,
                           .size = 20,
                           .color = {227, 163, 60},
                           .dx = 28});
    // If minutes are still running, this replaces the caption just set.
    ADTimerUpdate();
}

// Does nothing while the button doesn't exist, as when the server has switched advert_timer off.
// With 42 minutes left the caption starts with 42; at 0 it is +1Coin again.
void CAdvertOffers::ADTimerUpdate() {
    const int minutes = Config().connection.coin_minutes;
    if (Label* label = Caption(&m_Lobby, kFreeCoin))
        label->setString(minutes > 0 ? std::to_string(minutes) + Text(Txt::FreeCoinMinutes) : "+1Coin");
}

void CAdvertOffers::PressFreeCoin() {
    My_PlaySound(kClick);
    if (Config().connection.coin_minutes > 0) return Alarm_msg(&m_Lobby, Txt::HourlyCoinNotReady, 2);
    ADTimerUpdate();
    ShowOffer(Offer::kTimer);
}

void CAdvertOffers::callback_selectad() {
    using Choice = CUI_SelectADPopup;
    auto* popup = Choice::create();
    const auto on_result = [this, popup](int result) {
        // The popup stays open under this message, so the user can choose something else. With the
        // other results it closes before the next offer opens.
        if (result == Choice::kAgreedAlready) return Alarm_msg(popup, Txt::FullAdvertAgreed, 2);
        popup->closePopup();
        if (result == Choice::kCoins) callback_adcoin();
        if (result == Choice::kCoupon) callback_adResetcoupon();
        if (result == Choice::kWheel) ShowOffer(Offer::kWheelBoard);
        if (result == Choice::kFullView) OfferFullView();
    };
    popup->showPopup(&m_Lobby, {.on_result = on_result});
}

void CAdvertOffers::callback_adcoin() {
    if (Config().server.advert_buttons != 1) return ShowOffer(Offer::kCoin);
    // attendance_days holds the number of coins already given from the row; OnCoinRowResult sets
    // it from the server's answer.
    if (Config().own.attendance_days >= kAdvertRow) return Alarm_msg(&m_Lobby, Txt::DailyCoinsUsedUp, 1);
    ShowOffer(Offer::kCoinRow);
}

void CAdvertOffers::callback_adResetcoupon() {
    if (Config().server.coupon_advert) ShowOffer(Offer::kStampCard);
}

void CAdvertOffers::OfferFullView() {
    auto* popup = CUI_OpeningADPopup::create();
    const auto on_result = [this, popup](int result) {
        popup->closePopup();
        if (result != CUI_OpeningADPopup::kAgree) return;
        Alarm_msgByText(&m_Lobby, Text(Txt::FullAdvertThanks) + "\n" + Text(Txt::FullAdvertCoins), 2);
        Send(MSG_AD_FULL_VIEW_REQ);
        // Set right after sending, without waiting for an answer.
        Config().own.full_view_advert = 1;
    };
    popup->showPopup(&m_Lobby, {.on_result = on_result});
}

// ---- the offers ----

void CAdvertOffers::TodayRewardEvent() {
    // Cleared as the offer opens, so the setting doesn't outlast it.
    Config().server.daily_reward = 0;
    ShowOffer(Offer::kDaily);
}

// Every offer gets the tag kOffer, by which the result handler and the closing wheel find it
// again, whatever its kind.
void CAdvertOffers::ShowOffer(int kind) {
    Offer::create(static_cast<Offer::Kind>(kind))->showPopup(&m_Lobby, {kOffer, [this](int result) {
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
        // These three need an advert that is already loaded. The other kinds are not checked for
        // that here.
        case Offer::kWatchCoin:
        case Offer::kWatchDaily:
        case Offer::kWatchTimer: return config.adverts.loaded ? "" : Text(Txt::NoAdvertReady);
        case Offer::kWatchEvenCoin:
        case Offer::kWatchOddCoin: return config.own.attendance_days < kAdvertRow ? "" : Text(Txt::DailyCoinsUsedUp);
        case Offer::kWatchStamp:
            // The daily limit goes before the pause: with a full row the user is told about the
            // limit, even if minutes are still running.
            if (config.own.coupon_stamps >= kAdvertRow) return Text(Txt::StampDailyLimit);
            return config.connection.coupon_minutes > 0 ? StampPauseText(config.connection.coupon_minutes) : "";
        case Offer::kSpin: return config.own.roulette_state < 0 ? Text(Txt::NoMoreSpins) : "";
        default: return "";
    }
}

void CAdvertOffers::onRewardADPopupCallbackFnc(int result) {
    const std::string hindrance = Hindrance(result);
    // A hindered daily or stamp offer stays open, so the user can try again or go back. The offer
    // of the wheel stays open in either case, and closing the wheel removes it once no spin is
    // left.
    const bool waits = !hindrance.empty() && (result == Offer::kWatchDaily || result == Offer::kWatchStamp);
    if (!waits && result != Offer::kSpin) Close_Popup(&m_Lobby, kOffer);
    if (!hindrance.empty()) return Alarm_msgByText(TopLayer(&m_Lobby), hindrance, 2);

    // Ends the search for an opponent before the advert covers the lobby.
    const auto watch = [this](void (*advert)()) {
        m_Lobby.m_Match.EndMatching();
        advert();
    };
    switch (result) {
        case Offer::kBack: Send(MSG_AD_CLOSED_REQ); break;
        case Offer::kWatchCoin:
        case Offer::kWatchDaily:
            // Both rewards use the same advert call, so the kind must be set before it.
            Config().adverts.kind = result == Offer::kWatchDaily ? AdvertState::kDaily : AdvertState::kCoin;
            Rewarded_View();
            break;
        case Offer::kWatchTimer: return watch(TimerRewarded_View);
        case Offer::kWatchEvenCoin:
        case Offer::kWatchOddCoin: return watch(FaceBookAD_View);
        case Offer::kWatchStamp: return watch(CouponAD_View);
        // A roulette_state of 0 means that an advert must be watched first. A positive one is a
        // prize already drawn, so the wheel opens directly. Negative ones were turned away by
        // Hindrance.
        case Offer::kSpin: return Config().own.roulette_state == 0 ? RouletteAD_View() : MakeRewardRoulette();
        default: break;
    }
    // Going back or starting the daily advert lets the welcome continue. A hindered daily offer
    // has returned earlier, so the welcome waits until that offer is answered.
    if (result == Offer::kBack || result == Offer::kWatchDaily) m_Lobby.m_Welcome.NextWelcome(false);
}

// ---- the wheel ----

void CAdvertOffers::MakeRewardRoulette() {
    if (Find_Popup(&m_Lobby, CRoulettePopup::kTag)) return;  // a second advert was answered with the same prize
    auto* popup = CRoulettePopup::create();
    popup->showPopup(&m_Lobby, {.tag = CRoulettePopup::kTag, .on_result = [this](int) {
                                    if (Config().own.roulette_state < 0)
                                        Close_Popup(&m_Lobby, kOffer);  // the offer that led to this spin
                                }});
    // The game needs its popup before it can spin. The spin ends at the stored prize, so
    // roulette_state must be set before this function is called.
    m_Wheel.RewardCouponGame(popup);
    m_Wheel.SpinTo(Config().own.roulette_state);
}

void CAdvertOffers::OnWheelResult(const OPTION_MSG& answer) {
    switch (answer.result) {
        case WHEEL_DRAWN:
            // Prizes count from 1, because 0 and negative numbers have meanings of their own in
            // roulette_state. The check also comes before the cast to int8_t, so a number out of
            // range is dropped and not cut down to a false prize.
            if (answer.value < 1 || answer.value > kWheelPrizes) return;
            Config().own.roulette_state = static_cast<int8_t>(answer.value);
            return MakeRewardRoulette();
        case WHEEL_SHOW: return MakeRewardRoulette();
        case WHEEL_WON: return m_Wheel.RewardCouponResult(answer.value);
        case WHEEL_NONE_LEFT:  // a wheel that waits for its prize must let the user go
            // The cast gives null when no wheel is open; the message is shown all the same.
            if (auto* popup = dynamic_cast<CRoulettePopup*>(Find_Popup(&m_Lobby, CRoulettePopup::kTag)))
                popup->EnableCloseButton(true);
            return Alarm_msg(TopLayer(&m_Lobby), Txt::NoMoreSpins, 2);
        default: break;
    }
}

// ---- the server's answers ----

static void OnCoinRowResult(Node* top, const OPTION_MSG& answer) {
    if (answer.result == PLAIN_FAILED) Alarm_msg(top, Txt::DailyCoinsUsedUp, 1);
    if (answer.result != PLAIN_YES) return;
    // The answer carries the new total, not a step. If it is one below kAdvertRow, the message
    // says that 1 is left.
    Config().own.attendance_days = answer.value;
    Alarm_msgByText(top, Fill(Txt::DailyCoinGiven, kAdvertRow - answer.value), 1);
}

static void OnStampResult(Node* top, const OPTION_MSG& answer) {
    USER_RECORD& own = Config().own;
    switch (answer.result) {
        case STAMP_COUPON:
            ++own.coupons;
            // The stamp that earns the coupon counts too, since Hindrance compares this number
            // with kAdvertRow.
            ++own.coupon_stamps;
            return Alarm_msgByText(top, Text(Txt::StampCouponEarned) + "\n" + Text(Txt::StampDailyLimit), 2);
        case STAMP_DAY_FULL: return Alarm_msg(top, Txt::StampDailyLimit, 1);
        // The stamp is added before the subtraction: going from 2 to 3 stamps, the text names
        // kAdvertRow - 3.
        case STAMP_GIVEN: Alarm_msgByText(top, Fill(Txt::StampCollected, kAdvertRow - ++own.coupon_stamps), 1); break;
        case STAMP_PAUSE: Alarm_msgByText(top, StampPauseText(answer.extra), 2); break;
        case STAMP_STATUS: break;
        default: return;
    }
    // Reached after a stamp, a pause or a status, whose extra field holds the minutes to wait. A
    // coupon, a full day and unknown results return before this and leave the timer alone.
    CSocketMng::GetInst()->ADCouponTimerCreate(answer.extra);
}

// Returns true for each id listed here, even if the body can't be read, in which case nothing
// changes. False means that the id belongs to none of these offers.
bool CAdvertOffers::OnMessage(int id, MsgReader& body) {
    constexpr int kCoinMinutes = 60;
    OPTION_MSG answer;
    switch (id) {
        case MSG_AD_COIN_NTF:
            // Set before the buttons are made, because Make_RewardButton reads it to choose
            // between coin button and logo.
            Config().adverts.coin_available = true;
            Make_RewardButton();
            break;
        case MSG_AD_TIMER_NTF:
            // Set before the caption is refreshed, which then shows 60 minutes. From now on
            // PressFreeCoin refuses until the count is down to 0.
            Config().connection.coin_minutes = kCoinMinutes;
            CSocketMng::GetInst()->ADTimerCreate();
            ADTimerUpdate();
            break;
        case MSG_AD_DAILY_RES:
            if (body.Take(answer)) OnCoinRowResult(TopLayer(&m_Lobby), answer);
            break;
        case MSG_AD_COUPON_RES:
            if (body.Take(answer)) OnStampResult(TopLayer(&m_Lobby), answer);
            break;
        case MSG_ROULETTE_RES:
            if (body.Take(answer)) OnWheelResult(answer);
            break;
        default: return false;
    }
    return true;
}
