/*
 * Finds out by reading which dragons live, die or hang on the next move, and turns that into
 * status and safety. dragon_life_stage first reads attack and defense for the dragons that are not
 * obviously strong, then publishes the statuses, looks for threats, grades safety, revises what is
 * inessential and hands over to semeai. Each step uses what the previous ones left in dragon2[]
 * and dragon[]. Results are written at a dragon's origin, so copy_dragons_to_stones must run
 * before code that asks about other stones.
 */
#include <algorithm>
#include <vector>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Reads the life and death of every dragon that is not plainly strong, and sets the status and safety of all.

namespace zavgo {

static void report_time(const char* what) { time_report(2, what, NO_MOVE, 1.0); }

// Whether room and ways out are enough for the dragon to live, without any eyes and with its escape route cut by 10.
static bool is_obviously_strong(const dragon_data2& d) {
    const eyevalue no_eyes = {};
    const float weakness =
        crude_dragon_weakness(ALIVE, &no_eyes, 0, d.moyo_territorial_value, static_cast<float>(d.escape_route - 10));
    // Bigger dragons need to be less weak to go unread: the bound is 0.22 at an effective size of
    // 10 and stays at 0.12 from 20 on. The tiny addition lets a weakness equal to the bound pass
    // despite rounding.
    const double bound = std::max(0.32 - 0.01 * dragon[d.origin].effective_size, 0.12) + 0.00001;
    return bound > weakness;
}

// --- reading

static int read_dragon_defense(dragon_data2& d) {
    int point = NO_MOVE, kworm = NO_MOVE;
    const int code = owl_defend(d.origin, &point, &d.owl_defense_certain, &kworm);
    // Point, code and kworm are stored only if the defense works; the certainty is written in
    // either case.
    if (code) {
        d.owl_defense_point = point;
        d.owl_defense_code = code;
        d.owl_defense_kworm = kworm;
    }
    return code;
}

// The status of a dragon that can be attacked, which depends on whether it can be saved.
static int read_attacked_dragon(dragon_data2& d) {
    // An attack that names no point needs no further move, so the dragon is dead without a reading
    // of the defense.
    if (d.owl_attack_point == NO_MOVE || !read_dragon_defense(d)) return DEAD;
    // A defense without a point says that no move is needed, which contradicts the successful
    // attack. The attacker's own point is then tried as the defending move, and if it fails the
    // dragon is dead.
    if (d.owl_defense_point == NO_MOVE) {
        DEBUG_func(TRACE_OWL_COST, "Inconsistent owl attack and defense results for %1m.\n", d.origin);
        d.owl_defense_code = owl_does_defend(d.owl_attack_point, d.origin, nullptr);
        if (!d.owl_defense_code) return DEAD;
        d.owl_defense_point = d.owl_attack_point;
    }
    // An attack that yields no more than GAIN leaves the dragon ALIVE, though the attack and
    // defense moves stay recorded.
    return d.owl_attack_code == GAIN ? ALIVE : CRITICAL;
}

static void read_dragon(dragon_data2& d) {
    int point = NO_MOVE, kworm = NO_MOVE;
    const int nodes = owl_node_counter;
    const int code = owl_attack(d.origin, &point, &d.owl_attack_certain, &kworm);
    d.owl_attack_node_count = owl_node_counter - nodes;
    if (!code) {
        d.owl_status = ALIVE;
        // The attack failed, but not with certainty, so a defending move is looked up in case one
        // is wanted.
        if (!d.owl_attack_certain) read_dragon_defense(d);
        return;
    }
    d.owl_attack_code = code;
    d.owl_attack_point = point;
    d.owl_attack_kworm = kworm;
    d.owl_status = read_attacked_dragon(d);
    // Clears what a failed or contradictory defense may have left behind; read_threats takes a
    // defense code of 0 as the sign of a dead dragon.
    if (d.owl_status == DEAD) d.owl_defense_code = d.owl_defense_point = 0;
}

// --- a dead dragon that still plays on

static void mark_dragon_stones(int origin, signed char marks[], int mark) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IS_STONE(board[pos]) && dragon[pos].origin == origin) marks[pos] = static_cast<signed char>(mark);
    }
}

