// Random games, played by the rules engine and by a slow model that does everything the obvious way: groups are found
// anew for every question, trial boards are copies. Whatever the engine answers, the model must answer too.

#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <random>
#include <set>

#include "boards/EngineBoard.h"

namespace {

using Numbers = std::vector<int>;
// Stone counts and board indices are never negative, so an output that still holds this value
// after a call was not written with either of them.
constexpr int kUntouched = -7;

// Points are held as the model's own numbers, without a border. Sets count a liberty shared by
// several stones once and keep points in ascending order, which some readings rely on. An empty
// group stands for "no group here".
struct Group {
    std::set<int> stones, liberties;
};

// Points run row by row from 0, colours are 0 for empty and 1 or 2 for a stone, so 3 - colour is
// the other side. A new model is an empty board. Questions are put to a copy made by With, while
// Play is the method that moves the game on.
class Model {
public:
    explicit Model(int lines) : m_Lines(lines), m_Colours(lines * lines) {}

    // Turns a model point into the engine's index, whose rows are two longer because of a border
    // of one point on each side. On 9 lines point 0 becomes 1 * 11 + 0 + 1 = 12 and point 80
    // becomes 9 * 11 + 8 + 1 = 108.
    int Index(int p) const { return (p / m_Lines + 1) * (m_Lines + 2) + p % m_Lines + 1; }
    int at(int p) const { return m_Colours[p]; }

    // Right, left, below, above; -1 off the board
    std::array<int, 4> Around(int p) const {
        const int x = p % m_Lines, y = p / m_Lines;
        // The order matters: readings that report the first or last group follow it, and
        // DoubleAtari relies on 0 and 1 being horizontal and 2 and 3 vertical.
        return {x < m_Lines - 1 ? p + 1 : -1, x > 0 ? p - 1 : -1, y < m_Lines - 1 ? p + m_Lines : -1,
                y > 0 ? p - m_Lines : -1};
    }

    // Flood fill from p over stones of its colour. A point off the board or an empty point gives
    // an empty group, so callers need not check first.
    Group GroupAt(int p) const {
        Group group;
        if (p < 0 || at(p) == 0) return group;
        Numbers open{p};
        while (!open.empty()) {
            const int stone = open.back();
            open.pop_back();
            // A stone can be pushed by several neighbours. The failed insert drops the repeats,
            // and without it two touching stones would push each other for ever.
            if (!group.stones.insert(stone).second) continue;
            for (int q : Around(stone)) {
                if (q < 0) continue;
                if (at(q) == 0) group.liberties.insert(q);
                if (at(q) == at(p)) open.push_back(q);
            }
        }
        return group;
    }

    // Puts the stone down and takes nothing off. Groups it captures therefore stay on the trial
    // board with no liberties, which is how Check and Play find them, and the new stone gains no
    // liberties from a capture.
    Model With(int p, int colour) const {
        Model trial = *this;
        trial.m_Colours[p] = colour;
        return trial;
    }

    // The other side's groups around p with this number of liberties, each once, in the order of the neighbours
    std::vector<Group> GroupsAround(int p, int colour, size_t liberties) const {
        std::vector<Group> groups;
        for (int q : Around(p)) {
            if (q < 0 || at(q) != 3 - colour) continue;
            // A group that touches p on two sides has already been added at its first neighbour.
            // Without this its stones would be counted twice in every sum.
            if (std::any_of(groups.begin(), groups.end(), [q](const Group& g) { return g.stones.count(q); })) continue;
            // Liberties are counted on this board as it stands. Called on a trial board, p is
            // occupied and is no longer one of them.
            const Group group = GroupAt(q);
            if (group.liberties.size() == liberties) groups.push_back(group);
        }
        return groups;
    }

