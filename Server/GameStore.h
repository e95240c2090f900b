#pragma once

#include <optional>
#include <set>
#include <unordered_map>
#include <utility>
#include <vector>

#include "Server/DataFolder.h"
#include "State/Records.h"

// Finished games by number, one file each. Without a folder, the latest stay in memory. Games are added and removed
// with the next commit, together with the accounts that list them.
class GameStore {
public:
    explicit GameStore(DataFolder& folder);

    uint64_t Add(const GIBOLIST_SET_2& game);
    std::optional<GIBOLIST_SET_2> Load(uint64_t number) const;
    void Remove(uint64_t number);
    void KeepOnly(const std::set<uint64_t>& numbers);

    // A game is in the lists of both players. It is removed once neither lists it any more.
    void List(uint64_t number);
    void Forget(uint64_t number);
    void Settle(bool stored);  // after a commit: confirms or undoes each List and Forget since the last one

private:
    DataFolder& m_Folder;
    uint64_t m_Last = 0;
    std::unordered_map<uint64_t, int> m_Listed;   // how many lists each game is in
    std::vector<std::pair<uint64_t, int>> m_New;  // changes of these counts since the last commit
};
