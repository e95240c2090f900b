/*
 * Saves and reads small files in the test folder and checks the returned lengths, the error
 * numbers and which bytes of the buffer were left alone.
 */
#include "GameLogic/FileStore.h"

#include <string>

#include "WritableFolder.h"

namespace {

using FileStore = WritableFolder;

int Read(const char* name, std::string& text, size_t capacity, bool isProtected = true) {
    // The dashes show how far a read has written, or that it wrote nothing.
    text.assign(capacity, '-');
    return vantix_fileread(name, text.data(), static_cast<int>(capacity), isProtected);
}

TEST_F(FileStore, ProtectedFileComesBackAndDamageIsSeen) {
    std::string text;
    ASSERT_EQ(vantix_filesave("a.sav", "Kestrune", 8, true), 8);
    // The length returned is that of the file, one byte more than the text. That byte needs no
    // room in the buffer, so a capacity of 8 is enough and 7 gives -2.
    EXPECT_EQ(Read("a.sav", text, 12), 9);
    EXPECT_EQ(text, "Kestrune----");
    EXPECT_EQ(Read("a.sav", text, 8), 9);
    EXPECT_EQ(Read("a.sav", text, 7), -2);
    EXPECT_EQ(text, "-------");

    Files::Bytes stored = *Files::Read(m_Folder / "a.sav");
    ASSERT_EQ(stored.size(), 9u);
    EXPECT_EQ(std::string(stored.begin() + 1, stored.end()).find("une"), std::string::npos);
    // One changed bit must be enough to have the file refused.
    stored[4] ^= 1;
    Files::Write(m_Folder / "a.sav", stored);
    EXPECT_EQ(Read("a.sav", text, 12), -2);
    EXPECT_EQ(text, "------------");
}

TEST_F(FileStore, ReturnsTheLengthOrWhatWentWrong) {
    std::string text;
    vantix_filesave("plain", "0123456789", 10, false);
    vantix_filesave("empty", "", 0, false);
    vantix_filesave("only-check", "", 0, true);
    // Without protection the part that fits is delivered, and the full length is returned.
    EXPECT_EQ(Read("plain", text, 4, false), 10);
    EXPECT_EQ(text, "0123");
    EXPECT_EQ(Read("empty", text, 4, false), -3);
    // A protected file without content counts as empty, although its check takes up space.
    EXPECT_EQ(Read("only-check", text, 4), -3);
    EXPECT_EQ(Read("missing", text, 4), -1);
    EXPECT_EQ(vantix_fileread(nullptr, text.data(), 4, true), -1);
    EXPECT_TRUE(vantix_fileremove("plain"));
    EXPECT_FALSE(vantix_fileremove("plain"));
}

TEST_F(FileStore, FailedWriteIsReportedAndNothingLeavesTheFolder) {
    EXPECT_EQ(vantix_filesave("../outside", "x", 1, false), -1);
    EXPECT_FALSE(std::filesystem::exists(m_Folder.parent_path() / "outside"));
    std::filesystem::create_directory(m_Folder / "taken");
    EXPECT_EQ(vantix_filesave("taken", "x", 1, false), -1);
}

}  // namespace
