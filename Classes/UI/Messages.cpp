#include "UI/Messages.h"

#include "Services/Texts.h"
#include "UI/MultiPopup.h"

static constexpr int kPlateTag = 100000, kTextTag = 100001;
static constexpr int kMakesWay = 10;  // added to the tags once another toast may take its place

// A Korean, Chinese or Japanese character has three bytes, and takes about as long to read as three letters.
static float TimeToRead(const std::string& text) {
    constexpr float kToNotice = 1.2f, kBytesASecond = 16;
    return kToNotice + static_cast<float>(text.size()) / kBytesASecond;
}

// Shows the toast alone for the given seconds, and after that until it can have been read or another one comes.
static void Toast(Node* layer, const std::string& text, float fade, float seconds) {
    if (!layer || layer->child(kPlateTag) || layer->child(kTextTag)) return;
    Remove_Tags(layer, kPlateTag + kMakesWay, kTextTag + kMakesWay);
    Label* label = Make_TextTTF(
        layer, {.text = text, .z = kTextTag, .tag = kTextTag, .size = 24, .color = {200, 200, 20}, .width = 480});
    // The plate grows with the text.
    const float height = std::max(90.0f, label->size().h + 40);
    Sprite* plate =
        Make_Sprite(layer, {.file = "popup/change_bg2.webp", .z = kPlateTag, .tag = kPlateTag, .fixed = {540, height}});
    const float alone = std::max(seconds, 0.1f);
    Show_Briefly({plate, label}, fade, std::max(alone, TimeToRead(text)));
    for (Node* node : {static_cast<Node*>(plate), static_cast<Node*>(label)})
        if (node)
            node->run(Sequence(
                {Delay(fade + alone + fade), CallNode([](Node* node) { node->setTag(node->tag() + kMakesWay); })}));
}

void Alarm_msg(Node* layer, Txt key, float seconds) { Toast(layer, Text(key), 0.3f, seconds); }

void Alarm_msg(Node* layer, Txt key) { Alarm_msg(layer, key, TimeToRead(Text(key))); }

void Alarm_now(Node* layer, Txt key) {
    End_Alarm(layer);
    Alarm_msg(layer, key);
}

static constexpr char kHint[] = "hint";

void Alarm_hint(Node* layer, Txt key) {
    Alarm_now(layer, key);
    if (Node* plate = layer->child(kPlateTag)) plate->setName(kHint);
}

void End_Hint(Node* layer) {
    if (Node* plate = layer->child(kPlateTag); plate && plate->name() == kHint) End_Alarm(layer);
}

void Alarm_msgByText(Node* layer, const std::string& text, float seconds) { Toast(layer, text, 0.5f, seconds); }

void End_Alarm(Node* layer) {
    for (const int way : {0, kMakesWay}) Remove_Tags(layer, kPlateTag + way, kTextTag + way);
}

void Show_Message(Node* owner, const MessageSpec& spec) {
    CUI_MultiPopup::create(spec)->showPopup(owner, {.tag = spec.tag, .on_result = spec.on_result});
}
