// What the learnt patterns do in games of strong players, and what the choice of a move loses without each

#include <algorithm>
#include <cmath>
#include <fstream>
#include <iomanip>
#include <sstream>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "Learning.h"
#include "games/Replay.h"

using namespace zavgo;

namespace Shapes {

namespace {

// How often a strong player moves this near to the last move and this near to the edge, whatever stands around
class UsualRates {
public:
    // Replays up to 300 games from the start and counts, before each move, every empty point under
    // its kind, and then the point that was played. This must happen before play_move, because
    // KindOf measures from the last move on the board.
    UsualRates(const std::vector<games::Record>& records, int lines) {
        const size_t kGames = 300;
        for (size_t i = 0; i < std::min(records.size(), kGames); i++) {
            if (records[i].moves.empty() || !games::SetPosition(records[i], lines, 0)) continue;
            for (size_t number = 0; number < records[i].moves.size(); number++) {
                const int played = games::PointOf(records[i].moves[number]), color = games::ColorOf(records[i], number);
                if (!is_legal(played, color)) break;
                for (const int pos : points_on_board) {
                    if (board[pos] == EMPTY) KindOf(pos).points++;
                }
                KindOf(played).played++;
                play_move(played, color);
            }
        }
    }

    // Speaks of the board as it stands. A kind with 40 moves among 1000 points gives 0.04; one
    // that was never seen gives 0 / 1 = 0 instead of dividing by zero.
    double Of(int pos) {
        const Kind& kind = KindOf(pos);
        return kind.played / std::max(kind.points, 1.0);
    }

private:
    struct Kind {
        double points = 0, played = 0;
    };
    Kind m_kinds[kMostLines][kMostLines];  // by the lines between the point and the last move, and to the edge

    Kind& KindOf(int pos) {
        const int last = get_last_move();
        // The larger distance counts: 3 rows and 1 column away is 3. Distance 0 stands for a board
        // without a last move; otherwise no empty point has it, since the last move's own point is
        // taken.
        const int away = last == NO_MOVE ? 0
                                         : std::max(std::abs(row_of(pos) - row_of(last)),
                                                    std::abs(column_of(pos) - column_of(last)));
        return m_kinds[away][edge_distance(pos)];
    }
};

struct Record {
    int moves = 0, played = 0;  // that the pattern spoke for
    double usual = 0;           // how many would have been played if they were like any others
    int choices = 0;            // of the generator, that would be others without the pattern
    int right = 0, right_without = 0;
    // Key 5 means that parts 0 and 2 failed; key 0 counts the matches where all of them held.
    std::map<unsigned, int> refusals;  // matches by the parts of the condition that did not hold, a bit for each

