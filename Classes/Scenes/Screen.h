#pragma once

#include "App/Screens.h"
#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "State/ConfigInfo.h"
#include "UI/Popup.h"

// What every screen after the login does alike: each frame it takes what has come from the game server, offers it to
// its popups, and handles it; it shows what the server tells everybody; and it goes back to the title when the
// connection is lost.
class CScreen : public Layer {
public:
    // Runs `screen->init()` and puts the screen into a scene of its own
    static Scene* SceneOf(CScreen* screen, const char* name);

protected:
    // Once a frame. Overriders call it last.
    virtual void Update(float seconds);
    virtual bool TakesMessages() const { return !IsLeaving(); }  // false: they wait for the next screen
    virtual bool ShowsNotices() const { return true; }           // false: what the server tells everybody waits

    virtual bool OnMessage(int id, MsgReader& body);                       // true when the message was handled
    virtual void OnOwnRecord(const USER_RECORD& before) { (void)before; }  // the own record has been replaced

    virtual void OnFriendLists(bool first) { (void)first; }  // friends and blocked users have been replaced
    virtual void ShowServerNotice(const std::string& text);

    virtual bool OnMatch() { return true; }  // an opponent has been found; false: he is in a game already
    // A match, or a login after a lost connection, leads back to this screen: nothing on it comes from the server.
    virtual bool OutlivesMatch() const { return false; }
    virtual void OnInterrupted() {}                  // this screen will return: removes what will be out of date
    virtual bool NeedsLine() const { return true; }  // a lost connection leads to the title
    bool m_bTellsExchange = true;                    // toasts for answers to an exchange of gold
    CTimeDly m_RecvDly;                              // since the last message, pings included
    void OnLobbyNews(int id, MsgReader& body);

    // `until played MOVES` of a script, once a frame: has the finger play the user's stones until it is true.
    virtual bool PlayByScript(int) { return false; }

private:
    static bool PlayRunning(const std::string& moves);
    void TakeMessage();
    void ShowWaiting();     // while the answer to a purchase or the like is due
    Keep<Node> m_pWaiting;  // the sign that ShowWaiting() makes
    void TakeMatch(MsgReader& body);
    bool m_bInterrupted = false;  // this screen waits, and comes back
};
