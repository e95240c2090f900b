/*
 * Plays the app's sounds through its own services and then measures the sound files themselves.
 * For the measurements the fixture opens the mixer, Load turns a file into two channels of
 * floating-point samples, and the tests look at start, length, peak and loudness of the voices and
 * at the seam of the rain. The files are found by relative path, so the tests must start in the
 * folder that holds assets.
 */
#include <SDL.h>
#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <map>
#include <string>

#include "Engine/Audio.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "sounds/Synth.h"

// The sounds as the app hears them: unpacked by the mixer.
class MadeSounds : public testing::Test {
protected:
    // The mixer converts what it loads to the format given here. Load depends on that: 16-bit
    // samples, left and right in turn, at kRate.
    void SetUp() override { ASSERT_EQ(Mix_OpenAudio(kRate, AUDIO_S16SYS, 2, 1024), 0) << SDL_GetError(); }
    void TearDown() override { Mix_CloseAudio(); }
    static Stereo Load(const std::string& name) {
        Mix_Chunk* chunk = Mix_LoadWAV(("assets/sound/" + name + ".mp3").c_str());
        Stereo sound;
        // A pair of samples takes four bytes, and an incomplete pair at the end is left out. If
        // the file cannot be loaded, the result is empty, so callers check for that first.
        for (uint32_t i = 0; chunk && i + 3 < chunk->alen; i += 4) {
            const auto* samples = reinterpret_cast<const int16_t*>(chunk->abuf + i);
            sound.left.push_back(samples[0] / 32768.0f);
            sound.right.push_back(samples[1] / 32768.0f);
        }
        if (chunk) Mix_FreeChunk(chunk);
        return sound;
    }
};

TEST(Sounds, EverySoundOfTheAppCanBePlayedInEveryLanguage) {
    for (int nation = 0; nation < 4; ++nation) {
        Load_Language(nation);
        for (int sound = kClick; sound <= kThunder; ++sound) {
            EXPECT_TRUE(My_PlaySound(sound)) << sound << " in language " << nation;
            My_StopSoundAll();
        }
    }
    EXPECT_TRUE(My_PlayBGM(0, kReplace));
    My_StopBGM();
    Audio::End();
}

TEST_F(MadeSounds, VoicesStartAtOnceAndAreEquallyLoud) {
    double softest = 0, loudest = -100;
    for (const std::string language : {"k", "c", "j", "e"}) {
        for (const std::string word :
             {"num1", "num2", "num3", "num4", "num5", "num6", "num7", "num8", "num9", "cho1", "cho2", "cho3"}) {
            const std::string name = "count/" + language + "_" + word;
            const Stereo sound = Load(name);
            ASSERT_FALSE(sound.left.empty()) << name;
            const auto loud = [](float sample) { return std::abs(sample) > 0.01f; };
            // The start is counted in samples; the limit below is 40 milliseconds.
            const auto start = std::find_if(sound.left.begin(), sound.left.end(), loud) - sound.left.begin();
            EXPECT_LT(start, kRate * 4 / 100) << name;
            // The next number comes a second later.
            EXPECT_LT(sound.left.size(), size_t(kRate * (word[0] == 'n' ? 0.9 : 2))) << name;
            EXPECT_LT(*std::max_element(sound.left.begin(), sound.left.end()), 0.99f) << name;
            softest = std::min(softest, Loudness(sound));
            loudest = std::max(loudest, Loudness(sound));
        }
    }
    // The range covers all 48 voices, so the languages are compared with each other too, not just
    // the words within one.
    EXPECT_LT(loudest - softest, 2);
}

// Each pass of the rain begins 19 seconds after the last one.
TEST_F(MadeSounds, RainGoesOnWithoutASeam) {
    const Stereo rain = Load("rain_bgm");
    const size_t pass = 19 * kRate, step = kRate / 10;
    ASSERT_GT(rain.left.size(), pass);
    const auto power = [&](size_t from) {
        double sum = 0;
        for (size_t i = from; i < from + step; ++i) {
            // The end of one pass sounds together with the beginning of the next. The sample 19
            // seconds later is therefore added to the early one, or silence once the file has
            // ended.
            const float late = i + pass < rain.left.size() ? rain.left[i + pass] : 0;
            sum += std::pow(rain.left[i] + late, 2);
        }
        return 10 * std::log10(sum / step);
    };
    // The level nine seconds in serves as the measure, and each tenth of the first second must
    // stay within 2 decibels of it.
    const double usual = power(9 * kRate);
    for (size_t at = 0; at < kRate; at += step) EXPECT_NEAR(power(at), usual, 2) << at;
}
