// Shows every dialog and shared part in every language, each as a picture, to be looked at:
//     SDL_VIDEODRIVER=dummy build/ui-gallery FOLDER [word in a picture's name]
// Tools of the system put them side by side: montage -tile 6x FOLDER/confirm_*_eng.png sheet.png

#include <cstdio>
#include <filesystem>
#include <memory>

#include "Engine/Engine.h"
#include "Services/Pollers.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Avatar.h"
#include "UI/Banner.h"
#include "UI/BoardView.h"
#include "UI/CoinStrip.h"
#include "UI/Confirm.h"
#include "UI/Estimate.h"
#include "UI/GameClock.h"
#include "UI/Messages.h"
#include "UI/NameCheck.h"
#include "UI/NoticeTicker.h"
#include "UI/Parts.h"
#include "UI/PlayerPanel.h"
#include "UI/RecordCard.h"
#include "UI/ReplayBar.h"
#include "UI/Rows.h"
#include "UI/ScrollList.h"
#include "UI/SmallBoard.h"


// What a screen holds as its members
struct SCREEN {
    CPlayerPanel panels[2];
    CGameClock clock;
    CCoinStrip coins;
    CRecordCard cards;
    CEstimate estimate;
    CReplayBar replay;
    CNoticeTicker ticker;
};
static std::unique_ptr<SCREEN> g_Screen;

static std::string g_Folder, g_Only;

// Draws what `make` puts on an empty screen, after `seconds`.
static void Show(const std::string& name, const std::function<void(Layer*)>& make, float seconds = 0.5f) {
    const std::string file = name + "_" + ByNation("kor", "chn", "jpn", "eng");
    if (file.find(g_Only) == std::string::npos) return;
    Scene* scene = Scene::create();
    Layer* layer = Layer::create();
    scene->add(layer);
    Make_Sprite(layer, {.file = "game/go_gameback.jpg", .z = -1});
    Director::get().replace(scene);
    Director::get().frame();
    g_Screen = std::make_unique<SCREEN>();
    make(layer);
    for (int i = 0; i < static_cast<int>(30 * seconds); ++i) Director::get().frame();
    Director::get().screenshot(g_Folder + "/" + file + ".png");
}

static void Confirms() {
    const std::string name = GetUtf8_MaxString("김하늘바다구름과바람", 8, true);
    struct {
        int kind;
        std::string text{}, warning{};
        int amount = 0;
    } const samples[] = {
        {1, Text("notice11")},
        {2, Text("list184")},
        {3, "", "", 3},
        {4, "", "", 120},
        {5, Text("list64")},
        {6, Text("list103")},
        {7, Text("list64"), Text("giveup_text1")},
        {8, Text("book1")},
        {9, Text("book4")},
        {10, Text("list56") + " 12.5 " + Text("airesult3") + Text("airesult7")},
        {11, Text("list57") + " 12.5 " + Text("airesult4") + Text("airesult5") + Text("airesult7")},
        {12, Text("aiplay8")},
        {13, Text("aiplay13")},
        {14, Text("together19")},
        {15, Text("together19")},
        {16, Text("airesult1") + Text("airesult7")},
        {17, Text("together9") + "\n" + Text("together10") + "\n" + Text("together11")},
        {18, Text("together16")},
        {19, Text("together7") + "\n" + Text("together8")},
        {20, Text("together18") + "\n" + Text("together19")},
        {21, Text("list164")},
        {22, Text("detailinfo_reset_2")},
        {23},
        {25, Text("famename_3") + Text("famemsg_10") + "\n" + Text("famemsg_11") + "\n" + Text("famemsg_13")},
        {26, Fill("list297_1", name)},
        {27, Fill("list297_2", name)},
        {28, Text("list302")},
        {29, name + Text("list297")},
        {30, Text("list192")},
        {31, Text("list210")},
        {32, Text("synchonize14") + "\n" + Text("synchonize15")},
        {33, Text("warning6")},
        {34, Text("googlelogin_error3")},
        {35},
        {36}};
    for (const auto& s : samples) {
        char file[16];
        std::snprintf(file, sizeof file, "confirm_%02d", s.kind);
        Show(file, [&](Layer* layer) {
            Show_Confirm(layer, {.kind = s.kind, .text = s.text, .warning = s.warning, .amount = s.amount});
        });
    }
}

static void Messages() {
    Show("message_1", [](Layer* layer) { Show_Message(layer, {.text = Text("list84"), .note = Text("notice11")}); });
    Show("message_2", [](Layer* layer) {
        Show_Message(layer, {.text = Text("newgibo1"), .buttons = {{"newlist33", 4}, {"list111", 3}}});
    });
    Show("message_3", [](Layer* layer) {
        std::string text;
        for (int i = 0; i < 8; ++i) text += Text("notice11") + " ";
        Show_Message(layer, {.text = text});
    });
    Show(
        "toast_1", [](Layer* layer) { Alarm_msg(layer, "shoperror7", 2); }, 1);
    Show(
        "toast_2",
        [](Layer* layer) {
            Alarm_msgByText(layer, Text("notice11") + "\n" + Text("famemsg_10") + Text("coupon_ad3"), 2);
        },
        1);
}

