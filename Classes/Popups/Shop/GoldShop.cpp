/*
 * Draws the gold shop: either a note for the desktop or three packages for sale, with extra notes
 * in Korean. The constructor chooses between them, and MakePackages() takes the set and its
 * contents from the server's layout number. Presses are not handled here; a package button's tag
 * is the first tag of its set plus the row, which tells the receiver what was chosen.
 */
#include "Popups/Shop/GoldShop.h"

#include "State/ConfigInfo.h"

namespace {

// The sets overlap: the first sells packages 1 to 3, the second 2 to 4. kNames starts at package
// 1, hence the `sold - 1` where it is read.
constexpr int kFirstSold[] = {1, 2};  // by set: the first of the three GOLD_PACKAGES that it sells
constexpr Txt kNames[] = {Txt::PackageSmall, Txt::PackageMedium, Txt::PackageLarge, Txt::PackageHuge};
constexpr const char* kRows[] = {"popup/shop/button_goldx6_1.webp", "popup/shop/button_goldx30_1.webp",
                                 "popup/shop/button_goldx50_1.webp"};

}  // namespace

CUI_ShopPopup::CUI_ShopPopup(Form form) {
    m_bBackKey = true;
    MakeFrame({.frame = 3, .title = Txt::GoldShopTitle});
    // The note takes the place of the whole shop, so no package button is made in this form.
    if (form == kDesktopNote) {
        Make_OtherObject_PC();
        return;
    }
    if (NationCode() == KOREAN) {
        Make_Sprite(m_pContentLayer, {.file = "game/single/text_box.webp", .y = 520, .z = 1, .fixed = {634, 95}});
        Make_TextTTF(m_pContentLayer, {.text = Txt::ShopParentsNote, .y = 520, .z = 2, .size = 20, .width = 600});
    }
    // A layout number above SHOP_LAYOUT_B leaves the shop without packages.
    if (Config().server.shop_layout <= SHOP_LAYOUT_B) MakePackages();
}

void CUI_ShopPopup::MakePackages() {
    const int layout = Config().server.shop_layout;
    const bool set_b = layout == SHOP_LAYOUT_B, korean = NationCode() == KOREAN;
    for (int row = 0; row < 3; ++row) {
        // `set_b` serves as the index 0 or 1. In the second set, row 2 is package 2 + 2 = 4, named
        // by kNames[3], PackageHuge.
        const int sold = kFirstSold[set_b] + row;
        const GOLD_GOODS& package = GOLD_PACKAGES[sold].In(layout);
        // Korean rows are closer together, at -235, -90 and 55, which leaves room for the extra
        // notes below. Elsewhere they are at -235, -60 and 115.
        const float y = -235 + row * (korean ? 145.0f : 175.0f);
        AddButton({.file = kRows[row], .y = y, .z = 4, .tag = (set_b ? kFirstOfSetB : kFirstOfSetA) + row});
        // The second set puts its number together from single signs, so a new amount needs no new
        // picture. The first set has one picture for the whole number, so a changed amount needs a
        // file with that number in its name.
        if (set_b)
            MakeGoldNum(package.gold, y);
        else
            Make_Sprite(
                m_pContentLayer,
                {.file = "popup/shop/goldx" + std::to_string(package.gold) + ".webp", .x = -146, .y = y, .z = 6});
        Make_Sprite(m_pContentLayer,
                    {.file = "popup/help/icon_calcpoint.webp", .x = -56, .y = y, .z = 6, .scale = 0.6f});
        Make_TextTTF(m_pContentLayer, {.text = "+" + std::to_string(package.counting_coins),
                                       .x = -32,
                                       .y = y,
                                       .z = 6,
                                       .outline = kRim,
                                       .outline_width = 1,
                                       .align = Align::Left});
        Make_TextTTF(m_pContentLayer, {.text = kNames[sold - 1],
                                       .x = 170,
                                       .y = y - 2,
                                       .z = 6,
                                       .size = 40,
                                       .bold = true,
                                       .outline = kRim,
                                       .outline_width = 1});
    }
    Make_TextTTF(m_pContentLayer, {.text = Txt::ShopDelivery, .y = korean ? 200.0f : 290.0f, .z = 2, .width = 600});
    if (korean) MakeKoreanNotes();
}

void CUI_ShopPopup::MakeGoldNum(int amount, float y) {
    // Numbers from 100 on are set closer, as they have one more digit. 30 puts x, 3 and 0 at -184,
    // -161 and -138; 100 puts its four signs at -184, -163, -142 and -121.
    const float step = amount < 100 ? 23 : 21;
    float x = -184;
    // The x in front goes through the same loop, so it needs a picture named like those of the
    // digits.
    for (const char sign : "x" + std::to_string(amount)) {
        Make_Sprite(m_pContentLayer,
                    {.file = std::string("popup/shop/goldnum_") + sign + ".webp", .x = x, .y = y, .z = 6});
        x += step;
    }
}

// The arrow points to the note below the frame.
void CUI_ShopPopup::MakeKoreanNotes() {
    Make_TextTTF(m_pContentLayer, {.text = Txt::ShopStoreAccount, .y = 284, .z = 2, .color = kMist});
    Make_TextTTF(m_pContentLayer, {.text = Txt::ShopNoRefund, .y = 330, .z = 2, .color = kMist});
    // Turned only if Make_Sprite() returned a sprite; on null the notes simply have no arrow.
    if (Sprite* arrow =
            Make_Sprite(m_pContentLayer, {.file = "popup/help/help_baduk_arrow.webp", .x = -270, .y = 405, .z = 2}))
        arrow->setRotation(90);
}

void CUI_ShopPopup::Make_OtherObject_PC() {
    // The second line has a text in Korean only. The lines have fixed heights, so the others do
    // not move up when it is empty.
    const TextSpec lines[] = {
        {.text = Txt::DesktopShopTitle, .y = -280, .z = 2, .size = 40, .width = 600},
        {.text = Txt::DesktopShopText1, .y = -90, .z = 2, .size = 36, .color = kYellow, .width = 600},
        {.text = NationCode() == KOREAN ? Txt::DesktopShopText2 : Txt::None, .y = 60, .z = 2, .size = 32, .width = 600},
        {.text = Txt::DesktopShopText3, .y = 300, .z = 2, .size = 28, .color = kBrass, .width = 500}};
    for (const TextSpec& line : lines) Make_TextTTF(m_pContentLayer, line);
}
