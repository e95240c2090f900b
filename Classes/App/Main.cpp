/*
 * Reads the command line, applies its options and runs the app until it ends. All words are
 * checked for form before any option takes effect. The options, the script included, are in place
 * before the bridge is connected and the app is made. Faulty options and a script that does not
 * load end the program with status 2.
 */
#include <cstdio>
#include <cstring>
#include <string>

#include "App/GameApp.h"
#include "Engine/Files.h"
#include "Engine/Script.h"
#include "Java/JavaPart.h"
#include "Services/Bridge.h"
#include "State/Settings.h"

static const char* const kHelp =
    "kestrune: play Go against others\n"
    "  --home DIR            folder for settings and records (default: in the user's data folder)\n"
    "  --server ADDRESS      of the login server (default 127.0.0.1)\n"
    "  --language kor|chn|jpn|eng   (default: as chosen in the app, at first the system's)\n"
    "  --script FILE         does what a user would do, one command on each line of FILE\n"
    "  --help\n";

static int Fault(const std::string& what) {
    std::fprintf(stderr, "kestrune: %s; --help lists the options\n", what.c_str());
    return 2;
}

int main(int count, char** words) {
    static const char* const kLanguages[] = {"kor", "chn", "jpn", "eng"};
    std::string home, server, language, script;
    const std::pair<const char*, std::string*> options[] = {
        {"--home", &home}, {"--server", &server}, {"--language", &language}, {"--script", &script}};
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        if (word == "--help") return std::fputs(kHelp, stdout), 0;
        std::string* value = nullptr;
        for (const auto& [name, place] : options)
            if (word == name) value = place;
        if (!value) return Fault("unknown option " + word);
        // The next word is taken as the value whatever it looks like: `--home --help` names a
        // folder "--help". If an option is repeated, its last value counts.
        if (++i == count) return Fault(word + " needs a value");
        *value = words[i];
    }

    // The folder must be set before the language, because that is written to the settings kept
    // there.
    if (!home.empty()) Files::SetWritable(home);
    if (!language.empty()) {
        // The position in kLanguages is the stored number: jpn gives 2, and an unknown word runs
        // on to 4.
        int nation = 0;
        while (nation < 4 && language != kLanguages[nation]) ++nation;
        if (nation == 4) return Fault("unknown language " + language);
        Stored::Nation.Set(nation);
    }
    if (!server.empty()) {
        Java::Set("main_host", server);
        Java::Set("sub_host", server);
    }
    if (!script.empty() && !Script::Load(script)) return 2;

    ConnectBridge();
    CGameApp app;
    const int status = app.run();
    Settings::Flush();  // what could not be written before
    return status;
}
