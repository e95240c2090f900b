#pragma once

#include <optional>

#include "Scenes/Lobby/LobbyPart.h"
#include "State/Records.h"

// Matches for a title: the queue of challengers, and the news that a match has begun
class CTitleMatches : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // shows the news once nothing else is open

    static void AskForQueue(int title);

private:
    void ShowTitleQueue(const TITLE_QUEUE& queue);

    std::optional<TITLE_MATCH_INFO> m_TitleMatch;  // a match that has begun, until the user has been told
    int m_nTitleRoom = 0;                          // room of the last match for a title
    bool m_bTitleRoomListed = false;               // the room list has that room, perhaps only after the news
};
