#include "Files.h"

#include <fcntl.h>
#include <signal.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <mutex>

namespace fs = std::filesystem;

namespace Files {

static std::mutex g_mutex;
static std::string g_writable;

static std::string WithSlash(std::string folder) {
    if (folder.empty() || folder.back() != '/') folder += '/';
    return folder;
}

static std::string DefaultWritable() {
    if (const char* home = std::getenv("KESTRUNE_HOME"); home && *home) return home;
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return WithSlash(data) + "kestrune";
    const char* home = std::getenv("HOME");
    return WithSlash(home && *home ? home : "/tmp") + ".local/share/kestrune";
}

// Removes what killed processes were writing: NAME.PROCESS.NUMBER.tmp.
static void RemoveLeftovers(const std::string& folder) {
    for (const std::string& name : List(folder)) {
        if (!name.ends_with(".tmp")) continue;
        const size_t number = name.rfind('.', name.size() - 5),
                     process = number == name.npos ? number : name.rfind('.', number - 1);
        if (process == name.npos || process == 0) continue;
        const pid_t writer = std::atoi(name.c_str() + process + 1);
        if (writer > 0 && ::kill(writer, 0) != 0 && errno == ESRCH) ::unlink((folder + name).c_str());
    }
}

static std::string Prepare(const std::string& folder) {
    std::error_code error;
    fs::create_directories(folder, error);
    const bool shared = (fs::status(folder, error).permissions() & fs::perms::sticky_bit) != fs::perms::none;
    if (!shared) ::chmod(folder.c_str(), 0700);  // not for /tmp, which others need
    RemoveLeftovers(WithSlash(folder));
    return WithSlash(folder);
}

void SetWritable(const std::string& folder) {
    std::lock_guard lock(g_mutex);
    std::error_code error;
    g_writable = Prepare(fs::absolute(folder, error).string());  // a relative path would be taken for an asset's name
}

std::string Writable() {
    std::lock_guard lock(g_mutex);
    if (g_writable.empty()) g_writable = Prepare(DefaultWritable());
    return g_writable;
}

std::string Assets() {
    static const std::string folder = [] {
        if (const char* set = std::getenv("KESTRUNE_ASSETS"); set && *set) return WithSlash(set);
        std::error_code error;
        const fs::path program = fs::read_symlink("/proc/self/exe", error);
        const fs::path beside = program.parent_path() / "assets";
        if (!error && fs::is_directory(beside, error)) return WithSlash(beside.string());
        return std::string(KESTRUNE_ASSETS_DIR "/");
    }();
    return folder;
}

std::string FullPath(const std::string& name) { return !name.empty() && name[0] == '/' ? name : Assets() + name; }

bool Exists(const std::string& path) {
    struct stat info {};
    return ::stat(path.c_str(), &info) == 0 && S_ISREG(info.st_mode);
}

std::optional<Bytes> Read(const std::string& path) {
    const int file = ::open(path.c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK);  // must not wait for a pipe's writer
    if (file < 0) return std::nullopt;
    Bytes data;
    struct stat info {};
    bool whole = ::fstat(file, &info) == 0 && S_ISREG(info.st_mode);
    if (whole) data.resize(static_cast<size_t>(info.st_size));
    for (size_t have = 0; whole && have < data.size();) {
        const ssize_t n = ::read(file, data.data() + have, data.size() - have);
        if (n < 0 && errno == EINTR) continue;
        if (n <= 0)
            whole = false;
        else
            have += static_cast<size_t>(n);
    }
    ::close(file);
    if (!whole) return std::nullopt;
    return data;
}

bool Write(const std::string& path, std::span<const unsigned char> data) {
    static std::atomic<unsigned> counter{0};
    const std::string temporary = path + "." + std::to_string(::getpid()) + "." + std::to_string(counter++) + ".tmp";
    const int file = ::open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (file < 0) return false;
    bool done = true;
    for (size_t sent = 0; done && sent < data.size();) {
        const ssize_t n = ::write(file, data.data() + sent, data.size() - sent);
        if (n < 0 && errno == EINTR) continue;
        if (n <= 0)
            done = false;
        else
            sent += static_cast<size_t>(n);
    }
    done = done && ::fsync(file) == 0;
    done = ::close(file) == 0 && done;
    done = done && ::rename(temporary.c_str(), path.c_str()) == 0;
    if (!done) ::unlink(temporary.c_str());
    return done;
}

bool Write(const std::string& path, std::string_view text) {
    return Write(path, std::span(reinterpret_cast<const unsigned char*>(text.data()), text.size()));
}

bool Remove(const std::string& path) { return ::unlink(path.c_str()) == 0; }

bool Rename(const std::string& from, const std::string& to) { return ::rename(from.c_str(), to.c_str()) == 0; }

std::vector<std::string> List(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code error;
    for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
        if (entry->is_regular_file(error)) names.push_back(entry->path().filename().string());
    std::sort(names.begin(), names.end());
    return names;
}

bool CanWrite() {
    const std::string probe = Writable() + "probe";
    return Write(probe, std::string(4096, ' ')) && Remove(probe);
}

FolderLock::FolderLock() : m_folder(::open(Writable().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)) {
    while (m_folder >= 0 && ::flock(m_folder, LOCK_EX) != 0 && errno == EINTR) {}
}

FolderLock::~FolderLock() {
    if (m_folder >= 0) ::close(m_folder);
}

bool IsPlainName(std::string_view name) {
    if (name.empty() || name.size() > 200 || name[0] == '.') return false;
    if (name.find_first_of(std::string_view("/\\\0", 3)) != name.npos) return false;
    std::string lower(name);
    std::transform(lower.begin(), lower.end(), lower.begin(), [](unsigned char c) { return std::tolower(c); });
    for (const char* own : {".dat", ".sav", ".ini", ".log", ".tmp"})
        if (lower.ends_with(own)) return false;
    return true;
}

}  // namespace Files
