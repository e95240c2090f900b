/*
 * Turns the generator's analysis of the current board into text: maps with a character for each
 * point, and lists of eyes and dragons. Each Show function first calls Analyse, which fills the
 * generator's global tables, and then only reads them. The two maps share DrawMap, which asks a
 * small function for the character of each point. The position has to be on the generator's board
 * beforehand, as nothing here plays a move.
 */
#include "Analysis.h"

#include <cstdio>

#include "boards/Generator.h"

using namespace zavgo;

// Columns skip the letter I, and rows count from the bottom: on 19 lines column 7 of row 0 is H19,
// and column 8 of row 18 is J1.
std::string NameOf(int pos) {
    if (pos == NO_MOVE) return "";
    return std::string(1, static_cast<char>('A' + column_of(pos) + (column_of(pos) >= 8))) +
           std::to_string(board_size - row_of(pos));
}

// Works once for each position_number, so several Show calls in a row cost one analysis. An empty
// board is not analysed. The order counts: influence and dragons build on the worms, and the
// weaknesses and sizes on the dragons.
static void Analyse() {
    static int analysed = -1;
    if (analysed == position_number || stones_on_board(WHITE | BLACK) == 0) return;
    analysed = position_number;
    make_worms();
    compute_worm_influence();
    make_dragons(0);
    compute_dragon_influence();
    compute_refined_dragon_weaknesses();
    compute_strategic_sizes();
}

template <class Mark>
static std::string DrawMap(Mark mark) {
    std::string text;
    for (int row = 0; row < board_size; row++) {
        text += "\n ";
        for (int column = 0; column < board_size; column++) text += std::string(" ") + mark(point_at(row, column));
    }
    return text;
}

// The colours serve as indices: EMPTY is 0, WHITE 1 and BLACK 2.
static char StoneOrEmpty(int pos) { return ".OX"[static_cast<int>(board[pos])]; }

std::string ShowOwned() {
    Analyse();
    return DrawMap([](int pos) {
        // Only what is settled unconditionally gets a letter of its own; other points show the
        // plain stone or a dot.
        switch (worm[pos].unconditional_status) {
            case ALIVE: return board[pos] == BLACK ? 'B' : 'W';
            case DEAD: return board[pos] == BLACK ? 'x' : 'o';
            case BLACK_TERRITORY: return 'b';
            case WHITE_TERRITORY: return 'w';
            default: return StoneOrEmpty(pos);
        }
    });
}

std::string ShowTerritory(int color_to_move) {
    Analyse();
    const influence_data* q = color_to_move == WHITE ? &initial_white_influence : &initial_black_influence;
    return DrawMap([q](int pos) {
        if (q->safe[pos]) return StoneOrEmpty(pos);
        // A stone that gets here is not safe, so it is drawn small.
        if (board[pos] != EMPTY) return board[pos] == BLACK ? 'x' : 'o';
        // From the firmest claim to the loosest: the first that names an owner decides the
        // character, and 0 stands for no owner.
        if (const int owner = whose_territory(q, pos)) return owner == BLACK ? 'B' : 'W';
        if (const int owner = whose_moyo(q, pos)) return owner == BLACK ? 'b' : 'w';
        if (const int owner = whose_area(q, pos)) return owner == BLACK ? ',' : '\'';
        return '.';
    });
}

static std::string ListPoints(const int points[], int count) {
    std::string text;
    for (int i = 0; i < count && points[i] != NO_MOVE; i++) text += " " + NameOf(points[i]);
    return text;
}

std::string ShowEyes() {
    Analyse();
    std::string text;
    for (int color : {BLACK, WHITE}) {
        const eye_data* eyes = color == BLACK ? black_eye : white_eye;
        const vital_eye_points* vital = color == BLACK ? black_vital_points : white_vital_points;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // An eye is listed once, at the point that is its own origin.
            if (!ON_BOARD1(pos) || eyes[pos].origin != pos) continue;
            text += std::string("\n  ") + color_to_string(color) + " " + NameOf(pos) + ": " +
                    std::to_string(eyes[pos].esize) + " points, " + std::to_string(eyes[pos].msize) +
                    " marginal, value " + eyevalue_to_string(&eyes[pos].value);
            const std::string attacks = ListPoints(vital[pos].attack_points, 3);
            if (!attacks.empty()) text += ", attack" + attacks + ", defend" + ListPoints(vital[pos].defense_points, 3);
        }
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || half_eye[pos].type == 0) continue;
        text += "\n  " + NameOf(pos) + (is_false_eye(half_eye, pos) ? " false eye" : " half eye");
    }
    return text;
}

static std::string ShowMove(const char* what, int code, int move) {
    // A code of 0 means that there is no such move, and adds nothing to the line.
    return code ? std::string(", ") + what + " " + result_to_string(code) + " " + NameOf(move) : "";
}

std::string ShowDragons() {
    Analyse();
    std::string text;
    for (int i = 0; i < number_of_dragons; i++) {
        const dragon_data2& d = dragon2[i];
        const dragon_data& data = dragon[d.origin];
        char numbers[120];
        // A longer text would be cut off at 119 characters, not written past the array.
        std::snprintf(numbers, sizeof numbers, "%d stones, escape %d, moyo %d (%.1f), weakness %.2f, worth %.1f",
                      data.size, d.escape_route, d.moyo_size, d.moyo_territorial_value, d.weakness, d.strategic_size);
        text += std::string("\n  ") + color_to_string(data.color) + " " + NameOf(d.origin) + ": " +
                status_to_string(data.status) + " (" + status_to_string(data.crude_status) + " at first), " +
                status_to_string(d.safety) + ", eyes " + eyevalue_to_string(&d.genus) + ", " + numbers;
        text += ShowMove("attack", d.owl_attack_code, d.owl_attack_point) +
                ShowMove("defend", d.owl_defense_code, d.owl_defense_point);
        if (d.surround_status) text += d.surround_status == SURROUNDED ? ", surrounded" : ", weakly surrounded";
        if (d.lunch != NO_MOVE) text += ", can take " + NameOf(d.lunch);
        text += ", strings";
        // The strings of a dragon are chained through next_worm up to NO_MOVE, while its
        // neighbours, below, are indices into dragon2 and not points.
        for (int str = d.origin; str != NO_MOVE; str = next_worm[str]) text += " " + NameOf(str);
        text += ", neighbours";
        for (int k = 0; k < d.num_neighbors; k++) text += " " + NameOf(dragon2[d.neighbors[k]].origin);
    }
    return text;
}
