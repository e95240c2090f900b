/*
 * Checks the functions that stop, queue and switch sounds on top of the shared player. Silent
 * files stand in for real sounds, and an empty choice passed to Stop clears everything between
 * rounds. Switches and volumes are judged after the stored settings have been loaded again, as on
 * a restart.
 */
#include "Spare/Services/SoundControl.h"

#include "Engine/Audio.h"
#include "Engine/Clock.h"
#include "Engine/Settings.h"
#include "gamelogic/WritableFolder.h"
#include "services/SoundFile.h"

namespace {

class SoundControl : public WritableFolder {
protected:
    void TearDown() override {
        CSoundControl::Stop({});
        WritableFolder::TearDown();
    }
    CSoundPlayer& player = CSoundPlayer::GetInst();
};

}  // namespace

TEST_F(SoundControl, AreStoppedByChannelFileOrNumber) {
    const std::string a = SoundFile("a"), b = SoundFile("b");
    int last = -1;
    // Starts four sounds: a on the music channel, then a, a and b as effects. Afterwards `last`
    // holds the number of b.
    const auto start = [&] {
        CSoundControl::Stop({});
        player.Play(CSoundPlayer::kMusic, a, kPlay, false, {}, {});
        for (const std::string& file : {a, a, b})
            player.Play(CSoundPlayer::kEffects, file, kPlay, false, [&](int id, auto&) { last = id; }, {});
    };
    // A field that isn't set fits every sound, so the empty choice stops all 4, and a alone stops
    // 3 on both channels. An empty file name is set, though, and matches none.
    const std::pair<SoundChoice, int> cases[] = {{{}, 4},
                                                 {{.file = a}, 3},
                                                 {{.channel = CSoundPlayer::kEffects, .file = a}, 2},
                                                 {{.channel = CSoundPlayer::kMusic}, 1},
                                                 {{.channel = 2}, 0},
                                                 {{.file = ""}, 0}};
    for (const auto& [choice, count] : cases) {
        start();
        EXPECT_EQ(CSoundControl::Stop(choice), count);
        EXPECT_EQ(Audio::Playing(), 4 - count);
        EXPECT_EQ(CSoundControl::GetPlayingCount({}), 4 - count);
    }
    // The last row stopped nothing, so four sounds still play. -1 stops none of them, and b can be
    // stopped just once, which leaves three.
    My_StopSoundByIndex(-1);
    EXPECT_TRUE(My_StopSound(last) && !My_StopSound(last) && !player.IsPlaying(CSoundPlayer::kEffects, b));
    EXPECT_EQ(Audio::Playing(), 3);
}

TEST_F(SoundControl, AQueuePlaysInItsOrderAndWaitsForPausedMusic) {
    std::string heard;
    CPlayQueue queue(CSoundPlayer::kMusic);
    for (const char* name : {"a", "b", "c"})
        queue.Push({.file = SoundFile(name, 0.1), .on_start = [&heard, name](int, auto&) { heard += name; }});
    const auto listen = [&](double seconds) {
        // Listening ends as soon as nothing is waiting, so the seconds are only an upper limit.
        for (const double end = Clock::Now() + seconds; queue.GetWaitingCount() > 0 && Clock::Now() < end;
             Audio::Step())
            Clock::Sleep(0.01);
    };
    // The first file lasts 0.1 seconds and is over well within the 0.3, yet the next must not
    // start.
    My_PauseBGM();
    listen(0.3);
    EXPECT_EQ(heard, "a");
    My_ResumeBGM();
    listen(30);
    EXPECT_EQ(heard, "abc");
}

TEST_F(SoundControl, SwitchesAndVolumesComeBackOnlyWhenSaved) {
    const auto restart = [] {
        Settings::Reload();
        My_LoadSoundOption();
        return std::tuple(My_GetBGMOnOff(), My_GetEffectOnOff(), My_GetBGMVolume(), My_GetEffectVolume());
    };
    // The second argument says whether to save, and it saves that one value only. Of these four,
    // the music switch and the effect volume survive, the latter raised from -3 to 0.
    My_SetBGMOnOff(false, true);
    My_SetEffectOnOff(false, false);
    My_SetBGMVolume(0.5f, false);
    My_SetEffectVolume(-3, true);
    EXPECT_EQ(restart(), std::tuple(false, true, 1.f, 0.f));
    My_SetBGMOnOff(true, false);
    My_SetEffectVolume(7, false);
    // Saves all values at once, including those set without saving; the volume of 7 comes back as
    // 1.
    My_SaveSoundOption();
    EXPECT_EQ(restart(), std::tuple(true, true, 1.f, 1.f));
}
