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

// The controls that walk through a record: one move back or forward, to the start, to the end, by itself once a second,
// and a slider that tells the move.
class CReplayBar {
public:
    enum Control { kToStart, kOneBack, kOneForward, kToEnd, kAutoPlay, kStopPlay, kSlider };  // added to its tag
    void Create(Node* parent, const ReplaySpec&);
    void Update();  // every frame
    void Go(int move);
    int position() const { return m_nPosition; }  // moves shown
    // A move of the user's own from here on: it takes the place of what followed. False, and nothing has changed, where
    // the touch meets no point or the move is not legal.
    bool Try(Vec2 touch);
    int NextColor() const;  // who plays next there, 1 black, 2 white
    void Stop();            // ends the walk by itself
    void Sync();            // the record itself has changed
    void Lock(bool on);     // while an estimate takes its place: nothing moves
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
