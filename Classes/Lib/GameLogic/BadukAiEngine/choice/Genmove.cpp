/*
 * Produces the move to play. do_genmove resets the engine, lets MoveChoice work and hands the
 * results to the caller, while genmove adds the search mask and the usual threat value. Choose
 * first analyses the position, then gathers reasons and minimum values, and then reviews them into
 * a move and a value. The later steps step in when that value is small or there is no move yet:
 * endgame shapes, revised races, liberty filling, cleaning up. They share the move and value of
 * one MoveChoice, so their order decides which one wins.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// The way to a move: analysis, reasons, values, and what to do when nothing is worth playing

namespace zavgo {

const float PURE_THREAT_VALUE = 0.4f;
const float FILLING_VALUE = 1.0f;  // of a move that fills a liberty or cleans up
const float SMALL_VALUE = 6.0f;    // if no move is worth more, endgame moves are looked for
const float CLEAR_LEAD = 5.0f, WON = 15.0f, LOST = -45.0f;

// The score as the colour to move sees it
struct ScoreRange {
    // black_score and white_score are both counted for White, so Black's range is negated and its
    // ends change places. With black_score -3 and white_score 7, White sees -3 to 7 and Black -7
    // to 3.
    float lower, upper;
    explicit ScoreRange(int color)
        : lower(color == WHITE ? black_score : -white_score), upper(color == WHITE ? white_score : -black_score) {}
    float average() const { return (lower + upper) / 2; }
};

// Keeps the highest value seen for a point; do_genmove clears the table before a new move.
void move_considered(int pos, float value) { potential_moves[pos] = std::max(potential_moves[pos], value); }

static void time_step(const char* label) {
    if (showtime) time_report(1, label, NO_MOVE, 1.0);
}

// The state of one move decision. Choose has to run before move, value or IsHopeless are used,
// because the score range is set there. A null m_allowed means that play is not limited to certain
// points.
class MoveChoice {
public:
    MoveChoice(int color, int allowed_moves[], float pure_threat_value, int* resign)
        : m_color(color), m_allowed(allowed_moves), m_threats(pure_threat_value), m_resign(resign) {}

    int move = PASS_MOVE;
    float value = 0.0f;

    void Choose();
    bool IsHopeless() const;

private:
    int m_color;
    int* m_allowed;
    float m_threats;
    int* m_resign;
    // A placeholder until Choose has examined the position and the scores are up to date.
    ScoreRange m_score{EMPTY};
    int m_thrashes = 0;

    int Other() const { return OTHER_COLOR(m_color); }
    void Show() const;
    void BreakSymmetry() const;
    void ReviseThrashingDragon();
    void Review(const char* verdict);
    void LookForEndgame();
    void ReviseRaces();
    void AskRandomGames();
    void FillLiberty();
    void CleanUp();
    void TakeQuietMove(const char* format, int pos);
};

void MoveChoice::Show() const {
    if (printboard == 1) gprintf("\n          dragon_status display:\n\n");
    if (printboard == 2) gprintf("\n          eye display:\n\n");
    if (printboard) showboard(printboard);
    if (printboard != 1) return;
    gprintf("\n           owl_status display:\n\n");
    showboard(3);
    gprintf("\n           matcher_status display:\n\n");
    showboard(4);
}

void MoveChoice::BreakSymmetry() const {
    const int centre = point_at((board_size - 1) / 2, (board_size - 1) / 2);
    // Only Black can use the centre to end a mirrored game. The stone count keeps this from firing
    // early, when a nearly empty board is symmetric anyway.
    if (m_color != BLACK || board[centre] != EMPTY || stones_on_board(WHITE | BLACK) <= 10) return;
    if (!test_symmetry_after_move(centre, BLACK, 1)) return;
    set_minimum_move_value(centre, 30.0f);
    trace("Play %1m to break mirror go, value 30.\n", centre);
}

// An opponent who is far behind may play on with a dead dragon. The dragon then counts as alive, so that these moves
// are answered.
void MoveChoice::ReviseThrashingDragon() {
    m_thrashes = !doing_scoring && m_score.lower >= CLEAR_LEAD && !disable_threat_computation &&
                 thrashing_dragon != NO_MOVE && dragon[thrashing_dragon].status == DEAD;
    if (!m_thrashes) return;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Stones that are unconditionally dead stay dead, since no play can save them.
        if (!ON_BOARD1(pos) || !thrashing_stone[pos] || worm[pos].unconditional_status == DEAD) continue;
        dragon[pos].status = UNKNOWN;
        dragon_record(pos).safety = ALIVE;
    }
    signed char safe_stones[BOARDSIZE];
    float strength[BOARDSIZE];
    // Influence and weaknesses were computed with the dragon dead, so they are renewed after the
    // statuses change. Choose does this before shapes, which then matches against the new state.
    set_strength_data(Other(), safe_stones, strength);
    compute_influence(Other(), safe_stones, strength,
                      Other() == WHITE ? &initial_white_influence : &initial_black_influence, NO_MOVE,
                      "revised thrashing dragon");
    compute_refined_dragon_weaknesses();
}

// Replaces move and value only if the review finds something; otherwise the earlier result stands.
// This lets Choose ask again after more reasons have been added.
void MoveChoice::Review(const char* verdict) {
    if (review_move_reasons(&move, &value, m_color, m_threats, m_score.lower, m_allowed, m_thrashes)) {
        trace(verdict, move, value);
    }
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
}

void MoveChoice::LookForEndgame() {
    // The endgame search is left out when a move above SMALL_VALUE is at hand. At exactly 6 it
    // still runs.
    if (value > SMALL_VALUE || disable_endgame_patterns) return;
    endgame_shapes(m_color);
    endgame(m_color);
    Review("Move generation likes %1m with value %f\n");
    time_step("endgame");
}

// If there is no move yet, an opponent's dragon that has lost its race may not be dead after all.
void MoveChoice::ReviseRaces() {
    if (move != PASS_MOVE) return;
    bool revised = false;
    if (stones_on_board(WHITE | BLACK) > 0 && !doing_scoring) {
        ZAV_ASSERT(dragon2 != nullptr, "dragon2 != __null", NO_MOVE);
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != Other() || dragon_record(pos).semeais == 0 || dragon[pos].status != DEAD) continue;
            // The status is kept for each point, so it changes on all stones of the dragon, while
            // the trace below is written once, at the origin.
            dragon[pos].status = UNKNOWN;
            revised = true;
            if (dragon[pos].origin != pos) continue;
            DEBUG_func(TRACE_SEMEAI, "revise_semeai: changed status of dragon %1m from DEAD to UNKNOWN\n", pos);
        }
    }
    if (revised) {
        // The patterns are matched again because the first run saw these dragons as dead. Without
        // a revised dragon the result would be the same, so this is skipped.
        shapes(m_color);
        endgame_shapes(m_color);
        Review("Upon reconsideration move generation likes %1m with value %f\n");
    }
    time_step("move reasons with revised semeai status");
}

void MoveChoice::AskRandomGames() {
    const bool is_from_book = value >= BOOK_VALUE && value <= BOOK_VALUE + 0.01f;  // with its random part
    // There has to be a move to replace, and a choice from the book stands. Its value is compared
    // as a narrow range because the review may have added a small random part.
    if (move == PASS_MOVE || doing_scoring || is_from_book) return;
    if (!choose_by_random_games(m_color, m_allowed, &move)) return;
    if (m_resign) *m_resign = 0;
    // The old value belonged to the move that was replaced.
    value = FILLING_VALUE;
}

void MoveChoice::TakeQuietMove(const char* format, int pos) {
    move = pos;
    value = FILLING_VALUE;
    trace(format, pos);
    // A quiet move does not come out of the review, so it has to be entered among the top moves
    // and the considered values here.
    record_top_move(pos, FILLING_VALUE);
    move_considered(pos, FILLING_VALUE);
}

void MoveChoice::FillLiberty() {
    int filled = PASS_MOVE;
    // The order of the tests matters: fill_liberty is asked only if there is no move, and filled
    // is a valid index for the mask only after it has succeeded.
    if (move != PASS_MOVE || !fill_liberty(&filled, m_color) || (m_allowed && !m_allowed[filled])) return;
    TakeQuietMove("Filling a liberty at %1m\n", filled);
    time_step("fill liberty");
}

void MoveChoice::CleanUp() {
    // Besides the two settings, a clear win over an opponent with a thrashing dragon is reason
    // enough to clean up rather than pass.
    const bool is_won = m_score.lower > WON && !doing_scoring && thrashing_dragon != NO_MOVE;
    if (move != PASS_MOVE || (!play_out_aftermath && !capture_all_dead && !is_won)) return;
    const int found = aftermath_genmove(m_color, capture_all_dead, m_allowed);
    if (found == PASS_MOVE) return;
    ZAV_ASSERT(is_legal(found, m_color), "is_legal(move,color)", found);
    TakeQuietMove("Aftermath move at %1m\n", found);
    time_step("aftermath_genmove");
}

void MoveChoice::Choose() {
    start_timer(1);
    // The scores are results of this analysis, so the range and the strategy can be set only after
    // it.
    examine_position(ALL_STAGES, 0);
    time_step("examine position");
    m_score = ScoreRange(m_color);
    choose_strategy(m_color, m_score.average(), game_status(m_color));
    Show();
    {
        const QuieterTrace quieter;
        collect_move_reasons(m_color);
    }
    time_step("generate move reasons");
    // From here to the first Review, steps add reasons or minimum values without choosing a move.
    // A new source of suggestions belongs in this stretch, or the first review will not see it.
    fuseki(m_color);
    BreakSymmetry();
    ReviseThrashingDragon();
    shapes(m_color);
    time_step("shapes");
    combinations(m_color);
    time_step("combinations");
    Review("Move generation likes %1m with value %f\n");
    time_step("review move reasons");
    LookForEndgame();
    ReviseRaces();
    if (use_monte_carlo_genmove) AskRandomGames();
    FillLiberty();
    CleanUp();
    // The last gate for a move from whatever step: one that is not allowed becomes a pass with the
    // value -1.
    if (!is_allowed_move(move, m_color)) {
        trace("ILLEGAL MOVE GENERATED. Passing instead.\n");
        move = PASS_MOVE;
        value = -1.0f;
    }
    if (move == PASS_MOVE) {
        trace("I pass.\n");
    } else {
        trace("genmove() recommends %1m with value %f\n", move, value);
    }
}

bool MoveChoice::IsHopeless() const {
    // A move worth 10 or more is reason enough to play on.
    if (!resign_allowed || value >= 10.0f) return false;
    if (move == PASS_MOVE) return board_size >= 3 && !lively_dragon_exists(m_color);
    // Even the best end of the range has to be 45 points or more behind. For Black with
    // black_score 50 and white_score 60, upper is -50 and the test goes on.
    if (m_score.upper > LOST || board_size < 19) return false;
    for (int d = 0; d < number_of_dragons; d++) {
        const dragon_data& group = dragon[dragon2[d].origin];
        // Two things keep hope alive: an own dragon that is still critical, or a weak dragon of
        // the opponent with an effective size of 10 or more that is not dead.
        if (group.color == m_color
                ? group.status == CRITICAL
                : group.status != DEAD && group.effective_size >= 10.0f && dragon_weak(dragon2[d].origin)) {
            return false;
        }
    }
    return static_cast<double>(game_status(m_color)) >= 0.8;
}

int do_genmove(int color, int allowed_moves[], float* value, int* resign, int* count, int best[],
               float pure_threat_value) {
    // Timer 0 measures the whole move, timer 1 the steps inside Choose.
    start_timer(0);
    stats = {};
    if (resign) *resign = 0;
    std::fill_n(potential_moves, BOARDSIZE, 0.0f);
    reset_engine();
    const int depth_before = depth;

    // PASS_MOVE is 0, so the branch is taken only if there is a mirror move. It returns before the
    // analysis and gives a fixed value.
    if (const int mirrored = play_mirror_go ? mirror_move(color) : PASS_MOVE) {
        trace("genmove() recommends mirror move at %1m\n", mirrored);
        if (value) *value = FILLING_VALUE;
        return mirrored;
    }
    MoveChoice choice(color, allowed_moves, pure_threat_value, resign);
    choice.Choose();
    if (resign && choice.IsHopeless()) {
        *resign = 1;
        trace("... though, genmove() thinks the position is hopeless\n");
    }
    if (showstatistics) showstats();
    if (showtime) note_move_time(choice.move, time_report(0, "TIME to generate move at ", choice.move, 1.0));
    if (value) *value = choice.value;
    // value, resign and count may be null. If count is given, best must have room for BEST_MOVES
    // entries.
    if (count) {
        *count = BEST_MOVES;
        std::copy_n(best_moves, BEST_MOVES, best);
    }
    // The search must leave no trace: no trial moves on the board, an intact border and the
    // reading depth from the start.
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    ZAV_ASSERT(test_gray_border() < 0, "test_gray_border() < 0", NO_MOVE);
    ZAV_ASSERT(depth == depth_before, "depth == save_depth", NO_MOVE);
    return choice.move;
}

// Without limit_search the mask is passed as null, which allows the whole board.
int genmove(int color, float* value, int* resign, int* count, int best[]) {
    const int chosen =
        do_genmove(color, limit_search ? search_mask : nullptr, value, resign, count, best, PURE_THREAT_VALUE);
    ZAV_ASSERT(chosen == PASS_MOVE || board[chosen] != GRAY, "move == 0 || (board[move] != GRAY)", chosen);
    return chosen;
}

}  // namespace zavgo
