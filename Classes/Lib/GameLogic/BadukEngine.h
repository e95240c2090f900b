#pragma once

#include <array>
#include <cstdint>

#include "GameLogic/GameRecord.h"

// A board of N lines is kept on a padded grid of W = N + 2 columns and rows, packed row by row. The point in column x
// and row y, both counted from 1, has the index x + y * W; the ring around the board holds border cells.
enum { BADUK_GRID_MAX = 441, BADUK_RECORD_MAX = 500, BADUK_NO_POINT = 0xffff };

// What the rules say about a stone; all but the first answer refuse it
enum { STONE_ALLOWED = 0, STONE_NO_COLOR = -1, STONE_ON_STONE = -2, STONE_IN_KO = -3, STONE_SUICIDE = -4 };

// One position with what the last reading or placement left behind. Plain data: copy it whole.
struct BADUK_INFO {
    int m_nPlainCount;                     // stones placed that captured nothing
    int m_nCapture1;                       // stones captured by black
    int m_nCapture2;                       // stones captured by white
    uint8_t m_Stone[BADUK_GRID_MAX];       // 1 where a stone stands and on the border
    uint8_t m_Color[BADUK_GRID_MAX];       // 1 black, 2 white, 3 border, 0 empty
    uint8_t m_PaeMask[BADUK_GRID_MAX];     // ko points: where the last placed stone captured single stones
    uint8_t m_PrePaeMask[BADUK_GRID_MAX];  // the same before that stone
    uint8_t m_CheckMask[BADUK_GRID_MAX];   // stones of the group walked last
    uint8_t m_DansuMask[BADUK_GRID_MAX];   // liberties of that group
    uint8_t m_DeadFlag[BADUK_GRID_MAX];    // points that the players have marked as dead
};

// What an engine remembers, kept apart so that it can be copied as one.
struct BadukEngineData {
    BADUK_INFO* m_pBadukPan;  // the board that every operation works on
    bool m_bLocked;           // the board belongs to a caller
    int m_IndexArray[361];    // the points of the board, row by row, then zeros
    int m_nAllSize;           // W * W
    int m_nLineSize;          // W
    int m_nBoardSize;         // N * N
    int m_nHandicap;

    int m_nCurColor;         // colour of the stone being placed or tested
    int m_nLastIndex;        // the last stone placed with markLast, unless it captured; BADUK_NO_POINT without one
    int m_nLastX, m_nLastY;  // its column and row, from 0

    bool m_bRecordMode;  // placed stones are recorded
    int m_nRecordCount;
    int m_nReplayPos;  // moves shown by the last replay
    BDTURN m_Record[BADUK_RECORD_MAX];

    int m_nCoordMode;       // how InputData reads x and y: 0 from 0, 1 from 1
    int m_nColorShift;      // 1: InputData reads 0 and 1 as colours
    int m_nInputCount;      // moves read by the last InputData
    int m_nLastInputColor;  // colour of the last move read, 0 if there was none
    int m_nNextColor;       // whose turn it is after these moves

    bool m_bBriefWalks;  // a reading stops as soon as it knows the answer; see below

protected:
    BADUK_INFO m_BadukPan[3];  // its own board, what CalcAddStoneReady has saved, what BackupLockingBadukPan has saved
    uint8_t m_BackupMask[BADUK_GRID_MAX];
    uint8_t m_BackupCheckMask[BADUK_GRID_MAX];
};

// The rules of Go on a board of 9, 11, 13, 15, 17 or 19 lines: stones, captures, ko and suicide, the record of the
// moves and its replay, and the readings that the counting engine asks for. It works on its own board, or on a caller's
// board between LockBadukPan and UnLockBadukPan. Colours are 1 for black and 2 for white. For a point off the board,
// every operation but CalcStone_Check returns 0, and all leave the position as it was. No heap, no files: copies are
// independent of each other.
//
// In its names pan is a board, dol a stone, dansu an atari (a dansu mask holds liberties), yang dansu a double atari,
// pae a ko, and a reattack is an immediate recapture.
class CBadukEngine : public BadukEngineData {
public:
    CBadukEngine();
    CBadukEngine(const CBadukEngine& other);
    CBadukEngine& operator=(const CBadukEngine& other);

