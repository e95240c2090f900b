/*
 * Controls sounds that CSoundPlayer is already playing, and queues those it refuses. Stopping,
 * pausing, resuming and counting share one walk over the player's channels, which differs just in
 * the action applied to a match. Switches and volumes go to the player first and then, if asked,
 * to the settings. A CPlayQueue registers itself with the player, which can then call TryPlaying()
 * on it.
 */
#include "Spare/Services/SoundControl.h"

#include <vector>

#include "Engine/Audio.h"
#include "Engine/Settings.h"

static constexpr int kMusic = CSoundPlayer::kMusic, kEffects = CSoundPlayer::kEffects;
static CSoundPlayer& Player() { return CSoundPlayer::GetInst(); }

// Calls `act` for the playing sounds that match all members of `choice` that have a value, and
// returns their number. A member without a value is replaced by the very thing it is compared
// with, so it matches. {.id = 7} therefore searches both channels and all files for id 7.
int CSoundControl::ForEach(const SoundChoice& choice,
                           const std::function<void(CSoundPlayer::Channel&, const std::string&, int)>& act) {
    int met = 0;
    for (const int number : {kMusic, kEffects}) {
        if (choice.channel.value_or(number) != number) continue;
        CSoundPlayer::Channel& channel = Player().m_Channel[number];
        const auto playing = channel.playing;  // `act` may forget some
        for (const auto& [file, ids] : playing) {
            for (const int id : ids) {
                if (choice.file.value_or(file) != file || choice.id.value_or(id) != id) continue;
                act(channel, file, id);
                ++met;
            }
        }
    }
    return met;
}

int CSoundControl::Stop(const SoundChoice& choice) {
    return ForEach(choice, [](auto& channel, auto& file, int id) {
        Audio::Stop(id);
        // The player's record has to go as well, or the stopped sound would still be counted as
        // playing.
        CSoundPlayer::Forget(channel, file, id);
    });
}

int CSoundControl::Pause(const SoundChoice& choice) {
    return ForEach(choice, [](auto&, auto&, int id) { Audio::Pause(id); });
}

int CSoundControl::Resume(const SoundChoice& choice) {
    return ForEach(choice, [](auto&, auto&, int id) { Audio::Resume(id); });
}

int CSoundControl::GetPlayingCount(const SoundChoice& choice) {
    return ForEach(choice, [](auto&, auto&, int) {});
}

void CSoundControl::SetOnOff(int channel, bool on, bool save) {
    Player().SetOnOff(channel, on);
    if (!save) return;
    Settings::SetBool(Player().m_Channel[channel].key("_OnOff"), on);
    Settings::Flush();
}

void CSoundControl::SetVolume(int channel, float volume, bool save) {
    Player().SetVolume(channel, volume);
    if (!save) return;
    // Reads the volume back from the player, so that the setting holds what the player really
    // uses, even if that differs from the argument.
    Settings::SetFloat(Player().m_Channel[channel].key("_Volume"), Player().GetVolume(channel));
    Settings::Flush();
}

void CSoundControl::Save() {
    for (const CSoundPlayer::Channel& channel : Player().m_Channel) {
        Settings::SetBool(channel.key("_OnOff"), channel.on);
        Settings::SetFloat(channel.key("_Volume"), channel.volume);
    }
    // One flush after the loop covers both settings of all channels.
    Settings::Flush();
}

void My_PauseBGM() { CSoundControl::Pause({.channel = kMusic}); }
void My_ResumeBGM() { CSoundControl::Resume({.channel = kMusic}); }
void My_PauseSoundAll() { CSoundControl::Pause({.channel = kEffects}); }
void My_ResumeSoundAll() { CSoundControl::Resume({.channel = kEffects}); }
bool My_StopSound(int id) { return CSoundControl::Stop({.id = id}) > 0; }
// The choice names no id or channel, so all running copies of the file stop, not just one.
void My_StopSoundByIndex(int sound) { CSoundControl::Stop({.file = SoundFileName(sound)}); }
void My_SetBGMOnOff(bool on, bool save) { CSoundControl::SetOnOff(kMusic, on, save); }
void My_SetEffectOnOff(bool on, bool save) { CSoundControl::SetOnOff(kEffects, on, save); }
bool My_GetBGMOnOff() { return Player().GetOnOff(kMusic); }
bool My_GetEffectOnOff() { return Player().GetOnOff(kEffects); }
void My_SetBGMVolume(float volume, bool save) { CSoundControl::SetVolume(kMusic, volume, save); }
void My_SetEffectVolume(float volume, bool save) { CSoundControl::SetVolume(kEffects, volume, save); }
float My_GetBGMVolume() { return Player().GetVolume(kMusic); }
float My_GetEffectVolume() { return Player().GetVolume(kEffects); }
void My_SaveSoundOption() { CSoundControl::Save(); }
void My_LoadSoundOption() { Player().Load(); }

// ---- sounds that wait ----

CPlayQueue::CPlayQueue(int channel) : m_nChannel(channel) { Player().m_Waiting.push_back(this); }
// The player's m_Waiting holds bare pointers to queues, unlike the m_Waiting of this class, which
// holds sounds. A queue must leave that list before it dies, or the player would keep a dangling
// pointer.
CPlayQueue::~CPlayQueue() { std::erase(Player().m_Waiting, this); }

bool CPlayQueue::Play(const S_WAITING_INFO& sound) const {
    return Player().Play(m_nChannel, sound.file, sound.option, sound.loop, sound.on_start, sound.on_end);
}

// Tries the sound at once and stores a copy just when the channel refuses it.
void CPlayQueue::Push(const S_WAITING_INFO& sound) {
    if (!Play(sound)) m_Waiting.push_back(sound);
}

int CPlayQueue::TryPlaying() {
    int started = 0;
    // A sound leaves the queue after it has started, and the first refusal ends the loop, so the
    // order is kept. With three waiting and the second refused, one starts, two stay and the
    // result is 1.
    for (; !m_Waiting.empty() && Play(m_Waiting.front()); ++started) m_Waiting.pop_front();
    return started;
}
