#pragma once

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// What the readings of connections and of break-ins have in common

namespace zavgo {

// Tries moves for one side until one succeeds; the answer of the other side comes from the reply.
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

// Captures a string outright.
inline int capture_end(int str, int* move) {
    const int liberties = countlib(str);
    return liberties == 1 ? attack(str, move) : liberties == 2 ? simple_ladder(str, move) : 0;
}

}  // namespace zavgo
