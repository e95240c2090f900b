/*
 * Plays games to various moments, leaves them in various ways and checks what the next lobby
 * finds: a game to continue, a record, or nothing. A row of the table names a moment method, the
 * steps that Take performs and the expected end. Leave then quits the screen, Found opens the
 * lobby and looks through the stored files, and Forget clears them. The runs share the same folder
 * and record managers, so this order has to be kept.
 */
#include <variant>

#include "GameLogic/UnfinishedGame.h"
#include "OfflineTest.h"
#include "Popups/Game/ResultPopup.h"
#include "Scenes/Lobby/MyGiboListView.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Scenes/Online/GiboView.h"
#include "UI/Parts.h"

namespace {

using Computer = CAIGameScene;
using Pair = CTogetherGameScene;

// However and whenever a game is left, the next lobby has it, either to continue or as a record. Only an answer of the
// user can drop it.
class Leaving : public OfflineTest {
public:
    // kGoesOn means that an unfinished game can be loaded, kRecorded that a record file exists,
    // kGone that there is neither.
    enum End { kGone, kGoesOn, kRecorded };
    enum Way { kWindow, kPower, kMatch, kScreen };  // kScreen: by its own buttons
    struct Key {};                                  // the back key
    using Step = std::variant<int, Answer, Key>;    // a button of the screen, or of a question

    // ---- moments ----

    void AgainstComputer() {
        Config().ai = {.lines = 9, .level = 0};
        ShowAIGame();
        Arrive();
        Play(5, 5, Computer::kPlace);  // the computer has not answered yet
    }
    void Resigned() {
        AgainstComputer();
        Take({Computer::kGiveUp, Answer::Resign});
    }
    void RankTest() {
        ShowAIGame({.rank_test = true});
        Arrive();
        Play(10, 10, Computer::kPlace);
    }
    void OfTwo() {
        Config().together = {.lines = 9};
        ShowTogether();
        Arrive();
        Play(5, 5, Pair::kBlackPlace);
        Play(6, 5, Pair::kWhitePlace);
    }
    void OfTwoCounted() {
        Config().together = {.lines = 9};
        ShowTogether();
        Arrive();
        // The stones form two walls, black in column 5 and white in column 6, which split the
        // board completely. With the four stones added below, black has 36 - 2 = 34 empty points
        // on the left and white 27 - 2 = 25 on the right, so nothing is left open for the count.
        for (int y = 1; y <= 9; ++y) {
            Play(5, y, Pair::kBlackPlace);
            Play(6, y, Pair::kWhitePlace);
        }
        for (const int y : {3, 7}) {
            Play(2, y, Pair::kBlackPlace);
            Play(8, y, Pair::kWhitePlace);
        }
        Click(Pair::kCount);
    }
    void OfTwoMarked() {
        OfTwoCounted();
        Click(Pair::kMark);
        // This point holds a black stone of the wall, so the game is left with a mark that changes
        // the count.
        TouchPoint(5, 1);
    }
    void Rated() {
        ShowGame();
        Arrive();
        Enter({{4, 4}, {16, 16}, {4, 16}});
        // Waits until the view has taken in all three moves; leaving earlier would test a shorter
        // game.
        ASSERT_TRUE(Until([] { return Reads("(3 played)"); }));
    }
    void RatedOver() {
        Rated();
        Tell(MSG_GAME_END_NTF, RoomTest::End(END_GIVEUP));
        ASSERT_TRUE(Until([] { return First<CUI_ResultPopup>() != nullptr; }));
    }
    void WatchedOver() {
        ShowWatch();
        Arrive();
        Enter({{4, 4}, {16, 16}});
        ASSERT_TRUE(Until([] { return Reads("(2 played)"); }));
        Tell(MSG_GAME_END_NTF, RoomTest::End(END_GIVEUP));
        ASSERT_TRUE(Until([] { return First<CUI_ResultPopup>() != nullptr; }));
    }
    void Replayed() {
        // A record must exist before it can be replayed, so a counted game is saved first and then
        // loaded as the first entry of g_FRecodeManager. The tried move at the end must neither
        // add a second record nor harm the first.
        OfTwoCounted();
        Take({Pair::kExit, Answer::LeaveSaving});
        Arrive();
        Config().lobby.sub_tab = CMyGiboListView::kReceived;
        ASSERT_TRUE(g_FRecodeManager.Load_File(0));
        ShowReplay();
        Arrive();
        Click(CGiboView::kTry);
        TouchPoint(1, 1);
    }
    void BesideJoseki() {
        AgainstComputer();
        // The game is left unfinished and another screen is opened in between, which must not
        // touch the stored game.
        Show();
        ShowJoseki();
        Arrive();
    }

protected:
    void SetUp() override {
        OfflineTest::SetUp();
        Stored::PlaceHelp.Set(true);
        Config().own.user_key = 70;  // Anna
        Config().lobby.friends_to_fetch = false;
        Config().login.unfinished_asked = true;
        Config().login.notice_day = Config().own.join_days;
        UserList().active = RoomList().active = true;
        g_RecodeManager.Release();
        g_RecodeManager.Init("online");
    }

