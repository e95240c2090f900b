#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "Engine/Files.h"

// A test with a writable folder of its own that is empty at its start.
class WritableFolder : public testing::Test {
protected:
    void SetUp() override {
        // In memory where there is such a folder: every write waits for the disk.
        const bool inMemory = access("/dev/shm", W_OK) == 0;
        std::string name = (inMemory ? std::filesystem::path("/dev/shm") : std::filesystem::temp_directory_path()) /
                           "kestrune-test-XXXXXX";
        ASSERT_TRUE(mkdtemp(name.data()));
        m_Folder = name;
        Files::SetWritable(name);
    }
    void TearDown() override { std::filesystem::remove_all(m_Folder); }

    std::filesystem::path m_Folder;
};
