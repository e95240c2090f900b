#pragma once

#include "UI/NodeFactory.h"

// Ready-made movements. Places are layout units; a null node is passed over.

struct LeaveSpec {
    enum { kShrink = 1, kFade = 2, kRise = 4, kSink = 8 };
    int effects = 0;  // any of them together; with none the node stays
    float seconds = 0.3f, delay = 0.1f;
    int tag = 0;      // that it bears meanwhile, 0: its own
    float scale = 0;  // that it shrinks to
};
void Action_DeleteNode(Node*, const LeaveSpec&);

void Action_FadeIn(Node*, float seconds, int opacity = 255);
void Action_MoveTo(Node*, float x, float y, float seconds, Ease = Ease::BackOut, Origin = Origin::Center);
void Action_RepeatAirMotion(Node*, float height, float seconds);             // floats up and down, for ever
void Action_RepeatScaleMotion(Node*, float low, float high, float seconds);  // breathes
void Action_ButtonClick(Node*);

// An arrow that points at a place three times and goes. One a layer; while it is there, later ones are dropped.
void Alarm_Arrow(Node* layer, float x, float y, float seconds);

// Halts the running scene and goes to another one; without seconds, at once
void Replace_Scene(Scene*, float fade_seconds = 0, bool purge = false);
