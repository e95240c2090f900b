#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <string>

#include "UI/Skeleton.h"

// Skeletal animations by their short names. The app registers none yet, so every look-up finds nothing, and screens
// show nothing in their places.

struct S_SPINE_DATA_INFO {
    enum Source : uint8_t { kFile, kMemory };
    enum Format : uint8_t { kBinary, kJson };

    std::string strName;
    Source nAtlasSource = kFile;
    std::string_view pAtlasData{};  // the file's name, or the text itself
    std::string pAtlasDir{};        // folder of the pictures, if the atlas is in memory; those of a file are beside it
    Format nSkeletonFormat = kJson;
    Source nSkeletonSource = kFile;
    std::string_view pSkeletonData{};
    std::array<std::string, 10> AnimationNames{};  // the first one starts by itself
    float fDefaultMix = 0;                         // seconds from one animation into the next
    float fScale = 1;
    bool bPreload = false;
};

struct S_SPINE_LOADED_DATA {
    Skeleton skeleton;
    const S_SPINE_DATA_INFO* info;
};

// Loads all of them now, or only those with bPreload. Of two with the same name, the first counts.
void InitializeSpineData(bool all);
void InitializeSpineData(bool all, std::span<const S_SPINE_DATA_INFO> list);  // `list` must outlive its use
const S_SPINE_LOADED_DATA* GetSpineLoadedData(const std::string& name);       // ignores case
