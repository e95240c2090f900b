#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

using FileTexts = std::map<std::string, std::string>;  // name in the data folder and text; an empty one: the file goes

// Changes of files, written one behind the other into NUMBER.journal. Each is there as a whole or not at all.
class Journal {
public:
    explicit Journal(std::string folder) : m_Folder(std::move(folder)) {}  // ends in a slash
    ~Journal();
    Journal(const Journal&) = delete;
    Journal& operator=(const Journal&) = delete;

    FileTexts Read();                      // what earlier runs have left; once, before anything is appended
    bool Append(const FileTexts& change);  // from now on it outlives the process
    void Sync();                           // from now on it outlives the machine, too. Throws when it cannot tell

    uint64_t Close();  // later changes go into a new file; the number of the last one
    // Those up to this one are needed no more. May be called from any thread.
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

// NUMBER of a name that is NUMBER and `ending`, else 0: that file is not the server's.
uint64_t FileNumber(const std::string& name, std::string_view ending);
