/*
 * Draws two popups about fame titles from the records that their callers pass in.
 * CUI_TitleMatchPopup announces a match, leaving out a holder or challenger whose name is empty,
 * then closes and reports the pressed tag. CUI_vsRequestPopup draws a row for each place in the
 * queue and looks for the user's own nickname on the way. That result, the title's holder and the
 * user's coins decide what its main button offers and in which state it appears.
 */
#include "Popups/Friends/TitleMatch.h"

#include "State/ConfigInfo.h"
#include "UI/Crest.h"

// ---- the announcement ----

static void Make_Player(Node* content, const std::string& name, int games, int wins, float y) {
    // There is one step down and no second measuring: a name 331 wide at size 36 is drawn at 26,
    // and so is a much longer one.
    const int size = Label::measure(name, 36) > 330 ? 26 : 36;
    Make_TextTTF(content, {.text = name, .x = 95, .y = y, .z = 2, .size = size, .color = kBrass});
    Make_TextTTF(content,
                 {.text = std::to_string(games) + Text(Txt::GamesUnit) + " " + std::to_string(wins) + Text(Txt::Won),
                  .x = 95,
                  .y = y + 48,
                  .z = 2});
}

CUI_TitleMatchPopup* CUI_TitleMatchPopup::create(const TITLE_MATCH_INFO& match) {
    auto* popup = Autoreleased(new CUI_TitleMatchPopup);
    popup->m_bBackKey = popup->m_bUnasked = true;
    Node* content = popup->m_pContentLayer;
    popup->MakeFrame({.picture = "game/titlematch/popup_titlematch_bg.webp", .with_close = false});
    const std::string country = ByNation("korea", "china", "japan", "korea");
    Make_Sprite(content, {.file = "game/titlematch/titlematch_light_" + country + ".webp", .z = 1});
    // The title number is shifted by one to get the crest, so title 0 shows crest 1.
    // Make_Standing() passes fame_title without this shift.
    Make_Crest(content, match.title + 1, CrestSize::Big, {.y = -224, .z = 2});
    Make_TextTTF(
        content,
        {.text = Counted(match.defences, Txt::DefencesUnit), .y = -160, .z = 2, .color = kBrass, .outline_width = 2});
    if (const std::string holder = Str(match.name_1); !holder.empty()) {
        Make_Crest(content, match.title + 1, CrestSize::Middle, {.x = -165, .y = -55, .z = 2});
        Make_Player(content, holder, match.games_1, match.wins_1, -80);
    }
    if (const std::string challenger = Str(match.name_2); !challenger.empty()) {
        Make_TextTTF(content, {.text = Txt::Challenger, .x = -165, .y = 110, .z = 2, .size = 28, .color = kBrass});
        Make_Player(content, challenger, match.games_2, match.wins_2, 90);
    }
    popup->AddButton({.file = "game/titlematch/popup_titlematch_joinroom_1.webp",
                      .text = Txt::WatchTitleMatch,
                      .y = 247,
                      .z = 2,
                      .tag = kWatch});
    popup->AddButton({.file = "game/titlematch/popup_titlematch_close_1.webp",
                      .text = Txt::Close,
                      .y = 370,
                      .z = 2,
                      .tag = popup->m_nCloseTag});
    return popup;
}

void CUI_TitleMatchPopup::OnPress(int tag) {
    closePopup();
    Report(tag);
}

// ---- the queue ----

// The player's title, or the stars of a 9 dan, or the rank
static void Make_Standing(Node* content, const TITLE_RESERVE& user, float y) {
    const SpriteSpec place{.x = 235, .y = y, .z = 3};
    // Each attempt returns true when it has drawn something, so the first that succeeds takes the
    // spot and the rank is left for users with neither.
    if (Make_Crest(content, user.fame_title, CrestSize::Small, place)) return;
    if (user.rank == RANK_NINE_DAN && Make_Star(content, user.stars_9dan, place)) return;
    Make_TextTTF(content, {.text = RankText(user.rank), .x = place.x, .y = y, .z = 3, .size = 28});
}

static void Make_Place(Node* content, int place, const TITLE_RESERVE& user) {
    // Place 0 lies at -145 and place 4 at 255. A sixth row would come to 355, on top of the
    // buttons at 370.
    const float y = -145 + 100.0f * static_cast<float>(place);
    const std::string name = Str(user.nickname);
    Make_Sprite(content, {.file = "popup/reserve_list_bar.webp", .y = y, .z = 1});
    Make_TextTTF(content, {.text = std::to_string(place + 1), .x = -252, .y = y, .z = 2, .size = 28});
    Make_TextTTF(content, {.text = name.empty() ? Text(Txt::FreePlace) : name,
                           .x = -5,
                           .y = y,
                           .z = 2,
                           .size = 28,
                           .color = name.empty() ? kMist : kYellow,
                           .align = Align::Left,
                           .width = 370});
    if (!name.empty()) Make_Standing(content, user, y);
}

CUI_vsRequestPopup* CUI_vsRequestPopup::create(int title, std::span<const TITLE_RESERVE> places) {
    auto* popup = Autoreleased(new CUI_vsRequestPopup);
    popup->m_bBackKey = true;
    Node* content = popup->m_pContentLayer;
    popup->MakeFrame({.frame = 3, .title = Txt::ChallengeQueueTitle});
    Make_TextTTF(content, {.text = Txt::ReserveExplanation, .y = -280, .z = 2, .color = kYellow, .width = 608});

    const std::string own = Str(Config().own.nickname);
    bool queued = false;
    // Free places are counted and drawn too, so the number on a row is its position in the queue.
    for (int place = 0; const TITLE_RESERVE& user : places) {
        Make_Place(content, place++, user);
        queued |= Str(user.nickname) == own;
    }
    const std::vector<S_TITLENAME_INFO> titles = Rankers().fame_titles.Get();
    // The size test must stay in front, because it keeps a title number beyond the end of the list
    // from being used as an index. A negative title is not caught here.
    const bool holder = title < std::ssize(titles) && Str(titles[title].name) == own;
    // The first matching case sets the state. A queued user can withdraw whatever the coins say;
    // otherwise the title's holder gets the button Off, and a user for whom CheckGameCoin() fails
    // gets it Asleep.
    popup->AddButton({.file = "popup/reserve_bt_1.webp",
                      .text = queued ? Txt::CancelReservation : Txt::Reserve,
                      .x = -130,
                      .y = 370,
                      .z = 2,
                      .tag = queued ? kWithdraw : kReserve,
                      .state = queued                     ? ButtonState::On
                               : holder                   ? ButtonState::Off
                               : Config().CheckGameCoin() ? ButtonState::On
                                                          : ButtonState::Asleep});
    popup->AddButton(
        {.file = "popup/reserve_bt_3.webp", .text = Txt::Close, .x = 130, .y = 370, .z = 2, .tag = popup->m_nCloseTag});
    return popup;
}
