#pragma once

#include <cstdint>
#include <string>
#include <unordered_map>
#include <vector>

#include "Server/DataFolder.h"

// The purchases that have been credited, and to which account. Each counts once, also when that account has ended.
// They stand in short files, so that one more costs the same however many there are.
class Receipts {
public:
    explicit Receipts(DataFolder& folder);

    uint64_t AccountOf(const std::string& order) const;  // 0: it has not been credited
    const std::unordered_map<std::string, uint64_t>& All() const { return m_Accounts; }

    void Add(const std::string& order, uint64_t account);
    void Settle(bool stored);  // after a commit: what was added since the last one stays, or has never been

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
