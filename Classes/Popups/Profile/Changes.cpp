/*
 * Builds the popups in which the user picks a new rank, nickname or flag. The rank and flag popups
 * hold the choice as a number that the arrows move, and redraw it after each step. A press on the
 * change button ends in Report(), and the choice is then read through a getter; the user's record
 * is not written here.
 */
#include "Popups/Profile/Changes.h"

#include <algorithm>

#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Avatar.h"
#include "UI/Messages.h"

// Must differ from the button tags in the rank and flag popups, or removeChild() would take a
// button away.
static constexpr int kValue = 4;  // tag of the value between two arrows

static ButtonSpec Arrow(int side, float y, int tag) {
    return {.file = side < 0 ? "title/class_down1.webp" : "title/class_up1.webp",
            .x = side * 170.0f,
            .y = y,
            .z = 4,
            .tag = tag};
}
static ButtonSpec ChangeButton(float x, int tag) {
    return {.look = kMain, .text = Txt::Change, .x = x, .y = 190, .z = 4, .tag = tag};
}
static ButtonSpec CancelButton(int tag) {
    return {.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 190, .z = 4, .tag = tag};
}

// ---- CUI_RankChangePopup ----

CUI_RankChangePopup::CUI_RankChangePopup() : m_nOwn(Rank_Strength(Config().own.rank)), m_nChosen(m_nOwn) {
    MakeFrame({.title = Txt::RankChangeTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/change_bg.webp", .y = -40, .z = 1});
    AddButton(Arrow(-1, -40, kWeaker));
    AddButton(Arrow(1, -40, kStronger));
    AddButton(ChangeButton(-150, kChange));
    AddButton(CancelButton(kClose));
    UpdateRank();
}

// The old text goes first because the new one gets the same tag. The change button must already
// exist, so the constructor calls this last.
void CUI_RankChangePopup::UpdateRank() {
    m_pContentLayer->removeChild(kValue);
    Make_TextTTF(m_pContentLayer,
                 {.text = RankText(Rank_ByStrength(m_nChosen)), .y = -40, .z = 3, .tag = kValue, .size = 32});
    Set_ButtonState(m_pContentLayer, kChange, m_nChosen == m_nOwn ? ButtonState::Off : ButtonState::On);
}

// The strongest rank that can be bought: at least three ranks below the reference rank
static int StrongestForSale() {
    return std::min(Rank_Strength(Config().limits.reference_rank) - 3, Rank_Strength(HIGHEST_RANK_SOLD));
}

static int WeakestForSale() {
    const CConfigInfo& config = Config();
    // While a rank test is due, the floor comes from the server settings instead of the limits; a
    // zero from GetSafeRankIndex() lowers it to strength 0.
    const int rank = config.own.rank_test_due == 1 ? config.server.lowest_rank : config.limits.lowest_rank;
    return GetSafeRankIndex(rank) ? Rank_Strength(rank) : 0;
}

void CUI_RankChangePopup::OnPress(int tag) {
    if (tag == kChange) return Report(tag);
    My_PlaySound(kClick);
    const int step = std::clamp(m_nStep + (tag == kStronger ? 1 : -1), -RANK_STEPS, RANK_STEPS);
    const int wanted = m_nOwn + step;
    // The user's own rank stays within reach even if it is too strong to be sold: with an own
    // strength of 10 and 7 for sale, two steps down to 8 can still be taken back.
    m_nChosen =
        tag == kStronger ? std::min(wanted, std::max(m_nOwn, StrongestForSale())) : std::max(wanted, WeakestForSale());
    // A step cut off by a limit is not counted. With an own strength of 10 and a limit of 12, a
    // third press up leaves 12 and step 2, so the next press down gives 11 at once.
    if (m_nChosen == wanted) m_nStep = step;
    UpdateRank();
}

// ---- CUI_NickChangePopup ----

CUI_NickChangePopup::CUI_NickChangePopup() {
    constexpr int kAnswer = 6;
    m_nEnterTag = kChange;
    MakeFrame({.title = Txt::NicknameChangeTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    m_Name.Create(m_pContentLayer, m_Fields,
                  {.field_tag = kField,
                   .button_tag = kCheck,
                   .answer_tag = kAnswer,
                   .on_bad_name = [this](const std::string& text) { Alarm_msgByText(this, text, 2); }});
    Make_TextTTF(m_pContentLayer, {.text = Txt::NicknameChangeRule, .y = -30, .z = 3, .color = kYellow, .width = 600});
    AddButton(ChangeButton(-150, kChange));
    AddButton(CancelButton(kClose));
}

void CUI_NickChangePopup::OnPress(int tag) {
    // Without a name to report yet, the report is handed to WhenFree(); if that returns false, the
    // user is told what stands in the way.
    if (!Name().empty()) return Report(tag);
    My_PlaySound(kClick);
    if (m_Name.WhenFree([this, tag] { Report(tag); })) return;
    Alarm_msg(this, m_Name.Hindrance(), 2);
}

// ---- CUI_Change_Flag ----

CUI_Change_Flag::CUI_Change_Flag(int flag) : m_nFlag(flag >= 0 && flag <= LAST_FLAG ? flag : 0) {
    MakeFrame({.title = Txt::FlagTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    AddButton(Arrow(-1, -70, kLeft));
    AddButton(Arrow(1, -70, kRight));
    AddButton(ChangeButton(0, kChange));
    ShowFlag();
}

void CUI_Change_Flag::ShowFlag() {
    m_pContentLayer->removeChild(kValue);
    Make_Sprite(m_pContentLayer, {.file = FlagPicture(m_nFlag), .y = -70, .z = 2, .tag = kValue, .scale = 2});
}

void CUI_Change_Flag::OnPress(int tag) {
    if (tag == kChange) return Report(tag);
    My_PlaySound(kClick);
    // The arrows stop at flag 0 and at LAST_FLAG and do not wrap round.
    m_nFlag = std::clamp(m_nFlag + (tag == kRight ? 1 : -1), 0, LAST_FLAG);
    ShowFlag();
}
