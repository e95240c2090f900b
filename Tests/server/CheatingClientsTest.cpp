/*
 * Simulates whole evenings on a test server and checks the promises to honest players after every
 * server step. SpendEvening builds the server and its people, then alternates one act of a
 * modified client with a stretch of Run. Run steps the server, passes each waiting message to Hear
 * or HearFalsely, lets whoever is due act, and calls Check. An honest player's state changes
 * mostly in Hear, by what the server reports, while Act mainly sends what fits that state. Server
 * and players draw on the same seed.
 */
#include <cstdlib>
#include <deque>
#include <random>

#include "Engine/Clock.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "TestClient.h"

// A few honest players search for games, hold titles and challenge for them. Beside them, up to ten people with
// modified clients send any message at any time. Whatever those do:
//   - an honest holder, who comes to every title match, can lose the title only at the board,
//   - an honest player who searches for a game gets one within 17 seconds, or is told that a title match comes first,
//   - in ten minutes, an honest player is called at most once to a rated match that does not take place.
//
// KESTRUNE_STEPS=100000 makes the run a long one. Every evening has its own seed, which a failure prints.

namespace {

// A step is one false act and the time after it, about 1.6 seconds on average, so an evening lasts
// nearly an hour on the server's clock.
constexpr int kStepsOfAnEvening = 2000;

// Serves both groups, but modified clients use only the client, the name and the time they are
// due. An honest player normally goes from kLobby through kSearches, kCalled, kPlays and kLooks
// back to kLobby.
struct Person {
    explicit Person(TestServer& server) : client(server) {}

    TestClient client;
    std::string name;
    // For a modified client, 0 means that no ready request is planned.
    double due = 0;  // when they act next

    // Honest players only
    enum Where { kLobby, kSearches, kCalled, kPlays, kLooks } where = kLobby;
    // The values of -1e9 put "never yet" so far back that adding 600 seconds still gives a time in
    // the past.
    double searches_since = 0, told_at = -1e9, called_at = 0, last_for_nothing = -1e9, gives_up_at = 0;
    bool to_move = false, is_title_match = false;
    // Counts this player's own attempts to move, including refused ones, and not the stones on the
    // board.
    int stones = 0, title = -1;  // title: the one they ought to hold, -1 for none
};

class CheatingClients : public testing::Test {
protected:
    // Both ends are included, so Random(10, 30) / 10.0 gives 1.0 to 3.0 seconds in tenths.
    int Random(int least, int most) { return std::uniform_int_distribution(least, most)(random); }
    bool OneIn(int times) { return Random(1, times) == 1; }

    // Honest and modified accounts start with the same rank, stars and coins and differ only in
    // their names, on which PretendToEnd relies. The account has to be stored with its device
    // before Return signs in with it.
    void Come(Person& person, const std::string& name) {
        Account account = NewAccount(name, ENGLISH);
        SetRank(account, kHighestRank);
        account.record.stars = account.record.coins = 30'000;
        account.devices = {server->GetWorld().accounts.DeviceHash(name)};
        ASSERT_TRUE(server->GetWorld().accounts.Add(account));
        person.name = name;
        person.client.Return(name);
        person.client.OpenLobby();
    }

    // --- Honest players, who do only what the app lets them do ---

