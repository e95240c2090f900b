// Chooses the corner patterns and gives them names and classes:
//   standard     one of the usual answers, where professionals mostly answer at once
//   urgent       the standard moves that are played most surely
//   less urgent  the most usual move, where professionals often play elsewhere first
//   minor        the most usual move, where professionals mostly play elsewhere first
//   antisuji     what amateurs play in a well-known position, and professionals never

#include <ostream>
#include <set>

#include "Corners.h"
#include "patterns/Patterns.h"

namespace books {

namespace {

const struct {
    const char* prefix;
    int size;
} kFamilyNames[kFamilies] = {{"JG", 107}, {"JHK", 733}, {"JHO", 242}, {"JK", 449}, {"JM", 13}, {"JS", 11}, {"JT", 67}};

enum Class { kStandard, kUrgent, kLessUrgent, kMinor, kAntisuji, kTrick, kClasses };
const char* const kClassWords[kClasses] = {"joseki_standard", "joseki_urgent", "joseki_less_urgent",
                                           "joseki_minor",    "antisuji",      "joseki_trick"};
constexpr int kUrgentCount = 246, kLessUrgentCount = 46, kAntisujiCount = 194;

const std::set<std::string> kMinorNames = {"JK7",    "JK30",   "JK49",   "JK115",  "JK126",  "JHK100", "JHK148",
                                           "JHK174", "JHK177", "JHK249", "JHK652", "JHK673", "JHO70",  "JT67"};
const std::string kTrickName = "JHK25", kFollowedUpName = "JHK17";
const std::map<std::string, double> kShapeValues = {
    {"JG99", 1},  {"JS5", 10},  {"JK4", 6},   {"JK23", 6},  {"JK31", 6},      {"JK37", 6},      {"JK49", 8},
    {"JK53", 8},  {"JK60", 6},  {"JK113", 6}, {"JK114", 6}, {"JK118", 8},     {"JK126", 6},     {"JK127", 8},
    {"JK144", 3}, {"JK147", 8}, {"JK243", 5}, {"JK254", 5}, {"JK264", 8},     {"JK266", 8},     {"JK273", 5},
    {"JK274", 5}, {"JK276", 5}, {"JK277", 8}, {"JT20", 5},  {"JHO13", 0.015}, {"JHO16", -0.02}, {"JHO17", -0.02}};

constexpr double kAnsweredAtOnce = 0.55, kOftenAnswered = 0.2;  // share of the times that a position arises
constexpr double kUsual = 0.25;                                 // share of the times that the most usual move is played
constexpr int kLeastCount = 3, kWellKnown = 100;
constexpr int kBeyondMove = 2;  // lines that a pattern shows beyond the move

struct Candidate {
    const CornerCount* position;
    int move, count;
    Class kind;
    Family family;
    bool is_favourite = false;
    std::string name = {};

