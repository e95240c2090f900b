#pragma once

#include "Scenes/Lobby/ListView.h"
#include "State/Records.h"

// One of the four rankings. Its rows cannot be chosen. In the list of titles a 9 dan has buttons to challenge a holder
// or to buy a vacant title.
class CRankListView : public CListView {
public:
    enum Kind { kWinRate, kFameTitles, kStarPoints, kLevel };
    enum Tag { kList = 29, kFirstButton = 400 };  // kFirstButton + title 0..9

    void Create(Node* parent, Kind kind);

    std::function<void()> on_buy_title;
    std::function<void(int title)> on_challenge;  // 0..9

private:
    template <class ROW, class MAKE>
    void Make_Ranking(Node* parent, std::vector<ROW> rows, MAKE make, Txt empty = Txt::Vacant);
    void Make_TextInfo_FameTitle(Node* row, const S_TITLENAME_INFO& holder, int title);
};
