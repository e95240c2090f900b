#pragma once

#include <vector>

#include "State/Records.h"
#include "UI/Popup.h"

// Who is watching the game, the strongest first. It fills itself when the server answers MSG_VIEWER_LIST_REQ.
class CUI_Watcher_List : public UI_PopupWindowBase {
public:
    static CUI_Watcher_List* create();
    bool OnMessage(int id, MsgReader& body) override;
    const char* className() const override { return "WatcherList"; }

private:
    void Show(std::vector<S_ROOM_VIEWER_INFO> watchers);
};
