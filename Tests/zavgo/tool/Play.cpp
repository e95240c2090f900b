/*
 * Plays a series of games between two players given on the command line and reports wins and
 * thinking times. For each turn main takes a move from OpeningMove or Think, checks it and plays
 * it on the engine's global board; at the end Score replays the move list in a separate counting
 * engine. Both players share one engine, so Think sets the level, the joseki switch and the
 * pattern tables anew before each generated move, and WithoutPatterns puts the tables back
 * afterwards.
 */
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>
#include <vector>

#include "gamelogic/CountedBoard.h"
#include "zavgo/DrawnPosition.h"

using namespace zavgo;

static const char kHelp[] =
    "play [--games N] [--opening N] [--komi X] [--seed N] [--show] LINES PLAYER PLAYER\n"
    "\n"
    "Lets two players meet on a board of so many lines; they change colours after every game. A player is a level from "
    "0\n"
    "to 10, or \"random\" for one who plays any legal move that fills no eye. Families of patterns can be taken away "
    "from\n"
    "a player: 10-shapes-joseki. There are shapes, openings, endgame, joseki, barriers, influence, attack, defence,\n"
    "connections, life and combinations. So can single patterns and those whose names begin with the same letters:\n"
    "10-CB209-EJ.\n"
    "\n"
    "  --games N    so many games instead of ten\n"
    "  --opening N  draw the first N moves by lot, the same for both colours: more games differ\n"
    "  --komi X     instead of 6.5\n"
    "  --seed N     other games\n"
    "  --show       print the last position of every game\n"
    "\n"
    "Prints who won by how much, the time per move, and the position whose move took longest.\n";

// --- players

static const struct {
    const char* name;
    // Pointers to the engine's own global tables, since taking a family away means changing those
    // in place. Joseki is not listed, because ReadPlayer turns it off by a flag.
    std::vector<pattern_db*> databases;
} kFamilies[] = {{"shapes", {&pat_db}},
                 {"openings", {&fusekipat_db}},
                 {"endgame", {&endpat_db}},
                 {"barriers", {&barrierspat_db}},
                 {"influence", {&influencepat_db}},
                 {"attack", {&attpat_db}},
                 {"defence", {&defpat_db}},
                 {"connections", {&conn_db}},
                 {"life", {&owl_attackpat_db, &owl_defendpat_db, &owl_vital_apat_db}},
                 {"combinations", {&aa_attackpat_db}}};

// The first fields are what ReadPlayer finds in the text; those from wins on add up over all
// games. A random player never gets any times.
struct Player {
    std::string name;
    int level = 0;
    bool random = false, joseki = true;
    std::vector<pattern_db*> missing;
    std::vector<std::string> missing_patterns;  // names, or only their letters

    int wins = 0;
    std::vector<double> seconds;
    double longest = 0;
    std::string worst_position;
};

// Splits the text at its dashes. For "10-shapes-CB209" the level is 10, as atoi stops at the first
// dash; "shapes" is a family and adds its databases, and "CB209" begins with a capital and is kept
// as a pattern name. An empty or unknown part makes the whole text invalid.
static bool ReadPlayer(const std::string& text, Player& player) {
    player.name = text;
    // Without a dash find gives npos, which min turns into the length; the loop below then has
    // nothing to do.
    const size_t end = std::min(text.find('-'), text.size());
    player.random = text.substr(0, end) == "random";
    player.level = std::atoi(text.c_str());
    // Each round starts with from on a dash and ends with it on the next one or at the end of the
    // text.
    for (size_t from = end; from < text.size();) {
        const size_t to = std::min(text.find('-', from + 1), text.size());
        const std::string name = text.substr(from + 1, to - from - 1);
        const auto* family =
            std::find_if(std::begin(kFamilies), std::end(kFamilies), [&](const auto& f) { return name == f.name; });
        if (family != std::end(kFamilies)) {
            player.missing.insert(player.missing.end(), family->databases.begin(), family->databases.end());
        } else if (name == "joseki") {
            player.joseki = false;
        } else if (!name.empty() && std::isupper(static_cast<unsigned char>(name[0]))) {
            player.missing_patterns.push_back(name);
        } else {
            return false;
        }
        from = to;
    }
    // A player who is not random must begin with a digit, because atoi would turn other words into
    // level 0.
    return player.random || std::isdigit(static_cast<unsigned char>(text[0]));
}

// Compares a name with the whole pattern name and with the part before its first digit. "CB209"
// matches that pattern alone and "CB" all those with CB before the number, but "C" does not match
// CB209.
static bool IsNamed(const char* pattern, const std::vector<std::string>& names) {
    const size_t letters = std::strcspn(pattern, "0123456789");
    return std::any_of(names.begin(), names.end(), [&](const std::string& name) {
        return name == pattern || name == std::string(pattern, letters);
    });
}

