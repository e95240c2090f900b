/*
 * Walks the joseki screen through browsing, playing against the computer and the paid drill, using
 * captions, buttons and board points as a user would. Each test starts on the opened screen with
 * its choice popup, picks a mode with Answer and enters lines of moves with Moves. The drill needs
 * a reply from the server: AskForDrill checks the request, and Grant plays the server that allows
 * or refuses it.
 */
#include "Scenes/Offline/JungsukScene.h"

#include <set>

#include "OfflineTest.h"
#include "Popups/Setup/JosekiChoice.h"

namespace {

using Study = CJungsukScene;

// Each pair is a column and a row from 0, black first, with one space between pairs because Moves
// reads in steps of three characters.
const std::string kBasic = "33 52 25 31 22 82", kWithCapture = "33 22 32 23 24 14 15 25 34 16 35 05 26 15";

class JungsukScene : public OfflineTest {
protected:
    void SetUp() override {
        OfflineTest::SetUp();
        Config().own.coins = 5;
        Config().own.coin_cap = 10;
        ShowJoseki();
        Arrive();
    }

    // Goes down only into a child whose subtree shows the caption, until it reaches the label
    // itself, and taps that. The test fails if the caption is nowhere below the start node.
    static void Choose(Txt caption, Node* below = Director::get().running()) {
        for (Node* node : std::vector(below->children().begin(), below->children().end())) {
            const auto* label = dynamic_cast<Label*>(node);
            if (label && label->string() == Text(caption)) return Tap(*node);
            if (Reads(Text(caption), node)) return Choose(caption, node);
        }
        FAIL() << "no " << Text(caption);
    }
    static void Answer(Txt caption) {
        // The search is limited to the choice popup, so the same caption elsewhere on the screen
        // cannot be hit.
        Choose(caption, First<CScreen>()->child(kJosekiChoiceTag));
        Run(1);
    }
    static void Moves(const std::string& digits) {  // column and row, from 0
        for (size_t at = 0; at < digits.size(); at += 3)
            Play(digits[at] - '0' + 1, digits[at + 1] - '0' + 1, Study::kPlace);
        Run(1);
    }
    static size_t Candidates() { return First<CScreen>()->child(Study::kCandidates)->children().size(); }
    static int Stones() { return StonesOf('X') + StonesOf('O'); }

    // Acts as the server's reply to an item request: value 1 allows the use, 0 refuses it.
    void Grant(int value = 1, int item = ITEM_JOSEKI_DRILL) {
        Tell(MSG_ITEM_USE_RES, ITEM_USE{item, value});
        Run(1);
    }
    void AskForDrill(int button) {
        Click(button);
        // The second press comes while the first request is unanswered and must not send another,
        // since that could be paid twice.
        Click(button);
        EXPECT_EQ(Sent<ITEM_USE>(MSG_ITEM_USE_REQ).item, ITEM_JOSEKI_DRILL);
        EXPECT_TRUE(IsSilent()) << "the second press";
    }
};

}  // namespace

TEST_F(JungsukScene, BrowsingShowsCandidatesAndCommentsAlsoMirrored) {
    Answer(Txt::JosekiBrowse);
    EXPECT_EQ(Candidates(), 5u);
    TouchPoint(4, 4);
    TouchPoint(10, 10);
    EXPECT_TRUE(Says("화점입니다")) << "a touch beside the candidates changes nothing";
    Click(Study::kPlace);
    EXPECT_EQ(Candidates(), 9u);
    // These are 52, 25, 31 and 22 of kBasic with column and row swapped: the line is also
    // recognised when mirrored along the diagonal.
    Moves("25 52 13 22");
    TouchPoint(3, 9);
    EXPECT_TRUE(Says("기본 정석 완성"));
    Click(Study::kPlace);
    EXPECT_TRUE(Says(Text(Txt::JosekiLineEnds)));
    Click(Study::kBack);
    EXPECT_EQ(Stones(), 6) << "the board is locked";
    Click(Study::kFirst);
    EXPECT_EQ(Stones(), 0);
    EXPECT_FALSE(Find(Study::kOffer));
}

TEST_F(JungsukScene, AStepBackRestoresCapturedStonesAndForgetsTheTouch) {
    Answer(Txt::JosekiBrowse);
    Click(Study::kBack);
    // Eleven moves of three characters each. The twelfth, 05, takes the black stone at 15, so 12 -
    // 1 = 11 stones remain.
    Moves(kWithCapture.substr(0, 11 * 3));
    const std::string before = Board();
    Moves("05");
    EXPECT_EQ(Stones(), 11);
    // This is 26 counted from 0, the next move of the line. It is selected but not placed, and the
    // step back must drop the selection, or the following press would place a stone.
    TouchPoint(3, 7);
    Click(Study::kBack);
    Click(Study::kPlace);
    EXPECT_EQ(Board(), before);
    Moves("05 26 15");
    EXPECT_TRUE(Find(Study::kOffer));
}

