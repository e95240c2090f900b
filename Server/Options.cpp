/*
 * Turns the command line into Options and writes the help text, both from one table. Each row
 * points to the member that its switch sets, and the type of that pointer decides how the value is
 * read. ReadOptions puts in its defaults, goes through the words, and checks the address last. An
 * empty string means success; anything else is the message for the user.
 */
#include "Server/Options.h"

#include <arpa/inet.h>

#include <charconv>
#include <cstdlib>
#include <variant>

// The help text for --top-games names this number too, so change both together.
static constexpr int kTopGames = 4;

// An empty variable counts as unset. With no XDG_DATA_HOME and an empty HOME, the folder is
// /tmp/.local/share/kestrune-server.
static std::string DefaultData() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/kestrune-server";
    const char* home = std::getenv("HOME");
    return std::string(home && *home ? home : "/tmp") + "/.local/share/kestrune-server";
}

namespace {
struct Switch {
    const char* name;
    const char* value;  // what stands for the value in the help text, nothing for a plain switch
    const char* help;
    // The member that the switch sets. A row without a value must point to a bool: ReadOptions
    // takes it as one without asking, and std::get throws for any other type.
    std::variant<bool Options::*, int Options::*, double Options::*, std::string Options::*> field;
    // Both ends are allowed. A row for a number that leaves them out would accept nothing but 0.
    int least = 0, most = 0;  // the range of a number
};
}  // namespace

// Defaults in brackets are just words for the reader: changing one here does not change what the
// server does.
static const Switch kSwitches[] = {
    {"--address", "ADDRESS", "loopback address to listen on: several servers run side by side (127.0.0.1)",
     &Options::address},
    {"--data", "DIR", "folder of accounts and games, - for none (~/.local/share/kestrune-server)", &Options::data},
    {"--computers", "N", "computer players that play each other, 0 for none at all (50)", &Options::computer_players, 0,
     1000},
    {"--top-games", "N", "how many of their games use the move generator even if nobody watches (4)",
     &Options::top_games, 0, 100},
    {"--pace", "SECONDS", "how long they think about a move (like a person)", &Options::pace, 0, 3600},
    {"--main", "SECONDS", "main time of every game (what the players have chosen)", &Options::main_seconds, 0, 36000},
    {"--periods", "N", "overtime periods (3)", &Options::periods, 0, 100},
    {"--period", "SECONDS", "length of one period (30)", &Options::period_seconds, 1, 600},
    {"--seed", "N", "use the same random numbers in every run", &Options::seed, 1, 1000000000},
    {"--version", "N", "version that the login server names (1002)", &Options::version, 0, 32767},
    {"--refuse", nullptr, "the login server refuses every client", &Options::refuse},
    {"--auto-join", nullptr, "an unknown client gets an account at once", &Options::auto_join},
    {"--match-at-login", nullptr, "pair users as soon as two have logged in", &Options::match_at_login},
    {"--no-offers", nullptr, "no adverts, wheel or lucky chance; computer players invite and challenge nobody",
     &Options::no_offers},
    {"--compress", nullptr, "compress bodies over 200 bytes", &Options::compress},
    {"--bundle", nullptr, "send several messages as one bundle", &Options::bundle},
    {"--delay", "MS", "hold every message back for this long", &Options::delay_ms, 0, 600000},
    {"--silent-after", "N", "send nothing after N messages to a client, of which two come from the login port",
     &Options::silent_after, 0, 1000000000},
    {"--cut-after", "N", "the same, but close the connection", &Options::cut_after, 0, 1000000000},
    {"--control", "SOCKET", "take commands on this Unix socket: its first one should be help", &Options::control},
    {"--ends-after", "SECONDS", "end after this time without a client (never)", &Options::ends_after, 0, 86400},
    {"--help", nullptr, "this text", &Options::help},
};

std::string HelpText() {
    std::string text = "kestrune-server: the local login and game server\n\n";
    for (const Switch& entry : kSwitches) {
        std::string line = std::string("  ") + entry.name + (entry.value ? std::string(" ") + entry.value : "");
        // Help starts at column 26, or two blanks after a longer switch: 16 characters are filled
        // up to 26, but 30 would become 32.
        line.resize(std::max<size_t>(line.size() + 2, 26), ' ');
        text += line + entry.help + "\n";
    }
    return text;
}

// Leaves the number alone unless the whole text is good. "12x", an empty text, a leading blank or
// plus sign, and a value too large for the type all fail.
template <class Number>
static bool ReadNumber(const std::string& text, const Switch& entry, Number& number) {
    Number value{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size()) return false;
    // Asks whether the value is inside and negates that. from_chars reads "nan" as a double, and
    // nan fails every comparison, so this form refuses it where "below or above" would let it
    // through.
    if (!(value >= entry.least && value <= entry.most)) return false;
    number = value;
    return true;
}

// The variant holds one type, so at most one branch runs. Words are taken as they are; only
// numbers can fail.
static std::string Read(const Switch& entry, const std::string& text, Options& options) {
    bool good = true;
    // get_if gives a pointer to the member pointer: the inner star fetches that, and .* applies it
    // to options.
    if (auto* number = std::get_if<int Options::*>(&entry.field)) good = ReadNumber(text, entry, options.**number);
    if (auto* number = std::get_if<double Options::*>(&entry.field)) good = ReadNumber(text, entry, options.**number);
    if (auto* word = std::get_if<std::string Options::*>(&entry.field)) options.** word = text;
    if (good) return {};
    return std::string(entry.name) + " takes a number from " + std::to_string(entry.least) + " to " +
           std::to_string(entry.most) + ", not \"" + text + "\"";
}

// Expects the words without the program's name. It stops at the first error, but what earlier
// words have set stays in options, and main relies on that for --help. If a switch is repeated,
// the last value counts.
std::string ReadOptions(std::span<char* const> words, Options& options) {
    options.data = DefaultData();
    options.top_games = kTopGames;
    for (size_t i = 0; i < words.size(); ++i) {
        const std::string word = words[i];
        const Switch* found = nullptr;
        for (const Switch& entry : kSwitches)
            if (word == entry.name) found = &entry;
        if (!found) return "Unknown switch \"" + word + "\": see --help";
        if (!found->value) {
            options.*std::get<bool Options::*>(found->field) = true;
            continue;
        }
        // The next word is the value whatever it looks like: "--data --help" names a folder and
        // prints no help.
        if (++i == words.size()) return word + " needs a value: " + found->value;
        if (std::string error = Read(*found, words[i], options); !error.empty()) return error;
    }
    if (options.data == "-") options.data.clear();
    in_addr parsed{};
    if (inet_pton(AF_INET, options.address.c_str(), &parsed) != 1 || ntohl(parsed.s_addr) >> 24 != IN_LOOPBACKNET)
        return "--address takes a loopback address such as 127.0.0.2, not \"" + options.address + "\"";
    return {};
}
