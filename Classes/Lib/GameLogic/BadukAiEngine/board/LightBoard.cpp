/*
 * Plays moves on a light board and answers what a random game asks about it, such as legality,
 * liberties and the pattern around a point. A move runs in a fixed order: Leave ends the old ko,
 * Put places the stone and joins strings, Capture lifts what has no liberty left, and SetKo judges
 * the outcome. The stones of a string form a circle through m_Next, and Touch keeps the sums of
 * its liberties up to date.
 */
#include "BadukAiEngine/board/LightBoard.h"

#include <algorithm>
#include <span>

namespace zavgo {

static constexpr auto kSides = std::span(LightBoard::kSteps).first<4>();

static bool is_stone(int cell) { return cell == WHITE || cell == BLACK; }

LightBoard::LightBoard(int lines) : m_Lines(lines) {
    std::fill_n(m_Cell, kCells, kEdge);
    for (int i = 0; i < lines * lines; i++) {
        // Rows are 20 cells apart with edge cells between them. On 9 lines, i = 10 is the second
        // point of the second row: 21 + 20 + 1 = 42.
        const int pos = 21 + i / lines * 20 + i % lines;
        m_Cell[pos] = kEmpty;
        m_EmptyPlace[pos] = m_EmptyCount;
        m_Empty[m_EmptyCount++] = pos;
    }
}

// --- questions

int LightBoard::AddLiberties(int pos, int besides, int most, int found[], int count) const {
    int stone = pos;
    do {
        for (const int step : kSides) {
            const int next = stone + step;
            if (count == most) return count;
            if (m_Cell[next] != kEmpty || next == besides) continue;
            if (std::find(found, found + count, next) == found + count) found[count++] = next;
        }
        stone = m_Next[stone];
    } while (stone != pos);
    return count;
}

// One good side is enough: an empty point, a friendly string not in atari, or an enemy string in
// atari, which the move would capture.
bool LightBoard::IsSuicide(int pos, int color) const {
    return std::ranges::none_of(kSides, [&](int step) {
        const int cell = m_Cell[pos + step];
        return cell == kEmpty || (cell != kEdge && (cell == color) != InAtari(pos + step));
    });
}

bool LightBoard::IsLegal(int pos, int color) const {
    return m_Cell[pos] == kEmpty && !IsKo(pos, color) && !IsSuicide(pos, color);
}

unsigned LightBoard::Neighborhood(int pos) const {
    unsigned code = 0;
    for (int k = 0; k < 8; k++) code |= unsigned{m_Cell[pos + kSteps[k]]} << 2 * k;
    return code;
}

// --- moves

void LightBoard::Touch(int stone, int liberty, int times) {
    // Liberty 42 touched twice gives sum 84 and squares 3528, and 2 * 3528 equals 84 * 84.
    // Liberties 42 and 43 give 7226 against 7225, so InAtari sees that they differ.
    String& s = m_Strings[m_String[stone]];
    s.touches += times;
    s.sum += times * liberty;
    s.squares += times * liberty * liberty;
}

void LightBoard::Join(int a, int b) {
    if (Stones(a) < Stones(b)) std::swap(a, b);
    String& kept = m_Strings[m_String[a]];
    const String& added = Record(b);
    kept.stones += added.stones;
    kept.touches += added.touches;
    kept.sum += added.sum;
    kept.squares += added.squares;
    for (int stone = b; m_String[stone] != m_String[a]; stone = m_Next[stone]) m_String[stone] = m_String[a];
    // Swapping one link of each circle makes a single circle. Within one string it would split the
    // circle, so a and b must belong to different strings.
    std::swap(m_Next[a], m_Next[b]);
}

int LightBoard::Capture(int pos) {
    const int captor = 3 - m_Cell[pos];
    // Stops on coming back to the first stone, which is empty by then. The links and the record
    // stay readable, so the stones can still be counted below.
    for (int stone = pos; m_Cell[stone] != kEmpty; stone = m_Next[stone]) {
        m_Cell[stone] = kEmpty;
        m_EmptyPlace[stone] = m_EmptyCount;
        m_Empty[m_EmptyCount++] = stone;
        for (const int step : kSides) {
            if (m_Cell[stone + step] == captor) Touch(stone + step, stone, 1);
        }
    }
    return Stones(pos);
}

void LightBoard::Leave(int pos) {
    m_Last = pos;
    m_Ko = 0;
}

void LightBoard::Put(int pos, int color) {
    // The last empty point moves into the hole, so that no search or shifting is needed.
    const int moved = m_Empty[--m_EmptyCount];
    m_Empty[m_EmptyPlace[pos]] = moved;
    m_EmptyPlace[moved] = m_EmptyPlace[pos];
    m_Cell[pos] = color;
    m_String[pos] = m_Next[pos] = pos;
    m_Strings[pos] = {1, 0, 0, 0};
    for (const int step : kSides) {
        if (m_Cell[pos + step] == kEmpty) Touch(pos, pos + step, 1);
        if (is_stone(m_Cell[pos + step])) Touch(pos + step, pos, -1);
    }
    for (const int step : kSides) {
        // Join changes the labels, so a string met on two sides is joined once.
        if (m_Cell[pos + step] == color && m_String[pos + step] != m_String[pos]) Join(pos, pos + step);
    }
}

void LightBoard::SetKo(int pos, int color, int captured) {
    if (captured != 1 || Stones(pos) != 1 || !InAtari(pos)) return;
    m_Ko = LastLiberty(pos);
    m_KoColor = 3 - color;
}

// Legality is not tested here. Captures follow Put because Put takes the touches away that IsTaken
// looks for, and the ko comes last because it needs the stone's final liberties.
void LightBoard::Play(int pos, int color) {
    Leave(pos);
    if (pos == 0) return;
    Put(pos, color);
    int captured = 0;
    for (const int step : kSides) {
        if (IsTaken(pos + step, color)) captured += Capture(pos + step);
    }
    SetKo(pos, color, captured);
}

}  // namespace zavgo
