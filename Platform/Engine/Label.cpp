/*
 * Lays out a string as lines and keeps them as one texture. layout() measures with advances for
 * size 1, so the lines are the same at every window scale. draw() calls typeset() only when the
 * kept picture no longer fits; that takes the coverage of letters and outline in pixels and blends
 * both colours into it. A change to the text, its look or the outline must therefore drop the
 * picture or be noticed in draw().
 */
#include "Label.h"

#include <SDL.h>
#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <numeric>
#include <string_view>

#include "Fonts.h"
#include "LineBreaks.h"
#include "Renderer.h"
#include "Utf8.h"

// The height of a line, and the distance of its baseline from the top, in font sizes. With these values, Chinese
// characters and capitals are centred in the line.
static constexpr float kLine = 1.25f, kBaseline = 1.0f;

// The constructor copies it and measure() reads it directly, so setFace() has to come before both;
// existing labels keep their own m_face.
static Label::Face g_face = Label::Face::Other;

// The characters to draw: a tab becomes a blank, and all other control characters except line breaks are left out.
static std::u32string ToSet(const std::string& text) {
    std::u32string all = Utf8::Decode(text);
    // This comes first because a tab is below 32: the next line would erase it and join the words
    // on either side.
    std::ranges::replace(all, U'\t', U' ');
    std::erase_if(all, [](char32_t c) { return c < 32 && c != '\n'; });
    return all;
}

Label::Label() : m_face(g_face) { m_anchor = {0.5f, 0.5f}; }

Label::~Label() { dropImage(); }

void Label::setFace(Face face) { g_face = face; }

Label* Label::create(const std::string& text, float font_size, Size box, TextAlign align, TextVAlign valign) {
    Label* label = new Label;
    label->m_text = text;
    label->m_font_size = font_size;
    label->m_box = box;
    label->m_align = align;
    label->m_valign = valign;
    label->layout();
    label->autorelease();
    return label;
}

void Label::dropImage() {
    if (m_image) SDL_DestroyTexture(m_image);
    m_image = nullptr;
}

void Label::setString(const std::string& text) {
    if (text == m_text) return;
    m_text = text;
    layout();
}

void Label::setFontSize(float size) {
    if (size == m_font_size) return;
    m_font_size = size;
    layout();
}

void Label::setBold(bool bold) {
    if (bold == m_bold) return;
    m_bold = bold;
    layout();
}

void Label::setBox(Size box) {
    if (box == m_box) return;
    m_box = box;
    layout();
}

// Needs no dropImage(): draw() compares the picture's colour with the wanted one.
void Label::setTextColor(Rgba color) { set(m_text_color, color); }

void Label::setOutline(Rgba color, int width) {
    if (color == m_outline && width == m_outline_width) return;
    m_outline = color;
    m_outline_width = std::max(0, width);
    // The outline has no part in the lines or the label's size, so layout() is not needed.
    dropImage();
    changed();
}

bool Label::canShow(const std::string& text) { return std::ranges::all_of(ToSet(text), Fonts::Has); }

float Label::measure(const std::string& text, float font_size) {
    float width = 0, widest = 0;
    for (char32_t c : ToSet(text)) {
        // A line break starts again from 0, so the result is the widest line. Advances are those
        // of the regular weight, and a bold label may differ.
        width = c == '\n' ? 0 : width + Fonts::Advance(g_face, false, c);
        widest = std::max(widest, width);
    }
    return widest * font_size;
}

void Label::layout() {
    const std::u32string text = ToSet(m_text);
    std::vector<float> advances;
    for (char32_t c : text) advances.push_back(Fonts::Advance(m_face, m_bold, c));
    constexpr float kSlack = 0.01f, kEndless = 1e9f;  // in font sizes, as the advances
    // A box 240 wide at font size 24 has room for 10.01. The slack keeps rounding errors from
    // wrapping a text that fits exactly. Without a width, only line breaks end a line.
    const float room = m_box.w > 0 ? m_box.w / std::max(1.f, m_font_size) + kSlack : kEndless;
    m_lines.clear();
    // `from` and `to` index both text and advances, which must stay equally long. An empty text
    // still yields one empty line, so its label is one line high.
    for (const auto [from, to] : LineBreaks::Fold(text, advances, room, m_align == TextAlign::Center)) {
        const float width = std::accumulate(advances.begin() + from, advances.begin() + to, 0.f);
        m_lines.push_back({Utf8::Encode(std::u32string_view(text).substr(from, to - from)), width * m_font_size});
    }
    const Size lines = textSize();
    setSize({m_box.w > 0 ? m_box.w : lines.w, m_box.h > 0 ? m_box.h : lines.h});
    dropImage();
    changed();
}

