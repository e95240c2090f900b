#include "Texture.h"

#include <SDL.h>
#include <SDL_image.h>
#include <malloc.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <map>
#include <utility>

#include "Files.h"
#include "Node.h"
#include "Renderer.h"
#include "Resample.h"

Rgb Look(Rgb c, int effect) {
    const auto grey = static_cast<uint8_t>((c.r * 77 + c.g * 151 + c.b * 28) >> 8);
    const auto part = [](int value, int percent) { return static_cast<uint8_t>(value * percent / 100); };
    switch (effect) {
        case Node::kLookGrey: return {part(grey, 85), part(grey, 85), part(grey, 85)};
        case Node::kLookRed: return {static_cast<uint8_t>(128 + grey / 2), part(grey, 45), part(grey, 40)};
        case Node::kLookTint: return {part(c.r, 78), part(c.g, 76), part(c.b, 72)};
        case Node::kLookDark: return {part(c.r, 50), part(c.g, 50), part(c.b, 50)};
        default: return c;
    }
}

Texture::Texture(SDL_Surface* source, Size size, std::string file)
    : m_source(source), m_size(size), m_file(std::move(file)) {
    for (int y = 0; m_opaque && y < source->h; ++y) {
        const auto* row =
            reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(source->pixels) + y * source->pitch);
        m_opaque = std::all_of(row, row + source->w, [](uint32_t pixel) { return pixel >> 24 == 255; });
    }
}

Texture::~Texture() {
    for (Copy& copy : m_copies)
        if (copy.pixels) SDL_DestroyTexture(copy.pixels);
    SDL_FreeSurface(m_source);
}

static SDL_Surface* Decode(const std::string& path);

SDL_Surface* Texture::source() {
    if (!m_source) m_source = Decode(Files::FullPath(m_file));
    return m_source;
}

void Texture::dropSource() {
    if (m_reads_again) SDL_FreeSurface(std::exchange(m_source, nullptr));
}

SDL_Texture* Texture::make(Renderer& renderer, const Wanted& wanted) {
    SDL_Surface* scaled = source() ? Resample(m_source, wanted.w, wanted.h) : nullptr;
    if (!scaled) return nullptr;
    if (wanted.effect != Node::kLookNormal || wanted.color != Rgb{})
        for (int y = 0; y < scaled->h; ++y) {
            auto* pixel = reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(scaled->pixels) + y * scaled->pitch);
            for (const auto* end = pixel + scaled->w; pixel < end; ++pixel) {
                const Rgb c = Look({uint8_t(*pixel >> 16), uint8_t(*pixel >> 8), uint8_t(*pixel)}, wanted.effect);
                *pixel = (*pixel & 0xFF000000) | (c.r * wanted.color.r / 255u) << 16 |
                         (c.g * wanted.color.g / 255u) << 8 | c.b * wanted.color.b / 255u;
            }
        }
    // without an alpha channel a copy costs next to nothing in the software renderer
    SDL_Texture* texture =
        SDL_CreateTexture(renderer.sdl(), m_opaque ? SDL_PIXELFORMAT_RGB888 : SDL_PIXELFORMAT_ARGB8888,
                          SDL_TEXTUREACCESS_STATIC, wanted.w, wanted.h);
    if (texture) {
        SDL_UpdateTexture(texture, nullptr, scaled->pixels, scaled->pitch);
        SDL_SetTextureBlendMode(texture, m_opaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    }
    SDL_FreeSurface(scaled);
    return texture;
}

// Makes an exact copy only for a size and colour that were also wanted in the window's previous picture. Until then,
// and while they change, another copy is stretched.
const Texture::Copy* Texture::copy(Renderer& renderer, const Wanted& wanted) {
    constexpr unsigned kForgotten = 150;  // pictures of the window: an unused copy is deleted after these
    const unsigned now = renderer.frame();
    auto found =
        std::find_if(m_copies.begin(), m_copies.end(), [&](const Copy& copy) { return copy.wanted == wanted; });
    bool steady = false;
    if (found != m_copies.end()) {
        steady = found->drawn + 1 == now;
        found->drawn = now;
    } else {
        std::erase_if(m_copies, [&](const Copy& copy) {
            if (now - copy.drawn < kForgotten) return false;
            if (copy.pixels) SDL_DestroyTexture(copy.pixels);
            return true;
        });
        m_copies.reserve(m_copies.size() + 2);
        found = m_copies.insert(m_copies.end(), Copy{wanted, now, nullptr});
    }
    if (!found->pixels && steady) found->pixels = make(renderer, wanted);
    if (found->pixels) {
        if (steady) dropSource();
        return &*found;
    }

    Copy* best = nullptr;
    for (Copy& copy : m_copies)
        if (copy.pixels && copy.wanted.effect == wanted.effect && copy.wanted.color == Rgb{} &&
            (!best || copy.wanted.w > best->wanted.w))
            best = &copy;
    if (!best) {
        const float scale = renderer.pixelScale();
        const Wanted own{std::max(1, static_cast<int>(std::lround(m_size.w * scale))),
                         std::max(1, static_cast<int>(std::lround(m_size.h * scale))),
                         wanted.effect,
                         {}};
        best = own == wanted ? &*found : &m_copies.emplace_back(Copy{own, now, nullptr});
        best->pixels = make(renderer, own);
    }
    best->drawn = now;
    if (best != &*found && !steady) renderer.again();
    if (best == &*found && best->pixels) dropSource();  // the window may not be drawn again for a long time
    return best->pixels ? best : nullptr;
}

