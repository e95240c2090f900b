// Every dialog, popup and shared part in every language, as pictures to be looked at; and a check that their texts fit.

#include "Gallery.h"

#include <SDL_image.h>

#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <vector>

#include "Engine/Engine.h"
#include "Fit.h"
#include "Services/Pollers.h"
#include "Services/Texts.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"
#include "engine/Window.h"

// FOLDER and WORD from the command line. An empty g_Only lets every name through, since find() of
// an empty text gives 0.
static std::string g_Folder, g_Only;  // without a folder no picture is kept
static bool g_Numbers = false;
// Pictures kept since the last sheet, in the order they were taken. Look() adds to it, MakeSheet()
// reads and clears it.
static std::vector<std::string> g_Shots;
static int g_Faults = 0;

// It is always the same minute here, so that a picture with a clock stays the same.
extern "C" std::time_t time(std::time_t* now) noexcept {
    constexpr std::time_t kAlways = 1'700'000'000;
    return now ? *now = kAlways : kAlways;
}

// Looks at what the window shows after `seconds`.
static void Look(const std::string& file, float seconds) {
    // Thirty frames stand for a second, and a part of a frame is dropped: 0.5 gives 15 frames, 11
    // gives 330.
    for (int i = 0; i < static_cast<int>(30 * seconds); ++i) Director::get().frame();
    if (g_Numbers || !g_Folder.empty()) {
        const std::string picture = g_Folder.empty() ? Files::Writable() + "shot.png" : g_Folder + "/" + file + ".png";
        Director::get().screenshot(picture);
        if (g_Numbers) {
            const Files::Bytes data = Files::Read(picture).value();
            const std::string_view bytes(reinterpret_cast<const char*>(data.data()), data.size());
            std::printf("%s %016zx\n", file.c_str(), std::hash<std::string_view>()(bytes));
            // With --numbers the look ends here: texts aren't checked, so g_Faults stays 0, and
            // nothing goes onto a sheet.
            return;
        }
        g_Shots.push_back(picture);
    }
    // Needs a running scene with at least one child. Show() makes its layer the first one; a scene
    // given to ShowScene() must bring its own.
    Node* top = TopLayer(Director::get().running()->children().front());
    for (const auto& faults : {Misfits(top), Faint(top)})
        for (const std::string& fault : faults) {
            std::fprintf(stderr, "%s: %s\n", file.c_str(), fault.c_str());
            ++g_Faults;
        }
}

// The language is part of the name, so WORD can pick one too: _jpn takes the Japanese pictures.
static std::string FileOf(const std::string& name) { return name + "_" + ByNation("kor", "chn", "jpn", "eng"); }
static bool IsWanted(const std::string& name) { return FileOf(name).find(g_Only) != std::string::npos; }

void Show(const std::string& name, const std::function<void(Layer*)>& make, float seconds) {
    // An unwanted name returns before make runs, so whatever make would set up or change doesn't
    // happen either.
    if (!IsWanted(name)) return;
    Scene* scene = Scene::create();
    Layer* layer = Layer::create();
    scene->add(layer);
    Make_Sprite(layer, {.file = "game/go_gameback.jpg", .z = -1});
    Director::get().replace(scene);
    // The new scene gets one frame before make runs, so that things are opened on a scene already
    // handed over.
    Director::get().frame();
    make(layer);
    Look(FileOf(name), seconds);
}

void ShowScene(const std::string& name, const std::function<Scene*()>& make, float seconds) {
    if (!IsWanted(name)) return;
    Director::get().replace(make());
    Look(FileOf(name), seconds);
}

// All pictures since the last sheet beside each other, half as large
static void MakeSheet(const std::string& name) {
    constexpr int kColumns = 7, kWidth = 360, kHeight = 640;
    if (g_Shots.empty()) return;
    // Rounds up: 15 pictures give (15 + 6) / 7 = 3 rows.
    const int rows = (static_cast<int>(g_Shots.size()) + kColumns - 1) / kColumns;
    SDL_Surface* sheet =
        SDL_CreateRGBSurfaceWithFormat(0, kColumns * kWidth, rows * kHeight, 32, SDL_PIXELFORMAT_ARGB8888);
    int number = 0;
    for (const std::string& file : g_Shots) {
        SDL_Surface* raw = IMG_Load(file.c_str());
        // The stretch needs both surfaces in one 32-bit format, whatever the PNG was loaded as.
        SDL_Surface* shot = SDL_ConvertSurfaceFormat(raw, SDL_PIXELFORMAT_ARGB8888, 0);
        // Fills row by row: picture 9 goes to column 2 of row 1, so to 720, 640.
        SDL_Rect place{number % kColumns * kWidth, number / kColumns * kHeight, kWidth, kHeight};
        SDL_SoftStretchLinear(shot, nullptr, sheet, &place);
        SDL_FreeSurface(shot);
        SDL_FreeSurface(raw);
        ++number;
    }
    IMG_SavePNG(sheet, (g_Folder + "/" + name + "_" + ByNation("kor", "chn", "jpn", "eng") + ".png").c_str());
    SDL_FreeSurface(sheet);
    g_Shots.clear();
}

int main(int count, char** words) {
    const std::string mode = count < 2 ? "--help" : words[1];
    // A folder can't begin with a dash: that gives the usage and exit code 2, as does a call
    // without words.
    if (mode.starts_with("-") && mode != "--check" && mode != "--numbers") {
        std::fprintf(stderr,
                     "usage: ui-gallery FOLDER [WORD]   pictures into FOLDER, only those with WORD in their name\n"
                     "       ui-gallery --check [WORD]  looks for texts that do not fit, and makes no pictures\n"
                     "       ui-gallery --numbers [WORD]  prints a number for each picture, which changes with it\n");
        return 2;
    }
    g_Numbers = mode == "--numbers";
    if (mode != "--check" && !g_Numbers) g_Folder = std::filesystem::absolute(mode);
    if (count > 2) g_Only = words[2];
    // mkdtemp writes the name it chose over the X's, so this has to be an array that can be
    // written. From then on home is the real path, which is removed at the end.
    char home[] = "/tmp/kestrune-gallery-XXXXXX";
    Files::SetWritable(mkdtemp(home));
    if (!g_Folder.empty()) std::filesystem::create_directories(g_Folder);
    if (!Director::get().openWindow("Gallery", {720, 1280}, Fit::ShowAll)) return 1;
    if (g_Folder.empty()) SDL_SetWindowSize(Window(), 360, 640);  // small and fast: no picture is kept
    CGetMachineTime::GetInst().CheckMachineTime();
    const struct {
        const char* name;
        void (*show)();
    } families[] = {{"all_dialogs", ShowDialogs}, {"all_popups", ShowPopups},     {"all_profile", ShowProfilePopups},
                    {"all_shop", ShowShopPopups}, {"all_settings", ShowSettings}, {"all_parts", ShowParts},
                    {"all_setup", ShowSetup},     {"all_rewards", ShowRewards},   {"all_lobby", ShowLobbyLists},
                    {"all_stock", ShowStock},     {"all_screens", ShowScreens}};
    for (int nation = 0; nation < 4; ++nation) {
        // Comes before the families, since their texts and the ending of each file name follow the
        // language in use.
        Load_Language(nation);
        for (const auto& [name, show] : families) {
            show();
            MakeSheet(name);
        }
    }
    std::filesystem::remove_all(home);
    return g_Faults > 0;
}
