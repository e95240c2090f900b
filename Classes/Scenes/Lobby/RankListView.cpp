/*
 * Draws one of the rankings as a list of rows. Create picks a stored list from Rankers() and a
 * function that fills its rows, and Make_Ranking joins the two in a list whose rows are a bar with
 * the texts on top. The row functions share the three columns, so crests, names and values line
 * up. Rows only report taps on their buttons through on_buy_title and on_challenge, which the
 * owner has to set.
 */
#include "Scenes/Lobby/RankListView.h"

#include "Popups/Shop/BuyFame.h"
#include "State/ConfigInfo.h"
#include "UI/Crest.h"

static constexpr const char* kBar = "lobby/ranking_list_bar.webp";
static constexpr float kSign = -270, kName = -35, kValue = 240;  // columns

static void Make_Name(Node* row, const std::string& name, Rgb color = kWhite) {
    if (name.empty()) return Row_Text(row, {.text = Txt::Vacant, .x = kName, .size = 32, .color = kMist});
    // The name is measured at size 32: up to 350 wide it stays at 32, and anything wider is drawn
    // at 24.
    Row_Text(row, {.text = name, .x = kName, .size = Label::measure(name, 32) > 350 ? 24 : 32, .color = color});
}

// The unused last parameter is the row index. It has to stay, because Make_Ranking calls every row
// function with the same three arguments.
static void Make_TextInfo_WinRate(Node* row, const S_MULTIRANKER_INFO& user, int) {
    Make_Name(row, Str(user.name));
    // Without a name the row ends at the vacant text, with no crest and no rate.
    if (!user.name[0]) return;
    Make_Crest(row, user.title_icon + 1, CrestSize::Middle, OnRow(row, {.x = kSign}));
    Row_Text(row, {.text = std::to_string(user.win_rate) + Text(Txt::WinRateUnit), .x = kValue, .size = 32});
}

// A row of the rankings by stars and by level
template <class ROW>
static void Make_TextInfo_Points(Node* row, const ROW& user, int index) {
    // Places 1 to 3 have pictures of their own and all later ones share the fourth: index 9 is
    // place 10, drawn as "10" on ranking_level_4.
    const int place = index + 1;
    Make_Sprite(
        row, OnRow(row, {.file = "lobby/ranking_level_" + std::to_string(std::min(place, 4)) + ".webp", .x = kSign}));
    Row_Text(row, {.text = std::to_string(place), .x = kSign, .size = 32});
    Make_Name(row, Str(user.name));
    Row_Text(row, {.text = "( " + std::to_string(user.points) + " )", .x = kValue, .size = 32});
}

void CRankListView::Make_TextInfo_FameTitle(Node* row, const S_TITLENAME_INFO& holder, int title) {
    Make_Crest(row, title + 1, CrestSize::Middle, OnRow(row, {.x = kSign}));
    Make_Name(row, Str(holder.name), kYellow);
    const USER_RECORD& own = Config().own;
    const bool held = holder.name[0];
    // The user's fame_title is 0 for none, otherwise the title's index + 1, so the holder of title
    // 2 has 3 and gets no button in that row. A 9 dan may challenge for a held title even if he
    // has another one, but a vacant title needs FAME_PRICE stars and no title at all.
    if (own.rank >= RANK_NINE_DAN && own.fame_title != title + 1 &&
        (held || (own.stars >= FAME_PRICE && own.fame_title == 0))) {
        // The button keeps the value of held from when the row was made, so the list has to be
        // created again when a title changes hands.
        Row_Button(row,
                   {.file = "popup/popup_buy_bt_1.webp",
                    .text = held ? Txt::Challenge : Txt::BuyTitle,
                    .x = kValue,
                    .tag = kFirstButton + title,
                    .color = {20, 20, 20}},
                   [this, held, title] { held ? on_challenge(title) : on_buy_title(); });
    } else if (held) {
        Row_Text(row, {.text = Counted(holder.defences, Txt::DefencesUnit), .x = kValue, .size = 28});
    } else {
        Make_Sprite(row, OnRow(row, {.file = "game/game_top_star_icon.webp", .x = kValue - 40}));
        Row_Text(row, {.text = std::to_string(FAME_PRICE), .x = kValue + 20, .size = 32});
    }
}

template <class ROW, class MAKE>
void CRankListView::Make_Ranking(Node* parent, std::vector<ROW> rows, MAKE make, Txt empty) {
    // The row callback owns a copy of the rows, so a later change in Rankers() cannot pull them
    // away, but it does not show until the next Create.
    Make_List(parent, {.y = 185,
                       .height = 880,
                       .row_height = 88,
                       .tag = kList,
                       .count = static_cast<int>(rows.size()),
                       .empty_text = Text(empty),
                       .empty_picture = kBar,
                       .make_row = [rows, make](Node* row, int index) {
                           Row_Ground(row, kBar);
                           make(row, rows[index], index);
                       }});
}

void CRankListView::Create(Node* parent, Kind kind) {
    const CRankerUserList& lists = Rankers();
    switch (kind) {
        case kWinRate: return Make_Ranking(parent, lists.win_rate.Get(), Make_TextInfo_WinRate);
        case kFameTitles:
            // The bound row function and its buttons hold this pointer, so the view has to outlive
            // the rows it makes.
            return Make_Ranking(parent, lists.fame_titles.Get(),
                                std::bind_front(&CRankListView::Make_TextInfo_FameTitle, this));
        case kStarPoints: return Make_Ranking(parent, lists.star_points.Get(), Make_TextInfo_Points<S_GAMERANKER_INFO>);
        case kLevel:
            return Make_Ranking(parent, lists.level_rank.Get(), Make_TextInfo_Points<S_LEVEL_RANKER_INFO>,
                                Txt::NoRanking);
    }
}
