/*
 * Builds the panel for a finished game from the kind of viewer and the end record, then plays a
 * matching sound. Make() works out the outcome first, because the picture and the sound depend on
 * it, and then decides whether a report button is due, because that sets the layout. Texts and
 * buttons are placed to fit either one or two rows of buttons. While the panel is open,
 * OnMessage() switches off buttons as answers arrive.
 */
#include "Popups/Game/ResultPopup.h"

#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/RecordText.h"

CUI_ResultPopup* CUI_ResultPopup::create(Kind kind, const BADUK_ENDGAME& end) {
    auto* popup = Autoreleased(new CUI_ResultPopup);
    popup->Make(kind, end);
    return popup;
}

// The server may send an end that this app does not know: then only the winner's colour is shown.
static std::string ResultLine(const BADUK_ENDGAME& end) {
    // Any winner other than 1 is treated as White here.
    const int winner = end.winner == 1 ? 1 : 2;
    const std::string line = ResultText(winner, end.end_kind, MarginOf(end));
    return line.empty() ? Text(winner == 1 ? Txt::Black : Txt::White) : line;
}

void CUI_ResultPopup::Make(Kind kind, const BADUK_ENDGAME& end) {
    m_bUnasked = true;
    const bool plays = kind == kPlayer || kind == kRematch;
    const std::string winner = end.winner == 1 ? Str(end.black_name) : Str(end.white_name);
    // Draws and void games are sorted out before the names are compared. If the winner's name is
    // not the user's, outcome keeps its default kLost. That also happens to spectators, so outcome
    // is used for the picture and the tune only when the user plays.
    if (end.end_kind == END_VOID || end.end_kind == END_DRAW)
        outcome = kUndecided;
    else if (winner == Str(Config().own.nickname))
        outcome = kWon;

    m_pContentLayer->setPos(0, 132);  // so that spectators can see the players below it
    MakeFrame({.title = Txt::ResultTitle});
    // Players may report if they are gold members or if the server opens reporting to everyone.
    const bool report = plays && (Config().own.member_grade == MEMBER_GOLD || Config().server.report_all == 1);
    const bool full = kind == kRematch && report;  // two rows of buttons
    Make_Sprite(m_pContentLayer,
                {.file = "popup/popup_contents_bg.webp", .y = full ? -90.f : -55, .fixed = {610, full ? 264.f : 334}});
    if (plays && outcome != kUndecided) ShowOutcome(outcome == kWon, full ? -90.f : -75);
    MakeTexts(end, full ? -10 : 0);
    // After a void game kPlayer gets no report button, so Ok moves to the middle. kRematch keeps
    // it, in step with the two-row layout chosen above.
    MakeButtons(kind, report && (kind == kRematch || end.end_kind != END_VOID));
    PlayResult(kind, end);
}

void CUI_ResultPopup::MakeTexts(const BADUK_ENDGAME& end, float dy) {
    const auto line = [&](const std::string& text, float y, Rgb color = kWhite, bool bold = false) {
        Make_TextTTF(m_pContentLayer,
                     {.text = text, .y = y, .z = 1, .size = 28, .bold = bold, .color = color, .width = 560});
    };
    // A draw needs a single line: there is no winner to name.
    if (end.end_kind == END_DRAW) return line(ResultLine(end), -75, kWhite, true);
    const bool counts = end.end_kind != END_VOID;
    line(ResultLine(end), -130 + dy, kWhite, true);
    if (counts && end.winner != 0) line(Str(end.winner == 1 ? end.black_name : end.white_name), -75 + dy, kBrass);
    line(Text(counts ? Txt::ResultHeading : Txt::NoResult), (counts ? -20 : -55) + dy);
}

void CUI_ResultPopup::MakeButtons(Kind kind, bool report) {
    const auto button = [this](Txt key, ButtonLook look, float x, float y, int tag) {
        AddButton({.look = look, .text = key, .x = x, .y = y, .z = 4, .tag = tag});
    };
    switch (kind) {
        case kPlayer:
            button(Txt::Ok, kMain, report ? -150 : 0, 190, kOk);
            if (report) button(Txt::ReportButton, kSecond, 150, 190, kReport);
            break;
        case kWatchWithSave:
            button(Txt::Ok, kSecond, -150, 190, kOk);
            button(Txt::SaveRecord, kMain, 150, 190, kSave);
            break;
        case kWatch: button(Txt::Ok, kMain, 0, 190, kOk); break;
        case kRematch:
            // With a report button the first row moves up from 190 to 110, to make room for the
            // second at 230.
            button(Txt::Ok, kMain, -150, report ? 110 : 190, kOk);
            button(Txt::Rematch, kAgreeing, 150, report ? 110 : 190, kAgain);
            if (!Config().CheckGameCoin()) Set_ButtonState(m_pContentLayer, kAgain, ButtonState::Asleep);
            if (report) button(Txt::ReportButton, kSecond, 0, 230, kReport);
            break;
    }
}

void CUI_ResultPopup::OnPress(int tag) {
    // The coins are checked again at the press, so a rematch without coins ends in a message and
    // is not reported to the owner.
    if (tag == kAgain && !Config().CheckGameCoin()) return Alarm_msg(this, Txt::TakeBackNoCoins);
    Report(tag);
}

// Switches off what can no longer be asked for: a rematch that was declined, a second report.
bool CUI_ResultPopup::OnMessage(int id, MsgReader& body) {
    REMATCH answer;
    // The id is tested first, so the body is read for no other message. A body that cannot be read
    // leaves the button as it is.
    if (id == MSG_REMATCH_NTF && body.Take(answer) && answer.answer != REMATCH_YES)
        Set_ButtonState(m_pContentLayer, kAgain, ButtonState::Off);
    if (id == MSG_REPORT_RES) Set_ButtonState(m_pContentLayer, kReport, ButtonState::Off);
    return false;
}

// Korean voices name the colour; elsewhere a tune tells the player how it went.
void CUI_ResultPopup::PlayResult(Kind kind, const BADUK_ENDGAME& end) const {
    const bool decided = end.end_kind != END_DRAW && end.end_kind != END_VOID;
    if (NationCode() == KOREAN) {
        if (decided) My_PlaySound(end.winner == 1 ? kBlackWins : kWhiteWins);
    } else if (kind == kWatch || kind == kWatchWithSave) {
        // The leading :: picks the sound; a plain kWon would be the Outcome of this class.
        // Spectators hear this tune whoever has won.
        if (decided) My_PlaySound(::kWon);
    } else if (outcome != kUndecided) {
        My_PlaySound(outcome == kWon ? ::kWon : ::kLost);
    }
}
