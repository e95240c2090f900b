#pragma once

#include "Scenes/Lobby/LobbyPart.h"

// Settings, display, game time and help; the first visit and the rank test
class COptionPages : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;

    void ShowSettings();
    void ShowDisplayOptions();
    void ShowTimeSetup();
    void ShowHelp();
    void ShowStarHelp();
    void ShowFirstVisit();
    void OfferRankTest();

private:
    void ShowNotCertified();
};
