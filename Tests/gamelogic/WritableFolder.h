#pragma once

#include <gtest/gtest.h>

#include <filesystem>

#include "Engine/Files.h"

// A test with a writable folder of its own that is empty at its start.
class WritableFolder : public testing::Test {
protected:
    void SetUp() override {
        std::string name = std::filesystem::temp_directory_path() / "kestrune-test-XXXXXX";
        ASSERT_TRUE(mkdtemp(name.data()));
        m_Folder = name;
        Files::SetWritable(name);
    }
    void TearDown() override { std::filesystem::remove_all(m_Folder); }

    std::filesystem::path m_Folder;
};
