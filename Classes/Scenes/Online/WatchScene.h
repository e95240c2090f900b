#pragma once

#include "Scenes/Online/RoomScreen.h"
#include "Scenes/Online/StudyBoard.h"

// The screen on which the user watches a game of other players. The user may go through its moves and try others on a
// board that lies over the game, book a match meanwhile, and keep the game when it is over.
class CWatchScene : public CRoomScreen {
public:
    CWatchScene();
    static Scene* scene();
    bool init() override;
    const char* className() const override { return "WatchScene"; }

    enum Tag {
        kStudy = 10,
        kWatchers = 12,
        kJudge = 14,
        kJudgeClose = 16,
        kExit = 18,
        kReturn = 20,
        kBookQuestion = 41,
        kBanner = 59,
        kStudyBoard = 76,
        kBook = 88,
        kResult = 118
    };

    void AskBooking(bool rank_match);  // asks whether to book a match; rank_match: one for a promotion

protected:
    void Update(float seconds) override;
    bool OnMessage(int id, MsgReader& body) override;
    void OnGameStart(bool again) override;
    void OnPass(const GAME_PASS&) override;
    void OnOvertime(const GAME_OVERTIME&) override;
    void OnGameEnd(const BADUK_ENDGAME&) override;
    void OnLeft() override;
    void OnLostConnection() override;
    bool ShowEstimate(CEstimate::Mode) override;

private:
    void Make_RowButton(int tag, Txt key, void (CWatchScene::*press)());
    void callback_put();   // opens the study board
    void callback_real();  // closes the study board
    void callback_exit();

    void callback_match_booking();
    void match_booking(bool cancelOnly);
    void SendBooking(bool book);
    void ShowBooking(bool booked);

    Keep<CStudyBoard> m_pStudy;        // null: the live game is on screen
    bool m_bBooked = false;            // the server looks for an opponent
    bool m_bRankMatchBooking = false;  // the match booked is one for a promotion
    bool m_bLeaving = false;
};
