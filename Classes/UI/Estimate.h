#pragma once

#include "GameLogic/Count.h"
#include "State/Records.h"
#include "UI/BoardView.h"

struct EstimateSpec {
    int lines = 19;
    int handicap = 0;  // from 1 on there is no komi
    BoardLayout layout = kNormal;
    bool theme = false;     // dead stones in the pictures of theme 4
    Txt title = Txt::None;  // a line above the result
    float rows_y = 312;     // of the first row
    int z = 8;
    int tag = 0;
};

// One count of a board, and its picture: marks on the points and a panel with the sums
class CEstimate : public COUNT_RESULT {
public:
    enum Mode { kEarly, kFinal };  // during a game, or at the end of a counted one
    static Mode AfterGame(int end_kind) { return end_kind == END_COUNT || end_kind == END_DRAW ? kFinal : kEarly; }
    bool Run(const CBadukEngine&, int moves, Mode mode);  // false: it cannot be counted, and nothing has changed
    void Show(Node* parent, const EstimateSpec&);         // replaces the last one
    void Hide();
    bool shown() const { return m_pLayer; }
    float Margin(float komi) const { return (count[0] + count[2]) - (count[1] + count[3]) - komi; }  // black's lead
    static float Komi(const EstimateSpec&);

    Mode mode = kEarly;  // of the last count; a final one names the winner

private:
    Keep<Node> m_pLayer;
};

// Whether the first `moves` moves on the board `shown` are the whole `game`. False if the user has tried other moves.
bool IsEndOf(const CBadukEngine& game, const CBadukEngine& shown, int moves);

// Shows only the marks of a count, as on the board of a finished game.
void Show_ResultMarks(Node* layer, const uint8_t* map, int lines, BoardLayout, bool theme);

std::string PointsText(float points);  // "6.5", "7.0"
