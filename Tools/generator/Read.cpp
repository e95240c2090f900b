/*
 * Answers typed questions about Go positions by calling the engine's searches directly. AnswerAll
 * collects drawn rows until a question comes, sets up the position and passes the question to Ask,
 * which sorts its words into a Question. PrintReport gets the first chance at it, then AnswerTo
 * picks the search that fits. A position can also come from a game record, which SetRecord plays
 * through move by move. All of this works on the engine's one global board, so a question refers
 * to whatever position was set last.
 */
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <fstream>
#include <iostream>
#include <map>
#include <sstream>
#include <string>
#include <utility>
#include <vector>

#include "Analysis.h"
#include "BadukAiEngine/switched_off/Links.h"
#include "GameLogic/FileStore.h"
#include "GameLogic/KiboData.h"
#include "Reports.h"
#include "Spare/Generator/Generator.h"
#include "Why.h"
#include "boards/DrawnPosition.h"

using namespace zavgo;

static const char kHelp[] = R"(read [--level N] [--trace BITS] [--record GAME [--moves N]] [FILE]

Answers questions about positions. A position is drawn row by row with X, O and dots. Each question follows on a
line of its own. C3 is the third column from the left and the third row from below.

  --level N         how much the searches may read, from 0 to 10 (default 10)
  --trace BITS      print on the error stream what the searches try: a sum of the TRACE_ bits in Constants.h
  --record GAME     begin with the last position of a game record, in SGF or as the app saves it (Recode_*.sav)
  --moves N         begin with the record's position after N moves

  attack C3         can the opponent capture this string, moving first?
  defend C3         can its owner save it, moving first?
  connect C3 F4     can these strings be connected?
  cut C3 F4         can the opponent keep them apart?
                    with the word plain, both are answered by the second reading of connections
  cut C3 F4 G5      can the opponent keep the three from all being connected?
  legal black C3    may Black play there?
  safe black C3     would the stone stay on the board?
  strings           attack and defence of every string
  life C3           is the group dead or alive, and which moves decide it?
  race C3 F4        the first group moves first: does it live, does the other die?
  owned             what each side keeps even if it never answers: B and b, W and w; x and o are lost
  territory black   with Black to move: territory B, framework b, area , of Black; W w ' of White; dead x o
  eyes              eye spaces, and their eyes if the attacker plays twice, the attacker plays first, the owner
                    plays first, or the owner plays twice
  dragons           groups, with what decides whether they live
  why black C3      which move is chosen, and what speaks for and against C3, or the chosen move without C3
  why connect C3 F4 what is tried between these strings, and how the other side answers; also why cut C3 F4
  eyegraph !..%X. 1 0   reads out an eye space with 1 liberty outside and 0 ko threats of its owner, and marks the
                    vital points. Rows end with %, ! is marginal, X a stone inside, and | - + are edges. Needs no
                    position
  eyeshape A1 B1 C1 where does the search contradict itself when this space is filled? Needs no position

Reports, on the error stream:
  string C3, group C3   everything that the analysis knows about it
  score                 who leads
  chances black         how likely each move is to be chosen
  influence black C3    regions and territory after a move that has a reason
  shadow                where the last tactical reading looked
  caches                the results that are remembered, with the areas they depend on

Answers: WIN; KO_A or KO_B for a ko that the asking side takes first or second; 0 for no; ? if the search was cut
off.
)";

// The move is added just where the result is not 0 and the search named one, as in "WIN C3"; a
// failure gives the result alone.
static std::string Answer(int code, int move) {
    return std::string(result_to_string(code)) + (code && move != NO_MOVE ? " " + NameOf(move) : "");
}

struct Question {
    // The last word that is neither a point nor "plain". It need not be a colour: in "why connect
    // C3 F4" it is "connect".
    std::string colour;
    int points[3] = {};
    int count = 0;
    bool plain = false;

    // Black is the default, also for a question that names no colour.
    int Colour() const { return colour == "white" ? WHITE : BLACK; }
    // True if exactly this many points were given and a stone stands on each. AnswerTo relies on
    // it before it hands points to searches that start from a string.
    bool AsksForStones(int wanted) const {
        for (int i = 0; i < wanted; i++) {
            if (count != wanted || !IS_STONE(board[points[i]])) return false;
        }
        return true;
    }
    bool AsksForOneColour(int wanted) const {
        return AsksForStones(wanted) &&
               std::all_of(points, points + wanted, [this](int pos) { return board[pos] == board[points[0]]; });
    }
};

static std::string ReadString(int str) {
    int attack_point = NO_MOVE, defense_point = NO_MOVE;
    // A defence is looked for just where the attack works, since a string that cannot be captured
    // needs none. The answer then reads "attack 0" and has no second part.
    const int code = attack(str, &attack_point), defense = code ? find_defense(str, &defense_point) : 0;
    return "attack " + Answer(code, attack_point) + (code ? ", defend " + Answer(defense, defense_point) : "");
}

