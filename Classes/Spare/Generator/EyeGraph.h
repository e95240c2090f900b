#pragma once

#include <vector>

#include "BadukAiEngine/Types.h"

// An eye space of White's that is read out on the board itself, for work on the eye values

namespace zavgo {

enum eyegraph_kind { SHAPE_VERTEX, OUTER_LIBERTY, SPARE_VERTEX, KO_THREAT_VERTEX };

struct eyegraph_vertex {
    int pos;
    eyegraph_kind kind;
};

struct eyegraph {
    std::vector<eyegraph_vertex> vertices;  // the only points that are played
    int spare;                              // White's eye elsewhere
    int reference;                          // a stone of the surrounding group
    int ko_master;                          // who has the ko threats, or EMPTY
};

struct eyegraph_result {
    eyevalue value;
    std::vector<int> attack_points, defense_points;
};

eyegraph_result evaluate_eyespace(const eyegraph& graph);

}  // namespace zavgo
