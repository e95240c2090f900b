/*
 * Keeps texts by file name and carries each through three maps on its way to the disk. Put fills
 * m_Staged; Commit writes that to the journal as one unit and moves it to m_Stored; Tick swaps
 * m_Stored into m_Updating, from which a thread writes the files. Journals go only after their
 * files are written, so a text is in a journal or in its file throughout. Without a folder the
 * texts simply stay in m_Stored.
 */
#include "Server/DataFolder.h"

#include <fcntl.h>
#include <fnmatch.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>
#include <stdexcept>

#include "Engine/Files.h"

namespace fs = std::filesystem;

DataFolder::DataFolder(const std::string& path) : m_Path(path.empty() ? "" : path + "/"), m_Journal(m_Path) {
    if (!IsOnDisk()) return;
    // The lock comes first: Prepare deletes temporary files, which might belong to a server that
    // is still running.
    Lock();
    for (const char* inner : {"accounts/", "games/", "receipts/"}) Prepare(inner);
    m_Stored = m_Journal.Read();
}

DataFolder::~DataFolder() {
    if (!IsOnDisk()) return;
    try {
        // Waits for the running update, then writes what was committed meanwhile and waits for
        // that too. Texts that were put but not committed are dropped.
        EndUpdate();
        StartUpdate();
        EndUpdate();
    } catch (const std::exception&) {  // the journal has it all
    }
    ::flock(m_Lock, LOCK_UN);  // a thinker that has just been forked may still hold the descriptor
    ::close(m_Lock);
}

void DataFolder::Lock() {
    std::error_code error;
    fs::create_directories(m_Path, error);
    m_Lock = ::open(m_Path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (m_Lock < 0) throw std::runtime_error("Cannot open the folder " + m_Path);
    // LOCK_NB makes a second server fail at once instead of waiting for the first to end.
    if (::flock(m_Lock, LOCK_EX | LOCK_NB) == 0) return;
    ::close(m_Lock);
    throw std::runtime_error("Another server uses the folder " + m_Path + ": choose another folder with --data");
}

// Makes the inner folder, and removes what a killed server was writing there.
void DataFolder::Prepare(const std::string& inner) const {
    static const char* const kLeftovers[] = {"[1-9]*.account.*.tmp", "[1-9]*.game.*.tmp", "[1-9]*.receipts.*.tmp",
                                             "last-key.*.tmp", "salt.*.tmp"};
    const std::string folder = Path(inner);
    std::error_code error;
    // Only a folder that is new here gets the owner's permissions; the mode of an existing one is
    // left alone.
    if (fs::create_directory(folder, error)) fs::permissions(folder, fs::perms::owner_all, error);
    for (const std::string& file : Files::List(folder))
        for (const char* pattern : kLeftovers)
            if (::fnmatch(pattern, file.c_str(), 0) == 0) Files::Remove(folder + file);
}

std::set<uint64_t> DataFolder::Numbers(const std::string& inner, std::string_view ending) const {
    std::set<uint64_t> numbers;
    if (IsOnDisk())
        for (const std::string& name : Files::List(Path(inner))) numbers.insert(FileNumber(name, ending));
    // From oldest to newest, so that the newest text decides: a file removed in m_Stored but put
    // again in m_Staged counts. Read searches the other way round and stops at the first hit.
    // Names that do not fit become 0, which is erased at the end.
    for (const FileTexts* files : {&m_Updating, &m_Stored, &m_Staged})
        for (const auto& [name, text] : *files) {
            const uint64_t number = name.starts_with(inner) ? FileNumber(name.substr(inner.size()), ending) : 0;
            if (text.empty())
                numbers.erase(number);
            else
                numbers.insert(number);
        }
    numbers.erase(0);
    return numbers;
}

std::string DataFolder::Read(const std::string& name) const {
    for (const FileTexts* files : {&m_Staged, &m_Stored, &m_Updating})
        if (const auto found = files->find(name); found != files->end()) return found->second;
    return IsOnDisk() ? ReadText(Path(name)) : "";
}

bool DataFolder::Commit() {
    const bool stored = m_Staged.empty() || !IsOnDisk() || m_Journal.Append(m_Staged);
    if (stored)
        for (auto& [name, text] : m_Staged) m_Stored[name] = std::move(text);
    // Cleared after a failure too, so that Read shows the earlier texts again.
    m_Staged.clear();
    return stored;
}

// --- The files themselves ---

void DataFolder::Tick(double now) {
    static constexpr double kUpdateEvery = 2;
    if (!IsOnDisk() || now < m_UpdateAt) return;
    // Asks without waiting, because the get in EndUpdate would block the caller until the disk is
    // done. m_UpdateAt stays as it is, so the next Tick asks again.
    if (m_Update.valid() && m_Update.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return;
    m_UpdateAt = now + kUpdateEvery;
    EndUpdate();
    StartUpdate();
}

// The journals are removed only once the disk has the files' new names, too.
static bool Update(const std::string& folder, const FileTexts& files, uint64_t last_journal) {
    std::set<fs::path> inner_folders;
    for (const auto& [name, text] : files) {
        const std::string path = folder + name;
        // A file that is already gone counts as removed, which matters when an update is repeated
        // after failing halfway.
        if (text.empty() ? !Files::Remove(path) && errno != ENOENT : !Files::Write(path, text)) return false;
        inner_folders.insert(fs::path(path).parent_path());
    }
    for (const fs::path& inner : inner_folders) {
        const int file = ::open(inner.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
        const bool synced = ::fsync(file) == 0;
        ::close(file);
        if (!synced) return false;
    }
    return Journal::Remove(folder, last_journal);
}

void DataFolder::StartUpdate() {
    if (m_Stored.empty()) return;
    const uint64_t last_journal = m_Journal.Close();
    // m_Updating must be empty here, hence EndUpdate goes first. The thread reads it by reference
    // and without a lock, so it must not change until EndUpdate has waited for the result.
    m_Updating.swap(m_Stored);
    m_Update = std::async(std::launch::async, Update, m_Path, std::cref(m_Updating), last_journal);
}

// Texts that could not be written are tried again, unless there are newer ones.
void DataFolder::EndUpdate() {
    // merge takes over only names that m_Stored lacks, so a newer commit is not overwritten by the
    // older text.
    if (m_Update.valid() && !m_Update.get()) m_Stored.merge(m_Updating);
    m_Updating.clear();
}
