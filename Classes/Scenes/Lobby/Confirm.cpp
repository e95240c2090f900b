/*
 * Asks before two steps that lead out of the lobby, quitting and opening the market page for an
 * update; each is taken only on its own explicit answer, and any other answer changes nothing.
 */
#include "UI/Confirm.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Texts.h"
#include "UI/Parts.h"

void CLobbyScene::Game_LogOut() {
    Show_Confirm(
        this, {.kind = Confirm::Quit, .text = Txt::AskQuit, .tag = kQuitQuestion, .on_result = [this](Answer result) {
                   if (result != Answer::Quit) return;
                   m_nState = Leaving;
                   Quit(this);
               }});
}

void CLobbyScene::AskForUpdate() {
    Show_Confirm(this, {.kind = Confirm::Update, .text = Txt::AskUpdate, .on_result = [](Answer result) {
                            if (result == Answer::Update) Open_Address(Get_MarketAddress());
                        }});
}
