/*
 * Stores changes of files in numbered journals and plays them back after a restart. Append writes
 * each change as one piece with a check value, Sync brings it to the disk, and Close lets the next
 * Append begin a new journal. Read goes from the lowest number to the highest, so the latest text
 * of a file wins. It also sets the number after which Append goes on, and so has to come first.
 */
#include "Server/Journal.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdio>
#include <set>
#include <sstream>
#include <stdexcept>

#include "Engine/Files.h"

static constexpr const char* kEnding = ".journal";

uint32_t CheckValue(std::string_view text) {
    uint32_t check = 2166136261;  // FNV-1a
    for (unsigned char byte : text) check = (check ^ byte) * 16777619;
    return check;
}

std::string ReadText(const std::string& path) {
    const auto bytes = Files::Read(path);
    return bytes ? std::string(bytes->begin(), bytes->end()) : "";
}

// Writes the number out again and compares, so only the plain form passes: "7.journal" gives 7,
// but "07.journal" and "7.journal.bak" give 0.
uint64_t FileNumber(const std::string& name, std::string_view ending) {
    const uint64_t number = std::strtoull(name.c_str(), nullptr, 10);
    return name == std::to_string(number).append(ending) ? number : 0;
}

static std::string Path(const std::string& folder, uint64_t number) {
    return folder + std::to_string(number) + kEnding;
}

// The set sorts by value, so 9 comes before 10, which an order by name would reverse.
static std::set<uint64_t> Numbers(const std::string& folder) {
    std::set<uint64_t> numbers;
    for (const std::string& name : Files::List(folder))
        if (const uint64_t number = FileNumber(name, kEnding)) numbers.insert(number);
    return numbers;
}

// A piece is a line with a word and a length, followed by that many bytes. A change is a piece that holds one piece for
// each file, and its word is the check value of its bytes.
static std::string Piece(const std::string& word, const std::string& bytes) {
    // The word "a.txt" with the bytes "hello" becomes "a.txt 5", a line break and "hello". The
    // word must not contain white space, because TakePiece reads it up to the first.
    return word + ' ' + std::to_string(bytes.size()) + '\n' + bytes;
}

static bool TakePiece(std::istringstream& in, std::string& word, std::string& bytes) {
    size_t size = 0;
    // The size is held against the whole text, so that a damaged length cannot ask for a huge
    // buffer. The read below fails if too few bytes are left.
    if (!(in >> word >> size) || in.get() != '\n' || size > in.view().size()) return false;
    bytes.resize(size);
    return static_cast<bool>(in.read(bytes.data(), std::ssize(bytes)));
}

static bool ReadChanges(const std::string& text, FileTexts& files) {
    std::istringstream changes(text);
    for (std::string check, change; changes.peek() != EOF;) {
        // The check comes before any file of the change is touched, so a change that was cut short
        // leaves nothing behind.
        if (!TakePiece(changes, check, change) || check != std::to_string(CheckValue(change))) return false;
        std::istringstream pieces(change);
        for (std::string name, bytes; TakePiece(pieces, name, bytes);) files[name] = bytes;
    }
    return true;
}

FileTexts Journal::Read() {
    FileTexts files;
    for (uint64_t number : Numbers(m_Folder)) {
        // m_Number moves on even for a damaged journal, so new changes never go into an old one.
        const std::string path = Path(m_Folder, m_Number = number);
        const auto bytes = Files::Read(path);
        if (!bytes) throw std::runtime_error("Cannot read " + path);
        const std::string text(bytes->begin(), bytes->end());
        if (ReadChanges(text, files)) continue;
        // The same damage gives the same name at each start. FileNumber returns 0 for it, so
        // Remove leaves the copy alone.
        const std::string copy = path + "." + std::to_string(CheckValue(text)) + ".damaged";
        std::fprintf(stderr,
                     "The journal %s is damaged: what comes before the damage is used, and a copy is kept as %s\n",
                     path.c_str(), copy.c_str());
        Files::Write(copy, *bytes);
    }
    return files;
}

Journal::~Journal() {
    if (m_File >= 0) ::close(m_File);
}

bool Journal::Append(const FileTexts& change) {
    if (m_File < 0) {
        // O_EXCL makes this fail if the journal exists, as writing from offset 0 would destroy it.
        // m_Number grows only on success.
        m_File = ::open(Path(m_Folder, m_Number + 1).c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0600);
        if (m_File < 0) return false;
        ++m_Number;
        m_Size = 0;
    }
    std::string pieces;
    for (const auto& [name, text] : change) pieces += Piece(name, text);
    const std::string bytes = Piece(std::to_string(CheckValue(pieces)), pieces);
    // A short write counts as a failure, and m_Size stays, so the next change starts at the same
    // place.
    if (::pwrite(m_File, bytes.data(), bytes.size(), m_Size) != std::ssize(bytes)) {
        if (::ftruncate(m_File, m_Size) != 0) Close();  // nothing may follow half a change
        return false;
    }
    m_Size += std::ssize(bytes);
    m_Synced = false;
    return true;
}

void Journal::Sync() {
    // m_Synced is true until something is appended, so this does nothing without an open file.
    if (!m_Synced && ::fdatasync(m_File) != 0) throw std::runtime_error("The disk fails: " + Path(m_Folder, m_Number));
    m_Synced = true;
}

uint64_t Journal::Close() {
    Sync();
    if (m_File >= 0) ::close(m_File);
    m_File = -1;
    return m_Number;
}

// Removes the oldest first, so that no journal is ever read again without those that follow it.
bool Journal::Remove(const std::string& folder, uint64_t last) {
    for (uint64_t number : Numbers(folder))
        if (number <= last && !Files::Remove(Path(folder, number))) return false;
    return true;
}
