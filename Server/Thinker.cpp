#include "Server/Thinker.h"

#include <sys/prctl.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <random>

#include "GameLogic/BadukAiEngine/MyZavGoTables.h"
#include "Server/Room.h"

static constexpr int kLines = 19;
static constexpr int kMostStarts = 5;  // something is wrong with it then
static constexpr size_t kMostMoves = 1000;

// One message each way; sockets of this kind keep them whole.
struct Question {
    int32_t room, level, handicap, colour, moves;
    BDTURN played[kMostMoves];

    size_t Size() const { return offsetof(Question, played) + static_cast<size_t>(moves) * sizeof(BDTURN); }
};

// --- In the server ---

void Thinker::Ask(const Room& room, int level) {
    if (room.moves.size() > kMostMoves) return;
    if (m_Socket < 0) Start();
    Question question{};
    question.room = room.number;
    question.level = level;
    question.handicap = room.handicap;
    question.colour = room.turn + 1;
    question.moves = static_cast<int32_t>(room.moves.size());
    std::copy(room.moves.begin(), room.moves.end(), question.played);
    if (m_Socket >= 0) send(m_Socket, &question, question.Size(), MSG_DONTWAIT | MSG_NOSIGNAL);
}

bool Thinker::Take(const Room& room, Choice& choice) {
    Receive();
    const auto found = m_Answers.find(room.number);
    if (found == m_Answers.end()) return false;
    const Answer answer = found->second;
    m_Answers.erase(found);
    if (answer.moves != static_cast<int32_t>(room.moves.size())) return false;
    choice = {answer.x, answer.y};
    return true;
}

void Thinker::Receive() {
    while (m_Socket >= 0) {
        Answer answer{};
        const ssize_t size = recv(m_Socket, &answer, sizeof answer, MSG_DONTWAIT);
        if (size == sizeof answer) {
            m_Answers[answer.room] = answer;
        } else if (size == 0 || (errno != EAGAIN && errno != EINTR)) {
            Stop();
        } else {
            return;
        }
    }
}

void Thinker::Start() {
    int ends[2];
    if (m_Starts++ >= kMostStarts || socketpair(AF_UNIX, SOCK_SEQPACKET | SOCK_CLOEXEC, 0, ends) != 0) return;
    const pid_t server = getpid();
    m_Process = fork();
    if (m_Process == 0) {
        // Nothing of the server's stays open here, and nobody outlives it.
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        if (getppid() != server || dup2(ends[1], 3) != 3) _exit(1);
        close_range(4, ~0U, 0);
        for (const int signal : {SIGINT, SIGTERM}) std::signal(signal, SIG_DFL);
        Think(3);
        _exit(0);
    }
    close(ends[1]);
    m_Socket = ends[0];
    if (m_Process < 0) Stop();
}

void Thinker::Stop() {
    if (m_Socket >= 0) close(m_Socket);
    m_Socket = -1;
    if (m_Process > 0) {
        kill(m_Process, SIGKILL);
        waitpid(m_Process, nullptr, 0);
    }
    m_Process = -1;
}

// --- In the process that thinks ---

// Its colours are the other way round.
static int GeneratorColour(int colour) { return 3 - colour; }

static void SetUp(const Question& question) {
    zavgo::zavgo_clear_board(kLines);
    CBadukEngine start;
    start.CalcInit(kLines, question.handicap, true);
    const auto point = [](int x, int y) { return 21 + 20 * (y - 1) + x - 1; };
    for (int y = 1; y <= kLines; ++y)
        for (int x = 1; x <= kLines; ++x)
            if (const int colour = start.m_pBadukPan->m_Color[x + y * (kLines + 2)]; colour != 0)
                zavgo::zavgo_play_move(point(x, y), GeneratorColour(colour));
    for (int i = 0; i < question.moves; ++i) {
        const BDTURN& move = question.played[i];
        zavgo::zavgo_play_move(point(move.x + 1, move.y + 1), GeneratorColour(move.color));
    }
}

void Thinker::Think(int socket) {
    const auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "assets";
    zavgo::StartTables tables;
    const bool complete = tables.Unpack([&](const char* name) {
        std::ifstream in(folder / name, std::ios::binary);
        return std::vector<unsigned char>(std::istreambuf_iterator<char>(in), {});
    });
    if (!complete) return;
    zavgo::ZAVGO_INIT_POINTER pointers = tables.Pointers();
    zavgo::init_zavgo(-1, std::random_device{}(), &pointers);
    zavgo::resign_allowed = 0;

    static Question question;
    while (recv(socket, &question, sizeof question, 0) > 0) {
        SetUp(question);
        zavgo::set_level(question.level);
        const int move = zavgo::genmove(GeneratorColour(question.colour), nullptr, nullptr, nullptr, nullptr);
        const Answer answer{question.room, question.moves, move ? move % 20 : 0, move ? move / 20 : 0};
        if (send(socket, &answer, sizeof answer, MSG_NOSIGNAL) < 0) return;
    }
}
