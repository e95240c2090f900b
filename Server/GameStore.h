#pragma once

#include <map>
#include <optional>
#include <set>
#include <span>
#include <string>
#include <vector>

#include "State/Records.h"

// Finished games by number, one file each; without a folder the last ones stay in memory.
class GameStore {
public:
    explicit GameStore(std::string folder);  // ends in a slash

    uint64_t Add(const GIBOLIST_SET_2& game);  // 0: it could not be written
    std::optional<GIBOLIST_SET_2> Load(uint64_t number) const;
    void Remove(uint64_t number);  // at the next Commit
    void KeepOnly(const std::set<uint64_t>& numbers);

    // Games come and go with the accounts that name them.
    bool HasFailed() const { return m_Failed; }  // since the last of these two
    void Commit();
    void RollBack();

private:
    void Erase(std::span<const uint64_t> numbers);
    std::string Path(uint64_t number) const;

    std::string m_Folder;
    std::map<uint64_t, GIBOLIST_SET_2> m_Held;
    uint64_t m_Last = 0;
    std::vector<uint64_t> m_Added, m_Removed;
    bool m_Failed = false;
};
