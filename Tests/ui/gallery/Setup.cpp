/*
 * Shows the popups for setting up a joseki board or a game on one device, once for each variant.
 * Variants are chosen by calling the popup's own methods before it is shown.
 */
#include "Gallery.h"
#include "Popups/Setup/JosekiChoice.h"
#include "Popups/Setup/SinglePlay.h"

void ShowSetup() {
    for (const bool color : {false, true})
        Show(color ? "joseki_colour" : "joseki_mode",
             [=](Layer* layer) { Make_JosekiChoice(layer, color, [](JosekiChoice) {}); });
    Show("popup_single", [](Layer* layer) { CUI_SinglePopup::create()->showPopup(layer); });
    for (const int second_rank : {-1, 0, 3})
        Show("popup_single_computer_" + std::to_string(second_rank + 1), [=](Layer* layer) {
            // Minus one leaves the popup as created, 0 calls Make_ToggleTab(false, 0) and 3 calls
            // it with (true, 3). One is added for the name, so the pictures end in 0, 1 and 4.
            CUI_AIPopup* popup = CUI_AIPopup::create();
            if (second_rank >= 0) popup->Make_ToggleTab(second_rank > 0, second_rank);
            popup->showPopup(layer);
        });
    for (const bool handicap : {true, false})
        Show(handicap ? "popup_single_two" : "popup_single_two_even", [=](Layer* layer) {
            CUI_TogetherPopup* popup = CUI_TogetherPopup::create();
            popup->UpdateHandy(handicap);
            popup->showPopup(layer);
        });
}
