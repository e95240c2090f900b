#pragma once

#include <functional>
#include <string>

#include "UI/TextFields.h"

class MsgReader;

struct NameCheckSpec {
    int field_tag = 0, button_tag = 0, answer_tag = 0;
    std::function<void(const std::string& text)> on_bad_name{};  // tells the user what is wrong with the name
};

Txt NicknameFault(const std::string& name);  // Txt::None: the server may be asked about it

// A field for a new nickname, the button that asks the server whether it is free, and the answer. A popup has it as a
// member and passes its messages on.
class CNameCheck {
public:
    void Create(Node* content, CTextFields& fields, const NameCheckSpec&);
    bool OnMessage(int id, MsgReader& body);
    void OnReconnected();  // after a reconnection: asks again if the answer has not come

    // The name, if it was found free and the field has not changed since; otherwise ""
    std::string Name() const;
    Txt Hindrance() const;  // why Name() is empty
    // Calls `go_on` when the server answers that the name in the field is free. False if no such answer is awaited.
    bool WhenFree(std::function<void()> go_on);

private:
    void Ask();
    void SendAsked() const;
    void ShowAnswer();
    bool IsRefused() const;

    NameCheckSpec m_Spec;
    Node* m_pContent = nullptr;
    CTextFields* m_pFields = nullptr;
    std::string m_strAsked, m_strFree, m_strRefused;
    bool m_bAsked = false;  // the server has not answered for m_strAsked yet
    std::function<void()> m_GoOn;
};
