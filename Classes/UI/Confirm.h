#pragma once

#include <optional>

#include "UI/Popup.h"

// The questions. Each has a row in the table of Confirm.cpp: title, buttons and their answers.
enum class Confirm {
    None = 0,
    Fault = 1,
    Quit = 2,
    GoldToCoins = 3,
    GoldToStars = 4,
    YesOrNo = 5,
    BuyGold = 6,
    Resign = 7,
    BookMatch = 8,
    BookRankMatch = 9,
    BlackHasWon = 10,
    PlayAgain = 11,
    ContinueSaved = 12,
    SaveForLater = 13,
    SaveAndPlayAgain = 14,
    SaveAndLeave = 15,
    AgainAfterResigning = 16,
    ShowCount = 17,
    NewGameForTwo = 18,
    LeaveUncounted = 19,
    LeaveCounted = 20,
    ResetRecord = 21,
    ResetDetails = 22,
    BuyFameTitle = 25,
    RemoveFriend = 26,
    Unblock = 27,
    BuyFriendPlaces = 28,
    FriendRequest = 29,
    Withdraw = 30,
    EndOtherLogin = 31,
    MoveAccount = 32,
    Update = 33,
    GamesAppMissing = 34,
    OfferMembership = 35,
    Plain = 36,
};

// An answer is also the tag of its button.
enum class Answer {
    None = 0,
    Cancel = 3,
    Ok = 4,
    BuyGold = 8,
    EndOtherLogin = 11,
    Quit = 12,
    AcceptFriend = 16,
    RefuseFriend = 17,
    RemoveFriend = 22,
    Unblock = 23,
    MoveAccount = 29,
    BuyFameTitle = 30,
    GoldToCoins = 31,
    GoldToStars = 32,
    BuyFriendPlaces = 33,
    Yes = 34,
    Resign = 35,
    Withdraw = 36,
    BookMatch = 37,
    BookRankMatch = 38,
    PlayAgain = 39,
    StopPlaying = 40,
    ContinueSaved = 41,
    NewGame = 42,
    SaveForLater = 43,
    Discard = 44,
    SaveAndPlayAgain = 45,
    SaveAndLeave = 46,
    ResultSeen = 47,
    AgainAfterResigning = 48,
    ShowCount = 49,
    NewGameForTwo = 50,
    LeaveUncounted = 51,
    LeaveSaving = 52,
    LeaveWithoutSaving = 53,
    ResetRecord = 54,
    ResetDetails = 55,
    Update = 56,
    InstallGamesApp = 57,
    Membership = 58,
    DropRecord = 59,
};

struct ConfirmSpec {
    Confirm kind = Confirm::None;
    Wording text{}, warning{};
    int amount = 0;  // of gold, in the two exchanges
    int tag = 0;
    std::optional<bool> won{};  // if the text tells the user how their game has ended
    std::function<void(Answer)> on_result{};
};

// The question box of all screens. It closes itself on every button but Answer::BuyGold, whose question stays until the
// purchase has ended. The back key answers Cancel.
class CUI_ConfirmPopup : public UI_PopupWindowBase {
public:
    static CUI_ConfirmPopup* create(const ConfirmSpec&);
    void SetWarning(const Wording& warning);  // replaces the warning of the ConfirmSpec
    const char* className() const override { return "ConfirmPopup"; }

protected:
    void OnPress(int tag) override;

private:
    void Make(const ConfirmSpec&);
    Confirm m_nKind = Confirm::None;
    std::vector<TextSpec> m_Lines;
    Node* m_pTexts = nullptr;
};

CUI_ConfirmPopup* Show_Confirm(Node* owner, const ConfirmSpec&);
