// The open screen must take whatever a game server says, and whatever the player presses meanwhile.
//
// An input names a screen and the state of the account, then steps: a message, a button, a tap, a key, a pause. A
// message starts as zeros of its full length, and the input puts bytes at any offset, so every field can be reached.

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <span>
#include <vector>

#include "App/Screens.h"
#include "App/TitleScene.h"
#include "Engine/Clock.h"
#include "Engine/Engine.h"
#include "Engine/Texture.h"
#include "GameLogic/RecodeManager.h"
#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Scenes/Online/GameScene.h"
#include "Scenes/Online/GiboView.h"
#include "Scenes/Online/WatchScene.h"
#include "Services/Bridge.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"

namespace {

// What the server sends, with the size of the body; lists with a few entries
constexpr struct {
    int id;
    // Receive takes offsets modulo this size and therefore skips the patches when it is 0. For
    // MSG_USER_RECORD_NTF it is also the number of bytes copied out of the account, so it must not
    // exceed the size of that record.
    std::size_t size;
} kMessages[] = {
    {13, 260},   {16, 140},    {17, 4},      {19, 4},     {100, 280},   {101, 264},   {102, 4},     {108, 0},
    {109, 0},    {119, 248},   {120, 0},     {121, 32},   {122, 0},     {123, 52},    {124, 4},     {126, 0},
    {127, 296},  {128, 0},     {131, 316},   {138, 4},    {151, 796},   {152, 4},     {163, 0},     {164, 264},
    {166, 8},    {171, 80},    {174, 1032},  {177, 4},    {180, 64},    {184, 16},    {189, 16},    {197, 8},
    {198, 200},  {201, 96},    {203, 148},   {208, 16},   {209, 40},    {217, 4},     {219, 240},   {220, 0},
    {226, 0},    {230, 4},     {232, 4},     {235, 344},  {239, 340},   {241, 4},     {244, 4},     {248, 4},
    {249, 1916}, {251, 200},   {255, 4},     {257, 4},    {1104, 800},  {1105, 216},  {1106, 216},  {1107, 108},
    {1109, 128}, {1114, 616},  {1115, 136},  {1116, 4},   {1117, 404},  {1119, 152},  {1122, 4},    {1126, 156},
    {1127, 4},   {1128, 520},  {1137, 8},    {1157, 4},   {1159, 4},    {1161, 4},    {1163, 4},    {1165, 4},
    {1167, 4},   {1171, 4},    {1179, 272},  {1181, 272}, {1184, 8},    {1193, 8404}, {1195, 8404}, {1196, 0},
    {1200, 8},   {1205, 8},    {1207, 4},    {1209, 4},   {1211, 4},    {1212, 144},  {1216, 4},    {1218, 4},
    {1219, 8},   {1227, 4},    {1228, 40},   {1230, 8},   {1232, 580},  {1234, 16},   {1236, 16},   {1238, 16},
    {1245, 456}, {1256, 4},    {1258, 4},    {1259, 48},  {1261, 124},  {1262, 0},    {1264, 580},  {1266, 4},
    {1268, 4},   {1270, 1054}, {1401, 536},  {1403, 300}, {1405, 8404}, {1801, 248},  {1803, 248},  {1805, 244},
    {1806, 104}, {1807, 40},   {1808, 1088},
};

// Reads from the front and never fails: past the end each byte is 0, so an input that stops in the
// middle of a step still describes a complete one.
class Input {
public:
    Input(const std::uint8_t* data, std::size_t size) : m_Rest(data, size) {}
    bool more() const { return !m_Rest.empty(); }
    int byte() {
        if (!more()) return 0;
        const int first = m_Rest.front();
        m_Rest = m_Rest.subspan(1);
        return first;
    }
    // Low byte first: 0x34, 0x12 gives 0x1234. The first byte is read in a statement of its own
    // because C++ does not fix which operand of | is evaluated first.
    int word() {
        const int low = byte();
        return low | byte() << 8;
    }

private:
    std::span<const std::uint8_t> m_Rest;
};

// A server that takes whatever is sent, because a screen that cannot send goes back to the title
class Sink {
public:
    // The port is left at zero, so the system picks a free one and getsockname tells which.
    // Several fuzzers can thus run side by side on one machine.
    Sink() {
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof place;
        if (bind(m_Listener, reinterpret_cast<sockaddr*>(&place), size) != 0 || listen(m_Listener, 1) != 0 ||
            getsockname(m_Listener, reinterpret_cast<sockaddr*>(&place), &size) != 0)
            std::abort();
        m_Port = ntohs(place.sin_port);
    }
    // Runs before each frame. If the game socket is down it connects again; the backlog of the
    // listening socket lets that finish before accept is called, so one thread can play both ends.
    void KeepLoggedIn(CSocketMng& net) {
        if (!net.m_Game.IsEnableSocket()) {
            if (m_Line >= 0) close(m_Line);
            if (net.m_Game.Connect("127.0.0.1", m_Port) != CMySocket::ConnectResult::kConnected) std::abort();
            m_Line = accept(m_Listener, nullptr, nullptr);
        }
        // exchange reads the flag and clears it in one step. MSG_DONTWAIT ends the loop when
        // nothing is left, where a blocking read would halt the whole run.
        if (net.m_Traffic.exchange(false))
            for (char bytes[4096]; recv(m_Line, bytes, sizeof bytes, MSG_DONTWAIT) > 0;) {}
        net.m_State = CSocketMng::kLoggedIn;
    }

private:
    int m_Listener = socket(AF_INET, SOCK_STREAM, 0), m_Line = -1, m_Port = 0;
};

void Frames(int count) {
    // Made at the first call and kept for all inputs, so the listening port stays the same for the
    // whole process.
    static Sink server;
    while (count-- > 0) {
        server.KeepLoggedIn(*CSocketMng::GetInst());
        Director::get().frame(false);
    }
}

// Anna, rich or poor, a member or not, at a server that offers everything
void SetAccount(int bits) {
    // Each bit switches one thing. 37 = 32 + 4 + 1 gives rank 109, no coins, member grade 4,
    // animal avatar 1, the new advert layout and Korean texts.
    CConfigInfo& config = Config();
    // What the previous input left is reset before new values go in; otherwise a result would
    // depend on the inputs that ran earlier.
    config.ResetLogin();
    config.lobby = {};
    config.adverts = {};
    config.after_game = {};
    config.login.friends_enabled = config.login.unfinished_asked = true;
    USER_RECORD& own = config.own = {};
    own.user_key = own.user_serial = 7;
    own.rank = config.limits.reference_rank = bits & 1 ? 109 : 5;
    own.coins = own.gold = own.stars = own.games = own.lucky_points = bits & 2 ? 200 : 0;
    own.member_grade = bits & 4 ? 4 : 0;
    own.animal_avatar = bits & 8 ? 0 : 1;
    Put(own.nickname, "Anna");
    SERVER_OPTION& server = config.server = {};
    server.lucky_chance = server.roulette_offer = server.coupon_advert = server.advert_buttons = 1;
    server.avatar_switch = server.advert_timer = server.detail = server.report_all = 1;
    server.new_advert_layout = !(bits & 16);
    if (const int nation = bits & 32 ? KOREAN : ENGLISH; nation != NationCode()) Load_Language(nation);
    config.match = {};
    config.match.room.info.room_number = 3;
    // A copy, so it has to come after all fields of the own record are set. The opponent gets
    // serial 8, which keeps the two players distinct.
    config.match.players[0] = own;
    config.match.players[1].user_serial = 8;
    config.ai = {.lines = 9, .level = 0};
    config.together = {.lines = 9};
    UserList().List_Clear();
    RoomList().List_Clear();
}

// 13 choices: 0 to 7 are separate screens, 8 to 12 the lobby with tab 0 to 4. So 140 % 13 = 10
// opens tab 2. Case 1 also looks at the whole number: 14 opens the plain lobby, 131 the lobby of a
// new account.
void OpenScreen(int number) {
    constexpr int kTabs = 5;
    Director& director = Director::get();
    switch (number % (8 + kTabs)) {
        case 0: return director.replace(CTitleScene::scene({}));
        case 1: return director.replace(CLobbyScene::scene({.new_account = number > 127}));
        case 2: return director.replace(CGameScene::scene());
        case 3: return director.replace(CWatchScene::scene());
        case 4: g_RecodeManager.Load_File(0); return director.replace(CGiboView::scene());
        case 5: return director.replace(CAIGameScene::scene({}));
        case 6: return director.replace(CTogetherGameScene::scene());
        case 7: return ShowJoseki();
        default:
            Config().lobby.tab = number % (8 + kTabs) - 8;
            UserList().active = RoomList().active = true;
            director.replace(CLobbyScene::scene({}));
    }
}

// The form byte decides how the body is made: its low three bits count the patches, bit 8 takes
// the fill byte from the input, and 240 or more cuts the end. 11 = 8 + 3 means a chosen fill and
// three patches.
void Receive(int number, Input& input) {
    const auto& [id, full] = kMessages[number];
    ReceivedMsg message{id, {}};
    auto& body = message.body;
    const int form = input.byte();
    body.assign(full, static_cast<char>(form & 8 ? input.byte() : 0));
    // Replaces the fill with the present account, so the patches change single fields of a
    // plausible record.
    if (id == MSG_USER_RECORD_NTF) std::memcpy(body.data(), &Config().own, full);
    for (int patches = full ? form & 7 : 0; patches > 0; --patches) {
        // A patch is 1 to 8 bytes long and stops at the end of the body. With 4 bytes in full,
        // word 6 starts at offset 2, and only two bytes are written even if the length is 8; the
        // next read goes on right after those two.
        std::size_t at = input.word() % full;
        for (int length = input.byte() % 8 + 1; length > 0 && at < full; --length)
            body[at++] = static_cast<char>(input.byte());
    }
    // Any length from 0 to the full one. The + 1 makes the full length possible and keeps the
    // divisor above zero for empty messages.
    if (form >= 240) body.resize(input.word() % (full + 1));
    CSocketMng::GetInst()->AddPacket(std::move(message), CSocketMng::GetInst()->m_Run);
}

void Tap(Vec2 at) {
    Events::get().touchDown(at);
    Events::get().touchUp(at);
}

// Parents come before their children, so a number names the same button in every run. An invisible
// node hides its whole subtree, even children that are visible themselves.
void FindButtons(Node* node, std::vector<Node*>& found) {
    if (!node->visible()) return;
    if (dynamic_cast<Button*>(node) || dynamic_cast<TextField*>(node)) found.push_back(node);
    for (Node* child : node->children()) FindButtons(child, found);
}

void Press(int number) {
    std::vector<Node*> buttons;
    FindButtons(TopLayer(Director::get().running()), buttons);
    // Must come before the modulo below, which would divide by zero.
    if (buttons.empty()) return;
    const Node* button = buttons[number % buttons.size()];
    // The centre is turned into world coordinates and tapped, so the press takes the way of a real
    // touch, and whatever lies over the button can catch it.
    Tap(button->toWorld({button->size().w / 2, button->size().h / 2}));
    if (TextField* field = TextField::current()) field->setString("Bramble12345");
}

}  // namespace

