#include <gtest/gtest.h>

#include <csignal>
#include <cstdio>
#include <set>
#include <tuple>

#include "BadukAiEngine/life/OwlQuery.h"
#include "DrawnPatterns.h"

using namespace zavgo;

// The matchers find in their tables what the drawings show

namespace {

using Match = std::tuple<std::string, int, int>;  // pattern, anchor, symmetry

std::set<Match> MatchesOf(pattern_db* db, int color, signed char* goal = nullptr) {
    std::set<Match> matches;
    const auto callback = [](int anchor, int, pattern* p, int trans, void* data) {
        static_cast<std::set<Match>*>(data)->emplace(p->pattern_name, anchor, trans);
    };
    matchpat_goal_anchor(callback, color, db, &matches, goal, 0);
    return matches;
}

// The matches that are found by comparing the board with the drawings, point by point
std::set<Match> MatchesOfDrawings(const pattern_db* db, int color) {
    std::set<Match> matches;
    for (const Patterns::Pattern& pattern : DrawnPatterns()) {
        if (DatabaseOf(pattern) != db) continue;
        const int count = Patterns::Symmetries(pattern);
        for (int t = count == 5 ? 2 : 0; t < (count == 5 ? 6 : count); ++t) {
            for (int row = 0; row < board_size; ++row) {
                for (int column = 0; column < board_size; ++column) {
                    if (board[point_at(row, column)] == EMPTY) continue;
                    const Laid laid{&pattern, {row, column}, t, color};
                    if (laid.Fits()) matches.emplace(pattern.name, point_at(row, column), t);
                }
            }
        }
    }
    return matches;
}

void Lay(const Laid& laid, std::mt19937& random) {
    for (int row = 0; row < laid.pattern->Height(); ++row) {
        for (int column = 0; column < laid.pattern->Width(); ++column) {
            if (!Laid::IsOnBoard(laid.On({row, column}))) continue;
            signed char& stone = board[laid.Point({row, column})];
            do stone = static_cast<signed char>(random() % 3);
            while (!laid.Accepts(laid.pattern->At({row, column}), stone));
        }
    }
}

class PatternTest : public testing::Test {
protected:
    void SetUp() override {
        StartGenerator();
        for (dragon_data& d : dragon) d.status = UNKNOWN;
    }
    void TearDown() override { zavgo_clear_board(19); }
    std::mt19937 m_random{4};
};

}  // namespace

// Boards strewn with patterns, so that there is something to find. Only the stones are set, since matchers look at
// nothing else.
TEST_F(PatternTest, MatchersAgreeWithTheDrawings) {
    size_t found = 0;
    for (int round = 0; round < 60; ++round) {
        zavgo_clear_board(round % 3 == 0 ? 9 : round % 3 == 1 ? 13 : 19);
        const Patterns::Pattern* some = nullptr;
        for (int i = 0; i < 12; ++i) {
            some = &DrawnPatterns()[m_random() % DrawnPatterns().size()];
            Laid laid{some, {}, static_cast<int>(m_random() % 8), 1 + static_cast<int>(m_random() % 2)};
            if (FindPlace(laid, m_random)) Lay(laid, m_random);
        }
        pattern_db* const db = DatabaseOf(*some);
        for (int color : {WHITE, BLACK}) {
            const std::set<Match> matches = MatchesOf(db, color);
            ASSERT_EQ(matches, MatchesOfDrawings(db, color)) << some->database->name << " in round " << round;
            found += matches.size();
        }
    }
    EXPECT_GT(found, 100u);
}

