#pragma once

#include "UI/NodeFactory.h"

// A marker on one point of the 19-line board, on a layer of its own. While it is shown, it keeps the point of the board
// that was touched last.
class CControlSelectPoint {
public:
    void Create(Node* parent, int z, int tag);
    void Point_On(int col, int row);  // from 0; replaces the previous marker
    void Point_Off();

    bool TouchStart(Vec2 touch);  // true when it lies on the board
    int column() const { return m_nColumn; }
    int row() const { return m_nRow; }

private:
    Keep<Layer> m_pLayer;
    bool m_bShown = false;
    int m_nColumn = -1, m_nRow = -1;
};
