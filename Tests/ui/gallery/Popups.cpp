#include "Gallery.h"

#include "Popups/Account.h"
#include "Popups/Notice.h"
#include "Services/Texts.h"

static void ShowPopup(const std::string& name, const std::function<UI_PopupWindowBase*()>& make) {
    Show("popup_" + name, [&](Layer* layer) { make()->showPopup(layer); });
}

// Every popup of Classes/Popups, with as much in it as it can get. A new one gets its row here.
void ShowPopups() {
    using Version = CUI_Ver_CheckPopup;
    ShowPopup("version_new", [] { return Version::create(Version::kNewerServer, {{Text("list278"), -30, 24}}); });
    ShowPopup("version_old", [] { return Version::create(Version::kOlderServer, {{Text("list279"), -30, 24}}); });
    ShowPopup("version_soon", [] { return Version::create(Version::kWarning, {{Text("warning"), -30, 24}}); });
    ShowPopup("version_last", [] {
        return Version::create(Version::kLastWarning, {{Text("warning"), -50, 24}, {Text("warning4"), 10, 22}});
    });
    ShowPopup("account_first", [] { return CUI_Synchronize::create(CUI_Synchronize::kFirstOffer); });
    ShowPopup("account_keep", [] { return CUI_Synchronize::create(CUI_Synchronize::kLoggedIn); });
    ShowPopup("account_existing", [] { return CUI_Existing_Mobile::create(); });
    ShowPopup("account_login", [] { return CUI_Synchronize_Mobile::create(); });
    ShowPopup("account_join", [] { return CUI_Join_Popup::create(); });
    ShowPopup("account_password", [] { return CUI_Pass_Popup::create(); });
    ShowPopup("terms", [] { return CUI_ClausePopup::create(); });

    std::string notice;
    for (int i = 0; i < 30; ++i) notice += Text("notice11") + "\n";
    for (const auto kind : {CUI_NoticePopup::kDay, CUI_NoticePopup::kService, CUI_NoticePopup::kGame})
        ShowPopup("notice_" + std::to_string(kind), [&] { return CUI_NoticePopup::create(kind, notice); });
}
