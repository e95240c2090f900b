#include "Server/Count.h"

#include <vector>

// Every stone counts as alive; a region that only one side touches is its territory.
Count CountBoard(const CBadukEngine& board) {
    enum { kEmpty = 0, kBorder = 3, kTerritory = 4, kLines = 19 };
    const uint8_t* colours = board.m_pBadukPan->m_Color;
    const int width = board.m_nLineSize;
    Count count;
    count.settled = true;
    bool seen[BADUK_GRID_MAX] = {};
    const auto mark = [&](int index, int value) {
        count.map[(index % width - 1) * kLines + index / width - 1] = static_cast<uint8_t>(value);  // column by column
    };
    for (int i = 0; i < board.m_nBoardSize; ++i) {
        const int start = board.m_IndexArray[i];
        if (colours[start] != kEmpty) mark(start, colours[start]);
        if (colours[start] != kEmpty || seen[start]) continue;
        std::vector<int> region = {start};
        seen[start] = true;
        int touched = 0;
        for (size_t next = 0; next < region.size(); ++next) {
            for (int step : {1, -1, width, -width}) {
                const int beside = region[next] + step;
                if (colours[beside] == kEmpty && !seen[beside]) {
                    seen[beside] = true;
                    region.push_back(beside);
                }
                if (colours[beside] != kEmpty && colours[beside] != kBorder) touched |= colours[beside];
            }
        }
        if (touched == 3 && region.size() > 2) count.settled = false;
        if (touched != 1 && touched != 2) continue;
        (touched == 1 ? count.black : count.white) += static_cast<int>(region.size());
        for (int index : region) mark(index, kTerritory + touched);
    }
    count.black += board.m_pBadukPan->m_nCapture1;
    count.white += board.m_pBadukPan->m_nCapture2;
    return count;
}
