#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// The folder in which a server keeps accounts and games. It is locked for as long as this object lives.
class DataFolder {
public:
    explicit DataFolder(const std::string& path);  // empty: none. Throws when another server has it
    ~DataFolder();
    DataFolder(const DataFolder&) = delete;
    DataFolder& operator=(const DataFolder&) = delete;

    // An inner folder, with a slash at its end and without what a killed server was writing there; or empty
    std::string Open(const std::string& name) const;

private:
    std::string m_Path;
    int m_Lock = -1;
};

// The numbers of the files that are called NUMBER and `ending`, in ascending order. Other files are not the server's.
std::vector<uint64_t> FileNumbers(const std::string& folder, std::string_view ending);