// Runs once, before the first input. The drivers are named before the window opens because SDL
// reads these variables when it starts up, and the script file is written before it is loaded.
extern "C" int LLVMFuzzerInitialize(int*, char***) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    // mkdtemp writes the final name into this string. It is static and built before atexit is
    // called, so it still exists when the handler removes the folder at exit.
    static std::string folder = std::filesystem::temp_directory_path() / "kestrune-fuzz-XXXXXX";
    Files::SetWritable(mkdtemp(folder.data()));
    std::atexit([] { std::filesystem::remove_all(folder); });
    Files::Write(Files::Writable() + "script", std::string("# addresses are written down, not opened\n"));
    Script::Load(Files::Writable() + "script");
    Clock::TakeInHand();
    Load_Language(ENGLISH);
    Stored::SyncType.Set(CHOICE_MADE);
    Stored::Effects.Set(false);
    CSoundPlayer::GetInst().SetOnOff(CSoundPlayer::kEffects, false);
    Director::get().openWindow("fuzz", {720, 1280}, Fit::ShowAll);
    TextureCache::get().keeps_all = true;  // decoding pictures would take most of the time
    g_RecodeManager.Init("fuzz");
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    // Upper ends of the ranges: 0 to 159 is a message, 160 to 219 a button, 220 to 239 a tap, 240
    // to 243 the back key, 244 to 255 a pause.
    enum { kButton = 160, kTap = 220, kBack = 240, kPause = 244 };
    // With more entries than message values, the last ones could never be chosen.
    static_assert(std::size(kMessages) <= kButton);
    Input input(data, size);
    const int screen = input.byte();
    SetAccount(input.byte());
    // The same seed for every input, so that a failure can be repeated from its bytes alone.
    std::srand(1);
    OpenScreen(screen);
    Frames(25);  // past its first steps
    while (input.more()) {
        const int what = input.byte();
        if (what < kButton) {
            Receive(what % std::size(kMessages), input);
        } else if (what < kTap) {
            Press(what - kButton);
        } else if (what < kBack) {
            // x is read before y. A byte spans the whole window: 51 and 51 give the point 144,
            // 256.
            const float x = static_cast<float>(input.byte()), y = static_cast<float>(input.byte());
            Tap({x * 720 / 255, y * 1280 / 255});
        } else if (what < kPause) {
            Events::get().key(EventKeyboard::KeyCode::kBack);
        }
        Frames(what < kButton ? 2 : what < kPause ? 13 : 60);  // popups need a moment to open or close
    }
    Frames(20);
    // Leaves no screen, no change of screens and no message for the next input.
    Director::get().replace(Scene::create());
    // One frame runs in any case, then more for as long as the change of screens lasts. The queue
    // is cleared after that, when no further frame can run for this input.
    do Frames(1);
    while (IsLeaving());
    CSocketMng::GetInst()->m_Queue.clear();
    return 0;
}
