#pragma once

// All folders of the move generator at once, for tests and tools

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"
