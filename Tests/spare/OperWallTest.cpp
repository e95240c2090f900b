/*
 * Checks that a list of pictures outlives a restart, and how entries are deleted and found. A new
 * list that calls Awake plays the restart, as it starts with nothing in memory.
 */
#include "Spare/State/OperWall.h"

#include "GameLogic/FieldText.h"
#include "GameLogic/FileStore.h"
#include "gamelogic/WritableFolder.h"

namespace {

class OperWall : public WritableFolder {
protected:
    static std::string AfterRestart() {
        COperWallList list;
        list.Awake();
        std::string names;
        for (const auto& picture : list.pictures) names += Str(picture.name) + " ";
        return names;
    }
};

TEST_F(OperWall, OutlastsARestartUnlessItsFilesDisagree) {
    COperWallList list;
    for (const char* name : {"go_1", "tea", "go_2"}) Put(list.pictures.emplace_back().name, name);
    // A name matches from its start, so "ea" misses "tea". "go" removes only go_1, the first
    // match.
    EXPECT_FALSE(list.DeleteByName("ea"));
    EXPECT_TRUE(list.DeleteByName("go") && list.SaveList());
    EXPECT_EQ(AfterRestart(), "tea go_2 ");
    // Two pictures are stored, so none of these counts agrees with them.
    for (const int32_t count : {1, 3, -1, INT32_MAX}) {
        vantix_filesave("OperWall_DownLoadCheck_Count.dat", &count, sizeof count, true);
        EXPECT_EQ(AfterRestart(), "") << count;
    }
    EXPECT_TRUE(list.SaveList() && list.DeleteByName("tea") && list.DeleteByName("go") && list.SaveList());
    EXPECT_EQ(AfterRestart(), "") << "the last one has come back";

    list.entries[6].key[1] = -2;
    // Both keys must match in their order; swapped, they give -1 for not found.
    EXPECT_EQ(list.FindOperWallDataIndex(0, -2), 6);
    EXPECT_EQ(list.FindOperWallDataIndex(-2, 0), -1);
}

}  // namespace
