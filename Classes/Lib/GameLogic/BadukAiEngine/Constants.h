#pragma once

#include "MyZavGoEngine.h"

// Names for the numbers of the move generator.

namespace zavgo {

// clang-format off
// points and colours
const int PASS_MOVE = 0;
const int NO_MOVE = 0;
const int BOARDSIZE = 421;  // cells of board[]: 21 rows of 20, and one more
const int POINT_LIMIT = 400;  // on-board points lie in 21..399
const int MAX_LINES = 19;
const int BOARD_POINTS = 361;  // 19 x 19
enum { EMPTY = 0, WHITE = 1, BLACK = 2, GRAY = 3,  // GRAY: off the board
    GRAY_WHITE = 4, GRAY_BLACK = 5, WEAK_KO = 6,  // ko-master states beside EMPTY, WHITE, BLACK
    NUM_KOMASTER_STATES = 7 };
// colour argument of matchpat_goal_anchor: both colours, anchored on their own stones
const int MATCH_OWN_ANCHORS = 6;
const int MATCH_OTHER_ANCHORS = 7;  // both colours, anchored on the other colour's stones

// Results of readings. What is c for one side is WIN - c for the other.
enum { KO_B = 1, LOSS = 2, GAIN = 3, KO_A = 4, WIN = 5 };  // 0 is failure

// what ko_rule and suicide_rule may say
enum { SIMPLE_KO = 0, NO_KO_RULE = 1, POSITIONAL_SUPERKO = 2, SITUATIONAL_SUPERKO = 3 };
enum { SUICIDE_FORBIDDEN = 0, GROUP_SUICIDE_ALLOWED = 1, SUICIDE_ALLOWED = 2 };

// sizes of buffers and tables
const int ALL_LIBERTIES = 241;  // size of a buffer for all liberties of a string, and the limit to pass with it
const int STRING_LIST_ROOM = 400;  // size of every list of string origins (chainlinks and the like)
const int STRING_RECORD_LIMIT = 290;  // a position has at most 288 strings, and a move may add one
const int STRING_LIBERTY_SLOTS = 8;
const int STRING_NEIGHBOR_SLOTS = 160;
const int HISTORY_LIMIT = 500;  // recorded moves
const int READING_LEVELS = 361;  // size of the reading stack; a push is refused from stackp 359 on
const int UNDO_LIMIT = 36100;  // entries of each undo stack
const int CANDIDATE_LIST_SIZE = 50;
const int CONNECTION_MOVE_ROOM = 364;  // size of a list of moves for a connection or a break-in
const int BREAK_IN_LIMIT = 50;
const int DFA_MAX_MATCHED = 200;
const int TACTICAL_LIST_LENGTH = 10;
const int INTRUSION_LIMIT = 722;
const int DRAGON_NEIGHBOR_ROOM = 40;  // at most 39 are used
const int CUT_LIMIT = 1083;
const int OWL_MOVES = 3;  // length of the owl searches' move lists
const int OWL_LUNCHES = 20;
const int OWL_STACK_ROOM = 722;
const int GOAL_WORMS = 15;  // as a worm index it means none
const int SEMEAI_WORMS = 20;
const int REASONS_PER_POINT = 120;
const int REASON_LIMIT = 1000;
const int CONNECTION_PAIRS = 2888;
const int REASON_PAIRS = 100;  // entries of either_data and of all_data
const int SEMEAI_PAIRS = 50;
const int LUNCH_PAIRS = 20;  // entries in use; the table has room for 722
const int GOOD_THREATS = 6;
const int BEST_MOVES = 10;
const int MC_CLASSES = 1108;  // rows of a Monte Carlo table, 256 columns each

// marker values
const int UNREACHED_DISTANCE = 1000000;
const float DELTA_TERRITORY_EMPTY = -725.0f;  // empty entry of the delta-territory cache

enum dragon_status {  // texts by status_to_string
    DEAD = 0, ALIVE = 1, CRITICAL = 2, UNKNOWN = 3, UNCHECKED = 4,
    CAN_THREATEN_ATTACK = 5, CAN_THREATEN_DEFENSE = 6, INESSENTIAL = 7,
    TACTICALLY_DEAD = 8, ALIVE_IN_SEKI = 9, STRONGLY_ALIVE = 10, INVINCIBLE = 11,
    INSUBSTANTIAL = 12, WHITE_TERRITORY = 13, BLACK_TERRITORY = 14, DAME = 15 };

enum { NOT_SURROUNDED = 0, SURROUNDED = 1, WEAKLY_SURROUNDED = 2 };  // dragon_data2::surround_status

// Argument of examine_position: the last stage of the analysis that is needed. The stages before it run as well.
enum examination {
    STAGE_WORMS = 1, STAGE_WORM_INFLUENCE = 2,
    STAGE_GROUPS_UNREAD = 3,  // dragons without life and death
    STAGE_GROUPS = 4, STAGE_INFLUENCE = 6, STAGE_WEAKNESS = 7,
    ALL_STAGES = 99 };

enum routine_id {
    ROUTINE_OWL_ATTACK = 0, ROUTINE_OWL_DEFEND = 1, ROUTINE_SEMEAI = 2,
    ROUTINE_FIND_DEFENSE = 3, ROUTINE_ATTACK = 4, ROUTINE_CONNECT = 5, ROUTINE_DISCONNECT = 6,
    ROUTINE_BREAK_IN = 7, ROUTINE_BLOCK_OFF = 8, ROUTINE_OWL_THREATEN_ATTACK = 9,
    ROUTINE_OWL_THREATEN_DEFENSE = 10,
    ROUTINE_OWL_DOES_DEFEND = 11, ROUTINE_OWL_DOES_ATTACK = 12, ROUTINE_OWL_CONNECTION_DEFENDS = 13,
    ROUTINE_OWL_SUBSTANTIAL = 14, ROUTINE_OWL_CONFIRM_SAFETY = 15,
    ROUTINE_ANALYZE_SEMEAI = 16,
    NUM_ROUTINES = 17 };
const int routine_cost[NUM_ROUTINES] = {3,3,4,0,0,1,1,2,2,3,3,3,3,3,3,3,3};

enum move_reason_kind {  // the numbers are fixed, odd kinds are threats
    ATTACK_MOVE = 2, ATTACK_THREAT_MOVE = 3, ATTACK_MOVE_GOOD_KO = 4, ATTACK_MOVE_BAD_KO = 6,
    DEFENSE_MOVE = 8, DEFENSE_THREAT_MOVE = 9, DEFENSE_MOVE_GOOD_KO = 10, DEFENSE_MOVE_BAD_KO = 12,
    CONNECTION_MOVE = 14, CUT_MOVE = 16, SEMEAI_MOVE = 18, SEMEAI_THREAT = 19,
    EXPAND_TERRITORY_MOVE = 20, EXPAND_MOYO_MOVE = 22, INVASION_MOVE = 24,
    OWL_ATTACK_MOVE = 26, OWL_ATTACK_THREAT_MOVE = 27, OWL_ATTACK_MOVE_GOOD_KO = 28, OWL_ATTACK_MOVE_BAD_KO = 30,
    OWL_DEFENSE_MOVE = 32, OWL_DEFENSE_THREAT_MOVE = 33, OWL_DEFENSE_MOVE_GOOD_KO = 34, OWL_DEFENSE_MOVE_BAD_KO = 36,
    OWL_PREVENT_THREAT_MOVE = 38, OWL_UNCERTAIN_ATTACK_MOVE = 40, OWL_UNCERTAIN_DEFENSE_MOVE = 42,
    STRATEGICAL_ATTACK_MOVE = 44, STRATEGICAL_DEFENSE_MOVE = 46, MY_ATARI_ATARI_MOVE = 50, YOUR_ATARI_ATARI_MOVE = 52,
    EYE_VITAL_POINT_MOVE = 54,  // an argument of try_owl_upgrade only, never stored
    OWL_ATTACK_MOVE_GAIN = 60, OWL_DEFENSE_MOVE_LOSS = 62, POTENTIAL_SEMEAI_ATTACK = 64, POTENTIAL_SEMEAI_DEFENSE = 66,
    ANTISUJI_MOVE = 70, EITHER_MOVE = 100, ALL_MOVE = 102 };
enum { TERRITORY_REDUNDANT = 1, STRATEGICALLY_REDUNDANT = 2 };  // bits of move_reason::status
enum { REASON_ATTACK = 1, REASON_DEFEND = 2 };  // reason codes of reason_pair

enum { FALSE_EYE = 1, HALF_EYE = 2 };  // half_eye_data::type, 0 ordinary

// How many lines a pattern may reach from its anchor. Its points are numbered on a grid around the anchor.
const int PATTERN_REACH = 18;
const int GRID_LINES = 2 * PATTERN_REACH + 1;
const int GRID_POINTS = GRID_LINES * GRID_LINES;
constexpr int grid_at(int row, int column) { return GRID_LINES * (column + PATTERN_REACH) + row + PATTERN_REACH; }

// pattern records
enum { PT_EMPTY = 0, PT_OPPONENT = 1, PT_OWN = 2, PT_OPPONENT_OR_EMPTY = 3, PT_OWN_OR_EMPTY = 4,
    PT_BLOCK_MARK = 5, PT_SPARE_MARK = 6, PT_MARK = 7 };
enum { ANCHOR_OWN = 0, ANCHOR_OPPONENT = 3 };
enum { EDGE_TOP = 1, EDGE_BOTTOM = 2, EDGE_RIGHT = 4, EDGE_LEFT = 8 };
enum { FN_CONSTRAINT = 1, FN_ACTION = 2 };  // what a generated function holds
enum { PA_MIN_MOVE_VALUE = 0, PA_MAX_MOVE_VALUE = 1, PA_MIN_TERRITORIAL_VALUE = 2, PA_MAX_TERRITORIAL_VALUE = 3,
    PA_SHAPE_VALUE = 4, PA_FOLLOWUP_VALUE = 5, PA_REVERSE_FOLLOWUP_VALUE = 6,
    PA_TARGET_STRING = 7, PA_TARGET_EYE = 8, PA_TARGET_EMPTY = 9, PA_LIST_END = 10 };
enum { PATTERN_CONSTRAINT = 0, PATTERN_ACTION = 1, PATTERN_FOLLOWUP = 2 };  // action argument of a generated function

// Classes of a pattern. The first four compare the status of the stones in the pattern. The others have the meaning
// given here in the databases of shapes, openings, endgame and joseki. The databases of connections, influence, life
// and death, and combinations use 0x100 to 0x80000 in ways of their own.
enum : unsigned {
    PC_OWN_NOT_DEAD = 0x1,
    PC_OWN_NOT_ALIVE = 0x2,
    PC_OPP_NOT_DEAD = 0x4,
    PC_OPP_NOT_ALIVE = 0x8,
    PC_NO_SAFETY_CHECK = 0x10,      // a sacrifice is welcome
    PC_SAFE_FOR_OPPONENT = 0x20,    // the opponent must be able to play there
    PC_BLOCK_OWN = 0x40,            // influence: barrier against the other colour
    PC_CONNECT = 0x80,              // connects own strings
    PC_WEAK_CONNECT = 0x100,
    PC_CUT = 0x200,                 // cuts the opponent's strings
    PC_BLOCK_OPPONENT = 0x400,      // influence: barrier against the matched colour
    PC_OWL_SPECIAL = 0x800,         // life and death only
    PC_TERRITORY = 0x1000,
    PC_MOYO = 0x2000,
    PC_STRATEGIC_ATTACK = 0x4000,
    PC_STRATEGIC_DEFENSE = 0x8000,
    PC_INVASION = 0x10000,
    PC_JOSEKI_STANDARD = 0x20000,
    PC_JOSEKI_LESS_URGENT = 0x40000,
    PC_JOSEKI_MINOR = 0x80000,
    PC_JOSEKI_URGENT = 0x100000,
    PC_JOSEKI_TRICK = 0x200000,
    PC_THREAT = 0x400000,           // a worthwhile threat
    PC_FUSEKI = 0x800000,           // skipped while scoring
    PC_ANTISUJI = 0x1000000,        // never to be played
};

enum { TRACE_INFLUENCE = 0x1, TRACE_EYES = 0x2, TRACE_OWL = 0x4, TRACE_ESCAPE = 0x8, TRACE_MATCHER = 0x10,
    TRACE_DRAGONS = 0x20, TRACE_SEMEAI = 0x40, TRACE_HELPERS = 0x100, TRACE_WORMS = 0x400, TRACE_REASONS = 0x800,
    TRACE_OWL_COST = 0x1000, TRACE_BREAK_IN = 0x2000, TRACE_FILL_LIBERTY = 0x4000, TRACE_READING_COST = 0x8000,
    TRACE_AFTERMATH = 0x20000, TRACE_COMBINATION = 0x40000, TRACE_TERRITORY = 0x100000, TRACE_CACHES = 0x200000,
    TRACE_EYE_DRAGONS = 0x800000, TRACE_LARGE_SCALE = 0x1000000, TRACE_CUT_LISTS = 0x2000000, TRACE_CLOCK = 0x4000000 };
enum { PRINT_INITIAL_INFLUENCE = 0x8, PRINT_REGIONS = 0x10, PRINT_INFLUENCE = 0x20, PRINT_PERMEABILITY = 0x40,
    PRINT_STRENGTH = 0x80, PRINT_ATTENUATION = 0x100, PRINT_TERRITORY = 0x200 };  // bits of printmoyo
// clang-format on

}  // namespace zavgo