    double Sureness() const { return 1.0 * count / (position->arisen + 10); }
};

// A pattern begins with its stone nearest to the corner. The matcher tries each point where one begins, so they may
// begin only at these few.
bool BeginsAtATopNode(const CornerStones& stones) {
    static const std::set<std::string> kTopNodes = {"cc", "cb", "bb", "dd", "cd", "ec", "db", "bc",
                                                    "bd", "cf", "ce", "ba", "aa", "ca", "ab", "dc"};
    std::vector<Point> all = stones.own;
    all.insert(all.end(), stones.other.begin(), stones.other.end());
    return kTopNodes.contains(
        Letters(std::ranges::min(all, {}, [](Point p) { return std::pair(p.column + p.row, p.row); })));
}

std::optional<Class> ClassOfUsualMove(const CornerCount& position, bool is_favourite) {
    const double answered = 1.0 * position.answered_at_once / position.arisen;
    if (position.stones.own.empty() != position.stones.other.empty()) {
        // when to play in a corner that only one side holds depends on the whole board
        return {};
    }
    if (answered >= kAnsweredAtOnce) return kStandard;
    if (!is_favourite) return {};
    return answered >= kOftenAnswered ? kLessUrgent : kMinor;
}

// The most played first
std::vector<Candidate> FindCandidates(const CornerCounts& professionals, const CornerCounts& amateurs) {
    std::vector<Candidate> found;
    for (const auto& [number, position] : professionals) {
        if (position.Played() < kLeastCount) continue;
        const auto family =
            static_cast<Family>(std::ranges::max_element(position.families) - position.families.begin());
        int most = 0;
        for (const auto& [move, count] : position.moves) most = std::max(most, count);
        for (const auto& [move, count] : position.moves) {
            const std::optional<Class> kind = ClassOfUsualMove(position, count == most);
            if (!kind || count < std::max<double>(kLeastCount, kUsual * most)) continue;
            found.push_back({&position, move, count, *kind, family, count == most});
        }
        if (position.Played() < kWellKnown || !amateurs.contains(number)) continue;
        for (const auto& [move, count] : amateurs.at(number).moves) {
            // further out, the choice may depend on stones beyond the corner
            const bool is_close = std::max(PointAt(move).column, PointAt(move).row) < 7;
            if (is_close && position.Played(move) == 0) found.push_back({&position, move, count, kAntisuji, family});
        }
    }
    std::erase_if(found, [](const Candidate& c) {
        const CornerStones& stones = c.position->stones;
        const bool is_symmetric = stones.Number() == stones.Number(true) && PointAt(c.move) == Swapped(PointAt(c.move));
        // the symmetric ones are drawn by hand
        return is_symmetric || !(BeginsAtATopNode(stones) || BeginsAtATopNode(stones.Mirrored()));
    });
    std::ranges::sort(found, std::greater(), [](const Candidate& c) {
        return std::tuple(c.count, c.position->arisen, c.position->stones.Number(), c.move);
    });
    return found;
}

class Chooser {
public:
    explicit Chooser(std::vector<Candidate> candidates) : m_candidates(std::move(candidates)) {
        for (int family = 0; family < kFamilies; ++family) {
            for (int i = 1; i <= kFamilyNames[family].size; ++i) {
                m_free[family].push_back(kFamilyNames[family].prefix + std::to_string(i));
            }
        }
    }

    void LeaveOut(const Patterns::Pattern& drawn) {
        CornerStones stones;
        for (int row = 0; row < drawn.Height(); ++row) {
            for (int column = 0; column < drawn.Width(); ++column) {
                if (drawn.At({row, column}) == 'O') stones.own.push_back({column, row});
                if (drawn.At({row, column}) == 'X') stones.other.push_back({column, row});
            }
        }
        const auto number = stones.Number(stones.IsMirrorImage());
        const int move = stones.IndexOfMove({drawn.move.column, drawn.move.row});
        std::erase_if(m_candidates,
                      [&](const Candidate& c) { return c.move == move && c.position->stones.Number() == number; });
        for (auto& names : m_free) std::erase(names, drawn.name);
        m_lacking[kUrgent] -= std::ranges::count(drawn.classes, "PC_JOSEKI_URGENT");
        m_lacking[kLessUrgent] -= std::ranges::count(drawn.classes, "PC_JOSEKI_LESS_URGENT");
        m_lacking[kAntisuji] -= std::ranges::count(drawn.classes, "PC_ANTISUJI");
    }

    void Choose() {
        for (int family = 0; family < kFamilies; ++family) FillSpecialNames(static_cast<Family>(family));
        // The last names of a family go to its less urgent moves and its antisuji. Small families have none to spare.
        for (Candidate& c : m_candidates) {
            if (!c.name.empty() || m_lacking[c.kind] <= 0 || kFamilyNames[c.family].size < 50) continue;
            c.name = m_free[c.family].back();
            m_free[c.family].pop_back();
            --m_lacking[c.kind];
        }
        for (int family = kFamilies - 1; family >= kGeneral; --family) {
            for (const std::string& name : m_free[family]) Name(name, static_cast<Family>(family), kStandard);
        }
        MarkUrgent();
    }