    static void Take(const std::vector<Step>& steps) {
        // Steps run strictly in order, as each question appears only after the step before it. An
        // empty list leaves the game just as the moment method left it.
        for (const Step& step : steps) {
            if (const int* button = std::get_if<int>(&step)) Click(*button);
            if (const Answer* answer = std::get_if<Answer>(&step)) Reply(*answer);
            if (!std::holds_alternative<Key>(step)) continue;
            Pause(0.5);
            Events::get().key(EventKeyboard::KeyCode::kBack);
            Pause();
        }
    }

    static void Leave(Way way) {
        namespace fs = std::filesystem;
        // With a path that ends in a slash, parent_path only drops that slash, so "save/" gives
        // "save-disk". The copy must lie outside the folder, or it would be copied into itself.
        const fs::path folder = Files::Writable(), disk = folder.parent_path().string() + "-disk";
        // The files are copied before the screen goes. Putting them back afterwards undoes
        // whatever was written while leaving, so only what the game had already stored counts, as
        // when the power fails.
        if (way == kPower) fs::copy(folder, disk, fs::copy_options::recursive);
        if (way == kMatch) {
            ShowGame();
            Arrive();
        }
        // The last step has already started the change of screen, so it only has to be completed.
        if (way == kScreen) Arrive();
        Show();
        if (way != kPower) return;
        // The folder is emptied first because fs::copy fails on files that exist. For the same
        // reason the copy is removed at the end, or the next run of this way could not create it.
        for (const auto& file : fs::directory_iterator(folder)) fs::remove_all(file);
        fs::copy(disk, folder, fs::copy_options::recursive);
        fs::remove_all(disk);
    }

    // How the next lobby finds the game
    static End Found() {
        // The lobby comes before the look at the files because it may still turn what was left
        // behind into a record.
        ShowLobby();
        Arrive();
        Pause();
        Show();
        bool goes_on = false;
        // Games against the computer and games of two are stored under different names, so both
        // are tried.
        for (const std::string& name : {Account().RecordsName(), Account().PairGameName()})
            goes_on |= CUnfinishedGame().Load(name);
        int records = 0;
        for (CKestruneRecodeManager* set : {&g_RecodeManager, &g_FRecodeManager}) {
            set->Refresh();
            records += set->Get_TotalFileNum();
        }
        // The sum catches a game that is both unfinished and recorded as well as one that was
        // recorded twice.
        EXPECT_LE(goes_on + records, 1) << "it is there twice";
        return goes_on ? kGoesOn : records ? kRecorded : kGone;
    }
    static void Forget() {
        // Found counts whatever is on the disk, so a file left here would be taken for the result
        // of the next run. The refresh makes the managers drop their lists of the deleted files
        // too.
        for (const auto& file : std::filesystem::directory_iterator(Files::Writable()))
            if (file.path().extension() == ".sav") std::filesystem::remove_all(file);
        for (CKestruneRecodeManager* set : {&g_RecodeManager, &g_FRecodeManager}) set->Refresh();
    }
};

}  // namespace

