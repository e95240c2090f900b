/*
 * Shows the settings, help and account popups, each made by a factory that ShowPopup calls within
 * its callback. Where a picture needs another tab or page, ShowPopup then presses buttons by tag
 * through Press. ShowSettings changes the shared config between the calls, so a picture depends on
 * the lines before it.
 */
#include "Gallery.h"

#include "Engine/Menu.h"
#include "Popups/Settings/DisplayOption.h"
#include "Popups/Settings/FirstVisit.h"
#include "Popups/Settings/Help.h"
#include "Popups/Settings/Setting.h"
#include "Popups/Setup/TimeSetup.h"
#include "Spare/Popups/Desktop.h"
#include "State/ConfigInfo.h"

namespace {

// Opens the help with a single page by handing Make a list of one. The constructor calls
// autorelease, so a plain new can be returned from a factory in the same way as the result of a
// create function.
class OnePage : public CUI_HelpPopup {
public:
    explicit OnePage(HelpPage page) {
        autorelease();
        Make({page});
    }
};

// Goes through the whole tree and presses every button with this tag, not just the first. Below a
// pressed button it goes no deeper, and a tag that nobody has does nothing.
void Press(Node* node, int tag) {
    if (auto* button = dynamic_cast<Button*>(node); button && node->tag() == tag)
        return (void)std::function(button->onClick)(button);
    // Walks over a copy of the list, held through Keep, since a press further down may add or
    // remove children and so upset a loop over the live list.
    for (const Keep<Node>& child : std::vector<Keep<Node>>(node->children().begin(), node->children().end()))
        Press(child, tag);
}

void ShowPopup(const std::string& name, const std::function<UI_PopupWindowBase*()>& make,
               std::vector<int> presses = {}) {
    Show("settings_" + name, [&](Layer* layer) {
        UI_PopupWindowBase* popup = make();
        popup->showPopup(layer);
        for (int tag : presses) Press(popup, tag);
    });
}

}  // namespace

void ShowSettings() {
    Config().own = {};
    ShowPopup("first", CUI_FirstPopup::create);
    ShowPopup("uncertified", [] { return CUI_Cert_Sys::create(CUI_Cert_Sys::kOffer); });
    ShowPopup("uncertified_after", [] { return CUI_Cert_Sys::create(CUI_Cert_Sys::kAfterGame); });
    ShowPopup("rank_test", CUI_Rank_Cert::create);
    ShowPopup("main", CUI_SettingPopup::create);
    ShowPopup("time", CUI_TimeSetupPopup::create);
    ShowPopup("display", CUI_DisplayOption::create);
    // Theme 2 is meant for the next picture alone and is set back to 0 right after it.
    Config().own.theme = 2;
    ShowPopup("themes", CUI_DisplayOption::create, {CUI_DisplayOption::kThemeTab});
    Config().own.theme = 0;
    ShowPopup("theme_shop", [] { return CUI_DisplayShop::create(3); });
    // The last page is included: page 0 becomes help_10. Pages must be numbered without gaps, and
    // one placed after OldMoney would be left out.
    for (int page = 0; page <= static_cast<int>(HelpPage::OldMoney); ++page)  // numbered from 10, so that they sort
        ShowPopup("help_" + std::to_string(page + 10), [page] { return new OnePage(HelpPage{page}); });
    ShowPopup("star_help", CUI_StarHelpPopup::create, {CUI_HelpPopup::kNext});
    // The list needs entries before its popup is created; all five get the same title.
    Config().login.help_videos.resize(5);
    for (HELP_VIDEO& entry : Config().login.help_videos) Put(entry.title, Text(Txt::HelpGameTitle));
    ShowPopup("help_list", CUI_VideoHelpPopup::create);

    ShowPopup("other_account", [] { return CUI_Synchronize_Mobile::create(CUI_Synchronize_Mobile::kLoggedIn); });
    ShowPopup("install", [] { return CUI_Ver_CheckPopup::create(CUI_Ver_CheckPopup::kInstall, {}); });
    ShowPopup("desktop_login", [] { return CUI_Synchronize_PC::create(); });
    ShowPopup("desktop_language", CUI_LanguageSelect_PC::create, {CUI_LanguageSelect_PC::kLanguage});
    ShowPopup("desktop_consent", CUI_ConsentPC::create);
    ShowPopup("notifications", CUI_NotifiSetup::create);
}
