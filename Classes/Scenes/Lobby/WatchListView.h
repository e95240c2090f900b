#pragma once

#include <vector>

#include "Scenes/Lobby/ListView.h"
#include "State/Records.h"

// The running games that a player may want to watch. The list shows the rooms as they were when it was made or updated.
class CWatchListView : public CListView {
public:
    enum Kind { kNineDan, kPopular, kMatchRooms };
    enum Tag { kList = 28 };

    void Create(Node* parent, int kind);  // replaces the previous list
    void UpdateWindow();                  // shows the current rooms; keeps the scroll position and the chosen room
    int SelectedRoom() const;             // -1: none

private:
    std::vector<ROOM_MOD_INFO> m_Rooms;
    int m_nKind = kNineDan;
};
