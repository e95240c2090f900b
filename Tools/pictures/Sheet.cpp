/*
 * Draws pictures onto one image with Cairo so that they can be looked at together, and measures
 * how well text stands out on them. Draw lays pictures out in rows, both for a search word and for
 * each group, the groups in parallel threads; Compose instead puts pictures and text where a
 * layout file says. The contrast check renders each picture by itself and needs no sheet. The
 * entry points return 0 for success and 1 for failure.
 */
#include "Sheet.h"

#include <cairo.h>
#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>
#include <thread>

namespace {

// Cairo draws straight into the memory of pixels_, so that vector must not be resized or replaced
// while surface_ exists.
class Sheet {
public:
    // pixels_ is set up first, because the surface only borrows its memory. Its zeros are
    // transparent in ARGB32.
    Sheet(int width, int height) : pixels_{width, height, std::vector<unsigned>(size_t(width) * height)} {
        surface_ = cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels_.data.data()),
                                                       CAIRO_FORMAT_ARGB32, width, height, width * 4);
        context_ = cairo_create(surface_);
    }
    // Members are freed after this body, so the surface is gone before the pixels it points to.
    ~Sheet() {
        cairo_destroy(context_);
        cairo_surface_destroy(surface_);
    }
    void Ground(Color color) {
        Use(color);
        cairo_paint(context_);
    }
    // Puts a picture's upper left corner at (x, y), `scale` sheet pixels per design unit.
    void Put(const Picture& picture, const Drawings& drawings, double x, double y, double scale,
             Color tint = {255, 255, 255}) {
        // Rendered with factor 2 and drawn with scale / 2, so that a picture stays sharp up to
        // scale 2.
        Pixels from = Render(SvgOf(picture, drawings), picture.width, picture.height, 2);
        // Each colour channel is multiplied by the tint and alpha is kept: 200 with a tint of 128
        // becomes 200 * 128 / 255 = 100. White changes nothing.
        for (unsigned& pixel : from.data)
            pixel = (pixel & 0xff000000) | (pixel >> 16 & 255) * tint.r / 255 << 16 |
                    (pixel >> 8 & 255) * tint.g / 255 << 8 | (pixel & 255) * tint.b / 255;
        // The image borrows the memory of `from`, so it has to be destroyed before this method
        // returns.
        cairo_surface_t* image =
            cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(from.data.data()), CAIRO_FORMAT_ARGB32,
                                                from.width, from.height, from.width * 4);
        cairo_save(context_);
        // Moving comes before scaling, so that x and y count in sheet pixels.
        cairo_translate(context_, x, y);
        cairo_scale(context_, scale / 2, scale / 2);
        cairo_set_source_surface(context_, image, 0, 0);
        // The filter belongs to the source pattern and would be lost if it were set before the
        // source.
        cairo_pattern_set_filter(cairo_get_source(context_), CAIRO_FILTER_GOOD);
        cairo_paint(context_);
        cairo_restore(context_);
        cairo_surface_destroy(image);
    }
    // share 0: starts at x, 0.5: centred, 1: ends at x; y is the middle of the line as the app sets it.
    void Write(const std::string& text, double x, double y, double size, Color color, double share) {
        cairo_select_font_face(context_, "Noto Sans CJK KR", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_BOLD);
        cairo_set_font_size(context_, size);
        cairo_text_extents_t box;
        cairo_text_extents(context_, text.c_str(), &box);
        // Cairo wants the baseline, which lies 0.436 of the size below the middle: 4.36 pixels for
        // size 10.
        cairo_move_to(context_, x - box.x_advance * share, y + size * 0.436);
        Use(color);
        cairo_show_text(context_, text.c_str());
    }
    bool Save(const std::string& file) const {
        // Pack reads the memory directly, so Cairo must first finish what it still holds back.
        cairo_surface_flush(surface_);
        return Pack(pixels_, file, false);
    }