Size Label::textSize() const {
    float widest = 0;
    for (const Line& line : m_lines) widest = std::max(widest, line.width);
    return {widest, kLine * m_font_size * static_cast<float>(m_lines.size())};
}

// y counts upwards from the bottom: two lines of size 24 are 60 high, so in a box of height 100
// they start at 40 for Top, 20 for Center and 0 for Bottom. Lines that need more than the box give
// a negative y.
Rect Label::textBox() const {
    const Size text = textSize();
    const float x = m_size.w - text.w, y = m_size.h - text.h;
    return {m_align == TextAlign::Left    ? 0
            : m_align == TextAlign::Right ? x
                                          : x / 2,
            m_valign == TextVAlign::Bottom ? 0
            : m_valign == TextVAlign::Top  ? y
                                           : y / 2,
            text.w, text.h};
}

struct Label::Coverage {
    int w = 0, h = 0;
    std::vector<uint8_t> text, outline;  // 0 to 255 a pixel, in rows from the top; no outline: empty
};

// Draws the lines with the font, one below the other. `edge` is the width of the outline in pixels, 0 without one.
Label::Coverage Label::coverage(float font_pixels, int edge) const {
    TTF_Font* font = Fonts::Get(m_face, m_bold, font_pixels, 0);
    TTF_Font* outline_font = edge ? Fonts::Get(m_face, m_bold, font_pixels, edge) : nullptr;
    if (!font) return {};

    struct Drawn {
        SDL_Surface *text, *outline;
    };
    std::vector<Drawn> lines;
    Coverage cover;
    for (const Line& line : m_lines) {
        const auto render = [&](TTF_Font* with) {
            return with && !line.text.empty() ? TTF_RenderUTF8_Blended(with, line.text.c_str(), {255, 255, 255, 255})
                                              : nullptr;
        };
        // An empty line gets null surfaces but keeps its entry, so that the lines below it stay in
        // place.
        lines.push_back({render(font), render(outline_font)});
        if (lines.back().text) cover.w = std::max(cover.w, lines.back().text->w + 2 * edge);
    }
    constexpr int kWidest = 8192;  // pixels: many graphics cards take no wider picture
    cover.w = std::min(cover.w, kWidest);
    const float step = kLine * font_pixels;
    cover.h = static_cast<int>(std::ceil(step * static_cast<float>(lines.size()))) + 2 * edge;
    cover.text.resize(static_cast<size_t>(cover.w) * cover.h);
    if (edge) cover.outline.resize(cover.text.size());

    // Clips to the picture, as `left` and `top` may be negative. The larger coverage wins, so
    // where the surfaces of two lines overlap, the blank part of one does not erase the other.
    const auto lay = [&](SDL_Surface* from, std::vector<uint8_t>& pixels, int left, int top) {
        for (int y = std::max(0, -top); y < from->h && y + top < cover.h; ++y) {
            const auto* row =
                reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(from->pixels) + y * from->pitch);
            for (int x = std::max(0, -left); x < from->w && x + left < cover.w; ++x) {
                uint8_t& target = pixels[static_cast<size_t>(y + top) * cover.w + x + left];
                target = std::max(target, static_cast<uint8_t>(row[x] >> 24));
            }
        }
    };
    for (size_t i = 0; i < lines.size(); ++i) {
        const auto [text, outline] = lines[i];
        // Rounds each baseline from the exact sum, so errors don't add up: at 15 pixels the step
        // is 18.75, and the baselines are 15, 34, 53 and 71, plus the edge.
        const int baseline =
            static_cast<int>(std::lround(step * static_cast<float>(i) + kBaseline * font_pixels)) + edge;
        if (text) {
            // Negative for a line wider than kWidest allows: centred text then loses both ends,
            // left-aligned text its right end.
            const int spare = cover.w - 2 * edge - text->w;
            const int left = edge + (m_align == TextAlign::Left ? 0 : m_align == TextAlign::Right ? spare : spare / 2);
            lay(text, cover.text, left, baseline - TTF_FontAscent(font));
            // The outlined surface is larger by `edge` on each side, so it starts that much
            // further left and up to lie around the letters.
            if (outline) lay(outline, cover.outline, left - edge, baseline - TTF_FontAscent(font) - edge);
        }
        SDL_FreeSurface(text);
        SDL_FreeSurface(outline);
    }
    return cover;
}

