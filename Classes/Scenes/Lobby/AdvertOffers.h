#pragma once

#include "Popups/Rewards/Roulette.h"
#include "Scenes/Lobby/LobbyPart.h"
#include "State/Records.h"

// Rewards for watched adverts: their buttons and offers, and the wheel. The lobby only starts an advert. The bridge
// tells the server when it has been watched, and the reward arrives with the user's record.
class CAdvertOffers : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;
    void Turn(float seconds) { m_Wheel.RouletteUpdate(seconds); }

    void Make_FreeCoin();
    void ADTimerUpdate();      // shows the minutes until the next free coin
    void Make_RewardButton();  // on the tabs that have room for it
    void TodayRewardEvent();

private:
    void PressFreeCoin();
    void callback_selectad();
    void callback_adcoin();
    void callback_adResetcoupon();
    void OfferFullView();
    void ShowOffer(int kind);
    void onRewardADPopupCallbackFnc(int result);
    void MakeRewardRoulette();
    void OnWheelResult(const OPTION_MSG& answer);

    CRewardCouponGame m_Wheel;
};
