#pragma once

#include <string_view>

#include "GameLogic/RecodeManager.h"
#include "Net/MsgReader.h"
#include "State/Records.h"

// Games as the server sends them, in the form of the records that the app keeps and replays

CKestruneOneRecodeData ProRecord(const GIBOLIST_SET_2& game);  // with its final board

// Saves the games that friends have sent, and asks again, so that the server deletes them. False: not all were saved.
bool TakeReceivedRecords(MsgReader& body);

void TakeGoldPage(MsgReader& body);  // adds one page of the user's games that the server keeps

CGiboInfo GoldHeader(const S_USERGIBO_INFO& entry);  // a game's header, from its entry in the server's list
CKestruneOneRecodeData GoldRecord(const S_USERGIBO_INFO& entry, std::string_view sgf);