class FieldsPopup : public UI_PopupWindowBase {
public:
    FieldsPopup() {
        MakeFrame({.title = Text("list105")});
        m_Check.Create(m_pContentLayer, m_Fields, {.field_tag = 100, .button_tag = 5, .answer_tag = 6});
        AddButton({.file = "common/button/baduk_popup_btn_6_n.webp",
                   .text = Text("list129"),
                   .x = -150,
                   .y = 190,
                   .z = 4,
                   .tag = 4});
        AddButton({.file = "common/button/baduk_popup_btn_7_n.webp",
                   .text = Text("list111"),
                   .x = 150,
                   .y = 190,
                   .z = 4,
                   .tag = 3});
        m_Fields.Set(0, ByNation("바둑두는고양이", "下棋的猫", "囲碁をうつ猫", "Playing Cat"));
    }
    CNameCheck m_Check;
};

static USER_RECORD Player(int number) {
    static const char* const names[] = {"바둑두는고양이와강아지", "Black Kestrel", "囲碁太郎", "下棋的猫咪来了"};
    USER_RECORD user{};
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
    user.recent_mask = 0x3FF;
    user.nation_flag = static_cast<uint8_t>(number);
    Put(user.nickname, names[number % 4]);
    return user;
}

static void Play(CBadukEngine& engine, int lines, int moves) {
    engine.CalcInit(lines, 0, true);
    engine.SetRecordMode(true);
    unsigned seed = 7;
    for (int color = 1, i = 0; i < moves; ++i) {
        for (int tries = 0; tries < 50; ++tries) {
            seed = seed * 1103515245 + 12345;
            const int x = static_cast<int>(seed >> 16) % lines + 1, y = static_cast<int>(seed >> 8) % lines + 1;
            if (engine.CalcStone_Check(x, y, color) < 0) continue;
            engine.CalcAddStone(x, y, color, true);
            break;
        }
        color = 3 - color;
    }
}

static void Game() {
    CBadukEngine engine;
    const auto board = [&](Layer* layer, int lines) {
        Play(engine, lines, lines * lines / 3);
        Make_Baduk_BG(layer, 1, 0, kNormal, lines);
        auto* view =
            CBoardView::create(layer, {.engine = &engine, .lines = lines, .by_size = lines < 19, .effect = true});
        view->Refresh();
        view->MarkLast(engine.m_nRecordCount);
        return view;
    };
    const auto players = [&](Layer* layer) {
        PLAYER_STATE states[2]{};
        states[0].connection = states[0].turn = 1;
        states[0].seconds = 605;
        states[1].connection = 2;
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
        g_Screen->clock.Create({.panels = {&g_Screen->panels[0], &g_Screen->panels[1]}, .screen = layer, .own_side = 0});
        g_Screen->clock.state[0] = states[0];
        g_Screen->clock.state[1] = states[1];
        g_Screen->clock.Sync();
    };
    Config().own.coins = 3;
    Config().own.coin_cap = 5;
    Config().own.gold = 12;
    Config().own.counting_coins = 20;
    Show(
        "game_19",
        [&](Layer* layer) {
            board(layer, 19)->Preview(ToEngine(0, -125), 1);
            players(layer);
            Make_Logo(layer, 6, true);
            Time_Battery(layer, 75);
            RainBGMonoff(layer, 1);
            g_Screen->coins.Create(layer, {.tag = 59});
            Make_Banner(layer, Text("list79"), -350, 2);
        },
        1);
    Show("game_cards", [&](Layer* layer) {
        board(layer, 19);
        players(layer);
        g_Screen->cards.Create(layer);
        g_Screen->cards.Show(Player(0), false, 5, true);
        g_Screen->cards.Show(Player(1), true, 50, true);
        g_Screen->coins.Create(layer, {.tag = 59, .form = CoinForm::Banner});
    });
    Show("game_manner", [&](Layer* layer) {
        board(layer, 19);
        Show_Manner(layer, 60, 321);
        g_Screen->coins.Create(layer, {.tag = 59, .form = CoinForm::Lobby});
    });
    Show("game_estimate", [&](Layer* layer) {
        board(layer, 13);
        for (int i = 0; i < 361; ++i) g_Screen->estimate.map[i] = static_cast<uint8_t>(i % 7);
        g_Screen->estimate.count[0] = 41;
        g_Screen->estimate.count[1] = 38;
        g_Screen->estimate.count[2] = 12;
        g_Screen->estimate.Show(layer, {.lines = 13, .title = "together13"});
    });
    Show("game_replay", [&](Layer* layer) {
        Play(engine, 19, 120);
        Make_Sprite(layer, {.file = "lobby/gibo/gibo_bg.jpg"});
        Make_Baduk_BG(layer, 1, 0, kCompact);
        auto* view = CBoardView::create(layer, {.engine = &engine, .layout = kCompact, .last_text = true});
        g_Screen->replay.Create(layer, {.engine = &engine, .board = view, .tag = 20});
        g_Screen->replay.Go(57);
    });
    for (int lines = 9; lines <= 17; lines += 2)
        if (NationCode() == 3)
            Show("board_" + std::to_string(lines),
                 [&](Layer* layer) { board(layer, lines)->Preview(ToEngine(0, -125), 2); });
}

