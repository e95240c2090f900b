#pragma once

#include <string>
#include <vector>

class Node;

// What is wrong with the texts below a node, a line each: texts that lie on each other or on a button, or run out of
// their button, their panel or the window. Empty is good.
std::vector<std::string> Misfits(Node* root);

// Texts whose colour is too close to what is drawn behind them: less than 4.5 to 1. What a disabled button says doesn't
// count.
std::vector<std::string> Faint(Node* root);
