/*
 * Draws a tree of nodes through SDL's renderer, turning each node's units, y upwards, into window
 * pixels, y downwards. begin() has to come first in a frame, since it lays down the bottom entries
 * of the stacks of states and clips that the other methods read. visit() then walks the tree: it
 * pushes a node's state, lets the node call back into the public shapes, and pops the state again.
 * Pictures, texts and discs pass through place() and copy(), plain areas and slanted lines through
 * fill() and quad().
 */
#include "Renderer.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "Node.h"

// Rounds the edges and takes the size from them, so that areas which touch still touch in pixels.
// With x 0.4 and width 1.2 the edges fall on 0 and 2, and a neighbour that starts at 1.6 starts at
// 2 as well.
static SDL_Rect Pixels(Rect r) {
    const int x = static_cast<int>(std::lround(r.x)), y = static_cast<int>(std::lround(r.y));
    return {x, y, static_cast<int>(std::lround(r.x + r.w)) - x, static_cast<int>(std::lround(r.y + r.h)) - y};
}

void Renderer::begin(SDL_Renderer* sdl, Vec2 corner, Vec2 scale, Size design) {
    m_sdl = sdl;
    m_scale = std::min(scale.x, scale.y);
    m_again = false;
    ++m_frame;
    // The negative scale turns y over: with height 100, scale 2 and corner 0, a y of 0 lands on
    // pixel 200 and a y of 100 on pixel 0.
    m_states = {{scale.x, 0, 0, -scale.y, corner.x, corner.y + design.h * scale.y, 1, {}, Node::kLookNormal}};
    m_clips = {{corner.x, corner.y, design.w * scale.x, design.h * scale.y}};
    const SDL_Rect clip = Pixels(m_clips.back());
    SDL_RenderSetClipRect(m_sdl, &clip);
}

Vec2 Renderer::map(Vec2 p) const {
    const State& s = m_states.back();
    return {s.a * p.x + s.c * p.y + s.x, s.b * p.x + s.d * p.y + s.y};
}

float Renderer::textScale() const {
    const State& s = m_states.back();
    // The determinant tells how much an area grows, so its root is the mean scale: 2 across and 8
    // down give 4. It is negative while y is turned over, hence the abs.
    return std::sqrt(std::abs(s.a * s.d - s.b * s.c));
}

Rgba Renderer::look(Rgba color) const { return {Look({color.r, color.g, color.b}, m_states.back().effect), color.a}; }

uint8_t Renderer::alpha(int own) const {
    return static_cast<uint8_t>(std::lround(std::clamp(m_states.back().opacity, 0.f, 1.f) * static_cast<float>(own)));
}

Rect Renderer::bounds(Rect area) const {
    return BoxAround(area, [this](Vec2 corner) { return map(corner); });
}

