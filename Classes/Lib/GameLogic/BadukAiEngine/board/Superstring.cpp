#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// The liberties of a string tell little if there are friendly strings beside it that cannot be cut off. Together they
// are a superstring.

namespace zavgo {

enum class Links {
    Conservative,  // through points where the opponent would be in self-atari
    Generous,      // like Conservative, but not where the opponent would take a ko; also over strings that are lost
    Neighbors      // through points where the opponent would have fewer than two liberties
};

const int LIBERTY_ROOM = 8;

// Grows a superstring from one string. The caller asks for stones, liberties or adjacent strings by giving a list.
class SuperstringBuilder {
public:
    int* stones = nullptr;
    int* libs = nullptr;
    int* adj = nullptr;
    int num_stones = 0, num_libs = 0, num_adj = 0;

    SuperstringBuilder(Links links, int liberty_limit) : m_links(links), m_liberty_limit(liberty_limit) {}

    // With proper set, liberties and neighbours of the string itself are left out.
    void Build(int str, bool proper) {
        m_color = board[str];
        Add(str, !proper);
        for (int i = 0; i < m_walk_count; i++) {
            for (int k = 0; k < 4; k++) {
                LookAround(m_walk[i], delta[k], delta[(k + 1) % 4]);
                if (libs && num_libs == LIBERTY_ROOM) return;
            }
        }
    }

private:
    Links m_links;
    int m_liberty_limit;
    int m_color = EMPTY;
    int m_walk[BOARD_POINTS], m_walk_count = 0;  // stones to look around from
    signed char m_seen[BOARDSIZE] = {};          // own stones, and origins of examined opponent strings
    signed char m_liberty_seen[BOARDSIZE] = {}, m_adjacent_seen[BOARDSIZE] = {};

    void Add(int str, bool collect) {
        const int count = findstones(str, BOARD_POINTS, m_walk + m_walk_count);
        mark_string(str, m_seen, 1);
        if (stones && collect) {
            std::copy_n(m_walk + m_walk_count, count, stones + num_stones);
            num_stones += count;
        }
        m_walk_count += count;
        if (libs) AddLiberties(str, count, collect);
        if (adj) AddNeighbors(str, collect);
    }

    void AddLiberties(int str, int stone_count, bool collect) {
        int own[ALL_LIBERTIES];
        const int count = findlib(str, ALL_LIBERTIES, own);
        if (m_liberty_limit > 0 && count > m_liberty_limit) {
            m_walk_count -= stone_count;
            collect = false;
        }
        for (int i = 0; i < count && num_libs < LIBERTY_ROOM; i++) {
            if (m_liberty_seen[own[i]]) continue;
            m_liberty_seen[own[i]] = 1;
            if (collect) libs[num_libs++] = own[i];
        }
    }

    void AddNeighbors(int str, bool collect) {
        int own[STRING_LIST_ROOM];
        const int count = chainlinks(str, own);
        for (int i = 0; i < count; i++) {
            if (m_adjacent_seen[own[i]] || (m_liberty_limit > 0 && countlib(own[i]) > m_liberty_limit)) continue;
            m_adjacent_seen[own[i]] = 1;
            if (collect) adj[num_adj++] = own[i];
        }
    }

    bool IsNewFriend(int pos) const { return board[pos] == m_color && !m_seen[pos]; }
    void AddFriend(int pos) {
        if (IsNewFriend(pos)) Add(pos, true);
    }

    bool OpponentMayEnter(int pos) const {
        const int other = OTHER_COLOR(m_color);
        if (m_links == Links::Neighbors) return approxlib(pos, other, 2, nullptr) >= 2;
        return !is_self_atari(pos, other) || (m_links == Links::Generous && is_ko(pos, other, nullptr));
    }

    // Adds the strings that a stone reaches in one direction and to one side of it.
    void LookAround(int stone, int ahead, int aside) {
        const int next = stone + ahead, corner = next + aside, beside = stone + aside;
        if (board[next] == GRAY) return;
        if (board[next] == EMPTY && !OpponentMayEnter(next)) {
            AddFriend(corner);
            AddFriend(next + ahead);
            AddFriend(next - aside);
        }
        const bool bamboo_joint = board[next] == m_color && board[corner] == EMPTY &&
                                  board[corner + aside] == m_color && board[beside] == EMPTY;
        if (bamboo_joint) AddFriend(beside + aside);
        if (board[next] == EMPTY && board[beside] == EMPTY) AddFriend(corner);
        if (m_links == Links::Generous) {
            AddBehindPrisoner(next);
            AddBehindPrisoner(corner);
        }
    }

    // An opponent's string that is lost links all friendly strings around it.
    void AddBehindPrisoner(int pos) {
        if (board[pos] != OTHER_COLOR(m_color)) return;
        const int origin = find_origin(pos);
        if (m_seen[origin]) return;
        m_seen[origin] = 1;
        int prisoners[BOARD_POINTS];
        const int count = findstones(pos, BOARD_POINTS, prisoners);
        const bool joins_more = std::any_of(prisoners, prisoners + count, [&](int stone) {
            return std::any_of(delta, delta + 8, [&](int step) { return IsNewFriend(stone + step); });
        });
        if (!joins_more || !attack(pos, nullptr) || find_defense(pos, nullptr)) return;
        for (int i = 0; i < count; i++) {
            for (int k = 0; k < 8; k++) AddFriend(prisoners[i] + delta[k]);
        }
    }
};

void find_superstring(int str, int* num_stones, int stones[]) {
    SuperstringBuilder builder(Links::Generous, 0);
    builder.stones = stones;
    builder.Build(str, false);
    *num_stones = builder.num_stones;
}

void find_superstring_conservative(int str, int* num_stones, int stones[]) {
    SuperstringBuilder builder(Links::Conservative, 0);
    builder.stones = stones;
    builder.Build(str, false);
    *num_stones = builder.num_stones;
}

void find_superstring_liberties(int str, int* num_libs, int libs[], int liberty_limit, bool proper) {
    SuperstringBuilder builder(Links::Conservative, liberty_limit);
    builder.libs = libs;
    builder.Build(str, proper);
    *num_libs = builder.num_libs;
}

void find_superstring_stones_and_liberties(int str, int* num_stones, int stones[], int* num_libs, int libs[],
                                           int liberty_limit) {
    SuperstringBuilder builder(Links::Conservative, liberty_limit);
    builder.stones = stones;
    builder.libs = libs;
    builder.Build(str, false);
    *num_stones = builder.num_stones;
    *num_libs = builder.num_libs;
}

static void list_neighbors(int str, int* num_adj, int adj[], int liberty_limit, bool proper) {
    SuperstringBuilder builder(Links::Neighbors, liberty_limit);
    builder.adj = adj;
    builder.Build(str, proper);
    *num_adj = builder.num_adj;
}

void superstring_chainlinks(int str, int* num_adj, int adj[], int liberty_limit) {
    list_neighbors(str, num_adj, adj, liberty_limit, false);
}

void proper_superstring_chainlinks(int str, int* num_adj, int adj[], int liberty_limit) {
    list_neighbors(str, num_adj, adj, liberty_limit, true);
}

}  // namespace zavgo
