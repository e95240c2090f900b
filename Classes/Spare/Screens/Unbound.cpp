#include "Spare/Screens/Unbound.h"

#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"

void menuCloseCallback() { Director::get().end(); }

void callback_shop(Node* screen) {
    My_PlaySound(kClick);
    Alarm_msg(screen, Txt::ShopNotHere, 2);
}

void RefuseExchange(Node* screen) { Alarm_msg(screen, Txt::ExchangeNotHere, 2); }

void callback_chaksutype(Node* screen, int tag) {
    const bool on = !Stored::ConfirmStones.Get();
    Stored::ConfirmStones.Set(on);
    Safe_RemoveChildTag(screen, {tag});
    const char* box = on ? "popup/display/option_checkbox_on.webp" : "popup/display/option_checkbox_off.webp";
    Make_Sprite(screen, {.file = box, .x = -128, .y = 550, .z = 4, .tag = tag});
}
