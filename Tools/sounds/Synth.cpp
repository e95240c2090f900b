/*
 * Builds sounds as arrays of samples at kRate and shapes them in place. Strokes, glides and mixed
 * waves are added from a given second on and lengthen the target where needed, so parts can be
 * laid over each other before filters, fades and echoes work on the sum. Samples may go beyond 1
 * here, because the final level is set afterwards from what Loudness measures. Noise comes from
 * seeds, so a recipe repeats exactly and the packing step can tell what changed.
 */
#include "Synth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

static constexpr double kTurn = 2 * std::numbers::pi;

static size_t Samples(double seconds) { return static_cast<size_t>(seconds * kRate); }

// The state must not be zero, as shifts and xors would keep it there. Dividing by 2^31 and taking
// away 1 spreads 32 bits over -1 to 1: 3 * 2^30 gives 0.5.
float Noise::Next() {
    state_ ^= state_ << 13;
    state_ ^= state_ >> 17;
    state_ ^= state_ << 5;
    return static_cast<float>(state_) / 2147483648.0f - 1;
}

static void Reserve(Wave& wave, size_t size) {
    if (wave.size() < size) wave.resize(size);
}

void Mix(Wave& into, const Wave& wave, double at_seconds, float volume) {
    const size_t at = Samples(at_seconds);
    Reserve(into, at + wave.size());
    for (size_t i = 0; i < wave.size(); ++i) into[at + i] += wave[i] * volume;
}

void Strike(Wave& into, double at_seconds, const std::vector<Mode>& modes, float volume) {
    const size_t at = Samples(at_seconds);
    for (const Mode& mode : modes) {
        // A mode's seconds are its time to fall to 1/e, not its length. After seven of them about
        // a thousandth is left, so 0.34 s rings for 2.38 s.
        const size_t length = Samples(mode.seconds * 7);
        Reserve(into, at + length);
        for (size_t i = 0; i < length; ++i) {
            const double t = double(i) / kRate;
            into[at + i] += volume * mode.strength * std::exp(-t / mode.seconds) * std::sin(kTurn * mode.hertz * t);
        }
    }
}

void Glide(Wave& into, double at_seconds, float from_hertz, float to_hertz, float seconds, float volume) {
    const size_t at = Samples(at_seconds), length = Samples(seconds);
    Reserve(into, at + length);
    double phase = 0;
    for (size_t i = 0; i < length; ++i) {
        const double part = double(i) / length;
        // Adding up the phase keeps the swing unbroken while the pitch moves by equal ratios: from
        // 900 to 500 Hz, halfway is about 671 Hz.
        phase += kTurn * from_hertz * std::pow(to_hertz / from_hertz, part) / kRate;
        // The decay leaves about 2 % at the end, so the last twentieth is also drawn down to
        // nothing, which avoids a click.
        into[at + i] += volume * std::sin(phase) * std::exp(-4 * part) * std::min(1.0, 20 * (1 - part));
    }
}

Wave Hiss(uint32_t seed, float seconds, float low_hertz, float high_hertz) {
    Noise noise(seed);
    Wave wave(Samples(seconds));
    for (float& sample : wave) sample = noise.Next();
    HighPass(wave, low_hertz);
    LowPass(wave, high_hertz);
    for (size_t i = 0; i < wave.size(); ++i) wave[i] *= std::exp(-5.0 * i / wave.size());
    return wave;
}

Wave Pluck(float hertz, float seconds, float soft, uint32_t seed) {
    // A burst of noise runs round a loop as long as one swing of the string and loses its edge a little each time.
    const double period = kRate / hertz - 0.5;
    // The averaging in the loop adds the half sample that period leaves out. A swing of 100.2
    // samples gives 99.7: 99 whole steps, and 0.7 by blending neighbours.
    const size_t whole = static_cast<size_t>(period);
    const float part = static_cast<float>(period - whole);
    Noise noise(seed);
    // The loop is read up to whole + 2 steps back, so it needs one place more.
    Wave loop(whole + 3);
    for (float& sample : loop) sample = noise.Next();
    // More passes make a duller pluck: soft 0.46 gives 6, soft 0.7 gives 9.
    for (int i = 0; i < 1 + int(soft * 12); ++i) {
        for (size_t k = 1; k < loop.size(); ++k) loop[k] = (loop[k] + loop[k - 1]) / 2;
    }
    // Pulled aside at a seventh of its length, with a little of the finger's noise: its own tone is the strongest.
    for (size_t k = 0; k < loop.size(); ++k) loop[k] = 0.25f * loop[k] + (k < loop.size() / 7 ? 1.0f : -1 / 6.0f);
    // The averaging would not wear down a constant offset going round the loop, so it is taken out
    // first.
    const float mean = [&] {
        float sum = 0;
        for (float sample : loop) sum += sample;
        return sum / loop.size();
    }();
    float peak = 0.01f;
    for (float& sample : loop) peak = std::max(peak, std::abs(sample -= mean));

    // The loss per round lets the string fall to a thousandth in 5 + 500 / hertz seconds: 10 s at
    // 100 Hz, 6 s at 500 Hz.
    const float keep = static_cast<float>(std::pow(0.001, 1 / (hertz * (5 + 500 / hertz))));
    Wave wave(Samples(seconds));
    size_t at = 0;
    for (float& sample : wave) {
        const size_t size = loop.size();
        const auto back = [&](size_t steps) { return loop[(at + size - steps) % size]; };
        const float newer = back(whole) * (1 - part) + back(whole + 1) * part;
        const float older = back(whole + 1) * (1 - part) + back(whole + 2) * part;
        loop[at] = keep * (newer + older) / 2;
        sample = loop[at] / peak;
        at = (at + 1) % size;
    }
    Fade(wave, 0, std::min(0.3, seconds / 3.0));
    return wave;
}

