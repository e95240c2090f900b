#pragma once

#include <array>
#include <functional>
#include <span>
#include <string>

#include "Engine/Layer.h"
#include "UI/Skeleton.h"

// Skeletal animations by their short names. The app registers none yet, so every look-up finds nothing, and a screen
// that asks for one shows nothing in its place.

struct S_SPINE_DATA_INFO {
    enum Source : uint8_t { kFile, kMemory };
    enum Format : uint8_t { kBinary, kJson };

    std::string strName;
    Source nAtlasSource = kFile;
    std::string_view pAtlasData{};  // the file's name, or the text itself
    std::string pAtlasDir{};        // of the pictures of an atlas in memory; those of a file lie beside it
    Format nSkeletonFormat = kJson;
    Source nSkeletonSource = kFile;
    std::string_view pSkeletonData{};
    std::array<std::string, 10> AnimationNames{};  // the first one starts by itself
    float fDefaultMix = 0;                         // seconds from one animation into the next
    float fScale = 1;
    bool bPreload = false;
};

struct S_SPINE_LOADED_DATA {
    SKELETON skeleton;
    const S_SPINE_DATA_INFO* info;
};

// all: loads them now, else those that are marked for it. Of two with one name the first counts.
void InitializeSpineData(bool all);
void InitializeSpineData(bool all, std::span<const S_SPINE_DATA_INFO> list);  // which must outlive its use
const S_SPINE_LOADED_DATA* GetSpineLoadedData(const std::string& name);       // upper and lower case alike

// Plays one registered animation. With a name that is not registered it stays empty, whatever is asked of it.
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

// The same as a button. Touches go on to what lies below it.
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
