#include "Server/Titles.h"

#include <algorithm>
#include <limits>
#include <map>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Room.h"

static constexpr double kMatchPause = 20;  // after a first reservation, and after a match
static constexpr int kOfTitle = 10;        // places that an account's number has room for

// --- Holders and queues ---

static bool Queues(const World& world, uint64_t key) {
    return std::ranges::any_of(world.titles, [&](const Title& title) {
        return title.challenger == key || std::ranges::count(title.queue, key) > 0;
    });
}

// Nobody takes it from him unheard.
static void LosePlace(World& world, uint64_t key) {
    if (const Account* account = world.accounts.ByKey(key)) Tell(world, *account, Notice::PlaceLost);
}

// After the holders are known
static void OpenQueues(World& world) {
    std::map<int, uint64_t> places;
    for (const auto& [key, account] : world.accounts.All())
        if (account.title_place > 0) places.emplace(account.title_place, key);
    for (const auto& [place, key] : places) {
        const int index = place / kOfTitle - 1;
        if (index < 0 || index >= FAME_TITLES) continue;
        Title& title = world.titles[index];
        title.stored.push_back(key);
        title.match_at = Clock::Now() + kMatchPause;
        title.holder ? title.queue.push_back(key) : LosePlace(world, key);
    }
}

static void PutIntoPlace(World& world, uint64_t key, int place) {
    const Account* account = world.accounts.ByKey(key);
    if (account && account->title_place != place) world.accounts.Change(*account).title_place = place;
}

void KeepQueues(World& world) {
    for (int i = 0; i < FAME_TITLES; ++i) {
        Title& title = world.titles[i];
        std::vector<uint64_t> places = title.queue;
        if (title.challenger) places.insert(places.begin(), title.challenger);
        if (places == title.stored) continue;
        for (const uint64_t key : title.stored)
            if (!Queues(world, key)) PutIntoPlace(world, key, 0);
        int place = kOfTitle * (i + 1);
        for (const uint64_t key : places) PutIntoPlace(world, key, ++place);
        title.stored = places;
    }
}

void OpenTitles(World& world) {
    world.titles.resize(FAME_TITLES);
    for (const auto& [key, account] : world.accounts.All())
        if (const int title = account.record.fame_title; title >= 1 && title <= FAME_TITLES) {
            uint64_t& holder = world.titles[title - 1].holder;
            if (holder == 0) holder = key;
            if (holder == key) continue;
            world.accounts.Change(account).record.fame_title = 0;  // an older server could give it twice
        }
    OpenQueues(world);
}

// Every screen takes the row; only the lobby takes the news of another holder, and draws its list anew.
static void TellHolder(World& world, int title, bool new_holder = true) {
    const Account* holder = world.accounts.ByKey(world.titles[title].holder);
    FAME_TITLE_CHANGE change{.held = holder != nullptr, .index = title, .name = {}};
    TITLE_HOLDER row{};
    row.index = static_cast<uint8_t>(title);
    if (holder) {
        Put(change.name, holder->Name());
        Put(row.name, holder->Name());
        row.defences = static_cast<uint16_t>(holder->title_defences);
    }
    for (const auto& [number, user] : world.users) {
        if (new_holder) Send(*user, MSG_FAME_TITLE_NTF, change);
        Send(*user, MSG_TITLE_HOLDER_NTF, row);
    }
}

// Nobody who holds one challenges for another.
static void GiveTitle(World& world, int title, Account& account) {
    for (Title& other : world.titles) std::erase(other.queue, account.Key());
    account.record.fame_title = static_cast<uint8_t>(title + 1);
    account.title_defences = 0;
    world.titles[title].holder = account.Key();
    world.titles[title].dodged = 0;
}

static FAME_RESULT BuyTitle(World& world, const User& user, int title) {
    Account& account = world.accounts.Change(*user.account);
    if (title >= FAME_TITLES) return FAME_FAILED;
    if (world.titles[title].holder != 0) return FAME_TAKEN;
    if (account.record.fame_title != 0) return FAME_HOLDS_ONE;
    if (account.record.rank != kHighestRank) return FAME_NOT_9DAN;
    if (InGame(world, user)) return FAME_NOT_NOW;  // he may be winning one
    if (account.record.stars < FAME_PRICE) return FAME_TOO_FEW_STARS;
    account.record.stars -= FAME_PRICE;
    GiveTitle(world, title, account);
    return FAME_BOUGHT;
}