struct TextureCache::State {
    std::map<std::string, Keep<Texture>> textures;
};

TextureCache::TextureCache() : m(new State) {
    mallopt(M_MMAP_THRESHOLD, 1 << 20);  // larger blocks, such as originals, go back to the system when they are freed
}

TextureCache& TextureCache::get() {
    static auto* cache = new TextureCache;
    return *cache;
}

// Pixels per design unit
static float Density(const std::string& path) { return path.starts_with(Files::Assets()) ? 2 : 1; }

// The picture in the one format that the rest works with, or null.
static SDL_Surface* Decode(const std::string& path) {
    const auto data = Files::Read(path);
    if (!data || data->empty()) return nullptr;
    SDL_Surface* raw = IMG_Load_RW(SDL_RWFromConstMem(data->data(), static_cast<int>(data->size())), 1);
    SDL_Surface* surface = raw ? SDL_ConvertSurfaceFormat(raw, SDL_PIXELFORMAT_ARGB8888, 0) : nullptr;
    SDL_FreeSurface(raw);
    if (surface && (surface->w == 0 || surface->h == 0)) {
        SDL_FreeSurface(surface);
        return nullptr;
    }
    if (!surface) std::fprintf(stderr, "engine: %s is no picture: %s\n", path.c_str(), SDL_GetError());
    return surface;
}

Texture* TextureCache::find(const std::string& file) {
    const auto found = m->textures.find(Files::FullPath(file));
    return found == m->textures.end() ? nullptr : found->second.get();
}

static Texture* Store(std::map<std::string, Keep<Texture>>& textures, const std::string& key, Texture* texture) {
    textures[key] = texture;
    texture->release();
    return texture;
}

Texture* TextureCache::load(const std::string& file) {
    if (Texture* loaded = find(file)) return loaded;
    const std::string path = Files::FullPath(file);
    SDL_Surface* source = Decode(path);
    if (!source) return nullptr;
    const float density = Density(path);
    auto* texture = new Texture(source, {source->w / density, source->h / density}, file);
    constexpr int kLarge = 250000;  // pixels: the few pictures that are larger take most of the memory
    texture->m_reads_again = path.starts_with(Files::Assets()) && source->w * source->h > kLarge;
    return Store(m->textures, path, texture);
}

Texture* TextureCache::loadPatch(const std::string& file, Size size) {
    const std::string path = Files::FullPath(file);
    const float density = Density(path);
    const int w = std::max(1, static_cast<int>(std::lround(size.w * density)));
    const int h = std::max(1, static_cast<int>(std::lround(size.h * density)));
    const std::string key = path + "|" + std::to_string(w) + "x" + std::to_string(h);
    if (const auto found = m->textures.find(key); found != m->textures.end()) return found->second;
    Texture* whole = load(file);
    SDL_Surface* patch = whole && whole->source() ? ResamplePatch(whole->m_source, w, h) : nullptr;
    return patch ? Store(m->textures, key, new Texture(patch, size, file)) : nullptr;
}

bool TextureCache::reload(const std::string& file) {
    const std::string path = Files::FullPath(file);
    SDL_Surface* source = Decode(path);
    if (!source) return false;
    // sprites that show the old picture keep it
    const float density = Density(path);
    Store(m->textures, path, new Texture(source, {source->w / density, source->h / density}, file));
    std::erase_if(m->textures, [&](const auto& entry) { return entry.first.starts_with(path + "|"); });
    return true;
}

void TextureCache::purge() {
    if (keeps_all) return;
    std::erase_if(m->textures, [](const auto& entry) { return entry.second->references() == 1; });
    malloc_trim(0);  // otherwise the memory of freed pictures would never go back to the system
}
