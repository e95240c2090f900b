/*
 * Builds a user's picture as a new layer on each call, either from one animal picture or from face
 * parts stacked by z. Make_Avatar makes the choice through ShowsAnimal, taking number and face
 * from the user record when the spec has one and from the spec's own fields otherwise. Put_Avatar
 * adds placing and scaling to that, while FlagPicture only forms a file name.
 */
#include "UI/Avatar.h"

#include <array>
#include <cstdio>
#include <cstdlib>

#include "UI/NodeFactory.h"

// Indexed by hair_color, so a changed order would recolour existing faces.
static const std::array<Rgb, 8> kHairColors = {{{0, 0, 0},
                                                {66, 27, 0},
                                                {187, 37, 30},
                                                {247, 194, 31},
                                                {14, 61, 44},
                                                {50, 30, 80},
                                                {174, 174, 174},
                                                {228, 144, 28}}};

static void Background(Layer* layer, int number) {
    if (number >= 0) Make_Sprite(layer, {.file = "common/avatar/avatar_bg_" + std::to_string(number) + ".webp"});
}

static void MakeAnimal(Layer* layer, int number, int background) {
    // Without a number the animal stands at full size on the plain picture, and Background() then
    // adds nothing. With a number it shrinks to 0.7 on that background.
    if (background < 0) Make_Sprite(layer, {.file = "common/avatar/avatar_bg.webp"});
    Background(layer, background);
    Make_Sprite(layer, {.file = "common/avatar/avatar_" + std::to_string(number) + ".webp",
                        .z = 1,
                        .tag = 1,
                        .scale = background < 0 ? 1 : 0.7f});
}

static void MakePerson(Layer* layer, const S_AVATAR_INFO& a, int background, int up_to) {
    Background(layer, background);
    // A face that is not whole gets the placeholder, and the return comes before its hair colour
    // is used as an index.
    if (!IsWhole(a)) {
        Make_Sprite(layer, {.file = "common/avatar/none_avatar.webp", .z = 1, .tag = 1});
        return;
    }
    // The skin number also carries the gender: 13 is male with picture 03, 23 is female with
    // picture 03.
    const bool male = a.skin < 20;
    const Rgb hair = kHairColors[static_cast<std::size_t>(a.hair_color)];
    // In the order of the editor's steps; the user cannot choose clothes
    struct FacePart {
        // The step is both compared with the limit and used as the sprite's tag. Drawing order is
        // separate: the mouth is step 5 but lies at z 2, below the eyes at z 6.
        int step;
        const char* name;
        int index, z;
        bool shown, colored;
    };
    // A mark or accessory of 0 has no picture, and male marks from 2 up take the hair colour. With
    // a background the clothes are drawn at random from 1 to 12, so two calls for one user can
    // differ.
    const FacePart parts[] = {{1, "skin", a.skin % 10, 1, true, false},
                              {2, "head", a.hair, 5, true, true},
                              {4, "eye", a.eyes, 6, true, false},
                              {5, "mouth", a.mouth, 2, true, false},
                              {6, "face", a.mark, 7, a.mark > 0, male && a.mark > 1},
                              {7, "old", a.age_lines, 3, true, false},
                              {8, "acc", a.accessory, 8, a.accessory > 0, false},
                              {9, "cloth", background < 0 ? 1 : std::rand() % 12 + 1, 8, true, false}};
    // Step 3 has no part of its own and shows the same as step 2. A value outside 1 to 8 gives 9,
    // which includes the clothes.
    const int last = up_to == 3 ? 2 : up_to >= 1 && up_to <= 8 ? up_to : 9;
    for (const FacePart& part : parts) {
        if (part.step > last || !part.shown) continue;
        char file[80];
        const char* gender = male ? "male" : "female";
        std::snprintf(file, sizeof file, "common/avatar/%s/%s_%s_%02d.webp", gender, gender, part.name, part.index);
        Sprite* sprite = Make_Sprite(layer, {.file = file, .z = part.z, .tag = part.step});
        if (sprite && part.colored) sprite->setColor(hair);
    }
}

Layer* Make_Avatar(const AvatarSpec& spec) {
    Layer* layer = Layer::create();
    layer->setPassOpacity(true);
    // 7 shows animal 7, while 107 is above kBehindPerson and shows the person.
    const int animal = spec.user ? spec.user->animal_avatar : spec.animal;
    if (ShowsAnimal(animal))
        MakeAnimal(layer, animal, spec.background);
    else
        MakePerson(layer, spec.user ? spec.user->avatar : spec.avatar, spec.background, spec.up_to);
    return layer;
}

void Put_Avatar(Node* parent, const AvatarSpec& spec, float x, float y, float scale) {
    Layer* avatar = Make_Avatar(spec);
    // Layout units grow downwards and the node's own position upwards, hence the changed sign.
    avatar->setPos(x, -y);
    avatar->setScale(scale);
    parent->add(avatar, 4);
}

std::string FlagPicture(int flag) {
    constexpr int kOtherNations = 3;
    char file[40];
    // Flag 0 gives flag_000.webp; numbers above LAST_FLAG share flag_003.webp.
    std::snprintf(file, sizeof file, "common/nation/flag_%03d.webp", flag > LAST_FLAG ? kOtherNations : flag);
    return file;
}
