/*
 * Runs the friends tab: shows friends or blocked users, keeps the friends current, and handles
 * friend requests and invitations to a game. The lists live in Config().lobby; OnMessage()
 * replaces the friends there, and OnFriendLists() then lets the table take its copy. Follow() asks
 * the server for them, at most once in kAskEvery seconds unless SetDue() was called. Friend
 * requests wait in a queue, Config().lobby.friend_requests, and the one being asked about stays at
 * its front until it is answered.
 */
#include <algorithm>

#include "Net/SocketMng.h"
#include "Popups/Friends/FriendPlay.h"
#include "Popups/Friends/FriendSearch.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

static constexpr double kAskEvery = 60;  // seconds
// The value of Config().lobby.sub_tab for the blocked list; the sub-tab itself has index 1.
static constexpr int kBlockedSubTab = 2;
static constexpr GameRequestTags kRequestTags{CLobbyScene::kGameRequest, CLobbyScene::kGameAnswer};

// ---- the tab ----

void CFriendTab::Make() {
    Make_BigButton(
        Txt::AddFriend, [this] { CUI_Resist_Friend::create()->showPopup(&m_Lobby, {.tag = kAddFriend}); },
        "lobby/button_friend_regist1.webp");
    Make_DeleteButton(Txt::Remove, [this] { callback_friendtableview_delete(); });
    // The delete button follows the choice: it is of use only while a row is selected. The hooks
    // are set before UpdateFriendTab() makes the first rows.
    m_FriendTable.on_choice = [this] { ShowUse(kDeleteButton, m_FriendTable.SelectedRow() >= 0); };
    m_FriendTable.on_challenge = [this](const auto& user) { callback_vs_friend(user); };
    m_FriendTable.on_watch = [this](const auto& user) { m_Lobby.EnterRoom(user.room_number, true); };
    UpdateFriendTab(false);
}

// Shows the rows known so far. Follow() asks the server how the friends are now.
void CFriendTab::UpdateFriendTab(bool blocked) {
    Config().lobby.sub_tab = blocked ? kBlockedSubTab : 0;
    Make_SubTabs({.texts = {Txt::FriendListTab, Txt::BlockedListTab},
                  .open = blocked,
                  .on_open = [this](int index) { UpdateFriendTab(index == 1); },
                  .step = 332,
                  .tag = kFriendLists,
                  .tag_step = 4,
                  .on = "lobby/my_friend/friend_top_%s1.webp",
                  .off = "lobby/my_friend/friend_top_%s1_disable.webp",
                  .ink = kOchreInk,
                  .outline = {152, 90, 2}});
    m_FriendTable.Create(m_pTab, blocked);
    Follow();
}

void CFriendTab::Follow() {
    if (!IsOpen() || m_FriendTable.blocked()) return;
    // A due request goes out without a look at the timer. Otherwise, a call 10 seconds after the
    // last request does nothing, and one after 60 seconds asks again.
    if (!m_bFriendsDue && !m_FriendTimer.Check_Time_Over(kAskEvery)) return;
    // Flag and timer are reset before the answer is here, so that further calls do not send the
    // same request again in the meantime.
    m_bFriendsDue = false;
    m_FriendTimer.Start_Time();
    Send(MSG_FRIEND_LIST_REQ, int32_t{0});
}

void CFriendTab::callback_friendtableview_delete() {
    // This is a copy, and the request below is captured by value: the table may get new rows or
    // show the other list while the question is open, and the answer must still concern this user
    // and this action.
    const auto user = m_FriendTable.Selected();
    if (!user) return Alarm_msg(&m_Lobby, Txt::SelectPlayerFirst, 1);
    const bool unblock = m_FriendTable.blocked();
    FRIEND_REGIST request{};
    request.kind = BY_ID;
    request.unblock = unblock;
    Put(request.sign_in, Account().sign_in_key);
    Put(request.user_id, Str(user->user_id));
    Put(request.nickname, Str(user->nickname));
    Show_Confirm(&m_Lobby, {.kind = unblock ? Confirm::Unblock : Confirm::RemoveFriend,
                            .text = Fill(unblock ? Txt::AskUnblock : Txt::AskRemoveFriend, Str(user->nickname)),
                            .tag = kRemoveQuestion,
                            .on_result = [this, request](Answer answer) {
                                if (answer == Answer::Cancel) return;
                                Send(request.unblock ? MSG_FRIEND_BLOCK_REQ : MSG_FRIEND_REGIST_REQ, request);
                                // Only drops the choice. The row stays until Config() holds a
                                // changed list and the table is updated.
                                m_FriendTable.Clear();
                            }});
}

void CFriendTab::callback_vs_friend(const MYFRIEND_REGIST_INFO& user) {
    if (!Config().CheckGameCoin()) return Show_Message(&m_Lobby, {.text = Txt::TooFewCoins, .tag = kGameAnswer});
    if (Str(user.user_id).empty()) return;
    CUI_FriendPlay::create({.nickname = Str(user.nickname), .user_id = Str(user.user_id)})
        ->showPopup(&m_Lobby, {.tag = kGameRequest});
}

// ---- requests of others ----

