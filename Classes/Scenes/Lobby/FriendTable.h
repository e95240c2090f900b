#pragma once

#include <optional>
#include <vector>

#include "Scenes/Lobby/ListView.h"
#include "State/Records.h"

// The friends, each with a button to play them or to watch their game; or the blocked users.
class CFriendTable : public CListView {
public:
    enum Tag { kPlayButton = 6, kList = 140 };

    void Create(Node* parent, bool blocked);
    void UpdateWindow();  // shows the current lists; keeps the scroll position and the chosen user
    bool blocked() const { return m_bBlocked; }
    std::optional<MYFRIEND_REGIST_INFO> Selected() const;
    void Clear() { m_pList->Select(-1); }

    std::function<void(const MYFRIEND_REGIST_INFO&)> on_challenge, on_watch;

private:
    void Make_Friend(Node* row, const MYFRIEND_REGIST_INFO& user);
    std::vector<MYFRIEND_REGIST_INFO> m_Rows;
    bool m_bBlocked = false;
};
