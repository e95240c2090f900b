// What a harvested pattern does, in the words of players

#include <algorithm>
#include <bit>

#include "Kinds.h"

namespace Problems {

namespace {

// The points around a move, as the choice has them
class Surroundings {
public:
    explicit Surroundings(const Choice& choice) : m_choice(choice) {}

    // The first test that fits names the move, so the order is a ranking: a move that takes a
    // stone is a capture even if it is not safe.
    std::string Kind(bool defends) const {
        if (Touches(kOther, [&](int cell) { return Liberties(cell) == 1; })) return "capture";
        if (!m_choice.safe) return "throw-in";
        if (Touches(kMine, [&](int cell) { return Liberties(cell) == 1; })) return "rescue of stones in atari";
        // In a corner two steps lead off the board, and the one that comes first in kSteps is
        // taken as the edge.
        for (const int step : kSteps) {
            if (Holds(step) == kOutside) return AlongTheEdge(step, defends);
        }
        return InTheOpen(defends);
    }

private:
    // The values are the bits that Holds puts together, 1 for own and 2 for opponent. Both at once
    // make 3, off the board.
    enum Content { kNothing, kMine, kOther, kOutside };
    static constexpr int kSteps[] = {kSide, 1, -kSide, -1};
    const Choice& m_choice;

    Content Holds(int step) const {
        const int cell = kMiddle + step;
        return Content((m_choice.own >> cell & 1) | (m_choice.opponent >> cell & 1) << 1);
    }
    static int Beside(int step) { return std::abs(step) == 1 ? kSide : 1; }

    // The liberties of the stone one step away; 3 stands for more, too
    int Liberties(int step) const {
        // Division rounds toward zero, which suits the four direct steps: with a side of 7, -7
        // gives row -1 and column 0. A diagonal such as -6 would give row 0 and column -6, so none
        // may be passed.
        const int row = step / kSide, column = step % kSide;
        // Bits 0 and 1 stand for one and two liberties; with neither set the result is 3.
        const uint64_t answers = m_choice.answers[(row + kAskedReach) * kAskedSide + column + kAskedReach];
        return answers & 1 ? 1 : answers & 2 ? 2 : 3;
    }
    template <class Test>
    bool Touches(Content what, Test test) const {
        return std::ranges::any_of(kSteps, [&](int step) { return Holds(step) == what && test(step); });
    }
    bool HoldsAny(Content what, std::initializer_list<int> steps) const {
        return std::ranges::any_of(steps, [&](int step) { return Holds(step) == what; });
    }
    bool Stands(Content what) const {  // among the eight points around
        return Touches(what, [](int) { return true; }) ||
               HoldsAny(what, {-kSide - 1, -kSide + 1, kSide - 1, kSide + 1});
    }

    std::string AlongTheEdge(int edge, bool defends) const {
        const int up = -edge, side = Beside(edge);
        const std::string where = " on the first line";
        if (Holds(up) == kMine) return "descent";
        if (HoldsAny(kMine, {side, -side})) return HoldsBoth(kMine, side) ? "connection" + where : "crawl" + where;
        if (Holds(up) == kOther && HoldsAny(kMine, {up + side, up - side})) return "hane" + where;
        if (HoldsAny(kMine, {up + side, up - side})) return "diagonal move" + where;
        if (Stands(kMine)) return "move" + where;
        return (defends ? "eye point" : "placement") + where;
    }
    bool HoldsBoth(Content what, int step) const { return Holds(step) == what && Holds(-step) == what; }

    std::string InTheOpen(bool defends) const {
        const int mine = Count(kMine), others = Count(kOther);
        // Tested before the cut, so a move that joins own stones and also parts the opponent's is
        // called a connection.
        if (mine > 1 && !IsOneShape(kMine)) return "connection";
        if (others > 1 && !IsOneShape(kOther)) return "cut";
        // Kind has already named a capture where one liberty was left; of two, the move takes one.
        if (Touches(kOther, [&](int step) { return Liberties(step) == 2; })) return "atari";
        if (mine) return others ? "push" : "stretch";
        // No own stone is beside the move now. A corner shares two neighbours with the move: for
        // step 7 and side 1 the corner is 8 and the neighbours are 7 and 1. An opponent on either
        // makes a hane.
        for (const int step : kSteps) {
            const int side = Beside(step);
            for (const int corner : {step + side, step - side}) {
                if (Holds(corner) != kMine) continue;
                if (Holds(step) == kOther || Holds(corner - step) == kOther) return "hane";
                return "diagonal move";
            }
        }
        return defends ? "eye point" : "placement";
    }
    int Count(Content what) const {
        return static_cast<int>(std::ranges::count_if(kSteps, [&](int step) { return Holds(step) == what; }));
    }
    // Whether the stones beside the move touch each other around it
    bool IsOneShape(Content what) const {
        // Each stone needs another a quarter turn away and the corner between them, as steps 7 and
        // 1 need 8. A lone stone gives false, so InTheOpen counts first.
        for (const int step : kSteps) {
            if (Holds(step) != what) continue;
            const int side = Beside(step);
            const bool linked = (Holds(side) == what && Holds(step + side) == what) ||
                                (Holds(-side) == what && Holds(step - side) == what);
            if (!linked) return false;
        }
        return true;
    }
};

}  // namespace

std::string KindOf(const Choice& choice, bool defends) { return Surroundings(choice).Kind(defends); }

}  // namespace Problems
