#pragma once

#include "UI/NodeFactory.h"

struct YesNoSpec {
    enum Buttons { kYesAndNo, kOk, kNone };
    Wording title{}, text{};
    int z = 0, tag = 0;
    std::function<void()> on_yes{}, on_no{};  // the close button says no
    int size = 28;                            // of the text
    bool dim = true;
    Buttons buttons = kYesAndNo;
    bool captions = true;
    std::string background = "popup/option/black_back.webp";
    std::string yes = "popup/shop/shop_buy1.webp", no = "popup/shop/shop_cancel1.webp";
    int opacity = 255;  // of the background. The yes button reads "Quit" on a solid one, otherwise "Buy"
};

// A question that slides in from below. Lighter than a popup: what lies below it still works, and it stays until its
// owner removes it by its tag.
class CPopup_YesNo : public Layer {
public:
    static CPopup_YesNo* Make_Popup(Node* owner, const YesNoSpec&);
    const char* className() const override { return "YesNo"; }
};
