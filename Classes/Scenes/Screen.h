#pragma once

#include "App/Screens.h"
#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "State/ConfigInfo.h"
#include "UI/Popup.h"

// The base of every screen after the login. Each frame it takes the messages of the game server, offers them to the
// popups, and handles the rest. It shows the server's notices, and returns to the title when the connection is lost.
class CScreen : public Layer {
public:
    // Runs `screen->init()` and puts the screen into a scene of its own
    static Scene* SceneOf(CScreen* screen, const char* name);

protected:
    // Once a frame. Overriders call it last.
    virtual void Update(float seconds);
    virtual bool TakesMessages() const { return !IsLeaving(); }  // false: messages wait for the next screen
    virtual bool ShowsNotices() const { return true; }           // false: the server's notices wait

    virtual bool OnMessage(int id, MsgReader& body);                       // true when the message was handled
    virtual void OnOwnRecord(const USER_RECORD& before) { (void)before; }  // the user's record has been replaced

    virtual void OnFriendLists(bool first) { (void)first; }  // friends and blocked users have been replaced
    virtual void ShowServerNotice(const std::string& text);

    virtual bool OnMatch() { return true; }  // called when a match begins; false: the user is still in a game
    // Whether the user returns to this screen, as it was, after a match or a lost connection. Only for screens that
    // show nothing from the server.
    virtual bool OutlivesMatch() const { return false; }
    virtual void OnInterrupted() {}  // this screen will return: removes what would be outdated by then
    virtual bool NeedsConnection() const { return true; }  // whether a lost connection leads to the title
    virtual void OnLostConnection() {}                     // the title is about to open
    bool m_bTellsExchange = true;                          // toasts for answers to an exchange of gold
    CTimeDly m_RecvDly;                                    // since the last message, pings included
    void OnLobbyNews(int id, MsgReader& body);

    // For `until played MOVES` in a script: called once a frame, and plays the user's stones until it returns true.
    virtual bool PlayByScript(int) { return false; }

private:
    static bool PlayRunning(const std::string& moves);
    void TakeMessage();
    void ShowWaiting();     // while the answer to a purchase or a similar request is due
    Keep<Node> m_pWaiting;  // the sign that ShowWaiting() makes
    void TakeMatch(MsgReader& body);
    bool m_bInterrupted = false;  // this screen waits, and will return
};
