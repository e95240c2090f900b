/*
 * Tests what a player is told about a game that ended while she was away. A case is a list of
 * steps, which MissedEnd::Do carries out one after another on a running game between Mira and one
 * opponent. ReadNotices then logs her in again and collects the notices that the server has kept
 * for her. The data folder outlives a restart, so cases in which the server stops or is killed go
 * the same way.
 */
#include "Server/Room.h"
#include "TestClient.h"

namespace {

// The steps of the opponent need Noa, so they do not fit a game against a computer player.
enum Step {
    kBreaks,  // Mira's app closes its connection: she has closed the app, or it has heard nothing for too long
    kDies,    // Mira's connection dies without a sign
    kReturns,
    kWaits,
    kWins,
    kLoses,
    kResigns,
    kDraws,
    kOpponentBreaks,
    kOpponentDeletesAccount,
    kServerStops,
    kServerIsKilled
};

// Mira's game, which ends while she is disconnected. Her opponent is Noa, or a computer player.
class MissedEnd {
public:
    // There is one computer player without Noa and none with her, so the automatic match can find
    // only the intended opponent. The constructor returns when the game has started, as the steps
    // expect.
    explicit MissedEnd(bool with_noa) : server({.data = folder.path, .computer_players = !with_noa, .pace = 3600}) {
        mira.Join("device-one", "Mira");
        if (with_noa) noa.Join("device-two", "Noa");
        mira.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        if (with_noa) noa.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        mira.TakeMatch();
        if (with_noa) noa.TakeMatch();
        mira.Await(MSG_GAME_START_NTF);
    }

    void Do(Step step) {
        switch (step) {
            case kBreaks: mira.Hang(); return server.Run(1);
            // Silence without hanging up: after three seconds the server may still take her for
            // present. A following kWaits gives it time to notice.
            case kDies: mira.silent = true; return server.Run(3);
            case kReturns:
                mira.Return("device-one");
                mira.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{mira.match.room.info.room_number, 0});
                mira.Await(MSG_ROOM_ENTER_RES);
                return;
            case kWaits: return server.Run(100);
            case kWins: return End(mira.Seat(), END_GIVEUP);
            case kLoses: return End(1 - mira.Seat(), END_COUNT);
            case kResigns: return End(1 - mira.Seat(), END_GIVEUP);
            case kDraws: return End(-1, END_DRAW);
            // The server does not run here, so it learns of this in the same run as of the next
            // step. With kBreaks after it, both players are gone at once.
            case kOpponentBreaks: return noa.Hang();
            case kOpponentDeletesAccount: noa.Send(MSG_WITHDRAW_REQ, int32_t{0}); return server.Run(1);
            // An orderly stop comes before the restart, while a killed server gets no chance to
            // finish anything.
            case kServerStops: server.GetLoop().Stop(); [[fallthrough]];
            case kServerIsKilled: return server.Restart();
        }
    }

    std::vector<std::string> ReadNotices() {
        TestClient again(server);  // the old connection is still there if it has died
        again.Return("device-one");
        again.OpenLobby();
        std::vector<std::string> texts;
        // Reads until nothing is left, so that a notice given twice would show up as a second
        // entry.
        while (again.Has(MSG_SERVER_NOTICE_NTF))
            texts.push_back(Str(again.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text));
        return texts;
    }

private:
    // Ends the game directly in the World, without playing it out. The winner is a seat, 0 or 1,
    // or -1 for nobody. The room must still exist, because at() throws if it does not.
    void End(int winner, END_KIND kind) {
        World& world = server.GetWorld();
        EndGame(world, *world.rooms.at(mira.match.room.info.room_number), winner, kind);
    }

    const TestFolder folder;
    TestServer server;
    TestClient mira{server}, noa{server};
};

}  // namespace

TEST(MissedEnds, AreToldOnceAtTheNextLogin) {
    static constexpr bool kComputer = false;
    // A null in told means that no notice may come: after kResigns Mira knows the result, since
    // she ended the game herself, whereas a loss by counting has to be told. Rows that do not say
    // otherwise are played against Noa.
    const struct {
        std::vector<Step> steps;
        const char* told;
        bool with_noa = true;
    } cases[] = {
        {{kBreaks, kWins}, "have won"},
        {{kBreaks, kWins}, "have won", kComputer},
        {{kBreaks, kWins, kServerIsKilled}, "have won"},
        {{kBreaks, kOpponentDeletesAccount}, "have won"},
        {{kBreaks, kReturns, kWins, kBreaks}, "have won"},
        {{kDies, kWins}, "have won"},
        {{kDies, kWins, kWaits}, "have won"},
        {{kBreaks, kWaits}, "away for too long"},
        {{kBreaks, kWaits}, "away for too long", kComputer},
        {{kDies, kLoses, kWaits}, "you have lost it"},
        {{kDies, kLoses, kWaits}, "you have lost it", kComputer},
        {{kDies, kDraws, kWaits}, "is a draw"},
        {{kDies, kResigns, kWaits}, nullptr},
        {{kOpponentBreaks, kBreaks, kWaits}, "disconnected at once"},
        {{kBreaks, kServerStops}, "server stopped"},
        {{kBreaks, kServerIsKilled}, "server stopped"},
    };
    for (const auto& [steps, told, with_noa] : cases) {
        SCOPED_TRACE(testing::PrintToString(steps));
        MissedEnd game(with_noa);
        for (const Step step : steps) game.Do(step);
        const std::vector<std::string> notices = game.ReadNotices();
        ASSERT_EQ(notices.size(), told ? 1u : 0u) << testing::PrintToString(notices);
        if (told) { EXPECT_NE(notices[0].find(told), std::string::npos) << notices[0]; }
    }
}