    void Act(Person& person) {
        const double now = Clock::Now();
        const int32_t room = person.client.match.room.info.room_number;
        // A searching player falls through to the default and just waits, because only a message
        // ends the search.
        switch (person.where) {
            case Person::kLobby:
                // Half the time the player searches for a game, a quarter of the time they queue
                // for a title, and otherwise they do nothing.
                if (OneIn(2)) {
                    person.client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
                    person.where = Person::kSearches;
                    person.searches_since = now;
                } else if (OneIn(2)) {
                    person.client.Send(MSG_TITLE_RESERVE_REQ, Option(0, Random(0, 3)));
                }
                break;
            case Person::kCalled:
                // Sent again on every turn, until the game starts or the answer to a leave request
                // brings the player back to the lobby.
                person.client.Send(MSG_ROOM_READY_REQ, room);
                // The player has waited long enough.
                if (now > person.called_at + 25) person.client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{room, 0});
                break;
            case Person::kPlays:
                // Returns without a new due time, so the request is repeated on each pass until
                // the end of the game is heard.
                if (now > person.gives_up_at) return person.client.Send(MSG_GIVEUP_REQ, person.client.Request());
                // Clears the flag while reading it, so that one turn gives one move.
                if (!std::exchange(person.to_move, false)) break;
                // Each seat fills lines of its own, so two honest players keep apart. Seat 0
                // starts at 1, 1 and after 19 stones goes on at 1, 2, while seat 1 starts at 1,
                // 11.
                person.client.Play(1 + person.stones % 19, (person.client.Seat() == 0 ? 1 : 11) + person.stones / 19);
                ++person.stones;
                break;
            case Person::kLooks:
                // Both requests may go out on the same turn, so a player can ask for a rematch and
                // leave at once.
                if (OneIn(2)) person.client.Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
                if (OneIn(2)) person.client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{room, 0});
                break;
            default: break;
        }
        person.due = now + Random(10, 30) / 10.0;
    }

    // A record that cannot be read fails the test but does not stop it here; the caller goes on
    // with whatever the record then holds.
    template <class T>
    static T Record(const ReceivedMsg& message) {
        T record{};
        EXPECT_TRUE(message.Reader().Take(record)) << message.id;
        return record;
    }

    // A player holds back while either side is disconnected, even on their own turn. A later
    // message with both connections up sets the flag again.
    static void TakeTurn(Person& person, const PLAYER_STATE* states) {
        person.to_move = states[person.client.Seat()].turn && states[0].connection == CONNECTION_UP &&
                         states[1].connection == CONNECTION_UP;
    }

    // Unrated games do not count: the player has accepted an offer.
    static void WasForNothing(Person& person) {
        if (!person.client.match.room.info.rated) return;
        // Compares the times of the calls, not the times they came to nothing. After a futile call
        // at 1000, the next futile one must have come after 1600.
        EXPECT_GT(person.called_at, person.last_for_nothing + 600)
            << person.name << " is called away for nothing again";
        person.last_for_nothing = person.called_at;
    }

    void Hear(Person& person, const ReceivedMsg& message) {
        const double now = Clock::Now();
        switch (message.id) {
            case MSG_AUTO_MATCH_NTF:
                person.client.match = Record<MATCH_INFO>(message);
                person.is_title_match = person.client.match.room.info.room_type == ROOM_TITLE_MATCH;
                // A player called at 100 to a title match gets 120 as the start of the search, so
                // Check objects only from 137 on.
                if (person.where != Person::kSearches || person.is_title_match || !person.client.match.room.info.rated)
                    person.searches_since = now + 20;  // not the game they searched for, so the search gets more time
                person.where = Person::kCalled;
                person.called_at = now;
                person.due = now + Random(8, 20) / 10.0;
                break;
            case MSG_ROOM_LEAVE_RES:
                if (person.where == Person::kCalled) WasForNothing(person);
                // The request to leave crossed with the start of the game. The player asks for the
                // last game, enters its room and reports ready, and so returns to the board
                // instead of abandoning it.
                if (person.where == Person::kPlays) person.client.Send(MSG_LAST_GAME_REQ);  // the game has just begun
                person.where = person.where == Person::kPlays ? Person::kPlays : Person::kLobby;
                break;
            case MSG_LAST_GAME_RES:
                if (const auto last = Record<LAST_GAME_RES>(message); last.found)
                    person.client.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{last.room_number, 0});
                break;
            case MSG_ROOM_ENTER_RES:
                person.client.Send(MSG_ROOM_READY_REQ, int32_t{Record<ROOM_ENTER_INFO>(message).room.info.room_number});
                break;
            case MSG_GAME_START_NTF: {
                const auto start = Record<GAME_START_INFO>(message);
                person.client.start = start;
                std::ranges::copy(start.players, person.client.match.players);
                person.where = Person::kPlays;
                person.stones = 0;
                // In a title match the limit is never reached, so an honest player does not resign
                // a title. Other games are given up after 20 to 900 seconds.
                person.gives_up_at = now + (person.is_title_match ? 1e9 : Random(20, 900));
                TakeTurn(person, start.states);
                break;
            }
            case MSG_GAME_CONTINUE_NTF: TakeTurn(person, Record<GAME_CONTINUE>(message).states); break;
            case MSG_MOVE: TakeTurn(person, Record<GAME_MOVE>(message).states); break;
            // The count of stones has already gone up, so the next attempt takes the following
            // point and not the refused one.
            case MSG_MOVE_FAIL_RES: person.to_move = true; break;
            case MSG_PASS_NTF: TakeTurn(person, Record<GAME_PASS>(message).states); break;
            case MSG_GAME_END_NTF: {
                const auto end = Record<BADUK_ENDGAME>(message);
                // Winners are numbered from 1 and seats from 0: seat 0 has won when the winner is
                // 1. A winner of 0 means that nobody won.
                const bool won = end.winner == person.client.Seat() + 1;
                // A title lost in a match is given up here, before Check compares it with the
                // account. Any other loss is reported there.
                if (person.is_title_match && !won && end.winner != 0) person.title = -1;
                // A holder who wins with fewer than three stones of their own had no real game, so
                // this counts as a futile call too.
                if (person.is_title_match && won && person.stones < 3 && person.title >= 0) WasForNothing(person);
                person.where = Person::kLooks;
                break;
            }
            case MSG_FRIEND_MATCH_NTF: {
                const auto offer = Record<S_FRIEND_MATCH_INFO>(message);
                // Offers are ignored outside the lobby. Three of four that arrive there are
                // accepted, and the player's state changes only when the match is announced.
                if (offer.kind != INVITATION_NEW || person.where != Person::kLobby) break;
                person.client.Send(OneIn(4) ? MSG_FRIEND_MATCH_NO : MSG_FRIEND_MATCH_OK_REQ, offer);
                break;
            }
            case MSG_SERVER_NOTICE_NTF:
                // The notice is recognised by its wording. If the server words it differently,
                // told_at stays as it is and Check grants no extra time.
                if (Str(Record<SERVER_NOTICE>(message).text).find("still playing") != std::string::npos)
                    person.told_at = now;
                break;
            default: break;
        }
    }

    // Must run after the messages of the same step have been heard, because it compares the
    // accounts with what Hear has recorded.
    void Check() {
        World& world = server->GetWorld();
        const double now = Clock::Now();
        for (Person& person : honest) {
            const Account& account = *world.accounts.ByName(person.name);
            if (person.title >= 0) {
                EXPECT_EQ(account.record.fame_title, person.title + 1) << person.name << " has lost the title";
                // Counts checks with a title in hand, not matches. The test only needs to know
                // that it is above zero.
                ++defended;
            }
            // The account numbers titles from 1 and uses 0 for none, so this gives -1 without a
            // title. A newly won title is guarded from the next check on.
            person.title = account.record.fame_title - 1;
            const bool waits = person.where == Person::kSearches || person.where == Person::kCalled;
            // For 600 seconds after the notice, waiting counts as zero. Someone told at 100 has
            // waited 5 seconds at 705, unless their search began later.
            const double since =
                std::max(person.searches_since, now < person.told_at + 600 ? now : person.told_at + 600);
            // Up to 3 s of searching, 7 s for a challenger who does not come, and 6 s for an opponent who does not come
            if (waits) { EXPECT_LT(now - since, 17) << person.name << " has no game"; }
        }
    }

    // --- Modified clients ---

    void ActFalsely(Person& person) {
        TestClient& client = person.client;
        const int32_t room = client.match.room.info.room_number;
        const int title = Random(0, 3);
        // A client that has hung up first comes back, and one time in three it does so without
        // opening the lobby.
        if (!client.IsOpen()) {
            client.Return(person.name);
            return OneIn(3) ? void() : client.OpenLobby();
        }
        // Repeated cases give a message more weight: a title is requested 3 times in 17. Signing
        // off a title and hanging up have a further chance of one in five, so they happen once in
        // 85 acts.
        switch (Random(0, 16)) {
            case 0:
            case 1:
            case 2: return client.Send(MSG_TITLE_RESERVE_REQ, Option(0, title));
            case 3: return client.Send(MSG_TITLE_CANCEL_REQ, Option(0, title));
            case 4:
            case 5: return client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
            case 6: return client.Send(MSG_AUTO_MATCH_DELETE_REQ, AUTO_MATCH_DELETE{});
            case 7: return client.Send(MSG_AWAY_REQ, AWAY_REQ{});
            case 8:
            // The room is that of the last match announced, which may be long over, or 0 if there
            // was none.
            case 9: return client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{room, 0});
            case 10: return client.Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
            case 11: return client.Send(MSG_GIVEUP_REQ, client.Request());
            case 12: return OneIn(5) ? client.Send(MSG_FAME_TITLE_REQ, Option(0, title)) : void();
            case 13: return OneIn(5) ? client.Hang() : void();
            case 14: {
                S_ROOM_CHAT_INFO greeting{};
                greeting.code = CHAT_GREETING;
                return client.Send(MSG_ROOM_CHAT, greeting);
            }
            case 15: return PretendToEnd(client);
            default: {
                S_FRIEND_MATCH_INFO offer{};
                Put(offer.friend_nickname, honest[Random(0, static_cast<int>(honest.size()) - 1)].name);
                return client.Send(MSG_FRIEND_MATCH_REQ, offer);
            }
        }
    }

    // Two of them fill their board at once, so that their game looks nearly over and a title match waits for it.
    void PretendToEnd(const TestClient& client) {
        const User* user = server->GetWorld().FindUser(client.record.user_serial);
        if (!user || !Plays(*user) || user->room->stage != kPlaying || user->room->turn_began == 0) return;
        const auto is_changed = [](const Seat& seat) { return seat.account->Name().starts_with("Changed"); };
        // Requires an empty board and two modified players, so stones are never placed in an
        // honest player's game.
        if (user->room->moves.empty() && std::ranges::all_of(user->room->seats, is_changed))
            PlayStones(server->GetWorld(), *user->room, 150);
    }

    void HearFalsely(Person& person, const ReceivedMsg& message) {
        if (message.id == MSG_GAME_START_NTF) person.client.start = Record<GAME_START_INFO>(message);
        if (message.id != MSG_AUTO_MATCH_NTF) return;
        person.client.match = Record<MATCH_INFO>(message);
        // Two times in three the ready request follows within 25 seconds.
        if (!OneIn(3)) person.due = Clock::Now() + Random(0, 250) / 10.0;  // sits down then, otherwise never
    }

    // --- An evening ---

    void Run(double seconds) {
        for (const double end = Clock::Now() + seconds; Clock::Now() < end && !HasFailure();) {
            // The server moves first, then each honest player hears all waiting messages before
            // acting, so Act works from the latest state.
            server->Step();
            const double now = Clock::Now();
            for (Person& person : honest) {
                while (const auto message = person.client.Next()) Hear(person, *message);
                if (now >= person.due) Act(person);
            }
            for (Person& person : changed) {
                while (const auto message = person.client.Next()) HearFalsely(person, *message);
                if (person.due == 0 || now < person.due) continue;
                // Cleared before sending, so each planned request goes out once.
                person.due = 0;
                person.client.Send(MSG_ROOM_READY_REQ, int32_t{person.client.match.room.info.room_number});
            }
            Check();
        }
    }

    void SpendEvening(int seed, int steps) {
        SCOPED_TRACE("seed " + std::to_string(seed));
        random.seed(static_cast<unsigned>(seed));
        // The server gets the evening's seed as well, so that its own random choices can be
        // repeated along with those of the players.
        server.emplace(
            Options{.computer_players = 1, .pace = 3600, .main_seconds = 60, .period_seconds = 10, .seed = seed});
        const int people = Random(1, 4), others = Random(1, 10);
        for (int i = 0; i < people; ++i) Come(honest.emplace_back(*server), "Honest" + std::to_string(i));
        for (int i = 0; i < others; ++i) Come(changed.emplace_back(*server), "Changed" + std::to_string(i));
        // Player i asks for title i. The first one always does and the others three times in four;
        // with at most four players, the numbers stay within 0 to 3.
        for (int i = 0; i < people; ++i)
            if (i == 0 || !OneIn(4)) honest[i].client.Send(MSG_FAME_TITLE_REQ, Option(0, i));
        for (int step = 0; step < steps && !HasFailure(); ++step) {
            ActFalsely(changed[Random(0, others - 1)]);
            Run(OneIn(50) ? Random(1, 60) : Random(1, 20) / 10.0);
        }
        // The clients were built on this server, so they have to go before it does.
        honest.clear();
        changed.clear();
        server.reset();
    }

    std::mt19937 random;
    std::optional<TestServer> server;
    // Adding to the end of a deque leaves the people already there in place, so each client stays
    // where it was built.
    std::deque<Person> honest, changed;
    // Carried over from one evening to the next, as the test asks about all of them together.
    int defended = 0;
};

}  // namespace

TEST_F(CheatingClients, TakeNothingFromHonestPlayers) {
    static constexpr int kExtraEvenings = 9;  // at most; in one of 25 evenings no honest player wins a title
    const char* wanted = std::getenv("KESTRUNE_STEPS");
    int seed = testing::UnitTest::GetInstance()->random_seed() + 1;
    // With 5000 steps there are evenings of 2000, 2000 and 1000. A value that is no number counts
    // as 0 and leaves only the extra evenings.
    for (int left = wanted ? std::atoi(wanted) : kStepsOfAnEvening; left > 0 && !HasFailure();
         left -= kStepsOfAnEvening)
        SpendEvening(seed++, std::min(left, kStepsOfAnEvening));
    for (int i = 0; i < kExtraEvenings && defended == 0 && !HasFailure(); ++i) SpendEvening(seed++, kStepsOfAnEvening);
    EXPECT_GT(defended, 0) << "no honest player has held a title";
}
