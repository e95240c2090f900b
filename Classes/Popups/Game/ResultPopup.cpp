#include "Popups/Game/ResultPopup.h"

#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/RecordText.h"

static constexpr const char* kGreen = "common/button/baduk_popup_btn_4_n.webp";
static constexpr const char* kRedButton = "common/button/baduk_popup_btn_5_n.webp";
static constexpr const char* kBlue = "common/button/baduk_popup_btn_6_n.webp";
static constexpr const char* kGrey = "common/button/baduk_popup_btn_7_n.webp";

CUI_ResultPopup* CUI_ResultPopup::create(Kind kind, const BADUK_ENDGAME& end) {
    auto* popup = new CUI_ResultPopup;
    popup->autorelease();
    popup->Make(kind, end);
    return popup;
}

// The server may know ends that this app does not: then only the winner's colour is told.
static std::string ResultLine(const BADUK_ENDGAME& end) {
    const int winner = end.winner == 1 ? 1 : 2;
    const std::string line = ResultText(winner, end.end_kind, MarginOf(end));
    return line.empty() ? Text(winner == 1 ? "list56" : "list57") : line;
}

void CUI_ResultPopup::Make(Kind kind, const BADUK_ENDGAME& end) {
    const bool plays = kind == kPlayer || kind == kRematch;
    const std::string winner = end.winner == 1 ? Str(end.black_name) : Str(end.white_name);
    if (end.end_kind == END_VOID)
        outcome = kNotCounted;
    else if (end.end_kind != END_DRAW && winner == Str(Config().own.nickname))
        outcome = kWon;

    m_pContentLayer->setPos(0, 132);  // so that the lower part of the board can be seen
    MakeFrame({.title = Text("list59")});
    const bool report = plays && (Config().own.member_grade == 4 || Config().server.report_all == 1);
    const bool full = kind == kRematch && report;  // two rows of buttons
    Make_Sprite(m_pContentLayer,
                {.file = "popup/popup_contents_bg.webp", .y = full ? -105.f : -80, .fixed = {610, full ? 290.f : 340}});
    MakeTexts(end, full ? -10 : 0);
    MakeButtons(kind, report && (kind == kRematch || end.end_kind != END_VOID));
    PlayResult(kind, end);
}

void CUI_ResultPopup::MakeTexts(const BADUK_ENDGAME& end, float dy) {
    const auto line = [&](const std::string& text, float y, Rgb color = kWhite) {
        Make_TextTTF(m_pContentLayer, {.text = text, .y = y, .z = 1, .size = 28, .color = color, .width = 560});
    };
    if (end.end_kind == END_DRAW) return line(ResultLine(end), -75);
    const bool counts = end.end_kind != END_VOID;
    line(ResultLine(end), -130 + dy);
    if (counts && end.winner != 0) line(Str(end.winner == 1 ? end.black_name : end.white_name), -75 + dy, kBrass);
    line(Text(counts ? "list58" : "list55"), (counts ? -20 : -55) + dy);
}

void CUI_ResultPopup::MakeButtons(Kind kind, bool report) {
    const auto button = [this](const char* key, const char* file, float x, float y, int tag) {
        AddButton({.file = file, .text = Text(key), .x = x, .y = y, .z = 4, .tag = tag});
    };
    switch (kind) {
        case kPlayer:
            button("list35", kBlue, report ? -150 : 0, 190, kOk);
            if (report) button("singo1", kRedButton, 150, 190, kReport);
            break;
        case kWatchWithSave:
            button("list35", kGrey, -150, 190, kOk);
            button("list40", kBlue, 150, 190, kSave);
            break;
        case kWatch: button("list35", kBlue, 0, 190, kOk); break;
        case kRematch:
            button("list35", kBlue, -150, report ? 110 : 190, kOk);
            button("list309", kGrey, 150, report ? 110 : 190, kAgain);
            if (report) button("singo1", kGreen, 0, 230, kReport);
            break;
    }
}

// Korean voices name the colour; elsewhere a tune tells the player how it went.
void CUI_ResultPopup::PlayResult(Kind kind, const BADUK_ENDGAME& end) const {
    const bool decided = end.end_kind != END_DRAW && end.end_kind != END_VOID;
    if (NationCode() == 0) {
        if (decided) My_PlaySound(end.winner == 1 ? kBlackWins : kWhiteWins);
    } else if (kind == kWatch || kind == kWatchWithSave) {
        if (decided) My_PlaySound(::kWon);
    } else if (outcome != kNotCounted) {
        My_PlaySound(outcome == kWon ? ::kWon : ::kLost);
    }
}
