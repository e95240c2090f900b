/*
 * Asks the server whether a nickname is free and remembers the answer together with the name it is
 * about. Ask() checks the text locally and sends it, OnMessage() files the answer under m_strFree
 * or m_strRefused, and ShowAnswer() and Name() compare these with the field, so an answer stops
 * counting as soon as the user types on. Create() must run before anything else.
 */
#include "UI/NameCheck.h"

#include "Net/SocketMng.h"
#include "Services/Texts.h"

Txt NicknameFault(const std::string& name) {
    const int characters = GetUtf8GlyphCount(name);
    if (characters < 1) return Txt::EnterNickname;
    // Characters and bytes are limited separately, since one character can take several bytes in
    // UTF-8.
    if (characters < NICKNAME_MIN || characters > NICKNAME_MAX || name.size() > NICKNAME_BYTES)
        return Txt::NicknameLength;
    return Label::canShow(name) ? Txt::None : Txt::NicknameRefused;  // others would see empty boxes
}

void CNameCheck::Create(Node* content, CTextFields& fields, const NameCheckSpec& spec) {
    m_Spec = spec;
    m_pContent = content;
    m_pFields = &fields;
    Make_Sprite(content, {.file = "popup/myinfo/id_input.webp", .x = -100, .y = -104, .z = 2});
    fields.Add(content,
               {.tag = spec.field_tag, .x = -260, .y = -74, .width = 320, .height = 60, .placeholder = "Input"});
    Make_Button(content, {.file = "popup/myinfo/baduk_popup_btn_2_n.webp",
                          .text = Txt::CheckName,
                          .on_click = [this](int) { Ask(); },
                          .x = 190,
                          .y = -104,
                          .z = 4,
                          .tag = spec.button_tag});
    Make_TextTTF(content, {.y = 50, .z = 3, .tag = spec.answer_tag, .width = 560});
    fields.on_change = [this] { ShowAnswer(); };
    // Enter goes on only with a name found free, and asks otherwise. The handler set before
    // Create() is kept in `go_on`; one set afterwards would replace this.
    fields.on_enter = [this, go_on = fields.on_enter] { Name().empty() || !go_on ? Ask() : go_on(); };
}

void CNameCheck::Ask() {
    const std::string name = m_pFields->Get();
    m_pFields->Blur();
    if (const Txt wrong = NicknameFault(name); wrong != Txt::None) {
        if (m_Spec.on_bad_name) m_Spec.on_bad_name(Text(wrong));
        return;
    }
    m_strAsked = name;
    m_bAsked = true;
    // A step waiting for the previous name must not run for this one.
    m_GoOn = nullptr;
    m_strFree.clear();
    m_strRefused.clear();
    SendAsked();
}

void CNameCheck::SendAsked() const {
    NICKNAME_REQ request{};
    Put(request.nickname, m_strAsked);
    Send(MSG_NICKNAME_CHECK_REQ, request);
}

void CNameCheck::OnReconnected() {
    if (m_bAsked) SendAsked();
}

bool CNameCheck::OnMessage(int id, MsgReader& body) {
    int32_t free = 0;
    if (id == MSG_NICKNAME_RES && body.Take(free) && !free) {  // taken meanwhile; the popup tells the user
        m_strRefused = std::exchange(m_strFree, {});
        ShowAnswer();
    }
    // Take() has moved the reading position. A MSG_NICKNAME_RES goes back to the caller as not
    // handled, so its body must be readable from the start.
    body.Rewind();
    if (id != MSG_NICKNAME_CHECK_RES || !body.Take(free)) return false;
    (free ? m_strFree : m_strRefused) = m_strAsked;
    m_bAsked = false;
    ShowAnswer();
    if (!free) m_pFields->Focus();
    // Emptied before the call, so the step runs once and may itself call WhenFree(). If the name
    // is refused or the field has changed, it is dropped.
    if (const auto go_on = std::exchange(m_GoOn, nullptr); go_on && !Name().empty()) go_on();
    return true;
}

bool CNameCheck::WhenFree(std::function<void()> go_on) {
    if (!m_bAsked || m_pFields->Get() != m_strAsked) return false;
    m_GoOn = std::move(go_on);
    return true;
}

// Shows the server's answer only while the field still has the name that it is about.
void CNameCheck::ShowAnswer() {
    auto* answer = static_cast<Label*>(m_pContent->child(m_Spec.answer_tag));
    if (!answer) return;
    const bool free = !Name().empty();
    answer->setString(Text(free ? Txt::NicknameFree : IsRefused() ? Txt::NicknameRefused : Txt::None));
    answer->setTextColor(free ? Rgb{126, 214, 140} : kRed);
}

// Without the first test, an empty field would equal an empty m_strRefused and count as refused.
bool CNameCheck::IsRefused() const { return !m_strRefused.empty() && m_pFields->Get() == m_strRefused; }

Txt CNameCheck::Hindrance() const {
    const Txt fault = NicknameFault(m_pFields->Get());
    // Meant for when Name() is empty: a name without a fault that was not refused has simply not
    // been confirmed yet.
    return fault != Txt::None ? fault : IsRefused() ? Txt::NicknameRefused : Txt::CheckNicknameFirst;
}

std::string CNameCheck::Name() const { return m_pFields && m_pFields->Get() == m_strFree ? m_strFree : ""; }
