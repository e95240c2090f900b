#include "Server/AccountStore.h"

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <cstdio>
#include <sstream>
#include <stdexcept>

#include "Engine/Files.h"
#include "Server/DataFolder.h"
#include "Server/Secrets.h"

static constexpr const char *kEnding = ".account", *kSalt = "salt", *kJournal = "journal";

static std::string ReadText(const std::string& path) {
    const auto bytes = Files::Read(path);
    return bytes ? std::string(bytes->begin(), bytes->end()) : "";
}

// --- The start ---

AccountStore::AccountStore(std::string folder) : m_Folder(std::move(folder)), m_Salt(NewDeviceSalt()) {
    if (m_Folder.empty()) return;
    const std::vector<uint64_t> keys = FileNumbers(m_Folder, kEnding);
    ReadSalt(!keys.empty());
    ReadJournal();
    for (uint64_t key : keys) Load(key);
    EmptyJournal();
}

std::string AccountStore::Path(uint64_t key) const { return m_Folder + std::to_string(key) + kEnding; }

void AccountStore::ReadSalt(bool needed) {
    const std::string path = m_Folder + kSalt, salt = ReadText(path);
    if (IsDeviceSalt(salt))
        m_Salt = salt;
    else if (needed)
        throw std::runtime_error("The file " + path + " is missing or damaged: without it no player is recognised");
    else if (!Files::Write(path, m_Salt))
        throw std::runtime_error("Cannot write to " + m_Folder);
}

// For each file a line with its key and its length, and then its text
void AccountStore::ReadJournal() {
    const std::string path = m_Folder + kJournal;
    if (!Files::Exists(path)) return;
    const std::string journal = ReadText(path);
    std::istringstream in(journal);
    do {
        uint64_t key = 0;
        size_t size = 0;
        const bool named = in >> key >> size && in.get() == '\n' && size < journal.size();
        std::string text(named ? size : 0, '\0');
        Account account;
        if (!in.read(text.data(), std::ssize(text)) || !named || (size > 0 && !ReadAccount(text, account)))
            throw std::runtime_error("The file " + path + " is damaged: without it the last change may be half done");
        m_Journal[key] = std::move(text);
    } while (in.peek() != EOF);
}

void AccountStore::Load(uint64_t key) {
    m_LastKey = key;
    const auto newer = m_Journal.find(key);
    if (newer != m_Journal.end() && newer->second.empty()) return;
    auto account = std::make_unique<Account>();
    if (!ReadAccount(newer != m_Journal.end() ? newer->second : ReadText(Path(key)), *account) ||
        account->Key() != key) {
        std::fprintf(stderr, "The file %s is damaged: it stays as it is, and its player out\n", Path(key).c_str());
        m_Damaged = true;
        return;
    }
    Index(*account);
    m_Stored[key] = AccountText(*account);
    m_Accounts[key] = std::move(account);
}

// --- Finding ---

void AccountStore::Index(Account& account) {
    m_ByName[FoldedName(account.Name())] = &account;
    for (const std::string& device : account.devices) m_ByDevice[device] = &account;
}

void AccountStore::Unindex(const Account& account) {
    if (ByName(account.Name()) == &account) m_ByName.erase(FoldedName(account.Name()));
    for (const std::string& device : account.devices)
        if (ByDevice(device) == &account) m_ByDevice.erase(device);
}

template <class Map, class Key>
static Account* Find(const Map& map, const Key& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &*found->second;
}

Account* AccountStore::ByKey(uint64_t key) { return Find(m_Accounts, key); }
Account* AccountStore::ByName(std::string_view nickname) { return Find(m_ByName, FoldedName(nickname)); }
Account* AccountStore::ByDevice(const std::string& device) { return Find(m_ByDevice, device); }

Account* AccountStore::ByPublicId(std::string_view id) {
    uint64_t key = 0;
    if (!id.starts_with('u')) return nullptr;
    const auto [end, error] = std::from_chars(id.data() + 1, id.data() + id.size(), key);
    return error == std::errc() && end == id.data() + id.size() ? ByKey(key) : nullptr;
}

