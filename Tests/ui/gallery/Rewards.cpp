/*
 * Shows the reward, roulette and promotion popups, each built inside a callback given to Show.
 * ShowReward serves popups that need only be created, while ShowWheel also sets the roulette state
 * and starts the wheel on its popup. Both work on the shared config, which ShowRewards resets and
 * fills first.
 */
#include "Gallery.h"
#include "Popups/Rewards/RewardAD.h"
#include "Popups/Rewards/Roulette.h"
#include "Spare/Popups/Promotions.h"
#include "State/ConfigInfo.h"

static void ShowReward(const std::string& name, const std::function<UI_PopupWindowBase*()>& make) {
    Show("reward_" + name, [&](Layer* layer) { make()->showPopup(layer); });
}

// The state is written before the popup is created, so that it is in place by then. A prize of 0
// means that no result is reported: "won" passes state 0 and prize 5, the other two wheels stop
// after the start.
static void ShowWheel(const std::string& name, int state, int prize = 0) {
    Show("reward_wheel_" + name, [=](Layer* layer) {
        Config().own.roulette_state = static_cast<int8_t>(state);
        CRoulettePopup* popup = CRoulettePopup::create();
        popup->showPopup(layer);
        CRewardCouponGame wheel;
        wheel.RewardCouponGame(popup);
        if (prize) wheel.RewardCouponResult(prize);
    });
}

void ShowRewards() {
    Config().own = {};
    Config().own.attendance_days = Config().own.coupon_stamps = 3;
    Config().server.roulette_offer = 1;
    ShowReward("choice", CUI_SelectADPopup::create);
    // Kinds are counted from 0 up to and including kWheelBoard, so a kind numbered above it gets
    // no picture.
    for (int kind = 0; kind <= CUI_GameReWardAD::kWheelBoard; ++kind)
        ShowReward("offer_" + std::to_string(kind),
                   [kind] { return CUI_GameReWardAD::create(CUI_GameReWardAD::Kind(kind)); });
    ShowReward("full_view", CUI_OpeningADPopup::create);
    ShowReward("review", CUI_ReviewPopup::create);
    ShowWheel("waiting", 4);
    ShowWheel("won", 0, 5);
    ShowWheel("used", -1);
    ShowReward("two_ways", CUI_ADChoose::create);
    ShowReward("games", [] { return CUI_ADPopup::create({{"Five in a Row", 3}, {"Hidden", 1, true}, {"Tiles", 10}}); });
    ShowReward("promotion", [] {
        CUI_SpinePopup* popup = CUI_SpinePopup::create();
        // The content is made before ShowReward puts the popup on the layer.
        popup->Make_RankUp();
        return popup;
    });
}
