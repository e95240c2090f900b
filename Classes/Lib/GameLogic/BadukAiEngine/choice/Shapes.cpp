/*
 * Turns matches from the pattern databases into move reasons and into bounds on move values. The
 * two entry points at the end start the matchers, which call back once per match. A match on the
 * open board goes through ShapeMatch, which collects the stones, tests the move and then adds
 * reasons; a corner sequence takes a shorter path without the tests of safety. Both end in
 * apply_class_values, where the joseki classes and the attributes of the pattern take effect.
 * Results go straight into the global move data, so nothing is returned.
 */
#include <algorithm>
#include <iterator>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// Known shapes, corner sequences and endgame shapes as reasons and bounds for moves. The tool that learns patterns
// repeats what their classes and attributes do here (Tools/shapes/Plan.cpp).

namespace zavgo {

const unsigned JOSEKI_CLASSES =
    PC_JOSEKI_STANDARD | PC_JOSEKI_LESS_URGENT | PC_JOSEKI_MINOR | PC_JOSEKI_URGENT | PC_JOSEKI_TRICK;
// Classes that ask about the stones in the pattern, and those that make a match worth looking at
const unsigned NEEDS_STONES = PC_OWN_NOT_DEAD | PC_CONNECT | PC_WEAK_CONNECT | PC_CUT | PC_STRATEGIC_ATTACK |
                              PC_STRATEGIC_DEFENSE | JOSEKI_CLASSES;
const unsigned CONTRIBUTES = PC_CONNECT | PC_WEAK_CONNECT | PC_CUT | PC_OWL_SPECIAL | PC_TERRITORY | PC_MOYO |
                             PC_STRATEGIC_ATTACK | PC_STRATEGIC_DEFENSE | PC_INVASION | JOSEKI_CLASSES | PC_THREAT |
                             PC_FUSEKI;
// Compilation stops when the set of classes covers other bits than before, so a changed class
// cannot slip in unnoticed.
static_assert(CONTRIBUTES == 0xfffb80);

// The strings or groups of one colour in a pattern
struct StoneList {
    int points[5], count = 0;

    void Add(int origin) {
        // Duplicates are skipped, so count is the number of different strings or groups;
        // FindStones relies on this when it asks for two. A sixth origin is dropped silently.
        if (count == 5 || std::find(points, points + count, origin) != points + count) return;
        points[count++] = origin;
    }
    const int* begin() const { return points; }
    const int* end() const { return points + count; }
};

// Origins of the groups and strings that a match touches, split by side. Strings serve cuts and
// connections, groups serve strategic reasons.
struct MatchedStones {
    StoneList own_dragons, other_dragons, own_strings, other_strings;

