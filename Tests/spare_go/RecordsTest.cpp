/*
 * Tests that a saved game can be bookmarked and read back later, and that names handed to the file
 * functions reach only files inside the writable folder.
 */
#include "Spare/Records/Records.h"

#include "GameLogic/BadukEngine.h"
#include "GameLogic/FileStore.h"
#include "gamelogic/WritableFolder.h"

using RecordsTest = WritableFolder;

TEST_F(RecordsTest, TheOpenRecordBecomesABookmark) {
    CBadukEngine engine;
    engine.GameStartSet(0);
    engine.CalcAddStone(4, 4, 1, true);
    CGiboInfo header{};
    header.main_seconds = 41;
    header.move_count = engine.m_nRecordCount;
    header.lines = 19;
    g_RecodeManager.Init("open");
    ASSERT_TRUE(g_RecodeManager.Save_File(&header, &engine) && g_RecodeManager.Load_File(0));
    CKestruneRecodeManagerPlus marks;
    marks.Init("BookMark");
    EXPECT_EQ(Save_FilePro(marks, 1), 0);
    EXPECT_EQ(Save_FilePro(marks, 0), 1);
    // The open record is gone after this, and a second manager reads the folder anew, so the 41
    // seconds found below can only come from the stored bookmark.
    g_RecodeManager.Release();

    CKestruneRecodeManagerPlus after_restart;
    after_restart.Init("BookMark");
    ASSERT_EQ(after_restart.Get_TotalFileNum(), 1);
    EXPECT_EQ(after_restart.Get_List(0)->info.main_seconds, 41);
}

TEST_F(RecordsTest, AFileIsRenamedOnlyWithinTheFolder) {
    vantix_filesave("a", "x", 1, true);
    // "a" exists, so its refusal is due to the path in the new name, while "none" is refused for
    // want of a file.
    EXPECT_FALSE(vantix_filename_change("a", "../a") || vantix_filename_change("none", "b"));
    EXPECT_TRUE(vantix_filename_change("a", "b.webp"));
    EXPECT_TRUE(vantix_filecheck("b.webp") && !vantix_filecheck("a") && !vantix_filecheck(""));
    EXPECT_TRUE(Files::Exists(Get_ImageFileName("b")) && Files::Exists(Get_ImageFileNameNotExtension("b.webp")));
    EXPECT_EQ(Get_ImageFileName("../b"), "");
}
