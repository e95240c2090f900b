/*
 * Runs the gallery program once for each of four languages, spread over processes by Share, and
 * turns every pair of words it prints into an entry.
 */
#include <array>
#include <cstdio>
#include <filesystem>
#include <sstream>
#include <stdexcept>

#include "Parts.h"

// The gallery prints a line for each picture: its name and its number.
std::vector<Entry> Pictures() {
    static const char* const kLanguages[] = {"kor", "chn", "jpn", "eng"};
    // The gallery is looked for beside the running program, whatever the current directory is.
    const std::string gallery = std::filesystem::canonical("/proc/self/exe").parent_path() / "ui-gallery";
    return Share(4, [&](int language) {
        const std::string command =
            "SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy '" + gallery + "' --numbers _" + kLanguages[language];
        FILE* pipe = popen(command.c_str(), "r");
        std::vector<Entry> entries;
        std::array<char, 256> name, value;
        while (pipe && std::fscanf(pipe, "%255s %255s", name.data(), value.data()) == 2) {
            entries.push_back({std::string("picture ") + name.data(), value.data()});
        }
        // Thrown in a worker process, this reaches the caller as the failure that Share reports.
        if (!pipe || pclose(pipe) != 0) throw std::runtime_error("the gallery has failed: " + command);
        return entries;
    });
}
