/*
 * Fills the tab on which the user looks for an opponent: five rows of ranks with their numbers of
 * users, a choice of how far the opponent's rank may differ, a gauge of the rank points, and the
 * button that starts or cancels a search. Make builds all this when the tab opens; later
 * Class_Setting refreshes the numbers when the users change. m_bMatching decides what a press of
 * the button does, and m_nMatchType keeps a choice from being sent twice. Rows are found again by
 * tag, counted up from kFirstRow.
 */
#include <algorithm>

#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Messages.h"
#include "UI/Rows.h"

// Rows of the match panel, from two ranks above the user's down to two below, and the tag of the first row
static constexpr int kRows = 5, kFirstRow = 8;
enum { kRankText = 1, kCountText, kLevels, kLit, kDim };  // children of a row
static constexpr int kDimmed = 200, kGone = 70;           // opacities of a row's bars

void CMatchTab::Make() {
    Make_MatchUI();
    Make_RankGuage();
    // Comes after the two calls above, because it writes into the rows of the one and the line of
    // users made by the other.
    Class_Setting();
    Make_MatchButton(false);
}

void CMatchTab::Make_MatchUI() {
    Node* panel = Node::create();
    m_pTab->add(panel, 4, kMatchPanel);
    static constexpr const char* kPlates[] = {"lobby/list_level10.webp", "lobby/list_level1.webp",
                                              "lobby/list_level2.webp"};
    static constexpr Txt kRanges[kRows] = {Txt::TwoStronger, Txt::OneStronger, Txt::EvenGame, Txt::OneWeaker,
                                           Txt::TwoWeaker};
    for (int i = 0; i < kRows; ++i) {
        // The distance from the user's own rank: 2, 1, 0, 1, 2 for the five rows. It picks the
        // plate here, and Change_MatchType compares the same distance with the chosen range.
        const int away = std::abs(i - 2);
        // From -210 for the first row to 158 for the last.
        const float y = -210 + 92.0f * static_cast<float>(i);
        Node* row = Node::create();
        panel->add(row, 4, kFirstRow + i);
        const bool own = away == 0;  // stands out, so that users find their own rank at a glance
        Make_Sprite(
            row,
            {.file = own ? "lobby/my_match/list_bar_own.webp" : "lobby/my_match/list_bar.webp", .y = y, .tag = kLit});
        Make_TextTTF(row, {.y = y, .z = 2, .tag = kCountText, .size = 28, .bold = own});
        Node* levels = Node::create();  // the plates at both ends
        row->add(levels, 1, kLevels);
        for (const float x : {-260.0f, 260.0f}) Make_Sprite(levels, {.file = kPlates[away], .x = x, .y = y});
        Make_TextTTF(levels, {.x = -260, .y = y, .z = 1, .tag = kRankText, .size = 28, .bold = own});
        Make_TextTTF(levels, {.text = Text(kRanges[i]),
                              .x = 260,
                              .y = y,
                              .z = 1,
                              .size = ByNation(24, 24, 24, 20),
                              .bold = own,
                              .width = 136,
                              .valign = VAlign::Center,
                              .height = 60});
        // The dark bar has a higher z than the number of users, so it covers that too. The own row
        // needs none: its distance of 0 is within every range.
        if (!own)
            Make_Sprite(
                row, {.file = "lobby/my_match/list_bar_disable.webp", .y = y, .z = 3, .tag = kDim, .opacity = kDimmed});
    }

    const int size = ByNation(36, 32, 32, 32);
    const int stored = Config().own.match_type;
    // Set before Change_MatchType runs below, so that opening the tab sends nothing. Only a stored
    // value above 2 differs there, since it is turned into 0, and that 0 is sent.
    m_nMatchType = stored;
    const auto tab = [&](const char* side, float x, Txt text) {
        const std::string picture = std::string("lobby/my_match/match_top_") + side + "1";
        return TabItem{.x = x,
                       .on = picture + ".webp",
                       .off = picture + "_disable.webp",
                       .text = text,
                       .ink = kClayInk,
                       .outline = {122, 56, 52},
                       .size = size};
    };
    Make_TabRow(panel, {.tabs = {tab("left", -223, Txt::SameRank), tab("center", 0, Txt::WithinOneRank),
                                 tab("right", 223, Txt::WithinTwoRanks)},
                        .open = stored > 2 ? 0 : stored,
                        .on_open = [this](int type) { Change_MatchType(type); },
                        .y = -310});
    Change_MatchType(stored);
}

