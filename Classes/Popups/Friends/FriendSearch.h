#pragma once

#include <vector>

#include "State/Records.h"
#include "UI/Popup.h"
#include "UI/ScrollList.h"

inline constexpr int kNameField = 10000;  // tag, in both popups

// Here the user types a nickname or searches for one. After a question, the popup sends that player a friend request,
// or blocks them.
class CUI_Resist_Friend : public UI_PopupWindowBase {
public:
    enum Button { kAdd = 7, kBlock = 8, kAddNow = 9, kBlockNow = 10, kMorePlaces = 11, kSearch = 12 };
    static CUI_Resist_Friend* create();
    const char* className() const override { return "ResistFriend"; }

    void OnPress(int tag) override;  // kMorePlaces has no button: the server sells no places

private:
    void Ask(bool block);
    void Search();
    void OfferPlaces();
    std::string m_Nickname;  // of the player whom the question is about
};

// Searches for users whose nickname begins with a text. It sends the request and takes the answer itself.
class CUI_Register_Search : public UI_PopupWindowBase {
public:
    enum Button { kSearch = 8, kChosen = 9 };  // the popup closes before it reports kChosen
    static CUI_Register_Search* create();
    const char* className() const override { return "RegisterSearch"; }

    bool OnMessage(int id, MsgReader& body) override;
    void UpdateSeachUser(std::vector<S_SEARCH_USER_INFO> found);
    void DeleteSeachUser();       // removes the search field and its button
    int Get_SearchIndex() const;  // -1: none is chosen
    std::string nickname;         // of the chosen user

protected:
    void OnPress(int tag) override;

private:
    std::vector<S_SEARCH_USER_INFO> m_Found;
    CScrollList* m_pList = nullptr;
};
