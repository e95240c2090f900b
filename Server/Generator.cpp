#include "Server/Generator.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "Engine/Files.h"
#include "GameLogic/BadukAiEngine/Globals.h"
#include "GameLogic/BadukAiEngine/MyZavGoTables.h"

static constexpr int kLines = 19;
static constexpr int kStrongest = 26;

bool StartGenerator(unsigned seed) {
    return zavgo::start_zavgo(
        [](const char* name) { return Files::Read(Files::FullPath(name)).value_or(Files::Bytes{}); }, -1, seed);
}

static Choice ChoiceOf(int point) { return {zavgo::column_of(point) + 1, zavgo::row_of(point) + 1}; }

// On both boards. The generator's colours are the other way round.
static void SetUp(const Question& question, CBadukEngine& board) {
    zavgo::zavgo_clear_board(kLines);
    zavgo::komi = question.handicap == 0 ? 6.5F : 0;
    board.CalcInit(kLines, question.handicap, true);
    for (int y = 1; y <= kLines; ++y)
        for (int x = 1; x <= kLines; ++x)
            if (const int colour = board.m_pBadukPan->m_Color[x + y * (kLines + 2)]; colour != 0)
                zavgo::zavgo_play_move(zavgo::point_at(y - 1, x - 1), zavgo::OTHER_COLOR(colour));
    for (int i = 0; i < question.count; ++i) {
        const BDTURN& move = question.moves[i];
        zavgo::zavgo_play_move(zavgo::point_at(move.y, move.x), zavgo::OTHER_COLOR(move.color));
        board.CalcAddStone(move.x + 1, move.y + 1, move.color, true);
    }
}

static bool IsReply(const Question& question, Choice move) {
    static constexpr int kNear = 3;
    if (question.count == 0) return false;
    const BDTURN& last = question.moves[question.count - 1];
    return std::abs(move.x - 1 - last.x) + std::abs(move.y - 1 - last.y) <= kNear;
}

static bool IsForced(const Question& question, const CBadukEngine& board, Choice best) {
    static constexpr float kFarAhead = 1.6F;  // of the second best move
    return best.x != 0 &&
           (EndsAtari(board, best, question.colour) ||
            (IsReply(question, best) && zavgo::best_move_values[0] >= kFarAhead * zavgo::best_move_values[1]));
}

// What the generator has found, equally good moves in any order, and then what a quick look finds. Near the end there
// are only small moves left, and nobody goes astray.
static std::vector<Choice> Candidates(const Question& question, const CBadukEngine& board, Choice best,
                                      std::mt19937& random) {
    static constexpr float kWorthAMove = 1.5F, kAsGood = 0.97F, kSmall = 10;
    std::uniform_real_distribution<float> mood(kAsGood, 1);
    std::vector<std::pair<float, Choice>> found = {{zavgo::best_move_values[0] * mood(random), best}};
    for (size_t i = 1; i < std::size(zavgo::best_moves) && zavgo::best_move_values[i] >= kWorthAMove; ++i)
        found.emplace_back(zavgo::best_move_values[i] * mood(random), ChoiceOf(zavgo::best_moves[i]));
    std::ranges::sort(found, std::greater{}, &std::pair<float, Choice>::first);
    std::vector<Choice> moves;
    for (const auto& [value, move] : found) moves.push_back(move);
    if (zavgo::best_move_values[0] >= kSmall)
        std::ranges::copy(MovesAtAGlance(board, question.colour, random), std::back_inserter(moves));
    return moves;
}

Thought Consider(const Question& question, std::mt19937& random) {
    static constexpr int kDeepest = 10;
    CBadukEngine board;
    SetUp(question, board);
    zavgo::set_level(question.hurried ? 0 : question.level * kDeepest / kStrongest);
    Thought thought;
    const Choice best =
        ChoiceOf(zavgo::genmove(zavgo::OTHER_COLOR(question.colour), &thought.value, nullptr, nullptr, nullptr));
    const auto [least, most] = std::minmax(zavgo::white_score, zavgo::black_score);  // both are White's lead
    thought.lead = question.colour == 2 ? most : -least;
    if (best.x != 0)
        thought.move =
            FirstSeen(board, Candidates(question, board, best, random), question.colour, question.level, random);
    thought.forced = thought.move == best && IsForced(question, board, best);
    return thought;
}
