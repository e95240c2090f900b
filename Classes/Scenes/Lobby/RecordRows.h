#pragma once

#include "GameLogic/GameRecord.h"
#include "UI/NodeFactory.h"

// What a row of the record lists says about its game

void Make_TextInfo_Normal(Node* row, const CGiboInfo& game);  // the user's game: opponent, and how it went
void Make_TextInfo_Friend(Node* row, const CGiboInfo& game);  // anybody's game: both players, and who won
void Make_TextInfo_GoldMember(Node* row, const CGiboInfo& game, int64_t number);  // the user's game, kept by the server
