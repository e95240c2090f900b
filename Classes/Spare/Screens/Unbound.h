#pragma once

#include <optional>

#include "Engine/Node.h"

// Functions of several screens that no button leads to

void menuCloseCallback();           // ends the app at once
void callback_shop(Node* screen);   // says that gold is bought in the lobby only
void RefuseExchange(Node* screen);  // says that coins are bought in the lobby only, on the screens without the server
void callback_chaksutype(Node* screen, int tag);  // switches the stored wish to confirm every stone, and shows its box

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
    kLogIn
};
std::optional<Vec2> Get_Position(Measured, int tag);  // in layout units
int Get_FontSize(Measured, int tag);                  // in the language in use