void Renderer::visit(Node* node) {
    if (!node->m_visible) return;
    // A copy and not a reference, because push_back may move the storage of the stack.
    const State outer = m_states.back();
    const bool passed = node->m_parent && node->m_parent->m_pass_opacity;
    // The parent's opacity counts only if the parent passes it on. An opacity of 51 is 0.2, and
    // 0.1 below a parent at 0.5.
    const float opacity = static_cast<float>(node->m_opacity) / 255 * (passed ? outer.opacity : 1);
    // A node at 0 that keeps its opacity to itself may still have visible children, so it is not
    // skipped here.
    if (opacity == 0 && node->m_pass_opacity) return;
    const Node::Transform t = node->transform();
    // The node's own transform applies first, then the outer one. The effect is inherited when the
    // node has none of its own; the colour is the node's alone.
    m_states.push_back({outer.a * t.a + outer.c * t.b, outer.b * t.a + outer.d * t.b, outer.a * t.c + outer.c * t.d,
                        outer.b * t.c + outer.d * t.d, outer.a * t.x + outer.c * t.y + outer.x,
                        outer.b * t.x + outer.d * t.y + outer.y, opacity, node->m_color,
                        node->m_effect != Node::kLookNormal ? node->m_effect : outer.effect});

    const bool clips = node->clips();
    if (clips) {
        // bounds() reads the state just pushed, so this cannot move above the push. A turned node
        // clips to the upright box around it, cut down to the outer clip.
        const Rect outside = m_clips.back(), own = bounds({0, 0, node->m_size.w, node->m_size.h});
        const float left = std::max(outside.x, own.x), top = std::max(outside.y, own.y);
        const float right = std::min(outside.x + outside.w, own.x + own.w);
        const float bottom = std::min(outside.y + outside.h, own.y + own.h);
        // Nothing below this node can show. The early return has to take the state off itself.
        if (right <= left || bottom <= top) {
            m_states.pop_back();
            return;
        }
        m_clips.push_back({left, top, right - left, bottom - top});
        const SDL_Rect clip = Pixels(m_clips.back());
        SDL_RenderSetClipRect(m_sdl, &clip);
    }

    const std::vector<Node*>& children = node->children();
    size_t i = 0;
    // The loop stops at the first child with a z of 0 or more, so it relies on children() being in
    // order of z. The same index goes on after the node's own drawing.
    for (; i < children.size() && children[i]->m_z < 0; ++i) visit(children[i]);
    if (opacity > 0) {
        // Mirroring is for the node's own drawing only; the state is put back before the remaining
        // children are drawn.
        const State own = m_states.back();
        State& s = m_states.back();
        // Moves the origin to the right edge and lets x run backwards: with a width of 100, x 30
        // lands where 70 was.
        if (node->m_flip_x) s.x += s.a * node->m_size.w, s.y += s.b * node->m_size.w, s.a = -s.a, s.b = -s.b;
        node->draw(*this);
        m_states.back() = own;
    }
    for (; i < children.size(); ++i) visit(children[i]);

    if (clips) {
        // SDL holds a single clip rectangle, so the outer one has to be set again.
        m_clips.pop_back();
        const SDL_Rect clip = Pixels(m_clips.back());
        SDL_RenderSetClipRect(m_sdl, &clip);
    }
    m_states.pop_back();
}

Renderer::Placed Renderer::place(Rect target) const {
    constexpr float kDegrees = 57.2957795f;  // in a radian
    const State& s = m_states.back();
    // Upright nodes have a negative determinant, because y is turned over; a positive one
    // therefore means mirrored. The sizes are the lengths of the transformed axes.
    const Vec2 centre = map({target.x + target.w / 2, target.y + target.h / 2});
    Placed at{centre.x,
              centre.y,
              std::hypot(s.a, s.b) * target.w,
              std::hypot(s.c, s.d) * target.h,
              std::atan2(s.b, s.a) * kDegrees,
              s.a * s.d - s.b * s.c > 0};
    // Rounding noise in the angle would otherwise keep the picture off the whole pixels in copy().
    if (std::abs(at.angle) < 0.01f) at.angle = 0;
    return at;
}

// `at.mirrored` is about the horizontal axis, before turning.
void Renderer::copy(SDL_Texture* pixels, const SDL_Rect* part, Placed at, Rgba color) {
    SDL_SetTextureColorMod(pixels, color.r, color.g, color.b);
    SDL_SetTextureAlphaMod(pixels, alpha(color.a));
    SDL_BlendMode mode;
    SDL_GetTextureBlendMode(pixels, &mode);
    const bool solid = mode == SDL_BLENDMODE_NONE;
    // Without blending, SDL would write the pixels without regard to alpha. The texture outlives
    // this call, so its mode is put back at the end.
    if (solid && (alpha(color.a) < 255 || at.angle != 0)) SDL_SetTextureBlendMode(pixels, SDL_BLENDMODE_BLEND);

    int flip = at.mirrored ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE;
    // Half a turn equals a flip both ways, which keeps the picture on whole pixels. A node with
    // m_flip_x arrives as mirrored and turned by 180, and is left with the horizontal flip alone.
    if (std::abs(at.angle) > 179.99f) at.angle = 0, flip ^= SDL_FLIP_VERTICAL | SDL_FLIP_HORIZONTAL;
    const int w = std::max(1, static_cast<int>(std::lround(at.w))),
              h = std::max(1, static_cast<int>(std::lround(at.h)));
    if (at.angle == 0) {
        // whole pixels, so that nothing blurs
        const SDL_Rect target{static_cast<int>(std::lround(at.x - static_cast<float>(w) / 2)),
                              static_cast<int>(std::lround(at.y - static_cast<float>(h) / 2)), w, h};
        if (flip == SDL_FLIP_NONE)
            SDL_RenderCopy(m_sdl, pixels, part, &target);
        else
            SDL_RenderCopyEx(m_sdl, pixels, part, &target, 0, nullptr, static_cast<SDL_RendererFlip>(flip));
    } else {
        const SDL_FRect target{at.x - at.w / 2, at.y - at.h / 2, at.w, at.h};
        SDL_RenderCopyExF(m_sdl, pixels, part, &target, at.angle, nullptr, static_cast<SDL_RendererFlip>(flip));
    }
    if (solid) SDL_SetTextureBlendMode(pixels, SDL_BLENDMODE_NONE);
}

