/*
 * Remembers which account each order was credited to, in a map for lookups and in numbered files
 * for the next start. Add writes the current file anew each time, and Settle then confirms the
 * additions or takes them back.
 */
#include "Server/Receipts.h"

#include <sstream>

static constexpr const char *kFolder = "receipts/", *kEnding = ".receipts";

static std::string FileOf(uint64_t number) { return kFolder + std::to_string(number) + kEnding; }

Receipts::Receipts(DataFolder& folder) : m_Folder(folder) {
    for (uint64_t number : folder.Numbers(kFolder, kEnding)) {
        m_Last = {number, 0, folder.Read(FileOf(number))};
        std::istringstream in(m_Last.text);
        std::string order;
        for (uint64_t account = 0; in >> account >> order; ++m_Last.lines) m_Accounts[order] = account;
    }
    m_Stored = m_Last;
}

uint64_t Receipts::AccountOf(const std::string& order) const {
    const auto found = m_Accounts.find(order);
    return found == m_Accounts.end() ? 0 : found->second;
}

void Receipts::Add(const std::string& order, uint64_t account) {
    static constexpr int kLinesMost = 100;
    // The 101st order begins a file with the next number, and full files are not written again.
    if (m_Last.lines == kLinesMost) m_Last = {m_Last.number + 1, 0, {}};
    m_Last.text += std::to_string(account) + ' ' + order + '\n';
    ++m_Last.lines;
    m_Folder.Put(FileOf(m_Last.number), m_Last.text);
    m_Accounts[order] = account;
    m_New.push_back(order);
}

void Receipts::Settle(bool stored) {
    if (m_New.empty()) return;
    if (stored) {
        m_Stored = m_Last;
    } else {
        // Going back to the stored text keeps undone orders out of the next Put.
        m_Last = m_Stored;
        for (const std::string& order : m_New) m_Accounts.erase(order);
    }
    m_New.clear();
}
