/*
 * Turns the slots of a plan into the text of pattern files, and puts a new comment over each
 * pattern in such files. Names and anchors are settled for a family before its slots are drawn,
 * since the drawn text holds both. Old patterns that are not drawn again are carried over
 * unchanged. A blank line ends a file's header and parts the patterns, and both writers find their
 * way by it.
 */
#include <algorithm>
#include <cmath>
#include <cstring>
#include <fstream>
#include <iterator>
#include <sstream>

#include "Learning.h"

namespace Shapes {

namespace {

const size_t kLineLength = 120;

// Names already held are struck out first, so no unnamed slot can take one. Each unnamed slot gets
// the first free name whose presence in conditioned_names matches its having a condition, or else
// the first free one. A free name must be left for each.
void GiveNames(const Family& family, const std::vector<Slot*>& slots) {
    std::vector<std::string> free = family.names;
    for (const Slot* slot : slots) std::erase(free, slot->name);
    for (Slot* slot : slots) {
        if (!slot->name.empty()) continue;
        auto name = std::ranges::find_if(free, [&](const std::string& n) {
            return std::ranges::count(family.conditioned_names, n) == !slot->condition.empty();
        });
        if (name == free.end()) name = free.begin();
        slot->name = *name;
        free.erase(name);
    }
}

// The anchor is a stone of the colour that the pattern has fewer of, as far as the plan allows.
void GiveAnchors(const Family& family, std::vector<Slot*> slots) {
    // Patterns without kOpp points sort first and use up places under own_anchors. With
    // own_anchors 2 and own/opp counts of 3/0, 1/4 and 2/2, the first two hang on own, the third
    // on opp.
    std::ranges::stable_sort(slots, {}, [](const Slot* slot) {
        const auto own = std::ssize(slot->drawing.Points(kOwn)), opp = std::ssize(slot->drawing.Points(kOpp));
        return opp == 0 ? -kWidth * kWidth : own == 0 ? kWidth * kWidth : own - opp;
    });
    for (int i = 0; i < std::ssize(slots); i++) {
        const Drawing& drawing = slots[i]->drawing;
        slots[i]->hangs_on_own =
            drawing.Points(kOpp).empty() || (i < family.own_anchors && !drawing.Points(kOwn).empty());
    }
}

// Gives letters to the points as they are met.
class Letters {
public:
    std::vector<Place> points;

    static char Letter(size_t index) { return "abcdefghijklmn"[index]; }

