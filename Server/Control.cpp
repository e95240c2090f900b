/*
 * Lets an operator or a test steer a running server with lines of text. The caller collects
 * descriptors with AddWaits, polls them, and hands the same entries to Serve, where Read gathers
 * the bytes of each client and gives complete lines to Run. Run finds the first word in kCommands
 * and passes the rest of the line, as a stream, to a function that works directly on the World;
 * the string it returns is the answer. A command runs to its end inside Serve, so a slow one holds
 * up the caller.
 */
#include "Server/Control.h"

#include <sys/socket.h>
#include <sys/stat.h>
#include <sys/un.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <sstream>
#include <stdexcept>

#include "Engine/Clock.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "Server/Welcome.h"

// Bounds what a client can pile up without sending a newline, yet leaves room for almost 200,000
// bytes in SendHex, at two digits each.
static constexpr size_t kLineMost = 400'000;

Control::Control(World& world) : m_World(world) {
    const std::string& path = world.options.control;
    if (path.empty()) return;
    sockaddr_un name{};
    name.sun_family = AF_UNIX;
    // The terminating zero needs a place too: with the 108 bytes that Linux gives sun_path, the
    // longest path has 107 characters.
    if (path.size() >= sizeof(name.sun_path)) throw std::runtime_error("The path of the control socket is too long");
    std::memcpy(name.sun_path, path.c_str(), path.size() + 1);
    struct stat info {};
    // A killed server leaves its socket file behind, and bind would fail on it. Since lstat does
    // not follow links and S_ISSOCK is required, a mistyped path does not delete an ordinary file;
    // bind reports the error instead.
    if (::lstat(path.c_str(), &info) == 0 && S_ISSOCK(info.st_mode)) ::unlink(path.c_str());
    m_Listener = ::socket(AF_UNIX, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    // 0777 without 0177 leaves 0600. The mask belongs to the whole process, so it is put back
    // right after bind, whether that worked or not.
    const mode_t before = ::umask(0177);  // the socket is for its owner only
    const bool bound = ::bind(m_Listener, reinterpret_cast<sockaddr*>(&name), sizeof(name)) == 0;
    ::umask(before);
    if (!bound || ::listen(m_Listener, 8) != 0)
        throw std::runtime_error("Cannot make the control socket " + path + ": " + std::strerror(errno));
}

Control::~Control() {
    for (const Client& client : m_Clients) ::close(client.socket);
    // Without a listener nothing was bound here, so no file may be removed.
    if (m_Listener < 0) return;
    ::close(m_Listener);
    ::unlink(m_World.options.control.c_str());
}

// Serve relies on this order: the listener first, then the clients as they stand in m_Clients.
void Control::AddWaits(std::vector<pollfd>& waits) const {
    if (m_Listener >= 0) waits.push_back({m_Listener, POLLIN, 0});
    for (const Client& client : m_Clients) waits.push_back({client.socket, POLLIN, 0});
}

// False means that Serve must close and forget the client. One call takes at most 4096 bytes; poll
// reports the rest again, so other clients get their turn in between.
bool Control::Read(Client& client) {
    char bytes[4096];
    const ssize_t n = ::read(client.socket, bytes, sizeof(bytes));
    if (n < 0) return errno == EAGAIN || errno == EINTR;
    // Tested before the new bytes are added, so an unfinished line can reach kLineMost + 4096
    // characters. At n == 0 the client has finished, and a last line without its newline is not
    // run.
    if (n == 0 || client.typed.size() > kLineMost) return false;
    client.typed.append(bytes, static_cast<size_t>(n));
    // One read may bring several commands or part of one: of "state\ndro", state runs now and
    // "dro" waits in typed for its newline.
    for (size_t end; (end = client.typed.find('\n')) != std::string::npos;) {
        const std::string answer = Run(client.typed.substr(0, end)) + "\n";
        client.typed.erase(0, end + 1);
        // Without MSG_NOSIGNAL, writing to a client that has gone would raise SIGPIPE, which by
        // default ends the process.
        if (::send(client.socket, answer.data(), answer.size(), MSG_NOSIGNAL) < 0) return false;
    }
    return true;
}

void Control::Serve(std::span<const pollfd> waits) {
    if (waits.empty()) return;
    size_t i = 1;
    // Clients and entries are matched by position alone, so m_Clients must not have changed since
    // AddWaits. remove_if goes through the list in order, and i advances for quiet clients too;
    // otherwise those behind them would get the wrong entry.
    m_Clients.remove_if([&](Client& client) {
        if (!waits[i++].revents || Read(client)) return false;
        ::close(client.socket);
        return true;
    });
    if (!waits[0].revents) return;
    // Accepted only after the loop, because a new client has no entry in waits yet.
    const int socket = ::accept4(m_Listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (socket >= 0) m_Clients.push_back({socket, ""});
}

// --- The commands ---

static void SendToAll(World& world, int id, const auto& record) {
    for (const auto& [number, user] : world.users) Send(*user, id, record);
}

// A nickname wins over a number: if an account is called 12, the word 12 means that account, and
// the result is null while it is offline, even if user number 12 is online.
static User* FindByWord(World& world, const std::string& word) {
    if (const Account* account = world.accounts.ByName(word)) return world.FindOnline(*account);
    return world.FindUser(std::atoi(word.c_str()));
}

static std::string Rest(std::istream& in) {
    std::string text;
    std::getline(in >> std::ws, text);
    return text;
}

static std::string Notice(World& world, std::istream& in) {
    SERVER_NOTICE notice{};
    Put(notice.text, Rest(in));
    SendToAll(world, MSG_SERVER_NOTICE_NTF, notice);
    return "ok";
}

static std::string Announce(World& world, std::istream& in) {
    NOTICE_TEXT notice{};
    Put(notice.text, Rest(in));
    SendToAll(world, MSG_NOTICE_RES, notice);
    return "ok";
}

static std::string Daily(World& world, std::istream& in) {
    world.notice = Rest(in);
    return "ok";
}

static std::string Shutdown(World& world, std::istream& in) {
    SHUTDOWN_WARNING warning{};
    int kind = 0, number = 0;
    if (!(in >> kind)) return "shutdown needs KIND and NUMBER";
    in >> number;
    warning.kind = kind;
    warning.number = number;
    SendToAll(world, MSG_SHUTDOWN_WARNING_NTF, warning);
    return "ok";
}

static std::string RunningLine(World& world, std::istream& in) {
    S_TOTAL_NOTICE_MSG notice{};
    int kind = 0;
    if (!(in >> kind)) return "ticker needs KIND and TEXT";
    notice.kind = static_cast<int8_t>(kind);
    Put(notice.text, Rest(in));
    SendToAll(world, MSG_RUNNING_NOTICE_NTF, notice);
    return "ok";
}

static std::string Vote(World& world, std::istream& in) {
    int yes = 0, no = 0;
    if (!(in >> yes >> no)) return "vote needs YES and NO";
    SendToAll(world, MSG_VOTE_NTF, VOTE_RESULT{yes, no});
    return "ok";
}

static std::string Challenge(World& world, std::istream& in) {
    int title = 0;
    if (!(in >> title)) return "challenge needs TITLE";
    // The operator counts titles from 1 and ChallengeByComputer from 0, so 10 becomes 9. The first
    // test keeps 0 from becoming -1.
    return title > 0 && ChallengeByComputer(world, title - 1) ? "ok" : "nobody can challenge its holder";
}

// Only marks the connection; it is not closed here. The whole rest of the line is the name, so
// nicknames with blanks work, while SendHex and SetValue take a single word.
static std::string Drop(World& world, std::istream& in) {
    User* user = FindByWord(world, Rest(in));
    if (!user || !user->connection) return "no such user";
    user->connection->closing = true;
    return "ok";
}

static std::string RefuseLogins(World& world, std::istream& in) {
    int code = 0, minutes = 0;
    if (!(in >> code)) return "refuse needs CODE and MINUTES";
    in >> minutes;
    world.refusal.code = code;
    world.refusal.minutes = minutes;
    return "ok";
}

static std::string State(World& world, std::istream&) {
    std::ostringstream out;
    for (const auto& [number, user] : world.users)
        out << "user " << number << ' ' << (user->account->is_computer ? "computer " : "") << "rank "
            << int{user->account->record.rank} << (user->waiting ? " waits " : " ")
            << (user->room ? "room " + std::to_string(user->room->number) + " " : "") << user->account->Name() << '\n';
    for (const auto& [number, room] : world.rooms)
        out << "room " << number << " stage " << room->stage << " moves " << room->moves.size() << " watched by "
            << room->viewers.size() << ' ' << room->seats[0].account->Name() << " - " << room->seats[1].account->Name()
            << '\n';
    out << world.users.size() << " users, " << world.rooms.size() << " rooms";
    return out.str();
}

// The position after each move, as the players must see it
static std::string Positions(World& world, std::istream& in) {
    int number = 0;
    in >> number;
    const auto found = world.rooms.find(number);
    if (found == world.rooms.end()) return "no such room";
    const Room& room = *found->second;
    std::ostringstream out;
    CBadukEngine board;
    board.CalcInit(19, room.handicap, true);
    // Prints before it plays, so a game of 3 moves gives 4 lines, numbered 0 to 3.
    for (size_t count = 0;; ++count) {
        const BADUK_INFO& pan = *board.m_pBadukPan;
        out << count << " taken " << pan.m_nCapture1 << ' ' << pan.m_nCapture2 << ' ';
        for (int i = 0; i < board.m_nBoardSize; ++i)
            out << (i > 0 && i % 19 == 0 ? "/" : "") << ".XO"[pan.m_Color[board.m_IndexArray[i]]];
        if (count == room.moves.size()) return out.str();
        out << '\n';
        const BDTURN& move = room.moves[count];
        // The room counts coordinates from 0 and the engine from 1: x 3, y 15 is played at 4, 16.
        board.CalcAddStone(move.x + 1, move.y + 1, move.color, false);
    }
}

static std::string SendHex(World& world, std::istream& in) {
    std::string word, hex;
    int id = 0;
    if (!(in >> word >> id)) return "send needs USER, ID and HEX";
    User* user = FindByWord(world, word);
    if (!user || !user->connection) return "no such user";
    for (std::string part; in >> part;) hex += part;
    std::vector<char> body;
    // Blanks in HEX do not matter, as the parts were joined before: "0a f f" gives the two bytes
    // 0a and ff. An odd last digit is left out.
    for (size_t i = 0; i + 1 < hex.size(); i += 2)
        body.push_back(static_cast<char>(std::strtol(hex.substr(i, 2).c_str(), nullptr, 16)));
    user->connection->Send(id, body.data(), body.size());
    return "ok";
}

static std::string SetValue(World& world, std::istream& in) {
    std::string word, field;
    long long value = 0;
    if (!(in >> word >> field >> value)) return "set needs USER, FIELD and NUMBER";
    const Account* account = world.accounts.ByName(word);
    if (!account) return "no such account";
    if (!SetAccountValue(world.accounts.Change(*account), field, value)) return "no such field";
    const bool stored = world.Atomically([&] {
        User* user = world.FindOnline(*account);
        if (user) SendRecord(*user);
        if (user && field == "join_days") SendServerOptions(world, *user);  // it decides whether all themes are free
    });
    return stored ? "ok" : "cannot be stored";
}

static std::string MoveDate(World&, std::istream& in) {
    double hours = 0;
    if (!(in >> hours)) return "date needs HOURS";
    // Fractions and negative values work: 0.5 moves the clock by 1800 seconds, -1.5 by -5400.
    Clock::MoveWallTime(static_cast<int64_t>(3600 * hours));
    return "ok";
}

// The order here is the order of the help. A function finds the stream just behind the command's
// name, and its answer should not end with a newline, since Read adds one.
static const struct {
    const char* name;
    const char* help;
    std::string (*run)(World&, std::istream&);
} kCommands[] = {
    {"notice", "TEXT: shown by every screen", Notice},
    {"announce", "TEXT: shown during games", Announce},
    {"daily", "TEXT: the notice of the day", Daily},
    {"shutdown", "KIND NUMBER: warns that the server will close", Shutdown},
    {"ticker", "KIND TEXT: the running line", RunningLine},
    {"vote", "YES NO: the result of a vote", Vote},
    {"challenge", "TITLE: a computer player challenges the holder of title 1 to 10", Challenge},
    {"drop", "USER: closes the connection", Drop},
    {"refuse", "CODE MINUTES: refuses every login with this code; 3: blocked for MINUTES; 0: allows logins again",
     RefuseLogins},
    {"state", "who is online, and the rooms", State},
    {"positions", "ROOM: the board after every move of its game", Positions},
    {"send", "USER ID HEX: any message", SendHex},
    {"set", "NICKNAME FIELD NUMBER: changes a value of the account", SetValue},
    {"date", "HOURS: moves the time of day, in the apps that share this clock too", MoveDate},
};

// The help grows during the search, so an unknown name or an empty line is answered with the
// complete list.
std::string Control::Run(const std::string& command) {
    std::istringstream in(command);
    std::string name;
    in >> name;
    std::string help;
    for (const auto& entry : kCommands) {
        if (name == entry.name) return entry.run(m_World, in);
        help += std::string(help.empty() ? "" : "\n") + entry.name + " " + entry.help;
    }
    return help;
}
