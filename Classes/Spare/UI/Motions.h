#pragma once

#include "UI/NodeFactory.h"

// Ready-made movements. Places are layout units; a null node is passed over.

struct LeaveSpec {
    enum { kShrink = 1, kFade = 2, kRise = 4, kSink = 8 };
    int effects = 0;  // any of them together; with none the node stays
    float seconds = 0.3f, delay = 0.1f;
    int tag = 0;      // of the node while it leaves, 0: unchanged
    float scale = 0;  // at the end of kShrink
};
void Action_DeleteNode(Node*, const LeaveSpec&);

void Action_FadeIn(Node*, float seconds, int opacity = 255);
void Action_MoveTo(Node*, float x, float y, float seconds, Ease = Ease::BackOut, Origin = Origin::Center);
void Action_RepeatAirMotion(Node*, float height, float seconds);             // floats up and down, forever
void Action_RepeatScaleMotion(Node*, float low, float high, float seconds);  // grows and shrinks, forever
void Action_ButtonClick(Node*);

// An arrow that points at a place three times and disappears. One per layer: while it is shown, new ones are dropped.
void Alarm_Arrow(Node* layer, float x, float y, float seconds);

// Halts the running scene and goes to another one; without seconds, at once
void Replace_Scene(Scene*, float fade_seconds = 0, bool purge = false);