// A pattern is found where it lies, with its move, whichever way the board is turned and whoever is to play; and not
// when any of its points has changed.
TEST_F(PatternTest, EveryPatternIsFoundOnItsDrawingOnly) {
    for (const Patterns::Pattern& drawn : DrawnPatterns()) {
        for (int view = 0; view < 16; ++view) {
            zavgo_clear_board(19);
            Laid laid{&drawn, {}, view % 8, view < 8 ? WHITE : BLACK};
            ASSERT_TRUE(FindPlace(laid, m_random)) << drawn.name;
            Lay(laid, m_random);
            const auto is_found = [&] {
                for (const auto& [name, anchor, trans] : MatchesOf(DatabaseOf(drawn), laid.own)) {
                    // a symmetric drawing may be found from another of its stones
                    const Laid found{&drawn, {anchor / 20 - 1, anchor % 20 - 1}, trans, laid.own};
                    if (name != drawn.name || found.Points() != laid.Points()) continue;
                    EXPECT_EQ(anchor + transformation[RecordOf(drawn)->move_index][trans], found.Move()) << name;
                    return true;
                }
                return false;
            };
            ASSERT_TRUE(is_found()) << drawn.name << " in view " << view;
            if (view % 8 != 0) continue;
            for (const auto& [pos, point] : laid.Points()) {
                const signed char before = board[pos];
                for (int other = EMPTY; other <= BLACK; ++other) {
                    if (laid.Accepts(point, other)) continue;
                    board[pos] = static_cast<signed char>(other);
                    ASSERT_FALSE(is_found()) << drawn.name << " with another stone at " << pos;
                }
                board[pos] = before;
            }
        }
    }
}

// The automata skip anchors that are far from the goal, but must still find every pattern that reaches it.
TEST_F(PatternTest, AGoalIsReachedFromEveryListedStone) {
    for (const Patterns::Pattern& drawn : DrawnPatterns()) {
        if (!drawn.database->listed) continue;
        zavgo_clear_board(19);
        Laid laid{&drawn, {}, static_cast<int>(m_random() % 8), WHITE};
        ASSERT_TRUE(FindPlace(laid, m_random)) << drawn.name;
        Lay(laid, m_random);
        for (const Patterns::ListedPoint& listed : Patterns::ListedPoints(drawn)) {
            const int pos =
                laid.Point({drawn.anchor.row + listed.place.row, drawn.anchor.column + listed.place.column});
            if (board[pos] == EMPTY) continue;
            signed char goal[BOARDSIZE] = {};
            goal[pos] = 1;
            const std::set<Match> matches = MatchesOf(DatabaseOf(drawn), WHITE, goal);
            EXPECT_TRUE(std::ranges::any_of(matches, [&](const Match& m) { return std::get<0>(m) == drawn.name; }))
                << drawn.name << " from " << pos;
        }
    }
}

// --- the functions

// Cheap conditions are checked before the owl's own readings. These four patterns mix cheap and expensive ones.
TEST_F(PatternTest, CostsOfConditions) {
    const std::map<std::string, float> costs = {
        {"Cut501", 3.106f}, {"DD4", 6.6016f}, {"D1390", 5.41f}, {"D1100", 0.7316f}};
    size_t found = 0;
    for (const Patterns::Pattern& drawn : DrawnPatterns()) {
        const auto cost = costs.find(drawn.name);
        if (cost == costs.end()) continue;
        EXPECT_NEAR(RecordOf(drawn)->check_cost, cost->second, 0.0001) << drawn.name;
        ++found;
    }
    EXPECT_EQ(found, costs.size());
}

namespace {

const char* asked_pattern = "";

void TellAskedPattern(int) { std::fprintf(stderr, "while asking pattern %s\n", asked_pattern); }

// Sets up a random position with the pattern, in which every string has liberties. False if none is found.
bool SetPositionWith(Laid& laid, std::mt19937& random) {
    for (int attempt = 0; attempt < 200; ++attempt) {
        signed char stones[BOARDSIZE];
        zavgo_clear_board(13);
        if (!FindPlace(laid, random)) zavgo_clear_board(19);
        if (!FindPlace(laid, random)) return false;
        Lay(laid, random);
        std::copy_n(board, BOARDSIZE, stones);
        zavgo_clear_board(board_size);
        bool is_legal_position = true;
        for (int pos = 21; pos < POINT_LIMIT && is_legal_position; ++pos) {
            if (IS_STONE(stones[pos])) add_stone(pos, stones[pos]);
        }
        for (int pos = 21; pos < POINT_LIMIT; ++pos) {
            is_legal_position &= board[pos] == stones[pos] && (!IS_STONE(board[pos]) || countlib(pos) > 0);
        }
        if (is_legal_position) return true;
    }
    return false;
}

// Fills the records that functions of patterns read, as they are when the database is matched.
void Analyse(const Laid& laid) {
    set_level(10);
    set_depth_values(10, 0);
    reading_cache_clear();
    make_worms();
    compute_worm_influence();
    if (DatabaseOf(*laid.pattern) == &conn_db) {
        initialize_dragon_data();
        return;
    }
    make_dragons(1);
    if (!laid.pattern->database->states_asset && DatabaseOf(*laid.pattern) != &owl_vital_apat_db) return;
    // Searches a group for which the generator would look for this pattern.
    const int group = DatabaseOf(*laid.pattern) == &owl_defendpat_db ? laid.own : OTHER_COLOR(laid.own);
    for (const auto& [pos, point] : laid.Points()) {
        if (board[pos] != group) continue;
        owl_scan_lunches(set_up_query_with_eyes(pos));
        return;
    }
}

}  // namespace

