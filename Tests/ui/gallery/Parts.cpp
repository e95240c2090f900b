/*
 * Shows the parts of a game screen and the shared rows, lists and avatars, filled with players and
 * games that come out the same on each run. ShowScreen() makes a fresh set of parts in g_Screen
 * and then lets the caller's function build the picture with them; Show() runs the frames after
 * that. Play() fills an engine with stones, which the board views and small boards then draw.
 * ShowParts() runs the game pictures first and the single parts after them.
 */
#include "Gallery.h"

#include <cstdio>
#include <memory>

#include "Engine/Engine.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Avatar.h"
#include "UI/Banner.h"
#include "UI/BoardView.h"
#include "UI/CoinStrip.h"
#include "UI/Estimate.h"
#include "UI/GameClock.h"
#include "UI/NameCheck.h"
#include "UI/NoticeTicker.h"
#include "UI/Parts.h"
#include "UI/PlayerPanel.h"
#include "UI/Popup.h"
#include "UI/RecordCard.h"
#include "UI/ReplayBar.h"
#include "UI/Rows.h"
#include "UI/ScrollList.h"
#include "UI/SmallBoard.h"

// The parts that a screen has as its members. They live until the next ones are made.
struct ScreenParts {
    CPlayerPanel panels[2];
    CGameClock clock;
    CCoinStrip coins;
    CRecordCard cards;
    CEstimate estimate;
    CReplayBar replay;
    CNoticeTicker ticker;
};
// Holds the parts outside the functions that build a picture, because frames still run after such
// a function has returned.
static std::unique_ptr<ScreenParts> g_Screen;

static void ShowScreen(const std::string& name, const std::function<void(Layer*)>& make, float seconds = 0.5f) {
    Show(
        name,
        [&](Layer* layer) {
            // By now Show() has replaced the scene and run a frame, so the old parts go only after
            // the scene that used them has been replaced. Everything in make that touches g_Screen
            // relies on this line coming first.
            g_Screen = std::make_unique<ScreenParts>();
            make(layer);
        },
        seconds);
}

// A small popup made only for the gallery, so that the name check can be seen inside a frame with
// a field, its button and its answer.
class FieldsPopup : public UI_PopupWindowBase {
public:
    FieldsPopup() {
        MakeFrame({.title = Text(Txt::NicknameChangeTitle)});
        // The check is tied to m_Fields here, and the name is put into field 0 at the end. Its
        // tags 100, 5 and 6 have to differ from 4 and 3 of the two buttons below.
        m_Check.Create(m_pContentLayer, m_Fields, {.field_tag = 100, .button_tag = 5, .answer_tag = 6});
        AddButton({.look = kMain, .text = Text(Txt::Change), .x = -150, .y = 190, .z = 4, .tag = 4});
        AddButton({.look = kSecond, .text = Text(Txt::Cancel), .x = 150, .y = 190, .z = 4, .tag = 3});
        m_Fields.Set(0, ByNation("바둑두는고양이", "下棋的猫", "囲碁をうつ猫", "Playing Cat"));
    }
    CNameCheck m_Check;
};

// Makes a player from a number, the same one each time. Odd and even numbers differ in rank and
// avatar; number 0 alone has an animal and number 1 alone a fame title. The names are in several
// scripts whatever language is in use, so that each language has to draw foreign ones as well.
static USER_RECORD Player(int number) {
    static const char* const names[] = {"바둑두는고양이와강아지", "Black Kestrel", "囲碁太郎", "下棋的猫咪来了"};
    USER_RECORD user{};
    // One more than the number, so that player 0 doesn't get the key 0.
    user.user_key = static_cast<uint64_t>(number) + 1;
    user.user_serial = number + 1;
    user.rank = user.shown_rank = number % 2 ? 109 : 5;
    user.stars_9dan = 3;
    user.fame_title = number == 1 ? 4 : 0;
    user.device_kind = static_cast<uint8_t>(number);
    user.avatar = {static_cast<int8_t>(number % 2 ? 21 : 12), 3, 2, 4, 5, 0, 0, 2};
    user.animal_avatar = number == 0 ? 9 : 0;
    user.games = 127;
    user.wins = 71;
    user.recent_results = 0x2B5;
    // Ten bits are set in the mask, and six of those ten are set in the results above.
    user.recent_mask = 0x3FF;
    user.nation_flag = static_cast<uint8_t>(number);
    // Starts over after four names: player 5 is called the same as player 1.
    Put(user.nickname, names[number % 4]);
    return user;
}

