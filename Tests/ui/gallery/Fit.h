#pragma once

#include <string>
#include <vector>

class Node;

// What is wrong with the texts below a node, a line each: texts that lie on each other or on a button, or run out of their
// button, their panel or the window. Empty is good.
std::vector<std::string> Misfits(Node* root);
