/*
 * Builds the joseki study screen and switches between its ways of study. The choice made in
 * AskMode() leads to Begin(), for the computer by way of AskColor(), and Begin() sets m_Mode and
 * starts a line. m_Mode decides what a touch and each update do, and Mode::Menu stops play until a
 * way is chosen. Server messages release or refuse the drill and keep the coin strip up to date.
 */
#include "Scenes/Offline/JungsukScene.h"

#include "Popups/Settings/Notice.h"
#include "Popups/Setup/JosekiChoice.h"
#include "Services/Sounds.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr float kMessageY = 95;

Scene* CJungsukScene::scene() { return SceneOf(new CJungsukScene, "joseki"); }

bool CJungsukScene::init() {
    m_Book.LoadFromSimpleData(MASTER_JUNGSUK_DATA);
    Make_UI();
    // Needs the board view and the kCandidates node, which Make_UI() creates.
    ClearBoard();
    setTouchEnabled(true);
    AskMode();
    return true;
}

// An answer may have been missed while a match had interrupted this screen, so the buttons must work again.
void CJungsukScene::onEnter() {
    CScreen::onEnter();
    m_bDrillAsked = m_bRetryAsked = false;
}

void CJungsukScene::Update(float seconds) {
    // Tried at every update. ComPlay() returns at once when it is the user's turn or the line has
    // ended, so nothing else has to trigger the computer's move.
    if (m_Mode == Mode::Computer) ComPlay();
    if (m_Mode != Mode::Menu) Time_Battery(this, kClock);
    // The box is visible only while a message stands in it, so Say() and the code that removes
    // messages need not care about it.
    if (Node* box = child(kMessageBox)) box->setVisible(child(kMessage) != nullptr);
    CScreen::Update(seconds);
}

void CJungsukScene::Make_UI() {
    Make_Sprite(this, {.file = "game/go_gameback.jpg", .z = 1});
    Make_Baduk_BG(this, 1, kBoardPicture);
    Make_TextTTF(this, {.text = Txt::JosekiStudy,
                        .y = -580,
                        .z = 1,
                        .tag = kTitle,
                        .size = 36,
                        .color = {255, 204, 0},
                        .outline = {0, 0, 0},
                        .outline_width = 1});
    Make_Sprite(this, {.file = "game/single/text_box.webp",
                       .y = kMessageY,
                       .z = 1,
                       .tag = kMessageBox,
                       .fixed = {624, 120},
                       .opacity = 150});
    // The candidate stones get a parent of their own, so that all of them can be removed together.
    add(Node::create(), 2, kCandidates);
    m_pBoard =
        CBoardView::create(this, {.engine = &m_Engine, .theme = false, .marker_tag = kMarker, .preview_tag = kPreview});
    const auto place = [this](int) { callback_chakjum(); };
    Make_MainButton(this, {.text = Txt::PlaceStone, .on_click = place, .tag = kPlace, .size = 44});
    Make_RowButton(kFirst, Txt::JosekiFirst, &CJungsukScene::callback_first);
    Make_RowButton(kBack, Txt::JosekiUndo, &CJungsukScene::callback_before);
    Make_RowButton(kMenu, Txt::JosekiMenu, &CJungsukScene::callback_menu);
    Make_RowButton(kLeave, Txt::JosekiLeave, &CJungsukScene::callback_endgame);
    const auto no_exchange = [this] { Alarm_msg(this, Txt::ExchangeNotHere, 2); };
    m_Coins.Create(this, {.tag = kCoins, .form = CoinForm::Joseki, .on_coin = no_exchange});
}

void CJungsukScene::Make_RowButton(int tag, Txt text, void (CJungsukScene::*press)()) {
    static constexpr BoardRow kRow = {{kFirst}, {kBack}, {kMenu}, {kLeave}};
    const auto click = [this, press](int) { (this->*press)(); };
    // A null `press` also switches the button off, which keeps `click` from calling through a null
    // pointer.
    Make_BoardButton(this, kRow, {.text = text, .on_click = click, .z = 3, .tag = tag, .size = 22}, press != nullptr);
}

// Uses the tags kOffer to kOffer + 2, which ClearBoard() removes together.
void CJungsukScene::Make_Offer() {
    Make_Button(this, {.file = "game/single/jungsuk_btn1.webp",
                       .on_click = [this](int) { callback_memory(); },
                       .y = -50,
                       .z = 3,
                       .tag = kOffer});
    Make_TextTTF(this, {.text = Txt::DrillTitle, .y = -65, .z = 3, .tag = kOffer + 1, .size = 32});
    Make_TextTTF(this, {.text = Txt::DrillOffer, .y = -25, .z = 3, .tag = kOffer + 2, .size = 16});
}

