#include "Opponent/GameEnd.h"

#include <algorithm>
#include <array>
#include <bitset>
#include <cmath>
#include <random>
#include <vector>

#include "GameLogic/Count.h"
#include "GameLogic/Counting/BadukCalcCodes.h"
#include "Opponent/ChooseMove.h"
#include "Opponent/RandomGame.h"

namespace {

// Converts a colour from the count's numbers (1 black, 2 white, 0 nobody) to those of random games, or back. Random
// games have black and white the other way round, as the generator does.
int OtherNumber(int color) { return color == 0 ? 0 : 3 - color; }

// A position for random games to begin with, and who owns its points by the count
struct Position {
    explicit Position(const CBadukEngine& game) : stones(game.m_nLineSize - 2) {
        const int lines = game.m_nLineSize - 2;
        const COUNT_RESULT count = Count_Game(game);
        for (int x = 1; x <= lines; ++x)
            for (int y = 1; y <= lines; ++y) {
                const int point = points.emplace_back(PointOf({x, y}));
                owners[point] = OtherNumber(OwnerOfMark(count.map[(x - 1) * 19 + y - 1]));
                if (const int color = game.m_pBadukPan->m_Color[x + y * game.m_nLineSize]; color != 0)
                    stones.Play(point, OtherNumber(color));
            }
        // After two passes, random games do not begin with an answer to the stone that was put down last.
        for (int pass = 0; pass < 2; ++pass) stones.Play(0, RandomBoard::kBlack);
    }

    bool Owns(int color) const {
        return std::ranges::any_of(points, [&](int point) { return owners[point] == color; });
    }

    // Whether a border is still open. The count gives the land behind it to nobody, so some of its points have only
    // neutral ones around them. In a finished game, every neutral point touches something that belongs to a player.
    bool HasOpenLand() const {
        return std::ranges::any_of(points, [&](int point) {
            return owners[point] == 0 && std::all_of(RandomBoard::kSteps, RandomBoard::kSteps + 4,
                                                     [&](int step) { return owners[point + step] == 0; });
        });
    }

    RandomBoard stones;
    std::vector<int> points;
    std::array<int, RandomBoard::kCells> owners{};  // 0: nobody
};

// A search for moves by which one side wins at least a twentieth of the board, all of it points that the count gives to
// the other side. It plays random games, each of which begins with the moves that have done best so far.
class Attack {
public:
    Attack(const Position& position, int color) : m_Position(position), m_Color(color) { m_First.color = 3 - color; }

    // Whether the attack succeeds in more than `percent` of the games with its best move. Stops early if that is clear.
    bool Succeeds(int percent) {
        static constexpr int kFewest = 200, kMost = 1000;  // games
        static constexpr int kLeeway = 200;                // percent, divided by the root of the number of games
        for (int games = 1; games <= kMost; ++games) {
            PlayGame();
            const bool look = games >= kFewest && games % 50 == 0;
            if (look && std::abs(SuccessRate() - percent) > kLeeway / std::sqrt(games)) break;
        }
        return SuccessRate() > percent;
    }

private:
    using PointSet = std::bitset<RandomBoard::kCells>;

    // A move that was tried, and all answers to it. The attacker wins a game if the attack succeeds, the defender if it
    // fails.
    struct Try {
        int move = 0;  // 0 passes
        int color = 0;
        int games = 0, won = 0;      // with this move here
        int seen = 0, seen_won = 0;  // games in which the player made this move here or later
        std::vector<Try> next{};
    };

    int SuccessRate() const {  // of the best move, in percent
        const Try& best = *std::ranges::max_element(m_First.next, {}, &Try::games);
        return 100 * best.won / best.games;
    }

