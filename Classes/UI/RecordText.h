#pragma once

#include <string>

#include "GameLogic/GameRecord.h"

// How a saved game ended: "Black won (6.5 pts)", "흑 불계 승"
std::string ResultText(const CGiboInfo& game);
