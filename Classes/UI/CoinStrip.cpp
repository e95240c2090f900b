/*
 * Draws one or two purses on a screen and lets won or spent coins fly to or from them, one at a
 * time. Create() builds the nodes under four successive tags and ends with Refresh(), which reads
 * the user's record. Fly() stores a signed rest in m_nLeft and FlyNext() works it off: when a coin
 * lands, its callback moves one from m_nLeft to m_nShown and calls FlyNext() again until the rest
 * is 0. Create() has to come first, since no coin flies without a screen.
 */
#include "UI/CoinStrip.h"

#include <algorithm>

#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"

void CCoinStrip::Remove() {
    // The old screen and tag are needed here, so the members are reset last. Before the first
    // Create() there is no screen and nothing to take away.
    if (m_pScreen) Remove_Tags(m_pScreen, m_Spec.tag, m_Spec.tag + 3);
    // These two nodes are made without one of the four tags, so they are removed through their
    // pointers.
    for (Node* node : {m_pFlying.get(), m_pFreeGames.get()})
        if (node) node->removeFromParent();
    *this = {};
}

void CCoinStrip::Create(Node* screen, const CoinSpec& spec) {
    // Must come before m_Spec is overwritten, because the old nodes are found by the old tag. It
    // also drops coins that were still to fly.
    Remove();
    m_Spec = spec;
    m_pScreen = screen;

    const bool lobby = spec.form == CoinForm::Lobby, small = spec.form == CoinForm::Banner;
    const auto number = [&](int index, float x, float y, int size, Rgb color) {
        // Numbers take the odd places after the first tag: index 0 gets tag + 1 and index 1 gets
        // tag + 3. The buttons or pictures take tag and tag + 2.
        m_pNumber[index] = Make_TextTTF(screen, {.x = x,
                                                 .y = y,
                                                 .z = 4,
                                                 .tag = spec.tag + 1 + 2 * index,
                                                 .size = size,
                                                 .color = color,
                                                 .width = small ? 76.0f : 120.0f});
    };
    const auto button = [](std::function<void()> call) {
        // The callback is moved into the click handler, which thus doesn't depend on the caller's
        // spec living on. An empty callback still gives the click sound.
        return [call = std::move(call)](int) {
            My_PlaySound(kClick);
            if (call) call();
        };
    };
    if (small) {
        Make_Sprite(
            screen,
            {.file = "lobby/banner_coin_bt_1.jpg", .x = -270, .y = 479, .z = 3, .tag = spec.tag, .scale = 0.7f});
        Make_Sprite(
            screen,
            {.file = "lobby/banner_calccoin_bt_1.jpg", .x = 270, .y = 479, .z = 3, .tag = spec.tag + 2, .scale = 0.7f});
        number(0, -249, 480, 16, kWhite);
        number(1, 291, 480, 16, kWhite);
    } else {
        Make_Button(screen, {.file = "lobby/coin_bt_1.webp",
                             .text = Txt::Coins,
                             .on_click = button(spec.on_coin),
                             .x = -295,
                             .y = 550,
                             .z = 3,
                             .tag = spec.tag,
                             .size = 18,
                             .outline_width = 1,
                             .dy = 14});
        number(0, -295, 591, 21, kWhite);
        if (lobby) {
            Make_Button(screen, {.file = "lobby/gold_bt_1.webp",
                                 .text = Txt::Gold,
                                 .on_click = button(spec.on_gold),
                                 .x = 295,
                                 .y = 550,
                                 .z = 3,
                                 .tag = spec.tag + 2,
                                 .size = 18,
                                 .color = kGold,
                                 .outline_width = 1,
                                 .dy = 14});
            number(1, 295, 591, 21, kGold);
        } else if (spec.form == CoinForm::Game) {
            // CoinForm::Joseki matches neither branch, so its second number stays null and Write()
            // passes over it.
            Sprite* tile = Make_Sprite(
                screen, {.file = "lobby/calccoin_bt_1.webp", .x = 295, .y = 550, .z = 3, .tag = spec.tag + 2});
            Make_TextTTF(tile, {.text = Txt::CountingCoinsTile,
                                .x = 50,
                                .y = 46,
                                .z = 1,
                                .size = 18,
                                .width = 82,
                                .valign = VAlign::Center,
                                .height = 28,
                                .origin = Origin::Parent});
            number(1, 295, 591, 21, kWhite);
        }
    }
    // The labels were made without text and get their first numbers here.
    Refresh();
}

