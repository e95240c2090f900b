/*
 * Feeds short pattern texts to the pattern reader and checks what it makes of them. Compile writes
 * a text to a temporary file, reads it back, checks the functions of its patterns and returns the
 * patterns together with everything printed to stderr. The tests look for a certain complaint, for
 * none, or for the number of symmetries of an accepted drawing.
 */
#include <gtest/gtest.h>

#include <cstdio>
#include <filesystem>
#include <fstream>

#include "patterns/Patterns.h"

// A mistake in a drawing is reported with its line, a mark below it, and what is wrong.

namespace {

// An empty complaint means that the text was accepted without a word.
struct Answer {
    std::vector<Patterns::Pattern> patterns;
    std::string complaint;
};

Answer Compile(const std::string& text) {
    // The process id keeps test programs that run at the same time from writing to one another's
    // file.
    const std::filesystem::path path =
        std::filesystem::temp_directory_path() / ("drawn" + std::to_string(getpid()) + ".pat");
    // The stream is a temporary, so it is closed and its text written out at the end of this
    // statement, before the file is read.
    std::ofstream(path) << text;
    testing::internal::CaptureStderr();
    Answer answer{Patterns::ReadFile(path), ""};
    // Some mistakes only come to light here, so the capture of stderr goes on until these checks
    // are done.
    for (const Patterns::Pattern& pattern : answer.patterns) Patterns::CheckFunctions(pattern);
    answer.complaint = testing::internal::GetCapturedStderr();
    std::filesystem::remove(path);
    return answer;
}

}  // namespace

TEST(PatternCompilerTest, MistakesAreShownWhereTheyAre) {
    const struct {
        const char *pattern, *place, *complaint;
    } slips[] = {
        {"pattern A own cutt\n  &M", ":2:15: ", "no such class"},
        {"pattern A own shape_value=many\n  &M", ":2:27: ", "expected a number"},
        {"pattern A own\n  &M.\n  XO", ":4:3: ", "not as long as the first"},
        {"pattern A own\n  &M&", ":3:5: ", "a second &"},
        {"pattern A own\n  &.", ":3:3: ", "no move"},
        {"pattern A own\n  M.", ":3:3: ", "no anchor"},
        {"pattern A own\n  |&M\n  .XO", ":4:3: ", "side edge"},
        {"pattern A own\n  &MX   &Ma\n  .O.   .a.", ":4:10: ", "two points"},
        {"pattern A own\n  &MX   &MO", ":3:11: ", "differ here"},
        {"pattern A own\n  &MX\n  if countlib(a) > 1", ":4:15: ", "no point has the letter a"},
        {"pattern A own\n  &M.   &Ma\n  if countlib(a) > 1", ":4:6: ", "need not be a stone at a"},
        {"pattern A own\n  &MX   &Ma\n  if countlibs(a) > 1", ":4:6: ", "unknown word countlibs"},
        {"pattern A own\n  &MX   &Ma\n  if countlib(a) > 1 &&\n     countlib(b) > 1",
         ":5:15: ", "no point has the letter b"},
        {"pattern A own\n  &MX   &Ma\n  if play_attack_defend_n(own, 1, 2, M, a)", ":4:6: ", "takes 3 points, not 2"},
        {"pattern A own\n  &MX   aMb\n  if play_attack_defend2_n(own, 0, 1, M, a, b)", ":4:6: ", "different colours"},
        {"pattern A own\n  &MX   aMb\n  if play_attack_defend_n(own, 0, 1, b, a)",
         ":4:6: ", "there is already a stone at b"},
        {"pattern A own\n  &MX   aMb\n  if play_break_through_n(own, 1, M, a, M, b)", ":4:6: ", "two points apart"},
        {"pattern A own\n  &XO   aXb\n  .M~   .M~\n  if play_break_through_n(own, 1, M, a, M, b)",
         ":5:6: ", "both sides of M must be empty"},
        {"pattern A own\n  &XO   aXb\n  .M.   .Mc\n  if play_break_through_n(own, 2, M, c, a, M, b)",
         ":5:6: ", "both sides of M must be empty"},
        {"pattern A own\n  &MX   &Ma\n  if add_antisuji_move(M)", ":4:6: ", "must not change"},
        {"pattern A own\n  &OM   aOM\n  if play_attack_defend_n(own, 1, 1, M, a)", ":4:6: ", "cannot be captured"},
        {"pattern A own\n  &M.   aMb\n  if safe_move(b, opp) && !play_attack_defend_n(own, 0, 1, M, a)",
         ":4:28: ", "cannot be captured"},
        {"pattern A own\n  &M.   aM.\n  if play_attack_defend_n(own, 1, 1, M, b)", ":4:6: ", "expected a stone"},
    };
    for (const auto& slip : slips) {
        const std::string complaint = Compile(std::string("db pat\n") + slip.pattern + "\n").complaint;
        // Only parts of the message are searched for, since it also holds the file's path and the
        // drawing with its mark.
        EXPECT_NE(complaint.find(slip.place), std::string::npos) << slip.pattern << "\n" << complaint;
        EXPECT_NE(complaint.find(slip.complaint), std::string::npos) << slip.pattern << "\n" << complaint;
    }
}

