/*
 * Unpacks the generator's compressed tables and starts it with them. start_zavgo fills a static
 * StartTables through the host's reader, resets the global settings, and hands init_zavgo pointers
 * into the unpacked vectors. Those pointers stay valid because the vectors are not touched again
 * once an unpacking has succeeded.
 */
#include "MyZavGoTables.h"

#include <zlib.h>

#include "BadukAiEngine/Types.h"

namespace zavgo {

static std::vector<unsigned int> unpacked(const std::vector<unsigned char>& packed) {
    std::vector<unsigned int> table(500000);
    uLongf size = table.size() * sizeof(table[0]);
    if (uncompress(reinterpret_cast<Bytef*>(table.data()), &size, packed.data(), packed.size()) != Z_OK) return {};
    // uncompress has set size to the real byte count, which is rounded up to whole ints: 30 bytes
    // become 33 / 4 = 8 ints, so the tail isn't cut off.
    return {table.begin(), table.begin() + (size + sizeof(table[0]) - 1) / sizeof(table[0])};
}

bool StartTables::Unpack(const Reader& read) {
    const char* const WEIGHTS[] = {"ai_01.dat", "ai_02.dat", "ai_03.dat"};
    const char* const AUTOMATA[] = {"ai_04.dat", "ai_05.dat", "ai_06.dat", "ai_07.dat"};
    for (size_t i = 0; i < m_weights.size(); i++) {
        m_weights[i] = unpacked(read(WEIGHTS[i]));
        // A table of the wrong size is emptied, so Pointers passes null for it and start-up goes
        // on.
        if (m_weights[i].size() != MC_CLASSES * 256) m_weights[i].clear();
    }
    for (size_t i = 0; i < m_automata.size(); i++) {
        m_automata[i] = unpacked(read(AUTOMATA[i]));
        if (m_automata[i].empty()) return false;
    }
    return true;
}

ZAVGO_INIT_POINTER StartTables::Pointers() const {
    const auto weights = [&](int i) { return m_weights[i].empty() ? nullptr : m_weights[i].data(); };
    const auto states = [&](int i) { return reinterpret_cast<const dfa_state*>(m_automata[i].data()); };
    const auto links = [&](int i) { return reinterpret_cast<const dfa_match_link*>(m_automata[i].data()); };
    // The files alternate states and links, but the struct takes both state tables first, hence 0,
    // 2, 1, 3.
    return {weights(0), weights(1), weights(2), states(0), states(2), links(1), links(3)};
}

static void set_options() {
    mandated_depth = mandated_backfill_depth = mandated_backfill2_depth = mandated_break_chain_depth = -1;
    mandated_superstring_depth = mandated_fourlib_depth = mandated_ko_depth = mandated_branch_depth = -1;
    mandated_owl_distrust_depth = mandated_owl_branch_depth = mandated_owl_reading_depth = -1;
    mandated_owl_node_limit = mandated_aa_depth = -1;
    fusekidb = josekidb = experimental_connections = 1;
    debug = disable_fuseki = chinese_rules = owl_threats = resign_allowed = capture_all_dead = play_out_aftermath = 0;
    komi = 0;
}

bool start_zavgo(const StartTables::Reader& read, float memory, unsigned seed) {
    static StartTables tables;
    static bool complete = false;
    // After a failure complete stays false, so the next call reads all the files again.
    if (!complete) complete = tables.Unpack(read);
    if (!complete) return false;
    set_options();
    ZAVGO_INIT_POINTER pointers = tables.Pointers();
    init_zavgo(memory, seed, &pointers);
    return true;
}

}  // namespace zavgo
