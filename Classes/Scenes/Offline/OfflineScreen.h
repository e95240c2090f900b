#pragma once

#include "GameLogic/UnfinishedGame.h"
#include "Scenes/Screen.h"
#include "UI/BoardView.h"
#include "UI/Confirm.h"
#include "UI/Estimate.h"
#include "UI/Parts.h"

// What differs between the two screens that are built on COfflineScreen
struct OfflineLook {
    int z;                        // of the ground; all else lies above it
    int marker, effect, preview;  // tags on the board
    int estimate, notice;         // tags of the count shown and of a notice of the server
    int judge, judge_close;       // buttons that share a place: show the count, and put it away
    BoardRow row;                 // the buttons below the players, judge and judge_close among them
    int caption_size;             // of the buttons in the bottom row
    Txt count_title = Txt::None;
    float count_rows_y = 312;
};

// A screen for a game without the server, on 9 to 19 lines: the board with its rules, the count, the record and the way
// back to the lobby. It goes on when the connection is lost, and uses the server's messages only to keep the account up
// to date. The game is saved after every move and with its result, however the app ends, until the user has decided
// what to do with it. The lobby offers to continue it, or makes it a record if it is over. Colours: 1 black, 2 white.
class COfflineScreen : public CScreen {
protected:
    enum { kBlackStone = 1, kWhiteStone = 2 };
    explicit COfflineScreen(const OfflineLook& look) : m_Look(look) {}

    void NewGame(int lines, int handicap);
    int Lines() const { return m_Engine.m_nLineSize - 2; }
    int Moves() const { return m_Engine.m_nRecordCount; }
    int Captures(int color) const;
    int FirstColor() const { return m_Engine.m_nHandicap >= 2 ? kWhiteStone : kBlackStone; }
    int WholeKomi() const { return (Lines() - 9) / 2 + 1; }          // of an even game, less its half point
    bool RecordFull() const { return Moves() >= BADUK_RECORD_MAX; }  // whether the record has no room for another move

    void Make_Board();  // ground, board, the stones that stand, and the two buttons of the count
    void Make_RowButton(int tag, Txt text, std::function<void()> press, bool on = true, Txt why_off = Txt::None);
    void Ask(Confirm kind, const std::string& text, int tag, std::optional<bool> won = {});
    void AskToSave(Confirm kind, Txt why, int tag);  // asks whether to save the record
    virtual void onBtnClickConfirmCallbackFnc(Answer) = 0;

    void Chak_Su(Vec2 touch, int color);        // shows the stone that the place button would play
    bool PlayStoneAt(int x, int y, int color);  // from 1; false where the rules forbid it
    bool PlayPreview(int color);

    virtual void callback_judge_check() = 0;  // the button that shows the count
    void ShowEstimate();                      // of a running game
    void Judge_Make();                        // shows what m_Estimate holds
    void CloseEstimate();
    void callback_judgeOK();
    float Score() const { return m_Estimate.Margin(CEstimate::Komi(CountSpec())); }  // above 0: black leads

    virtual std::string KeptName() const = 0;  // the name under which the game is kept
    virtual CUnfinishedGame Unfinished() const = 0;
    void KeepGame();
    void DropGame();       // deletes the saved game: it has become a record, or is not wanted
    bool m_bDone = false;  // the user has decided what to do with the game

    CGiboInfo Header() const;  // a record's header, with what the board knows
    void Leave();

    CBadukEngine m_Engine;
    CBoardView* m_pBoard = nullptr;
    CEstimate m_Estimate;

    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(Touch*, Event*) override;
    bool NeedsConnection() const override { return false; }
    bool OutlivesMatch() const override { return true; }
    bool OnMessage(int id, MsgReader& body) override;
    void ShowServerNotice(const std::string& text) override;

private:
    EstimateSpec CountSpec() const;
    void ShowJudgeButton(bool close);
    const OfflineLook m_Look;
    bool m_bToldUnkept = false;
};
