/*
 * Keeps the fame titles in memory: who holds each, who is in a match for it and who waits.
 * OpenTitles reads them from the accounts, the holders first and the queues after them. Requests
 * and finished matches then change world.titles, and KeepQueues writes the places that differ back
 * into the accounts. A title passes to its new holder through GiveTitle, whether it was bought or
 * won, and TellHolder then informs the users who are online.
 */
#include "Server/Titles.h"

#include <algorithm>
#include <map>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Room.h"

static constexpr int kOfTitle = 10;  // Account::title_place is this times the title, plus the place

// --- Holders and queues ---

static bool Queues(const World& world, uint64_t key) {
    // A player whose match is on counts too, although they are not in the queue. All titles are
    // searched, so Reserve refuses a second place under any title.
    return std::ranges::any_of(world.titles, [&](const Title& title) {
        return title.challenger == key || std::ranges::count(title.queue, key) > 0;
    });
}

void LosePlace(World& world, uint64_t key) {
    if (const Account* account = world.accounts.ByKey(key)) Tell(world, *account, Notice::PlaceLost);
}

// Leaves some seconds before the title's next match: after a match, or when the first challenger reserves.
static void PutOff(Title& title) {
    static constexpr double kMatchPause = 20;
    // A later time that is already set stays: at 100, a title due at 115 moves to 120, but one due
    // at 130 does not move.
    title.match_at = std::max(title.match_at, Clock::Now() + kMatchPause);
}

// Reads the queues from the accounts. The holders must be known already: a vacant title has no queue. Computer players
// do not resume a match with each other: it would begin, and be announced, some seconds after every start.
static void OpenQueues(World& world) {
    const auto is_computer = [&](uint64_t key) {
        const Account* account = world.accounts.ByKey(key);
        return account && account->is_computer;
    };
    // Sorted by place, so that push_back below restores each queue in its old order.
    std::map<int, uint64_t> places;
    for (const auto& [key, account] : world.accounts.All())
        if (account.title_place > 0) places.emplace(account.title_place, key);
    for (const auto& [place, key] : places) {
        // Place 23 is the third place of the second title: 23 / 10 - 1 = 1. Places below 10 give
        // -1 and are passed over.
        const int index = place / kOfTitle - 1;
        if (index < 0 || index >= FAME_TITLES) continue;
        Title& title = world.titles[index];
        // Remembered even if the player is not queued again below: KeepQueues then finds a
        // difference and sets that account's place to 0.
        title.stored.push_back(key);
        if (is_computer(key) && is_computer(title.holder)) continue;
        PutOff(title);
        title.holder ? title.queue.push_back(key) : LosePlace(world, key);
    }
}

// Change is called only if the place differs, because IsHalfDone runs KeepQueues and then takes
// any changed account for work that is not stored yet.
static void PutIntoPlace(World& world, uint64_t key, int place) {
    const Account* account = world.accounts.ByKey(key);
    if (account && account->title_place != place) world.accounts.Change(*account).title_place = place;
}

