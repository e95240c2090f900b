/*
 * Sets up sample dialogs, messages and toasts for the gallery. Each sample goes to Show() as a
 * name and a function that puts the popup on the layer it is given. ShowDialogs() is the way in
 * and runs the confirms before the messages. No sample handles an answer, since these popups are
 * there to be looked at.
 */
#include "Gallery.h"

#include <cstdio>

#include "Services/Texts.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

static void ShowConfirms() {
    // Ten syllables against a limit of 8, so the dialogs about friends show a name that had to be
    // shortened.
    const std::string name = GetUtf8_MaxString("김하늘바다구름과바람", 8, true);
    // Starts with a line break, because it is appended to a text that tells how the game ended.
    const std::string again = "\n" + Text(Txt::AskPlayAgain);
    const std::string passed = Text(Txt::YouWon) + Text(Txt::CertifiedRankIs) + " 9" + Text(Txt::CertifiedKyu) + "\n" +
                               Fill(Txt::StrongerThanCertified, 10);
    // The defaults let a sample name only what its kind needs: {Confirm::GoldToCoins, "", "", 3}
    // has an amount but no text of its own, and {Confirm::Plain} has nothing but its kind. The
    // order here is free, as the file names come from the kind.
    struct {
        Confirm kind;
        std::string text{}, warning{};
        int amount = 0;
    } const samples[] = {{Confirm::Fault, Text(Txt::ServerSilent)},
                         {Confirm::Quit, Text(Txt::AskQuit)},
                         {Confirm::GoldToCoins, "", "", 3},
                         {Confirm::GoldToStars, "", "", 120},
                         {Confirm::YesOrNo, Text(Txt::AskResign)},
                         {Confirm::BuyGold, Text(Txt::ItemTitle)},
                         {Confirm::Resign, Text(Txt::AskResign), Text(Txt::ResignEarlyWarning)},
                         {Confirm::BookMatch, Text(Txt::AskBookMatch)},
                         {Confirm::BookRankMatch, Text(Txt::AskBookNineDan)},
                         {Confirm::BlackHasWon, passed},
                         {Confirm::PlayAgain, "12.5" + Text(Txt::PointsYouLose) + Text(Txt::RankTestFailed) + again},
                         {Confirm::ContinueSaved, Text(Txt::AskContinueSaved)},
                         {Confirm::SaveForLater, Text(Txt::AskSaveForLater)},
                         {Confirm::SaveAndPlayAgain, Text(Txt::AskSaveRecord)},
                         {Confirm::SaveAndLeave, Text(Txt::AskSaveRecord)},
                         {Confirm::AgainAfterResigning, Text(Txt::YouResigned) + again},
                         {Confirm::ShowCount, Text(Txt::AskShowEstimate) + "\n" + Text(Txt::ClocksKeepRunning) + "\n" +
                                                  Text(Txt::CloseWithOk)},
                         {Confirm::NewGameForTwo, Text(Txt::AskNewGame)},
                         {Confirm::LeaveUncounted, Text(Txt::NotCountedYet) + "\n" + Text(Txt::AskLeaveAnyway)},
                         {Confirm::LeaveCounted, Text(Txt::TheGameIsOver) + "\n" + Text(Txt::AskSaveRecord)},
                         {Confirm::ResetRecord, Text(Txt::AskResetRecord)},
                         {Confirm::ResetDetails, Text(Txt::AskResetDetails)},
                         {Confirm{23}},
                         {Confirm::BuyFameTitle, "[" + Text(Txt::FameName3) + "](" + Text(Txt::FameQuestionNoun) + ")" +
                                                     Text(Txt::FameQuestionPrice) + Text(Txt::FameQuestionBuy)},
                         {Confirm::RemoveFriend, Fill(Txt::AskRemoveFriend, name)},
                         {Confirm::Unblock, Fill(Txt::AskUnblock, name)},
                         {Confirm::BuyFriendPlaces, Text(Txt::AskFriendPlaces)},
                         {Confirm::FriendRequest, name + Text(Txt::WantsToBeFriend)},
                         {Confirm::Withdraw, Text(Txt::AskWithdraw)},
                         {Confirm::EndOtherLogin, Text(Txt::AskEndOtherLogin)},
                         {Confirm::MoveAccount, Text(Txt::AskMoveAccount) + "\n" + Text(Txt::AskLoadAccount)},
                         {Confirm::Update, Text(Txt::AskUpdate)},
                         {Confirm::GamesAppMissing, Text(Txt::GamesAppMissing)},
                         {Confirm::OfferMembership},
                         {Confirm::Plain}};
    for (const auto& s : samples) {
        // "confirm_" with two digits and the closing zero takes 11 of the 16 bytes. Two samples of
        // the same kind would get the same name, so a second variant needs a name of its own.
        char file[16];
        std::snprintf(file, sizeof file, "confirm_%02d", static_cast<int>(s.kind));
        // Captures the sample by reference, so Show() has to run the function before
        // ShowConfirms() returns and the samples are gone.
        Show(file, [&](Layer* layer) {
            // The value for won has three states and must agree with the sample's text: true for
            // BlackHasWon, whose text tells of a win, false for PlayAgain, whose text tells of a
            // loss, and no value for the other kinds, which have no winner to show.
            Show_Confirm(layer, {.kind = s.kind,
                                 .text = s.text,
                                 .warning = s.warning,
                                 .amount = s.amount,
                                 .won = s.kind == Confirm::BlackHasWon ? std::optional(true)
                                        : s.kind == Confirm::PlayAgain ? std::optional(false)
                                                                       : std::nullopt});
        });
    }
}

static void ShowMessages() {
    // The only sample with a note below its text. It names no buttons and so gets the default one.
    Show("message_1", [](Layer* layer) {
        Show_Message(layer, {.text = Text(Txt::ServerUnreachable), .note = Text(Txt::ServerSilent)});
    });
    // Two buttons with captions of their own, here with a longer one beside the short Cancel.
    Show("message_2", [](Layer* layer) {
        Show_Message(layer, {.text = Text(Txt::AskBookmark), .buttons = {{Txt::SaveBookmark, 4}, {Txt::Cancel, 3}}});
    });
    // The same sentence eight times without a line break, so the message itself has to wrap it and
    // find room for the lines.
    Show("message_3", [](Layer* layer) {
        std::string text;
        for (int i = 0; i < 8; ++i) text += Text(Txt::ServerSilent) + " ";
        Show_Message(layer, {.text = text});
    });
    Show(
        "toast_1", [](Layer* layer) { Alarm_msg(layer, Txt::ShopNotHere, 2); }, 1);
    // Joined from three texts with a line break after the first, to show a toast of more than one
    // line. Alarm_msg() takes just a single Txt, hence the variant that takes a finished string.
    Show(
        "toast_2",
        [](Layer* layer) {
            Alarm_msgByText(layer, Text(Txt::ServerSilent) + "\n" + Text(Txt::FameQuestionNoun) + Text(Txt::StampPause),
                            2);
        },
        1);
}

void ShowDialogs() {
    ShowConfirms();
    ShowMessages();
}
