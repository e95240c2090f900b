#pragma once

// A screen that stays open without a server
template <class SCREEN>
struct Alone : SCREEN {
    using SCREEN::SCREEN;
    bool NeedsConnection() const override { return false; }
};