// Compares each title's line, the challenger and then the queue, with what the accounts had last.
// If A plays for the first title while B and C wait, they get 11, 12 and 13. Once A is out, B gets
// 11, C gets 12 and A gets 0.
void KeepQueues(World& world) {
    for (int i = 0; i < FAME_TITLES; ++i) {
        Title& title = world.titles[i];
        std::vector<uint64_t> places = title.queue;
        if (title.challenger) places.insert(places.begin(), title.challenger);
        if (places == title.stored) continue;
        // Someone who left this line may stand in another by now. An earlier round of the loop may
        // have written that new place already, so it must not be set to 0 here.
        for (const uint64_t key : title.stored)
            if (!Queues(world, key)) PutIntoPlace(world, key, 0);
        // The line must stay shorter than ten: a tenth place under the first title would be 20,
        // which OpenQueues reads as the second title.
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

// Every screen of the app takes both messages. The lobby redraws its list for `change`, so that is sent only if the
// holder has changed.
static void TellHolder(World& world, int title, bool new_holder = true) {
    // If no account is found, the messages still go out, with empty names and no defences. That is
    // how clients learn that a title is vacant.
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

// The holder of a title cannot challenge for another.
static void GiveTitle(World& world, int title, Account& account) {
    // The former holder's record is not touched here. A caller who takes the title from somebody
    // must clear it, or two accounts would claim the same title.
    for (Title& other : world.titles) std::erase(other.queue, account.Key());
    account.record.fame_title = static_cast<uint8_t>(title + 1);
    account.title_defences = 0;
    world.titles[title].holder = account.Key();
    world.titles[title].warned = false;
}

// The range is checked before the title serves as an index, and the stars are taken only after all
// checks, so a refusal costs nothing.
static FAME_RESULT BuyTitle(World& world, const User& user, int title) {
    Account& account = world.accounts.Change(*user.account);
    if (title >= FAME_TITLES) return FAME_FAILED;
    if (world.titles[title].holder != 0) return FAME_TAKEN;
    if (account.record.fame_title != 0) return FAME_HOLDS_ONE;
    if (account.record.rank != kHighestRank) return FAME_NOT_9DAN;
    if (InGame(world, user)) return FAME_NOT_NOW;  // the user may be winning one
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

// A title that loses its holder here also loses its queue, since nobody can challenge for a vacant
// title.
void LeaveTitles(World& world, const Account& account) {
    for (int i = 0; i < FAME_TITLES; ++i) {
        Title& title = world.titles[i];
        std::erase(title.queue, account.Key());
        if (title.challenger == account.Key()) title.challenger = 0;
        if (title.holder != account.Key()) continue;
        for (const uint64_t key : title.queue) LosePlace(world, key);
        // Kept through the reset, so that KeepQueues can still set the places of the dismissed
        // players to 0. With an empty list it would see no difference, and their accounts would
        // keep the old places.
        const std::vector<uint64_t> stored = title.stored;
        title = {};
        title.stored = stored;
        TellHolder(world, i);
    }
}

// --- Challenges ---

template <class Queue>
static void PutQueue(World& world, int title, Queue& answer) {
    // Fills as many entries as the answer's type has room for. Accounts that are not found leave
    // no gap.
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

static RESERVE_RESULT Reserve(World& world, const Account& account, int title) {
    if (title < 0 || title >= FAME_TITLES || account.record.fame_title != 0) return RESERVE_FAILED;
    if (world.titles[title].holder == 0) return RESERVE_NO_HOLDER;
    if (Queues(world, account.Key())) return RESERVE_QUEUES_ALREADY;
    if (account.record.rank != kHighestRank) return RESERVE_NOT_9DAN;
    if (!CanPayForGame(account)) return RESERVE_TOO_FEW_COINS;
    std::vector<uint64_t>& queue = world.titles[title].queue;
    if (queue.size() >= TITLE_PLACES) {  // the first challenger who could not come now makes room
        const auto gone =
            std::ranges::find_if(queue, [&](uint64_t key) { return !CanChallenge(world, *world.accounts.ByKey(key)); });
        if (gone == queue.end()) return RESERVE_QUEUE_FULL;
        // Told before the erase, which makes the iterator invalid.
        LosePlace(world, *gone);
        queue.erase(gone);
    }
    // Must come before push_back. Whoever joins a queue that has players in it does not delay the
    // match.
    if (queue.empty()) PutOff(world.titles[title]);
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
    // The queue goes along with a refusal too; after a success it already includes the new
    // challenger.
    PutQueue(world, request.value, answer);
    Send(user, MSG_TITLE_RESERVE_RES, answer);
}

void OnTitleCancel(World& world, User& user, const OPTION_MSG& request) {
    TITLE_QUEUE_SHORT answer{};
    const int title = request.value;
    // Once their match is on, challengers are no longer in the queue: erase finds nothing, and
    // they get PLAIN_FAILED.
    answer.result = title < FAME_TITLES && std::erase(world.titles[title].queue, user.account->Key()) > 0
                        ? PLAIN_YES
                        : PLAIN_FAILED;
    PutQueue(world, title, answer);
    Send(user, MSG_TITLE_CANCEL_RES, answer);
}

// --- What a match decides ---

static void TellTitle(World& world, const Account& account, bool new_holder, Notice notice) {
    // The record contains the title but not the number of defences, so it is sent only when the
    // title changes hands.
    if (User* user = world.FindOnline(account); user && new_holder) SendRecord(*user);
    Tell(world, account, notice);
}

// Without a winner the title stays where it is and the holder's warning stands. Otherwise the
// holder gains a defence, or the other player takes the title.
void TitleMatchOver(World& world, int index, uint64_t winner) {
    Title& title = world.titles[index];
    const uint64_t challenger = std::exchange(title.challenger, 0);
    PutOff(title);
    const Account* holder = world.accounts.ByKey(title.holder);
    const Account* champion = world.accounts.ByKey(winner);
    if (!holder || !champion) {
        // The queue can grow beyond TITLE_PLACES here if it was filled up during the match;
        // Reserve tests with >= and so still sees it as full.
        if (holder && world.accounts.ByKey(challenger)) title.queue.insert(title.queue.begin(), challenger);
        return;
    }
    title.warned = false;
    if (champion == holder) {
        ++world.accounts.Change(*holder).title_defences;
    } else {
        // `holder` was looked up before the change, so in the lines below it still means the
        // former holder, although title.holder is now the champion.
        world.accounts.Change(*holder).record.fame_title = 0;
        GiveTitle(world, index, world.accounts.Change(*champion));
        TellTitleTaken(world, *champion, holder, index + 1);
    }
    // Sent after a defence as well, because the row carries the new count.
    TellHolder(world, index, champion != holder);
    if (champion == holder) return TellTitle(world, *holder, false, Notice::TitleKept);
    TellTitle(world, *holder, true, Notice::TitleLost);
    TellTitle(world, *champion, true, Notice::TitleWon);
}
