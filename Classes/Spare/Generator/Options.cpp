/*
 * Walks through argv and reports one option per call. A parser object lives for a single call;
 * what must last is in zg_optind and the two static variables below, so one command line has to be
 * finished before another is begun. Next finds the option word, moves it in front of the words
 * passed over, and leaves the rest to ShortOption or LongOption. The caller's argv is therefore
 * reordered along the way.
 */
#include "Spare/Generator/Options.h"

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <string>

namespace zavgo {

static char* rest_of_word;  // letters still to come of a word like -abc
// Kept between calls, because a word like -abc takes several and only its last letter may need the
// argument.
static int following_word;  // index of the word after the current option

class OptionParser {
public:
    OptionParser(int argc, char* argv[], const char* optstring) : m_count(argc), m_words(argv), m_letters(optstring) {
        // The order sign must be consumed first, since the colon for quiet operation may stand
        // behind it.
        if (*m_letters == '+' || *m_letters == '-') m_order = *m_letters++;
        m_quiet = *m_letters == ':';
    }

    int Next(const zg_option options[], int* index) {
        zg_optarg = nullptr;
        if (zg_optind == 0) {
            zg_optind = 1;
            rest_of_word = nullptr;
        }
        // zg_optind stays on a word with several letters until the last of them is read.
        if (rest_of_word && *rest_of_word) return ShortOption();
        rest_of_word = nullptr;

        int found = zg_optind;
        while (!m_order && found < m_count && !IsOption(found)) found++;
        // Without an order sign the search has skipped the other words; with one it looks only at
        // the word at zg_optind. So the next test can succeed only for the sign -.
        if (found >= m_count || (m_order == '+' && !IsOption(found))) return END;
        if (!IsOption(found)) {
            zg_optarg = m_words[zg_optind++];
            return OTHER_WORD;
        }
        // Moving the option forward shifts only words before this index, so it stays right.
        following_word = found + 1;
        char* const word = BringForward(found);
        // A bare -- is stepped over and ends the options. Without a table of long options, --x is
        // read as short letters.
        if (word[1] == '-' && (options || !word[2])) {
            zg_optind++;
            return word[2] ? LongOption(word + 2, options, index) : END;
        }
        rest_of_word = word + 1;
        return ShortOption();
    }

private:
    static constexpr int END = -1, OTHER_WORD = 1, FAULTY = '?';
    int m_count;
    char** m_words;
    const char* m_letters;
    char m_order = 0;
    bool m_quiet;

    // A single dash is an ordinary word.
    bool IsOption(int i) const { return m_words[i][0] == '-' && m_words[i][1]; }

    // Moves a word to zg_optind, in front of the other words that were passed over.
    char* BringForward(int i) {
        // With zg_optind 1, the words a b -x become -x a b; those passed over keep their order.
        std::rotate(m_words + zg_optind, m_words + i, m_words + i + 1);
        return m_words[zg_optind];
    }

    // In "prog file -o out" the option has already moved to index 1 and zg_optind is 2. The word
    // out is brought from 3 to 2, which leaves file at 3 as the first other word. A word that
    // begins with a dash is taken too.
    bool TakeFollowingWord() {
        if (following_word >= m_count) return false;
        zg_optarg = BringForward(following_word);
        zg_optind++;
        return true;
    }

    int Complain(int option, const std::string& text, bool lacks_argument = false) const {
        zg_optopt = option;
        if (zg_opterr && !m_quiet) std::fprintf(stderr, "%s: %s\n", m_words[0], text.c_str());
        return lacks_argument && m_quiet ? ':' : FAULTY;
    }

    int ShortOption() {
        const char letter = *rest_of_word++;
        // The colon is a mark in optstring and can't be an option itself.
        const char* const known = letter == ':' ? nullptr : std::strchr(m_letters, letter);
        const bool takes_argument = known && known[1] == ':';
        if (takes_argument && *rest_of_word) zg_optarg = rest_of_word;
        // An argument uses up the rest of the word, as in -ofile. zg_optind has to advance before
        // TakeFollowingWord, which puts the argument there.
        if (takes_argument || !*rest_of_word) {
            rest_of_word = nullptr;
            zg_optind++;
        }
        if (!known) return Complain(letter, std::string("invalid option -- ") + letter);
        // With two colons only an attached argument counts, and the following word is left alone.
        if (takes_argument && known[2] != ':' && !zg_optarg && !TakeFollowingWord()) {
            return Complain(letter, std::string("option requires an argument -- ") + letter, true);
        }
        return letter;
    }

    int LongOption(char* text, const zg_option options[], int* index) {
        const size_t length = std::strcspn(text, "=");
        const zg_option* option = nullptr;
        int fitting = 0;
        for (const zg_option* candidate = options; candidate->name; candidate++) {
            if (std::strncmp(candidate->name, text, length) != 0) continue;
            option = candidate;
            const bool exact = !candidate->name[length];
            // An exact name beats longer ones: with level and levels in the table, --level is
            // accepted but --lev fits two and is ambiguous.
            fitting = exact ? 1 : fitting + 1;
            if (exact) break;
        }
        const auto called = [](const char* name) { return std::string("option `--") + name + "'"; };
        if (!option) return Complain(0, "unrecognized " + called(text));
        if (fitting > 1) return Complain(0, called(text) + " is ambiguous");

        // Text after = is the argument, even when empty. Without = only a required argument takes
        // the following word; an optional one leaves zg_optarg null.
        if (text[length]) {
            if (!option->has_arg) return Complain(option->val, called(option->name) + " doesn't allow an argument");
            zg_optarg = text + length + 1;
        } else if (option->has_arg == ZG_REQUIRED_ARGUMENT && !TakeFollowingWord()) {
            return Complain(option->val, called(option->name) + " requires an argument", true);
        }
        if (index) *index = static_cast<int>(option - options);
        if (!option->flag) return option->val;
        *option->flag = option->val;
        return 0;
    }
};

int zg_getopt_long(int argc, char* argv[], const char* optstring, const zg_option options[], int* index) {
    return OptionParser(argc, argv, optstring).Next(options, index);
}

int zg_getopt(int argc, char* argv[], const char* optstring) {
    return zg_getopt_long(argc, argv, optstring, nullptr, nullptr);
}

}  // namespace zavgo