    void Print(std::ostream& out) const {
        for (const auto& [prefix, size] : kFamilyNames) {
            out << '\n';
            for (int i = 1; i <= size; ++i) {
                const auto found = std::ranges::find(m_candidates, prefix + std::to_string(i), &Candidate::name);
                if (found != m_candidates.end()) Print(*found, out);
            }
        }
    }

private:
    // Gives the name to the most played move of the family that has none yet. The general family takes moves of all
    // others.
    Candidate& Name(const std::string& name, Family family, Class kind, bool must_be_favourite = false) {
        for (Candidate& c : m_candidates) {
            if (!c.name.empty() || c.kind != kind || (family != kGeneral && c.family != family)) continue;
            if (must_be_favourite && !c.is_favourite) continue;
            c.name = name;
            return c;
        }
        throw std::runtime_error("too few games: nothing is left for " + name);
    }

    void FillSpecialNames(Family family) {
        std::erase_if(m_free[family], [&](const std::string& name) {
            if (kMinorNames.contains(name)) {
                Name(name, family, kMinor);
            } else if (name == kTrickName) {
                Name(name, family, kAntisuji).kind = kTrick;
            } else if (family != kGeneral && kShapeValues.contains(name)) {
                Name(name, family, kStandard, kShapeValues.at(name) > 0);
            } else {
                return false;
            }
            return true;
        });
    }

    void MarkUrgent() {
        std::vector<Candidate*> answers;
        for (Candidate& c : m_candidates) {
            if (!c.name.empty() && c.kind == kStandard) answers.push_back(&c);
        }
        std::ranges::stable_sort(answers, std::greater(), &Candidate::Sureness);
        for (int i = 0; i < m_lacking[kUrgent]; ++i) answers[i]->kind = kUrgent;
    }

    static void Print(const Candidate& c, std::ostream& out) {
        const bool as_counted = BeginsAtATopNode(c.position->stones);
        const CornerStones stones = as_counted ? c.position->stones : c.position->stones.Mirrored();
        const Point move = as_counted ? PointAt(c.move) : Swapped(PointAt(c.move));
        const Point far = {std::max(stones.far.column, move.column + kBeyondMove),
                           std::max(stones.far.row, move.row + kBeyondMove)};
        out << "pattern " << c.name << ' ' << kClassWords[c.kind];
        if (kShapeValues.contains(c.name)) out << " shape_value=" << kShapeValues.at(c.name);
        if (c.name == kFollowedUpName) out << " followup_value=15 reverse_followup_value=10";
        out << " corner=" << Letters(far) << " M=" << Letters(move);
        for (const auto& [key, points] : {std::pair(" O=", &stones.own), std::pair(" X=", &stones.other)}) {
            for (size_t i = 0; i < points->size(); ++i) out << (i ? "," : key) << Letters((*points)[i]);
        }
        out << '\n';
    }

    std::vector<Candidate> m_candidates;
    std::array<std::vector<std::string>, kFamilies> m_free;  // names that no pattern has yet
    std::array<long, kClasses> m_lacking = {0, kUrgentCount, kLessUrgentCount, 0, kAntisujiCount, 0};
};

}  // namespace

void CountCorners(const Games& professionals, const Games& amateurs, const std::string& drawn_file, std::ostream& out) {
    const CornerCounts counts = CountCornerMoves(professionals);
    Chooser chooser(FindCandidates(counts, CountCornerMoves(amateurs)));
    for (const Patterns::Pattern& drawn : Patterns::ReadFile(drawn_file)) chooser.LeaveOut(drawn);
    if (Patterns::FaultCount()) throw std::runtime_error("faults in " + drawn_file);
    chooser.Choose();
    out << "# Corner sequences as count_books (Tools/books/) counted them, the most played of each family first\n"
           "db joseki\n";
    chooser.Print(out);
}

}  // namespace books
