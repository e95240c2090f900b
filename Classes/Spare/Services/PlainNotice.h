#pragma once

#include <optional>
#include <string>

// The notice of the day in the engine's own box, for when there is no screen that could show it
struct CPlainNotice {
    std::optional<std::string> text;  // once it has come
    bool shown = false;

    void send_notice() const;  // asks for it, unless it has come
    void Notice_MsgBox();      // shows it, once
};
