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

    std::optional<TITLE_MATCH_INFO> m_TitleMatch;  // one has begun, and the player has not been told yet
    int m_nTitleRoom = 0;                          // room of the last match for a title
    bool m_bTitleRoomListed = false;               // the room list has it: it may learn of it later than this lobby
};
