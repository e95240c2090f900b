/*
 * Builds a question on a layer of its own and slides it into view. Make_Popup attaches the layer
 * to its owner, then fills a content layer with background, title, text and buttons, which move as
 * one. The buttons only call the functions of the spec; none of them removes the popup.
 */
#include "Spare/UI/YesNo.h"

#include "UI/Popup.h"

static void Make_PopupButton(Node* content, const YesNoSpec& spec) {
    const auto button = [content](ButtonSpec look, const std::function<void()>& press) {
        // The function is copied, since the spec need not outlive this call. An empty one leaves
        // the button without a click handler.
        if (press) look.on_click = [press](int) { press(); };
        look.z = 2;
        look.size = 48;
        look.outline = {0, 0, 0};
        look.outline_width = 1;
        Make_Button(content, look);
    };
    const auto caption = [&spec](Txt text) { return spec.captions ? Wording(text) : Wording(); };
    if (spec.buttons == YesNoSpec::kYesAndNo) {
        button(
            {.file = spec.yes, .text = caption(spec.opacity == 255 ? Txt::Quit : Txt::YesNoBuy), .x = -120, .y = 120},
            spec.on_yes);
        button({.file = spec.no, .text = caption(Txt::Cancel), .x = 120, .y = 120}, spec.on_no);
    } else if (spec.buttons == YesNoSpec::kOk) {
        button({.file = spec.yes, .text = Txt::Ok, .y = 120}, spec.on_yes);
    }
    button({.file = "popup/button_x1.webp", .x = 210, .y = -147}, spec.on_no);
}

CPopup_YesNo* CPopup_YesNo::Make_Popup(Node* owner, const YesNoSpec& spec) {
    if (!owner) return nullptr;
    auto* popup = Autoreleased(new CPopup_YesNo);
    owner->add(popup, spec.z, spec.tag ? spec.tag : kNoTag);
    // This picture hangs on the popup and not on the content, so it stays still during the slide.
    if (spec.dim) Make_Sprite(popup, {.file = "popup/option/black_back.webp"});
    Layer* content = Layer::create();
    popup->add(content);
    Make_Sprite(content, {.file = spec.background, .opacity = spec.opacity});
    Make_TextTTF(content, {.text = spec.title, .y = -138, .z = 1, .size = 36, .color = {255, 204, 0}});
    Make_TextTTF(content, {.text = spec.text,
                           .y = -10,
                           .z = 1,
                           .size = spec.size,
                           .width = 450,
                           .valign = VAlign::Center,
                           .height = 160});
    Make_PopupButton(content, spec);
    // In a window 800 high the content starts 400 below its place and arrives after half a second.
    content->setPos(0, -Director::get().winSize().h / 2);
    content->run(MoveTo(0.5f, 0, 0));
    return popup;
}
