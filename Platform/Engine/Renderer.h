#pragma once
// What nodes draw with. It holds the transform, opacity, colour and clipping of the node that is being drawn, and speaks to
// SDL's renderer: accelerated where there is one, software where there is none.

#include <vector>

#include "Base.h"
#include "Texture.h"

struct SDL_Renderer;
struct SDL_Texture;
class Node;

class Renderer {
public:
    // In the node's own units, y upwards. `part` is a share of the picture, 0..1, y downwards.
    void picture(Texture* texture, Rect target);
    void picture(Texture* texture, Rect target, Rect part);
    void fill(Rect area, Rgba color);
    void line(Vec2 a, Vec2 b, Rgba color, float width);
    void circle(Vec2 centre, float radius, Rgba color);
    void image(SDL_Texture* image, Rect target, Rgba color);    // set text: pixels of the window's own resolution

    float pixelScale() const { return m_scale; }    // window pixels a design unit
    void visit(Node* node);                         // draws it and everything below
    SDL_Renderer* sdl() const { return m_sdl; }

private:
    friend class Director;
    struct State { float a, b, c, d, x, y; float opacity; Rgb color; int effect; };     // design units to window pixels
    SDL_Renderer* m_sdl = nullptr;
    float m_scale = 1;
    std::vector<State> m_states;
};
