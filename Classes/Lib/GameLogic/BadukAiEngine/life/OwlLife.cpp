/*
 * Estimates how many eyes a group has and lists the moves that would decide its life.
 * owl_assess_life brings the lunches up to date, lets LifeEstimate value eye spaces and then
 * lunches, and takes off one secure eye for each point where a pattern lets the opponent break in.
 * What is left, with the probable eyes and the search depth, gives the verdict. The found marks
 * and their counter are shared by the whole file and count for the patterns just after they have
 * been cleared. The pattern questions at the end read current_owl_data, so a record must have been
 * made current before they are asked.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// Judges the life of a group without searching: by its eye spaces and by the lunches that it may capture. Also finds
// the points where either side would play to decide it.

namespace zavgo {

// Points that were put into a move list since the marks were last cleared
static signed char found_matches[BOARDSIZE];
// Counts distinct points and not insertions, so two patterns on one point cost a single eye.
static int matches_found;

static void clear_found_matches() {
    std::fill_n(found_matches, BOARDSIZE, 0);
    matches_found = 0;
}

// Keeps the list sorted from the highest value down, with -1 marking unused entries, so it must be
// filled with empty moves before first use. Given 70 and 50, a new 60 pushes 50 to the third place
// and takes the second. A point appears once: a better value lifts its entry, and the old slot is
// overwritten by the shift. In a full list the lowest entry drops out.
void owl_list_insert_move(owl_move moves[], int move, int value, const char* reason, int same_dragon, int lunch,
                          int escape, int defense_pos, int max_moves, const owl_pattern_match* pattern_data) {
    // Done before any early return, so a point counts even when the list has no room for it.
    if (!found_matches[move]) matches_found++;
    found_matches[move] = 1;

    int place = 0;
    while (place < max_moves && moves[place].value != -1 && moves[place].pos != move) place++;
    if (place < max_moves && moves[place].value != -1) {
        owl_move& known = moves[place];
        // A higher same_dragon and its pattern stones are taken over even if the new value is too
        // low to change the entry's place.
        if (known.same_dragon < same_dragon) {
            known.same_dragon = same_dragon;
            known.pattern_data = pattern_data;
        }
        // If the move is already listed for some purpose other than escape, the entry that
        // replaces it must not call it an escape move.
        if (!known.escape) escape = 0;
        if (known.value >= value) return;
    }
    // Moves entries down from the found slot towards the front. An equal value stops the shift, so
    // earlier moves stay ahead of later ones of the same worth.
    for (; place > 0 && moves[place - 1].value < value; place--) {
        if (place < max_moves) moves[place] = moves[place - 1];
    }
    if (place < max_moves) {
        moves[place] = {move, value, reason, same_dragon, lunch, escape, defense_pos, {}, pattern_data};
    }
}

// Called for every match of an owl pattern, with the move list passed through data.
void owl_vital_pattern_found(int anchor, int color, pattern* p, int trans, void* data) {
    owl_move* moves = static_cast<owl_move*>(data);
    const int move = anchor + transformation[p->move_index][trans], value = static_cast<int>(p->pattern_value);
    // A cheap test before the costly check of the move: nothing is gained if the point is listed
    // with at least this value, or if the last slot of a full list is worth as much. allpats turns
    // the shortcut off.
    for (int k = 0; k < OWL_MOVES && !allpats && moves[k].value != -1; k++) {
        if (moves[k].pos != move && k < OWL_MOVES - 1) continue;
        if (value <= moves[k].value) return;
        break;
    }
    if (!owl_pattern_move_ok(move, color, p, trans)) return;
    ZAV_ASSERT(!p->named_helper && !(p->zav_class & PC_STRATEGIC_ATTACK), "0", move);
    if (verbose) gprintf("Pattern %s found at %1m with value %d\n", p->pattern_name, move, value);

    // Chooses how the goal will grow: a cut brings in just its own string, a special pattern the
    // connected set if it touches the goal, and others the set in any case.
    const int same_dragon = p->zav_class & PC_CUT ? 0 : p->zav_class & PC_OWL_SPECIAL ? 1 : 2;
    // The owner's answer is the move point itself unless the pattern marks another one.
    // owl_assess_life uses it when the owner has to prevent the shape.
    int defense_pos = move;
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code == PT_MARK) defense_pos = anchor + transformation[p->patn[k].grid_index][trans];
    }
    owl_list_insert_move(moves, move, value, p->pattern_name, same_dragon, NO_MOVE, (p->zav_class & PC_MOYO) != 0,
                         defense_pos, OWL_MOVES, nullptr);
}

// --- vital points that are better moved one step

static bool moves_off_edge(int* pos) {
    // Finds the direction pointing away from the edge by looking for GRAY behind the point. The
    // step is taken if both neighbours along the edge are empty and a stone stands beside or
    // beyond the new point. In a corner one of these neighbours is off the board, so the point
    // stays.
    for (int k = 0; k < 4; k++) {
        const int ahead = delta[k], aside = delta[(k + 1) % 4], next = *pos + ahead;
        if (board[*pos - ahead] != GRAY || board[next] != EMPTY) continue;
        if (board[*pos + aside] != EMPTY || board[*pos - aside] != EMPTY) continue;
        if (!IS_STONE(board[next + ahead]) && !IS_STONE(board[next + aside]) && !IS_STONE(board[next - aside]))
            continue;
        *pos = next;
        return true;
    }
    return false;
}

// Returns true if the point was changed. For the attacker that can mean NO_MOVE, the point being
// given up, so the caller must test for it.
static bool adjust_vital_point(const owl_data* owl, int* pos, bool attack_point) {
    if (moves_off_edge(pos)) return true;
    const int other = OTHER_COLOR(owl->color);
    if (attack_point) {
        // a capture after which the capturing stones have one liberty and can be recaptured
        int libs[2];
        // accuratelib counts liberties as they would be after the capture. The one liberty can
        // therefore be a point where a stone still stands, and that stone is the one to be
        // captured.
        if (!does_capture_something(*pos, other) || accuratelib(*pos, other, 2, libs) != 1 ||
            !IS_STONE(board[libs[0]]) || attack(libs[0], nullptr)) {
            return false;
        }
        *pos = NO_MOVE;
        return true;
    }
    // Applies where the opponent has no liberty of his own at the point. If one of his strings on
    // a diagonal is down to a single liberty, taking it there is the better way to protect the
    // eye.
    if (approxlib(*pos, other, 1, nullptr) > 0) return false;
    for (int k = 4; k < 8; k++) {
        if (board[*pos + delta[k]] != other || countlib(*pos + delta[k]) != 1) continue;
        findlib(*pos + delta[k], 1, pos);
        return true;
    }
    return false;
}

// --- the estimate

class LifeEstimate {
public:
    // Running totals: the likely eyes, the eyes that hold under pessimistic counting, and the most
    // that could be made. eyemin does not yet allow for the vital attack patterns.
    eyevalue probable_eyes = {};
    int eyemin = 0, eyemax = 0;

    // The methods have to run in the order FindEyeSpaces, ValueEyeSpaces, ValueLunches, AddUp. The
    // contact counts are unset before the first, and m_lunch_eyes is fixed by the second.
    LifeEstimate(owl_data* owl, owl_move vital_moves[], bool attacker)
        : m_owl(owl), m_color(owl->color), m_attacker(attacker), m_moves(vital_moves) {}

    void FindEyeSpaces() {
        eye_data* eyes = m_owl->eyes;
        make_domains(m_color == BLACK ? eyes : nullptr, m_color == WHITE ? eyes : nullptr, 1);
        // The search for half and false eyes needs the contacts, so they are counted first.
        // Partitioning then settles the origins under which contacts are filed, so they are
        // counted again for ValueEyeSpaces.
        CountContacts();
        for (const int pos : points_on_board) {
            // 10 lies above the range in which owl_topological_eye rounds, so a point that gets no
            // half eye value is reported as 10.
            m_owl->half_eyes[pos].value = 10.0f;
            m_owl->half_eyes[pos].type = 0;
        }
        find_half_and_false_eyes(m_color, eyes, m_owl->half_eyes, m_goal_contacts);
        partition_eyespaces(eyes, m_color);
        CountContacts();
    }

    void ValueEyeSpaces(int eyefilling_points[]) {
        for (const int pos : points_on_board) {
            // Contacts are filed at the origin of an eye space, so this test also limits the loop
            // to one visit per space.
            if (m_goal_contacts[pos] < 2) continue;
            eyevalue value = {};
            int pessimistic_min = 0, attack_point = NO_MOVE, defense_point = NO_MOVE;
            compute_eyes_pessimistic(pos, &value, &pessimistic_min, &attack_point, &defense_point, m_owl->eyes,
                                     m_owl->half_eyes, eyefilling_points);
            const int ours = m_goal_contacts[pos], others = m_other_contacts[pos];
            // A space shared with friends outside the goal is not counted as secure if they hold
            // more of it or a good part of it. With 12 contacts against 6, 12 < 18 sets the
            // minimum to 0; with 12 against 4 it stands.
            if (ours < others || (others >= 6 && ours < 3 * others)) pessimistic_min = 0;
            m_owl->eyes[pos].value = value;
            eyemin += pessimistic_min;
            // The entry must exist before ProposeEyeMove runs, because that writes the vital point
            // into the last one.
            m_eyes[m_eye_count++] = {value, NO_MOVE};
            ProposeEyeMove(pos, value, pessimistic_min, m_attacker ? attack_point : defense_point);
        }
        m_lunch_eyes = m_eye_count;
    }

    void ValueLunches() {
        for (int i = 0; i < OWL_LUNCHES && m_owl->lunch[i] != NO_MOVE; i++) {
            // A lunch without a defence point adds neither an eye nor a move.
            if (m_owl->lunch_defense_point[i] == NO_MOVE) continue;
            const int lunch = m_owl->lunch[i], size = countstones(lunch);
            const LunchEyes eyes = owl_lunch_eye_value(lunch, m_owl);
            // Counted before the next test, so a single stone with no probable eye still raises
            // the maximum.
            eyemax += eyes.max;
            if (eyes.probable == 0 && size == 1) continue;
            int value = 20;
            // A lunch of 3 stones is worth 78 with two probable eyes, 73 with one probable and a
            // maximum of two, and 63 if one is the most it gives. With no probable eye it stays at
            // 20. A capture that does not succeed outright costs 10.
            if (eyes.probable > 0) value = size + (eyes.probable > 1 ? 75 : eyes.max == 1 ? 60 : 70);
            if (m_owl->lunch_attack_code[i] != WIN) value -= 10;
            if (m_attacker) {
                SaveLunch(i, value, eyes);
            } else {
                EatLunch(i, value, eyes);
            }
        }
    }

    // The maximum is taken from the eye spaces before the lunches are added, because ValueLunches
    // has already put the lunches' own maximum into eyemax. Adding them first would count them
    // twice.
    void AddUp() {
        for (int i = 0; i < m_lunch_eyes; i++) add_eyevalues(&probable_eyes, &m_eyes[i].value, &probable_eyes);
        eyemax += max_eyes(&probable_eyes);
        if (m_lunch_eyes >= 2 && max_eye_threat(&probable_eyes) >= 2) eyemax++;
        for (int i = m_lunch_eyes; i < m_eye_count; i++) {
            add_eyevalues(&probable_eyes, &m_eyes[i].value, &probable_eyes);
        }
    }

private:
    struct Eye {
        eyevalue value;
        // Point of the move proposed for this eye, or NO_MOVE. SaveLunch compares it to see
        // whether one move settles both.
        int vital_point;
    };

    owl_data* const m_owl;
    const int m_color;
    const bool m_attacker;
    owl_move* const m_moves;
    int m_goal_contacts[BOARDSIZE], m_other_contacts[BOARDSIZE];  // stones around an eye space, at its origin
    // Value last proposed at a point, 0 if none, so that a move serving two eye spaces can be
    // rated higher.
    int m_point_values[BOARDSIZE] = {};
    // Room for one eye space per board point and one entry per lunch, so the appends need no check
    // of their own.
    Eye m_eyes[BOARD_POINTS + OWL_LUNCHES];  // eye spaces, then lunches
    int m_eye_count = 0, m_lunch_eyes = 0;

    void CountContacts() {
        std::fill_n(m_goal_contacts, used_cells(), 0);
        std::fill_n(m_other_contacts, used_cells(), 0);
        for (const int pos : points_on_board) {
            if (board[pos] != m_color) continue;
            // Covers all eight directions and counts pairs: one stone beside three points of a
            // space gives three contacts. Marginal points do not count.
            for (int step : delta) {
                if (!ON_BOARD1(pos + step)) continue;
                const eye_data& eye = m_owl->eyes[pos + step];
                if (eye.color != m_color || eye.marginal || eye.origin == NO_MOVE) continue;
                (m_owl->goal[pos] ? m_goal_contacts : m_other_contacts)[eye.origin]++;
            }
        }
    }

    // Rates the move that decides an eye space and lists it. A settled space still gets a low
    // rated move if the pessimistic count is below its best.
    void ProposeEyeMove(int origin, const eyevalue& eye, int pessimistic_min, int pos) {
        const int best = max_eyes(&eye);
        const bool settled = eye_move_urgency(&eye) == 0, two_in_doubt = best - pessimistic_min == 2;
        if (settled && pessimistic_min == best) return;
        const char* reason = settled ? "marginal eye space" : "vital move";
        // A settled space gives 30, or 40 if two eyes are in doubt. An open one gives 50 or 60,
        // and 70 if its own value swings by two; the attacker gets 5 more, so 75 at most.
        int value = settled ? (two_in_doubt ? 40 : 30) : (two_in_doubt ? 60 : 50) + 5 * m_attacker;
        if (!settled && best - min_eyes(&eye) == 2) value = 70 + 5 * m_attacker;
        if (pos == NO_MOVE || board[pos] != EMPTY || (!m_attacker && !MayDefendAt(pos))) return;
        // A point that matters to two spaces gets the sum of both values, capped at 98: 60 and 50
        // would make 110 and become 98.
        if (m_point_values[pos]) value = std::min(m_point_values[pos] + value, 98);
        DEBUG_func(TRACE_OWL, "%s at %1m, score %d (eye at %1m, value %s, pessimistic_min %d)\n", reason, pos, value,
                   origin, eyevalue_to_string(&eye), pessimistic_min);
        const eye_data& there = m_owl->eyes[pos];
        // A marginal point, or for the owner one in a different space, is a doubtful place to
        // play, so a neighbouring move is tried first. The value is then recorded at the final
        // point.
        if (there.marginal || (!m_attacker && there.origin != origin)) {
            if (adjust_vital_point(m_owl, &pos, m_attacker))
                DEBUG_func(TRACE_OWL, "vital point looked stupid, moved it to %1m\n", pos);
            if (pos == NO_MOVE) return;
        }
        m_point_values[pos] = value;
        m_eyes[m_eye_count - 1].vital_point = pos;
        owl_list_insert_move(m_moves, pos, value, reason, 1, NO_MOVE, 0, NO_MOVE, OWL_MOVES, nullptr);
    }

    // Refuses a self-atari next to the group, unless it is a ko or safe_move accepts it. Away from
    // the goal stones this is not asked.
    bool MayDefendAt(int pos) const {
        const bool beside_goal = std::any_of(delta, delta + 4, [&](int step) { return m_owl->goal[pos + step] != 0; });
        return !beside_goal || !is_self_atari(pos, m_color) || is_ko(pos, m_color, nullptr) || safe_move(pos, m_color);
    }

    // Leaves the eye of a lunch open: one probable eye becomes 0, 0, 1, 1, so the result depends
    // on who plays first.
    static eyevalue AsEyeValue(const LunchEyes& eyes) {
        const unsigned char count = static_cast<unsigned char>(eyes.probable);
        return {0, 0, count, count};
    }

    // --- the opponent saves a lunch

    // Playing on the other liberty of an adjacent string of the group may save the lunch with more liberties.
    int BetterSave(int lunch, int defense) const {
        const int other = OTHER_COLOR(m_color), liberties = accuratelib(defense, other, ALL_LIBERTIES, nullptr);
        for (int k = 0; k < 4; k++) {
            int libs[2];
            if (board[defense + delta[k]] != m_color || findlib(defense + delta[k], 2, libs) != 2) continue;
            // Picks whichever of the two liberties is not the defence point: the comparison gives
            // index 1 when libs[0] is that point.
            const int point = libs[libs[0] == defense];
            // The liberties are compared first because does_defend has to read. An equal number is
            // not enough to move the defence.
            if (accuratelib(point, other, ALL_LIBERTIES, nullptr) <= liberties || !does_defend(point, lunch)) continue;
            DEBUG_func(TRACE_OWL, "Moved defense of lunch %1m from %1m to %1m.\n", lunch, defense, point);
            return point;
        }
        return defense;
    }

    void SaveLunch(int i, int value, const LunchEyes& eyes) {
        const int lunch = m_owl->lunch[i], pos = BetterSave(lunch, m_owl->lunch_defense_point[i]);
        const eyevalue lunch_value = AsEyeValue(eyes);
        Eye* end = m_eyes + m_lunch_eyes;
        // Searches the eye spaces alone, since entries from m_lunch_eyes on are lunches.
        Eye* eye = std::find_if(m_eyes, end, [&](const Eye& e) { return e.vital_point == pos; });
        if (eye != end) {
            // one move decides this lunch and the eye space
            add_eyevalues(&eye->value, &lunch_value, &eye->value);
            // One move by the opponent takes both the eye space and the lunch, so nothing may be
            // left when he plays first. Plain addition could keep a part of the eye space.
            eye->value.attacker_twice = eye->value.attacker_first = 0;
        } else {
            m_eyes[m_eye_count++] = {lunch_value, NO_MOVE};
        }
        DEBUG_func(TRACE_OWL, "save lunch at %1m with %1m, score %d, probable eye %d, max eye %d\n", lunch, pos, value,
                   eyes.probable, eyes.max);
        owl_list_insert_move(m_moves, pos, value, "save lunch", 1, NO_MOVE, 0, NO_MOVE, OWL_MOVES, nullptr);
    }

    // --- the owner captures a lunch

    static bool LiesOnEdge(int lunch, int attack_point) {
        // Accepts one stone on the edge, or two whose two liberties are both on the edge. Asking
        // findlib for up to three liberties makes sure that a count of 2 is exact.
        if (!is_edge_vertex(lunch) || !is_edge_vertex(attack_point) || !liberty_of_string(attack_point, lunch)) {
            return false;
        }
        int libs[3];
        const int size = countstones(lunch), liberties = findlib(lunch, 3, libs);
        return size == 1 || (size == 2 && liberties == 2 && is_edge_vertex(libs[0]) && is_edge_vertex(libs[1]));
    }
    int BetterCapture(int lunch, int attack_point) const {
        // If the capturing stone could itself be taken, a move that rescues a threatened
        // neighbouring string and also attacks the lunch is preferred. With no such move the
        // original point stands.
        if (!safe_move(attack_point, m_color)) {
            for (int k = 0; k < 4; k++) {
                const int str = attack_point + delta[k];
                int defense = NO_MOVE;
                if (board[str] == m_color && attack(str, nullptr) && find_defense(str, &defense) &&
                    defense != NO_MOVE && does_attack(defense, lunch)) {
                    return defense;
                }
            }
            return attack_point;
        }
        if (!LiesOnEdge(lunch, attack_point)) return attack_point;
        for (int k = 0; k < 4; k++) {
            const int inside = attack_point + delta[k];
            // GRAY behind the point shows the direction away from the edge. The first direction
            // that fits decides, whether or not the inner move proves better.
            if (board[attack_point - delta[k]] != GRAY || board[inside] != EMPTY) continue;
            const bool better = does_attack(inside, lunch) && safe_move(inside, m_color) &&
                                !defend_against(attack_point, m_color, inside);
            return better ? inside : attack_point;
        }
        return attack_point;
    }

    void EatLunch(int i, int value, const LunchEyes& eyes) {
        const int lunch = m_owl->lunch[i], first = m_owl->lunch_attack_point[i], pos = BetterCapture(lunch, first);
        if (pos != first) DEBUG_func(TRACE_OWL, "Moved attack of lunch %1m from %1m to %1m.\n", lunch, first, pos);
        DEBUG_func(TRACE_OWL, "eat lunch at %1m with %1m, score %d, probable eye %d, max eye %d\n", lunch, pos, value,
                   eyes.probable, eyes.max);
        // The entry names the lunch if the capture works outright or is a ko that cannot be taken
        // at once. Otherwise it holds NO_MOVE, which owl_add_to_goal treats as no lunch to join.
        const bool eaten = m_owl->lunch_attack_code[i] == WIN || is_illegal_ko_capture(pos, m_color);
        owl_list_insert_move(m_moves, pos, value, "eat lunch", 1, eaten ? lunch : NO_MOVE, 0, NO_MOVE, OWL_MOVES,
                             nullptr);
        m_eyes[m_eye_count++] = {AsEyeValue(eyes), NO_MOVE};
    }
};

// Shapes in which the opponent breaks eyes that look safe. Each of them takes one off the secure eyes.
static void find_vital_attacks(owl_data* owl, owl_move moves[]) {
    // safe_move results belong to one position, so the cache is emptied before the patterns are
    // matched for the opponent's colour.
    std::fill_n(owl->safe_move_cache, BOARDSIZE, 0);
    matchpat_goal_anchor(owl_vital_pattern_found, OTHER_COLOR(owl->color), &owl_vital_apat_db, moves, owl->goal,
                         owl_vital_apat_db.default_anchor_in_goal);
}

// Returns 1 if the group is judged alive, and live_reason then says why; on 0 that text is not
// set. vital_moves must have room for OWL_MOVES entries and is refilled here. opponent, eyemin and
// eyemax may be null, probable_eyes may not.
int owl_assess_life(owl_data* owl, owl_data* opponent, owl_move vital_moves[], const char** live_reason,
                    int attacker_side, eyevalue* probable_eyes, int* eyemin, int* eyemax, int eyefilling_points[]) {
    const UncountedMoves uncounted;
    // Eye traces are muted during the estimate unless the owl trace is on. The old setting comes
    // back once the estimate is complete.
    const int traces = debug;
    if (!(debug & TRACE_OWL)) debug &= ~TRACE_EYES;
    std::fill_n(vital_moves, OWL_MOVES, NO_OWL_MOVE);
    if (!owl->lunches_are_current) owl_scan_lunches(owl);
    current_owl_data = owl;
    opponent_owl_data = opponent;
    if (opponent) {
        ZAV_ASSERT(owl->color == OTHER_COLOR(opponent->color), "owla->color == (1+2-(owlb->color))", NO_MOVE);
        if (!opponent->lunches_are_current) owl_scan_lunches(opponent);
    }

    LifeEstimate estimate(owl, vital_moves, attacker_side);
    estimate.FindEyeSpaces();
    estimate.ValueEyeSpaces(eyefilling_points);
    estimate.ValueLunches();
    estimate.AddUp();
    debug = traces;
    *probable_eyes = estimate.probable_eyes;

    // The estimate listed moves through the same function and so raised the counter. It has to
    // start from zero, or those moves would be taken off the secure eyes.
    clear_found_matches();
    owl_move attacks[OWL_MOVES] = {NO_OWL_MOVE, NO_OWL_MOVE, NO_OWL_MOVE};
    // Skipped at low levels, and for the attacker when two eyes are out of reach, as there is
    // nothing to break. The attacker gets the points as moves of his own; for the owner they are
    // opposing moves and go to a separate list.
    if (get_level() >= 8 && (!attacker_side || max_eyes(probable_eyes) >= 2)) {
        find_vital_attacks(owl, attacker_side ? vital_moves : attacks);
    }
    if ((debug & TRACE_EYES) && (debug & TRACE_OWL)) {
        gprintf("owl: eyemin=%d matches_found=%d\n", estimate.eyemin, matches_found);
    }
    // Three eyes with one break point leave 2 and the group lives; one eye with two break points
    // is held at 0.
    const int secure = std::max(estimate.eyemin - matches_found, 0), likely = min_eyes(probable_eyes);
    // Past the distrust depth two likely eyes are accepted without a secure one, provided that no
    // break point was found.
    const bool deep = stackp > owl_distrust_depth;
    if (eyemin) *eyemin = secure;
    if (eyemax) *eyemax = estimate.eyemax;

    if (secure >= 2) {
        *live_reason = "2 or more secure eyes";
    } else if (secure == 1 && likely >= 4) {
        *live_reason = "1 secure eye, likely >= 4";
    } else if (deep && matches_found == 0 && likely >= 2) {
        *live_reason = "getting deep, looks lively";
    } else {
        // if only such a shape keeps the group from living, its owner should answer it now
        const int hoped = secure + matches_found;
        // The list is sorted, so attacks[0] is the most valuable threat. With two eyes and one
        // break point, secure is 1 and hoped is 2, so the owner is offered the pattern's defence
        // point.
        if (!attacker_side && attacks[0].pos != NO_MOVE &&
            (hoped >= 2 || (hoped == 1 && likely >= 4) || (deep && likely >= 2))) {
            owl_list_insert_move(vital_moves, attacks[0].defense_pos, attacks[0].value, attacks[0].name, 2, NO_MOVE, 0,
                                 NO_MOVE, OWL_MOVES, nullptr);
        }
        return 0;
    }
    return 1;
}

// --- questions of the patterns

int owl_topological_eye(int pos, int) {
    // Values up to 2 are rounded up, so 0.5 gives 1 and 1.5 gives 2, while a whole 1.0 stays 1.
    // Anything between 2 and 4 counts as 3, and from 4 on the fraction is dropped.
    const float value = current_owl_data->half_eyes[pos].value;
    if (value > 2.0f && value < 4.0f) return 3;
    return static_cast<int>(value <= 2.0f ? value + 0.99 : value);
}

// Gives the largest number of eyes that capturing the string could bring to the current group.
int vital_chain(int pos) { return owl_lunch_eye_value(pos, current_owl_data).max; }

}  // namespace zavgo
