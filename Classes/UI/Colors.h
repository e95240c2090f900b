#pragma once

#include "Engine/Base.h"

// Text colours that read well on the app's pictures
inline constexpr Rgb kWhite{255, 255, 255};
inline constexpr Rgb kBlack{0, 0, 0};
inline constexpr Rgb kGold{255, 199, 23};
inline constexpr Rgb kYellow{255, 255, 20};
inline constexpr Rgb kRed{255, 20, 20};
