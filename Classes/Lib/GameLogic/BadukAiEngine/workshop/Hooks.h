#pragma once

#include <cstdarg>
#include <cstdio>

#include "BadukAiEngine/Globals.h"

// All that the other rooms have to do with the workshop. Nothing here changes a move while the settings are the app's.

namespace zavgo {

// --- what they open to it

// board/
void rebuild_strings();
void replay_from_initial_position(int moves);  // the first moves of the record; board_hash is left to the caller
inline unsigned int trymove_counter;           // trial moves that were accepted

struct zg_rand_state {
    unsigned int words[25];
    int index;
};
inline zg_rand_state rand_state;

int vgprintf(FILE* stream, const char* format, va_list arguments);
int zg_vsnprintf(char* buffer, int size, const char* format, va_list arguments);
void draw_letter_coordinates(FILE* stream);
void location_to_buffer(int pos, char* buffer);  // "Pass" or "C3"; room for 5
const char* zg_version();

// reading/
extern persistent_cache connection_cache;
extern persistent_cache* const persistent_caches[5];
void persistent_free(persistent_cache* cache);
void connection_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
int alternate_disconnect_search(int str1, int str2, int* move, bool has_passed);

// analysis/
int movelist_move_known(int move, int max_points, const int points[], const int codes[]);  // its code, or 0
int attack_move_known(int move, int str);
int defense_move_known(int move, int str);
void update_tactical_list(int str, int move, int code, int points[], int codes[]);  // str is an origin
void mark_inessential_stones(int color, signed char safe_stones[]);

// --- what they call in it

// Clocks.cpp
inline int clock_level_offset = 0;         // added to the level
inline int min_level = 0, max_level = 10;  // the sum stays between them
void init_timers();
void clock_push_button(int color);  // after color's move; nothing without time settings
void note_move_time(int move, double seconds);

// PlainConnect.cpp: the readings of alternate_connections 0
int plain_connect_search(int str1, int str2, int* move);
int plain_disconnect(int str1, int str2, int* move);

// Groups.cpp
void reset_surround_data();
void keep_surround_map(int dr, const signed char map[]);  // of the first ten dragons

// Frameworks.cpp: with cosmic_zavgo, frameworks count for more early in a game
inline float cosmic_importance;  // 0 to 1
void blend_influence_parameters();
inline float cosmic_blend(float plain, float cosmic) {
    return cosmic_zavgo ? cosmic * cosmic_importance + plain * (1.0f - cosmic_importance) : plain;
}

// Reports.cpp, Pictures.cpp
void showstats();
void show_labelled_board(int mode);
void print_persistent_cache_entry(const persistent_cache_entry& entry);
// format takes one double; show_stones draws safe stones in place of numbers, show_eps writes "eps" between 0 and 1
void print_numeric_map(const influence_data* q, const float map[], const char* format, int width, int show_stones,
                       int show_eps);

}  // namespace zavgo
