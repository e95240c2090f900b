/*
 * Turns the header of a recorded game into the texts of a list row. Small functions word the end,
 * the margin, the outcome and the date, and Words joins such pieces and skips the empty ones, so
 * callers need not check them. Line then fits each text into its part of the row. Colors are 1 for
 * Black and 2 for White throughout, so 3 - color is the opponent.
 */
#include "Scenes/Lobby/RecordRows.h"

#include <cmath>
#include <cstdio>

#include "Scenes/Lobby/ListView.h"
#include "State/Records.h"
#include "UI/RecordText.h"

static constexpr int kNameLength = 10;
static constexpr float kLeft = -322;  // where the lines begin
static constexpr Rgb kWonColor{130, 175, 255}, kLostColor{255, 130, 130}, kWhitePlayer{110, 226, 255};

// ---- words ----

// Joins the words that are not empty with single blanks, since some texts have blanks of their own.
static std::string Words(std::initializer_list<std::string> words) {
    std::string line;
    for (const std::string& word : words) {
        // Only the outer blanks are cut: " on time " has its first letter at 1 and its last at 7,
        // so 7 characters remain, "on time". A word of blanks alone is skipped like an empty one.
        const size_t first = word.find_first_not_of(' ');
        if (first == word.npos) continue;
        line += (line.empty() ? "" : " ") + word.substr(first, word.find_last_not_of(' ') + 1 - first);
    }
    return line;
}

static std::string ColorText(int color) {
    return Words({Text(color == 1 ? Txt::Black : color == 2 ? Txt::White : Txt::None)});
}

static std::string NameOf(const CGiboInfo& game, int color) {
    const std::string name = PlayerName(game, color);
    // The names of a pair are kept whole and others are cut to kNameLength. Line makes the text
    // smaller if it is still too wide.
    return IsOfPair(game) ? name : GetUtf8_MaxString(name, kNameLength, true);
}

static std::string EndText(const CGiboInfo& game) {
    // The order has to follow the END_ constants from END_DRAW to END_DECISION, because end_kind -
    // END_DRAW is the index. Kinds outside that range give an empty text and never reach the
    // table.
    static constexpr Txt kEnds[] = {Txt::Draw,   Txt::ByResignation,   Txt::Count,
                                    Txt::ByTime, Txt::ByDisconnection, Txt::ByDecision};
    if (game.end_kind == 0) return Text(Txt::NotFinished);
    return game.end_kind < END_DRAW || game.end_kind > END_DECISION ? "" : Text(kEnds[game.end_kind - END_DRAW]);
}

static std::string MarginText(const CGiboInfo& game) {
    // Written as "not below 1000" so that a margin that is not a number is refused too. The limit
    // also keeps the text within the 16 bytes.
    if (game.end_kind != END_COUNT || !(std::abs(game.margin) < 1000)) return {};
    char points[16];
    // Rounds to one decimal, and %g leaves out a zero after the point: 6.54 becomes 65 tenths and
    // prints as 6.5, while 7.0 prints as 7.
    std::snprintf(points, sizeof points, "%g", std::round(game.margin * 10) / 10.0);
    return Fill(Txt::MarginPoints, points);
}

// How the game ended. If it was counted, the margin says so.
static std::string HowText(const CGiboInfo& game) {
    return game.end_kind == END_COUNT ? MarginText(game) : EndText(game);
}

static std::string DateText(const CGiboInfo& game) {
    char text[80];
    // save_time runs from the smallest unit to the largest: 1 is the minute, 5 the year. The
    // seconds at 0 are not shown.
    std::snprintf(text, sizeof text, "%d/%02d/%02d %02d:%02d", game.save_time[5], game.save_time[4], game.save_time[3],
                  game.save_time[2], game.save_time[1]);
    return text;
}

static bool IsDecided(const CGiboInfo& game) {
    // Both conditions are needed: a game that ended by resignation but has winner 0 counts as
    // undecided, and callers fall back to EndText or to a draw.
    return game.end_kind >= END_GIVEUP && game.end_kind <= END_DECISION && (game.winner == 1 || game.winner == 2);
}

// "Black won on time": without the verb it would read as if black had run out of it.
static std::string OutcomeText(const CGiboInfo& game) {
    if (!IsDecided(game)) return EndText(game);
    const std::string winner = ColorText(game.winner), how = HowText(game), won = Text(Txt::Won);
    if (NationCode() == ENGLISH) return Words({winner, won, how});
    // Chinese puts the verb before the margin of a counted game; otherwise the reason comes before
    // the verb. Either way the two are joined without a blank, unlike in English.
    const bool verb_first = NationCode() == CHINESE && game.end_kind == END_COUNT;
    return Words({winner, verb_first ? won + how : how + won});
}

// ---- rows ----

