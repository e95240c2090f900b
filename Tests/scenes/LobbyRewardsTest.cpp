/*
 * Tests what the lobby gives away: the prize wheel, coins and stamps for adverts, and the popups
 * that greet the user. SetUp() switches the offers on through a server option and lets the welcome
 * pass before a test begins. Go() and Hit() press buttons on the topmost popup, Answer() plays the
 * server, and Popups() counts what is open. Adverts are played by the Java part, whose "advert"
 * setting decides whether they are watched or skipped.
 */
#include "Java/JavaPart.h"
#include "LobbyPopupsTest.h"
#include "Popups/Rewards/RewardAD.h"
#include "Services/Bridge.h"
#include "State/Rewards.h"

namespace {

using Lobby = CLobbyScene;
using Offer = CUI_GameReWardAD;
using Choice = CUI_SelectADPopup;

class LobbyRewards : public LobbyPopups {
protected:
    void SetUp() override {
        LobbyScene::SetUp();
        Load_Language(KOREAN);  // the only one with the wheel
        SERVER_OPTION option{};
        option.lucky_chance = option.roulette_offer = option.coupon_advert = option.advert_timer = 1;
        option.new_advert_layout = option.advert_buttons = option.daily_reward = option.grade_coins[0] = 1;
        Config().TakeServerOption(option);
        // With an avatar already chosen, the popup for selecting one stays away. The welcome test
        // sets it back to 0.
        own.animal_avatar = 5;
        Java::Set("advert", "");
        ConnectBridge();
        ComeBack();
        Pause();
        // Has to come after the lobby is open, so that the tests start with one loaded advert and
        // no pauses or counts left from the start.
        Config().adverts = {.install = {}, .loaded = 1};
    }
    void TearDown() override {
        // The option lives in Config(), so the offers would otherwise stay switched on for later
        // tests.
        Config().TakeServerOption({});
        LobbyScene::TearDown();
    }

    static int Popups(const Node* node = Director::get().running()) {
        const auto* popup = dynamic_cast<const UI_PopupWindowBase*>(node);
        // A popup that is closing is still in the tree but no longer counts.
        int count = popup && !popup->closing();
        for (const Node* child : node->children()) count += Popups(child);
        return count;
    }
    static void ExpectAlone(const char* popup) {
        Pause();
        EXPECT_STREQ(Top()->className(), popup);
        EXPECT_EQ(Popups(), 1) << "with " << popup;
    }
    void Answer(int id, int result, int value = 0, int extra = 0) {
        Tell(id, OPTION_MSG{static_cast<int8_t>(result), static_cast<uint8_t>(value), static_cast<uint8_t>(extra), 0});
        Pause(0.6);
    }

    // A reference, so what a test writes here is what the lobby reads.
    USER_RECORD& own = Config().own;
};

// Counts the stops and still lets the wheel do its own work.
class CountedWheel : public CRouletteGame {
public:
    int stops = 0;
    void RouletteStop() override {
        CRouletteGame::RouletteStop();
        ++stops;
    }
};

}  // namespace

TEST_F(LobbyRewards, TheWheelStopsOnceInsideItsSlot) {
    for (int slot = 0; slot < kWheelPrizes; ++slot)
        for (int tenth = 2; tenth < 8; ++tenth) {
            SCOPED_TRACE(testing::Message() << "slot " << slot << ", tenth " << tenth);
            CountedWheel wheel;
            Node* picture = Node::create();
            wheel.SetRoulette(picture, 0, 0);
            wheel.RouletteStart(slot, tenth);
            int steps = 0;
            // The limit ends the loop if the wheel should fail to stop.
            for (; !wheel.stops && steps < 1000; ++steps) wheel.RouletteSpin();
            // One more update after the stop must not stop the wheel a second time.
            wheel.RouletteUpdate(1);
            EXPECT_EQ(wheel.stops, 1);
            EXPECT_TRUE(steps >= 87 && steps <= 240) << steps;
            // A slot is 60 degrees wide and a tenth of it 6. Slot 3 with tenth 4 gives 180 + 270 +
            // 24 = 474, which is 114 after a full turn. Slot 1 ends at 18 whatever the tenth.
            EXPECT_NEAR(-picture->rotation(), slot == 1 ? 18 : (slot * 60 + 270 + tenth * 6) % 360, 4);
            EXPECT_TRUE(slot != 3 || tenth != 4 || steps == 201) << steps;
        }
}

