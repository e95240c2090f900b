#include "Gallery.h"

#include <cstdio>

#include "Services/Texts.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

static void ShowConfirms() {
    const std::string name = GetUtf8_MaxString("김하늘바다구름과바람", 8, true);
    struct {
        int kind;
        std::string text{}, warning{};
        int amount = 0;
    } const samples[] = {
        {1, Text("notice11")},
        {2, Text("list184")},
        {3, "", "", 3},
        {4, "", "", 120},
        {5, Text("list64")},
        {6, Text("list103")},
        {7, Text("list64"), Text("giveup_text1")},
        {8, Text("book1")},
        {9, Text("book4")},
        {10, "12.5 " + Text("airesult3") + Text("airesult7")},
        {11, "12.5 " + Text("airesult4") + Text("airesult5") + Text("airesult7")},
        {12, Text("aiplay8")},
        {13, Text("aiplay13")},
        {14, Text("together19")},
        {15, Text("together19")},
        {16, Text("airesult1") + Text("airesult7")},
        {17, Text("together9") + "\n" + Text("together10") + "\n" + Text("together11")},
        {18, Text("together16")},
        {19, Text("together7") + "\n" + Text("together8")},
        {20, Text("together18") + "\n" + Text("together19")},
        {21, Text("list164")},
        {22, Text("detailinfo_reset_2")},
        {23},
        {25, "[" + Text("famename_3") + "](" + Text("famemsg_10") + ")" + Text("famemsg_11") + Text("famemsg_13")},
        {26, Fill("list297_1", name)},
        {27, Fill("list297_2", name)},
        {28, Text("list302")},
        {29, name + Text("list297")},
        {30, Text("list192")},
        {31, Text("list210")},
        {32, Text("synchonize14") + "\n" + Text("synchonize15")},
        {33, Text("warning6")},
        {34, Text("googlelogin_error3")},
        {35},
        {36}};
    for (const auto& s : samples) {
        char file[16];
        std::snprintf(file, sizeof file, "confirm_%02d", s.kind);
        Show(file, [&](Layer* layer) {
            Show_Confirm(layer, {.kind = s.kind, .text = s.text, .warning = s.warning, .amount = s.amount});
        });
    }
}

static void ShowMessages() {
    Show("message_1", [](Layer* layer) { Show_Message(layer, {.text = Text("list84"), .note = Text("notice11")}); });
    Show("message_2", [](Layer* layer) {
        Show_Message(layer, {.text = Text("newgibo1"), .buttons = {{"newlist33", 4}, {"list111", 3}}});
    });
    Show("message_3", [](Layer* layer) {
        std::string text;
        for (int i = 0; i < 8; ++i) text += Text("notice11") + " ";
        Show_Message(layer, {.text = text});
    });
    Show(
        "toast_1", [](Layer* layer) { Alarm_msg(layer, "shoperror7", 2); }, 1);
    Show(
        "toast_2",
        [](Layer* layer) {
            Alarm_msgByText(layer, Text("notice11") + "\n" + Text("famemsg_10") + Text("coupon_ad3"), 2);
        },
        1);
}

void ShowDialogs() {
    ShowConfirms();
    ShowMessages();
}
