/*
 * Takes the user through the messages and offers that follow entering the lobby. AskForPictures
 * and the picture replies in OnMessage call each other in turn until no banner is missing, and the
 * lobby then moves on to Build. The answer about the day's notice fills m_DayNotice, or sets
 * m_bReminds and m_NextStep. Follow takes out one waiting item at a time while the lobby is the
 * top layer, and a step may queue its successor in m_NextStep.
 */
#include "Net/SocketMng.h"
#include "Popups/Rewards/RewardAD.h"
#include "Popups/Settings/Notice.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Bridge.h"
#include "Services/News.h"
#include "Services/NoticePictures.h"
#include "Services/Texts.h"
#include "State/Rewards.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr int kRemindDays = 3;  // days before a membership ends

// ---- the welcome: pictures, the notice of the day, and what follows it ----

void CWelcome::AskForPictures(int first) {
    // With a language other than Korean, or with banners switched off, the count is 0, so the loop
    // is skipped and the lobby goes straight to Build. Otherwise one request is sent for the first
    // missing picture, and its reply continues with the next index.
    const auto& [head, entries] = g_NoticeADInfo;
    const int count = NationCode() == KOREAN && head.banner_value && head.active ? static_cast<int>(entries.size()) : 0;
    for (m_nPicture = first; m_nPicture < count; ++m_nPicture) {
        if (Check_ADFileTexture(m_nPicture)) continue;
        Send(MSG_NOTICE_AD_PICTURE_REQ, PICTURE_REQ{m_nPicture, 0});
        m_Lobby.SetStep(CLobbyScene::PictureWait);
        return;
    }
    m_Lobby.SetStep(CLobbyScene::Build);
}

void CWelcome::NoticeWithAD() {
    // This has to come before the comparison below: it makes the two days equal, so no notice is
    // requested for a new account.
    if (m_Lobby.m_Entry.new_account) EndDayNotice();  // a new player has enough to read
    if (Config().login.notice_day != Config().own.join_days) Send(MSG_NOTICE_REQ);
}

void CWelcome::EndDayNotice() { Config().login.notice_day = Config().own.join_days; }

// One at a time: nothing that the user has not asked for opens over a popup.
void CWelcome::Follow() {
    // The order of the branches is the order of priority. Each item is cleared before it is acted
    // on, so it runs once, and a step can store a new m_NextStep without its being wiped
    // afterwards.
    if (TopLayer(&m_Lobby) != &m_Lobby || IsLeaving()) return;
    if (std::exchange(m_Lobby.m_Entry.new_account, false))
        m_Lobby.m_Options.ShowFirstVisit();
    else if (!m_DayNotice.empty())
        ShowDayNotice(std::exchange(m_DayNotice, {}));
    else if (std::exchange(m_bReminds, false))
        RemindOfMembership();
    else if (const auto step = std::exchange(m_NextStep, nullptr))
        step();
    else
        m_Lobby.m_Friends.AskAboutFriendRequest();
}

void CWelcome::ShowDayNotice(const std::string& text) {
    Config().notices.SetText(text);
    Show_Notice(&m_Lobby, CUI_NoticePopup::kDay, text, kNotice, [this] {
        EndDayNotice();
        NextWelcome();
    });
    Stored::NoticeLength.Set(static_cast<int>(text.size()));
    // The reminder is given along with the notice here, since m_bReminds is set only on days
    // without one. It goes to the top layer, so that it does not end up beneath the popup.
    RemindOfMembership();
}

void CWelcome::RemindOfMembership() {
    // The date is stored even if nothing is shown, which keeps MSG_NOTICE_RES from setting
    // m_bReminds again on the same day.
    Stored::NoticeDate.Set(getTodayDateAndYear());
    const int days = Config().own.member_days;  // today included
    // With 4 days left nothing is said, with 3 the number is named, and with 1 the text says that
    // the membership ends today.
    if (!Config().own.member_grade || days > kRemindDays) return;
    Alarm_msgByText(TopLayer(&m_Lobby),
                    days > 1 ? Text(Txt::MemberEndsIn) + " " + std::to_string(days) + Text(Txt::MemberEndsInDays)
                             : Text(Txt::MemberEndsToday),
                    2.5f);
}

