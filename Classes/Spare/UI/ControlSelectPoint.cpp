/*
 * Puts a marker on a board point and, while it is shown, turns touches into board points. Create()
 * must come first, as the marker is added to its layer.
 */
#include "Spare/UI/ControlSelectPoint.h"

#include "Spare/Rules/FullBoard.h"

constexpr int kMarkerTag = 1;

void CControlSelectPoint::Create(Node* parent, int z, int tag) {
    m_pLayer = Layer::create();
    parent->add(m_pLayer, z, tag);
}

void CControlSelectPoint::Point_On(int col, int row) {
    Point_Off();
    int x = 0, y = 0;
    Get_Al_ViewPos(col, row, x, y, kNormal);
    m_bShown =
        Make_Sprite(m_pLayer, {.file = "game/selectpoint.webp", .x = float(x), .y = float(y), .tag = kMarkerTag});
}

void CControlSelectPoint::Point_Off() {
    if (m_pLayer) m_pLayer->removeChild(kMarkerTag);
    m_bShown = false;
}

bool CControlSelectPoint::TouchStart(Vec2 touch) {
    if (!m_bShown) return false;
    int col = -1, row = -1;
    Get_ViewPos_Al(touch.x, touch.y, col, row, kNormal);
    // A touch off the board leaves the previously stored point unchanged.
    if (col < 0) return false;
    m_nColumn = col;
    m_nRow = row;
    return true;
}
