#pragma once
// Pictures in memory. Pictures of the app hold two pixels per design unit, pictures fetched at run time (full paths
// into the writable folder) one. A picture is resampled once to the window's scale: drawing then copies pixel by pixel.

#include <string>
#include <vector>

#include "Base.h"

class Renderer;
struct SDL_Surface;
struct SDL_Texture;

// What a colour of a picture or text becomes in one of the looks of Node::Effect.
Rgb Look(Rgb color, int effect);

class Texture : public Ref {
public:
    ~Texture() override;
    Size size() const { return m_size; }  // design units
    const std::string& file() const { return m_file; }

private:
    friend class TextureCache;
    friend class Renderer;

    // A copy of the picture as it is drawn: its size in window pixels, its look, and the colour that multiplies it.
    struct Wanted {
        int w, h, effect;
        Rgb color;
        bool operator==(const Wanted&) const = default;
    };
    struct Copy {
        Wanted wanted;
        unsigned drawn;  // Renderer::frame() when it was last asked for
        SDL_Texture* pixels;
    };
    Texture(SDL_Surface* source, Size size, std::string file);
    const Copy* copy(Renderer& renderer, const Wanted& wanted);
    SDL_Texture* make(Renderer& renderer, const Wanted& wanted);
    SDL_Surface* source();
    void dropSource();

    SDL_Surface* m_source;       // null while nothing needs it, if m_reads_again
    bool m_reads_again = false;  // source() can read the file again, so the source need not stay in memory
    bool m_opaque = true;
    Size m_size;
    std::string m_file;
    std::vector<Copy> m_copies;
};

// One texture for each file. The file's content tells its format, not its name. purge() frees unused textures.
class TextureCache {
public:
    static TextureCache& get();
    Texture* find(const std::string& file);                  // null when not loaded
    Texture* load(const std::string& file);                  // null when missing or damaged
    Texture* loadPatch(const std::string& file, Size size);  // for a PatchSprite
    bool reload(const std::string& file);                    // reads the file again; false when it cannot be read
    void purge();                                            // also called with each change of scene
    bool keeps_all = false;                                  // purge() frees nothing

private:
    struct State;
    TextureCache();
    State* m;
};
