#pragma once
// Pictures in another size, all in SDL_PIXELFORMAT_ARGB8888.

struct SDL_Surface;

// Scales the whole picture with a cubic filter, wider the more the picture shrinks, so that nothing flickers or frays.
SDL_Surface* Resample(SDL_Surface* source, int w, int h);

// Scales a frame: its corners, a third of the source each way, keep their size, and what lies between is stretched.
SDL_Surface* ResamplePatch(SDL_Surface* source, int w, int h);
