#include <algorithm>
#include <cstdlib>
#include <random>

#include "Engine/Clock.h"
#include "Server/Matching.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "State/Nation.h"
#include "TestClient.h"

// The holder of a title and the challenger both play one game after another. How often do they meet within the hour,
// and how long does each of them wait for that? KESTRUNE_PAIRS=1000 measures it with 1000 pairs, and prints the
// figures.

namespace {

constexpr double kStep = 0.5, kHour = 3600;

class Pair {
public:
    Pair(int seed, int least_minutes, int most_minutes)
        : m_Random(seed), m_Least(60.0 * least_minutes), m_Most(60.0 * most_minutes), m_World(Settings(seed)) {
        for (int i = 0; i < 4; ++i) Come(i);
        Say(kHolder, MSG_FAME_TITLE_REQ, Option(0, 0));
        const double evening = Clock::Now();
        while (Clock::Now() < evening + 2 * m_Most || Plays(*m_Players[kChallenger].user)) Step();
        for (Player& player : m_Players) player.waited = 0;
        Say(kChallenger, MSG_TITLE_RESERVE_REQ, Option(0, 0));
    }

    bool MeetWithinTheHour() {
        for (const double end = Clock::Now() + kHour; Clock::Now() < end; Step())
            if (const Room* room = m_Players[kHolder].user->room; room && room->title >= 0 && room->stage == kPlaying)
                return true;
        return false;
    }
    double LongestWait() const { return std::max(m_Players[0].waited, m_Players[1].waited); }

private:
    enum { kHolder, kChallenger };
    struct Player {
        std::unique_ptr<Connection> connection;
        User* user = nullptr;
        std::vector<double> moves;  // times of the moves in this player's game; the partner has none
        int games = 0;              // how many are over; the player wins every other one
        double free_at = 0;         // when the player wants the next game
        double waited = 0;          // seconds in which no other game could begin, because of the title match
    };

    static Options Settings(int seed) {
        Clock::TakeInHand();
        return {.computer_players = 0, .main_seconds = 3600, .seed = seed};
    }
    double Random(double least, double most) { return std::uniform_real_distribution(least, most)(m_Random); }

    template <class Record>
    void Say(int who, int id, const Record& record) {
        const char* bytes = reinterpret_cast<const char*>(&record);
        m_World.Receive(*m_Players[who].connection, {id, {bytes, bytes + sizeof(record)}});
    }
    void Come(int who) {
        Account account = NewAccount("Player" + std::to_string(who), ENGLISH);
        SetRank(account, kHighestRank);
        account.record.stars = account.record.coins = 1000;
        Player& player = m_Players[who];
        player.connection = std::make_unique<Connection>(-1, false, m_World.options);
        player.user = m_World.AddUser(*m_World.accounts.Add(account), player.connection.get());
        player.user->lists = User::kLive;
    }

    // Times for 150 to 280 moves. Opening, middle game and endgame have a pace each, and the moves vary around it.
    std::vector<double> MakeMoves() {
        const double paces[] = {Random(0.4, 1), Random(0.8, 1.8), Random(0.5, 1.2)};
        std::vector<double> times(static_cast<size_t>(Random(150, 281)));
        double sum = 0;
        for (size_t i = 0; i < times.size(); ++i) {
            const size_t part = i * 4 < times.size() ? 0 : i * 10 < times.size() * 7 ? 1 : 2;
            times[i] = sum += paces[part] * (0.2 + std::exponential_distribution()(m_Random));
        }
        const double length = Random(m_Least, m_Most);
        for (double& time : times) time = Clock::Now() + time / sum * length;
        return times;
    }

    void Begin(int who) {
        const int partner = who + 2;
        if (!OpenRoom(m_World, *m_Players[who].user, *m_Players[partner].user, {.main_seconds = 3600})) return;
        for (const int one : {who, partner}) SitDown(one);
        m_Players[who].moves = MakeMoves();
    }
    // Searches for an opponent, and gets one after some seconds, as from the computer players.
    void Search(int who) {
        static constexpr double kComputerAfter = 3;
        Player& player = m_Players[who];
        if (!player.user->waiting) Say(who, MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        if (!CanBegin(m_World, *player.user, true))
            player.waited += kStep;
        else if (Clock::Now() >= player.user->waiting_since + kComputerAfter)
            Begin(who);
    }
    void SitDown(int who) { Say(who, MSG_ROOM_READY_REQ, int32_t{m_Players[who].user->room->number}); }

    void Play(Player& player, Room& room) {
        if (Clock::Now() < player.moves[room.moves.size()]) return;
        PlayStones(m_World, room);
        if (room.moves.size() < player.moves.size()) return;
        EndGame(m_World, room, player.games++ % 2, END_GIVEUP);
        player.free_at = Clock::Now() + Random(5, 30);  // looks at the result first
    }

    void Step() {
        Clock::Step(kStep);
        m_World.Tick();
        for (const int who : {kHolder, kChallenger}) {
            Player& player = m_Players[who];
            Room* room = player.user->room;
            if (room && room->title >= 0) {
                if (!player.user->ready) SitDown(who);
            } else if (room && room->stage == kPlaying) {
                Play(player, *room);
            } else if (Clock::Now() >= player.free_at) {
                for (const int one : {who, who + 2})
                    if (m_Players[one].user->room) Say(one, MSG_ROOM_LEAVE_REQ, ROOM_USER{});
                Search(who);
            }
        }
    }

    std::mt19937 m_Random;
    const double m_Least, m_Most;
    World m_World;
    Player m_Players[4];
};

}  // namespace

TEST(TitleMeeting, PlayersWhoKeepPlayingMeetWithinTheHour) {
    const char* wanted = std::getenv("KESTRUNE_PAIRS");
    const int pairs = wanted ? std::atoi(wanted) : 40;
    const struct {
        int least, most;                          // minutes of a game
        double met;                               // the least share of all pairs that has to meet
    } cases[] = {{8, 16, 0.85}, {15, 35, 0.45}};  // the longer the games, the less a wait of ten minutes helps
    for (const auto& [least, most, share] : cases) {
        SCOPED_TRACE("games of " + std::to_string(least) + " to " + std::to_string(most) + " minutes");
        int met = 0;
        double longest = 0, in_vain = 0;
        for (int seed = 1; seed <= pairs; ++seed) {
            Pair pair(seed, least, most);
            const bool meet = pair.MeetWithinTheHour();
            met += meet;
            longest = std::max(longest, pair.LongestWait());
            if (!meet) in_vain += pair.LongestWait();
        }
        EXPECT_GE(met, share * pairs);
        EXPECT_LE(longest, 1810) << "ten minutes each time";
        if (wanted)
            std::printf("%d to %d minutes: %d of %d meet; the longest wait is %.0f s, that of those who don't %.0f s\n",
                        least, most, met, pairs, longest, in_vain / std::max(1, pairs - met));
    }
}
