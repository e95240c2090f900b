#pragma once

#include <future>
#include <set>

#include "Server/Journal.h"

// The folder in which a server keeps accounts and games. It is locked as long as this object exists. Changes that
// belong together are stored with one write to the journal. A moment later a thread updates the files themselves, so
// that no game waits for them. If the server ends before that, the next start does it.
class DataFolder {
public:
    explicit DataFolder(const std::string& path);  // empty: all stays in memory. Throws if another server uses it
    ~DataFolder();

    bool IsOnDisk() const { return !m_Path.empty(); }
    std::string Path(const std::string& name) const { return m_Path + name; }

    // These two already see what was put but is not in its file yet.
    std::string Read(const std::string& name) const;  // empty when there is no such file
    std::set<uint64_t> Numbers(const std::string& inner, std::string_view ending) const;  // of files inner/NUMBERending

    // An empty text removes the file.
    void Put(const std::string& name, std::string text) { m_Staged[name] = std::move(text); }
    bool Commit();  // stores everything that was put, or nothing

    // Waits until even a crash of the machine cannot undo what was stored. Only then may clients hear of it.
    void Sync() { m_Journal.Sync(); }
    void Tick(double now);

private:
    void Lock();
    void Prepare(const std::string& inner) const;
    void StartUpdate();
    void EndUpdate();

    std::string m_Path;
    int m_Lock = -1;
    Journal m_Journal;
    // The newest text of a file is in the first of these that has it: put, committed, being written to the file
    FileTexts m_Staged, m_Stored, m_Updating;
    std::future<bool> m_Update;
    double m_UpdateAt = 0;
};
