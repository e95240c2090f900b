#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/reading/StringSearch.h"

// Can the opponent, moving first, capture a string? Strings of five liberties are safe; for fewer, candidate moves are
// played one by one and the defence is asked for its answer. attack_search and defense_search call each other.

namespace zavgo {

const int LADDER_DEPTH = 10;     // levels beyond the depth limit after which only ladders are read
const int KO_LADDER_DEPTH = 20;  // and after which not even those are read in which the attacker is ko master

// --- one liberty

// Capturing a single stone may start a ko, and the capturing stones may be captured in turn.
static int capture(int str, int lib, int* move) {
    const int color = board[str], other = OTHER_COLOR(color);
    int result = 0;
    if (countstones(str) > 1) {
        result = WIN;
    } else if (!trymove(lib, other, "attack1-A", str)) {
        result = komaster == color ? 0 : KO_B;
    } else {
        if (countlib(lib) > 1) {
            result = WIN;
        } else if (countstones(lib) == 1) {
            result = komaster == other ? WIN : KO_A;
        } else if (trymove(str, color, "attack1-B", str)) {
            result = countlib(str) <= 1 ? WIN : 0;
            popgo();
        }
        popgo();
    }
    if (result) *move = lib;
    return result;
}

// What the trial move on the board is worth: WIN - d, where d is what the defence reaches, or 0 if the string cannot be
// attacked after it
static int value_of_attack(int str) {
    const int defense = defense_search(str, nullptr);
    return defense != WIN && attack_search(str, nullptr) ? WIN - defense : 0;
}

static int attack_one_liberty(int str, int* move) {
    reading_node_counter++;
    const int color = board[str], other = OTHER_COLOR(color);
    const int lib = only_liberty(str);
    int best_move = NO_MOVE, best = capture(str, lib, &best_move);
    auto keep_better = [&](int code, int pos) {
        if (code <= best) return;
        best = code;
        best_move = pos;
    };

    int libs[6];
    const int room = best == WIN ? 0 : approxlib(lib, color, 6, libs);
    for (int i = 0; i < room && room <= 5 && best != WIN; i++) {
        if (is_self_atari(libs[i], other) || !trymove(libs[i], other, "attack1-C", str)) continue;
        keep_better(value_of_attack(str), libs[i]);
        popgo();
    }

    // The defender may live by capturing a neighbour in atari. To prevent it, the attacker captures stones beside that
    // neighbour that are in atari themselves.
    int adj[STRING_LIST_ROOM], friends[STRING_LIST_ROOM];
    const int count = best == WIN ? 0 : chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) {
        if (!liberty_of_string(lib, adj[i])) continue;
        const int friend_count = chainlinks2(adj[i], friends, 1);
        for (int j = 0; j < friend_count && best != WIN; j++) {
            const int pos = only_liberty(friends[j]);
            int conditional;
            if (pos == lib ||
                !komaster_trymove(pos, other, "attack1-D", str, &conditional, stackp <= ko_depth && !best)) {
                continue;
            }
            const int code = value_of_attack(str);
            keep_better(conditional && code ? KO_B : code, pos);
            popgo();
        }
    }
    if (best) *move = best_move;
    return best;
}

// --- ladders

// The defender's best result for a string in atari, by nothing but extending it or capturing a neighbour
static int escape_from_ladder(int str) {
    const int color = board[str];
    candidate_moves moves;
    int best = 0;
    add_candidate_move(&moves, only_liberty(str), 0, "liberty");
    break_chain_moves(str, &moves);
    order_moves(str, &moves, color, NO_MOVE);
    for (int i = 0; i < moves.listed && best != WIN; i++) {
        int conditional;
        if (!komaster_trymove(moves.point[i], color, moves.reason[i], str, &conditional, best == 0)) continue;
        const int libs = countlib(str), code = libs == 1 ? WIN : libs == 2 ? simple_ladder(str, nullptr) : 0;
        popgo();
        best = conditional && code != WIN ? KO_B : std::max(best, WIN - code);
    }
    return best;
}

