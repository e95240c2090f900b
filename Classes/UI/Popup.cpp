/*
 * The base of all popup windows: it shows them, gives them a frame and buttons, and closes them.
 * g_Open lists the open ones, the newest last, and decides who gets keys, who is offered messages
 * first and which layer is on top. A click or key goes through Press(), which either closes the
 * popup or hands the tag to OnPress(), and Report() passes the result to whoever opened it. After
 * closePopup() the window may live on for its animation, so m_bClosing bars it from everything
 * else.
 */
#include "UI/Popup.h"

#include <algorithm>
#include <climits>

#include "Engine/Clock.h"
#include "Net/MsgReader.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/ScrollList.h"

static constexpr int kDimTag = 9999, kFrameTag = 1, kTitleTag = 2;

// Shown and not closed, in the order of their opening
static std::vector<UI_PopupWindowBase*> g_Open;
// Set by the popup that used a key, and cleared by a task on the main thread or by TookBackKey().
static bool g_TookBackKey = false;

struct FrameLook {
    const char* picture;
    float title_y;
};
static const FrameLook& Frame(int number) {
    static constexpr FrameLook frames[] = {
        {"popup/baduk_popup_st_01.webp", -285}, {"popup/baduk_popup_st_02.webp", -350},
        {"popup/baduk_popup_st_03.webp", -427}, {"popup/eventpopup_coin_bg.webp", -425},
        {"popup/baduk_popup_st_05.webp", -503}, {"game/theme/popup_screen_setting_bg.webp", -465},
        {"popup/baduk_popup_st_06.webp", -487}};
    // Numbers outside 1 to 7 get the first frame.
    return frames[number >= 1 && number <= 7 ? number - 1 : 0];
}

// A node counts as below itself.
static bool IsBelow(const Node* node, const Node* ancestor) {
    while (node && node != ancestor) node = node->parent();
    return node != nullptr;
}

// The dark layer lies beside the content, not in it, so the opening effect moves the window alone.
UI_PopupWindowBase::UI_PopupWindowBase() {
    add(ColorLayer::create({0, 0, 0, 128}), -10, kDimTag);
    m_pContentLayer = Layer::create();
    add(m_pContentLayer);
    m_Fields.on_enter = [this] {
        if (m_nEnterTag) Press(m_nEnterTag);
    };
}

// The list holds plain pointers, so none may stay behind.
UI_PopupWindowBase::~UI_PopupWindowBase() { std::erase(g_Open, this); }

void UI_PopupWindowBase::showPopup(Node* owner, const ShowSpec& spec) {
    if (!owner) owner = Director::get().running();
    // A closing popup takes its children with it, so a popup that it still opens is added to its owner instead.
    for (Node* node = owner; node; node = node->parent())
        if (auto* popup = dynamic_cast<UI_PopupWindowBase*>(node); popup && popup->m_bClosing) owner = popup->parent();
    // Showing a popup that already has a parent does nothing.
    if (!owner || parent()) return;

    m_OnResult = spec.on_result;
    owner->add(this, INT_MAX, spec.tag ? spec.tag : kNoTag);
    JoinOpen();
    Events::get().endDoubleClick();
    setTouchEnabled(true);
    if (m_bUnasked) IgnoreFirstTouches();
    Action_Inout(m_pContentLayer, 0.8f, 1, 0.3f);
    // Must come before Focus(), or the popup would remember its own field. closePopup() gives the
    // typing back.
    m_pTyping = TextField::current();
    if (m_pTyping) m_pTyping->detach();
    m_Fields.Focus();
    // Keys work only after the opening effect. A popup closed within these 0.3 seconds must not
    // get them back.
    once(0.3f, [this] { setKeyEnabled(!m_bClosing); });
}

// Takes the touches that come before the popup can have been noticed.
struct FirstTouches : Layer {
    double seen = Clock::Now();
    bool onTouchBegan(Touch*, Event*) override {
        constexpr double kToNotice = 0.35;
        return Clock::Now() - seen < kToNotice;
    }
};

void UI_PopupWindowBase::IgnoreFirstTouches() {
    auto* layer = Autoreleased(new FirstTouches);
    layer->setTouchEnabled(true);
    layer->everyFrame([layer](float) {
        // While screens change, the time starts again every frame, so the 0.35 seconds count from
        // the end of the transition.
        if (Director::get().inTransition()) layer->seen = Clock::Now();
    });
    add(layer, 1);
}

// Disables all controls of a closing popup.
static void Deaden(Node* node) {
    if (auto* button = dynamic_cast<Button*>(node)) button->setEnabled(false);
    if (auto* menu = dynamic_cast<Menu*>(node)) menu->setEnabled(false);
    if (auto* slider = dynamic_cast<Slider*>(node)) slider->setEnabled(false);
    if (auto* list = dynamic_cast<CScrollList*>(node)) list->setEnabled(false);
    for (Node* child : node->children()) Deaden(child);
}

