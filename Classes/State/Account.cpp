/*
 * Keeps the account id on the device in two places, a file and the settings, and holds one account
 * and one purchase for the whole program.
 */
#include "State/Account.h"

#include "GameLogic/FileStore.h"
#include "State/Settings.h"

static constexpr char kAccountFile[] = "badukdata.dat";

bool CGameNetworkInfo::LoadID() {
    // One byte more than is read, so the text keeps its final NUL.
    char text[257] = {};
    // The file comes first; the settings are asked only when it yields nothing.
    const std::string id = vantix_fileread(kAccountFile, text, 256, true) > 0 ? text : Stored::AccountId.Get();
    if (id.empty()) return false;
    account_id = id;
    return true;
}

void CGameNetworkInfo::SaveID(const std::string& id) {
    vantix_filesave(kAccountFile, id.data(), static_cast<int>(id.size()), true);
    Stored::AccountId.Set(id);
}

void CGameNetworkInfo::SetGoogleID(const std::string& id) {
    account_id = id;
    SaveID(id);
}

void CGameNetworkInfo::SetMD5ID(const std::string& id) { device_id = id; }

CGameNetworkInfo& Account() {
    static CGameNetworkInfo account;
    return account;
}

CBuyItemInfo& Purchase() {
    static CBuyItemInfo purchase;
    return purchase;
}