    // A % must be followed by a digit, the index of a point, or by *, which gives the number of
    // points and then all of them: two new points become "2, a, b".
    std::string Spell(const Phrase& phrase) {
        std::string text;
        for (size_t at = 0; at < phrase.text.size(); at++) {
            if (phrase.text[at] != '%') {
                text += phrase.text[at];
            } else if (phrase.text[++at] != '*') {
                text += Of(phrase.points[phrase.text[at] - '0']);
            } else {
                text += std::to_string(phrase.points.size());
                for (const Place point : phrase.points) text += std::string(", ") + Of(point);
            }
        }
        return text;
    }

private:
    // The move itself is M and uses up no letter. A point met again keeps its letter, so one
    // Letters object has to serve both condition and action.
    char Of(Place point) {
        if (point == Place{0, 0}) return 'M';
        if (std::ranges::count(points, point) == 0) points.push_back(point);
        return Letter(std::ranges::find(points, point) - points.begin());
    }
};

std::string Functions(const Slot& slot, Letters& letters) {
    std::string text, line;
    for (const Phrase& phrase : slot.condition) {
        const std::string spelt = letters.Spell(phrase);
        line += line.empty() ? "  if" : " &&";
        // The 4 counts the space before the phrase and the " &&" that may follow. A line of 80
        // characters still takes a phrase of 36 (80 + 36 + 4 = 120); one of 37 goes to a new line.
        if (line.size() + spelt.size() + 4 > kLineLength) text += std::exchange(line, "    ") + "\n";
        line += " " + spelt;
    }
    if (!line.empty()) text += line + "\n";
    for (const Phrase& phrase : slot.action) text += "  do " + letters.Spell(phrase) + "\n";
    return text;
}

std::vector<std::string> Framed(std::vector<std::string> rows, unsigned edges) {
    const auto frame = [&](const std::string& row, const char* side) {
        return (edges & Patterns::kLeft ? side : "") + row + (edges & Patterns::kRight ? side : "");
    };
    // Made from the bare rows: once they have their sides, the line would come out too wide.
    const std::string line = frame(std::string(rows[0].size(), '-'), "+");
    for (std::string& row : rows) row = frame(row, "|");
    if (edges & Patterns::kTop) rows.insert(rows.begin(), line);
    if (edges & Patterns::kBottom) rows.push_back(line);
    return rows;
}

// What the pattern is there for: its two weightiest words
std::string Purpose(const Slot& slot) {
    const std::pair<const char*, const char*> kPurposes[] = {
        {"joseki_", "the usual answer"},
        {"min_move_value=", "urgent"},
        {"cut", "to cut"},
        {"connect", "to connect"},
        {"weak_connect", "to link up"},
        {"strategic_attack", "to attack"},
        {"strategic_defense", "to defend"},
        {"territory", "for territory"},
        {"moyo", "for a framework"},
        {"followup_value=", "as a threat"},
        {"reverse_followup_value=", "to take a threat away"},
        {"shape_value=", slot.effect.shape < 0 ? "a poor shape" : "a good shape"},
    };
    std::string purpose;
    int named = 0;
    for (const auto& [key, text] : kPurposes) {
        // Words that begin with the key sort right at its lower bound, so one look finds them. The
        // table's order is the order of weight; after two hits the rest is passed over.
        const auto word = slot.words.lower_bound(key);
        if (word == slot.words.end() || !word->starts_with(key) || named == 2) continue;
        if (word->starts_with("shape_value=") && slot.effect.shape == 0) continue;  // part of the value of a joseki
        purpose += (named++ ? " and " : ", ") + std::string(text);
    }
    return purpose;
}

// WriteSummaries keeps the text up to the first colon, so nothing before the share may hold one. A
// play rate of 0.004 rounds to 0 and becomes "under 1".
std::string Comment(const Slot& slot) {
    const char* const kLines[] = {"first", "second", "third", "fourth", "fifth"};
    std::string text = "# " + slot.drawing.KindOfMove();
    if (slot.edges) text += std::string(" on the ") + kLines[slot.drawing.below] + " line";
    const long percent = std::lround(100 * slot.play_rate);
    return text + Purpose(slot) + ": " + (percent ? std::to_string(percent) : "under 1") + " %\n";
}

std::string Description(const Slot& slot) {
    const Patterns::Pattern pattern = slot.drawing.ToPattern(slot.view);
    const auto mark = [&](std::vector<std::string>& rows, Place point, char sign) {
        const Place step = Patterns::Transform(point, slot.view);
        rows[pattern.move.row + step.row][pattern.move.column + step.column] = sign;
    };
    std::vector<std::string> plain = pattern.rows;
    mark(plain, {0, 0}, 'M');
    mark(plain, slot.drawing.Points(slot.hangs_on_own ? kOwn : kOpp).front(), '&');
    Letters letters;
    // Spelling the functions hands out the letters, so it must come before they are marked in the
    // second picture.
    const std::string functions = Functions(slot, letters);
    std::vector<std::string> lettered = plain;
    for (size_t i = 0; i < letters.points.size(); i++) mark(lettered, letters.points[i], Letters::Letter(i));
    // Frames come last, because mark counts rows and columns in the bare picture.
    plain = Framed(plain, pattern.edges);
    lettered = Framed(lettered, pattern.edges);

    std::string text =
        Comment(slot) + "pattern " + slot.name + (slot.hangs_on_own ? " own" : " opp") + slot.heading + "\n";
    for (size_t i = 0; i < plain.size(); i++) {
        text += "  " + plain[i] + (letters.points.empty() ? "" : "   " + lettered[i]) + "\n";
    }
    return text + functions;
}

std::string ReadAll(const std::string& path) {
    std::ifstream in(path);
    return {std::istreambuf_iterator<char>(in), {}};
}

void WriteAll(const std::string& path, const std::string& text) {
    std::ofstream out(path);
    // Flushing brings a failed write to light while it can still be thrown.
    if (!(out << text).flush()) throw std::runtime_error("cannot write " + path);
}

// The patterns of a file that are not drawn anew, by their names
std::map<std::string, std::string> OtherPatterns(const std::string& text, const Plan& plan) {
    std::map<std::string, std::string> others;
    for (size_t from = text.find("\n\n"); from < text.size();) {
        const size_t to = std::min(text.find("\n\n", from + 2), text.size() - 1);
        const size_t name = text.find("\npattern ", from) + std::strlen("\npattern ");
        // The piece runs from the second newline of one gap to the first newline of the next, so
        // it starts and ends like a freshly drawn text and the two can be joined in any order.
        others[text.substr(name, text.find(' ', name) - name)] = text.substr(from + 1, to - from);
        // The last piece ends at the last character; staying there would repeat the loop for ever.
        from = to + 1 < text.size() ? to : text.size();
    }
    for (const Slot& slot : plan.slots) others.erase(slot.name);
    return others;
}

}  // namespace

void WritePatterns(Plan& plan, const std::string& folder) {
    std::map<std::string, std::map<std::string, std::string>> drawn;  // by file and name
    for (int index = 0; index < std::ssize(plan.families); index++) {
        const Family& family = plan.families[index];
        std::vector<Slot*> slots;
        for (Slot& slot : plan.slots) {
            if (slot.family == index) slots.push_back(&slot);
        }
        // Decides who picks a name first: by line from the edge, then kind of move, then the most
        // played.
        std::ranges::stable_sort(slots, {}, [](const Slot* slot) {
            return std::tuple(slot->drawing.below, slot->drawing.KindOfMove(), -slot->play_rate);
        });
        GiveNames(family, slots);
        GiveAnchors(family, slots);
        for (const Slot* slot : slots) drawn[family.file][slot->name] = "\n" + Description(*slot);
    }
    for (auto& [file, texts] : drawn) {
        const std::string path = folder + "/pat/learnt_" + file + ".pat";
        const std::string before = ReadAll(path);
        texts.merge(OtherPatterns(before, plan));
        // Without a blank line, npos + 1 wraps to 0 and the header is empty.
        std::string all = before.substr(0, before.find("\n\n") + 1);
        for (const Family& family : plan.families) {
            if (family.file != file) continue;
            // The name lists set the order in the file. A name without text adds nothing, and an
            // old pattern that no family of this file names is left out.
            for (const std::string& name : family.names) all += texts[name];
        }
        WriteAll(path, all);
    }
}

// Each "# " line is held back until its pattern comes, then written with the summary after its
// colon. Only the part before the colon survives, so a second run replaces the summary instead of
// adding to it.
void WriteSummaries(const std::string& folder, const std::string& heading,
                    const std::function<std::string(const std::string& name)>& summary_of) {
    for (const std::string& path : FilesOf(folder, true)) {
        const std::string before = ReadAll(path);
        std::string all = heading, comment;
        // Starts at the second newline of the gap, so the first line read is empty and parts the
        // heading from the patterns.
        std::istringstream lines(before.substr(before.find("\n\n") + 1));
        for (std::string line; std::getline(lines, line);) {
            if (line.starts_with("# ")) {
                comment = line.substr(0, line.find(':'));
                continue;
            }
            if (line.starts_with("pattern ")) {
                const std::string name = line.substr(8, line.find(' ', 8) - 8);
                all += comment + ": " + summary_of(name) + "\n";
            }
            all += line + "\n";
        }
        WriteAll(path, all);
    }
}

}  // namespace Shapes
