/*
 * Checks the operations of CBadukCalcStudy against each other, against the rules engine and
 * against a plain count. ForEachPosition puts a position into `rules`; Check then counts it with
 * `study`, keeps the result in `counted` and runs the test's lambda, which reads these three
 * shared members. Sweep instead calls an operation from the table with many combinations of
 * arguments. The last test needs no fixture and compares answers with those kept in a file.
 */
#include <gtest/gtest.h>

#include <memory>
#include <random>
#include <utility>

#include "boards/CountedBoard.h"
#include "counting/StudyAnswers.h"
#include "counting/StudyOperations.h"

namespace {

// Compares the operations of a study with each other and with the stages, on many positions.
class StudyAgreement : public testing::Test {
protected:
    // Every `stride`-th of the counted positions, then `thrown` boards with random stones, which have more ataris
    void ForEachPosition(size_t stride, int thrown, const std::function<void()>& check) {
        auto positions = AllPositions(COUNTED_POSITIONS);
        // Sorted by name, so that a stride picks the same positions whatever order AllPositions
        // returns them in.
        std::ranges::sort(positions, {}, &CountedPosition::name);
        for (size_t i = 0; i < positions.size(); i += stride) {
            SetBoard(rules, StonesOf(positions[i].map));
            Check(check);
        }
        std::mt19937 random(3);
        for (int round = 0; round < thrown; ++round) {
            const int lines = round % 4 == 3 ? 19 : 9;
            rules.CalcInit(lines, 0, true);
            // Tries three, four or five quarters of the points, that is 60, 81 or 101 on nine
            // lines. A refused point is skipped and still uses up its turn, so a colour may play
            // twice running.
            for (int move = 0; move < lines * lines * (3 + round % 3) / 4; ++move) {
                const int x = 1 + static_cast<int>(random() % lines), y = 1 + static_cast<int>(random() % lines);
                if (rules.CalcStone_Check(x, y, 1 + move % 2) == 0) rules.CalcAddStone(x, y, 1 + move % 2, true);
            }
            Check(check);
        }
    }

    void Check(const std::function<void()>& check) {
        // After a first failure the remaining positions are passed over, so the output shows one
        // board, the one in the trace.
        if (HasFailure()) return;
        counted = Count(*study, rules);
        SCOPED_TRACE(counted.Print());
        check();
    }

    // Calls the operation with every choice of arguments, or with `most` random ones if there are more.
    void Sweep(const StudyOperation& operation, size_t most) {
        std::vector<std::vector<int>> choices;
        size_t all = 1;
        // The product of the numbers of choices: an operation without arguments is called once,
        // one with an empty choice not at all.
        for (char kind : operation.kinds) all *= choices.emplace_back(Choices(*study, kind)).size();
        std::mt19937 random(5);
        for (size_t i = 0; i < std::min(all, most); ++i) {
            std::vector<int> numbers;
            // `rest` is a number in mixed base, one digit for each argument. With 3 and 4 choices,
            // i = 7 gives 7 % 3 = 1, leaves 7 / 3 = 2, and then gives 2 % 4 = 2. Random numbers
            // are taken apart in the same way, so a combination may come up twice.
            size_t rest = all > most ? random() : i;
            for (const auto& choice : choices)
                numbers.push_back(choice[std::exchange(rest, rest / choice.size()) % choice.size()]);
            operation.call(*study, numbers);
        }
    }

    static bool SameStones(const BADUK_INFO& a, const BADUK_INFO& b) {
        return std::ranges::equal(a.m_Color, b.m_Color) && std::ranges::equal(a.m_Stone, b.m_Stone);
    }

    std::unique_ptr<CBadukCalcStudy> study = std::make_unique<CBadukCalcStudy>();
    CBadukEngine rules;
    CountedBoard counted;
};

}  // namespace

TEST_F(StudyAgreement, TakingNotesChangesNoCount) {
    const auto plain = std::make_unique<CBadukCalcEngine>();
    plain->m_bOneLook = 1;
    ForEachPosition(1, 40, [&] {
        EXPECT_EQ(Count(*plain, rules).map, counted.map);
        // Compares raw bytes of the whole array, so entries beyond the clusters in use have to
        // agree as well.
        EXPECT_EQ(std::memcmp(plain->m_DolMuri, study->m_DolMuri, sizeof plain->m_DolMuri), 0);
    });
}

TEST_F(StudyAgreement, AreaIsTerritoryAndStones) {
    ForEachPosition(3, 8, [&] {
        int territory[2], area[2], halved[2], prisoners[2], stone_lead = 0, neutral = 0;
        uint8_t map[361];
        study->GetScoreByInternational(&territory[0], &territory[1], &stone_lead);
        study->GetScoreByChina(&area[0], &area[1], &neutral);
        EXPECT_EQ(neutral, std::ranges::count(counted.map, '.'));
        EXPECT_EQ(area[0] + area[1], counted.lines * counted.lines);
        // Neutral points are shared out in the area, and White gets the odd one. If Black has 40
        // points, White 38 and 3 are neutral, the area is 41 to 40; the difference of 1 plus the
        // odd point gives the lead of 2.
        EXPECT_EQ(area[0] - area[1] + neutral % 2, territory[0] - territory[1] + stone_lead);
        for (int last : {BLACK_STONE, WHITE_STONE}) {
            rules.m_nLastInputColor = last;
            study->GetLastData(COUNT_AREA, map, &halved[0], &halved[1], &prisoners[0], &prisoners[1], false);
            // When White played last the odd point goes to Black instead, which makes 42 to 39 of
            // the same example.
            const int odd = last == WHITE_STONE ? neutral % 2 : 0;
            EXPECT_EQ(std::pair(halved[0], halved[1]), std::pair(area[0] + odd, area[1] - odd));
        }
    });
}

