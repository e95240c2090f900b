/*
 * Goes from the lobby through the menu for playing alone into a game against the computer or
 * between two people on one device. OpenLobby resets the lobby's state, Choose presses buttons in
 * one popup after another, and Arrive waits for the change of scene. The tests then look at the
 * set-up in Config, the unfinished game on the device, the messages sent or the sound that plays.
 */
#include "GameLogic/UnfinishedGame.h"
#include "OfflineTest.h"
#include "Popups/Setup/SinglePlay.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Services/Sounds.h"

namespace {

class SingleMenu : public OfflineTest {
protected:
    // The flags mark the lobby's usual first errands as done. Asked looks at the next message
    // alone, so a request that the lobby made by itself would be taken for the one a test expects.
    static void OpenLobby(const LobbyEntry& entry = {.single_menu = true}) {
        Config().lobby = {};
        Config().lobby.friends_to_fetch = false;
        Config().login.unfinished_asked = true;
        Config().login.notice_day = Config().own.join_days;
        UserList().active = RoomList().active = true;
        ShowLobby(entry);
        Arrive();
        Pause();
    }
    // Presses the tags in order. The popup is looked up again for each, so only the last press may
    // close it.
    template <class POPUP>
    static void Choose(std::initializer_list<int> tags) {
        Pause(0.5);
        ASSERT_TRUE(First<POPUP>()) << Page();
        for (const int tag : tags) Press(tag, First<POPUP>()->tag());
    }
};

}  // namespace

TEST_F(SingleMenu, OffersJosekiInKoreanOnly) {
    for (const int nation : {KOREAN, CHINESE, JAPANESE, ENGLISH}) {
        Load_Language(nation);
        OpenLobby();
        ASSERT_TRUE(First<CUI_SinglePopup>());
        // Find passes over hidden nodes, so a button that exists but is not shown counts as
        // missing.
        EXPECT_EQ(Find(CUI_SinglePopup::kJoseki, First<CUI_SinglePopup>()) != nullptr, nation == KOREAN);
    }
}

TEST_F(SingleMenu, TheSetUpsArrowsGoRoundAndItsBoardAndLevelOutliveTheApp) {
    using Setup = CUI_AIPopup;
    // Config().ai is cleared at each start, so a remembered value can only come from storage. Two
    // presses bring the level round to 0 and one takes the handicap from 0 to 9. The second start
    // keeps 9 lines and level 0, but handicap and colour are back at 0 and black.
    const auto start = [](std::initializer_list<int> tags) {
        Config().ai = {};
        OpenLobby();
        Choose<CUI_SinglePopup>({CUI_SinglePopup::kComputer});
        Choose<Setup>(tags);
        Arrive();
        const AISetup& ai = Config().ai;
        return std::tuple(ai.lines, ai.level, ai.handicap, ai.user_black);
    };
    EXPECT_EQ(start({Setup::kLines + 1, Setup::kLevel + 1, Setup::kLevel + 1, Setup::kColor, Setup::kHandicap,
                     Setup::kStart}),
              std::tuple(9, 0, 9, false));
    EXPECT_EQ(start({Setup::kStart}), std::tuple(9, 0, 0, true));
}

TEST_F(SingleMenu, TheSavedGameStaysUntilTheNewOneHasItsFirstMove) {
    const auto kept = [] {
        CUnfinishedGame game;
        return game.Load("mia") ? game.engine.m_nRecordCount : 0;
    };
    CUnfinishedGame game;
    // The assignment inside the call gives the info and the engine the same size.
    game.engine.CalcInit(game.info.lines = 9, 0, true);
    game.engine.SetRecordMode(true);
    for (int x = 1; x <= 4; ++x) game.engine.CalcAddStone(x, x, 1 + x % 2, false);
    ASSERT_TRUE(game.Save("mia"));
    Stored::PlaceHelp.Set(true);
    // The pass without a move comes first, as the other replaces the saved game: its 4 moves
    // become 1.
    for (const bool plays : {false, true}) {
        OpenLobby();
        Choose<CUI_SinglePopup>({CUI_SinglePopup::kComputer});
        EXPECT_FALSE(First<CUI_AIPopup>());
        Reply(Answer::NewGame);
        Choose<CUI_AIPopup>({CUI_AIPopup::kStart});
        Arrive();
        EXPECT_EQ(kept(), 4);
        if (plays) Play(5, 5, CAIGameScene::kPlace);
        Click(CAIGameScene::kExit);
        if (plays) Reply(Answer::SaveForLater);
        Arrive();
        EXPECT_EQ(kept(), plays ? 1 : 4);
    }
}

TEST_F(SingleMenu, AGameOfTwoEndsTheSearchForAnOpponent) {
    Config().own.coins = 20;
    Stored::PairBoard.Set(1);
    Config().together = {.handicap = 4, .clock = 2};
    OpenLobby({});
    Press(CLobbyScene::kBigButton);
    ASSERT_TRUE(Asked(MSG_AUTO_MATCH_REGIST_REQ));
    Press(CLobbyScene::kSinglePlay);
    Choose<CUI_SinglePopup>({CUI_SinglePopup::kTwoPlayers});
    Choose<CUI_TogetherPopup>({CUI_TogetherPopup::kClose});
    Choose<CUI_SinglePopup>({CUI_SinglePopup::kTwoPlayers});
    Choose<CUI_TogetherPopup>({CUI_TogetherPopup::kStart});
    EXPECT_TRUE(Asked(MSG_AUTO_MATCH_DELETE_REQ));
    Arrive();
    EXPECT_EQ(SceneName(), "together");
    const PairSetup& pair = Config().together;
    // The stored board 1 stands for 11 lines. The old handicap 4 and clock 2 must not carry over.
    EXPECT_EQ(std::tuple(pair.lines, pair.handicap, pair.clock), std::tuple(11, 0, 0));
}

TEST_F(SingleMenu, TheLobbysLastFrameDoesNotStopTheStartingSound) {
    My_PlayBGM(0, kPlay);  // the title's music still plays
    OpenLobby();
    Choose<CUI_SinglePopup>({CUI_SinglePopup::kTwoPlayers});
    Choose<CUI_TogetherPopup>({CUI_TogetherPopup::kStart});
    Arrive();
    EXPECT_TRUE(CSoundPlayer::GetInst().IsPlaying(CSoundPlayer::kEffects, SoundFileName(kStart)));
}
