#pragma once

#include <vector>

#include "State/Records.h"
#include "UI/ScrollList.h"

// The running games that a player may want to watch. The list shows the rooms as they are when it is made.
class CWatchListView {
public:
    enum Kind { kNineDan, kPopular, kMatchRooms };

    void Create(Node* parent, int kind);  // again: replaces it
    int SelectedRoom() const;             // -1: none
    float scroll() const { return m_pList ? m_pList->scroll() : 0; }
    void SetOffset(float scroll);

private:
    Keep<CScrollList> m_pList;
    std::vector<ROOM_MOD_INFO> m_Rooms;
};
