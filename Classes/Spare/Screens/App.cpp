#include "App/GameApp.h"
#include "App/LoadingScene.h"
#include "App/TitleScene.h"
#include "Engine/TextField.h"
#include "Net/SocketMng.h"
#include "Popups/Settings/Notice.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Parts.h"

void CGameApp::callback_gameover() const {
    if (!m_bInBackground) CSocketMng::GetInst()->Release(false);
}

void CLoadingScene::callback_permission_popup(Node* parent) { Safe_RemoveChildTag(parent, {kPermissionPopup}); }

void CTitleScene::ForceKeyboardShow(bool open) { TextField::showKeyboard(open); }

void CTitleScene::onBtnClickXMLCallbackFnc(int result) {
    constexpr int kCross = 3;
    if (result == kCross) Go(kReconnectWait);
}

void CTitleScene::ShowMaintenance() {
    Config().line.server_closing = false;
    Show_Notice(this, CUI_NoticePopup::kService, Text(Txt::ServerMaintenance), kNoticePopup, [this] { QuitApp(); });
}