static void find_thrashing_dragon() {
    const int FARTHEST = 5;
    thrashing_dragon = NO_MOVE;
    std::fill_n(thrashing_stone, BOARDSIZE, 0);
    const int last = get_last_move();
    // The last move is seldom an origin, so this needs the statuses already copied to the stones.
    if (last == NO_MOVE || dragon[last].status != DEAD) return;
    thrashing_dragon = dragon[last].origin;
    DEBUG_func(TRACE_DRAGONS, "thrashing dragon found at %1m\n", thrashing_dragon);
    mark_dragon_stones(thrashing_dragon, thrashing_stone, 1);
    // Spreads outward in rounds through dead dragons of the same colour. The thrashing dragon is
    // marked 1, its dead neighbours 2, and so on up to 5. A dragon marked in this round carries a
    // higher mark and waits for the next one.
    for (int mark = 1; mark < FARTHEST; mark++) {
        for (int i = 0; i < number_of_dragons; i++) {
            const dragon_data2& d = dragon2[i];
            if (thrashing_stone[d.origin] != mark) continue;
            for (int k = 0; k < d.num_neighbors; k++) {
                const int other = dragon2[d.neighbors[k]].origin;
                if (board[other] != board[d.origin] || dragon[other].status != DEAD || thrashing_stone[other]) continue;
                DEBUG_func(TRACE_DRAGONS, "neighbor at distance %d of thrashing dragon found at %1m\n", mark + 1,
                           other);
                mark_dragon_stones(other, thrashing_stone, mark + 1);
            }
        }
    }
}

static void read_threats(dragon_data2& d) {
    int first = NO_MOVE, second = NO_MOVE;
    // Dragons with both an attack and a defense match neither branch and keep their threat status:
    // their moves are already known and must not be overwritten.
    if (d.owl_attack_code == 0) {
        d.owl_threat_status = ALIVE;
        if (!owl_threaten_attack(d.origin, &first, &second)) return;
        d.owl_threat_status = CAN_THREATEN_ATTACK;
        // These points only threaten. The attack code stays 0, so it is the code, not the point,
        // that tells whether an attack works.
        d.owl_attack_point = first;
        d.owl_2nd_attack_point = second;
    } else if (d.owl_defense_code == 0 && d.owl_attack_point != NO_MOVE) {
        d.owl_threat_status = DEAD;
        if (!owl_threaten_defense(d.origin, &first, &second)) return;
        d.owl_threat_status = CAN_THREATEN_DEFENSE;
        d.owl_defense_point = first;
        d.owl_2nd_defense_point = second;
    }
}

// --- safety

static bool has_invincible_worm(int origin) {
    for (int w = origin; w != NO_MOVE; w = next_worm[w]) {
        if (worm[w].invincible) return true;
    }
    return false;
}

// Whether the opponent has a stone in the eye that cannot be captured, or that can still be saved.
static bool spoils_eye(int pos, int color) {
    return board[pos] == OTHER_COLOR(color) && (!attack(pos, nullptr) || find_defense(pos, nullptr));
}

// Whether the dragon has two eye spaces that the opponent cannot get into. One doubtful point spoils a whole space.
static bool has_two_clean_eyes(int origin) {
    enum { NEW = 0, CLEAN = 1, DOUBTFUL = 2 };
    const int color = board[origin];
    const eye_data* eyes = color == BLACK ? black_eye : white_eye;
    // Marks sit at the origin of each eye space, so several stones that touch the same space share
    // one mark.
    signed char seen[BOARDSIZE] = {};  // by eye space
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != color || dragon[pos].origin != origin) continue;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (!ON_BOARD1(next) || eyes[next].origin == NO_MOVE) continue;
            signed char& mark = seen[eyes[next].origin];
            // A doubtful mark is final; a clean point visited later must not restore the space.
            if (mark == DOUBTFUL) continue;
            const bool doubtful = eyes[next].marginal || is_halfeye(half_eye, next) || spoils_eye(next, color);
            mark = doubtful ? DOUBTFUL : CLEAN;
        }
    }
    int clean = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) clean += seen[pos] == CLEAN && eyes[pos].msize == 0;
    return clean >= 2;
}

static int find_safety(const dragon_data2& d) {
    const worm_data& w = worm[d.origin];
    if (dragon[d.origin].size == w.size) {
        const int SMALL = 3;
        // Only a dragon of a single worm can be written off here: one or two stones, or at most 3
        // liberties, and not substantial by owl_substantial.
        if ((w.size < SMALL || w.liberties <= SMALL) && !owl_substantial(d.origin)) return INESSENTIAL;
        if (w.attack_codes[0] && !w.defense_codes[0]) return TACTICALLY_DEAD;
    }
    // Comes before the owl status on purpose: an invincible worm outweighs a reading of CRITICAL
    // or DEAD, and dragon_life_stage then sets the status back to ALIVE.
    if (has_invincible_worm(d.origin)) return INVINCIBLE;
    if (d.owl_status == CRITICAL || d.owl_status == DEAD) return d.owl_status;
    if (has_two_clean_eyes(d.origin)) return INVINCIBLE;
    const int eyes = min_eyes(&d.genus) + max_eyes(&d.genus), HUGE_MOYO = 21;
    // Six is reached, for example, by three eyes whoever moves first.
    return eyes >= 6 || d.moyo_size >= HUGE_MOYO ? STRONGLY_ALIVE : ALIVE;
}

