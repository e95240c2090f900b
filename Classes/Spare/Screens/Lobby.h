#pragma once

#include <vector>

#include "Scenes/Lobby/LobbyScene.h"

struct AppAdvert;

// Functions of the lobby that no button leads to

enum class Panel { Alert, LongAlert, Question, Invitation, Notice, Certificate, SingleMenu, ComputerSetup };
void ClosePanel(CLobbyScene* lobby, Panel panel);

void callback_teammatchsend(CLobbyScene* lobby);
void callback_friend_invitate_ok(CLobbyScene* lobby);
void callback_friend_agree(CLobbyScene* lobby, bool accept);
void callback_gamewithdrawal_ok(CLobbyScene* lobby);
void callback_aldeaguk(CLobbyScene* lobby, int type);  // starts the rank test against that computer, without a question
void callback_single_Jungsuck(CLobbyScene* lobby);

void AL_SoundPlay(CLobbyScene* lobby, int index);  // two stones, half a second apart
bool CheckTodayFirst(int kind);
void GameInstallCheck(CTimeDly& since_back);  // to be called every frame, with the same timer
void onADPopupCallbackFnc(UI_PopupWindowBase* popup, int result, const std::vector<AppAdvert>& entries);
void callback_lucky_ok(CLobbyScene* lobby);
void callback_lucky_close(CLobbyScene* lobby);

enum class Gain { Coin, CoinSpent, Gold };
void Make_CoinAnimation(CLobbyScene* lobby, Gain kind, int amount);
