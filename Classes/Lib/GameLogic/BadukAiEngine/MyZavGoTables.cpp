#include "MyZavGoTables.h"

#include <zlib.h>

#include "BadukAiEngine/Types.h"

namespace zavgo {

bool StartTables::Unpack(const Reader& read) {
    const char* const NAMES[] = {"ai_01.dat", "ai_02.dat", "ai_03.dat", "ai_04.dat",
                                 "ai_05.dat", "ai_06.dat", "ai_07.dat"};
    std::vector<unsigned int> room(500000);
    for (size_t i = 0; i < m_tables.size(); i++) {
        const std::vector<unsigned char> packed = read(NAMES[i]);
        uLongf size = room.size() * sizeof(room[0]);
        const int result = uncompress(reinterpret_cast<Bytef*>(room.data()), &size, packed.data(), packed.size());
        if (result != Z_OK || size == 0) return false;
        m_tables[i].assign(room.begin(), room.begin() + (size + sizeof(room[0]) - 1) / sizeof(room[0]));
    }
    // the generator reads a whole table of weights whenever it starts
    const auto is_whole = [](const std::vector<unsigned int>& weights) { return weights.size() == MC_CLASSES * 256; };
    return is_whole(m_tables[0]) && is_whole(m_tables[1]) && is_whole(m_tables[2]);
}

ZAVGO_INIT_POINTER StartTables::Pointers() const {
    const auto states = [&](int i) { return reinterpret_cast<const dfa_state*>(m_tables[i].data()); };
    const auto links = [&](int i) { return reinterpret_cast<const dfa_match_link*>(m_tables[i].data()); };
    return {m_tables[0].data(), m_tables[1].data(), m_tables[2].data(), states(3), states(5), links(4), links(6)};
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
    if (!complete) complete = tables.Unpack(read);
    if (!complete) return false;
    set_options();
    ZAVGO_INIT_POINTER pointers = tables.Pointers();
    init_zavgo(memory, seed, &pointers);
    return true;
}

}  // namespace zavgo
