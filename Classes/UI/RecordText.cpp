#include "UI/RecordText.h"

#include <cmath>
#include <cstdio>

#include "Services/Texts.h"
#include "State/Records.h"

// Half points are told, whole ones without a zero behind them.
static std::string Margin(float margin) {
    if (!(margin >= 0 && margin <= 361)) return {};
    char text[32];
    std::snprintf(text, sizeof text, std::fmod(margin, 1.0f) > 0 ? "%.1f" : "%.0f", margin);
    return text + Text("list72");
}

static std::string How(const CGiboInfo& game) {
    switch (game.end_kind) {
        case END_GIVEUP: return Text("list186");
        case END_COUNT: return Margin(game.margin);
        case END_TIME: return Text("list187");
        case END_LINE: return Text("list188");
        case END_DECISION: return Text("list189");
        default: return {};
    }
}

std::string ResultText(const CGiboInfo& game) {
    if (game.end_kind == END_DRAW) return Text("list44");
    if (game.winner != 1 && game.winner != 2) return {};
    std::string side = Text(game.winner == 1 ? "list56" : "list57"), how = How(game);
    if (NationCode() != 3) return side + how + (NationCode() == 0 && !how.empty() ? " " : "") + Text("list53");
    if (side.ends_with(' ')) side.pop_back();
    if (!how.empty()) how = how.starts_with('(') ? " " + how : " (" + how + ")";
    return side + Text("list53") + how;
}
