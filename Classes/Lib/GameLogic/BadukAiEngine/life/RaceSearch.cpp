/*
 * Searches a race one node at a time, with A to move. A node gathers up to RACE_MOVES candidates
 * from strings in danger, from the eyes of both groups and from liberties, then plays them through
 * try_race_move, which comes back to search_race for the opponent. When nothing helps, A passes,
 * and once the opponent has passed as well the eye counts settle the race. The steps depend on
 * their order, since the earlier ones set the flags that decide what the later ones look for and
 * whether passing is allowed.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/Race.h"
#include "BadukAiEngine/reading/Reading.h"

// The search of a capturing race: worms in danger first, then moves for and against the eyes of both groups, then
// liberties from outside, from the eyes and between the groups.

namespace zavgo {

// The state of one node, used for a single call of Search. The flags start out false and are
// filled while candidates are collected; TryMoves and Pass read them afterwards.
class RaceNode {
public:
    RaceNode(const RaceSides& sides, int passed, int phase)
        : m_sides(sides),
          m_color(sides.a->color),
          m_other(sides.b->color),
          m_passed(passed),
          m_phase(phase),
          m_next_phase(phase),
          m_goal_hash(goal_to_hashvalue(sides.a->goal) ^ goal_to_hashvalue(sides.b->goal)) {
        std::fill_n(m_moves, RACE_MOVES, NO_OWL_MOVE);
    }

    RaceResult Search(int* move) {
        RaceResult result;
        int found = NO_MOVE;
        if (IsKnown(&result, &found)) {
            give(move, found);
            return result;
        }
        owl_node_counter++;
        owl_search_nodes++;
        bool finished = false;
        {
            // Lives in its own block so that the counter is put back before TryMoves. The reading
            // done to find candidates thus does not use up semeai_node_limit, while the moves of
            // the race do.
            const UncountedMoves uncounted;
            finished = AttackWorms(&result, &found);
            if (!finished) {
                DefendWorms();
                // With phase 0 the eyes are not looked at, so the eye values stay at their initial
                // state and the node goes straight on to liberties.
                finished = m_phase && CompareLives(&result);
            }
            if (verbose) trace_race(m_sides);
            if (!finished) AddLiberties();
        }
        if (!finished) result = TryMoves(&found);
        tt_update(&ttable, ROUTINE_SEMEAI, Origin(m_sides.apos), Origin(m_sides.bpos), depth - stackp, &m_goal_hash,
                  result.survival, result.capture, found);
        give(move, found);
        return result;
    }

private:
    const RaceSides m_sides;
    // Has to stay declared above the two OwlShapeMoves members, whose initializers read m_color:
    // members are initialized in order of declaration.
    const int m_color, m_other;
    const int m_passed;
    const int m_phase;
    int m_next_phase;
    const Hash_data m_goal_hash;
    owl_move m_moves[RACE_MOVES];
    CriticalWorms m_critical = {};
    signed char m_proposed[BOARDSIZE] = {};
    int m_eyefilling_points[BOARDSIZE] = {};
    eyevalue m_eyes_a = {}, m_eyes_b = {};
    bool m_important_a = false, m_important_b = false;  // whether a side could lose the race by one string
    bool m_alive_b = false, m_more_eyes = false;
    bool m_safe_outside = false, m_safe_common = false, m_riskless = false;
    int m_common_liberty = NO_MOVE, m_eyefilling_liberty = NO_MOVE;
    // the shape moves point into the lists of matches, which live as long as the node
    OwlShapeMoves m_defensive_shapes{m_color}, m_offensive_shapes{m_color};

    static int Origin(int pos) { return find_origin(pos); }

    bool IsKnown(RaceResult* result, int* move) const {
        // Positions deeper than semeai_branch_depth and nodes that count only liberties are
        // searched afresh instead of being looked up.
        if (!m_phase || stackp > semeai_branch_depth) return false;
        if (tt_get(&ttable, ROUTINE_SEMEAI, Origin(m_sides.apos), Origin(m_sides.bpos), depth - stackp, &m_goal_hash,
                   &result->survival, &result->capture, move) != 2) {
            return false;
        }
        if (verbose) {
            gprintf("%oVariation %d: %1m %1m %s %s %1m (cached) ", count_variations - 1, m_sides.apos, m_sides.bpos,
                    result_to_string(result->survival), result_to_string(result->capture), *move);
        }
        return true;
    }

    void Add(int pos, int value, const char* name, int same_dragon, int source) {
        owl_list_insert_move(m_moves, pos, value, name, same_dragon, NO_MOVE, 0, NO_MOVE, RACE_MOVES, nullptr);
        if (verbose) gprintf("Added %1m %d (%d)\n", pos, value, source);
    }

    // --- strings in danger

    bool CanBeCaughtAtOnce(int str) const {
        // libs holds two points, but findlib may report more liberties than that, so the points
        // are read only when the count is exactly 2. Two liberties still qualify unless A would be
        // in self-atari on both.
        int libs[2];
        const int liberties = findlib(str, 2, libs);
        return liberties == 1 ||
               (liberties == 2 && !(is_self_atari(libs[0], m_color) && is_self_atari(libs[1], m_color)));
    }

    // True if an important string of the opponent can be captured at once, which decides the race.
    bool AttackWorms(RaceResult* result, int* move) {
        for (int i = 0; i < race_worm_count; i++) {
            const RaceWorm& w = race_worms[i];
            if (w.color != m_other || !w.Stands()) continue;
            m_important_b |= w.important;
            int capture = NO_MOVE;
            const int code = attack(w.origin, &capture);
            if (!code) continue;
            // Ends the node without trying a move. An important string that can be attacked but
            // not caught at once becomes an ordinary candidate below.
            if (code == WIN && w.important && CanBeCaughtAtOnce(w.origin)) {
                *result = {WIN, WIN};
                *move = capture;
                return true;
            }
            // A string is critical only while its fate is open, that is, attackable but still
            // defensible. One that is already lost is not marked, so value_race_move gives no
            // credit for settling it; if it is important, its capture is still proposed, at 100
            // instead of 105.
            if (find_defense(w.origin, nullptr)) {
                m_critical[i] = true;
                Add(capture, 105, "attack semeai worm", 1, -1);
            } else if (code == WIN && w.important) {
                Add(capture, 100, "attack semeai worm", 1, -1);
            }
        }
        return false;
    }

    // Whether a move at lib captures more than three of the opponent's stones.
    bool CapturesAt(int lib) const {
        return std::any_of(delta, delta + 4, [&](int step) {
            return board[lib + step] == m_other && countlib(lib + step) == 1 && countstones(lib + step) > 3;
        });
    }

    void DefendWorms() {
        for (int i = 0; i < race_worm_count; i++) {
            const RaceWorm& w = race_worms[i];
            if (w.color != m_color || !w.Stands()) continue;
            m_important_a |= w.important;
            int defense = NO_MOVE, lib = NO_MOVE;
            if (attack(w.origin, nullptr) && find_defense(w.origin, &defense) && defense != NO_MOVE) {
                m_critical[i] = true;
                Add(defense, 85, "defend semeai worm", 1, 0);
            } else if (findlib(w.origin, 1, &lib) == 1 && CapturesAt(lib)) {
                m_critical[i] = true;
                Add(lib, 85, "defend semeai worm", 1, 0);
            }
        }
    }

    // --- eyes

    static void DropLunchesInGoal(owl_data* owl, const owl_data* opponent) {
        int count = 0;
        for (int i = 0; i < OWL_LUNCHES && owl->lunch[i] != NO_MOVE; i++) {
            // A lunch that belongs to the opponent's goal is part of the race itself, so it is not
            // counted as a source of eyes. The five arrays are parallel and must be compacted in
            // step; the free tail is closed with NO_MOVE, which ends the list.
            if (opponent->goal[owl->lunch[i]]) continue;
            owl->lunch[count] = owl->lunch[i];
            owl->lunch_attack_code[count] = owl->lunch_attack_code[i];
            owl->lunch_attack_point[count] = owl->lunch_attack_point[i];
            owl->lunch_defend_code[count] = owl->lunch_defend_code[i];
            owl->lunch_defense_point[count++] = owl->lunch_defense_point[i];
        }
        std::fill(owl->lunch + count, owl->lunch + OWL_LUNCHES, NO_MOVE);
    }

    static bool LooksAlive(owl_data* owl, owl_data* opponent, owl_move moves[], bool attacker, eyevalue* eyes,
                           int* eyemin, int* eyemax, int eyefilling_points[]) {
        const char* reason = "";
        bool alive = owl_assess_life(owl, opponent, moves, &reason, attacker, eyes, eyemin, eyemax, eyefilling_points);
        // Escaping counts as living, but it is asked only if the eyes do not suffice. The eye
        // values and limits come from owl_assess_life in either case.
        if (!alive && owl_has_escaped(owl)) {
            alive = true;
            reason = "escaped";
        }
        if (verbose) {
            gprintf(
                attacker ? "probable_eyes_b: %s eyemin: %d eyemax: %d" : "probable_eyes_a: %s eyemin: %d eyemax: %d",
                eyevalue_to_string(eyes), *eyemin, *eyemax);
            if (alive) gprintf(attacker ? "%o you look alive(%s)" : "%o I look alive (%s)", reason);
            gprintf("%o\n");
        }
        return alive;
    }

    // Judges the eyes of both groups, and collects the moves that matter for them. True if both groups live.
    bool CompareLives(RaceResult* result) {
        owl_data *a = m_sides.a, *b = m_sides.b;
        if (!a->lunches_are_current) owl_scan_lunches(a);
        if (!b->lunches_are_current) owl_scan_lunches(b);
        DropLunchesInGoal(a, b);
        DropLunchesInGoal(b, a);
        owl_move defense[OWL_MOVES], offense[OWL_MOVES];
        int eyemin_a = 0, eyemax_a = 0, eyemin_b = 0, eyemax_b = 0;
        const bool alive_a = LooksAlive(a, b, defense, false, &m_eyes_a, &eyemin_a, &eyemax_a, nullptr);
        m_alive_b = LooksAlive(b, a, offense, true, &m_eyes_b, &eyemin_b, &eyemax_b, m_eyefilling_points);
        // Both groups living means that A survives and B is not captured, hence {WIN, 0} and no
        // move.
        if (alive_a && m_alive_b) {
            if (verbose) gprintf("Both live\n");
            *result = {WIN, 0};
            return true;
        }
        std::fill_n(m_defensive_shapes.moves, OWL_MOVES, NO_OWL_MOVE);
        std::fill_n(m_offensive_shapes.moves, OWL_MOVES, NO_OWL_MOVE);
        if (!alive_a) FindShapes(m_defensive_shapes, a, &owl_defendpat_db);
        if (!m_alive_b) FindShapes(m_offensive_shapes, b, &owl_attackpat_db);
        // As long as A may still get an eye, moves that merely fill its own eye space are set to 0
        // before the review picks its candidates.
        if (eyemax_a > 0) {
            for (owl_move* moves : {defense, offense, m_defensive_shapes.moves, m_offensive_shapes.moves}) {
                drop_own_eye_fillers(a, moves);
            }
        }
        if (!alive_a) {
            // Moves found by judging the eyes get 30 points more than moves from shapes, so they
            // tend to be tried first.
            Review(defense, false, 30);
            Review(m_defensive_shapes.moves, false, 0);
        }
        if (!m_alive_b) {
            Review(offense, true, 30);
            Review(m_offensive_shapes.moves, true, 0);
        }
        if (!m_important_a || m_moves[0].pos == NO_MOVE) ReviewEyeSpaceAround();
        m_more_eyes = HasMoreEyes(eyemin_a, eyemax_a);
        // Below level 8 the eyes are given up after two nodes without a candidate: phase 1 turns
        // into 2, then 2 into 0. A candidate found in phase 2 brings the phase back to 1. From
        // level 8 on the phase is passed down unchanged.
        if (get_level() < 8) m_next_phase = m_moves[0].pos != NO_MOVE ? 1 : m_phase == 1 ? 2 : 0;
        return false;
    }

    static void FindShapes(OwlShapeMoves& shapes, owl_data* owl, pattern_db* db) {
        shapes.Collect(owl, db);
        // Fetches at most two shapes, as many as Review looks at.
        if (shapes.FindNext(owl)) shapes.FindNext(owl);
    }

    // Adds the moves against the eyes that B would have if A's stones were captured.
    void ReviewEyeSpaceAround() {
        owl_move offense[OWL_MOVES];
        eyevalue eyes;
        const char* reason = "";
        // A global switch read by the eye analysis. It has to be cleared again afterwards, or
        // later judgements would also treat the opponent's goal as eye space.
        opponent_goal_in_eyespace = 1;
        if (!owl_assess_life(m_sides.b, m_sides.a, offense, &reason, 1, &eyes, nullptr, nullptr, nullptr)) {
            Review(offense, true, 30);
        }
        opponent_goal_in_eyespace = 0;
    }

    // Compares cautiously or hopefully, depending on how settled A's eyes are. If A has exactly 1
    // eye, B must possibly end with 0; if A's count is open, the best cases of both are compared.
    bool HasMoreEyes(int eyemin_a, int eyemax_a) const {
        if (eyemin_a == eyemax_a) return min_eyes(&m_eyes_b) < eyemin_a;
        if (min_eyes(&m_eyes_a) == max_eyes(&m_eyes_a)) return min_eyes(&m_eyes_b) < max_eyes(&m_eyes_a);
        return max_eyes(&m_eyes_b) < max_eyes(&m_eyes_a);
    }

    bool LeadsToGoalOfA(int pos) const {
        return touches_goal(pos, m_sides.a) || std::any_of(delta, delta + 4, [&](int step) {
                   return board[pos + step] == EMPTY && touches_goal(pos + step, m_sides.a);
               });
    }

    void Review(const owl_move moves[], bool offensive, int bonus) {
        // Looks at the first two entries, and one that is skipped for value 0 or an occupied point
        // still uses up its turn.
        for (int k = 0; k < 2 && moves[k].pos != NO_MOVE; k++) {
            const owl_move& move = moves[k];
            if (move.value == 0 || board[move.pos] != EMPTY) continue;
            if (touches_goal(move.pos, m_sides.b) && safe_move(move.pos, m_color)) {
                (touches_goal(move.pos, m_sides.a) ? m_safe_common : m_safe_outside) = true;
            }
            // A legal move that is no ko and costs A no liberties means A can move without harm,
            // which later keeps TryMoves from passing.
            if (is_legal(move.pos, m_color) && !is_ko(move.pos, m_color, nullptr) &&
                is_safe_to_fill(move.pos, m_sides.a)) {
                m_riskless = true;
            }
            // Marks the point so that FindLiberties does not offer it a second time as a liberty.
            m_proposed[move.pos] = 1;
            const int value = value_race_move(move.pos, m_sides, move.value, m_critical) + bonus;
            const int same_dragon = offensive ? LeadsToGoalOfA(move.pos) : move.same_dragon;
            owl_list_insert_move(m_moves, move.pos, value, move.name, same_dragon, NO_MOVE, move.escape, NO_MOVE,
                                 RACE_MOVES, offensive ? nullptr : move.pattern_data);
            if (verbose) gprintf("Added %1m %d\n", move.pos, value);
        }
    }

    // --- liberties

    struct Liberties {
        int outside = NO_MOVE, eyefilling = NO_MOVE, common = NO_MOVE;
        int outside_backfill = NO_MOVE, common_backfill = NO_MOVE;
    };

    bool IsInEyeOfB(int pos) const {
        // These eyes are judged only in a node with a phase other than 0. With phase 0 the points
        // inside B's eyes are therefore handled like outside liberties.
        const eye_data* eyes = m_sides.b->eyes;
        return m_phase && eyes[pos].color == m_other && max_eyes(&eyes[eyes[pos].origin].value) > 0;
    }
    bool IsSafeCommonLiberty(int pos) const {
        // With an important string at stake A accepts more risk: three liberties after the move
        // are enough, even if safe_move does not return WIN.
        return safe_move(pos, m_color) == WIN || (m_important_a && accuratelib(pos, m_color, 3, nullptr) >= 3);
    }

    // Stops at the first safe outside liberty, because AddLiberties prefers that to the other
    // kinds. Until then a later common or eyefilling point replaces an earlier one, while a
    // backfilling move is kept once found.
    Liberties FindLiberties() const {
        Liberties found;
        for (int pos = 21; pos < POINT_LIMIT && found.outside == NO_MOVE; pos++) {
            if (board[pos] != EMPTY || m_proposed[pos] || !touches_goal(pos, m_sides.b)) continue;
            if (touches_goal(pos, m_sides.a)) {
                if (IsSafeCommonLiberty(pos)) {
                    found.common = pos;
                } else if (found.common_backfill == NO_MOVE) {
                    found.common_backfill = race_backfill_move(m_sides.bpos, pos);
                }
            } else if (IsInEyeOfB(pos)) {
                if (m_eyefilling_points[pos]) found.eyefilling = pos;
            } else if (safe_move(pos, m_color) == WIN) {
                found.outside = pos;
            } else if (found.outside_backfill == NO_MOVE) {
                found.outside_backfill = race_backfill_move(m_sides.bpos, pos);
            }
        }
        return found;
    }

    void AddLiberty(int pos, int base_value, const char* name, int source, bool riskless) {
        const bool common = pos == m_common_liberty;
        Add(pos, value_race_move(pos, m_sides, base_value, m_critical), name, common, source);
        m_riskless |= riskless;
    }

    void AddLiberties() {
        // Review has already proposed a safe move on an outside liberty, so another is not needed.
        // If B lives and A has an important string, filling liberties is not tried either.
        if (m_safe_outside || (m_alive_b && m_important_a)) return;
        Liberties found;
        // With a strong candidate of 110 or more and no advantage in eyes, found stays empty and
        // no liberty is added.
        if (m_more_eyes || m_moves[0].value < 110) found = FindLiberties();
        // Must be set before AddLiberty, which compares the point with it, and is used again by
        // MayBetterPass.
        m_common_liberty = found.common;
        m_eyefilling_liberty = found.eyefilling;
        // The passed colours are kept as bits. After A has passed once in this line it no longer
        // fills common liberties, which could undo a seki.
        const bool may_fill_common = !(m_passed & m_color);
        // At most one liberty is added, the cheapest kind for A first: outside, then inside B's
        // eyes, then shared. The base values 50, 30 and 10 follow the same order.
        if (found.outside != NO_MOVE) {
            AddLiberty(found.outside, 50, "safe outside liberty", 5, true);
        } else if (found.outside_backfill != NO_MOVE) {
            AddLiberty(found.outside_backfill, 50, "backfilling move for outer liberty", 6, true);
        } else if (found.eyefilling != NO_MOVE) {
            AddLiberty(found.eyefilling, 30, "safe eyefilling liberty", 5, true);
        } else if (may_fill_common && found.common != NO_MOVE) {
            AddLiberty(found.common, 10, "safe common liberty", 7, is_safe_to_fill(found.common, m_sides.a));
        } else if (may_fill_common && found.common_backfill != NO_MOVE) {
            const int pos = found.common_backfill;
            const bool in_own_eye = m_phase && m_sides.a->eyes[pos].color == m_color;
            AddLiberty(pos, 10, "backfilling move for common liberty", 6,
                       !in_own_eye && is_safe_to_fill(pos, m_sides.a));
        }
        if (verbose && m_moves[0].pos == NO_MOVE) gprintf("No move found\n");
    }

    // --- moves

    // A group that is much smaller than the other has little to lose, so for it the capture comes first.
    bool IsBetter(const RaceResult& x, const RaceResult& y) const {
        // For a small A the result {0, WIN} beats {WIN, 0}; for other groups it is the other way
        // round.
        if (race_small_side == m_color) {
            return x.capture != y.capture ? x.capture > y.capture : x.survival > y.survival;
        }
        return x.survival != y.survival ? x.survival > y.survival : x.capture > y.capture;
    }

    // Narrows the tree with depth: three moves near the root, two beyond semeai_branch_depth2, one
    // beyond semeai_branch_depth. Moves that could not be played are not counted.
    static bool HasTriedEnough(int tried) {
        return tried >= 3 || (tried == 2 && stackp > semeai_branch_depth2) ||
               (tried == 1 && stackp > semeai_branch_depth);
    }

    RaceResult TryMoves(int* move) {
        RaceResult best;
        int best_move = NO_MOVE, tried = 0, k = 0;
        for (; k < RACE_MOVES && m_moves[k].pos != NO_MOVE && !HasTriedEnough(tried); k++) {
            if (m_moves[k].value == 0 || stackp > 99 || count_variations >= semeai_node_limit) continue;
            RaceResult result;
            // Ko captures stay allowed while survival or capture is still 0. Once both are at
            // least partly reached, they are ruled out for the remaining candidates.
            const bool ko_allowed = best.survival == 0 || best.capture == 0;
            if (!try_race_move(m_sides, m_moves[k], m_color, ko_allowed, m_passed, m_next_phase, nullptr, &result)) {
                continue;
            }
            if (result.IsDecided()) {
                if (verbose) gprintf("After %1m I (%C) am alive, you are dead\n", m_moves[k].pos, m_color);
                *move = m_moves[k].pos;
                return result;
            }
            tried++;
            // best starts at {0, 0} and has to be beaten, so a move that gains nothing is not
            // remembered, and of two equal moves the earlier one stays.
            if (IsBetter(result, best)) {
                best = result;
                best_move = m_moves[k].pos;
            }
        }
        *move = NO_MOVE;
        if (m_alive_b && best.IsNothing()) return best;
        // If a harmless move was available and still gained nothing, the race is lost as it
        // stands; without one, A may do better by not moving at all.
        if (best.IsNothing() && !m_riskless) return Pass();
        // Tested if the loop went no further than the first entry and nobody has passed yet.
        // Passing replaces the move if it is at least as good in both values, so a tie goes to the
        // pass.
        if (k == 1 && m_passed == 0 && MayBetterPass(best, best_move)) {
            const RaceResult after = search_race(m_sides.Swapped(), nullptr, m_color, m_next_phase).FromOtherSide();
            if (after.survival >= best.survival && after.capture >= best.capture) {
                best = after;
                best_move = NO_MOVE;
            }
        }
        if (best.survival) *move = best_move;
        return best;
    }

    // Whether passing may be better than the best move: it may fill a last liberty in a seki, or a ko that can wait.
    bool MayBetterPass(const RaceResult& best, int move) const {
        if (move == NO_MOVE) return false;
        // Survival without capture is a seki, where filling a shared liberty or an eye may do
        // harm. This is checked at the root alone, while the ko case below applies at any depth.
        if (best.survival == WIN && best.capture == 0) {
            return stackp == 0 && (move == m_common_liberty || move == m_eyefilling_liberty);
        }
        return best.survival == KO_B && best.capture == KO_B && is_ko(move, m_color, nullptr);
    }

    // A has no move that helps. If B has passed before, the eyes decide; otherwise A passes.
    RaceResult Pass() {
        // Without an important string of B to hope for, and with no life even from capturing B's
        // stones, passing would not help.
        if (!m_important_b && IsSurrounded()) return {0, 0};
        if (m_passed & m_other) {
            // The ranges must be clear of each other to decide. If A has exactly 1 eye and B none,
            // A wins with {WIN, WIN}; if both may have 0 or 1, they overlap and the result is a
            // seki, {WIN, 0}.
            if (max_eyes(&m_eyes_a) < min_eyes(&m_eyes_b)) {
                if (verbose) gprintf("You have more eyes.\n");
                return {0, 0};
            }
            const bool more = max_eyes(&m_eyes_b) < min_eyes(&m_eyes_a);
            if (verbose) gprintf(more ? "I have more eyes\n" : "Seki\n");
            return {WIN, more ? WIN : 0};
        }
        if (verbose) gprintf("No move found\n");
        // Adds A's colour to the passes so far. If B finds nothing either, it sees A's bit and
        // compares eyes, so the passing cannot go on for ever.
        return search_race(m_sides.Swapped(), nullptr, m_passed | m_color, m_next_phase).FromOtherSide();
    }

    // Whether A could not even live by capturing B's stones.
    bool IsSurrounded() {
        owl_move defense[OWL_MOVES];
        eyevalue eyes;
        const char* reason = "";
        int eyemax = 0;
        const UncountedMoves uncounted;
        // Lets the space taken by B's stones count as eye space for A, and is cleared right after
        // the call like in ReviewEyeSpaceAround.
        opponent_goal_in_eyespace = 1;
        const bool alive = owl_assess_life(m_sides.a, m_sides.b, defense, &reason, 0, &eyes, nullptr, &eyemax, nullptr);
        opponent_goal_in_eyespace = 0;
        return !alive && eyemax <= 1;
    }
};

// Both reference stones must still be on the board; try_race_move checks the opponent's one before
// it comes here and reads a captured group differently.
RaceResult search_race(const RaceSides& sides, int* move, int passed, int phase) {
    ZAV_ASSERT(board[sides.apos] == sides.a->color, "board[apos] == owla->color", sides.apos);
    ZAV_ASSERT(board[sides.bpos] == sides.b->color, "board[bpos] == owlb->color", sides.bpos);
    return RaceNode(sides, passed, phase).Search(move);
}

}  // namespace zavgo
