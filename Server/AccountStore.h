#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "Server/Account.h"

// All accounts, in memory and as one file each in the data folder. A file is written whole or not at all.
class AccountStore {
public:
    explicit AccountStore(std::string folder);  // ends in a slash; empty: nothing is kept

    Account* ByKey(uint64_t key);
    Account* ByName(std::string_view nickname);  // capitals do not matter
    Account* ByDevice(const std::string& device);
    Account* ByPublicId(std::string_view id);
    std::vector<Account*> StartingWith(std::string_view nickname, size_t most);
    const std::map<uint64_t, std::unique_ptr<Account>>& All() const { return m_Accounts; }

    // Both are on disk when they answer, or nothing has happened: nullptr, false.
    Account* Add(Account account);
    bool Store(Account& account);

    void Rename(Account& account, std::string_view nickname);
    void MoveDevice(const std::string& device, Account& account);
    void Remove(Account& account);

    void StoreChanged(bool house_too);  // those of the house change all the time and can wait

    // The hash of an account id: whoever reads the files cannot log in with it.
    std::string DeviceHash(std::string_view user_id) const;

private:
    std::string Path(uint64_t key) const;
    void Index(Account& account);

    std::string m_Folder;
    std::string m_Salt;
    std::map<uint64_t, std::unique_ptr<Account>> m_Accounts;
    std::map<std::string, Account*> m_ByName, m_ByDevice;
    uint64_t m_LastKey = 0;
};

bool IsGoodNickname(std::string_view nickname);  // 2 to 12 characters within 31 bytes

std::string HashPassword(const std::string& password);  // with a salt of its own
bool IsPassword(const std::string& password, const std::string& hash);
