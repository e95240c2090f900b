#include "Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <map>
#include <memory>
#include <utility>
#include <vector>

#include "Clock.h"
#include "Files.h"
#include "Script.h"

namespace Audio {

constexpr int kMost = 32;
constexpr int kFadeMilliseconds = 60;  // music that is cut off without a fade clicks
constexpr int kRate = 44100, kBytesASecond = kRate * 2 * 2;

using Samples = std::shared_ptr<Mix_Chunk>;

// The end of a sound is worked out here, by the app's clock, and not reported by the device. So it arrives on the main
// thread, also without a device and at any speed of the clock.
struct Sound {
    std::string file;
    Samples samples;
    int channel;                                      // -1: the mixer had none free, and the sound is silent
    double ends;                                      // clock time
    double left = 0;                                  // while paused
    bool loop = false, paused = false, held = false;  // held: paused by PauseAll()
    std::function<void(int, const std::string&)> on_end;
};

static std::map<int, Sound>& Sounds() {
    static auto* sounds = new std::map<int, Sound>;
    return *sounds;
}

static std::map<std::string, Samples>& Cache() {
    static auto* cache = new std::map<std::string, Samples>;
    return *cache;
}

// The mixer's channel of a sound, or -1 if another sound has taken it already
static int Channel(const Sound& sound) {
    return sound.channel >= 0 && Mix_GetChunk(sound.channel) == sound.samples.get() ? sound.channel : -1;
}

constexpr double kSilence = 60;  // seconds after which the device is closed: an open one keeps the sound system awake
constexpr double kNextTry = 10;  // seconds until a lost device is looked for again

static bool g_open = false;
static double g_heard = 0;  // clock time of the last sound

static bool OpenDevice() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
    // always the same format, so that loaded sounds also suit the next device
    if (Mix_OpenAudioDevice(kRate, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0) return true;
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    return false;
}

static bool OpenSilence() {
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
    const bool open = OpenDevice();
    SDL_ResetHint(SDL_HINT_AUDIODRIVER);
    return open;
}

// Looks for a lost device again, because the sound server may only be restarting. If there never was a device, it does
// not look again, because that takes long.
static bool Open() {
    static bool silent = false, heard = false;
    static double next_try = 0;
    const bool tries = Clock::Now() >= next_try;
    if (g_open && !(silent && tries)) return true;
    CloseDevice();
    silent = !(tries && OpenDevice());
    heard = heard || !silent;
    if (silent && tries) {
        std::fprintf(stderr, "No sound: %s\n", SDL_GetError());
        next_try = heard ? Clock::Now() + kNextTry : INFINITY;
    }
    if (silent && !OpenSilence()) return false;
    Mix_AllocateChannels(2 * kMost);  // twice as many, because the device still plays sounds that are over by the clock
    g_heard = Clock::Now();
    return g_open = true;
}

static Samples Load(const std::string& file) {
    if (const auto found = Cache().find(file); found != Cache().end()) return found->second;
    if (!Open()) return nullptr;
    const auto data = Files::Read(Files::FullPath(file));
    if (!data) return nullptr;
    Mix_Chunk* chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(data->data(), static_cast<int>(data->size())), 1);
    const Samples samples(chunk, [](Mix_Chunk* chunk) {
        if (chunk) Mix_FreeChunk(chunk);
    });
    if (!chunk || chunk->alen == 0) return nullptr;
    return Cache()[file] = samples;
}

int Play(const std::string& file, bool loop, float volume) {
    if (Playing() >= kMost) return -1;
    const Samples samples = Load(file);
    if (!samples || !Open()) return -1;
    static int last = 0;
    const int id = ++last;
    const int channel = Mix_PlayChannel(-1, samples.get(), loop ? -1 : 0);
    Sounds()[id] = {.file = file,
                    .samples = samples,
                    .channel = channel,
                    .ends = Clock::Now() + static_cast<double>(samples->alen) / kBytesASecond,
                    .loop = loop,
                    .on_end = {}};
    SetVolume(id, volume);
    Script::Log("sound " + file);
    return id;
}

static Sound* Find(int id) {
    const auto found = Sounds().find(id);
    return found != Sounds().end() ? &found->second : nullptr;
}

void Stop(int id) {
    const Sound* sound = Find(id);
    if (!sound) return;
    if (const int channel = Channel(*sound); channel >= 0) {
        const bool long_enough = sound->samples->alen > kBytesASecond && !sound->paused;
        long_enough ? Mix_FadeOutChannel(channel, kFadeMilliseconds) : Mix_HaltChannel(channel);
    }
    Sounds().erase(id);
}

void StopAll() {
    while (!Sounds().empty()) Stop(Sounds().begin()->first);
}

void Pause(int id) {
    Sound* sound = Find(id);
    if (!sound || sound->paused) return;
    sound->paused = true;
    sound->left = sound->ends - Clock::Now();
    if (const int channel = Channel(*sound); channel >= 0) Mix_Pause(channel);
}

void Resume(int id) {
    Sound* sound = Find(id);
    if (!sound || !sound->paused) return;
    sound->paused = sound->held = false;
    sound->ends = Clock::Now() + sound->left;
    if (const int channel = Channel(*sound); channel >= 0) Mix_Resume(channel);
}

void PauseAll() {
    for (auto& [id, sound] : Sounds()) {
        if (sound.paused) continue;
        Pause(id);
        sound.held = true;
    }
}

void ResumeAll() {
    for (auto& [id, sound] : Sounds())
        if (sound.held) Resume(id);
}

void SetVolume(int id, float volume) {
    const Sound* sound = Find(id);
    const int channel = sound ? Channel(*sound) : -1;
    if (channel < 0) return;
    const float loud = volume > 0 ? std::min(volume, 1.0f) : 0;
    Mix_Volume(channel, static_cast<int>(std::lround(loud * MIX_MAX_VOLUME)));
}

void OnEnd(int id, std::function<void(int, const std::string&)> call) {
    if (Sound* sound = Find(id)) sound->on_end = std::move(call);
}

void Preload(const std::string& file) { Load(file); }
void UncacheAll() { Cache().clear(); }
int Playing() { return static_cast<int>(Sounds().size()); }
int Maximum() { return kMost; }

void CloseDevice() {
    if (!g_open) return;
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    g_open = false;
}

void Step() {
    if (Playing() > 0) g_heard = Clock::Now();
    if (Clock::Now() - g_heard > kSilence) CloseDevice();
    std::vector<int> ended;
    for (const auto& [id, sound] : Sounds())
        if (!sound.loop && !sound.paused && Clock::Now() >= sound.ends) ended.push_back(id);
    for (const int id : ended) {
        const auto found = Sounds().find(id);  // the end of another sound may have stopped it
        if (found == Sounds().end()) continue;
        const Sound sound = std::move(found->second);
        Sounds().erase(found);
        if (sound.on_end) sound.on_end(id, sound.file);
    }
}

void End() {
    StopAll();
    UncacheAll();
    CloseDevice();
}

}  // namespace Audio
