#pragma once

#include "GameLogic/BadukEngine.h"

// The rules engine with more functions, for setting up and studying positions by hand: stones placed against the rules,
// more copies of the board, and questions about the maps that a reading leaves behind.
class CBadukWorkbench : public CBadukEngine {
public:
    // Stones. x and y count from 1; the border and what lies beyond it are never touched.
    bool CheckBadukPan(int x, int y) const;  // an empty point
    void HandicapInput(int x, int y, int colour);
    void CalcAddStoneByForce(int index, int colour);
    int GetCurData(uint8_t* out) const;  // 361 colours, the point in column x and row y (from 0) at x * 19 + y

    // A second trial inside another, and copies of the board
    void CalcAddStoneReady2(int index, int colour);
    void CalcAddStoneReverse2();
    // These two copy the engine's own board, and use the same place as BackupLockingBadukPan.
    void BackupBadukPan() { m_BadukPan[2] = m_BadukPan[0]; }
    void RestoreBadukPan() { m_BadukPan[0] = m_BadukPan[2]; }
    void BackupLockingBadukPan2() { m_SecondBackup = *m_pBadukPan; }
    void RestoreLockingBadukPan2() { *m_pBadukPan = m_SecondBackup; }

    // Points
    bool IsSidePoint(int p) const;                  // on the first line
    bool IsDirectPointByPoint(int p, int q) const;  // neighbours
    int GetEmptySideByOne(int p) const;             // the only empty neighbour, otherwise BADUK_NO_POINT

    // Readings. The first two only count a stone at p that is not of colour c and that the last reading has not marked.
    bool CheckDansuStone(int p, int c, int* count, int* lib);  // whether it is in atari
    bool CheckCaptureStone(int p, int c);                      // whether it has no liberty
    bool CheckDansu(int p);                                    // in atari, and the liberty is not beside p
    bool CheckCaptureByOnlyInputAddInfo(int p, int c, int* count, int* lib);  // a trial stone would be suicide

    // Like CheckReAttackPointByRecv after a real move of the other side at p, which may capture. Leaves p empty.
    bool CheckReAttackPointByRecvByLocking(int p, int c, int* lib, int* map, int* count);
    int GetSingleStoneIndex() const;  // the first stone that the last atari reading found, BADUK_NO_POINT without any

    // The record
    int GetLastStoneIndex() const;  // point of the last replayed move on the grid of 19 lines
    void GetCurMoveInfoByBDTurn(BDTURN* out, int* count) const { GetCurMoveInfo(out, count); }

    // The group that was walked last
    int GetCheckMaskedNum() const;     // number of its stones
    int GetMaskedNum() const;          // number of its stones that touch no liberty
    void RefairMaskStone(int c);       // replaces these by stones of colour c
    int GetDansuMaskedNum() const;     // number of its liberties
    int GetDansuMaskPosition() const;  // its first liberty, BADUK_NO_POINT without any
    int GetDansuPosition() const;      // its first liberty, 255 without any
    // False if two or more joined stones of c's opponent are in atari beside the group
    bool IsCheckYangDansuRight(int c);
    void BackupCheckMask();          // remembers its stones, beside those that are remembered already
    bool IsCheckBackupMask() const;  // whether some of its stones are remembered
    void ResetBackupCheckMask();

    // The stones that the last placement or reading has marked, and four copies of these marks, one for each direction
    void ChangePointArray(int* map, int value) const;
    void BackupDirMask(int d);
    bool IsMatchBackupPointArray(int d) const;  // another copy holds some of the same stones
    void RecoverBackupMask();                   // marks the stones of all copies again
    void ResetBackupDirMask() { m_BackupDirMask = {}; }

private:
    using Mask = std::array<uint8_t, BADUK_GRID_MAX>;
    std::array<int, 4> Beside(int p) const { return {p + 1, p - 1, p + m_nLineSize, p - m_nLineSize}; }
    int IndexAt(int x, int y) const;  // 0, which is no point, if x and y are off the board
    bool IsOpponent(int p, int c) const;
    bool IsInnerStone(int p) const;

    std::array<Mask, 4> m_BackupDirMask{};
    BADUK_INFO m_SecondTrial{}, m_SecondBackup{};
};
