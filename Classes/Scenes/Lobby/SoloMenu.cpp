/*
 * Leads from the lobby into what is played without the server: the computer, a game for two, or
 * joseki. For the first two, a saved game is looked for and the user asked whether to continue it;
 * otherwise a set-up popup opens, and its choices go into Config() before the game is shown. Each
 * path passes through LeaveToPlayAlone before the new screen, so that no search or room entry is
 * left running.
 */
#include "GameLogic/UnfinishedGame.h"
#include "Net/SocketMng.h"
#include "Popups/Setup/SinglePlay.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "UI/Confirm.h"

void CSoloMenu::OpenSingleMenu() {
    CUI_SinglePopup* menu = CUI_SinglePopup::create();
    menu->showPopup(&m_Lobby, {.tag = kSoloMenu, .on_result = [=, this](int result) {
                                   // The choice of two players returns before closePopup, so the
                                   // menu is still there behind the question or the set-up. Every
                                   // other result closes it first.
                                   if (result == CUI_SinglePopup::kTwoPlayers) return callback_single_Two();
                                   menu->closePopup();
                                   if (result == CUI_SinglePopup::kComputer) callback_single_AI();
                                   if (result != CUI_SinglePopup::kJoseki) return;
                                   LeaveToPlayAlone();
                                   ShowJoseki();
                               }});
}

// Asks whether to continue the game that is saved under this name. A new game replaces it with its first move. A file
// that cannot be continued counts as no game.
void CSoloMenu::AskToContinue(const std::string& name, Txt question, std::function<void()> go_on,
                              std::function<void()> begin) {
    // A temporary object does the loading, and only its success matters here.
    if (!CUnfinishedGame().Load(name)) return begin();
    // Captures by copy, because both callbacks must outlive this call. An answer that is neither
    // of the two starts nothing and leaves the saved game as it is.
    const auto answered = [=](Answer answer) {
        if (answer == Answer::ContinueSaved) go_on();
        if (answer == Answer::NewGame) begin();
    };
    Show_Confirm(&m_Lobby,
                 {.kind = Confirm::ContinueSaved, .text = question, .tag = kComputerSetup, .on_result = answered});
}

void CSoloMenu::callback_single_AI() {
    const auto go_on = [this] {
        // Config() may hold another type by now, so the one stored for the saved game is put back
        // before its scene opens.
        Config().ai.type = Stored::SavedAIType.Get();
        SceneAIGame({.continue_saved = true});
    };
    AskToContinue(Account().RecordsName(), Txt::AskContinueSaved, go_on, [this] { OpenComputerSetup(); });
}

void CSoloMenu::callback_single_Two() {
    const auto go_on = [this] {
        LeaveToPlayAlone();
        ShowTogether(true);
    };
    AskToContinue(Account().PairGameName(), Txt::AskContinueTwo, go_on, [this] { OpenTogetherSetup(); });
}

void CSoloMenu::OpenComputerSetup() {
    CUI_AIPopup* popup = CUI_AIPopup::create();
    popup->showPopup(&m_Lobby, {.tag = kComputerSetup, .on_result = [=, this](int result) {
                                    if (result != CUI_AIPopup::kStart) return;
                                    // The set-up is copied out while the popup still exists, and
                                    // before SceneAIGame, whose empty entry passes on none of
                                    // these choices.
                                    Config().ai = popup->setup;
                                    popup->closePopup();
                                    SceneAIGame({});
                                }});
}

// Ends the search for an opponent, and the entering of a room, before the user plays without the server.
void CSoloMenu::LeaveToPlayAlone() {
    m_Lobby.m_Match.EndMatching();
    // Only a user who is still entering a room has one to give up, so otherwise no request is
    // sent.
    if (m_Lobby.IsEntering()) Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{0, Config().own.user_serial});
    m_Lobby.Leave();
}

void CSoloMenu::SceneAIGame(const AIEntry& entry) {
    LeaveToPlayAlone();
    ShowAIGame(entry);
}

void CSoloMenu::OpenTogetherSetup() {
    CUI_TogetherPopup* popup = CUI_TogetherPopup::create();
    popup->showPopup(&m_Lobby, {.tag = kTogetherSetup, .on_result = [=, this](int result) {
                                    if (result != CUI_TogetherPopup::kStart) return;
                                    Config().together = popup->setup;
                                    LeaveToPlayAlone();
                                    ShowTogether();
                                }});
}
