/*
 * Builds one question of the joseki screen from two nodes: a shade that takes the touches and a
 * page with picture, texts and buttons. One table serves both questions, and `color` picks the
 * wording. A press removes both nodes before it reports the choice, so the callback can put the
 * next question on the same parent.
 */
#include "Popups/Setup/JosekiChoice.h"

#include "Services/Sounds.h"

namespace {

constexpr int kZ = 9, kTextTag = 9;

// A choice means something else in each question: with `color` true the button at 220 reads
// JosekiBlack, otherwise JosekiBrowse, and both report First.
constexpr struct {
    JosekiChoice choice;
    Txt of_mode, of_color;
    float y;
} kButtons[] = {{JosekiChoice::Back, Txt::JosekiMenuBack, Txt::JosekiColourBack, 90},
                {JosekiChoice::First, Txt::JosekiBrowse, Txt::JosekiBlack, 220},
                {JosekiChoice::Second, Txt::JosekiPlay, Txt::JosekiWhite, 350}};

}  // namespace

void Make_JosekiChoice(Node* parent, bool color, const std::function<void(JosekiChoice)>& on_choice) {
    const auto remove = [parent] { Safe_RemoveChildTag(parent, {kJosekiChoiceTag, kJosekiShadeTag}); };
    const auto choose = [&](JosekiChoice choice) {
        // Copies `remove`, the callback and the choice, because a press comes after this function
        // has returned and references to its locals would dangle.
        return [=](int) {
            My_PlaySound(kClick);
            remove();
            on_choice(choice);
        };
    };
    remove();
    Node *shade = Layer::create(), *page = Node::create();
    Take_Touches(shade);
    // Shade and page share one z, so the order of adding puts the page on top.
    parent->add(shade, kZ, kJosekiShadeTag);
    parent->add(page, kZ, kJosekiChoiceTag);
    Make_Sprite(shade, {.file = "popup/option/black_back.webp"});
    Make_Sprite(page, {.file = "popup/baduk_popup_st_03.webp"});
    Make_TextTTF(page, {.text = Txt::JosekiStudy,
                        .y = -425,
                        .tag = kTextTag,
                        .size = 32,
                        .bold = true,
                        .color = kBlack,
                        .outline = {255, 204, 0},
                        .outline_width = 1});
    Make_TextTTF(
        page,
        {.text = Txt::JosekiExplanation, .y = -140, .tag = kTextTag, .size = 22, .align = Align::Left, .width = 600});
    for (const auto& button : kButtons)
        Make_Button(page, {.look = button.choice == JosekiChoice::Back ? kSecond : kOwnPicture,
                           .file = "game/single/withplay_setting_1.webp",
                           .text = color ? button.of_color : button.of_mode,
                           .on_click = choose(button.choice),
                           .y = button.y,
                           .size = 40,
                           .dy = 3});
    Make_Button(page, {.file = "popup/button_x1.webp", .on_click = choose(JosekiChoice::Close), .x = 310, .y = -425});
}
