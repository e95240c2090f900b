/*
 * Lets two friends agree on the terms of a game: time, handicap and colours. CUI_FriendPlay serves
 * both sides, for inviting and for answering, and edits m_Game while m_Offered keeps the terms it
 * was opened with. The difference between the two decides whether an answer accepts the request or
 * proposes other terms. Show_GameRequest takes what the server tells and opens that popup, a
 * message that waits for the friend, or the reason for a refusal. The owner's two tags, one for
 * the popup and one for the message, let a later notice replace what an earlier one opened.
 */
#include "Popups/Friends/FriendPlay.h"

#include <algorithm>

#include "Net/SocketMng.h"
#include "Services/Requests.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/RecordText.h"
#include "UI/Rows.h"

// The names of the two seats get the tags 16 and 17, that is kSeats plus the seat. kBlockNow is
// the result of the question before blocking.
static constexpr int kSeats = 16, kBlockNow = 4;

CUI_FriendPlay* CUI_FriendPlay::create(const FriendGame& game) {
    auto* popup = Autoreleased(new CUI_FriendPlay);
    popup->m_Game = game;
    // The terms may come from a server message, and the time is used as an index into
    // FRIEND_MINUTES, so all three are brought into range before anything is shown.
    popup->m_Game.color = std::clamp<int>(game.color, COLOR_DRAWN, COLOR_WHITE);
    popup->m_Game.handicap = std::clamp(game.handicap, 0, 9);
    popup->m_Game.time = std::clamp<int>(game.time, 0, std::size(FRIEND_MINUTES) - 1);
    // Copied after the clamping. A handicap of 12 becomes 9 in both, so IsChanged stays false
    // until the user changes something.
    popup->m_Offered = popup->m_Game;
    popup->Make();
    return popup;
}

static std::string TimeText(int time) {
    const int minutes = FRIEND_MINUTES[time];
    // Only full hours are shown as hours: 120 gives 2 with the word for hours, while 90 leaves a
    // remainder of 30 and is shown as 90 minutes.
    return minutes % 60 ? std::to_string(minutes) + Text(Txt::BlockMinutes)
                        : std::to_string(minutes / 60) + Text(Txt::Hour);
}
static std::string ColorText(int color) {
    return Text(color == COLOR_DRAWN ? Txt::RandomColour : color == COLOR_BLACK ? Txt::Black : Txt::White);
}

void CUI_FriendPlay::Make() {
    m_bUnasked = m_Game.answering;
    MakeFrame({.frame = 3, .title = Txt::GameSettings});
    if (m_Game.answering)
        Make_TextTTF(m_pContentLayer,
                     {.text = Fill(m_Game.proposed ? Txt::ProposesSettings : Txt::InvitesYou, m_Game.nickname),
                      .y = -349,
                      .z = 3,
                      .size = 28,
                      .color = kBrass,
                      .width = 586,
                      .valign = VAlign::Center,
                      .height = 44});
    // `value` refers to a field of m_Game, and the callback keeps that reference after Make has
    // returned. This works because the field belongs to the popup. A choice thus goes straight to
    // where ShowSeats, IsChanged and Send_Match read it.
    const auto row = [this](int tag, float y, int& value, int count, std::string (*text)(int)) {
        Make_ArrowRow(m_pContentLayer, {.y = y,
                                        .value = value,
                                        .count = count,
                                        .text = text,
                                        .on_change =
                                            [this, &value](int chosen) {
                                                value = chosen;
                                                ShowSeats();
                                            },
                                        .tag = tag,
                                        .reach = 135,
                                        .bar = "popup/change_bg.webp",
                                        .size = 28});
    };
    // The counts must match the ranges in create: ten handicaps for 0 to 9, three colours, and one
    // time for each entry of FRIEND_MINUTES.
    row(kTime, -255, m_Game.time, std::size(FRIEND_MINUTES), TimeText);
    row(kHandicap, -95, m_Game.handicap, 10, HandicapText);
    row(kColor, 65, m_Game.color, 3, ColorText);
    Make_Sprite(m_pContentLayer, {.file = "popup/change_bg1.webp", .y = 209, .z = 2});
    // The stones stand at the heights at which ShowSeats puts the names, 184 for Black and 234 for
    // White. Change them together.
    Make_Sprite(m_pContentLayer, {.file = "game/black_s1.png", .x = -190, .y = 184, .z = 3});
    Make_Sprite(m_pContentLayer, {.file = "game/white_s1.png", .x = -190, .y = 234, .z = 3});
    // The buttons do not exist yet, so no caption is set here. None is needed, as m_Game still
    // equals m_Offered and the button below starts with the text for unchanged terms.
    ShowSeats();

    const auto button = [this](ButtonSpec spec) {
        spec.y = 345;
        spec.z = 4;
        AddButton(spec);
    };
    if (m_Game.answering) {
        button({.file = "popup/popup_bt_1_1.webp", .text = Txt::StartGame, .x = -200, .tag = kPlay});
        button({.file = "popup/popup_bt_5_1.webp", .text = Txt::Cancel, .x = 0, .tag = kRefuse});
        button({.file = "popup/popup_bt_5_1.webp", .text = Txt::Block, .x = 200, .tag = kBlock});
    } else {
        button({.look = kAgreeing, .text = Txt::NewGame, .x = -150, .tag = kPlay});
        button({.look = kSecond, .text = Txt::Cancel, .x = 150, .tag = kRefuse});
    }
}