// Puts up to `moves` stones on the board at places that look random but are the same on each run,
// because the seed starts at 7. CalcInit comes first, since callers use one engine for several
// games and board sizes.
static void Play(CBadukEngine& engine, int lines, int moves) {
    engine.CalcInit(lines, 0, true);
    engine.SetRecordMode(true);
    unsigned seed = 7;
    for (int color = 1, i = 0; i < moves; ++i) {
        for (int tries = 0; tries < 50; ++tries) {
            // The unsigned product wraps round, which is well defined. The shifts below leave out
            // the lowest bits, which repeat quickly in this kind of generator. The first seed is
            // 3429651764, which gives x = 7 and y = 7 on a board of 19 lines.
            seed = seed * 1103515245 + 12345;
            const int x = static_cast<int>(seed >> 16) % lines + 1, y = static_cast<int>(seed >> 8) % lines + 1;
            // A refused place costs one of 50 tries. When all are used up the turn passes without
            // a stone, so a full board can't hang the loop, and there may be fewer stones than
            // moves.
            if (engine.CalcStone_Check(x, y, color) < 0) continue;
            engine.CalcAddStone(x, y, color, true);
            break;
        }
        // Swaps 1 and 2.
        color = 3 - color;
    }
}

static void ShowGame() {
    // Lives as long as this function, because the board views are given a pointer to it and still
    // use it while Show() runs its frames.
    CBadukEngine engine;
    const auto board = [&](Layer* layer, int lines) {
        // A third of the points: 120 moves on 19 lines, 56 on 13.
        Play(engine, lines, lines * lines / 3);
        Make_Baduk_BG(layer, 1, 0, kNormal, lines);
        auto* view =
            CBoardView::create(layer, {.engine = &engine, .lines = lines, .by_size = lines < 19, .effect = true});
        view->Refresh();
        view->MarkLast(engine.m_nRecordCount);
        return view;
    };
    // Builds both players and the clock. One side has the turn and 605 seconds left, the other has
    // lost its connection and has 7, so that both states are in one picture.
    const auto players = [&](Layer* layer) {
        PLAYER_STATE states[2]{};
        states[0].connection = states[0].turn = 1;
        states[0].seconds = 605;
        states[1].connection = CONNECTION_LOST;
        states[1].seconds = 7;
        for (PLAYER_STATE& state : states) {
            state.periods = 3;
            state.period_seconds = 30;
        }
        Make_Sprite(layer, {.file = "game/user_black_1.webp", .x = -190, .y = 324, .z = 5});
        Make_Sprite(layer, {.file = "game/user_white_1.webp", .x = 190, .y = 324, .z = 5});
        for (int side : {0, 1}) {
            g_Screen->panels[side].Create(layer, {.right = side == 1});
            g_Screen->panels[side].Show(Player(side), &states[side]);
            g_Screen->panels[side].SetCaptures(11 * side + 3);
        }
        // The clock gets pointers to the panels, so they are created before it. Both belong to the
        // same ScreenParts and go together.
        g_Screen->clock.Create(
            {.panels = {&g_Screen->panels[0], &g_Screen->panels[1]}, .screen = layer, .own_side = 0});
        // The clock keeps its own states, so they are copied in before Sync() is called.
        g_Screen->clock.state[0] = states[0];
        g_Screen->clock.state[1] = states[1];
        g_Screen->clock.Sync();
    };
    Config().own.coins = 3;
    Config().own.coin_cap = 5;
    Config().own.gold = 12;
    Config().own.counting_coins = 20;
    ShowScreen(
        "game_19",
        [&](Layer* layer) {
            board(layer, 19)->Preview(ToEngine(0, -125), 1);
            players(layer);
            Make_Logo(layer, 6, true);
            Time_Battery(layer, 75);
            RainBGMonoff(layer, 1);
            g_Screen->coins.Create(layer, {.tag = 59});
            Make_Banner(layer, Text(Txt::YouPlayFirst), -350, 2);
        },
        1);
    ShowScreen("game_cards", [&](Layer* layer) {
        board(layer, 19);
        players(layer);
        g_Screen->cards.Create(layer);
        g_Screen->cards.Show(Player(0), false, 5, true);
        g_Screen->cards.Show(Player(1), true, 50, true);
        g_Screen->coins.Create(layer, {.tag = 59, .form = CoinForm::Banner});
    });
    ShowScreen("game_manner", [&](Layer* layer) {
        board(layer, 19);
        Show_Manner(layer, 60, 321);
        Config().own.account_type = ACCOUNT_FREE_GAMES;
        g_Screen->coins.Create(layer, {.tag = 59, .form = CoinForm::Lobby});
    });
    ShowScreen("game_estimate", [&](Layer* layer) {
        board(layer, 13);
        // Runs through the values 0 to 6 again and again, so that each of them is in the picture.
        // All 361 entries are filled, though the board shown has 13 lines.
        for (int i = 0; i < 361; ++i) g_Screen->estimate.map[i] = static_cast<uint8_t>(i % 7);
        g_Screen->estimate.count[0] = 41;
        g_Screen->estimate.count[1] = 38;
        g_Screen->estimate.count[2] = 12;
        g_Screen->estimate.Show(layer, {.lines = 13, .title = Txt::FinalResult});
    });
    ShowScreen("game_replay", [&](Layer* layer) {
        // Doesn't use board() above, as the replay has the compact layout and another ground. The
        // game has to be played before the bar is created, and move 57 lies about halfway through
        // it, so there is something to go to on both sides.
        Play(engine, 19, 120);
        Make_Sprite(layer, {.file = "lobby/gibo/gibo_bg.jpg"});
        Make_Baduk_BG(layer, 1, 0, kCompact);
        auto* view = CBoardView::create(layer, {.engine = &engine, .layout = kCompact, .last_text = true});
        g_Screen->replay.Create(layer, {.engine = &engine, .board = view, .tag = 20});
        g_Screen->replay.Go(57);
    });
    for (int lines = 9; lines <= 17; lines += 2)
        if (NationCode() == ENGLISH)
            ShowScreen("board_" + std::to_string(lines),
                       [&](Layer* layer) { board(layer, lines)->Preview(ToEngine(0, -125), 2); });
}

