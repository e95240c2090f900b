#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "Server/Account.h"
#include "Server/Nickname.h"

// All accounts, in memory and as one file each. What changes together is stored together or not at all: when it is
// more than one file, all of it goes into a journal first, which the next start reads should this run end halfway.
// A damaged file is named in the log and left as it is.
class AccountStore {
public:
    explicit AccountStore(std::string folder);  // ends in a slash; empty: nothing is kept. Throws without its salt

    Account* ByKey(uint64_t key);
    Account* ByName(std::string_view nickname);  // capitals do not matter
    Account* ByDevice(const std::string& device);
    Account* ByPublicId(std::string_view id);
    std::vector<Account*> StartingWith(std::string_view nickname, size_t most);
    const std::map<uint64_t, std::unique_ptr<Account>>& All() const { return m_Accounts; }
    bool HasDamagedFiles() const { return m_Damaged; }

    void Rename(Account& account, std::string_view nickname);
    void MoveDevice(const std::string& device, Account& account);

    // These are on disk when they answer, or nothing has happened: nullptr, false.
    Account* Add(Account account);
    bool RemoveFile(const Account& account);  // and takes him off everybody's lists
    void Remove(const Account& account);      // from memory, after that

    bool Commit();    // stores the accounts that have changed
    void RollBack();  // makes them what is stored

    // The hash of an account id: whoever reads the files cannot log in with it.
    std::string DeviceHash(std::string_view user_id) const;

private:
    using Texts = std::map<uint64_t, std::string>;  // of files, by key; an empty one: the file goes

    std::string Path(uint64_t key) const;
    void ReadSalt(bool needed);
    void ReadJournal();
    void Load(uint64_t key);
    void Index(Account& account);
    void Unindex(const Account& account);
    bool Commit(Texts texts);
    bool Write(const Texts& texts);
    bool WriteFile(uint64_t key, const std::string& text) const;
    bool EmptyJournal();

    std::string m_Folder;
    std::string m_Salt;
    std::map<uint64_t, std::unique_ptr<Account>> m_Accounts;
    std::map<std::string, Account*> m_ByName, m_ByDevice;
    Texts m_Stored;
    Texts m_Journal;  // stored, but not in its own files yet
    uint64_t m_LastKey = 0;
    bool m_Damaged = false;
};
