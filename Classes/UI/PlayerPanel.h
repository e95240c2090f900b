#pragma once

#include "State/Records.h"
#include "UI/NodeFactory.h"

struct PanelSpec {
    bool right = false;     // black sits on the left, white on the right
    bool offline = false;   // no avatar, clock and periods; other places for rank and name
    bool computer = false;  // the computer's side: its name is one of the app's texts
    int tag = 0;            // of the node that holds the panel
};

// Name, rank, picture, captures and clock of one player at the top of a game screen
class CPlayerPanel {
public:
    void Create(Node* screen, const PanelSpec&);
    void Show(const USER_RECORD&, const PLAYER_STATE* clock = nullptr);  // a second call replaces the panel
    void SetCaptures(int stones);
    void SetClock(int seconds, int periods);
    void SetAway(bool away);  // shows a red clock while the player is disconnected

    // Callers may change their texts between two calls of Show(); null before the first
    Keep<Label> captures, clock, periods, period_seconds;

private:
    PanelSpec m_Spec;
    Node* m_pScreen = nullptr;  // holds this object
    Keep<Node> m_pPanel;
    int m_nCaptures = 0;
};

inline constexpr float kPanelY = 324;  // the middle of both panels, and of the large button between them

// The picture behind the panel of a side (0 black, 1 white), and the mark of its turn, hidden at first
void Make_PanelFrame(Node* screen, int side, int turn_tag);
