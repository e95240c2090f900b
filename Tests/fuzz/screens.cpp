// Whatever a game server says, and wherever the player taps meanwhile: the screen that stands takes it.

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <vector>

#include "App/Screens.h"
#include "App/TitleScene.h"
#include "Engine/Engine.h"
#include "GameLogic/RecodeManager.h"
#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Online/GameScene.h"
#include "Scenes/Online/GiboView.h"
#include "Scenes/Online/WatchScene.h"
#include "Services/Bridge.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"

namespace {

// What the server sends, with the size of the body; lists with a few entries
constexpr struct {
    int id;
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

Scene* MakeScreen(int number) {
    switch (number % 5) {
        case 0: return CTitleScene::scene({});
        case 1: return CLobbyScene::scene({.first_entry = true});
        case 2: return CGameScene::scene();
        case 3: return CWatchScene::scene();
        default: g_RecodeManager.Load_File(0); return CGiboView::scene();
    }
}

void Frames(int count) {
    while (count-- > 0) {
        CSocketMng::GetInst()->m_State = CSocketMng::kLoggedIn;  // nobody is at the other end
        Director::get().step(1.f / 30);
    }
}

}  // namespace

extern "C" int LLVMFuzzerInitialize(int*, char***) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    static char folder[] = "/tmp/kestrune-fuzz-XXXXXX";
    Files::SetWritable(mkdtemp(folder));
    std::atexit([] { std::filesystem::remove_all(folder); });
    Files::Write(Files::Writable() + "script", std::string("# addresses are written down, not opened\n"));
    Script::load(Files::Writable() + "script");
    Load_Language(3);
    Stored::SyncType.Set(1);
    Director::get().openWindow("fuzz", {720, 1280}, Fit::ShowAll);
    g_RecodeManager.Init("fuzz");
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const auto byte = [&] { return size > 0 ? --size, *data++ : 0; };
    Config().own = {};
    Config().own.user_key = Config().own.user_serial = 7;
    Config().own.rank = 5;
    Put(Config().own.nickname, "Anna");
    Config().match = {};
    Config().match.room.info.room_number = 3;
    Config().match.players[0] = Config().own;
    Config().match.players[1].user_serial = 8;
    UserList().List_Clear();
    RoomList().List_Clear();

    Director::get().replace(MakeScreen(byte()));
    Frames(25);  // past its first steps
    while (size > 0) {
        const int what = byte();
        if (what >= 200) {
            const Vec2 at{byte() * 720.f / 255, byte() * 1280.f / 255};
            Events::get().touchDown(at);
            Events::get().touchUp(at);
            Frames(what >= 240 ? 12 : 1);  // popups need a moment to open or close
            continue;
        }
        const auto& [id, full] = kMessages[what % std::size(kMessages)];
        const std::size_t given = std::min<std::size_t>(byte(), size);
        ReceivedMsg message{id, {data, data + given}};
        data += given;
        size -= given;
        if (given % 8 != 7) message.body.resize(full);  // else whatever there is
        CSocketMng::GetInst()->AddPacket(std::move(message), CSocketMng::GetInst()->m_Run);
        Frames(2);
    }
    Frames(20);
    return 0;
}
