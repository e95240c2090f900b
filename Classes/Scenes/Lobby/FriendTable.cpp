/*
 * Draws the friends or the blocked users and renews them without disturbing the user. Create()
 * fixes which list is shown and builds the view, whose rows are drawn from m_Rows, the table's own
 * copy. UpdateWindow() renews this copy from Config().lobby: if the same users stand in the same
 * order, only changed rows are redrawn, otherwise the list is reloaded and the chosen user is
 * found again by id. The buttons report through on_watch and on_challenge.
 */
#include "Scenes/Lobby/FriendTable.h"

#include <algorithm>
#include <cstring>
#include <utility>

#include "State/ConfigInfo.h"
#include "UI/Avatar.h"

static constexpr const char* kRowPicture = "lobby/my_friend/tableview/profile_bg.webp";
static constexpr int kNameLength = 10;

static void Make_Face(Node* row, const MYFRIEND_REGIST_INFO& user) {
    Row_Ground(row, kRowPicture);
    Layer* face = Make_Avatar({.avatar = user.avatar, .background = 0});
    face->setPos(Vec2{row->size().w / 2 - 263, row->size().h / 2} - ToEngine(0, 0));
    row->add(face, 1);
}

// All names have the same size, except those that are too long for the line.
static void Make_Name(Node* row, const std::string& name, float y) {
    constexpr float kWidth = 318;
    // Tries 28, 26 and so on until the name fits into 318, but stops at 16 even if it is still too
    // wide.
    int size = 28;
    while (size > 16 && Label::measure(name, static_cast<float>(size)) > kWidth) size -= 2;
    Row_Text(row, {.text = name, .x = -20, .y = y, .size = size, .align = Align::Left, .width = kWidth});
}

static std::pair<Txt, Rgb> Describe(int state) {
    constexpr Rgb kPale{230, 230, 230};
    switch (static_cast<FRIEND_STATE>(state)) {
        case FRIEND_OFFLINE: return {Txt::FriendOffline, kPale};
        case FRIEND_ONLINE: return {Txt::FriendOnline, {140, 198, 63}};
        case FRIEND_PLAYS: return {Txt::FriendPlaying, kRed};
        case FRIEND_AWAY: return {Txt::FriendAway, kPale};
    }
    return {Txt::None, kWhite};
}

void CFriendTable::Make_Friend(Node* row, const MYFRIEND_REGIST_INFO& user) {
    // A running game overrides the state sent with it, so such a friend can be watched even if he
    // is listed as online.
    const int state = user.in_game == 1 ? int{FRIEND_PLAYS} : user.state;
    const std::string name = GetUtf8_MaxString(Str(user.nickname), kNameLength, true);
    Make_Name(row, state == FRIEND_OFFLINE ? name : name + "(" + RankText(user.rank) + ")", 24);
    const auto [text, color] = Describe(state);
    Row_Text(row, {.text = text, .x = -20, .y = -24, .size = 24, .color = color, .align = Align::Left, .width = 318});

    // Friends who are offline or away get no button.
    if (state != FRIEND_ONLINE && state != FRIEND_PLAYS) return;
    const bool plays = state == FRIEND_PLAYS;
    // The handler keeps its own copy of the user, because UpdateWindow() replaces m_Rows while the
    // button may still exist.
    Row_Button(row,
               {.file = std::string("lobby/my_friend/tableview/button_watch") + (plays ? "5.webp" : "3.webp"),
                .text = plays ? Txt::Watch : Txt::NewGame,
                .x = 230,
                .tag = kPlayButton,
                .size = ByNation(32, 24, 24, 24)},
               [this, plays, user] { (plays ? on_watch : on_challenge)(user); });
}

void CFriendTable::Create(Node* parent, bool blocked) {
    m_bBlocked = blocked;
    // Emptied so that UpdateWindow() does not compare the new list with the rows of the one shown
    // before.
    m_Rows.clear();
    Make_List(parent, {.y = 15,
                       .tag = kList,
                       .empty_text = Text(blocked ? Txt::NobodyBlocked : Txt::NoFriends),
                       .empty_picture = kRowPicture,
                       .empty_hint = Text(blocked ? Txt::BlockedHint : Txt::FriendsHint),
                       .make_row =
                           [this](Node* row, int index) {
                               const MYFRIEND_REGIST_INFO& user = m_Rows[index];
                               Make_Face(row, user);
                               if (!m_bBlocked) return Make_Friend(row, user);
                               Make_Name(row, GetUtf8_MaxString(Str(user.nickname), kNameLength, true), 0);
                           },
                       .on_tap = [](int) {},
                       .highlight = "lobby/my_friend/tableview/profile_bg_select.webp"});
    UpdateWindow();
}

void CFriendTable::UpdateWindow() {
    // Must be read before m_Rows is replaced, as the selected row number belongs to the old rows.
    const auto chosen = Selected();
    const auto id = [](const MYFRIEND_REGIST_INFO& user) { return Str(user.user_id); };
    const auto before = std::exchange(m_Rows, m_bBlocked ? Config().lobby.blocked : Config().lobby.friends);
    // Only changed rows are made anew: the user may be touching another.
    if (std::ranges::equal(before, m_Rows, {}, id, id)) {
        for (size_t i = 0; i < m_Rows.size(); ++i)
            if (std::memcmp(&before[i], &m_Rows[i], sizeof m_Rows[i]) != 0) m_pList->UpdateRow(static_cast<int>(i));
        return;
    }
    const auto found = std::ranges::find_if(
        m_Rows, [&](const MYFRIEND_REGIST_INFO& user) { return chosen && Str(user.user_id) == Str(chosen->user_id); });
    // If row 4 is chosen and a friend above it goes, the choice moves to row 3; if the chosen user
    // himself is gone, it becomes -1.
    m_pList->selected = found == m_Rows.end() ? -1 : static_cast<int>(found - m_Rows.begin());
    m_pList->Reload(static_cast<int>(m_Rows.size()));
}

std::optional<MYFRIEND_REGIST_INFO> CFriendTable::Selected() const {
    if (SelectedRow() < 0) return std::nullopt;
    return m_Rows[SelectedRow()];
}
