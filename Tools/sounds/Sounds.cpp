// Makes the app's sounds: effects and music by recipe, voices by the speech program, all packed as MP3.
//   make_sounds <table of voices> <output folder> <folder for unpacked sounds>
// The unpacked sounds are kept, so that only those that changed are packed again.
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <iterator>
#include <map>
#include <sstream>
#include <string>
#include <thread>
#include <vector>

#include "Synth.h"

namespace fs = std::filesystem;

namespace {

struct Recipe {
    std::string file;
    double loudness;  // in decibels, of its loudest tenth of a second
    std::function<Stereo()> make;
};

// Stones, clicks and coins are heard hundreds of times a day: they stay quieter than sounds with a message.
constexpr double kVoice = -15, kSignal = -16, kStone = -19, kCoin = -23, kMusic = -18, kClick = -26, kThunder = -21,
                 kWeather = -27;

// --- Wood and small sounds -------------------------------------------------------------------------------------------

// A stone of slate or shell on a thick board of kaya: the click of the stone, the dry knock of the wood, the hollow
// below it, and the edge that touches a moment before the face.
Stereo Stone(float pitch, uint32_t seed) {
    const std::vector<Mode> wood = {
        {176 * pitch, .35f, .036f},  {262 * pitch, .90f, .032f},  {418 * pitch, .70f, .025f},
        {633 * pitch, .90f, .020f},  {941 * pitch, .75f, .014f},  {1490 * pitch, .65f, .009f},
        {2310 * pitch, .50f, .006f}, {3720 * pitch, .34f, .004f}, {6150 * pitch, .18f, .003f}};
    Wave wave;
    Strike(wave, 0, wood, 0.22f);
    Mix(wave, Hiss(seed, 0.003f, 1800, 9000), 0, 0.5f);
    Strike(wave, 0.007, wood);
    Mix(wave, Hiss(seed + 1, 0.005f, 1500, 8000), 0.007, 1.2f);
    return Room(wave, 0.05f, 0.04f, 0.03);
}

Stereo ButtonClick() {
    Wave wave;
    Mix(wave, Hiss(3, 0.015f, 700, 4500), 0, 0.35f);
    Glide(wave, 0, 900, 500, 0.055f, 0.8f);
    return {wave, wave};
}

Stereo ClockTick() {
    Wave wave;
    Strike(wave, 0, {{1900, .6f, .006f}, {3150, .5f, .004f}, {820, .4f, .010f}});
    Mix(wave, Hiss(4, 0.004f, 2000, 9000), 0, 0.4f);
    return {wave, wave};
}

// --- Signals ---------------------------------------------------------------------------------------------------------

void Cut(Wave& wave, double seconds) {
    wave.resize(std::min(wave.size(), static_cast<size_t>(seconds * kRate)));
    Fade(wave, 0, 0.25);
}

void Bell(Wave& wave, double at, float hertz, float seconds, float volume) {
    Strike(wave, at,
           {{hertz, 1, seconds},
            {hertz * 2.0f, .45f, seconds * .6f},
            {hertz * 3.01f, .22f, seconds * .35f},
            {hertz * 4.17f, .12f, seconds * .2f},
            {hertz * 5.43f, .07f, seconds * .12f}},
           volume);
}

// A round, dark tone that swells instead of ringing
void Hum(Wave& wave, double at, float hertz, float seconds, float volume) {
    Wave tone;
    Strike(tone, 0, {{hertz, 1, seconds / 3}, {hertz * 2, .25f, seconds / 5}, {hertz * 3, .06f, seconds / 8}});
    Cut(tone, seconds);
    Fade(tone, 0.035, 0);
    Mix(wave, tone, at, volume);
}

float Note(int semitones) { return 440 * std::pow(2.0f, semitones / 12.0f); }  // from the tuning fork's A

Stereo Won() {
    Wave wave;
    const int chord[] = {-2, 2, 5, 10};
    for (int i = 0; i < 4; ++i) Bell(wave, 0.11 * i, Note(chord[i]), 0.34f, i == 3 ? 1 : 0.75f);
    Cut(wave, 1.5);
    return Room(wave, 0.5f, 0.25f, 0.5);
}

Stereo Lost() {
    Wave wave;
    const int fall[] = {2, -2, -5};
    for (int i = 0; i < 3; ++i) Hum(wave, 0.28 * i, Note(fall[i]), i == 2 ? 1.1f : 0.6f, 1);
    return Room(wave, 0.4f, 0.2f, 0.4);
}

Stereo RankUp() {
    Wave wave;
    const int scale[] = {-2, 0, 2, 5, 7, 10};
    for (int i = 0; i < 6; ++i) Bell(wave, 0.085 * i, Note(scale[i]), i == 5 ? 0.42f : 0.16f, 0.8f);
    for (int below : {-2, 5}) Bell(wave, 0.085 * 5, Note(below), 0.4f, 0.5f);
    Cut(wave, 1.8);
    return Room(wave, 0.5f, 0.25f, 0.5);
}

Stereo RankDown() {
    Wave wave;
    const int scale[] = {-5, -7, -10, -14};
    for (int i = 0; i < 4; ++i) Hum(wave, 0.24 * i, Note(scale[i]), i == 3 ? 0.9f : 0.5f, 1);
    LowPass(wave, 1100);
    return Room(wave, 0.4f, 0.2f, 0.4);
}

Stereo Coin() {
    Wave wave;
    Bell(wave, 0, 1200, 0.035f, 0.7f);
    Bell(wave, 0.045, 1600, 0.055f, 1);
    return Room(wave, 0.1f, 0.08f, 0.08);
}

// Two wooden clappers, then a gong that blooms: its upper tones wake a moment after the stroke.
Stereo Start() {
    Wave wave;
    const std::vector<Mode> clapper = {{1040, 1, .018f}, {1730, .6f, .012f}, {2890, .4f, .007f}, {520, .5f, .024f}};
    Strike(wave, 0, clapper, 0.7f);
    Strike(wave, 0.16, clapper, 0.9f);
    Wave gong, shimmer;
    Strike(gong, 0, {{131, 1, .55f}, {196.5f, .45f, .45f}, {263, .5f, .40f}, {352, .3f, .30f}});
    Strike(shimmer, 0, {{471, .3f, .35f}, {598, .22f, .30f}, {777, .14f, .22f}, {1013, .08f, .18f}});
    Fade(gong, 0.012, 0.1);
    Fade(shimmer, 0.12, 0.1);
    Mix(wave, gong, 0.34, 0.8f);
    Mix(wave, shimmer, 0.34, 0.8f);
    Cut(wave, 1.9);
    return Room(wave, 0.55f, 0.2f, 0.4);
}

// --- Weather ---------------------------------------------------------------------------------------------------------

// The board starts the rain again every 19 seconds. Each pass lasts half a second longer and fades into the next.
constexpr double kRainPass = 19, kRainOverlap = 0.5;

Wave RainSide(uint32_t seed) {
    const double length = kRainPass + kRainOverlap;
    Noise noise(seed);
    Wave far(static_cast<size_t>(length * kRate)), near(far.size());
    for (float& sample : far) sample = noise.Next();
    for (float& sample : near) sample = noise.Next();
    HighPass(far, 250);
    LowPass(far, 1400);
    HighPass(near, 1500);
    LowPass(near, 7000);
    Wave rain;
    Mix(rain, far, 0, 1.1f);
    Mix(rain, near, 0, 0.30f);
    for (int i = 0; i < 1900; ++i) {  // single drops, most of them small
        const float size = std::pow((noise.Next() + 1) / 2, 3.0f);
        const float hertz = noise.Between(1100, 3800) * (1.2f - 0.5f * size);
        Wave drop;
        Glide(drop, 0, hertz, hertz * 1.25f, 0.006f + 0.016f * size, 0.05f + 0.30f * size);
        Mix(rain, drop, noise.Between(0, static_cast<float>(length - 0.05)));
    }
    rain.resize(far.size());
    Fade(rain, kRainOverlap, kRainOverlap);
    return rain;
}

Stereo Rain() { return {RainSide(11), RainSide(12)}; }

// Far thunder: a few dull blows that roll into each other and away.
Stereo Thunder() {
    Stereo thunder;
    for (Wave* side : {&thunder.left, &thunder.right}) {
        const uint32_t seed = side == &thunder.left ? 21 : 22;
        const double blows[][3] = {{0, .7, .55}, {.35, 1.0, 1}, {.8, 1.1, .8}, {1.5, 1.4, .6}, {2.2, 1.7, .35}};
        for (const auto& [at, seconds, volume] : blows) {
            Noise noise(seed + static_cast<uint32_t>(at * 100));
            Wave blow(static_cast<size_t>(seconds * kRate));
            for (float& sample : blow) sample = noise.Next();
            LowPass(blow, at < 0.5 ? 600 : 300);  // small speakers carry nothing below 200
            LowPass(blow, 900);
            Fade(blow, 0.12 + 0.1 * at, seconds * 0.8);
            Mix(*side, blow, at, static_cast<float>(volume));
        }
        HighPass(*side, 60);
        HighPass(*side, 60);
        side->resize(static_cast<size_t>(4.0 * kRate));
        Fade(*side, 0.02, 0.6);
    }
    return thunder;
}

// --- Music -----------------------------------------------------------------------------------------------------------

// A slow piece for one plucked instrument on the five tones D E G A B, over its own low strings: an open question asked
// twice, a walk higher up, and home. A bar has four beats; a tone is its name, its beat and its strength in hundredths.
constexpr const char* kTitle[] = {"D3 0 70, D4 0.5 50, G4 1 80, A4 2 70, B4 2.5 60, A4 3 50",
                                  "G3 0 60, E4 0 80, D4 2 50, E4 3 50",
                                  "D3 0 70, D4 0.5 50, G4 1 80, B4 2 70, D5 2.5 70, B4 3 50",
                                  "B3 0 60, A4 0 80, G4 2 50, A4 3 40",
                                  "G3 0 70, G4 0.5 50, D5 1 90, E5 2.5 60, D5 3 60",
                                  "A3 0 60, B4 0 80, A4 1.5 50, B4 2 60",
                                  "E3 0 70, E4 0.5 50, A4 1 80, G4 2 60, E4 2.5 60, D4 3 50",
                                  "D3 0 70, E4 0 80, G4 2 40",
                                  "G3 0 60, D4 0.5 50, G4 1 70, A4 2 60, G4 3 50",
                                  "A3 0 60, E4 0 70, D4 2 60",
                                  "G2 0 70, D3 0.4 50, B3 0.8 50, G4 1.2 60, D5 2.4 35"};

Stereo Title() {
    constexpr double beat_seconds = 0.92;
    const std::map<char, int> names = {{'D', -7}, {'E', -5}, {'G', -2}, {'A', 0}, {'B', 2}};
    Wave wave;
    double bar = 0;
    uint32_t seed = 100;
    for (const char* line : kTitle) {
        std::istringstream tones(line);
        char name, comma;
        int octave, strength;
        double beat;
        while (tones >> name >> octave >> beat >> strength) {
            const float volume = strength / 100.0f;
            const Wave string =
                Pluck(Note(names.at(name) + 12 * (octave - 4)), octave < 4 ? 5 : 3.6f, 1 - 0.6f * volume, ++seed);
            Mix(wave, string, (bar + beat) * beat_seconds, volume);
            tones >> comma;
        }
        bar += 4;
    }
    HighPass(wave, 60);
    LowPass(wave, 5200);
    return Room(wave, 0.75f, 0.3f, 1.5);
}

// --- Voices ----------------------------------------------------------------------------------------------------------

// Runs a program without a shell; `words` are its arguments.
bool Run(std::vector<std::string> words) {
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    pid_t child = 0;
    int status = 1;
    return posix_spawnp(&child, arguments[0], nullptr, nullptr, arguments.data(), environ) == 0 &&
           waitpid(child, &status, 0) == child && status == 0;
}

// The speech program writes 16 bits, one channel, at half our rate.
Stereo Speak(const std::string& voice, const std::string& speed, const std::string& words, const fs::path& scratch) {
    if (!Run({"espeak-ng", "-v", voice, "-s", speed, "-a", "70", "-w", scratch.string(), words})) return {};
    std::ifstream in(scratch, std::ios::binary);
    const std::string bytes{std::istreambuf_iterator<char>(in), {}};
    fs::remove(scratch);
    Wave wave;
    for (size_t i = 44; i + 3 < bytes.size(); i += 2) {
        int16_t here, next;
        std::memcpy(&here, &bytes[i], 2);
        std::memcpy(&next, &bytes[i + 2], 2);
        wave.push_back(here / 32768.0f);
        wave.push_back((here + next) / 65536.0f);
    }
    const auto loud = [](float sample) { return std::abs(sample) > 0.012f; };
    wave.erase(std::find_if(wave.rbegin(), wave.rend(), loud).base(), wave.end());
    wave.erase(wave.begin(), std::find_if(wave.begin(), wave.end(), loud));
    Fade(wave, 0.003, 0.03);
    HighPass(wave, 90);
    LowPass(wave, 6500);  // takes the buzz off the voice
    return Room(wave, 0.15f, 0.10f, 0.12);
}

std::vector<Recipe> ReadVoices(const std::string& table, const fs::path& scratch) {
    std::vector<Recipe> recipes;
    std::ifstream in(table);
    std::string line;
    std::getline(in, line);
    while (std::getline(in, line)) {
        std::istringstream cells(line);
        std::string file, voice, speed, words;
        std::getline(cells, file, '\t');
        std::getline(cells, voice, '\t');
        std::getline(cells, speed, '\t');
        std::getline(cells, words, '\t');
        const fs::path own = scratch / ("speech" + std::to_string(recipes.size()) + ".wav");
        recipes.push_back({file, kVoice, [=] { return Speak(voice, speed, words, own); }});
    }
    return recipes;
}

// --- Packing ---------------------------------------------------------------------------------------------------------

// Brings a sound to its loudness. Peaks that would not fit are pressed together instead of cut off.
std::string Unpacked(Stereo sound, double loudness) {
    const double gain = std::pow(10, (loudness - Loudness(sound)) / 20);
    const size_t size = std::min(sound.left.size(), sound.right.size());
    std::string bytes;
    const auto put = [&bytes](auto value) { bytes.append(reinterpret_cast<const char*>(&value), sizeof value); };
    bytes += "RIFF";
    put(uint32_t(36 + size * 4));
    bytes += "WAVEfmt ";
    put(uint32_t(16));
    put(uint16_t(1));
    put(uint16_t(2));
    put(uint32_t(kRate));
    put(uint32_t(kRate * 4));
    put(uint16_t(4));
    put(uint16_t(16));
    bytes += "data";
    put(uint32_t(size * 4));
    constexpr double straight = 0.5, top = 0.84;
    for (size_t i = 0; i < size; ++i) {
        for (float sample : {sound.left[i], sound.right[i]}) {
            const double high = std::abs(sample * gain) - straight, room = top - straight;
            const double size = high > 0 ? straight + room * std::tanh(high / room) : high + straight;
            put(int16_t(std::lround(std::copysign(size, sample) * 32767)));
        }
    }
    return bytes;
}

bool Make(const Recipe& recipe, const fs::path& output, const fs::path& kept) {
    const fs::path packed = output / (recipe.file + ".mp3"), plain = kept / (recipe.file + ".wav");
    const Stereo sound = recipe.make();
    if (sound.left.empty()) return false;
    const std::string bytes = Unpacked(sound, recipe.loudness);
    std::ifstream in(plain, std::ios::binary);
    if (fs::exists(packed) && std::string{std::istreambuf_iterator<char>(in), {}} == bytes) return true;
    fs::create_directories(packed.parent_path());
    fs::create_directories(plain.parent_path());
    fs::remove(packed);
    std::ofstream(plain, std::ios::binary) << bytes;
    return Run({"lame", "--quiet", "-V", "3", plain.string(), packed.string()});
}

}  // namespace

