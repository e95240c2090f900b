/*
 * Handles two kinds of server messages for the lobby: rankings, and matches for a title. Ranking
 * answers go into Rankers(), from which m_RankList draws the open sub tab. News of a title match
 * is first stored by OnTitleMessage and shown later by ShowTitleMatch, which therefore has to be
 * called repeatedly. Answers about the queue for a title open or close a popup at once, and the
 * popup's buttons send the next request.
 */
#include <algorithm>

#include "Net/SocketMng.h"
#include "Popups/Friends/TitleMatch.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "State/Rewards.h"
#include "UI/Messages.h"

static void Send_Title(MessageId id, int title) { Send(id, OPTION_MSG{0, static_cast<uint8_t>(title), 0, 0}); }

// ---- the tab ----

void CLobbyScene::Make_RankTab() {
    // The callbacks have to be in place before UpdateStarRankTab makes the rows that use them.
    m_RankList.on_buy_title = [this] { ShowFameShop(); };
    m_RankList.on_challenge = [](int title) { Send_Title(MSG_TITLE_QUEUE_REQ, title); };
    UpdateStarRankTab(CRankListView::kFameTitles);
}

void CLobbyScene::UpdateStarRankTab(int tab) {
    // OnRankingMessage reads this value to tell whether the titles are on screen.
    Config().lobby.sub_tab = tab;
    // The texts are in the order of CRankListView::Kind, because the chosen index is cast to it:
    // index 3 is both the level ranking and kLevel.
    Make_SubTabs({.texts = {Txt::WinRateRanking, Txt::TitleRanking, Txt::StarRanking, Txt::LevelRanking},
                  .open = tab,
                  .on_open = [this](int index) { UpdateStarRankTab(index); },
                  .step = 169,
                  .tag = kRankings,
                  .on = "lobby/starrank/ranking_top_%s2.webp",
                  .off = "lobby/starrank/ranking_top_%s1.webp",
                  .ink = kPlumInk,
                  .outline = {126, 66, 146},
                  .size = 28});
    m_RankList.Create(m_pTab, static_cast<CRankListView::Kind>(tab));
}

// ---- rankings ----

template <class ROW>
static std::vector<ROW> WithNames(std::vector<ROW> rows) {
    // Rows are numbered by their index when drawn, so removing the nameless ones also closes the
    // gaps in the places.
    std::erase_if(rows, [](const ROW& row) { return !row.name[0]; });
    return rows;
}

static void TakeRankings(MsgReader& body) {
    int32_t count = 0;
    std::vector<S_MULTIRANKER_INFO> win_rate;
    std::vector<S_GAMERANKER_INFO> stars;
    std::vector<S_TITLENAME_INFO> titles;
    // One count serves the first two lists, and FAME_TITLES rows follow without a count. Nothing
    // is stored unless all of it could be read.
    if (!body.Take(count) || !body.Take(win_rate, count) || !body.Take(stars, count) || !body.Take(titles, FAME_TITLES))
        return;
    Rankers().win_rate.Set(WithNames(std::move(win_rate)));
    Rankers().star_points.Set(WithNames(std::move(stars)));
    // The titles are not filtered: row 4 has to stay title 4 even if title 3 is vacant.
    Rankers().fame_titles.Set(std::move(titles));
    // The old level ranking is emptied here and stays so until the answer to Send_LevelRanking
    // arrives.
    Rankers().level_rank.Set({});
    Send_LevelRanking();
    // How does the coupon advert stand? Once a run
    if (Config().own.coupon_stamps < kAdvertRow && !std::exchange(Config().adverts.coupon_asked, true))
        Send(MSG_AD_COUPON_REQ, int32_t{1});
}

bool CLobbyScene::OnRankingMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_RANKING_RES: TakeRankings(body); return true;
        case MSG_LEVEL_RANKING_RES:
            // The rows arrive as an array of fixed length, so WithNames drops the unused ones.
            if (LEVEL_RANKING ranking; body.Take(ranking))
                Rankers().level_rank.Set(WithNames(std::vector(std::begin(ranking.rows), std::end(ranking.rows))));
            return true;
        case MSG_FAME_TITLE_NTF: {
            FAME_TITLE_CHANGE change;
            // The index is checked before it reaches Replace. The message counts as handled even
            // if it is refused.
            if (!body.Take(change) || change.index < 0 || change.index >= FAME_TITLES) return true;
            S_TITLENAME_INFO row{};
            // Only held == 1 fills in the name. The new row starts from zero, so a new holder has
            // no defences yet.
            if (change.held == 1) Put(row.name, Str(change.name));
            const bool shown = m_nTab == kRanks && Config().lobby.sub_tab == CRankListView::kFameTitles;
            // Replace comes first in the condition, so the title is stored even when the list is
            // not on screen to be drawn again.
            if (Rankers().fame_titles.Replace(change.index, {&row, 1}) && shown)
                m_RankList.Create(m_pTab, CRankListView::kFameTitles);
            return true;
        }
        default: return false;
    }
}