// The colour of a pixel that is partly covered by the text, and partly by the outline behind it
static uint32_t Mix(Rgba text, unsigned text_cover, Rgba outline, unsigned outline_cover) {
    // The outline shows only where the text leaves room. Opaque white text with coverage 128 on a
    // full black outline gives over 128, under 127, alpha 255 and a grey of 128. The colour is not
    // multiplied by alpha, as SDL_BLENDMODE_BLEND expects.
    const unsigned over = text_cover * text.a / 255u;
    const unsigned under = outline_cover * outline.a / 255u * (255 - over) / 255u;
    const unsigned alpha = over + under;
    if (alpha == 0) return 0;
    const auto mix = [&](uint8_t a, uint8_t b) { return (a * over + b * under) / alpha; };
    return alpha << 24 | mix(text.r, outline.r) << 16 | mix(text.g, outline.g) << 8 | mix(text.b, outline.b);
}

void Label::typeset(Renderer& renderer, float scale, Rgba color) {
    dropImage();
    m_image_scale = scale;
    m_image_color = color;
    // At least one pixel, so that a thin outline survives a small scale: width 2 at scale 0.2
    // would round to 0.
    const int edge = m_outline_width > 0
                         ? std::max(1, static_cast<int>(std::lround(static_cast<float>(m_outline_width) * scale)))
                         : 0;
    const Coverage cover = coverage(m_font_size * scale, edge);
    if (cover.w == 0) return;
    std::vector<uint32_t> image(cover.text.size());
    const Rgba outline = renderer.look(m_outline);
    for (size_t i = 0; i < image.size(); ++i)
        image[i] = Mix(color, cover.text[i], outline, edge ? cover.outline[i] : 0);
    m_image = SDL_CreateTexture(renderer.sdl(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, cover.w, cover.h);
    if (!m_image) return;
    SDL_UpdateTexture(m_image, nullptr, image.data(), cover.w * static_cast<int>(sizeof(uint32_t)));
    SDL_SetTextureBlendMode(m_image, SDL_BLENDMODE_BLEND);
}

void Label::draw(Renderer& renderer) {
    if (m_text.empty()) return;
    // text is drawn anew for a scale that has stayed for two frames; while the scale changes, the last picture is
    // stretched
    const float scale = renderer.textScale();
    const auto is_now = [scale](float other) { return std::abs(scale - other) < 0.005f * scale; };
    const bool same = is_now(m_image_scale);
    // True only if the label was also drawn in the frame just before, at nearly this scale.
    const bool steady = is_now(m_wanted_scale) && m_wanted_frame + 1 == renderer.frame();
    m_wanted_scale = scale;
    m_wanted_frame = renderer.frame();
    const Rgba color = renderer.look(m_text_color);
    // A new text or colour can't wait for a steady scale, so it is drawn at the last picture's
    // scale, or at pixelScale() if there was none. The sharp picture follows once the scale is
    // steady.
    if (!m_image || m_image_color != color || (!same && steady))
        typeset(renderer, same || steady ? scale : m_image_scale > 0 ? m_image_scale : renderer.pixelScale(), color);
    if (!same && !steady) renderer.again();
    if (!m_image) return;

    int w = 0, h = 0;
    SDL_QueryTexture(m_image, nullptr, nullptr, &w, &h);
    const float edge = static_cast<float>(m_outline_width);
    const Size size{static_cast<float>(w) / m_image_scale, static_cast<float>(h) / m_image_scale};
    const float spare_x = m_size.w - size.w, spare_y = m_size.h - size.h;
    // The picture includes the outline, which may stand out of the box so that the letters touch
    // its side. With a box of 100, a picture of 56 and an edge of 3, Right gives 47: the letters
    // fill 50 to 100.
    const float x = m_align == TextAlign::Left ? -edge : m_align == TextAlign::Right ? spare_x + edge : spare_x / 2;
    const float y = m_valign == TextVAlign::Top ? spare_y + edge : m_valign == TextVAlign::Bottom ? -edge : spare_y / 2;
    renderer.image(m_image, {x, y, size.w, size.h}, m_color);
}