// A line from `left` on. It gets smaller rather than break or run into the small board.
static void Line(Node* row, const std::string& text, float y, int size, Rgb color = kWhite, float left = kLeft,
                 float right = 155) {
    while (size > 14 && Label::measure(text, static_cast<float>(size)) > right - left) size -= 2;
    // x is the middle of the span and width its full length, so the left-aligned text begins at
    // `left`: from -322 to 155 that is x -83.5 and width 477. The size goes down in steps of 2 and
    // no lower than 14.
    Row_Text(row, {.text = text,
                   .x = (left + right) / 2,
                   .y = y,
                   .size = size,
                   .color = color,
                   .align = Align::Left,
                   .width = right - left});
}

void Make_TextInfo_Normal(Node* row, const CGiboInfo& game) {
    // Without a color of his own the user has no opponent here, so the row gets no text.
    if (game.own_color != 1 && game.own_color != 2) return;
    const int other = 3 - game.own_color;
    const std::string rank = RankText(other == 1 ? game.black_rank : game.white_rank);
    // A komi of -1 marks a game without a named opponent; name and rank are then left out.
    Line(row, game.komi == -1 ? Text(Txt::TwoPlayers) : "vs " + NameOf(game, other) + "(" + rank + ")", 58, 28, kBrass);

    const bool decided = IsDecided(game), won = game.winner == game.own_color;
    // The order matters: an unfinished game gets no outcome, then anything undecided is called
    // drawn, and only after that does `won` mean something.
    const Txt outcome = game.end_kind == 0 ? Txt::None : !decided ? Txt::Drawn : won ? Txt::Won : Txt::Lost;
    Line(row, Words({ColorText(game.own_color), Text(Txt::You), Text(outcome)}), 18, 28,
         !decided ? kWhite
         : won    ? kWonColor
                  : kLostColor);
    // This line ends at 75 instead of 155, so it has 397 to fill and shrinks sooner than the
    // others.
    Line(row, Words({HandicapText(game.handicap), "·", OutcomeText(game)}), -21, 24, kWhite, kLeft, 75);
    Line(row, DateText(game), -58, 24, kMist);
}

void Make_TextInfo_Friend(Node* row, const CGiboInfo& game) {
    Line(row, ColorText(1) + ": " + Words({NameOf(game, 1), PlayerRank(game, 1)}), 58, 28, kBrass);
    Line(row, ColorText(2) + ": " + Words({NameOf(game, 2), PlayerRank(game, 2)}), 20, 28, kWhitePlayer);
    Line(row, OutcomeText(game), -21, 24, kWhite, kLeft, 75);
    Line(row, DateText(game), -58, 24, kMist);
}

void Make_TextInfo_GoldMember(Node* row, const CGiboInfo& game, int64_t number) {
    constexpr float kBadge = -225, kTexts = -105, kRight = 330;
    constexpr int kEvenKomi = 6;
    const bool won = game.winner == game.own_color;
    // Winner 0 is tested before `won` here and below, since `won` is false for a game without a
    // winner and would show it as lost.
    const char* badge = game.winner == 0 ? "3.webp" : won ? "1.webp" : "2.webp";
    Row_Text(row, {.text = std::to_string(number), .x = kBadge, .y = 58, .size = 20, .color = kMist});
    Make_Sprite(
        row,
        OnRow(row, {.file = std::string("lobby/my_gibo/gold_member/gibo_list_color_") + badge, .x = kBadge, .y = -17}));
    const std::string outcome = game.winner == 0 ? EndText(game) : Words({Text(won ? Txt::Won : Txt::Lost)});
    const std::string how = game.winner == 0 ? "" : HowText(game);
    // With no reason to show, the outcome sits at the badge's own height, -17. Otherwise it moves
    // up to 0 to leave room for the reason at -40.
    Row_Text(row, {.text = outcome, .x = kBadge, .y = how.empty() ? -17.f : 0, .size = 32});
    Row_Text(row, {.text = how, .x = kBadge, .y = -40, .size = 20});

    const int other = 3 - game.own_color;
    Line(row,
         Words({ColorText(game.own_color), NationCode() == ENGLISH ? "" : Text(Txt::You),
                "VS (" + ColorText(other) + ")", Str(other == 1 ? game.black_name : game.white_name)}),
         42, 28, kBrass, kTexts, kRight);
    // A komi of 6 or more is shown as an even game, handicap 0. Below that the handicap is at
    // least 1, so komi 0 with handicap 0 is worded as handicap 1. The explicit int is needed
    // because the field is an int16_t.
    const std::string terms = HandicapText(game.komi >= kEvenKomi ? 0 : std::max<int>(game.handicap, 1));
    Line(row, Words({terms, "·", std::to_string(game.move_count) + Text(Txt::MovesUnit)}), -4, 24, kWhite, kTexts,
         kRight);
    Line(row, DateText(game), -46, 24, kMist, kTexts, kRight);
}