void Renderer::picture(Texture* texture, Rect target) { picture(texture, target, {0, 0, 1, 1}); }

void Renderer::picture(Texture* texture, Rect target, Rect part) {
    if (!texture || part.w <= 0 || part.h <= 0 || alpha() == 0) return;
    const Placed at = place(target);
    const Rect seen = bounds(target), clip = m_clips.back();
    // Pictures under half a pixel or wholly outside the clip are dropped before the texture is
    // asked for a copy.
    if (at.w < 0.5f || at.h < 0.5f || seen.x > clip.x + clip.w || seen.y > clip.y + clip.h ||
        seen.x + seen.w < clip.x || seen.y + seen.h < clip.y)
        return;
    static constexpr int kWidest = 8192;  // pixels: many graphics cards take no wider picture
    const State& s = m_states.back();
    const auto whole = [](float length, float share) {
        // The size the whole picture needs for the part to come out right: half a picture drawn
        // 100 pixels wide asks for 200.
        return std::clamp(static_cast<int>(std::lround(length / share)), 1, kWidest);
    };
    const Texture::Copy* found = texture->copy(*this, {whole(at.w, part.w), whole(at.h, part.h), s.effect, s.color});
    if (!found) return;
    // A copy that was made in this colour gets the default Rgb{}, so that the colour is not
    // applied twice.
    const Rgb color = found->wanted.color == s.color ? Rgb{} : s.color;
    if (part.x == 0 && part.y == 0 && part.w == 1 && part.h == 1) return copy(found->pixels, nullptr, at, color);
    // The part is measured on the copy that was found, whose size may differ from the one asked
    // for.
    const auto w = static_cast<float>(found->wanted.w), h = static_cast<float>(found->wanted.h);
    const SDL_Rect source = Pixels({part.x * w, part.y * h, part.w * w, part.h * h});
    copy(found->pixels, &source, at, color);
}

void Renderer::image(SDL_Texture* image, Rect target, Rgba color) {
    if (!image || alpha() == 0) return;
    Placed at = place(target);
    int w = 0, h = 0;
    SDL_QueryTexture(image, nullptr, nullptr, &w, &h);
    // Less than a pixel off, the image is drawn at its own size, so that rounding does not stretch
    // the letters.
    if (std::abs(at.w - static_cast<float>(w)) < 1 && std::abs(at.h - static_cast<float>(h)) < 1)
        at.w = static_cast<float>(w), at.h = static_cast<float>(h);
    copy(image, nullptr, at, color);
}

void Renderer::quad(const Vec2 (&corners)[4], Rgba color) {
    SDL_Vertex vertices[4];
    for (int i = 0; i < 4; ++i)
        vertices[i] = {{corners[i].x, corners[i].y}, {color.r, color.g, color.b, color.a}, {0, 0}};
    // Two triangles that share the diagonal from 0 to 2, so the corners have to go round the edge
    // in order. They are already window pixels.
    const int order[] = {0, 1, 2, 0, 2, 3};
    SDL_SetRenderDrawBlendMode(m_sdl, SDL_BLENDMODE_BLEND);
    SDL_RenderGeometry(m_sdl, nullptr, vertices, 4, order, 6);
}

