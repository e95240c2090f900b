#include "Services/Sounds.h"

#include <map>

#include "Engine/Audio.h"
#include "Engine/Clock.h"
#include "Engine/Files.h"
#include "Engine/Settings.h"
#include "Services/SoundControl.h"
#include "State/Account.h"
#include "gamelogic/WritableFolder.h"

namespace {

class Sounds : public WritableFolder {
protected:
    void TearDown() override {
        for (int channel : {CSoundPlayer::kMusic, CSoundPlayer::kEffects}) player.StopAll(channel);
        WritableFolder::TearDown();
    }
    // Silence of so many seconds under that name
    static std::string File(const std::string& name, double seconds = 60) {
        const auto length = static_cast<std::uint32_t>(8000 * seconds);
        std::string wav = "RIFF....WAVEfmt ";
        const auto put = [&wav](std::uint32_t value, int bytes) {
            while (bytes-- > 0) wav += static_cast<char>(value), value >>= 8;
        };
        put(16, 4), put(1, 2), put(1, 2), put(8000, 4), put(8000, 4), put(1, 2), put(8, 2);
        wav += "data";
        put(length, 4);
        wav.append(length, '\x80');
        const std::string path = Files::Writable() + name + ".wav";
        Files::Write(path, wav);
        return path;
    }
    bool Play(int channel, const std::string& file, EPlayOption option) {
        return player.Play(channel, file, option, false, {}, {});
    }
    CSoundPlayer& player = CSoundPlayer::GetInst();
};

}  // namespace

TEST_F(Sounds, OptionsRefuseOrReplaceWhatIsPlaying) {
    const std::string a = File("a"), b = File("b"), c = File("c");
    const struct {
        EPlayOption option;
        std::string file;
        bool starts;
        std::string playing;  // while a and b were
    } cases[] = {
        {kPlay, a, true, "aab"},          {kOnlyWhenSilent, c, false, "ab"}, {kOnlyOnce, a, false, "ab"},
        {kOnlyOnce, c, true, "abc"},      {kRestart, a, true, "ab"},         {kAlone, a, false, "a"},
        {kAlone, c, true, "c"},           {kReplace, a, true, "a"},
    };
    for (const auto& test : cases) {
        player.StopAll(CSoundPlayer::kEffects);
        ASSERT_TRUE(Play(CSoundPlayer::kEffects, a, kPlay) && Play(CSoundPlayer::kEffects, b, kPlay));
        EXPECT_EQ(Play(CSoundPlayer::kEffects, test.file, test.option), test.starts) << test.option;
        EXPECT_EQ(player.GetPlayingCount(CSoundPlayer::kEffects), static_cast<int>(test.playing.size()));
        for (const auto& [letter, file] : std::map<char, std::string>{{'a', a}, {'b', b}, {'c', c}})
            EXPECT_EQ(player.IsPlaying(CSoundPlayer::kEffects, file), test.playing.find(letter) != std::string::npos)
                << test.option << letter;
    }
}

TEST_F(Sounds, AFullOrSilentChannelTakesNothingAndAnEndedSoundMakesRoom) {
    const std::string song = File("song"), other = File("other"), brief = File("brief", 0.05);
    ASSERT_TRUE(Play(CSoundPlayer::kMusic, song, kPlay));
    EXPECT_FALSE(Play(CSoundPlayer::kMusic, other, kReplace));
    EXPECT_TRUE(player.IsPlaying(CSoundPlayer::kMusic, song)) << "nothing is stopped for a sound that is refused";
    player.SetOnOff(CSoundPlayer::kMusic, false);
    EXPECT_EQ(player.GetPlayingCount(CSoundPlayer::kMusic), 0);
    EXPECT_FALSE(Play(CSoundPlayer::kMusic, song, kPlay));
    player.SetOnOff(CSoundPlayer::kMusic, true);

    ASSERT_TRUE(Play(CSoundPlayer::kMusic, brief, kPlay));
    for (const double end = Clock::Now() + 5; player.GetPlayingCount(CSoundPlayer::kMusic) > 0 && Clock::Now() < end;) {
        Clock::Sleep(0.01);
        Audio::step();
    }
    EXPECT_TRUE(Play(CSoundPlayer::kMusic, brief, kOnlyOnce));
}

TEST_F(Sounds, AreStoppedByChannelFileOrNumber) {
    const std::string a = File("a"), b = File("b");
    int last = -1;
    const auto start = [&] {
        CSoundControl::Stop({});
        Play(CSoundPlayer::kMusic, a, kPlay);
        for (const std::string& file : {a, a, b})
            player.Play(CSoundPlayer::kEffects, file, kPlay, false, [&](int id, auto&) { last = id; }, {});
    };
    const std::pair<SoundChoice, int> cases[] = {{{}, 4},
                                                 {{.file = a}, 3},
                                                 {{.channel = CSoundPlayer::kEffects, .file = a}, 2},
                                                 {{.channel = CSoundPlayer::kMusic}, 1},
                                                 {{.channel = 2}, 0},
                                                 {{.file = ""}, 0}};
    for (const auto& [choice, count] : cases) {
        start();
        EXPECT_EQ(CSoundControl::Stop(choice), count);
        EXPECT_EQ(Audio::playing(), 4 - count);
        EXPECT_EQ(CSoundControl::GetPlayingCount({}), 4 - count);
    }
    My_StopSoundByIndex(-1);
    EXPECT_TRUE(My_StopSound(last) && !My_StopSound(last) && !player.IsPlaying(CSoundPlayer::kEffects, b));
    EXPECT_EQ(Audio::playing(), 3);
}

TEST_F(Sounds, AQueuePlaysInItsOrderAndWaitsForPausedMusic) {
    std::string heard;
    CPlayQueue queue(CSoundPlayer::kMusic);
    for (const char* name : {"a", "b", "c"})
        queue.Push({.file = File(name, 0.1), .on_start = [&heard, name](int, auto&) { heard += name; }});
    const auto listen = [&](double seconds) {
        for (const double end = Clock::Now() + seconds; queue.GetWaitingCount() > 0 && Clock::Now() < end;
             Audio::step())
            Clock::Sleep(0.01);
    };
    My_PauseBGM();
    listen(0.3);
    EXPECT_EQ(heard, "a");
    My_ResumeBGM();
    listen(30);
    EXPECT_EQ(heard, "abc");
}

TEST_F(Sounds, SwitchesAndVolumesComeBackOnlyWhenSaved) {
    const auto restart = [] {
        Settings::reload();
        My_LoadSoundOption();
        return std::tuple(My_GetBGMOnOff(), My_GetEffectOnOff(), My_GetBGMVolume(), My_GetEffectVolume());
    };
    My_SetBGMOnOff(false, true);
    My_SetEffectOnOff(false, false);
    My_SetBGMVolume(0.5f, false);
    My_SetEffectVolume(-3, true);
    EXPECT_EQ(restart(), std::tuple(false, true, 1.f, 0.f));
    My_SetBGMOnOff(true, false);
    My_SetEffectVolume(7, false);
    My_SaveSoundOption();
    EXPECT_EQ(restart(), std::tuple(true, true, 1.f, 1.f));
}
