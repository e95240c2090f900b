#include "Why.h"

#include <unistd.h>

#include <cctype>
#include <cstdio>
#include <stdexcept>
#include <utility>
#include <vector>

#include "Analysis.h"
#include "boards/Generator.h"

using namespace zavgo;

// What is written to the error stream meanwhile, line by line
template <class Run>
static std::vector<std::string> TraceOf(Run run) {
    std::FILE* const kept = std::tmpfile();
    if (!kept) throw std::runtime_error("no room for a trace");
    const int error_stream = dup(STDERR_FILENO);
    dup2(fileno(kept), STDERR_FILENO);
    run();
    dup2(error_stream, STDERR_FILENO);
    close(error_stream);
    std::rewind(kept);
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

// Patterns stand in quotation marks, because some are called like points.
static bool Names(const std::string& line, const std::string& point) {
    for (size_t at = line.find(point); at != std::string::npos; at = line.find(point, at + 1)) {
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
        is_about = (is_about && line.starts_with("...")) || (!name.empty() && Names(line, name));
        if (is_about) text += "\n  " + line;
    }
    return text;
}