// Dims the ranks from which no opponent may come, and tells the server if that has changed.
void CMatchTab::Change_MatchType(int type) {
    if (type < 0 || type > 2) type = 0;
    if (Node* panel = m_pTab->child(kMatchPanel))
        for (int i = 0; i < kRows; ++i) {
            // With type 1, rows 1 to 3 stay lit and rows 0 and 4 are dimmed.
            const bool dim = std::abs(i - 2) > type;
            Set_Visible(panel->child(kFirstRow + i), kDim, dim);
            Set_Visible(panel->child(kFirstRow + i), kLit, !dim);
        }
    // Stands after the loop, because a newly made panel must be dimmed even when the type is the
    // same as before.
    if (type == m_nMatchType) return;
    m_nMatchType = type;
    Send(MSG_MATCH_TYPE, int32_t{type});
}

void CMatchTab::Class_Setting() {
    USER_COUNTS waiting, playing;
    UserList().getUserInfo(waiting, playing);
    Waitting_Update(waiting, playing);

    // This line shows a tenth more users than there are; the rows above it are exact.
    const auto shown = [](int users) { return static_cast<int>(static_cast<float>(users) * 1.1f); };
    // Fractions are cut off. The others are worked out from the shown numbers, so that the line
    // adds up: 25 waiting, 15 playing and 50 in all are shown as 27, 16 and 55, which leaves 12
    // others.
    const int wait = shown(waiting.back()), play = shown(playing.back()), all = shown(UserList().getAllUserCnt());
    if (Label* line = m_pCounts)
        line->setString(Text(Txt::UsersWaiting) + std::to_string(wait) + ") " + Text(Txt::UsersPlaying) +
                        std::to_string(play) + ") " + Text(Txt::UsersOthers) + std::to_string(all - wait - play) +
                        ") " + Text(Txt::UsersAll) + std::to_string(all) + ")");
}

void CMatchTab::Waitting_Update(const USER_COUNTS& waiting, const USER_COUNTS& playing) {
    Node* panel = m_pTab ? m_pTab->child(kMatchPanel) : nullptr;  // none while the lobby opens
    if (!panel) return;
    const int own = Rank_Strength(Config().own.rank);
    const int highest = Rank_Strength(Config().limits.reference_rank),
              lowest = Rank_Strength(Config().server.lowest_rank);
    for (int i = 0; i < kRows; ++i) {
        // The first row is the strongest: with an own strength of 10, the rows stand for 12, 11,
        // 10, 9 and 8.
        const int strength = own + 2 - i;
        // The own row is always there. Rows above it are checked against the highest rank only,
        // rows below it against the lowest. A user at the highest rank therefore sees the first
        // two rows without plates or numbers.
        const bool there = i == 2 || (i < 2 ? strength <= highest : strength >= lowest);
        const int code = Rank_ByStrength(strength), index = GetSafeRankIndex(code);
        Node* row = panel->child(kFirstRow + i);
        Node* levels = row->child(kLevels);
        levels->setVisible(there);
        static_cast<Label*>(levels->child(kRankText))->setString(RankText(code));
        auto* count = static_cast<Label*>(row->child(kCountText));
        count->setString(there ? std::to_string(waiting[index]) + Text(Txt::Waiting) + std::to_string(playing[index]) +
                                     Text(Txt::Playing)
                               : Text(Txt::NoSuchRank));
        count->setTextColor(there ? kWhite : kMist);
        // The own row has no kDim, hence the test for a missing picture.
        for (const int bar : {kLit, kDim})  // a row beyond the highest or lowest rank is faded
            if (Node* picture = row->child(bar)) picture->setOpacity(there ? bar == kDim ? kDimmed : 255 : kGone);
    }
}

// Shows how close the next rank is, and the one below. The pieces appear one by one, from the middle outwards.
void CMatchTab::Make_RankGuage() {
    // Removes an earlier gauge, so that the method can be called again while the tab is open.
    Safe_RemoveChildTag(m_pTab, {kRankGauge});
    Node* gauge = Node::create();
    m_pTab->add(gauge, 4, kRankGauge);
    Make_Sprite(gauge, {.file = "lobby/my_match/list_match_under.webp", .y = 260, .z = 4});
    m_pCounts = Make_TextTTF(gauge, {.y = 238, .z = 5, .size = 22});

    const USER_RECORD& own = Config().own;
    const RANK_CLASS& rank = Config().rank_class[GetSafeRankIndex(own.rank)];
    constexpr int kPieces = 10;
    // Each point gained adds a piece on the side of the next rank and takes one from the other.
    // With 3 points, a rank.up of 4 and a rank.down of 5, there are 7 pieces up and 2 down. The
    // clamp keeps both sides within 0 to 10, whatever the points are.
    const int up = std::clamp(own.rank_points + rank.up, 0, kPieces);
    const int down = std::clamp(rank.down - own.rank_points, 0, kPieces);
    const auto piece = [gauge](const char* file, float x, float y, int i) {
        Sprite* sprite = Make_Sprite(gauge, {.file = file, .x = x, .y = y, .z = 8, .opacity = 0});
        // The first piece waits 0.1 seconds and the tenth a whole second, so a full side is
        // complete after 1.3 seconds.
        if (sprite) sprite->run(Sequence({Delay(0.1f * static_cast<float>(i + 1)), FadeIn(0.3f)}));
    };
    for (int i = 0; i < up; ++i) piece("lobby/gauge_dan_up.webp", -19 - 26.5f * static_cast<float>(i), 282, i);
    for (int i = 0; i < down; ++i) piece("lobby/gauge_dan_down.webp", 16.5f + 27 * static_cast<float>(i), 283, i);

    const bool dan = IsDan(own.rank);
    const int size = ByNation(28, 28, 28, 24);
    Make_TextTTF(gauge, {.text = Text(dan ? Txt::DanGaugeUp : Txt::KyuGaugeUp),
                         .x = -298,
                         .y = 283,
                         .z = 8,
                         .size = size,
                         .color = {0, 100, 223}});
    Make_TextTTF(gauge, {.text = Text(dan ? Txt::DanGaugeDown : Txt::KyuGaugeDown),
                         .x = 298,
                         .y = 283,
                         .z = 8,
                         .size = size,
                         .color = {255, 152, 0}});
}

