// The words that the functions of patterns may use, the arguments of each, and how long it takes. A mistake, such as
// asking an empty point for its liberties, would end the generator during a game. So it ends the build instead.

#include <algorithm>
#include <cctype>
#include <cmath>

#include "Patterns.h"

namespace Patterns {

namespace {

enum Use { kAsk, kTell };    // conditions only ask; actions may change what the generator knows
// Being -1, it also counts as true where CheckTerm asks whether a term is a sequence. Code that
// computes with targets has to deal with this value first.
const int kPointsOnly = -1;  // as many points as the argument before them says, and nothing after them

// For play_attack_defend_n(own, 1, 2, a, b, c) the signature "cnn" covers own, 1 and 2. The 2
// announces two moves, a and b, and targets = 1 leaves c as the stone asked about.
struct Term {
    const char* name;
    double cost;            // in readings of one string
    const char* arguments;  // c colour, p point, s stone, n anything
    int targets = 0;        // of a sequence of moves: how many stones are named after the moves
    Use use = kAsk;
};

// One letter of the signature stands for one fixed argument. In an entry with targets the last
// fixed argument must be the count of moves or points, because CheckSequence reads it from there.
// An entry that changes something needs kTell, or conditions could use it.
const Term kTerms[] = {
    // sequences of trial moves
    {"play_attack_defend_n", 1, "cnn", 1},
    {"play_attack_defend2_n", 3, "cnn", 2},
    {"play_connect_n", 10, "cnn", 2},
    {"play_break_through_n", 5, "cn", 3},
    {"play_lib_n", 0.06, "cn", 1},
    {"somewhere", 0.01, "cnn", kPointsOnly},
    // readings
    {"attack_code", 1, "s"},
    {"defence_code", 1, "s"},
    {"safe_move", 1, "pc"},
    {"does_attack", 1, "ps"},
    {"does_defend", 1, "ps"},
    {"defend_against", 1, "pcp"},
    {"disconnect_helper", 10, "ss"},
    {"connect_and_cut_helper", 1, "spp"},
    {"connect_and_cut_helper2", 1, "pppc"},
    {"distrust_tactics_helper", 0.01, "s"},
    {"adjacent_to_stone_in_atari", 1, "s"},
    {"adjacent_to_defendable_stone_in_atari", 1, "s"},
    {"neighbours_safe", 0.01, "s"},
    // the board
    {"accuratelib", 0.05, "pcnn"},
    {"is_legal", 0.05, "pc"},
    {"finish_ko_helper", 0.05, "s"},
    {"squeeze_ko_helper", 0.03, "s"},
    {"does_capture_something", 0.02, "pc"},
    {"bent_four_helper", 0, "s"},
    {"countlib", 0.01, "s"},
    {"countstones", 0.01, "s"},
    {"same_string", 0.01, "ss"},
    {"is_suicide", 0.01, "pc"},
    {"is_ko_point", 0.01, "p"},
    {"board", 0.01, "p"},
    {"is_edge_vertex", 0.01, "p"},
    {"edge_distance", 0.01, "p"},
    {"visible_along_edge", 0.01, "cpp"},
    {"break_mirror_helper", 0.01, "pc"},
    // what the analysis has found
    {"moyo", 0.01, "cp"},
    {"area", 0.01, "cp"},
    {"territory", 0.01, "cp"},
    {"own_moyo", 0.01, "cp"},
    {"own_area", 0.01, "cp"},
    {"own_territory", 0.01, "cp"},
    {"cut_mark", 0.01, "pc"},
    {"dragon_weak", 0.01, "p"},
    {"is_same_dragon", 0.01, "pp"},
    {"owl_threat", 0.01, "pp"},
    {"dragon", 0.01, "p"},
    {"dragon2_at", 0.01, "p"},
    {"worm", 0.01, "p"},
    {"half_eye", 0.01, "p"},
    {"false_eye_territory", 0, "p"},
    {"obvious_false_eye", 0.01, "pc"},
    {"is_eye_space", 0.01, "p"},
    {"is_proper_eye_space", 0.01, "p"},
    {"is_marginal_eye_space", 0.01, "p"},
    {"max_eye_value", 0.01, "p"},
    {"free_handicap_remaining_stones", 0.01, ""},
    {"free_handicap_total_stones", 0.01, ""},
    // the group under search
    {"vital_chain", 0.05, "s"},
    {"owl_escape_value", 0.01, "p"},
    {"owl_goal_dragon", 0.01, "p"},
    {"owl_mineye", 0.01, "p"},
    {"owl_maxeye", 0.01, "p"},
    {"owl_eyespace", 0.01, "p"},
    {"owl_big_eyespace", 0.01, "p"},
    {"owl_proper_eye", 0.01, "p"},
    {"owl_eye_size", 0.01, "p"},
    {"owl_topological_eye", 0.01, "pc"},
    {"owl_lunch", 0.01, "s"},
    {"owl_strong_dragon", 0.01, "s"},
    {"owl_lively", 0.01, "p"},
    // actions
    {"add_replacement_move", 0, "ppc", 0, kTell},
    {"add_antisuji_move", 0, "p", 0, kTell},
    {"add_all_move", 0, "pnsns", 0, kTell},
    {"add_either_move", 0, "pnsns", 0, kTell},
    {"add_cut_move", 0, "pss", 0, kTell},
    {"add_connection_move", 0, "pss", 0, kTell},
    {"add_followup_value", 0, "pn", 0, kTell},
    {"add_reverse_followup_value", 0, "pn", 0, kTell},
    {"register_known_safe_move", 0, "p", 0, kTell},
    {"register_good_attack_threat", 0, "ps", 0, kTell},
    {"test_attack_either_move", 0, "pcss", 0, kTell},
    {"defend_against_atari_helper", 0, "ps", 0, kTell},
    {"backfill_helper", 0, "pps", 0, kTell},
    {"backfill_replace", 0, "ps", 0, kTell},
    {"amalgamate_most_valuable_helper", 0, "sss", 0, kTell},
    {"join_dragons", 0, "ss", 0, kTell},
    {"influence_mark_non_territory", 0, "pc", 0, kTell},
};

// The result points into kTerms and stays valid throughout; a name that is not listed gives
// nullptr.
const Term* FindTerm(const std::string& name) {
    const Term* found = std::ranges::find(kTerms, name, &Term::name);
    return found == std::end(kTerms) ? nullptr : found;
}

// The cast matters: isalnum is undefined for a negative char, which a letter outside ASCII can be.
bool IsWordCharacter(char c) { return isalnum(static_cast<unsigned char>(c)) || c == '_'; }

std::string Trim(const std::string& text) {
    const size_t begin = text.find_first_not_of(" \t\n"), end = text.find_last_not_of(" \t\n");
    // Blank text has no first character to find, and substr would throw on npos, so that case is
    // answered before.
    return begin == std::string::npos ? "" : text.substr(begin, end - begin + 1);
}

// The text between the bracket at `open` and its partner, split at the commas
std::vector<std::string> Arguments(const std::string& text, size_t open) {
    std::vector<std::string> arguments;
    int depth = 0;
    size_t begin = open + 1;
    for (size_t at = open; at < text.size(); ++at) {
        const char c = text[at];
        // Round and square brackets count alike, so worm[a] is split as a call is. Only commas at
        // depth 1 separate: in f(a, g(b, c)) the arguments are "a" and "g(b, c)".
        depth += (c == '(' || c == '[') - (c == ')' || c == ']');
        if (depth == 0 || (depth == 1 && c == ',')) {
            const std::string argument = Trim(text.substr(begin, at - begin));
            // An empty argument counts if a comma ends it, so f(, a) has two, while f() has none.
            if (!argument.empty() || c == ',') arguments.push_back(argument);
            begin = at + 1;
        }
        if (depth == 0) break;
    }
    return arguments;
}

// Checks one part of a pattern. Check goes through the words, CheckTerm compares a known one with
// its signature, and CheckSequence follows the trial moves, if there are some. The pattern and the
// code are held by reference and must outlive the checker.
class Checker {
public:
    Checker(const Pattern& pattern, const Code& code, Use use) : m_pattern(pattern), m_code(code), m_use(use) {}

