/*
 * Rates points of the generator's board by learnt weights. Look copies the stones and the last two
 * moves into this object, so it has to be called again whenever the board has changed, before
 * Score or Learn. Both turn a point into a few features, hashes of ever wider surroundings and of
 * the distance to the last moves, and each feature picks one weight from a large table. Learn
 * shifts these weights towards the move that was played.
 */
#pragma once

#include <algorithm>
#include <array>
#include <cmath>
#include <fstream>
#include <map>
#include <numeric>

#include "BadukAiEngine/board/Board.h"
#include "Survey.h"

namespace Shapes {

// Needs at least one score. Subtracting the best keeps exp from overflowing: 0 and log 3 become
// 1/3 and 1, then 0.25 and 0.75.
inline void ToChances(std::vector<float>& scores) {
    const float best = *std::ranges::max_element(scores);
    for (float& score : scores) score = std::exp(score - best);
    const float sum = std::accumulate(scores.begin(), scores.end(), 0.0f);
    for (float& score : scores) score /= sum;
}

// A score for a point: the sum of one weight for each ring of stones around it, and some for the last two moves
class Surroundings {
public:
    Surroundings() : m_weights(kTableSize) {
        // The fixed seed gives the same keys in every run, without which saved weights would be
        // meaningless. Changing the order of these loops or the rings changes the keys as well.
        std::mt19937 random(1);
        std::map<std::array<int, 3>, uint32_t> keys;
        for (size_t ring = 0; ring < std::size(kRings); ring++) {
            for (int i = 0; i < kSide * kSide; i++) {
                const int row = i / kSide - kMargin, column = i % kSide - kMargin, far = row * row + column * column;
                // A point belongs to the first ring that reaches it: 1 row and 2 columns away
                // gives 5, the fourth ring. The centre, at 0, is in none.
                if (far > kRings[ring] || far <= (ring ? kRings[ring - 1] : 0)) continue;
                Neighbour neighbour = {row * kStride + column, {}};
                for (int code = 0; code < kCodes; code++) {
                    for (int view = 0; view < 8; view++) {
                        const int r = view & 1 ? -row : row, c = view & 2 ? -column : column;
                        // Further out, liberties are ignored and stones differ by colour alone:
                        // codes 3, 5 and 7 all become 3.
                        const int seen = far > kLibertiesSeen && code > kOffBoard ? kOffBoard + 1 + code % 2 : code;
                        const std::array key = {view & 4 ? c : r, view & 4 ? r : c, seen};
                        // The same place and content get the same number from whichever view they
                        // are reached, which lets KeysOf match turned and mirrored surroundings.
                        neighbour.keys[code][view] = keys.try_emplace(key, random()).first->second;
                    }
                }
                m_rings[ring].push_back(neighbour);
            }
        }
    }

    // Takes the position from the generator's board.
    void Look(int color) {
        m_codes.fill(kOffBoard);
        for (int pos = 21; pos < zavgo::POINT_LIMIT; pos++) {
            if (!zavgo::ON_BOARD1(pos)) continue;
            // A chain of the given colour with 2 liberties is 2 * 2 + 1 = 5. Stones have at least
            // one liberty, so their codes start at 2 and stay clear of empty and off board.
            m_codes[Index(pos)] = zavgo::board[pos] == zavgo::EMPTY
                                      ? 0
                                      : 2 * std::min(zavgo::countlib(pos), 3) + (zavgo::board[pos] == color);
        }
        for (int back = 0; back < 2; back++) {
            m_last[back] = zavgo::move_history_pointer > back
                               ? zavgo::move_history_pos[zavgo::move_history_pointer - 1 - back]
                               : zavgo::NO_MOVE;
        }
    }

    bool Load(const std::string& path) {
        // False if the file is missing or too short; a short one has by then overwritten part of
        // the weights.
        return !!std::ifstream(path, std::ios::binary).read(reinterpret_cast<char*>(m_weights.data()), kTableBytes);
    }
    void Save(const std::string& path) const {
        std::ofstream(path, std::ios::binary).write(reinterpret_cast<const char*>(m_weights.data()), kTableBytes);
    }

    // A key for each ring, equal for points that look alike up to that ring
    using Keys = std::array<uint32_t, 9>;
    Keys KeysOf(int pos) const {
        Keys keys;
        uint32_t views[8] = {};
        const uint8_t* centre = &m_codes[Index(pos)];
        for (size_t ring = 0; ring < keys.size(); ring++) {
            for (const Neighbour& neighbour : m_rings[ring]) {
                const uint32_t* key = neighbour.keys[centre[neighbour.step]];
                // The views are not reset between rings, so a key covers everything within its
                // ring. The smallest of the eight is the same however the surroundings are turned.
                // The margin around m_codes keeps the steps inside the array.
                for (int view = 0; view < 8; view++) views[view] ^= key[view];
            }
            keys[ring] = *std::ranges::min_element(views);
        }
        return keys;
    }

