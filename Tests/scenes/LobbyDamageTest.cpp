/*
 * Feeds the lobby messages that are cut short or claim impossible counts, and demands that nothing
 * changes. State() turns the script's dump and a row of numbers from Config() and Rankers() into
 * one string, which is taken before a message and compared after it. TellWords() builds the body
 * from 32-bit words and cuts it to a length in bytes. The lists are filled before the first
 * message, since a handler that wrongly cleared an empty list would go unnoticed.
 */
#include <sstream>

#include "Engine/Script.h"
#include "LobbyData.h"
#include "LobbyTest.h"
#include "Services/Pollers.h"

namespace {

class LobbyDamage : public LobbyScene {
protected:
    // All that a message of the lobby's tabs may change, as lines of text
    static std::string State() {
        const LobbyState& lobby = Config().lobby;
        std::ostringstream numbers;
        // The casts give the braces one type, as a list in braces takes no narrowing from a signed
        // variable. The space after each number keeps 1 and 12 apart from 11 and 2.
        for (const auto number : std::initializer_list<size_t>{
                 lobby.friends.size(), lobby.blocked.size(), lobby.friend_requests.size(), lobby.pro_records.size(),
                 lobby.gold_records.size(), size_t(lobby.gold_page_count), size_t(lobby.title_match_stars),
                 Rankers().win_rate.Get().size(), Rankers().level_rank.Get().size(), Config().login.help_videos.size(),
                 size_t(Config().own.friend_option), size_t(Config().own.time_setting),
                 size_t(Config().server.lowest_rank)})
            numbers << number << ' ';
        return Script::Dump() + numbers.str();
    }
    void TellWords(int id, std::vector<int32_t> words, size_t bytes) {
        // There are enough words for any length: 1053 bytes get 264 words, which is 1056 bytes.
        // The filler is not zero, so fields read from it would show up as a change.
        words.resize(bytes / 4 + 1, 0x01010101);
        CCommMsg message(id);
        message.PushData(words.data(), static_cast<int>(bytes));
        Tell(message);
    }
};

}  // namespace

TEST_F(LobbyDamage, CutMessagesAndWildCountsChangeNothing) {
    const struct {
        int id;
        std::vector<int32_t> head;  // its last number is a count if `counted` is set
        size_t size;
        bool counted = false;
    } messages[] = {{MSG_FRIEND_LISTS_RES, {1, 1}, 232, true},
                    {MSG_FRIEND_LIST_RES, {1}, 116, true},
                    {MSG_PRO_GIBO_NTF, {1}, 8404, true},
                    {MSG_PRO_GIBO_RES, {1}, 8404, true},
                    {MSG_RECV_GIBO_RES, {1}, 8404, true},
                    {MSG_GOLD_GIBO_LIST_RES, {1, 1}, 184, true},
                    {MSG_GOLD_GIBO_RES, {0, 0, 0, 0, 8}, 28, true},
                    {MSG_RANKING_RES, {1}, 436, true},
                    {MSG_HELP_VIDEO_NTF, {1}, 196, true},
                    {MSG_FRIEND_REGIST_RES, {11}, 8},
                    {MSG_FRIEND_ASK_NTF, {}, 200},
                    {MSG_FRIEND_MATCH_NTF, {}, 272},
                    {MSG_FRIEND_OPTION_RES, {}, 4},
                    {MSG_LEVEL_RANKING_RES, {}, 1054},
                    {MSG_FAME_TITLE_NTF, {1, 0}, 40},
                    {MSG_TITLE_MATCH_STATE_NTF, {}, 456},
                    {MSG_TITLE_MATCH_NTF, {}, 104},
                    {MSG_TITLE_QUEUE_RES, {}, 248},
                    {MSG_TITLE_RESERVE_RES, {}, 248},
                    {MSG_TITLE_CANCEL_RES, {}, 244},
                    {MSG_NOTICE_RES, {}, 1032},
                    {MSG_VOTE_NTF, {}, 8},
                    {MSG_SERVER_OPTION_NTF, {}, 96},
                    {MSG_NICKNAME_RES, {}, 4},
                    {MSG_PASSWORD_RES, {}, 4},
                    {MSG_TIME_SETUP_RES, {}, 4}};
    LobbyState& lobby = Config().lobby;
    lobby.friends = lobby.blocked = {FriendRow("Wim"), FriendRow("Ada")};
    lobby.pro_records = {ServerGame("Wim"), ServerGame("Ada")};
    lobby.gold_records = {GoldEntry(5, "Wim")};
    lobby.gold_record_number = 5;
    lobby.tab = CLobbyScene::kRecords;
    lobby.sub_tab = CMyGiboListView::kProfessional;
    Config().own.member_grade = MEMBER_GOLD;
    CGetMachineTime::GetInst().Awake(60);  // stops the clock on the screen for the length of the test
    ComeBack();
    Pause(2);
    for (const auto& one : messages) {
        const std::string before = State();
        // Here the count is plausible and the length is wrong: a body of 232 bytes is sent as 0,
        // 116 and 231 bytes.
        for (const size_t size : {size_t{0}, one.size / 2, one.size - 1}) TellWords(one.id, one.head, size);
        // Now the length is right and the count is wrong. Four times 1 << 30 is 2 to the 32nd, so
        // a length check computed in 32 bits would wrap to 0 and let the count pass.
        for (const int32_t count : {-1, 1 << 30}) {
            if (!one.counted) break;
            std::vector<int32_t> head = one.head;
            // Needs a head that is not empty, which holds for the rows marked as counted.
            head.back() = count;
            TellWords(one.id, head, one.size);
        }
        Run(6);
        ASSERT_EQ(State(), before) << "message " << one.id;
        ASSERT_FALSE(IsLeaving()) << "message " << one.id;
    }
    // A damaged message must not make the lobby send anything either.
    EXPECT_TRUE(IsSilent());
}
