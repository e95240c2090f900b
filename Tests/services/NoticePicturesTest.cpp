/*
 * Checks which notice pictures are written to the writable folder and then recognised as pictures.
 * Set-up fills the shared notice list with one plain name and three that must be refused, and
 * tear-down empties it again.
 */
#include "Services/NoticePictures.h"

#include "State/Lists.h"
#include "gamelogic/WritableFolder.h"

namespace {

class NoticePictures : public WritableFolder {
protected:
    void SetUp() override {
        WritableFolder::SetUp();
        for (const char* name : {"event.png", "../event.png", "badukdata.dat", ""}) {
            g_NoticeADInfo.entries.emplace_back();
            Put(g_NoticeADInfo.entries.back().file_name, name);
        }
    }
    void TearDown() override {
        g_NoticeADInfo.entries.clear();
        WritableFolder::TearDown();
    }
};

TEST_F(NoticePictures, OnlyPicturesWithPlainNamesAreKept) {
    const std::string picture = "P6 1 1 255\nrgb";
    const int length = static_cast<int>(picture.size());
    // An existing file of two bytes; its size at the end shows that no download was written over
    // it.
    Files::Write(m_Folder / "badukdata.dat", "me");
    EXPECT_FALSE(Check_ADFileTexture(0));
    EXPECT_EQ(Download_ADFileName(0, picture.data(), length), 1);
    EXPECT_TRUE(Check_ADFileTexture(0));
    // Indexes -1 and 4 lie outside the four entries, and 1 to 3 have the refused names.
    for (int index : {-1, 1, 2, 3, 4}) {
        EXPECT_EQ(Download_ADFileName(index, picture.data(), length), 0) << index;
        EXPECT_FALSE(Check_ADFileTexture(index)) << index;
    }
    EXPECT_EQ(std::filesystem::file_size(m_Folder / "badukdata.dat"), 2u);
    EXPECT_FALSE(std::filesystem::exists(m_Folder.parent_path() / "event.png"));

    Download_ADFileName(0, "torn", 4);
    EXPECT_FALSE(Check_ADFileTexture(0));
}

}  // namespace
