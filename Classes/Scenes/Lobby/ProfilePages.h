#pragma once

#include "Scenes/Lobby/LobbyPart.h"
#include "State/Records.h"

// The profile page and what it leads to: avatars, flag, details, lucky chance; taking a loss back
class CProfilePages : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;

    void ShowMyInfo();
    void CheckAnimal();  // an account without an animal must choose one
    void OfferLuckyChance();
    void OfferRankReverse();

private:
    void onBtnClickMyInfoCallbackFnc(int result);
    void ShowFlagChoice();
    void AskForOwnDetails();
    void ShowOwnDetails(const S_RES_USER_DETAILINFO& details);
    void ShowAvatars(bool has_person);
    void ShowAvatarEditor(bool first);
    void OnAvatarResult(int result);
    void PressLuckyChance();
    void OnRankReverseResult(int result);

    S_AVATAR_INFO m_Avatar{};  // the avatar sent to the server; it is used when the server agrees
};
