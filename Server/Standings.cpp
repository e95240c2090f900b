/*
 * Keeps the ranking in two containers that must agree: a map from account to value, and a sorted
 * tree that can count. Update and Remove change both, and PlaceOf takes the value from the map to
 * find the entry in the tree.
 */
#include "Server/Standings.h"

#include "Server/World.h"

// Accounts that stay away lose their place: otherwise ten lucky games would keep one for ever.
double WinRate(const Account& account) {
    static constexpr int kFewestGames = 10, kDaysAway = 30;
    const USER_RECORD& record = account.record;
    // This can change merely because days pass, so a stored rate stays as it was until Update is
    // called again.
    const bool comes = account.is_computer || Today() - account.last_day <= kDaysAway;
    return comes && record.games >= kFewestGames ? 100.0 * record.wins / record.games : 0;
}

bool Standings::Update(const Account& account) {
    const uint64_t key = account.Key();
    const double value = m_Value(account);
    // An unchanged value leaves the tree alone. A changed one must be removed first, while the map
    // still holds the old value that the tree's entry is found by.
    if (const auto found = m_Values.find(key); found != m_Values.end() && found->second == value) return true;
    Remove(key);
    if (value <= 0) return false;
    m_Values[key] = value;
    m_Order.insert({-value, key});
    return true;
}

void Standings::Remove(uint64_t key) {
    const auto found = m_Values.find(key);
    if (found == m_Values.end()) return;
    m_Order.erase({-found->second, key});
    m_Values.erase(found);
}

int Standings::PlaceOf(uint64_t key) const {
    const auto found = m_Values.find(key);
    // The tree counts the entries in front. With values 80, 60 and 60, the smaller key of the
    // equal pair has one before it and gets place 2.
    return found == m_Values.end() ? 0 : static_cast<int>(m_Order.order_of_key({-found->second, key})) + 1;
}

std::vector<uint64_t> Standings::First(size_t most) const {
    std::vector<uint64_t> keys;
    for (auto next = m_Order.begin(); next != m_Order.end() && keys.size() < most; ++next) keys.push_back(next->second);
    return keys;
}
