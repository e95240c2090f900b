#include "UI/Messages.h"

#include "Services/Texts.h"
#include "UI/MultiPopup.h"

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

// An Asian sign has three bytes, and takes about as long as three letters.
void Alarm_msg(Node* layer, Txt key) {
    constexpr float kToNotice = 1.2f, kBytesASecond = 16;
    Alarm_msg(layer, key, kToNotice + static_cast<float>(Text(key).size()) / kBytesASecond);
}

void Alarm_msgByText(Node* layer, const std::string& text, float seconds) { Toast(layer, text, 0.5f, seconds); }

void Show_Message(Node* owner, const MessageSpec& spec) {
    CUI_MultiPopup::create(spec)->showPopup(owner, {.tag = spec.tag, .on_result = spec.on_result});
}
