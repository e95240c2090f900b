#pragma once

#include <optional>

#include "Engine/Node.h"
#include "State/Records.h"

// Functions of several screens and popups that no button leads to

void menuCloseCallback();           // ends the app at once
void callback_shop(Node* screen);   // says that gold is bought in the lobby only
void RefuseExchange(Node* screen);  // says that coins are bought in the lobby only, on the screens without the server
void callback_chaksutype(Node* screen, int tag);  // switches the stored wish to confirm every stone, and shows its box

void Popup_WorkingMsg(Node* layer);                   // for a button whose function is not offered yet
int MannerInfo(const S_RES_USER_DETAILINFO& player);  // 0: no fault, otherwise the first of three
int GetRotateValue(int current, int target);          // how far a wheel of 16 slots turns to the target: 35 or more

// What an answer of CAIManager::GetNextMove means: 0 a move, 1 a pass, 2 that there is none
int ComputerMoveProcess(int answer, int x, int y);

// Writes whose territory each point of a 9-line board seemed to be at the last generated move: in tenths, below 0 for
// Black. `negative` and `positive` count these points. Points of living stones are left out. Points that belonged to
// nobody are written only with `fill`: they go to the side that has most of their neighbours.
inline constexpr int kSmallBoard = 9;
using TerritoryMap = signed char[kSmallBoard][kSmallBoard];  // [y][x]
void GetTerritory(TerritoryMap& map, int& negative, int& positive, bool fill);
int GetTerritorySub(const TerritoryMap& map, int x, int y);

// The measures of the screens and popups by tag, for adding parts that match them
enum class Measured {
    kTitle,
    kLobby,
    kComputer,
    kTogether,
    kJoseki,  // screens
    kTogetherSetup,
    kGameRequest,
    kDisconnect,
    kGreeting,
    kPlayerDetails,
    kProfile,
    kGoldShop,
    kItem,
    kLogIn,
    kRecordRow
};
std::optional<Vec2> Get_Position(Measured, int tag);  // in layout units
int Get_FontSize(Measured, int tag);                  // in the language in use
