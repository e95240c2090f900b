#pragma once

#include <SDL.h>

// The one window. Its number differs between versions of SDL.
inline SDL_Window* Window() {
    SDL_Window* window = nullptr;
    for (Uint32 id = 1; !window && id < 100; ++id) window = SDL_GetWindowFromID(id);
    return window;
}
