#include "Fonts.h"

#include <SDL_ttf.h>
#include <fcntl.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <map>
#include <tuple>
#include <unordered_map>
#include <utility>

namespace fs = std::filesystem;

namespace Fonts {

static std::vector<fs::path> Folders() {
    std::vector<fs::path> folders;
    const auto add = [&](const char* root, const char* below) {
        if (root && *root) folders.push_back(fs::path(root) / below);
    };
    add(std::getenv("XDG_DATA_HOME"), "fonts");
    add(std::getenv("HOME"), ".local/share/fonts");
    add(std::getenv("HOME"), ".fonts");
    const char* set = std::getenv("XDG_DATA_DIRS");
    std::string shared = set && *set ? set : "/usr/local/share:/usr/share";
    for (size_t at = 0; at <= shared.size();) {
        const size_t end = std::min(shared.find(':', at), shared.size());
        add(shared.substr(at, end - at).c_str(), "fonts");
        at = end + 1;
    }
    add("/usr/share", "fonts");
    return folders;
}

// How suitable a font file is; 0 not at all
static int Rate(const std::string& name) {
    if (!name.ends_with(".ttc") && !name.ends_with(".otf") && !name.ends_with(".ttf")) return 0;
    int rate = 1;
    const auto has = [&](const char* part) { return name.find(part) != name.npos; };
    if (has("DejaVuSans.") || has("NotoSans-")) rate = 10;
    if (has("NanumGothic") || has("wqy-") || has("DroidSansFallback") || has("ipag")) rate = 50;
    if (has("NotoSansCJK") || has("SourceHanSans")) rate = 100;
    if (has("Regular") || name.find('-') == name.npos) rate += 5;
    if (has("Italic") || has("Mono") || has("Serif") || has("Symbol")) rate = 1;
    return rate;
}

static const std::string& File() {
    static const std::string file = [] {
        std::string best;
        int best_rate = 0;
        for (const fs::path& folder : Folders()) {
            std::error_code error;
            for (fs::recursive_directory_iterator entry(folder, fs::directory_options::skip_permission_denied, error),
                 end;
                 !error && entry != end; entry.increment(error)) {
                const int rate = Rate(entry->path().filename().string());
                if (rate > best_rate) best_rate = rate, best = entry->path().string();
            }
            if (best_rate >= 100) break;
        }
        if (best.empty()) std::fprintf(stderr, "engine: no font found, so there will be no text\n");
        return best;
    }();
    return file;
}

// The bold file lies beside the regular one; without it all texts have one weight.
static const std::string& BoldFile() {
    static const std::string file = [] {
        std::string bold = File();
        const size_t at = bold.rfind("Regular");
        if (at != bold.npos) bold.replace(at, 7, "Bold");
        return fs::exists(bold) ? bold : File();
    }();
    return file;
}

// Maps a font file into memory, once for all sizes: read from the disk, every new letter would need several seeks.
static SDL_RWops* Content(const std::string& file) {
    static auto& mapped = *new std::map<std::string, std::pair<void*, size_t>>;
    const auto [place, added] = mapped.try_emplace(file, MAP_FAILED, 0);
    auto& [bytes, size] = place->second;
    if (added) {
        std::error_code error;
        const int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
        size = fs::file_size(file, error);
        if (descriptor >= 0 && !error) bytes = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, descriptor, 0);
        if (descriptor >= 0) close(descriptor);
    }
    return bytes == MAP_FAILED ? SDL_RWFromFile(file.c_str(), "rb") : SDL_RWFromConstMem(bytes, static_cast<int>(size));
}

// The resolution at which a font of one point has this size. Whole points would be too coarse.
static unsigned Dots(float pixels) { return static_cast<unsigned>(std::lround(std::clamp(pixels, 1.f, 500.f) * 72)); }

static TTF_Font* Open(float pixels, int index, bool bold = false) {
    if (File().empty() || (!TTF_WasInit() && TTF_Init() != 0)) return nullptr;
    const unsigned dots = Dots(pixels);
    return TTF_OpenFontIndexDPIRW(Content(bold ? BoldFile() : File()), 1, 1, index, dots, dots);
}

// Index of a language's face in the font file, found by the name of the face
static int Index(Label::Face face) {
    static const std::vector<std::string> names = [] {
        std::vector<std::string> found;
        constexpr Uint32 kFirstKorean = 0xAC00;
        TTF_Font* first = Open(16, 0);
        if (first && !TTF_GlyphIsProvided32(first, kFirstKorean))
            std::fprintf(stderr, "engine: %s has no Korean, Chinese or Japanese signs; Noto Sans CJK has them\n",
                         File().c_str());
        const long count = first ? TTF_FontFaces(first) : 0;
        if (first) TTF_CloseFont(first);
        for (int i = 0; i < count; ++i) {
            TTF_Font* font = Open(16, i);
            const char* name = font ? TTF_FontFaceFamilyName(font) : nullptr;
            found.emplace_back(name ? name : "");
            if (font) TTF_CloseFont(font);
        }
        return found;
    }();
    const char* ending = face == Label::Face::Korean ? " KR" : face == Label::Face::Chinese ? " SC" : " JP";
    for (size_t i = 0; i < names.size(); ++i)
        if (names[i].ends_with(ending) && names[i].find("Mono") == names[i].npos) return static_cast<int>(i);
    return 0;
}

// All sizes share one font, because opening a font takes 10 ms and 2 MB. Changing its size clears its rendered letters.
TTF_Font* Get(Label::Face face, bool bold, float pixels, int outline) {
    static auto& fonts = *new std::map<std::tuple<int, bool, bool>, std::pair<TTF_Font*, unsigned>>;
    const int index = Index(face);
    const auto [place, added] = fonts.try_emplace({index, bold, outline > 0});
    auto& [font, dots] = place->second;
    if (added && (font = Open(pixels, index, bold))) TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
    if (!font) return nullptr;
    if (const unsigned wanted = Dots(pixels); dots != wanted) {
        TTF_SetFontSizeDPI(font, 1, wanted, wanted);
        dots = wanted;
    }
    if (TTF_GetFontOutline(font) != outline) TTF_SetFontOutline(font, outline);
    return font;
}

float Advance(Label::Face face, bool bold, uint32_t character) {
    constexpr int kSize = 100;
    static std::unordered_map<uint64_t, float> known;
    const int index = Index(face) * 2 + bold;
    const auto [place, added] = known.try_emplace(uint64_t(index) << 32 | character, 0.f);
    if (!added) return place->second;
    static auto& fonts = *new std::map<int, TTF_Font*>;
    const auto [font, opened] = fonts.try_emplace(index, nullptr);
    if (opened && (font->second = Open(kSize, index / 2, bold))) TTF_SetFontHinting(font->second, TTF_HINTING_NONE);
    int advance = 0;
    if (font->second) TTF_GlyphMetrics32(font->second, character, nullptr, nullptr, nullptr, nullptr, &advance);
    return place->second = static_cast<float>(advance) / kSize;
}

bool Has(uint32_t character) {
    static TTF_Font* const font = Open(16, 0);
    return font && TTF_GlyphIsProvided32(font, character);
}

}  // namespace Fonts
