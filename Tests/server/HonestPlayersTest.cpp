/*
 * Plays random actions of simulated clients against a server and compares what each client hears
 * with a model kept beside it. In each step Act sends something that one person may do in their
 * present state, and Run steps the server and hands the received messages to Hear, which moves
 * states and expected goods on. Two opponents share one Game, so the first to hear a move or a
 * result writes it down and the other must hear the same. Check compares the server, the apps and
 * the model after a short quiet time, and Kill does this before a restart.
 */
#include <algorithm>
#include <deque>
#include <map>
#include <random>

#include "Engine/Clock.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "TestClient.h"

// Up to twelve people do what the app lets them do, in any order, and lose their connections now and then. The server
// is killed and started again. A model runs beside it, and knows what each of them owns and has been told.
//
// One run is short. For a hundred thousand steps, each run from another seed:
//     build/test_server --gtest_filter='HonestPlayers.*' --gtest_shuffle --gtest_repeat=50

namespace {

constexpr int kSteps = 2000;

// What a person may do next. kCalled is the time between being matched and the start of the game,
// kLooks the time after its end while still in the room. Act sets some states as soon as it sends
// a request; the others wait for a message in Hear.
enum Where { kAway, kLobby, kSearches, kCalled, kPlays, kLooks };

// The starting values are what the model expects of a new account. The defaulted comparison lets
// Check compare all four numbers at once.
struct Goods {
    int coins = 20, gold = 10, games = 0, wins = 0;
    bool operator==(const Goods&) const = default;
};

struct Person;

// One game as its players have heard of it
struct Game {
    // By seat, 0 or 1. BADUK_ENDGAME names the winner as seat + 1, so a winner of 2 is players[1].
    std::array<Person*, 2> players{};
    bool rated = true;
    std::vector<std::pair<int, int>> moves;
    // Empty while the game runs. It is set once, by Settle, and guards against counting a game
    // twice.
    std::optional<BADUK_ENDGAME> end;
};

struct Person {
    Person(TestServer& server, int number)
        : client(server),
          id("device-" + std::to_string(number)),
          name(std::string("Person ") + static_cast<char>('a' + number)) {}

    TestClient client;
    const std::string id, name;
    Where where = kAway;
    Goods goods;              // what the model expects the person to own
    USER_RECORD own{};        // the record that the app has
    // Once an id has an entry, even one of zero, Hear counts each message with that id. A message
    // that was not counted here beforehand would bring it to -1 and fail.
    std::map<int, int> owed;  // how many answers are still to come, by their message ids
    std::set<std::string> friends;
    std::vector<FRIEND_REGIST> requests;
    std::optional<PURCHASE_REPORT> purchase;   // not confirmed yet: the app reports it again after the next login
    std::optional<S_FRIEND_MATCH_INFO> offer;  // an invitation to a game that waits for an answer
    // While offers is set, the person waits for an invitation of their own to be answered and does
    // nothing new in the lobby. asks_again does the same for a rematch, and to_move allows one
    // move or pass.
    bool offers = false, asks_again = false, to_move = false;
    std::shared_ptr<Game> game;
    // Also the index in game->moves of the next move to hear, so it must not exceed their number.
    size_t seen = 0;  // how many of the game's moves this person has seen
    // stones counts within one game and picks the next point. orders is not reset, so that no
    // order id is used twice.
    int stones = 0, orders = 0;
    double pinged = 0;
};

class HonestPlayers : public testing::Test {
protected:
    // Everybody joins once, so that the account exists, and hangs up again. All of them start in
    // kAway and must come back through Come.
    void SetUp() override {
        const int people = Random(2, 12);
        for (int i = 0; i < people; ++i) {
            Person& person = all.emplace_back(server, i);
            person.client.Join(person.id, person.name);
            person.client.Hang();
            server.Run(1);
        }
    }

    // Both ends are included: Random(0, 9) has ten outcomes.
    int Random(int least, int most) { return std::uniform_int_distribution(least, most)(random); }
    bool OneIn(int times) { return Random(1, times) == 1; }
    Person& Anybody() { return all[Random(0, static_cast<int>(all.size()) - 1)]; }