    void Add(const Record& more) {
        moves += more.moves;
        played += more.played;
        usual += more.usual;
        choices += more.choices;
        right += more.right;
        right_without += more.right_without;
        for (const auto& [parts, count] : more.refusals) refusals[parts] += count;
    }
};

std::ostream& operator<<(std::ostream& out, const Record& r) {
    out << r.moves << ' ' << r.played << ' ' << r.usual << ' ' << r.choices << ' ' << r.right << ' ' << r.right_without;
    for (const auto& [parts, count] : r.refusals) out << ' ' << parts << ' ' << count;
    return out;
}

std::istream& operator>>(std::istream& in, Record& r) {
    in >> r.moves >> r.played >> r.usual >> r.choices >> r.right >> r.right_without;
    int count = 0;
    // Takes pairs until the stream ends, so a record needs a stream of its own. Notes::Add hands
    // over a single line for this reason.
    for (unsigned parts = 0; in >> parts >> count;) r.refusals[parts] = count;
    return in;
}

struct Watched {
    pattern* record;
    std::vector<ConditionPart> condition;
    Record done;
    // A set, since a pattern can match the same move in several views and should count it once.
    std::set<int> moves;  // in this position
};
using Watch = std::map<std::string, Watched>;

// A condition that is only asked if the generator's own tests let the pattern speak. It notes that, and says no.
bool g_is_asked;
int NoteAndRefuse(int, int, int, int) {
    g_is_asked = true;
    return 0;
}

void Listen(int anchor, int color, pattern* p, int view, void* data) {
    Watch& watch = *static_cast<Watch*>(data);
    const auto found = watch.find(p->pattern_name);
    if (found == watch.end()) return;
    // The copy keeps the table as it is. The flag is added to the others, so that the tests they
    // stand for are still made before the condition is asked.
    pattern silent = *p;
    silent.code_flags |= FN_CONSTRAINT;
    silent.generated_fn = NoteAndRefuse;
    g_is_asked = false;
    shapes_callback(anchor, color, &silent, view, nullptr);
    if (!g_is_asked) return;

    Watched& watched = found->second;
    const int move = anchor + transformation[p->move_index][view];
    unsigned refusing = 0;
    for (size_t i = 0; i < watched.condition.size(); i++) {
        // Every part is asked even after one has failed, because IdleParts must know which ones
        // failed alone. If parts 0 and 2 fail, this gives 1 | 4 = 5.
        refusing |= !watched.condition[i].holds(move, color, view) << i;
    }
    // The parts come from the drawings, the whole from the program. If they disagree, the counts
    // would be about another condition, so the run stops.
    if (p->code_flags & FN_CONSTRAINT && !refusing != !!p->generated_fn(view, move, color, 0)) {
        throw std::runtime_error(found->first + ": the parts of its condition give another answer than the whole");
    }
    watched.done.refusals[refusing]++;
    if (!refusing && (!p->named_helper || p->named_helper(p, view, move, color))) watched.moves.insert(move);
}

// Changes the table's own entry for one call of Choose and then puts it back. The analysis is used
// again, so the board must not have changed since examine_position.
int ChooseWithout(pattern& silent, int color) {
    const pattern before = silent;
    silent.code_flags = FN_CONSTRAINT;
    silent.generated_fn = [](int, int, int, int) { return 0; };
    const int choice = Choose(color);
    silent = before;
    return choice;
}

// Only a pattern that has an action, or speaks for a move worth at least half as much as the choice, can decide the
// choice.
bool MayDecide(const Watched& watched, int choice) {
    // With a choice worth 20, a move worth 10 is enough. WeighIn asks this for all patterns before
    // it tries any without, because each trial fills move[] with new values.
    return watched.record->code_flags & FN_ACTION || std::ranges::any_of(watched.moves, [&](int pos) {
               return 2 * zavgo::move[pos].final_value >= zavgo::move[choice].final_value;
           });
}

void WeighIn(int color, int played, UsualRates& rates, Watch& watch) {
    reset_engine();
    examine_position(ALL_STAGES, 0);
    matchpat_goal_anchor(Listen, color, &pat_db, &watch, nullptr, pat_db.default_anchor_in_goal);
    const int choice = Choose(color);
    std::vector<Watched*> deciding;
    for (auto& [name, watched] : watch) {
        if (watched.moves.empty()) continue;
        if (MayDecide(watched, choice)) deciding.push_back(&watched);
        // The exchange hands over the moves and leaves an empty set for the next position. The sum
        // of the usual rates is the number of hits to expect from such moves: 50 moves at 0.04
        // make 2.
        for (const int pos : std::exchange(watched.moves, {})) {
            watched.done.moves++;
            watched.done.played += pos == played;
            watched.done.usual += rates.Of(pos);
        }
    }
    for (Watched* watched : deciding) {
        const int other = ChooseWithout(*watched->record, color);
        // With the same choice, the pattern decided nothing here. Otherwise at most one of the two
        // counts below goes up, and neither does if the game went elsewhere.
        if (other == choice) continue;
        watched->done.choices++;
        watched->done.right += choice == played;
        watched->done.right_without += other == played;
    }
}

}  // namespace

void Weigh(const SurveyOrder& order, const std::string& folder) {
    Watch watch;
    for (const Patterns::Pattern& drawn : ReadPatterns(folder, true)) {
        pattern* record = pat_db.pattern_table;
        while (record->patn && drawn.name != record->pattern_name) record++;
        // The entry in the table is needed as well as the drawing, because ChooseWithout switches
        // it off there.
        if (!record->patn) throw std::runtime_error("this program was built without " + drawn.name);
        watch[drawn.name] = {record, PartsOf(drawn), {}, {}};
    }
    // Counted before the positions are visited, because the replay uses the same board.
    UsualRates rates(games::Read(order.games, order.lines, games::Use::Learning), order.lines);
    LookAtGames(order, [&](const games::Record& game, size_t number) {
        WeighIn(games::ColorOf(game, number), games::PointOf(game.moves[number]), rates, watch);
    });
    std::ofstream out(order.output);
    out << order.lines << ' ' << order.count << '\n';
    for (const auto& [name, watched] : watch) out << name << ' ' << watched.done << '\n';
    if (!out.flush()) throw std::runtime_error("cannot write " + order.output);
}

// --- what was noted, above the patterns

namespace {

struct Notes {
    std::map<int, int> positions;  // by the lines of the board
    std::map<std::string, Record> records;