void UI_PopupWindowBase::closePopup(bool animated) {
    if (m_bClosing) return;
    // A copy, because each popup closed in the loop erases itself from g_Open.
    const std::vector<UI_PopupWindowBase*> open = g_Open;
    for (UI_PopupWindowBase* popup : open)
        if (popup != this && IsBelow(popup, this)) popup->closePopup();

    // Set before the steps below, so that a further call returns at once.
    m_bClosing = true;
    std::erase(g_Open, this);
    setTag(kNoTag);
    setKeyEnabled(false);
    m_Fields.Blur();
    // The field gets the typing back only if it lies on the popup that is now on top. This popup
    // has to be off the list by then.
    if (m_pTyping && !g_Open.empty() && IsBelow(m_pTyping, g_Open.back())) m_pTyping->attach();
    Deaden(this);
    Events::get().endDoubleClick();
    if (animated) {
        removeChild(kDimTag);
        // The window is gone after 0.4 seconds, while the dark layer has already vanished.
        run(Sequence({Delay(0.1f), ScaleTo(0.3f, 0.8f, Ease::BackIn), RemoveSelf()}));
    } else {
        // Comes last, since this may destroy the popup.
        removeFromParent();
    }
}

bool UI_PopupWindowBase::OnMessage(int, MsgReader&) { return false; }

void UI_PopupWindowBase::JoinOpen() {
    // Both showPopup() and onEnter() come here, so a popup must not be listed twice.
    if (!m_bClosing && std::ranges::count(g_Open, this) == 0) g_Open.push_back(this);
}

// Also called when a waiting screen is shown again: its popups count as open again.
void UI_PopupWindowBase::onEnter() {
    JoinOpen();  // before the popups on it
    Layer::onEnter();
}

// Popups of a screen that is left get no keys or messages until onEnter() lists them again.
void UI_PopupWindowBase::onExit() {
    std::erase(g_Open, this);
    m_Fields.Blur();
    Layer::onExit();
}

static bool HasButtonAt(const Node* node, Vec2 place) {
    if (!node->isShown()) return false;
    // Disabled buttons count too, because Deaden() has switched off those of a closing popup.
    if (dynamic_cast<const Button*>(node) && node->hit(place)) return true;
    return std::ranges::any_of(node->children(), [place](const Node* child) { return HasButtonAt(child, place); });
}

// A closing popup lets touches through to the screen, except at its buttons: there they may belong to a double click.
bool UI_PopupWindowBase::onTouchBegan(Touch* touch, Event*) {
    if (m_bClosing) return m_bShields || HasButtonAt(this, touch->location());
    m_Fields.Touch(touch->location());
    // An open popup takes every touch, also beside its window, so nothing beneath it reacts.
    return true;
}

// The tag that the back key presses, or 0 if the popup doesn't use the key. Without m_bBackKey it
// needs a close button that is visible and enabled, directly on the content layer.
int UI_PopupWindowBase::BackTag() const {
    if (m_bLeavesBackKey) return 0;
    if (m_bBackKey) return m_nCloseTag ? m_nCloseTag : m_nEnterTag;
    const auto closes = [this](const Node* node) {  // the frame may have the same tag
        const auto* button = dynamic_cast<const Button*>(node);
        return button && button->tag() == m_nCloseTag && button->enabled() && button->isShown();
    };
    return m_nCloseTag && std::ranges::any_of(m_pContentLayer->children(), closes) ? m_nCloseTag : 0;
}

// Every listener gets each key, but only the top popup uses it. g_TookBackKey tells the others.
void UI_PopupWindowBase::onKeyReleased(EventKeyboard::KeyCode key, Event*) {
    const int tag = key == EventKeyboard::KeyCode::kEnter ? m_nEnterTag : BackTag();
    if (!tag || g_TookBackKey || g_Open.empty() || g_Open.back() != this) return;
    // Set before Press(), which may close this popup. The one beneath would then be on top and use
    // the same key again.
    g_TookBackKey = true;
    Director::get().runOnMain([] { g_TookBackKey = false; });
    Press(tag);
}

// Reading clears the flag, so only the first caller is told.
bool UI_PopupWindowBase::TookBackKey() { return std::exchange(g_TookBackKey, false); }

void UI_PopupWindowBase::MakeFrame(const FrameSpec& spec) {
    const FrameLook& frame = Frame(spec.frame);
    // Lets a popup call this again to change its frame or title.
    Safe_RemoveChildTag(m_pContentLayer, {kFrameTag, kTitleTag, m_nCloseTag});
    // A picture of its own replaces that of the frame, but the title and close button still stand
    // at the height of the numbered frame.
    Make_Sprite(m_pContentLayer, {.file = spec.picture.empty() ? frame.picture : spec.picture, .tag = kFrameTag});
    if (!spec.title.empty())
        Make_TextTTF(m_pContentLayer, {.text = spec.title,
                                       .y = frame.title_y,
                                       .z = 3,
                                       .tag = kTitleTag,
                                       .size = spec.title_size          ? spec.title_size
                                               : NationCode() == KOREAN ? 36
                                                                        : 32,
                                       .bold = true,
                                       .color = kBlack,
                                       .outline = {255, 213, 91},
                                       .outline_width = 2,
                                       .width = 520,
                                       .valign = VAlign::Center,
                                       .height = 60});
    else if (spec.picture.empty())
        Make_Sprite(m_pContentLayer, {.file = "popup/title_stars.webp", .y = frame.title_y, .z = 3, .tag = kTitleTag});
    if (spec.with_close)
        AddButton({.file = "popup/button_x1.webp", .x = 310, .y = frame.title_y, .z = 4, .tag = m_nCloseTag});
}

