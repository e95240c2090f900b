/*
 * Builds a question popup from one row of a constant table and hands the chosen answer to the
 * caller. Show_Confirm() makes the popup, shows it over its owner and wraps the caller's callback.
 * Make() picks the row by kind, fills m_Lines, lets SetWarning() draw them and adds the buttons,
 * whose tags are the numbers of their answers. A press therefore reaches OnPress() as a number,
 * and the wrapper turns the reported number back into an Answer. A new question needs a value in
 * Confirm and a row in the table.
 */
#include "UI/Confirm.h"

#include <algorithm>

#include "State/ConfigInfo.h"

// Left at its defaults, this stands for no button: Make() skips a result of Answer::None, so empty
// braces in a row are enough.
struct AnswerButton {
    Txt caption = Txt::None;
    ButtonLook look = kMain;
    // Some rows give a refusal its own result, such as Answer::Discard. Where a row uses
    // Answer::Cancel for it, the callback can't tell that button from the back key.
    Answer result = Answer::None;
};
struct DialogLook {
    Confirm kind;
    Txt title;
    float y;   // of the buttons
    int size;  // of their captions
    // A lone answer belongs in left, because Make() looks at right to decide whether there are
    // two.
    AnswerButton left, right;
};

// If a question has only one answer, its button is in the middle.
// clang-format off
static constexpr DialogLook kConfirms[] = {
    {Confirm::None, Txt::None, 190, 24, {}, {}},
    {Confirm::Fault, Txt::Notice, 200, 24,
     {Txt::Ok, kMain, Answer::Ok}, {}},
    {Confirm::Quit, Txt::None, 190, 28,
     {Txt::Quit, kMain, Answer::Quit}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::GoldToCoins, Txt::GoldToCoinsTitle, 200, 24,
     {Txt::Cancel, kSecond, Answer::Cancel}, {Txt::Exchange, kMain, Answer::GoldToCoins}},
    {Confirm::GoldToStars, Txt::BuyStars, 200, 24,
     {Txt::Cancel, kSecond, Answer::Cancel}, {Txt::Exchange, kMain, Answer::GoldToStars}},
    {Confirm::YesOrNo, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::Yes}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::BuyGold, Txt::BuyGoldTitle, 200, 28,
     {Txt::BuyPackage, kMain, Answer::BuyGold}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::Resign, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::Resign}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::BookMatch, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::BookMatch}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::BookRankMatch, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::BookRankMatch}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::BlackHasWon, Txt::ResultTitle, 200, 24,
     {Txt::Ok, kMain, Answer::ResultSeen}, {}},
    {Confirm::PlayAgain, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::PlayAgain}, {Txt::No, kSecond, Answer::StopPlaying}},
    {Confirm::ContinueSaved, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::ContinueSaved}, {Txt::No, kSecond, Answer::NewGame}},
    {Confirm::SaveForLater, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::SaveForLater}, {Txt::No, kSecond, Answer::Discard}},
    {Confirm::SaveAndPlayAgain, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::SaveAndPlayAgain}, {Txt::No, kSecond, Answer::NewGame}},
    {Confirm::SaveAndLeave, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::SaveAndLeave}, {Txt::No, kSecond, Answer::DropRecord}},
    {Confirm::AgainAfterResigning, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::AgainAfterResigning}, {Txt::No, kSecond, Answer::DropRecord}},
    {Confirm::ShowCount, Txt::Notice, 200, 24,
     {Txt::Yes, kMain, Answer::ShowCount}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::NewGameForTwo, Txt::Notice, 190, 24,
     {Txt::Yes, kMain, Answer::NewGameForTwo}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::LeaveUncounted, Txt::Notice, 190, 24,
     {Txt::Yes, kMain, Answer::LeaveUncounted}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::LeaveCounted, Txt::Notice, 190, 24,
     {Txt::Yes, kMain, Answer::LeaveSaving}, {Txt::No, kSecond, Answer::LeaveWithoutSaving}},
    {Confirm::ResetRecord, Txt::Notice, 190, 24,
     {Txt::Yes, kMain, Answer::ResetRecord}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::ResetDetails, Txt::Notice, 190, 24,
     {Txt::Yes, kMain, Answer::ResetDetails}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::BuyFameTitle, Txt::Notice, 190, 24,
     {Txt::Yes, kMain, Answer::BuyFameTitle}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::RemoveFriend, Txt::Notice, 190, 24,
     {Txt::ConfirmRemoval, kMain, Answer::RemoveFriend}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::Unblock, Txt::Notice, 190, 24,
     {Txt::ConfirmRemoval, kMain, Answer::Unblock}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::BuyFriendPlaces, Txt::Notice, 190, 24,
     {Txt::BuyFriendPlaces, kMain, Answer::BuyFriendPlaces}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::FriendRequest, Txt::FriendRequestTitle, 190, 24,
     {Txt::AcceptFriend, kMain, Answer::AcceptFriend}, {Txt::Cancel, kSecond, Answer::RefuseFriend}},
    {Confirm::Withdraw, Txt::None, 190, 28,
     {Txt::DeleteAccount, kMain, Answer::Withdraw}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::EndOtherLogin, Txt::None, 190, 28,
     {Txt::Continue, kMain, Answer::EndOtherLogin}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::MoveAccount, Txt::None, 190, 28,
     {Txt::Yes, kMain, Answer::MoveAccount}, {Txt::No, kSecond, Answer::Cancel}},
    {Confirm::Update, Txt::None, 190, 28,
     {Txt::Update, kMain, Answer::Update}, {Txt::Cancel, kSecond, Answer::Cancel}},
    {Confirm::GamesAppMissing, Txt::Notice, 200, 24,
     {Txt::Quit, kSecond, Answer::Ok}, {Txt::Install, kMain, Answer::InstallGamesApp}},
    {Confirm::OfferMembership, Txt::None, 190, 28,
     {Txt::MembershipTitle, kMain, Answer::Membership}, {Txt::Ok, kSecond, Answer::Cancel}},
    {Confirm::Plain, Txt::None, 190, 28,
     {Txt::Ok, kSecond, Answer::Cancel}, {}},
};
// clang-format on