    void Add(const std::string& path) {
        std::ifstream in(path);
        int lines = 0, count = 0;
        if (!(in >> lines >> count)) throw std::runtime_error("cannot read " + path);
        positions[lines] += count;
        // The name ends at the first blank, and the rest of the line is the record. Files are
        // added up by name, whatever their board size.
        for (std::string name, line; in >> name && std::getline(in, line);) {
            Record more;
            std::istringstream(line) >> more;
            records[name].Add(more);
        }
    }
};

std::string Heading(const Notes& notes) {
    std::string positions;
    for (const auto& [lines, count] : notes.positions) {
        positions += (positions.empty() ? "" : " and ") + std::to_string(count) + " on " + std::to_string(lines);
    }
    return R"(# Learnt from games by learn_shapes (Tools/shapes/), which writes this file anew. Tools/README.md names the games.
# The line above a pattern says what kind of move it is, and what the pattern finds it good or bad for. Then comes
# what it did in games of strong players (positions: )" +
           positions + R"( lines): how many moves it matched; how
# many of these were played, with the usual share of moves as near to the last move and to the edge in brackets;
# how many choices of the generator it decided, and how many more or fewer of them were right than without it.
db pat
)";
}

// Whole percents; below ten, one digit that is not 0
std::string Percent(double share) {
    std::ostringstream text;
    // A share of 0.123 becomes 12 % and 0.0042 becomes 0.4 %. The border is 0.095 because 9.5 and
    // more would round to 10, which a stream limited to one digit prints as 1e+01.
    if (share >= 0.095) text << std::fixed;
    text << std::setprecision(share < 0.095 ? 1 : 0) << 100 * share << " %";
    return text.str();
}

std::string Summary(const Record& r) {
    if (r.moves == 0) return "never seen";
    std::ostringstream text;
    text << r.moves << (r.moves == 1 ? " move, " : " moves, ") << Percent(1.0 * r.played / r.moves) << " played ("
         << Percent(r.usual / r.moves) << "), ";
    if (r.choices == 0) return text.str() + "no choice";
    text << r.choices << (r.choices == 1 ? " choice, " : " choices, ");
    const int gain = r.right - r.right_without;
    // Set this late so that the counts before it get no sign, and left out for 0, which would read
    // +0.
    if (gain) text << std::showpos;
    text << gain;
    return text.str();
}

// Parts of a condition that could go without a difference. The last ones are tried first, because those take the
// longest.
std::vector<std::string> IdleParts(const Patterns::Pattern& pattern, std::map<unsigned, int> refusals) {
    const std::vector<ConditionPart> parts = PartsOf(pattern);
    std::vector<std::string> idle;
    for (size_t i = parts.size(); i-- > 0;) {
        const unsigned part = 1 << i;
        // A count under this key means that the part alone refused some matches, so it has to
        // stay.
        if (refusals[part]) continue;
        idle.push_back(parts[i].text);
        std::map<unsigned, int> rest;
        // Clears the dropped part from the keys, so that the next parts are judged without it.
        // With {3: 4}, where parts 0 and 1 failed together four times, part 1 goes and leaves {1:
        // 4}, which keeps part 0. Two parts that do the same work are thus not both named.
        for (const auto& [refusing, count] : refusals) rest[refusing & ~part] += count;
        refusals = rest;
    }
    return idle;
}

}  // namespace

void Describe(const std::string& folder, const std::vector<std::string>& files) {
    Notes notes;
    for (const std::string& file : files) notes.Add(file);
    for (const Patterns::Pattern& pattern : ReadPatterns(folder, true)) {
        // A pattern that the notes do not mention gets an empty record here: its parts are all
        // reported as idle in 0 matches, and its summary is "never seen".
        const std::map<unsigned, int>& refusals = notes.records[pattern.name].refusals;
        int matches = 0;
        for (const auto& [refusing, count] : refusals) matches += count;
        for (const std::string& part : IdleParts(pattern, refusals)) {
            std::printf("%s: %s has decided nothing in %d matches\n", pattern.name.c_str(), part.c_str(), matches);
        }
    }
    WriteSummaries(folder, Heading(notes), [&](const std::string& name) { return Summary(notes.records[name]); });
}

}  // namespace Shapes
