#pragma once
// What nodes draw with. It holds the transform, opacity, colour and clipping of the node that is being drawn, and
// speaks to SDL's renderer: accelerated where there is one, software where there is none.

#include <vector>

#include "Base.h"
#include "Texture.h"

struct SDL_Rect;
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
    void image(SDL_Texture* image, Rect target, Rgba color);  // a text, drawn at the window's resolution

    float pixelScale() const { return m_scale; }  // window pixels per design unit
    float textScale() const;                      // the same for the node that is being drawn, with its scale
    Rgba look(Rgba color) const;                  // the colour in the look of the node that is being drawn
    unsigned frame() const { return m_frame; }    // number of this frame, to tell how old a kept picture is
    void again() { m_again = true; }              // a kept picture was only stretched: the next frame needs a sharp one
    void visit(Node* node);                       // draws it and everything below
    SDL_Renderer* sdl() const { return m_sdl; }

private:
    friend class Director;
    struct State {  // for a node: from its units to window pixels, and its look
        float a, b, c, d, x, y;
        float opacity;
        Rgb color;
        int effect;
    };
    struct Placed {  // centre and size in the window
        float x, y, w, h, angle;
        bool mirrored;
    };

    void begin(SDL_Renderer* sdl, Vec2 corner, Vec2 scale, Size design);
    Vec2 map(Vec2 p) const;
    Placed place(Rect target) const;
    Rect bounds(Rect area) const;  // in window pixels
    uint8_t alpha(int own = 255) const;
    void copy(SDL_Texture* pixels, const SDL_Rect* part, Placed at, Rgba color);
    void quad(const Vec2 (&corners)[4], Rgba color);

    SDL_Renderer* m_sdl = nullptr;
    float m_scale = 1;
    unsigned m_frame = 1;
    bool m_again = false;
    std::vector<State> m_states;
    std::vector<Rect> m_clips;
};
