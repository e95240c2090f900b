/*
 * Scales pictures in two passes, first across the rows and then down the columns, with weights
 * worked out beforehand for each target column and row. Resample() does this for a whole picture,
 * ResamplePatch() for nine pieces of it. Both hand the caller a new surface, or null if SDL cannot
 * make one. Source pixels are read as 32 bits with alpha in the top byte, so the source has to be
 * in that layout unless Resample() is merely converting it at the same size.
 */
#include "Resample.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <functional>
#include <thread>
#include <vector>

// Four channels at once; the compiler makes one instruction of each operation.
using Pixel = float __attribute__((vector_size(16)));

namespace {

// Which source pixels make up one target pixel, and with what weight.
struct Taps {
    // The weights belong to neighbouring source pixels, beginning with this one.
    int first;
    std::vector<float> weights;
};

float Cubic(float x) {  // Catmull-Rom
    // Gives 1 at 0 and 0 at 1 and 2, while 0.5 gives 0.5625 and 1.5 gives -0.0625. The negative
    // weights can push a sum out of range, which is why Pack() clamps.
    x = std::abs(x);
    if (x < 1) return (1.5f * x - 2.5f) * x * x + 1;
    if (x < 2) return ((-0.5f * x + 2.5f) * x - 4) * x + 2;
    return 0;
}

std::vector<Taps> Weigh(int from, int to) {
    // From 300 to 100 the width is 3 and the filter reaches 6 source pixels to each side; when
    // enlarging it stays at 2.
    const float ratio = static_cast<float>(from) / static_cast<float>(to), width = std::max(1.f, ratio);
    std::vector<Taps> all(to);
    for (int i = 0; i < to; ++i) {
        // Lines up the centres of pixels: from 4 to 2, target pixel 0 sits at 0.5, midway between
        // source pixels 0 and 1.
        const float centre = (static_cast<float>(i) + 0.5f) * ratio - 0.5f;
        const int first = std::max(0, static_cast<int>(std::ceil(centre - 2 * width)));
        const int last = std::min(from - 1, static_cast<int>(std::floor(centre + 2 * width)));
        Taps& taps = all[i];
        taps.first = first;
        float sum = 0;
        for (int k = first; k <= last; ++k)
            sum += taps.weights.emplace_back(Cubic((static_cast<float>(k) - centre) / width));
        // Taps beyond the border are left out, so the sum has to be brought back to 1 or the edges
        // would change in brightness.
        for (float& weight : taps.weights) weight /= sum;
    }
    return all;
}

uint32_t* Row(const SDL_Surface* surface, int y) {
    // The pitch is in bytes and may exceed the width of the pixels.
    return reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(surface->pixels) +
                                       static_cast<ptrdiff_t>(y) * surface->pitch);
}

// Colours are weighed by their alpha, so that the colour of transparent pixels does not bleed into an edge.
Pixel Unpack(uint32_t p) {
    const float alpha = static_cast<float>(p >> 24), share = alpha / 255;
    return Pixel{static_cast<float>(p & 255) * share, static_cast<float>(p >> 8 & 255) * share,
                 static_cast<float>(p >> 16 & 255) * share, alpha};
}

uint32_t Pack(Pixel p) {
    const float alpha = std::clamp(p[3], 0.f, 255.f);
    // Leaves nearly clear pixels empty and keeps the division below away from 0.
    if (alpha < 0.5f) return 0;
    const float share = 255 / alpha;
    const auto byte = [](float value) { return static_cast<uint32_t>(std::clamp(value + 0.5f, 0.f, 255.f)); };
    return byte(p[0] * share) | byte(p[1] * share) << 8 | byte(p[2] * share) << 16 | byte(alpha) << 24;
}

