/*
 * Three popups about rewards and rank: a choice between two kinds of advert, a list of other
 * games, and an animation for a change of rank. Their buttons carry the tags of the Result enums,
 * and in the list the tag leads back to the entry.
 */
#include "Spare/Popups/Promotions.h"

#include "Spare/UI/SpineUI.h"
#include "State/ConfigInfo.h"

CUI_ADChoose::CUI_ADChoose() {
    MakeFrame({.frame = 2, .title = Txt::FreeCoinsTitle});
    AddButton({.file = "popup/advert_watch.webp", .text = Txt::GameAdvertWatchOffer, .y = -110, .z = 4, .tag = kWatch});
    AddButton(
        {.file = "popup/advert_install.webp", .text = Txt::GameAdvertInstallOffer, .y = 135, .z = 4, .tag = kInstall});
}

CUI_ADPopup::CUI_ADPopup(const std::vector<AppAdvert>& entries) {
    MakeFrame({.frame = 3, .title = Txt::GameAdvertsTitle});
    float y = -280;
    // The limit is on the entries looked at, hidden ones included. A skipped entry leaves no gap
    // but keeps its number: with the second of three hidden, the buttons have the tags 7 and 9 and
    // stand at y -280 and -145.
    for (int i = 0; i < std::min<int>(std::ssize(entries), kMostEntries); ++i) {
        if (entries[i].hidden || entries[i].name.empty()) continue;
        Make_ADGame(entries[i], kFirstEntry + i, y);
        y += 135;
    }
}

void CUI_ADPopup::Make_ADGame(const AppAdvert& entry, int tag, float y) {
    const std::string fetched = Files::Writable() + entry.picture;
    // The name is tested first, so a picture whose name is refused is never loaded. The icon takes
    // its place then, and also when loading fails.
    const bool has_picture = Files::IsPlainName(entry.picture) && TextureCache::get().reload(fetched);
    Make_Sprite(m_pContentLayer, {.file = "popup/ad_game_list.webp", .y = y, .z = 2});
    Make_Sprite(m_pContentLayer, {.file = has_picture ? fetched : "xml/icon.webp", .x = -220, .y = y, .z = 2});
    Make_TextTTF(m_pContentLayer, {.text = entry.name + Fill(Txt::GameAdvertReward, entry.reward, Text(Txt::GoldUnit)),
                                   .x = -35,
                                   .y = y,
                                   .z = 3,
                                   .size = 28,
                                   .width = 250,
                                   .valign = VAlign::Center,
                                   .height = 110});
    AddButton(
        {.file = "popup/ad_game_bt_1_1.webp", .text = Txt::GameAdvertInstall, .x = 190, .y = y, .z = 4, .tag = tag});
}

void CUI_SpinePopup::Make_RankUp() {
    // Reading the change also sets it to 0, so a second call starts no animation. 1 is a promotion
    // and 2 a demotion; with any other value only the button has something to show.
    const int change = std::exchange(Config().after_game.rank_change, 0);
    CSpineUI* animation = CSpineUI::create();
    add(animation, 2);
    if (change == 1 || change == 2)
        animation->Create(change == 1 ? "title_logo_up" : "title_logo_down", false, ToEngine(0, 0));
    AddButton({.file = "lobby/baduk_adcoin3.webp", .text = Txt::Ok, .y = 142, .z = 4, .tag = kGoOn});
}

void CUI_SpinePopup::OnPress(int tag) {
    closePopup();
    Report(tag);
}