TEST_F(StudyAgreement, QuestionsAnswerWhatTheStagesFound) {
    ForEachPosition(2, 12, [&] {
        CBadukCalcStudy& s = *study;
        for (int c : s.Clusters()) {
            const DOLMURI_INFO& cluster = s.m_DolMuri[c];
            EXPECT_EQ(s.GetDeadLinkGroupCount(c) > 0, s.IsGetDeathAnotherGroup(c, c));
            for (int t : s.Clusters()) {
                EXPECT_EQ(s.GetOutSideFillPointCountByTwoGroup(c, t) > 0, s.HasOutSideFillBetween(c, t));
                EXPECT_EQ(s.GetSelfDeadMatchLastPointByTwoGroup(c, t) != CALC_NONE,
                          s.GetSelfDeadMatchPointByTwoGroup(c, t) > 0);
                // A point in both masks is counted once in each: masks of 3 and 4 points that
                // share 2 give 2 * 2 + 3 = 7.
                EXPECT_EQ(2 * s.GetTwoGroupMatchSelfPoint(c, t) + s.GetTwoGroupNonMatchSelfPoint(c, t),
                          CountMask(cluster.m_SelfPointMap) + CountMask(s.m_DolMuri[t].m_SelfPointMap));
            }
            for (int p : s.Stones(c)) {
                if (!s.m_Notes[c].m_DansuStoneMap[p]) continue;
                EXPECT_EQ(rules.GetLeftDansuCount(p), 1);
            }
        }
        for (int p : s.Points()) {
            if (s.IsSideOnePoint(p)) {
                EXPECT_TRUE(s.IsSecondLinePoint(p) && s.GetSideInPoint(s.GetSideOutPoint(p)) == p);
            }
            if (IsCornerSidePoint(p)) {
                EXPECT_EQ(s.GetCornerPointBySide(s.GetAntiSideCornerPoint(p)), s.GetCornerPointBySide(p));
            }
        }
    });
}

// Puts the pieces of stage 8 together again, and runs the last stages once more.
TEST_F(StudyAgreement, StepsRepeatTheStages) {
    ForEachPosition(2, 0, [&] {
        CBadukCalcStudy& s = *study;
        // With no cluster named to be revived, the result has to be the one already counted.
        s.ReverseProcess(nullptr, 0);
        for (int i = 0; i < s.m_nPointCount; ++i) {
            ASSERT_EQ(kResultMarks[s.GetDataPosition(i % counted.lines, i / counted.lines)], counted.map[i]);
        }
        // Marks left from the count would satisfy the check below even if MakeFinalMap set
        // nothing.
        ClearMask(s.m_FinalDeadMap);
        for (int c : s.Clusters()) s.MakeFinalMap(!s.IsDead(c), c);
        for (int c : s.Clusters()) {
            for (int p : s.Stones(c)) {
                if (s.m_ResultCode[p] == DeadMark(s.ColorOf(c)) && s.IsDead(c)) { EXPECT_TRUE(s.m_FinalDeadMap[p]); }
            }
        }
    });
}

TEST_F(StudyAgreement, NoOperationTouchesThePositionAndNoQuestionTheWorkingBoard) {
    const auto kept = std::make_unique<CBadukCalcStudy>();
    ForEachPosition(50, 4, [&] {
        const BADUK_INFO given = *rules.m_pBadukPan;
        std::mt19937 random(9);  // after a run the scratch masks are empty, and a flood fill has nothing to do
        // Sets each point in one random mask of each kind. This comes before the copy to `kept`,
        // so that the steps start from the filled masks again after each restore.
        for (int p : study->Points()) { study->m_CheckMask[random() % 8][p] = study->m_ShapeMask[random() % 8][p] = 1; }
        study->m_nHouseMaskCluster = -1;
        *kept = *study;
        for (const StudyOperation& operation : StudyOperations()) {
            Sweep(operation, operation.step ? 24 : 400);
            ASSERT_FALSE(rules.m_bLocked) << operation.name;
            ASSERT_TRUE(SameStones(given, *rules.m_pBadukPan)) << operation.name;
            ASSERT_LE(study->m_nDolMuriCount, CALC_GROUP_MAX) << operation.name;
            // Steps may change the study and are undone here, after the checks that concern their
            // outcome. Questions are not undone, so for them the next line proves that the working
            // board stayed as it was.
            if (operation.step) *study = *kept;
            ASSERT_TRUE(SameStones(kept->m_BadukPan, study->m_BadukPan)) << operation.name;
        }
    });
}

TEST(StudyAnswers, AreAsTheyWere) {
    std::ifstream in(STUDY_ANSWERS);
    const StudyAnswers kept = ReadStudyAnswers(in);
    ASSERT_EQ(kept.boards.size(), 5u);
    const auto now = AskAll(kept.boards);
    std::string differ;
    // Collects the first word of each answer not found in the file. Answers that have disappeared
    // don't show up here; the comparison of sizes below catches them.
    for (const std::string& line : now)
        if (!std::ranges::count(kept.lines, line)) differ += " " + line.substr(0, line.find(' '));
    EXPECT_TRUE(differ.empty() && now.size() == kept.lines.size())
        << "Other answers:" << differ << "\nIf that is meant: build/count --answers " << STUDY_ANSWERS;
}
