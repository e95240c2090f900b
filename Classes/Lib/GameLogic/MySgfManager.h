#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// The move tree of the joseki book. Points count from 0, colours are 1 black, 2 white.

constexpr int SGF_CHILD_MAX = 20, SGF_LIST_MAX = 2 * SGF_CHILD_MAX;  // continuations, and with their mirror images
constexpr size_t SGF_TEXT_BYTES = 128;
constexpr int SGF_NO_MATCH = 0xffff;

// Where the first stone of a line stands
enum JUNGSUK_KIND { JUNGSUK_3_3, JUNGSUK_3_4, JUNGSUK_4_4, JUNGSUK_5_3, JUNGSUK_5_4 };

struct tag_MYSGF_ELEM {  // a continuation
    uint8_t x, y, color, kind;
    char text[SGF_TEXT_BYTES];  // without a NUL when it is full

    std::string Comment() const;
};

struct tag_MYNODE_ELEM {  // a move of a path
    uint8_t x, y, color;
};

// A position, and the moves that the book knows after it
class CMySgfElement {
public:
    bool AddData(int kind, int x, int y, int color, std::string_view text);  // false when the node is full
    CMySgfElement* CreateChild(int index);                                   // the node itself for a wrong index
    int GetMatchCurNodeIndex(int x, int y, int color) const;                 // or SGF_NO_MATCH

    // After a first stone on the diagonal a line may go on in its mirror image.
    bool MayMirror() const { return m_nDepth == 1 && (m_nKind == JUNGSUK_3_3 || m_nKind == JUNGSUK_4_4); }

    int m_nDepth = 0;  // set, like m_bMirrored, when the cursor enters this node
    bool m_bMirrored = false;
    int m_nKind = 0;  // of the line that added a continuation last
    std::vector<tag_MYSGF_ELEM> m_Data;
    CMySgfElement* m_pParent = nullptr;
    std::unique_ptr<CMySgfElement> m_pChild[SGF_CHILD_MAX];
};

// The root, with a cursor that walks the tree
class CMySgfManager : public CMySgfElement {
public:
    void SetTopNode();
    int GotoChildNode(int x, int y, int color);  // 1 when the cursor has moved
    // Adds a move unless it is there. False when the node is full.
    bool InsertData(int kind, int x, int y, int color, std::string_view text);

    CMySgfElement* m_pCurNode = nullptr;
};
