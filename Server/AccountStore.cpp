/*
 * Holds the accounts in memory, finds them by key, nickname or device, and keeps their files in
 * step. The constructor loads each file through Load and Keep. Later changes go through Change,
 * which notes the key; Commit then writes the accounts whose text differs, or RollBack restores
 * them from the texts last stored. The indexes point into m_Accounts and are built from nickname
 * and devices, so they must be updated along with these.
 */
#include "Server/AccountStore.h"

#include <unistd.h>

#include <algorithm>
#include <charconv>
#include <cstdio>
#include <stdexcept>
#include <utility>

#include "Engine/Files.h"
#include "Server/Log.h"
#include "Server/Secrets.h"

static constexpr const char *kFolder = "accounts/", *kEnding = ".account";
static constexpr const char* kLastKey = "accounts/last-key";  // holds the last key given out, also of a deleted account

static std::string FileOf(uint64_t key) { return kFolder + std::to_string(key) + kEnding; }

// --- The start ---

AccountStore::AccountStore(DataFolder& folder) : receipts(folder), m_Folder(folder), m_Salt(NewDeviceSalt()) {
    // Without a folder on disk the store starts empty, with the new salt from the initialiser.
    if (!folder.IsOnDisk()) return;
    const std::set<uint64_t> keys = folder.Numbers(kFolder, kEnding);
    ReadSalt(!keys.empty());
    for (uint64_t key : keys) Load(key);
    // The loop went through the keys in ascending order, so m_LastKey is the highest that has a
    // file. With files 3 and 5 and 8 as the last key, the next account gets 9. An empty text
    // counts as 0.
    m_LastKey = std::max<uint64_t>(m_LastKey, std::strtoull(folder.Read(kLastKey).c_str(), nullptr, 10));
    MoveOrders();
}

// An older server stored purchases in the accounts. They move to the receipts: otherwise they could be credited again.
void AccountStore::MoveOrders() {
    // Change adds no account to the map, so it may be called within this loop.
    for (const auto& [key, account] : m_Accounts) {
        if (account.orders.empty()) continue;
        for (const std::string& order : account.orders) receipts.Add(order, key);
        Change(account).orders.clear();
    }
    if (!m_Changed.empty() && !Commit()) throw std::runtime_error("Cannot write in the folder " + m_Folder.Path(""));
}

void AccountStore::ReadSalt(bool needed) {
    const std::string path = m_Folder.Path(kFolder) + "salt", salt = ReadText(path);
    // m_Salt already holds a new salt, which is kept and written only if there are no accounts
    // yet. Device hashes in existing accounts were made with the old one and would match nothing.
    if (IsDeviceSalt(salt))
        m_Salt = salt;
    else if (needed)
        throw std::runtime_error("The file " + path + " is missing or damaged: without it no player is recognised");
    else if (!Files::Write(path, m_Salt))
        throw std::runtime_error("Cannot write " + path);
}

void AccountStore::Load(uint64_t key) {
    // Set before any check, so that the key of a damaged file is not given out again.
    m_LastKey = key;
    Account account;
    const std::string text = m_Folder.Read(FileOf(key)), path = m_Folder.Path(FileOf(key));
    // Must come before ReadAccount, which would refuse the file too and have it treated as
    // damaged.
    if (IsOfLaterFormat(text)) throw std::runtime_error("A later version of the server has written " + path);
    // The key in the text must match the file's name, so a file copied under another number is
    // refused.
    if (!ReadAccount(text, account) || account.Key() != key) {
        std::fprintf(stderr, "The file %s is damaged: it is left as it is, and its player cannot log in\n",
                     path.c_str());
        m_Damaged = true;
        const AccountNames names = ReadNames(text);
        // The looks of its nickname stay reserved, so IsTaken keeps others from taking it.
        for (const std::u32string& look : LooksOf(names.nickname)) m_Looks.insert({look, key});
        m_DamagedDevices.insert(names.devices.begin(), names.devices.end());
        return;
    }
    // Made anew instead of using `text`: a file of the first format then counts as unchanged, and
    // is rewritten only when its account really changes.
    std::string stored = AccountText(account);
    Keep(std::move(account), std::move(stored));
}

