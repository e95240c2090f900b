#pragma once

#include "App/GameApp.h"
#include "App/TitleScene.h"

// Functions of the start and the title screen that nothing calls at present

void callback_gameover(const CGameApp& app);  // ends the connection, but not while the user is in another app

// Removes a question about the device's permissions once it is answered
inline constexpr int kPermissionPopup = 2;
void callback_permission_popup(Node* parent);

void ForceKeyboardShow(bool open);         // opens or closes the keyboard of a touch screen
void ShowMaintenance(CTitleScene* title);  // says that the server closes; the app closes with the notice
void onBtnClickXMLCallbackFnc(CTitleScene* title, int result);  // the close button of a popup: restarts the sign-in
