#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>

#include "State/Records.h"

// Finished games by number, one file each; without a folder the last ones stay in memory.
class GameStore {
public:
    explicit GameStore(std::string folder);  // ends in a slash

    uint64_t Add(const GIBOLIST_SET_2& game);  // 0: it could not be written
    std::optional<GIBOLIST_SET_2> Load(uint64_t number) const;
    void Remove(uint64_t number);
    void KeepOnly(const std::set<uint64_t>& numbers);

private:
    std::string Path(uint64_t number) const;

    std::string m_Folder;
    std::map<uint64_t, GIBOLIST_SET_2> m_Held;
    uint64_t m_Last = 0;
};
