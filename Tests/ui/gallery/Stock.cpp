// The popups and parts of Classes/Spare, which the app does not use

#include "Gallery.h"
#include "Popups/Account/Account.h"
#include "Spare/Screens/Unbound.h"
#include "Spare/Screens/Watch.h"
#include "Spare/UI/Motions.h"
#include "Spare/UI/Widgets.h"
#include "Spare/UI/YesNo.h"
#include "UI/MultiPopup.h"

namespace {

// Takes the common frame and changes its look in the constructor. MakeFrame comes first, because
// the calls after it alter what is in the content layer.
struct BlackPopup : UI_PopupWindowBase {
    BlackPopup() {
        MakeFrame({.title = Txt::Notice});
        m_pContentLayer->removeChild(1);
        Make_BackGround(m_pContentLayer, 660, 0);
        Change_Title(m_pContentLayer, "game/game_star_icon_5.webp");
    }
};

// Puts the widgets on one dark layer. The check boxes have tags 1 and 2 and the buttons 3 and 4,
// so a lookup by tag on this layer finds just one of them.
void MakeWidgets(Layer* layer) {
    layer->add(ColorLayer::create({30, 34, 44}));
    float y = -400;
    // The height grows with each round, before it is used: the numbers stand at -350, -300 and
    // -250.
    for (const Align align : {Align::Left, Align::Center, Align::Right})
        Make_NumSprite(layer, {.value = 90210, .prefix = "popup/shop/goldnum", .y = y += 50, .align = align});
    Make_TextButton(layer, {.text = Txt::Ok, .x = -150, .y = -120, .size = 32});
    Make_Toggle_Text(layer, {.text = Txt::Yes, .x = 150, .y = -120, .size = 32}, Txt::No);
    for (const int index : {0, 1}) {
        const char* box = "popup/option_checkbox_on.webp";
        // Both boxes use the same picture for both states. The left one is set to index 0 and the
        // right one to index 1.
        Make_ToggleSprite(layer, {.file = box, .x = index ? 150.f : -150.f, .tag = 1 + index}, box)->setIndex(index);
        Make_Button(layer, {.look = kMain, .x = index ? 150.f : -150.f, .y = 130, .tag = 3 + index});
        // The button is found by the tag it was given in the line above, so it has to exist
        // already. The left one turns grey, the right one dark.
        Set_ButtonLooks(layer, 3 + index, index ? Node::kLookDark : Node::kLookGrey);
    }
    Alarm_Arrow(layer, 0, 280, 1);
}

// Makes up four spectators with different ranks; the one of rank 5 has the long name, the others a
// short one.
void MakeSpectators(Layer* layer) {
    std::vector<S_ROOM_VIEWER_INFO> viewers;
    for (const uint8_t rank : {109, 103, 5, 18}) {
        viewers.push_back({.nickname = {}, .rank = rank, .pad_33 = {}, .games = 1234, .wins = 567});
        // The name is filled in after the entry is in the list, through a reference to the stored
        // entry.
        Put(viewers.back().nickname, rank == 5 ? LongName() : "Wim");
    }
    // The screen is made with new, so Autoreleased takes care of its ownership before the layer
    // gets it. The list is then built onto the screen itself.
    auto* screen = Autoreleased(new CWatchScene);
    layer->add(screen);
    Make_Wacher_List(screen, viewers);
}

}  // namespace

void ShowStock() {
    Show("stock_widgets", MakeWidgets);
    Show("stock_spectators", MakeSpectators);
    Show("stock_black_frame", [](Layer* layer) { Autoreleased(new BlackPopup)->showPopup(layer); });
    // This function and the two below take the layer themselves, so they can be passed to Show
    // without a wrapper.
    Show("stock_not_ready", Popup_WorkingMsg);
    Show("stock_no_shop", callback_shop);
    Show("stock_no_exchange", RefuseExchange);
    Show("stock_log_in_box", [](Layer* layer) {
        auto* popup = CUI_Synchronize_Mobile::create();
        // Called before the popup is shown, so the picture starts from the state this callback
        // leaves.
        popup->callback_check();
        popup->showPopup(layer);
    });
    // The enumerator's number ends the name, which keeps the two pictures apart.
    for (const auto buttons : {YesNoSpec::kYesAndNo, YesNoSpec::kOk})
        Show(
            "stock_yes_no_" + std::to_string(buttons),
            [=](Layer* layer) {
                CPopup_YesNo::Make_Popup(layer, {.title = Txt::Notice, .text = Txt::AskResign, .buttons = buttons});
            },
            0.7f);
}