void CJungsukScene::Say(const Wording& text, bool is_comment) {
    // The old message goes first, as both use the tag kMessage.
    Safe_RemoveChildTag(this, {kMessage});
    Make_TextTTF(this,
                 {.text = text, .y = kMessageY, .z = 4, .tag = kMessage, .size = is_comment ? 28 : 24, .width = 600});
}

// ---- the ways to study ----

// The board stays as it is until a way is chosen.
void CJungsukScene::callback_menu() {
    My_PlaySound(kClick);
    // From now on touches are ignored and the computer does not move, though the stones stay on
    // the board.
    m_Mode = Mode::Menu;
    m_pBoard->ClearPreview();
    Safe_RemoveChildTag(this, {kClock});
    Remove_Tags(this, kRain, kRain + 3);
    AskMode();
}

void CJungsukScene::callback_endgame() {
    My_PlaySound(kClick);
    ShowLobby();
}

void CJungsukScene::AskMode() {
    Make_JosekiChoice(this, false, [this](JosekiChoice choice) {
        if (choice == JosekiChoice::First) return Begin(Mode::Browse);
        if (choice == JosekiChoice::Second) return AskColor();
        // Back and Close both lead to the lobby, but only Back opens its single menu.
        ShowLobby({.single_menu = choice == JosekiChoice::Back});
    });
}

// m_Mode is still Menu here, so the computer cannot begin before the colour is known.
void CJungsukScene::AskColor() {
    ClearBoard();
    Make_JosekiChoice(this, true, [this](JosekiChoice choice) {
        if (choice == JosekiChoice::Back) return AskMode();
        if (choice == JosekiChoice::Close) return ShowLobby();
        // Set before Begin(), because the next update may already play. If the user takes White,
        // the computer opens, since Black is to move at 0 moves.
        m_nUserColor = choice == JosekiChoice::First ? kBlackStone : kWhiteStone;
        Begin(Mode::Computer);
    });
}

void CJungsukScene::Begin(Mode mode) {
    // Must come before Init_JungSuk(), which chooses the undo button and the opacity of the
    // preview by the mode.
    m_Mode = mode;
    // The drill puts another caption and action under this tag, so the button is made anew for
    // each way.
    Make_RowButton(kFirst, Txt::JosekiFirst, &CJungsukScene::callback_first);
    RainBGMonoff(this, kRain);
    Init_JungSuk();
}

// ---- the server ----

bool CJungsukScene::OnMessage(int id, MsgReader& body) {
    if (id == MSG_COIN_CHANGE_RES) {
        m_Coins.Fly(0);
        m_Coins.Refresh();
    }
    // A coin change goes on to the base class as well, after the strip has been refreshed.
    if (id != MSG_ITEM_USE_RES) return CScreen::OnMessage(id, body);
    // A message that cannot be read or names another item is ignored, but still counts as handled.
    if (ITEM_USE answer; body.Take(answer) && answer.item == ITEM_JOSEKI_DRILL) OnDrillItem(answer.value > 0);
    return true;
}

// Rewards and payments are animated. Any other gain is shown at once.
void CJungsukScene::OnOwnRecord(const USER_RECORD& before) {
    USER_RECORD& own = Config().own;
    // Negative amounts count as 0. From 50 to 30 coins, `paid` is 20 and -20 is animated; from 30
    // to 50 it is -20 and Fly() gets 0, unless a reward is named.
    const int paid = std::max(before.coins, 0) - std::max(own.coins, 0);
    m_Coins.Fly(own.coin_reward > 0 ? own.coin_reward : -std::max(paid, 0));
    m_Coins.Refresh();
    // Cleared so that the next record does not animate the same reward again.
    own.coin_reward = 0;
    // Only a gain uses up the refusal. A payment leaves m_bDrillRefused set, because exchange() is
    // not reached.
    if (paid < 0 && std::exchange(m_bDrillRefused, false)) m_bDrillAsked = m_bRetryAsked = false;
}

void CJungsukScene::ShowServerNotice(const std::string& text) {
    Show_Notice(this, CUI_NoticePopup::kGame, text, kNotice);
}
