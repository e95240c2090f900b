/*
 * Plays whole games on a server's Room without a server. PlayMatch asks Consider and Decide for
 * the computer players, and BeginnersMove for negative levels, until two passes in a row, a
 * resignation or a full record. Then it counts the board from Black's side. Beginners weigh each
 * empty point by chance, and kTaker adds what Charm finds there.
 */
#include "Match.h"

#include <algorithm>
#include <ctime>

#include "Opponent/GameEnd.h"
#include "Opponent/Glance.h"

bool IsEarly(const CBadukEngine& board) {
    static constexpr double kOpening = 0.42;  // share of the board's points
    return board.m_nRecordCount <= kOpening * board.m_nBoardSize;
}

// How much a beginner likes a move: first of all captures, then escapes from atari, then moves near the last stone.
// Early in the game, beginners avoid the first line.
static int Charm(CBadukEngine& board, int colour, int p) {
    // Weighed against a mood of 0 to 100. A quiet point reaches at most 145, while a capture has
    // at least 240 even on the first line early in the game.
    static constexpr int kTakes = 300, kRuns = 200, kBeside = 45, kFirstLine = -60;
    const int width = board.m_nLineSize;
    int charm = 0;
    for (int beside : {p + 1, p - 1, p + width, p - width}) {
        const int found = board.m_pBadukPan->m_Color[beside];
        // As p is empty and touches the stones, it is their one liberty: playing there takes the
        // opponent's stones, or lengthens one's own. Each of the four neighbours adds its share.
        if ((found == 1 || found == 2) && board.GetLeftDansuCount(beside) == 1)
            charm += found == colour ? kRuns : kTakes;
    }
    if (LinesFromSides(board, p).first == 1 && IsEarly(board)) charm += kFirstLine;
    return charm + (FromLastStone(board, p) <= 2 ? kBeside : 0);
}

// Beginners leave such points alone. Otherwise they would fill the eyes of their own living
// groups, and the game would not come to an end.
static bool IsOwnEye(const CBadukEngine& board, int colour, int p) {
    const int width = board.m_nLineSize;
    return std::ranges::all_of(std::array{p + 1, p - 1, p + width, p - width}, [&](int beside) {
        const int found = board.m_pBadukPan->m_Color[beside];
        return found == colour || found == 3;
    });
}

Choice BeginnersMove(CBadukEngine& board, int colour, int kind, std::mt19937& random) {
    static constexpr int kMoods = 100;
    std::vector<std::pair<int, int>> moves;
    for (int i = 0; i < board.m_nBoardSize; ++i) {
        const int p = board.m_IndexArray[i];
        if (board.m_pBadukPan->m_Color[p] != 0 || IsOwnEye(board, colour, p)) continue;
        const int mood = std::uniform_int_distribution(0, kMoods)(random);
        moves.emplace_back(mood + (kind == kTaker ? Charm(board, colour, p) : 0), p);
    }
    std::ranges::sort(moves, std::greater{});
    // Moves are tried on a copy, so that the caller's board stays as it is.
    CBadukEngine trial = board;
    // Best first, until one is legal. A point is y * width + x, with x and y from 1: on 19 lines
    // the width is 21, and 45 is x 3, y 2.
    for (const auto& [charm, p] : moves)
        if (const Choice move = {p % board.m_nLineSize, p / board.m_nLineSize};
            trial.CalcStone_Check(move.x, move.y, colour) == 0)
            return move;
    return {};
}

Match PlayMatch(const std::array<int, 2>& levels, int handicap, std::mt19937& random,
                const std::function<void(const Room&)>& after_move) {
    Match match;
    Room& room = match.room;
    room.handicap = handicap;
    // With a handicap of two or more White begins.
    room.turn = handicap >= 2;
    room.board.GameStartSet(handicap);
    for (; room.passes < 2 && room.moves.size() < BADUK_RECORD_MAX; room.turn = 1 - room.turn) {
        const std::clock_t start = std::clock();
        Question question{
            .level = levels[room.turn], .passed = room.passes > 0, .handicap = handicap, .colour = room.turn + 1};
        for (const BDTURN& move : room.moves) question.moves[question.count++] = move;
        Thought thought;
        Deed deed{};
        if (question.level >= 0) {
            thought = Consider(question, random);
            deed = Decide(room, thought);
        } else {
            // A beginner answers a pass with a pass, and otherwise passes only when the opening is
            // over and the board can be counted.
            const bool done =
                room.passes > 0 || (!IsEarly(room.board) && Is_Countable(room.board, KomiOf(room), END_OPEN_POINTS));
            if (!done) thought.move = BeginnersMove(room.board, question.colour, question.level, random);
            deed = thought.move.x == 0 ? Deed::Pass : Deed::Move;
        }
        match.seconds[room.turn] += static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
        match.forced += thought.forced;
        // Leaving here skips the change of turn, so room.turn still names the player who resigned.
        // The result below and the callers rely on that.
        if (match.resigned = deed == Deed::Resign; match.resigned) break;
        room.passes = deed == Deed::Pass ? room.passes + 1 : 0;
        if (deed == Deed::Pass) continue;
        const auto [x, y] = thought.move;
        room.board.CalcAddStone(x, y, question.colour, true);
        // The board counts lines from 1, the record from 0.
        room.moves.push_back(
            {static_cast<uint8_t>(question.colour), static_cast<uint8_t>(x - 1), static_cast<uint8_t>(y - 1), 0});
        if (after_move) after_move(room);
    }
    const COUNT_RESULT count = Count_Game(room.board);
    match.black_by = count.Black() - count.White() - (handicap == 0 ? 6.5 : 0);
    // Resigning decides the winner whatever the count says: if Black resigns while 12.5 ahead, the
    // result is -1, but 20 behind stays -20.
    if (match.resigned)
        match.black_by = room.turn == 0 ? std::min(match.black_by, -1.0) : std::max(match.black_by, 1.0);
    return match;
}
