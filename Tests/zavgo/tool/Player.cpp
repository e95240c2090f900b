/*
 * Turns a written description of a player into settings and chooses moves by them. Read fills the
 * fields that Choose acts on, so it has to return true first. Random and search players have
 * routines of their own; the generator is steered through global state: its pattern databases,
 * `josekidb` and its level. A scoped object swaps reduced databases in around `genmove`.
 */
#include "Player.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>

#include "TreeSearch.h"
#include "zavgo/Games.h"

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

// `10-life-joseki` means strength 10 without the three life databases and without joseki. When
// this returns false the fields may be half filled, and the lists are only added to, so read each
// text into a fresh Player.
bool Player::Read(const std::string& text) {
    name = text;
    const size_t end = std::min(text.find('-'), text.size());
    kind = text == "random" ? kRandom : text.starts_with("search") ? kSearch : kGenerator;
    strength = std::atoi(text.c_str() + (kind == kSearch ? std::strlen("search") : 0));
    if (kind != kGenerator) return kind == kRandom || strength > 0;
    // `from` stands on a hyphen, `to` on the next one or at the end. In `5-shapes` they are 1 and
    // 8, so six letters are taken from index 2. A trailing hyphen gives an empty word, which is
    // refused.
    for (size_t from = end; from < text.size();) {
        const size_t to = std::min(text.find('-', from + 1), text.size());
        const std::string word = text.substr(from + 1, to - from - 1);
        const auto* family =
            std::find_if(std::begin(kFamilies), std::end(kFamilies), [&](const auto& f) { return word == f.name; });
        if (family != std::end(kFamilies)) {
            missing.insert(missing.end(), family->databases.begin(), family->databases.end());
        } else if (word == "joseki") {
            joseki = false;
        } else if (!word.empty() && std::isupper(static_cast<unsigned char>(word[0]))) {
            missing_patterns.push_back(word);
        } else {
            return false;
        }
        from = to;
    }
    return std::isdigit(static_cast<unsigned char>(text[0]));
}

// A name without digits takes a whole series: `EB` matches `EB7` and `EB12`, while `EB1` does not
// match `EB12`.
static bool IsNamed(const char* pattern, const std::vector<std::string>& names) {
    const size_t letters = std::strcspn(pattern, "0123456789");
    return std::any_of(names.begin(), names.end(), [&](const std::string& name) {
        return name == pattern || name == std::string(pattern, letters);
    });
}

// Takes databases and single patterns away for the time of a move. Automata need their whole tables.
class WithoutPatterns {
public:
    explicit WithoutPatterns(const Player& player) : m_Databases(player.missing) {
        if (!player.missing_patterns.empty()) {
            for (pattern_db* db : {&pat_db, &fusekipat_db, &endpat_db, &barrierspat_db, &influencepat_db, &conn_db}) {
                if (std::count(m_Databases.begin(), m_Databases.end(), db) == 0) m_Databases.push_back(db);
            }
        }
        m_Tables.resize(m_Databases.size());
        for (size_t i = 0; i < m_Databases.size(); i++) {
            m_Saved.push_back(*m_Databases[i]);
            // Databases from `missing` come first and stay empty; those added after them lose only
            // the named patterns.
            if (i >= player.missing.size()) {
                for (const pattern* p = m_Databases[i]->pattern_table; p->patn; p++) {
                    if (!IsNamed(p->pattern_name, player.missing_patterns)) m_Tables[i].push_back(*p);
                }
            }
            // A null `patn` ends a table, as the loop above expects. It goes in before `data()` is
            // taken, because growing may move the buffer.
            m_Tables[i].push_back({});
            *m_Databases[i] = {-1, 0, m_Tables[i].data(), nullptr};
        }
    }
    ~WithoutPatterns() {
        for (size_t i = 0; i < m_Saved.size(); i++) *m_Databases[i] = m_Saved[i];
    }

private:
    std::vector<pattern_db*> m_Databases;
    std::vector<pattern_db> m_Saved;
    std::vector<std::vector<pattern>> m_Tables;
};

int Player::Choose(int color) const {
    if (kind == kRandom) return RandomMove(color);
    if (kind == kSearch) return SearchGame(color, strength).move;
    // This needs a name: a temporary would be gone before `genmove` runs.
    const WithoutPatterns without(*this);
    josekidb = joseki;
    set_level(strength);
    return genmove(color, nullptr, nullptr, nullptr, nullptr);
}