void OnFameTitle(World& world, User& user, const OPTION_MSG& request) {
    const FAME_RESULT result = BuyTitle(world, user, request.value);
    Send(user, MSG_FAME_TITLE_RES, Option(result));
    SendRecord(user);
    if (result != FAME_BOUGHT) return;
    TellHolder(world, request.value);
    TellTitleTaken(world, *user.account, nullptr, request.value + 1);
}

void LeaveTitles(World& world, const Account& account) {
    for (int i = 0; i < FAME_TITLES; ++i) {
        Title& title = world.titles[i];
        std::erase(title.queue, account.Key());
        if (title.challenger == account.Key()) title.challenger = 0;
        if (title.holder != account.Key()) continue;
        for (const uint64_t key : title.queue) LosePlace(world, key);
        const std::vector<uint64_t> stored = title.stored;
        title = {};
        title.stored = stored;
        TellHolder(world, i);
    }
}

// --- Challenges ---

template <class Queue>
static void PutQueue(World& world, int title, Queue& answer) {
    if (title >= FAME_TITLES) return;
    size_t place = 0;
    for (uint64_t key : world.titles[title].queue) {
        const Account* account = world.accounts.ByKey(key);
        if (!account || place == std::size(answer.places)) continue;
        TITLE_RESERVE& entry = answer.places[place++];
        Put(entry.nickname, account->Name());
        entry.rank = account->record.rank;
        entry.stars_9dan = account->record.stars_9dan;
        entry.fame_title = static_cast<int8_t>(account->record.fame_title);
    }
}

void OnTitleQueue(World& world, User& user, const OPTION_MSG& request) {
    TITLE_QUEUE answer{};
    const int title = request.value;
    answer.result = title >= FAME_TITLES              ? QUEUE_CLOSED
                    : world.titles[title].holder == 0 ? QUEUE_NO_HOLDER
                                                      : QUEUE_FOLLOWS;
    answer.index = request.value;
    PutQueue(world, title, answer);
    Send(user, MSG_TITLE_QUEUE_RES, answer);
}

// Whoever makes room in a full queue: who has gone, could not come now, or has no coin for the match; then who had his
// last match later than the newcomer. So a few who come again and again keep nobody out.
static uint64_t WhoMakesRoom(World& world, const Title& title, const Account& newcomer) {
    const auto last_match = [&](uint64_t key) {
        const Account* account = world.accounts.ByKey(key);
        const User* user = account && !account->house ? world.FindOnLine(*account) : nullptr;
        const bool waits = user && user->deaf_since == 0 && CanPayForGame(*account);
        return waits ? account->challenged_at : std::numeric_limits<int64_t>::max();
    };
    const uint64_t latest = *std::ranges::max_element(title.queue, {}, last_match);
    return last_match(latest) > newcomer.challenged_at ? latest : 0;
}

static RESERVE_RESULT Reserve(World& world, const Account& account, int title) {
    static constexpr size_t kPlaces = 5;
    if (title < 0 || title >= FAME_TITLES || account.record.fame_title != 0) return RESERVE_FAILED;
    if (world.titles[title].holder == 0) return RESERVE_NO_HOLDER;
    if (Queues(world, account.Key())) return RESERVE_QUEUES_ALREADY;
    if (account.record.rank != kHighestRank) return RESERVE_NOT_9DAN;
    if (!CanPayForGame(account)) return RESERVE_TOO_FEW_COINS;
    std::vector<uint64_t>& queue = world.titles[title].queue;
    if (queue.size() >= kPlaces) {
        const uint64_t key = WhoMakesRoom(world, world.titles[title], account);
        if (key == 0) return RESERVE_QUEUE_FULL;
        std::erase(queue, key);
        LosePlace(world, key);
    }
    if (queue.empty()) world.titles[title].match_at = Clock::Now() + kMatchPause;
    queue.push_back(account.Key());
    return RESERVE_DONE;
}