// Asks about one request at a time. Some may have arrived on other screens.
void CFriendTab::AskAboutFriendRequest() {
    if (Find_Popup(&m_Lobby, kFriendQuestion)) return;
    auto& requests = Config().lobby.friend_requests;
    // If both have asked each other, one answer has made them friends.
    std::erase_if(requests, [](const FRIEND_REGIST& request) {
        const auto same = [&](const MYFRIEND_REGIST_INFO& user) { return Str(user.user_id) == Str(request.user_id); };
        return std::ranges::any_of(Config().lobby.friends, same);
    });
    if (requests.empty()) return;
    // The answer is applied to the front of the queue, not to a captured request. New requests
    // must therefore be added at the end while the question is open.
    Show_Confirm(&m_Lobby, {.kind = Confirm::FriendRequest,
                            .text = Str(requests.front().from_nickname) + Text(Txt::WantsToBeFriend),
                            .tag = kFriendQuestion,
                            .on_result = [](Answer answer) {
                                if (answer != Answer::Cancel)
                                    return AnswerFriendRequest(answer == Answer::AcceptFriend);
                                auto& waiting = Config().lobby.friend_requests;  // asked again after the next login
                                waiting.erase(waiting.begin());
                            }});
}

// The front entry itself is completed and sent, then removed; with an empty queue nothing is sent.
void CFriendTab::AnswerFriendRequest(bool accept) {
    auto& requests = Config().lobby.friend_requests;
    if (requests.empty()) return;
    requests.front().accept = accept;
    Send(MSG_FRIEND_ANSWER_REQ, requests.front());
    requests.erase(requests.begin());
}

void CFriendTab::OnGameRequest(const S_FRIEND_MATCH_INFO& game) {
    // A user who is entering a room or has too few coins is not asked at all; the other player is
    // told that he is busy. Whose id that is depends on the direction: user_id if the message asks
    // for a game, otherwise friend_id.
    if (game.kind > 0 && (m_Lobby.IsEntering() || !Config().CheckGameCoin()))
        return Send_BusyForGame(Str(AsksForGame(game) ? game.user_id : game.friend_id));
    if (AsksForGame(game)) m_Lobby.m_Match.EndMatching();
    Show_GameRequest(&m_Lobby, game, kRequestTags);
}

// ---- messages ----

static Txt FriendResultText(int result) {
    // A result without a case gives Txt::None, and OnMessage() then shows nothing.
    switch (static_cast<FRIEND_ANSWER>(result)) {
        case FRIEND_ASKED: return Txt::FriendRequestSent;
        case FRIEND_BLOCKED: return Txt::PlayerBlocked;
        case FRIEND_UNKNOWN: return Txt::NoSuchPlayer;
        case FRIEND_ALREADY: return Txt::AlreadyFriend;
        case FRIEND_YOURSELF: return Txt::CannotAddYourself;
        case FRIEND_LIST_FULL: return Txt::OwnFriendListFull;
        case FRIEND_THEIR_LIST_FULL: return Txt::TheirFriendListFull;
        case FRIEND_TAKES_NONE: return Txt::PlayerTakesNoRequests;
        case FRIEND_HAS_BLOCKED_YOU: return Txt::PlayerBlockedYou;
        case FRIEND_ASKED_BEFORE: return Txt::RequestAlreadySent;
    }
    return Txt::None;
}

void CFriendTab::OnFriendLists(bool first) {
    if (IsOpen()) {
        m_FriendTable.UpdateWindow();
        // A fresh list has just come, so the next request is due a full interval after it.
        m_FriendTimer.Start_Time();
    }
    // Who is online is announced only for the first lists, and only if friends are enabled and the
    // user has the alarm on. A count of 0 gives no message.
    if (!first || !Config().login.friends_enabled || !Stored::FriendAlarm.Get()) return;
    if (const auto online = std::ranges::count(Config().lobby.friends, FRIEND_ONLINE, &MYFRIEND_REGIST_INFO::state))
        Alarm_msgByText(&m_Lobby, Fill(Txt::FriendsOnline, online), 2);
}

bool CFriendTab::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_FRIEND_LIST_RES: {
            int32_t count = 0;
            std::vector<MYFRIEND_REGIST_INFO> friends;
            // The number of records comes first, then the records. If either cannot be read, the
            // old list stays.
            if (!body.Take(count) || !body.Take(friends, count)) return true;
            // Records without a nickname are left out, so the list may be shorter than the count.
            std::erase_if(friends, [](const MYFRIEND_REGIST_INFO& user) { return !user.nickname[0]; });
            Config().lobby.friends = std::move(friends);
            OnFriendLists(false);
            return true;
        }
        case MSG_FRIEND_REGIST_RES:
            if (FRIEND_RESULT answer; body.Take(answer) && FriendResultText(answer.result) != Txt::None)
                Show_Message(&m_Lobby, {.text = FriendResultText(answer.result), .tag = kFriendAnswer});
            return true;
        case MSG_FRIEND_MATCH_NTF:
            if (S_FRIEND_MATCH_INFO game; body.Take(game)) OnGameRequest(game);
            return true;
        case MSG_FRIEND_MATCH_NO: Show_GameRefused(&m_Lobby, kRequestTags); return true;
        case MSG_FRIEND_OPTION_RES: {
            OPTION_MSG answer;
            if (!body.Take(answer) || answer.result != PLAIN_YES) return true;
            Config().own.friend_option = static_cast<int8_t>(answer.value);
            Alarm_msg(TopLayer(&m_Lobby), Txt::FriendOptionSaved, 1);
            return true;
        }
        default: return false;
    }
}
