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

// A window above everything else, with the screen below it dimmed and dead. It tells its owner which button was pressed
// and stays until somebody closes it; the close button closes it by itself, and so does the back key from 0.3 s on.
// From closePopup() on it has no tag, its buttons are dead and it gets no messages, though it shrinks for a moment.
// Popups on a popup close with it.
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
    virtual bool OnMessage(int id, MsgReader& body);  // true when the message was this popup's
    // The connection is a new one: what was asked on the lost one gets no answer any more. Ask again, or let go.
    virtual void OnNewLine() {}
    static bool TookBackKey();  // true once after a popup used the back key

    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(Touch*, Event*) override;
    void onKeyReleased(EventKeyboard::KeyCode, Event*) override;
    const char* className() const override { return "Popup"; }

protected:
    void MakeFrame(const FrameSpec&);             // called again it replaces frame, title and close button
    void Make_BackGround(float height, float y);  // a plain black ground in place of a frame
    void Change_Title(const std::string& picture);
    void ShowOutcome(bool won, float y);  // how the user's game has ended: on the window around `y`, and in the sky
    Node* AddButton(ButtonSpec);          // on the content layer; without a function of its own it calls OnPress
    virtual void OnPress(int tag);        // every button of the popup; by default the tag is reported
    virtual void OnClose() {}             // its close button or the back key was pressed
    void Report(int result);              // click sound, then the owner's function

    Layer* m_pContentLayer = nullptr;
    CTextFields m_Fields;
    int m_nCloseTag = 3;
    int m_nEnterTag = 0;            // button that Enter presses, in the last text field or outside of all
    bool m_bBackKey = false;        // the back key also works where no close button is shown: then that of Enter
    bool m_bLeavesBackKey = false;  // the screen takes the back key: the close button ends the app
    bool m_bShields = false;        // takes touches until it is gone: a double press must not reach a button below
    bool m_bUnasked = false;        // comes by itself: a press of its first moment was meant for what lies below

private:
    void Press(int tag);
    void IgnoreFirstTouches();
    int BackTag() const;  // the button that the back key presses, 0: none
    void JoinOpen();      // to the popups that are open
    std::function<void(int)> m_OnResult;
    bool m_bClosing = false;
    Keep<TextField> m_pTyping;  // has the keyboard again when this popup closes
};

// For create(): the popup is freed at the end of the frame unless it is shown
template <class POPUP>
POPUP* Autoreleased(POPUP* popup) {
    popup->autorelease();
    return popup;
}

UI_PopupWindowBase* Find_Popup(Node* owner, int tag);  // null when none is open
void Close_Popup(Node* owner, int tag);

// A screen calls it for each message it pops, before its own handling.
bool Offer_ToPopups(Node* owner, int id, MsgReader& body);

// Only the title calls it: every other screen goes with its line.
void Tell_NewLine(Node* owner);
