#pragma once
// Pictures in memory. Pictures of the app hold two pixels a design unit, pictures fetched at run time (full paths into
// the writable folder) one. A picture is resampled once to the window's scale, so that drawing copies it one to one.

#include <string>

#include "Base.h"

struct SDL_Texture;

class Texture : public Ref {
public:
    ~Texture() override;
    Size size() const { return m_size; }            // design units
    const std::string& file() const { return m_file; }

private:
    friend class TextureCache;
    friend class Renderer;
    struct Looks;
    Size m_size;
    std::string m_file;
    Looks* m_looks = nullptr;
};

// One texture a file, decided by the file's content, not by its name. What nobody uses any more is freed by purge().
class TextureCache {
public:
    static TextureCache& get();
    Texture* find(const std::string& file);         // null when not loaded
    Texture* load(const std::string& file);         // null when missing or damaged
    bool reload(const std::string& file);           // reads the file again; false when it cannot be read
    void purge();                                   // also called with each change of scene
    void rescale();                                 // the window's scale has changed

private:
    TextureCache() = default;
};
