#pragma once

#include <deque>

#include "State/Records.h"
#include "UI/NodeFactory.h"

struct TickerSpec {
    int bar_tag = 0, text_tag = 0;
    int z = 10;
    bool lobby = false;  // all kinds of notices, in colours; false: only those with a text of the server
    std::function<void(int room)> on_game{};  // a notice about the game in this room was touched
};

// The server's notices run across the top of the screen, one after another, in Korean only. An urgent one takes the
// place of the one that is running.
class CNoticeTicker {
public:
    void Create(Node* screen, const TickerSpec&);
    void Push(const S_TOTAL_NOTICE_MSG&);
    void Update();  // every frame

private:
    void Touched() const;
    void Next();
    void End();
    std::string Words(const S_TOTAL_NOTICE_MSG&) const;

    TickerSpec m_Spec;
    Node* m_pScreen = nullptr;  // holds this object
    Keep<Node> m_pBar;
    Keep<Label> m_pText;
    std::deque<S_TOTAL_NOTICE_MSG> m_Queue;
    bool m_bRunning = false;
};
