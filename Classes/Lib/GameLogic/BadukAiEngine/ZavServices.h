#pragma once

// Every function that one file of the move generator offers to another, grouped by the file that holds it

#include "ZavAnalysisServices.h"
#include "ZavChoiceServices.h"
#include "ZavEffort.h"
#include "ZavReadingServices.h"
