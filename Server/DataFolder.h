#pragma once

#include <future>
#include <set>

#include "Server/Journal.h"

// The folder in which a server keeps accounts and games; it is locked for as long as this object lives. What changes
// together is stored together, with one write to the journal. A thread brings the files themselves up to date a moment
// later, so that no game waits for them; a run that ends before that leaves it to the next one.
class DataFolder {
public:
    explicit DataFolder(const std::string& path);  // empty: all stays in memory. Throws when another server has it
    ~DataFolder();

    bool IsOnDisk() const { return !m_Path.empty(); }
    std::string Path(const std::string& name) const { return m_Path + name; }

    // What has been put counts here as if it stood in its file already.
    std::string Read(const std::string& name) const;  // empty when there is no such file
    std::set<uint64_t> Numbers(const std::string& inner, std::string_view ending) const;  // of files inner/NUMBERending

    // An empty text removes the file.
    void Put(const std::string& name, std::string text) { m_Staged[name] = std::move(text); }
    bool Commit();  // stores all that has been put, or none of it

    void Sync() { m_Journal.Sync(); }  // waits until all that outlives the machine: only then may anybody be told
    void Tick(double now);

private:
    void Lock();
    void Prepare(const std::string& inner) const;
    void StartUpdate();
    void EndUpdate();

    std::string m_Path;
    int m_Lock = -1;
    Journal m_Journal;
    // Where a file's newest text stands, if in any: put, committed, on its way into the file
    FileTexts m_Staged, m_Stored, m_Updating;
    std::future<bool> m_Update;
    double m_UpdateAt = 0;
};
