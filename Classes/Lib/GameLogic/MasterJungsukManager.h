#pragma once

#include "GameLogic/MySgfManager.h"

// The book that is built into the app (Assets/joseki/). It is a table: the number of lines in four bytes, the lowest
// first, four spare bytes, then the lines. Each line has one byte each for its kind, the number of its moves, the code
// of each move and the number of its comments. Then follow the comments: a byte with the index of the move, and 128
// bytes of text.
extern const std::string_view MASTER_JUNGSUK_DATA;

constexpr size_t JUNGSUK_HEADER_BYTES = 8, JUNGSUK_RECORD_MAX = 480, JUNGSUK_MOVE_MAX = 50;
constexpr size_t JUNGSUK_COMMENT_MAX = JUNGSUK_MOVE_MAX;
constexpr int JUNGSUK_CODE_ROW = 21;  // the code of a move is y * 21 + x

struct JUNGSUK_RECORD {
    struct COMMENT {
        int move;
        std::string text;  // 128 bytes, padded
    };
    int kind = 0;
    std::vector<int> codes;  // black first
    std::vector<COMMENT> comments;
};

// The joseki book: lines in the upper left corner, merged into one tree that is walked as stones are played
class CMasterJungsukManager {
public:
    // Call it once. False if the table is cut short or exceeds a limit; the lines before the fault are in the book.
    bool LoadFromSimpleData(std::string_view table);
    CMySgfManager* ConvertSGFData();  // null when a node has no room for a move

    void SetTopNode() { m_Tree.SetTopNode(); }
    int GoToChildNode(int x, int y, int color) { return m_Tree.GotoChildNode(x, y, color); }

    // The continuations at the cursor as they lie on the board, at most SGF_LIST_MAX; 0 before the book is loaded
    int GetCurNodeData(int* count, tag_MYSGF_ELEM* out) const;
    int GetNodeData(int n, const tag_MYNODE_ELEM* path, int* count, tag_MYSGF_ELEM* out);  // after the moves of path

    int GetMatchIndexAndString(int record, int move, char* out) const;  // 128 bytes; 0 when there is no comment

    std::vector<JUNGSUK_RECORD> m_Records;

private:
    CMySgfManager m_Tree;
};
