#pragma once

#include <functional>

#include "Scenes/Lobby/LobbyPart.h"
#include "State/TextNames.h"

struct AIEntry;

// The menu and the set-ups of the games without the server
class CSoloMenu : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;

    void OpenSingleMenu();
    void LeaveToPlayAlone();
    void SceneAIGame(const AIEntry& entry);

private:
    void AskToContinue(const std::string& name, Txt question, std::function<void()> go_on, std::function<void()> begin);
    void callback_single_AI();
    void callback_single_Two();
    void OpenComputerSetup();
    void OpenTogetherSetup();
};
