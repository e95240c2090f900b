#include "Server/ComputerFriends.h"

#include <algorithm>
#include <string_view>

#include "Engine/Clock.h"
#include "Server/ComputerPlayers.h"
#include "Server/GameRecords.h"
#include "Server/Profile.h"
#include "Server/Room.h"

static constexpr double kAnswerSeconds = 3;  // seconds after which a computer player answers an offer
static constexpr double kInviteAfter = 120;  // seconds that a person is idle in the lobby before a friend invites them
static constexpr double kFirstChallenge = 600, kChallengeEvery = 1200;  // seconds, for challenges to title holders
static constexpr size_t kRealGame = 50;  // moves in a game after which a computer player may ask to be friends

static std::vector<const Account*> ComputerAccounts(World& world) {
    std::vector<const Account*> accounts;
    for (const auto& [number, user] : world.users)
        if (user->account->is_computer) accounts.push_back(user->account);
    return accounts;
}

// --- Before anybody comes ---

// Games that the move generator has played against itself at 9 dan, as `spar 26 26 4` prints them: column and row of
// each move. Such a game takes minutes, and the list of records should not be empty at the first visit.
static constexpr struct FirstGame {
    END_KIND end;
    std::string_view moves;
} kFirstGames[] = {
    {END_COUNT,
     "decodcocqdjcpcodpfpqdqepeqfpgqgphqhpipiojpqocjclejgcobnbpbmqfqjokokpknkqiqelncmbmdofognfngpgphqgmfohnhoipipjoj"
     "niqjpkqimgmhlgneoemimcpelfokldplglffhhbqfgegehdhdgefdichcgfheificibhbibgdjggfjgjfkhgigifjgihiijhkhjijjkilimjkj"
     "lplqmpnpnooonnonomgillbfcfbejrkrghhipnpoqnrnrmrosnsosmlojninimhmillnlmmonmbpcpdpcqboapaoaqfchlhnkkhkjmcecdbdbc"
     "cccbahdfagadafljebjfjsiskslhkikfkgjqikjkedddkeecfdgejdieidhdhcgdmenamaoarfrepdqeaimndadbfbcaeaacaeseeefeje"},
    {END_COUNT,
     "pdqfndrdqcphoqeccddqhdfdeefeefffegqppoqopnqmpmqlplpkokpjcofpdkfgehfhfieigidircjqlqjoqnrnlofjejgjhjhihkhhiiihji"
     "jhkiekdjelcighdhkhlhlgmhmgngnhniohminfdldmcmdncnjmdoeoenemfnglfoephnhlgpgqhqhpipgoiqiojrhojpqrlcbqgrfrhrficbik"
     "ijjknlqelmscsbsdqdrerbjciejejfkehfigifgehbgshsfsjbkbkcibjdicidjahcnakdkflblambmalelfnboaobpbhameprpqppqqorpsos"
     "qsbpcpdpcqboapaoaqlkojnjknlndddeccbcdcbddbbbpeoeofneldmdlekokmkljlkkjjedfckjdajgkgiacabagkoipigfgbgcfbgafahegd"
     "gghg"},
    {END_GIVEUP,
     "qdodocncpcmdqfcdfchcccdcddcbbceddeeccefbjcpqqoqmpmplpnolqlqkrlrmrkqjrjriqiqhpirhpkphoicpeqdohqjqhookpjcjjrkrbb"
     "gejeirhriqishpgpipgoohcqbqninhmijshscrdqfdsmgcdbebcanpdrbrclejelobpbnboanaparqcsbsdsmhicidjdjghbgbibhaiagalhlg"
     "hdieifkhhehfgfhgigggffihlifehhghhigijihjiiefkijhkbjfiedfsishsjcfbebnahbhkfkglfmgneoeofnfmfngmepfpendpgkebgchai"
     "bfafqgrprfreqpppqqroopsfrgpdspsosqnnnomnmkmomplplqknioinjnjmjoloimhnkmjllmhlflfmglekfkdjeidkemendmdidhcifngmfo"
     "fpeohkgjijbibjljbmcmblamalanklllcgdgagpokoonomnmoonlonppdlgnhmgkkp"},
    {END_COUNT,
     "odqdcpepeqfqdqfpcnjqqpocncpcndqfjdcdedecfcdcfdcfoqqjqmmqfrgrermohrgqhqhpgsphiphojpkpiqkokqfbgbebckciekhbhcgaib"
     "gchdjbiciabibhbjgbchdhcgdgbggdgeheiefegfbfaheejckbqlnbmbobqkpjrjrirksjsksikrlbmcmamrnqnroppqdinllqlrhihhihiiji"
     "ijhgghgijhigggjgkhkglhhffigjfhfjejjjikflfkgkglhlgmhkeilgmgmhminhlimfhmlkiljkmklljekckdldlcleemmjninjohngojokoi"
     "ljpkognkpiollpmmkiokjmjlklimjninaflmkmlnmljoknppoopoonnnnopnagbhomnmpmdjffehegfgdfcjloplmn"},
};

