/*
 * Builds pieces that several screens share: logo, clock, rain switch, board and stone pictures,
 * buttons, and the fade that ends the app. The functions keep no objects of their own. They find
 * what they made before by its tag on the layer, so calling one again updates or replaces that
 * node, and the tags must not clash with others on the same layer. Pictures and states come from
 * the stored settings and from Config().
 */
#include "UI/Parts.h"

#include <algorithm>
#include <climits>
#include <cstdio>

#include "Net/SocketMng.h"
#include "Services/Pollers.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/PlayerPanel.h"

void Make_Logo(Node* layer, int tag, bool small) {
    const std::string file = std::string("lobby/title_s_") + ByNation("kor", "chn", "jpn", "eng") + ".webp";
    if (small)
        Make_Sprite(layer, {.file = file, .x = -268, .y = -570, .z = 2, .tag = tag, .scale = 0.7f});
    else
        Make_Sprite(layer, {.file = file, .y = -587, .z = 2, .tag = tag, .scale = 0.92f});
}

void Time_Battery(Node* layer, int tag, int z) {
    enum { kTime = 1001, kPicture = 1010 };
    CGetMachineTime& clock = CGetMachineTime::GetInst();
    clock.Update();
    // The first call makes the widget, and later ones find it by its tag and only write the text.
    Node* widget = layer->child(tag);
    if (!widget) {
        widget = Node::create();
        layer->add(widget, z, tag);
        Make_TextTTF(widget, {.x = -268, .y = -507, .tag = kTime});
        Make_Sprite(widget, {.file = "lobby/clock_bg.webp", .x = -318, .y = -507, .tag = kPicture});
    }
    char text[16];
    // The time is one number with the hours in front: 1305 becomes "13:05".
    std::snprintf(text, sizeof text, "%02d:%02d", clock.m_nTime / 100 % 100, clock.m_nTime % 100);
    static_cast<Label*>(widget->child(kTime))->setString(text);
}

// Rain for 18 seconds, a thunder, and again
static void PlayRain(Node* layer, int tag) {
    // The loop runs on a node of its own, so that removing the node by its tag ends the rain.
    Node* loop = Node::create();
    loop->run(Forever(
        Sequence({Call([] { My_PlaySound(kRain); }), Delay(18), Call([] { My_PlaySound(kThunder); }), Delay(1)})));
    layer->add(loop, 1, tag);
}

static void MakeRainBox(Node* layer, int tag, bool on) {
    Safe_RemoveChildTag(layer, {tag});
    Make_Sprite(layer, {.file = on ? "popup/display/option_checkbox_on.webp" : "popup/display/option_checkbox_off.webp",
                        .x = 225,
                        .y = -510,
                        .z = 2,
                        .tag = tag,
                        .scale = 0.5f});
}

// Brings sound and check box in line with the stored setting, once at the start and again after
// each click. With `draw` false only the sound is handled.
void RainBGMonoff(Node* layer, int tag, bool draw) {
    const int box = tag + 2, sound = tag + 3;
    const auto apply = [=] {
        // Removes the old loop first, or a second call would let two run at once.
        Safe_RemoveChildTag(layer, {sound});
        if (Stored::Rain.Get()) {
            PlayRain(layer, sound);
        } else {
            // Switching the rain off silences the other sounds and the music as well, and this
            // also happens at the first call if the setting is off.
            My_StopSoundAll();
            My_StopBGM();
        }
        if (draw) MakeRainBox(layer, box, Stored::Rain.Get());
    };
    if (draw)
        Make_Button(layer, {.file = "popup/myinfo/member_info.webp",
                            .text = Txt::Rain,
                            .on_click =
                                [apply](int) {
                                    Stored::Rain.Set(!Stored::Rain.Get());
                                    apply();
                                },
                            .x = 270,
                            .y = -510,
                            .z = 2,
                            .tag = tag,
                            .size = ByNation(20, 20, 20, 16),
                            .dx = 18});
    apply();
}

// Negative numbers and those from 5 up end at 0: 7 is clamped to 5, and 5 % 5 is 0, while 3 stays
// 3.
static int Theme() { return std::clamp<int>(Config().own.theme, 0, 5) % 5; }  // 1 to 4, 0 without one

// A theme goes before the board of the settings, where a number below 1 counts as 1.
std::string BoardPicture() {
    char file[64];
    if (Theme())
        std::snprintf(file, sizeof file, "game/theme/badukpan_theme_%02d.jpg", Theme());
    else
        std::snprintf(file, sizeof file, "game/badukpan_%d.jpg", std::max(Stored::Board.Get(), 1));
    return file;
}