std::vector<Account*> AccountStore::StartingWith(std::string_view nickname, size_t most) {
    const std::string text = FoldedName(nickname);
    std::vector<Account*> found;
    for (auto next = m_ByName.lower_bound(text); next != m_ByName.end() && found.size() < most; ++next) {
        if (!next->first.starts_with(text)) break;
        found.push_back(next->second);
    }
    return found;
}

std::string AccountStore::DeviceHash(std::string_view user_id) const { return HashDevice(user_id, m_Salt); }

// --- Changing ---

Account* AccountStore::Add(Account account) {
    const uint64_t key = account.record.user_key = m_LastKey + 1;
    if (!Write({{key, AccountText(account)}})) return nullptr;
    m_LastKey = key;
    Account& added = *(m_Accounts[key] = std::make_unique<Account>(std::move(account)));
    Index(added);
    return &added;
}

void AccountStore::Rename(Account& account, std::string_view nickname) {
    Unindex(account);
    Put(account.record.nickname, nickname);
    account.changed = true;
    Index(account);
}

void AccountStore::MoveDevice(const std::string& device, Account& account) {
    if (Account* before = ByDevice(device)) {
        std::erase(before->devices, device);
        before->changed = true;
    }
    account.devices.push_back(device);
    account.changed = true;
    Index(account);
}

bool AccountStore::RemoveFile(const Account& account) {
    for (const auto& [key, other] : m_Accounts)
        for (auto* list : {&other->friends, &other->blocked, &other->asked_by})
            if (std::erase(*list, account.Key()) > 0) other->changed = true;
    if (Commit({{account.Key(), ""}})) return true;
    RollBack();
    return false;
}

void AccountStore::Remove(const Account& account) {
    const uint64_t key = account.Key();
    Unindex(account);
    m_Stored.erase(key);
    m_Accounts.erase(key);
}

// --- Storing ---

bool AccountStore::Commit() { return Commit({}); }

bool AccountStore::Commit(Texts texts) {
    std::vector<Account*> changed;
    for (const auto& [key, account] : m_Accounts) {
        if (!account->changed) continue;
        changed.push_back(account.get());
        if (std::string text = AccountText(*account); text != m_Stored[key]) texts.emplace(key, std::move(text));
    }
    if (!texts.empty() && !Write(texts)) return false;
    for (Account* account : changed) account->changed = false;
    return true;
}

void AccountStore::RollBack() {
    for (const auto& [key, account] : m_Accounts) {
        if (!account->changed) continue;
        Unindex(*account);
        *account = {};
        ReadAccount(m_Stored[key], *account);
        Index(*account);
    }
}

bool AccountStore::Write(const Texts& texts) {
    if (!m_Folder.empty()) {
        if (!EmptyJournal()) return false;
        if (texts.size() == 1) {
            if (!WriteFile(texts.begin()->first, texts.begin()->second)) return false;
        } else {
            std::ostringstream journal;
            for (const auto& [key, text] : texts) journal << key << ' ' << text.size() << '\n' << text;
            if (!Files::Write(m_Folder + kJournal, journal.view())) return false;
            m_Journal = texts;
            EmptyJournal();
        }
    }
    for (const auto& [key, text] : texts) m_Stored[key] = text;
    return true;
}

static bool RemoveIfThere(const std::string& path) { return Files::Remove(path) || errno == ENOENT; }

bool AccountStore::WriteFile(uint64_t key, const std::string& text) const {
    return text.empty() ? RemoveIfThere(Path(key)) : Files::Write(Path(key), text);
}

bool AccountStore::EmptyJournal() {
    if (m_Journal.empty()) return true;
    for (const auto& [key, text] : m_Journal)
        if (!WriteFile(key, text)) return false;
    if (!RemoveIfThere(m_Folder + kJournal)) return false;
    m_Journal.clear();
    return true;
}
