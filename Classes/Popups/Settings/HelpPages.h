#pragma once

#include "UI/NodeFactory.h"

// The contents of the help. A page is a few lines of text between small copies of the lobby's own pictures.
enum class HelpPage {
    Match,
    Watch,
    Records,
    Money,
    Friends,
    AddFriend,
    Game,
    FairPlay,
    Stars,
    Fame,
    Rank,
    EarningStars,
    FameInShort,
    TitleMatch,  // no popup shows this page
    OldMoney     // no popup shows this page
};

Txt Make_HelpPage(Node* parent, HelpPage);  // returns the page's title
