#pragma once

#include "Engine/Base.h"

// Text colours that read well on the app's pictures
inline constexpr Rgb kWhite{255, 255, 255};  // on screens, panels, rows, popups and most buttons
inline constexpr Rgb kBrass{255, 204, 0};    // names and numbers that matter, on the same grounds as kWhite
inline constexpr Rgb kMist{157, 176, 188};   // quiet text, on the same grounds
inline constexpr Rgb kBlack{0, 0, 0};        // on wood, shell and gold: titles of popups, the white player's panel
inline constexpr Rgb kGold{255, 199, 23};
inline constexpr Rgb kYellow{255, 255, 20};  // what a popup asks or points out
inline constexpr Rgb kRed{255, 110, 100};
inline constexpr Rgba kRim{18, 24, 30, 150};  // thin line around a caption, on buttons of any colour

// Text on a lobby tab that is not open, one for each colour of the tabs
inline constexpr Rgb kClayInk{220, 184, 181}, kRiverInk{174, 197, 213}, kPlumInk{204, 186, 214},
    kMossInk{176, 202, 182}, kOchreInk{212, 192, 163};
