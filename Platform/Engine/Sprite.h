#pragma once
#include "Node.h"
#include "Texture.h"

// A picture, placed by its centre.
class Sprite : public Node {
public:
    static Sprite* create(const std::string& file);  // null when the file is missing or damaged
    static Sprite* create(Texture* texture);
    bool setTexture(const std::string& file);  // a missing file changes nothing
    void setTexture(Texture* texture);
    Texture* texture() const { return m_texture; }

    void draw(Renderer&) override;
    const char* className() const override { return "Sprite"; }
    std::string describe() const override;

protected:
    Sprite();
    Keep<Texture> m_texture;
};

// A picture stretched to a size, except for its corners, each a third of the picture wide and high.
class PatchSprite : public Sprite {
public:
    static PatchSprite* create(const std::string& file, Size size);
    const char* className() const override { return "PatchSprite"; }
};