int simple_ladder(int str, int* move) {
    reading_node_counter++;
    str = find_origin(str);
    ZAV_ASSERT(countlib(str) == 2, "countlib(str) == 2", str);
    const int color = board[str], other = OTHER_COLOR(color);
    if (stackp > depth + KO_LADDER_DEPTH && komaster == other) {
        if (move) *move = NO_MOVE;
        return 0;
    }
    candidate_moves moves;
    int libs[2];
    findlib(str, 2, libs);
    for (int i = 0; i < 2; i++) {
        if (approxlib(libs[i], color, 4, nullptr) <= 3) add_candidate_move(&moves, libs[1 - i], 0, "simple_ladder");
    }
    order_moves(str, &moves, other, NO_MOVE);
    int best = 0, best_move = NO_MOVE;
    for (int i = 0; i < moves.listed && best != WIN; i++) {
        int conditional;
        if (!komaster_trymove(moves.point[i], other, moves.reason[i], str, &conditional, best == 0)) continue;
        reading_node_counter++;
        int code = WIN - escape_from_ladder(str);
        popgo();
        if (conditional && code) code = KO_B;
        if (code <= best) continue;
        best = code;
        best_move = moves.point[i];
    }
    if (best && move) *move = best_move;
    return best;
}

// --- two to four liberties

class Attack : public StringSearch {
public:
    Attack(int str, int* move) : StringSearch(str, OTHER_COLOR(board[str]), move) {}

private:
    void TryMove(int pos) override {
        int conditional;
        if ((board_ko_pos == NO_MOVE && send_two_return_one(pos, m_mover)) ||
            !komaster_trymove(pos, m_mover, moves.reason[moves.tried], m_str, &conditional,
                              stackp <= ko_depth && Result() == 0)) {
            return;
        }
        const int code = WIN - defense_search(m_str, nullptr);
        if (code > Result() && attack_search(m_str, nullptr)) Keep(conditional ? KO_B : code, pos);
        popgo();
    }
};

// Saves the attacker's strings in atari around the string, by extending them or by capturing what threatens them.
static void save_boundary(int str, candidate_moves* moves) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) {
        if (stackp <= depth) break_chain_moves(adj[i], moves);
        add_candidate_move(moves, only_liberty(adj[i]), 0, "save_boundary");
    }
}

static bool crowded_self_atari(int lib, int other) { return has_neighbor(lib, other) && is_self_atari(lib, other); }

// Whether the attacker has a neighbouring string in atari that is too large to give up, and that the attack does not
// save because it shares no liberty with the attacked string
static bool loses_distant_stones(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) {
        if (countstones(adj[i]) > 1 && !have_common_lib(str, adj[i], nullptr)) return true;
    }
    return false;
}

// If an attacker's stone on the liberty would have a single liberty, the attacker plays there first, or captures a
// string in atari beside the stones next to it.
static void backfill_two_liberties(int str, int lib, candidate_moves* moves) {
    const int other = OTHER_COLOR(board[str]);
    int libs[2], in_atari[STRING_LIST_ROOM];
    if (approxlib(lib, other, 2, libs) != 1) return;
    add_candidate_move(moves, libs[0], 0, "backfill");
    for (int k = 0; k < 4; k++) {
        const int next = libs[0] + delta[k];
        if (board[next] == other && chainlinks2(next, in_atari, 1) > 0) {
            add_candidate_move(moves, only_liberty(in_atari[0]), 0, "back-capture");
        }
    }
}

static void fill_two_liberties(int str, const int libs[2], bool adjacent, candidate_moves* moves) {
    const int other = OTHER_COLOR(board[str]);
    for (int i = 0; i < 2; i++) {
        const bool too_deep = stackp > backfill_depth && is_self_atari(libs[i], other) &&
                              (adjacent || stackp <= depth ? has_neighbor(libs[i], other) != 0 : true);
        if (!too_deep) add_candidate_move(moves, libs[i], 0, "liberty");
        if (stackp <= backfill_depth) backfill_two_liberties(str, libs[i], moves);
    }
}