    // Board and stones (BadukEngine.cpp)

    // Empties the board and places the fixed handicap stones. Returns 0 and changes nothing if no board has this size.
    int CalcInit(int lines, int handicap, bool clearRecord);
    void GameStartSet(int handicap);  // a new game on 19 lines, with recording
    void SetRecordMode(bool on) { m_bRecordMode = on; }

    // Places a stone and removes what it captures. Returns 0 if the point is occupied, and 1 even for suicide: the
    // stone is removed again, but counts as a move. It does not test for ko, so that a replay always works;
    // CalcStone_Check does.
    int CalcAddStone(int index, int colour, bool markLast);
    int CalcAddStone(int x, int y, int colour, bool markLast);  // x and y from 1
    // Whether the stone may be played: STONE_ALLOWED, or the reason against it; x and y from 1. A point off the board
    // counts as occupied.
    int CalcStone_Check(int x, int y, int colour);

    static int GetAntiColor(int colour) { return colour == 1 ? 2 : 1; }
    bool IsEnablePoint(int index) const;  // on the board, not on its border

    // Trial placements. Ready and Reverse come in pairs.
    void CalcAddStoneReady(int index, int colour);
    void CalcAddStoneReverse();
    int CalcAddStoneExceptSelfDead(int index, int colour);  // no suicide test, no record; number of groups captured
    void CalcAddStoneAndReverse(int index, int colour);     // the stone stays, as the last one, only if it captures

    // Record and replay, dead stones, boards of callers (BadukGame.cpp)

    void GetCurMoveInfo(BDTURN* out, int* count) const;
    int GotoPlayStone(int n, bool keepRecording);      // shows the first n moves of the record; returns their number
    void GotoPlayStone(const void* list, int length);  // adds the moves of a server's list, length in bytes

    // Rebuilds a board from a list of 4-byte moves, read according to m_nCoordMode and m_nColorShift.
    int InputData(int lines, int handicap, const uint8_t* list, int length);

    int SetDeadStoneByHand(int index);  // marks the region around a stone as dead, or removes the mark
    void InitDeadStone();

    void LockBadukPan(BADUK_INFO* board);  // ignored while a board is locked
    void UnLockBadukPan();
    void BackupLockingBadukPan();  // copies the board that it works on
    void RestoreLockingBadukPan();

    // Readings for the counting engine (BadukReadings.cpp; two that moves need, too, are in BadukEngine.cpp). None of
    // them captures anything, and a trial stone is gone afterwards: its point is left empty. Some outputs are written
    // only when the answer is yes, so set them first; a null pointer is passed over. "In atari" is a group with exactly
    // one liberty. What the last walk found stays in the maps of the board: the whole group, or with m_bBriefWalks a
    // part of it when it has more liberties than were asked for.

    int GetPaeCount() const;     // ko points made by the last placed stone
    int GetPrePaeCount() const;  // those made by the stone before
    void ResetDansuMask();
    void GetDansuMaskPositionArray(int* out, int max) const;  // liberties of the group walked last

    // Stones that the last placement or capture reading captured, or that the last atari reading found
    void GetTwoPointIndexByBackup(int* out) const;
    int GetBackUpMaskNum(int* last) const;
    int GetBackUpMaskArray(int* map) const;
    int GetBackUpMaskArrayByAdd(uint8_t* map) const;
    // Stones of the groups that the last atari reading found
    int GetBackUpMaskCheck(int* map) const;

    // The group standing on p
    int GetLeftDansuCount(int p);
    bool CheckDansuAndGetInfo(int p, int* count, int* lib);
    bool CheckDansu2(int p, int* count, int* lib, int* type = nullptr, int* typePoint = nullptr);
    bool SelfCapturedCheck(int p);
    int CheckReAttack(int p);  // after a stone on a ko point: 2 if it captures a single stone, 1 if more, 0 if none