    void Check() {
        // WordsOf also lists the words inside arguments, so a call nested in another is checked in
        // its own right when its turn comes.
        for (const Word& word : WordsOf(m_code.text)) {
            // A single small letter is a label before it is anything else, so a one-letter term in
            // kTerms would never be found.
            if (word.name.size() == 1 && islower(static_cast<unsigned char>(word.name[0]))) {
                if (!m_pattern.labels.contains(word.name[0])) Complain(word, "no point has the letter " + word.name);
            } else if (const Term* term = FindTerm(word.name)) {
                CheckTerm(word, *term);
            } else if (!word.arguments.empty() || !IsPlainWord(word.name)) {
                Complain(word, "unknown word " + word.name + "; Tools/patterns/Terms.cpp lists the known ones");
            }
        }
    }

private:
    static bool IsPlainWord(const std::string& name) {
        static const std::set<std::string> kKnown = {"own",           "opp",    "if",        "else",
                                                     "doing_scoring", "stackp", "board_size"};
        // Names without a small letter, such as M or PATTERN_CONSTRAINT, pass as constants. They
        // pass only without arguments, as Check faults an unlisted word that has some.
        return kKnown.contains(name) || std::ranges::none_of(name, [](unsigned char c) { return islower(c); });
    }

    void Complain(const Word& word, const std::string& text) const {
        Spot spot = m_code.spot;
        // Counts the line breaks before the word, which says how many lines below the start of the
        // code it stands.
        const size_t line = std::count(m_code.text.begin(), m_code.text.begin() + word.at, '\n');
        spot.line += static_cast<int>(line);
        if (line == 0) {
            spot.column += static_cast<int>(word.at);
        } else {
            // further lines are pasted without their indent
            const std::string& shown = spot.source->lines[spot.line - 1];
            // The column is rebuilt from the line as it is in the description. With an indent of
            // 4, a text line that begins at 7 and a word at 10, it is 4 + 10 - 7 + 1 = 8. The line
            // number must be raised before this, as it chooses the line shown.
            const size_t begin = m_code.text.rfind('\n', word.at) + 1;
            spot.column = static_cast<int>(shown.find_first_not_of(" \t") + word.at - begin) + 1;
        }
        Fault(spot, m_pattern.name + ": " + text);
    }