// If an attacker's string at lib has only two liberties, proposes moves against other strings of the defender beside
// it.
static void special_attack4(int str, int lib, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    int adj[STRING_LIST_ROOM], behind[STRING_LIST_ROOM], libs[3];
    const int count = chainlinks2(str, adj, 2);
    const int* boundary = std::find_if(adj, adj + count, [lib](int s) { return liberty_of_string(lib, s); });
    if (boundary == adj + count) return;
    const int behind_count = chainlinks3(*boundary, behind, 3);
    for (int i = 0; i < behind_count; i++) {
        const int lib_count = countlib(behind[i]);
        if (lib_count < 2 || same_string(behind[i], str)) continue;
        const bool joined = have_common_lib(behind[i], *boundary, nullptr);
        if (lib_count == 3 && !joined) continue;
        findlib(behind[i], 3, libs);
        for (int x = 0; x < lib_count; x++) {
            if (is_self_atari(libs[x], other)) continue;
            bool holds = true;
            for (int y = 0; y < lib_count && holds; y++) {
                if (y == x) continue;
                const int room = approxlib(libs[y], color, 4, nullptr);
                holds = room <= 3 && (joined || room <= approxlib(libs[x], other, 3, nullptr));
            }
            if (holds) add_candidate_move(moves, libs[x], 0, "special_attack4");
        }
    }
}

// Proposes the point behind a liberty that the attacker cannot enter, or a point beside two adjacent liberties. If both
// liberties are self-atari, special_attack4 proposes more.
static void special_attacks(int str, const int libs[2], bool adjacent, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    int next[3];
    for (int i = 0; i < 2; i++) {
        if (!is_suicide(libs[i], other) || approxlib(libs[i], color, 3, next) != 2) continue;
        const int pos = next[0] == libs[1 - i] ? next[1] : next[0];
        if (!is_self_atari(pos, other)) add_candidate_move(moves, pos, 0, "special_attack2");
    }
    const int aside = std::abs(libs[0] - libs[1]) == 20 ? -1 : 20;
    for (int i = 0; i < 2 && adjacent; i++) {
        const int pos = board[libs[i] + aside] == EMPTY ? libs[i] + aside : libs[i] - aside;
        if (board[pos] == EMPTY && !is_self_atari(pos, other)) add_candidate_move(moves, pos, 0, "special_attack3");
    }
    if (is_self_atari(libs[0], other) && is_self_atari(libs[1], other)) {
        special_attack4(str, libs[0], moves);
        special_attack4(str, libs[1], moves);
    }
}

static int attack_two_liberties(int str, int* move) {
    str = find_origin(str);
    ZAV_ASSERT(countlib(str) == 2, "countlib(str) == 2", str);
    Attack search(str, move);
    candidate_moves* moves = &search.moves;
    const int other = OTHER_COLOR(board[str]);
    if (stackp > depth && loses_distant_stones(str)) return 0;

    int libs[2], adj[STRING_LIST_ROOM];
    findlib(str, 2, libs);
    const bool adjacent = std::abs(libs[0] - libs[1]) == 1 || std::abs(libs[0] - libs[1]) == 20;
    const bool playable = !is_self_atari(libs[0], other) || !is_self_atari(libs[1], other);
    save_boundary(str, moves);
    fill_two_liberties(str, libs, adjacent, moves);
    if (!playable) {
        edge_block_candidates(str, libs[0], moves);
        edge_block_candidates(str, libs[1], moves);
    }
    const int count = chainlinks2(str, adj, 2);
    for (int i = 0; i < count; i++) {
        if (liberty_of_string(libs[0], adj[i]) && liberty_of_string(libs[1], adj[i])) break_chain_moves(adj[i], moves);
    }
    propose_edge_candidates(str, libs, 2, moves, other);
    if (search.Try(false)) return search.Result();

    if (stackp <= backfill_depth) {
        special_attacks(str, libs, adjacent, moves);
        if (search.Try(false)) return search.Result();
    }
    find_cap_candidates(str, moves);
    if (search.Try(false)) return search.Result();

    if (get_level() >= 8 && stackp <= backfill_depth && (!playable || stackp <= superstring_depth)) {
        superstring_candidates(str, moves, stackp <= backfill2_depth ? 3 : 2, 1);
        squeeze_candidates(str, moves);
        search.Try(false);
    }
    return search.Result();
}

// The first moves of the attacks on three and on four liberties
static void fill_liberties(int str, const int libs[], int n, candidate_moves* moves) {
    const int other = OTHER_COLOR(board[str]);
    for (int i = 0; i < n; i++) {
        if (stackp <= backfill_depth || !crowded_self_atari(libs[i], other)) {
            add_candidate_move(moves, libs[i], 0, "liberty");
        }
        edge_closing_backfill_candidates(str, libs[i], moves);
        edge_block_candidates(str, libs[i], moves);
    }
    propose_edge_candidates(str, libs, n, moves, other);
}

