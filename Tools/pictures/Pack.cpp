// From SVG to pixels to a file in the format its name says.
#include "Pictures.h"

#include <cairo.h>
#include <jpeglib.h>
#include <librsvg/rsvg.h>
#include <webp/encode.h>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <iostream>

// Draws straight into the memory of the result, without a copy. On an SVG that cannot be read or
// drawn it prints the start of the text and ends the program, so callers get no error value to
// check.
Pixels Render(const std::string& svg, double width, double height, double scale) {
    Pixels pixels{int(std::lround(width * scale)), int(std::lround(height * scale)), {}};
    // resize fills with zeros, so whatever the SVG does not paint stays transparent.
    pixels.data.resize(size_t(pixels.width) * pixels.height);
    GError* error = nullptr;
    RsvgHandle* handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error);
    cairo_surface_t* surface =
        cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.data.data()), CAIRO_FORMAT_ARGB32,
                                            pixels.width, pixels.height, pixels.width * 4);
    cairo_t* context = cairo_create(surface);
    // The drawing is fitted to this box, which is how the scale takes effect.
    const RsvgRectangle all{0, 0, double(pixels.width), double(pixels.height)};
    if (!handle || !rsvg_handle_render_document(handle, context, &all, &error)) {
        std::cerr << "pictures: cannot draw: " << (error ? error->message : "?") << "\n" << svg.substr(0, 2000) << "\n";
        std::exit(1);
    }
    cairo_destroy(context);
    // Finishing writes out pending drawing and lets go of the buffer before pixels is handed to
    // the caller.
    cairo_surface_finish(surface);
    cairo_surface_destroy(surface);
    g_object_unref(handle);
    return pixels;
}

static bool PackWebp(const Pixels& pixels, std::FILE* out, bool photo) {
    WebPConfig config;
    WebPPicture picture;
    if (!WebPConfigInit(&config) || !WebPPictureInit(&picture)) return false;
    if (photo) {
        config.quality = 90;
        config.method = 3;
        config.use_sharp_yuv = 1;
    } else {
        WebPConfigLosslessPreset(&config, 3);
    }
    // Must be set before WebPPictureAlloc, which otherwise makes room for YUV planes and not for
    // argb.
    picture.use_argb = 1;
    picture.width = pixels.width;
    picture.height = pixels.height;
    if (!WebPPictureAlloc(&picture)) return false;
    for (int y = 0; y < pixels.height; ++y)
        for (int x = 0; x < pixels.width; ++x) {
            // cairo has multiplied the colours with alpha, WebP wants them plain. With alpha 128 a
            // stored 64 becomes (64 * 255 + 64) / 128 = 128; alpha / 2 does the rounding. Clear
            // pixels stay 0, which also avoids dividing by zero.
            const unsigned from = pixels.data[size_t(y) * pixels.width + x], alpha = from >> 24;
            unsigned to = alpha << 24;
            if (alpha)
                for (int shift = 0; shift < 24; shift += 8)
                    to |= std::min(255u, ((from >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
            // The rows of the WebP picture may be longer than its width, so its own stride counts
            // here.
            picture.argb[size_t(y) * picture.argb_stride + x] = to;
        }
    picture.custom_ptr = out;
    // Returning 0 after a short write makes the encoder stop and report failure.
    picture.writer = [](const uint8_t* data, size_t size, const WebPPicture* self) {
        return int(std::fwrite(data, 1, size, static_cast<std::FILE*>(self->custom_ptr)) == size);
    };
    const bool done = WebPEncode(&config, &picture);
    WebPPictureFree(&picture);
    return done;
}

// The standard error handler of libjpeg ends the program on a fatal error, so a return from here
// means success.
static bool PackJpeg(const Pixels& pixels, std::FILE* out) {
    jpeg_compress_struct jpeg;
    jpeg_error_mgr errors;
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    jpeg_stdio_dest(&jpeg, out);
    jpeg.image_width = pixels.width;
    jpeg.image_height = pixels.height;
    jpeg.input_components = 3;
    jpeg.in_color_space = JCS_RGB;
    // The defaults depend on the colour space set above and overwrite quality and sampling, so
    // this call stays between the two.
    jpeg_set_defaults(&jpeg);
    jpeg_set_quality(&jpeg, 91, TRUE);
    jpeg.comp_info[0].h_samp_factor = jpeg.comp_info[0].v_samp_factor = 1;  // thin lines keep their colour
    jpeg_start_compress(&jpeg, TRUE);
    std::vector<unsigned char> row(size_t(pixels.width) * 3);
    while (jpeg.next_scanline < jpeg.image_height) {
        const unsigned* from = pixels.data.data() + size_t(jpeg.next_scanline) * pixels.width;
        // Alpha is dropped while the colours stay multiplied with it, so transparent parts come
        // out as if laid on black. The shifts 16, 8 and 0 pick red, green and blue.
        for (int x = 0; x < pixels.width; ++x)
            for (int part = 0; part < 3; ++part) row[size_t(x) * 3 + part] = from[x] >> (16 - 8 * part) & 255;
        unsigned char* rows = row.data();
        jpeg_write_scanlines(&jpeg, &rows, 1);
    }
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    return true;
}

// The pixels can go in as they are, because cairo undoes the multiplication with alpha itself when
// it writes a PNG.
static bool PackPng(const Pixels& pixels, std::FILE* out) {
    cairo_surface_t* surface =
        cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(const_cast<unsigned*>(pixels.data.data())),
                                            CAIRO_FORMAT_ARGB32, pixels.width, pixels.height, pixels.width * 4);
    const auto write = [](void* file, const unsigned char* data, unsigned size) {
        return std::fwrite(data, 1, size, static_cast<std::FILE*>(file)) == size ? CAIRO_STATUS_SUCCESS
                                                                                 : CAIRO_STATUS_WRITE_ERROR;
    };
    const bool done = cairo_surface_write_to_png_stream(surface, write, out) == CAIRO_STATUS_SUCCESS;
    cairo_surface_destroy(surface);
    return done;
}

bool Pack(const Pixels& pixels, const std::string& file, bool photo) {
    // Written beside its place and moved there, so that a running app never reads half a picture.
    const std::string part = file + ".part";
    std::FILE* out = std::fopen(part.c_str(), "wb");
    if (!out) return false;
    // Any ending other than webp and png is packed as JPEG.
    const std::string ending = file.substr(file.rfind('.') + 1);
    bool done = ending == "webp"  ? PackWebp(pixels, out, photo)
                : ending == "png" ? PackPng(pixels, out)
                                  : PackJpeg(pixels, out);
    // fclose stands first so that the file is closed even when packing failed. Its result counts
    // because the last buffered bytes may fail only here.
    done = std::fclose(out) == 0 && done;
    std::error_code error;
    // The form with an error code does not throw; an exception leaving one of Draw's worker
    // threads would end the whole program.
    if (done) std::filesystem::rename(part, file, error);
    return done && !error;
}
