/*
 * Shows that a player is away from the game: the name, four possible reasons with the current one
 * lit, two times and a button to resign. Make() draws all of it once from the message. After that
 * SetTimes() rewrites just the two time labels, so new times need no rebuilding.
 */
#include "Popups/Game/Disconnect.h"

#include "Services/Texts.h"

static constexpr Rgb kGrey{138, 138, 138};

CUI_Disconnect* CUI_Disconnect::create(const CONNECTION_CHANGE& lost) {
    auto* popup = Autoreleased(new CUI_Disconnect);
    popup->Make(lost);
    return popup;
}

void CUI_Disconnect::Make(const CONNECTION_CHANGE& lost) {
    static constexpr struct {
        int stage;
        const char* picture;
        Txt caption;
    } kReasons[] = {{AWAY_CALL, "common/manner/discon_icon_1.webp", Txt::AwayCall},
                    {AWAY_NETWORK, "common/manner/discon_icon_2.webp", Txt::AwayNoNetwork},
                    {AWAY_APP, "common/manner/discon_icon_3.webp", Txt::AwayOtherApp},
                    {AWAY_LEFT, "common/manner/discon_icon_4.webp", Txt::AwayLeftGame}};

    m_nCloseTag = 0;  // only its owner closes it
    Make_Sprite(m_pContentLayer, {.file = "popup/baduk_game_under_ui_bg.webp", .y = 435});
    Make_TextTTF(m_pContentLayer,
                 {.text = Str(lost.nickname), .y = 272, .z = 3, .size = 32, .width = 600, .height = 40});
    // Four columns 120 apart, centred on the popup: -180, -60, 60 and 180. A fifth reason would
    // need a new start or step.
    float x = -180;
    for (const auto& reason : kReasons) {
        // A stage that is not in the table leaves all four pictures dim and without a tick.
        const bool lit = reason.stage == lost.stage;
        Make_Sprite(m_pContentLayer, {.file = reason.picture, .x = x, .y = 355, .z = 2, .opacity = lit ? 255 : 100});
        Make_TextTTF(m_pContentLayer, {.text = reason.caption,
                                       .x = x,
                                       .y = 385,
                                       .z = 3,
                                       .size = NationCode() == ENGLISH ? 20 : 24,
                                       .color = lit ? kWhite : kGrey});
        if (lit) Make_Sprite(m_pContentLayer, {.file = "popup/check_icon.webp", .x = x + 22.5f, .y = 345, .z = 3});
        x += 120;
    }
    if (lost.stage == AWAY_LEFT)
        Make_TextTTF(m_pContentLayer, {.text = Txt::AwayOnPurpose, .y = 440, .z = 3, .color = kRed, .width = 680});
    m_pWait = Make_TextTTF(m_pContentLayer, {.x = -170, .y = 490, .z = 2, .size = 22, .width = 320});
    m_pExtra = Make_TextTTF(m_pContentLayer, {.x = 170, .y = 490, .z = 2, .size = 22, .width = 320});
    // Both labels are created without text and get it here, so this call has to follow their
    // creation.
    SetTimes(lost.wait_seconds, lost.extra_seconds);
    AddButton({.file = "popup/giveup_bt_1.webp",
               .text = Txt::AwayResign,
               .y = 575,
               .z = 4,
               .tag = kGiveUp,
               .size = 28,
               .color = kBlack});
}

// Uses the labels without a check, so Make() must have run first, as create() ensures.
void CUI_Disconnect::SetTimes(int wait_seconds, int extra_seconds) {
    m_pWait->setString(Text(Txt::AwayWaitingTime) + ": " + std::to_string(wait_seconds) + Text(Txt::Seconds));
    m_pExtra->setString(Text(Txt::AwayExtraTime) + ": " + std::to_string(extra_seconds) + Text(Txt::Seconds));
}