int main(int count, char** words) {
    if (count != 4) {
        std::cerr << "usage: make_sounds <table of voices> <output folder> <folder for unpacked sounds>\n";
        return 2;
    }
    const fs::path output = words[2], kept = words[3];
    fs::create_directories(kept);
    std::vector<Recipe> recipes = {{"bgm_title", kMusic, Title},
                                   {"rain_bgm", kWeather, Rain},
                                   {"thunder", kThunder, Thunder},
                                   {"ButtonClick", kClick, ButtonClick},
                                   {"alstoneset", kStone, [] { return Stone(1, 1); }},
                                   {"alstoneset1", kStone, [] { return Stone(1.55f, 2); }},
                                   {"GameWin", kSignal, Won},
                                   {"GameLose", kSignal, Lost},
                                   {"GradeUp", kSignal, RankUp},
                                   {"GradeDown", kSignal, RankDown},
                                   {"GameStart2", kSignal, Start},
                                   {"coin_up", kCoin, Coin},
                                   {"count/ClockTimer", kClick, ClockTick}};
    const std::vector<Recipe> voices = ReadVoices(words[1], kept);
    recipes.insert(recipes.end(), voices.begin(), voices.end());

    std::atomic<size_t> next = 0;
    std::atomic<bool> good = !voices.empty();
    std::vector<std::thread> workers;
    for (int i = 0; i < 4; ++i) {
        workers.emplace_back([&] {
            for (size_t mine; (mine = next++) < recipes.size();) {
                if (Make(recipes[mine], output, kept)) continue;
                std::cerr << "sounds: cannot make " + recipes[mine].file + "\n";
                good = false;
            }
        });
    }
    for (std::thread& worker : workers) worker.join();
    return good ? 0 : 1;
}
