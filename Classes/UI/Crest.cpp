/*
 * Picks the picture file for a title or a star from its number and leaves position and other looks
 * to the caller's `place`.
 */
#include "UI/Crest.h"

Sprite* Make_Crest(Node* parent, int title, CrestSize size, SpriteSpec place) {
    if (title < 1 || title > 10) return nullptr;
    // Indexed by CrestSize, so the rows must keep the order of that enum.
    static constexpr struct {
        const char* file;
        float english_scale;  // English has one picture for all sizes
    } kSizes[] = {{"small_icon1_", 0.3f}, {"icon1_", 0.4f}, {"big_icon", 1}};
    const auto& [file, english_scale] = kSizes[static_cast<int>(size)];
    const std::string number = std::to_string(title);
    const bool english = NationCode() == ENGLISH;
    // Title 3 in the middle size gives "title_name_icon1_3.webp", in English
    // "title_name_icon_en_3_2.webp".
    place.file = "game/fame/title_name_" + (english ? "icon_en_" + number + "_2" : file + number) + ".webp";
    if (english) place.scale *= english_scale;
    return Make_Sprite(parent, place);
}

Sprite* Make_Star(Node* parent, int stars, SpriteSpec place) {
    if (stars < 1 || stars > 5) return nullptr;
    place.file = "game/game_star_icon_" + std::to_string(stars) + ".webp";
    return Make_Sprite(parent, place);
}