    // Own stones that can be captured count only when the move saves them.
    void Add(int pos, int move, int color, bool with_strings) {
        if (!IS_STONE(board[pos])) return;
        const bool own = board[pos] == color;
        // The filter is for own stones only. Opponent stones are listed even if they can be
        // captured.
        if (own && worm[pos].attack_codes[0] && !does_defend(move, pos)) return;
        (own ? own_dragons : other_dragons).Add(dragon[pos].origin);
        if (with_strings) (own ? own_strings : other_strings).Add(worm[pos].origin);
    }
};

// --- what every kind of shape may bring

static void expand(int move) {
    add_expand_territory_move(move);
    trace("...expands territory\n");
    add_expand_moyo_move(move);
    trace("...expands moyo\n");
}

// The format must take exactly one point, the origin of the group.
static void strengthen(int move, const StoneList& dragons, const char* format) {
    for (const int dr : dragons) {
        add_strategical_defense_move(move, dr);
        trace(format, dr);
    }
}

static void attack_dragons(int move, const StoneList& dragons) {
    for (const int dr : dragons) {
        add_strategical_attack_move(move, dr);
        trace("...strategical attack on %1m\n", dr);
    }
}

// The two quiet classes set a value that grows with the board. A less urgent move on 19 lines with
// shape value 10 gets 24 * 1 * 1.1 = 26.4; a minor one on 9 lines without shape value gets 16 * 9
// / 19, about 7.6.
static void apply_quiet_joseki(const pattern_attr_entry* attributes, unsigned pattern_class, int move) {
    const bool less_urgent = pattern_class & PC_JOSEKI_LESS_URGENT;
    trace(less_urgent ? "...less urgent joseki move\n" : "...minor joseki move\n");
    if (less_urgent) expand(move);
    float shape = 0.0f;
    // The first shape value other than zero ends the search; it acts as a percentage here, not as
    // points.
    for (const pattern_attr_entry* a = attributes; a && a->attr_type != PA_LIST_END && shape == 0.0f; a++) {
        if (a->attr_type == PA_SHAPE_VALUE) shape = a->attr_value;
    }
    float value = (less_urgent ? 24.0f : 16.0f) * static_cast<float>(board_size / 19.0) * (1.0f + 0.01f * shape);
    // On large boards an opening move gets the same number as upper and lower bound, which pins
    // its value: 24 becomes 24.12 on 19 lines. Otherwise only the lower bound is set and other
    // reasons may lift the move above it.
    if (pattern_class & PC_FUSEKI && board_size >= 17) {
        value *= 1.005f;
        set_maximum_move_value(move, value);
        scale_randomness(move, 5.0f);
        trace("...move value %f (shape %f)\n", value, shape);
    } else {
        trace("...minimum move value %f (shape %f)\n", value, shape);
    }
    set_minimum_move_value(move, value);
}

static void apply_attribute(const pattern_attr_entry& a, unsigned pattern_class, int move) {
    static const struct {
        int type;
        void (*apply)(int pos, float value);
        const char* text;
    } effects[] = {
        {PA_MIN_MOVE_VALUE, [](int pos, float value) { set_minimum_move_value(pos, value); }, "(min) move value"},
        {PA_MAX_MOVE_VALUE, set_maximum_move_value, "max move value"},
        {PA_MIN_TERRITORIAL_VALUE, set_minimum_territorial_value, "(min) territorial value"},
        {PA_MAX_TERRITORIAL_VALUE, set_maximum_territorial_value, "max territorial value"},
        {PA_SHAPE_VALUE, add_shape_value, "shape value"},
        {PA_FOLLOWUP_VALUE, add_followup_value, "followup value"},
        {PA_REVERSE_FOLLOWUP_VALUE, add_reverse_followup_value, "reverse followup value"},
    };
    // The quiet classes have already worked the shape value into their bound as a percentage, so
    // adding it as points would count it twice.
    if (a.attr_type == PA_SHAPE_VALUE && pattern_class & (PC_JOSEKI_LESS_URGENT | PC_JOSEKI_MINOR)) return;
    const auto* effect =
        std::find_if(std::begin(effects), std::end(effects), [&](const auto& e) { return e.type == a.attr_type; });
    // Each attribute type that occurs in a database needs a row in the table above, since the
    // entry found is used right after this check.
    ZAV_ASSERT(effect != std::end(effects), "0", move);
    effect->apply(move, a.attr_value);
    trace("...%s %f\n", effect->text, a.attr_value);
}

// The classes are tested one by one, so a pattern with several of them gets the effects of each.
// Attributes come last.
static void apply_class_values(const pattern_attr_entry* attributes, unsigned pattern_class, int move,
                               const MatchedStones& stones) {
    if (pattern_class & PC_JOSEKI_STANDARD) {
        trace("...joseki standard move\n");
        expand(move);
        set_minimum_move_value(move, 35.0f);
        trace("... minimum move value %f\n", 35.0f);
    }
    if (pattern_class & (PC_JOSEKI_LESS_URGENT | PC_JOSEKI_MINOR)) apply_quiet_joseki(attributes, pattern_class, move);
    if (pattern_class & PC_JOSEKI_URGENT) {
        trace("...joseki urgent move\n");
        // The groups are there only if the caller collected them: joseki_callback does so for this
        // class alone, and ShapeMatch for every class in NEEDS_STONES.
        strengthen(move, stones.own_dragons, "...strategical defense of %1m\n");
        attack_dragons(move, stones.other_dragons);
        add_shape_value(move, 15.0f);
        trace("...shape value 15\n");
        set_minimum_move_value(move, 40.0f);
        trace("...(min) move value %f\n", 40.0f);
    }
    if (pattern_class & PC_JOSEKI_TRICK) {
        trace("...joseki trick move\n");
        add_antisuji_move(move);
        trace("...antisuji\n");
    }
    for (const pattern_attr_entry* a = attributes; a && a->attr_type != PA_LIST_END; a++) {
        apply_attribute(*a, pattern_class, move);
    }
}

// --- shapes anywhere on the board

class ShapeMatch {
public:
    ShapeMatch(int anchor, int color, pattern* p, int trans)
        : m_anchor(anchor),
          m_color(color),
          m_pattern(p),
          m_trans(trans),
          m_class(p->zav_class),
          m_move(anchor + transformation[p->move_index][trans]) {}