    float Score(int pos) const { return Sum(FeaturesOf(pos)); }

    // Learns that the played move was better than some other points, mostly points near the last move.
    void Learn(int played, float rate) {
        // The played move stays at index 0, which the update below relies on. The board must still
        // be as Look saw it, before the move.
        m_rivals.assign(1, FeaturesOf(played));
        const auto rarity = [&](int pos) { return zavgo::board_size < 13 || Distance(pos, m_last[0]) <= 8 ? 2u : 12u; };
        std::vector<float> scores = {std::log(static_cast<float>(rarity(played)))};
        for (int pos = 21; pos < zavgo::POINT_LIMIT; pos++) {
            // Takes one point in 2 near the last move and one in 12 far from it. The logarithm of
            // that number is added to the score, so that one far point stands for the twelve it
            // was drawn from.
            if (zavgo::board[pos] != zavgo::EMPTY || pos == played || m_lot() % rarity(pos)) continue;
            m_rivals.push_back(FeaturesOf(pos));
            scores.push_back(std::log(static_cast<float>(rarity(pos))));
        }
        for (size_t i = 0; i < scores.size(); i++) scores[i] += Sum(m_rivals[i]);
        ToChances(scores);
        for (size_t i = 0; i < scores.size(); i++) {
            // With a rate of 0.1 and a chance of 0.25 for the played move, its weights rise by
            // 0.075; those of the others fall by 0.1 times their chance.
            for (const uint32_t feature : m_rivals[i]) m_weights[feature] += rate * ((i == 0) - scores[i]);
        }
    }

private:
    static constexpr int kRings[] = {1, 2, 4, 5, 8, 10, 13, 18, 25};  // squares of distances
    static const int kLibertiesSeen = 4, kMargin = 5, kSide = 2 * kMargin + 1, kStride = kMostLines + 2 * kMargin;
    static const int kOffBoard = 1, kCodes = 8;  // 0 is empty; from 2 on stones by liberties and colour
    // 2^25 weights need 25-bit indices, which the shift by 39 in Feature leaves of 64; the two
    // must change together.
    static const uint32_t kTableSize = 1 << 25, kTableBytes = kTableSize * sizeof(float);
    using Features = std::array<uint32_t, std::size(kRings) + 5>;
    struct Neighbour {
        int step;
        uint32_t keys[kCodes][8];
    };

    std::vector<Neighbour> m_rings[std::size(kRings)];
    std::vector<float> m_weights;
    std::array<uint8_t, kStride* kStride> m_codes = {};
    int m_last[2] = {};
    std::vector<Features> m_rivals;
    std::minstd_rand m_lot;

    static int Index(int pos) { return (zavgo::row_of(pos) + kMargin) * kStride + zavgo::column_of(pos) + kMargin; }
    static uint32_t Distance(int pos, int other) {
        if (other == zavgo::NO_MOVE) return 0;
        const int rows = std::abs(zavgo::row_of(pos) - zavgo::row_of(other)),
                  columns = std::abs(zavgo::column_of(pos) - zavgo::column_of(other));
        // One row and two columns give 3 + 2 = 5. The limit of 17 keeps the result below 32, as
        // FeaturesOf needs to pack two of them.
        return static_cast<uint32_t>(std::min(rows + columns + std::max(rows, columns), 17));
    }
    uint32_t Feature(uint32_t kind, uint32_t key) const {
        // The kind is part of the hash, so equal keys of different kinds usually get different
        // weights. Features that still collide share one.
        const auto feature = static_cast<uint32_t>(((uint64_t{kind} << 32 | key) * 0x9E3779B97F4A7C15) >> 39);
        __builtin_prefetch(&m_weights[feature]);
        return feature;
    }
    float Sum(const Features& features) const {
        float sum = 0;
        for (const uint32_t feature : features) sum += m_weights[feature];
        return sum;
    }

    Features FeaturesOf(int pos) const {
        Features features;
        const Keys keys = KeysOf(pos);
        uint32_t kind = 0;
        for (; kind < keys.size(); kind++) features[kind] = Feature(kind, keys[kind]);
        // How near the last two moves are, by themselves and with what stands next to the point; and the point's line,
        // by the size of the board and how far the game has come
        const uint32_t last = Distance(pos, m_last[0]), before = Distance(pos, m_last[1]);
        // On 19 lines, an edge distance of 3 at move 40 gives 3 + 190 + 200 * 4 = 993, as 80 / 19
        // is rounded down to 4.
        const auto line = static_cast<uint32_t>(zavgo::edge_distance(pos) + 10 * zavgo::board_size +
                                                200 * (zavgo::movenum * 2 / zavgo::board_size));
        for (const uint32_t key : {last * 32 + before, keys[1] + last, keys[3] + last, keys[1] + before, line}) {
            features[kind] = Feature(kind, key);
            kind++;
        }
        return features;
    }
};

}  // namespace Shapes
