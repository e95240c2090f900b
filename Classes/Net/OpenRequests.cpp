#include "Net/OpenRequests.h"

#include <algorithm>

#include "Net/MessageIds.h"

static constexpr double kForgotten = 20;  // seconds: a server that is there has never heard of it

static bool CountsOnce(int request) {
    static constexpr int kRequests[] = {
        MSG_COIN_CHANGE_REQ,   MSG_STAR_CHANGE_REQ,  MSG_FAME_TITLE_REQ,  MSG_MEMBER_JOIN_REQ,  MSG_MEMBER_CHANGE_REQ,
        MSG_MEMBER_EXTEND_REQ, MSG_RECORD_RESET_REQ, MSG_RANK_CHANGE_REQ, MSG_DETAIL_RESET_REQ, MSG_NICKNAME_REQ,
        MSG_THEME_BUY_REQ,     MSG_COUPON_REQ,       MSG_USER_DETAIL_REQ, MSG_AVATAR_REQ,       MSG_RANK_REVERSE_REQ,
        MSG_LUCKY_CHANCE_REQ,  MSG_ITEM_USE_REQ,     MSG_GIBO_SEND_REQ};
    return std::ranges::count(kRequests, request) > 0;
}

bool COpenRequests::Begin(int request) {
    if (!CountsOnce(request)) return true;
    std::erase_if(m_Open, [](const Open& open) { return open.since.Get_DuringTime() > kForgotten; });
    const auto same = std::ranges::find(m_Open, request, &Open::request);
    if (same == m_Open.end()) {
        m_Open.push_back({request});
        return true;
    }
    same->pressed_again = true;
    return false;
}

// An answer's number follows its request's. A game record that has been sent is answered by the own record, with its
// price.
void COpenRequests::Answer(int message) {
    const int request = message == MSG_USER_RECORD_NTF ? MSG_GIBO_SEND_REQ : message - 1;
    std::erase_if(m_Open, [request](const Open& open) { return open.request == request; });
}

bool COpenRequests::AreSlow() const {
    static constexpr double kSlow = 2.5;
    return std::ranges::any_of(m_Open, [](const Open& open) {
        const double waited = open.since.Get_DuringTime();
        return waited < kForgotten && (open.pressed_again || waited > kSlow);
    });
}
