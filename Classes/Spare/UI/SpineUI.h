#pragma once

#include <functional>
#include <string>

#include "Engine/Layer.h"
#include "Spare/UI/SkeletonNode.h"

// Plays one registered animation. With a name that is not registered it stays empty, and ignores all calls.
class CSpineUI : public Layer {
public:
    static CSpineUI* create();
    const char* className() const override { return "SpineUI"; }

    void Create(const std::string& name, bool loop, Vec2 pos);
    void SetAnimation(int index);               // once
    void SetAnimation(float delay, int index);  // now, and again after every delay
    void SetAddAnimation(int index, bool loop);
    CSkeletonNode* GetSpineNode() const;

private:
    std::string AnimationName(int index) const;
    std::string m_szDataName;
};

// An animation that works as a button. Touches go on to what lies below it.
class CSpineButton : public CSpineUI {
public:
    static CSpineButton* create();
    const char* className() const override { return "SpineButton"; }

    // `pos` is the animation's origin, and the top left corner of what can be pressed.
    void Create(const std::string& name, bool loop, Vec2 pos, std::function<void(CSpineButton*)> callback, Size size);
    void SetEnable(bool on) { m_bEnable = on; }

    bool onTouchBegan(Touch*, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    void onTouchCancelled(Touch*, Event*) override;

private:
    std::function<void(CSpineButton*)> m_Callback;
    bool m_bEnable = false;
};
