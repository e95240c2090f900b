#pragma once

#include <optional>
#include <set>
#include <unordered_map>
#include <utility>
#include <vector>

#include "Server/DataFolder.h"
#include "State/Records.h"

// Finished games by number, one file each; without a folder the last ones stay in memory. They come and go with the
// next commit, together with the accounts that name them.
class GameStore {
public:
    explicit GameStore(DataFolder& folder);

    uint64_t Add(const GIBOLIST_SET_2& game);
    std::optional<GIBOLIST_SET_2> Load(uint64_t number) const;
    void Remove(uint64_t number);
    void KeepOnly(const std::set<uint64_t>& numbers);

    // A game stands in the lists of both its players. When the last of them forgets it, it is removed.
    void List(uint64_t number);
    void Forget(uint64_t number);
    void Settle(bool stored);  // after a commit: List and Forget since the last one count, or have never been

private:
    DataFolder& m_Folder;
    uint64_t m_Last = 0;
    std::unordered_map<uint64_t, int> m_Listed;   // in how many lists each game stands
    std::vector<std::pair<uint64_t, int>> m_New;  // changes of these numbers since the last commit
};
