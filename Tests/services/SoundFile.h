#pragma once

#include <cstdint>
#include <string>

#include "Engine/Files.h"

// Writes a file of this name with `seconds` of silence, and returns its path.
inline std::string SoundFile(const std::string& name, double seconds = 60) {
    const auto length = static_cast<std::uint32_t>(8000 * seconds);
    std::string wav = "RIFF....WAVEfmt ";
    const auto put = [&wav](std::uint32_t value, int bytes) {
        while (bytes-- > 0) wav += static_cast<char>(value), value >>= 8;
    };
    put(16, 4), put(1, 2), put(1, 2), put(8000, 4), put(8000, 4), put(1, 2), put(8, 2);
    wav += "data";
    put(length, 4);
    wav.append(length, '\x80');
    const std::string path = Files::Writable() + name + ".wav";
    Files::Write(path, wav);
    return path;
}
