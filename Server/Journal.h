#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

using FileTexts = std::map<std::string, std::string>;  // by name in the data folder; an empty text removes the file

// Changes of files, appended to journals that are called NUMBER.journal. After a crash, each change is there as a whole
// or not at all.
class Journal {
public:
    explicit Journal(std::string folder) : m_Folder(std::move(folder)) {}  // ends in a slash
    ~Journal();
    Journal(const Journal&) = delete;
    Journal& operator=(const Journal&) = delete;

    FileTexts Read();                      // what earlier runs have left; call it once, before anything is appended
    bool Append(const FileTexts& change);  // once true, the change survives a crash of the server
    void Sync();  // afterwards, all changes survive a crash of the machine, too; throws if they may not

    // Later changes go into a new journal. Returns the number of the old one. Once its changes are in the files
    // themselves, Remove deletes all journals up to that number, from any thread.
    uint64_t Close();
    static bool Remove(const std::string& folder, uint64_t last);

private:
    std::string m_Folder;
    uint64_t m_Number = 0;
    int m_File = -1;
    int64_t m_Size = 0;
    bool m_Synced = true;
};

uint32_t CheckValue(std::string_view text);
std::string ReadText(const std::string& path);  // empty when it cannot be read

// The number in a file name that consists of it and `ending`. 0 for any other name: that file is not the server's.
uint64_t FileNumber(const std::string& name, std::string_view ending);
