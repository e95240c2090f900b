#pragma once

#include <string>

// The account that logs in. Its id alone is enough to log in, so none of these texts may be written to a log.
struct CGameNetworkInfo {
    std::string account_id;
    std::string device_id;
    std::string sign_in_key;
    int device_code = 1;
    std::string record_mark;  // ends the names of an account's kept games; empty for the first account on this device

    std::string RecordsName() const { return account_id + record_mark; }
    // The names under which unfinished games are kept; a game against the computer has RecordsName()
    std::string PairGameName() const { return RecordsName() + "_two"; }
    std::string RankTestName() const { return RecordsName() + "_test"; }
    std::string RoomGameName() const { return RecordsName() + "_room"; }
    std::string WatchedGameName() const { return RecordsName() + "_watched"; }  // kept until it is saved or discarded

    bool LoadID();  // false: this device has no account yet
    void SaveID(const std::string& id);
    void SetGoogleID(const std::string& id);  // makes it the account id, and stores it
    void SetMD5ID(const std::string& id);     // makes it the device id
};
CGameNetworkInfo& Account();

// The current purchase, or the last one
struct CBuyItemInfo {
    int state = 0;         // 0 open, 1 bought, -1 failed
    bool pending = false;  // the user waits for its outcome
    std::string order_id{}, package_name{}, product_id{}, purchase_text{}, purchase_token{}, signature{};
    std::string second_store_text{};
};
CBuyItemInfo& Purchase();
