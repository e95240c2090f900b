/*
 * Builds the text fields of a popup and passes the keyboard between them in the order they were
 * added, with callbacks that hold this object's address, so it must stay in place while the fields
 * can still call them.
 */
#include "UI/TextFields.h"

void CTextFields::Add(Node* host, const FieldSpec& spec) {
    auto* field =
        TextField::create(spec.placeholder, {spec.width, spec.height}, TextAlign::Left, static_cast<float>(spec.size));
    field->setSecure(spec.secure);
    field->setTextColor(spec.color);
    // y grows downwards and names the bottom edge: x 100, y 300 and a size of 200 by 40 put the
    // middle at 200, 280.
    field->setPos(ToEngine(spec.x + spec.width / 2, spec.y - spec.height / 2));
    // The size before the field is added is the field's own index. Whether there is a next one is
    // asked at the key press, so fields added later count.
    field->onEnter = [this, index = m_Fields.size()] {
        if (index + 1 < m_Fields.size())
            m_Fields[index + 1]->attach();
        else if (on_enter)
            on_enter();
    };
    // Wraps around: the last of 3 fields goes to (2 + 1) % 3 = 0.
    field->onTab = [this, index = m_Fields.size()] { m_Fields[(index + 1) % m_Fields.size()]->attach(); };
    field->onChanged = [this] {
        if (on_change) on_change();
    };
    host->add(field, spec.z, spec.tag ? spec.tag : Node::kNoTag);
    m_Fields.emplace_back(field);
}

bool CTextFields::Touch(Vec2 point) {
    for (const auto& field : m_Fields)
        if (field->isShown() && field->hit(point)) {
            field->attach();
            return true;
        }
    Blur();
    return false;
}

void CTextFields::Focus() {
    if (!m_Fields.empty()) m_Fields[0]->attach();
}

void CTextFields::Blur() {
    for (const auto& field : m_Fields)
        if (field->attached()) field->detach();
}

std::string CTextFields::Get(int index) const {
    return index >= 0 && index < static_cast<int>(m_Fields.size()) ? m_Fields[index]->string() : std::string();
}

void CTextFields::Set(int index, const std::string& text) {
    if (index >= 0 && index < static_cast<int>(m_Fields.size())) m_Fields[index]->setString(text);
}

void CTextFields::Clear() {
    Blur();
    for (const auto& field : m_Fields) field->removeFromParent();
    m_Fields.clear();
}
