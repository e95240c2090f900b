#pragma once

#include <string>

// Who logs in. The account id is the login by itself: none of these texts may reach a log.
struct CGameNetworkInfo {
    std::string account_id;
    std::string device_id;
    std::string sign_in_key;
    int device_code = 1;
    std::string record_mark;  // ends the names of an account's kept games; the first account of this device has none

    std::string RecordsName() const { return account_id + record_mark; }
    // The names under which unfinished games are kept; a game against the computer has RecordsName()
    std::string PairGameName() const { return RecordsName() + "_two"; }
    std::string RankTestName() const { return RecordsName() + "_test"; }
    std::string RoomGameName() const { return RecordsName() + "_room"; }
    std::string WatchedGameName() const { return RecordsName() + "_watched"; }  // until he has said whether to save it

    bool LoadID();  // false: this device has no account yet
    void SaveID(const std::string& id);
    void SetGoogleID(const std::string& id);  // takes it as the account id and keeps it
    void SetMD5ID(const std::string& id);     // takes it as the device id
};
CGameNetworkInfo& Account();

// The purchase under way or done last
struct CBuyItemInfo {
    int state = 0;         // 0 open, 1 bought, -1 failed
    bool pending = false;  // the user waits for its outcome
    std::string order_id{}, package_name{}, product_id{}, purchase_text{}, purchase_token{}, signature{};
    std::string second_store_text{};
};
CBuyItemInfo& Purchase();
