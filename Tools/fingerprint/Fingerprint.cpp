/*
 * Turns counts, moves and pictures into named text entries and boils each part down to one short
 * number. The same entries can be checked against the kept fingerprint, written to a file in full,
 * or compared one by one with such a file. Reading the old file comes first, then each part is
 * computed, hashed and compared in turn, and the summary and the new file come last.
 */
#include <algorithm>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <map>
#include <stdexcept>

#include "Parts.h"

static const char kHelp[] =
    "fingerprint [counts] [moves] [pictures] [--check | --keep] [--write FILE] [--against FILE] [--processes N]\n"
    "\n"
    "Prints one number for the counts of some thousand boards, one for the moves that the generator chooses in some\n"
    "hundred positions, and one for the pictures of the gallery. The number changes if any of them changes. Without\n"
    "counts, moves or pictures it does all three. Build everything first.\n"
    "\n"
    "  --check         compare counts and moves with the fingerprint in the repository, and fail if they differ\n"
    "  --keep          write counts and moves into the repository\n"
    "  --write FILE    write every count, move and picture into FILE\n"
    "  --against FILE  list what differs from such a file, with both boards if a count differs\n"
    "  --processes N   work in N processes instead of four\n"
    "  --play N SEED   only play N new games, and print them in the form of Tools/fingerprint/games.txt\n";

// Hashes names and values together with 64-bit FNV-1a, so a renamed, added or reordered entry
// changes the number as well as a changed value. The tab and the newline keep a name apart from
// its value and one entry from the next.
std::string NumberOf(const std::vector<Entry>& entries) {
    uint64_t hash = 0xcbf29ce484222325;
    for (const Entry& entry : entries) {
        for (const char c : entry.name + '\t' + entry.value + '\n') {
            // Without the cast, a character above 127 would be sign-extended where char is signed,
            // and the number would depend on the platform.
            hash = (hash ^ static_cast<unsigned char>(c)) * 0x100000001b3;
        }
    }
    char text[17];
    // The shift binds tighter than the exclusive or, so the upper half is folded into the lower
    // one and the cast keeps 32 bits, which gives eight digits.
    std::snprintf(text, sizeof text, "%08x", static_cast<unsigned>(hash ^ hash >> 32));
    return text;
}

static std::map<std::string, std::string> ReadDetails(const std::string& file) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("cannot read " + file);
    std::map<std::string, std::string> details;
    // A name ends at the first tab and a value at the end of its line, so a name must hold
    // neither, while a value may hold tabs. If a name comes twice, the last value stays.
    for (std::string name, value; std::getline(in, name, '\t') && std::getline(in, value);) details[name] = value;
    return details;
}

// Two counts of one board beside each other, the points that differ marked between them
static void PrintBoards(const std::string& before, const std::string& now) {
    // Both texts must have the form that CountAfter gives, with equally many marks. The first
    // space ends the marks, so 81 of them give 9 lines, and what is printed from there on is the
    // unsettled number with its space.
    const size_t points = before.find(' ');
    size_t lines = 1;
    while (lines * lines < points) ++lines;
    int differ = 0;
    for (size_t i = 0; i < points; ++i) differ += before[i] != now[i];
    std::printf(": points that differ %d, unsettled%s, now%s\n", differ, before.c_str() + points, now.c_str() + points);
    // If only the unsettled numbers differ, the line above says it all and no boards are drawn.
    for (size_t y = 0; differ && y < lines; ++y) {
        const auto row = [&](const std::string& map) {
            std::string text;
            for (size_t x = 0; x < lines; ++x) text += {' ', map[y * lines + x]};
            return text;
        };
        std::string marks;
        for (size_t i = y * lines; i < (y + 1) * lines; ++i) marks += {' ', before[i] == now[i] ? ' ' : '*'};
        std::printf("   %s   %s   %s\n", row(before).c_str(), marks.c_str(), row(now).c_str());
    }
}

