/*
 * Runs the profile page and the popups reached from it, and applies the server's answers to the
 * user's record in Config(). A press on the page goes through one dispatcher, which opens a popup
 * over the page or closes the page first. Avatars, details and the lucky chance send a request and
 * go on in OnMessage when the answer comes, while a new flag is taken over at once. The offer to
 * take a loss back stands apart from the page: its state in Config().after_game moves from due to
 * armed, or to no offer, as the user and the server decide.
 */
#include "Net/SocketMng.h"
#include "Popups/Game/PlayerDetails.h"
#include "Popups/Profile/AnimalSelect.h"
#include "Popups/Profile/AvatarChange.h"
#include "Popups/Profile/Changes.h"
#include "Popups/Profile/MyInfo.h"
#include "Popups/Profile/RankReverse.h"
#include "Popups/Shop/Coupon.h"
#include "Popups/Shop/Item.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "UI/Avatar.h"
#include "UI/Messages.h"

// ---- the profile page ----

void CProfilePages::ShowMyInfo() {
    CUI_MyInfo::create()->showPopup(&m_Lobby, {kProfile, [this](int result) { onBtnClickMyInfoCallbackFnc(result); }});
}

// Cases of the first switch return, so the page stays open beneath. Whatever is left closes the
// page before the second switch looks at it, and a result found in neither does no more than that.
void CProfilePages::onBtnClickMyInfoCallbackFnc(int result) {
    switch (result) {  // these open over the page
        case CUI_MyInfo::kRank: return m_Lobby.m_Shop.ShowItem(CUI_Item_Popup::kRank);
        case CUI_MyInfo::kNickname: return m_Lobby.m_Shop.ShowItem(CUI_Item_Popup::kNickname);
        case CUI_MyInfo::kResetRecord: return m_Lobby.m_Shop.ShowItem(CUI_Item_Popup::kRecord);
        case CUI_MyInfo::kResetDetails: return m_Lobby.m_Shop.ShowItem(CUI_Item_Popup::kDetails);
        case CUI_MyInfo::kRankTest: return m_Lobby.m_Options.OfferRankTest();
        case CUI_MyInfo::kFlag: return ShowFlagChoice();
        case CUI_MyInfo::kLuckyChance: return PressLuckyChance();
        case CUI_MyInfo::kDetails: return AskForOwnDetails();
        default: break;
    }
    Close_Popup(&m_Lobby, kProfile);
    switch (result) {  // these replace the page
        case CUI_MyInfo::kCoupon: return CUI_CouponPopup::create()->showPopup(&m_Lobby, {.tag = kCoupon});
        case CUI_MyInfo::kFameTitle: return m_Lobby.m_Shop.ShowFameShop();
        case CUI_MyInfo::kStars: return m_Lobby.m_Shop.ShowStarExchange();
        case CUI_MyInfo::kMakeAvatar: return ShowAvatars(false);
        case CUI_MyInfo::kChangeAvatar: return ShowAvatars(true);
        default: break;
    }
}

void CProfilePages::ShowFlagChoice() {
    auto* popup = CUI_Change_Flag::create(Config().own.nation_flag);
    const auto on_result = [popup](int result) {
        // Read before closePopup(), after which the popup may be gone.
        const int32_t flag = popup->Get_Nation();
        popup->closePopup();
        // Choosing the flag already in use sends no request.
        if (result != CUI_Change_Flag::kChange || flag == Config().own.nation_flag) return;
        Send(MSG_NATION_FLAG_REQ, flag);
        // Taken over without waiting for an answer, so the next comparison above already sees the
        // new flag.
        Config().own.nation_flag = static_cast<uint8_t>(flag);
    };
    popup->showPopup(&m_Lobby, {kFlagChoice, on_result});
}

// ---- the user's own detailed record: free for members ----

