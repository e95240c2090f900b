/*
 * Handles the queue for a title and the news that a title match has begun. For the queue, a
 * request brings an answer that opens a popup, and the choice made there sends a reservation or
 * its withdrawal. For the news, OnMessage only stores the match; Follow has to be called
 * repeatedly, and shows it when nothing else covers the lobby.
 */
#include "Net/SocketMng.h"
#include "Popups/Friends/TitleMatch.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "UI/Messages.h"

static void Send_Title(MessageId id, int title) { Send(id, OptionRequest(title)); }

void CTitleMatches::AskForQueue(int title) { Send_Title(MSG_TITLE_QUEUE_REQ, title); }

// Shows the news of a title match once nothing else is open, and removes it when the room closes.
void CTitleMatches::Follow() {
    const bool listed = m_nTitleRoom && RoomList().Find_Room(m_nTitleRoom);
    // Only a change from listed to not listed means that the room has closed. A room that has not
    // appeared yet is unlisted both before and now, so its news is kept.
    if (std::exchange(m_bTitleRoomListed, listed) && !listed) {
        m_TitleMatch.reset();
        Close_Popup(&m_Lobby, kTitleMatch);
    }
    Node* before = Find_Popup(&m_Lobby, kTitleMatch);
    // News may replace an older news popup but nothing else: the top layer must be that popup or,
    // if there is none, the lobby itself. Otherwise the match stays stored for a later call.
    if (!m_TitleMatch || TopLayer(&m_Lobby) != (before ? before : &m_Lobby)) return;
    Close_Popup(&m_Lobby, kTitleMatch);
    // Taking the match out empties the member, so the next call does not show the same news again.
    const TITLE_MATCH_INFO match = *std::exchange(m_TitleMatch, {});
    CUI_TitleMatchPopup::create(match)->showPopup(
        &m_Lobby, {.tag = kTitleMatch, .on_result = [this, room = match.room_number](int result) {
                       if (result == CUI_TitleMatchPopup::kWatch) m_Lobby.EnterRoom(room, true);
                   }});
}

void CTitleMatches::ShowTitleQueue(const TITLE_QUEUE& queue) {
    if (queue.result == QUEUE_CLOSED) Alarm_msg(&m_Lobby, Txt::ReserveClosed, 1);
    if (queue.result == QUEUE_NO_HOLDER) Alarm_msg(&m_Lobby, Txt::HolderUnavailable, 1);
    // Only results from QUEUE_FOLLOWS upwards go on to the popup, and an index of FAME_TITLES or
    // more names no title.
    if (queue.result < QUEUE_FOLLOWS || queue.index >= FAME_TITLES) return;
    Close_Popup(&m_Lobby, kTitleQueue);
    CUI_vsRequestPopup::create(queue.index, queue.places)
        ->showPopup(&m_Lobby, {.tag = kTitleQueue, .on_result = [title = queue.index](int result) {
                                   if (result == CUI_vsRequestPopup::kReserve) Send_Title(MSG_TITLE_RESERVE_REQ, title);
                                   if (result == CUI_vsRequestPopup::kWithdraw) Send_Title(MSG_TITLE_CANCEL_REQ, title);
                               }});
}

static Txt ReservationText(int result) {
    switch (static_cast<RESERVE_RESULT>(result)) {
        case RESERVE_DONE: return Txt::Reserved;
        case RESERVE_FAILED: return Txt::ReserveRefused;
        case RESERVE_QUEUE_FULL: return Txt::ReserveQueueFull;
        case RESERVE_NO_HOLDER: return Txt::HolderUnavailable;
        case RESERVE_QUEUES_ALREADY: return Txt::ReserveAlreadyQueued;
        case RESERVE_NOT_9DAN: return Txt::ReserveNeedsNineDan;
        case RESERVE_TOO_FEW_COINS: return Txt::ReserveNeedsCoins;
    }
    // A code without a text closes the queue popup silently, since `answered` shows no message for
    // Txt::None.
    return Txt::None;
}

bool CTitleMatches::OnMessage(int id, MsgReader& body) {
    const auto answered = [this](Txt text) {
        Close_Popup(&m_Lobby, kTitleQueue);
        if (text != Txt::None) Alarm_msg(&m_Lobby, text, 1);
    };
    switch (id) {
        case MSG_TITLE_MATCH_NTF:
            if (TITLE_MATCH_INFO match; body.Take(match)) {
                m_TitleMatch = match;
                m_nTitleRoom = match.room_number;
                // The new room may not be in the list yet. A true left over from the last match
                // would make Follow take it for closed and drop this news.
                m_bTitleRoomListed = false;
            }
            return true;
        case MSG_TITLE_QUEUE_RES:
            if (TITLE_QUEUE queue; body.Take(queue)) ShowTitleQueue(queue);
            return true;
        case MSG_TITLE_RESERVE_RES:
            if (TITLE_QUEUE queue; body.Take(queue)) answered(ReservationText(queue.result));
            return true;
        case MSG_TITLE_CANCEL_RES:
            if (TITLE_QUEUE_SHORT queue; body.Take(queue))
                answered(queue.result == PLAIN_YES ? Txt::ReserveCancelled : Txt::None);
            return true;
        default: return false;
    }
}