    void Apply() {
        // FindStones has to run before Contributes, because it may clear the class bits that
        // Contributes looks at. The tests that read out the move or ask a helper come after these,
        // so many matches end before them.
        if ((doing_scoring && m_class & PC_FUSEKI) || !FindStones() || !Contributes() || !IsPlayable() || !IsWanted()) {
            return;
        }
        trace("pattern '%s'+%d matched at %1m\n", m_pattern->pattern_name, m_trans, m_move);
        if (m_pattern->code_flags & FN_ACTION) m_pattern->generated_fn(m_trans, m_move, m_color, PATTERN_ACTION);
        AddJoints();
        AddPlans();
        apply_class_values(m_pattern->attr_list, m_class, m_move, m_stones);
    }

private:
    const int m_anchor, m_color;
    pattern* const m_pattern;
    const int m_trans;
    // A copy of the pattern's classes. FindStones clears bits in it for this match, while the
    // pattern itself stays as it is for later matches.
    unsigned m_class;
    const int m_move;
    MatchedStones m_stones;

    // False if the shape is about a stone that can be captured even after the move
    bool FindStones() {
        // The class test in the loop condition skips the whole walk for patterns that do not ask
        // about stones.
        for (int k = 0; m_class & NEEDS_STONES && k < m_pattern->point_count; k++) {
            const int code = m_pattern->patn[k].point_code;
            if (code == PT_EMPTY) continue;
            const int pos = m_anchor + transformation[m_pattern->patn[k].grid_index][m_trans];
            // A capturable own stone that the move does not save ends the match for
            // PC_OWN_NOT_DEAD. For other classes such a stone is merely left out by Add.
            if (m_class & PC_OWN_NOT_DEAD && board[pos] == m_color && worm[pos].attack_points[0] != NO_MOVE &&
                !does_defend(m_move, pos)) {
                return false;
            }
            // Strings are taken only from points marked as a plain stone of either side; stones
            // under other codes count for their groups alone.
            m_stones.Add(pos, m_move, m_color, code == PT_OPPONENT || code == PT_OWN);
        }
        // A joint needs two different strings. If the pattern's stones turn out to be one string
        // already, the class is dropped, and a match with nothing else to offer then fails in
        // Contributes.
        if (m_stones.own_strings.count < 2) m_class &= ~PC_CONNECT;
        if (m_stones.other_strings.count < 2) m_class &= ~PC_CUT;
        return true;
    }

    bool Contributes() const {
        const bool has_attributes = m_pattern->attr_list && m_pattern->attr_list->attr_type != PA_LIST_END;
        return m_pattern->named_helper || allpats || m_class & CONTRIBUTES || m_pattern->code_flags & FN_ACTION ||
               has_attributes;
    }

    // Without the safety check, a legal move or a ko capture will do. With it, the move must be
    // fully safe, so a result that depends on ko is not enough.
    bool IsPlayable() const {
        if (m_class & PC_NO_SAFETY_CHECK) {
            if (!is_ko(m_move, m_color, nullptr) && !is_legal(m_move, m_color)) return false;
        } else if (safe_move(m_move, m_color) != WIN) {
            return false;
        }
        // Here any result other than zero is enough, so a point where the opponent would be safe
        // only by ko passes too.
        return !(m_class & PC_SAFE_FOR_OPPONENT) || safe_move(m_move, OTHER_COLOR(m_color));
    }

    bool IsWanted() const {
        const pattern& p = *m_pattern;
        // The constraint comes before the helper, so the helper is asked only about matches that
        // satisfy it.
        if (p.code_flags & FN_CONSTRAINT && !p.generated_fn(m_trans, m_move, m_color, PATTERN_CONSTRAINT)) return false;
        if (!p.named_helper) return true;
        DEBUG_func(TRACE_HELPERS, "  asking helper to consider '%s'+%d at %1m\n", p.pattern_name, m_trans, m_move);
        const bool likes = p.named_helper(m_pattern, m_trans, m_move, m_color);
        DEBUG_func(TRACE_HELPERS,
                   likes ? "helper likes pattern '%s' at %1m\n" : "  helper does not like pattern '%s' at %1m\n",
                   p.pattern_name, m_move);
        return likes;
    }

    // Calls fn once for each unordered pair: three strings a, b, c give ab, ac and bc. With five
    // strings at most, there are no more than ten pairs, which bounds the reading below.
    template <class Function>
    static void ForPairs(const StoneList& strings, Function fn) {
        for (int i = 0; i < strings.count; i++) {
            for (int j = i + 1; j < strings.count; j++) fn(strings.points[i], strings.points[j]);
        }
    }