    // The group of a trial stone of colour c on p
    bool CheckSelfCapture(int p, int c);         // no liberty
    bool CheckCaptureByOnlyInput(int p, int c);  // the same
    bool CheckSelfDeathPos(int p, int c, int* count);
    bool CheckSelfCaptureAndGetInfo(int p, int c, int* count, int* lib);
    bool CheckDansuByOne(int p, int c, int* count, int* lib);
    bool CheckDansuOnlyOne(int p, int c);                                 // at most one liberty
    bool CheckSelfCaptureOrDansu(int p, int c);                           // the same
    bool CheckDansu2EmptyPos(int p, int c, int* count);                   // exactly two liberties
    bool CheckSelfCaptureOrDansuByAddStone(int p, int c, int q, int c2);  // in atari, with a second trial stone on q
    int CheckDansuCountByAddStone(int p, int c, int q, int c2);
    bool CheckDansuNotOne(int p, int c);  // takes the stone off p if its group is in atari at another point

    // The other side's groups around a trial stone of colour c on p
    bool CheckDansuPointByInput(int p, int c, int* lib, int* count);
    bool CheckDansuByInputStone(int p, int c, int* sum, int* lib, int* largest, int* groups);
    bool CheckDansuByInputStoneReattackCheck(int p, int c, int* sum, int* lib, int* largest, int ignored = 0);
    bool CheckDansuInputStone(int p, int c, int* sum);
    int CheckDansuByInputStoneAddStone(int p, int c, int* sum, int* lib, int* result, int* diff);
    bool CheckYangDansuByInput(int p, int c, int* count1, int* lib1, int* count2, int* lib2);
    bool CheckCaptureInputStone(int p, int c, int* map);
    bool CheckCaptureCountInputStone(int p, int c, int* stones, int* groups, int* last);

    // Recaptures
    bool CheckReAttackPointByRecv(int p, int c, int* lib, int* map, int* count);  // leaves a stone of colour c on p
    bool CheckReAttackPointBySend(int p, int c, int* lib, int* ignored = nullptr);

private:
    struct Group {
        int stones;
        int liberties;
        int liberty;  // the first in board order, BADUK_NO_POINT if there is none
    };

    std::array<int, 4> Around(int p) const { return {p + 1, p - 1, p + m_nLineSize, p - m_nLineSize}; }
    bool IsOtherStone(int p, int colour) const;  // a stone of the other side; the border does not count
    bool IsEnclosed(int p) const;                // no empty point beside it
    void PutStone(int p, int colour);
    void TakeStone(int p);
    void PlaceFixedHandicap(int lines, int handicap);
    Group Walk(int p, int most = BADUK_GRID_MAX);  // a brief walk ends at more than `most` liberties
    int CheckRoundDol(int p);
    int CheckRoundDansu(int p, int c, int* sum, int* lib, int* largest, int* groups);
    int GetLastPositionType(int lib, int* point) const;
};

// A game as the counting front takes it. Callers clear it, and Get_GamePlayInfoByLogic fills it. It leaves out the
// fields before move_bytes, which nobody reads.
struct S_BADUK_CALCHOUSE_INFO {
    uint8_t reserved[4];
    uint8_t handicap;
    uint8_t color_shift;
    uint8_t coord_mode;
    uint8_t kind;
    uint16_t move_bytes;
    uint8_t caller_byte;
    uint8_t moves[4 * BADUK_RECORD_MAX];  // BDTURN entries in record form
    int16_t point_x;
    int16_t point_y;
    int32_t value;
};
static_assert(sizeof(S_BADUK_CALCHOUSE_INFO) == 2020);

// Copies the first count moves of the engine's record into info, all of them when count is negative.
void Get_GamePlayInfoByLogic(S_BADUK_CALCHOUSE_INFO* info, const CBadukEngine* engine, uint8_t callerByte, int point,
                             int value, int count, int lines);
