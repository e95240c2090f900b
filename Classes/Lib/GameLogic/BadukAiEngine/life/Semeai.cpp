/*
 * Reads which endangered groups win their capturing races, then looks for dead strings that can
 * live in seki beside a living group without two eyes. semeai() drives it: Races fills a table
 * with the results of both move orders, drops the races that no longer matter and writes the rest
 * into dragon2, all before the seki searches start. Those look only at dragons still marked DEAD,
 * so a group rescued by its race is not read again. Status changes go through
 * set_dragon_status_and_safety, which keeps dragon, dragon2 and worm in step.
 */
#include <algorithm>
#include <vector>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// The capturing races of the position. Groups that seem dead may win a race, and a lost string may still make seki.

namespace zavgo {

const int MOST_DRAGONS = 50;
// Negative, so that it differs from 0, which is both a lost race and the number of a real dragon.
const int NOT_READ = -1;

// The status is stored with each stone but the safety once for the dragon, so they are compared
// and changed separately. A new status also clears inessential on all the dragon's stones; an
// unchanged one leaves that mark alone.
static void set_dragon_status_and_safety(int pos, int status, int safety) {
    if (dragon[pos].status != status) {
        DEBUG_func(TRACE_SEMEAI, "Changing status of %1m from %s to %s.\n", pos, status_to_string(dragon[pos].status),
                   status_to_string(status));
        for (const int p : points_on_board) {
            if (!IS_STONE(board[p]) || !is_same_dragon(p, pos)) continue;
            dragon[p].status = status;
            worm[p].inessential = 0;
        }
    }
    dragon_data2& d = dragon2[dragon[pos].id];
    if (d.safety != safety) {
        DEBUG_func(TRACE_SEMEAI, "Changing safety of %1m from %s to %s.\n", pos, status_to_string(d.safety),
                   status_to_string(safety));
        d.safety = safety;
    }
}

// --- races between groups in danger

// The race of a pair of dragons when the first of them moves first
struct PairRace {
    // survival is the result for the side that moves first, capture its result against the other
    // side.
    int survival = NOT_READ, capture = NOT_READ, move = NO_MOVE, certain = NOT_READ;
    bool WasRead() const { return survival != NOT_READ; }
    // move and certain keep their old values, so they may be used only while WasRead() holds.
    void Forget() { survival = capture = NOT_READ; }
};

class Races {
public:
    Races() : m_races(number_of_dragons * number_of_dragons) {}

    // Each pair is read twice, with either side moving first.
    void Read() {
        for (int d1 = 0; d1 < number_of_dragons; d1++) {
            for (int i = 0; i < dragon2[d1].num_neighbors; i++) {
                const int d2 = dragon2[d1].neighbors[i];
                // A pair is taken up from its lower number only, so that it is not read again when
                // the loop reaches the other dragon.
                if (d2 < d1 || !IsRace(d1, d2)) continue;
                ReadPair(d1, d2);
                ReadPair(d2, d1);
            }
        }
    }

    // A dragon that wins against one which loses all its races is safe. So the races in which others would capture it
    // are dropped.
    void ForgetRacesOfWinners() {
        for (int d1 = 0; d1 < number_of_dragons; d1++) {
            if (!LosesAll(d1)) continue;
            for (int d2 = 0; d2 < number_of_dragons; d2++) {
                // Exactly 0 is a loss; a pair that was not read holds NOT_READ and names no
                // winner. If dragon 0 loses to 1, and 2 could capture 1, the race of 1 and 2 goes,
                // and 1 is judged by its other races.
                if (Of(d1, d2).survival != 0) continue;
                for (int d3 = 0; d3 < number_of_dragons; d3++) {
                    if (Of(d3, d2).capture < KO_B) continue;
                    // Both directions go together, so that SummarizeDragon can test one and use
                    // the other.
                    Of(d3, d2).Forget();
                    Of(d2, d3).Forget();
                }
            }
        }
    }

    void Summarize() {
        for (int d = 0; d < number_of_dragons; d++) SummarizeDragon(d);
    }

private:
    // The row is the side that moves first, the column its rival. With 6 dragons, 2 against 4 is
    // at 16 and 4 against 2 at 26. The size is fixed at construction, so number_of_dragons must
    // not change while the table is in use.
    std::vector<PairRace> m_races;

    PairRace& Of(int first, int second) { return m_races[first * number_of_dragons + second]; }

    static bool IsInDanger(int d) {
        const int origin = dragon2[d].origin, status = dragon[origin].status;
        return (status == DEAD || status == CRITICAL) && !worm[origin].inessential && dragon2[d].safety != INESSENTIAL;
    }
    static bool Touches(int pos, int d) {
        return std::any_of(delta, delta + 4,
                           [&](int step) { return IS_STONE(board[pos + step]) && dragon[pos + step].id == d; });
    }
    // Contact is a stone of d1 beside d2 or an empty point beside both, so groups that merely
    // share a liberty count too.
    static bool AreInContact(int d1, int d2) {
        for (const int pos : points_on_board) {
            if (!Touches(pos, d2)) continue;
            if (board[pos] == EMPTY ? Touches(pos, d1) : dragon[pos].id == d1) return true;
        }
        return false;
    }
    static bool IsRace(int d1, int d2) {
        return board[dragon2[d1].origin] != board[dragon2[d2].origin] && IsInDanger(d1) && IsInDanger(d2) &&
               AreInContact(d1, d2);
    }