bool ReserveTitleMatch(World& world, const Account& challenger, int title) {
    return Reserve(world, challenger, title) == RESERVE_DONE;
}

void OnTitleReserve(World& world, User& user, const OPTION_MSG& request) {
    TITLE_QUEUE answer{};
    answer.result = static_cast<int8_t>(Reserve(world, *user.account, request.value));
    answer.index = request.value;
    PutQueue(world, request.value, answer);
    Send(user, MSG_TITLE_RESERVE_RES, answer);
}

void OnTitleCancel(World& world, User& user, const OPTION_MSG& request) {
    TITLE_QUEUE_SHORT answer{};
    const int title = request.value;
    answer.result = title < FAME_TITLES && std::erase(world.titles[title].queue, user.account->Key()) > 0
                        ? PLAIN_YES
                        : PLAIN_FAILED;
    PutQueue(world, title, answer);
    Send(user, MSG_TITLE_CANCEL_RES, answer);
}

// --- Matches ---

// Whoever is on line is called wherever he is: his app takes him there from every screen. Only for the end of a game,
// and a look at its result, does the match wait.
static bool IsBusy(World& world, const User& user, double now) {
    static constexpr double kResultSeconds = 20;
    const Room* room = user.room;
    const bool seated = room && SeatOf(*room, user) >= 0;
    return FindLostGame(world, *user.account) ||
           (seated && (room->stage != kOver || now < room->over_at + kResultSeconds));
}

// An app that starts or lies in the background would not take him there. Anybody can say that, so it holds no longer
// than the longest that an app stays away.
static bool IsDeaf(User& user, double now) {
    static constexpr double kLongest = 660;
    if (user.lists != User::kNone && user.away_kind < 0)
        user.deaf_since = 0;
    else if (user.deaf_since == 0)
        user.deaf_since = now;
    return user.deaf_since > 0 && now - user.deaf_since < kLongest;
}

// Players of the house can be fetched from their games.
static bool CanCome(World& world, User& user, double now) {
    return user.account->house || (!IsBusy(world, user, now) && !IsDeaf(user, now));
}

bool IsCalled(const User& user) { return Clock::Now() < user.called_until; }

static void Call(User& user, double now) { user.called_until = now + 1; }

static bool StartTitleMatch(World& world, int index, User& holder, User& challenger) {
    TITLE_MATCH_STATE state{};
    state.star_count = std::min<int>(holder.account->record.stars_9dan, 4);  // the room shows one more, up to five
    for (const auto& [number, user] : world.users) Send(*user, MSG_TITLE_MATCH_STATE_NTF, state);

    Terms terms;
    terms.title = index;
    if (world.options.main_seconds > 0) terms.main_seconds = world.options.main_seconds;
    const Room* room = OpenRoom(world, challenger, holder, terms);
    if (!room) return false;
    TITLE_MATCH_INFO info{};
    const USER_RECORD &first = holder.account->record, &second = challenger.account->record;
    Put(info.name_1, holder.account->Name());
    Put(info.name_2, challenger.account->Name());
    info.title = static_cast<int8_t>(index);
    info.defences = holder.account->title_defences;
    info.room_number = room->number;
    info.games_1 = first.games;
    info.wins_1 = first.wins;
    info.games_2 = second.games;
    info.wins_2 = second.wins;
    for (const auto& [number, user] : world.users)
        if (!user->room) Send(*user, MSG_TITLE_MATCH_NTF, info);
    return true;
}

static void TellTitle(World& world, const Account& account, bool new_holder, Notice notice) {
    if (User* user = world.FindOnLine(account); user && new_holder) SendRecord(*user);
    Tell(world, account, notice);
}

