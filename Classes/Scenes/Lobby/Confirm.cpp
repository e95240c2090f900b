#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Texts.h"
#include "UI/Confirm.h"
#include "UI/Parts.h"

void CLobbyScene::Game_LogOut() {
    Show_Confirm(this, {.kind = 2, .text = Text("list184"), .tag = kQuitQuestion, .on_result = [this](int result) {
                            if (result != 12) return;
                            m_nState = Leaving;
                            Quit(this);
                        }});
}

void CLobbyScene::AskForUpdate() {
    Show_Confirm(this, {.kind = 33, .text = Text("warning6"), .on_result = [](int result) {
                            if (result == 56) Open_Address(Get_MarketAddress());
                        }});
}
