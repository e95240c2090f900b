// Counts the books in recorded games and prints them. It is no step of the build; see README.md.

#include <iostream>

#include "Books.h"

using namespace books;

static const char kHelp[] =
    "count_books openings GAMES...\n"
    "count_books corners PROFESSIONAL_GAMES AMATEUR_GAMES DRAWN_PATTERNS\n"
    "count_books joseki PROFESSIONAL_GAMES\n";

static Games Read(const std::string& path) { return games::Read(path, kLines, games::Use::Learning); }

int main(int count, char** arguments) try {
    const std::vector<std::string> words(arguments + 1, arguments + count);
    if (words.size() >= 2 && words[0] == "openings") {
        Games all;
        for (size_t i = 1; i < words.size(); ++i) std::ranges::move(Read(words[i]), std::back_inserter(all));
        CountOpenings(all, std::cout);
    } else if (words.size() == 4 && words[0] == "corners") {
        CountCorners(Read(words[1]), Read(words[2]), words[3], std::cout);
    } else if (words.size() == 2 && words[0] == "joseki") {
        // Players study this book, and nothing is measured with it, so every game counts.
        Games all = Read(words[1]);
        std::ranges::move(games::Read(words[1], kLines, games::Use::Measuring), std::back_inserter(all));
        CountJoseki(all, std::cout);
    } else {
        std::cerr << kHelp;
        return 2;
    }
    return 0;
} catch (const std::exception& fault) {
    std::cerr << fault.what() << "\n";
    return 1;
}
