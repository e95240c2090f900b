#pragma once

#include <functional>
#include <string>

#include "Engine/Layer.h"

// Puts one thing on an empty screen and looks at it after `seconds`.
void Show(const std::string& name, const std::function<void(Layer*)>& make, float seconds = 0.5f);

// Opens a whole screen and looks at it after `seconds`.
void ShowScene(const std::string& name, const std::function<Scene*()>& make, float seconds = 0.5f);

const char* LongName();  // as wide as a nickname can be

// The families of the gallery, in the language in use
void ShowDialogs();
void ShowPopups();
void ShowProfilePopups();
void ShowShopPopups();
void ShowLobbyLists();
void ShowParts();
void ShowSetup();
void ShowSettings();
void ShowRewards();
void ShowStock();
void ShowScreens();