    Person* Named(const std::string& name) {
        const auto found = std::ranges::find(all, name, &Person::name);
        return found == all.end() ? nullptr : &*found;
    }

    // For requests that must get exactly one answer with the given id. Other requests go straight
    // to client.Send and are not counted.
    template <class... Record>
    static void Ask(Person& person, int request, int answer, const Record&... record) {
        ++person.owed[answer];
        person.client.Send(request, record...);
    }

    // --- What they do ---

    void Come(Person& person) {
        person.client.Return(person.id);
        person.own = person.client.record;
        person.where = kLobby;
        person.client.OpenLobby();
        person.client.Send(MSG_FRIEND_LISTS_REQ);
        // The answer to the first report may have been lost with the connection. The same order id
        // is sent again, and the model adds the gold only when an answer arrives.
        if (person.purchase) Ask(person, MSG_PURCHASE_REQ, MSG_PURCHASE_RES, *person.purchase);
    }

    // Forgets what belongs to the connection, but keeps goods, purchase and game. stones is kept
    // too, so that a player who returns to the game goes on with fresh points.
    void Go(Person& person) {
        person.client.Hang();
        person.where = kAway;
        // Answers to the old connection will not come any more, and counts left above zero would
        // fail the next Check.
        person.owed.clear();
        person.requests.clear();
        person.offer.reset();
        person.offers = person.asks_again = person.to_move = false;
        server.Step();
    }

    void Meet(Person& person) {
        const Person& other = Anybody();
        if (&other == &person) return;
        FRIEND_REGIST request{};
        request.kind = BY_NICKNAME;
        Put(request.nickname, other.name);
        Put(request.user_id, "u" + std::to_string(other.client.record.user_key));
        S_FRIEND_MATCH_INFO offer{};
        offer.handicap = static_cast<uint8_t>(Random(0, 3));
        Put(offer.friend_nickname, other.name);
        // Of ten draws, one blocks by nickname, one blocks by id, one asks for friendship by id,
        // three ask by nickname and four invite to a game. The other person may be in any state,
        // even away.
        switch (Random(0, 9)) {
            case 0: return Ask(person, MSG_FRIEND_BLOCK_REQ, MSG_FRIEND_REGIST_RES, request);
            case 1: request.kind = BY_ID; return person.client.Send(MSG_FRIEND_BLOCK_REQ, request);
            case 2: request.kind = BY_ID; return person.client.Send(MSG_FRIEND_REGIST_REQ, request);
            case 3:
            case 4:
            case 5: return Ask(person, MSG_FRIEND_REGIST_REQ, MSG_FRIEND_REGIST_RES, request);
            default: person.offers = true; return Ask(person, MSG_FRIEND_MATCH_REQ, MSG_FRIEND_MATCH_NTF, offer);
        }
    }

    void Shop(Person& person) {
        if (OneIn(2)) return Ask(person, MSG_COIN_CHANGE_REQ, MSG_COIN_CHANGE_RES, int32_t{1});
        // One purchase at a time, because the model remembers only one that is not confirmed.
        if (person.purchase) return;
        person.purchase.emplace();
        // The first order of "device-3" is "device-3-1", the next "device-3-2".
        Put(person.purchase->order_id, person.id + "-" + std::to_string(++person.orders));
        Put(person.purchase->product_id, "gamegold_3000");
        Ask(person, MSG_PURCHASE_REQ, MSG_PURCHASE_RES, *person.purchase);
    }

    // The offer is taken by value because the caller passes the content of person.offer, which the
    // first line destroys. One in four is refused, 9 in 16 are accepted, and 3 in 16 are sent back
    // with a new handicap, after which this person is the one who waits.
    void AnswerOffer(Person& person, S_FRIEND_MATCH_INFO offer) {
        person.offer.reset();
        if (OneIn(4)) return person.client.Send(MSG_FRIEND_MATCH_NO, offer);
        if (!OneIn(4)) return person.client.Send(MSG_FRIEND_MATCH_OK_REQ, offer);
        offer.handicap = static_cast<uint8_t>(Random(0, 3));
        person.offers = true;
        person.client.Send(MSG_FRIEND_MATCH_CHANGE_REQ, offer);
    }

