/*
 * Draws one player's panel at the top of a game screen and keeps its numbers up to date. Create()
 * must come first, as it stores the screen and the look that Show() needs. Show() builds the whole
 * panel anew from the user's record, and the setters then only change the labels it made. The
 * number of captures is kept apart from the labels, so it outlives a rebuilt panel.
 */
#include "UI/PlayerPanel.h"

#include <cstdio>

#include "Services/Texts.h"
#include "UI/Avatar.h"
#include "UI/Crest.h"

void CPlayerPanel::Create(Node* screen, const PanelSpec& spec) {
    m_Spec = spec;
    m_pScreen = screen;
    m_nCaptures = 0;
}

// Holders of a title and strong 9 dan players wear a badge.
static Sprite* Make_Badge(Node* panel, const USER_RECORD& user, bool offline, SpriteSpec place) {
    // Lower ranks get no badge, and Show() then writes the rank as text.
    if (user.rank != RANK_NINE_DAN) return nullptr;
    // An offline panel goes straight to the star, as does a player for whom no crest was made.
    if (!offline)
        if (Sprite* crest = Make_Crest(panel, user.fame_title, CrestSize::Small, place)) return crest;
    return Make_Star(panel, user.stars_9dan, place);
}

void CPlayerPanel::Show(const USER_RECORD& user, const PLAYER_STATE* state) {
    if (m_pPanel) m_pPanel->removeFromParent();
    m_pPanel = Node::create();
    m_pScreen->add(m_pPanel, 6, m_Spec.tag ? m_Spec.tag : Node::kNoTag);

    // Mirrors the places: an x of 282 becomes -282 for black on the left.
    const float side = m_Spec.right ? 1 : -1;
    const Rgb color = m_Spec.right ? kBlack : kWhite;
    const bool offline = m_Spec.offline;
    const std::string name = m_Spec.computer ? Text(Txt::Computer) : GetUtf8_MaxString(Str(user.nickname), 8, true);

    const Sprite* icon = Make_Badge(m_pPanel, user, offline, {.x = side * (offline ? 300.0f : 282.0f), .y = 275});
    // Online a badge takes the place of the rank, at 282 from the middle. Offline both are shown,
    // the badge at 300 and the rank at 262. Without a badge the rank moves to 282.
    if (!icon || offline)
        Make_TextTTF(m_pPanel, {.text = RankText(user.rank),
                                .x = side * (icon ? 262.0f : 282.0f),
                                .y = 280,
                                .size = 20,
                                .color = color,
                                .width = 80});
    Make_TextTTF(m_pPanel, {.text = name,
                            .x = side * 158,
                            .y = 280,
                            .size = 20,
                            .color = color,
                            .align = m_Spec.right ? Align::Right : Align::Left,
                            .width = 154,
                            .valign = VAlign::Center,
                            .height = 30});
    captures = Make_TextTTF(m_pPanel, {.text = std::to_string(m_nCaptures),
                                       .x = side * 104,
                                       .y = 368,
                                       .color = {255, 255, 0},
                                       .outline = {0, 0, 0},
                                       .outline_width = 2});
    // An offline panel has no clock labels, which is why SetClock() and SetAway() test theirs for
    // null.
    if (offline) return;

    const int small = NationCode() == KOREAN ? 24 : 16;
    // Not mirrored: on both sides the seconds stand left of the periods, at 155 and 215 on the
    // right and at -207.5 and -147.5 on the left.
    const float shift = m_Spec.right ? 185 : -177.5f;
    period_seconds = Make_TextTTF(m_pPanel, {.x = shift - 30, .y = 320, .size = small, .color = color});
    periods = Make_TextTTF(m_pPanel, {.x = shift + 30, .y = 320, .size = small, .color = color});
    Make_Sprite(m_pPanel,
                {.file = m_Spec.right ? "game/clock_white.webp" : "game/clock_black.webp", .x = side * 185, .y = 360});
    clock = Make_TextTTF(m_pPanel, {.x = side * 185, .y = 360, .size = 32, .color = color});
    // Without a state these labels stay empty until someone fills them. SetClock() doesn't write
    // period_seconds.
    if (state) {
        period_seconds->setString(std::to_string(state->period_seconds) + Text(Txt::Seconds));
        SetClock(state->seconds, state->periods);
        SetAway(state->connection == CONNECTION_LOST);
    }
    Layer* avatar = Make_Avatar({.user = &user, .background = m_Spec.right ? 1 : 0});
    avatar->setPos(side * 290, -350);
    m_pPanel->add(avatar);
}

// A higher number lands like a stone on the board.
void CPlayerPanel::SetCaptures(int stones) {
    if (captures) captures->setString(std::to_string(stones));
    // Compares with the old number, so it has to run before that is replaced. An equal or lower
    // number changes the text without the effect.
    if (captures && stones > m_nCaptures) Action_Inout(captures, 1.5f, 1, 0.6f);
    // Stored even without a label, so that a later Show() starts with it.
    m_nCaptures = stones;
}

// 125 seconds are shown as "02:05".
void CPlayerPanel::SetClock(int seconds, int left) {
    char time[16];
    std::snprintf(time, sizeof time, "%02d:%02d", seconds / 60, seconds % 60);
    if (clock) clock->setString(time);
    if (periods) periods->setString(std::to_string(left) + Text(Txt::Times));
}

// The red differs by side, and false gives back the text colour that Show() used.
void CPlayerPanel::SetAway(bool away) {
    if (clock)
        clock->setTextColor(away ? (m_Spec.right ? Rgb{215, 0, 0} : Rgb{255, 0, 0}) : m_Spec.right ? kBlack : kWhite);
}

// `side` is an index into both arrays, so it must be 0 or 1. The mark lies above the frame, and
// the caller finds it by `turn_tag` to show it.
void Make_PanelFrame(Node* screen, int side, int turn_tag) {
    static constexpr const char* kFrames[] = {"game/user_black_1.webp", "game/user_white_1.webp"};
    static constexpr const char* kMarks[] = {"game/myturn_left.webp", "game/myturn_right.webp"};
    const float x = side ? 190 : -190;
    Make_Sprite(screen, {.file = kFrames[side], .x = x, .y = kPanelY, .z = 5});
    Make_Sprite(screen, {.file = kMarks[side], .x = x, .y = kPanelY, .z = 6, .tag = turn_tag, .visible = false});
}
