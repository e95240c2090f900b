#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "Engine/Node.h"
#include "Services/Texts.h"

// Toasts: a text that appears, stays long enough to be read, and disappears by itself. A layer shows one at a time:
// during the given seconds others are dropped; after that, the next one takes its place.
void Alarm_msg(Node* layer, Txt key, float seconds);
void Alarm_msg(Node* layer, Txt key);   // for as long as it takes to read the text
void Alarm_now(Node* layer, Txt key);   // at once, in place of any other
void Alarm_hint(Node* layer, Txt key);  // as Alarm_now(), to say why a press did nothing
void End_Hint(Node* layer);             // removes the toast if Alarm_hint() has shown it
void Alarm_msgByText(Node* layer, const std::string& text, float seconds);
void End_Alarm(Node* layer);  // takes the toast away, so that the next one shows at once

// Where a late answer shows its toast: the popup opened last, or the screen if none is open
Node* TopLayer(Node* screen);

struct MessageSpec {
    Wording text{}, note{};                                     // note: a smaller second line
    std::vector<std::pair<Txt, int>> buttons = {{Txt::Ok, 3}};  // caption, result; one or two
    int tag = 0;
    std::function<void(int result)> on_result{};
};

// A popup with a text and one or two buttons. Each closes it. The back key presses the last one, so of two buttons the
// second must be the one that changes nothing.
void Show_Message(Node* owner, const MessageSpec&);
