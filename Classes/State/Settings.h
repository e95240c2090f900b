#pragma once

#include <string>
#include <type_traits>

#include "Engine/Settings.h"
#include "State/Rank.h"

enum ACCOUNT_CHOICE {      // Stored::SyncType: whether the user has chosen an account for this device
    CHOICE_OPEN = -1,      // not yet
    CHOICE_FORGOTTEN = 0,  // the user has given it up, and is asked again
    CHOICE_MADE = 1,
    CHOICE_BY_KEY = 2  // the account of another device, whose id is Stored::DeviceKey
};

// The stored settings of the app, each key once. Get() returns the default when the key is missing or its value out of
// range; Set() writes and flushes. Main thread only.
namespace Stored {

template <class T>
class Setting {
public:
    Setting(const char* key, T fallback) : m_Key(key), m_Fallback(fallback) {}
    Setting(const char* key, T fallback, T lowest, T highest)
        : m_Key(key), m_Fallback(fallback), m_Lowest(lowest), m_Highest(highest), m_Limited(true) {}

    T Get() const {
        const T value = Read();
        return m_Limited && (value < m_Lowest || value > m_Highest) ? m_Fallback : value;
    }
    void Set(const T& value) const {
        if constexpr (std::is_same_v<T, bool>) Settings::SetBool(m_Key, value);
        if constexpr (std::is_same_v<T, int>) Settings::SetInt(m_Key, value);
        if constexpr (std::is_same_v<T, std::string>) Settings::SetString(m_Key, value);
        Settings::Flush();
    }

private:
    T Read() const {
        if constexpr (std::is_same_v<T, bool>) return Settings::GetBool(m_Key, m_Fallback);
        if constexpr (std::is_same_v<T, int>) return Settings::GetInt(m_Key, m_Fallback);
        if constexpr (std::is_same_v<T, std::string>) return Settings::GetString(m_Key, m_Fallback);
    }

    const char* m_Key;
    T m_Fallback, m_Lowest{}, m_Highest{};
    bool m_Limited = false;
};

using Flag = Setting<bool>;
using Number = Setting<int>;
using Text = Setting<std::string>;

inline const Number Resolution{"Resolution", 1};  // 0: design size of 960 by 540
inline const Number Ratio{"Ratio", 1};            // 1 show all, 0 exact fit; applies from the next start
inline const Number Nation{"NationCode", -1};     // -1: not chosen yet
inline const Number Language{"LANGUAGE", 1};      // always Nation + 1
inline const Number Board{"Display1", 1, 0, 4};   // board picture
inline const Number Stones{"Display2", 1, 0, 4};  // stone pictures
inline const Number StoneSound{"Display3", 1, 0, 4};
inline const Flag Effects{"SoundFlag0", true};
inline const Flag Music{"SoundFlagBGM", true};
inline const Flag Rain{"RainBGMFlag", false};
inline const Flag JudgeUse{"JudgeUse", false};  // the user has been told the price of an estimate
inline const Flag ReverseOffer{"GameReverseFlag", true};
inline const Text ReverseDate{"GameReverse_Date", ""};
inline const Flag FriendAlarm{"FriendAlarm", true};  // tell the user at the login how many friends are online
inline const Flag PassHelp{"OneRest", false};        // help already seen
inline const Flag PlaceHelp{"ChakSu", false};
inline const Flag ConfirmStones{"chaksuType", false};
inline const Number SoloBoard{"SoloBoard", 5, 0, 5};  // of the last game against the computer: 9 lines, 11, ..., 19
inline const Number SoloLevel{"SoloLevel", SOLO_NORMAL, 0, SOLO_LEVELS - 1};
inline const Number PairBoard{"PairBoard", 5, 0, 5};  // of the last game of two players on this device
inline const Text NoticeDate{"Notice_Date", ""};
inline const Number NoticeLength{"Notice_Len", 0};
inline const Text TimeSetupDate{"TimeSetup_Date", ""};  // day of the last change: one a day is allowed
inline const Number SyncType{"AccountSyncType", CHOICE_OPEN};
inline const Text DeviceKey{"Device_Key", ""};     // if longer than 31 characters, it is the device id
inline const Text AccountId{"id", ""};             // second copy of the account file
inline const Text RecordOwner{"RecordOwner", ""};  // key of the account whose kept games have no mark in their names
inline const Text Withdrawn{"Withdrawn", ""};      // the account to delete: its id and the mark of its kept games
inline const Number SavedAIType{"SaveAIType", 0};
inline const Number CertFlag{"CertFlag", 1};  // 0: a passed rank test has still to be sent
inline const Number CertRank{"CertRank", 9};
inline const Text CertOwner{"CertOwner", ""};  // key of the account that has passed the rank test

}  // namespace Stored
