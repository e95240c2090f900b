/*
 * Runs the rankings tab of the lobby and stores the rankings that the server sends. TakeRankings
 * fills the lists in Rankers() and asks for the level ranking, which TakeLevelRanking stores when
 * it arrives. The tab draws from that store, so new data shows only when m_RankList is created
 * again, as OnMessage does for titles.
 */
#include <algorithm>

#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "State/Rewards.h"
#include "UI/Messages.h"

// ---- the tab ----

void CRankTab::Make() {
    // Both callbacks are set before the first list is made. The tab opens on the titles, whatever
    // sub tab was stored.
    m_RankList.on_buy_title = [this] { m_Lobby.m_Shop.ShowFameShop(); };
    m_RankList.on_challenge = CTitleMatches::AskForQueue;
    UpdateStarRankTab(CRankListView::kFameTitles);
}

void CRankTab::UpdateStarRankTab(int tab) {
    Config().lobby.sub_tab = tab;
    // The order of the texts has to follow CRankListView::Kind, since the index is cast to it
    // below: 1 is the title ranking and kFameTitles.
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
    std::erase_if(rows, [](const ROW& row) { return !row.name[0]; });
    return rows;
}

void TakeRankings(MsgReader& body) {
    int32_t count = 0;
    std::vector<S_MULTIRANKER_INFO> win_rate;
    std::vector<S_GAMERANKER_INFO> stars;
    std::vector<S_TITLENAME_INFO> titles;
    // The lists for win rate and stars share one count, while the titles have a fixed number. A
    // short message returns before the first Set and leaves the old rankings whole.
    if (!body.Take(count) || !body.Take(win_rate, count) || !body.Take(stars, count) || !body.Take(titles, FAME_TITLES))
        return;
    Rankers().win_rate.Set(WithNames(std::move(win_rate)));
    Rankers().star_points.Set(WithNames(std::move(stars)));
    // Titles keep their nameless rows, because the position in the list is the title's number.
    Rankers().fame_titles.Set(std::move(titles));
    Rankers().level_rank.Set({});
    Send_LevelRanking();
    // Asks for the state of the coupon advert, once a login.
    if (Config().own.coupon_stamps < kAdvertRow && !std::exchange(Config().adverts.coupon_asked, true))
        Send(MSG_AD_COUPON_REQ, int32_t{1});
}

void TakeLevelRanking(MsgReader& body) {
    if (LEVEL_RANKING ranking; body.Take(ranking))
        Rankers().level_rank.Set(WithNames(std::vector(std::begin(ranking.rows), std::end(ranking.rows))));
}

bool TakeFameTitle(MsgReader& body) {
    FAME_TITLE_CHANGE change;
    if (!body.Take(change) || change.index < 0 || change.index >= FAME_TITLES) return false;
    S_TITLENAME_INFO row{};
    // If held is not 1 the name stays empty, which the list shows as vacant.
    if (change.held == 1) Put(row.name, Str(change.name));
    return Rankers().fame_titles.Replace(change.index, {&row, 1});
}

bool CRankTab::OnMessage(int id, MsgReader& body) {
    if (id != MSG_FAME_TITLE_NTF) return false;
    const bool shown = IsOpen() && Config().lobby.sub_tab == CRankListView::kFameTitles;
    // TakeFameTitle stands first so that the change is stored even while another list is shown.
    if (TakeFameTitle(body) && shown) m_RankList.Create(m_pTab, CRankListView::kFameTitles);
    return true;
}
