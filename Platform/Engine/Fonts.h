#pragma once
// The system's faces, found by a search in the usual font folders: Noto Sans CJK, which has the characters of all four
// languages, and a face for each language's forms of them. Without it, the best font there is.

#include <SDL_ttf.h>

#include <cstdint>

#include "Label.h"

namespace Fonts {

// Null if the machine has no font at all. The font has this size and outline only until the next call.
TTF_Font* Get(Label::Face face, bool bold, float pixels, int outline);
float Advance(Label::Face face, bool bold, uint32_t character);  // width of a character of size 1
bool Has(uint32_t character);                                    // whether the font has this character

}  // namespace Fonts
