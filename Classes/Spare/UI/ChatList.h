#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "State/TimeDly.h"
#include "UI/NodeFactory.h"

struct ChatSpec {
    int tag = 1;         // of the first line
    int count = 0;       // lines, at most 20
    float x = 0, y = 0;  // of the first line
    int z = 0;
    float width = 0;
    int size = 24;
    bool restore = false;  // show again what the last list of the same length showed
};

// Lines of text that fill a list from the top. Once it is full, each new line pushes the others up. Lines may wait for
// their turn; the owner calls Update() every frame.
class CChatListView {
public:
    void Create(Node* parent, const ChatSpec&);
    void PushText(const std::string& text, std::optional<Rgb> color = {},
                  float delay = 0);  // seconds after the last one
    void Update();
    void Add_Backup(const std::string& text, Rgb color = kWhite);  // keeps a line without showing it
    void RestoreViewList();                                        // shows the kept lines, the oldest first
    void Clear(bool all);  // lets go of the list, but leaves its lines on screen; `all`: also forgets the kept lines

private:
    struct CInsertListInfo {
        std::string text;
        Rgb color;
        float delay;
    };
    void Draw(const CInsertListInfo& line);

    std::vector<Keep<Label>> m_Lines;
    std::size_t m_nCursor = 0;  // the next line
    std::deque<CInsertListInfo> m_Pending;
    std::deque<CInsertListInfo> m_Backup;  // as many as there are lines
    std::size_t m_nBackupSize = 0;
    CTimeDly m_PushDly;
    bool m_bWaiting = false;
};
