/*
 * Builds the lobby screen: a loading layer with a step counter, then the user line, the free coin
 * and the tabs, and the picture for a change of rank. NextLoadStep() advances the counter that
 * Make_Loading() starts at 0/6. What is to be shown only once, such as the event message or the
 * rank change, waits as a value in Config() and is cleared with std::exchange() in the same step
 * that reads it.
 */
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr int kLoadSteps = 6, kLoadNumber = 100;

void CLobbyScene::Make_Loading() {
    Make_Sprite(this, {.file = "lobby/baduk_ui_bg.jpg", .tag = kGround});
    Make_Sprite(this, {.file = "lobby/title_s.webp", .y = -585, .z = 2, .tag = kTitleBar});
    Make_Logo(this, kLogo);
    Node* loading = Node::create();
    add(loading, 10, kLoading);
    Make_Sprite(loading, {.file = "popup/option/black_back.webp", .opacity = 128});
    if (Sprite* wheel =
            Make_Sprite(loading, {.file = "lobby/my_match/loding_sprite.webp", .y = -110, .z = 1, .scale = 0.6f}))
        wheel->run(Forever(RotateBy(1, 360)));
    Make_TextTTF(loading, {.text = Txt::Loading, .z = 1, .size = 36});
    Make_TextTTF(loading, {.text = "0/" + std::to_string(kLoadSteps), .y = 60, .z = 1, .tag = kLoadNumber});
}

void CLobbyScene::NextLoadStep() {
    ++m_nLoadStep;
    // The step is counted even without the loading layer; only the label needs it.
    if (Node* loading = child(kLoading))
        static_cast<Label*>(loading->child(kLoadNumber))
            ->setString(std::to_string(m_nLoadStep) + "/" + std::to_string(kLoadSteps));
}

void CLobbyScene::Make_UI() {
    Make_UserInfo();
    m_Adverts.Make_FreeCoin();
    if (std::exchange(Config().own.coin_flag, 0)) My_PlaySound(kCoin);
    if (std::exchange(Config().login.event_popup, false))
        Show_Message(this, {.text = Txt::EventReward, .tag = kMessage});
    m_Profile.OfferRankReverse();
    Make_Tabs();
    // The tabs have to exist before the one remembered in Config() can be opened.
    Change_TabButton(Config().lobby.tab);
    if (m_Entry.new_account) m_Profile.CheckAnimal();  // the rest of the first visit waits for the choice
    if (std::exchange(m_Entry.single_menu, false)) m_Solo.OpenSingleMenu();
}

void CLobbyScene::Make_UserInfo() {
    const USER_RECORD& own = Config().own;
    const std::string name = Str(own.nickname);
    // size() counts bytes, not letters. Seven Korean syllables take 21 bytes in UTF-8 and get the
    // limit 6, while twelve Latin letters take 12 bytes and get the limit 12.
    std::string text = GetUtf8_MaxString(name, name.size() > 18 ? 6 : 12, true) + "(" + RankText(own.rank) + ") ";
    const bool english = NationCode() == ENGLISH;  // its words are too long for this line
    text += std::to_string(own.games) + (english ? "P" : Text(Txt::GamesUnit)) + " " + std::to_string(own.wins) +
            (english ? "W" : Text(Txt::Won));
    // Removes the line of an earlier call, so the method can be called again when the record
    // changes.
    Safe_RemoveChildTag(this, {kUserLine});
    // beside the clock, smaller when it is long
    Make_TextTTF(this, {.text = text,
                        .y = -505,
                        .z = 4,
                        .tag = kUserLine,
                        .outline_width = 1,
                        .width = 450,
                        .valign = VAlign::Center,
                        .height = 36});
}

void CLobbyScene::ShowRankChange() {
    // Returns before the change is read, so it is kept for a later call while the reverse is still
    // due.
    if (Config().after_game.reverse == AfterGame::kDue) return;
    const int change = std::exchange(Config().after_game.rank_change, AfterGame::kSameRank);
    if (change == AfterGame::kSameRank) return;
    const bool down = change == AfterGame::kDemoted;
    My_PlaySound(down ? kRankDown : kRankUp);
    const std::string picture = std::string(down ? "rank_down" : "rank_up") + (NationCode() == ENGLISH ? "_en" : "");
    // The order must match the values from AfterGame::kPromoted on, since the text is picked by
    // the distance from it.
    Txt texts[] = {Txt::Promoted, Txt::Demoted, Txt::StarEarned};
    // A star leaves the rank as it was, so no rank is written on the sun.
    const std::string rank = change == AfterGame::kStarEarned ? "" : RankText(Config().own.rank);

    constexpr float kY = -26;
    const char* sky = down ? "popup/result_moon.webp" : "popup/result_sun.webp";  // as behind the result of a game
    Sprite* badge = Make_Sprite(this, {.file = "popup/rank/" + picture + ".webp", .y = kY - 10, .z = 10});
    if (!down) Action_Inout(badge, 0.3f, 1, 0.6f);
    ColorLayer* night = ColorLayer::create({8, 12, 20, 242});
    night->setTouchEnabled(true);  // the buttons below it cannot be seen
    add(night, 9);
    Show_Briefly(
        {night, Make_Sprite(this, {.file = sky, .y = kY - 235, .z = 9}),
         Make_Sprite(this, {.file = "popup/rank/rank_box.webp", .y = kY, .z = 9}), badge,
         // the new rank is written on the sun, or on the moon after a demotion
         Make_TextTTF(
             this, {.text = rank, .y = kY - 178, .z = 9, .size = down ? 40 : 52, .bold = true, .color = {74, 41, 20}}),
         Make_TextTTF(
             this,
             {.text = Text(texts[change - AfterGame::kPromoted]), .y = kY + 110, .z = 10, .size = 28, .width = 600})},
        0.3f, 2);
}