void CProfilePages::AskForOwnDetails() {
    constexpr int kPay = 24, kCancel = 3;
    const USER_RECORD& own = Config().own;
    // The order of the checks matters: the server's switch holds for everyone, then members leave
    // with their request, so the minimum of games and the price apply only to the rest. No coins
    // are taken here; that happens when the details arrive.
    if (!Config().server.detail) return Alarm_msg(TopLayer(&m_Lobby), Txt::DetailsSwitchedOff, 1.5f);
    if (own.member_grade) return Send_Details(own.user_serial);
    if (own.games < DETAILS_GAMES_MIN) return Show_Message(&m_Lobby, {.text = Txt::DetailsNeedGames, .tag = kMessage});
    if (own.coins < DETAILS_PRICE) return Show_Message(&m_Lobby, {.text = Txt::OwnDetailsNeedCoin, .tag = kMessage});
    Show_Message(&m_Lobby, {.text = Txt::AskOwnDetails,
                            .buttons = {{Txt::Ok, kPay}, {Txt::Cancel, kCancel}},
                            .tag = kMessage,
                            .on_result = [](int result) {
                                if (result == kPay) Send_Details(Config().own.user_serial, true);
                            }});
}

void CProfilePages::ShowOwnDetails(const S_RES_USER_DETAILINFO& details) {
    USER_RECORD& own = Config().own;
    // A negative result returns before the coins are touched, so a refusal costs nothing.
    if (details.result < 0) return Alarm_msg(TopLayer(&m_Lobby), Txt::DetailsNeedGames, 1.5f);
    if (!own.member_grade) own.coins -= DETAILS_PRICE;
    if (Find_Popup(&m_Lobby, kOwnDetails)) return;  // a member has pressed twice
    auto* popup = CUI_DetailUserInfo::create(details, Str(own.nickname));
    popup->showPopup(&m_Lobby, {kOwnDetails, [popup](int) { popup->closePopup(); }});
}

// ---- avatars ----

void CProfilePages::CheckAnimal() {
    // Zero means that no animal has been chosen. The search for an open popup lets this be called
    // repeatedly without stacking a second one.
    if (Config().own.animal_avatar == 0 && !Find_Popup(&m_Lobby, kAnimals))
        CUI_AnimalSelect::create()->showPopup(&m_Lobby, {.tag = kAnimals});
}

void CProfilePages::ShowAvatars(bool has_person) {
    using Check = CUI_CheckAvatarChange;
    const auto on_result = [this](int result) {
        if (result == Check::kUsePerson || result == Check::kUseAnimal) {  // the answer closes the popup
            const uint8_t wanted = result == Check::kUsePerson ? AVATAR_DRAWN : AVATAR_ANIMAL;
            Send(MSG_AVATAR_SWITCH_REQ, OptionRequest(wanted));
        } else if (result == Check::kMake || result == Check::kEdit) {
            // Making or editing needs no answer from the server at this point, so the editor
            // replaces this popup at once.
            Close_Popup(&m_Lobby, kAvatars);
            ShowAvatarEditor(result == Check::kMake);
        }
    };
    // A number above kBehindPerson means that the drawn person is shown; ShowPerson sets and
    // removes that offset.
    const bool person_shown = Config().own.animal_avatar > kBehindPerson;
    Check::create(!has_person    ? Check::kNoPerson
                  : person_shown ? Check::kPersonShown
                                 : Check::kAnimalShown)
        ->showPopup(&m_Lobby, {kAvatars, on_result});
}

void CProfilePages::ShowAvatarEditor(bool first) {
    // One free change or enough gold opens the editor. Payment follows in OnAvatarResult, so
    // leaving the editor costs nothing.
    if (!Config().own.free_avatar_changes && Config().own.gold < AVATAR_PRICE)
        return Alarm_msg(TopLayer(&m_Lobby), Txt::AvatarNeedsGold, 2);
    auto* editor = CUI_AvatarChange::create(first);
    const auto on_result = [this, editor](int result) {
        if (result != CUI_AvatarChange::kDone) return;
        // Copied out before the editor closes, and kept as a member because the answer carries
        // only a result and no avatar.
        m_Avatar = editor->GetAvatarInfo();
        editor->closePopup();
        Send(MSG_AVATAR_REQ, AVATAR_REQ{0, m_Avatar});
    };
    editor->showPopup(&m_Lobby, {kAvatarEditor, on_result});
}

