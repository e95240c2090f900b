/*
 * Turns sound numbers and game events into files and plays them on two channels. A channel notes
 * the ids of its playing sounds under their file. Play() checks the switch, the free places and
 * the option against these notes and adds the new id. When a sound ends, its callback removes the
 * id and lets the waiting sounds try again.
 */
#include "Services/Sounds.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "Engine/Audio.h"
#include "Engine/Settings.h"
#include "State/ConfigInfo.h"

// My_PlayBGM() takes an index into this array.
static const std::array<std::string, 2> g_Music = {"sound/bgm_title.mp3", "sound/rain_bgm.mp3"};
static const char* g_Language = "k";  // of the count-down voices

// The letter must change before the preloading, because SoundFileName() builds the names of the
// voices from it. Only the voices are loaded, sounds 9 to 17 and 19 to 21, as no other file
// depends on the language.
void ChangeSoundFileName(bool preload) {
    g_Language = ByNation("k", "c", "j", "e");
    if (!preload) return;
    for (int i = kCount1; i < kClock; ++i) My_PreloadSound(i);
    for (int i = kPeriod1; i < kCoin; ++i) My_PreloadSound(i);
}

// With the letter "k", the kind "_num" and the number 3 this gives "sound/count/k_num3.mp3".
static std::string Voice(const char* kind, int number) {
    return std::string("sound/count/") + g_Language + kind + std::to_string(number) + ".mp3";
}

// The voices come first, because most of their numbers have no name in Sound: 11 lies two after
// kCount1 and is the spoken 3. A number outside the enum matches no case and ends in the empty
// name.
std::string SoundFileName(int sound) {
    if (sound >= kCount1 && sound < kClock) return Voice("_num", sound - kCount1 + 1);
    if (sound >= kPeriod1 && sound < kCoin) return Voice("_cho", sound - kPeriod1 + 1);
    switch (static_cast<Sound>(sound)) {
        case kClick: return "sound/ButtonClick.mp3";
        case kBlackWins: return "sound/Voice_BlackWin.mp3";
        case kWhiteWins: return "sound/Voice_Whitewin.mp3";
        case kWon: return "sound/GameWin.mp3";
        case kLost: return "sound/GameLose.mp3";
        case kRankUp: return "sound/GradeUp.mp3";
        case kRankDown: return "sound/GradeDown.mp3";
        case kStoneA: return "sound/alstoneset.mp3";
        case kStoneB: return "sound/alstoneset1.mp3";
        case kClock: return "sound/count/ClockTimer.mp3";
        case kCoin: return "sound/coin_up.mp3";
        case kStartKorean: return "sound/GameStart.mp3";
        case kStart: return "sound/GameStart2.mp3";
        case kRain: return "sound/rain_bgm.mp3";
        case kThunder: return "sound/thunder.mp3";
        // Both are handled by the ranges above. Listed here, they make the switch name every value
        // of Sound.
        case kCount1:
        case kPeriod1: break;
    }
    return "";
}

bool My_PlaySound(int sound, EPlayOption option, bool loop, SoundCall on_start, SoundCall on_end) {
    const std::string file = SoundFileName(sound);
    return !file.empty() && CSoundPlayer::GetInst().Play(CSoundPlayer::kEffects, file, option, loop,
                                                         std::move(on_start), std::move(on_end));
}

// The music channel has one place, so while a tune plays another is refused whatever the option.
// Call My_StopBGM() first to change the tune.
bool My_PlayBGM(int music, EPlayOption option, bool loop, SoundCall on_start, SoundCall on_end) {
    if (music < 0 || music >= static_cast<int>(g_Music.size())) return false;
    return CSoundPlayer::GetInst().Play(CSoundPlayer::kMusic, g_Music[music], option, loop, std::move(on_start),
                                        std::move(on_end));
}

// Lets the click of a button play to its end: the button may have opened the next screen, which stops all other sounds.
void My_StopSoundAll() { CSoundPlayer::GetInst().StopAll(CSoundPlayer::kEffects, SoundFileName(kClick)); }
void My_StopBGM() { CSoundPlayer::GetInst().StopAll(CSoundPlayer::kMusic); }

void My_PreloadSound(int sound) {
    if (const std::string file = SoundFileName(sound); !file.empty()) Audio::Preload(file);
}

// Choice 0 is silent. With 1, color 1 gets kStoneA and the other kStoneB; 2 swaps them, and 3
// gives kStoneA to both.
void PlayStone(int color) {
    const int choice = Stored::StoneSound.Get();
    if (choice == 0) return;
    const bool first = choice == 3 || (choice == 1 && color == 1) || (choice == 2 && color != 1);
    My_PlaySound(first ? kStoneA : kStoneB);
}

// With 3 left it plays sound 21, the last of the period voices; outside 1 to 3 it stays silent.
void PlayPeriods(int left) {
    if (left >= 1 && left <= 3) My_PlaySound(kPeriod1 + left - 1);
}

void PlayGameStart() { My_PlaySound(NationCode() == KOREAN ? kStartKorean : kStart); }