    void ActInLobby(Person& person) {
        if (person.offer) return AnswerOffer(person, *person.offer);
        if (person.offers) return;
        if (!person.requests.empty()) {
            person.requests.back().accept = !OneIn(4);
            person.client.Send(MSG_FRIEND_ANSWER_REQ, person.requests.back());
            return person.requests.pop_back();
        }
        // Nobody leaves while a coin change is unanswered. The model moves coins and gold only on
        // hearing the answer, so if that were lost, the server could have made a change that the
        // model never learns of.
        if (OneIn(20) && person.owed[MSG_COIN_CHANGE_RES] == 0) return Go(person);
        if (OneIn(2)) return Meet(person);
        if (OneIn(3)) return Shop(person);
        person.client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        // If the server sends the request's id back, Hear returns the person to the lobby.
        person.where = kSearches;
    }

    void Play(Person& person) {
        // A player drops out only while the opponent is connected, so that somebody is left to
        // hear the end. Without that the model would not settle the game.
        const bool both =
            std::ranges::none_of(person.game->players, [](const Person* one) { return one->where == kAway; });
        if (OneIn(60) && both) return Go(person);
        if (OneIn(60)) return person.client.Send(MSG_GIVEUP_REQ, person.client.Request());
        // Clears the turn while reading it, so that no second move goes out before the server has
        // spoken. TakeTurn or a refused move gives it back.
        if (!std::exchange(person.to_move, false)) return;
        if (OneIn(12)) return person.client.Send(MSG_PASS_REQ, person.client.Request());
        const int stone = person.stones++;  // each player fills separate rows, where nothing is ever captured
        // Seat 0 fills rows from 1 on and seat 1 from 11 on. For stone 20, x is 1 + 20 % 19 = 2
        // and y is 1 + 1 = 2 for seat 0, or 12 for seat 1.
        person.client.Play(1 + stone % 19, (person.client.Seat() == 0 ? 1 : 11) + stone / 19);
    }

    void Act(Person& person) {
        switch (person.where) {
            case kAway: return OneIn(3) ? Come(person) : void();
            case kLobby: return ActInLobby(person);
            case kSearches:
                if (!OneIn(10)) return;
                person.client.Send(MSG_AUTO_MATCH_DELETE_REQ, AUTO_MATCH_DELETE{});
                // The state changes without waiting for an answer. If a match was made in the
                // meantime, MSG_AUTO_MATCH_NTF still moves the person to kCalled.
                person.where = kLobby;
                return;
            case kCalled:
                if (OneIn(10)) return person.client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
                return person.client.Send(MSG_ROOM_READY_REQ, int32_t{person.client.match.room.info.room_number});
            case kPlays: return Play(person);
            case kLooks:
                if (person.asks_again || OneIn(2)) return;
                if (OneIn(2)) return person.client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
                person.asks_again = true;
                return person.client.Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
        }
    }

    // --- What they hear ---

    void Begin(Person& person, const GAME_START_INFO& info) {
        // Whoever hears of the start first creates the game and takes a coin from both players in
        // the model. The second finds it under the same numbers and changes only their own side,
        // so nobody pays twice.
        std::shared_ptr<Game>& game = games[{info.room_number, info.game_id}];
        if (!game) {
            game = std::make_shared<Game>();
            game->rated = person.client.match.room.info.rated;
            for (int seat : {0, 1}) {
                Person& player = *Named(Str(info.players[seat].nickname));
                game->players[seat] = &player;
                --player.goods.coins;
                player.game = game;
                player.seen = player.stones = 0;
            }
        }
        person.client.start = info;
        std::ranges::copy(info.players, person.client.match.players);
        --person.own.coins;  // as the app does it
        person.where = kPlays;
        person.asks_again = false;
        TakeTurn(person, info.states);
    }

    // A person may move only when it is their seat's turn and both players are connected.
    static void TakeTurn(Person& person, const PLAYER_STATE* states) {
        person.to_move = states[person.client.Seat()].turn && states[0].connection == CONNECTION_UP &&
                         states[1].connection == CONNECTION_UP;
    }

