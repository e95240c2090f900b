#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// How a game has ended, and what the user can do next. A sound tells players whether they have won.
class CUI_ResultPopup : public UI_PopupWindowBase {
public:
    enum Kind { kPlayer, kWatchWithSave, kWatch, kRematch };  // kRematch: a player who is offered another game
    enum Result { kClose = 3, kOk, kReport, kAgain, kSave };
    enum Outcome { kLost, kWon, kUndecided };
    static CUI_ResultPopup* create(Kind kind, const BADUK_ENDGAME& end);
    bool OnMessage(int id, MsgReader& body) override;
    const char* className() const override { return "ResultPopup"; }

    Outcome outcome = kLost;  // of the user

protected:
    void OnPress(int tag) override;

private:
    void Make(Kind kind, const BADUK_ENDGAME& end);
    void MakeTexts(const BADUK_ENDGAME& end, float dy);
    void MakeButtons(Kind kind, bool report);
    void PlayResult(Kind kind, const BADUK_ENDGAME& end) const;
};