    // Answers -2 for an occupied point, -3 for a forbidden ko retake, -4 for suicide and 0 for a
    // legal move. It looks at the ko left by the last Play, so it has to be asked before the move
    // is played.
    int Check(int p, int colour) const {
        if (at(p) != 0) return -2;
        const Model trial = With(p, colour);
        size_t captured = 0;
        for (const Group& group : trial.GroupsAround(p, colour, 0)) captured += group.stones.size();
        // A ko point is closed just to a move that takes exactly one stone. Retaking there with a
        // larger capture is a snapback and stays legal.
        if (captured == 1 && m_Ko.count(p)) return -3;
        // A stone without liberties is legal if it captures, because the captured stones make room
        // for it.
        return captured == 0 && trial.GroupAt(p).liberties.empty() ? -4 : 0;
    }

    // Plays on any empty point, even one that Check forbids as ko. The captured groups are taken
    // from a trial board first and are copies, so clearing stones in the loop can't change what is
    // still to be cleared.
    void Play(int p, int colour) {
        const Model trial = With(p, colour);
        // The ko moves on before the suicide test, so a suicide also counts as the move elsewhere
        // that opens a ko again.
        m_PreviousKo = std::exchange(m_Ko, {});
        m_Captured.clear();
        const auto groups = trial.GroupsAround(p, colour, 0);
        // Suicide ends here: no stone is placed and m_Plain does not grow, but the ko and the
        // captured stones of the move before are gone.
        if (groups.empty() && trial.GroupAt(p).liberties.empty()) return;
        m_Colours[p] = colour;
        // Counts placed stones that captured nothing.
        m_Plain += groups.empty();
        for (const Group& group : groups) {
            // Each single stone taken closes its point, so one move can close several. Whether a
            // retake is really forbidden is left to Check, which looks at the size of the capture.
            if (group.stones.size() == 1) m_Ko.insert(*group.stones.begin());
            m_Captures[colour] += static_cast<int>(group.stones.size());
            for (int stone : group.stones) {
                m_Colours[stone] = 0;
                m_Captured.insert(stone);
            }
        }
    }