void TitleMatchOver(World& world, int index, uint64_t winner) {
    Title& title = world.titles[index];
    const uint64_t challenger = std::exchange(title.challenger, 0);
    title.match_at = Clock::Now() + kMatchPause;
    const Account* holder = world.accounts.ByKey(title.holder);
    const Account* champion = world.accounts.ByKey(winner);
    if (!holder || !champion) {
        if (holder && world.accounts.ByKey(challenger)) title.queue.insert(title.queue.begin(), challenger);
        return;
    }
    title.dodged = 0;
    if (champion == holder) {
        ++world.accounts.Change(*holder).title_defences;
    } else {
        world.accounts.Change(*holder).record.fame_title = 0;
        GiveTitle(world, index, world.accounts.Change(*champion));
        TellTitleTaken(world, *champion, holder, index + 1);
    }
    TellHolder(world, index, champion != holder);
    if (champion == holder) return TellTitle(world, *holder, false, Notice::TitleKept);
    TellTitle(world, *holder, true, Notice::TitleLost);
    TellTitle(world, *champion, true, Notice::TitleWon);
}

// A challenger who is not to blame comes first again. A holder who dodges twice within a while has lost.
void TitleMatchMissed(World& world, const Room& room) {
    static constexpr int kDodgesMost = 1;
    static constexpr double kForgottenAfter = 1800;
    enum { kChallenger, kHolder };
    const bool both_there = room.seats[kChallenger].user && room.seats[kHolder].user;
    const auto is_to_blame = [&](int seat) { return HasMissed(room, seat) || (both_there && !CanPay(room, seat)); };
    Title& title = world.titles[room.title];
    const Account &challenger = *room.seats[kChallenger].account, &holder = *room.seats[kHolder].account;
    const bool holder_missed = is_to_blame(kHolder), challenger_missed = is_to_blame(kChallenger);
    const double now = Clock::Now();
    if (holder_missed && !challenger_missed) {
        if (now > title.dodged_at + kForgottenAfter) title.dodged = 0;
        title.dodged_at = now;
        if (++title.dodged > kDodgesMost &&
            world.Atomically([&] { TitleMatchOver(world, room.title, challenger.Key()); }))
            return;
        Tell(world, holder, Notice::TitleMissed);
        Tell(world, challenger, Notice::OpponentMissing);
    }
    TitleMatchOver(world, room.title, 0);
    if (!challenger_missed) return;
    std::erase(title.queue, challenger.Key());
    TakePause(world, challenger);
    Tell(world, challenger, Notice::PlaceLost);
    if (!holder_missed) Tell(world, holder, Notice::OpponentMissing);
}

// Who has lost his rank meanwhile plays for no title.
static void DropUnfit(World& world, Title& title) {
    for (const uint64_t key : std::vector(title.queue)) {
        const Account* account = world.accounts.ByKey(key);
        if (account && account->record.rank == kHighestRank) continue;
        std::erase(title.queue, key);
        LosePlace(world, key);
    }
}

// The first of the queue who is there plays; those who are not keep their places.
static void TickTitle(World& world, int index, double now) {
    Title& title = world.titles[index];
    if (title.queue.empty()) return;
    DropUnfit(world, title);
    const Account* account = world.accounts.ByKey(title.holder);
    User* holder = account && now >= title.match_at ? world.FindOnLine(*account) : nullptr;
    if (!holder) return;
    std::vector<User*> challengers;
    for (const uint64_t key : title.queue) {
        User* user = world.FindOnLine(*world.accounts.ByKey(key));
        if (user && CanPayForGame(*user->account) && !HasPause(world, *user->account)) challengers.push_back(user);
    }
    const auto can_come = [&](User* user) { return CanCome(world, *user, now); };
    const auto first = std::ranges::find_if(challengers, can_come);
    if (first == challengers.end()) {
        if (can_come(holder)) std::ranges::for_each(challengers, [&](User* user) { Call(*user, now); });
        return;
    }
    if (!can_come(holder)) return Call(*holder, now);
    User& challenger = **first;
    const uint64_t key = challenger.account->Key();
    FreeHousePlayers(world, title.holder, key);
    if (IsBusy(world, *holder, now) || IsBusy(world, challenger, now)) return;
    if (!StartTitleMatch(world, index, *holder, challenger)) return;
    std::erase(title.queue, key);
    title.challenger = key;
    world.accounts.Change(*challenger.account).challenged_at = Clock::WallTime();
}

void TickTitles(World& world, double now) {
    for (int i = 0; i < FAME_TITLES; ++i) TickTitle(world, i, now);
}