TEST(PatternCompilerTest, OtherConditionsOnStringsThatTheMoveJoinsAreAllowed) {
    // Each text differs in one respect from one that is refused above with "cannot be captured":
    // the condition is negated, it asks for the other outcome, the safety check is off, the move
    // does not touch the string, or the opponent plays it.
    for (const char* const pattern :
         {"pattern A own\n  &OM   aOM\n  if !play_attack_defend_n(own, 1, 1, M, a)",
          "pattern A own\n  &OM   aOM\n  if play_attack_defend_n(own, 0, 1, M, a)",
          "pattern A own no_safety_check\n  &OM   aOM\n  if play_attack_defend_n(own, 1, 1, M, a)",
          "pattern A own\n  &.M   a.M\n  if play_attack_defend_n(own, 1, 1, M, a)",
          "pattern A own\n  &OM   aOM\n  if play_attack_defend_n(opp, 1, 1, M, a)"}) {
        EXPECT_EQ(Compile(std::string("db pat\n") + pattern + "\n").complaint, "") << pattern;
    }
}

TEST(PatternCompilerTest, GroupsHaveNoStatusWhileReading) {
    // The same text is compiled twice and only the database differs, so the complaint must come
    // from the kind of database and not from the drawing.
    const std::string text = "pattern A own\n  &Mx   &Ma\n  if somewhere(opp, 1, 1, a)\n";
    EXPECT_EQ(Compile("db pat\n" + text).complaint, "");
    EXPECT_NE(Compile("db owl_defendpat\n" + text).complaint.find("give somewhere a 0"), std::string::npos);
}

// Symmetric drawings are tried in fewer orientations, unless their function looks at one side only.
TEST(PatternCompilerTest, SymmetriesFollowFromTheDrawing) {
    // The number is 8 for a drawing without symmetry, 4 with one mirror axis and 2 with two, where
    // the anchor counts as an own stone. The value 5 is no count: it marks a drawing that only a
    // half turn leaves unchanged, which is tried in the four orientations 2 to 5. A condition on a
    // alone brings a mirrored drawing back to 8, while one that treats a and b alike keeps it at
    // 4.
    const struct {
        const char* pattern;
        int symmetries;
    } cases[] = {
        {"&M.\n~X.", 8},
        {"X&X\n.M.", 4},
        {"X&X   a&b\n.M.   .M.\nif countlib(a) > 1 && countlib(b) > 1", 4},
        {"X&X   a&X\n.M.   .M.\nif countlib(a) > 1", 8},
        {"&MO", 2},
        {"O.~\n.M.\n~.&", 2},
        {"O.~\n~M~\n~.&", 5},
        {"XMX\n~&~\n---", 4},
    };
    for (const auto& c : cases) {
        const Answer answer = Compile(std::string("db pat\npattern A own\n") + c.pattern + "\n");
        // Stops here if the text was refused, because the next line needs a first pattern.
        ASSERT_EQ(answer.patterns.size(), 1u) << answer.complaint;
        EXPECT_EQ(Patterns::Symmetries(answer.patterns[0]), c.symmetries) << c.pattern;
    }
}
