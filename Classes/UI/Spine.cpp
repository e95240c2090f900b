#include "UI/Spine.h"

#include <initializer_list>
#include <map>
#include <memory>

struct S_SPINE_LOADED_DATA {};  // nothing to play yet

struct S_SPINE_DATA_INFO {
    const char* name;
    bool preload;
    std::shared_ptr<S_SPINE_LOADED_DATA> (*load)();
};
static const std::initializer_list<S_SPINE_DATA_INFO> g_SpineDataList{};

struct ENTRY {
    const S_SPINE_DATA_INFO* info;
    std::shared_ptr<S_SPINE_LOADED_DATA> data;
};
static std::map<std::string, ENTRY> g_SpineDataMap;

static std::string Lower(std::string name) {
    for (char& c : name)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return name;
}

void InitializeSpineData(bool all) {
    g_SpineDataMap.clear();
    for (const S_SPINE_DATA_INFO& info : g_SpineDataList)
        g_SpineDataMap.try_emplace(Lower(info.name), ENTRY{&info, all || info.preload ? info.load() : nullptr});
}

const S_SPINE_LOADED_DATA* GetSpineLoadedData(const std::string& name) {
    const auto found = g_SpineDataMap.find(Lower(name));
    if (found == g_SpineDataMap.end()) return nullptr;
    ENTRY& entry = found->second;
    if (!entry.data) entry.data = entry.info->load();
    return entry.data.get();
}
