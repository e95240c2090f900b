// Clients that send anything in any order, with a disk that fails now and then. The server must neither crash nor get
// into an impossible state. Clock and random numbers come from the input, so that one input always does the same.

#include <algorithm>
#include <array>
#include <cstdio>
#include <cstdlib>
#include <limits>
#include <memory>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Room.h"

namespace {

// Also decides who a byte means: Step takes it modulo this number, and PutWords uses two more for
// names without a connection here.
constexpr size_t kPeople = 4;

// Session holds a reference to it, so the loop at the end of the file sees how much is left.
// Reading past the end gives 0 and leaves the size at 0.
struct Input {
    const uint8_t* data;
    size_t size;

    uint8_t Byte() {
        if (size == 0) return 0;
        --size;
        return *data++;
    }
    int Word() {
        const int low = Byte();
        return low | Byte() << 8;
    }
};

// Aborts instead of returning, because a fuzzer counts only the end of the process as a finding.
void Check(bool so, const char* otherwise) {
    if (so) return;
    std::fprintf(stderr, "%s\n", otherwise);
    std::abort();
}

using Bytes = std::vector<char>;

// Overwrites the start of the body with a record that is zero except for what edit sets. The body
// must be at least as long as the record, and of two calls on one body the later wins.
template <class Record>
void Edit(Bytes& body, auto edit) {
    Record record{};
    edit(record);
    std::memcpy(body.data(), &record, sizeof(record));
}

// Fills in what an honest client would say of its room. `pick` chooses the point of a move.
void PutRoom(const Room& room, int id, int pick, Bytes& body) {
    // For an id that is not listed the body stays as it was.
    switch (id) {
        case MSG_ROOM_ENTER_REQ:
        case MSG_ROOM_READY_REQ: return Edit<int32_t>(body, [&](auto& number) { number = room.number; });
        case MSG_MOVE:
            return Edit<GAME_MOVE>(body, [&](auto& move) {
                move.room_number = room.number;
                move.color = static_cast<uint8_t>(room.turn);
                move.x = static_cast<uint8_t>(1 + pick % 16);
                move.y = static_cast<uint8_t>(1 + pick / 16);
            });
        case MSG_PASS_REQ:
        case MSG_GIVEUP_REQ:
        case MSG_END_CHECK_REQ:
            return Edit<GAME_REQ>(body, [&](auto& request) {
                request.room_number = room.number;
                std::ranges::copy(room.block, request.game_block);
            });
    }
}

// The same for names, words and codes, which no fuzzer guesses. Other messages get `pick` into their second byte.
void PutWords(int id, int pick, Bytes& body) {
    // 0 to 3 are the people of the session, 4 is a name that none of them starts with, 5 becomes
    // Aoi. Pick 9 gives Person3 but the id u2, so name and id need not belong together.
    const size_t person = pick % (kPeople + 2);
    const std::string name = person > kPeople ? "Aoi" : "Person" + std::to_string(person);
    const std::string public_id = "u" + std::to_string(1 + pick % kPeople);
    switch (id) {
        case MSG_LOGIN_REQ:
            return Edit<LOGIN_REQ>(body, [&](auto& request) {
                Put(request.user_id, name);
                request.protocol_version = PROTOCOL_VERSION;
            });
        case MSG_JOIN_REQ:
        case MSG_NICKNAME_REQ:
        case MSG_NICKNAME_CHECK_REQ:
        case MSG_USER_SEARCH_REQ: return Edit<NICKNAME_REQ>(body, [&](auto& request) { Put(request.nickname, name); });
        case MSG_SYNC_REQ:
        case MSG_PASSWORD_REQ:
            return Edit<PASSWORD_REQ>(body, [&](auto& request) {
                Put(request.nickname, name);
                Put(request.password, pick < 128 ? "secret7" : "wrong");
            });
        case MSG_PURCHASE_REQ:
            return Edit<PURCHASE_REPORT>(body, [&](auto& report) {
                // The name serves as the order number, so the same order is soon reported twice,
                // also for another product.
                Put(report.order_id, name);
                Put(report.product_id, pick % 2 ? "gamegold_3000" : "gamegold_90000");
            });
        case MSG_COUPON_REQ: return Edit<COUPON_REQ>(body, [&](auto& request) { Put(request.code, "STONESANDTEA"); });
        case MSG_FRIEND_REGIST_REQ:
        case MSG_FRIEND_ANSWER_REQ:
        case MSG_FRIEND_BLOCK_REQ:
            return Edit<FRIEND_REGIST>(body, [&](auto& request) {
                request.kind = pick < 128 ? 1 : 2;
                request.accept = 1;
                Put(request.nickname, name);
                Put(request.from_nickname, name);
                Put(request.user_id, public_id);
            });
        case MSG_FRIEND_MATCH_REQ:
            return Edit<S_FRIEND_MATCH_INFO>(body, [&](auto& offer) { Put(offer.friend_nickname, name); });
        case MSG_GIBO_SEND_REQ: return Edit<GIBO_SEND>(body, [&](auto& game) { Put(game.friend_id, public_id); });
        case MSG_AVATAR_REQ: return Edit<AVATAR_REQ>(body, [&](auto& request) { request.avatar.skin = 11; });
        case MSG_ROOM_CHAT: return Edit<S_ROOM_CHAT_INFO>(body, [&](auto& chat) { chat.code = pick; });
        case MSG_REMATCH_REQ: return Edit<REMATCH>(body, [&](auto& answer) { answer.answer = pick % 4 != 0; });
        // The body needs two bytes here; Say passes the longest size and shortens it only later.
        default: body[1] = static_cast<char>(pick);
    }
}

// A server and its people. The first two bytes of the input say how it begins.
class Session {
public:
    explicit Session(Input& input) : m_Input(input), m_Start(input.Byte()), m_World(OptionsOf(m_Start, input.Byte())) {
        m_World.thinker.m_PauseUntil = std::numeric_limits<double>::infinity();  // computer players use no generator
        m_World.folder.m_UpdateAt = m_World.m_ComplainAt = m_World.tokens[0] = m_World.thinker.m_PauseUntil;
        for (size_t i = 0; i < kPeople; ++i) Arrive(i);
        if (m_Start & kInGame) BeginGame();
    }

