// Turns the descriptions of patterns into the tables that the move generator is built with:
//   make_patterns <list of names> <folder for sources> <folder for assets> <description>...
// writes one source for each description with the functions of its patterns, Databases.cpp with all tables, and the
// automata that are too large to be compiled in. Any fault ends it with status 1, and nothing is written.
//   make_patterns --progress <list of names> <description>...
// tells how many patterns of each family are drawn, and which are not.

#include <zlib.h>

#include <algorithm>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>

#include "Patterns.h"

namespace fs = std::filesystem;
using namespace Patterns;

namespace {

// One heading in the list of names with the patterns below it. Several families may share a
// database, and their order decides the order of its patterns.
struct Family {
    const Database* database = nullptr;
    std::string title;
    std::vector<std::string> names;
};

// "A1..A3" stands for A1, A2 and A3.
void AddNames(std::vector<std::string>& names, const std::string& word) {
    const size_t dots = word.find("..");
    if (dots == std::string::npos) {
        names.push_back(word);
        return;
    }
    // The end of the range is read at the same offset as its start, so both need a prefix of the
    // same length. In "EB12..EB15" the digits begin at 2 and the dots at 4, so the last number is
    // read from 8. stoi stops at the dots by itself.
    const size_t number = word.find_first_of("0123456789");
    const int last = std::stoi(word.substr(dots + 2 + number));
    for (int i = std::stoi(word.substr(number)); i <= last; ++i) {
        names.push_back(word.substr(0, number) + std::to_string(i));
    }
}

// A line at the margin names a database, and a family when it has several; the lines below it name the
// patterns.
std::vector<Family> ReadNames(const std::string& path) {
    std::ifstream in(path);
    // After this fault the loop below ends at once and the list is empty; main stops when it looks
    // at the number of faults.
    if (!in) Fault({}, path + ": cannot be read");
    std::vector<Family> families;
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
        if (line.empty() || line[0] == '#') continue;
        std::istringstream words(line);
        // Only a space counts as indentation; a line that begins with anything else is a heading.
        if (line[0] != ' ') {
            std::string database;
            words >> database;
            // A heading with an unknown database is kept too, so that the names below it do not
            // fall to the family before.
            families.push_back({FindDatabase(database), line, {}});
            if (!families.back().database)
                Fault({}, path + ":" + std::to_string(number) + ": no such database: " + database);
            continue;
        }
        for (std::string word; words >> word && !families.empty();) AddNames(families.back().names, word);
    }
    return families;
}

using Key = std::pair<const Database*, std::string>;

// The patterns of each database in the order of the list of names
std::map<const Database*, std::vector<const Pattern*>> Sort(const std::vector<std::vector<Pattern>>& files,
                                                            const std::vector<Family>& families) {
    // The maps hold pointers into `files`, which must not change or go away while the sorted lists
    // are in use. Names and shapes need to be unique only within a database.
    std::map<Key, const Pattern*> drawn;
    std::map<std::pair<const Database*, std::string>, const Pattern*> shapes;
    for (const std::vector<Pattern>& file : files) {
        for (const Pattern& pattern : file) {
            if (!drawn.try_emplace({pattern.database, pattern.name}, &pattern).second) {
                Fault(pattern.spot, pattern.name + " is drawn twice");
            }
            const auto [twin, is_new] = shapes.try_emplace({pattern.database, Shape(pattern)}, &pattern);
            // Two drawings of the same shape may stand side by side if either has a condition or
            // their helpers differ. Each is compared with the first of its shape.
            const bool is_told_apart =
                is_new || pattern.condition || twin->second->condition || pattern.helper != twin->second->helper;
            if (!is_told_apart) {
                Fault(pattern.spot,
                      pattern.name + " looks like " + twin->second->name + ", and neither has a condition");
            }
        }
    }
    std::map<const Database*, std::vector<const Pattern*>> sorted;
    for (const Family& family : families) {
        for (const std::string& name : family.names) {
            const auto found = drawn.find({family.database, name});
            // A name without a drawing is no fault: the list may run ahead of the drawings, and
            // --progress tells what is missing.
            if (found == drawn.end()) continue;
            sorted[family.database].push_back(found->second);
            // What is left in the end was drawn but not listed. This also keeps a name that is
            // listed twice from entering the table twice.
            drawn.erase(found);
        }
    }
    for (const auto& [key, pattern] : drawn) Fault(pattern->spot, pattern->name + " is missing in the list of names");
    return sorted;
}

// The list holds the patterns of all families of the database, so each name is looked up in it
// instead of taking its length. With two of five missing the line ends in ": 3 of 5; missing: A4
// A5".
void ShowProgress(const Family& family, const std::vector<const Pattern*>& database) {
    size_t drawn = 0;
    std::string missing;
    for (const std::string& name : family.names) {
        if (std::ranges::find(database, name, &Pattern::name) != database.end())
            ++drawn;
        else
            missing += " " + name;
    }
    std::cout << family.title << ": " << drawn << " of " << family.names.size()
              << (missing.empty() ? "" : "; missing:" + missing) << "\n";
}

// A file that would stay the same is left alone, so that it is not compiled again.
void Write(const fs::path& path, const std::string& text) {
    std::ifstream old(path, std::ios::binary);
    if (old && std::string(std::istreambuf_iterator<char>(old), {}) == text) return;
    std::ofstream out(path, std::ios::binary);
    out << text;
    // Flushing here brings out errors that buffering would hide until the file is closed, such as
    // a full disk.
    if (!out.flush()) Fault({}, path.string() + ": cannot be written");
}

