#pragma once

#include <functional>

#include "Scenes/Lobby/LobbyPart.h"
#include "UI/NodeFactory.h"

// The row of buttons that choose a tab's list. Pressing the open one makes its list anew.
struct SubTabs {
    std::vector<Txt> texts;
    int open = 0;
    std::function<void(int index)> on_open;
    float step = 0;             // distance between two buttons
    int tag = 0, tag_step = 1;  // tag of the first button, and the step to the next
    std::string on, off;        // pictures; %s is "left", "center" or "right"
    Rgb ink, outline;
    int size = 32;  // Korean texts are larger
};

// One of the five tabs. One is open at a time.
class CLobbyTab : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    void Open(Node* page);
    void Close() { m_pTab = nullptr; }
    bool IsOpen() const { return m_pTab; }

protected:
    virtual void Make() = 0;  // fills the page
    void Make_BigButton(Txt text, std::function<void()> on_click, const char* file = "lobby/baduk_fight_bt_1.webp");
    void Make_DeleteButton(Txt text, std::function<void()> on_click);
    void ShowUse(int button, bool has_use);  // dims a button that has no use now; a press still tells why
    void Make_SubTabs(const SubTabs& spec);

    Node* m_pTab = nullptr;  // holds all that belongs to the tab, while it is open
};
