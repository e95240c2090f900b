/*
 * Opens the popups one at a time, filled with the longest names, large numbers and long texts,
 * since those are the first not to fit. ShowPopups() is the way in and ends with the popups of a
 * game. Each goes through ShowPopup(), which creates it only once Show() has an empty screen ready
 * for it. Popups that read from Config() need their data put there before their turn, so the order
 * of the calls matters.
 */
#include "Gallery.h"

#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "Popups/Account/Account.h"
#include "Popups/Friends/FriendPlay.h"
#include "Popups/Friends/GiboSend.h"
#include "Popups/Game/Disconnect.h"
#include "Popups/Game/Greeting.h"
#include "Popups/Game/LuckyPoint.h"
#include "Popups/Game/PlayerDetails.h"
#include "Popups/Game/ReportPopup.h"
#include "Popups/Game/ResultPopup.h"
#include "Popups/Game/WatcherList.h"
#include "Popups/Settings/Notice.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"

// The popup is made inside the function given to Show(), so one whose name isn't wanted is never
// created.
static void ShowPopup(const std::string& name, const std::function<UI_PopupWindowBase*()>& make, float seconds = 0.5f) {
    Show(
        "popup_" + name, [&](Layer* layer) { make()->showPopup(layer); }, seconds);
}

const char* LongName() {
    // The English name is all W, the widest letter in most fonts.
    return ByNation("바둑두는고양이와강아", "下棋的猫咪和小狗来了", "囲碁をうつ猫と犬たち", "WWWWWWWWWWWW");
}

static void ShowGamePopups() {
    CONNECTION_CHANGE lost{};
    Put(lost.nickname, LongName());
    lost.wait_seconds = 120;
    for (int stage : {0, 1, 3}) {
        lost.stage = stage;
        ShowPopup("disconnect_" + std::to_string(stage), [&] { return CUI_Disconnect::create(lost); });
    }
    for (const bool farewell : {false, true})
        ShowPopup(farewell ? "greeting_end" : "greeting", [=] { return CUI_Greeting::create(farewell); });
    ShowPopup("lucky", [] { return CUI_Lucky_Point::create(25); });
    ShowPopup("details_ask", [] { return CUI_DetailPopup::create(); });
    S_RES_USER_DETAILINFO details{};
    // Walks over the numbers as if they were an array, so between by_points and side_handicap
    // there may be only int32_t fields, one right after the other. A field of another kind put
    // between them would be overwritten.
    for (int32_t* number = &details.by_points; number <= &details.side_handicap; ++number) *number = 1234;
    ShowPopup("details", [&] { return CUI_DetailUserInfo::create(details, LongName()); });
    ShowPopup("report", [] { return CUI_Singo_Popup::create(); });

    BADUK_ENDGAME end{};
    Put(end.black_name, LongName());
    Put(end.white_name, "Anna");
    end.white_score = 1234;
    Config().server.report_all = 1;
    // The same name as White's, so that the player's own side is in the result.
    Put(Config().own.nickname, "Anna");
    using Result = CUI_ResultPopup;
    // The first row names std::tuple so that the list gets its type, and the others are turned
    // into it. The winner is 1, 2 or 0, so that results with and without a winner are seen.
    for (const auto& [kind, winner, how] : {std::tuple{Result::kPlayer, 1, END_COUNT},
                                            {Result::kRematch, 2, END_TIME},
                                            {Result::kWatchWithSave, 1, END_GIVEUP},
                                            {Result::kWatch, 0, END_DRAW},
                                            {Result::kPlayer, 0, END_VOID}}) {
        end.winner = winner;
        end.end_kind = how;
        ShowPopup(
            "result_" + std::to_string(kind) + "_" + std::to_string(how),
            [&, kind = kind] { return Result::create(kind, end); }, 2);
    }

    MYFRIEND_REGIST_INFO friend_info{};
    friend_info.rank = 109;
    Put(friend_info.nickname, LongName());
    // Has to come before the friends are filled in below, as it shows the popup without them. They
    // are cleared again after the second picture.
    ShowPopup("send_none", [] { return CUI_GiboSendPopup::create(); });
    Config().lobby.friends.assign(8, friend_info);
    ShowPopup("send", [] { return CUI_GiboSendPopup::create(); });
    Config().lobby.friends.clear();
    for (const bool answering : {false, true})
        ShowPopup(answering ? "friend_answer" : "friend_ask", [=] {
            return CUI_FriendPlay::create({.nickname = LongName(), .color = 1, .handicap = 9, .answering = answering});
        });
    ShowPopup("watchers", [] {
        auto* popup = CUI_Watcher_List::create();
        // Laid out like the message: the count, then that many watchers. The count has to match
        // the length of the array, because the reader gets the plain bytes.
        struct {
            int32_t count = 8;
            S_ROOM_VIEWER_INFO watchers[8]{};
        } body;
        for (S_ROOM_VIEWER_INFO& watcher : body.watchers) {
            Put(watcher.nickname, LongName());
            watcher.rank = 109;
            watcher.games = 12345;
            watcher.wins = 6789;
        }
        MsgReader reader(reinterpret_cast<const char*>(&body), sizeof body);
        // The popup reads the answer here as if the server had sent it, while body still exists,
        // and is shown with the list already in it.
        popup->OnMessage(MSG_VIEWER_LIST_RES, reader);
        return popup;
    });
}

// Every popup of Classes/Popups, with as much in it as it can get. A new one gets its row here.
void ShowPopups() {
    using Version = CUI_Ver_CheckPopup;
    ShowPopup("version_new", [] {
        return Version::create(Version::kNewerServer, {{Text(Txt::ServerIsNewer), -30, 24}});
    });
    ShowPopup("version_old", [] {
        return Version::create(Version::kOlderServer, {{Text(Txt::ServerIsOlder), -30, 24}});
    });
    ShowPopup("version_soon", [] { return Version::create(Version::kWarning, {{Text(Txt::NewerVersion), -30, 24}}); });
    ShowPopup("version_last", [] {
        // Two lines here, so the first begins at -50 and not at -30, to leave room for the second.
        return Version::create(Version::kLastWarning,
                               {{Text(Txt::NewerVersion), -50, 24}, {Text(Txt::VersionEndsSoon), 10, 22}});
    });
    ShowPopup("account_first", [] { return CUI_Synchronize::create(CUI_Synchronize::kFirstOffer); });
    ShowPopup("account_keep", [] { return CUI_Synchronize::create(CUI_Synchronize::kLoggedIn); });
    ShowPopup("account_existing", [] { return CUI_Existing_Mobile::create(); });
    ShowPopup("account_login", [] { return CUI_Synchronize_Mobile::create(); });
    ShowPopup("account_join", [] { return CUI_Join_Popup::create(); });
    ShowPopup("account_password", [] { return CUI_Pass_Popup::create(); });
    ShowPopup("terms", [] { return CUI_ClausePopup::create(); });

    std::string notice;
    // Thirty lines, so that each kind of notice has a long text to cope with.
    for (int i = 0; i < 30; ++i) notice += Text(Txt::ServerSilent) + "\n";
    for (const auto kind : {CUI_NoticePopup::kDay, CUI_NoticePopup::kService, CUI_NoticePopup::kGame})
        ShowPopup("notice_" + std::to_string(kind), [&] { return CUI_NoticePopup::create(kind, notice); });
    ShowGamePopups();
}
