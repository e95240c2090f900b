#include "UI/RecordText.h"

#include <cmath>
#include <cstdio>

#include "Services/Texts.h"

std::string ResultText(int winner, int end_kind, float margin) {
    if (end_kind == END_DRAW) return Text("list44");
    if (end_kind == END_VOID) return Text("list49");
    if (winner != 1 && winner != 2) return {};
    const std::string color = Text(winner == 1 ? "list56" : "list57");
    switch (end_kind) {
        case END_GIVEUP: return color + Text("list45");
        case END_TIME: return color + Text("list46");
        case END_LINE: return color + Text("list47");
        case END_DECISION: return color + Text("list48");
        case END_COUNT: {
            if (!(std::abs(margin) < 1000)) return {};
            char points[32];
            std::snprintf(points, sizeof points, "%.1f", std::abs(margin));
            return color + Fill("list51_1", points);
        }
        default: return {};
    }
}

float MarginOf(const BADUK_ENDGAME& end) {
    return (static_cast<float>(end.black_score) - static_cast<float>(end.white_score)) / 10;
}