std::string StonePicture(int color, int lines, bool theme) {
    const char* name = color == 1 ? "black" : "white";
    char file[64];
    // Smaller boards ignore theme and settings: black on 9 lines is "game/black_alsize_9.png".
    if (lines < 19)
        std::snprintf(file, sizeof file, "game/%s_alsize_%d.png", name, lines);
    else if (theme && Theme())
        std::snprintf(file, sizeof file, "game/theme/badukal_%s_theme_%02d.png", name, Theme());
    else
        std::snprintf(file, sizeof file, "game/%s_s%d.png", name, std::max(Stored::Stones.Get(), 1));
    return file;
}

Sprite* Make_Baduk_BG(Node* layer, int z, int tag, BoardLayout layout, int lines) {
    SpriteSpec board{.file = lines < 19 ? "game/badukpan_line_" + std::to_string(lines) + ".jpg" : BoardPicture(),
                     .y = kBoardY[layout],
                     .z = z,
                     .tag = tag};
    // If the chosen picture gives no sprite, the first board is tried instead.
    if (Sprite* sprite = Make_Sprite(layer, board)) return sprite;
    board.file = "game/badukpan_1.jpg";
    return Make_Sprite(layer, board);
}

void Make_MainButton(Node* screen, ButtonSpec button) {
    button.file = "game/baduk_game_btn_n.webp";
    button.y = kPanelY;
    button.z = 3;
    Make_Button(screen, button);
}

void Make_BoardButton(Node* screen, const BoardRow& row, ButtonSpec button, bool on, Txt why_off) {
    // The places are at x -270, -90, 90 and 270. A tag that is not in the row keeps the x of its
    // spec.
    for (int place = 0; place < 4; ++place)
        if (std::ranges::count(row[place], button.tag)) button.x = 180 * static_cast<float>(place) - 270;
    button.file = on ? "game/baduk_game_s_btn_1_n.webp" : "game/baduk_game_s_btn_2_n.webp";
    button.y = 435;
    button.color = on ? kWhite : Rgb{200, 200, 200};
    button.state = on ? ButtonState::On : ButtonState::Off;
    // With a reason the button has to stay pressable, so it is Asleep instead of Off, and its own
    // action gives way to the hint.
    if (!on && why_off != Txt::None) {
        button.state = ButtonState::Asleep;
        button.on_click = [=](int) { Alarm_hint(screen, why_off); };
    }
    Safe_RemoveChildTag(screen, {button.tag});
    Make_Button(screen, button);
}

int changeGiboTabIndex(int tab) {
    // Gold members have their own list as the second tab, which moves the rest by one: tab 1 shows
    // list 4, tab 2 shows list 1 and tab 4 shows list 3.
    static constexpr int kGoldMember[] = {0, 4, 1, 2, 3};
    if (tab == -1) tab = Config().lobby.sub_tab;
    // Also catches a stored tab that is out of range.
    if (tab < 0 || tab > 4) return 0;
    return Config().own.member_grade == MEMBER_GOLD ? kGoldMember[tab] : tab;
}

// Goes by the list number after the change for gold members. Lists 0, 1 and 4 share
// g_RecodeManager.
CKestruneRecodeManager& ShownRecords() {
    switch (changeGiboTabIndex()) {
        case 2: return g_FRecodeManager;
        case 3: return g_BookMarkRecodeManager;
        default: return g_RecodeManager;
    }
}

bool Open_Address(const std::string& address) { return OpenUrl(address); }

static constexpr int kClosingTag = 999999;

void Make_StartGameOver(Node* layer, std::function<bool()> may_end) {
    constexpr float kShortest = 1, kLongest = 6;  // seconds
    ColorLayer* dark = ColorLayer::create({0, 0, 0});
    dark->setOpacity(0);
    dark->setTouchEnabled(true);
    dark->run(FadeIn(0.7f));
    // Nothing ends in the first second. Then may_end is asked every frame, and from six seconds on
    // the app ends whatever it says.
    dark->everyFrame([may_end = std::move(may_end), passed = 0.f](float seconds) mutable {
        passed += seconds;
        if (passed >= kLongest || (passed >= kShortest && (!may_end || may_end()))) Director::get().end();
    });
    while (layer->parent()) layer = layer->parent();
    layer->add(dark, INT_MAX, kClosingTag);
}

bool IsAppClosing() { return Director::get().running() && Director::get().running()->child(kClosingTag); }

void Quit(Node* layer) {
    CSocketMng::GetInst()->GameSv_SendLogOut();
    Make_StartGameOver(layer);
}