    void ReadPair(int d1, int d2) {
        const int apos = dragon2[d1].origin, bpos = dragon2[d2].origin;
        PairRace& race = Of(d1, d2);
        DEBUG_func(TRACE_SEMEAI, "Considering semeai between %1m and %1m\n", apos, bpos);
        owl_analyze_semeai_after_move(NO_MOVE, EMPTY, apos, bpos, &race.survival, &race.capture, &race.move, 1,
                                      &race.certain, 0);
        DEBUG_func(TRACE_SEMEAI, "results if %s moves first: %s %s, %1m%s\n", board[apos] == BLACK ? "black" : "white",
                   result_to_string(race.survival), result_to_string(race.capture), race.move,
                   race.certain ? "" : " (uncertain)");
    }

    // False for a dragon without a race that was read: it has lost nothing.
    bool LosesAll(int d) {
        bool any = false;
        for (int rival = 0; rival < number_of_dragons; rival++) {
            if (!Of(d, rival).WasRead()) continue;
            if (Of(d, rival).survival != 0) return false;
            any = true;
        }
        return any;
    }

    // For its own move the dragon picks the rival against which it survives best, for the enemy's
    // move the one that captures it best. Equal results go to the more certain reading, then to
    // the lower number. The two rivals can be different.
    void SummarizeDragon(int d) {
        int races = 0, defense_rival = NOT_READ, attack_rival = NOT_READ;
        for (int rival = 0; rival < number_of_dragons; rival++) {
            if (!Of(d, rival).WasRead()) continue;
            races++;
            const PairRace &ours = Of(d, rival), &theirs = Of(rival, d);
            if (defense_rival == NOT_READ || ours.survival > Of(d, defense_rival).survival ||
                (ours.survival == Of(d, defense_rival).survival && ours.certain > Of(d, defense_rival).certain)) {
                defense_rival = rival;
            }
            if (attack_rival == NOT_READ || theirs.capture > Of(attack_rival, d).capture ||
                (theirs.capture == Of(attack_rival, d).capture && theirs.certain > Of(attack_rival, d).certain)) {
                attack_rival = rival;
            }
        }
        if (races == 0) return;
        const PairRace &defense = Of(d, defense_rival), &attack = Of(attack_rival, d);
        const int origin = dragon2[d].origin;
        // Critical means that its own move saves it in some race and a rival's move captures it in
        // some race. If even the best attack fails for certain, it lives. Otherwise, as with
        // survival 0 and capture WIN, the status stays, but the record below is still filled in.
        if (defense.survival > 0 && attack.capture > 0) {
            set_dragon_status_and_safety(origin, CRITICAL, CRITICAL);
        } else if (attack.capture == 0 && attack.certain == 1) {
            set_dragon_status_and_safety(origin, ALIVE, ALIVE);
        }
        dragon_data2& record = dragon2[d];
        record.semeais = races;
        record.semeai_defense_code = defense.survival;
        record.semeai_defense_point = defense.move;
        record.semeai_defense_certain = defense.certain;
        record.semeai_defense_target = dragon2[defense_rival].origin;
        record.semeai_attack_code = std::max(attack.capture, 0);
        record.semeai_attack_point = attack.move;
        record.semeai_attack_certain = attack.certain;
        record.semeai_attack_target = dragon2[attack_rival].origin;
    }
};

// --- seki against a living group

struct Seki {
    int move = NO_MOVE;
    int code = 0;  // how surely the string survives
    int certain = 1;
};

// The origin of the only opposing dragon around a dead one, if it lives but has no second eye without capturing the
// string, and no room for one; otherwise 0.
static int opponent_without_eyes(int str, bool shut_in) {
    const dragon_data2& d = dragon2[dragon[str].id];
    if (d.hostile_neighbors != 1) return NO_MOVE;
    int opponent = NO_MOVE;
    for (int i = 0; i < d.num_neighbors && opponent == NO_MOVE; i++) {
        const int origin = dragon2[d.neighbors[i]].origin;
        if (board[origin] != board[str]) opponent = origin;
    }
    if (opponent == NO_MOVE || dragon[opponent].status != ALIVE) return NO_MOVE;
    const dragon_data2& o = dragon2[dragon[opponent].id];
    if (o.moyo_size > 10) return NO_MOVE;
    // A string that has a tactical defence must also be enclosed, by an opponent with little
    // territory and no way out. For a lost string these tests are skipped.
    if (shut_in &&
        (static_cast<double>(o.moyo_territorial_value) > 2.999 || o.escape_route > 0 || d.escape_route > 0)) {
        return NO_MOVE;
    }
    eyevalue genus = {};
    compute_dragon_genus(opponent, &genus, str);
    return min_eyes(&genus) <= 1 ? opponent : NO_MOVE;
}

// Notes how the string can make seki, and the opponent's move that prevents it. If there is none, the string lives.
static void record_seki(int str, int opponent, const Seki& seki) {
    DEBUG_func(TRACE_SEMEAI, "Move to make seki at %1m (%1m vs %1m)\n", seki.move, str, opponent);
    dragon_data2& d = dragon2[dragon[str].id];
    d.semeais++;
    // This holds only if a preventing move turns up; without one the status becomes ALIVE below.
    set_dragon_status_and_safety(str, CRITICAL, CRITICAL);
    d.semeai_defense_code = seki.code;
    d.semeai_defense_point = seki.move;
    d.semeai_defense_certain = seki.certain;
    d.semeai_defense_target = opponent;

    int survival = WIN, prevention = NO_MOVE;
    // Tries one move of the opponent and keeps it if the string no longer survives with a full
    // WIN. survival and prevention are captured by reference, so they hold the outcome of the last
    // try although none_of copies the lambda.
    auto prevents = [&](int move) {
        if (move == NO_MOVE || !is_legal(move, board[opponent])) return false;
        owl_analyze_semeai_after_move(move, board[opponent], str, opponent, &survival, nullptr, nullptr, 1, nullptr, 0);
        if (survival != WIN) prevention = move;
        return survival != WIN;
    };
    int libs[ALL_LIBERTIES];
    const int liberties = findlib(str, ALL_LIBERTIES, libs);
    // The point that makes the seki is tried first, then the liberties, up to the first that
    // works.
    if (!prevents(seki.move) && std::none_of(libs, libs + liberties, prevents)) {
        DEBUG_func(TRACE_SEMEAI, "No move to attack in semeai (%1m vs %1m), seki assumed.\n", str, opponent);
        set_dragon_status_and_safety(str, ALIVE, ALIVE_IN_SEKI);
    }
    DEBUG_func(TRACE_SEMEAI, "Move to prevent seki at %1m (%1m vs %1m)\n", prevention, opponent, str);
    // What the string loses is the attacker's gain: survival 0 gives WIN. Without a preventing
    // move survival is WIN, so the code is 0 and the point NO_MOVE.
    d.semeai_attack_code = WIN - survival;
    d.semeai_attack_point = prevention;
    d.semeai_attack_certain = seki.certain;
    d.semeai_attack_target = opponent;
}

static void find_seki_by_defense(int str) {
    if (dragon[str].status != DEAD) return;
    int defense = NO_MOVE;
    // A string that cannot be attacked gets 0 as well and is left alone.
    const int code = attack(str, nullptr) ? find_defense(str, &defense) : 0;
    if (!code) return;
    ZAV_ASSERT(code != WIN || defense != NO_MOVE, "!(acode != 0 && dcode == WIN && dpos == NO_MOVE)", str);
    const int opponent = opponent_without_eyes(str, true);
    if (opponent == NO_MOVE) return;
    Seki seki = {defense, 0, 1};
    int death = 0;
    // The opponent answers the defence, so it is the first side here, and death is its result
    // against the string. If that is WIN, the string gets a free choice of its first move instead,
    // and the point found replaces the defence.
    owl_analyze_semeai_after_move(defense, board[str], opponent, str, nullptr, &death, nullptr, 1, &seki.certain, 0);
    if (death == WIN) {
        int survival = 0;
        owl_analyze_semeai_after_move(NO_MOVE, EMPTY, str, opponent, &survival, nullptr, &seki.move, 1, &seki.certain,
                                      0);
        death = WIN - survival;
    }
    // After the second reading this is survival again; with death at WIN it is 0, and nothing is
    // recorded.
    seki.code = WIN - death;
    if (death != WIN && seki.certain) record_seki(str, opponent, seki);
}

static void find_seki_of_lost_string(int str) {
    // record_seki changes the status of the whole dragon, so once one string has made seki, the
    // others of its dragon stop here.
    if (dragon[str].status != DEAD || find_defense(str, nullptr)) return;
    const int opponent = opponent_without_eyes(str, false);
    if (opponent == NO_MOVE) return;
    Seki seki;
    owl_analyze_semeai_after_move(NO_MOVE, EMPTY, str, opponent, &seki.code, nullptr, &seki.move, 1, &seki.certain, 0);
    if (seki.code != 0 && seki.certain) record_seki(str, opponent, seki);
}

void semeai() {
    // 50 dragons are still read; with 51 the seki searches are left out too.
    if (number_of_dragons > MOST_DRAGONS) {
        if (verbose) gprintf("Too many dragons!!! Semeai analysis disabled.");
        return;
    }
    Races races;
    races.Read();
    races.ForgetRacesOfWinners();
    races.Summarize();
    // The first search covers the whole board before the second begins. A string is represented by
    // its origin, so each search tries it once.
    for (auto find_seki : {find_seki_by_defense, find_seki_of_lost_string}) {
        for (const int pos : points_on_board) {
            if (IS_STONE(board[pos]) && worm[pos].origin == pos) find_seki(pos);
        }
    }
}

}  // namespace zavgo
