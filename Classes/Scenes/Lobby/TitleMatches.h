#pragma once

#include <optional>

#include "Scenes/Lobby/LobbyPart.h"
#include "State/Records.h"

// Matches for a title: the queue of who wants one, and the news that one has begun
class CTitleMatches : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // tells the news when the player has nothing else before him

    static void AskForQueue(int title);

private:
    void ShowTitleQueue(const TITLE_QUEUE& queue);

    std::optional<TITLE_MATCH_INFO> m_TitleMatch;  // begun, not told yet
    int m_nTitleRoom = 0;                          // of the last one
    bool m_bTitleRoomListed = false;               // which the list may learn of later than this lobby
};