    // '.' for an empty point, otherwise what the drawing shows there; ~ for anything but a single point
    char Drawn(const std::string& point) const {
        if (point == "M") return m_pattern.At(m_pattern.move);
        const auto label = point.size() == 1 ? m_pattern.labels.find(point[0]) : m_pattern.labels.end();
        return label == m_pattern.labels.end() ? '~' : m_pattern.At(label->second);
    }
    bool IsPoint(const std::string& text) const {
        return text == "M" || (text.size() == 1 && m_pattern.labels.contains(text[0]));
    }

    // Whether somewhere() or board() has looked at the point before. Only then may a point that need not hold a stone
    // be asked about its string.
    bool IsTested(const Word& word, const std::string& point) const {
        // The text is cut off at the word, so a test that comes later in the code does not count.
        for (const Word& earlier : WordsOf(m_code.text.substr(0, word.at))) {
            if (earlier.name == "somewhere" && std::ranges::count(earlier.arguments, point)) return true;
            if (earlier.name == "board" && std::ranges::count(earlier.arguments, point)) return true;
        }
        return false;
    }

    // A stone is certain where the drawing has O or X. Elsewhere it must have been played in the
    // same sequence or have been tested earlier. CheckTerm passes an empty `played` for fixed
    // arguments, which come before the moves.
    void CheckStone(const Word& word, const std::string& point, const std::string& played) {
        if (!IsPoint(point)) {
            Complain(word, "expected a stone of the drawing, not " + point);
            return;
        }
        const char drawn = Drawn(point);
        if (drawn == 'O' || drawn == 'X' || played.find(point) != std::string::npos || IsTested(word, point)) return;
        Complain(word, "there need not be a stone at " + point);
    }

