#pragma once

#include <cstdint>

#include "UI/NodeFactory.h"

// The final position of a record, drawn into a row of a list. `colors` is the padded grid of the board's own width:
// 1 black, 2 white.
Node* Make_SmallBoard(Node* row, const uint8_t* colors, int lines);
