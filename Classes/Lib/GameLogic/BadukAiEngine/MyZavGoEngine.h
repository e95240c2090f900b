#pragma once

// The interface of Kestrune's move generator, a computer player for boards of 1 to 19 lines
//
// A point is an int, 21 + 20 x row + column; 0 is a pass. Colours are 1 for white and 2 for black. All state is global:
// a process has one generator, and only one thread may use it. For every move, the host calls zavgo_clear_board,
// place_fixed_handicap, set_level, zavgo_play_move for each move of the game, and then genmove.

namespace zavgo {

struct dfa_state;
struct dfa_match_link;

// Tables that the host has loaded. They are used in place and must live until uninit_zavgo. If a pointer is null, the
// generator does without what that table is for.
struct ZAVGO_INIT_POINTER {
    const unsigned int* montezav_classic_table;  // [1108][256]
    const unsigned int* second_classic_table;
    const unsigned int* uniform_table;
    const dfa_state* owl_defendpat_states;
    const dfa_state* owl_attackpat_states;
    const dfa_match_link* owl_defendpat_links;
    const dfa_match_link* owl_attackpat_links;
};

struct intrusion_record {
    int anchor_point, intrusion_point;
    float strength, attenuation;
};

// Influence of both colours over the board, in tables by point. The app copies all of it, so keep the order and the
// types of the fields.
struct influence_data {
    signed char safe[400];  // nonzero: the stone counts as alive; 2: it is the stone of the move, or saved by it
    float white_influence[400];
    float black_influence[400];
    float white_strength[400];  // source strength, 0 for none
    float black_strength[400];
    float white_attenuation[400];
    float black_attenuation[400];
    float white_permeability[400];
    float black_permeability[400];
    int is_territorial_influence;
    float territory_value[400];  // positive for White
    int non_territory[400];      // colour bits
    int captured;                // black_captured - white_captured
    int color_to_move;
    int queue[361];
    int intrusion_counter;
    intrusion_record intrusions[722];
    int id;
};
static_assert(sizeof(influence_data) == 29416);

// Starts the generator. memory is for reading results, in megabytes, -1 for the usual size. The seed decides between
// equal moves.
void init_zavgo(float memory, unsigned int seed, ZAVGO_INIT_POINTER* tables);
void uninit_zavgo();

void zavgo_clear_board(int size);
int place_fixed_handicap(int desired_handicap);  // on the empty board; returns how many stones it has placed
void set_level(int new_level);                   // 0 to 10
void zavgo_play_move(int pos, int color);        // the point must be empty

// Returns the move, 0 for a pass. Each pointer may be null, but count needs best, which receives ten moves, the best
// first.
int genmove(int color, float* value, int* resign, int* count, int best[]);

// Left by genmove: the influence it looked at last, and two estimates of the score, positive when White leads
inline influence_data move_influence;
inline float white_score, black_score;

// Settings that the host may change between moves. A depth of -1 leaves the choice to the level.
inline int resign_allowed = 1;
inline int capture_all_dead = 0;
inline int play_out_aftermath = 0;
inline int chinese_rules = 0;
inline int owl_threats = 0;
inline int josekidb = 1, fusekidb = 1;
inline int disable_fuseki = 0;
inline int experimental_connections = 1;  // nothing reads it
inline float komi = 0.0f;
inline int debug = 0;  // trace bits
inline int mandated_depth = -1, mandated_backfill_depth = -1, mandated_backfill2_depth = -1,
           mandated_break_chain_depth = -1, mandated_superstring_depth = -1, mandated_fourlib_depth = -1,
           mandated_ko_depth = -1, mandated_branch_depth = -1, mandated_aa_depth = -1, mandated_owl_distrust_depth = -1,
           mandated_owl_branch_depth = -1, mandated_owl_reading_depth = -1, mandated_owl_node_limit = -1;

}  // namespace zavgo
