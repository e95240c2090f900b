#pragma once

#include <functional>
#include <string>
#include <vector>

// One line of a fingerprint: what was judged, and the judgement
struct Entry {
    std::string name, value;
};

// A game of the move generator against itself; a point is two letters, column then row, from `a`, and `--` a pass.
// Black begins.
struct PlayedGame {
    int lines = 0;
    std::string moves;

    int Count() const { return static_cast<int>(moves.size()) / 2; }
    bool IsPass(int move) const { return moves[2 * move] == '-'; }
    int Column(int move) const { return moves[2 * move] - 'a'; }  // from 0
    int Row(int move) const { return moves[2 * move + 1] - 'a'; }
};

std::vector<PlayedGame> ReadGames();
void PlayGames(int number, unsigned seed);  // plays new ones and prints them in the form of games.txt

std::string NumberOf(const std::vector<Entry>& entries);

// --- Kept.cpp: the fingerprint in the repository
bool IsAsKept(const std::string& part, const std::vector<Entry>& entries);  // if not, prints what differs
void Keep(const std::string& part, const std::vector<Entry>& entries);

std::vector<Entry> Counts(const std::vector<PlayedGame>& games);
std::vector<Entry> Moves(const std::vector<PlayedGame>& games);
std::vector<Entry> Pictures();

// Divides the work among several processes, since the move generator keeps its state in globals. The entries come in
// the order of the work.
std::vector<Entry> Share(int pieces, const std::function<std::vector<Entry>(int)>& work);
inline int processes = 4;