// Sets the flag and replaces the button together, so that its caption always fits what the next
// press does.
void CMatchTab::Make_MatchButton(bool on) {
    m_bMatching = on;
    Safe_RemoveChildTag(m_pTab, {kBigButton});
    Make_BigButton(on ? Txt::CancelWaiting : Txt::NewGame, [this] { callback_automatchsend(); });
    if (!on) return;
    // The marker and the caption are centred together.
    constexpr float kMarkerWidth = 52;
    Label* caption = Caption(m_pTab, kBigButton);
    const Vec2 middle = caption->pos();
    // Half the marker's width to the right makes room on the left. With the middle at 300 and a
    // text 200 wide, the caption reaches from 226 to 426 and the marker, centred at 200, from 174
    // to 226: together their middle is 300 again. The marker therefore has to use the old middle,
    // stored before the caption moves.
    caption->setPos(middle.x + kMarkerWidth / 2, middle.y);
    Sprite* marker = Make_Sprite(m_pTab->child(kBigButton), {.file = "lobby/my_match/loding_sprite.webp",
                                                             .x = middle.x - caption->textBox().w / 2,
                                                             .y = middle.y,
                                                             .z = 2,
                                                             .scale = 0.3f,
                                                             .origin = Origin::Parent});
    if (marker) marker->run(Forever(RotateBy(0.5f, 360)));
}

// Both captions of the big button lead here; m_bMatching tells a cancel from a new search.
void CMatchTab::callback_automatchsend() {
    if (m_bMatching) return EndMatching();
    // A search can only begin while the user is not entering a room and the server is not about to close.
    if (m_Lobby.IsEntering() || Config().connection.shutdown_warning) return;
    // Tells newcomers what a game costs, while they can still cancel.
    if (Config().own.games == 0) Alarm_msg(&m_Lobby, Txt::HelpMoney1);
    Send_Match(true);
    Make_MatchButton(true);
}

void CMatchTab::EndMatching() {
    // Makes it harmless to call without a search, as the lobby does whenever the user comes back
    // from another app.
    if (!m_bMatching) return;
    Send_Match(false);
    Make_MatchButton(false);
}

// ---- messages ----

void CMatchTab::OnMatchRefused(int result) {
    static constexpr std::pair<MATCH_REFUSAL, Txt> kReasons[] = {{MATCH_TOO_FEW_COINS, Txt::TooFewCoins},
                                                                 {MATCH_IN_GAME, Txt::AlreadyInGame},
                                                                 {MATCH_CLOSED, Txt::MatchingClosed},
                                                                 {MATCH_PAUSED, Txt::MatchingClosed}};
    for (const auto& [code, key] : kReasons) {
        // A code that is not in the table shows nothing and leaves the search running.
        if (code != result) continue;
        Show_Message(&m_Lobby, {.text = key, .tag = kMessage});
        EndMatching();
    }
}

bool CMatchTab::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_USER_CHANGE_NTF: Class_Setting(); return true;  // the list itself has changed already
        case MSG_AUTO_MATCH_REGIST_REQ: {
            AUTO_MATCH_REGIST answer;
            // The answer carries its result code in user_serial.
            if (body.Take(answer)) OnMatchRefused(answer.user_serial);
            // True even if the body could not be read: the message was meant for this tab, and no
            // other part should try it.
            return true;
        }
        case MSG_MATCH_TYPE: {
            int32_t type = 0;
            // The stored choice changes only here, with the server's message; Change_MatchType
            // sets just m_nMatchType. A value outside 0 to 2 is dropped, which leaves the previous
            // choice in place.
            if (body.Take(type) && type >= 0 && type <= 2) Config().own.match_type = static_cast<uint8_t>(type);
            return true;
        }
        default: return false;
    }
}
