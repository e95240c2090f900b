#pragma once

#include <cstdint>

// A board for random games: small enough to be copied, with no way back. Points and colours are numbered as in the move
// generator, but it shares no code with it. A string's liberties are counted once for every stone they touch, which is
// enough to know when one is left, and which.
class LightBoard {
public:
    static constexpr int kCells = 421, kEmpty = 0, kWhite = 1, kBlack = 2, kEdge = 3;
    static constexpr int kSteps[8] = {20, -1, -20, 1, 19, -21, -19, 21};  // the sides, then the corners

    explicit LightBoard(int lines);

    int Lines() const { return m_Lines; }
    int At(int pos) const { return m_Cell[pos]; }
    int EmptyCount() const { return m_EmptyCount; }
    int Empty(int i) const { return m_Empty[i]; }
    int LastMove(int back = 0) const { return m_Last[back]; }

    // Of the string of a stone
    int StringOf(int pos) const { return m_String[pos]; }
    int Stones(int pos) const { return Record(pos).stones; }
    int NextStone(int pos) const { return m_Next[pos]; }
    bool InAtari(int pos) const {
        const String& s = Record(pos);
        return int64_t{s.touches} * s.squares == int64_t{s.sum} * s.sum;
    }
    int LastLiberty(int pos) const { return Record(pos).sum / Record(pos).touches; }
    int Liberties(int pos, int most, int found[]) const { return AddLiberties(pos, 0, most, found, 0); }

    // Of a move at an empty point
    bool IsLegal(int pos, int color) const;
    bool IsEye(int pos, int color) const;
    bool Captures(int pos, int color) const;
    int LibertiesAfter(int pos, int color, int most) const;  // at most 4; captured neighbours count one each
    int StonesAfter(int pos, int color) const;
    unsigned Neighborhood(int pos) const;  // two bits for each of the eight points, in the order of kSteps

    void Play(int pos, int color);  // 0 passes
    int Owner(int pos) const;       // at the end of a game, when only eyes are empty

private:
    struct String {
        int16_t stones, touches;
        int32_t sum, squares;  // of the liberties' numbers
    };

    const String& Record(int pos) const { return m_Strings[m_String[pos]]; }
    int AddLiberties(int pos, int besides, int most, int found[], int count) const;
    void Touch(int stone, int liberty, int times);
    void Join(int a, int b);
    int Capture(int pos);

    int m_Lines, m_Ko = 0, m_KoColor = 0, m_Last[2] = {}, m_EmptyCount = 0;
    uint8_t m_Cell[kCells];
    int16_t m_String[kCells] = {}, m_Next[kCells] = {}, m_Empty[kCells] = {}, m_EmptyPlace[kCells] = {};
    String m_Strings[kCells] = {};
};