// The functions may answer yes or no, but they must neither abort the program nor leave a stone on the board.
TEST_F(PatternTest, FunctionsAnswerWhereTheirPatternIsFound) {
    const auto before = std::signal(SIGABRT, TellAskedPattern);
    for (const Patterns::Pattern& drawn : DrawnPatterns()) {
        const pattern* const record = RecordOf(drawn);
        ASSERT_TRUE(record->patn) << drawn.name;
        // The functions of handipat_db answer only while handicap stones are placed.
        if (!record->generated_fn || DatabaseOf(drawn) == &handipat_db) continue;
        asked_pattern = record->pattern_name;
        Laid laid{&drawn, {}, static_cast<int>(m_random() % 8), 1 + static_cast<int>(m_random() % 2)};
        ASSERT_TRUE(SetPositionWith(laid, m_random)) << drawn.name;
        Analyse(laid);
        const Hash_data position = board_hash;
        for (int part : {PATTERN_CONSTRAINT, PATTERN_ACTION, PATTERN_FOLLOWUP}) {
            if (part == PATTERN_ACTION && !drawn.action) continue;
            if (part == PATTERN_FOLLOWUP && !drawn.followup) continue;
            const int answer = record->generated_fn(laid.symmetry, laid.Move(), laid.own, part);
            if (part == PATTERN_CONSTRAINT && !answer) break;
        }
        ASSERT_EQ(stackp, 0) << drawn.name;
        ASSERT_EQ(board_hash, position) << drawn.name;
    }
    std::signal(SIGABRT, before);
}

// Stones that belong together are one group until somebody cuts.
TEST_F(PatternTest, AJumpHoldsUntilItIsCut) {
    const struct {
        const char* board;
        bool connected;
    } cases[] = {
        {". . . . . . . . . . . . . . . . . . . . . . a O . O b . . . . . . . . . . . . . . . . . . . . . .", true},
        {". . . . . . . . . . X . . . . . . X . . . . a O X O b . . . . X . . . . . . . . . . . . . . . . .", false},
    };
    for (const auto& c : cases) {
        const DrawnBoard drawn = SetPosition(c.board);
        set_level(10);
        set_depth_values(10, 0);
        reading_cache_clear();
        make_worms();
        compute_worm_influence();
        make_dragons(1);
        EXPECT_EQ(is_same_dragon(PointOf(drawn, 'a') + 1, PointOf(drawn, 'b') - 1), c.connected) << PrintBoard(drawn);
    }
}

// --- corners and whole boards

namespace {

// How often each move is proposed, and by which pattern
std::map<std::pair<std::string, int>, int> CornerMoves(int color) {
    static std::map<std::pair<std::string, int>, int> moves;
    moves.clear();
    corner_matchpat(
        [](int move, int, corner_pattern* p, int, int*, int) {
            ++moves[{p->pattern_name, move}];
        },
        color, &joseki_db);
    return moves;
}

// Whether the mirror image of the drawing is the same move with the colours exchanged
bool IsTheSameForBoth(const Patterns::Pattern& drawn) {
    bool same = drawn.move.row == drawn.move.column;
    for (int row = 0; row < drawn.Height(); ++row) {
        for (int column = 0; column < drawn.Width(); ++column) {
            same &= (drawn.At({row, column}) == 'O') == (drawn.At({column, row}) == 'X');
        }
    }
    return same;
}

}  // namespace

