#pragma once

#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "Scenes/Lobby/LobbyTags.h"

class CLobbyScene;

// A part of the lobby: a tab, or a family of popups with their requests to the server. It handles its own messages,
// adds what it shows to the lobby, and reaches the other parts through the lobby.
class CLobbyPart : protected LobbyTags {
public:
    explicit CLobbyPart(CLobbyScene& lobby);
    CLobbyPart(const CLobbyPart&) = delete;
    CLobbyPart& operator=(const CLobbyPart&) = delete;
    virtual ~CLobbyPart() = default;

    virtual bool OnMessage(int, MsgReader&) { return false; }  // true if the message was for this part
    virtual void Follow() {}                                   // every frame, once the lobby is complete

protected:
    CLobbyScene& m_Lobby;
};
