/*
 * Plays generated tones and checks how long they last, what they report at their end and when a
 * sound is refused. Wait runs frames until a condition holds and returns the time this took;
 * IsAbout compares that time with the tone's length, allowing more for late than for early ends.
 * The tests therefore measure a sound by its end callback.
 */
#include "EngineTest.h"

namespace {

class AudioTest : public EngineTest {
protected:
    void TearDown() override {
        // Sounds end before the base class deletes the folder with their files.
        Audio::End();
        EngineTest::TearDown();
    }
    // A quiet tone as a WAV file.
    static std::string Tone(const std::string& name, double seconds) {
        const auto samples = static_cast<uint32_t>(22050 * seconds);
        // Writes the lowest byte first, as WAV wants it: 500 in two bytes becomes F4 01.
        const auto number = [](uint32_t value, int bytes) {
            std::string text;
            for (; bytes > 0; --bytes, value >>= 8) text += static_cast<char>(value);
            return text;
        };
        // One channel of 16 bits at 22050 Hz makes 44100 bytes a second. A tone of 0.15 s has 3307
        // samples, so 6614 bytes of data.
        std::string data = "RIFF" + number(36 + 2 * samples, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) +
                           number(1, 2) + number(22050, 4) + number(44100, 4) + number(2, 2) + number(16, 2) + "data" +
                           number(2 * samples, 4);
        // 25 samples at 0 and 25 at 500 make a square wave of 441 Hz.
        for (uint32_t i = 0; i < samples; ++i) data += number(i / 25 % 2 * 500, 2);
        Files::Write(Path(name), data);
        return Path(name);
    }
    // Gives up after 5 s, so an end that never comes fails the check of the time instead of
    // hanging the test.
    static double Wait(const std::function<bool()>& until) {
        const double from = Clock::Now();
        while (!until() && Clock::Now() - from < 5) Run(1);
        return Clock::Now() - from;
    }
    static bool IsAbout(double length, double lasted) { return lasted > length - 0.02 && lasted < length + 0.1; }
};

TEST_F(AudioTest, ASoundLastsItsLengthAndReportsItsEnd) {
    const std::string file = Tone("tone.mp3", 0.15);  // the content counts, not the name
    std::string log;
    const int id = Audio::Play(file, false, 0.5f);
    ASSERT_GE(id, 0);
    Audio::OnEnd(id, [&](int ended, const std::string& name) { log = std::to_string(ended) + name; });
    EXPECT_TRUE(IsAbout(0.15, Wait([&] { return !log.empty(); })));
    EXPECT_EQ(log, std::to_string(id) + file);
    EXPECT_EQ(Audio::Playing(), 0);

    const int paused = Audio::Play(file), held = Audio::Play(file), stopped = Audio::Play(file),
              looped = Audio::Play(file, true);
    int ends = 0;
    // All four share one counter. If the stopped sound reported an end, ends would already be 1
    // and the next wait would return at once, too early for 0.15 s.
    for (const int each : {paused, held, stopped, looped}) Audio::OnEnd(each, [&](int, const std::string&) { ++ends; });
    Audio::Stop(stopped);
    Audio::Pause(paused);
    Audio::PauseAll();
    // Longer than the tone, so a pause that did not hold would show in the count of 3.
    Wait([from = Clock::Now()] { return Clock::Now() - from > 0.25; });
    EXPECT_EQ(Audio::Playing(), 3);
    Audio::ResumeAll();  // but not the sound that was paused by itself
    EXPECT_TRUE(IsAbout(0.15, Wait([&] { return ends > 0; })));
    Audio::Resume(paused);
    EXPECT_TRUE(IsAbout(0.15, Wait([&] { return ends > 1; })));
    EXPECT_EQ(Audio::Playing(), 1);
}

TEST_F(AudioTest, TheDeviceIsClosedInSilenceAndMayDisappear) {
    const std::string file = Tone("tone.wav", 0.15);
    const std::function<void()> ends[] = {[] { Clock::Step(61); },
                                          [] {
                                              SDL_Event gone{};
                                              gone.type = SDL_AUDIODEVICEREMOVED;
                                              gone.adevice.which = 2;
                                              SDL_PushEvent(&gone);
                                          }};
    // The second round also shows that Play opens the device again after it was closed.
    for (const auto& end : ends) {
        bool ended = false;
        const int id = Audio::Play(file);
        ASSERT_GE(id, 0);
        Audio::OnEnd(id, [&](int, const std::string&) { ended = true; });
        EXPECT_TRUE(IsAbout(0.15, Wait([&] { return ended; })));
        EXPECT_TRUE(SDL_WasInit(SDL_INIT_AUDIO));
        end();
        Run(1);
        EXPECT_FALSE(SDL_WasInit(SDL_INIT_AUDIO));
    }
}

TEST_F(AudioTest, RefusesWhatItCannotPlay) {
    Files::Write(Path("damaged.mp3"), "no sound at all");
    Files::Write(Path("empty.wav"), "");
    for (const char* name : {"missing.mp3", "damaged.mp3", "empty.wav"}) EXPECT_EQ(Audio::Play(Path(name)), -1) << name;
    const std::string file = Tone("tone.wav", 5);
    // Tones of 5 s are still playing when the loop is done, so every place is taken when one more
    // is asked for.
    for (int i = 0; i < Audio::Maximum(); ++i) EXPECT_GE(Audio::Play(file), 0);
    EXPECT_EQ(Audio::Play(file), -1);
    // Forgetting the cached files while sounds still play must not keep a later Play from working.
    Audio::UncacheAll();
    Audio::StopAll();
    EXPECT_GE(Audio::Play(file), 0);
}

}  // namespace