    void CheckTerm(const Word& word, const Term& term) {
        if (term.use == kTell && m_use == kAsk) Complain(word, "a condition must not change anything");
        const std::string signature = term.arguments;
        const size_t given = word.arguments.size(), fixed = signature.size();
        // A plain term takes exactly its signature. A sequence needs at least that many, and
        // CheckSequence counts the rest. Leaving after a wrong count matters, because the loop
        // below reads one argument for each letter of the signature.
        if (term.targets ? given < fixed : given != fixed) {
            Complain(word, word.name + " takes " + std::to_string(fixed) + " arguments, not " + std::to_string(given));
            return;
        }
        // An argument marked n may be any expression and is not looked at here.
        for (size_t i = 0; i < fixed; ++i) {
            const std::string& argument = word.arguments[i];
            if (signature[i] == 'c' && argument != "own" && argument != "opp") {
                Complain(word, "expected own or opp, not " + argument);
            }
            if (signature[i] == 's') CheckStone(word, argument, "");
            if (signature[i] == 'p' && !IsPoint(argument)) Complain(word, "expected a letter or M, not " + argument);
        }
        if (term.targets) CheckSequence(word, term, fixed);
    }

    // A stone that the sequence has put there counts more than one that may have been there.
    std::string ColourOf(const std::string& point, const std::map<std::string, std::string>& played) const {
        // The order decides. O and X are certain, then comes the last player to move there, and
        // only then the o or x of the drawing. A point drawn x where own has played is own; an
        // untouched '.' has no colour and gives "".
        const char drawn = Drawn(point);
        if (drawn == 'O' || drawn == 'X') return drawn == 'O' ? "own" : "opp";
        if (const auto found = played.find(point); found != played.end()) return found->second;
        return drawn == 'o' ? "own" : drawn == 'x' ? "opp" : "";
    }

    // What follows the fixed arguments is first the moves, then the targets. Once the counts
    // agree, the moves are played through to learn who holds which point, and the targets are
    // judged by the result.
    void CheckSequence(const Word& word, const Term& term, size_t fixed) {
        const std::vector<std::string>& arguments = word.arguments;
        const std::string& number = arguments[fixed - 1];
        const size_t points = arguments.size() - fixed;
        // A count that does not begin with a digit becomes one more than the points given. It can
        // then match neither comparison below, so it is reported as a wrong number.
        const size_t moves = isdigit(static_cast<unsigned char>(number[0])) ? std::stoul(number) : points + 1;
        // This must be settled before targets is added to moves, for it is negative here. In
        // somewhere(own, 0, 2, a, b) the 2 has to match a and b.
        if (term.targets == kPointsOnly) {
            if (points != moves)
                Complain(word, word.name + " counts " + number + " points, but here are " + std::to_string(points));
            return;
        }
        if (points != moves + term.targets) {
            Complain(word, word.name + " with " + number + " moves and " + std::to_string(term.targets) +
                               (term.targets > 1 ? " targets" : " target") + " takes " +
                               std::to_string(moves + term.targets) + " points, not " + std::to_string(points));
            return;
        }
        std::string played;
        std::map<std::string, std::string> colours;  // of the points played, by their last mover
        std::string mover = arguments[0];
        // The mover changes in the loop header, so a pass switches sides too. Starting with own,
        // the moves a, 0, b give both a and b to own.
        for (size_t i = fixed; i < fixed + moves; ++i, mover = mover == "own" ? "opp" : "own") {
            if (arguments[i] == "0") continue;
            if (!IsPoint(arguments[i])) {
                Complain(word, "expected a letter, M or 0 for a pass, not " + arguments[i]);
                return;
            }
            const char drawn = Drawn(arguments[i]);
            // Only the first move is held against the drawing. By a later one, a drawn stone may
            // have been captured and its point be free again.
            if (i == fixed && (drawn == 'O' || drawn == 'X'))
                Complain(word, "there is already a stone at " + arguments[i]);
            played += arguments[i];
            colours[arguments[i]] = mover;
        }
        const std::vector<std::string> targets(arguments.begin() + fixed + moves, arguments.end());
        std::string first;
        for (const std::string& target : targets) {
            CheckStone(word, target, played);
            // The first target of known colour sets the colour for the others. Targets whose
            // colour is open are passed over, since they may still turn out to fit.
            if (first.empty()) first = ColourOf(target, colours);
            const std::string colour = ColourOf(target, colours);
            if (!colour.empty() && colour != first) {
                Complain(word, "the strings at " + targets[0] + " and " + target + " have different colours");
            }
        }
        if (term.targets == 3) CheckGap(word, targets, played);
        // Finds a test whose answer is settled beforehand: own plays just the move itself, then
        // asks about a string joined to it. If the second argument is "0" the call must be denied
        // with '!' to count, otherwise it must stand plain. CheckSequence has already made sure
        // that targets[0] exists.
        if (word.name == "play_attack_defend_n" && arguments[0] == "own" && moves == 1 && arguments[fixed] == "M" &&
            IsDemanded(word, arguments[1] == "0") && MoveMustBeSafe() && Joins(targets[0])) {
            Complain(word, "only a safe move gets here, so the string that it joins cannot be captured");
        }
    }