// ---- matches for a title ----

// The news waits until the player has nothing else before him, and goes when the room does.
void CLobbyScene::ShowTitleMatch() {
    const bool listed = m_nTitleRoom && RoomList().Find_Room(m_nTitleRoom);
    // Only the step from listed to not listed drops the news. A room that has not appeared in the
    // list yet does not count as gone, which is why a new match resets the flag to false.
    if (std::exchange(m_bTitleRoomListed, listed) && !listed) {
        m_TitleMatch.reset();
        Close_Popup(this, kTitleMatch);
    }
    Node* before = Find_Popup(this, kTitleMatch);
    // The news may replace its own older popup, but any other layer on top makes it wait in
    // m_TitleMatch for a later call.
    if (!m_TitleMatch || TopLayer(this) != (before ? before : this)) return;
    Close_Popup(this, kTitleMatch);
    // Taking the match out makes sure it is shown once. m_nTitleRoom stays set, so the popup can
    // still be closed when the room goes.
    const TITLE_MATCH_INFO match = *std::exchange(m_TitleMatch, {});
    CUI_TitleMatchPopup::create(match)->showPopup(
        this, {.tag = kTitleMatch, .on_result = [this, room = match.room_number](int result) {
                   if (result == CUI_TitleMatchPopup::kWatch) EnterRoom(room, true);
               }});
}

void CLobbyScene::ShowTitleQueue(const TITLE_QUEUE& queue) {
    if (queue.result == QUEUE_CLOSED) Alarm_msg(this, Txt::ReserveClosed, 1);
    if (queue.result == QUEUE_NO_HOLDER) Alarm_msg(this, Txt::HolderUnavailable, 1);
    // Lower results bring no queue to show, and an index past the last title is ignored.
    if (queue.result < QUEUE_FOLLOWS || queue.index >= FAME_TITLES) return;
    // An open queue popup goes first, so a second answer replaces it instead of lying on top of
    // it.
    Close_Popup(this, kTitleQueue);
    CUI_vsRequestPopup::create(queue.index, queue.places)
        ->showPopup(this, {.tag = kTitleQueue, .on_result = [title = queue.index](int result) {
                               if (result == CUI_vsRequestPopup::kReserve) Send_Title(MSG_TITLE_RESERVE_REQ, title);
                               if (result == CUI_vsRequestPopup::kWithdraw) Send_Title(MSG_TITLE_CANCEL_REQ, title);
                           }});
}

static Txt ReservationText(int result) {
    // A number that matches no case ends at Txt::None, for which OnTitleMessage closes the popup
    // without a message.
    switch (static_cast<RESERVE_RESULT>(result)) {
        case RESERVE_DONE: return Txt::Reserved;
        case RESERVE_FAILED: return Txt::ReserveRefused;
        case RESERVE_QUEUE_FULL: return Txt::ReserveQueueFull;
        case RESERVE_NO_HOLDER: return Txt::HolderUnavailable;
        case RESERVE_QUEUES_ALREADY: return Txt::ReserveAlreadyQueued;
        case RESERVE_NOT_9DAN: return Txt::ReserveNeedsNineDan;
        case RESERVE_TOO_FEW_COINS: return Txt::ReserveNeedsCoins;
    }
    return Txt::None;
}

bool CLobbyScene::OnTitleMessage(int id, MsgReader& body) {
    // Closes the queue popup on any answer, then reports above the lobby if there is something to
    // say.
    const auto answered = [this](Txt text) {
        Close_Popup(this, kTitleQueue);
        if (text != Txt::None) Alarm_msg(this, text, 1);
    };
    switch (id) {
        case MSG_TITLE_MATCH_NTF:
            if (TITLE_MATCH_INFO match; body.Take(match)) {
                // The match is only stored here. A newer one overwrites one that is still waiting,
                // and the room number is kept apart because it is needed after the news has been
                // shown.
                m_TitleMatch = match;
                m_nTitleRoom = match.room_number;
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
            // Only a successful withdrawal is reported; any other result just closes the popup.
            if (TITLE_QUEUE_SHORT queue; body.Take(queue))
                answered(queue.result == PLAIN_YES ? Txt::ReserveCancelled : Txt::None);
            return true;
        default: return false;
    }
}