// Compares values and does not remember presses: a user who goes back to the offered terms accepts
// them again.
bool CUI_FriendPlay::IsChanged() const {
    return m_Game.color != m_Offered.color || m_Game.handicap != m_Offered.handicap || m_Game.time != m_Offered.time;
}

// Shows who plays Black and who White. If the terms differ from those of the request, the button proposes them.
void CUI_FriendPlay::ShowSeats() {
    // When inviting, the caption stays as it is, because there are no earlier terms to differ
    // from.
    if (Label* caption = m_Game.answering ? Caption(m_pContentLayer, kPlay) : nullptr)
        caption->setString(Text(IsChanged() ? Txt::Propose : Txt::StartGame));
    for (int seat : {0, 1}) {
        // Seat 0 is Black and seat 1 is White, one less than the colour's number. If the user has
        // White (2), seat 0 gets the friend's name and seat 1 the user's own. A drawn colour
        // matches neither seat, so it is tested first below; otherwise the friend would appear
        // twice.
        const bool own = m_Game.color == seat + 1;
        Safe_RemoveChildTag(m_pContentLayer, {kSeats + seat});
        Make_TextTTF(m_pContentLayer, {.text = m_Game.color == COLOR_DRAWN ? Text(Txt::RandomColour)
                                               : own                       ? Str(Config().own.nickname)
                                                                           : m_Game.nickname,
                                       .y = seat ? 234.f : 184.f,
                                       .z = 3,
                                       .tag = kSeats + seat,
                                       .size = 28,
                                       .width = 330,
                                       .valign = VAlign::Center,
                                       .height = 44});
    }
}

void CUI_FriendPlay::OnPress(int tag) {
    // Blocking only opens a question, and this popup must stay open beneath it in case the user
    // thinks better of it.
    if (tag == kBlock) return Block();
    Send_Match();
    closePopup();
    Report(tag);
}

void CUI_FriendPlay::OnClose() {
    // An inviting user has sent nothing yet, so there is nothing to refuse.
    if (m_Game.answering) Send_RefuseGame(m_Game.user_id, m_Game.nickname);
}

void CUI_FriendPlay::onExit() {
    // The popup can also leave the scene without being closed. The friend is then told that this
    // user is busy, and does not wait for an answer that will not come.
    if (m_Game.answering && !closing()) Send_BusyForGame(m_Game.user_id);
    UI_PopupWindowBase::onExit();
}

void CUI_FriendPlay::Send_Match() {
    const std::string own = Str(Config().own.nickname);
    const bool black = m_Game.color == COLOR_BLACK;
    S_FRIEND_MATCH_INFO request{};
    request.handicap = static_cast<uint8_t>(m_Game.handicap);
    request.color = static_cast<uint8_t>(m_Game.color);
    request.time_index = static_cast<uint8_t>(m_Game.time);
    Put(request.nickname, own);
    Put(request.friend_nickname, m_Game.nickname);
    // The user's own name comes first only with Black. With a drawn colour the friend is first,
    // but the color field still says that it is to be drawn.
    Put(request.first_seat, black ? own : m_Game.nickname);
    Put(request.second_seat, black ? m_Game.nickname : own);
    Put(request.user_id, Account().account_id);
    Put(request.friend_id, m_Game.user_id);
    // Unchanged terms accept the request, while changed ones go back as a proposal.
    Send(!m_Game.answering ? MSG_FRIEND_MATCH_REQ
         : IsChanged()     ? MSG_FRIEND_MATCH_CHANGE_REQ
                           : MSG_FRIEND_MATCH_OK_REQ,
         request);
}

// ---- blocking ----

class CUI_FriendPlayBlock : public UI_PopupWindowBase {
public:
    explicit CUI_FriendPlayBlock(const std::string& nickname) {
        MakeFrame({.title = Txt::BlockUser});
        Make_Lines(m_pContentLayer, -60, 250,
                   {{.text = nickname + Text(Txt::WillBeBlocked), .z = 1, .size = 28, .width = 586},
                    {.text = "\n" + Text(Txt::BlockNote), .z = 1, .size = 20, .width = 586}});
        // Takes the tag of the close button, so that cancelling and closing give the same result.
        AddButton({.look = kSecond, .text = Txt::Cancel, .x = -150, .y = 190, .z = 1, .tag = m_nCloseTag});
        AddButton({.look = kMain, .text = Txt::Confirm, .x = 150, .y = 190, .z = 1, .tag = kBlockNow});
    }
    const char* className() const override { return "FriendPlayBlock"; }

protected:
    void OnPress(int tag) override {
        closePopup();
        Report(tag);
    }
};

