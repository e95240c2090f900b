#pragma once

#include <functional>
#include <string>

#include "State/Records.h"
#include "UI/NodeFactory.h"

// Shows a player's record beside their panel, for three seconds or until a touch on it: the last results, with the
// rank, or from move 10 on with the number of games and the win rate. Each side has its own card; a second call while
// it is open does nothing.
class CRecordCard {
public:
    void Create(Node* screen) { m_pScreen = screen; }
    void Show(const USER_RECORD&, bool right, int moves, bool with_details);
    void Close(bool right);
    std::function<void(bool right)> on_details;

private:
    Node* m_pScreen = nullptr;  // holds this object
    Keep<Node> m_pCard[2];
};

// The opponent's manners, shown for two seconds when a game starts
void Show_Manner(Node* screen, int manner, int join_days);

// The line above the board: rules, handicap, main time. Spectators of a ROOM_SET_APART see no rules.
std::string RoomLine(const MATCH_INFO&, const GAME_START_INFO&, bool watching = false);
