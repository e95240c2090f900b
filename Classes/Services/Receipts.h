#pragma once

#include <string>
#include <vector>

#include "State/Records.h"

// What the store has confirmed and the game server has not credited yet. A receipt lies in a file from the store's
// answer to the server's, so that neither a lost line nor the end of the app loses it; the server credits an order
// once, however often it is reported. Each belongs to the account that bought it. Main thread only.

void KeepReceipt();                           // of the purchase in Purchase()
std::vector<PURCHASE_REPORT> OpenReceipts();  // of the own account, the oldest first
void DropReceipt(const std::string& order_id);