TEST_F(Leaving, NoGameIsLostUnlessTheUserDropsIt) {
    using enum Answer;
    constexpr Key back;
    // In this table kGone is expected only after Discard, DropRecord, LeaveWithoutSaving or
    // NewGame. A question left open, or closed with the back key, changes nothing. An unfinished
    // rank test or rated game is expected as a record, since it cannot be continued.
    const struct {
        const char* name;
        // The moments are public because a test class, which derives from Leaving, could not form
        // a pointer such as &Leaving::OfTwo to a protected method.
        void (Leaving::*moment)();
        std::vector<Step> steps;
        End end;
        bool left = false;  // whether the last step leaves the screen; if not, it is left in all other ways
    } cases[] = {
        {"against the computer", &Leaving::AgainstComputer, {}, kGoesOn},
        {"asked to save", &Leaving::AgainstComputer, {Computer::kExit}, kGoesOn},
        {"not answered", &Leaving::AgainstComputer, {Computer::kExit, back}, kGoesOn},
        {"saved", &Leaving::AgainstComputer, {Computer::kExit, SaveForLater}, kGoesOn, true},
        {"not saved", &Leaving::AgainstComputer, {Computer::kExit, Discard}, kGone, true},
        {"resigned", &Leaving::Resigned, {}, kRecorded},
        {"resigned, recorded", &Leaving::Resigned, {AgainAfterResigning}, kRecorded, true},
        {"resigned, not answered", &Leaving::Resigned, {back}, kRecorded},
        {"resigned, dropped", &Leaving::Resigned, {DropRecord}, kGone},
        {"resigned, dropped, left", &Leaving::Resigned, {DropRecord, Computer::kExit}, kGone, true},
        {"asked again", &Leaving::Resigned, {back, Computer::kExit, LeaveSaving}, kRecorded, true},
        {"dropped then", &Leaving::Resigned, {back, Computer::kExit, LeaveWithoutSaving}, kGone, true},
        {"rank test", &Leaving::RankTest, {}, kRecorded},
        {"test failed", &Leaving::RankTest, {Computer::kGiveUp, Resign}, kRecorded},
        {"test again", &Leaving::RankTest, {Computer::kGiveUp, Resign, PlayAgain, SaveAndPlayAgain}, kRecorded, true},
        {"test dropped", &Leaving::RankTest, {Computer::kGiveUp, Resign, PlayAgain, NewGame}, kGone, true},
        {"of two", &Leaving::OfTwo, {}, kGoesOn},
        {"of two, left", &Leaving::OfTwo, {Pair::kExit, LeaveUncounted}, kGoesOn, true},
        {"of two, a new game", &Leaving::OfTwo, {Pair::kRematch, NewGameForTwo}, kGoesOn},
        {"recorded first", &Leaving::OfTwo, {Pair::kRematch, NewGameForTwo, SaveAndPlayAgain}, kRecorded, true},
        {"dropped first", &Leaving::OfTwo, {Pair::kRematch, NewGameForTwo, NewGame}, kGone, true},
        {"counted", &Leaving::OfTwoCounted, {}, kRecorded},
        {"counted, marked", &Leaving::OfTwoMarked, {}, kRecorded},
        {"counted, asked", &Leaving::OfTwoCounted, {Pair::kExit, back}, kRecorded},
        {"counted, saved", &Leaving::OfTwoCounted, {Pair::kExit, LeaveSaving}, kRecorded, true},
        {"counted, dropped", &Leaving::OfTwoCounted, {Pair::kExit, LeaveWithoutSaving}, kGone, true},
        {"counted, again", &Leaving::OfTwoCounted, {Pair::kRematch, NewGameForTwo, SaveAndPlayAgain}, kRecorded, true},
        {"rated", &Leaving::Rated, {}, kRecorded},
        {"rated, over", &Leaving::RatedOver, {}, kRecorded},
        {"watched, over", &Leaving::WatchedOver, {}, kRecorded},
        {"replayed", &Leaving::Replayed, {}, kRecorded},
        {"replay left", &Leaving::Replayed, {CGiboView::kExit}, kRecorded, true},
        {"beside joseki", &Leaving::BesideJoseki, {}, kGoesOn},
    };
    // A row whose steps already leave the screen runs once; the others run three times, from the
    // beginning each time. For example, "saved" runs once and "resigned" with window, power and
    // match. In a failure message, way 0 is kWindow, 1 kPower, 2 kMatch and 3 kScreen.
    for (const auto& [name, moment, steps, end, left] : cases)
        for (const Way way : left ? std::vector{kScreen} : std::vector{kWindow, kPower, kMatch}) {
            SCOPED_TRACE(std::string(name) + ", way " + std::to_string(way));
            Tell(MSG_PING);  // otherwise the app would give up on the silent server
            (this->*moment)();
            Take(steps);
            Leave(way);
            EXPECT_EQ(Found(), end);
            Forget();
        }
}
