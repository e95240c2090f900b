#pragma once

#include "GameLogic/GameRecord.h"
#include "UI/NodeFactory.h"

// What a row of the record lists says about its game

void Make_TextInfo_Normal(Node* row, const CGiboInfo& game);  // an own game: opponent, and how it went for the user
void Make_TextInfo_Friend(Node* row, const CGiboInfo& game);  // anybody's game: both players, and who won
void Make_TextInfo_GoldMember(Node* row, const CGiboInfo& game, int64_t number);  // an own game that the server keeps
