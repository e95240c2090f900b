#pragma once

#include "UI/Popup.h"

// The three grades of membership, bought with gold. The overview leads to the benefits of a grade and back. From there
// the owner is asked to open the page with the question: join, change to a higher grade, or extend the present one.
//
// Grades are counted from 0, so a grade is one less than the member level in the user's record.
class CUI_MemberShopPopup : public UI_PopupWindowBase {
public:
    enum Page { kOverview, kJoinPage, kChangePage, kExtendPage };
    enum Result { kClose = 2, kOpenPage = 27, kJoin = 28, kChange = 29, kExtend = 30 };
    enum Button { kBack = 26 };
    static int RowTag(Page page, int grade) { return 4 * page + grade; }  // of a row of the overview
    static CUI_MemberShopPopup* create(Page page = kOverview, int grade = 0) {
        return Autoreleased(new CUI_MemberShopPopup(page, grade));
    }
    const char* className() const override { return "MemberShopPopup"; }

    Page page() const { return m_nPage; }
    int grade() const { return m_nGrade; }

protected:
    void OnPress(int tag) override;

private:
    CUI_MemberShopPopup(Page, int grade);
    void NewView();
    void MakeRow(int grade, float y, Txt text, int tag);
    void Make_MemberDefaultPopup();
    void Make_MemberInfo();
    void MakeQuestion();
    bool IsTooDear() const;  // whether the user lacks the gold for the grade shown

    Page m_nPage;
    int m_nGrade;
    Node* m_pView = nullptr;  // texts and pictures of the overview, or of a grade
};