// Analyses the position as far as questions about groups need it.
static void Analyze() {
    make_worms();
    compute_worm_influence();
    make_dragons(1);
}

// Combines two searches. If the attack fails the group is alive; if it works and no defence does,
// it is dead; if both work, whoever moves first decides and it is critical. A question mark after
// "alive" or "dead" means that the search behind that verdict cleared its certain flag.
static std::string ReadLife(int group) {
    Analyze();
    int attack_point = NO_MOVE, defense_point = NO_MOVE, certain = 1, defense_certain = 1;
    const int code = owl_attack(group, &attack_point, &certain, nullptr);
    if (!code) return certain ? "alive" : "alive?";
    const int defense = owl_defend(group, &defense_point, &defense_certain, nullptr);
    const std::string kill = attack_point == NO_MOVE ? "" : ", attack " + Answer(code, attack_point);
    if (!defense) return (defense_certain ? "dead" : "dead?") + kill;
    return "critical" + kill + ", defend " + Answer(defense, defense_point);
}

static std::string ReadRace(int group, int rival) {
    Analyze();
    int survival = 0, capture = 0, move = NO_MOVE, certain = 1;
    // NO_MOVE and EMPTY stand where a first move and its colour could be given: the race is read
    // from the board as it is, with the first group to move.
    owl_analyze_semeai_after_move(NO_MOVE, EMPTY, group, rival, &survival, &capture, &move, 1, &certain, 0);
    return std::string("lives ") + result_to_string(survival) + ", kills " + Answer(capture, move) +
           (certain ? "" : "?");
}

// Tries the kinds of question in turn. One whose points do not fit its kind, such as "attack" at
// an empty point, falls through all the conditions to "what?" at the end.
static std::string AnswerTo(const std::string& what, const Question& q) {
    int move = NO_MOVE;
    if (what == "strings") {
        std::string text;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // find_origin gives the same point for all stones of a string, so each string is
            // listed once, at that point.
            if (!IS_STONE(board[pos]) || find_origin(pos) != pos) continue;
            text += std::string("\n  ") + color_to_string(board[pos]) + " " + NameOf(pos) + ": " + ReadString(pos);
        }
        return text;
    }
    if (what == "owned") return ShowOwned();
    if (what == "territory") return ShowTerritory(q.Colour());
    if (what == "eyes") return ShowEyes();
    if (what == "dragons") return ShowDragons();
    if (what == "why" && (q.colour == "connect" || q.colour == "cut")) {
        // Calls itself once with "connect" or "cut" as the question, which the branches further
        // down answer. The explanation follows only for two stones of one colour and without
        // "plain"; otherwise the plain answer, or "what?", is all there is.
        const std::string answer = AnswerTo(q.colour, q);
        if (q.plain || !q.AsksForOneColour(2)) return answer;
        return answer + ExplainConnection(q.points[0], q.points[1], q.colour == "cut");
    }
    // Without a point in the question, points[0] is still 0.
    if (what == "why") return ShowChoice(q.Colour(), q.points[0]);
    if (what == "attack" && q.AsksForStones(1)) {
        const int code = attack(q.points[0], &move);
        return Answer(code, move);
    }
    if (what == "defend" && q.AsksForStones(1)) {
        const int code = find_defense(q.points[0], &move);
        return Answer(code, move);
    }
    if ((what == "connect" || what == "cut") && q.AsksForOneColour(2)) {
        // The switch is global, so it is set for this reading and put back to 1 afterwards, or
        // "plain" would also apply to the questions that follow.
        alternate_connections = !q.plain;
        reading_cache_clear();  // a kept result does not tell whether its reading was cut short
        // exchange doubles verbose and returns the old value, which is restored after the reading.
        // Without tracing it is 0 and stays 0.
        const int before = std::exchange(verbose, 2 * verbose);  // the reading lowers it
        const int code = (what == "cut" ? disconnect : string_connect)(q.points[0], q.points[1], &move);
        verbose = before;
        alternate_connections = 1;
        // Past the node limit the reading was cut off, so its result is marked as uncertain.
        return Answer(code, move) + (connection_nodes > connection_node_limit ? "?" : "");
    }
    if (what == "cut" && q.AsksForOneColour(3)) {
        const int code = non_transitivity(q.points[0], q.points[1], q.points[2], &move);
        return Answer(code, move);
    }
    if (what == "life" && q.AsksForStones(1)) return ReadLife(q.points[0]);
    // A race needs two groups of different colours; two of the same colour get "what?".
    if (what == "race" && q.AsksForStones(2) && board[q.points[0]] != board[q.points[1]]) {
        return ReadRace(q.points[0], q.points[1]);
    }
    if (what == "legal" && q.count == 1) return is_allowed_move(q.points[0], q.Colour()) ? "yes" : "no";
    if (what == "safe" && q.count == 1 && board[q.points[0]] == EMPTY)
        return result_to_string(safe_move(q.points[0], q.Colour()));
    return "what?";
}

