/*
 * Plays one game of Go between two players, each a level of the house or a beginner with a
 * negative level. For the house, PlayMatch puts the moves so far to Consider and lets Decide
 * choose the deed; for a beginner, BeginnersMove ranks the free points by chance, and for one kind
 * by Charm as well. The stone then goes on the board and into the move list, from which the next
 * question is built. Two passes, a resignation or a full record end the game, and the result is
 * given from Black's side.
 */
#include "Match.h"

#include <algorithm>
#include <ctime>

// The 19 lines have a border on each side, so the neighbours of an edge point stay inside the
// array: (1, 1) is 22, and its neighbours are 1, 21, 23 and 43.
static constexpr int kWidth = 21, kOpeningMoves = 150;

// How much somebody likes a move who knows nothing of territory: he takes what he can, else runs from an atari, else
// plays beside the last stone, and not on the first line while there is room.
static int Charm(Room& room, int x, int y) {
    // The mood adds up to 100, so a move beside the last stone reaches at most 145 and cannot beat
    // a capture off the first line.
    static constexpr int kTakes = 300, kRuns = 200, kBeside = 45, kFirstLine = -60;
    CBadukEngine& board = room.board;
    const int p = x + y * kWidth, own = room.turn + 1, other = 3 - own;
    int charm = 0;
    for (int beside : {p + 1, p - 1, p + kWidth, p - kWidth}) {
        const int colour = board.m_pBadukPan->m_Color[beside];
        if ((colour == own || colour == other) && board.GetLeftDansuCount(beside) == 1)
            charm += colour == other ? kTakes : kRuns;
    }
    if (room.moves.empty()) return charm;
    if (std::min({x, y, 20 - x, 20 - y}) == 1 && room.moves.size() < kOpeningMoves) charm += kFirstLine;
    // Recorded moves count from 0, the board from 1.
    const BDTURN& last = room.moves.back();
    return charm + (std::abs(last.x + 1 - x) + std::abs(last.y + 1 - y) <= 2 ? kBeside : 0);
}

// Looks at the four direct neighbours and not the diagonals, so false eyes are spared too. Without
// this a beginner would fill his own eyes and kill his groups.
static bool IsOwnEye(const Room& room, int x, int y) {
    for (const auto& [dx, dy] : {std::pair(1, 0), {-1, 0}, {0, 1}, {0, -1}}) {
        const int colour = room.board.m_pBadukPan->m_Color[x + dx + (y + dy) * kWidth];
        if (colour != room.turn + 1 && colour != 3) return false;
    }
    return true;
}

// He passes as soon as the game can be counted.
static Choice BeginnersMove(Room& room, int kind, std::mt19937& random) {
    static constexpr int kMoods = 100;
    std::vector<std::pair<int, Choice>> moves;
    for (int y = 1; y <= 19; ++y)
        for (int x = 1; x <= 19; ++x) {
            if (room.board.m_pBadukPan->m_Color[x + y * kWidth] != 0 || IsOwnEye(room, x, y)) continue;
            const int mood = std::uniform_int_distribution(0, kMoods)(random);
            moves.emplace_back(mood + (kind == kTaker ? Charm(room, x, y) : 0), Choice{x, y});
        }
    std::ranges::sort(moves, std::greater{}, &std::pair<int, Choice>::first);
    // An empty choice has x = 0, which PlayMatch takes for a pass.
    if (moves.empty() || (room.moves.size() > kOpeningMoves && IsSettled(room.board, 6))) return {};
    // Moves are tried on a copy, best first, until one is legal.
    CBadukEngine trial = room.board;
    for (const auto& [charm, move] : moves)
        if (trial.CalcStone_Check(move.x, move.y, room.turn + 1) == 0) return move;
    return {};
}

Match PlayMatch(const std::array<int, 2>& levels, std::mt19937& random,
                const std::function<void(const Room&)>& after_move) {
    Match match;
    Room& room = match.room;
    room.board.GameStartSet(0);
    // The turn also changes after a pass, through continue, but not after the break, so it still
    // names the player who resigned.
    for (; room.passes < 2 && room.moves.size() < BADUK_RECORD_MAX; room.turn = 1 - room.turn) {
        // Processor time, so jobs running alongside do not count.
        const std::clock_t start = std::clock();
        Question question{.level = levels[room.turn], .colour = room.turn + 1};
        for (const BDTURN& move : room.moves) question.moves[question.count++] = move;
        Thought thought;
        Deed deed{};
        if (question.level >= 0) {
            thought = Consider(question, random);
            deed = Decide(room, thought);
        } else {
            thought.move = BeginnersMove(room, question.level, random);
            // A beginner answers a pass with a pass, which ends the game.
            deed = room.passes > 0 || thought.move.x == 0 ? Deed::Pass : Deed::Move;
        }
        match.seconds[room.turn] += static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
        match.forced += thought.forced;
        if (match.resigned = deed == Deed::Resign; match.resigned) break;
        room.passes = deed == Deed::Pass ? room.passes + 1 : 0;
        if (deed == Deed::Pass) continue;
        const auto [x, y] = thought.move;
        room.board.CalcAddStone(x, y, question.colour, true);
        room.moves.push_back(
            {static_cast<uint8_t>(question.colour), static_cast<uint8_t>(x - 1), static_cast<uint8_t>(y - 1), 0});
        if (after_move) after_move(room);
    }
    const Count count = CountBoard(room.board);
    match.black_by = count.black - count.white - 6.5;
    // Whoever resigns has lost, whatever the count says: Black ahead by 12.5 gets -1, while Black
    // behind by 20.5 keeps that.
    if (match.resigned)
        match.black_by = room.turn == 0 ? std::min(match.black_by, -1.0) : std::max(match.black_by, 1.0);
    return match;
}
