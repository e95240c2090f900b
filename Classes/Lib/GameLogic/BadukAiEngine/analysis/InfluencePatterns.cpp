/*
 * Turns pattern matches into changes to an influence record: extra and weak sources, intrusions,
 * lowered permeability and non-territory marks. The matcher calls influence_pattern_match, which
 * filters a match and then applies one kind of effect. Intrusions into territorial influence are
 * only queued; apply_intrusions later sorts them and scales them to the strength of the stone they
 * start from. The follow-up path copies a record, queues intrusions from the new stones alone and
 * spreads the sources that grew. Pattern actions receive no record, so both paths set
 * active_influence_record before matching.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/analysis/Influence.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"

// Shapes that change how influence spreads: walls with a gap that still stop it, points that one side can push into,
// and points that only look like territory

namespace zavgo {

// what the classes of a pattern mean here
const unsigned EXTRA_SOURCE = PC_MOYO, WEAK_SOURCE = PC_INVASION, WEAK_SOURCE_GROWS = PC_TERRITORY, INTRUSION = PC_CUT,
               BARRIER = PC_BLOCK_OWN | PC_BLOCK_OPPONENT, NON_TERRITORY = PC_JOSEKI_MINOR,
               ANY_STONES = PC_NO_SAFETY_CHECK;

const float INTRUSION_ATTENUATION = 2.4f, EXTRA_ATTENUATION = 3.0f, WEAK_ATTENUATION = 1.5f;
// The extra value is blended in by cosmic_importance, so 0.5 gives 1.35 + 1.5 = 2.85, while the
// weak value replaces 1.5 outright once cosmic_zavgo is set.
const float COSMIC_EXTRA_ATTENUATION = 2.7f, COSMIC_WEAK_ATTENUATION = 1.6f;

static int point_of(const pattern_point& point, int anchor, int trans) {
    return anchor + transformation[point.grid_index][trans];
}

void match_influence_patterns(influence_data* q) {
    active_influence_record = q;
    matchpat_goal_anchor(influence_pattern_match, MATCH_OWN_ANCHORS, &influencepat_db, q, nullptr,
                         influencepat_db.default_anchor_in_goal);
    // Barriers are anchored at stones of the side to move, so without such a side the second
    // database has nothing to match.
    if (!IS_STONE(q->color_to_move)) return;
    matchpat_goal_anchor(influence_pattern_match, q->color_to_move, &barrierspat_db, q, nullptr,
                         barrierspat_db.default_anchor_in_goal);
}

void influence_mark_non_territory(int pos, int color) {
    DEBUG_func(TRACE_INFLUENCE, "  non-territory for %C at %1m\n", color, pos);
    active_influence_record->non_territory[pos] |= color;
}

// Sources at one point do not add up: the stronger one wins and brings its own attenuation. With
// 40 in place, 30 changes nothing and 50 replaces both values; on a tie the first source stays.
static void raise_source(influence_data* q, int pos, int color, float strength, float attenuation) {
    const colour_influence side = influence_of(q, color);
    if (side.strength[pos] >= strength) return;
    side.strength[pos] = strength;
    side.attenuation[pos] = attenuation;
}

// A pattern does not apply if stones that it relies on are dead.
static bool stones_radiate(influence_data* q, int anchor, int color, const pattern* p, int trans) {
    if (p->zav_class & ANY_STONES) return true;
    // Non-territory relies on the stones of both sides, an extra source or an intrusion only on
    // those of the pattern's own side. A pattern that is just a weak source sets neither flag and
    // passes whatever its stones are.
    const bool own = p->zav_class & (NON_TERRITORY | EXTRA_SOURCE | INTRUSION | PC_BLOCK_OWN);
    const bool opponents = p->zav_class & (NON_TERRITORY | PC_BLOCK_OPPONENT);
    for (int k = 0; k < p->point_count; k++) {
        const int code = p->patn[k].point_code, pos = point_of(p->patn[k], anchor, trans);
        if (own && code == PT_OWN && influence_of(q, color).strength[pos] == 0.0f) return false;
        if (opponents && code == PT_OPPONENT && influence_of(q, OTHER_COLOR(color)).strength[pos] == 0.0f) return false;
    }
    return true;
}

static bool is_mark(const pattern_point& point) {
    return point.point_code == PT_BLOCK_MARK || point.point_code == PT_MARK;
}

// Marks come first in the list of points.
static bool something_to_block(const pattern* p, int anchor, int trans, const float permeability[]) {
    // The loop ends at the first point that is not a mark, so a mark listed later would be missed.
    // One mark that still lets influence through is enough; if all are at 0, multiplying again
    // could change nothing.
    for (int k = 0; k < p->point_count && is_mark(p->patn[k]); k++) {
        if (permeability[point_of(p->patn[k], anchor, trans)] != 0.0f) return true;
    }
    return false;
}

static void add_weak_source(influence_data* q, int pos, int color, const pattern* p) {
    // With a side to move, only that side gets the source, and only from a pattern of the other
    // side; EMPTY stands for no colour in this mask. If nobody is to move, or the pattern ignores
    // safety, both colours get it.
    int colors = color == q->color_to_move ? EMPTY : q->color_to_move;
    if (q->color_to_move == EMPTY || p->zav_class & PC_NO_SAFETY_CHECK) colors = WHITE | BLACK;
    const bool grows = p->zav_class & WEAK_SOURCE_GROWS && !q->is_territorial_influence;
    float strength = grows ? 20.0f * p->pattern_value : p->pattern_value;
    // The factor stays 1 up to an importance of 0.15 and then falls. A growing source of value 2
    // starts at 40, and an importance of 0.5 makes that 40 * 0.65 = 26.
    if (cosmic_zavgo) strength *= std::min(1.15f - cosmic_importance, 1.0f);
    for (int c : {WHITE, BLACK}) {
        if (!(colors & c)) continue;
        DEBUG_func(TRACE_INFLUENCE, "  low intensity influence source at %1m, strength %f, color %C\n", pos, strength,
                   c);
        raise_source(q, pos, c, strength, cosmic_zavgo ? COSMIC_WEAK_ATTENUATION : WEAK_ATTENUATION);
    }
}

static void add_intrusion(influence_data* q, int anchor, int pos, const pattern* p) {
    if (q->intrusion_counter == INTRUSION_LIMIT) {
        DEBUG_func(TRACE_INFLUENCE, "intrusion list exhausted\n");
        return;
    }
    q->intrusions[q->intrusion_counter++] = {anchor, pos, p->pattern_value, INTRUSION_ATTENUATION};
}

static void block(const pattern* p, int anchor, int trans, int color, float permeability[]) {
    const float LEAKING = 0.7f;
    for (int k = 0; k < p->point_count; k++) {
        if (!is_mark(p->patn[k])) continue;
        const int pos = point_of(p->patn[k], anchor, trans);
        DEBUG_func(TRACE_INFLUENCE, "  barrier for %s influence at %1m\n", color_to_string(color), pos);
        // Factors accumulate over patterns: two leaking marks on a point leave 0.49, and a point
        // at 0 stays shut whatever matches later.
        permeability[pos] *= p->patn[k].point_code == PT_BLOCK_MARK ? 0.0f : LEAKING;
    }
}

// All rejections come before the first change made here. After them the first fitting branch wins,
// so a pattern with several kinds still has one effect.
void influence_pattern_match(int anchor, int color, pattern* p, int trans, void* record) {
    influence_data* q = static_cast<influence_data*>(record);
    const int move = anchor + transformation[p->move_index][trans];
    const unsigned kind = p->zav_class;
    if ((kind & EXTRA_SOURCE && q->is_territorial_influence) || (kind & WEAK_SOURCE && doing_scoring)) return;

    // PC_BLOCK_OWN stops the influence of the other side, PC_BLOCK_OPPONENT that of color itself.
    const int blocked = kind & PC_BLOCK_OWN ? OTHER_COLOR(color) : color;
    float* permeability = influence_of(q, blocked).permeability;
    if (kind & BARRIER) {
        ZAV_ASSERT(q->is_territorial_influence, "q->is_territorial_influence", anchor);
        if (!something_to_block(p, anchor, trans, permeability)) return;
    }
    if (!stones_radiate(q, anchor, color, p, trans)) return;
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    DEBUG_func(TRACE_INFLUENCE, "influence pattern '%s'+%d matched at %1m\n", p->pattern_name, trans, anchor);

    if (kind & NON_TERRITORY && p->code_flags & FN_ACTION) {
        p->generated_fn(trans, move, color, PATTERN_ACTION);
    } else if (kind & WEAK_SOURCE) {
        add_weak_source(q, move, color, p);
    } else if (kind & EXTRA_SOURCE) {
        DEBUG_func(TRACE_INFLUENCE, "  extra %C source at %1m, strength %f\n", color, move, p->pattern_value);
        raise_source(q, move, color, p->pattern_value, cosmic_blend(EXTRA_ATTENUATION, COSMIC_EXTRA_ATTENUATION));
    } else if (kind & INTRUSION) {
        for (int k = 0; k < p->point_count; k++) {
            if (p->patn[k].point_code != PT_MARK) continue;
            const int pos = point_of(p->patn[k], anchor, trans);
            DEBUG_func(TRACE_INFLUENCE, "  intrusion at %1m\n", pos);
            // In territorial influence the intrusions of a stone must share its strength, which
            // can be worked out only when all matches are in. Otherwise the source takes the full
            // pattern value at once.
            if (q->is_territorial_influence) {
                add_intrusion(q, anchor, pos, p);
            } else {
                raise_source(q, pos, color, p->pattern_value, EXTRA_ATTENUATION);
            }
        }
    } else {
        ZAV_ASSERT(kind & BARRIER, "pattern->zav_class & (0x0040 | 0x0400)", anchor);
        block(p, anchor, trans, blocked, permeability);
    }
}

// --- intrusions

static int compare_intrusions(const void* first, const void* second) {
    const auto &a = *static_cast<const intrusion_record*>(first), &b = *static_cast<const intrusion_record*>(second);
    // Both users of the list depend on this order: apply_intrusions expects the entries of an
    // anchor in one run, and is_repeated looks only at the entry before. As strength rises last,
    // the weakest of several entries for a point is the one that counts.
    if (a.anchor_point != b.anchor_point) return a.anchor_point - b.anchor_point;
    if (a.intrusion_point != b.intrusion_point) return a.intrusion_point - b.intrusion_point;
    return (a.strength > b.strength) - (a.strength < b.strength);
}

// The intrusions from one stone share its strength; a point counts once.
static void apply_intrusions_of(influence_data* q, const intrusion_record* first, const intrusion_record* end) {
    const int color = q->color_to_move, anchor = first->anchor_point;
    auto is_repeated = [&](const intrusion_record* i) {
        return i != first && i->intrusion_point == (i - 1)->intrusion_point;
    };
    // An anchor of strength 100 has 60 to give. Intrusions of 50 and 30 want 80, so the correction
    // is 0.75 and they enter as 37.5 and 22.5; a total of 60 or less is left as it is. The
    // follow-up record, recognised by its address, may use the full strength.
    const float share = q == &followup_influence ? 1.0f : 0.6f;
    const float available = share * influence_of(q, color).strength[anchor];
    float wanted = 0.0f;
    for (const intrusion_record* i = first; i != end; i++) wanted += is_repeated(i) ? 0.0f : i->strength;
    const float correction = wanted > available ? available / wanted : 1.0f;
    for (const intrusion_record* i = first; i != end; i++) {
        if (is_repeated(i)) continue;
        DEBUG_func(TRACE_INFLUENCE, "Adding %s intrusion for %1m at %1m, value %f (correction %f)\n",
                   color_to_string(color), anchor, i->intrusion_point, correction * i->strength, correction);
        raise_source(q, i->intrusion_point, color, correction * i->strength, i->attenuation);
    }
}

// Call this once matching is complete, with color_to_move set to the side that intrudes. The list
// is reordered in place but not emptied.
void apply_intrusions(influence_data* q) {
    zg_sort(q->intrusions, q->intrusion_counter, sizeof(intrusion_record), compare_intrusions);
    const intrusion_record* const end = q->intrusions + q->intrusion_counter;
    for (const intrusion_record* first = q->intrusions; first != end;) {
        const intrusion_record* last = first;
        while (last != end && last->anchor_point == first->anchor_point) last++;
        apply_intrusions_of(q, first, last);
        first = last;
    }
}

// --- what the colour that has just moved could take next with its new stones

void followup_pattern_match(int anchor, int color, pattern* p, int trans, void* record) {
    if (!(p->zav_class & INTRUSION)) return;
    influence_data* q = static_cast<influence_data*>(record);
    const int move = anchor + transformation[p->move_index][trans];
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    // Here the action's result is a second condition, while influence_pattern_match ignores it.
    if (p->code_flags & FN_ACTION && !p->generated_fn(trans, move, color, PATTERN_FOLLOWUP)) return;
    DEBUG_func(TRACE_INFLUENCE, "influence pattern '%s'+%d matched at %1m\n", p->pattern_name, trans, anchor);
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_MARK) continue;
        const int pos = point_of(p->patn[k], anchor, trans);
        DEBUG_func(TRACE_INFLUENCE, "  followup for %1m: intrusion at %1m\n", anchor, pos);
        add_intrusion(q, anchor, pos, p);
    }
}

// The side to move in base is the opponent of the side that moved, so q gets the colours swapped.
// The stones of the move are found by their safe value of 2, which base must already hold.
void compute_followup_influence(const influence_data* base, influence_data* q, int move, const char* trace_title) {
    ZAV_ASSERT(IS_STONE(base->color_to_move), "IS_STONE(q->color_to_move)", move);
    *q = *base;
    const int mover = q->color_to_move = OTHER_COLOR(base->color_to_move);
    signed char goal[BOARDSIZE] = {};  // the stones of the move
    for (int pos = 21; pos < POINT_LIMIT; pos++) goal[pos] = ON_BOARD1(pos) && q->safe[pos] == 2;

    const int traces = debug;
    if (!influence_is_shown(move)) debug &= ~TRACE_INFLUENCE;
    // The copy brought the intrusions of base along; without this they would be applied together
    // with the new ones.
    q->intrusion_counter = 0;
    active_influence_record = q;
    matchpat_goal_anchor(followup_pattern_match, mover, &barrierspat_db, q, goal, 1);
    debug = traces;

    apply_intrusions(q);
    reset_source_permeability(q);
    // The strengths in base are still those from before the intrusions, so the comparison finds
    // the raised points. Only these are spread, on top of the influence copied from base, and
    // territory is computed last because it depends on the result.
    const float* before = mover == WHITE ? base->white_strength : base->black_strength;
    const float* now = influence_of(q, mover).strength;
    for (const int pos : points_on_board) {
        if (now[pos] > before[pos]) spread_influence(q, pos, mover);
    }
    compute_territory_values(q);
    if (debug_influence_point && debug_influence_point == move) print_influence_record(q, trace_title);
}

}  // namespace zavgo
