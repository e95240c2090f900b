#pragma once

#include <utility>

#include "Spare/Generator/Generator.h"
#include "generator/AllViews.h"

// For the tests of Spare/Generator

inline int At(const char* name) { return zavgo::string_to_location(zavgo::board_size, name); }

// Changes a setting, and restores it at the end of its scope.
class Setting {
public:
    Setting(int& setting, int value) : m_Setting(setting), m_Before(std::exchange(setting, value)) {}
    ~Setting() { m_Setting = m_Before; }

private:
    int& m_Setting;
    int m_Before;
};

// The position at full strength, with nothing remembered from others
inline void SetFreshPosition(const char* board) {
    SetPosition(board);
    zavgo::set_level(10);
    zavgo::clear_persistent_caches();
    zavgo::reset_engine();
}

// What goes to the standard output, then what goes to the error stream
template <class Print>
std::string Printed(Print print) {
    testing::internal::CaptureStdout();
    testing::internal::CaptureStderr();
    print();
    const std::string errors = testing::internal::GetCapturedStderr();
    return testing::internal::GetCapturedStdout() + errors;
}

template <class Print>
void ExpectPrinted(Print print, std::initializer_list<std::string> pieces) {
    const std::string text = Printed(print);
    for (const std::string& piece : pieces) EXPECT_NE(text.find(piece), text.npos) << piece << "\nis not in\n" << text;
}
