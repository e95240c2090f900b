#pragma once

#include <vector>

#include "GameLogic/RecodeManager.h"
#include "Scenes/Lobby/ListView.h"

// Games to replay, the newest on top. A tap makes a game the current record of its set, where the replay screen finds
// it. Of a game that the server keeps, only the number is stored. Own and received games can be bookmarked.
class CMyGiboListView : public CListView {
public:
    enum Type { kOwn, kProfessional, kReceived, kBookmarks, kGoldMember };
    enum Tag { kBookmarkButton = 10, kBookmarkQuestion = 11, kList = 25 };

    void Create(Node* screen, Node* parent, Type type);
    void Refresh();  // reads the games again; keeps the scroll position
    Type type() const { return m_nType; }
    float MaxScrollSizeY() const;  // height of all rows
    bool IsAtEnd() const;
    void DeleteSelected();  // deletes the chosen bookmark

private:
    struct Row {
        CKestruneOneRecodeData record;  // only a professional game has its moves here
        int64_t number = 0;             // index in its set, or the server's number
    };
    void TakeRows();
    void Make_Row(Node* row, int index);
    bool Click_Item(int index);  // false: it cannot be read
    void callback_mygibo_bookmark(int index);
    CKestruneRecodeManager& Records() const;

    Node* m_pScreen = nullptr;  // holds this object
    Type m_nType = kOwn;
    std::vector<Row> m_Rows;
};
