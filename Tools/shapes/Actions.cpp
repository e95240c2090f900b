// Actions for the drawn patterns: a point near the move that the generator likes and strong players do not play is
// forbidden, or its value goes to the move.

#include <algorithm>

#include "Learning.h"

namespace Shapes {

namespace {

// Nothing overrules an action, so only a drawing that shows a whole situation gets one.
const size_t kLeastStones = 3, kLeastPoints = 10;

struct Offer {
    double gain;
    Slot* slot;
    Place point;
    bool hands_over;
};

void AddOffers(Slot& slot, const Judge& judge, std::vector<Offer>& offers) {
    const size_t stones = slot.drawing.Points(kOwn).size() + slot.drawing.Points(kOpp).size();
    const std::vector<Place> empty = slot.drawing.Points(kEmpty);
    if (slot.is_symmetric || slot.effect.IsPenalty() || slot.effect.jumps_out) return;
    if (stones < kLeastStones || stones + empty.size() < kLeastPoints) return;
    const std::vector<Match> matches = judge.Matches(slot);
    for (const Place point : empty) {
        if (std::abs(point.row) > 2 || std::abs(point.column) > 2) continue;
        for (const bool hands_over : {false, true}) {
            double gain = 0;
            for (const Match& match : matches) gain += judge.GainOfRefusing(match, point, hands_over);
            offers.push_back({gain, &slot, point, hands_over});
        }
    }
}

}  // namespace

void AddActions(Plan& plan, const Judge& judge) {
    std::vector<Offer> offers;
    for (Slot& slot : plan.slots) {
        if (!plan.families[slot.family].actions.empty()) AddOffers(slot, judge, offers);
    }
    std::ranges::stable_sort(offers, std::greater(), &Offer::gain);
    for (const Offer& offer : offers) {
        Slot& slot = *offer.slot;
        std::map<std::string, int>& left = plan.families[slot.family].actions;
        int& of_its_kind = left[offer.hands_over ? "replacement" : "antisuji"];
        int& of_its_form = left[slot.condition.empty() ? "alone" : "with_condition"];
        if (!slot.action.empty() || of_its_kind == 0 || of_its_form == 0) continue;
        of_its_kind--;
        of_its_form--;
        slot.action = {
            {offer.hands_over ? "add_replacement_move(%0, M, own);" : "add_antisuji_move(%0);", {offer.point}}};
    }
}

}  // namespace Shapes
