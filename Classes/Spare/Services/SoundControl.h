#pragma once

#include <deque>
#include <optional>

#include "Services/Sounds.h"

// More say over the sounds than the screens need: pausing, stopping a single one, keeping switches and volumes, and a
// queue for sounds that must not be lost.

// Which sounds: a member without a value stands for any. {} means all sounds, {.channel = kMusic} the music.
struct SoundChoice {
    std::optional<int> channel{};
    std::optional<std::string> file{};
    std::optional<int> id{};
};

class CSoundControl {
public:
    // Each returns how many sounds it has found. A paused sound still counts as playing.
    static int Stop(const SoundChoice&);
    static int Pause(const SoundChoice&);
    static int Resume(const SoundChoice&);
    static int GetPlayingCount(const SoundChoice&);

    static void SetOnOff(int channel, bool on, bool save);
    static void SetVolume(int channel, float volume, bool save);
    static void Save();  // all that CSoundPlayer::Load() reads

private:
    static int ForEach(const SoundChoice&,
                       const std::function<void(CSoundPlayer::Channel&, const std::string& file, int id)>&);
};

void My_PauseBGM();
void My_ResumeBGM();
void My_PauseSoundAll();
void My_ResumeSoundAll();
bool My_StopSound(int id);
void My_StopSoundByIndex(int sound);
void My_SetBGMOnOff(bool on, bool save);
void My_SetEffectOnOff(bool on, bool save);
bool My_GetBGMOnOff();
bool My_GetEffectOnOff();
void My_SetBGMVolume(float volume, bool save);
void My_SetEffectVolume(float volume, bool save);
float My_GetBGMVolume();
float My_GetEffectVolume();
void My_SaveSoundOption();
void My_LoadSoundOption();

// Plays on a channel. What the channel refuses waits, and is tried again in its order whenever a sound ends.
class CPlayQueue : public CWaitingSounds {
public:
    struct S_WAITING_INFO {
        std::string file;
        EPlayOption option = kPlay;
        bool loop = false;
        SoundCall on_start{}, on_end{};
    };
    explicit CPlayQueue(int channel);
    ~CPlayQueue() override;
    CPlayQueue(const CPlayQueue&) = delete;
    CPlayQueue& operator=(const CPlayQueue&) = delete;

    void Push(const S_WAITING_INFO& sound);
    int TryPlaying() override;
    int GetWaitingCount() const { return static_cast<int>(m_Waiting.size()); }

private:
    bool Play(const S_WAITING_INFO& sound) const;
    int m_nChannel;
    std::deque<S_WAITING_INFO> m_Waiting;
};