const Account& AccountStore::Keep(Account account, std::string text) {
    const uint64_t key = account.Key();
    const Account& kept = m_Accounts[key] = std::move(account);
    Index(kept);
    HasStored(kept, std::move(text));
    return kept;
}

// --- Finding ---

void AccountStore::Index(const Account& account) {
    m_ByName[FoldedName(account.Name())] = &account;
    // The key is part of the entry because several accounts can share a look.
    for (const std::u32string& look : LooksOf(account.Name())) m_Looks.insert({look, account.Key()});
    for (const std::string& device : account.devices) m_ByDevice[device] = &account;
}

void AccountStore::Unindex(const Account& account) {
    // Removes only entries that still point to this account. If device D moved from account 3 to
    // 8, RollBack restores 3 first and D points to 3 again; unindexing 8 must then leave it.
    if (ByName(account.Name()) == &account) m_ByName.erase(FoldedName(account.Name()));
    for (const std::u32string& look : LooksOf(account.Name())) m_Looks.erase({look, account.Key()});
    for (const std::string& device : account.devices)
        if (ByDevice(device) == &account) m_ByDevice.erase(device);
}

const Account* AccountStore::ByKey(uint64_t key) const {
    const auto found = m_Accounts.find(key);
    return found == m_Accounts.end() ? nullptr : &found->second;
}

static const Account* Find(const std::map<std::string, const Account*>& map, const std::string& word) {
    const auto found = map.find(word);
    return found == map.end() ? nullptr : found->second;
}

const Account* AccountStore::ByName(std::string_view nickname) const { return Find(m_ByName, FoldedName(nickname)); }
const Account* AccountStore::ByDevice(const std::string& device) const { return Find(m_ByDevice, device); }

bool AccountStore::IsTaken(std::string_view nickname) {
    return std::ranges::any_of(LooksOf(nickname), [&](const std::u32string& look) {
        // Entries are sorted by look, then key. As 0 is the lowest key, this finds the first entry
        // of the look, whoever has it.
        const auto alike = m_Looks.lower_bound({look, 0});
        return alike != m_Looks.end() && alike->first == look;
    });
}

const Account* AccountStore::ByPublicId(std::string_view id) const {
    uint64_t key = 0;
    if (!id.starts_with('u')) return nullptr;
    // The digits must reach the end: "u12" gives 12, while "u", "u12x" and a number too large for
    // 64 bits give no account.
    const auto [end, error] = std::from_chars(id.data() + 1, id.data() + id.size(), key);
    return error == std::errc() && end == id.data() + id.size() ? ByKey(key) : nullptr;
}

std::vector<const Account*> AccountStore::StartingWith(std::string_view nickname, size_t most) const {
    const std::string text = FoldedName(nickname);
    std::vector<const Account*> found;
    // Names with the same beginning are neighbours in the sorted map, so the first one that
    // differs ends the search. An empty text matches every name, up to `most`.
    for (auto next = m_ByName.lower_bound(text); next != m_ByName.end() && found.size() < most; ++next) {
        if (!next->first.starts_with(text)) break;
        found.push_back(next->second);
    }
    return found;
}

std::string AccountStore::DeviceHash(std::string_view user_id) const { return HashDevice(user_id, m_Salt); }

// --- Changing ---

Account& AccountStore::Change(const Account& account) {
    // Every call has to be followed by Commit or RollBack; until then the change exists in memory
    // only.
    m_Changed.insert(account.Key());
    return m_Accounts.at(account.Key());
}

const Account* AccountStore::Add(Account account) {
    const uint64_t key = account.record.user_key = m_LastKey + 1;
    std::string text = AccountText(account);
    m_Folder.Put(FileOf(key), text);
    // Commits the folder directly, so changes noted in m_Changed are not written here. On failure
    // neither memory nor m_LastKey has changed, and the key is used for the next attempt.
    if (!m_Folder.Commit()) return nullptr;
    m_LastKey = key;
    const Account& added = Keep(std::move(account), std::move(text));
    if (!added.is_computer) Log(STDOUT_FILENO, "%s has created an account", added.Name().c_str());
    return &added;
}