// Computes the number anew instead of adding to it, so that a second answer changes nothing.
static void ShowPerson(bool on) {
    uint8_t& animal = Config().own.animal_avatar;
    // If kBehindPerson is above 3, animal 3 becomes kBehindPerson + 3 when switched on, stays so
    // when switched on again, and returns to 3 when switched off. Animal numbers must lie below
    // kBehindPerson, or the remainder would name another animal. Zero is left alone, so an account
    // without an animal still counts as one.
    if (animal != 0) animal = static_cast<uint8_t>(animal % kBehindPerson + (on ? kBehindPerson : 0));
}

void CProfilePages::OnAvatarResult(int result) {
    USER_RECORD& own = Config().own;
    // Only PLAIN_FAILED is reported to the user; other results apart from PLAIN_YES end silently,
    // with nothing paid or changed.
    if (result == PLAIN_FAILED) Alarm_msg(TopLayer(&m_Lobby), Txt::AvatarRefused, 2);
    if (result != PLAIN_YES) return;
    Alarm_msg(TopLayer(&m_Lobby), Txt::AvatarChanged, 2);
    // Free changes are used up before gold: with 2 left, 1 remains and the gold is untouched; with
    // 0 left, AVATAR_PRICE is taken.
    if (own.free_avatar_changes > 0)
        --own.free_avatar_changes;
    else
        own.gold -= AVATAR_PRICE;
    if (m_Avatar.skin) own.avatar = m_Avatar;  // otherwise an earlier lobby has sent it, and it comes with the record
    ShowPerson(true);
    m_Lobby.m_Coins.Refresh();
}

// ---- the lucky chance ----

void CProfilePages::PressLuckyChance() {
    const int points = Config().own.lucky_points, limit = Config().limits.lucky_limit;
    // Reaching the limit exactly is enough. Below it the user sees the progress, for example 30 /
    // 100.
    if (points >= limit) return OfferLuckyChance();
    Alarm_msgByText(TopLayer(&m_Lobby),
                    Text(Txt::LuckyNeedBefore) + " " + std::to_string(limit) + Text(Txt::LuckyNeedAfter) + "\n\n" +
                        Text(Txt::LuckyPoints) + " " + std::to_string(points) + " / " + std::to_string(limit),
                    1.5f);
}

void CProfilePages::OfferLuckyChance() {
    if (Find_Popup(&m_Lobby, kLuckyChance)) return;
    const auto on_result = [this](int result) {
        Close_Popup(&m_Lobby, kLuckyChance);
        if (result == CUI_Lucky_Chance::kTry)
            Send(MSG_LUCKY_CHANCE_REQ);  // the welcome goes on after the answer
        else
            m_Lobby.m_Welcome.AD_Check();
    };
    CUI_Lucky_Chance::create()->showPopup(&m_Lobby, {kLuckyChance, on_result});
}

static std::string Make_Lucky_Result(int code) {
    if (code == LUCKY_NOTHING) return Text(Txt::LuckyNoPrize);
    // Codes from 1 to just below LUCKY_COINS are the number of coins itself. Higher ones carry the
    // number on top of LUCKY_COINS, so LUCKY_COINS + 5 gives 5 coins. The subtraction is done in
    // 64 bits so that no code can overflow it.
    const int coins = code >= 1 && code < LUCKY_COINS ? code : static_cast<int>(int64_t{code} - LUCKY_COINS);
    // In Korean and Japanese the prize text follows the number; in other languages it comes first
    // and the counted coins follow.
    if (NationCode() == KOREAN || NationCode() == JAPANESE)
        return Text(Txt::Coins) + " " + std::to_string(coins) + Text(Txt::LuckyPrize);
    return Text(Txt::LuckyPrize) + " " + Counted(coins, Txt::LuckyPrizeCoins);
}

// ---- taking a loss back. The banner of a demotion waits for the decision ----

void CProfilePages::OfferRankReverse() {
    int& offer = Config().after_game.reverse;
    // A reference, so the assignment below changes the shared state. In any state but kDue the
    // call does nothing, which makes it harmless to repeat.
    if (offer != AfterGame::kDue) return;
    if (!Stored::ReverseOffer.Get() || !CUI_RankReverse::IsWorthOffering()) {
        offer = AfterGame::kArmed;
        return;
    }
    auto* popup = CUI_RankReverse::create();
    const auto on_result = [this, popup](int result) {
        popup->closePopup();
        if (result == CUI_RankReverse::kTakeBack) {  // the offer stays due until the answer arrives
            Send(MSG_RANK_REVERSE_REQ, int32_t{popup->choice()});
            return;
        }
        // Declining ends the due state first and then lets the waiting banner appear, in the same
        // order as after the server's answer.
        Config().after_game.reverse = AfterGame::kArmed;
        m_Lobby.ShowRankChange();
    };
    popup->showPopup(&m_Lobby, {kRankReverse, on_result});
}

