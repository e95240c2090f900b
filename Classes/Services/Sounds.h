#pragma once

#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

// Effects and music, each a channel with its own switch and volume. Main thread only.

enum Sound : int {
    kClick,
    kBlackWins,
    kWhiteWins,
    kWon,
    kLost,
    kRankUp,
    kRankDown,
    kStoneA,
    kStoneB,
    kCount1,  // to 17: the numbers 1 to 9, spoken
    kClock = 18,
    kPeriod1,  // to 21: the last periods, spoken
    kCoin = 22,
    kStartKorean,
    kStart,
    kRain,
    kThunder
};

// What a new sound does to those of its channel that are still playing
enum EPlayOption {
    kPlay,            // plays beside them
    kOnlyWhenSilent,  // plays only if nothing else is playing
    kOnlyOnce,        // plays unless the same file is playing
    kRestart,         // stops the same file first
    kAlone,           // stops all others; the same file goes on
    kReplace          // stops all
};

using SoundCall = std::function<void(int id, const std::string& file)>;

bool My_PlaySound(int sound, EPlayOption = kPlay, bool loop = false, SoundCall on_start = {}, SoundCall on_end = {});
bool My_PlayBGM(int music, EPlayOption, bool loop = false, SoundCall on_start = {}, SoundCall on_end = {});
void My_StopSoundAll();
void My_StopBGM();
void My_PreloadSound(int sound = kClick);
std::string SoundFileName(int sound);  // empty: no such sound

void PlayStone(int color);   // the stone sound chosen in the settings
void PlayPeriods(int left);  // says how many periods are left, if there are three or fewer
void PlayGameStart();        // the start signal; Korean has its own

// Gives the count-down voices the files of the chosen language.
void ChangeSoundFileName(bool preload);

// Sounds that wait for their turn. The app itself has none; `Spare/Services/SoundControl.h` has a queue of them.
class CWaitingSounds {
public:
    virtual ~CWaitingSounds() = default;
    virtual int TryPlaying() = 0;  // how many have started
};

// The two channels: 0 music, one at a time, 1 effects.
class CSoundPlayer {
public:
    enum { kMusic, kEffects };
    static CSoundPlayer& GetInst();

    bool Play(int channel, const std::string& file, EPlayOption, bool loop, SoundCall on_start, SoundCall on_end);
    void StopAll(int channel, const std::string& except = {});
    void SetOnOff(int channel, bool on);  // off stops what plays
    bool GetOnOff(int channel) const;
    void SetVolume(int channel, float volume);  // 0 to 1
    float GetVolume(int channel) const;
    int GetPlayingCount(int channel) const;
    bool IsPlaying(int channel, const std::string& file) const;
    int GetPlayableCount(int channel) const;  // how many more sounds it may start
    void Load();                              // switches and volumes, from the stored settings
    std::vector<CWaitingSounds*> m_Waiting;   // try again whenever a sound has ended

private:
    friend class CSoundControl;
    struct Channel {
        const char* name;
        int limit;
        bool on = true;
        float volume = 1;
        std::map<std::string, std::set<int>> playing{};  // file: ids
        int count() const;
        std::string key(const char* what) const { return std::string("Sound_") + name + what; }
    };
    CSoundPlayer();
    static void Stop(Channel&, const std::function<bool(const std::string& file)>& which);
    static void Forget(Channel&, const std::string& file, int id);
    void FinishCallback();  // a sound has ended
    Channel m_Channel[2] = {{"BGM", 1}, {"Effect", 32}};
};
