#pragma once
// Building blocks of the app's sounds: tones that ring out, filtered noise, plucked strings, a room to stand in, and
// the measure that makes them equally loud. Everything is computed the same way each time, noise included.

#include <cstdint>
#include <vector>

constexpr int kRate = 44100;

using Wave = std::vector<float>;

struct Stereo {
    Wave left, right;
};

// The same numbers in every build, so that a sound changes only when its recipe does.
class Noise {
public:
    explicit Noise(uint32_t seed) : state_(seed * 2654435761u + 1) {}
    float Next();  // -1 to 1
    float Between(float low, float high) { return low + (high - low) * (Next() + 1) / 2; }

private:
    uint32_t state_;
};

// One resonance of a struck body: its pitch, how strong it is, and the time in which it falls to a third.
struct Mode {
    float hertz, strength, seconds;
};

void Mix(Wave& into, const Wave& wave, double at_seconds, float volume = 1);
void Strike(Wave& into, double at_seconds, const std::vector<Mode>& modes, float volume = 1);
void Glide(Wave& into, double at_seconds, float from_hertz, float to_hertz, float seconds, float volume);

// Noise of `seconds` that starts at once and dies away, between two pitches.
Wave Hiss(uint32_t seed, float seconds, float low_hertz, float high_hertz);

// A plucked string; `soft` from 0 (nail) to 1 (fingertip).
Wave Pluck(float hertz, float seconds, float soft, uint32_t seed);

void LowPass(Wave&, float hertz);
void HighPass(Wave&, float hertz);

// Puts a sound into a room: `size` from 0 (a chamber) to 1 (a hall), `wet` the part that comes from the walls.
Stereo Room(const Wave&, float size, float wet, double tail_seconds);

// Fades the ends with curves whose overlap keeps the loudness of noise.
void Fade(Wave&, double in_seconds, double out_seconds);

// Loudness of the loudest tenth of a second in decibels, weighted like the ear (ITU-R BS.1770).
double Loudness(const Stereo&);
