#pragma once

#include <string>

// A skeletal animation that is ready to play
struct S_SPINE_LOADED_DATA;

// The registry of skeletal animations. The app has none yet, so every look-up finds nothing, and a screen that asks for
// one shows nothing in its place.
void InitializeSpineData(bool all);  // all: loads them now, else those that are marked for it
const S_SPINE_LOADED_DATA* GetSpineLoadedData(const std::string& name);  // upper and lower case alike
