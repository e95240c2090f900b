/*
 * Replays recorded games to twelve stages and turns each position into text. The moves become a
 * list of stones, one engine manager counts them, and the result is a mark for each point, a space
 * and the number of unsettled points.
 */
#include <algorithm>
#include <memory>

#include "GameLogic/BadukEngineManager.h"
#include "Parts.h"

// Counts the board after this many moves: marks for all points as in boards/CountedBoard.h, then how many are
// unsettled.
static std::string CountAfter(const PlayedGame& game, int moves) {
    static const auto manager = std::make_unique<CBadukEngineManager>();
    std::vector<uint8_t> list;
    for (int i = 0; i < moves; ++i) {
        // A pass adds no stone, but i still advances, so the colour taken from its parity stays
        // right for the moves after it.
        if (game.IsPass(i)) continue;
        list.insert(list.end(), {static_cast<uint8_t>(1 + i % 2), static_cast<uint8_t>(1 + game.Column(i)),
                                 static_cast<uint8_t>(1 + game.Row(i)), 0});
    }
    uint8_t map[361] = {};
    int n[4], unsettled = 0;
    manager->Engine_ProcessAll(game.lines, 0, list.data(), static_cast<int>(list.size()), map, &n[0], &n[1], &n[2],
                               &n[3], false, 1, 0, 0, false);
    std::string marks;
    for (int y = 0; y < game.lines; ++y) {
        // The map keeps a stride of 19 on smaller boards too: on 9 lines, column 2 of row 3 is at
        // 41. The marks are taken before IsGyegaStatus gets the map.
        for (int x = 0; x < game.lines; ++x) marks += ".XOxobw"[map[x * 19 + y]];
    }
    manager->m_CalcEngine.SaveProcessData();
    manager->m_CalcEngine.IsGyegaStatus(game.lines, 3, &unsettled, map, 0, false);
    return marks + " " + std::to_string(unsettled);
}

// Counts every game at its end, and eleven times before.
std::vector<Entry> Counts(const std::vector<PlayedGame>& games) {
    return Share(static_cast<int>(games.size()), [&](int number) {
        const PlayedGame& game = games[number];
        std::vector<Entry> entries;
        for (int part = 1; part <= 12; ++part) {
            // With 250 moves this gives 20, 41, 62 and so on up to 250.
            const int moves = game.Count() * part / 12;
            entries.push_back({"count of game " + std::to_string(number + 1) + " after move " + std::to_string(moves),
                               CountAfter(game, moves)});
        }
        return entries;
    });
}