CSoundPlayer& CSoundPlayer::GetInst() {
    static CSoundPlayer player;
    return player;
}

// The stored settings must be readable before the first GetInst().
CSoundPlayer::CSoundPlayer() { Load(); }

// The keys look like "Sound_BGM_OnOff". Without a stored value a channel is on at full volume.
void CSoundPlayer::Load() {
    for (int i : {kMusic, kEffects}) {
        SetOnOff(i, Settings::GetBool(m_Channel[i].key("_OnOff"), true));
        SetVolume(i, Settings::GetFloat(m_Channel[i].key("_Volume"), 1));
    }
}

// Counts ids and not files, because one file can play several times at once.
int CSoundPlayer::Channel::count() const {
    int ids = 0;
    for (const auto& [file, playing_ids] : playing) ids += static_cast<int>(playing_ids.size());
    return ids;
}

bool CSoundPlayer::Play(int number, const std::string& file, EPlayOption option, bool loop, SoundCall on_start,
                        SoundCall on_end) {
    if (number != kMusic && number != kEffects) return false;
    Channel& channel = m_Channel[number];
    // A full channel refuses every sound, even one that would first stop others.
    if (!channel.on || GetPlayableCount(number) == 0) return false;
    if (option == kOnlyWhenSilent && channel.count() > 0) return false;
    if (option == kOnlyOnce && IsPlaying(number, file)) return false;
    // The comparison is true for the same file under kRestart and for all other files under
    // kAlone.
    if (option == kRestart || option == kAlone || option == kReplace)
        Stop(channel,
             [&](const std::string& other) { return option == kReplace || (other == file) == (option == kRestart); });
    // Under kAlone the same file was spared above and goes on, so no second copy starts.
    if (option == kAlone && IsPlaying(number, file)) return false;

    const int id = Audio::Play(file, loop, channel.volume);
    // A negative id means that nothing plays, so nothing is noted and no callback runs.
    if (id < 0) return false;
    channel.playing[file].insert(id);
    if (on_start) on_start(id, file);
    // The id is forgotten first, so that on_end and the waiting sounds already find the place
    // free.
    Audio::OnEnd(id, [this, number, on_end = std::move(on_end)](int ended, const std::string& name) {
        Forget(m_Channel[number], name, ended);
        if (on_end) on_end(ended, name);
        FinishCallback();
    });
    return true;
}

// Goes by index and reads the size anew each time, because a growing vector may move its elements.
void CSoundPlayer::FinishCallback() {
    for (std::size_t i = 0; i < m_Waiting.size(); ++i) m_Waiting[i]->TryPlaying();  // a sound that starts may add one
}

// Removes the ids at once instead of waiting for the end of the sounds, so that counts are right
// straight after it.
void CSoundPlayer::Stop(Channel& channel, const std::function<bool(const std::string& file)>& which) {
    for (auto it = channel.playing.begin(); it != channel.playing.end();) {
        if (!which(it->first)) {
            ++it;
            continue;
        }
        for (const int id : it->second) Audio::Stop(id);
        it = channel.playing.erase(it);
    }
}

// Finds nothing if Stop() was there before. An emptied set must go too, because IsPlaying() only
// asks whether the file has an entry.
void CSoundPlayer::Forget(Channel& channel, const std::string& file, int id) {
    const auto found = channel.playing.find(file);
    if (found == channel.playing.end()) return;
    found->second.erase(id);
    if (found->second.empty()) channel.playing.erase(found);
}

void CSoundPlayer::StopAll(int channel, const std::string& except) {
    Stop(m_Channel[channel], [&](const std::string& file) { return file != except; });
}

// Switching on again does not resume what was stopped.
void CSoundPlayer::SetOnOff(int channel, bool on) {
    m_Channel[channel].on = on;
    if (!on) StopAll(channel);
}

// Applies to the playing sounds as well as to later ones. 1.5 becomes 1, and -0.2 becomes 0.
void CSoundPlayer::SetVolume(int number, float volume) {
    Channel& channel = m_Channel[number];
    channel.volume = volume > 0 ? std::min(volume, 1.0f) : 0;  // NaN becomes 0
    for (const auto& [file, ids] : channel.playing)
        for (const int id : ids) Audio::SetVolume(id, channel.volume);
}

bool CSoundPlayer::GetOnOff(int channel) const { return m_Channel[channel].on; }
float CSoundPlayer::GetVolume(int channel) const { return m_Channel[channel].volume; }
int CSoundPlayer::GetPlayingCount(int channel) const { return m_Channel[channel].count(); }
bool CSoundPlayer::IsPlaying(int channel, const std::string& file) const {
    return m_Channel[channel].playing.count(file) > 0;
}

// The smaller of two limits counts: with 30 of 32 effects playing, 2 more may start, but only 1 if
// Audio has a single place left.
int CSoundPlayer::GetPlayableCount(int channel) const {
    return std::max(0,
                    std::min(m_Channel[channel].limit - GetPlayingCount(channel), Audio::Maximum() - Audio::Playing()));
}
