/*
 * Prints the recorded reasons as sentences and counts them. list_move_reasons walks the board
 * column by column, each from the highest row index down, and hands the reasons of a point to
 * list_reason, which chooses the wording by type. The meaning of what depends on that type: for
 * some it is a point on the board, for others an index into a table of pairs that has to be looked
 * up first. After its reasons, a point whose safety flag is not set gets an extra line.
 */
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// The reasons for moves in words, for traces

namespace zavgo {

static void list_reason(FILE* out, int pos, const move_reason& r) {
    const int what = r.what;
    // Passes what in any case. Formats with a single %1m, such as those for expanding territory,
    // simply leave it unread.
    const auto about = [&](const char* format) { gfprintf(out, format, pos, what); };
    const auto about_pair = [&](const char* format, int a, int b) { gfprintf(out, format, pos, a, b); };
    // Whatever differs from REASON_ATTACK reads as "defends", so this suits only pairs whose
    // reasons were really filled in.
    const auto verb = [](int reason) { return reason == REASON_ATTACK ? "attacks" : "defends"; };
    // The format must take its arguments in this order: the move, then verb and target twice.
    const auto about_two = [&](const char* format, const reason_pair& p) {
        gfprintf(out, format, pos, verb(p.reason1), p.target1, verb(p.reason2), p.target2);
    };
    switch (r.type) {
        case ATTACK_MOVE:
        case ATTACK_MOVE_GOOD_KO:
        case ATTACK_MOVE_BAD_KO:
            // The three attack kinds share one sentence. The note about a defenseless string comes
            // from the worm data, not from the reason, and stands before the ko note.
            gfprintf(out, "Move at %1m attacks %1m%s%s\n", pos, what,
                     worm[what].defense_codes[0] == 0 ? " (defenseless)" : "",
                     r.type == ATTACK_MOVE           ? ""
                     : r.type == ATTACK_MOVE_GOOD_KO ? " with good ko"
                                                     : " with bad ko");
            break;
        case ATTACK_THREAT_MOVE: about("Move at %1m threatens to attack %1m\n"); break;
        case DEFENSE_THREAT_MOVE: about("Move at %1m threatens to defend %1m\n"); break;
        case DEFENSE_MOVE: about("Move at %1m defends %1m\n"); break;
        case DEFENSE_MOVE_GOOD_KO: about("Move at %1m defends %1m with good ko\n"); break;
        case DEFENSE_MOVE_BAD_KO: about("Move at %1m defends %1m with bad ko\n"); break;
        case CONNECTION_MOVE:
            // Here what is an index into the two connection arrays, which hold the strings'
            // origins with the smaller one first.
            about_pair("Move at %1m connects %1m and %1m\n", conn_worm1[what], conn_worm2[what]);
            break;
        case CUT_MOVE: about_pair("Move at %1m cuts %1m and %1m\n", conn_worm1[what], conn_worm2[what]); break;
        case SEMEAI_MOVE: about("Move at %1m wins semeai for %1m\n"); break;
        case SEMEAI_THREAT: about("Move at %1m threatens to win semeai for %1m\n"); break;
        case EXPAND_TERRITORY_MOVE: about("Move at %1m expands territory\n"); break;
        case EXPAND_MOYO_MOVE: about("Move at %1m expands moyo\n"); break;
        case INVASION_MOVE: about("Move at %1m is an invasion\n"); break;
        case OWL_ATTACK_MOVE: about("Move at %1m owl-attacks %1m\n"); break;
        case OWL_ATTACK_THREAT_MOVE: about("Move at %1m owl-threatens to attack %1m\n"); break;
        case OWL_ATTACK_MOVE_GOOD_KO: about("Move at %1m owl-attacks %1m with good ko\n"); break;
        case OWL_ATTACK_MOVE_BAD_KO: about("Move at %1m owl-attacks %1m with bad ko\n"); break;
        case OWL_DEFENSE_MOVE: about("Move at %1m owl-defends %1m\n"); break;
        case OWL_DEFENSE_THREAT_MOVE: about("Move at %1m owl-threatens to defend %1m\n"); break;
        case OWL_DEFENSE_MOVE_GOOD_KO: about("Move at %1m owl-defends %1m with good ko\n"); break;
        case OWL_DEFENSE_MOVE_BAD_KO: about("Move at %1m owl-defends %1m with bad ko\n"); break;
        case OWL_PREVENT_THREAT_MOVE: about("Move at %1m owl-prevents a threat to attack or defend %1m\n"); break;
        case OWL_UNCERTAIN_DEFENSE_MOVE:
            // The order is reversed: the dragon comes first and the move second. The color of the
            // dragon decides whether the move defends or attacks, seen from current_color.
            gfprintf(out,
                     board[what] == current_color ? "%1m found alive but not certainly, %1m defends it again\n"
                                                  : "%1m found dead but not certainly, %1m attacks it again\n",
                     what, pos);
            break;
        case STRATEGICAL_ATTACK_MOVE: about("Move at %1m strategically attacks %1m\n"); break;
        case STRATEGICAL_DEFENSE_MOVE: about("Move at %1m strategically defends %1m\n"); break;
        case MY_ATARI_ATARI_MOVE: about("Move at %1m captures something\n"); break;
        case YOUR_ATARI_ATARI_MOVE: about("Move at %1m defends against combination attack\n"); break;
        case OWL_ATTACK_MOVE_GAIN:
            // Gains and losses are stored in either_data with both reasons 0, so the verbs are
            // written into the format instead of being taken from the pair.
            about_pair("Move at %1m owl-attacks %1m (captures %1m)\n", either_data[what].target1,
                       either_data[what].target2);
            break;
        case OWL_DEFENSE_MOVE_LOSS:
            about_pair("Move at %1m owl-defends %1m (loses %1m)\n", either_data[what].target1,
                       either_data[what].target2);
            break;
        case ANTISUJI_MOVE: about("Move at %1m is an antisuji\n"); break;
        case EITHER_MOVE: about_two("Move at %1m either %s %1m or %s %1m\n", either_data[what]); break;
        case ALL_MOVE: about_two("Move at %1m both %s %1m and %s %1m\n", all_data[what]); break;
        // Types without a sentence print nothing, but list_move_reasons still counts them.
        default: break;
    }
}

// NO_MOVE as pos lists the whole board, another value just that point. The result is the number of
// reasons visited, without the lines about unsafe moves.
int list_move_reasons(FILE* out, int pos) {
    int count = 0;
    gprintf("\nMove reasons:\n");
    for (int column = 0; column < board_size; column++) {
        for (int row = board_size - 1; row >= 0; row--) {
            const int point = point_at(row, column);
            if (pos != NO_MOVE && pos != point) continue;
            for (const move_reason& r : reasons_of(point)) {
                list_reason(out, point, r);
                count++;
            }
            // The flag is written by examine_move_safety and reset by clear_move_reasons, so this
            // line means something only after the safety check of the current choice.
            if (has_reason(point) && !move[point].safety) {
                gfprintf(out, "Move at %1m strategically or tactically unsafe\n", point);
            }
        }
    }
    return count;
}

}  // namespace zavgo
