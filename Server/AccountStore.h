#pragma once

#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

#include "Server/Account.h"
#include "Server/DataFolder.h"
#include "Server/Nickname.h"
#include "Server/Receipts.h"
#include "Server/Standings.h"

// All accounts, in memory and as one file each. A damaged file is named in the log and left as it is; what can be read
// of its nickname and devices stays taken, so that its player finds it again when it has been mended.
class AccountStore {
public:
    explicit AccountStore(DataFolder& folder);  // throws without its salt, and when a later version wrote a file

    Account* ByKey(uint64_t key);
    Account* ByName(std::string_view nickname);  // capitals do not matter
    Account* ByDevice(const std::string& device);
    Account* ByPublicId(std::string_view id);
    std::vector<Account*> StartingWith(std::string_view nickname, size_t most);
    const std::map<uint64_t, std::unique_ptr<Account>>& All() const { return m_Accounts; }
    bool HasDamagedFiles() const { return m_Damaged; }
    bool IsOfDamaged(const std::string& device) const { return m_DamagedDevices.contains(device); }
    bool IsTaken(std::string_view nickname);  // or one that looks the same

    void Rename(Account& account, std::string_view nickname);
    void MoveDevice(const std::string& device, Account& account);

    // These are stored when they answer, or nothing has happened: nullptr, false.
    Account* Add(Account account);
    bool RemoveFile(const Account& account);  // and takes him off everybody's lists
    void Remove(const Account& account);      // from memory, after that

    bool Commit();    // stores the accounts that have changed, with all else that has been put
    void RollBack();  // makes them what is stored

    Receipts receipts;
    Standings by_win_rate{WinRate};
    Standings by_stars{[](const Account& account) { return double(account.star_points); }};
    Standings by_level{[](const Account& account) { return double(account.level_points); }};

    // The hash of an account id: whoever reads the files cannot log in with it.
    std::string DeviceHash(std::string_view user_id) const;

private:
    void ReadSalt(bool needed);
    void Load(uint64_t key);
    void MoveOrders();
    Account& Keep(std::unique_ptr<Account> account, std::string text);
    void HasStored(Account& account, std::string text);
    void Index(Account& account);
    void Unindex(const Account& account);

    DataFolder& m_Folder;
    std::string m_Salt;
    std::map<uint64_t, std::unique_ptr<Account>> m_Accounts;
    std::map<std::string, Account*> m_ByName, m_ByDevice;
    std::set<std::pair<std::u32string, uint64_t>> m_Looks;  // of their names, and whose
    std::map<uint64_t, std::string> m_Stored;               // their texts
    std::vector<uint64_t> m_Changed;
    uint64_t m_LastKey = 0;
    bool m_Damaged = false;
    std::set<std::string> m_DamagedDevices;
};
