/*
 * Saves, reloads, deletes, copies and damages sets of game files and checks which games the next
 * start still finds. Save marks a game with an id in its main time, and AfterRestart opens the set
 * with a new manager, so its ids come from the disk and not from the memory of the manager that
 * wrote them. The last test runs its work in child processes and kills them one step later each
 * time.
 */
#include "GameLogic/RecodeManager.h"

#include <signal.h>
#include <sys/ptrace.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <functional>
#include <set>

#include "GameLogic/FileStore.h"
#include "WritableFolder.h"
#include "boards/EngineBoard.h"

namespace {

using Ids = std::vector<int>;

class Records : public WritableFolder {
protected:
    void SetUp() override {
        WritableFolder::SetUp();
        m_Own.Init("me");
        m_Marks.Init("BookMark");
    }

    // Saves a game that can be told from others by its main time.
    bool Save(CKestruneRecodeManager& set, int id) {
        CBadukEngine engine;
        engine.GameStartSet(0);
        engine.CalcAddStone(4, 4, 1, true);
        engine.CalcAddStone(16, 16, 2, true);
        CGiboInfo header{};
        header.main_seconds = id;
        header.move_count = engine.m_nRecordCount;
        header.lines = 19;
        return set.Save_File(&header, &engine);
    }

    // The games of a set as the next start of the app finds them, each read whole
    static Ids AfterRestart(const std::string& name, bool keepAll, Ids* numbers = nullptr) {
        CKestruneRecodeManager set(keepAll);
        set.Init(name);
        Ids ids;
        for (int i = 0; i < set.Get_TotalFileNum(); ++i) {
            EXPECT_TRUE(set.Load_File(i));
            // Save puts two stones into a game, so this helper suits only sets filled by Save.
            EXPECT_EQ(set.m_Current.moves.size(), 2u);
            ids.push_back(set.m_Current.info.main_seconds);
            if (numbers) numbers->push_back(set.m_Current.info.file_index);
        }
        return ids;
    }

    static Ids Range(int from, int to) {
        Ids ids;
        while (from <= to) ids.push_back(from++);
        return ids;
    }

    void Damage(const std::string& file) {
        // The file must exist and hold at least one byte.
        auto data = *Files::Read(m_Folder / file);
        data[data.size() / 2] ^= 0x10;
        Files::Write(m_Folder / file, data);
    }

