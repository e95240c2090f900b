/*
 * Turns results, names and ranks of games into text in the app's language. IsOfPair() decides for
 * both PlayerName() and PlayerRank() whether a record is of two players on one device, so name and
 * rank stay in step.
 */
#include "UI/RecordText.h"

#include <cmath>
#include <cstdio>

#include "Services/Texts.h"

std::string ResultText(int winner, int end_kind, float margin) {
    // A draw and a void game are handled before the winner is checked, since they need none.
    if (end_kind == END_DRAW) return Text(Txt::Draw);
    if (end_kind == END_VOID) return Text(Txt::GameVoid);
    if (winner != 1 && winner != 2) return {};
    const std::string color = Text(winner == 1 ? Txt::Black : Txt::White);
    switch (end_kind) {
        case END_GIVEUP: return color + Text(Txt::WinsByResignation);
        case END_TIME: return color + Text(Txt::WinsOnTime);
        case END_CONNECTION: return color + Text(Txt::WinsByDisconnection);
        case END_DECISION: return color + Text(Txt::WinsByDecision);
        case END_COUNT: {
            // Written as a negation so that NaN is refused too, as every comparison with it is
            // false. The sign is dropped: -6.5 reads as 6.5, and the winner comes from `winner`.
            if (!(std::abs(margin) < 1000)) return {};
            char points[32];
            std::snprintf(points, sizeof points, "%.1f", std::abs(margin));
            return color + Fill(Txt::WinsByPoints, points);
        }
        default: return {};
    }
}

float MarginOf(const BADUK_ENDGAME& end) {
    // The scores are in tenths of a point: 1865 against 1800 gives 6.5. The result is negative
    // when white leads.
    return (static_cast<float>(end.black_score) - static_cast<float>(end.white_score)) / 10;
}

// In the record they are "Two Players_Black" and "Two Players_White", in the language of the app at that time. Other
// players whose names begin alike have a clock or other ranks.
bool IsOfPair(const CGiboInfo& game) {
    const std::string black = Str(game.black_name), white = Str(game.white_name);
    const std::size_t end = black.rfind('_');
    // "Two Players_Black" gives the beginning "Two Players_", which white's name must share. The
    // test for npos must come first: npos + 1 is 0, and the empty beginning would fit any name.
    return end != black.npos && white.starts_with(black.substr(0, end + 1)) && game.main_seconds == 0 &&
           game.periods == 0 && game.black_rank == PAIR_RANK && game.white_rank == PAIR_RANK;
}

std::string PlayerName(const CGiboInfo& game, int color) {
    if (IsOfPair(game)) return Text(Txt::TwoPlayers);
    return color == 1 ? Str(game.black_name) : Str(game.white_name);
}

std::string PlayerRank(const CGiboInfo& game, int color) {
    return IsOfPair(game) ? "" : Get_GameRankText(color == 1 ? game.black_rank : game.white_rank);
}

std::string HandicapText(int handicap) {
    if (handicap < 2) return Text(handicap == 0 ? Txt::EvenGame : Txt::NoKomi);
    return Fill(Txt::HandicapStones, handicap);
}
