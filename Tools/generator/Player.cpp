/*
 * Turns the text that describes a player into settings, and lets that player choose a move on the
 * generator's global board. Read parses the text; Choose hands over to a random move, a search or
 * genmove. For genmove the player's handicaps and its own cached readings are first put into the
 * generator's globals. Recall must run before genmove and Remember after it, so that the readings
 * end up with the player they belong to.
 */
#include "Player.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <tuple>

#include "TreeSearch.h"
#include "boards/Games.h"

using namespace zavgo;

static const struct {
    const char* name;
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

// m_Memory keeps its vectors in this order, so an index means the same cache in Recall and
// Remember.
static persistent_cache* const kCaches[] = {&reading_cache, &breakin_cache, &owl_cache, &semeai_cache};

// The patterns with this name, or with these letters before their number
static std::vector<pattern*> PatternsNamed(const std::string& name) {
    std::vector<pattern*> found;
    for (const auto& family : kFamilies) {
        for (const pattern_db* db : family.databases) {
            for (pattern* p = db->pattern_table; p->patn; p++) {
                // For a pattern named AB12 the letters are AB: the word AB finds AB12 and AB7
                // alike, the word AB12 does not find AB7.
                const std::string letters(p->pattern_name, std::strcspn(p->pattern_name, "0123456789"));
                if (name == p->pattern_name || name == letters) found.push_back(p);
            }
        }
    }
    return found;
}

// Splits the text at hyphens: 10-shapes-joseki gives level 10, puts pat_db on the missing list and
// turns joseki off. Words are added to the lists without clearing them, so this expects a fresh
// Player.
bool Player::Read(const std::string& text) {
    name = text;
    const size_t end = std::min(text.find('-'), text.size());
    kind = text == "random" ? kRandom : text.starts_with("search") ? kSearch : kGenerator;
    // atoi stops at the first character that is no digit, so the words after a hyphen do not
    // disturb the level. For search200 the six letters are skipped, which leaves 200.
    strength = std::atoi(text.c_str() + (kind == kSearch ? std::strlen("search") : 0));
    if (kind != kGenerator) return kind == kRandom || strength > 0;
    for (size_t from = end; from < text.size();) {
        const size_t to = std::min(text.find('-', from + 1), text.size());
        const std::string word = text.substr(from + 1, to - from - 1);
        const auto* family =
            std::find_if(std::begin(kFamilies), std::end(kFamilies), [&](const auto& f) { return word == f.name; });
        if (family != std::end(kFamilies)) {
            missing.insert(missing.end(), family->databases.begin(), family->databases.end());
        } else if (word == "joseki") {
            joseki = false;
        } else if (const std::vector<pattern*> named = PatternsNamed(word); !named.empty()) {
            missing_patterns.insert(missing_patterns.end(), named.begin(), named.end());
        } else {
            std::fprintf(stderr, "no family and no pattern is called '%s'\n\n", word.c_str());
            return false;
        }
        from = to;
    }
    return std::isdigit(static_cast<unsigned char>(text[0]));
}

static int Never(int, int, int, int) { return 0; }

// Takes databases and single patterns away while a player chooses a move. A single pattern stays in its table, because
// an automaton may refer to it, but its constraint always fails.
class WithoutPatterns {
public:
    explicit WithoutPatterns(const Player& player) {
        // Static because the emptied databases point to it. Its patn is null, which marks the end
        // of a table at once.
        static pattern nothing[1] = {};
        for (pattern_db* db : player.missing) {
            m_Databases.emplace_back(db, *db);
            *db = {-1, 0, nothing, nullptr};
        }
        for (pattern* p : player.missing_patterns) {
            m_Patterns.push_back({p, p->code_flags, p->generated_fn});
            p->code_flags = FN_CONSTRAINT;
            p->generated_fn = Never;
        }
    }
    ~WithoutPatterns() {
        // Backwards, because a database or pattern may be listed twice, as after 10-shapes-shapes.
        // The second copy then holds the emptied state, and the first, with the real contents, has
        // to be written last.
        for (auto kept = m_Databases.rbegin(); kept != m_Databases.rend(); ++kept) *kept->first = kept->second;
        for (auto kept = m_Patterns.rbegin(); kept != m_Patterns.rend(); ++kept) {
            const auto& [p, flags, function] = *kept;
            p->code_flags = flags;
            p->generated_fn = function;
        }
    }

private:
    std::vector<std::pair<pattern_db*, pattern_db>> m_Databases;
    std::vector<std::tuple<pattern*, int, pattern_function>> m_Patterns;
};

void Player::Forget() { m_Memory.clear(); }

// After Forget the vectors are empty, so resize makes one for each cache and used becomes 0: the
// generator starts with nothing read.
void Player::Recall() {
    m_Memory.resize(std::size(kCaches));
    for (size_t i = 0; i < m_Memory.size(); i++) {
        std::ranges::copy(m_Memory[i], kCaches[i]->entries);
        kCaches[i]->used = static_cast<int>(m_Memory[i].size());
    }
    position_number++;  // makes the generator compute anew whatever else it keeps for this position
}

void Player::Remember() {
    // Recall has given m_Memory its size; without it this loop would keep nothing.
    for (size_t i = 0; i < m_Memory.size(); i++) {
        m_Memory[i].assign(kCaches[i]->entries, kCaches[i]->entries + kCaches[i]->used);
    }
}

int Player::Choose(int color) {
    if (kind == kRandom) return RandomMove(color);
    if (kind == kSearch) return SearchGame(color, strength).move;
    // Lives until the return, so the patterns come back however this function is left, even by an
    // exception.
    const WithoutPatterns without(*this);
    // The joseki switch and the level are globals that stay set afterwards, so each generator
    // player sets both before every move.
    josekidb = joseki;
    set_level(strength);
    Recall();
    const int move = genmove(color, nullptr, nullptr, nullptr, nullptr);
    Remember();
    return move;
}
