#include "Server/DataFolder.h"

#include <fcntl.h>
#include <fnmatch.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <filesystem>
#include <stdexcept>

#include "Engine/Files.h"

namespace fs = std::filesystem;

DataFolder::DataFolder(const std::string& path) : m_Path(path) {
    if (path.empty()) return;
    std::error_code error;
    fs::create_directories(path, error);
    m_Lock = ::open(path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (m_Lock < 0) throw std::runtime_error("Cannot open the folder " + path);
    if (::flock(m_Lock, LOCK_EX | LOCK_NB) == 0) return;
    ::close(m_Lock);
    throw std::runtime_error("Another server uses the folder " + path + ": name another one with --data");
}

DataFolder::~DataFolder() {
    if (m_Lock < 0) return;
    ::flock(m_Lock, LOCK_UN);  // a thinker that has just been forked may still hold the descriptor
    ::close(m_Lock);
}

std::string DataFolder::Open(const std::string& name) const {
    static const char* const kLeftovers[] = {"[1-9]*.account.*.tmp", "[1-9]*.game.*.tmp", "salt.*.tmp",
                                             "journal.*.tmp"};
    if (m_Path.empty()) return "";
    const std::string folder = m_Path + "/" + name + "/";
    std::error_code error;
    if (fs::create_directory(folder, error)) fs::permissions(folder, fs::perms::owner_all, error);
    for (const std::string& file : Files::List(folder))
        for (const char* pattern : kLeftovers)
            if (::fnmatch(pattern, file.c_str(), 0) == 0) Files::Remove(folder + file);
    return folder;
}

std::vector<uint64_t> FileNumbers(const std::string& folder, std::string_view ending) {
    std::vector<uint64_t> numbers;
    for (const std::string& name : Files::List(folder)) {
        const uint64_t number = std::strtoull(name.c_str(), nullptr, 10);
        if (number != 0 && name == std::to_string(number).append(ending)) numbers.push_back(number);
    }
    std::sort(numbers.begin(), numbers.end());
    return numbers;
}