static void ShowRest() {
    static const Txt tabs[] = {Txt::MatchTab, Txt::WatchTab, Txt::RecordsTab};
    ShowScreen("parts_popup", [](Layer* layer) {
        auto* popup = new FieldsPopup;
        // This popup has no create function, so it is handed over by hand, and it is shown at
        // once, before another frame runs.
        popup->autorelease();
        popup->showPopup(layer);
    });
    ShowScreen("parts_avatars", [](Layer* layer) {
        for (int i = 0; i < 30; ++i) {
            // No step shares a factor with its count, so within the 30 avatars each part takes all
            // its values, while different steps mix them. Avatar 4 gets 4 * 5 % 13 = 7 for part(5,
            // 13).
            const auto part = [i](int step, int count) { return static_cast<int8_t>(i * step % count); };
            AvatarSpec spec{.avatar = {static_cast<int8_t>((i % 2 ? 20 : 10) + i % 4), part(1, 13), part(3, 8),
                                       part(5, 13), part(7, 13), part(1, 8), part(2, 9), part(4, 9)},
                            .background = i % 3 - 1};
            // The last row shows the animals 1 to 6.
            if (i >= 24) spec.animal = i - 23;
            Layer* avatar = Make_Avatar(spec);
            // Five in a row: avatar 7 is in column 2 of row 1, so at 0, 250.
            avatar->setPos(static_cast<float>(i % 5) * 140 - 280, 420 - static_cast<float>(i / 5) * 170);
            layer->add(avatar, 1);
        }
    });
    ShowScreen("parts_rows", [](Layer* layer) {
        Make_ArrowRow(layer, {.y = -300,
                              .caption = Text(Txt::BoardSize),
                              .value = 2,
                              .count = 6,
                              .text = [](int v) { return std::to_string(9 + 2 * v); },
                              .bar = "popup/change_bg.webp"});
        Make_ArrowRow(layer, {.y = -160,
                              .count = 2,
                              .text = [](int v) { return Text(v ? Txt::PlayWhite : Txt::PlayBlack); },
                              .bar = "popup/change_bg.webp"});
        Make_ChoiceRow(layer, {.items = {{-220, 0, 5, Text(Txt::ReportTitle)},
                                         {-220, 70, 6, Text(Txt::ReportLeft)},
                                         {-220, 140, 7, Text(Txt::ReportDelayed)}},
                               .chosen = 1,
                               .dx = 300,
                               .width = 500});
        TabSpec spec{.open = 1, .y = -450};
        for (int i = 0; i < 3; ++i)
            spec.tabs.push_back({.x = static_cast<float>(i) * 141 - 141,
                                 .on = "lobby/tab_watch2.webp",
                                 .off = "lobby/tab_watch1.webp",
                                 .text = Text(tabs[i]),
                                 .ink = kRiverInk,
                                 .outline = {50, 91, 111}});
        Make_TabRow(layer, spec);
    });
    CBadukEngine engine;
    ShowScreen("parts_list", [&](Layer* layer) {
        CScrollList* list = CScrollList::create(
            layer,
            {.y = 10,
             .row_height = 186,
             .count = 6,
             .make_row =
                 [&](Node* row, int index) {
                     const int lines = 9 + 2 * index;
                     // All rows share one engine, so a row's small board is made right here,
                     // before the next row plays over the stones. Row 5 has 19 lines and 180
                     // moves.
                     Play(engine, lines, lines * lines / 2);
                     Make_Sprite(
                         row, {.file = "lobby/my_gibo/gibolistback.webp", .x = 345, .y = 93, .origin = Origin::Parent});
                     Make_TextTTF(row, {.text = GetUtf8_MaxString(Str(Player(index).nickname), 10, true),
                                        .x = 40,
                                        .y = 120,
                                        .z = 1,
                                        .size = 28,
                                        .align = Align::Left,
                                        .origin = Origin::Parent});
                     Make_SmallBoard(row, engine.m_pBadukPan->m_Color, lines);
                 },
             .on_tap = [](int) {},
             .highlight = "lobby/my_gibo/gibolistback1.webp"});
        list->Select(1);
        // Less than the 186 of a row, so that the list is seen stopped partway through one.
        list->SetOffset(60);
    });
    ShowScreen(
        "parts_ticker",
        [&](Layer* layer) {
            S_TOTAL_NOTICE_MSG notice{};
            notice.kind = 2;
            notice.value_1 = notice.value_2 = 109;
            notice.title_1 = 3;
            notice.room_number = 12;
            std::snprintf(notice.text, 64, "%s", "바둑왕");
            // The text field holds two texts, the second from byte 64 on. The limit of 64 keeps
            // the first, with its closing zero, out of the second.
            std::snprintf(notice.text + 64, 64, "%s", "Kes");
            g_Screen->ticker.Create(layer, {.bar_tag = 174, .text_tag = 173, .lobby = true});
            g_Screen->ticker.Push(notice);
            g_Screen->ticker.Update();
        },
        11);
}

void ShowParts() {
    ShowGame();
    ShowRest();
}
