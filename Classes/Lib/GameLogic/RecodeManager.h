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

// A set of games that the player keeps. Each game is a file, and the files are numbered without gaps in the order in
// which they were saved. Only these files count; the index file just remembers the next number for a set that is empty.
// So no game is lost if the app dies halfway through a save or a deletion, or if the index is damaged, and a new game
// never overwrites another.
class CKestruneRecodeManager {
public:
    explicit CKestruneRecodeManager(bool keepAll = false) : m_bKeepAll(keepAll) {}

    void Init(const std::string& name, int ignored = 0);  // opens the set of that name; ignored while one is open
    void Refresh();                                       // reads the list of files again
    void Release();                                       // closes the set and forgets its list and its current record

    int Get_TotalFileNum() const { return static_cast<int>(m_List.size()); }
    const CKestruneOneRecodeData* Get_List(int i) const;  // without its moves, the oldest first; null if there is none
    std::string GetReturnFileNamePlus(int i) const;       // the name of its file, empty if there is none

    bool Load_File(int i);  // makes a listed record the current one
    // Saves a finished game with the moves that the engine has recorded. A set that does not keep all drops the
    // oldest; the list shows the dropped one until the next Refresh.
    bool Save_File(const CGiboInfo* header, const CBadukEngine* engine);
    bool Append(CKestruneOneRecodeData& record);  // adds the record to the set
    void Delete_FileAll();

    // The record opened for replay. Records that come from the server are put here directly.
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
    int Save_FilePlus(const std::string& fileName);  // copies the file that GetReturnFileNamePlus has named; 1 if done

private:
    bool Renumber(int i, int number);
};

extern CKestruneRecodeManager g_RecodeManager;              // the player's own games
extern CKestruneRecodeManager g_FRecodeManager;             // games sent by friends or saved from other screens
extern CKestruneRecodeManagerPlus g_BookMarkRecodeManager;  // bookmarks