    int m_Lines;
    Numbers m_Colours;
    // Points closed by the last move, points that were closed before it, and stones it took off.
    // Each Play replaces all three.
    std::set<int> m_Ko, m_PreviousKo, m_Captured;
    // Indexed by the colour that captures, so entry 0 stays unused.
    int m_Captures[3] = {};
    int m_Plain = 0;
};

// One reading, asked of the engine and of the model about the same point and colour. Both give the answer and then the
// outputs. kUntouched stands for an output that must not be written.
struct Reading {
    const char* name;
    // Here p is the engine's index with the border, while the model's function below gets the
    // model's own point. Compare does the conversion.
    std::function<Numbers(CBadukEngine&, int p, int colour)> engine;
    std::function<Numbers(const Model&, int p, int colour)> model;
};

// The model is needed just to convert the liberty, so callers may pass the board without the trial
// stone next to a group from the board with it. A group with no liberties is not in atari and
// answers 0 like one with two.
Numbers InAtari(const Model& m, const Group& group) {
    if (group.liberties.size() != 1) return {0, kUntouched, kUntouched};
    return {1, static_cast<int>(group.stones.size()), m.Index(*group.liberties.begin())};
}

int Size(const std::set<int>& points) { return static_cast<int>(points.size()); }

// The atari test gives its answer, then the number of stones, the last liberty, the stones of the largest group, and
// the number of groups.
Numbers AtariTest(const Model& trial, int p, int colour) {
    // The stone at p must already be on the trial board. If nothing is in atari, the largest size
    // is still written, as 0, while the other outputs stay untouched.
    const auto groups = trial.GroupsAround(p, colour, 1);
    if (groups.empty()) return {0, kUntouched, kUntouched, 0, kUntouched};
    int answer = 1, sum = 0, largest = 0;
    for (const Group& group : groups) {
        // The answer is one more than the number of groups whose last liberty differs from the
        // first group's. Three groups with liberties 20, 20 and 31 give 1 + 0 + 0 + 1 = 2.
        answer += group.liberties != groups[0].liberties;
        sum += Size(group.stones);
        largest = std::max(largest, Size(group.stones));
    }
    return {answer, sum, trial.Index(*groups.back().liberties.begin()), largest, static_cast<int>(groups.size())};
}

// After a stone at p that gives atari, lets the other side extend at the last liberty and grades
// the result. The outputs are the grade, the stones in atari, that liberty, the answer of the
// atari test and a gain in stones, which is written for grade 2 alone.
Numbers Escape(const Model& m, int p, int colour) {
    const Model trial = m.With(p, colour);
    const auto groups = trial.GroupsAround(p, colour, 1);
    const Numbers test = AtariTest(trial, p, colour);
    if (groups.empty()) return {0, 0, kUntouched, 0, kUntouched};
    Numbers answer{6, test[1], test[2], test[0], kUntouched};
    // A single stone in atari gets grade 6, and its escape is not tried.
    if (test[1] == 1) return answer;
    // With several groups in atari the extension is tried for the last one in neighbour order, the
    // same one whose liberty AtariTest reports.
    const int out = *groups.back().liberties.begin();
    const Model escape = trial.With(out, 3 - colour);
    const Group escaped = escape.GroupAt(out);
    // Grade 4: the extended group has no liberty. Stones that the extension would capture are
    // still on the board here, so they give it none.
    if (escaped.liberties.empty()) {
        answer[0] = 4;
    } else if (escaped.liberties.size() == 1) {
        answer[0] = 2;
        // Grade 2: still in atari after extending. The difference is taken from the sum over all
        // groups in atari: one group of 3 that gains just the new stone gives 4 - 3 = 1.
        answer[4] = Size(escaped.stones) - test[1];
    } else {
        // Grade 3 means the extension leaves a neighbouring group of the attacking side with one
        // liberty, grade 1 that it does not.
        answer[0] = escape.GroupsAround(out, 3 - colour, 1).empty() ? 1 : 3;
    }
    return answer;
}

// Looks for neighbours of p that are both in atari and cut off across a diagonal, and answers yes
// from two on.
Numbers DoubleAtari(const Model& m, int p, int colour) {
    const Model trial = m.With(p, colour);
    const auto around = trial.Around(p);
    std::vector<std::pair<int, int>> found;
    for (int i = 0; i < 4; ++i) {
        const int q = around[i];
        if (q < 0 || trial.at(q) != 3 - colour) continue;
        bool cut = false;
        for (int side : i < 2 ? std::array{2, 3} : std::array{0, 1}) {
            const int besideP = around[side], besideQ = trial.Around(q)[side];
            // For a neighbour q to the right of p, the side below asks for an enemy stone or the
            // edge under p and an own stone under q. The own stones p and under q then separate q
            // from the enemy stone under p.
            cut |= (besideP < 0 || trial.at(besideP) == 3 - colour) && besideQ >= 0 && trial.at(besideQ) == colour;
        }
        const Numbers atari = InAtari(trial, trial.GroupAt(q));
        // Entries are kept for each neighbour, not each group, so a group that touches p twice can
        // fill both places.
        if (cut && atari[0]) found.push_back({atari[1], atari[2]});
    }
    // Sorting through reverse iterators puts the largest group first, and for equal sizes the
    // higher liberty index.
    std::sort(found.rbegin(), found.rend());
    const bool answer = found.size() >= 2;
    // Must follow the answer, since it pads the list to two entries. One find of 4 stones with
    // liberty 30 is reported as {0, 4, 30, 0, 0}: what was found is written even when the answer
    // is no.
    found.resize(std::max<size_t>(found.size(), 2));
    return {answer, found[0].first, found[0].second, found[1].first, found[1].second};
}

// Builds the full map in engine indices with zeros everywhere else, so a comparison also catches
// marks on wrong points or on the border.
Numbers Marks(const Model& m, const std::set<int>& points, int mark) {
    Numbers map(BADUK_GRID_MAX);
    for (int p : points) map[m.Index(p)] = mark;
    return map;
}

// Joins two lists end to end; it does not add their elements. This lets a reading compare its
// outputs and a whole map at once.
Numbers operator+(Numbers a, const Numbers& b) {
    a.insert(a.end(), b.begin(), b.end());
    return a;
}

// Readings that put a trial stone on an empty point
const Reading kTrials[] = {
    {"CheckSelfCapture", [](auto& e, int p, int c) { return Numbers{e.CheckSelfCapture(p, c)}; },
     [](auto& m, int p, int c) { return Numbers{m.With(p, c).GroupAt(p).liberties.empty()}; }},
    {"CheckCaptureByOnlyInput", [](auto& e, int p, int c) { return Numbers{e.CheckCaptureByOnlyInput(p, c)}; },
     [](auto& m, int p, int c) { return Numbers{m.With(p, c).GroupAt(p).liberties.empty()}; }},
    {"CheckSelfDeathPos",
     [](auto& e, int p, int c) {
         int n = kUntouched;
         const bool yes = e.CheckSelfDeathPos(p, c, &n);
         return Numbers{yes, n};
     },
     [](auto& m, int p, int c) {
         const Numbers atari = InAtari(m, m.With(p, c).GroupAt(p));
         return Numbers{atari[0], atari[1]};
     }},
    {"CheckSelfCaptureAndGetInfo",
     [](auto& e, int p, int c) {
         int n = kUntouched, lib = kUntouched;
         const bool yes = e.CheckSelfCaptureAndGetInfo(p, c, &n, &lib);
         return Numbers{yes, n, lib};
     },
     [](auto& m, int p, int c) { return InAtari(m, m.With(p, c).GroupAt(p)); }},
    {"CheckDansuByOne",
     [](auto& e, int p, int c) {
         int n = kUntouched, lib = kUntouched;
         const bool yes = e.CheckDansuByOne(p, c, &n, &lib);
         return Numbers{yes, n, lib};
     },
     [](auto& m, int p, int c) { return InAtari(m, m.With(p, c).GroupAt(p)); }},
    {"CheckDansuOnlyOne", [](auto& e, int p, int c) { return Numbers{e.CheckDansuOnlyOne(p, c)}; },
     [](auto& m, int p, int c) { return Numbers{m.With(p, c).GroupAt(p).liberties.size() < 2}; }},
    {"CheckSelfCaptureOrDansu", [](auto& e, int p, int c) { return Numbers{e.CheckSelfCaptureOrDansu(p, c)}; },
     [](auto& m, int p, int c) { return Numbers{m.With(p, c).GroupAt(p).liberties.size() < 2}; }},
    {"CheckDansu2EmptyPos",
     [](auto& e, int p, int c) {
         int n = kUntouched, libs[3] = {kUntouched, kUntouched, kUntouched};
         const bool yes = e.CheckDansu2EmptyPos(p, c, &n);
         // The liberties come from what the reading before left in the engine, so they are fetched
         // straight after a yes. The third slot shows that no more than two are written.
         if (yes) e.GetDansuMaskPositionArray(libs, 3);
         return Numbers{yes, n, libs[0], libs[1], libs[2]};
     },
     [](auto& m, int p, int c) {
         const Group group = m.With(p, c).GroupAt(p);
         if (group.liberties.size() != 2) return Numbers{0, kUntouched, kUntouched, kUntouched, kUntouched};
         // The set is ordered, so the engine has to list the lower liberty first.
         return Numbers{1, Size(group.stones), m.Index(*group.liberties.begin()), m.Index(*group.liberties.rbegin()),
                        kUntouched};
     }},
    {"CheckDansuPointByInput",
     [](auto& e, int p, int c) {
         int n = kUntouched, lib = kUntouched;
         const bool yes = e.CheckDansuPointByInput(p, c, &lib, &n);
         return Numbers{yes, n, lib};
     },
     [](auto& m, int p, int c) {
         const auto groups = m.With(p, c).GroupsAround(p, c, 1);
         // The first group in neighbour order is reported, and an empty group turns into the
         // answer no.
         return InAtari(m, groups.empty() ? Group{} : groups[0]);
     }},
    {"CheckDansuByInputStone",
     [](auto& e, int p, int c) {
         int sum = kUntouched, lib = kUntouched, largest = kUntouched, groups = kUntouched;
         const bool yes = e.CheckDansuByInputStone(p, c, &sum, &lib, &largest, &groups);
         Numbers map(BADUK_GRID_MAX);
         // Reads the marks that the call before left in the engine. After a no they must be empty
         // too, as the model then expects a count of 0 and a blank map.
         const int marked = e.GetBackUpMaskCheck(map.data());
         return Numbers{yes, sum, lib, largest, groups, marked} + map;
     },
     [](auto& m, int p, int c) {
         const Model trial = m.With(p, c);
         Numbers answer = AtariTest(trial, p, c);
         // The atari test can answer 2 or more when last liberties differ, but the engine's answer
         // here is a plain yes or no.
         answer[0] = answer[0] > 0;
         std::set<int> stones;
         for (const Group& group : trial.GroupsAround(p, c, 1)) stones.insert(group.stones.begin(), group.stones.end());
         return answer + Numbers{Size(stones)} + Marks(m, stones, 1);
     }},
    {"CheckDansuByInputStoneReattackCheck",
     [](auto& e, int p, int c) {
         int sum = kUntouched, lib = kUntouched, largest = kUntouched;
         const bool yes = e.CheckDansuByInputStoneReattackCheck(p, c, &sum, &lib, &largest);
         return Numbers{yes, sum, lib, largest};
     },
     [](auto& m, int p, int c) {
         const Numbers test = AtariTest(m.With(p, c), p, c);
         return Numbers{test[0] > 0, test[1], test[2], test[3]};
     }},
    {"CheckDansuInputStone",
     [](auto& e, int p, int c) {
         int sum = kUntouched;
         const bool yes = e.CheckDansuInputStone(p, c, &sum);
         return Numbers{yes, sum};
     },
     [](auto& m, int p, int c) {
         const Model trial = m.With(p, c);
         const Numbers test = AtariTest(trial, p, c);
         // Atari by a stone that has no liberty itself does not count here, and the sum is written
         // as 0 instead of being left alone.
         if (test[0] == 0 || trial.GroupAt(p).liberties.empty()) return Numbers{0, 0};
         return Numbers{1, test[1]};
     }},
    {"CheckDansuByInputStoneAddStone",
     [](auto& e, int p, int c) {
         int sum = kUntouched, lib = kUntouched, result = kUntouched, diff = kUntouched;
         const int answer = e.CheckDansuByInputStoneAddStone(p, c, &sum, &lib, &result, &diff);
         return Numbers{answer, sum, lib, result, diff};
     },
     Escape},
    {"CheckYangDansuByInput",
     [](auto& e, int p, int c) {
         int n1 = kUntouched, lib1 = kUntouched, n2 = kUntouched, lib2 = kUntouched;
         const bool yes = e.CheckYangDansuByInput(p, c, &n1, &lib1, &n2, &lib2);
         return Numbers{yes, n1, lib1, n2, lib2};
     },
     DoubleAtari},
    {"CheckCaptureInputStone",
     [](auto& e, int p, int c) {
         Numbers map(BADUK_GRID_MAX);
         const bool yes = e.CheckCaptureInputStone(p, c, map.data());
         return Numbers{yes} + map;
     },
     [](auto& m, int p, int c) {
         std::set<int> stones;
         for (const Group& group : m.With(p, c).GroupsAround(p, c, 0))
             stones.insert(group.stones.begin(), group.stones.end());
         // The captured stones are marked with the colour that captures them, not with 1 as in the
         // atari map.
         return Numbers{!stones.empty()} + Marks(m, stones, c);
     }},
    {"CheckCaptureCountInputStone",
     [](auto& e, int p, int c) {
         int stones = kUntouched, groups = kUntouched, last = kUntouched;
         const bool yes = e.CheckCaptureCountInputStone(p, c, &stones, &groups, &last);
         return Numbers{yes, stones, groups, last};
     },
     [](auto& m, int p, int c) {
         const auto groups = m.With(p, c).GroupsAround(p, c, 0);
         // The number of groups is written even when nothing is captured; the other two outputs
         // are not.
         if (groups.empty()) return Numbers{0, kUntouched, 0, kUntouched};
         std::set<int> stones;
         for (const Group& group : groups) stones.insert(group.stones.begin(), group.stones.end());
         // The last stone is the captured one with the highest index, whichever group it belongs
         // to.
         return Numbers{1, Size(stones), static_cast<int>(groups.size()), m.Index(*stones.rbegin())};
     }},
    {"CheckReAttackPointBySend",
     [](auto& e, int p, int c) {
         int lib = kUntouched;
         const bool yes = e.CheckReAttackPointBySend(p, c, &lib);
         return Numbers{yes, lib};
     },
     [](auto& m, int p, int c) {
         const Numbers atari = InAtari(m, m.With(p, 3 - c).GroupAt(p));
         // The trial stone is the other side's. Any group it forms with one liberty gives yes, but
         // the liberty is written just for a lone stone.
         return Numbers{atari[0], atari[1] == 1 ? atari[2] : kUntouched};
     }},
    {"CheckReAttackPointByRecv",
     [](auto& e, int p, int c) {
         int lib = kUntouched, n = kUntouched;
         Numbers map(BADUK_GRID_MAX);
         e.BackupLockingBadukPan();  // this reading leaves a stone on the board
         const bool yes = e.CheckReAttackPointByRecv(p, c, &lib, map.data(), &n);
         e.RestoreLockingBadukPan();
         return Numbers{yes, n, lib} + map;
     },
     [](auto& m, int p, int c) {
         const Group group = m.With(p, 3 - c).GroupAt(p);
         const Numbers atari = InAtari(m, group);
         // The counterpart for larger groups: a lone stone in atari is a no here, with nothing
         // written and an empty map.
         if (!atari[0] || atari[1] < 2) return Numbers{0, kUntouched, kUntouched} + Marks(m, {}, 0);
         return atari + Marks(m, group.stones, 3 - c);
     }},
};

// Readings of the group at a point, which may be empty
const Reading kGroups[] = {
    {"GetLeftDansuCount", [](auto& e, int p, int) { return Numbers{e.GetLeftDansuCount(p)}; },
     [](auto& m, int p, int) { return Numbers{Size(m.GroupAt(p).liberties)}; }},
    {"CheckDansuAndGetInfo",
     [](auto& e, int p, int) {
         int n = kUntouched, lib = kUntouched;
         const bool yes = e.CheckDansuAndGetInfo(p, &n, &lib);
         return Numbers{yes, n, lib};
     },
     [](auto& m, int p, int) { return InAtari(m, m.GroupAt(p)); }},
    {"SelfCapturedCheck", [](auto& e, int p, int) { return Numbers{e.SelfCapturedCheck(p)}; },
     [](auto&, int, int) { return Numbers{0}; }},
};

class RandomGames : public testing::TestWithParam<int> {};

// A failed assertion leaves just this function, so callers wrap it in ASSERT_NO_FATAL_FAILURE to
// stop the game as well.
void Compare(const Reading& reading, CBadukEngine& engine, const Model& model, int p, int colour) {
    ASSERT_EQ(reading.engine(engine, model.Index(p), colour), reading.model(model, p, colour))
        << reading.name << " of colour " << colour << " at column " << p % model.m_Lines << ", row "
        << p / model.m_Lines << " on\n"
        << PrintBoard({model.m_Lines, model.m_Colours, {}});
    // A reading that forgot to lift its trial stone would spoil every later one, so the board is
    // compared after each.
    ASSERT_EQ(GetBoard(engine).colours, model.m_Colours) << reading.name << " changed the board";
}

void CompareTwoStones(CBadukEngine& engine, const Model& model, int p, int colour, int q) {
    const Group group = model.With(p, colour).With(q, 3 - colour).GroupAt(p);
    ASSERT_EQ(engine.CheckDansuCountByAddStone(model.Index(p), colour, model.Index(q), 3 - colour),
              Size(group.liberties));
    // True for exactly one liberty. A stone left with none gives false here, unlike in
    // CheckSelfCaptureOrDansu above.
    ASSERT_EQ(engine.CheckSelfCaptureOrDansuByAddStone(model.Index(p), colour, model.Index(q), 3 - colour),
              group.liberties.size() == 1);
    ASSERT_EQ(GetBoard(engine).colours, model.m_Colours);
}

TEST_P(RandomGames, EngineAndModelAgree) {
    const int lines = GetParam();
    // The size is the seed, so each size replays the same games on every run.
    std::mt19937 random(lines);
    const auto upTo = [&](int n) { return static_cast<int>(random() % n); };
    CBadukEngine engine;
    for (int game = 0; game < 2000; ++game) {
        // One engine serves all games while the model starts fresh, so anything CalcInit fails to
        // reset shows up as a difference.
        engine.CalcInit(lines, 0, true);
        Model model(lines);
        const int moves = upTo(2 * lines * lines);
        for (int move = 0; move < moves; ++move) {
            // The colour follows the loop and not the stones played: after a refused move the same
            // side plays twice in a row.
            const int colour = move % 2 + 1;
            // Random points would rarely hit an open ko, so it is tried in about one of four
            // moves.
            const bool retake = !model.m_Ko.empty() && upTo(4) == 0;
            const int p = retake ? *model.m_Ko.begin() : upTo(lines * lines);
            const int x = p % lines + 1, y = p / lines + 1;
            const int legal = model.Check(p, colour);
            ASSERT_EQ(engine.CalcStone_Check(x, y, colour), legal) << PrintBoard({lines, model.m_Colours, {}});
            // Ko retakes and suicides are carried out although the check forbids them; an occupied
            // point is what makes the engine refuse.
            ASSERT_EQ(engine.CalcAddStone(x, y, colour, false), legal != -2);
            if (legal == -2) continue;
            model.Play(p, colour);
            ASSERT_EQ(GetBoard(engine).colours, model.m_Colours);
            ASSERT_EQ(engine.GetPaeCount(), Size(model.m_Ko));
            ASSERT_EQ(engine.GetPrePaeCount(), Size(model.m_PreviousKo));
            for (int ko : model.m_Ko) ASSERT_TRUE(engine.m_pBadukPan->m_PaeMask[model.Index(ko)]);
            // The mask of taken stones is compared after a capture and skipped otherwise.
            if (model.m_Captured.empty()) continue;
            Numbers map(BADUK_GRID_MAX);
            ASSERT_EQ(engine.GetBackUpMaskArray(map.data()), Size(model.m_Captured));
            ASSERT_EQ(map, Marks(model, model.m_Captured, 1));
        }
        ASSERT_EQ(engine.m_pBadukPan->m_nCapture1, model.m_Captures[1]);
        ASSERT_EQ(engine.m_pBadukPan->m_nCapture2, model.m_Captures[2]);
        ASSERT_EQ(engine.m_pBadukPan->m_nPlainCount, model.m_Plain);

        for (int i = 0; i < 5; ++i) {
            const int p = upTo(lines * lines), colour = upTo(2) + 1;
            // SelfCapturedCheck is expected to say no everywhere, because after each Play no group
            // without liberties is left on the board.
            for (const Reading& reading : kGroups) ASSERT_NO_FATAL_FAILURE(Compare(reading, engine, model, p, colour));
            // The trial readings need an empty point, so an occupied one ends this sample.
            if (model.at(p) != 0) continue;
            for (const Reading& reading : kTrials) ASSERT_NO_FATAL_FAILURE(Compare(reading, engine, model, p, colour));
            const int q = upTo(lines * lines);
            if (q == p || model.at(q) != 0) continue;
            ASSERT_NO_FATAL_FAILURE(CompareTwoStones(engine, model, p, colour, q));
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Lines, RandomGames, testing::Values(9, 11, 13, 15, 17, 19), testing::PrintToStringParamName());

}  // namespace