// Writes the lower 16 bits, low byte first: 300 becomes 2C 01, and -2 becomes FE FF. Higher bits
// are lost without notice, which is why CheckSize comes before.
void Append(std::string& bytes, int value) {
    for (unsigned shift : {0u, 8u}) bytes += static_cast<char>(static_cast<unsigned>(value) >> shift & 0xFF);
}

void WritePacked(const fs::path& path, const std::string& bytes) {
    const size_t kRoom = 1999999;  // the most that the generator can read
    // The limit concerns the bytes before packing, since the reader needs room for them unpacked.
    if (bytes.size() > kRoom) Fault({}, path.string() + ": the automaton has grown too large");
    // compressBound gives the most that packing can need, so the buffer suffices. compress2 then
    // sets `size` to the length really used, and the rest is cut off.
    std::string packed(compressBound(bytes.size()), '\0');
    uLongf size = packed.size();
    compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(bytes.data()),
              bytes.size(), Z_BEST_COMPRESSION);
    packed.resize(size);
    Write(path, packed);
}

void WriteAssets(const fs::path& folder, const Database& database, const Automaton& automaton) {
    std::string states, links;
    for (size_t i = 0; i < automaton.states.size(); ++i) {
        // Jumps are stored as distances: from state 5 to state 9 as 4. Zero is free to mean no
        // jump, because BuildAutomaton appends the states of the next step behind the present
        // ones, so that a real distance is at least 1.
        for (int next : automaton.states[i].next) Append(states, next ? next - static_cast<int>(i) : 0);
        Append(states, automaton.states[i].link);
    }
    for (size_t i = 0; i < automaton.links.size(); ++i) {
        Append(links, automaton.links[i].pattern);
        // The first link only marks the end of a chain, so its second field can carry the
        // checksum, of which the lower 16 bits are kept.
        Append(links, i == 0 ? static_cast<int>(Checksum(automaton)) : automaton.links[i].next);
    }
    WritePacked(folder / database.states_asset, states);
    WritePacked(folder / database.links_asset, links);
}

// Jumps and links have 16 bits.
void CheckSize(const Database& database, const Automaton& automaton) {
    // Links are numbered from the start, without sign, so their count is limited to 65535. For
    // jumps only the distance matters, up to 32767, and the number of states may be larger.
    bool fits = automaton.links.size() <= UINT16_MAX;
    for (size_t i = 0; i < automaton.states.size(); ++i) {
        for (int next : automaton.states[i].next) fits &= !next || next - static_cast<int>(i) <= INT16_MAX;
    }
    if (!fits) Fault({}, std::string(database.name) + ": the automaton has grown too large");
}

}  // namespace

int main(int count, char** arguments) {
    std::vector<std::string> words(arguments + 1, arguments + count);
    const bool progress = !words.empty() && words[0] == "--progress";
    // Where the descriptions begin: after the option and the list of names, or after the list and
    // the two folders. At least one description is required.
    const size_t first = progress ? 2 : 3;
    if (words.size() < first + 1) {
        std::cerr << "make_patterns <list of names> <folder for sources> <folder for assets> <description>...\n"
                     "make_patterns --progress <list of names> <description>...\n";
        return 2;
    }
    const std::vector<Family> families = ReadNames(words[progress ? 1 : 0]);
    std::vector<std::vector<Pattern>> files;
    for (size_t i = first; i < words.size(); ++i) {
        // All files are read before Sort takes pointers to their patterns; adding another
        // afterwards could move them.
        files.push_back(ReadFile(words[i]));
        for (const Pattern& pattern : files.back()) CheckFunctions(pattern);
    }
    // Not const, because looking up a database without patterns below adds an empty list for it.
    auto sorted = Sort(files, families);
    // Reading, checking and sorting only note their faults, so one run reports them all before it
    // ends here.
    if (FaultCount()) return 1;
    if (progress) {
        for (const Family& family : families) ShowProgress(family, sorted[family.database]);
        return 0;
    }

    std::string tables = "#include \"BadukAiEngine/patterns/Matchers.h\"\n\nnamespace zavgo {\n\n";
    std::map<const Database*, Automaton> automata;
    for (const Database& database : kDatabases) {
        const std::vector<const Pattern*>& patterns = sorted[&database];
        if (database.is_corner) {
            tables += CornerSource(database, patterns);
            continue;
        }
        Automaton& automaton = automata[&database];
        // A database that is not listed keeps an empty automaton, which passes the size check and
        // is handed to TableSource like the others.
        if (database.listed) automaton = BuildAutomaton(patterns);
        CheckSize(database, automaton);
        tables += TableSource(database, patterns, automaton);
    }
    // Building the tables can bring new faults, such as a corner that is too large, so this is
    // asked again before the first folder or file is made.
    if (FaultCount()) return 1;
    const fs::path sources = words[1], assets = words[2];
    fs::create_directories(sources);
    fs::create_directories(assets);
    Write(sources / "Databases.cpp", tables + "}  // namespace zavgo\n");
    for (size_t i = 0; i < files.size(); ++i) {
        const fs::path drawing = words[first + i];
        // The folder is part of the name, so that drawings with the same file name in different
        // folders do not overwrite each other: shapes/Hane.txt becomes shapes_Hane.cpp.
        const std::string name = drawing.parent_path().filename().string() + "_" + drawing.stem().string();
        Write(sources / (name + ".cpp"), FunctionsSource(files[i]));
    }
    for (const Database& database : kDatabases) {
        if (database.states_asset) WriteAssets(assets, database, automata[&database]);
    }
    // Faults from writing the sources and assets come after the last check and still have to make
    // the build fail.
    return FaultCount() ? 1 : 0;
}