// --- stones whose capture would change nothing, because all around them are dead

static bool stands_among_the_dead(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = extended_chainlinks(str, adj, 0);
    // The count is tested first because all_of is true for an empty list; a string without
    // neighbours does not stand among the dead.
    return count > 0 && std::all_of(adj, adj + count, [](int other) { return dragon[other].status == DEAD; });
}

static bool is_all_inessential(int origin) {
    int w = origin;
    while (w != NO_MOVE && worm[w].inessential) w = next_worm[w];
    return w == NO_MOVE;
}

static void revise_inessentiality() {
    for (int str = 21; str < POINT_LIMIT; str++) {
        worm_data& w = worm[str];
        // Only strings whose fate is still open, with both an attack and a defense, are worth
        // revising.
        if (!starts_worm(str) || !w.attack_codes[0] || !w.defense_codes[0] || w.inessential) continue;
        if (!stands_among_the_dead(str)) continue;
        DEBUG_func(TRACE_WORMS, "Worm %1m revised to be inessential.\n", str);
        w.inessential = 1;
        propagate_worm(str);
    }
    for (int i = 0; i < number_of_dragons; i++) {
        // Runs after the loop over the worms, since the dragon qualifies only when every worm in
        // its chain is inessential by now.
        if (dragon2[i].safety != CRITICAL || !is_all_inessential(dragon2[i].origin)) continue;
        DEBUG_func(TRACE_DRAGONS, "Dragon %1m revised to be inessential.\n", dragon2[i].origin);
        dragon2[i].safety = INESSENTIAL;
    }
}

// The readings share their caches, so their order matters.
static std::vector<dragon_data2*> dragons_by_origin() {
    std::vector<dragon_data2*> dragons;
    // The pointers lead into the records behind dragon2 and are good as long as the dragons are
    // not numbered again.
    for (int i = 0; i < number_of_dragons; i++) dragons.push_back(&dragon2[i]);
    std::ranges::sort(dragons, {}, &dragon_data2::origin);
    return dragons;
}

void dragon_life_stage() {
    start_timer(2);
    const std::vector<dragon_data2*> in_order = dragons_by_origin();
    for (dragon_data2* d : in_order) {
        if (!is_obviously_strong(*d)) read_dragon(*d);
    }
    for (int i = 0; i < number_of_dragons; i++) {  // after all readings, because they look at other dragons' status
        const dragon_data2& d = dragon2[i];
        // UNCHECKED means that the dragon was strong enough to be skipped, hence ALIVE.
        dragon[d.origin].status = d.owl_status == UNCHECKED ? ALIVE : d.owl_status;
    }
    report_time("  owl reading");
    copy_dragons_to_stones();

    find_thrashing_dragon();
    for (dragon_data2* d : in_order) {
        // Threats cost extra reading, so they are sought from level 8 on, and then only if asked
        // for or for the dragons around a thrashing one.
        const bool wanted =
            get_level() >= 8 && !disable_threat_computation && (owl_threats || thrashing_stone[d->origin]);
        if (wanted && !is_obviously_strong(*d)) read_threats(*d);
    }
    report_time("  owl threats ");

    for (int i = 0; i < number_of_dragons; i++) {
        dragon_data2& d = dragon2[i];
        d.safety = find_safety(d);
        if (d.safety == INVINCIBLE) dragon[d.origin].status = ALIVE;
    }
    // revise_inessentiality asks for the status of single strings, so the changes that safety made
    // have to reach the stones first.
    copy_dragons_to_stones();
    revise_inessentiality();
    semeai();
    report_time("  semeai module");

    lively_white_dragons = lively_black_dragons = 0;
    for (int i = 0; i < number_of_dragons; i++) {
        const int origin = dragon2[i].origin;
        // Counted last, from the statuses as they stand after semeai; critical dragons count as
        // lively.
        if (dragon[origin].status != DEAD) ++(board[origin] == WHITE ? lively_white_dragons : lively_black_dragons);
    }
}

}  // namespace zavgo
