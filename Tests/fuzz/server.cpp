// Clients that send anything in any order: the server must neither crash nor lose its head.

#include <algorithm>
#include <array>
#include <cstdlib>
#include <memory>

#include "Server/Room.h"
#include "Server/World.h"

namespace {

const int g_speed = ::setenv("KESTRUNE_SPEED", "1000", 1);  // a millisecond is a second: clocks run out, lines are given up

struct Input {
    const uint8_t* data;
    size_t size;

    uint8_t Byte() {
        if (size == 0) return 0;
        --size;
        return *data++;
    }
    std::vector<char> Bytes(size_t most) {
        const size_t n = std::min(most, size);
        std::vector<char> bytes(data, data + n);
        data += n;
        size -= n;
        return bytes;
    }
};

// Ids that a client sends, with the size of the body
constexpr struct {
    int id;
    size_t size;
} kMessages[] = {
    {12, 128},  {18, 160},   {106, 0},   {107, 4},   {109, 0},    {144, 8},   {147, 8},   {150, 8},   {155, 8},
    {171, 80},  {173, 0},    {177, 4},   {179, 0},   {188, 1784}, {194, 8},   {196, 200}, {199, 200}, {202, 0},
    {204, 8},   {207, 40},   {218, 8},   {221, 0},   {225, 0},    {229, 12},  {231, 4},   {236, 200}, {238, 4},
    {240, 4},   {242, 4},    {243, 4},   {246, 0},   {247, 4},    {250, 8},   {254, 4},   {256, 4},   {1100, 40},
    {1108, 0},  {1115, 136}, {1118, 160}, {1120, 160}, {1121, 164}, {1136, 8}, {1156, 40}, {1158, 40}, {1160, 4},
    {1162, 0},  {1164, 0},   {1166, 4},  {1170, 2252}, {1178, 272}, {1180, 272}, {1181, 272}, {1182, 272}, {1184, 8},
    {1185, 72}, {1186, 4},   {1194, 4},  {1199, 8},  {1202, 4},   {1210, 0},  {1215, 4},  {1217, 0},  {1226, 4},
    {1229, 8},  {1231, 0},   {1233, 16}, {1235, 16}, {1237, 16},  {1255, 4},  {1257, 4},  {1260, 40}, {1263, 4},
    {1265, 4},  {1267, 4},   {1269, 0},  {1400, 4},  {1402, 16},  {1404, 4},  {1800, 4},  {1802, 4},  {1804, 4},
    {105, 0},
};

// What an honest client would have put into its request, so that play gets beyond the first check
void PutRoom(const User& user, int id, std::vector<char>& body) {
    if (!user.room) return;
    const Room& room = *user.room;
    if (body.size() >= sizeof(int32_t) && id == MSG_ROOM_READY_REQ) std::memcpy(body.data(), &room.number, 4);
    if (id == MSG_MOVE && body.size() >= sizeof(GAME_MOVE)) {
        GAME_MOVE move;
        std::memcpy(&move, body.data(), sizeof(move));
        move.room_number = room.number;
        move.color = static_cast<uint8_t>(room.turn);
        move.x = static_cast<uint8_t>(move.x % 20);
        move.y = static_cast<uint8_t>(move.y % 20);
        std::memcpy(body.data(), &move, sizeof(move));
    }
    if ((id == MSG_PASS_REQ || id == MSG_GIVEUP_REQ || id == MSG_END_CHECK_REQ) && body.size() >= sizeof(GAME_REQ)) {
        GAME_REQ request;
        std::memcpy(&request, body.data(), sizeof(request));
        request.room_number = room.number;
        std::copy(room.block.begin(), room.block.end(), request.game_block);
        std::memcpy(body.data(), &request, sizeof(request));
    }
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    Options options;
    options.house_players = 2;
    options.pace = 0.5;
    options.main_seconds = 60;
    World world(options);
    std::array<std::unique_ptr<Line>, 4> lines;
    const auto arrive = [&](size_t i) {
        const std::string device = "device" + std::to_string(i);
        Account* account = world.accounts.ByDevice(device);
        if (!account) {
            Account made = NewAccount("Person" + std::to_string(i), 3);
            made.devices.push_back(device);
            made.record.rank = made.record.shown_rank = i < 2 ? 109 : 18;
            made.record.stars = 500;
            account = world.accounts.Add(std::move(made));
        }
        lines[i] = std::make_unique<Line>(-1, false, world.options);
        lines[i]->device = device;
        if (account && !world.FindOnLine(*account)) world.AddUser(*account, lines[i].get());
    };
    for (size_t i = 0; i < lines.size(); ++i) arrive(i);

    for (Input input{data, size}; input.size > 0;) {
        const uint8_t what = input.Byte();
        const size_t i = what % lines.size();
        if (what >= 240) {
            world.Closed(*lines[i]);
            arrive(i);
        } else if (what >= 200) {
            world.Tick();
        } else {
            const auto& [id, full] = kMessages[input.Byte() % std::size(kMessages)];
            const uint8_t shape = input.Byte();
            std::vector<char> body = input.Bytes(shape % 8 == 7 ? shape : std::min<size_t>(full, shape));
            if (shape % 8 != 7) body.resize(full);  // else whatever there is
            if (shape & 64 && lines[i]->user) PutRoom(*lines[i]->user, id, body);
            world.Receive(*lines[i], {id, std::move(body)});
        }
        world.EndTurn();
        for (size_t line = 0; line < lines.size(); ++line) {  // as the loop does it
            if (!lines[line]->closing) continue;
            world.Closed(*lines[line]);
            arrive(line);
        }
    }
    for (const auto& line : lines) world.Closed(*line);
    return 0;
}
