#pragma once

#include <string>
#include <vector>

#include "GameLogic/GameRecord.h"

class CBadukEngine;

inline constexpr int FULL_BOARD = 19;       // lines
inline constexpr size_t RECORDS_KEPT = 50;  // in a set that does not keep all

// A game record: its header and its moves
struct CKestruneOneRecodeData {
    CGiboInfo info{};
    std::vector<BDTURN> moves;
};

// A set of games that the player keeps, a file each, numbered without gaps in the order they were saved. The files that
// are there are the truth: the index file only remembers where an empty set goes on. So a game survives when the app
// dies halfway through a save or a deletion, or when the index is damaged, and a new game never takes the place of
// another.
class CKestruneRecodeManager {
public:
    explicit CKestruneRecodeManager(bool keepAll = false) : m_bKeepAll(keepAll) {}

    void Init(const std::string& name, int ignored = 0);  // opens the set called so; ignored while one is open
    void Refresh();                                       // lists the files anew
    void Release();                                       // closes the set and forgets its list and its current record

    int Get_TotalFileNum() const { return static_cast<int>(m_List.size()); }
    const CKestruneOneRecodeData* Get_List(int i) const;  // only its header, the oldest first; null when there is none
    std::string GetReturnFileNamePlus(int i) const;       // its file's name, empty when there is none

    bool Load_File(int i);  // makes a listed record the current one
    // Saves a finished game with the moves that the engine has recorded. A set that does not keep all drops the
    // oldest; the list shows the dropped one until the next Refresh.
    bool Save_File(const CGiboInfo* header, const CBadukEngine* engine);
    bool Append(CKestruneOneRecodeData& record);  // as the next record of the set
    void Delete_FileAll();

    // The record opened for replay. Records that come from the server are put here by whoever reads them.
    CKestruneOneRecodeData m_Current;

protected:
    std::string FileName(int number) const;
    std::string IndexName() const;
    std::vector<int> FileNumbers() const;  // of all files of the set, readable or not, in ascending order
    bool Read(const std::string& file, CKestruneOneRecodeData& record) const;
    bool Write(const CKestruneOneRecodeData& record) const;
    void WriteIndex() const;

    bool m_bKeepAll;
    std::string m_Name;  // empty while no set is open
    std::vector<CKestruneOneRecodeData> m_List;
    int m_nNextIndex = 0;
};

// A set whose records can be deleted one by one and copied from other sets.
class CKestruneRecodeManagerPlus : public CKestruneRecodeManager {
public:
    CKestruneRecodeManagerPlus() : CKestruneRecodeManager(true) {}

    void Delete_OneFile(int i);
    int Save_FilePlus(const std::string& fileName);  // a name from GetReturnFileNamePlus; 1 when the copy is there

private:
    bool Renumber(int i, int number);
};

extern CKestruneRecodeManager g_RecodeManager;              // the player's own games
extern CKestruneRecodeManager g_FRecodeManager;             // games sent by friends or saved from other screens
extern CKestruneRecodeManagerPlus g_BookMarkRecodeManager;  // bookmarks
