#pragma once

#include <cstddef>
#include <cstdint>

#include "GameLogic/FieldText.h"

// Moves and headers of saved games. The number behind a field is its offset.

#pragma pack(push, 1)
// clang-format off

struct BDTURN {                        // one move
    uint8_t color;                     // 0    1 black, 2 white; from the game server 0 black, 1 white
    uint8_t x;                         // 1    from 0; from the game server from 1
    uint8_t y;                         // 2    the same
    uint8_t pad_3;
};
static_assert(sizeof(BDTURN) == 4);

struct CGiboInfo {                     // header of a saved game record (files only, never on the wire)
    int32_t file_index;                // 0
    int32_t save_time[9];              // 4    second, minute, hour, day, month 1..12, full year, weekday, day of year, dst
    uint8_t pad_40[8];
    uint8_t board[441];                // 48   padded grid of the board's own width: 0 empty, 1 black, 2 white, 3 border
    char    black_name[32];            // 489
    char    white_name[32];            // 521
    uint8_t pad_553;
    int16_t black_rank;                // 554
    int16_t white_rank;                // 556
    uint8_t pad_558[2];
    int32_t own_color;                 // 560  1 black, 2 white, 0 a watched game
    int32_t game_kind;                 // 564  GAME_KIND
    int32_t winner;                    // 568  1 black, 2 white, 0 or -1 none
    int32_t end_kind;                  // 572  END_KIND
    int16_t lines;                     // 576
    int16_t handicap;                  // 578
    float   komi;                      // 580  -1: no human opponent
    float   margin;                    // 584  points, never tenths
    int32_t move_count;                // 588
    char    room_text[24];             // 592
    int16_t computer_type;             // 616  of a game against the computer
    int16_t period_seconds;            // 618
    int16_t level;                     // 620  of that computer, SOLO_LEVEL
    int16_t periods;                   // 622
    int32_t main_seconds;              // 624
};
static_assert(sizeof(CGiboInfo) == 628 && offsetof(CGiboInfo, board) == 48 && offsetof(CGiboInfo, move_count) == 588);

// clang-format on
#pragma pack(pop)
