#include <algorithm>
#include <utility>

#include "Engine/Clock.h"
#include "Opponent/GameEnd.h"
#include "Server/ComputerPlayers.h"
#include "Server/Profile.h"

// In games that a person plays or watches, and in top games, computer players get their moves from the thinker, which
// reads ahead for players of 9 kyu and stronger. Weaker players always go by a quick look, and so do all computer
// players in other games.

static constexpr double kUnseenShare = 0.025;  // share of a processor for top games that nobody watches
static constexpr double kUnseenCredit = 1;     // seconds of processor time that can be saved up for them
static constexpr double kPatience = 12;        // seconds that the thinker has for a move; then a quick look has to do
static constexpr float kSmallMove = 3;         // points

bool IsAttended(const Room& room) {
    return !room.seats[0].account->is_computer || !room.seats[1].account->is_computer ||
           std::ranges::any_of(room.viewers, [](const User* viewer) { return viewer->connection != nullptr; });
}

static int LevelToMove(const Room& room) { return LevelOf(room.seats[room.turn].account->record.rank); }

// --- What to do, and when ---

// The later in the game, the smaller the deficit that is hopeless. But White in a handicap game expects to be behind
// for long.
static bool IsHopeless(const Room& room, const Thought& thought) {
    static constexpr double kEarliest = 80, kLate = 220, kEarlyDeficit = 70, kLateDeficit = 22, kPerStone = 10;
    const auto moves = static_cast<double>(room.moves.size());
    const double to_come = std::clamp((kLate - moves) / (kLate - kEarliest), 0.0, 1.0);
    const double given = room.turn == 1 ? kPerStone * room.handicap : 0;
    return moves >= kEarliest && -thought.lead > kLateDeficit + to_come * (kEarlyDeficit - kLateDeficit + given);
}

Deed Decide(Room& room, const Thought& thought) {
    static constexpr int kSureAfter = 4;  // moves: one look may be wrong about a group
    int& hopeless = room.seats[room.turn].hopeless_moves;
    hopeless = IsHopeless(room, thought) ? hopeless + 1 : 0;
    const bool done = thought.move.x == 0;
    // Answers a pass with a pass if the game can be counted. But if the opponent plays on, the computer player does not
    // pass again and again.
    if (room.passes > 0 &&
        (done || (thought.value < kSmallMove && Is_Countable(room.board, KomiOf(room), END_OPEN_POINTS))))
        return Deed::Pass;
    return hopeless >= kSureAfter ? Deed::Resign : done ? Deed::Pass : Deed::Move;
}

// Short where there is nothing to think about, now and then long, and shorter when the time runs low.
static double ThinkingTime(World& world, const Room& room, const Thought& thought) {
    static constexpr size_t kOpeningMoves = 30;
    if (world.options.pace > 0) return world.options.pace;
    const auto between = [&](double least, double most) {
        return std::uniform_real_distribution(least, most)(world.random);
    };
    if (thought.forced) return between(0.5, 1);
    if (thought.move.x == 0 || thought.value < kSmallMove) return between(0.8, 1.8);
    double seconds = room.moves.size() < kOpeningMoves ? between(1.2, 3) : between(1.5, 4.5);
    if (room.moves.size() >= kOpeningMoves && world.Random(1, 15) == 1) seconds *= 2;
    const Seat& seat = room.seats[room.turn];
    return std::min(seconds, std::max(1.0, seat.seconds / (seat.overtime ? 3 : 40)));
}

static void MakePlan(World& world, Room& room, const Thought& thought) {
    room.plan.thought = thought;
    room.plan.move_at =
        room.plan.since + (room.moves.size() < room.head_start ? 0 : ThinkingTime(world, room, thought));
}

static Thought QuickLook(World& world, const Room& room) {
    return QuickLook(room.board, room.turn + 1, LevelToMove(room), world.random);
}

static void Do(World& world, Room& room, Thought thought) {
    const Deed deed = Decide(room, thought);
    if (deed == Deed::Resign) return EndGame(world, room, 1 - room.turn, END_GIVEUP);
    if (deed == Deed::Pass) return Pass(world, room);
    if (PlayMove(world, room, thought.move.x, thought.move.y)) return;
    thought = QuickLook(world, room);  // the generator and the rules differ about a ko
    if (!PlayMove(world, room, thought.move.x, thought.move.y)) Pass(world, room);
}