private:
    void Use(Color c) { cairo_set_source_rgb(context_, c.r / 255.0, c.g / 255.0, c.b / 255.0); }
    Pixels pixels_;
    cairo_surface_t* surface_;
    cairo_t* context_;
};

}  // namespace

// The same layout runs twice: the first pass only finds the height, the second draws on a sheet of
// that height.
static int Draw(const std::vector<const Picture*>& chosen, const Drawings& drawings, const std::string& file) {
    constexpr double kWidth = 1600, kGap = 14, kLabel = 16;
    double largest = 0;
    for (const Picture* picture : chosen) largest = std::max(largest, picture->height);
    // Tall pictures shrink and small ones grow only if all the chosen are small: 1280 high is
    // shown at 640, 300 at 225, and 40 at 80 unless another picture has 60 or more.
    const auto scaled = [largest](const Picture& picture) {
        return picture.height > 600 ? 0.5 : picture.height > 200 ? 0.75 : largest < 60 ? 2 : 1;
    };
    double height = 1;
    for (bool draw : {false, true}) {
        Sheet sheet{int(kWidth), int(height)};
        sheet.Ground(Mix(Tone("slate"), Tone("night"), 0.3));
        double x = kGap, y = kGap, row = 0;
        for (const Picture* picture : chosen) {
            // At least 90 wide, which leaves the label 90 / 6 = 15 characters.
            const double scale = scaled(*picture), w = std::max(picture->width * scale, 90.0),
                         h = picture->height * scale;
            // Starts a new row below the tallest picture of this one and its label. With pictures
            // 300 wide, the fifth ends at 1570 and fits within 1586; the sixth wraps.
            if (x + w > kWidth - kGap) x = kGap, y += row + kLabel + kGap, row = 0;
            if (draw) {
                sheet.Put(*picture, drawings, x, y, scale);
                const std::string name = picture->path.substr(picture->path.rfind('/') + 1);
                sheet.Write(name.substr(0, name.rfind('.')).substr(0, size_t(w / 6)), x, y + h + 8, 10, Tone("mist"),
                            0);
            }
            x += w + kGap;
            row = std::max(row, h);
        }
        // The first pass leaves here the height with which the second makes its sheet.
        height = y + row + kLabel + kGap;
        if (draw && !sheet.Save(file)) return 1;
    }
    return 0;
}

// Looks for the word in path and drawing together. The blank at the end lets "round " match a
// drawing that ends in that word. Without a match an empty sheet, 44 high, is still saved.
int MakeSheet(const std::vector<Picture>& pictures, const Drawings& drawings, const std::string& word,
              const std::string& file) {
    std::vector<const Picture*> chosen;
    for (const Picture& picture : pictures)
        if ((picture.path + " " + picture.drawing + " ").find(word) != std::string::npos) chosen.push_back(&picture);
    return Draw(chosen, drawings, file);
}

// The file is named after the group up to its first comma, with dashes for blanks: "Main menu,
// top" gives Main-menu.png. Groups must therefore differ before the comma.
int MakeSheets(const std::vector<Picture>& pictures, const Drawings& drawings, const std::string& folder) {
    std::map<std::string, std::vector<const Picture*>> groups;
    for (const Picture& picture : pictures) groups[picture.group].push_back(&picture);
    std::filesystem::create_directories(folder);
    std::vector<std::thread> workers;
    std::atomic<int> failed{0};
    // name and chosen are copied because C++17 lambdas cannot capture structured bindings; the
    // rest is shared by reference and outlives the threads, which are joined below.
    for (const auto& [name, chosen] : groups)
        workers.emplace_back([&, name = name, chosen = chosen] {
            std::string file = name.substr(0, name.find(','));
            std::replace(file.begin(), file.end(), ' ', '-');
            failed += Draw(chosen, drawings, folder + "/" + file + ".png");
        });
    for (std::thread& worker : workers) worker.join();
    return failed ? 1 : 0;
}

