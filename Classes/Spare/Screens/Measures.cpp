/*
 * Looks up the position or the font size of a part by the screen or popup that owns it and by its
 * tag. Both public functions build a table of rows and hand it to Find, which returns the value of
 * the first row that fits. A pair without a row gives no position, while the font size falls back
 * to a default. The tables are built anew on each call, so entries that depend on the member grade
 * or the language follow the present state.
 */
#include <algorithm>
#include <vector>

#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/JungsukScene.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Spare/Screens/Unbound.h"

namespace {

using enum Measured;
using Lobby = CLobbyScene;
using Computer = CAIGameScene;
using Together = CTogetherGameScene;
using Joseki = CJungsukScene;

// One row of a table: a value shared by some tags of one owner. The owner is part of the key
// because tag numbers repeat between screens; 100, for example, occurs under kItem, kGreeting and
// kProfile with different measures.
template <class VALUE>
struct Measure {
    Measured owner;
    std::vector<int> tags;
    // A Vec2 in the table of positions, an int in the table of font sizes.
    VALUE value;
};

// Both the owner and one of the tags must match: kProfile with 30 finds the row of 19, 28, 30 and
// 32. The rows are tried in order, so if two rows of one owner held the same tag, the earlier one
// would win.
template <class VALUE>
std::optional<VALUE> Find(const std::vector<Measure<VALUE>>& measures, Measured owner, int tag) {
    for (const auto& measure : measures)
        if (measure.owner == owner && std::ranges::count(measure.tags, tag)) return measure.value;
    // An empty result keeps a missing entry apart from a real position of 0, 0, which the title's
    // tag 0 has.
    return std::nullopt;
}

// Both tables ask this for kRecordLists, so the position and the text size change together: gold
// members get x -268 and size 24 instead of -250 and 32.
bool HasFiveRecordLists() { return Config().own.member_grade == MEMBER_GOLD; }

}  // namespace

// The caller has to test the result before using it, because a tag without a row yields no value.
// As an example, kItem with tag 5 reaches the last row and gives 0, 320.
std::optional<Vec2> Get_Position(Measured owner, int tag) {
    // Rows that use the scenes' constants follow a change of those constants, but the bare
    // numbers, such as 132 or 177, have to be kept in step by hand. Tags in one row share a place,
    // as kJudge and kJudgeClose do. In the games without the server the row of buttons is spaced
    // 180 units apart, from -270 to 270, so a button moved alone would break the even spacing.
    return Find<Vec2>({{kTitle, {0}, {0, 0}},
                       {kTitle, {5}, {0, 450}},
                       {kTitle, {17}, {-222, 560}},
                       {kTitle, {23}, {0, -300}},
                       {kTitle, {24}, {0, -255}},
                       {kTitle, {25}, {0, 225}},
                       {kTitle, {26}, {0, 420}},
                       {kLobby, {Lobby::kGround}, {0, 0}},
                       {kLobby, {Lobby::kLogo}, {-95, -585}},
                       {kLobby, {Lobby::kMatchTab}, {-282, -432}},
                       {kLobby, {Lobby::kWatchTab}, {-141, -432}},
                       {kLobby, {Lobby::kRankTab}, {0, -432}},
                       {kLobby, {Lobby::kRecordTab}, {141, -432}},
                       {kLobby, {Lobby::kFriendTab}, {282, -432}},
                       {kLobby, {CMyGiboListView::kList, CWatchListView::kList}, {0, 10}},
                       {kLobby, {Lobby::kBigButton}, {0, 395}},
                       {kLobby, {Lobby::kDeleteButton}, {0, 544}},
                       {kLobby, {Lobby::kMyInfo}, {-295, 395}},
                       {kLobby, {Lobby::kSinglePlay}, {-190, 395}},
                       {kLobby, {Lobby::kDisplay}, {190, 395}},
                       {kLobby, {Lobby::kSettings}, {295, 395}},
                       {kLobby, {Lobby::kUserLine}, {0, -505}},
                       {kLobby, {Lobby::kRecordLists}, {HasFiveRecordLists() ? -268.f : -250.f, -310}},
                       {kLobby, {Lobby::kFriendLists}, {-166, -310}},
                       {kLobby, {Lobby::kFriendLists + 4}, {166, -310}},
                       {kLobby, {Lobby::kWatchKinds}, {-223, -310}},
                       {kLobby, {Lobby::kWatchKinds + 2, Lobby::kRankings + 1}, {0, -310}},
                       {kLobby, {Lobby::kWatchKinds + 4, Lobby::kRankings + 2}, {223, -310}},
                       {kLobby, {Lobby::kRankings}, {-253.5f, -310}},
                       {kLobby, {132}, {-286, 532}},
                       {kLobby, {177}, {210, 532}},
                       {kLobby, {CFriendTable::kList}, {22, 350}},
                       {kLobby, {CFriendTable::kList + 1}, {0, -193}},
                       {kLobby, {Lobby::kClock}, {0, -507}},
                       {kLobby, {Lobby::kNoticeBar}, {0, -760}},
                       {kLobby, {2000}, {210, -507}},
                       {kComputer, {Computer::kPlace}, {0, 324}},
                       {kComputer, {Computer::kGiveUp}, {-270, 435}},
                       {kComputer, {Computer::kPass}, {-90, 435}},
                       {kComputer, {Computer::kExit}, {90, 435}},
                       {kComputer, {Computer::kJudge, Computer::kJudgeClose}, {270, 435}},
                       {kTogether, {Together::kBlackPlace}, {260, 330}},
                       {kTogether, {Together::kCount, Together::kMark}, {-270, 435}},
                       {kTogether, {Together::kJudge, Together::kJudgeClose}, {-90, 435}},
                       {kTogether, {Together::kRematch}, {90, 435}},
                       {kTogether, {Together::kExit}, {270, 435}},
                       {kJoseki, {Joseki::kFirst}, {-270, 435}},
                       {kJoseki, {Joseki::kBack}, {-90, 435}},
                       {kJoseki, {Joseki::kMenu}, {90, 435}},
                       {kJoseki, {Joseki::kLeave}, {270, 435}},
                       {kItem, {100}, {0, -220}},
                       {kItem, {101}, {0, 70}},
                       {kItem, {102}, {0, -115}},
                       {kItem, {2, 3, 4, 5, 7, 8}, {0, 320}}},
                      owner, tag);
}

