/*
 * Small handlers for the start and title screens that pass an event on to the connection, the
 * keyboard or the title scene.
 */
#include "Spare/Screens/App.h"

#include "Engine/TextField.h"
#include "Net/SocketMng.h"
#include "Popups/Settings/Notice.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Parts.h"

void callback_gameover(const CGameApp& app) {
    if (!app.IsInBackground()) CSocketMng::GetInst()->Release(false);
}

void callback_permission_popup(Node* parent) { Safe_RemoveChildTag(parent, {kPermissionPopup}); }

void ForceKeyboardShow(bool open) { TextField::showKeyboard(open); }

void onBtnClickXMLCallbackFnc(CTitleScene* title, int result) {
    constexpr int kCross = 3;
    // Any other result leaves the title scene in its present step.
    if (result == kCross) title->Go(CTitleScene::kReconnectWait);
}

void ShowMaintenance(CTitleScene* title) {
    constexpr int kNoticePopup = 20;
    // The flag is cleared before the notice opens; quitting waits for the notice's callback.
    Config().connection.server_closing = false;
    Show_Notice(title, CUI_NoticePopup::kService, Text(Txt::ServerMaintenance), kNoticePopup,
                [title] { title->QuitApp(); });
}