static void PlayForTheRecords(World& world, const FirstGame& game, const Account& black, const Account& white) {
    Room room;
    room.seats[0].account = &black;
    room.seats[1].account = &white;
    room.board.GameStartSet(0);
    for (size_t i = 0; i < game.moves.size(); i += 2, room.turn = 1 - room.turn) {
        if (!room.board.CalcAddStone(game.moves[i] - 'a' + 1, game.moves[i + 1] - 'a' + 1, room.turn + 1, true)) return;
        room.moves.push_back(room.board.m_Record[room.board.m_nRecordCount - 1]);
    }
    if (game.end == END_GIVEUP) return StoreGame(world, room, 1 - room.turn, END_GIVEUP, 0);
    const COUNT_RESULT count = Count_Game(room.board);
    const int lead_tenths = 10 * (count.Black() - count.White() - KomiOf(room)) - 5;
    StoreGame(world, room, lead_tenths > 0 ? 0 : 1, END_COUNT, std::abs(lead_tenths));
}

void OpenComputerFriends(World& world) {
    world.computer_friends.challenge_at = Clock::Now() + kFirstChallenge;
    if (!world.professional.empty() || world.options.computer_players == 0) return;  // not a new server
    std::vector<const Account*> players = ComputerAccounts(world);
    for (const Account* account : players) world.accounts.Change(*account).record.avatar = DrawFace(world);
    std::ranges::stable_sort(players, std::greater{}, [](const Account* one) { return one->record.rank; });
    for (size_t i = 0; i < std::size(kFirstGames) && i + 1 < players.size(); ++i)
        PlayForTheRecords(world, kFirstGames[i], *players[i + 1], *players[i]);
}

// --- Friends ---

void SendComputerGame(World& world, const Account& new_friend) {
    if (world.professional.empty()) return;
    const int index = world.Random(0, static_cast<int>(world.professional.size()) - 1);
    if (const auto game = world.games.Load(*std::next(world.professional.begin(), index)))
        DeliverGame(world, new_friend, *game);
}

// Computer players ask only after a real game, and only people who have no friends yet.
static void AskForFriendship(World& world, const Room& room) {
    if (room.stage != kOver || room.moves.size() < kRealGame) return;
    for (const int seat : {0, 1}) {
        const Account &own = *room.seats[seat].account, &person = *room.seats[1 - seat].account;
        if (own.is_computer && !person.is_computer && person.friends.empty() &&
            world.computer_friends.asked.insert(person.Key()).second)
            world.Atomically([&] { AskToBeFriend(world, own, person); });
    }
}

// --- Games with friends ---

// The weaker player takes black, and a handicap stone for every rank between the two.
static FriendTerms FairTerms(const Account& asker, const Account& other, int time_index) {
    const int lead = LevelOf(asker.record.rank) - LevelOf(other.record.rank);
    return {.handicap = std::min(9, std::abs(lead)),
            .color = lead == 0  ? COLOR_DRAWN
                     : lead < 0 ? COLOR_BLACK
                                : COLOR_WHITE,
            .time_index = time_index};
}

