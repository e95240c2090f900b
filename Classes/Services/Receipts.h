#pragma once

#include <string>
#include <vector>

#include "State/Records.h"

// Purchases that the store has confirmed and the game server has not credited yet. Each receipt stays in a file until
// the server has credited it, so that it survives a lost connection and the end of the app. The server credits an order
// only once, however often it is reported. A receipt belongs to the account that bought it. Main thread only.

void KeepReceipt();                           // of the purchase in Purchase()
std::vector<PURCHASE_REPORT> OpenReceipts();  // of the account that is logged in, the oldest first
void DropReceipt(const std::string& order_id);