// Prints the judgements that differ, and returns how many do. Those that only one side has are counted, but not
// printed.
static std::string Compare(const std::string& part, const std::vector<Entry>& entries,
                           const std::map<std::string, std::string>& old) {
    int differ = 0, unknown = 0;
    // Starts with all old entries of this part, and each one found again below is taken off.
    // Dropping the last letter turns "counts" into "count", with which names such as "count of
    // game 3 after move 40" begin.
    long gone = std::count_if(old.begin(), old.end(), [&](const auto& entry) {
        return entry.first.starts_with(part.substr(0, part.size() - 1));
    });
    for (const Entry& entry : entries) {
        const auto before = old.find(entry.name);
        if (before == old.end()) {
            ++unknown;
            continue;
        }
        --gone;
        if (before->second != entry.value) {
            ++differ;
            std::printf("%s", entry.name.c_str());
            if (entry.name.starts_with("count")) {
                PrintBoards(before->second, entry.value);
            } else {
                std::printf(": %s, now %s\n", before->second.c_str(), entry.value.c_str());
            }
        }
    }
    // "the same" speaks only of names found on both sides, so the answer can be "the same, 5
    // gone".
    return (differ ? std::to_string(differ) + " differ" : "the same") +
           (unknown ? ", " + std::to_string(unknown) + " new" : "") +
           (gone ? ", " + std::to_string(gone) + " gone" : "");
}

// Returns 0 on success, 1 if --check finds a difference, and 2 for a wrong command line or an
// exception.
int main(int argc, char** argv) try {
    std::vector<std::string> parts;
    std::string write, against;
    bool check = false, keep = false;
    for (int i = 1; i < argc; ++i) {
        const std::string word = argv[i];
        // An option without its value matches no branch below and ends in the help text.
        const bool more = i + 1 < argc;
        if (word == "counts" || word == "moves" || word == "pictures") {
            parts.push_back(word);
        } else if (word == "--check") {
            check = true;
        } else if (word == "--keep") {
            keep = true;
        } else if (word == "--write" && more) {
            write = argv[++i];
        } else if (word == "--against" && more) {
            against = argv[++i];
        } else if (word == "--processes" && more) {
            // atoi gives 0 for a word that is no number, which becomes one process.
            processes = std::max(1, std::atoi(argv[++i]));
        } else if (word == "--play" && i + 2 < argc) {
            // Plays at once and leaves, so a --processes that follows is not read.
            PlayGames(std::atoi(argv[i + 1]), static_cast<unsigned>(std::atoi(argv[i + 2])));
            return 0;
        } else {
            std::fputs(kHelp, word == "--help" ? stdout : stderr);
            return word == "--help" ? 0 : 2;
        }
    }
    if (parts.empty()) parts = {"counts", "moves", "pictures"};
    // Must come after the default is filled in, so that --check alone still does counts and moves.
    if (check || keep) std::erase(parts, "pictures");  // they depend on the fonts and libraries of the machine
    // Read in full before the long work, so an unreadable file fails early, and --write may name
    // the same file.
    const auto old = against.empty() ? std::map<std::string, std::string>() : ReadDetails(against);
    std::vector<Entry> all;
    std::string summary;
    bool as_kept = true;
    for (const std::string& part : parts) {
        const std::vector<Entry> entries = part == "counts"  ? Counts(ReadGames())
                                           : part == "moves" ? Moves(ReadGames())
                                                             : Pictures();
        summary += part + std::string(10 - part.size(), ' ') + NumberOf(entries) + "  " +
                   std::to_string(entries.size()) + (against.empty() ? "" : ", " + Compare(part, entries, old)) + "\n";
        // The &= does not short-circuit: a later part is still checked after an earlier one has
        // failed. With both options the check runs before Keep.
        if (check) as_kept &= IsAsKept(part, entries);
        if (keep) Keep(part, entries);
        all.insert(all.end(), entries.begin(), entries.end());
    }
    // Held back until here so that the differences Compare prints do not split the summary.
    std::printf("%s", summary.c_str());
    if (!as_kept)
        std::puts(
            "Counts or moves have changed. If this is intended, update the fingerprint with build/fingerprint --keep");
    if (!write.empty()) {
        std::ofstream out(write);
        for (const Entry& entry : all) out << entry.name << '\t' << entry.value << '\n';
        // Flushing brings out errors still hidden in the buffer, and a file that could not be
        // opened fails here too.
        if (!out.flush()) throw std::runtime_error("cannot write " + write);
    }
    return as_kept ? 0 : 1;
} catch (const std::exception& error) {
    std::fprintf(stderr, "fingerprint: %s\n", error.what());
    return 2;
}