// Two equal smoothing steps in a row give a steeper slope than one.
void LowPass(Wave& wave, float hertz) {
    const float step = static_cast<float>(1 - std::exp(-kTurn * hertz / kRate));
    float first = 0, second = 0;
    for (float& sample : wave) {
        first += step * (sample - first);
        second += step * (first - second);
        sample = second;
    }
}

// Takes away what a slow follower holds. It is a single step, so calling it twice makes the slope
// steeper.
void HighPass(Wave& wave, float hertz) {
    const float step = static_cast<float>(1 - std::exp(-kTurn * hertz / kRate));
    float slow = 0;
    for (float& sample : wave) {
        slow += step * (sample - slow);
        sample -= slow;
    }
}

// Eight echoes that feed themselves, blurred by four delays; the second ear hears slightly longer ones.
static Wave Walls(const Wave& dry, float size, size_t length, int wider) {
    // Prime numbers, so that echoes seldom meet; chosen to be equally loud for all tones of the signals
    constexpr std::array<int, 8> echoes = {1049, 1151, 1223, 1277, 1361, 1451, 1549, 1637};
    constexpr std::array<int, 4> blurs = {569, 439, 293, 233};
    Wave wet(length);
    for (int delay : echoes) {
        Wave line(delay + wider);
        float dull = 0;
        size_t at = 0;
        for (size_t i = 0; i < length; ++i) {
            const float out = line[at];
            dull = out * 0.65f + dull * 0.35f;
            // The share fed back must stay below 1 or the echo would grow: size 0.5 gives 0.81,
            // size 1 gives 0.94.
            line[at] = (i < dry.size() ? dry[i] : 0) + dull * (0.68f + 0.26f * size);
            wet[i] += out / 8;
            at = (at + 1) % line.size();
        }
    }
    for (int delay : blurs) {
        Wave line(delay + wider);
        size_t at = 0;
        for (float& sample : wet) {
            const float late = line[at];
            line[at] = sample + late * 0.5f;
            // A single sample of 1 comes out as -1, then after each delay as 1, 0.5, 0.25 and so
            // on, which fills the gaps between echoes.
            sample = late - sample;
            at = (at + 1) % line.size();
        }
    }
    return wet;
}

Stereo Room(const Wave& dry, float size, float wet, double tail_seconds) {
    const size_t length = dry.size() + Samples(tail_seconds);
    Stereo sound{Walls(dry, size, length, 0), Walls(dry, size, length, 31)};
    for (Wave* side : {&sound.left, &sound.right}) {
        for (size_t i = 0; i < length; ++i) (*side)[i] = (*side)[i] * wet + (i < dry.size() ? dry[i] : 0);
        // The fade covers just the added tail, so the dry sound keeps its strength to its end.
        Fade(*side, 0, tail_seconds);
    }
    return sound;
}

// Where one pass fades out as another fades in, as in the rain, the squares of the two sine curves
// add up to 1, so unrelated noise keeps its power: halfway both stand at 0.71.
void Fade(Wave& wave, double in_seconds, double out_seconds) {
    const size_t in = std::min(Samples(in_seconds), wave.size()), out = std::min(Samples(out_seconds), wave.size());
    for (size_t i = 0; i < in; ++i) wave[i] *= std::sin(kTurn / 4 * i / in);
    for (size_t i = 0; i < out; ++i) wave[wave.size() - 1 - i] *= std::sin(kTurn / 4 * i / out);
}

// Finds the loudest tenth of a second, in decibels, with both sides added together. The right side
// must be at least as long as the left.
double Loudness(const Stereo& sound) {
    const size_t size = sound.left.size(), window = std::min(Samples(0.1), std::max<size_t>(size, 1));
    std::vector<double> power(size + 1);
    for (const Wave* side : {&sound.left, &sound.right}) {
        // First the head's shelf above 1.7 kHz, then the ear's deafness to low tones.
        struct Filter {
            double b0, b1, b2, a1, a2, x1 = 0, x2 = 0, y1 = 0, y2 = 0;
            double operator()(double x) {
                const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
                x2 = x1, x1 = x, y2 = y1, y1 = y;
                return y;
            }
        };
        const double k = std::tan(kTurn / 2 * 1681.97 / kRate), q = 0.70718, high = 1.58489, middle = 1.25872;
        const double a = 1 + k / q + k * k;
        Filter shelf{(high + middle * k / q + k * k) / a, 2 * (k * k - high) / a, (high - middle * k / q + k * k) / a,
                     2 * (k * k - 1) / a, (1 - k / q + k * k) / a};
        const double l = std::tan(kTurn / 2 * 38.135 / kRate), r = 0.50033, c = 1 + l / r + l * l;
        Filter deaf{1, -2, 1, 2 * (l * l - 1) / c, (1 - l / r + l * l) / c};
        for (size_t i = 0; i < size; ++i) {
            const double heard = deaf(shelf((*side)[i]));
            power[i + 1] += heard * heard;
        }
    }
    // As a running sum, power gives each window by one subtraction.
    for (size_t i = 0; i < size; ++i) power[i + 1] += power[i];
    double loudest = 1e-12;
    for (size_t i = window; i <= size; ++i) loudest = std::max(loudest, power[i] - power[i - window]);
    // Divides by the full tenth even when the sound is shorter, as if silence followed: 0.05 s of
    // steady tone measures 3 dB less than 0.1 s. The floor of 1e-12 keeps silence from reaching
    // log10(0).
    return 10 * std::log10(loudest / Samples(0.1)) - 0.691;
}