// Gives each processor its share of the rows, when there is enough to do for more than one.
void ShareRows(int rows, int width, const std::function<void(int from, int to)>& work) {
    constexpr int kEnough = 100000;  // pixels
    const int shares =
        std::clamp(rows * width / kEnough, 1, static_cast<int>(std::max(1u, std::thread::hardware_concurrency())));
    std::vector<std::jthread> others;
    // Ten rows in three shares are 0 to 3, 3 to 6 and 6 to 10, with no gap or overlap. The first
    // share runs on the calling thread, and the jthreads join as the vector goes, so the work is
    // finished on return.
    for (int i = 1; i < shares; ++i) others.emplace_back(work, rows * i / shares, rows * (i + 1) / shares);
    work(0, rows / shares);
}

void ResampleInto(const SDL_Surface* source, SDL_Rect from, const SDL_Surface* target, SDL_Rect to) {
    if (from.w <= 0 || from.h <= 0 || to.w <= 0 || to.h <= 0) return;
    const std::vector<Taps> across = Weigh(from.w, to.w), down = Weigh(from.h, to.h);
    // As wide as the target but as high as the source. Each thread writes its own rows only, so no
    // lock is needed.
    std::vector<Pixel> narrow(static_cast<size_t>(to.w) * from.h);
    ShareRows(from.h, from.w, [&](int first, int last) {
        std::vector<Pixel> line(from.w);
        for (int y = first; y < last; ++y) {
            const uint32_t* row = Row(source, from.y + y) + from.x;
            std::transform(row, row + from.w, line.begin(), Unpack);
            Pixel* out = &narrow[static_cast<size_t>(y) * to.w];
            for (const Taps& taps : across) {
                Pixel total{};
                const Pixel* in = &line[taps.first];
                for (float weight : taps.weights) total += *in++ * weight;
                *out++ = total;
            }
        }
    });
    ShareRows(to.h, to.w, [&](int first, int last) {
        std::vector<Pixel> sum(to.w);
        for (int y = first; y < last; ++y) {
            std::fill(sum.begin(), sum.end(), Pixel{});
            // Adds up whole rows instead of following one column at a time. The pointer simply
            // runs on from one row into the next.
            const Pixel* in = &narrow[static_cast<size_t>(down[y].first) * to.w];
            for (float weight : down[y].weights)
                for (int x = 0; x < to.w; ++x) sum[x] += *in++ * weight;
            std::transform(sum.begin(), sum.end(), Row(target, to.y + y) + to.x, Pack);
        }
    });
}

}  // namespace

SDL_Surface* Resample(SDL_Surface* source, int w, int h) {
    // Even at the same size the caller gets a new surface and not the source.
    if (w == source->w && h == source->h) return SDL_ConvertSurfaceFormat(source, SDL_PIXELFORMAT_ARGB8888, 0);
    SDL_Surface* target = SDL_CreateRGBSurfaceWithFormat(0, w, h, 32, SDL_PIXELFORMAT_ARGB8888);
    if (target) ResampleInto(source, {0, 0, source->w, source->h}, target, {0, 0, w, h});
    return target;
}

SDL_Surface* ResamplePatch(SDL_Surface* source, int w, int h) {
    SDL_Surface* target = SDL_CreateRGBSurfaceWithFormat(0, w, h, 32, SDL_PIXELFORMAT_ARGB8888);
    if (!target) return nullptr;
    // a target too small for the corners shrinks them
    const int corner_w = source->w / 3, corner_h = source->h / 3;
    // With corners of 10, a width of 100 is split into 10, 80 and 10. A width of 12 gives 6, 0 and
    // 6, and ResampleInto() returns at once for the empty middle.
    const int keep_w = std::min(corner_w, w / 2), keep_h = std::min(corner_h, h / 2);
    const int from_x[] = {0, corner_w, source->w - corner_w, source->w}, to_x[] = {0, keep_w, w - keep_w, w};
    const int from_y[] = {0, corner_h, source->h - corner_h, source->h}, to_y[] = {0, keep_h, h - keep_h, h};
    for (int i = 0; i < 3; ++i)
        for (int k = 0; k < 3; ++k)
            ResampleInto(source, {from_x[k], from_y[i], from_x[k + 1] - from_x[k], from_y[i + 1] - from_y[i]}, target,
                         {to_x[k], to_y[i], to_x[k + 1] - to_x[k], to_y[i + 1] - to_y[i]});
    return target;
}
