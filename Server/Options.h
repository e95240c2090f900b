#pragma once

#include <span>
#include <string>

#include "State/Records.h"

// What the command line can change. Seconds are those of the game's clock.
struct Options {
    std::string address = "127.0.0.1";
    std::string data{};         // folder of accounts and games; empty: nothing outlives the process
    int computer_players = 50;  // computer players that play each other; one more of each rank waits for people
    double pace = 0;            // seconds that a computer player thinks about a move; 0: like a person

    int main_seconds = 0;  // 0: what the players have chosen
    int periods = 3;
    int period_seconds = 30;

    int top_games = 0;  // games of computer players for which the move generator is used though nobody watches
    int seed = 0;       // 0: a new one at every start
    int version = CLIENT_VERSION;
    bool refuse = false;
    bool auto_join = false;
    bool match_at_login = false;
    bool no_offers = false;
    bool compress = false;
    bool bundle = false;
    int delay_ms = 0;
    int silent_after = -1, cut_after = -1;  // after this number of messages to a client; -1: never
    std::string control{};                  // path of the control socket
    int ends_after = 0;                     // seconds without a client; 0: never

    bool help = false;
};

std::string HelpText();

// One line that says what is wrong, empty when all is well.
std::string ReadOptions(std::span<char* const> words, Options& options);