TEST_F(LobbyRewards, TwoAdvertsTurnOneWheelWhichStaysOpenUntilTheServerAnswers) {
    for (const int outcome : {WHEEL_NONE_LEFT, WHEEL_WON}) {
        own.roulette_state = 0;
        Go(Lobby::kAdvertChoice, Choice::kWheel);
        // Two taps within a frame start two adverts, and each of them is reported.
        Hit(Offer::kSpin, 2);
        for (int i : {0, 1}) EXPECT_EQ(Sent<OPTION_MSG>(MSG_ROULETTE_REQ).value, WHEEL_ADVERT_WATCHED) << i;
        Answer(MSG_ROULETTE_RES, WHEEL_DRAWN, 7);
        EXPECT_EQ(Popups(), 1) << "there is no such prize";
        Answer(MSG_ROULETTE_RES, WHEEL_DRAWN, 4);
        // The second answer must not open a second wheel: the offer and one wheel make the two
        // popups counted below.
        Answer(MSG_ROULETTE_RES, WHEEL_DRAWN, 4);
        // The server has not confirmed the prize yet, so the wheel ignores the button.
        Go(CRoulettePopup::kClose);
        EXPECT_EQ(Popups(), 2);
        EXPECT_EQ(Sent<OPTION_MSG>(MSG_ROULETTE_REQ).value, WHEEL_STOPPED);
        EXPECT_TRUE(IsSilent());
        Answer(MSG_ROULETTE_RES, outcome, 4);
        EXPECT_EQ(Reads(Text(Txt::PrizeWon4)), outcome == WHEEL_WON);
        Go(CRoulettePopup::kClose);
        if (outcome == WHEEL_NONE_LEFT) Go(Offer::kClose);  // an offer that is used up closes with the wheel
        EXPECT_EQ(Popups(), 0);
    }
    EXPECT_EQ(own.roulette_state, -1);
    Answer(MSG_ROULETTE_RES, WHEEL_WON, 4);  // without a wheel
    // This one does open a wheel, as the close button pressed next has to exist.
    Answer(MSG_ROULETTE_RES, WHEEL_SHOW);    // with nothing to spin
    Go(CRoulettePopup::kClose);
    EXPECT_EQ(Popups(), 0);
}

TEST_F(LobbyRewards, AnAdvertIsReportedOnceAndOnlyWhenWatched) {
    const struct {
        // The buttons that lead from the lobby to the offer.
        std::vector<int> way;
        int watch, request;
    } cases[] = {{{Lobby::kFreeCoin}, Offer::kWatchTimer, MSG_AD_TIMER_REQ},
                 {{Lobby::kAdvertChoice, Choice::kCoins}, Offer::kWatchEvenCoin, MSG_AD_DAILY_REQ},
                 {{Lobby::kAdvertChoice, Choice::kCoupon}, Offer::kWatchStamp, MSG_AD_COUPON_REQ}};
    for (const auto& [way, watch, request] : cases)
        for (const bool skipped : {true, false}) {
            Java::Set("advert", skipped ? "skip" : "");
            for (const int tag : way) Go(tag);
            // Unlike the wheel, these offers turn a double tap into a single request.
            Hit(watch, 2);
            // For a skipped advert nothing is looked for here, and the silence below shows that no
            // request went out.
            EXPECT_TRUE(skipped || Asked(request)) << request;
            EXPECT_TRUE(IsSilent()) << request;
        }
}

