#include <sys/mman.h>

#include <algorithm>
#include <cstdlib>
#include <utility>
#include <vector>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Results of readings for positions that are met again while one move is chosen: a table of pairs of entries, the more
// valuable of a pair first

namespace zavgo {

const int DEFAULT_BUCKETS = 350000;
const int DEEPEST_ENTRY = 31;

// The table is far too large for the processor's cache, so this small one is asked first. It has one byte of each key
// that a bucket holds, 0 for a bucket not written since the table was cleared. Most questions are about new positions,
// and end here.
struct bucket_marks {
    unsigned char slot[2];
};
static std::vector<bucket_marks> marks;

static unsigned char mark_of(Hash_data key) { return static_cast<unsigned char>(key >> 57 | 0x80); }

static unsigned int remaining_depth(unsigned int data) { return data & 0x1f; }
static unsigned int worth(unsigned int data) { return data & 0x1ff; }

// Uses large pages where the system has them, because the buckets are visited at random. A bucket is emptied when it is
// first used.
static tt_bucket* allocate_buckets(size_t count) {
    const size_t PAGE = 2 << 20, bytes = (count * sizeof(tt_bucket) + PAGE - 1) / PAGE * PAGE;
    void* memory = std::aligned_alloc(PAGE, bytes);
#ifdef MADV_HUGEPAGE
    if (memory) madvise(memory, bytes, MADV_HUGEPAGE);
#endif
    return static_cast<tt_bucket*>(memory);
}

void reading_cache_init(int bytes) {
    hash_init();
    static bool drawn = false;
    if (!drawn) {
        drawn = true;
        hash_init_zobrist_array(target1_keys, POINT_LIMIT);
        hash_init_zobrist_array(target2_keys, POINT_LIMIT);
        hash_init_zobrist_array(routine_keys, NUM_ROUTINES);
    }
    const int buckets = bytes > 0 ? bytes / static_cast<int>(sizeof(tt_bucket)) : DEFAULT_BUCKETS;
    if (buckets == 0) return;
    reading_cache_delete();
    ttable.bucket_array = allocate_buckets(buckets);
    ttable.bucket_count = ttable.bucket_array ? buckets : 0;
    marks.assign(ttable.bucket_count, {});
    ttable.clean = 1;
}

void reading_cache_clear() {
    if (ttable.clean) return;
    marks.assign(ttable.bucket_count, {});
    ttable.clean = 1;
}

void reading_cache_delete() {
    std::free(ttable.bucket_array);
    ttable = {};
}

static Hash_data entry_key(int routine, int target1, int target2, const Hash_data* area_hash) {
    Hash_data key = board_hash ^ routine_keys[routine] ^ target1_keys[target1];
    if (target2 != NO_MOVE) key ^= target2_keys[target2];
    if (area_hash) key ^= *area_hash;
    return key;
}

int tt_get(Transposition_table* table, int routine, int target1, int target2, int remaining, const Hash_data* area_hash,
           int* value1, int* value2, int* move) {
    if (remaining < 0 || remaining > DEEPEST_ENTRY || table->bucket_count == 0) return 0;
    const Hash_data key = entry_key(routine, target1, target2, area_hash);
    const size_t bucket = key % table->bucket_count;
    if (marks[bucket].slot[0] != mark_of(key) && marks[bucket].slot[1] != mark_of(key)) {
        __builtin_prefetch(&table->bucket_array[bucket], 1);  // the result will be entered soon
        return 0;
    }
    for (const tt_slot& slot : table->bucket_array[bucket].slot) {
        if (slot.key != key) continue;
        stats.result_hits++;
        *move = slot.data >> 9 & 0x3ff;
        if (remaining_depth(slot.data) < static_cast<unsigned int>(remaining)) return 1;
        *value1 = slot.data >> 23 & 0xf;
        *value2 = slot.data >> 19 & 0xf;
        stats.trusted_hits++;
        return 2;
    }
    return 0;
}

void tt_update(Transposition_table* table, int routine, int target1, int target2, int remaining,
               const Hash_data* area_hash, int value1, int value2, int move) {
    if (remaining < 0 || remaining > DEEPEST_ENTRY || table->bucket_count == 0) return;
    const Hash_data key = entry_key(routine, target1, target2, area_hash);
    const tt_slot entry = {key, static_cast<unsigned int>(remaining | routine_cost[routine] << 5 | move << 9 |
                                                          value2 << 19 | value1 << 23)};
    const size_t bucket = key % table->bucket_count;
    if (!marks[bucket].slot[0]) table->bucket_array[bucket] = {};
    tt_slot(&slot)[2] = table->bucket_array[bucket].slot;
    auto replaces = [&](const tt_slot& old) {
        return old.key == key && remaining_depth(old.data) <= remaining_depth(entry.data);
    };
    if (replaces(slot[0])) {
        slot[0] = entry;
    } else if (replaces(slot[1])) {
        slot[1] = entry;
        if (remaining_depth(slot[0].data) < remaining_depth(entry.data)) std::swap(slot[0], slot[1]);
    } else if (worth(entry.data) > worth(slot[0].data)) {
        if (worth(slot[1].data) < worth(slot[0].data)) slot[1] = slot[0];
        slot[0] = entry;
    } else {
        slot[1] = entry;
    }
    marks[bucket] = {mark_of(slot[0].key), mark_of(slot[1].key)};
    stats.results_entered++;
    table->clean = 0;
}

}  // namespace zavgo