    static void SeeMove(Person& person, int x, int y) {
        std::vector<std::pair<int, int>>& moves = person.game->moves;
        // The first to hear a move appends it, and the comparison below then holds trivially. With
        // five moves known and four seen, the next one heard must equal moves[4].
        if (person.seen == moves.size()) moves.emplace_back(x, y);
        EXPECT_EQ(moves[person.seen++], std::pair(x, y)) << person.name;
    }

    static void SeeMoves(Person& person, MsgReader body) {
        int32_t zero = 0, size = 0;
        GAME_MOVES_HEAD head;
        std::vector<BDTURN> moves;
        ASSERT_TRUE(body.Take(zero) && body.Take(size) && body.Take(head) && body.Take(moves, head.move_count));
        // The message holds the whole game so far, so the comparison starts again from the first
        // move. Moves that neither player had heard are appended.
        person.seen = 0;
        for (const BDTURN& move : moves) SeeMove(person, move.x, move.y);
    }

    // Must run once for each game, which callers ensure by testing game.end first.
    static void Settle(Game& game, const BADUK_ENDGAME& end) {
        game.end = end;
        const bool left = end.end_kind == END_GIVEUP || end.end_kind == END_CONNECTION || end.end_kind == END_TIME;
        for (int seat : {0, 1}) {
            Goods& goods = game.players[seat]->goods;
            const bool won = end.winner == seat + 1;
            // A void game gives both players their coin back. A win by giving up, lost connection
            // or time gives the winner's back if fewer than ten moves were made: from 20 coins,
            // after four moves, the winner is at 20 again and the loser at 19.
            goods.coins += end.end_kind == END_VOID || (won && left && game.moves.size() < 10);
            goods.games += game.rated && end.winner > 0;
            goods.wins += game.rated && won;
        }
    }

    // The first of the two to hear the result settles it for both. Each result is then compared
    // byte by byte, so fields that may differ are cleared first in this copy.
    static void End(Person& person, BADUK_ENDGAME end) {
        end.lucky_points = end.rematch = 0;  // these differ between the two players
        end.cert_user = 0;
        if (!person.game->end) Settle(*person.game, end);
        EXPECT_EQ(std::memcmp(&*person.game->end, &end, sizeof(end)), 0) << person.name;
        person.where = kLooks;
        person.asks_again = person.to_move = false;
    }

    void TakeFriends(Person& person, MsgReader body) {
        int32_t count = 0, blocked = 0;
        std::vector<MYFRIEND_REGIST_INFO> rows;
        ASSERT_TRUE(body.Take(count) && body.Take(blocked) && body.Take(rows, count));
        // The list is replaced as a whole. The app asks for it only in Come, so Check holds only
        // if the server sends it again whenever friendships change.
        person.friends.clear();
        for (const auto& row : rows) person.friends.insert(Str(row.nickname));
    }

    template <class T>
    static T Record(const ReceivedMsg& message) {
        T record{};
        EXPECT_TRUE(message.Reader().Take(record)) << message.id;
        return record;
    }

    void TakeOffer(Person& person, const S_FRIEND_MATCH_INFO& offer) {
        if (offer.kind == INVITATION_NEW || offer.kind == INVITATION_CHANGED) {
            person.offers = false;
            person.offer = offer;
            ++person.owed[MSG_FRIEND_MATCH_NTF];  // because this message is counted as an answer, but is none
        } else if (offer.kind == INVITATION_CHANGE_SENT) {
            // Answers MSG_FRIEND_MATCH_CHANGE_REQ, which AnswerOffer sends without counting.
            // Raising the count here balances the decrement at the end of Hear.
            ++person.owed[MSG_FRIEND_MATCH_NTF];
        } else if (offer.kind < 0) {
            person.offers = false;
        }
    }

