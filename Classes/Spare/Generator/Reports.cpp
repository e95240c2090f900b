/*
 * Prints what the engine knows about a worm, a dragon or a list of matched patterns. The two ascii
 * functions take a point as text; ascii_report_dragon turns it into a location and hands over to
 * report_dragon, which writes its fields through a Form, one to a line. The values come from the
 * worm, dragon and dragon2 arrays, so the analysis must have filled them for the current board.
 * The records are only read here.
 */
#include <string>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "Spare/Generator/Generator.h"

// The records of the analysis and of the searches, written out

namespace zavgo {

static const char* yes_or_no(int flag) { return flag ? "YES" : "NO"; }

// --- a worm

static void report_moves(const char* kind, const int points[], const int codes[]) {
    // The codes run in step with the points and end at the first 0, or after TACTICAL_LIST_LENGTH
    // entries when the list is full. A first code of 0 therefore means an empty list. That text
    // has no line break, so the next kind follows on the same line.
    if (!codes[0]) {
        gprintf("no %s point, ", kind);
        return;
    }
    gprintf("%s point(s):", kind);
    for (int i = 0; i < TACTICAL_LIST_LENGTH && codes[i]; i++) {
        gprintf("%s %1m: %s", i ? "," : "", points[i], result_to_string(codes[i]));
    }
    gprintf("\n;");
}

void ascii_report_worm(const char* point) {
    const int pos = string_to_location(board_size, point);
    // A worm record describes a string of stones, so a point without a stone stops here, before
    // worm[pos] is used.
    if (!IS_STONE(board[pos])) {
        gprintf("There is no worm at %1m\n", pos);
        return;
    }
    const worm_data& w = worm[pos];
    gprintf("*** worm at %1m:\n", pos);
    // Only stones get this far, so what is not white is black.
    gprintf("color: %s; origin: %1m; size: %d; effective size: %f\n", w.color == WHITE ? "White" : "Black", w.origin,
            w.size, w.effective_size);
    gprintf("liberties: %d order 2 liberties:%d order 3:%d order 4:%d\n", w.liberties, w.liberties2, w.liberties3,
            w.liberties4);
    report_moves("attack", w.attack_points, w.attack_codes);
    report_moves("defense", w.defense_points, w.defense_codes);
    report_moves("attack threat", w.attack_threat_points, w.attack_threat_codes);
    report_moves("defense threat", w.defense_threat_points, w.defense_threat_codes);
    // This line is left out when there is no lunch, whereas a dragon's report always has one.
    if (w.lunch != NO_MOVE) gprintf("lunch at %1m\n", w.lunch);
    gprintf("cutstone: %d, cutstone2: %d\n", w.cutstone, w.cutstone2);
    gprintf("genus: %d, inessential: %s, invincible: %s, \n", w.genus, yes_or_no(w.inessential),
            yes_or_no(w.invincible));
    gprintf("unconditional status %s\n", status_to_string(w.unconditional_status));
}

// --- a dragon

// Lines of a label and a value
class Form {
public:
    // The stream stays the caller's: Form neither opens nor closes it, so it must remain open as
    // long as the Form is used.
    explicit Form(FILE* out) : m_out(out) {}

