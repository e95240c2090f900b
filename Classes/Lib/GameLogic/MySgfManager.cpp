/*
 * Builds and walks a tree in which the move m_Data[i] leads to the node m_pChild[i]. InsertData
 * adds a move at the cursor without stepping, and GotoChildNode steps along an existing one.
 * Nothing works before SetTopNode has set the cursor.
 */
#include "GameLogic/MySgfManager.h"

#include <cstring>

std::string tag_MYSGF_ELEM::Comment() const { return {text, strnlen(text, sizeof text)}; }

bool CMySgfElement::AddData(int kind, int x, int y, int color, std::string_view text) {
    // The child comes first: with 20 moves the index 20 is refused, and m_Data stays in step with
    // m_pChild.
    if (CreateChild(static_cast<int>(m_Data.size())) == this) return false;
    m_nKind = kind;
    tag_MYSGF_ELEM& move = m_Data.emplace_back();
    move.x = static_cast<uint8_t>(x);
    move.y = static_cast<uint8_t>(y);
    move.color = static_cast<uint8_t>(color);
    move.kind = static_cast<uint8_t>(kind);
    text.substr(0, text.find('\0')).copy(move.text, sizeof move.text);
    return true;
}

CMySgfElement* CMySgfElement::CreateChild(int index) {
    if (index < 0 || index >= SGF_CHILD_MAX) return this;
    m_pChild[index] = std::make_unique<CMySgfElement>();
    m_pChild[index]->m_pParent = this;
    return m_pChild[index].get();
}

int CMySgfElement::GetMatchCurNodeIndex(int x, int y, int color) const {
    for (size_t i = 0; i < m_Data.size(); ++i)
        if (m_Data[i].x == x && m_Data[i].y == y && m_Data[i].color == color) return static_cast<int>(i);
    return SGF_NO_MATCH;
}

void CMySgfManager::SetTopNode() {
    m_pCurNode = this;
    m_nDepth = 0;
    m_bMirrored = false;
    for (const auto& child : m_pChild)
        if (child) child->m_bMirrored = false;
}

// After a first stone on the diagonal, a stored 2, 5 is also found by 5, 2. The step marks the
// child as mirrored, and all later moves on that path are swapped before the lookup. An exact
// match takes precedence while the path is not mirrored.
int CMySgfManager::GotoChildNode(int x, int y, int color) {
    if (!m_pCurNode) return 0;
    const CMySgfElement& node = *m_pCurNode;
    const int exact = node.GetMatchCurNodeIndex(x, y, color);
    const bool mirrored = node.m_bMirrored || (exact == SGF_NO_MATCH && node.MayMirror());
    const int index = mirrored ? node.GetMatchCurNodeIndex(y, x, color) : exact;
    if (index == SGF_NO_MATCH) return 0;
    m_pCurNode = node.m_pChild[index].get();
    m_pCurNode->m_nDepth = node.m_nDepth + 1;
    m_pCurNode->m_bMirrored = mirrored;
    return 1;
}

bool CMySgfManager::InsertData(int kind, int x, int y, int color, std::string_view text) {
    if (!m_pCurNode) return false;
    return m_pCurNode->GetMatchCurNodeIndex(x, y, color) != SGF_NO_MATCH ||
           m_pCurNode->AddData(kind, x, y, color, text);
}