    // Ends the server in order and then looks at what remains. The path is reset first, so the
    // disk works for the last writes, and the accounts are compared only after every connection is
    // closed and the turn has ended.
    ~Session() {
        m_World.Stop();
        m_World.folder.m_Path.clear();
        for (const auto& connection : m_Connections) m_World.Closed(*connection);
        m_World.EndTurn();
        for (const auto& [key, account] : m_World.accounts.All()) {
            if (account.is_computer) continue;
            Check(AccountText(account) == m_World.accounts.m_Stored[key], "a change of an account is not stored");
            Check(account.record.coins >= 0 && account.record.gold >= 0, "somebody has less than nothing");
        }
    }

    // One byte chooses both the action and the person: 241 gives person 1 a new line with login,
    // 250 gives person 2 one without. After each action the turn ends and the rooms are checked.
    void Step() {
        enum { kTime = 200, kFailingDisk = 232, kNewLine = 240, kStrangeLine = 248 };
        const uint8_t what = m_Input.Byte();
        const size_t i = what % kPeople;
        // Nothing can be created below /dev/null, so writing fails there. The paths are set before
        // the action, so a switch of the disk takes effect from the next step on.
        m_World.folder.m_Path = m_World.folder.m_Journal.m_Folder = m_DiskFails ? "/dev/null/" : "";
        if (what < kTime) Say(*m_Connections[i]);
        if (what >= kTime && what < kFailingDisk) Wait(what - kTime);
        if (what >= kFailingDisk && what < kNewLine) m_DiskFails = !m_DiskFails;
        if (what >= kNewLine) Arrive(i, what < kStrangeLine);
        m_World.EndTurn();
        for (size_t connection = 0; connection < kPeople; ++connection)  // as the loop does it
            if (m_Connections[connection]->closing) Arrive(connection);
        CheckRooms();
    }

private:
    // Computer players need all four high bits, which one start byte in 16 has. kLate matters only
    // together with kInGame.
    enum { kInGame = 1, kLate = 2, kRich = 4, kWithComputers = 0xF0 };

    static Options OptionsOf(int start, int seed) {
        return {.computer_players = (start & kWithComputers) == kWithComputers, .main_seconds = 60, .seed = 1 + seed};
    }

    const Account* MakeAccount(size_t i, const std::string& name, const std::string& device) {
        Account made = NewAccount(name, static_cast<int>(i));
        made.devices.push_back(device);
        made.record.rank = made.record.shown_rank = i < 2 ? 109 : 18;
        if (m_Start & kRich) made.record.stars = made.record.gold = made.record.games = made.record.lucky_points = 500;
        return m_World.accounts.Add(std::move(made));
    }