int Compose(const std::vector<Picture>& pictures, const Drawings& drawings, const std::string& layout,
            const std::string& file) {
    Sheet sheet(720, 1280);
    std::ifstream in(layout);
    for (std::string line; std::getline(in, line);) {
        std::istringstream words(line);
        std::string kind;
        double x, y;
        // Blank lines and lines without two numbers after the first word are passed over.
        if (!(words >> kind >> x >> y)) continue;
        if (kind == "picture") {
            // Reading past the end of the line leaves these as they are, so a missing scale means
            // 1 and a missing tint white.
            std::string path, scale_text, tint = "white";
            words >> path >> scale_text >> tint;
            const double scale = scale_text.empty() ? 1 : std::atof(scale_text.c_str());
            const auto found =
                std::find_if(pictures.begin(), pictures.end(), [&](const Picture& p) { return p.path == path; });
            if (found == pictures.end()) {
                std::cerr << layout << ": no picture " << path << "\n";
                return 1;
            }
            // Turns the picture's middle into its corner: 100 x 40 at scale 2 and position 0 0
            // starts at (260, 600).
            sheet.Put(*found, drawings, 360 + x - found->width * scale / 2, 640 + y - found->height * scale / 2, scale,
                      Tone(tint.empty() ? "white" : tint));
        } else {
            double size;
            std::string color, side, text;
            words >> size >> color >> side;
            // Takes the rest of the line, so the text may contain blanks.
            std::getline(words >> std::ws, text);
            sheet.Write(text, 360 + x, 640 + y, size, Tone(color), side == "left" ? 0 : side == "right" ? 1 : 0.5);
        }
    }
    return sheet.Save(file) ? 0 : 1;
}

// `inks` lists the text colours that lie on a picture, each with the box it lies in when that is not the middle:
// "white ink@10,60,76,24". The ground is the box's mean colour over slate, where the picture is see-through.
int CheckContrast(const std::vector<Picture>& pictures, const Drawings& drawings) {
    // Faults are counted instead of ending the loop, so one run reports them all.
    int faults = 0;
    for (const Picture& picture : pictures) {
        std::istringstream inks(picture.inks);
        for (std::string ink; inks >> ink;) {
            // Without a box the middle is measured: for 100 x 50 that is 60 x 20 from (20, 15).
            double x = picture.width * 0.2, y = picture.height * 0.3, w = picture.width * 0.6, h = picture.height * 0.4;
            const size_t box = ink.find('@');
            if (box != std::string::npos) std::sscanf(ink.c_str() + box + 1, "%lf,%lf,%lf,%lf", &x, &y, &w, &h);
            const Pixels pixels = Render(SvgOf(picture, drawings), picture.width, picture.height, 1);
            const Color under = Tone("slate");
            double sum[3] = {}, area = 0;
            for (int row = std::max(0, int(y)); row < std::min<int>(pixels.height, int(y + h)); ++row)
                for (int column = std::max(0, int(x)); column < std::min<int>(pixels.width, int(x + w)); ++column) {
                    // The colours are already multiplied by alpha, so only the share of slate that
                    // shows through is added: 128 at alpha 128 over 51 gives 128 + 51 * 127 / 255
                    // = 153.4.
                    const unsigned pixel = pixels.data[size_t(row) * pixels.width + column],
                                   clear = 255 - (pixel >> 24);
                    sum[0] += (pixel >> 16 & 255) + under.r * clear / 255.0;
                    sum[1] += (pixel >> 8 & 255) + under.g * clear / 255.0;
                    sum[2] += (pixel & 255) + under.b * clear / 255.0;
                    ++area;
                }
            const Color ground{int(sum[0] / area), int(sum[1] / area), int(sum[2] / area)};
            const double contrast = Contrast(Tone(ink.substr(0, box)), ground);
            // 4.5 to 1 is what WCAG level AA asks of text in normal size.
            if (contrast < 4.5) {
                std::cerr << picture.path << ": " << ink.substr(0, box) << " text has a contrast of " << contrast
                          << " to 1 on its ground, less than 4.5\n";
                ++faults;
            }
        }
    }
    return faults ? 1 : 0;
}
