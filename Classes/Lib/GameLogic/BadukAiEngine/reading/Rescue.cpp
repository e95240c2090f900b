#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Candidate moves around the liberties of a string, and a quick check whether one obvious move saves it

namespace zavgo {

// Whether a string that crawls along the edge would end in the corner: no friendly stone stands on the first two lines
// ahead.
static bool runs_into_corner(int lib, int inward, int along, int color) {
    for (int pos = lib;;) {
        if (board[pos + inward] == color) return false;
        pos += along;
        if (board[pos] == GRAY) return true;
        if (board[pos] == color) return false;
    }
}

static void drop_untried(candidate_moves* moves, int point) {
    for (int i = moves->tried; i < moves->listed; i++) {
        if (moves->point[i] != point) continue;
        const int last = --moves->listed;
        moves->point[i] = moves->point[last];
        moves->score[i] = moves->score[last];
        moves->reason[i] = moves->reason[last];
        return;
    }
}

// Where the opponent stands next to a liberty on the first line, the points above and beside it on the second line are
// often better, and are proposed. The liberty itself is dropped if the string would crawl into a corner under a strong
// wall.
void propose_edge_candidates(int str, const int libs[], int n, candidate_moves* moves, int mover) {
    const int color = board[str], other = OTHER_COLOR(color);
    for (int i = 0; i < n; i++) {
        for (int k = 0; k < 4; k++) {
            const int lib = libs[i], inward = delta[k], second = lib + inward;
            if (board[lib - inward] != GRAY) continue;
            for (int along : {delta[(k + 1) % 4], -delta[(k + 1) % 4]}) {
                if (board[second] == other) {
                    if (mover == color && countlib(second) >= 5 && runs_into_corner(lib, inward, along, color)) {
                        drop_untried(moves, lib);
                    }
                } else if (board[second] == EMPTY && board[second - along] == other && board[lib + along] == EMPTY) {
                    if (countlib(second - along) == 1) {
                        add_candidate_move(moves, second, 10, "propose_edge-A");
                        continue;
                    }
                    add_candidate_move(moves, second, 0, "propose_edge-B");
                    if (board[second + along] == EMPTY && (n != 2 || mover != color)) {
                        add_candidate_move(moves, second + along, 0, "propose_edge-C");
                    }
                }
            }
        }
    }
}

// If the string touches an opponent's stone on the second line, a stone on the far side of that one clamps it against
// the edge.
void edge_clamp_candidates(int str, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    int adj[STRING_LIST_ROOM], libs[3];
    const int count = chainlinks2(str, adj, 3);
    for (int i = 0; i < count; i++) {
        findlib(adj[i], 3, libs);
        const int* edge = std::find_if(libs, libs + 3, is_edge_vertex);
        if (edge == libs + 3) continue;
        for (int k = 0; k < 4; k++) {
            const int inward = delta[k], stone = *edge + inward;
            if (board[*edge - inward] != GRAY || board[stone] != other) continue;
            for (int along : {delta[(k + 1) % 4], -delta[(k + 1) % 4]}) {
                const int clamp = stone + along, above = clamp + inward;
                if (board[stone - along] == color && same_string(stone - along, str) && board[clamp] == EMPTY &&
                    liberty_of_string(clamp, adj[i]) && board[above] == EMPTY && liberty_of_string(above, adj[i]) &&
                    approxlib(clamp, color, 3, nullptr) >= 3 && approxlib(above, other, 4, nullptr) <= 3) {
                    add_candidate_move(moves, clamp, 10, "edge_clamp");
                }
            }
        }
    }
}

// If the opponent could hardly play at a liberty, the point behind it protects that liberty and gains room.
void special_rescue_candidates(int str, int lib, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    const int room = approxlib(lib, other, 3, nullptr);
    if (room > 2) return;
    for (int k = 0; k < 4; k++) {
        const int pos = lib + delta[k];
        if (board[pos] != EMPTY || (room == 2 && is_self_atari(pos, color))) continue;
        if (countlib(str) >= 4) {
            int narrow = 0;
            for (int j = 0; j < 4; j++) {
                const int next = pos + delta[j];
                narrow += board[next] == EMPTY && approxlib(next, other, 3, nullptr) <= 2;
            }
            if (narrow < 2) continue;
        }
        add_candidate_move(moves, pos, 0, "special_rescue");
    }
}

// If two liberties lie side by side and a friendly stone stands behind one of them, a stone behind the other makes a
// bamboo joint.
void bamboo_rescue_candidates(int str, int n, const int libs[], candidate_moves* moves) {
    const int color = board[str];
    for (int i = 0; i < n; i++) {
        for (int j = 0; j < n; j++) {
            const int distance = std::abs(libs[i] - libs[j]);
            if (distance != 1 && distance != 20) continue;
            const int aside = distance == 1 ? 20 : -1;
            for (int step : {aside, -aside}) {
                const int pos = libs[i] + step;
                if (board[pos] == EMPTY && board[libs[j] + step] == color && !is_self_atari(pos, color)) {
                    add_candidate_move(moves, pos, 0, "bamboo_rescue");
                }
            }
        }
    }
}

// Proposes the liberties of strings that are linked to this one.
void superstring_candidates(int str, candidate_moves* moves, int liberty_limit, int attack_flag) {
    const int other = OTHER_COLOR(board[str]);
    int libs[8], count;
    find_superstring_liberties(str, &count, libs, liberty_limit);
    if (count > 5) return;
    for (int i = 0; i < count; i++) {
        if (liberty_of_string(libs[i], str)) continue;
        int next[2];
        const int room = accuratelib(libs[i], other, 2, next);
        if (room >= 2) add_candidate_move(moves, libs[i], 0, "superstring liberty");
        if (!attack_flag) {
            special_rescue_candidates(str, libs[i], moves);
        } else if (room == 1 && board[next[0]] == EMPTY && approxlib(next[0], other, 3, nullptr) >= 3) {
            add_candidate_move(moves, next[0], 0, "superstring backfill");
        }
    }
}

// Follows a passage that begins at a liberty of the string and that the opponent cannot enter. Returns the first point
// where the opponent can, or 0 if the passage branches or leads back.
static int end_of_passage(int str, int lib) {
    const int color = board[str], other = OTHER_COLOR(color), string_libs = countlib(str);
    int libs[4];
    if (!is_suicide(lib, other) || approxlib(lib, color, 4, libs) != string_libs) return NO_MOVE;
    const int* outside = std::find_if(libs, libs + string_libs, [str](int p) { return !liberty_of_string(p, str); });
    if (outside == libs + string_libs) return NO_MOVE;
    int from = lib, pos = *outside;
    while (is_suicide(pos, other)) {
        if (approxlib(pos, color, 3, libs) != 2) return NO_MOVE;
        const int next = libs[0] == from ? libs[1] : libs[0];
        if (liberty_of_string(next, str)) return NO_MOVE;
        from = pos;
        pos = next;
    }
    return pos;
}

// For the attacker: a sacrifice at the end of such a passage. Capturing it leaves the string short of liberties.
void squeeze_candidates(int str, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    int libs[4];
    const int count = findlib(str, 4, libs);
    ZAV_ASSERT(count <= 4, "num_libs <= 4", str);
    for (int i = 0; i < count; i++) {
        const int pos = end_of_passage(str, libs[i]);
        int next;
        if (pos == NO_MOVE || !is_self_atari(pos, other) || approxlib(pos, other, 1, &next) != 1) continue;
        const int libs_beyond = approxlib(next, color, ALL_LIBERTIES, nullptr);
        if (libs_beyond <= 2 && libs_beyond < approxlib(pos, color, ALL_LIBERTIES, nullptr)) {
            add_candidate_move(moves, pos, 0, "squeeze move");
        }
    }
}

// --- the quick check

// How many liberties the strings around a prisoner have together once it has been captured at lib
static int liberties_after_capture(int prisoner, int lib, int touching) {
    bool seen[BOARDSIZE] = {};
    int adj[STRING_LIST_ROOM], libs[ALL_LIBERTIES], liberties = 0;
    const int count = chainlinks(prisoner, adj);
    for (int i = 0; i < count; i++) {
        const int own = findlib(adj[i], ALL_LIBERTIES, libs);
        for (int j = 0; j < own; j++) {
            liberties += !seen[libs[j]];
            seen[libs[j]] = true;
        }
    }
    return liberties + countstones(prisoner) - 2 - (touching == 1) - seen[lib];
}

// Whether a capture at lib that leaves its string two liberties counts as a defence. It does if, for each of the two,
// extending there would be self-atari, or an opponent's stone on the other liberty would have three liberties.
static bool capture_holds(int lib, int color) {
    if (!trymove_core(lib, color, 0)) return true;
    stats.nodes++;
    const int other = OTHER_COLOR(color);
    int libs[2];
    const bool holds = findlib(lib, 2, libs) != 2 ||
                       ((is_self_atari(libs[0], color) || accuratelib(libs[1], other, 3, nullptr) >= 3) &&
                        (is_self_atari(libs[1], color) || accuratelib(libs[0], other, 3, nullptr) >= 3));
    popgo();
    return holds;
}

int find_easy_defense(int str, int n, const int libs[], int* move) {
    ZAV_ASSERT(libs != nullptr, "libs != NULL", str);
    ZAV_ASSERT(move != nullptr, "move != NULL", str);
    const int color = board[str], goal = stackp < fourlib_depth ? 5 : 4;
    for (int i = 0; i < n; i++) {
        if (accuratelib(libs[i], color, goal, nullptr) < goal) continue;
        *move = libs[i];
        return 1;
    }
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) {
        const int lib = only_liberty(adj[i]);
        const bool only_liberty = n == 1 && lib == libs[0];
        if ((only_liberty && countstones(adj[i]) <= 2) || is_ko(lib, color, nullptr)) continue;
        const int touching = count_adjacent_stones(adj[i], str, goal - n);
        const bool enough = touching >= goal - n && !liberty_of_string(lib, str);
        if (!enough) {
            if (liberties_after_capture(adj[i], lib, touching) < goal) continue;
            if (only_liberty && accuratelib(lib, color, 3, nullptr) == 2 && !capture_holds(lib, color)) continue;
        }
        *move = lib;
        return 1;
    }
    return 0;
}

}  // namespace zavgo