    void Text(const char* label, const std::string& text) const {
        // Labels are padded to 24 characters so that the values line up; a longer label would push
        // its value to the right.
        std::fprintf(m_out, "%-24s%s\n", label, text.c_str());
    }
    void Number(const char* label, int number) const { Text(label, std::to_string(number)); }
    // to_string would give six decimals, so this overload has its own format: 0.5 appears as 0.50.
    // The type of the field picks the overload, so changing a field from int to float also changes
    // its line.
    void Number(const char* label, float number) const { std::fprintf(m_out, "%-24s%.2f\n", label, number); }
    void Point(const char* label, int pos) const { Text(label, is_pass(pos) ? "PASS" : location_to_string(pos)); }
    // -1 before life and death were read
    void Status(const char* label, int status) const { Text(label, status_to_string(status < 0 ? UNCHECKED : status)); }

private:
    FILE* m_out;
};

// The fields come from two records of the same dragon: group is its entry in dragon, d the one in
// dragon2.
static void report_shape(const Form& form, const dragon_data& group, const dragon_data2& d) {
    form.Text("color", color_to_string(group.color));
    form.Point("origin", group.origin);
    form.Number("size", group.size);
    form.Number("effective_size", group.effective_size);
    form.Number("strategic_size", d.strategic_size);
    form.Text("genus", eyevalue_to_string(&d.genus));
    form.Point("heye", d.heye);
    form.Number("escape_route", d.escape_route);
    form.Point("lunch", d.lunch);
    form.Status("crude_status", group.crude_status);
    form.Status("owl_status", d.owl_status);
    form.Status("status", group.status);
    form.Status("safety", d.safety);
    form.Number("weakness", d.weakness);
    form.Number("weakness_pre_owl", d.weakness_pre_owl);
    form.Number("surround_status", d.surround_status);
    form.Number("surround_size", d.surround_size);
    form.Number("moyo_size", d.moyo_size);
    form.Number("moyo_territorial_value", d.moyo_territorial_value);
}

// The two certain flags are written as YES or NO here, while report_races prints its own as
// numbers.
static void report_life(const Form& form, const dragon_data2& d) {
    form.Number("owl_attack_code", d.owl_attack_code);
    form.Point("owl_attack_point", d.owl_attack_point);
    form.Text("owl_attack_certain", yes_or_no(d.owl_attack_certain));
    form.Point("owl_2nd_attack_point", d.owl_2nd_attack_point);
    form.Status("owl_threat_status", d.owl_threat_status);
    form.Number("owl_defense_code", d.owl_defense_code);
    form.Point("owl_defense_point", d.owl_defense_point);
    form.Text("owl_defense_certain", yes_or_no(d.owl_defense_certain));
    form.Point("owl_2nd_defense_point", d.owl_2nd_defense_point);
    form.Point("owl_attack_kworm", d.owl_attack_kworm);
    form.Point("owl_defense_kworm", d.owl_defense_kworm);
}

static void report_races(const Form& form, const dragon_data2& d) {
    form.Number("semeais", d.semeais);
    form.Number("semeai_defense_code", d.semeai_defense_code);
    form.Point("semeai_defense_point", d.semeai_defense_point);
    form.Number("semeai_defense_certain", d.semeai_defense_certain);
    form.Point("semeai_defense_target", d.semeai_defense_target);
    form.Number("semeai_attack_code", d.semeai_attack_code);
    form.Point("semeai_attack_point", d.semeai_attack_point);
    form.Number("semeai_attack_certain", d.semeai_attack_certain);
    form.Point("semeai_attack_target", d.semeai_attack_target);
}

void report_dragon(FILE* out, int pos) {
    // The id is checked before dragon2_func is called, since a stone without a valid id has no
    // second record to print. The message tells the two cases apart: a stone whose dragon is not
    // known, or no stone at all.
    if (!IS_STONE(board[pos]) || dragon[pos].id < 0 || dragon[pos].id >= number_of_dragons) {
        gfprintf(out, IS_STONE(board[pos]) ? "Dragon data not available at %1m\n" : "There is no dragon at %1m\n", pos);
        return;
    }
    const dragon_data2& d = *dragon2_func(pos);
    std::string neighbors, strings;
    // Neighbors are kept as indices into dragon2, so each one is turned into the origin of that
    // dragon. The second += adds a blank to the same string, which therefore also ends with one.
    for (int i = 0; i < d.num_neighbors; i++) (neighbors += location_to_string(dragon2[d.neighbors[i]].origin)) += ' ';
    // Follows the dragon from worm to worm until NO_MOVE ends the chain.
    for (int w = first_worm_in_dragon(pos); w != NO_MOVE; w = next_worm_in_dragon(w)) {
        (strings += location_to_string(w)) += ' ';
    }
    const Form form(out);
    report_shape(form, dragon[pos], d);
    form.Text("neighbors", neighbors);
    form.Number("hostile_neighbors", d.hostile_neighbors);
    report_life(form, d);
    report_races(form, d);
    form.Text("strings", strings);
}

void ascii_report_dragon(const char* point) {
    // 0 is string_to_location's answer to text that names no point, so it is never reported on as
    // a location.
    if (const int pos = string_to_location(board_size, point)) {
        report_dragon(stderr, pos);
    } else {
        std::fprintf(stderr, "unknown position %s\n", point);
    }
}

// --- the searches

// A match that has failed has lost its pattern, and is left out.
void dump_pattern_list(const matched_patterns_list_data* list) {
    if (!list->initialized) return;
    // The count includes the matches that have lost their pattern, so fewer than this may be
    // listed below.
    gprintf("%oList size %d. %d Patterns in list, %d have been used.", list->list_size, list->count, list->used);
    for (int i = 0; i < list->count; i++) {
        const owl_pattern_match& match = list->pattern_list[i];
        if (!match.pattern) continue;
        gprintf("%o\n  Pattern %s (orient. %d) at %1m, value %f.", match.pattern->pattern_name, match.transform,
                match.move, match.pattern->pattern_value);
        // The star marks a match that has another one after it in its chain; -1 stands for none.
        if (match.next_in_chain != -1) gprintf("%o * ");
    }
    gprintf("%o\nCurrent heap ordering: \n");
    // The heap holds pointers to matches, and one that has lost its pattern can still be among
    // them, hence the same test as above. The entries appear in the order of the heap's array, not
    // sorted by value.
    for (int i = 0; i < list->heap_size; i++) {
        const owl_pattern_match& match = *list->pattern_heap[i];
        if (!match.pattern) continue;
        gprintf("%o %s (%1m), %f; ", match.pattern->pattern_name, match.move, match.pattern->pattern_value);
    }
    gprintf("\n");
}

}  // namespace zavgo