static void Parts() {
    static const char* const tabs[] = {"list1", "list160", "list2"};
    Show("parts_popup", [](Layer* layer) {
        auto* popup = new FieldsPopup;
        popup->autorelease();
        popup->showPopup(layer);
    });
    Show("parts_avatars", [](Layer* layer) {
        for (int i = 0; i < 30; ++i) {
            const auto part = [i](int step, int count) { return static_cast<int8_t>(i * step % count); };
            AvatarSpec spec{.avatar = {static_cast<int8_t>((i % 2 ? 20 : 10) + i % 4), part(1, 13), part(3, 8),
                                       part(5, 13), part(7, 13), part(1, 8), part(2, 9), part(4, 9)},
                            .background = i % 3 - 1};
            if (i >= 24) spec.animal = i - 23;
            Layer* avatar = Make_Avatar(spec);
            avatar->setPos(static_cast<float>(i % 5) * 140 - 280, 420 - static_cast<float>(i / 5) * 170);
            layer->add(avatar, 1);
        }
    });
    Show("parts_rows", [](Layer* layer) {
        Make_ArrowRow(layer, {.y = -300,
                              .caption = Text("aiplay15"),
                              .value = 2,
                              .count = 6,
                              .text = [](int v) { return std::to_string(9 + 2 * v); },
                              .bar = "popup/change_bg.webp"});
        Make_ArrowRow(layer, {.y = -160,
                              .count = 2,
                              .text = [](int v) { return Text(v ? "aiplay2" : "aiplay1"); },
                              .bar = "popup/change_bg.webp"});
        Make_ChoiceRow(
            layer,
            {.items = {{-220, 0, 5, Text("singo2")}, {-220, 70, 6, Text("singo3")}, {-220, 140, 7, Text("singo4")}},
             .chosen = 1,
             .dx = 300,
             .width = 500});
        TabSpec spec{.open = 1, .y = -450};
        for (int i = 0; i < 3; ++i)
            spec.tabs.push_back({.x = static_cast<float>(i) * 141 - 141,
                                 .on = "lobby/tab_watch2.webp",
                                 .off = "lobby/tab_watch1.webp",
                                 .text = Text(tabs[i]),
                                 .ink = {54, 96, 118},
                                 .outline = {50, 91, 111}});
        Make_TabRow(layer, spec);
    });
    CBadukEngine engine;
    Show("parts_list", [&](Layer* layer) {
        CScrollList* list = CScrollList::create(
            layer,
            {.y = 10,
             .row_height = 186,
             .count = 6,
             .make_row =
                 [&](Node* row, int index) {
                     const int lines = 9 + 2 * index;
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
        list->SetOffset(60);
    });
    Show(
        "parts_ticker",
        [&](Layer* layer) {
            S_TOTAL_NOTICE_MSG notice{};
            notice.kind = 2;
            notice.value_1 = notice.value_2 = 109;
            notice.title_1 = 3;
            notice.room_number = 12;
            std::snprintf(notice.text, 64, "%s", "바둑왕");
            std::snprintf(notice.text + 64, 64, "%s", "Black Kestrel");
            g_Screen->ticker.Create(layer, {.bar_tag = 174, .text_tag = 173, .lobby = true});
            g_Screen->ticker.Push(notice);
            g_Screen->ticker.Update();
        },
        6);
}

int main(int count, char** words) {
    if (count < 2) {
        std::fprintf(stderr, "usage: ui-gallery FOLDER [word in a picture's name]\n");
        return 2;
    }
    g_Folder = words[1];
    if (count > 2) g_Only = words[2];
    std::filesystem::create_directories(g_Folder);
    Files::SetWritable(g_Folder + "/home/");
    if (!Director::get().openWindow("Gallery", {720, 1280}, Fit::ShowAll)) return 1;
    CGetMachineTime::GetInst().CheckMachineTime();
    for (int nation = 0; nation < 4; ++nation) {
        Load_Language(nation);
        Confirms();
        Messages();
        Game();
        Parts();
    }
    return 0;
}