    // Puts a new connection into slot i. The device hashes are computed once per process, so every
    // later server gets the salt of the first one before they are used.
    void Arrive(size_t i, bool logs_in = true) {
        static const std::string salt = m_World.accounts.m_Salt;
        static std::array<std::string, kPeople> devices;
        const std::string name = "Person" + std::to_string(i);
        m_World.accounts.m_Salt = salt;
        if (devices[i].empty()) devices[i] = m_World.accounts.DeviceHash(name);
        // The world is told while the old connection still exists; the next line destroys it, and
        // AddUser had handed out its bare pointer.
        if (m_Connections[i]) m_World.Closed(*m_Connections[i]);
        m_Connections[i] = std::make_unique<Connection>(-1, !logs_in && i == 0, m_World.options);
        if (!logs_in) return;
        m_Connections[i]->device = devices[i];
        const Account* account = m_World.accounts.ByDevice(devices[i]);
        // Messages may have given this name to another account. Then none is made, and the
        // connection stays without a user.
        if (!account && !m_World.accounts.ByName(name)) account = MakeAccount(i, name, devices[i]);
        // An account that is still online through another connection must not get a second user.
        if (account && !m_World.FindOnline(*account)) m_World.AddUser(*account, m_Connections[i].get());
    }

    // Late: two walls have divided the board.
    void BeginGame() {
        // Needs the users of the first two connections, so the constructor calls it only after
        // everybody has arrived. Both report ready before the first move is played.
        Room& room = *OpenRoom(m_World, *m_Connections[0]->user, *m_Connections[1]->user, {.main_seconds = 60});
        for (size_t i : {0, 1}) OnRoomReady(m_World, *m_Connections[i]->user, room.number);
        for (int y = 1; y <= 19 && m_Start & kLate; ++y)
            for (int x : {10, 11}) PlayMove(m_World, room, x, y);
    }

    // The square lets one byte cover short and long waits: 1 moves the clock by 0.1, 10 by 10 and
    // 31 by 96.1.
    void Wait(int how_long) {
        Clock::Step(0.1 * how_long * how_long);
        m_World.Tick();
    }

    // An honest message of which a few bytes are changed, and whose end may be missing
    void Say(Connection& connection) {
        static const std::vector<int> ids = HandledMessages();
        static constexpr int kLongest = 2560, kHashesMost = 3;
        const int word = m_Input.Word(), pick = m_Input.Byte(), shape = m_Input.Byte();
        // A word that is a handled id is taken as it is, any other is folded onto the list. The
        // binary search relies on that list being sorted.
        const int id = std::ranges::binary_search(ids, word) ? word : ids[word % ids.size()];
        // Only these two messages are counted. From the fourth on they are dropped, after their
        // four bytes have been read.
        if ((id == MSG_PASSWORD_REQ || id == MSG_SYNC_REQ) && ++m_Hashes > kHashesMost) return;
        Bytes body(kLongest);
        PutWords(id, pick, body);
        const Room* room = connection.user ? connection.user->room : nullptr;
        // Somebody without a room speaks of the first room there is, so messages from outsiders
        // about a real room occur as well.
        if (!room && !m_World.rooms.empty()) room = m_World.rooms.begin()->second.get();
        if (room) PutRoom(*room, id, pick, body);
        for (int changes = shape % 4; changes > 0; --changes) {
            // Below 192 the change hits the first 12 bytes: 30 means offset 6. Otherwise a word is
            // read for the whole length: 2565 means offset 5.
            const int near = m_Input.Byte(), at = near < 192 ? near % 12 : m_Input.Word() % kLongest;
            body[at] = static_cast<char>(m_Input.Byte());
        }
        if (shape >= 240) body.resize(m_Input.Byte());
        m_World.Receive(connection, {id, std::move(body)});
    }

    void CheckRooms() const {
        for (const auto& [number, room] : m_World.rooms)
            for (const Seat& seat : room->seats) {
                Check(!seat.user || seat.user->room == room.get(), "somebody sits in two rooms");
                if (room->stage != kPlaying || seat.account->is_computer) continue;
                Check(seat.account->in_game, "a game runs whose stake is not stored");
                Check(seat.user || seat.lost_at > 0, "a game waits for somebody for ever");
            }
    }

    Input& m_Input;
    // Must stay above m_World: members are initialised in the order of their declaration, and the
    // options of the world are made from this byte.
    const int m_Start;
    World m_World;
    std::array<std::unique_ptr<Connection>, kPeople> m_Connections;
    int m_Hashes = 0;
    bool m_DiskFails = false;
};

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    Clock::TakeInHand();
    Clock::Step(1);
    Input input{data, size};
    // The session lives only as long as the loop, so its final checks run before the function
    // returns, even for an input without steps.
    for (Session session(input); input.size > 0;) session.Step();
    return 0;
}
