/*
 * Checks when a sound is started, refused or replaced on a channel of the sound player. Silent
 * files in the writable folder serve as sounds and last a minute, unless a test needs one that
 * ends by itself. The player is a singleton, so the fixture stops both channels after each test.
 */
#include "Services/Sounds.h"

#include <map>

#include "Engine/Audio.h"
#include "Engine/Clock.h"
#include "State/Account.h"
#include "gamelogic/WritableFolder.h"
#include "services/SoundFile.h"

namespace {

class Sounds : public WritableFolder {
protected:
    void TearDown() override {
        for (int channel : {CSoundPlayer::kMusic, CSoundPlayer::kEffects}) player.StopAll(channel);
        WritableFolder::TearDown();
    }
    bool Play(int channel, const std::string& file, EPlayOption option) {
        return player.Play(channel, file, option, false, {}, {});
    }
    CSoundPlayer& player = CSoundPlayer::GetInst();
};

}  // namespace

TEST_F(Sounds, OptionsRefuseOrReplaceWhatIsPlaying) {
    const std::string a = SoundFile("a"), b = SoundFile("b"), c = SoundFile("c");
    // With a and b playing, kAlone for a stops b but starts nothing, since a already plays.
    // kReplace stops both and starts a again, and kRestart leaves one a beside b.
    const struct {
        EPlayOption option;
        std::string file;
        bool starts;
        std::string playing;  // what plays then, if a and b were playing
    } cases[] = {
        {kPlay, a, true, "aab"},     {kOnlyWhenSilent, c, false, "ab"}, {kOnlyOnce, a, false, "ab"},
        {kOnlyOnce, c, true, "abc"}, {kRestart, a, true, "ab"},         {kAlone, a, false, "a"},
        {kAlone, c, true, "c"},      {kReplace, a, true, "a"},
    };
    for (const auto& test : cases) {
        player.StopAll(CSoundPlayer::kEffects);
        ASSERT_TRUE(Play(CSoundPlayer::kEffects, a, kPlay) && Play(CSoundPlayer::kEffects, b, kPlay));
        EXPECT_EQ(Play(CSoundPlayer::kEffects, test.file, test.option), test.starts) << test.option;
        // The number of letters is the number of sounds, so "aab" stands for three, two of them
        // from the same file.
        EXPECT_EQ(player.GetPlayingCount(CSoundPlayer::kEffects), static_cast<int>(test.playing.size()));
        for (const auto& [letter, file] : std::map<char, std::string>{{'a', a}, {'b', b}, {'c', c}})
            EXPECT_EQ(player.IsPlaying(CSoundPlayer::kEffects, file), test.playing.find(letter) != std::string::npos)
                << test.option << letter;
    }
}

TEST_F(Sounds, AFullOrSilentChannelTakesNothingAndAnEndedSoundMakesRoom) {
    const std::string song = SoundFile("song"), other = SoundFile("other"), brief = SoundFile("brief", 0.05);
    ASSERT_TRUE(Play(CSoundPlayer::kMusic, song, kPlay));
    // One song fills the music channel, and even kReplace makes no room there.
    EXPECT_FALSE(Play(CSoundPlayer::kMusic, other, kReplace));
    EXPECT_TRUE(player.IsPlaying(CSoundPlayer::kMusic, song)) << "nothing is stopped for a sound that is refused";
    player.SetOnOff(CSoundPlayer::kMusic, false);
    EXPECT_EQ(player.GetPlayingCount(CSoundPlayer::kMusic), 0);
    EXPECT_FALSE(Play(CSoundPlayer::kMusic, song, kPlay));
    player.SetOnOff(CSoundPlayer::kMusic, true);

    ASSERT_TRUE(Play(CSoundPlayer::kMusic, brief, kPlay));
    // The limit of five seconds keeps the test from hanging if the sound never ends.
    for (const double end = Clock::Now() + 5; player.GetPlayingCount(CSoundPlayer::kMusic) > 0 && Clock::Now() < end;) {
        Clock::Sleep(0.01);
        Audio::Step();
    }
    // kOnlyOnce refuses a file that is still playing, so a start here shows that the first one is
    // really gone.
    EXPECT_TRUE(Play(CSoundPlayer::kMusic, brief, kOnlyOnce));
}