void AccountStore::Rename(const Account& account, std::string_view nickname) {
    Log(STDOUT_FILENO, "%s has changed the nickname to %s", account.Name().c_str(), std::string(nickname).c_str());
    // Must run while the account still has its old nickname, from which the entries to remove are
    // worked out.
    Unindex(account);
    Put(Change(account).record.nickname, nickname);
    Index(account);
}

void AccountStore::MoveDevice(const std::string& device, const Account& account) {
    static constexpr size_t kDevicesMost = 20;
    // The former owner's index entry needs no removal, as Index overwrites it below. If the
    // account already has the device, it moves to the end of the list as the newest.
    if (const Account* before = ByDevice(device)) std::erase(Change(*before).devices, device);
    std::vector<std::string>& devices = Change(account).devices;
    if (devices.size() >= kDevicesMost) {  // the one that has had the account longest loses it
        m_ByDevice.erase(devices.front());
        devices.erase(devices.begin());
    }
    devices.push_back(device);
    Index(account);
}

void AccountStore::PutPlace(const Account& account) {
    // The field has 16 bits, so places beyond 65535 are shown as 65535. Change is not needed,
    // because AccountText leaves the ranking out.
    const int place = std::min(by_win_rate.PlaceOf(account.Key()), 65535);
    m_Accounts.at(account.Key()).record.ranking = static_cast<uint16_t>(place);
}

// Only the friends' lists change. Other lists may still hold the key, but it leads to no account, and is never given
// out again.
bool AccountStore::RemoveFile(const Account& account) {
    for (uint64_t key : account.friends)
        if (const Account* other = ByKey(key)) std::erase(Change(*other).friends, account.Key());
    // Otherwise Commit would write the account's text over the empty one below.
    m_Changed.erase(account.Key());
    m_Folder.Put(FileOf(account.Key()), "");
    m_Folder.Put(kLastKey, std::to_string(m_LastKey));
    if (Commit()) return true;
    // Gives the friends their lists back. The account itself leaves memory only through Remove.
    RollBack();
    return false;
}

void AccountStore::Remove(const Account& account) {
    // Copied because `account` refers into m_Accounts and is gone after the last erase.
    const uint64_t key = account.Key();
    Unindex(account);
    for (Standings* standings : {&by_win_rate, &by_stars, &by_level}) standings->Remove(key);
    m_Changed.erase(key);
    m_Stored.erase(key);
    m_Accounts.erase(key);
}

// --- Storing ---

void AccountStore::HasStored(const Account& account, std::string text) {
    for (Standings* standings : {&by_win_rate, &by_stars, &by_level}) standings->Update(account);
    m_Stored[account.Key()] = std::move(text);
}

bool AccountStore::Commit() {
    std::map<uint64_t, std::string> texts;
    for (uint64_t key : m_Changed) texts[key] = AccountText(m_Accounts.at(key));
    for (const auto& [key, text] : texts)
        if (text != m_Stored[key]) m_Folder.Put(FileOf(key), text);
    // m_Changed is kept on failure, so the caller can still roll back.
    if (!m_Folder.Commit()) return false;
    for (auto& [key, text] : texts) HasStored(m_Accounts.at(key), std::move(text));
    m_Changed.clear();
    receipts.Settle(true);
    return true;
}

void AccountStore::RollBack() {
    for (uint64_t key : std::exchange(m_Changed, {})) {
        Account& account = m_Accounts.at(key);
        Unindex(account);
        // Emptied first, because the text leaves out empty lists and unnamed zero bytes, which
        // would otherwise keep their changed values.
        account = {};
        ReadAccount(m_Stored[key], account);
        Index(account);
        // The text has no ranking, so it is taken from the standings again.
        PutPlace(account);
    }
    receipts.Settle(false);
}