    void Hear(Person& person, const ReceivedMsg& message) {
        switch (message.id) {
            case MSG_USER_RECORD_NTF: person.own = Record<USER_RECORD>(message); break;
            case MSG_AUTO_MATCH_REGIST_REQ: person.where = kLobby; break;
            case MSG_AUTO_MATCH_NTF:
                person.client.match = Record<MATCH_INFO>(message);
                person.where = kCalled;
                person.offer.reset();
                person.offers = false;
                break;
            case MSG_LAST_GAME_RES:
                // The way back into a running game: entering its room leads to MSG_ROOM_ENTER_RES,
                // which sets kPlays and reports the person ready. to_move stays false until the
                // server sends the players' states.
                if (const auto last = Record<LAST_GAME_RES>(message); last.found)
                    person.client.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{last.room_number, 0});
                break;
            case MSG_ROOM_ENTER_RES: {
                const auto info = Record<ROOM_ENTER_INFO>(message);
                person.client.match.room = info.room;
                std::ranges::copy(info.players, person.client.match.players);
                person.where = kPlays;
                person.client.Send(MSG_ROOM_READY_REQ, int32_t{info.room.info.room_number});
                break;
            }
            case MSG_ROOM_LEAVE_RES:
                person.where = kLobby;
                person.asks_again = false;
                person.client.Send(MSG_LAST_GAME_REQ);  // the game may have begun at that moment
                break;
            case MSG_GAME_START_NTF: Begin(person, Record<GAME_START_INFO>(message)); break;
            case MSG_GAME_CONTINUE_NTF: TakeTurn(person, Record<GAME_CONTINUE>(message).states); break;
            case MSG_GAME_MOVES_NTF: SeeMoves(person, message.Reader()); break;
            // The turn is given back, and since the refused stone was already counted, the next
            // try uses another point.
            case MSG_MOVE_FAIL_RES: person.to_move = true; break;
            case MSG_CONNECTION_LOST_NTF: person.to_move = false; break;
            case MSG_MOVE: {
                const auto move = Record<GAME_MOVE>(message);
                SeeMove(person, move.x, move.y);
                TakeTurn(person, move.states);
                break;
            }
            case MSG_PASS_NTF: TakeTurn(person, Record<GAME_PASS>(message).states); break;
            case MSG_GAME_END_NTF: End(person, Record<BADUK_ENDGAME>(message)); break;
            case MSG_REMATCH_NTF:
                if (Record<REMATCH>(message).answer != REMATCH_YES) person.asks_again = false;
                break;
            case MSG_FRIEND_ASK_NTF: person.requests.push_back(Record<FRIEND_REGIST>(message)); break;
            case MSG_FRIEND_LISTS_RES: TakeFriends(person, message.Reader()); break;
            case MSG_FRIEND_MATCH_NTF: TakeOffer(person, Record<S_FRIEND_MATCH_INFO>(message)); break;
            case MSG_FRIEND_MATCH_NO:
                person.offers = false;
                person.offer.reset();
                break;
            case MSG_COIN_CHANGE_RES:
                // Only a granted change alters the model: 20 coins and 10 gold become 30 and 9.
                if (Record<int32_t>(message) != PLAIN_YES) break;
                person.goods.coins += 10;
                --person.goods.gold;
                break;
            case MSG_PURCHASE_RES:
                EXPECT_EQ(Record<PURCHASE_RESULT>(message).result, PLAIN_YES);
                person.purchase.reset();
                person.goods.gold += 6;
                break;
        }
        // Comes after the switch, because TakeOffer may first have to raise the count that is
        // lowered here.
        const auto owed = person.owed.find(message.id);
        if (owed == person.owed.end()) return;
        EXPECT_GE(--owed->second, 0) << person.name << " is answered twice: " << message.id;
    }

    // Nobody acts of their own accord in here: people only send pings and the replies that Hear
    // makes. Those who are away are skipped.
    void Run(double seconds) {
        for (const double end = Clock::Now() + seconds; Clock::Now() < end;) {
            server.Step();
            for (Person& person : all) {
                if (person.where == kAway) continue;
                if (Clock::Now() - person.pinged > 5) {
                    person.pinged = Clock::Now();
                    person.client.Send(MSG_PING);
                }
                while (const auto message = person.client.Next()) Hear(person, *message);
            }
        }
    }

    // --- What must hold ---

