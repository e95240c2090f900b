#pragma once

#include <string_view>

#include "GameLogic/RecodeManager.h"
#include "Net/MsgReader.h"
#include "State/Records.h"

// Games as the server sends them, in the form of the records that the app keeps and replays

CKestruneOneRecodeData ProRecord(const GIBOLIST_SET_2& game);  // with its final board

// Keeps what friends have sent, and asks again: only then the server forgets it. False: not all could be kept.
bool TakeReceivedRecords(MsgReader& body);

void TakeGoldPage(MsgReader& body);  // one page of the own games that the server keeps, added to those before

CGiboInfo GoldHeader(const S_USERGIBO_INFO& entry);  // as its row shows it
CKestruneOneRecodeData GoldRecord(const S_USERGIBO_INFO& entry, std::string_view sgf);
