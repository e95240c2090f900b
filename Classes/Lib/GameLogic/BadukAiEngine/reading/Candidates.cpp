/*
 * Candidate moves live in three parallel arrays, point, score and reason, which proposal functions
 * fill and order_moves then ranks. Proposals go through add_candidate_move, which merges repeats,
 * so a point stands in the list at most once. order_moves adds a rating, built from the liberties
 * and neighbours of the point, to the score a move was proposed with, and sorts the untried part
 * by falling score. It has to run after the proposals, because a move added later carries only its
 * proposed score.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/MoveScores.h"
#include "BadukAiEngine/reading/Reading.h"

// The list of moves that a node of the tactical search wants to try, and the order in which it tries them

namespace zavgo {

const int killer_score = 50;

// A point already listed gains score and keeps its first reason: proposed with 0 and then with 1,
// it stands at 1. A new point is dropped silently once CANDIDATE_LIST_SIZE moves are listed, while
// repeats still count.
void add_candidate_move(candidate_moves* moves, int point, int score, const char* reason) {
    const int* end = moves->point + moves->listed;
    const int* found = std::find(static_cast<const int*>(moves->point), end, point);
    if (found != end) {
        moves->score[found - moves->point] += score;
    } else if (moves->listed < CANDIDATE_LIST_SIZE) {
        moves->point[moves->listed] = point;
        moves->score[moves->listed] = score;
        moves->reason[moves->listed] = reason;
        moves->listed++;
    }
}

void add_unless_self_atari(candidate_moves* moves, int point, int color, int score, const char* reason) {
    if (!is_self_atari(point, color)) add_candidate_move(moves, point, score, reason);
}

struct Surroundings {
    int edges = 0, same_string = 0, own = 0, opponent = 0, captured = 0, threatened = 0, saved = 0, open = 0;
};

static int rate_defense(int pos, int color, const Surroundings& around) {
    const int libs = approxlib(pos, color, 10, nullptr);
    int score = defend_open_score[around.open];
    if (around.same_string == 0) {
        score += defend_not_adjacent_lib_score[std::min(libs, 4)];
    } else if (libs > 5 || (libs == 4 && stackp > fourlib_depth)) {
        // Liberties beyond five add to the table entry: six give defend_lib_score[5] + 2. Past
        // fourlib_depth, four liberties take the entry for five with nothing added.
        score += defend_lib_score[5] + libs - 4;
    } else {
        score += defend_lib_score[libs];
    }
    if (around.edges == 0 || around.captured > 0) score += defend_not_edge_score;
    score += defend_capture_score[std::min(around.captured, 5)] + (around.captured > 5 ? around.captured : 0);
    // A threat counts only if captures and liberties make at least two together; a stone with one
    // liberty and no capture gets nothing for it.
    if (around.captured + libs >= 2) {
        score += defend_atari_score[std::min(around.threatened, 5)] + (around.threatened > 5 ? around.threatened : 0);
    }
    return score + defend_save_score[std::min(around.saved, 5)];
}

static int rate_attack(int pos, int color, int str, const Surroundings& around) {
    const int own_libs = std::min(approxlib(pos, color, 4, nullptr), 4);
    const bool stays = around.captured + own_libs > 1;
    int score = attack_own_lib_score[own_libs] + attack_open_score[around.open];
    if (own_libs == 0 && around.captured == 1) score += attack_ko_score;
    // The liberties left to the string are rated if the stone can stay. Otherwise they are rated
    // only for a string with at most two liberties, and only if around.own is 0.
    if (around.same_string > 0 && (stays || (countlib(str) <= 2 && around.own == 0))) {
        int string_libs = approxlib(pos, OTHER_COLOR(color), 5, nullptr);
        if (string_libs > 5 || (string_libs == 4 && stackp > fourlib_depth)) string_libs = 5;
        score += attack_string_lib_score[string_libs];
        if (stays && countlib(str) < 3) {
            score += safe_atari_score;
        } else if (string_libs == 1 && around.saved == 0) {
            score += cannot_defend_penalty;
        }
    }
    if (around.edges == 0) score += attack_not_edge_score;
    return score + attack_capture_score[std::min(around.captured, 5)] + attack_save_score[std::min(around.saved, 5)];
}

void order_moves(int str, candidate_moves* moves, int color, int killer) {
    // A lone untried move needs no order, so it is not rated either and keeps its proposed score.
    if (moves->listed - moves->tried < 2) return;
    for (int i = moves->tried; i < moves->listed; i++) {
        const int pos = moves->point[i];
        Surroundings a;
        incremental_order_moves(pos, color, str, &a.edges, &a.same_string, &a.own, &a.opponent, &a.captured,
                                &a.threatened, &a.saved, &a.open);
        // The colour of str decides the view: its own side defends, the other attacks. The rating
        // is added, not set, so ordering the same untried moves again would count it twice.
        moves->score[i] += color == board[str] ? rate_defense(pos, color, a) : rate_attack(pos, color, str, a);
        if (pos == killer) moves->score[i] += killer_score;
    }
    // Moves before tried are left in place, and the three arrays are swapped together so that an
    // index keeps meaning one move.
    for (int i = moves->tried; i < moves->listed - 1; i++) {
        const int best =
            static_cast<int>(std::max_element(moves->score + i, moves->score + moves->listed) - moves->score);
        std::swap(moves->point[i], moves->point[best]);
        std::swap(moves->score[i], moves->score[best]);
        std::swap(moves->reason[i], moves->reason[best]);
    }
}

void break_chain_moves(int str, candidate_moves* moves) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) add_candidate_move(moves, only_liberty(adj[i]), 1, "break_chain");
}

// Gives up a stone in atari if the stone that captures it could be captured in turn.
void set_up_snapback_moves(int str, int lib, candidate_moves* moves) {
    ZAV_ASSERT(countlib(str) == 1, "countlib(str) == 1", str);
    const int color = board[str];
    int next[2];
    // next[0] is the single liberty that a capturing stone at lib would have. approxlib must stay
    // ahead of the tests that read next, because it fills it.
    if (stackp <= backfill_depth && countstones(str) == 1 && approxlib(lib, OTHER_COLOR(color), 2, next) == 1 &&
        (!is_self_atari(next[0], color) || is_ko(next[0], color, nullptr))) {
        add_candidate_move(moves, next[0], 0, "set_up_snapback");
    }
}

}  // namespace zavgo
