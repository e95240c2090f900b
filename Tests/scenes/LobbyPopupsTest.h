#pragma once

#include "LobbyTest.h"
#include "UI/Messages.h"

// The lobby, played through whatever popup is on top
class LobbyPopups : public LobbyScene {
protected:
    static Node* Top() { return TopLayer(Director::get().running()); }
    static Button* ButtonOf(Node* node, int tag) {
        if (auto* button = dynamic_cast<Button*>(node); button && node->tag() == tag) return button;
        for (Node* child : node->children())
            if (Button* found = ButtonOf(child, tag)) return found;
        return nullptr;
    }
    // Presses buttons of whatever is on top, one after another. Hit() can tap a button several times within a frame.
    template <class... TAGS>
    static void Go(TAGS... tags) {
        (Hit(static_cast<int>(tags), 1), ...);
    }
    static void Hit(int tag, int taps) {
        const Button* button = ButtonOf(Top(), tag);
        ASSERT_TRUE(button) << "no button " << tag << " on " << Top()->className();
        while (taps-- > 0) Tap(*button);
        Pause(0.6);
    }
    static bool Says(Txt text) {
        return Until([text] { return Reads(Text(text)); }, 1);
    }
};
