#pragma once

#include <vector>

#include "Popups/Settings/HelpPages.h"
#include "State/Records.h"
#include "UI/Popup.h"

// Pages that explain the app, one after the other between two arrows. The old page fades while the new one is there.
class CUI_HelpPopup : public UI_PopupWindowBase {
public:
    enum Tag { kClose = 3, kPrevious, kNext, kPage };
    static CUI_HelpPopup* create();
    const char* className() const override { return "HelpPopup"; }

protected:
    void Make(std::vector<HelpPage> pages);
    void OnPress(int tag) override;

private:
    void Make_Page(int index);
    std::vector<HelpPage> m_Pages;
    int m_nIndex = 0;
};

// The short help on stars and fame titles
class CUI_StarHelpPopup : public CUI_HelpPopup {
public:
    static CUI_StarHelpPopup* create();
};

// The server's list of help on the web, four entries a page. An entry opens in the browser.
class CUI_VideoHelpPopup : public UI_PopupWindowBase {
public:
    enum Tag { kClose = 3, kCounter, kPrevious, kNext, kEntry };
    static CUI_VideoHelpPopup* create();

protected:
    void OnPress(int tag) override;

private:
    void MakePage();
    int PageCount() const;
    std::vector<HELP_VIDEO> m_Entries;
    int m_nPage = 0;
};