// Extends the attacker's strings with two liberties, at points one step away from the liberties of the attacked string.
static void draw_back(int str, candidate_moves* moves) {
    int adj[STRING_LIST_ROOM], libs[2];
    const int count = chainlinks2(str, adj, 2);
    for (int i = 0; i < count; i++) {
        findlib(adj[i], 2, libs);
        for (int lib : libs) {
            if (!liberty_of_string(lib, str) && second_order_liberty_of_string(lib, str)) {
                add_candidate_move(moves, lib, 0, "draw_back");
            }
        }
    }
}

// Strengthens the attacker's strings around that have two liberties and little room to extend.
static void strengthen_boundary(int str, candidate_moves* moves) {
    const int other = OTHER_COLOR(board[str]);
    int adj[STRING_LIST_ROOM], libs[2];
    const int count = chainlinks2(str, adj, 2);
    for (int i = 0; i < count; i++) {
        findlib(adj[i], 2, libs);
        if (approxlib(libs[0], other, 4, nullptr) >= 4 && approxlib(libs[1], other, 4, nullptr) >= 4) continue;
        break_chain_moves(adj[i], moves);
        break_chain2_candidates(adj[i], moves, 1, 0);
        for (int lib : libs) add_candidate_move(moves, lib, 0, "save_boundary-2");
    }
}

static int attack_three_liberties(int str, int* move) {
    ZAV_ASSERT(stackp <= depth, "stackp <= depth", str);
    Attack search(str, move);
    candidate_moves* moves = &search.moves;
    int libs[3];
    const int liberties = findlib(str, 3, libs);
    ZAV_ASSERT(liberties == 3, "liberties == 3", str);
    save_boundary(str, moves);
    double_atari_chain2_candidates(str, moves, stackp <= superstring_depth);
    fill_liberties(str, libs, 3, moves);
    if (search.Try(true)) return search.Result();

    if (stackp <= backfill_depth) find_cap_candidates(str, moves);
    if (stackp <= fourlib_depth) draw_back(str, moves);
    if (search.Try(true)) return search.Result();

    if (stackp <= backfill2_depth) {
        strengthen_boundary(str, moves);
        if (search.Try(true)) return search.Result();
    }
    if (get_level() >= 8 && stackp <= backfill2_depth) {
        superstring_candidates(str, moves, 3, 1);
        squeeze_candidates(str, moves);
        search.Try(true);
    }
    return search.Result();
}

static int attack_four_liberties(int str, int* move) {
    if (stackp > depth) return 0;
    Attack search(str, move);
    candidate_moves* moves = &search.moves;
    int libs[4];
    const int liberties = findlib(str, 4, libs);
    ZAV_ASSERT(liberties == 4, "liberties == 4", str);
    save_boundary(str, moves);
    double_atari_chain2_candidates(str, moves, stackp <= superstring_depth);
    for (int i = 0; i < moves->listed; i++) moves->score[i] += 5;
    fill_liberties(str, libs, 4, moves);
    if (search.Try(true)) return search.Result();

    if (stackp <= backfill_depth) {
        find_cap_candidates(str, moves);
        search.Try(true);
    }
    return search.Result();
}

// --- all together

int attack_search(int str, int* move) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    str = find_origin(str);
    const int liberties = countlib(str);
    if (liberties > 4 || (liberties == 4 && stackp > fourlib_depth) || (liberties == 3 && stackp > depth)) return 0;

    const int hint = liberties == 4 && move ? *move : NO_MOVE;
    return read_or_recall(ROUTINE_ATTACK, str, hint, move, [&](int* found) {
        switch (liberties) {
            case 1: return attack_one_liberty(str, found);
            case 2: return stackp > depth + LADDER_DEPTH ? simple_ladder(str, found) : attack_two_liberties(str, found);
            case 3: return attack_three_liberties(str, found);
            case 4: return attack_four_liberties(str, found);
            default: return 0;  // a string that was drawn without liberties
        }
    });
}

}  // namespace zavgo
