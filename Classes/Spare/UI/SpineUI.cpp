/*
 * Shows a registered animation in a layer, which can also work as a button. Create finds the data
 * by name and adds the skeleton node under a fixed tag. The methods that play or press look that
 * node up by its tag at each call, so they do nothing until a Create has succeeded.
 */
#include "Spare/UI/SpineUI.h"

#include "Engine/Action.h"
#include "UI/Spine.h"

// ---- CSpineUI ----

static constexpr int kAnimationTag = 100;

CSpineUI* CSpineUI::create() {
    auto* layer = new CSpineUI;
    layer->autorelease();
    return layer;
}

void CSpineUI::Create(const std::string& name, bool loop, Vec2 pos) {
    m_szDataName = name;
    const S_SPINE_LOADED_DATA* data = GetSpineLoadedData(name);
    if (!data) return;
    CSkeletonNode* node = CSkeletonNode::create(data->skeleton, data->info->fDefaultMix);
    node->SetAnimation(AnimationName(0), loop);
    add(node, 1, kAnimationTag);
    setPos(pos);
}

CSkeletonNode* CSpineUI::GetSpineNode() const { return dynamic_cast<CSkeletonNode*>(child(kAnimationTag)); }

// An unknown data name or an index outside the list gives an empty name.
std::string CSpineUI::AnimationName(int index) const {
    const S_SPINE_LOADED_DATA* data = GetSpineLoadedData(m_szDataName);
    return data && index >= 0 && index < std::ssize(data->info->AnimationNames) ? data->info->AnimationNames[index]
                                                                                : "";
}

void CSpineUI::SetAnimation(int index) {
    if (CSkeletonNode* node = GetSpineNode()) node->SetAnimation(AnimationName(index), false);
}

void CSpineUI::SetAnimation(float delay, int index) {
    if (!GetSpineNode()) return;
    SetAnimation(index);
    // The sequence waits before it calls, so the first play is done above: with a delay of 5 the
    // animation starts at 0, 5 and 10 seconds.
    run(Forever(Sequence({Delay(delay), Call([this, index] { SetAnimation(index); })})));
}

void CSpineUI::SetAddAnimation(int index, bool loop) {
    if (CSkeletonNode* node = GetSpineNode()) node->AddAnimation(AnimationName(index), loop);
}

// ---- CSpineButton ----

CSpineButton* CSpineButton::create() {
    auto* button = new CSpineButton;
    button->autorelease();
    return button;
}

void CSpineButton::Create(const std::string& name, bool loop, Vec2 pos, std::function<void(CSpineButton*)> callback,
                          Size size) {
    // The layer goes to the lower left corner of the pressable area, and the skeleton is raised by
    // the same height. With pos.y 500 and a height of 80 the layer lies at 420, and the origin at
    // 420 + 80 = 500.
    CSpineUI::Create(name, loop, {pos.x, pos.y - size.h});
    if (!GetSpineNode()) return;
    GetSpineNode()->setPos(0, size.h);
    setSize(size);
    m_Callback = std::move(callback);
    m_bEnable = true;
    setTouchSwallow(false);
    setTouchEnabled(true);
}

bool CSpineButton::onTouchBegan(Touch* touch, Event*) {
    if (!m_bEnable || !GetSpineNode() || !hit(touch->location())) return false;
    GetSpineNode()->setEffect(kLookTint);
    return true;
}

void CSpineButton::onTouchCancelled(Touch*, Event*) {
    if (GetSpineNode()) GetSpineNode()->setEffect(kLookNormal);
}

// A touch that has moved too far to the right or upwards is not a press.
void CSpineButton::onTouchEnded(Touch* touch, Event* event) {
    constexpr float kSlack = 30;
    onTouchCancelled(touch, event);
    const Vec2 way = touch->location() - touch->start();
    // The way is signed: 40 to the left still counts if the touch ends inside, 40 to the right
    // does not.
    if (GetSpineNode() && way.x <= kSlack && way.y <= kSlack && hit(touch->location()) && m_Callback) m_Callback(this);
}
