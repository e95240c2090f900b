#include "Scenes/Screen.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

#include "Engine/Script.h"
#include "Net/SocketMng.h"
#include "Popups/Friends/FriendPlay.h"
#include "Popups/Settings/Notice.h"
#include "Scenes/Lobby/RankTab.h"
#include "Scenes/Lobby/ServerRecords.h"
#include "Services/Requests.h"
#include "Services/Texts.h"
#include "UI/Messages.h"

Scene* CScreen::SceneOf(CScreen* screen, const char* name) {
    Scene* scene = Scene::create();
    scene->setName(name);
    screen->autorelease();
    if (!screen->init()) return scene;
    scene->add(screen);
    screen->everyFrame([screen](float seconds) { screen->Update(seconds); });
    Script::AddCommand("played", PlayRunning);
    return scene;
}

bool CScreen::PlayRunning(const std::string& moves) {
    for (Node* node : Director::get().running()->children())
        if (auto* screen = dynamic_cast<CScreen*>(node)) return screen->PlayByScript(std::atoi(moves.c_str()));
    return false;
}

void CScreen::ShowServerNotice(const std::string& text) { Show_Notice(this, CUI_NoticePopup::kGame, text); }

// Shows the sign below the toasts, so that a toast with the answer can be read.
void CScreen::ShowWaiting() {
    constexpr int kWaiting = 100100;
    Node* layer = CSocketMng::GetInst()->KeepsWaiting() ? TopLayer(this) : nullptr;
    if (m_pWaiting && m_pWaiting->parent() != layer) m_pWaiting->removeFromParent();
    if (!layer || layer->child(kWaiting)) return;
    m_pWaiting = Node::create();
    layer->add(m_pWaiting, kWaiting, kWaiting);
    Make_Sprite(m_pWaiting, {.file = "popup/change_bg2.webp", .y = 110, .fixed = {540, 90}});
    Make_TextTTF(m_pWaiting, {.text = Txt::WaitingForServer, .y = 110, .z = 1, .size = 24, .width = 480});
}

// Handles requests whose answers were lost with the connection. Some are sent again. The others are named in a notice,
// because their popups may have closed as if all was well.
static void AskAgain() {
    std::string names;
    for (const auto& [id, body, name] : CSocketMng::GetInst()->TakeLostRequests()) {
        if (name == Txt::None) {
            CCommMsg again(id);
            again.PushData(body.data(), static_cast<int>(body.size()));
            CSocketMng::GetInst()->GameSv_SendUserMsg(&again);
        } else if (const std::string line = "\n" + Text(name); names.find(line) == names.npos) {
            names += line;
        }
    }
    if (!names.empty()) Config().notices.PutServerNotice(Text(Txt::RequestsLost) + "\n" + names);
}

// Takes one message a frame, or more when many are waiting, so that none waits for a second.
void CScreen::Update(float) {
    static constexpr std::size_t kFramesBehind = 4;
    if (!TakesMessages()) return;
    if (std::exchange(m_bInterrupted, false)) OnOwnRecord(Config().own);  // the record has changed meanwhile
    if (NeedsConnection() && !CSocketMng::GetInst()->LoggedIn()) {
        m_bInterrupted = OutlivesMatch();
        if (m_bInterrupted) OnInterrupted();
        OnLostConnection();
        ShowTitle({.reconnects = true, .comes_back = m_bInterrupted});
        return;
    }
    if (CSocketMng::GetInst()->LoggedIn()) AskAgain();
    ShowWaiting();
    if (ShowsNotices() && !dynamic_cast<CUI_NoticePopup*>(TopLayer(this)))  // one at a time
        if (const std::string text = Config().notices.TakeServerNotice(); !text.empty()) ShowServerNotice(text);

    for (std::size_t left = 1 + CSocketMng::GetInst()->Waiting() / kFramesBehind; left > 0 && TakesMessages(); --left)
        TakeMessage();
}

void CScreen::TakeMessage() {
    ReceivedMsg message;
    if (!CSocketMng::GetInst()->ProcessPacket_Game(message)) return;
    m_RecvDly.Start_Time();
    if (message.id == MSG_PING) return;
    MsgReader body = message.Reader();
    if (message.id == MSG_AUTO_MATCH_NTF) return TakeMatch(body);
    if (Offer_ToPopups(this, message.id, body)) return;
    body.Rewind();
    if (OnMessage(message.id, body)) return;
    body.Rewind();
    OnLobbyNews(message.id, body);
}

