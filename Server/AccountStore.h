#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>

#include "Server/Account.h"
#include "Server/DataFolder.h"
#include "Server/Nickname.h"
#include "Server/Receipts.h"
#include "Server/Standings.h"

// All accounts, in memory and as one file each. A damaged file is reported and left as it is. What can be read of its
// nickname and devices stays taken, so that its player has the account again once the file is repaired.
class AccountStore {
public:
    explicit AccountStore(DataFolder& folder);  // throws without the salt, or if a later version has written a file

    const Account* ByKey(uint64_t key) const;
    const Account* ByName(std::string_view nickname) const;  // capitals do not matter
    const Account* ByDevice(const std::string& device) const;
    const Account* ByPublicId(std::string_view id) const;
    std::vector<const Account*> StartingWith(std::string_view nickname, size_t most) const;
    const std::map<uint64_t, Account>& All() const { return m_Accounts; }
    bool HasDamagedFiles() const { return m_Damaged; }
    bool IsOfDamaged(const std::string& device) const { return m_DamagedDevices.contains(device); }
    bool IsTaken(std::string_view nickname);  // whether an account has this name, or one that looks the same

    // The only function that returns an account that can be changed. The next commit stores the change; a later change
    // needs a new call.
    Account& Change(const Account& account);
    void Rename(const Account& account, std::string_view nickname);
    void MoveDevice(const std::string& device, const Account& account);
    void PutPlace(const Account& account);  // copies the place in the ranking to the record; this is not stored

    // Add and RemoveFile store at once. If that fails, they change nothing, and return nullptr or false.
    const Account* Add(Account account);
    bool RemoveFile(const Account& account);  // also removes the account from its friends' lists
    void Remove(const Account& account);      // after RemoveFile: removes the account from memory

    bool HasChanges() const { return !m_Changed.empty(); }
    bool Commit();    // stores the changed accounts, with everything else that was put into the folder
    void RollBack();  // restores the accounts as they were last stored

    Receipts receipts;
    Standings by_win_rate{WinRate};
    Standings by_stars{[](const Account& account) { return double(account.star_points); }};
    Standings by_level{[](const Account& account) { return double(account.level_points); }};

    // The hash of an account id. Files hold only the hash, so nobody can log in with what they read there.
    std::string DeviceHash(std::string_view user_id) const;

private:
    void ReadSalt(bool needed);
    void Load(uint64_t key);
    void MoveOrders();
    const Account& Keep(Account account, std::string text);
    void HasStored(const Account& account, std::string text);
    void Index(const Account& account);
    void Unindex(const Account& account);

    DataFolder& m_Folder;
    std::string m_Salt;
    std::map<uint64_t, Account> m_Accounts;
    std::map<std::string, const Account*> m_ByName, m_ByDevice;
    std::set<std::pair<std::u32string, uint64_t>> m_Looks;  // how the names look, and the keys of their accounts
    std::map<uint64_t, std::string> m_Stored;               // the texts of the accounts' files
    std::set<uint64_t> m_Changed;
    uint64_t m_LastKey = 0;
    bool m_Damaged = false;
    std::set<std::string> m_DamagedDevices;
};