// Takes databases and single patterns away for the time of a move. Automata need their whole tables.
class WithoutPatterns {
public:
    // The databases to be emptied come first in the list and those to be filtered after them, so
    // an index below missing.size() tells the two apart.
    explicit WithoutPatterns(const Player& player) : m_Databases(player.missing) {
        if (!player.missing_patterns.empty()) {
            // Single patterns can be taken from these six only. A name from the attack, defence,
            // life or combination tables is accepted by ReadPlayer but has no effect here.
            for (pattern_db* db : {&pat_db, &fusekipat_db, &endpat_db, &barrierspat_db, &influencepat_db, &conn_db}) {
                // A database that is emptied as a whole needs no filtering, and saving it again
                // would store its replaced state instead of the original.
                if (std::count(m_Databases.begin(), m_Databases.end(), db) == 0) m_Databases.push_back(db);
            }
        }
        m_Tables.resize(m_Databases.size());
        for (size_t i = 0; i < m_Databases.size(); i++) {
            // Saved before anything is replaced, while the original table can still be read
            // through the pointer.
            m_Saved.push_back(*m_Databases[i]);
            if (i >= player.missing.size()) {
                // The table has no stored length; an entry without patn marks its end.
                for (const pattern* p = m_Databases[i]->pattern_table; p->patn; p++) {
                    if (!IsNamed(p->pattern_name, player.missing_patterns)) m_Tables[i].push_back(*p);
                }
            }
            // The new table needs the same end mark. For an emptied database it is the only entry.
            m_Tables[i].push_back({});
            *m_Databases[i] = {-1, 0, m_Tables[i].data(), nullptr};
        }
    }
    // The databases point into m_Tables until this runs, so the object must outlive every use of
    // the engine that should lack the patterns.
    ~WithoutPatterns() {
        for (size_t i = 0; i < m_Saved.size(); i++) *m_Databases[i] = m_Saved[i];
    }

private:
    // The three vectors run in parallel: one index stands for a database, its saved state and its
    // replacement table.
    std::vector<pattern_db*> m_Databases;
    std::vector<pattern_db> m_Saved;
    std::vector<std::vector<pattern>> m_Tables;
};

static int RandomMove(int color) {
    std::vector<int> moves;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || !is_allowed_move(pos, color)) continue;
        // A point counts as an eye if each of its four neighbours is an own stone or off the
        // board. In a corner two own stones are enough, as the other two neighbours are GRAY.
        // Diagonals are not looked at.
        const bool fills_eye = std::all_of(
            delta, delta + 4, [&](int step) { return board[pos + step] == color || board[pos + step] == GRAY; });
        if (!fills_eye) moves.push_back(pos);
    }
    // With nothing left but eyes and forbidden points the player passes, which lets the game come
    // to an end.
    return moves.empty() ? PASS_MOVE : moves[static_cast<size_t>(std::rand()) % moves.size()];
}

// A point off the first two lines, with nothing beside it
static int OpeningMove() {
    // Draws until a point fits, so there must still be one. Rows and columns run from 2 to
    // board_size - 3, which is 2 to 16 on nineteen lines.
    for (;;) {
        const int pos = point_at(2 + std::rand() % (board_size - 4), 2 + std::rand() % (board_size - 4));
        if (std::all_of(delta, delta + 4, [&](int step) { return board[pos + step] == EMPTY; }) &&
            board[pos] == EMPTY) {
            return pos;
        }
    }
}

static std::string Drawing(int to_move) {
    std::string text = to_move == BLACK ? "Black to move\n" : "White to move\n";
    for (int row = 0; row < board_size; row++) {
        for (int column = 0; column < board_size; column++) {
            // The colour is used as an index into the three characters, so empty must be 0, white
            // 1 and black 2.
            text += ".OX"[static_cast<int>(board[point_at(row, column)])];
            text += column + 1 < board_size ? ' ' : '\n';
        }
    }
    return text;
}

// Random players return before the engine is set up or a clock started. For the others, without
// lives to the end of the function and so covers the whole of genmove.
static int Think(Player& player, int color) {
    if (player.random) return RandomMove(color);
    const WithoutPatterns without(player);
    // Set for every move, because the opponent's settings are still in these globals.
    josekidb = player.joseki;
    set_level(player.level);
    // The clock starts after the tables are exchanged, so only genmove is measured.
    const auto start = std::chrono::steady_clock::now();
    const int move = genmove(color, nullptr, nullptr, nullptr, nullptr);
    const double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    player.seconds.push_back(seconds);
    if (seconds > player.longest) {
        player.longest = seconds;
        // Main plays the move after this function returns, so the drawing shows the position that
        // had to be thought about.
        player.worst_position = Drawing(color);
    }
    return move;
}

// --- games

