#pragma once

#include "BadukAiEngine/Globals.h"

// A board for random games. Moves are drawn with weights that depend on the eight points around them.

namespace zavgo {

class PlayoutBoard {
public:
    // From the real board; settled names the owner of every point that is decided
    PlayoutBoard(int color, const int settled[]);

    int to_move, passes = 0, moves_played = 0;
    Hash_data hash;

    bool Play(int pos);  // 0 passes; false when the move is illegal
    int ChooseMove();    // by the weights
    float FinishGame();  // plays to the end; the score, positive for White
    bool IsEmpty(int pos) const { return m_cells[pos] == EMPTY; }
    bool IsSettled(int pos) const { return m_settled[pos] != EMPTY; }
    bool IsOwnEye(int pos) const;

private:
    struct ColorWeights {
        unsigned of[BOARDSIZE];
        unsigned buckets[16], total;
    };
    struct PointList {
        int points[BOARDSIZE], count;
        bool listed[BOARDSIZE];
    };

    signed char m_cells[BOARDSIZE];
    signed char m_settled[BOARDSIZE];
    int m_ko_pos, m_last_move;
    int m_codes[BOARDSIZE];                    // neighbours and flags
    int m_head[BOARDSIZE], m_next[BOARDSIZE];  // strings: a name and a ring of stones
    ColorWeights m_weights[3];                 // by colour
    PointList m_near;                          // points around the last move

    void SetCell(int pos, int color);
    void SetWeight(int color, int pos, unsigned weight);
    unsigned WeightOf(int pos, int color, int near_last) const;
    int Liberties(int str, int limit, int libs[]) const;
    int Stones(int str, int limit) const;
    bool IsSuicide(int pos, int color) const;
    bool IsSelfAtari(int pos, int color) const;
    bool IsKoCapture(int pos) const;
    void RefreshFlags(int pos);
    void RefreshWeights(int pos);
    void List(int pos);
    void ListLiberties(int str, int most);
    int Capture(int str);
    void JoinStrings(int pos);
    float Score() const;
};

}  // namespace zavgo