// The shortest time for games with friends that is at least as long as the main time that the player has chosen
static int TimeIndexFor(const Account& account) {
    const size_t setting = std::min<size_t>(account.record.time_setting, std::size(MAIN_MINUTES) - 1);
    return static_cast<int>(std::ranges::lower_bound(FRIEND_MINUTES, MAIN_MINUTES[setting]) - FRIEND_MINUTES);
}

// If the terms are far from fair, the computer player proposes fair ones once. After that it accepts any.
static void Answer(World& world, User& player, const Invitation& offer) {
    static constexpr int kStonesOff = 3;
    const Account* asker = world.accounts.ByKey(offer.from);
    if (!asker) return;
    const FriendTerms fair = FairTerms(*player.account, *asker, offer.terms.time_index);
    if (!offer.changed && std::abs(fair.handicap - offer.terms.handicap) >= kStonesOff)
        ChangeInvitation(world, player, fair);
    else
        AcceptInvitation(world, player);
}

static void AnswerInvitations(World& world, double now) {
    for (const Invitation& offer : std::vector(world.invitations)) {
        const Account* account = world.accounts.ByKey(offer.to);
        User* player = account && account->is_computer ? world.FindOnline(*account) : nullptr;
        if (player && now - offer.since >= kAnswerSeconds) Answer(world, *player, offer);
    }
}

// Lets a computer player invite a friend who has been idle in the lobby for a while, once per login.
static void InviteTheIdle(World& world, double now) {
    static constexpr double kInvited = -1;
    std::map<int, double>& idle = world.computer_friends.idle_since;
    std::erase_if(idle, [&](const auto& entry) { return !world.users.contains(entry.first); });
    for (const auto& [number, user] : world.users) {
        if (user->account->is_computer) continue;
        double& since = idle.try_emplace(number, now).first->second;
        if (since == kInvited) continue;
        if (!user->IsInLobby() || user->waiting) since = now;
        if (now - since < kInviteAfter) continue;
        since = now;
        const int time_index = TimeIndexFor(*user->account);
        for (const uint64_t key : user->account->friends) {
            const Account* account = world.accounts.ByKey(key);
            User* player = account && account->is_computer ? world.FindOnline(*account) : nullptr;
            if (!player || !Invite(world, *player, *user->account, FairTerms(*account, *user->account, time_index)))
                continue;
            since = kInvited;
            break;
        }
    }
}

// --- Titles ---

bool ChallengeByComputer(World& world, int title) {
    std::vector<const Account*> players = ComputerAccounts(world);
    std::ranges::shuffle(players, world.random);
    return std::ranges::any_of(players,
                               [&](const Account* account) { return ReserveTitleMatch(world, *account, title); });
}

static void Challenge(World& world, double now) {
    if (now < world.computer_friends.challenge_at) return;
    world.computer_friends.challenge_at = now + kChallengeEvery;
    std::vector<int> open;
    for (int title = 0; title < std::ssize(world.titles); ++title) {
        const Account* holder = world.accounts.ByKey(world.titles[title].holder);
        if (holder && world.FindOnline(*holder) && world.titles[title].queue.empty()) open.push_back(title);
    }
    if (!open.empty()) ChallengeByComputer(world, open[world.Random(0, static_cast<int>(open.size()) - 1)]);
}

void TickComputerFriends(World& world, double now) {
    if (world.options.computer_players == 0 || now < world.computer_friends.tick_at) return;
    world.computer_friends.tick_at = now + 1;
    AnswerInvitations(world, now);
    if (world.options.no_offers) return;
    for (const auto& [number, room] : world.rooms) AskForFriendship(world, *room);
    InviteTheIdle(world, now);
    Challenge(world, now);
}
