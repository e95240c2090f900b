#include "Scenes/Offline/AIManager.h"

#include <cstdlib>
#include <random>
#include <span>
#include <utility>

#include "BadukAiEngine/MyZavGoTables.h"
#include "Engine/Files.h"
#include "Opponent/ChooseMove.h"
#include "State/Rank.h"

namespace {

constexpr int kBlack = 1, kWhite = 2, kFullBoard = 19;

int PointAt(int x, int y) { return PointOf({x + 1, y + 1}); }
int GeneratorColor(int color) { return 3 - color; }

// Any point on the third and fourth lines of a corner, but not on a line of the stone played before
int OpeningPoint(int lines, std::span<const BDTURN> played) {
    const int near[] = {2, 3, lines - 4, lines - 3};
    for (;;) {
        const int pick = std::rand() % 16, x = near[pick / 4], y = near[pick % 4];
        if (played.empty() || (x != played[0].x && y != played[0].y)) return PointAt(x, y);
    }
}

// The move of a computer player who overlooks moves. Below 9 kyu, the generator's move, `point`, only tells whether to
// pass.
int PointSeen(int point, std::span<const BDTURN> played, int lines, int handicap, int color, int level) {
    std::mt19937 random(std::rand());
    CBadukEngine board;
    board.CalcInit(lines, handicap, true);
    board.SetRecordMode(true);
    for (const BDTURN& move : played) board.CalcAddStone(move.x + 1, move.y + 1, move.color, true);
    return PointOf(ChooseGenerated(board, ChoiceOf(point), color, level, random));
}

}  // namespace

void CAIManager::Init(int memory) {
    m_Level = kTopLevel;
    if (s_bInitialized) return;
    const auto read = [](const char* name) { return Files::Read(Files::FullPath(name)).value_or(Files::Bytes{}); };
    s_bInitialized = zavgo::start_zavgo(read, static_cast<float>(memory), std::rand() % 65535);
}

void CAIManager::DeInit() {
    if (std::exchange(s_bInitialized, false)) zavgo::uninit_zavgo();
}

// The larger the board, the less the generator reads, so that a move takes about as long on all of them. Reading less
// does not make it weaker: SetRank() does that.
void CAIManager::SetLevel(int level) {
    static constexpr struct {
        int lines, levels[SOLO_LEVELS];
    } kScale[] = {{9, {0, 5, 10}}, {11, {0, 4, 8}}, {13, {0, 3, 6}}, {15, {0, 2, 4}}, {17, {1, 2, 3}}, {19, {0, 1, 2}}};
    static_assert(kScale[0].levels[SOLO_LEVELS - 1] > 0, "each row needs a number for each level");
    for (const auto& [lines, levels] : kScale)
        if (lines == m_PlayLine) m_Level = levels[level >= 0 && level < SOLO_LEVELS ? level : SOLO_EASY];
    SetRank(Rank_OfSoloLevel(level));
}

void CAIManager::SetRank(int rank) { m_Strength = Rank_Strength(rank); }

void CAIManager::SetPlayMove(int point, int color) { zavgo::zavgo_play_move(point, GeneratorColor(color)); }

int CAIManager::GetNextMove(const BDTURN* moves, int bytes, int lines, int handicap, int& x, int& y, int color,
                            int* best_count, int* best) {
    if (color != kBlack && color != kWhite) return kNoColor;
    const std::span played(moves, bytes > 0 ? bytes / sizeof(BDTURN) : 0);
    const auto answer = [&](int point) {
        x = point / 20 - 1;
        y = point % 20 - 1;
        return point;
    };
    if (!s_bInitialized) return answer(kPass);
    // With handicap stones on the board, a random point might be occupied.
    const bool opening = lines < kFullBoard && handicap < 2 && played.size() == (color == kBlack ? 0 : 1);
    if (opening) return answer(OpeningPoint(lines, played));

    m_PlayLine = lines;
    zavgo::zavgo_clear_board(lines);
    zavgo::place_fixed_handicap(handicap);
    zavgo::set_level(m_Level);
    for (const BDTURN& move : played)
        if (move.color == kBlack || move.color == kWhite)
            SetPlayMove(PointAt(static_cast<int8_t>(move.x), static_cast<int8_t>(move.y)), move.color);
    int point = zavgo::genmove(GeneratorColor(color), nullptr, nullptr, best_count, best);
    if (m_Strength < kStrongestLevel) point = PointSeen(point, played, lines, handicap, color, m_Strength);
    m_fBlackScore = zavgo::black_score;
    m_fWhiteScore = zavgo::white_score;
    return answer(point);
}
