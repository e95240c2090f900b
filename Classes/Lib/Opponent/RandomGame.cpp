/*
 * Chooses one move for a random game. QuickMove first lets Answer look around the last move;
 * Answer fills a Choice with urgent moves and draws one. If that gives nothing, QuickMove scans
 * the empty points from a random start. The given board is never changed, because ladders are
 * played out on a copy, and 0 stands for no move throughout.
 */
#include "Opponent/RandomGame.h"

#include <algorithm>

namespace {

const int* const kSteps = RandomBoard::kSteps;

// Whether the move puts own stones in atari for nothing. Up to five stones may be sacrificed, because that can take
// away an eye. It is a waste if one of these strings could still escape by a different move.
bool IsWaste(const RandomBoard& board, int pos, int color) {
    if (board.LibertiesAfter(pos, color, 2) == 2 || board.Captures(pos, color)) return false;
    const int stones = board.StonesAfter(pos, color);
    // A single stone may always be thrown in.
    if (stones == 1) return false;
    if (stones > 5) return true;
    for (int k = 0; k < 4; k++) {
        const int first = pos + kSteps[k];
        if (board.At(first) != color) continue;
        int liberties[2];
        for (int i = 0, count = board.Liberties(first, 2, liberties); i < count; i++) {
            // The string had another liberty that would have given it two, so sacrificing it here
            // is a waste.
            if (liberties[i] != pos && board.LibertiesAfter(liberties[i], color, 2) == 2) return true;
        }
    }
    return false;
}

// Whether a ladder would catch the new stone
bool IsLadder(const RandomBoard& board, int pos, int color) {
    // With three liberties one chasing move cannot give atari, and after a capture the shape is no
    // longer a plain ladder.
    if (board.LibertiesAfter(pos, color, 3) == 3 || board.Captures(pos, color)) return false;
    RandomBoard run = board;
    // Each pass plays one step of the runner and one of the chaser; pos is always the runner's
    // newest stone.
    for (;;) {
        run.Play(pos, color);
        int liberties[3];
        const int count = run.Liberties(pos, 3, liberties);
        // Three liberties mean escape, fewer than two mean that the runner is caught.
        if (count != 2) return count < 2;
        // The chaser takes the liberty where the runner would gain more, and leaves the other. If
        // they would give 2 and 3, the runner is left with the 2. On a tie the first one is taken.
        const bool swap = run.LibertiesAfter(liberties[1], color, 4) > run.LibertiesAfter(liberties[0], color, 4);
        const int chase = liberties[swap], next = liberties[!swap];
        // The ladder fails if the chaser cannot play there or would be in atari itself.
        if (!run.IsLegal(chase, 3 - color) || run.LibertiesAfter(chase, 3 - color, 2) < 2) return false;
        run.Play(chase, 3 - color);
        for (int k = 0; k < 4; k++) {
            // A chasing stone in atari beside the newest stone can be captured, which breaks the
            // ladder.
            if (run.At(pos + kSteps[k]) == 3 - color && run.InAtari(pos + kSteps[k])) return false;
        }
        if (!run.IsLegal(next, color)) return true;
        if (run.Captures(next, color)) return false;
        pos = next;
    }
}

// Collects moves that are equally urgent, and draws one of them.
class Choice {
public:
    Choice(const RandomBoard& board, int color) : m_Board(board), m_Color(color) {}

    // A move that was added for two reasons is in the list twice, and so is drawn twice as often.
    int Draw(std::minstd_rand& random) const { return m_Count ? m_Moves[random() % m_Count] : 0; }

    void AnswerAtari(int stone) {
        if (!m_Board.InAtari(stone)) return;
        const int liberty = m_Board.LastLiberty(stone);
        // An enemy string in atari is simply captured. For an own one, capturing a neighbour comes
        // into question as well as running, but running only if it leads to two liberties and into
        // no ladder.
        if (m_Board.At(stone) != m_Color) return Add(liberty);
        CaptureAround(stone);
        if (m_Board.LibertiesAfter(liberty, m_Color, 2) == 2 && !IsLadder(m_Board, liberty, m_Color)) Add(liberty);
    }

