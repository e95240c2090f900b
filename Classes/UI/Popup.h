#pragma once

#include <functional>
#include <string>

#include "UI/TextFields.h"

class MsgReader;

struct ShowSpec {
    int tag = 0;
    std::function<void(int result)> on_result{};
};

struct FrameSpec {
    int frame = 1;  // 1 to 7
    Wording title{};
    int title_size = 0;     // 0: by language
    std::string picture{};  // empty: by frame
    bool with_close = true;
};

// A window above everything else. The screen below it is dimmed and gets no touches. It tells its owner which button
// was pressed, and stays until closePopup() is called. Only the close button and the back key close it by themselves;
// the back key works after 0.3 s. A closing popup still shrinks for a moment, but it has no tag, its buttons are
// disabled and it gets no messages. Popups on a popup close with it.
//
// A popup class has a static create() that takes its data and returns the popup built. It makes its frame first, then
// fills m_pContentLayer.
class UI_PopupWindowBase : public Layer {
public:
    UI_PopupWindowBase();
    ~UI_PopupWindowBase() override;

    void showPopup(Node* owner, const ShowSpec& = {});  // without an owner: on the running scene
    void closePopup(bool animated = true);
    bool closing() const { return m_bClosing; }
    virtual bool OnMessage(int id, MsgReader& body);  // true if the message was for this popup
    // Called after a reconnection: requests sent before it get no answer any more. Send them again, or give them up.
    virtual void OnReconnected() {}
    static bool TookBackKey();  // true once after a popup used the back key

    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(Touch*, Event*) override;
    void onKeyReleased(EventKeyboard::KeyCode, Event*) override;
    const char* className() const override { return "Popup"; }

protected:
    void MakeFrame(const FrameSpec&);     // called again it replaces frame, title and close button
    void ShowOutcome(bool won, float y);  // how the user's game has ended: on the window at `y`, and above it
    Node* AddButton(ButtonSpec);          // on the content layer; without an on_click it calls OnPress
    virtual void OnPress(int tag);        // every button of the popup; by default the tag is reported
    virtual void OnClose() {}             // its close button or the back key was pressed
    void Report(int result);              // click sound, then the owner's function

    Layer* m_pContentLayer = nullptr;
    CTextFields m_Fields;
    int m_nCloseTag = 3;
    int m_nEnterTag = 0;            // button that Enter presses, in the last text field or outside all fields
    bool m_bBackKey = false;        // the back key needs no close button; if m_nCloseTag is 0, it presses m_nEnterTag
    bool m_bLeavesBackKey = false;  // leaves the back key to the screen, since the close button ends the app
    bool m_bShields = false;        // takes touches until it is gone: a second press must not reach a button below
    bool m_bUnasked = false;        // ignores presses of its first moment: they were meant for the screen below

private:
    void Press(int tag);
    void IgnoreFirstTouches();
    int BackTag() const;  // the button that the back key presses, 0: none
    void JoinOpen();      // adds it to the open popups
    std::function<void(int)> m_OnResult;
    bool m_bClosing = false;
    Keep<TextField> m_pTyping;  // gets the keyboard back when this popup closes
};

// For create(): the popup is freed at the end of the frame unless it is shown
template <class POPUP>
POPUP* Autoreleased(POPUP* popup) {
    popup->autorelease();
    return popup;
}

UI_PopupWindowBase* Find_Popup(Node* owner, int tag);  // null when none is open
void Close_Popup(Node* owner, int tag);

// Screens call this with each message before they handle it themselves. True: a popup has used it.
bool Offer_ToPopups(Node* owner, int id, MsgReader& body);

// Calls OnReconnected() of the open popups. Only the title screen needs it: all others are left when the connection
// breaks.
void Tell_Reconnected(Node* owner);
