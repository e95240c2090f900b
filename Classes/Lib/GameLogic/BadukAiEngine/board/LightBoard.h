#pragma once

#include <cstdint>

#include "BadukAiEngine/Constants.h"

namespace zavgo {

// A board for random games: small enough to be copied, and without undo. It shares nothing with the generator's own
// board, so that a player built on it does not make the same mistakes. A string's liberties are counted once for every
// stone they touch, which is enough to know when one is left, and which.
class LightBoard {
public:
    static constexpr int kCells = BOARDSIZE, kEmpty = EMPTY, kWhite = WHITE, kBlack = BLACK, kEdge = GRAY;
    static constexpr int kSteps[8] = {20, -1, -20, 1, 19, -21, -19, 21};  // the sides, then the corners

    explicit LightBoard(int lines);

    int Lines() const { return m_Lines; }
    int At(int pos) const { return m_Cell[pos]; }
    int EmptyCount() const { return m_EmptyCount; }
    int Empty(int i) const { return m_Empty[i]; }
    int LastMove() const { return m_Last; }

    // The string of a stone
    int StringOf(int pos) const { return m_String[pos]; }
    int Stones(int pos) const { return Record(pos).stones; }
    int NextStone(int pos) const { return m_Next[pos]; }
    bool InAtari(int pos) const {
        const String& s = Record(pos);
        return int64_t{s.touches} * s.squares == int64_t{s.sum} * s.sum;
    }
    int LastLiberty(int pos) const { return Record(pos).sum / Record(pos).touches; }
    int Liberties(int pos, int most, int found[]) const { return AddLiberties(pos, 0, most, found, 0); }

    // Moves at an empty point
    bool IsLegal(int pos, int color) const;
    bool IsSuicide(int pos, int color) const;
    int Ko() const { return m_Ko; }                                                    // 0 for none
    bool IsKo(int pos, int color) const { return pos == m_Ko && color == m_KoColor; }  // may not be retaken yet
    unsigned Neighborhood(int pos) const;  // two bits for each of the eight points, in the order of kSteps

    void Play(int pos, int color);  // 0 passes

protected:
    // Adds the liberties of a string, all but the point `besides`, to those in found. Returns how many there are then.
    int AddLiberties(int pos, int besides, int most, int found[], int count) const;

    // The steps of a move
    void Leave(int pos);           // pos becomes the last move, and a ko ends
    void Put(int pos, int color);  // places the stone and joins its string
    bool IsTaken(int pos, int color) const { return m_Cell[pos] == 3 - color && Record(pos).touches == 0; }
    int Capture(int pos);                          // returns the number of stones
    void SetKo(int pos, int color, int captured);  // if the move has started one

private:
    struct String {
        int16_t stones, touches;
        int32_t sum, squares;  // of the liberties' numbers
    };

    const String& Record(int pos) const { return m_Strings[m_String[pos]]; }
    void Touch(int stone, int liberty, int times);
    void Join(int a, int b);

    int m_Lines, m_Ko = 0, m_KoColor = 0, m_Last = 0, m_EmptyCount = 0;
    uint8_t m_Cell[kCells];
    int16_t m_String[kCells] = {}, m_Next[kCells] = {}, m_Empty[kCells] = {}, m_EmptyPlace[kCells] = {};
    String m_Strings[kCells] = {};
};

}  // namespace zavgo