// --- The thinker ---

static void TakeThought(World& world, double now) {
    const auto answer = world.thinker.Take();
    if (world.thinker.IsBusy()) return;
    for (const auto& [number, room] : world.rooms) {
        if (!std::exchange(room->plan.asked, false) || !answer) continue;
        if (!room->plan.thought) MakePlan(world, *room, answer->thought);
        if (IsAttended(*room)) continue;
        const double per_second = Clock::Speed() / kUnseenShare;
        const double saved_since = now - kUnseenCredit * per_second;
        world.thinker_rests_until = std::max(world.thinker_rests_until, saved_since) + answer->seconds * per_second;
    }
}

// Games that people play or watch come first, and among equals the one that has waited longest.
static void AskThinker(World& world, std::vector<Room*> rooms, double now) {
    std::erase_if(rooms, [&](const Room* room) { return !IsAttended(*room) && now < world.thinker_rests_until; });
    if (rooms.empty() || world.thinker.IsBusy()) return;
    Room& room =
        *std::ranges::min(rooms, {}, [](const Room* one) { return std::pair(!IsAttended(*one), one->plan.since); });
    Question question{.level = LevelToMove(room),
                      .hurried = !IsAttended(room),
                      .passed = room.passes > 0,
                      .handicap = room.handicap,
                      .colour = room.turn + 1,
                      .count = static_cast<int>(room.moves.size())};
    std::ranges::copy(room.moves, question.moves);
    const auto name = [&](int seat) { return room.seats[seat].account->Name(); };
    room.plan.asked = world.thinker.Ask(question, name(0) + " and " + name(1));
}

// A top game that nobody watches waits as long as it takes, and its clock is stopped meanwhile.
static bool WaitsForThinker(const World& world, Room& room, double now) {
    if (!world.thinker.IsThere()) return false;
    if (!IsAttended(room)) {
        if (room.top_game) room.turn_began = now;
        return room.top_game;
    }
    room.head_start = 0;  // not while somebody watches
    const Seat& seat = room.seats[room.turn];
    const double left = seat.seconds + (seat.overtime || seat.periods == 0 ? 0 : world.options.period_seconds);
    return now - room.turn_began < std::min(world.options.pace > 0 ? world.options.pace : kPatience, left / 2);
}

// --- Manners ---

void GreetComputer(World& world, Seat& seat, int kind) {
    if (!seat.account->is_computer || seat.said >= kind) return;
    seat.said = kind;
    seat.say_at = Clock::Now() + world.Random(10, 25) / 10.0;
}

static void Speak(World& world, Room& room, double now) {
    for (int i : {0, 1}) {
        Seat& seat = room.seats[i];
        if (seat.say_at == 0 || now < seat.say_at) continue;
        seat.say_at = 0;
        if (seat.user) Chat(room, i, seat.said + world.Random(0, CHAT_CHOICES - 1));
    }
}

// --- All boards ---

static bool IsComputerToMove(const Room& room) {
    return room.stage == kPlaying && room.turn_began > 0 && room.seats[room.turn].account->is_computer;
}

void TickComputerGames(World& world, double now) {
    static constexpr int kCatchUpMoves = 40;  // moves a tick, in all games with a head start together
    TakeThought(world, now);
    std::vector<Room*> waiting;
    int catch_up = kCatchUpMoves;
    for (const auto& [number, owned] : world.rooms) {
        Room& room = *owned;
        Speak(world, room, now);
        while (IsComputerToMove(room)) {
            if (room.plan.since == 0) room.plan.since = now;
            if (!room.plan.thought && WaitsForThinker(world, room, now)) {
                waiting.push_back(&room);
                break;
            }
            if (!room.plan.thought && room.moves.size() < room.head_start && catch_up-- <= 0) break;
            if (!room.plan.thought) MakePlan(world, room, QuickLook(world, room));
            if (now < room.plan.move_at) break;
            Do(world, room, *room.plan.thought);
        }
    }
    AskThinker(world, std::move(waiting), now);
}
