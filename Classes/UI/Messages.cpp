#include "UI/Messages.h"

#include "Services/Texts.h"
#include "UI/Popup.h"

static constexpr int kPlateTag = 100000, kTextTag = 100001;

static void Toast(Node* layer, const std::string& text, float fade, float seconds) {
    if (!layer || layer->child(kPlateTag) || layer->child(kTextTag)) return;
    Label* label = Make_TextTTF(
        layer, {.text = text, .z = kTextTag, .tag = kTextTag, .size = 24, .color = {200, 200, 20}, .width = 480});
    // The plate grows with the text.
    const float height = std::max(90.0f, label->size().h + 40);
    Sprite* plate =
        Make_Sprite(layer, {.file = "popup/change_bg2.webp", .z = kPlateTag, .tag = kPlateTag, .fixed = {540, height}});
    Show_Briefly({plate, label}, fade, std::max(seconds, 0.1f));
}

void Alarm_msg(Node* layer, Txt key, float seconds) { Toast(layer, Text(key), 0.3f, seconds); }
void Alarm_msgByText(Node* layer, const std::string& text, float seconds) { Toast(layer, text, 0.5f, seconds); }

class CUI_MultiPopup : public UI_PopupWindowBase {
public:
    explicit CUI_MultiPopup(const MessageSpec& spec) {
        m_nCloseTag = 0;  // every button closes it
        MakeFrame({.with_close = false});
        Make_Lines(m_pContentLayer, -30, 300,
                   {{.text = spec.text, .z = 1, .size = 28, .width = 550},
                    {.text = spec.note, .z = 1, .size = 20, .width = 550}});
        const bool two = spec.buttons.size() > 1;
        if (spec.buttons.size() == 1) m_nEnterTag = spec.buttons[0].second;
        float x = two ? -150 : 0;
        for (const auto& [caption, result] : spec.buttons) {
            AddButton({.look = x > 0 ? kSecond : kMain,
                       .text = caption,
                       .x = x,
                       .y = 190,
                       .z = 1,
                       .tag = result,
                       .size = 28,
                       .outline_width = 1});
            x += 300;
        }
    }
    const char* className() const override { return "MultiPopup"; }

protected:
    void OnPress(int tag) override {
        closePopup();
        Report(tag);
    }
};

void Show_Message(Node* owner, const MessageSpec& spec) {
    auto* popup = new CUI_MultiPopup(spec);
    popup->autorelease();
    popup->showPopup(owner, {.tag = spec.tag, .on_result = spec.on_result});
}
