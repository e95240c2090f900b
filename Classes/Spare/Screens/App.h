#pragma once

#include "App/GameApp.h"
#include "App/TitleScene.h"

// What start and title can do though nothing asks for it

void callback_gameover(const CGameApp& app);  // gives up the line to the server, but not while the player is elsewhere

// Takes away a question about the device's permissions once it is answered
inline constexpr int kPermissionPopup = 2;
void callback_permission_popup(Node* parent);

void ForceKeyboardShow(bool open);                              // opens or closes the keyboard of a touch screen
void ShowMaintenance(CTitleScene* title);                       // the server closes, and the app with the notice
void onBtnClickXMLCallbackFnc(CTitleScene* title, int result);  // the cross of a popup: the sign-in begins again