    void Check() {
        // Gives answers still under way a second to arrive, as the counts below must be zero.
        Run(1);
        World& world = server.GetWorld();
        for (Person& person : all) {
            SCOPED_TRACE(person.name);
            const Account& account = *world.accounts.ByName(person.name);
            std::set<std::string> friends;
            for (uint64_t key : account.friends) {
                const Account& other = *world.accounts.ByKey(key);
                friends.insert(other.Name());
                EXPECT_EQ(std::ranges::count(other.friends, account.Key()), 1) << "not a friend of " << other.Name();
            }
            for (uint64_t number : account.games) {
                const auto game = world.games.Load(number);
                ASSERT_TRUE(game) << "a record is lost";
                for (const std::string& name : {Str(game->black_name), Str(game->white_name)})
                    EXPECT_EQ(std::ranges::count(world.accounts.ByName(name)->games, number), 1) << name;
            }
            // The checks above concern the server's own data and hold for everybody. Those below
            // need an app that is connected and so up to date.
            if (person.where == kAway) continue;
            EXPECT_EQ(person.friends, friends);
            for (const auto& [answer, count] : person.owed) EXPECT_EQ(count, 0) << "no answer " << answer;
            const USER_RECORD& own = person.own;
            EXPECT_EQ((Goods{own.coins, own.gold, own.games, own.wins}), person.goods);
            USER_RECORD known = own, real = RecordOf(*world.FindUser(own.user_serial));
            known.ranking = real.ranking;  // is sent only with the next record
            EXPECT_EQ(std::memcmp(&known, &real, sizeof(real)), 0) << "the app has not been told everything";
        }
    }

    // Kills the server. Accounts must be as they were stored, and games in progress become void.
    void Kill() {
        Check();
        std::map<uint64_t, std::string> before;
        for (const auto& [key, account] : server.GetWorld().accounts.All()) before[key] = AccountText(account);
        server.Restart();
        for (const auto& [key, account] : server.GetWorld().accounts.All())
            EXPECT_EQ(AccountText(account), before[key]);
        for (Person& person : all) {
            // The first of the two players settles the game, and the second then finds its end
            // set. Each gets the coin back that Begin took.
            if (person.game && !person.game->end) {
                BADUK_ENDGAME end{};
                end.end_kind = END_VOID;
                Settle(*person.game, end);
            }
            Go(person);
        }
        // If a pair of room and game numbers came up again after the restart, Begin would find the
        // old game and take no coins.
        games.clear();
    }

    TestFolder folder;
    // Without --gtest_shuffle this seed is 0, and each run makes the same choices.
    std::mt19937 random{static_cast<unsigned>(testing::UnitTest::GetInstance()->random_seed())};
    // Declared after folder, whose path it uses, and before the people, whose clients refer to it.
    // With no computer players, both names in a game belong to someone in all, as Begin needs.
    TestServer server{{.data = folder.path, .computer_players = 0, .seed = 1}};
    // A deque, because Game keeps pointers to its elements and emplace_back does not move them.
    std::deque<Person> all;
    std::map<std::pair<int, int>, std::shared_ptr<Game>> games;  // by the numbers of room and game
};

}  // namespace

TEST_F(HonestPlayers, SeeTheSameOnBothSidesAndAfterARestart) {
    // Stops at the first failure, since the model and the server may differ from then on.
    for (int step = 0; step < kSteps && !HasFailure(); ++step) {
        Act(Anybody());
        // Most steps are short, so that people act while messages are still under way. The longer
        // ones let time limits run. On average 2000 steps bring about 20 checks and 4 restarts.
        Run(OneIn(50) ? Random(1, 20) : 0.05);
        if (OneIn(100)) Check();
        if (OneIn(500)) Kill();
    }
    for (Person& person : all)
        if (person.where == kAway) Come(person);
    // For fifteen minutes nobody acts, so invitations and requests for a rematch still open must
    // be ended by the server.
    Run(15 * 60);
    for (const Person& person : all)
        EXPECT_FALSE(person.offers || person.asks_again) << person.name << " waits for ever";
    Kill();
    // Everybody logs in to the restarted server, so that the last Check covers the apps of all and
    // not only the stored accounts.
    for (Person& person : all) Come(person);
    Check();
}
