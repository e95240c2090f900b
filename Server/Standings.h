#pragma once

#include <cstdint>
#include <ext/pb_ds/assoc_container.hpp>
#include <functional>
#include <unordered_map>
#include <utility>
#include <vector>

#include "Server/Account.h"

double WinRate(const Account& account);  // in percent; 0 after few games, or when the player has stayed away for long

// All accounts in the order of one value, the highest first, and among equals the oldest account first. An account
// whose value is 0 has no place. No function here goes through all accounts.
class Standings {
public:
    explicit Standings(double (*value)(const Account&)) : m_Value(value) {}

    bool Update(const Account& account);  // false if the account has no place
    void Remove(uint64_t key);

    int PlaceOf(uint64_t key) const;  // from 1, 0: none
    std::vector<uint64_t> First(size_t most) const;

private:
    using Entry = std::pair<double, uint64_t>;  // the value with its sign turned, so that the highest comes first
    double (*m_Value)(const Account&);
    std::unordered_map<uint64_t, double> m_Values;
    __gnu_pbds::tree<Entry, __gnu_pbds::null_type, std::less<>, __gnu_pbds::rb_tree_tag,
                     __gnu_pbds::tree_order_statistics_node_update>
        m_Order;
};