// Black's points less White's on the whole board, as the counting engine sees the end
static double Score(const std::vector<std::pair<int, int>>& moves, int lines, bool show) {
    // Both engines are kept from game to game, and CalcInit prepares the rules for the new board
    // each time.
    static const auto calc = std::make_unique<CBadukCalcEngine>();
    static CBadukEngine rules;
    rules.CalcInit(lines, 0, true);
    for (const auto& [pos, color] : moves) {
        // Passes put no stone down. The counting engine starts rows and columns at 1 and numbers
        // the two colours the other way round, hence the added ones and OTHER_COLOR.
        if (pos != PASS_MOVE) rules.CalcAddStone(column_of(pos) + 1, row_of(pos) + 1, OTHER_COLOR(color), true);
    }
    const CountedBoard counted = Count(*calc, rules, true);
    if (show) std::printf("%s", counted.Print().c_str());
    double score = 0;
    // X, o and b count for Black, O, x and w for White, and anything else for nobody. Three X, one
    // o and two O give 4 - 2 = 2.
    for (const char c : counted.map) score += std::strchr("Xob", c) ? 1 : std::strchr("Oxw", c) ? -1 : 0;
    return score;
}

int main(int argc, char** argv) {
    int games = 10, opening = 0, seed = 1, lines = 0, players = 0;
    double komi = 6.5;
    bool show = false;
    Player player[2];
    for (int i = 1; i < argc; i++) {
        const std::string word = argv[i];
        // An option at the very end gets an empty value, which atoi and atof read as 0.
        const char* next = i + 1 < argc ? argv[i + 1] : "";
        if (word == "--games") {
            games = std::atoi(next), i++;
        } else if (word == "--opening") {
            opening = std::atoi(next), i++;
        } else if (word == "--komi") {
            komi = std::atof(next), i++;
        } else if (word == "--seed") {
            seed = std::atoi(next), i++;
        } else if (word == "--show") {
            show = true;
        } else if (lines == 0) {
            // Lines is 0 until it has been read, so the first word that is no option is taken as
            // the board size.
            lines = std::atoi(word.c_str());
        } else if (players == 2 || !ReadPlayer(word, player[players++])) {
            // A third player or an unreadable one ends up here. Zero players make the check below
            // fail, so the help is printed.
            players = 0;
            break;
        }
    }
    if (lines < 1 || lines > 19 || players != 2 || (opening > 0 && (lines < 7 || opening > 6))) {
        std::fputs(kHelp, stderr);
        return 2;
    }
    StartGenerator();
    for (int game = 0; game < games; game++) {
        // The engine's seed changes with every game, but the seed for drawn moves only with every
        // second one. With seed 1, games 0 and 1 both draw from 1, so the same opening is played
        // with colours exchanged.
        random_seed = static_cast<unsigned>(seed + game);
        std::srand(static_cast<unsigned>(seed + game / 2));
        zavgo_clear_board(lines);
        Player& black = player[game % 2];
        Player& white = player[1 - game % 2];
        std::vector<std::pair<int, int>> moves;
        int passes = 0;
        // Two passes in a row end the game. The limit on moves stops games that would go on
        // forever: 1083 moves on nineteen lines.
        for (int color = BLACK; passes < 2 && static_cast<int>(moves.size()) < 3 * lines * lines;
             color = OTHER_COLOR(color)) {
            const bool drawn = static_cast<int>(moves.size()) < opening;
            const int move = drawn ? OpeningMove() : Think(color == BLACK ? black : white, color);
            // Checked before the move reaches the board. A move that is not allowed ends the whole
            // run with code 1 and a drawing, since the results would mean nothing after it.
            if (move != PASS_MOVE && !is_allowed_move(move, color)) {
                std::printf("illegal move\n%s", Drawing(color).c_str());
                return 1;
            }
            passes = move == PASS_MOVE ? passes + 1 : 0;
            moves.emplace_back(move, color);
            zavgo_play_move(move, color);
        }
        // Komi is taken from Black's lead: 7 points ahead with 6.5 komi leaves 0.5 and a win. With
        // a whole number as komi an exact 0 is possible and goes to White.
        const double score = Score(moves, lines, show) - komi;
        (score > 0 ? black : white).wins++;
        std::printf("game %d: %s black, %s white, %zu moves, %s by %.1f\n", game + 1, black.name.c_str(),
                    white.name.c_str(), moves.size(), score > 0 ? "black" : "white", std::abs(score));
        // Each result appears at once, even when the output goes to a pipe or a file.
        std::fflush(stdout);
    }
    for (Player& p : player) {
        std::printf("\n%s: %d of %d games", p.name.c_str(), p.wins, games);
        // Players without measured moves, such as random ones, get no times; this also keeps the
        // median from reading an empty list.
        if (p.seconds.empty()) continue;
        std::sort(p.seconds.begin(), p.seconds.end());
        // With an even number of times this is the upper of the two in the middle: the third of
        // four.
        std::printf(", %.3f s a move in the median, %.3f s at the most\n%s", p.seconds[p.seconds.size() / 2], p.longest,
                    p.worst_position.c_str());
    }
    std::printf("\n");
    return 0;
}
