/*
 * Stores a short code for each judgement in a text file and compares later results with it.
 * IsAsKept and Keep both turn entries into words with WordsOf and load the file with Read, so what
 * Keep writes has to come back word for word. Words are separated by white space, one that ends
 * with a colon opens a part, and lines that begin with `#`, as the heading's do, are skipped.
 */
#include <cstdio>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

#include "Parts.h"

// The fingerprint in the repository: for every part its number, then a short word for each judgement

static const char kHeading[] =
    R"(# What build/fingerprint --check compares with: for each game of games.txt, a code for each of its twelve counts, and
# a move. If a commit is meant to change some of them, write this file anew with build/fingerprint --keep.
)";

using Words = std::vector<std::string>;  // the first is the number

static std::map<std::string, Words> Read() {
    std::ifstream in(KEPT_FILE);
    std::map<std::string, Words> parts;
    Words* part = nullptr;
    for (std::string line, word; std::getline(in, line);) {
        if (line.starts_with('#')) continue;
        for (std::istringstream words(line); words >> word;) {
            if (word.ends_with(':')) {
                // The pointer stays good while more parts are added, since a std::map never moves
                // its elements.
                part = &parts[word.substr(0, word.size() - 1)];
            } else if (part) {
                part->push_back(word);
            }
        }
    }
    return parts;
}

static Words WordsOf(const std::vector<Entry>& entries) {
    constexpr size_t kShort = 4;
    Words words = {NumberOf(entries)};
    // A value of up to four characters stays readable, such as `pass`; a longer one becomes the
    // first four characters of its own number.
    for (const Entry& entry : entries)
        words.push_back(entry.value.size() <= kShort ? entry.value : NumberOf({entry}).substr(0, kShort));
    return words;
}

bool IsAsKept(const std::string& part, const std::vector<Entry>& entries) {
    const Words now = WordsOf(entries), kept = Read()[part];
    if (now == kept) return true;
    if (now.size() != kept.size()) std::printf("other %s than before\n", part.c_str());
    // The number comes first, so word i belongs to entry i - 1. Lists of unequal length can't be
    // paired, and only the line above is printed.
    for (size_t i = 1; i < now.size() && now.size() == kept.size(); ++i) {
        if (now[i] != kept[i])
            std::printf("%s: %s, now %s\n", entries[i - 1].name.c_str(), kept[i].c_str(), now[i].c_str());
    }
    return false;
}

void Keep(const std::string& part, const std::vector<Entry>& entries) {
    constexpr size_t kWordsInLine = 12;
    // This has to come before the file is opened for writing, which empties it: the other parts
    // would be lost.
    std::map<std::string, Words> parts = Read();
    parts[part] = WordsOf(entries);
    std::ofstream out(KEPT_FILE);
    out << kHeading;
    for (const auto& [name, words] : parts) {
        out << '\n' << name << ": " << words[0];
        for (size_t i = 1; i < words.size(); ++i) out << (i % kWordsInLine == 1 ? '\n' : ' ') << words[i];
        out << '\n';
    }
    if (!out.flush()) throw std::runtime_error("cannot write " KEPT_FILE);
}
