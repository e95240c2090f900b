#pragma once

#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "Scenes/Lobby/LobbyTags.h"

class CLobbyScene;

// A part of the lobby: a tab, or a family of popups together with what they ask the server. It has members and messages
// of its own, puts what it shows onto the lobby, and reaches the other parts through it.
class CLobbyPart : protected LobbyTags {
public:
    explicit CLobbyPart(CLobbyScene& lobby);
    CLobbyPart(const CLobbyPart&) = delete;
    CLobbyPart& operator=(const CLobbyPart&) = delete;
    virtual ~CLobbyPart() = default;

    virtual bool OnMessage(int, MsgReader&) { return false; }  // true when it was one of its own
    virtual void Follow() {}                                   // every frame, once the lobby stands

protected:
    CLobbyScene& m_Lobby;
};