// Finds the base size first and adds the lobby's extra afterwards. The result is therefore not
// always the number in the table.
int Get_FontSize(Measured owner, int tag) {
    // The ByNation and grade expressions are evaluated for the whole table before the search
    // starts, not just for the row that fits. A size that is the same in each language stands as a
    // plain number.
    const int size = Find<int>({{kLobby, {Lobby::kTabPicture, Lobby::kFriendLists, Lobby::kWatchKinds + 2}, 32},
                                {kLobby, {Lobby::kMatchTab}, ByNation(36, 32, 32, 32)},
                                {kLobby, {Lobby::kRecordLists}, HasFiveRecordLists() ? 24 : 32},
                                {kLobby, {Lobby::kWatchKinds}, ByNation(32, 32, 22, 48)},
                                {kLobby, {Lobby::kRankings}, 24},
                                {kComputer, {Computer::kPass, 25, 26, 30, 31}, ByNation(24, 16, 16, 16)},
                                {kComputer, {Computer::kExit}, ByNation(28, 24, 24, 24)},
                                {kComputer, {Computer::kMoveCount}, ByNation(28, 16, 16, 16)},
                                {kTogether, {7, 8, 9, 10, 11, 12}, ByNation(20, 16, 16, 16)},
                                {kTogether, {19}, ByNation(24, 16, 16, 16)},
                                {kTogether, {Together::kExit}, ByNation(24, 22, 22, 22)},
                                {kTogether, {35, 36, 40, 41}, ByNation(28, 20, 20, 20)},
                                {kTogether, {59}, ByNation(28, 16, 16, 16)},
                                {kTogetherSetup, {11, 12, 13}, ByNation(36, 36, 36, 28)},
                                {kGameRequest, {10}, ByNation(28, 28, 28, 24)},
                                {kDisconnect, {10}, ByNation(24, 24, 24, 20)},
                                {kGreeting, {100}, ByNation(44, 44, 36, 36)},
                                {kPlayerDetails, {6}, ByNation(24, 24, 24, 20)},
                                {kPlayerDetails, {7}, ByNation(24, 24, 24, 16)},
                                {kProfile, {19, 28, 30, 32}, ByNation(32, 28, 28, 24)},
                                {kProfile, {21}, ByNation(32, 24, 24, 24)},
                                {kProfile, {23}, ByNation(32, 24, 28, 24)},
                                {kProfile, {24}, ByNation(28, 24, 24, 20)},
                                {kProfile, {34}, ByNation(32, 28, 20, 20)},
                                {kProfile, {99}, ByNation(24, 24, 20, 20)},
                                {kProfile, {100}, 24},
                                {kGoldShop, {34}, ByNation(48, 40, 40, 48)},
                                {kLogIn, {9}, ByNation(24, 20, 20, 20)},
                                {kRecordRow, {6}, ByNation(32, 32, 32, 24)},
                                {kRecordRow, {7}, ByNation(28, 28, 28, 24)},
                                {kRecordRow, {8}, ByNation(28, 28, 28, 20)}},
                               owner, tag)
                         .value_or(28);
    // The extra applies to the lobby alone, and to its default size too. Where ByNation picks its
    // first value, kMatchTab gives 36 + 4 = 40 and a lobby tag without a row 28 + 4 = 32; with the
    // other three choices nothing is added.
    return size + (owner == kLobby ? ByNation(4, 0, 0, 0) : 0);
}