static std::string ReadEyeGraph(std::istream& words) {
    std::string graph;
    int outer_liberties = 0, ko_threats = 0;
    words >> graph >> outer_liberties >> ko_threats;
    // Numbers left out count as 0. The limits are 0 to 5 outer liberties and, for ko threats, -4
    // to 4, where a negative count is allowed.
    if (graph.empty() || outer_liberties < 0 || outer_liberties > 5 || std::abs(ko_threats) > 4) return "what?";
    // A graph of 6 characters gets 7 * 7 = 49 zero bytes to write into. The answer takes the text
    // up to the first zero that is left.
    std::string analysis((graph.size() + 1) * (graph.size() + 1), '\0');
    eyevalue value;
    // Clears the global board, so a position drawn earlier has to be drawn again before further
    // questions about it.
    zavgo_clear_board(19);
    if (!analyze_eyegraph(graph.c_str(), &value, analysis.data(), outer_liberties, ko_threats)) return "no room";
    return eyevalue_to_string(&value) + ("\n" + analysis.substr(0, analysis.find('\0')));
}

static std::string CheckEyeShape(std::istream& words) {
    // Comes before the points are read, because string_to_location depends on board_size: the
    // names always refer to 19 lines here.
    zavgo_clear_board(19);
    std::vector<int> points;
    for (std::string word; words >> word;) points.push_back(string_to_location(board_size, word.c_str()));
    // A single word that is no point spoils the whole question, rather than testing a smaller
    // shape than was meant.
    if (std::ranges::count(points, NO_MOVE)) return "what?";
    test_eyeshape(static_cast<int>(points.size()), points.data());
    return "done";
}

static std::string TextOf(const std::string& file) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("cannot open " + file);
    // These iterators take every character; reading with >> would drop the white space.
    return {std::istreambuf_iterator<char>(in), {}};
}

struct RecordedGame {
    int lines, handicap;
    std::vector<BDTURN> moves;  // x and y from 1, a pass at 0, 0
};

// Reads a game in SGF, or in the form in which the app saves games.
static RecordedGame ReadRecord(const std::string& file) {
    std::string text = TextOf(file);
    CKiboData record;
    if (record.LoadServerKibodata(text.data(), static_cast<int>(text.size()))) {
        // A record that leaves its board size at 0 is taken to be played on MAX_LINES lines.
        return {record.m_nBoardSize ? record.m_nBoardSize : MAX_LINES, record.m_nHandicap, record.m_Moves};
    }
    CGiboInfo info;
    auto* data = reinterpret_cast<uint8_t*>(text.data()) + 1;
    const int size = static_cast<int>(text.size()) - 1;
    // The cast keeps the comparison signed. An empty file gives size -1, which as an unsigned
    // number would pass for a very large one. The size is tested first, so data[-1] is not read
    // for such a file.
    if (size < static_cast<int>(sizeof info) || !convert_checksum_restore(data, size, data[-1])) {
        throw std::runtime_error(file + " is no game record");
    }
    // Copied rather than read through a pointer, because the data starts one byte into the buffer
    // and need not be aligned for these types.
    std::memcpy(&info, data, sizeof info);
    // The number of moves follows from the length that remains; an incomplete record at the end is
    // dropped by the division.
    RecordedGame game = {info.lines, info.handicap, std::vector<BDTURN>((size - sizeof info) / sizeof(BDTURN))};
    std::memcpy(game.moves.data(), data + sizeof info, game.moves.size() * sizeof(BDTURN));
    // The app's form counts x and y one lower than RecordedGame does. After this step SetRecord
    // can treat both kinds of record alike.
    for (BDTURN& move : game.moves) move.x++, move.y++;
    return game;
}

