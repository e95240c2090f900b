#pragma once

#include <cstdint>
#include <string>
#include <unordered_map>
#include <vector>

#include "Server/DataFolder.h"

// Purchases that were credited, and to which account. Each is credited only once, even if that account has been
// deleted. They are kept in short files, so that adding one costs the same however many there are.
class Receipts {
public:
    explicit Receipts(DataFolder& folder);

    uint64_t AccountOf(const std::string& order) const;  // 0: it has not been credited
    const std::unordered_map<std::string, uint64_t>& All() const { return m_Accounts; }

    void Add(const std::string& order, uint64_t account);
    void Settle(bool stored);  // after a commit: confirms or undoes what was added since the last one

private:
    struct File {
        uint64_t number = 1;
        int lines = 0;
        std::string text;
    };

    DataFolder& m_Folder;
    std::unordered_map<std::string, uint64_t> m_Accounts;
    File m_Last, m_Stored;  // the file that is being filled, as it is and as it was at the last commit
    std::vector<std::string> m_New;
};
