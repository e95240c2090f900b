/*
 * Puts passing or one-time pictures on a screen: a fading banner, a help picture closed by a
 * touch, and a row of stars. They find their earlier nodes by the caller's tag, so it must not
 * clash with other children of the screen.
 */
#include "UI/Banner.h"

#include <algorithm>

#include "State/ConfigInfo.h"

void Make_Banner(Node* screen, const std::string& text, float y, float hold, int tag, int z) {
    // A tagged banner occupies two numbers, the plate at tag and the label at tag + 1. With tag 0
    // nothing is replaced.
    if (tag) Safe_RemoveChildTag(screen, {tag, tag + 1});
    Sprite* plate = Make_Sprite(screen, {.file = "game/sunsoo.webp", .y = y, .z = z, .tag = tag});
    Label* label = Make_TextTTF(screen, {.text = text,
                                         .y = y,
                                         .z = z,
                                         .tag = tag ? tag + 1 : 0,
                                         .size = 28,
                                         .width = 580,
                                         .valign = VAlign::Center,
                                         .height = 52});
    Show_Briefly({plate, label}, 0.5f, hold > 0 ? hold : 0.1f);
}

// Whether the touch would press another button than the one that the picture is about
static bool HitsOtherButton(const Node* screen, int button, Vec2 place) {
    return std::ranges::any_of(screen->children(), [=](const Node* node) {
        return dynamic_cast<const Button*>(node) && node->tag() != button && node->isShown() && node->hit(place);
    });
}

void Show_Help(Node* screen, const char* picture, int tag, const Stored::Flag& seen, int button,
               std::function<void()> then) {
    if (seen.Get()) {
        if (then) then();
        return;
    }
    // While the picture is open, a second call does nothing, and its `then` is dropped.
    if (screen->child(tag)) return;
    Node* help = Node::create();
    Make_Sprite(help, {.file = picture});
    TouchListener* touch = TouchListener::create();
    // Decided afresh for each touch: it is swallowed only if it lies on another shown button.
    touch->began = [screen, button, touch](Touch* now, Event*) {
        touch->swallow = HitsOtherButton(screen, button, now->location());
        return true;
    };
    // `seen` is held by reference and must outlive the picture. It is set before `then` runs, so a
    // nested call with the same flag goes straight on.
    touch->ended = [screen, tag, &seen, then](Touch*, Event*) {
        Safe_RemoveChildTag(screen, {tag});
        seen.Set(true);
        if (then) then();
    };
    Events::get().add(touch, help);
    screen->add(help, 8, tag);
}

void Make_TitleStars(Node* screen, int tag) {
    Safe_RemoveChildTag(screen, {tag});
    Node* stars = Node::create();
    screen->add(stars, 6, tag);
    // With 2 from the server, stars stand at x 330, 290 and 250.
    for (int i = 0; i <= Config().lobby.title_match_stars; ++i)
        Make_Sprite(stars,
                    {.file = "game/game_top_star_icon.webp", .x = 330 - 40.0f * static_cast<float>(i), .y = -570});
}