bool CScreen::OnMessage(int id, MsgReader& body) {
    int32_t result = 0;
    switch (id) {
        case MSG_USER_RECORD_NTF: {
            USER_RECORD record;
            if (!body.Take(record)) return true;
            if (const auto before = Config().TakeOwnRecord(record)) OnOwnRecord(*before);
            return true;
        }
        case MSG_COIN_CHANGE_RES:
            if (body.Take(result) && m_bTellsExchange)
                Alarm_msg(TopLayer(this), result == PLAIN_YES ? Txt::ExchangeDone : Txt::ExchangeFailed, 2);
            return true;
        case MSG_SHOP_ERROR_NTF:
            if (m_bTellsExchange) Alarm_msg(TopLayer(this), Txt::ShopRequestFailed, 2);
            return true;
        default: return false;
    }
}

// Messages for the lobby may arrive on another screen. They are kept for the lobby, or answered at once.
void CScreen::OnLobbyNews(int id, MsgReader& body) {
    LobbyState& lobby = Config().lobby;
    switch (id) {
        case MSG_FRIEND_LISTS_RES: {
            int32_t friends = 0, blocked = 0;
            std::vector<MYFRIEND_REGIST_INFO> friend_rows, blocked_rows;
            if (!body.Take(friends) || !body.Take(blocked) || !body.Take(friend_rows, friends) ||
                !body.Take(blocked_rows, blocked))
                return;
            const bool first = std::exchange(lobby.friends, std::move(friend_rows)).empty();
            lobby.blocked = std::move(blocked_rows);
            lobby.friends_to_fetch = false;
            OnFriendLists(first);
            return;
        }
        case MSG_FRIEND_ASK_NTF: {
            FRIEND_REGIST request;
            const auto same = [&](const FRIEND_REGIST& one) {
                return Str(one.from_nickname) == Str(request.from_nickname);
            };
            if (body.Take(request) && std::ranges::none_of(lobby.friend_requests, same))
                lobby.friend_requests.push_back(request);
            return;
        }
        case MSG_RECV_GIBO_RES: TakeReceivedRecords(body); return;
        case MSG_GOLD_GIBO_LIST_RES: TakeGoldPage(body); return;  // asked for after a game, which can lead anywhere
        case MSG_RANKING_RES: TakeRankings(body); return;
        case MSG_LEVEL_RANKING_RES: TakeLevelRanking(body); return;
        case MSG_FAME_TITLE_NTF: TakeFameTitle(body); return;
        case MSG_FRIEND_MATCH_NTF:
            if (S_FRIEND_MATCH_INFO game; body.Take(game) && AsksForGame(game)) Send_BusyForGame(Str(game.user_id));
            return;
        case MSG_SERVER_OPTION_NTF:  // a new day has begun
            if (SERVER_OPTION option; body.Take(option)) Config().TakeServerOption(option);
            return;
        case MSG_TITLE_MATCH_STATE_NTF:
            if (TITLE_MATCH_STATE state; body.Take(state)) lobby.title_match_stars = std::clamp(state.star_count, 0, 4);
            return;
        default: return;
    }
}

// Whether the match was found just before the user cancelled the search. The server withdraws it when it receives the
// cancellation.
static bool IsCancelled(const ROOM_MOD_INFO& room) {
    constexpr double kOnItsWay = 5;
    auto& cancelled = Config().lobby.search_cancelled;
    return cancelled && !cancelled->Check_Time_Over(kOnItsWay) && room.rated && room.room_type != ROOM_TITLE_MATCH;
}

// Any screen may receive a match: a title match calls its players wherever they are.
void CScreen::TakeMatch(MsgReader& body) {
    MATCH_INFO match;
    if (!body.Take(match) || IsCancelled(match.room.info) || !OnMatch()) return;
    m_bInterrupted = OutlivesMatch();
    if (m_bInterrupted) OnInterrupted();
    ShowMatch(match, m_bInterrupted);
}
