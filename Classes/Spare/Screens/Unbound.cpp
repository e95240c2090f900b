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

void Popup_WorkingMsg(Node* layer) {
    My_PlaySound(kClick);
    Show_Message(layer, {.text = Txt::NotReadyYet});
}

int MannerInfo(const S_RES_USER_DETAILINFO& d) {
    const auto reaches = [](int64_t part, int64_t whole, int percent) {
        return whole >= 1 && part * 100 / whole >= percent;
    };
    const int64_t uncounted = int64_t{d.games} - d.counted_games;
    if (reaches(d.manner_108, uncounted, 50)) return 1;
    if (reaches(int64_t{2} * d.manner_96, uncounted, 70)) return 2;
    return reaches(d.left_early, d.manner_96, 50) ? 3 : 0;
}

int GetRotateValue(int current, int target) {
    int value = target - current;
    while (value < 35) value += 16;
    return value;
}