int CCoinStrip::Owned(bool counting) const {
    const USER_RECORD& own = Config().own;
    if (!counting) return std::max(own.coins, 0);
    // The second purse means gold in the lobby and counting coins in the other forms, so
    // m_nShown[1] depends on the form too.
    return m_Spec.form == CoinForm::Lobby ? own.gold : own.counting_coins;
}

void CCoinStrip::Refresh() {
    // With 10 coins in the record and 3 won ones still to fly, 7 is shown and the flights bring it
    // to 10. With 3 spent ones, m_nLeft is -3 and the number starts at 13.
    for (const bool counting : {false, true}) m_nShown[counting] = Owned(counting);
    m_nShown[m_bCounting] -= m_nLeft;  // these coins are still flying
    Write();
    // The picture is taken away and made anew each time, so it follows a change of the account
    // type.
    if (m_pFreeGames) m_pFreeGames->removeFromParent();
    m_pFreeGames = nullptr;
    if (m_pScreen && m_Spec.form == CoinForm::Lobby && Config().own.account_type == ACCOUNT_FREE_GAMES)
        m_pFreeGames = Make_Sprite(
            m_pScreen, {.file = "popup/roulette/roulette_item_6.webp", .x = -295, .y = 525, .z = 5, .scale = 0.8f});
}

void CCoinStrip::Write() {
    const int cap = Config().own.coin_cap;
    const std::string coins = std::to_string(std::max(m_nShown[0], 0));
    // With a cap of 10, 7 coins read "7/10" and 12 coins read "12". A negative number is written
    // as 0, though m_nShown keeps it.
    if (m_pNumber[0]) m_pNumber[0]->setString(m_nShown[0] > cap ? coins : coins + "/" + std::to_string(cap));
    if (m_pNumber[1]) m_pNumber[1]->setString(std::to_string(m_nShown[1]));
}

void CCoinStrip::Fly(int coins, bool counting) {
    m_nShown[m_bCounting] += m_nLeft;  // the rest of the last call is added at once
    // The purse that nothing flies to is set to the record. The other one keeps its shown number,
    // from which the new flights count on.
    m_nShown[!counting] = Owned(!counting);
    Write();
    m_nLeft = coins;
    m_bCounting = counting;
    FlyNext();
}

void CCoinStrip::FlyNext() {
    if (m_pFlying) m_pFlying->removeFromParent();
    m_pFlying = nullptr;
    // The chain ends here. Fly(0) therefore just settles the last call.
    if (!m_pScreen || m_nLeft == 0) return;
    const int sign = m_nLeft > 0 ? 1 : -1;
    const bool small = m_Spec.form == CoinForm::Banner;
    // Won coins fall onto the purse, spent ones rise from it.
    const float x = m_bCounting ? (small ? 306.0f : 286.0f) : (small ? -236.0f : -286.0f);
    const float purse = small ? 480 : 595, away = purse - 63;
    // y grows downwards: a won coin in the small form goes from 417 to 480, a spent one from 480
    // to 417.
    const float from = sign > 0 ? away : purse, to = sign > 0 ? purse : away;
    m_pFlying = Make_TextTTF(
        m_pScreen,
        {.text = sign > 0 ? "+1" : "-1", .x = x, .y = from, .z = 7, .size = 28, .color = kGold, .outline_width = 1});
    m_pFlying->setOpacity(0);
    const float seconds = m_bCounting ? 0.5f : 0.3f;
    // MoveTo() takes engine coordinates, while the label was placed in those of the layout.
    const Vec2 target = ToEngine(x, to);
    m_pFlying->run(
        Sequence({Spawn({FadeIn(seconds), MoveTo(seconds, target.x, target.y)}), FadeOut(seconds), Call([this, sign] {
                      My_PlaySound(kCoin);
                      // Both change by the same step, so their sum, which shown() returns for
                      // coins, stays the same: 7 + 3 becomes 8 + 2. FlyNext() comes last because
                      // it reads the new rest.
                      m_nShown[m_bCounting] += sign;
                      m_nLeft -= sign;
                      Write();
                      FlyNext();
                  })}));
}
