#include "Net/OpenRequests.h"

#include <algorithm>
#include <utility>

#include "Net/MessageIds.h"

namespace {

// Seconds after which a request without an answer is forgotten. By then a working server has handled it, and a dead
// connection has been closed.
constexpr double kForgotten = 20;

// What happens to a request if the connection breaks before the answer
enum Care {
    kRepeated,  // it is sent again: a second time changes nothing
    kNamed,     // the user is told its name, and must check whether it was done
    kOnce,      // as kNamed, but it costs something: it is not sent a second time while it is open
    kOnceFree   // as kOnce, but the user is not told: the server refunds it, and the screen that needed it is gone
};

struct Rule {
    int request;
    Care care;
    Txt name = Txt::None;
    int answer = 0;  // another message that answers it, besides the one with the next number
};

constexpr Rule kRules[] = {
    {MSG_PASSWORD_REQ, kRepeated},
    {MSG_THEME_USE_REQ, kRepeated},
    {MSG_TIME_SETUP_REQ, kRepeated},
    {MSG_FRIEND_OPTION_REQ, kRepeated},
    {MSG_NATION_FLAG_REQ, kRepeated},
    {MSG_AVATAR_SWITCH_REQ, kRepeated},
    {MSG_AVATAR_REQ, kRepeated},  // free if the user already has this face
    {MSG_MATCH_TYPE, kRepeated, Txt::None, MSG_MATCH_TYPE},
    {MSG_FRIEND_REGIST_REQ, kRepeated},
    {MSG_FRIEND_BLOCK_REQ, kRepeated, Txt::None, MSG_FRIEND_REGIST_RES},
    {MSG_FRIEND_ANSWER_REQ, kRepeated, Txt::None, MSG_FRIEND_LISTS_RES},
    {MSG_AD_FULL_VIEW_REQ, kRepeated},
    {MSG_AD_TIMER_REQ, kRepeated},   // the server gives one coin an hour
    {MSG_AD_COUPON_REQ, kRepeated},  // the server gives one stamp in ten minutes

    {MSG_AD_DAILY_REQ, kNamed, Txt::DailyCoinsTitle},
    {MSG_ROULETTE_REQ, kNamed, Txt::WheelTitle},
    {MSG_FRIEND_MATCH_REQ, kNamed, Txt::GameRequest},
    {MSG_FRIEND_MATCH_CHANGE_REQ, kNamed, Txt::GameRequest, MSG_FRIEND_MATCH_NTF},
    {MSG_FRIEND_MATCH_OK_REQ, kNamed, Txt::GameRequest, MSG_AUTO_MATCH_NTF},
    {MSG_REPORT_REQ, kNamed, Txt::ReportTitle},
    {MSG_TITLE_RESERVE_REQ, kNamed, Txt::ChallengeQueueTitle},
    {MSG_TITLE_CANCEL_REQ, kNamed, Txt::ChallengeQueueTitle},

    {MSG_COIN_CHANGE_REQ, kOnce, Txt::GoldToCoinsTitle},
    {MSG_STAR_CHANGE_REQ, kOnce, Txt::BuyStars},
    {MSG_FAME_TITLE_REQ, kOnce, Txt::FameTitle},
    {MSG_MEMBER_JOIN_REQ, kOnce, Txt::MembershipTitle},
    {MSG_MEMBER_CHANGE_REQ, kOnce, Txt::MemberChangeTitle},
    {MSG_MEMBER_EXTEND_REQ, kOnce, Txt::MemberExtendTitle},
    {MSG_RECORD_RESET_REQ, kOnce, Txt::RecordResetTitle},
    {MSG_DETAIL_RESET_REQ, kOnce, Txt::DetailsResetTitle},
    {MSG_RANK_CHANGE_REQ, kOnce, Txt::RankChangeTitle},
    {MSG_NICKNAME_REQ, kOnce, Txt::NicknameChangeTitle},
    {MSG_THEME_BUY_REQ, kOnce, Txt::BuyThemeTitle},
    {MSG_COUPON_REQ, kOnce, Txt::Coupon},
    {MSG_RANK_REVERSE_REQ, kOnce, Txt::TakeBackTitle},
    {MSG_LUCKY_CHANCE_REQ, kOnce, Txt::LuckyChanceTitle},
    // Only a failure has an answer of its own. A success is followed by the user's record, with the price deducted.
    {MSG_GIBO_SEND_REQ, kOnce, Txt::SendRecordTitle, MSG_USER_RECORD_NTF},
    {MSG_USER_DETAIL_REQ, kOnceFree},
    {MSG_ITEM_USE_REQ, kOnceFree},
};

const Rule* RuleOf(int request) {
    const Rule* rule = std::ranges::find(kRules, request, &Rule::request);
    return rule == std::end(kRules) ? nullptr : rule;
}

bool CountsOnce(int request) { return RuleOf(request)->care >= kOnce; }

bool IsAnswer(int message, int request) {
    const int answer = RuleOf(request)->answer;
    return message == request + 1 || (answer && message == answer);
}

}  // namespace

bool COpenRequests::Open::IsForgotten() const { return since.Get_DuringTime() > kForgotten; }

bool COpenRequests::Begin(int request, std::span<const char> body) {
    const Rule* rule = RuleOf(request);
    if (!rule) return true;
    std::erase_if(m_Open, [](const Open& open) { return open.IsForgotten(); });
    const auto same = std::ranges::find(m_Open, request, &Open::request);
    if (same == m_Open.end() || !CountsOnce(request)) {
        m_Open.push_back({request, {}});
        if (rule->care == kRepeated) m_Open.back().body.assign(body.begin(), body.end());
        return true;
    }
    same->pressed_again = true;
    return false;
}

void COpenRequests::Answer(int message) {
    const auto found = std::ranges::find_if(m_Open, [=](const Open& open) { return IsAnswer(message, open.request); });
    if (found != m_Open.end()) m_Open.erase(found);
}

void COpenRequests::OnDisconnected() {
    for (Open& open : m_Open) {
        const Rule& rule = *RuleOf(open.request);
        if (rule.care != kOnceFree && !open.IsForgotten())
            m_Lost.push_back({open.request, std::move(open.body), rule.name});
    }
    m_Open.clear();
}

std::vector<COpenRequests::Lost> COpenRequests::TakeLost() { return std::exchange(m_Lost, {}); }

bool COpenRequests::AreSlow() const {
    static constexpr double kSlow = 2.5;
    return std::ranges::any_of(m_Open, [](const Open& open) {
        return CountsOnce(open.request) && !open.IsForgotten() &&
               (open.pressed_again || open.since.Get_DuringTime() > kSlow);
    });
}
