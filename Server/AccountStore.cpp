#include "Server/AccountStore.h"

#include <crypt.h>

#include <algorithm>
#include <charconv>
#include <cstdio>
#include <filesystem>
#include <stdexcept>

#include "Engine/Files.h"

// --- Secrets ---

static std::string Crypt(const std::string& secret, const std::string& setting) {
    const auto data = std::make_unique<crypt_data>();
    const char* hash = crypt_r(secret.c_str(), setting.c_str(), data.get());
    return hash && hash[0] != '*' ? hash : "";
}

static std::string NewSalt(const char* method, unsigned long effort) {
    char salt[CRYPT_GENSALT_OUTPUT_SIZE];
    return crypt_gensalt_rn(method, effort, nullptr, 0, salt, sizeof(salt)) ? salt : "";
}

std::string HashPassword(const std::string& password) { return Crypt(password, NewSalt("$y$", 3)); }

bool IsPassword(const std::string& password, const std::string& hash) {
    return !hash.empty() && Crypt(password, hash) == hash;
}

// Account ids are long and random, so a short computation is enough; it has to answer at every login.
static std::string NewDeviceSalt() { return NewSalt("$5$", 1000); }

std::string AccountStore::DeviceHash(std::string_view user_id) const {
    const std::string hash = Crypt(std::string(user_id), m_Salt);
    return hash.substr(hash.rfind('$') + 1);
}

// --- Names ---

static std::string Folded(std::string_view name) {
    std::string folded(name);
    for (char& c : folded)
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    return folded;
}

bool IsGoodNickname(std::string_view nickname) {
    if (nickname.size() > 31 || nickname.empty() || nickname.front() == ' ' || nickname.back() == ' ') return false;
    int characters = 0;
    for (size_t i = 0; i < nickname.size(); ++characters) {
        const auto lead = static_cast<unsigned char>(nickname[i]);
        if (lead < 0x20 || lead == 0x7F) return false;
        const size_t length = lead < 0x80 ? 1 : lead >= 0xC2 && lead < 0xE0 ? 2 : (lead & 0xF0) == 0xE0 ? 3
                              : lead >= 0xF0 && lead < 0xF5 ? 4 : 0;
        if (length == 0 || i + length > nickname.size()) return false;
        for (size_t k = 1; k < length; ++k)
            if ((static_cast<unsigned char>(nickname[i + k]) & 0xC0) != 0x80) return false;
        i += length;
    }
    return characters >= 2 && characters <= 12;
}

// --- The store ---

AccountStore::AccountStore(std::string folder) : m_Folder(std::move(folder)) {
    if (m_Folder.empty()) {
        m_Salt = NewDeviceSalt();
        return;
    }
    std::filesystem::create_directories(m_Folder);
    std::filesystem::permissions(m_Folder, std::filesystem::perms::owner_all);
    const std::string salt_path = m_Folder + "salt";
    if (const auto salt = Files::Read(salt_path)) {
        m_Salt.assign(salt->begin(), salt->end());
    } else {
        m_Salt = NewDeviceSalt();
        if (!Files::Write(salt_path, m_Salt)) throw std::runtime_error("Cannot write to " + m_Folder);
    }
    for (const std::string& name : Files::List(m_Folder)) {
        if (!name.ends_with(".account")) continue;
        const auto text = Files::Read(m_Folder + name);
        auto account = std::make_unique<Account>();
        if (!text || !ReadAccount({reinterpret_cast<const char*>(text->data()), text->size()}, *account)) {
            std::fprintf(stderr, "Skipped the unreadable file %s\n", name.c_str());
            continue;
        }
        Index(*account);
        m_LastKey = std::max(m_LastKey, account->Key());
        m_Accounts[account->Key()] = std::move(account);
    }
}

std::string AccountStore::Path(uint64_t key) const { return m_Folder + std::to_string(key) + ".account"; }

void AccountStore::Index(Account& account) {
    m_ByName[Folded(account.Name())] = &account;
    for (const std::string& device : account.devices) m_ByDevice[device] = &account;
}

template <class Map, class Key>
static Account* Find(const Map& map, const Key& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &*found->second;
}

Account* AccountStore::ByKey(uint64_t key) { return Find(m_Accounts, key); }
Account* AccountStore::ByName(std::string_view nickname) { return Find(m_ByName, Folded(nickname)); }
Account* AccountStore::ByDevice(const std::string& device) { return Find(m_ByDevice, device); }

Account* AccountStore::ByPublicId(std::string_view id) {
    uint64_t key = 0;
    if (!id.starts_with('u')) return nullptr;
    const auto [end, error] = std::from_chars(id.data() + 1, id.data() + id.size(), key);
    return error == std::errc() && end == id.data() + id.size() ? ByKey(key) : nullptr;
}

std::vector<Account*> AccountStore::StartingWith(std::string_view nickname, size_t most) {
    const std::string text = Folded(nickname);
    std::vector<Account*> found;
    for (auto next = m_ByName.lower_bound(text); next != m_ByName.end() && found.size() < most; ++next) {
        if (!next->first.starts_with(text)) break;
        found.push_back(next->second);
    }
    return found;
}

Account* AccountStore::Add(Account account) {
    account.record.user_key = m_LastKey + 1;
    auto owned = std::make_unique<Account>(std::move(account));
    if (!Store(*owned)) return nullptr;
    Account& added = *owned;
    m_Accounts[++m_LastKey] = std::move(owned);
    Index(added);
    return &added;
}

bool AccountStore::Store(Account& account) {
    if (!m_Folder.empty() && !Files::Write(Path(account.Key()), AccountText(account))) {
        std::fprintf(stderr, "Cannot store account %llu\n", static_cast<unsigned long long>(account.Key()));
        return false;
    }
    account.changed = false;
    return true;
}

void AccountStore::Rename(Account& account, std::string_view nickname) {
    m_ByName.erase(Folded(account.Name()));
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

void AccountStore::Remove(Account& account) {
    const uint64_t key = account.Key();
    for (const auto& [other_key, other] : m_Accounts)
        for (auto* list : {&other->friends, &other->blocked, &other->asked_by})
            if (std::erase(*list, key) > 0) other->changed = true;
    m_ByName.erase(Folded(account.Name()));
    for (const std::string& device : account.devices) m_ByDevice.erase(device);
    if (!m_Folder.empty()) Files::Remove(Path(key));
    m_Accounts.erase(key);
}

void AccountStore::StoreChanged(bool house_too) {
    for (const auto& [key, account] : m_Accounts)
        if (account->changed && (house_too || !account->house)) Store(*account);
}