    void PlayGame() {
        RandomBoard board = m_Position.stones;
        std::array<PointSet, 3> played;  // by colour; a point belongs to the first player there
        int color = m_Color, passes = 0;
        const auto play = [&](int move) {
            if (!played[3 - color][move]) played[color].set(move);
            board.Play(move, color);
            passes = move == 0 ? passes + 1 : 0;
            color = 3 - color;
        };
        std::vector<Try*> tries = {&m_First};
        while (passes < 2 && (tries.size() == 1 || tries.back()->games > 0)) {
            if (tries.back()->next.empty()) AddAnswers(*tries.back(), board, color);
            tries.push_back(&BestAnswer(*tries.back()));
            play(tries.back()->move);
        }
        const int longest = 3 * board.Lines() * board.Lines();  // a ko may go on for ever
        for (int moves = 0; passes < 2 && moves < longest; ++moves) play(RandomMove(board, color));

        const bool success = IsSuccess(board);
        for (Try* one : tries) {
            ++one->games;
            one->won += success == (one->color == m_Color);
            for (Try& next : one->next) {
                if (!played[next.color][next.move]) continue;
                ++next.seen;
                next.seen_won += success == (next.color == m_Color);
            }
        }
    }

    static void AddAnswers(Try& one, const RandomBoard& board, int color) {
        one.next.push_back({.color = color});
        for (int i = 0; i < board.EmptyCount(); ++i)
            if (const int move = board.Empty(i); board.IsLegal(move, color) && !board.IsEye(move, color))
                one.next.push_back({.move = move, .color = color});
    }

    // The answer to try next. At first an answer is judged by all games in which it was seen, later by its own. Whole
    // numbers, because app and server must find the same on different machines.
    static Try& BestAnswer(Try& one) {
        static constexpr int kSeen = 30;     // all games in which an answer was seen weigh as much as 30 of its own
        static constexpr int kCurious = 20;  // favours answers with few games, in tenths of a percent
        const int curious = kCurious * static_cast<int>(std::sqrt(one.games));
        return *std::ranges::max_element(one.next, {}, [&](const Try& next) {
            const int seen = 1000 * (next.seen_won + 1) / (next.seen + 2);
            return (1000 * next.won + kSeen * seen) / (next.games + kSeen) + curious / (next.games + 1);
        });
    }

    // Nobody puts their own stones in atari on a neutral point: that would break up a seki.
    int RandomMove(const RandomBoard& board, int color) {
        static constexpr int kTries = 10;
        for (int i = 0; i < kTries; ++i) {
            const int move = QuickMove(board, color, m_Random);
            const bool is_neutral = m_Position.owners[move] == 0;
            if (move == 0 || !is_neutral || board.Captures(move, color) || board.LibertiesAfter(move, color, 2) == 2)
                return move;
        }
        return 0;
    }

    // Empty points alone do not count: somebody could live in nearly every wide territory, and still the game is over.
    bool IsSuccess(const RandomBoard& board) const {
        int points = 0, stones = 0;
        for (const int point : m_Position.points) {
            const bool won = m_Position.owners[point] == 3 - m_Color && board.Owner(point) == m_Color;
            points += won;
            stones += won && m_Position.stones.At(point) != RandomBoard::kEmpty;
        }
        return stones > 0 && points * 20 >= std::ssize(m_Position.points);
    }

    const Position& m_Position;
    const int m_Color;
    std::minstd_rand m_Random;
    Try m_First;  // stands for the opponent's last move
};

// Whether neither side can still win much from the other, whoever begins. In a fight the count often gives everything
// to one side, but the other could still live. More hope than usual is needed to keep a game open for a player who has
// lost every stone, because that player loses anyway.
bool IsConfirmed(const CBadukEngine& game) {
    static constexpr int kHope = 45, kMoreHope = 55;  // percent
    const Position position(game);
    if (position.HasOpenLand()) return false;
    return std::ranges::none_of(std::array{RandomBoard::kBlack, RandomBoard::kWhite}, [&](int color) {
        if (!position.Owns(3 - color)) return false;
        return Attack(position, color).Succeeds(position.Owns(color) ? kHope : kMoreHope);
    });
}

}  // namespace

bool Is_Countable(const CBadukEngine& game, int komi, int open_points) {
    return Is_Settled(game, komi, open_points) && IsConfirmed(game);
}