void Renderer::fill(Rect area, Rgba color) {
    const State& s = m_states.back();
    // Here the alpha already includes the node's opacity, so nothing below applies it again.
    const Rgba c =
        look({static_cast<uint8_t>(color.r * s.color.r / 255), static_cast<uint8_t>(color.g * s.color.g / 255),
              static_cast<uint8_t>(color.b * s.color.b / 255), alpha(color.a)});
    if (c.a == 0) return;
    // A turned or slanted area is no SDL_Rect and is drawn as triangles.
    if (std::abs(s.b) + std::abs(s.c) > 1e-4f)
        return quad({map({area.x, area.y}), map({area.x + area.w, area.y}), map({area.x + area.w, area.y + area.h}),
                     map({area.x, area.y + area.h})},
                    c);
    SDL_Rect target = Pixels(bounds(area));
    // An area thinner than a pixel would round to nothing; one with no width or height of its own
    // may.
    if (area.w > 0) target.w = std::max(1, target.w);
    if (area.h > 0) target.h = std::max(1, target.h);
    SDL_SetRenderDrawBlendMode(m_sdl, c.a == 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    SDL_SetRenderDrawColor(m_sdl, c.r, c.g, c.b, c.a);
    SDL_RenderFillRect(m_sdl, &target);
}

void Renderer::line(Vec2 a, Vec2 b, Rgba color, float width) {
    // Two equal points end here as well, so the division by the length below does not meet 0.
    if (a.x == b.x) return fill({a.x - width / 2, std::min(a.y, b.y), width, std::abs(a.y - b.y)}, color);
    if (a.y == b.y) return fill({std::min(a.x, b.x), a.y - width / 2, std::abs(a.x - b.x), width}, color);
    // Half the width, at right angles to the line: for 30, 40 and a width of 10 the factor is 0.1
    // and the side -4, 3.
    const Vec2 along = b - a, side = Vec2{-along.y, along.x} * (width / 2 / std::hypot(along.x, along.y));
    Rgba c = look(color);
    c.a = alpha(c.a);
    quad({map(a + side), map(b + side), map(b - side), map(a - side)}, c);
}

// White discs with a soft edge, by their diameter in pixels.
static SDL_Texture* Disc(SDL_Renderer* sdl, int size) {
    constexpr size_t kDiscsMost = 60;
    static std::map<int, SDL_Texture*> discs;
    if (const auto found = discs.find(size); found != discs.end()) return found->second;
    // A circle that grows asks for a new size again and again, so the whole store is emptied once
    // it holds more than 60.
    if (discs.size() > kDiscsMost) {
        for (const auto& [old, disc] : discs) SDL_DestroyTexture(disc);
        discs.clear();
    }
    std::vector<uint32_t> pixels(static_cast<size_t>(size) * size);
    const float middle = static_cast<float>(size - 1) / 2, radius = static_cast<float>(size) / 2;
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            const float distance = std::hypot(static_cast<float>(x) - middle, static_cast<float>(y) - middle);
            // Fades over the last pixel. At size 4 the middle is 1.5 and the radius 2: pixel 0, 1
            // is 1.58 away and covers 0.42, the corner pixel 0, 0 covers nothing.
            const float cover = std::clamp(radius - distance, 0.f, 1.f);
            // The colour is white even where the alpha is 0; copy() tints it.
            pixels[static_cast<size_t>(y) * size + x] = static_cast<uint32_t>(cover * 255) << 24 | 0xFFFFFF;
        }
    SDL_Texture* disc = SDL_CreateTexture(sdl, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, size, size);
    if (!disc) return nullptr;
    SDL_UpdateTexture(disc, nullptr, pixels.data(), size * 4);
    SDL_SetTextureBlendMode(disc, SDL_BLENDMODE_BLEND);
    return discs[size] = disc;
}

void Renderer::circle(Vec2 centre, float radius, Rgba color) {
    Placed at = place({centre.x - radius, centre.y - radius, radius * 2, radius * 2});
    constexpr int kLargest = 2048;  // pixels: a larger disc is stretched
    const int size = std::clamp(static_cast<int>(std::lround(at.w)), 1, kLargest);
    SDL_Texture* disc = Disc(m_sdl, size);
    if (!disc) return;
    // A disc looks the same whichever way it is turned, and without an angle it stays on whole
    // pixels.
    at.angle = 0;
    at.mirrored = false;
    copy(disc, nullptr, at, look(color));
}
