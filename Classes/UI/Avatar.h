#pragma once

#include "Engine/Layer.h"
#include "State/Records.h"

// While the person is shown, USER_RECORD.animal_avatar still keeps the animal, with this number added to it.
inline constexpr int kBehindPerson = 100;
constexpr bool ShowsAnimal(int animal_avatar) { return animal_avatar >= 1 && animal_avatar <= kBehindPerson; }

struct AvatarSpec {
    const USER_RECORD* user = nullptr;  // picks animal or person by itself
    S_AVATAR_INFO avatar{};
    int animal = 0;       // 1..100: this animal
    int background = -1;  // number of the picture behind it
    int up_to = 0;        // 1..8: the person as far as this step of the avatar editor, 0: all of it
};

// A user's picture: an animal, or a face made of parts. The caller adds the layer to a parent. The picture is in the
// middle of the layer, so the layer's position is an offset from the window's centre.
Layer* Make_Avatar(const AvatarSpec&);
void Put_Avatar(Node* parent, const AvatarSpec&, float x, float y, float scale = 1);  // at a place in layout units

std::string FlagPicture(int flag);  // of a nation, 0 to LAST_FLAG