// Night falls behind the window. The sun rises for a winner, the moon for a loser.
void UI_PopupWindowBase::ShowOutcome(bool won, float y) {
    constexpr float kSkyY = -410, kBelow = 130;  // for a window with the first frame
    Make_Sprite(m_pContentLayer, {.file = won ? "popup/result_won.webp" : "popup/result_lost.webp", .y = y});
    // Starts behind the window at y -280 and rises by 130 to -410. With the delay this is over
    // after 1 second for a winner and 1.7 for a loser.
    Sprite* sky = Make_Sprite(
        m_pContentLayer,
        {.file = won ? "popup/result_sun.webp" : "popup/result_moon.webp", .y = kSkyY + kBelow, .z = -1, .opacity = 0});
    if (!sky) return;
    const float seconds = won ? 0.7f : 1.4f;
    // hides what the screen shows beside sun or moon
    ColorLayer* night = ColorLayer::create({8, 12, 20, 215});
    night->setOpacity(0);
    night->run(Sequence({Delay(0.3f), FadeIn(seconds / 2)}));
    // On the dark layer, so the night goes with it when the popup closes.
    child(kDimTag)->add(night);
    sky->run(Sequence(
        {Delay(0.3f), Spawn({FadeIn(seconds / 2), MoveBy(seconds, 0, kBelow, won ? Ease::BackOut : Ease::SineOut)})}));
}

Node* UI_PopupWindowBase::AddButton(ButtonSpec spec) {
    if (!spec.on_click) spec.on_click = [this](int tag) { Press(tag); };
    return Make_Button(m_pContentLayer, spec);
}

void UI_PopupWindowBase::Press(int tag) {
    if (m_bClosing) return;
    if (tag == m_nCloseTag) {
        OnClose();
        // Closes before reporting, so that a popup opened by the callback on this one is moved to
        // its owner by showPopup().
        closePopup();
        Report(tag);
    } else {
        OnPress(tag);
    }
}

// By default other buttons only report their tag, and the popup stays open.
void UI_PopupWindowBase::OnPress(int tag) { Report(tag); }

void UI_PopupWindowBase::Report(int result) {
    My_PlaySound(kClick);
    // Calls a copy, because the callback may show this popup again and so replace m_OnResult while
    // it runs.
    if (const auto on_result = m_OnResult) on_result(result);
}

// Finds open popups that are direct children of the owner, or of the running scene if it is null.
// Closing ones are no longer listed.
UI_PopupWindowBase* Find_Popup(Node* owner, int tag) {
    if (!owner) owner = Director::get().running();
    for (UI_PopupWindowBase* popup : g_Open)
        if (popup->parent() == owner && popup->tag() == tag) return popup;
    return nullptr;
}

void Close_Popup(Node* owner, int tag) {
    if (UI_PopupWindowBase* popup = Find_Popup(owner, tag)) popup->closePopup();
}

// Popups without an owner are children of the scene. They belong to its screen, too.
static bool IsOn(const UI_PopupWindowBase* popup, const Node* screen) {
    return IsBelow(popup, screen) || popup->parent() == Director::get().running();
}

bool Offer_ToPopups(Node* owner, int id, MsgReader& body) {
    // Newest first, and from a copy, since OnMessage() may open or close popups. Those closed
    // meanwhile are skipped.
    const std::vector<Keep<UI_PopupWindowBase>> open(g_Open.rbegin(), g_Open.rend());
    for (const auto& popup : open) {
        if (popup->closing() || !IsOn(popup, owner)) continue;
        // The popup asked before may have read part of the message.
        body.Rewind();
        if (popup->OnMessage(id, body)) return true;
    }
    // Nobody took it, so the caller can read it from the start.
    body.Rewind();
    return false;
}

// Tells every open popup of the screen, the oldest first, where Offer_ToPopups() stops at the
// first taker.
void Tell_Reconnected(Node* owner) {
    const std::vector<Keep<UI_PopupWindowBase>> open(g_Open.begin(), g_Open.end());
    for (const auto& popup : open)
        if (!popup->closing() && IsOn(popup, owner)) popup->OnReconnected();
}

// The newest open popup of the screen, or the screen itself if it has none.
Node* TopLayer(Node* screen) {
    for (auto it = g_Open.rbegin(); it != g_Open.rend(); ++it)
        if (IsOn(*it, screen)) return *it;
    return screen;
}
