#pragma once

#include <functional>

#include "Scenes/Lobby/LobbyPart.h"
#include "UI/NodeFactory.h"

// The row that chooses among the lists of a tab. A press on the open one makes its list anew.
struct SubTabs {
    std::vector<Txt> texts;
    int open = 0;
    std::function<void(int index)> on_open;
    float step = 0;             // from one to the next
    int tag = 0, tag_step = 1;  // of the first button, and to the next
    std::string on, off;        // pictures; %s is "left", "center" or "right"
    Rgb ink, outline;
    int size = 32;  // Korean gets more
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
    void ShowUse(int button, bool has_use);  // dimmed without one; a press still tells what is missing
    void Make_SubTabs(const SubTabs& spec);

    Node* m_pTab = nullptr;  // holds all that belongs to the tab, while it is open
};