TEST_F(LobbyRewards, PausesAndLimitsKeepAdvertsFromStarting) {
    Tell(MSG_AD_TIMER_NTF, int32_t{0});
    Pause();
    Go(Lobby::kFreeCoin);
    EXPECT_TRUE(Says(Txt::HourlyCoinNotReady));
    Pause(3);

    // The daily coins are used up once the count reaches kAdvertRow.
    Answer(MSG_AD_DAILY_RES, 1, kAdvertRow);
    Pause(3);
    Go(Lobby::kAdvertChoice, Choice::kCoins);
    EXPECT_TRUE(Says(Txt::DailyCoinsUsedUp));

    // The 10 is the pause before the next advert, and it returns in the text below. While it
    // lasts, pressing the button sends nothing.
    Answer(MSG_AD_COUPON_RES, STAMP_GIVEN, 0, 10);
    Go(Lobby::kAdvertChoice, Choice::kCoupon, Offer::kWatchStamp);
    EXPECT_TRUE(Reads(Fill(Txt::StampsMissing, 6)));
    EXPECT_TRUE(Reads(Text(Txt::StampPause) + "\n" + Fill(Txt::StampNextAdvert, 10)));
    EXPECT_TRUE(IsSilent());
}

TEST_F(LobbyRewards, TheWelcomeComesOnePopupAtATime) {
    constexpr int kClose = 3, kTry = 4, kLater = 6;
    // These three values call up the lucky chance, the choice of an animal and the request for a
    // review.
    own.lucky_chance = 1;
    own.animal_avatar = 0;
    own.games = 100;
    Config().notices.PutServerNotice("Your game was void");
    NOTICE_TEXT notice{};
    Put(notice.text, "Good morning");
    Tell(MSG_NOTICE_RES, notice);
    for (const char* text : {"Your game was void", "Good morning"}) {
        Pause();
        EXPECT_TRUE(Reads(text));
        EXPECT_EQ(Popups(), 1);
        Go(kClose);
    }

    ExpectAlone("RewardAD");
    // The advert is gone while its offer is open. The button then shows a message, and the offer
    // stays until the user goes back.
    Config().adverts.loaded = 0;
    Go(Offer::kWatchDaily);
    EXPECT_TRUE(Says(Txt::NoAdvertReady));
    Go(Offer::kBack);
    EXPECT_TRUE(Asked(MSG_AD_CLOSED_REQ));

    ExpectAlone("LuckyChance");
    Go(kTry);
    EXPECT_TRUE(Asked(MSG_LUCKY_CHANCE_REQ));
    // The result opens a popup of its own, and the welcome goes on after that is closed.
    Tell(MSG_LUCKY_CHANCE_RES, int32_t{105});
    ExpectAlone("MultiPopup");
    Go(kClose);

    ExpectAlone("AnimalSelect");
    // The server's answer closes the selection, without a press.
    Answer(MSG_ANIMAL_RES, 1, 2);
    ExpectAlone("Review");
    Go(kLater);
    EXPECT_TRUE(Asked(MSG_REVIEW_REQ));
    Pause();
    EXPECT_EQ(Popups(), 0);
}

TEST_F(LobbyRewards, TheOpenProfilePageFollowsTheRecord) {
    Go(Lobby::kMyInfo);
    // A copy, so that the page can learn of the new values from the message alone.
    USER_RECORD record = own;
    Put(record.nickname, "Carolina");
    record.gold = 432;
    Tell(MSG_USER_RECORD_NTF, record);
    Pause();
    // The search is limited to the popup, as the lobby behind it may show the same texts.
    EXPECT_TRUE(Reads("Carolina", Top()) && Reads("432" + Text(Txt::MoneyUnit), Top()));
    EXPECT_FALSE(Reads("Lina", Top()));
}