    // If a string has two liberties, the point that would give it a third one is the best for both sides.
    void Squeeze(int stone) {
        int liberties[3];
        // Asking for up to three liberties tells exactly two from more.
        if (m_Board.Liberties(stone, 3, liberties) != 2) return;
        if (m_Board.At(stone) == m_Color) CaptureAround(stone);
        for (int i = 0; i < 2; i++) {
            // The first test is made for the owner of the string, the second for the side to move,
            // which must not put itself in atari.
            if (m_Board.LibertiesAfter(liberties[i], m_Board.At(stone), 3) == 3 &&
                m_Board.LibertiesAfter(liberties[i], m_Color, 2) == 2) {
                Add(liberties[i]);
            }
        }
    }

    // Finds the vital point of a closed space of three to six points: the one that touches most of the others.
    void TakeVitalPoint(int start) {
        // The start counts as a point of the space. As most begins at 1, a space of one or two
        // points never sets best.
        int space[7] = {start}, size = 1, best = 0, most = 1, ties = 0;
        for (int i = 0; i < size; i++) {
            int open = 0;
            for (int k = 0; k < 4; k++) {
                const int next = space[i] + kSteps[k];
                // The space must be closed by the other colour and the edge alone.
                if (m_Board.At(next) == m_Color) return;
                if (m_Board.At(next) != RandomBoard::kEmpty) continue;
                open++;
                if (std::find(space, space + size, next) != space + size) continue;
                if (size == 6) return;
                space[size++] = next;
            }
            ties = open > most ? 0 : ties + (open == most);
            if (open > most) best = space[i], most = open;
        }
        // In a row of three the middle touches two others and no point equals it, so it is taken.
        // In a row of four the two middle points tie, and either would be answered by the other,
        // so nothing is added.
        if (best && !ties && most >= size - 2) Add(best);
    }

private:
    void Add(int pos) {
        // Moves beyond the room in the list are dropped.
        if (m_Count < std::size(m_Moves) && m_Board.IsLegal(pos, m_Color)) m_Moves[m_Count++] = pos;
    }

    // NextStone leads around the string and back to the first stone, so every stone's neighbours
    // are examined.
    void CaptureAround(int first) {
        int stone = first;
        do {
            for (int k = 0; k < 4; k++) {
                const int next = stone + kSteps[k];
                if (m_Board.At(next) == 3 - m_Color && m_Board.InAtari(next)) Add(m_Board.LastLiberty(next));
            }
            stone = m_Board.NextStone(stone);
        } while (stone != first);
    }

    const RandomBoard& m_Board;
    const int m_Color;
    int m_Moves[24];
    size_t m_Count = 0;
};

int Answer(const RandomBoard& board, int color, std::minstd_rand& random) {
    const int last = board.LastMove();
    if (last == 0) return 0;
    Choice choice(board, color);
    const auto around = [&](int cell, void (Choice::*look)(int)) {
        for (int k = 0; k < 4; k++) {
            if (board.At(last + kSteps[k]) == cell) (choice.*look)(last + kSteps[k]);
        }
    };
    // The chance of skipping a look keeps the games varied.
    const auto mostly = [&](unsigned of_ten) { return random() % 10 < of_ten; };
    if (mostly(9)) {
        choice.AnswerAtari(last);
        around(color, &Choice::AnswerAtari);
        if (const int move = choice.Draw(random)) return move;
    }
    if (mostly(7)) {
        around(RandomBoard::kEmpty, &Choice::TakeVitalPoint);
        choice.Squeeze(last);
        around(color, &Choice::Squeeze);
    }
    // Nothing has been added before the second look, or a move would have been returned already.
    return choice.Draw(random);
}

}  // namespace

int QuickMove(const RandomBoard& board, int color, std::minstd_rand& random) {
    if (const int answer = Answer(board, color, random)) return answer;
    // There must be at least one empty point, as count is the divisor.
    const int count = board.EmptyCount(), first = static_cast<int>(random() % count);
    for (int i = 0; i < count; i++) {
        // The scan wraps around, so every empty point gets its turn before the search gives up.
        const int pos = board.Empty((first + i) % count);
        if (board.IsLegal(pos, color) && !board.IsEye(pos, color) && !IsWaste(board, pos, color)) return pos;
    }
    return 0;
}
