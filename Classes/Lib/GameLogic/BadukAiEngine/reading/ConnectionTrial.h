#pragma once

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// What the readings of connections and of break-ins have in common

namespace zavgo {

// Tries the moves of one side until one succeeds. After each, reply() returns what the other side can reach.
struct ConnectionTrial {
    int result = 0, move = NO_MOVE, tried = 0;

    template <class Reply>
    void Run(const int moves[], int count, int color, Reply reply) {
        for (int i = 0; i < count && result != WIN; i++) {
            int conditional;
            if (!komaster_trymove(moves[i], color, "connection", NO_MOVE, &conditional,
                                  stackp <= ko_depth && !result)) {
                continue;
            }
            tried++;
            const int answer = reply();
            popgo();
            const int code = conditional && answer != WIN ? KO_B : WIN - answer;
            if (code <= result) continue;
            result = code;
            move = moves[i];
        }
    }
};

// The code for capturing a string at once or in a ladder; 0 if it has more than two liberties
inline int capture_end(int str, int* move) {
    const int liberties = countlib(str);
    return liberties == 1 ? attack(str, move) : liberties == 2 ? simple_ladder(str, move) : 0;
}

}  // namespace zavgo