CUI_ConfirmPopup* CUI_ConfirmPopup::create(const ConfirmSpec& spec) {
    // The popup is complete when it is returned, so SetWarning() may be called on it at once.
    auto* popup = Autoreleased(new CUI_ConfirmPopup);
    popup->Make(spec);
    return popup;
}

void CUI_ConfirmPopup::Make(const ConfirmSpec& spec) {
    m_nKind = spec.kind;
    m_bBackKey = true;
    m_bUnasked = m_nKind == Confirm::FriendRequest;
    // The row is found by its kind and not by its place, so the numbers of Confirm may have gaps.
    // A kind without a row gets row 0, which has neither title nor buttons; that row must stay
    // first.
    const DialogLook* row = std::ranges::find(kConfirms, spec.kind, &DialogLook::kind);
    const DialogLook& kind = row == std::end(kConfirms) ? kConfirms[0] : *row;
    // There is no close button, so an answer comes from the row's buttons or from the back key.
    MakeFrame({.title = kind.title, .with_close = false});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70});
    // This tests whether won is set, not its value: a lost game also shows its outcome, and an
    // unset one shows none.
    if (spec.won) ShowOutcome(*spec.won, -70);

    // Stays empty except in the two exchanges. 3 gold at 100 coins each end in "(+300)". The
    // amount is widened to 64 bits before the product, so a large amount doesn't overflow an int.
    std::string amount;
    const SHOP_INFO& shop = Config().shop.info;
    if (m_nKind == Confirm::GoldToCoins || m_nKind == Confirm::GoldToStars)
        amount = Text(Txt::Gold) + " " + std::to_string(spec.amount) +
                 Text(m_nKind == Confirm::GoldToCoins ? Txt::ForCoins : Txt::ForStars) + " (+" +
                 std::to_string(int64_t{spec.amount} *
                                (m_nKind == Confirm::GoldToCoins ? shop.coins_per_gold : shop.stars_per_gold)) +
                 ")";
    // The warning must stay first, since SetWarning() replaces entry 0. The question is narrowed
    // to 410 after a win alone; comparing the optional with true is false both for a loss and for
    // an unset value.
    m_Lines = {
        {.text = spec.warning, .size = 24, .color = kRed, .width = 550},
        {.text = amount, .size = 28, .width = 550},
        {.text = spec.text, .size = 28, .bold = true, .color = kYellow, .width = spec.won == true ? 410.f : 550.f}};
    // This draws all three lines, not just the warning, so m_Lines has to be filled before.
    SetWarning(spec.warning);

    // With a single answer its tag is also stored as the enter tag. With two answers the member is
    // left as it was.
    if (kind.right.result == Answer::None) m_nEnterTag = static_cast<int>(kind.left.result);
    // A lone button gets side 0 and stands at x = 0. Of two, the first gets -1 and stands at -150,
    // then side becomes 1 and the second stands at 150.
    int side = kind.right.result == Answer::None ? 0 : -1;
    for (const AnswerButton& answer : {kind.left, kind.right}) {
        if (answer.result == Answer::None) continue;
        AddButton({.look = answer.look,
                   .text = answer.caption,
                   .x = side * 150.0f,
                   .y = kind.y,
                   .z = 3,
                   .tag = static_cast<int>(answer.result),
                   .size = kind.size});
        side = 1;
    }
}

void CUI_ConfirmPopup::SetWarning(const Wording& warning) {
    // The lines are laid out together around one centre, so a new warning can shift the others.
    // Their common node is thrown away and all of them are made again from m_Lines, which keeps
    // the amount and the question.
    if (m_pTexts) m_pTexts->removeFromParent();
    m_pTexts = Node::create();
    m_pContentLayer->add(m_pTexts, 2);
    m_Lines[0].text = warning;
    Make_Lines(m_pTexts, -70, 290, m_Lines);
}

void CUI_ConfirmPopup::OnPress(int tag) {
    if (m_nKind == Confirm::BuyGold)
        Set_ButtonState(m_pContentLayer, tag, ButtonState::Off);  // a second press would buy twice
    else
        closePopup();
    // Comes after closePopup(), so a callback can't count on the popup still being open. For
    // Confirm::BuyGold the popup is left open, with the pressed button off.
    Report(tag);
}

CUI_ConfirmPopup* Show_Confirm(Node* owner, const ConfirmSpec& spec) {
    auto* popup = CUI_ConfirmPopup::create(spec);
    // The callback is copied into the lambda because the spec may be a temporary of the caller.
    // Without a callback the answer is dropped.
    popup->showPopup(owner, {.tag = spec.tag, .on_result = [on_result = spec.on_result](int result) {
                                 if (on_result) on_result(static_cast<Answer>(result));
                             }});
    return popup;
}
