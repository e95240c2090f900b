#pragma once

#include "BadukAiEngine/Globals.h"
#include "BadukAiEngine/board/LightBoard.h"

// For the search by random games, which is switched off (SwitchedOff.h): draws their moves with weights that depend on
// the eight points around them

namespace zavgo {

class PlayoutBoard : private LightBoard {
public:
    // From the real board; settled names the owner of every point that is decided
    PlayoutBoard(int color, const int settled[]);

    int to_move, passes = 0, moves_played = 0;
    Hash_data hash;

    bool Play(int pos);  // 0 passes; false when the move is illegal
    int ChooseMove();    // by the weights
    float FinishGame();  // plays to the end; the score, positive for White
    bool IsEmpty(int pos) const { return At(pos) == EMPTY; }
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

    signed char m_settled[BOARDSIZE];
    int m_flags[BOARDSIZE] = {};
    ColorWeights m_weights[3] = {};  // by colour
    PointList m_near = {};           // points around the last move

    void SetWeight(int color, int pos, unsigned weight);
    unsigned WeightOf(int pos, int color, int near_last) const;
    bool IsSelfAtari(int pos, int color) const;
    void RefreshFlags(int pos);
    void RefreshWeights(int pos);
    void List(int pos);
    void ListLiberties(int str, int most);
    int TakeString(int str);
    float Score() const;
};

}  // namespace zavgo