    bool MoveMustBeSafe() const {
        return m_pattern.database->attributes && std::ranges::count(m_pattern.classes, "PC_NO_SAFETY_CHECK") == 0;
    }

    // Whether the condition holds only with this word, or only without it
    bool IsDemanded(const Word& word, bool is_denied) const {
        // Blanks are dropped so that spacing does not matter, and a leading "&&" makes a word at
        // the very start look like one after an "&&". A '|' or '?' anywhere in the code means no,
        // since the word may then be skipped. A word directly after a bracket also gets a no.
        std::string before = m_code.text.substr(0, word.at);
        std::erase_if(before, [](unsigned char c) { return isspace(c); });
        return m_use == kAsk && m_code.text.find_first_of("|?") == std::string::npos &&
               ("&&" + before).ends_with(is_denied ? "&&!" : "&&");
    }

    // Whether drawn own stones lead from the move to this one
    bool Joins(const std::string& stone) const {
        if (!IsPoint(stone)) return false;
        std::vector<Place> joined = {m_pattern.move};
        // Spreads from the move over neighbouring points drawn O, with the list serving as its own
        // queue. It grows during the loop, so it is walked by index; push_back would invalidate
        // iterators.
        for (size_t i = 0; i < joined.size(); i++) {
            for (const Place step : {Place{0, 1}, Place{1, 0}, Place{0, -1}, Place{-1, 0}}) {
                const Place next = joined[i] - step;
                if (m_pattern.At(next) == 'O' && std::ranges::count(joined, next) == 0) joined.push_back(next);
            }
        }
        return std::ranges::count(joined, PlaceOf(stone)) > 0;
    }

    // Callers test IsPoint first, as labels.at throws for a letter that the pattern does not have.
    Place PlaceOf(const std::string& point) const {
        return point == "M" ? m_pattern.move : m_pattern.labels.at(point[0]);
    }

    // A gap that can be broken through: two stones two apart, the third beside the point between them
    void CheckGap(const Word& word, const std::vector<std::string>& points, const std::string& played) {
        if (!std::ranges::all_of(points, [&](const std::string& point) { return IsPoint(point); })) return;
        const Place a = PlaceOf(points[0]), b = PlaceOf(points[1]), c = PlaceOf(points[2]), across = c - a;
        // Twice the way from the middle between a and c to b, doubled to stay in whole numbers.
        // With a = (0, 0), b = (1, 1) and c = (0, 2), across is (0, 2) and twice is (2, 0): at
        // right angles and one point off the middle.
        const Place twice = {2 * b.row - a.row - c.row, 2 * b.column - a.column - c.column};
        const bool in_line = across.row * across.column == 0 && std::abs(across.row + across.column) == 2;
        const bool beside =
            twice.row * across.row + twice.column * across.column == 0 && std::abs(twice.row + twice.column) == 2;
        if (!in_line || !beside) {
            Complain(word,
                     "the first and the last string must be two points apart, the other beside the point between");
            return;
        }
        // Half of across is one step, so in that example the points looked at are (1, 0) and (1,
        // 2), to both sides of b. One complaint is enough for the two.
        for (const int side : {-1, 1}) {
            if (StaysEmpty({b.row + side * across.row / 2, b.column + side * across.column / 2}, played)) continue;
            Complain(word, "the points on both sides of " + points[1] + " must be empty");
            return;
        }
    }