void CWelcome::NextWelcome(bool daily) {
    if (Config().connection.shutdown_warning) return;
    const SERVER_OPTION& server = Config().server;
    const bool offer = server.coupon_advert == 1 && server.grade_coins[0] && server.daily_reward &&
                       Config().own.member_grade <= kLastOfferedGrade;
    // Passing false for daily skips the reward of the day and goes on to the lucky chance, so the
    // sequence can continue after that reward. The choice is merely queued here; Follow opens it
    // once no popup is in the way.
    if (daily && offer)
        m_NextStep = [this] { m_Lobby.m_Adverts.TodayRewardEvent(); };
    else if (Config().own.lucky_chance && server.lucky_chance)
        m_NextStep = [this] { m_Lobby.m_Profile.OfferLuckyChance(); };
    else
        AD_Check();
}

void CWelcome::AD_Check() {
    // The question for a review is queued from inside the first step, not run directly, so it
    // waits for a later Follow and for any popup that CheckAnimal opens.
    m_NextStep = [this] {
        m_Lobby.m_Profile.CheckAnimal();
        m_NextStep = [this] { AskForReview(); };
    };
}

void CWelcome::AskForReview() {
    constexpr int kFewestGames = 100, kReviewApiLevel = 21;
    // At 99 games the question is not asked yet; from 100 on it is, unless it was already
    // answered.
    if (Config().own.review_done == 1 || Config().own.games < kFewestGames) return;
    const auto on_result = [this](int result) {
        if (result == CUI_ReviewPopup::kReview && Config().connection.api_level < kReviewApiLevel)
            Open_Address(Get_MarketAddress());
        else if (result == CUI_ReviewPopup::kReview)
            GotoReview();
        Close_Popup(&m_Lobby, kReview);
        // Every result counts as an answer, a refusal too, and is reported to the server.
        Config().own.review_done = 1;
        Send(MSG_REVIEW_REQ, int32_t{0});
    };
    CUI_ReviewPopup::create()->showPopup(&m_Lobby, {kReview, on_result});
}

// ---- messages ----

static std::string VoteText(const VOTE_RESULT& vote) {
    const auto count = [](Txt side, int votes) {
        return Text(side) + " : " + std::to_string(votes) + Text(Txt::SpectatorsUnit);
    };
    return Text(Txt::VoteResult) + " " + count(Txt::VoteYes, vote.yes) + ", " + count(Txt::VoteNo, vote.no);
}

bool CWelcome::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_NOTICE_AD_NTF: Take_NoticeAD(body); return true;
        case MSG_NOTICE_AD_PICTURE_RES: {
            // A reply that comes after the lobby has left PictureWait is dropped; acting on it
            // would set the lobby's step again.
            if (!m_Lobby.IsIn(CLobbyScene::PictureWait)) return true;
            PICTURE_HEAD head;
            std::string_view picture;
            // The picture is kept only if it is complete and belongs to the banner asked for last.
            if (body.Take(head) && body.TakeBytes(picture, head.size) && head.index == m_nPicture)
                Download_ADFileName(m_nPicture, picture.data(), static_cast<int>(picture.size()));
            AskForPictures(m_nPicture + 1);  // a missing picture does not hold up the lobby
            return true;
        }
        case MSG_NOTICE_RES:
            if (NOTICE_TEXT notice; body.Take(notice)) {
                m_Lobby.m_bUnfinished = false;  // no unfinished game: that answer would have come first
                m_DayNotice = Str(notice.text);
                // Set only when there is no notice and the reminder has not run today. Follow
                // looks at this flag before m_NextStep, so the reminder precedes what AD_Check
                // queues below.
                m_bReminds = m_DayNotice.empty() && Stored::NoticeDate.Get() != getTodayDateAndYear();
                // With a text, the day is not closed yet: the callback in ShowDayNotice does that
                // and goes on to the offers.
                if (!m_DayNotice.empty()) return true;
                EndDayNotice();
                AD_Check();
            }
            return true;
        case MSG_RUNNING_NOTICE_NTF:
            if (S_TOTAL_NOTICE_MSG notice; body.Take(notice)) m_Lobby.m_Notices.Push(notice);
            return true;
        case MSG_VOTE_NTF:
            if (VOTE_RESULT vote; body.Take(vote)) Show_Message(&m_Lobby, {.text = VoteText(vote), .tag = kVoteResult});
            return true;
        default: return false;
    }
}