void CUI_FriendPlay::Block() {
    auto* question = Autoreleased(new CUI_FriendPlayBlock(m_Game.nickname));
    question->showPopup(this, {.on_result = [this](int result) {
                            // Any other result leaves the invitation open to be answered.
                            if (result != kBlockNow) return;
                            FRIEND_REGIST block{};
                            block.kind = BY_NICKNAME;
                            Put(block.nickname, m_Game.nickname);
                            Send(MSG_FRIEND_BLOCK_REQ, block);
                            // The block button exists only when answering, so there is a request
                            // to refuse. The closePopup after it closes this popup, not the
                            // question, and keeps onExit from also reporting the user as busy.
                            Send_RefuseGame(m_Game.user_id);
                            closePopup();
                        }});
}

// ---- what the server tells ----

bool AsksForGame(const S_FRIEND_MATCH_INFO& game) {
    return game.kind == INVITATION_NEW || game.kind == INVITATION_CHANGED;
}

static Txt RefusalText(int kind) {
    switch (static_cast<INVITATION>(kind)) {
        case INVITATION_OFFLINE: return Txt::FriendNotOnline;
        case INVITATION_PLAYS: return Txt::FriendAlreadyPlaying;
        case INVITATION_BUSY: return Txt::FriendBusy;
        // The server's kind does not say who lacks the coins. If the user's own pass the check, it
        // must be the friend.
        case INVITATION_TOO_FEW_COINS: return Config().CheckGameCoin() ? Txt::FriendHasTooFewCoins : Txt::TooFewCoins;
        case INVITATION_TAKES_NONE: return Txt::FriendTakesNoGames;
        case INVITATION_TWICE: return Txt::FriendAlreadyInvited;
        case INVITATION_TOO_OFTEN: return Txt::InvitedTooOften;
        case INVITATION_BLOCKED: return Txt::CannotInvite;
        // These kinds are listed without a default, so that a compiler can warn when a new one is
        // added. They get the general text, as does a number with no name.
        case INVITATION_FAILED:
        case INVITATION_NEW:
        case INVITATION_SENT:
        case INVITATION_CHANGED:
        case INVITATION_CHANGE_SENT: break;
    }
    return Txt::GameRequestFailed;
}

void Show_GameRequest(Node* owner, const S_FRIEND_MATCH_INFO& game, const GameRequestTags& tags) {
    enum { kWithdraw = 8 };
    // Refusals are negative and pass this test too, so the waiting message is gone before the
    // reason appears under the same tag.
    if (game.kind != 0 && game.kind <= INVITATION_CHANGE_SENT) Close_Popup(owner, tags.message);  // the wait is over
    if (AsksForGame(game)) {
        // A changed proposal replaces the popup with the earlier terms.
        Close_Popup(owner, tags.popup);
        const int color = game.color == COLOR_BLACK   ? COLOR_WHITE
                          : game.color == COLOR_WHITE ? COLOR_BLACK
                                                      : COLOR_DRAWN;  // the opposite of the friend's
        CUI_FriendPlay::create({.nickname = Str(game.nickname),
                                .user_id = Str(game.user_id),
                                .color = color,
                                .handicap = game.handicap,
                                .time = game.time_index,
                                .answering = true,
                                .proposed = game.kind == INVITATION_CHANGED})
            ->showPopup(owner, {.tag = tags.popup});
    } else if (game.kind == INVITATION_SENT || game.kind == INVITATION_CHANGE_SENT) {
        // This notice is about the user's own request, in which Send_Match put the friend's id
        // into friend_id, so the withdrawal goes there. The id is copied into the callback because
        // `game` is only a reference and may be gone by then. The result is not looked at:
        // whichever comes, the request is withdrawn.
        Show_Message(owner, {.text = Txt::WaitingForFriend,
                             .buttons = {{Txt::CancelWaiting, kWithdraw}},
                             .tag = tags.message,
                             .on_result = [friend_id = Str(game.friend_id)](int) { Send_RefuseGame(friend_id); }});
    } else if (game.kind < 0) {
        Show_Message(owner, {.text = RefusalText(game.kind), .tag = tags.message});
    }
}

// The refusal can arrive while either the popup or the waiting message is open, so both are
// closed. The message has to go first, as the new one takes over its tag.
void Show_GameRefused(Node* owner, const GameRequestTags& tags) {
    Close_Popup(owner, tags.popup);
    Close_Popup(owner, tags.message);
    Show_Message(owner, {.text = Txt::GameRequestDeclined, .tag = tags.message});
}
