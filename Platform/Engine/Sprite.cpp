/*
 * Shows a texture as a node that takes over the texture's size; every change of picture ends in
 * setTexture(Texture*).
 */
#include "Sprite.h"

#include "Renderer.h"

Sprite::Sprite() { m_anchor = {0.5f, 0.5f}; }

Sprite* Sprite::create(const std::string& file) { return create(TextureCache::get().load(file)); }

Sprite* Sprite::create(Texture* texture) {
    if (!texture) return nullptr;
    Sprite* sprite = new Sprite;
    sprite->setTexture(texture);
    sprite->autorelease();
    return sprite;
}

bool Sprite::setTexture(const std::string& file) {
    Texture* texture = TextureCache::get().load(file);
    if (texture) setTexture(texture);
    return texture != nullptr;
}

void Sprite::setTexture(Texture* texture) {
    // Setting the same texture again returns early, so a size given to the node since then is
    // kept.
    if (!texture || texture == m_texture) return;
    m_texture = texture;
    setSize(texture->size());
    changed();
}

// Fills the node's present size, so setSize() stretches the picture.
void Sprite::draw(Renderer& renderer) { renderer.picture(m_texture, {0, 0, m_size.w, m_size.h}); }

std::string Sprite::describe() const { return m_texture ? m_texture->file() : std::string(); }

PatchSprite* PatchSprite::create(const std::string& file, Size size) {
    // The texture is requested for the wanted size, which setTexture() then gives to the node.
    Texture* texture = TextureCache::get().loadPatch(file, size);
    if (!texture) return nullptr;
    PatchSprite* sprite = new PatchSprite;
    sprite->setTexture(texture);
    sprite->autorelease();
    return sprite;
}
