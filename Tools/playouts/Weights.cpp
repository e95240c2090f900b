// Writes three tables of how often each kind of move is played in random games:
//   make_playout_weights <folder for assets>
// A row stands for what lies on the eight points around a move, a column for what the move does there. The first table
// knows shapes, the second only what is captured or lost, and in the third all moves are equal.

#include <zlib.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <string>
#include <vector>

namespace {

enum { kEmpty, kOwn, kOpponent, kOutside };
enum { kSouth, kWest, kNorth, kEast, kSouthWest, kNorthWest, kNorthEast, kSouthEast };
using Around = std::array<int, 8>;

const int kRows = 1108, kColumns = 256;
using Table = std::vector<uint32_t>;

Around Unpack(int code) {
    Around around;
    for (int i = 0; i < 8; ++i) around[i] = code >> 2 * i & 3;
    return around;
}

int Pack(const Around& around) {
    int code = 0;
    for (int i = 0; i < 8; ++i) code |= around[i] << 2 * i;
    return code;
}

Around Turned(const Around& a) {
    return {a[kEast], a[kSouth], a[kWest], a[kNorth], a[kSouthEast], a[kSouthWest], a[kNorthWest], a[kNorthEast]};
}
Around Mirrored(const Around& a) {
    return {a[kSouth], a[kEast], a[kNorth], a[kWest], a[kSouthEast], a[kNorthEast], a[kNorthWest], a[kSouthWest]};
}

// Whether the points are those around a move in the middle, at the upper edge or in the upper right corner
bool IsPossible(const Around& around) {
    int outside = 0;
    for (int i = 0; i < 8; ++i) outside |= (around[i] == kOutside) << i;
    const int edge = 1 << kNorth | 1 << kNorthWest | 1 << kNorthEast;
    return outside == 0 || outside == edge || outside == (edge | 1 << kEast | 1 << kSouthEast);
}

// One neighbourhood for each row, in the order in which the generator numbers them
std::vector<Around> Rows() {
    std::vector<Around> rows(1);  // the first is unused
    std::vector<bool> known(1 << 16);
    for (int code = 0; code < 1 << 16; ++code) {
        if (known[code] || !IsPossible(Unpack(code))) continue;
        rows.push_back(Unpack(code));
        for (Around around : {Unpack(code), Mirrored(Unpack(code))}) {
            for (int turn = 0; turn < 4; ++turn, around = Turned(around)) known[Pack(around)] = true;
        }
    }
    return rows;
}

// How natural a move is between these stones
uint32_t ShapeWeight(const Around& around) {
    const auto count = [&](int what, int first, int end) {
        return std::count(around.begin() + first, around.begin() + end, what);
    };
    const auto own = count(kOwn, 0, 4), opponent = count(kOpponent, 0, 4), outside = count(kOutside, 0, 4);
    const auto crosswise = count(kOpponent, 4, 8);
    if (own + outside == 4) return crosswise >= (outside ? 1 : 2) ? 5 : 0;  // an own eye, unless it is false
    if (opponent >= 2 && own == 0) return 40;                               // a cut or a wedge
    if (opponent == 1 && count(kOwn, 4, 8) > 0) return 30;                  // around the head of a stone
    if (opponent > 0) return 20;
    if (own > 0) return 12;
    return count(kEmpty, 0, 8) == 8 ? 4 : 8;
}

uint32_t Weight(uint32_t shape, int column) {
    const bool near_last = column & 1;
    const int own_in_atari = column >> 1 & 3, opponents_in_atari = column >> 3 & 3;
    const bool self_atari = column & 1 << 6;
    uint32_t weight = shape;
    if (opponents_in_atari) weight = std::max(weight, 10u) * 10 * opponents_in_atari;
    if (own_in_atari && !self_atari) weight = std::max(weight, 10u) * 6 * own_in_atari;
    if (self_atari && !opponents_in_atari) weight = (weight + 9) / 10;
    return near_last ? 5 * weight : weight;
}

void Write(const std::filesystem::path& path, const Table& table) {
    std::vector<unsigned char> bytes;
    for (uint32_t value : table) {
        for (int shift = 0; shift < 32; shift += 8) bytes.push_back(static_cast<unsigned char>(value >> shift));
    }
    uLongf size = compressBound(bytes.size());
    std::vector<unsigned char> packed(size);
    compress2(packed.data(), &size, bytes.data(), bytes.size(), Z_BEST_COMPRESSION);
    std::ofstream out(path, std::ios::binary);
    out.write(reinterpret_cast<const char*>(packed.data()), static_cast<std::streamsize>(size));
    if (out.flush()) return;
    std::cerr << path.string() << ": cannot be written\n";
    std::exit(1);
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 2) {
        std::cerr << "make_playout_weights <folder for assets>\n";
        return 2;
    }
    const std::vector<Around> rows = Rows();
    if (rows.size() != kRows) {
        std::cerr << "make_playout_weights: " << rows.size() << " neighbourhoods in place of " << kRows << "\n";
        return 1;
    }
    Table shapes, captures, equal(kRows * kColumns, 1);
    for (const Around& around : rows) {
        for (int column = 0; column < kColumns; ++column) {
            shapes.push_back(Weight(ShapeWeight(around), column));
            captures.push_back(Weight(ShapeWeight(around) ? 10 : 0, column));
        }
    }
    const std::filesystem::path folder = arguments[1];
    std::filesystem::create_directories(folder);
    Write(folder / "ai_01.dat", shapes);
    Write(folder / "ai_02.dat", captures);
    Write(folder / "ai_03.dat", equal);
}