    void AddJoints() const {
        if (m_class & PC_CUT) {
            ForPairs(m_stones.other_strings, [&](int a, int b) {
                // A cut counts only if the strings can be connected now and no longer can after
                // the move. Strings that are already apart, or stay connectable, bring no reason.
                if (!string_connect(a, b, nullptr) || play_connect_n(m_color, 1, 1, m_move, a, b)) return;
                add_cut_move(m_move, a, b);
                trace("...cuts strings %1m, %1m\n", a, b);
            });
        }
        if (m_class & PC_CONNECT) {
            ForPairs(m_stones.own_strings, [&](int a, int b) {
                // The mirror of the cut: the strings must be separable now, and must no longer be
                // so once the move is played.
                if (!disconnect(a, b, nullptr) || play_connect_n(m_color, 0, 1, m_move, a, b)) return;
                add_connection_move(m_move, a, b);
                trace("...connects strings %1m, %1m\n", a, b);
            });
        }
        if (m_class & PC_WEAK_CONNECT) {
            // No reading backs a weak connection, so the groups are strengthened but no connection
            // reason is added.
            strengthen(m_move, m_stones.own_dragons, "...strategical defense (weak connection) of %1m\n");
            add_shape_value(m_move, 1.0f);
            trace("...shape value 1\n");
        }
    }

    void AddPlans() const {
        ZAV_ASSERT(!(m_class & PC_OWL_SPECIAL), "!(zav_class & 0x0800)", m_move);
        if (m_class & PC_TERRITORY) {
            add_expand_territory_move(m_move);
            trace("...expands territory\n");
        }
        if (m_class & PC_MOYO) {
            add_expand_moyo_move(m_move);
            trace("...expands moyo\n");
        }
        if (m_class & PC_INVASION) {
            add_invasion_move(m_move);
            trace("...is an invasion\n");
        }
        // Attacks take the opponent's groups, defenses the own ones. The own list lacks groups
        // whose stones in the pattern can all be captured in spite of the move, since Add left
        // them out.
        if (m_class & PC_STRATEGIC_ATTACK) attack_dragons(m_move, m_stones.other_dragons);
        if (m_class & PC_STRATEGIC_DEFENSE) {
            strengthen(m_move, m_stones.own_dragons, "...strategical defense of %1m\n");
        }
        if (m_class & PC_THREAT) {
            add_worthwhile_threat_move(m_move);
            trace("...worthwhile threat move\n");
        }
    }
};

// Each match gets a fresh object, so stones and cleared class bits do not carry over to the next
// one.
void shapes_callback(int anchor, int color, pattern* p, int trans, void*) {
    ShapeMatch(anchor, color, p, trans).Apply();
}

// --- corner sequences

void joseki_callback(int move, int color, corner_pattern* p, int trans, int* stones, int num_stones) {
    MatchedStones matched;
    // Of the classes applied below, only the urgent one reads the groups, so the others skip the
    // work. Strings are not needed, as corner sequences add no cuts or connections.
    if (p->corner_class & PC_JOSEKI_URGENT) {
        for (int i = 0; i < num_stones; i++) matched.Add(stones[i], move, color, false);
    }
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    trace("pattern '%s'+%d matched at %1m\n", p->pattern_name, trans, move);
    if (p->code_flags & FN_ACTION) p->generated_fn(trans, move, color, PATTERN_ACTION);
    if (p->corner_class & PC_ANTISUJI) {
        add_antisuji_move(move);
        trace("...antisuji move\n");
    }
    apply_class_values(p->attr_list, p->corner_class, move, matched);
}

// --- the databases

static void match_shapes(int color, pattern_db* db) {
    // The same callback serves all three databases of open-board shapes; only the database decides
    // where the anchor lies.
    matchpat_goal_anchor(shapes_callback, color, db, nullptr, nullptr, db->default_anchor_in_goal);
}

// While scoring, only the general patterns are matched; corner sequences and opening shapes are
// left out.
void shapes(int color) {
    trace("\nPattern matcher is looking for move reasons for %s!\n", color_to_string(color));
    match_shapes(color, &pat_db);
    if (josekidb && !doing_scoring) corner_matchpat(joseki_callback, color, &joseki_db);
    if (!doing_scoring && !disable_fuseki) match_shapes(color, &fusekipat_db);
}

void endgame_shapes(int color) {
    trace("\nEndgame pattern matcher is looking for move reasons for %s!\n", color_to_string(color));
    match_shapes(color, &endpat_db);
}

}  // namespace zavgo
