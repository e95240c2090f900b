/*
 * Answers a Question with a Thought, in one of two ways. Consider replays the moves on a
 * CBadukEngine; levels that do not read get Glance, the others have the game replayed once more in
 * the generator. The generator keeps its board, komi and scores in globals, so SetUp must come
 * before genmove, and the scores and move values must be read after it.
 */
#include "Server/Generator.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "Engine/Files.h"
#include "GameLogic/BadukAiEngine/Globals.h"
#include "GameLogic/BadukAiEngine/MyZavGoTables.h"
#include "Opponent/Glance.h"

static constexpr int kLines = 19;

bool StartGenerator(unsigned seed) {
    return zavgo::start_zavgo(
        [](const char* name) { return Files::Read(Files::FullPath(name)).value_or(Files::Bytes{}); }, -1, seed);
}

static float KomiOf(const Question& question) { return question.handicap == 0 ? 6.5F : 0; }

// The generator's colours are the other way round.
static void SetUp(const Question& question) {
    zavgo::zavgo_clear_board(kLines);
    zavgo::komi = KomiOf(question);
    zavgo::place_fixed_handicap(question.handicap);
    // Moves count lines from 0, the generator's board from 1.
    for (const BDTURN& move : std::span(question.moves, question.count))
        zavgo::zavgo_play_move(PointOf({move.x + 1, move.y + 1}), zavgo::OTHER_COLOR(move.color));
}

static bool IsReply(const Question& question, Choice move) {
    static constexpr int kNear = 3;
    if (question.count == 0) return false;
    const BDTURN& last = question.moves[question.count - 1];
    // Near means at most 3 steps along the lines: 2 across and 1 down counts, 2 and 2 does not.
    return std::abs(move.x - 1 - last.x) + std::abs(move.y - 1 - last.y) <= kNear;
}

static bool IsForced(const Question& question, const CBadukEngine& board, Choice best) {
    static constexpr float kFarAhead = 1.6F;  // times the value of the second best move
    // x is 0 when there is no move to play. best_move_values belongs to the latest genmove; 16
    // against 10 is just far enough ahead.
    return best.x != 0 &&
           (EndsAtari(board, best, question.colour) ||
            (IsReply(question, best) && zavgo::best_move_values[0] >= kFarAhead * zavgo::best_move_values[1]));
}

Thought QuickLook(const CBadukEngine& board, int colour, int level, std::mt19937& random) {
    static constexpr float kSomeValue = 10;  // points
    const Choice move = ChooseMove(board, colour, level, random);
    return {.move = move, .value = kSomeValue, .forced = EndsAtari(board, move, colour)};
}

// The thought of a player who does not read ahead. Once the opponent has passed, such a player believes that no move is
// worth anything.
static Thought Glance(const Question& question, const CBadukEngine& board, std::mt19937& random) {
    static constexpr float kHope = 60;  // points; games of weak players can still turn
    // Komi counts for White, who is colour 2, and against Black.
    const float komi = question.colour == 2 ? KomiOf(question) : -KomiOf(question);
    Thought thought = QuickLook(board, question.colour, question.level, random);
    if (question.passed) thought.value = 0;
    // Black at -50 on the board gets -50 - 6.5 + 60 = 3.5, so he does not yet count as behind.
    thought.lead = static_cast<float>(LeadAtAGlance(board, question.colour)) + komi + kHope;
    return thought;
}

Thought Consider(const Question& question, std::mt19937& random) {
    static constexpr int kDeepest = 10;  // the generator's highest level
    CBadukEngine board;
    board.GameStartSet(question.handicap);
    for (const BDTURN& move : std::span(question.moves, question.count))
        board.CalcAddStone(move.x + 1, move.y + 1, move.color, true);
    if (!Reads(question.level)) return Glance(question, board, random);
    SetUp(question);
    // The strongest level reads at 10 and each one below it at one less, down to 0.
    zavgo::set_level(question.hurried ? 0 : std::max(0, kDeepest - kStrongestLevel + question.level));
    Thought thought;
    const Choice best =
        ChoiceOf(zavgo::genmove(zavgo::OTHER_COLOR(question.colour), &thought.value, nullptr, nullptr, nullptr));
    const auto [least, most] = std::minmax(zavgo::white_score, zavgo::black_score);  // both are White's lead
    // Each side takes its better case: with scores of 3 and 8, White leads by 8 and Black by -3.
    thought.lead = question.colour == 2 ? most : -least;
    thought.move = ChooseGenerated(board, best, question.colour, question.level, random);
    // If another move replaced the generator's best, the reasons for calling it forced no longer
    // apply.
    thought.forced = thought.move == best && IsForced(question, board, best);
    return thought;
}
