#pragma once

#include "State/TimeDly.h"
#include "UI/BoardView.h"

struct ReplaySpec {
    CBadukEngine* engine = nullptr;  // holds the record
    CBoardView* board = nullptr;
    bool with_slider = true;
    float y = 335;  // of the buttons
    float slider_y = 235;
    int z = 3;
    int tag = 0;  // of the first control
};

// The controls to step through a record: one move back or forward, to the start, to the end, automatic replay at a move
// a second, and a slider that shows the number of the move.
class CReplayBar {
public:
    enum Control { kToStart, kOneBack, kOneForward, kToEnd, kAutoPlay, kStopPlay, kSlider };  // added to ReplaySpec.tag
    void Create(Node* parent, const ReplaySpec&);
    void Update();  // every frame
    void Go(int move);
    int position() const { return m_nPosition; }  // moves shown
    // Plays a move of the user's own here, in place of the moves that followed. If the touch meets no point or the move
    // is not legal, it returns false and changes nothing.
    bool Try(Vec2 touch);
    int NextColor() const;  // whose turn it is at this position, 1 black, 2 white
    void Stop();            // ends the automatic replay
    void Sync();            // call it when the record itself has changed
    void Lock(bool on);     // hides and disables it, while an estimate is shown in its place
    bool locked() const { return m_bLocked; }

private:
    void Press(int button);
    void ShowAuto(bool on);
    void ShowPosition();

    ReplaySpec m_Spec;
    Keep<Node> m_pParent;
    Keep<CBoardView> m_pBoard;
    Keep<Slider> m_pSlider;
    CTimeDly m_SliderDly, m_AutoDly;
    int m_nPosition = 0, m_nWanted = 0;
    bool m_bAuto = false, m_bSetting = false, m_bLocked = false;
};
