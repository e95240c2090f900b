/*
 * Checks the file store, the settings on top of it and the opening of web addresses against a real
 * temporary folder. SetUp gives each test an empty folder, points Files at it and then reloads
 * Settings, in that order, so that no value of the test before is carried over. The static helpers
 * build their paths from whatever folder Files currently writes to, so they follow a change of
 * folder in the middle of a test.
 */
#include "Engine/Files.h"

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

#include "Engine/Application.h"
#include "Engine/Clock.h"
#include "Engine/Settings.h"

namespace {

class FilesTest : public testing::Test {
protected:
    void SetUp() override {
        // mkdtemp replaces the X's in place, so this has to be an array that can be written to,
        // not a pointer to a literal.
        char folder[] = "/tmp/kestrune-test-XXXXXX";
        m_root = mkdtemp(folder);
        // Neither "new" nor "home" exists yet, so both have to be made here.
        Files::SetWritable(m_root + "/new/home");
        Settings::Reload();
    }
    void TearDown() override { std::filesystem::remove_all(m_root); }
    static std::string Path(const std::string& name) { return Files::Writable() + name; }
    // Keeps the nine permission bits alone, so a folder with 01777 reads as 0777. A path that
    // cannot be looked up gives 0.
    static unsigned Rights(const std::string& path) {
        struct stat info {};
        return ::stat(path.c_str(), &info) == 0 ? info.st_mode & 0777 : 0;
    }
    // An unreadable file gives "(none)", so that it differs from an empty one, which gives "".
    static std::string Text(const std::string& path) {
        const auto data = Files::Read(path);
        return data ? std::string(data->begin(), data->end()) : "(none)";
    }
    std::string m_root;
};

TEST_F(FilesTest, OnlyTheOwnerCanReadWhatIsStored) {
    EXPECT_EQ(Files::Writable(), m_root + "/new/home/");
    EXPECT_EQ(Rights(Files::Writable()), 0700u);
    ASSERT_TRUE(Files::Write(Path("a"), "secret"));
    EXPECT_EQ(Rights(Path("a")), 0600u);
    chmod(m_root.c_str(), 01777);  // a folder that others use, too, keeps its rights
    Files::SetWritable(m_root);
    EXPECT_EQ(Rights(m_root), 0777u);
}

TEST_F(FilesTest, FailuresAreTold) {
    std::filesystem::create_directory(Path("folder"));
    EXPECT_FALSE(Files::Write(Path("folder"), "x"));
    EXPECT_FALSE(Files::Write(Path("missing/a"), "x"));
    EXPECT_FALSE(Files::Read(Path("folder")));
    EXPECT_FALSE(Files::Read(Path("missing")));
    // Opening a pipe for reading normally blocks until somebody opens it for writing. Read has to
    // refuse it without waiting, or this test would hang.
    ASSERT_EQ(mkfifo(Path("pipe").c_str(), 0600), 0);
    EXPECT_FALSE(Files::Read(Path("pipe"))) << "and nobody waits for a writer";
    EXPECT_FALSE(Files::Remove(Path("missing")));
    EXPECT_FALSE(Files::Rename(Path("missing"), Path("b")));
    // The folder and the pipe made above are still there, so an empty list also says that List
    // leaves out what is not a regular file.
    EXPECT_TRUE(Files::List(Files::Writable()).empty());  // and nothing half done stays
}

TEST_F(FilesTest, AKilledWriterLeavesTheOldOrTheNewFile) {
    // The texts differ in letter and in length, so a shortened or mixed file equals neither of
    // them.
    const std::string old(200000, 'o'), fresh(300000, 'n');
    for (int round = 0; round < 30; ++round) {
        ASSERT_TRUE(Files::Write(Path("a"), old));
        const pid_t child = fork();
        // The child must not get out of this loop, or it would go on running the tests as a second
        // process. It starts with the new text, because the old one is already in the file.
        if (child == 0)
            for (int i = 0;; ++i) Files::Write(Path("a"), i % 2 ? old : fresh);
        // The wait grows from 500 to 500 + 29 * 211 = 6619 microseconds, so that the kill hits the
        // writing at different moments.
        usleep(500 + round * 211);
        kill(child, SIGKILL);
        // After this the child is surely gone and cannot change the file while it is read.
        waitpid(child, nullptr, 0);
        const std::string text = Text(Path("a"));
        ASSERT_TRUE(text == old || text == fresh) << text.size();
    }
    Files::SetWritable(Files::Writable());  // the next start clears up what the killed ones left
    EXPECT_EQ(Files::List(Files::Writable()), std::vector<std::string>{"a"});
}

TEST_F(FilesTest, NamesFromOutsideStayInTheFolder) {
    for (const char* good : {"notice_12.png", "사진.jpg", "a"}) EXPECT_TRUE(Files::IsPlainName(good)) << good;
    // The explicit length 3 keeps the null byte inside the name; without it the view would end
    // after "a".
    for (std::string_view bad :
         {std::string_view(""), std::string_view(".."), std::string_view(".hidden"), std::string_view("a/b"),
          std::string_view("a\\b"), std::string_view("a\0b", 3), std::string_view("badukdata.DAT"),
          std::string_view("game1.sav"), std::string_view("settings.ini"), std::string_view("events.log")})
        EXPECT_FALSE(Files::IsPlainName(bad)) << bad;
}

TEST_F(FilesTest, SettingsComeBackAsTheyWereStored) {
    // These hold the characters that the stored form itself uses: a line break ends an entry and
    // "=" ends a key. A backslash followed by n must not come back as a line break. The keys
    // contain "=" as well.
    const std::string texts[] = {"", "plain", "two\nlines", "a=b\\n", "끝\\", "\r\t "};
    for (size_t i = 0; i < std::size(texts); ++i) Settings::SetString("text=" + std::to_string(i), texts[i]);
    Settings::SetInt("int", -2147483647);
    Settings::SetFloat("float", 0.1f);
    Settings::SetBool("bool", true);
    Settings::SetInt("gone", 1);
    Settings::Remove("gone");
    ASSERT_TRUE(Settings::Flush());
    Settings::SetInt("int", 5);  // not flushed, so forgotten
    Settings::Reload();
    for (size_t i = 0; i < std::size(texts); ++i)
        EXPECT_EQ(Settings::GetString("text=" + std::to_string(i), "?"), texts[i]);
    EXPECT_EQ(Settings::GetInt("int"), -2147483647);
    EXPECT_EQ(Settings::GetFloat("float"), 0.1f);
    EXPECT_TRUE(Settings::GetBool("bool"));
    EXPECT_FALSE(Settings::Has("gone"));
    EXPECT_EQ(Settings::GetInt("bool", 7), 7);  // a value of another type gives the default
    EXPECT_EQ(Settings::GetString("int", "none"), "none");
}

// This window stores its own changes and nothing else, whatever another window has stored meanwhile.
TEST_F(FilesTest, TwoWindowsDoNotUndoEachOthersSettings) {
    Settings::SetInt("board", 1);
    Settings::SetInt("old", 1);
    ASSERT_TRUE(Settings::Flush());
    // Changes the file behind the back of Settings. The next Flush has to merge: board keeps the
    // 2, since this window has not touched it since its last Flush, music becomes 0 and old
    // disappears.
    Files::Write(Path("settings.ini"), "board=i:2\nmusic=b:1\nold=i:1\n");  // the other window
    Settings::SetBool("music", false);
    Settings::Remove("old");
    ASSERT_TRUE(Settings::Flush());
    EXPECT_EQ(Text(Path("settings.ini")), "board=i:2\nmusic=b:0\n");
}

TEST_F(FilesTest, DamagedSettingsLoseOnlyTheDamagedLines) {
    // The number of a has a letter behind it and that of b does not fit an int, so both give the
    // default. The last line counts although no line break ends it. No Reload follows, so the test
    // relies on the file not having been read in SetUp.
    Files::Write(Path("settings.ini"), "=i:1\nnonsense\na=i:12x\nb=i:99999999999\nc=i:3\nd=\ne=i\n\xFF\xFE\nf=s:last");
    EXPECT_EQ(Settings::GetInt("a", -1), -1);
    EXPECT_EQ(Settings::GetInt("b", -1), -1);
    EXPECT_EQ(Settings::GetInt("c", -1), 3);
    EXPECT_EQ(Settings::GetString("f"), "last");

    Files::Remove(Path("settings.ini"));
    // A folder under the name of the file makes the writing fail, until it is removed below.
    std::filesystem::create_directory(Path("settings.ini"));
    int told = 0;
    Settings::OnFailure([&] { ++told; });
    Settings::SetInt("c", 4);
    EXPECT_FALSE(Settings::Flush());
    EXPECT_EQ(told, 1);
    // The callback holds a reference to a local variable, so it has to be taken back before the
    // test ends.
    Settings::OnFailure(nullptr);
    std::filesystem::remove(Path("settings.ini"));
    EXPECT_TRUE(Settings::Flush());  // what could not be kept is tried again
    Settings::Reload();
    EXPECT_EQ(Settings::GetInt("c"), 4);
}

TEST_F(FilesTest, AnAddressGoesToTheBrowserAsItIs) {
    for (const char* bad : {"", "file:///etc/passwd", "javascript:alert(1)", "--help", "http", "http:/a", "http://a b",
                            "http://a\nb", "/bin/sh"})
        EXPECT_FALSE(OpenUrl(bad)) << bad;

    // a stand-in for xdg-open, which writes down its arguments
    Files::Write(Path("xdg-open"), "#!/bin/sh\nprintf '%s|' \"$@\" >\"" + Path("opened.part") + "\"\nmv \"" +
                                       Path("opened.part") + "\" \"" + Path("opened") + "\"\n");
    // The script writes to opened.part and renames it at the end, so that the loop below cannot
    // find a half written file.
    chmod(Path("xdg-open").c_str(), 0700);
    const std::string before = getenv("PATH");
    // Our folder comes first, so the script is found before an installed xdg-open.
    setenv("PATH", (Files::Writable() + ":" + before).c_str(), 1);
    // Full of characters that a shell would act on. The script puts a bar after each argument, so
    // a single bar at the very end shows that the address arrived as one argument, unchanged.
    const std::string address = "HTTPS://example.org/?a=1&b=$(touch${IFS}x);'\"`id`";
    EXPECT_TRUE(OpenUrl(address));
    // The script may still be running when OpenUrl returns. Waits up to 2000 * 10 ms = 20 seconds
    // for it.
    for (int i = 0; i < 2000 && !Files::Exists(Path("opened")); ++i) usleep(10000);
    setenv("PATH", before.c_str(), 1);
    EXPECT_EQ(Text(Path("opened")), address + "|");
}

}  // namespace