    bool StaysEmpty(Place place, const std::string& played) const {
        // A point outside the drawing counts as not empty, because nothing is known of it. The
        // bounds are tested before At is asked.
        const bool is_drawn =
            place.row >= 0 && place.row < m_pattern.Height() && place.column >= 0 && place.column < m_pattern.Width();
        return is_drawn && std::string_view(".567").find(m_pattern.At(place)) != std::string_view::npos &&
               std::ranges::none_of(played, [&](char point) { return PlaceOf({point}) == place; });
    }

    const Pattern& m_pattern;
    const Code& m_code;
    const Use m_use;
};

}  // namespace

// Moves on past the name but not past its arguments, so "countlib(a) > 2" gives countlib with the
// argument a, then a itself. The 2 is left out. Each word keeps its position for Complain and
// IsTested.
std::vector<Word> WordsOf(const std::string& text) {
    std::vector<Word> words;
    for (size_t at = 0; at < text.size();) {
        if (!IsWordCharacter(text[at])) {
            ++at;
            continue;
        }
        const size_t begin = at;
        while (at < text.size() && IsWordCharacter(text[at])) ++at;
        // In worm[a].size the last name belongs to a field, which kTerms does not know, so only
        // worm and a are listed.
        const bool is_field = begin > 0 && text[begin - 1] == '.';
        if (isdigit(static_cast<unsigned char>(text[begin])) || is_field) continue;
        Word word{text.substr(begin, at - begin), {}, begin};
        // The bracket has to follow at once. That is why "if (" passes as a plain word without
        // arguments, while a term with a blank before its bracket is reported as having none.
        if (at < text.size() && (text[at] == '(' || text[at] == '[')) word.arguments = Arguments(text, at);
        words.push_back(word);
    }
    return words;
}

// Counts from the end of the arguments: somewhere(own, 0, 2, a, b) gives 5 - 3 = 2, same_string(a,
// b) gives 2 and countlib(a) gives 0. Too few arguments also give 0, which keeps the unsigned
// subtraction from wrapping.
int InterchangeableArguments(const Word& word) {
    const Term* term = FindTerm(word.name);
    const size_t given = word.arguments.size();
    if (!term || given < std::string_view(term->arguments).size()) return 0;
    if (term->targets == kPointsOnly) return static_cast<int>(given - std::string_view(term->arguments).size());
    if (term->targets) return term->targets;
    return std::string_view(term->arguments).ends_with("ss") || word.name == "is_same_dragon" ? 2 : 0;
}

void CheckFunctions(const Pattern& pattern) {
    // The followup is checked as a condition is, so words marked kTell are refused there. The
    // action may use both kinds.
    if (pattern.condition) Checker(pattern, pattern.condition, kAsk).Check();
    if (pattern.action) Checker(pattern, pattern.action, kTell).Check();
    if (pattern.followup) Checker(pattern, pattern.followup, kAsk).Check();
    for (const Code* code : {&pattern.condition, &pattern.followup}) {
        for (const Word& word : WordsOf(code->text)) {
            if (word.name == "somewhere" && pattern.database->while_reading && word.arguments.size() > 1 &&
                word.arguments[1] != "0") {
                Fault(code->spot, pattern.name +
                                      ": this database is matched while reading, when nothing is known of the "
                                      "life of groups: give somewhere a 0");
            }
        }
    }
}

// Later words of a condition are often not reached, so they count less.
double CheckCost(const Pattern& pattern) {
    double cost = 0, chance = 1;
    for (const Word& word : WordsOf(pattern.condition.text)) {
        const Term* term = FindTerm(word.name);
        if (!term) continue;
        // attack_code(a) && countlib(a) costs 1 + 0.6 * 0.01 = 1.006; the other way round it is
        // 0.01 + 0.6 * 1 = 0.61. Labels and other words outside kTerms neither cost anything nor
        // lower the chance.
        cost += chance * term->cost;
        chance *= 0.6;
    }
    return cost;
}

std::set<char> LabelsIn(const Pattern& pattern, const Code& code) {
    std::set<char> labels;
    for (const Word& word : WordsOf(code.text)) {
        // Other single letters are passed over without a complaint, so a caller can look up each
        // result with labels.at. Being a set, the result comes in alphabetical order and without
        // repeats.
        if (word.name.size() == 1 && pattern.labels.contains(word.name[0])) labels.insert(word.name[0]);
    }
    return labels;
}

}  // namespace Patterns