// Every sequence is found in all corners, along both sides, for both colours; a stray stone silences it.
TEST_F(PatternTest, CornerSequencesAreFoundInEveryCorner) {
    for (const Patterns::Pattern& drawn : DrawnCorners()) {
        for (int view = 0; view < 16; ++view) {
            zavgo_clear_board(view % 2 ? 19 : 15);
            const Patterns::Place inward = Patterns::Transform({1, 1}, view % 8);
            const Patterns::Place corner = {inward.row > 0 ? 0 : board_size - 1,
                                            inward.column > 0 ? 0 : board_size - 1};
            const int own = view < 8 ? WHITE : BLACK;
            const auto point = [&](Patterns::Place place) {
                const Patterns::Place turned = Patterns::Transform(place, view % 8);
                return point_at(corner.row + turned.row, corner.column + turned.column);
            };
            std::vector<Patterns::Place> empty;
            for (int row = 0; row < drawn.Height(); ++row) {
                for (int column = 0; column < drawn.Width(); ++column) {
                    const char stone = drawn.At({row, column});
                    if (stone == '.') empty.push_back({row, column});
                    if (stone == 'O' || stone == 'X') add_stone(point({row, column}), stone == 'O' ? own : 3 - own);
                }
            }
            const std::pair<std::string, int> expected{drawn.name, point(drawn.move)};
            ASSERT_EQ(CornerMoves(own)[expected], 1) << drawn.name << " in view " << view;
            ASSERT_EQ(CornerMoves(3 - own).count(expected), IsTheSameForBoth(drawn)) << drawn.name;
            add_stone(point(empty[m_random() % empty.size()]), WHITE);
            ASSERT_EQ(CornerMoves(own).count(expected), 0u) << drawn.name << " with a stray stone";
        }
    }
}

// The book's seven first moves, each as often as it has mirror images.
TEST_F(PatternTest, TheOpeningBookBeginsOnTheEmptyBoard) {
    static std::map<int, int> moves;
    const auto look_up = [] {
        moves.clear();
        fullboard_matchpat([](int move, fullboard_pattern* record, int) { moves[move] += record->weight; }, BLACK,
                           fuseki19);
    };
    look_up();
    EXPECT_EQ(moves.size(), 4u + 8 + 8 + 1 + 8 + 4 + 4);
    for (int corner : {point_at(3, 3), point_at(3, 15), point_at(15, 3), point_at(15, 15)})
        EXPECT_EQ(moves[corner], 2 * 3977);
    add_stone(point_at(0, 0), BLACK);
    look_up();
    EXPECT_TRUE(moves.empty());
}

// The book was hashed on a board of its own. Play that follows it on the generator's board must meet every record.
TEST_F(PatternTest, EveryRecordOfTheOpeningBookCanBeReached) {
    static std::vector<std::pair<int, const fullboard_pattern*>> hits;
    std::set<const fullboard_pattern*> reached;
    std::vector<int> game;
    const std::function<void(int)> follow = [&](int stones) {
        zavgo_clear_board(19);
        int color = stones && place_fixed_handicap(stones) ? WHITE : BLACK;
        for (const int move : game) zavgo_play_move(move, std::exchange(color, OTHER_COLOR(color)));
        hits.clear();
        fullboard_matchpat([](int move, fullboard_pattern* record, int) { hits.emplace_back(move, record); }, color,
                           fuseki19);
        std::vector<int> moves;
        for (const auto& [move, record] : hits) {
            ASSERT_TRUE(is_legal(move, color)) << record->pattern_name;
            if (reached.insert(record).second) moves.push_back(move);
        }
        for (const int move : moves) {
            game.push_back(move);
            follow(stones);
            game.pop_back();
        }
    };
    for (const int stones : {0, 2, 3, 4, 5, 6, 7, 8, 9}) follow(stones);
    for (const fullboard_pattern* record = fuseki19; record->pattern_name; ++record) {
        ASSERT_TRUE(reached.contains(record)) << record->pattern_name;
    }
    EXPECT_EQ(reached.size(), 24955u);
}