TEST_F(JungsukScene, TheComputerAnswersFromTheBookAndOnlyBookMovesArePlayed) {
    Answer(Txt::JosekiPlay);
    Answer(Txt::JosekiBlack);
    Moves("88");
    EXPECT_TRUE(Says(Text(Txt::JosekiNotInBook)));
    EXPECT_EQ(Stones(), 0);
    std::set<std::string> answers;
    // The reply is chosen at random among four. If all were equally likely, 40 rounds would miss
    // one of them about once in 25,000 runs.
    for (int i = 0; i < 40; ++i) {
        Click(Study::kFirst);
        Moves("23");
        answers.insert(Board());
    }
    EXPECT_EQ(answers.size(), 4u);
    EXPECT_EQ(Candidates(), 0u);

    Click(Study::kMenu);
    Answer(Txt::JosekiPlay);
    Answer(Txt::JosekiWhite);
    EXPECT_EQ(StonesOf('X'), 1);
    // Sweeps the 9 by 9 corner up to 25 times, because the next book move may lie before the point
    // just tried. Points outside the book are refused and do no harm.
    for (int i = 0; i < 81 * 25 && !Reads(Text(Txt::JosekiLineEnds)); ++i) {
        Play(i % 9 + 1, i / 9 % 9 + 1, Study::kPlace);
        Director::get().frame(false);
    }
    EXPECT_TRUE(Says(Text(Txt::JosekiLineEnds)));
    EXPECT_FALSE(Find(Study::kOffer));
}

TEST_F(JungsukScene, TheDrillAsksForTheLineJustBrowsedAndEveryAttemptIsPaid) {
    Answer(Txt::JosekiBrowse);
    Moves(kWithCapture);
    const std::string end = Board();
    AskForDrill(Study::kOffer);
    // A reply for another item must not start the drill.
    Grant(1, ITEM_ESTIMATE);
    EXPECT_EQ(Board(), end);
    Grant();
    EXPECT_TRUE(Says(Text(Txt::DrillBegin)));
    // The line continues with 22 after 33, so 52 is wrong. The 22 that follows must no longer
    // count.
    Moves("33 52 22");
    EXPECT_TRUE(Says(Text(Txt::DrillWrong)));
    EXPECT_EQ(Stones(), 1) << "a wrong move ends it";

    AskForDrill(Study::kFirst);
    EXPECT_EQ(Stones(), 1);
    Grant();
    Moves(kWithCapture);
    EXPECT_TRUE(Says(Text(Txt::DrillDone)));
    EXPECT_EQ(Board(), end);
}

TEST_F(JungsukScene, ARefusedOrLateItemStartsNoDrill) {
    Answer(Txt::JosekiBrowse);
    Moves(kBasic);
    AskForDrill(Study::kOffer);
    Grant(0);
    EXPECT_TRUE(Says(Text(Txt::DrillNeedsItem)));
    EXPECT_EQ(Stones(), 6);
    // After a refusal the app asks no more until a new user record arrives, as it does below with
    // one coin more.
    Click(Study::kOffer);
    EXPECT_TRUE(IsSilent());
    USER_RECORD record = Config().own;
    ++record.coins;
    Tell(MSG_USER_RECORD_NTF, record);
    Pause(3);
    AskForDrill(Study::kOffer);
    Grant(0);

    Click(Study::kFirst);
    Moves(kBasic);
    AskForDrill(Study::kOffer);
    // Starting over while the request is pending gives up the drill. The reply that comes later
    // must leave the browsed position alone, with its one stone and nine candidates.
    Click(Study::kFirst);
    Moves("33");
    Grant();
    EXPECT_EQ(Stones(), 1);
    EXPECT_EQ(Candidates(), 9u);
}

TEST_F(JungsukScene, ARewardIsCountedUpAndANewRecordEndsThat) {
    USER_RECORD record = Config().own;
    // 8 coins with a reward of 3 are counted up from 5, so 6 and 7 appear on the way. The second
    // record arrives during this and its 7 must stay, without a later jump to 8.
    record.coins = 8;
    record.coin_reward = 3;
    Tell(MSG_USER_RECORD_NTF, record);
    for (const char* count : {"6/10", "7/10"}) EXPECT_TRUE(Until([&] { return Reads(count); }, 1)) << count;
    record.coins = 7;
    record.coin_reward = 0;
    Tell(MSG_USER_RECORD_NTF, record);
    Pause(3);
    EXPECT_TRUE(Says("7/10"));
}

TEST_F(JungsukScene, ALostConnectionLeadsToTheTitle) {
    CSocketMng::GetInst()->Release(true);
    Arrive();
    EXPECT_EQ(SceneName(), "title");
}