// Plays the moves instead of setting the stones, because the last move and a ko make a difference.
static void SetRecord(const std::string& file, int moves) {
    const RecordedGame game = ReadRecord(file);
    if (game.lines < 1 || game.lines > MAX_LINES) throw std::runtime_error(file + " has no board");
    zavgo_clear_board(game.lines);
    place_fixed_handicap(game.handicap);
    int number = 0;
    for (const BDTURN& move : game.moves) {
        // With 3 the loop stops before the fourth move, with 0 before the first. The default of -1
        // is never reached, so the whole game is played. After the test, number counts the current
        // move from 1, as the error message needs it.
        if (number++ == moves) break;
        // The macros take the row first, so y comes before x. The pass at 0, 0 becomes -1, -1,
        // which is off the board, and so turns into PASS_MOVE.
        const bool is_move = ON_BOARD2(move.y - 1, move.x - 1);
        const int pos = is_move ? point_at(move.y - 1, move.x - 1) : PASS_MOVE, color = OTHER_COLOR(move.color);
        // OTHER_COLOR above translates the record's colour into the board's. Anything that does
        // not come out as a stone colour is refused before the engine sees it.
        if (!IS_STONE(color) || !is_allowed_move(pos, color)) {
            throw std::runtime_error(file + ": move " + std::to_string(number) + " at " + NameOf(pos) +
                                     " cannot be played");
        }
        zavgo_play_move(pos, color);
    }
}

static void ShowPosition() {
    simple_showboard(stdout);
    std::cout << "\n" << std::flush;
}

// Sorts the words by what they are, not by where they stand: "cut C3 F4 plain" and "cut plain C3
// F4" give the same Question. Points after the third are ignored.
static void Ask(const std::string& line) {
    std::istringstream words(line);
    std::string what, word;
    words >> what;
    // These two are taken out first because their words are graphs, numbers or points on a board
    // of 19 lines, which the sorting below would misread.
    if (what == "eyegraph" || what == "eyeshape") {
        std::cout << line << ": " << (what == "eyegraph" ? ReadEyeGraph(words) : CheckEyeShape(words)) << "\n";
        return;
    }
    Question question;
    while (words >> word) {
        const int pos = string_to_location(board_size, word.c_str());
        if (word == "plain") {
            question.plain = true;
        } else if (pos == NO_MOVE) {
            question.colour = word;
        } else if (question.count < std::ssize(question.points)) {
            question.points[question.count++] = pos;
        }
    }
    // Reports go to the error stream. Flushing first lets the answers given so far appear before
    // them.
    std::cout << std::flush;
    if (PrintReport(what, question.points[0], question.Colour())) return;
    std::cout << line << ": " << AnswerTo(what, question) << "\n";
}

// No search can deal with stones that are captured already.
static void CheckLiberties() {
    for (const int pos : points_on_board) {
        // The exception ends the whole run with code 1, so the questions after such a drawing are
        // not answered.
        if (IS_STONE(board[pos]) && countlib(pos) == 0) throw std::runtime_error(NameOf(pos) + " has no liberty");
    }
}

static void AnswerAll(std::istream& input) {
    std::string drawn, line;
    while (std::getline(input, line)) {
        // A row may hold nothing but these characters. The carriage return lets files with Windows
        // line ends through, and an empty line counts as part of a drawing too.
        if (line.find_first_not_of(".XO \t\r") == std::string::npos) {
            drawn += line;
            continue;
        }
        // The position is set when the first question after the rows arrives, and further
        // questions use the same one. Blank lines alone leave the board as it is, so they may
        // stand between questions.
        if (drawn.find_first_of(".XO") != std::string::npos) {
            SetPosition(drawn);
            CheckLiberties();
            drawn.clear();
            ShowPosition();
        }
        Ask(line);
    }
}

// Returns 2 for an argument it does not know and 1 for any exception, whose message goes to the
// error stream.
int main(int argc, char** argv) try {
    int level = 10, moves = -1;
    std::string file, record;
    for (int i = 1; i < argc; i++) {
        const std::string word = argv[i];
        if (word == "--help") {
            std::cout << kHelp;
            return 0;
        }
        if (word == "--level" && i + 1 < argc) {
            level = std::atoi(argv[++i]);
        } else if (word == "--trace" && i + 1 < argc) {
            verbose = 1;
            // Base 0 lets the bits be written in decimal or, with 0x in front, in hexadecimal.
            debug = static_cast<int>(std::strtol(argv[++i], nullptr, 0));
        } else if (word == "--record" && i + 1 < argc) {
            record = argv[++i];
        } else if (word == "--moves" && i + 1 < argc) {
            moves = std::atoi(argv[++i]);
        } else if (word[0] != '-' && file.empty()) {
            file = word;
        } else {
            std::cerr << "read: I do not know " << word << "\n";
            return 2;
        }
    }
    StartGenerator();
    set_level(level);
    set_depth_values(level, 0);
    // The record's position is on the board before any question is read, so questions can follow
    // at once without a drawing.
    if (!record.empty()) {
        SetRecord(record, moves);
        ShowPosition();
    }
    // A file is read whole before the first question is answered; without one, the questions are
    // taken from standard input line by line.
    std::istringstream questions(file.empty() ? "" : TextOf(file));
    AnswerAll(file.empty() ? std::cin : questions);
    return 0;
} catch (const std::exception& error) {
    std::cerr << "read: " << error.what() << "\n";
    return 1;
}