// TAKE_BACK_DONE and numbers outside the enumeration both end in Txt::None, which the caller takes
// as nothing to report. Without a default case, a compiler can point out an enumerator that is not
// handled.
static Txt TakeBackRefusal(int result) {
    switch (static_cast<TAKE_BACK_RESULT>(result)) {
        case TAKE_BACK_NO_COINS: return Txt::TakeBackNoCoins;
        case TAKE_BACK_NO_GOLD: return Txt::TakeBackNoGold;
        case TAKE_BACK_DAY_FULL: return Txt::TakeBackUsedUp;
        case TAKE_BACK_NO_COUPON: return Txt::TakeBackNoCoupon;
        case TAKE_BACK_NOTHING: return Txt::NothingToTakeBack;
        case TAKE_BACK_DONE: break;
    }
    return Txt::None;
}

void CProfilePages::OnRankReverseResult(int result) {
    CConfigInfo& config = Config();
    // The usual outcome, refusals included; the check of the daily limit below may replace it with
    // kNoOffer.
    config.after_game.reverse = AfterGame::kArmed;
    if (result == TAKE_BACK_DONE) {
        Stored::ReverseDate.Set(getTodayDate());
        ++config.own.rank_reverses;
        // Set before ShowRankChange(), since after a loss is taken back there is no demotion left
        // to announce.
        config.after_game.rank_change = AfterGame::kSameRank;
    }
    // Compared after the increment, so the take-back that reaches REVERSES_A_DAY already ends the
    // offers. The server's own word that the day is full does the same, whatever the local count
    // says.
    if (result == TAKE_BACK_DAY_FULL || config.own.rank_reverses >= REVERSES_A_DAY)
        config.after_game.reverse = AfterGame::kNoOffer;
    m_Lobby.ShowRankChange();
    if (const Txt refusal = TakeBackRefusal(result); refusal != Txt::None) Alarm_msg(TopLayer(&m_Lobby), refusal, 2);
}

// ---- the server's answers ----

bool CProfilePages::OnMessage(int id, MsgReader& body) {
    OPTION_MSG answer;
    switch (id) {
        case MSG_USER_DETAIL_RES:
            if (S_RES_USER_DETAILINFO details; body.Take(details)) ShowOwnDetails(details);
            break;
        case MSG_AVATAR_RES:
            if (body.Take(answer)) OnAvatarResult(answer.result);
            break;
        case MSG_ANIMAL_RES:
            // On a refusal the popup stays open and the user can choose again.
            if (!body.Take(answer) || answer.result != PLAIN_YES) break;
            Config().own.animal_avatar = answer.value;
            Close_Popup(&m_Lobby, kAnimals);
            break;
        case MSG_AVATAR_SWITCH_RES:
            if (!body.Take(answer) || answer.result != PLAIN_YES) break;
            // The answer's value decides which avatar is shown, not the button that was pressed.
            ShowPerson(answer.value == AVATAR_DRAWN);
            Close_Popup(&m_Lobby, kAvatars);
            Alarm_msg(TopLayer(&m_Lobby), answer.value == AVATAR_DRAWN ? Txt::OwnAvatarShown : Txt::AnimalShown, 2);
            break;
        case MSG_RANK_REVERSE_RES:
            if (body.Take(answer)) OnRankReverseResult(answer.result);
            break;
        case MSG_LUCKY_CHANCE_RES:
            if (int32_t code; body.Take(code))
                Show_Message(&m_Lobby, {.text = Make_Lucky_Result(code), .tag = kMessage});
            // Runs even when the code could not be read, because the welcome is waiting for this
            // answer to go on.
            m_Lobby.m_Welcome.AD_Check();
            break;
        default: return false;
    }
    return true;
}
