#pragma once

#include <vector>

#include "GameLogic/MasterJungsukManager.h"
#include "Scenes/Screen.h"
#include "UI/BoardView.h"
#include "UI/CoinStrip.h"

// Studying the joseki book, in three ways: browsing its moves with their comments, playing them against the computer,
// and the drill, in which the line just browsed is played from memory. Every attempt at the drill costs an item, so the
// screen needs the server.
//
//   JungsukScene.cpp       what stands on the screen, the choice of a way, the server
//   JungsukSceneStudy.cpp  the three ways
class CJungsukScene : public CScreen {
public:
    static Scene* scene();
    const char* className() const override { return "JungsukScene"; }

    enum Tag {
        kRain = 1,  // to 4
        kBoardPicture = 5,
        kTitle = 6,
        kMessageBox = 7,
        kMessage = 8,
        kNotice = 9,
        kClock = 21,
        kFirst = 27,  // in the drill: again
        kBack = 29,
        kMenu = 31,
        kLeave = 33,
        kCandidates = 36,  // holds kCandidate and the tags after it
        kPreview = 37,
        kMarker = 38,
        kPlace = 39,
        kOffer = 41,  // to 43
        kCoins = 44,  // to 47
        kCandidate = 1000
    };

private:
    enum class Mode { Menu, Browse, Computer, Drill };
    enum { kLines = 19, kBlackStone = 1, kWhiteStone = 2 };

    // JungsukScene.cpp
    bool init() override;
    void onEnter() override;
    void Update(float seconds) override;
    void Make_UI();
    void Make_RowButton(int tag, Txt text, void (CJungsukScene::*press)());  // without an action it is grey
    void Make_Offer();
    void Say(const Wording& text, bool is_comment = false);
    void callback_menu();
    void callback_endgame();
    void AskMode();
    void AskColor();
    void Begin(Mode);
    bool OnMessage(int id, MsgReader& body) override;
    void OnOwnRecord(const USER_RECORD& before) override;
    bool OutlivesMatch() const override { return true; }
    void ShowServerNotice(const std::string& text) override;

    // JungsukSceneStudy.cpp
    bool onTouchBegan(Touch*, Event*) override { return true; }
    void onTouchEnded(Touch*, Event*) override;
    void callback_chakjum();
    void callback_first();
    void callback_before();
    void ClearBoard();
    void Init_JungSuk();  // begins a new line
    int TurnColor() const { return m_nMoves % 2 ? kWhiteStone : kBlackStone; }
    const tag_MYSGF_ELEM* Continuation(int x, int y) const;  // from 0; null where the book has none
    void PlaceStone(int x, int y);                           // from 0
    void FollowBook(int x, int y);
    void ListContinuations();
    void Chak_Su(Vec2 touch);
    void ComPlay();
    void callback_memory();
    void callback_again();
    void OnDrillItem(bool granted);
    void Jungsuk_memory();
    void Memory_Chak_Su(int x, int y);

    CMasterJungsukManager m_Book;
    CBadukEngine m_Engine;
    CBoardView* m_pBoard = nullptr;
    CCoinStrip m_Coins;
    Mode m_Mode = Mode::Menu;
    int m_nUserColor = kBlackStone;       // against the computer
    int m_nMoves = 0;                     // on the board
    std::vector<tag_MYSGF_ELEM> m_List;   // what the book plays next
    std::vector<tag_MYNODE_ELEM> m_Path;  // the moves so far; in the drill the whole line
    bool m_bLocked = false;               // the line has ended, or the drill
    bool m_bDrillAsked = false, m_bRetryAsked = false;
    bool m_bDrillRefused = false;  // because of too few coins
};
