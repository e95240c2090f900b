#include "Server/Welcome.h"

#include <algorithm>
#include <utility>

#include "Engine/Files.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "State/Membership.h"
#include "State/Nation.h"
#include "State/Rewards.h"

// What players get to read when they log in. Banners and the list of help topics are in Korean only.

static std::string LookUp(const std::string& word) {
    std::string address = "https://ko.wikipedia.org/w/index.php?search=";
    for (const unsigned char byte : word)
        address += {'%', "0123456789ABCDEF"[byte >> 4], "0123456789ABCDEF"[byte & 15]};
    return address;
}

static constexpr struct {
    const char *file, *word;  // the picture lies among the assets, in server/
} kBanners[] = {{"banner_1.webp", "바둑"}, {"banner_2.webp", "바둑의 역사"}};

static constexpr struct {
    const char *title, *word;
} kTopics[] = {{"바둑이란?", "바둑"},
               {"바둑의 규칙", "바둑 규칙"},
               {"포석", "바둑 포석"},
               {"정석", "바둑 정석"},
               {"사활", "바둑 사활"}};

static void SendBanners(const User& user) {
    static constexpr int kShowOne = 10;
    S_NOTICE_AD_TOTAL_INFO head{};
    head.banner_value = kShowOne;
    head.active = 1;
    head.count = std::size(kBanners);
    Put(head.link, LookUp(kBanners[0].word));
    Body body;
    body.Add(head);
    for (const auto& [file, word] : kBanners) {
        S_NOTICE_AD_INFO entry{};
        Put(entry.file_name, file);
        Put(entry.link, LookUp(word));
        body.Add(entry);
    }
    Send(user, MSG_NOTICE_AD_NTF, body);
}

static void SendHelpList(const User& user) {
    Body body;
    body.Add(int32_t{std::size(kTopics)});
    for (const auto& [title, word] : kTopics) {
        HELP_VIDEO entry{};
        Put(entry.title, title);
        Put(entry.link, LookUp(word));
        body.Add(entry);
    }
    Send(user, MSG_HELP_VIDEO_NTF, body);
}

void SendWelcome(const User& user) {
    SendBanners(user);
    SendHelpList(user);
}

void SendServerOptions(const World& world, User& user) {
    const bool offers = !world.options.no_offers;
    SERVER_OPTION option{};
    option.lucky_chance = option.roulette_offer = option.coupon_advert = offers;
    option.new_advert_layout = option.advert_buttons = option.avatar_switch = option.advert_timer = offers;
    option.detail = option.giveup_warning = option.report_all = 1;
    option.daily_reward = HasDailyOffer(world, *user.account);
    if (option.daily_reward && !user.offered_day) user.offered_day = Today();
    option.advert_minutes = FreeCoinMinutes(*user.account);
    option.all_themes = user.account->record.join_days <= kThemeTrialDays;
    option.lowest_rank = kLowestRank;
    option.shop_layout = kShopLayout;
    option.game_away_seconds = 60;
    option.newest_version = PROTOCOL_VERSION;
    option.member_coins = kGradeCoins[2];
    option.member_coin_cap = kGradeCoins[4];
    for (int grade = 0; grade < 4; ++grade) option.grade_coins[grade] = static_cast<uint8_t>(kGradeCoins[grade + 1]);
    Send(user, MSG_SERVER_OPTION_NTF, option);
}

// A client that asks for a picture waits for the answer, so it gets one even if there is no picture.
void OnNoticePicture(World&, User& user, const PICTURE_REQ& request) {
    std::optional<Files::Bytes> picture;
    if (request.index >= 0 && request.index < std::ssize(kBanners))
        picture = Files::Read(Files::Assets() + "server/" + kBanners[request.index].file);
    if (!picture || picture->size() + sizeof(PICTURE_HEAD) > SERVER_BODY_MAX)
        return Send(user, MSG_NOTICE_AD_PICTURE_RES, PICTURE_HEAD{-1, 0});
    const PICTURE_HEAD head{request.index, static_cast<int32_t>(picture->size())};
    Send(user, MSG_NOTICE_AD_PICTURE_RES, Body().Add(head).AddBytes(picture->data(), picture->size()));
}

// The app shows the daily offer only after a notice, so the lobby gets a notice as long as the offer is open. The
// settings always get one.
void OnNotice(World& world, User& user) {
    static const char* const kGreetings[] = {
        // Korean, Chinese, Japanese, all others
        "코인은 매일 첫 접속 때 한도까지 채워집니다. 더 필요하면 '무료 코인'을 눌러 보세요.\n\n즐거운 "
        "대국 되세요.",
        "每天首次登录时，棋币会补足到上限。如果还需要，请点击“免费棋币”。\n\n祝您对局愉快。",
        "コインは毎日最初のログインで上限まで補充されます。足りないときは「無料コイン」をどうぞ。\n"
        "\nよい対局を。",
        "Your coins are filled up at your first visit of each day. If you need more, press \"Free "
        "Coins\".\n\nEnjoy your games."};
    const int day = user.account->record.join_days;
    const bool leaves = user.room;  // to return to a game: nobody reads the notice, and the lobby will ask again
    const bool asks_again = !leaves && std::exchange(user.notice_day, day) == day;
    const bool greets = world.notice.empty() && (asks_again || HasDailyOffer(world, *user.account));
    NOTICE_TEXT notice{};
    Put(notice.text, greets ? kGreetings[std::min<int>(user.connection->nation, ENGLISH)] : world.notice);
    Send(user, MSG_NOTICE_RES, notice);
}
