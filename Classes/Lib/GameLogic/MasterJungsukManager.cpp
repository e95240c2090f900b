/*
 * Turns the book's byte table into records, merges these into a move tree and lists the
 * continuations at the tree's cursor. Loading replays each record from the root, so lines with the
 * same beginning share nodes. Building, walking and GetNodeData all move the one cursor in m_Tree,
 * and loading leaves it at the root.
 */
#include "GameLogic/MasterJungsukManager.h"

#include <algorithm>
#include <optional>

namespace {

constexpr int kLines = 19;

// Reads a table from its beginning. Beyond its end, it returns zeros, and whole is false.
struct TableReader {
    std::string_view rest;
    bool whole = true;

    // Pads a short read with zeros to the full count. Once whole is false it stays so, which lets
    // callers read on and check it once at the end.
    std::string Bytes(size_t count) {
        std::string bytes(rest.substr(0, count));
        rest.remove_prefix(bytes.size());
        whole &= bytes.size() == count;
        bytes.resize(count);
        return bytes;
    }
    uint8_t Byte() { return static_cast<uint8_t>(Bytes(1)[0]); }
};

std::optional<JUNGSUK_RECORD> ReadRecord(TableReader& table) {
    JUNGSUK_RECORD record;
    record.kind = table.Byte();
    record.codes.resize(table.Byte());
    for (int& code : record.codes) code = table.Byte();
    record.comments.resize(table.Byte());
    // The braces evaluate from left to right, so the move index is read before its text.
    for (JUNGSUK_RECORD::COMMENT& comment : record.comments) comment = {table.Byte(), table.Bytes(SGF_TEXT_BYTES)};
    // Only x needs the check: a code is one byte, so y is at most 255 / 21 = 12.
    const bool on_board = std::ranges::all_of(record.codes, [](int code) { return code % JUNGSUK_CODE_ROW < kLines; });
    const bool fits = record.codes.size() <= JUNGSUK_MOVE_MAX && record.comments.size() <= JUNGSUK_COMMENT_MAX;
    return table.whole && on_board && fits ? std::optional(record) : std::nullopt;
}

}  // namespace

bool CMasterJungsukManager::LoadFromSimpleData(std::string_view data) {
    TableReader table{data};
    uint32_t count = 0;
    for (const int shift : {0, 8, 16, 24}) count |= static_cast<uint32_t>(table.Byte()) << shift;
    table.Bytes(JUNGSUK_HEADER_BYTES - sizeof count);
    // Stops at the first bad record, since the start of the next one is then unknown. The size
    // then differs from count, and the load returns false.
    while (m_Records.size() < std::min<size_t>(count, JUNGSUK_RECORD_MAX)) {
        std::optional<JUNGSUK_RECORD> record = ReadRecord(table);
        if (!record) break;
        m_Records.push_back(std::move(*record));
    }
    // The conversion stands first so that the lines read before a fault still reach the tree.
    return ConvertSGFData() && table.whole && m_Records.size() == count;
}

// A move that is in several lines keeps the comment of the first.
CMySgfManager* CMasterJungsukManager::ConvertSGFData() {
    bool fits = true;
    for (int record = 0; record < std::ssize(m_Records) && fits; ++record) {
        m_Tree.SetTopNode();
        const JUNGSUK_RECORD& line = m_Records[record];
        for (int move = 0; move < std::ssize(line.codes) && fits; ++move) {
            char text[SGF_TEXT_BYTES] = {};
            // Without a comment, text keeps its zeros.
            GetMatchIndexAndString(record, move, text);
            // Code 45 is x 3, y 2, as 45 = 2 * 21 + 3.
            const int x = line.codes[move] % JUNGSUK_CODE_ROW, y = line.codes[move] / JUNGSUK_CODE_ROW;
            const int color = 1 + move % 2;
            // The inserted move matches exactly, so the cursor does not turn to the mirror image
            // while the tree is built.
            fits = m_Tree.InsertData(line.kind, x, y, color, {text, sizeof text}) && m_Tree.GotoChildNode(x, y, color);
        }
    }
    m_Tree.SetTopNode();
    return fits ? &m_Tree : nullptr;
}

// Where both orientations are still open, a stored move at 2, 5 is listed also as 5, 2. Once the
// cursor is mirrored, only the swapped form is listed. When it returns 0, count is not written.
int CMasterJungsukManager::GetCurNodeData(int* count, tag_MYSGF_ELEM* out) const {
    const CMySgfElement* node = m_Tree.m_pCurNode;
    if (!node) return 0;
    tag_MYSGF_ELEM* end = out;
    if (!node->m_bMirrored) end = std::ranges::copy(node->m_Data, end).out;
    if (node->m_bMirrored || node->MayMirror()) {
        for (tag_MYSGF_ELEM move : node->m_Data) {
            std::swap(move.x, move.y);
            *end++ = move;
        }
    }
    *count = static_cast<int>(end - out);
    return 1;
}

int CMasterJungsukManager::GetNodeData(int n, const tag_MYNODE_ELEM* path, int* count, tag_MYSGF_ELEM* out) {
    // Must come before SetTopNode, which sets the cursor and would make an unloaded book look like
    // an empty node.
    if (!m_Tree.m_pCurNode) return 0;
    m_Tree.SetTopNode();
    for (int i = 0; i < n; ++i) m_Tree.GotoChildNode(path[i].x, path[i].y, path[i].color);
    return GetCurNodeData(count, out);
}

int CMasterJungsukManager::GetMatchIndexAndString(int record, int move, char* out) const {
    if (record < 0 || record >= std::ssize(m_Records)) return 0;
    const auto& comments = m_Records[record].comments;
    const auto comment = std::ranges::find(comments, move, &JUNGSUK_RECORD::COMMENT::move);
    if (comment == comments.end()) return 0;
    // ReadRecord pads each text to 128 bytes, so this fills all of out, without adding a NUL.
    comment->text.copy(out, SGF_TEXT_BYTES);
    return 1;
}
