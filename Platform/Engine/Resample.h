#pragma once
// Pictures in another size, all in SDL_PIXELFORMAT_ARGB8888.

struct SDL_Surface;

// Scales the whole picture with a cubic filter. The more the picture shrinks, the wider the filter, so that thin lines
// do not break up.
SDL_Surface* Resample(SDL_Surface* source, int w, int h);

// Stretches a frame to another size. Its corners, each a third of the picture wide and high, keep their size.
SDL_Surface* ResamplePatch(SDL_Surface* source, int w, int h);
