/*
 * Keeps a table of skeletal animations under lower-case names, and loads them ahead of time or
 * when first asked for. InitializeSpineData fills the table and must run before a look-up can find
 * anything. Load gets both texts through Content, then reads the atlas before the skeleton that
 * refers to it.
 */
#include "UI/Spine.h"

#include "Engine/Files.h"

using SpineInfo = S_SPINE_DATA_INFO;

static const std::vector<SpineInfo> g_SpineDataList{};

namespace {
struct LoadedSpine {
    const SpineInfo* info;
    std::optional<S_SPINE_LOADED_DATA> data;
};
}  // namespace
static std::map<std::string, LoadedSpine> g_SpineDataMap;

static std::string Lower(std::string name) {
    // Changes A to Z only, whatever the locale; the bytes of other letters stay as they are.
    for (char& c : name)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return name;
}

static std::optional<std::string> Content(SpineInfo::Source source, std::string_view data) {
    if (source == SpineInfo::kMemory) return std::string(data);
    if (source != SpineInfo::kFile) return std::nullopt;
    const auto bytes = Files::Read(Files::FullPath(std::string(data)));
    if (!bytes) return std::nullopt;
    return std::string(bytes->begin(), bytes->end());
}

static std::optional<S_SPINE_LOADED_DATA> Load(const SpineInfo& info) {
    const auto text = Content(info.nAtlasSource, info.pAtlasData);
    const auto data = Content(info.nSkeletonSource, info.pSkeletonData);
    if (!text || !data || info.nSkeletonFormat > SpineInfo::kJson) return std::nullopt;
    // Keeps the slash: spine/a.txt gives spine/. Without a slash, npos + 1 is 0, and the folder is
    // empty.
    const std::string beside(info.pAtlasData.substr(0, info.pAtlasData.rfind('/') + 1));
    const auto atlas = ReadAtlas(*text, info.nAtlasSource == SpineInfo::kFile ? beside : info.pAtlasDir);
    if (!atlas) return std::nullopt;
    auto skeleton = ReadSkeleton(*data, info.nSkeletonFormat == SpineInfo::kJson, *atlas, info.fScale);
    if (!skeleton) return std::nullopt;
    return S_SPINE_LOADED_DATA{std::move(*skeleton), &info};
}

void InitializeSpineData(bool all) { InitializeSpineData(all, g_SpineDataList); }

void InitializeSpineData(bool all, std::span<const SpineInfo> list) {
    g_SpineDataMap.clear();
    for (const SpineInfo& info : list)
        g_SpineDataMap.try_emplace(Lower(info.strName),
                                   LoadedSpine{&info, all || info.bPreload ? Load(info) : std::nullopt});
}

const S_SPINE_LOADED_DATA* GetSpineLoadedData(const std::string& name) {
    const auto found = g_SpineDataMap.find(Lower(name));
    if (found == g_SpineDataMap.end()) return nullptr;
    LoadedSpine& entry = found->second;
    // A failure is not remembered, so the next look-up tries again. The pointer returned holds
    // until InitializeSpineData clears the table, as a std::map does not move its entries.
    if (!entry.data) entry.data = Load(*entry.info);
    return entry.data ? &*entry.data : nullptr;
}
