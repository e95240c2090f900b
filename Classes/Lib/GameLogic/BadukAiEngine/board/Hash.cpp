/*
 * Produces the engine's pseudo-random numbers and draws from them the keys with which positions
 * are hashed. A position's hash is the XOR of the keys of its stones and ko point, so applying a
 * key a second time removes it. hash_init does not seed the generator: its keys depend on the
 * state it finds and on the order of its tables.
 */
#include <iterator>

#include "BadukAiEngine/board/Board.h"

namespace zavgo {

// The generator TT800 of Matsumoto and Kurita
const int STATE_WORDS = std::size(rand_state.words);
const int MIDDLE_DISTANCE = 7;
const unsigned int TWIST = 0x8ebfd028;

static bool rand_seeded;

void zg_srand(unsigned int seed) {
    for (unsigned int& word : rand_state.words) {
        word = seed;
        seed = seed * 1313 + 88897;
    }
    rand_state.index = STATE_WORDS - 1;  // the next call makes new words first
    rand_seeded = true;
}

unsigned int zg_urand() {
    if (!rand_seeded) zg_srand(1);
    if (++rand_state.index == STATE_WORDS) {
        for (int k = 0; k < STATE_WORDS; k++) {
            const unsigned int word = rand_state.words[k];
            // The words are renewed in place, so from k = 18 on the partner is a word already
            // renewed in this round (18 + 7 wraps to 0). The loop must run upwards to keep the
            // sequence.
            rand_state.words[k] =
                rand_state.words[(k + MIDDLE_DISTANCE) % STATE_WORDS] ^ (word >> 1) ^ (word & 1 ? TWIST : 0);
        }
        rand_state.index = 0;
    }
    unsigned int y = rand_state.words[rand_state.index];
    y ^= (y << 7) & 0x2b5b2500;
    y ^= (y << 15) & 0xdb8b0000;
    return y;
}

int zg_rand() { return static_cast<int>(zg_urand() & 0x7fffffff); }
double zg_drand() { return zg_urand() / 4294967296.0; }
void reuse_random_seed() { zg_srand(random_seed); }

void hash_init_zobrist_array(Hash_data* keys, int count) {
    for (int i = 0; i < count; i++) {
        // A statement of its own fixes that the high half is drawn first; within one expression
        // the order of the two calls would be unspecified.
        const Hash_data high = zg_urand();
        keys[i] = high << 32 | zg_urand();
    }
}

void hash_init() {
    static bool drawn = false;
    if (drawn) return;
    drawn = true;
    hash_init_zobrist_array(black_stone_keys, POINT_LIMIT);
    hash_init_zobrist_array(white_stone_keys, POINT_LIMIT);
    hash_init_zobrist_array(ko_keys, POINT_LIMIT);
    hash_init_zobrist_array(komaster_keys, NUM_KOMASTER_STATES);
    hash_init_zobrist_array(kom_pos_keys, POINT_LIMIT);
    hash_init_zobrist_array(goal_keys, POINT_LIMIT);
}

// Leaves out the ko-master keys, which set_komaster mixes into board_hash while reading.
void hashdata_recalc(Hash_data* h, const signed char cells[], int ko_pos) {
    *h = ko_pos != NO_MOVE ? ko_keys[ko_pos] : 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (cells[pos] == BLACK) *h ^= black_stone_keys[pos];
        if (cells[pos] == WHITE) *h ^= white_stone_keys[pos];
    }
}

}  // namespace zavgo