    CKestruneRecodeManager m_Own;
    CKestruneRecodeManagerPlus m_Marks;
};

TEST_F(Records, GameComesBackAsItWasSaved) {
    CBadukEngine engine;
    engine.CalcInit(9, 2, true);
    engine.SetRecordMode(true);
    engine.CalcAddStone(5, 5, 2, true);
    CGiboInfo header{};
    Put(header.black_name, "검은돌");
    header.lines = 9;
    header.komi = 6.5f;
    header.move_count = 400;  // passes are counted but not recorded
    ASSERT_TRUE(m_Own.Save_File(&header, &engine));
    // Although the header claims 400 moves, only the one that was recorded is stored, and the
    // header read back says 1.
    EXPECT_EQ(std::filesystem::file_size(m_Folder / "Recode_me_0000000000.sav"), 1u + 628 + 4);

    CKestruneRecodeManager set;
    set.Init("me");
    // A set keeps the name it got first: game 0 of "me" is still found after this.
    set.Init("other");
    ASSERT_TRUE(set.Load_File(0));
    EXPECT_EQ(Str(set.m_Current.info.black_name), "검은돌");
    EXPECT_EQ(set.m_Current.info.komi, 6.5f);
    EXPECT_GT(set.m_Current.info.save_time[5], 2000);
    // The board has a border, so a row of 9 lines takes 11 places. The point 5,5 here is 4,4 in
    // the list of moves, which counts from 0.
    EXPECT_EQ(set.m_Current.info.board[5 + 5 * 11], 2);
    ASSERT_EQ(set.m_Current.moves.size(), 1u);
    EXPECT_EQ(set.m_Current.moves[0].x, 4);
    EXPECT_EQ(set.m_Current.info.move_count, 1);

    EXPECT_FALSE(set.Load_File(1));
    EXPECT_EQ(set.Get_List(-1), nullptr);
    EXPECT_EQ(set.GetReturnFileNamePlus(1), "");
}

TEST_F(Records, KeepsTheLast50OrAll) {
    for (int id = 0; id <= 51; ++id) {
        ASSERT_TRUE(Save(m_Own, id));
        ASSERT_TRUE(Save(m_Marks, id));
    }
    EXPECT_EQ(AfterRestart("me", false), Range(2, 51));
    EXPECT_EQ(AfterRestart("BookMark", true), Range(0, 51));
    EXPECT_FALSE(m_Own.Load_File(0)) << "dropped, though still listed";
    m_Own.Delete_FileAll();
    EXPECT_EQ(AfterRestart("me", false), Ids{});
}

TEST_F(Records, DeletingClosesTheGapFromTheShorterSide) {
    // Files are numbered without gaps, and the side with fewer files moves. Deleting entry 1 of 10
    // moves file 0 to 1 and leaves 1 to 9; deleting entry 7 moves 8 and 9 down and leaves 0 to 8.
    // Entry 5 of 3 does not exist, so nothing changes.
    const struct {
        int saved, entry;
        Ids numbers;
    } cases[] = {
        {10, 1, Range(1, 9)}, {10, 7, Range(0, 8)}, {10, 0, Range(1, 9)},
        {10, 9, Range(0, 8)}, {1, 0, {}},           {3, 5, Range(0, 2)},
    };
    for (const auto& c : cases) {
        m_Marks.Delete_FileAll();
        for (int id = 0; id < c.saved; ++id) Save(m_Marks, id);
        m_Marks.Delete_OneFile(c.entry);
        Ids expected = Range(0, c.saved - 1), numbers;
        std::erase(expected, c.entry);
        EXPECT_EQ(AfterRestart("BookMark", true, &numbers), expected) << c.entry << " of " << c.saved;
        EXPECT_EQ(numbers, c.numbers) << c.entry << " of " << c.saved;
        EXPECT_EQ(m_Marks.Get_TotalFileNum(), static_cast<int>(expected.size()));
        // The next game must go behind the last one and overwrite none, whichever side has moved.
        Save(m_Marks, 99);
        expected.push_back(99);
        EXPECT_EQ(AfterRestart("BookMark", true), expected);
    }
}

TEST_F(Records, CopiesFromAnotherSet) {
    for (int id = 0; id < 3; ++id) Save(m_Own, id);
    Save(m_Marks, 10);
    EXPECT_EQ(m_Marks.Save_FilePlus(m_Own.GetReturnFileNamePlus(1)), 1);
    // A missing entry and, below, a missing file both give 0 and add nothing.
    EXPECT_EQ(m_Marks.Save_FilePlus(m_Own.GetReturnFileNamePlus(7)), 0);
    EXPECT_EQ(m_Marks.Save_FilePlus("Recode_me_0000000042.sav"), 0);
    EXPECT_EQ(AfterRestart("BookMark", true), (Ids{10, 1}));
    EXPECT_EQ(AfterRestart("me", false), Range(0, 2));
}

TEST_F(Records, DamagedFilesCostNoOtherGame) {
    for (int id = 0; id < 5; ++id) Save(m_Own, id);
    Damage("Recode_me_0000000004.sav");
    Damage("Recode_me_0000000001.sav");
    for (bool remove : {false, true}) {
        if (remove) {
            vantix_fileremove("Recode_me_LastIndex.sav");
        } else {
            Damage("Recode_me_LastIndex.sav");
        }
        EXPECT_EQ(AfterRestart("me", false), (Ids{0, 2, 3}));
    }
    CKestruneRecodeManager set;
    set.Init("me");
    const auto unreadable = Files::Read(m_Folder / "Recode_me_0000000004.sav");
    Save(set, 5);
    EXPECT_EQ(AfterRestart("me", false), (Ids{0, 2, 3, 5}));
    // The new game took another number: a file that cannot be read is left as it is.
    EXPECT_EQ(Files::Read(m_Folder / "Recode_me_0000000004.sav"), unreadable);
}

// Runs the work in a child process, and kills it at system call number `call`. False if the work was done before that.
bool KillAt(int call, const std::function<void()>& work) {
    const pid_t child = fork();
    if (child == 0) {
        if (ptrace(PTRACE_TRACEME, 0, nullptr, nullptr) != 0) _exit(1);  // refused: nobody would see it stop
        raise(SIGSTOP);
        work();
        // Ends the child at once, without the clean-up of the test program, which is the parent's
        // to do.
        _exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    // PTRACE_SYSCALL lets the child run to its next entry into or return from a system call, so
    // `call` counts both. With 0 the child dies before its work starts.
    for (; WIFSTOPPED(status) && call > 0; --call) {
        if (ptrace(PTRACE_SYSCALL, child, nullptr, nullptr) != 0) break;
        waitpid(child, &status, 0);
    }
    const bool alive = WIFSTOPPED(status);
    if (alive) {
        kill(child, SIGKILL);
        waitpid(child, &status, 0);
    }
    return alive;
}

TEST_F(Records, KilledAtAnyMomentNoOtherGameIsLost) {
    for (int id = 0; id < 50; ++id) Save(m_Own, id);
    for (int id = 100; id < 109; ++id) Save(m_Marks, id);
    const auto kept = m_Folder / "kept";
    std::filesystem::create_directory(kept);
    for (const auto& name : Files::List(m_Folder)) std::filesystem::copy(m_Folder / name, kept);

    // Entry 2 of the nine marks is game 102, with two games before it and six after; entry 6 is
    // game 106, with two after it. So both directions of moving are interrupted.
    const struct {
        const char* name;
        std::set<int> own, marks;  // games that may be there or not
        std::function<void()> work;
    } cases[] = {
        {"save, the oldest goes", {0, 50}, {}, [this] { Save(m_Own, 50); }},
        {"delete, the rest moves up", {}, {102}, [this] { m_Marks.Delete_OneFile(2); }},
        {"delete, the rest moves down", {}, {106}, [this] { m_Marks.Delete_OneFile(6); }},
        {"copy", {}, {7}, [this] { m_Marks.Save_FilePlus(m_Own.GetReturnFileNamePlus(7)); }},
    };
    // Leaves out the games that a case may gain or lose; the others must be there once and in
    // their order.
    const auto without = [](Ids ids, const std::set<int>& touched) {
        std::erase_if(ids, [&](int id) { return touched.count(id) > 0; });
        return ids;
    };
    for (const auto& c : cases) {
        int call = 0;
        for (bool alive = true; alive; ++call) {
            // The files go back to their state before the work. The managers in memory still fit
            // them, since the work changed only the child's copy of that memory.
            for (const auto& name : Files::List(m_Folder)) std::filesystem::remove(m_Folder / name);
            for (const auto& name : Files::List(kept)) std::filesystem::copy(kept / name, m_Folder);
            alive = KillAt(call, c.work);
            ASSERT_EQ(without(AfterRestart("me", false), c.own), without(Range(0, 49), c.own))
                << c.name << ", call " << call;
            ASSERT_EQ(without(AfterRestart("BookMark", true), c.marks), without(Range(100, 108), c.marks))
                << c.name << ", call " << call;
        }
        // A child that could not be traced would end the loop after one round, so this shows that
        // the work really was interrupted many times.
        EXPECT_GT(call, 20) << c.name;
    }
}

}  // namespace
