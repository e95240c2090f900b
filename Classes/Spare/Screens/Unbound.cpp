/*
 * Serves several screens with short messages, a stored checkbox and small calculations that turn
 * raw values into codes or map entries. Territory is found in two passes: GetTerritory scales the
 * engine's values, then GetTerritorySub decides the points still at zero from their neighbours.
 * The map counts from 0, while PointOf is given coordinates from 1.
 */
#include "Spare/Screens/Unbound.h"

#include "BadukAiEngine/MyZavGoEngine.h"
#include "Opponent/ChooseMove.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"

void menuCloseCallback() { Director::get().end(); }

void callback_shop(Node* screen) {
    My_PlaySound(kClick);
    Alarm_msg(screen, Txt::ShopNotHere, 2);
}

void RefuseExchange(Node* screen) { Alarm_msg(screen, Txt::ExchangeNotHere, 2); }

void callback_chaksutype(Node* screen, int tag) {
    const bool on = !Stored::ConfirmStones.Get();
    Stored::ConfirmStones.Set(on);
    Safe_RemoveChildTag(screen, {tag});
    const char* box = on ? "popup/display/option_checkbox_on.webp" : "popup/display/option_checkbox_off.webp";
    Make_Sprite(screen, {.file = box, .x = -128, .y = 550, .z = 4, .tag = tag});
}

void Popup_WorkingMsg(Node* layer) {
    My_PlaySound(kClick);
    Show_Message(layer, {.text = Txt::NotReadyYet});
}

int MannerInfo(const S_RES_USER_DETAILINFO& d) {
    const auto reaches = [](int64_t part, int64_t whole, int percent) {
        // The first test prevents a division by zero; the percentage is rounded down.
        return whole >= 1 && part * 100 / whole >= percent;
    };
    const int64_t uncounted = int64_t{d.games} - d.counted_games;
    if (reaches(d.manner_108, uncounted, 50)) return 1;
    if (reaches(int64_t{2} * d.manner_96, uncounted, 70)) return 2;
    return reaches(d.left_early, d.manner_96, 50) ? 3 : 0;
}

int GetRotateValue(int current, int target) {
    // From 3 to 5 the difference 2 grows through 18 and 34 to 50.
    int value = target - current;
    while (value < 35) value += 16;
    return value;
}

int ComputerMoveProcess(int answer, int x, int y) { return answer < 0 ? 2 : x < 0 && y < 0 ? 1 : 0; }

// Skipped points keep what the map held before, so the caller must pass it zeroed.
void GetTerritory(TerritoryMap& map, int& negative, int& positive, bool fill) {
    negative = positive = 0;
    const auto each_open_point = [&](auto visit) {
        for (int x = 0; x < kSmallBoard; ++x)
            for (int y = 0; y < kSmallBoard; ++y)
                if (zavgo::move_influence.safe[PointOf({x + 1, y + 1})] != 1) visit(x, y);
    };
    const auto write = [&](int x, int y, int tenths) {
        map[y][x] = static_cast<signed char>(tenths);
        negative += map[y][x] < 0;
        positive += map[y][x] > 0;
    };
    each_open_point([&](int x, int y) {
        if (const float value = zavgo::move_influence.territory_value[PointOf({x + 1, y + 1})]; value != 0)
            write(x, y, static_cast<int>(value * 10));
    });
    if (!fill) return;
    // Works in place: points filled earlier count as neighbours of later ones, so the scan order
    // matters.
    each_open_point([&](int x, int y) {
        if (map[y][x] == 0) write(x, y, GetTerritorySub(map, x, y));
    });
}

int GetTerritorySub(const TerritoryMap& map, int x, int y) {
    int lead = 0;
    // Only signs count: two positive neighbours against one negative give 10, a tie gives 0.
    for (const auto& [a, b] : {std::pair{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}})
        if (a >= 0 && a < kSmallBoard && b >= 0 && b < kSmallBoard) lead += (map[b][a] > 0) - (map[b][a] < 0);
    return lead > 0 ? 10 : lead < 0 ? -10 : 0;
}
