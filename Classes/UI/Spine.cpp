#include "UI/Spine.h"

#include "Engine/Action.h"
#include "Engine/Files.h"

using INFO = S_SPINE_DATA_INFO;

// ---- the registry ----

static const std::vector<INFO> g_SpineDataList{};

namespace {
struct ENTRY {
    const INFO* info;
    std::optional<S_SPINE_LOADED_DATA> data;
};
}  // namespace
static std::map<std::string, ENTRY> g_SpineDataMap;

static std::string Lower(std::string name) {
    for (char& c : name)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return name;
}

static std::optional<std::string> Content(INFO::Source source, std::string_view data) {
    if (source == INFO::kMemory) return std::string(data);
    if (source != INFO::kFile) return std::nullopt;
    const auto bytes = Files::Read(Files::FullPath(std::string(data)));
    if (!bytes) return std::nullopt;
    return std::string(bytes->begin(), bytes->end());
}

static std::optional<S_SPINE_LOADED_DATA> Load(const INFO& info) {
    const auto text = Content(info.nAtlasSource, info.pAtlasData);
    const auto data = Content(info.nSkeletonSource, info.pSkeletonData);
    if (!text || !data || info.nSkeletonFormat > INFO::kJson) return std::nullopt;
    const std::string beside(info.pAtlasData.substr(0, info.pAtlasData.rfind('/') + 1));
    const auto atlas = ReadAtlas(*text, info.nAtlasSource == INFO::kFile ? beside : info.pAtlasDir);
    if (!atlas) return std::nullopt;
    auto skeleton = ReadSkeleton(*data, info.nSkeletonFormat == INFO::kJson, *atlas, info.fScale);
    if (!skeleton) return std::nullopt;
    return S_SPINE_LOADED_DATA{std::move(*skeleton), &info};
}

void InitializeSpineData(bool all) { InitializeSpineData(all, g_SpineDataList); }

void InitializeSpineData(bool all, std::span<const INFO> list) {
    g_SpineDataMap.clear();
    for (const INFO& info : list)
        g_SpineDataMap.try_emplace(Lower(info.strName), ENTRY{&info, all || info.bPreload ? Load(info) : std::nullopt});
}

const S_SPINE_LOADED_DATA* GetSpineLoadedData(const std::string& name) {
    const auto found = g_SpineDataMap.find(Lower(name));
    if (found == g_SpineDataMap.end()) return nullptr;
    ENTRY& entry = found->second;
    if (!entry.data) entry.data = Load(*entry.info);
    return entry.data ? &*entry.data : nullptr;
}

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

// A finger that has gone to the right or upwards meant something else.
void CSpineButton::onTouchEnded(Touch* touch, Event* event) {
    constexpr float kSlack = 30;
    onTouchCancelled(touch, event);
    const Vec2 way = touch->location() - touch->start();
    if (GetSpineNode() && way.x <= kSlack && way.y <= kSlack && hit(touch->location()) && m_Callback) m_Callback(this);
}
