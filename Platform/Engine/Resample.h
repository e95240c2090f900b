#pragma once
// Pictures in another size, all in SDL_PIXELFORMAT_ARGB8888.

struct SDL_Surface;

// With a cubic filter as wide as the reduction asks for, so that nothing flickers or frays.
SDL_Surface* Resample(SDL_Surface* source, int w, int h);

// Its corners keep their size, a third of the source each way; what lies between them is stretched.
SDL_Surface* ResamplePatch(SDL_Surface* source, int w, int h);
