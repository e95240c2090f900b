/*
 * Puts the generator's choices and its reading of connections into words, by raising its
 * verbosity, catching what it writes to the error stream and picking out the lines that matter.
 * ShowChoice runs a move generation and keeps what the trace says of one point. ExplainConnection
 * reads the connection or cut first, plays the move that achieves it if there is one, and has
 * Attempts list what a side tries and how it is answered. Verbosity, error stream and reading
 * stack are shared with the generator, so each is put back after use.
 */
#include "Why.h"

#include <unistd.h>

#include <cctype>
#include <cstdio>
#include <stdexcept>
#include <utility>
#include <vector>

#include "Analysis.h"
#include "BadukAiEngine/reading/ConnectionTrial.h"
#include "boards/Generator.h"

using namespace zavgo;

// Returns the lines that `run` writes to the error stream.
template <class Run>
static std::vector<std::string> TraceOf(Run run) {
    // A file takes a trace of any length, where a pipe would block once it is full, since nothing
    // reads until the run is over.
    std::FILE* const kept = std::tmpfile();
    if (!kept) throw std::runtime_error("no room for a trace");
    const int error_stream = dup(STDERR_FILENO);
    dup2(fileno(kept), STDERR_FILENO);
    run();
    dup2(error_stream, STDERR_FILENO);
    close(error_stream);
    // The duplicated descriptor shares its position with the file, which therefore stands at the
    // end of the trace.
    std::rewind(kept);
    // There is one line from the start, so a trace that ends with a line break leaves an empty
    // last entry.
    std::vector<std::string> lines(1);
    for (int c; (c = std::fgetc(kept)) != EOF;) {
        if (c == '\n') {
            lines.emplace_back();
        } else {
            lines.back() += static_cast<char>(c);
        }
    }
    std::fclose(kept);
    return lines;
}

// Whether the line speaks of this point. Names in quotation marks are patterns; some of them look like points.
static bool Names(const std::string& line, const std::string& point) {
    for (size_t at = line.find(point); at != std::string::npos; at = line.find(point, at + 1)) {
        // Reading just past the end of a string gives a null character, which is not alphanumeric,
        // so a name at the end of the line counts. D1 is not found in D16, because a digit
        // follows.
        const char before = at == 0 ? ' ' : line[at - 1], after = line[at + point.size()];
        if (before != '\'' && !std::isalnum(before) && !std::isalnum(after)) return true;
    }
    return false;
}

std::string ShowChoice(int color, int pos) {
    int chosen = PASS_MOVE;
    const std::vector<std::string> trace = TraceOf([&] {
        const int before = std::exchange(verbose, 1);
        chosen = genmove(color, nullptr, nullptr, nullptr, nullptr);
        verbose = before;
    });
    std::string text = chosen == PASS_MOVE ? "a pass" : NameOf(chosen);
    for (int i = 0; i < BEST_MOVES && best_moves[i] != NO_MOVE; i++) {
        char value[20];
        std::snprintf(value, sizeof value, " %.2f", best_move_values[i]);
        text += (i == 0 ? "; the best are " : ", ") + NameOf(best_moves[i]) + value;
    }
    const std::string name = NameOf(pos == NO_MOVE ? chosen : pos);
    bool is_about = false;
    for (const std::string& line : trace) {
        // Lines that begin with dots continue the one before and share its fate. An empty name is
        // not searched for, because it would be found in every line.
        is_about = (is_about && line.starts_with("...")) || (!name.empty() && Names(line, name));
        if (is_about) text += "\n  " + line;
    }
    return text;
}

// --- connections

static std::string PointAfter(const std::string& line, size_t at) {
    // Without a space or comma the count is still larger than the rest of the line, and substr
    // then takes all of it. "Move D4, ..." read from 5 gives D4.
    return line.substr(at, line.find_first_of(" ,", at) - at);
}

// Why some moves between the two strings are not tried, from the trace of their rating
static std::string LeftOut(const std::vector<std::string>& trace, int tried, bool cuts) {
    std::string text, point;
    int place = -1;  // in the list of moves, the best first
    for (const std::string& line : trace) {
        if (line.starts_with("Move ")) {
            // The verdicts further down do not name the point, so it is remembered from here.
            point = PointAfter(line, 5);
        } else if (line.ends_with("discarded, self atari")) {
            text += "\n  " + point + " is a self-atari";
        } else if (!cuts && line.starts_with("  attack with code 0")) {
            text += "\n  " + point + " is in the way and cannot be captured";
        } else if (line == "Sorted moves:") {
            // From here on each line that is not empty is a move, best first. With 3 tried, places
            // 0 to 2 are skipped and the fourth line is the first to be reported.
            place = 0;
        } else if (place >= 0 && !line.empty() && place++ >= tried) {
            text += "\n  " + PointAfter(line, 0) + " is not tried: the others are much nearer";
        }
    }
    return text;
}

// What one side tries between two strings, and how the other side answers
static std::string Attempts(int str1, int str2, bool cuts) {
    // The side that tries: the owner of the strings to connect them, the opponent to cut them.
    const int color = cuts ? OTHER_COLOR(board[str1]) : board[str1];
    int moves[CONNECTION_MOVE_ROOM], count = 0, distance = 0;
    const std::vector<std::string> trace = TraceOf([&] {
        const int before = std::exchange(verbose, 1);
        count = connection_move_candidates(str1, str2, color, moves, &distance);
        verbose = before;
    });
    std::string text;
    ConnectionTrial trial;
    trial.Run(moves, count, color, [&] {
        int answer = NO_MOVE;
        // The answer has the opposite aim, and the code is the answering side's result: 0 means
        // that the attempt succeeds, WIN that it is refuted, and anything else that a ko decides.
        // `answer` stays NO_MOVE if the aim is reached without a move.
        const int code = (cuts ? string_connect : disconnect)(str1, str2, &answer);
        text += "\n  " + NameOf(reading_moves[stackp - 1]);
        if (code == 0) {
            text += " works, but takes more reading than is allowed";
        } else {
            text += answer == NO_MOVE ? " needs no answer" : " is answered by " + NameOf(answer);
            if (code != WIN) text += ", with a ko";
        }
        return code;
    });
    text += LeftOut(trace, count, cuts);
    // The distance is consulted only when no move was tried and the trace gives no reason for
    // leaving one out.
    if (!text.empty()) return text;
    if (cuts && in_units(distance) < 1) return "\n  they are connected already";
    return !cuts && distance == UNREACHED_DISTANCE ? "\n  they are too far apart, or shut off"
                                                   : "\n  no move comes between them";
}

std::string ExplainConnection(int str1, int str2, bool cuts) {
    int move = NO_MOVE;
    // If the aim is not reached outright, a ko included, the same side's failed attempts are the
    // explanation. Otherwise the explanation is what the other side tries in vain, hence the
    // `!cuts` below.
    if ((cuts ? disconnect : string_connect)(str1, str2, &move) != WIN) return Attempts(str1, str2, cuts);
    const bool played = move != NO_MOVE && trymove(move, cuts ? OTHER_COLOR(board[str1]) : board[str1], "why", NO_MOVE);
    std::string text;
    // The move may have captured one of the strings or joined them into one; then there is nothing
    // left to try between them, and the text stays empty.
    if (board[str1] != EMPTY && board[str2] != EMPTY && !same_string(str1, str2)) {
        text = (played ? ", and then" : ", because") + Attempts(str1, str2, !cuts);
    }
    // Only a move that trymove accepted is on the stack to be taken back.
    if (played) popgo();
    return text;
}
