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

// A line's height and where its letters stand in it, as shares of the font size: Chinese characters and capitals are
// centred.
static constexpr float kLine = 1.25f, kBaseline = 1.0f;

static Label::Face g_face = Label::Face::Other;

// The text as it is set: control characters but the line's end are left out.
static std::u32string ToSet(const std::string& text) {
    std::u32string all = Utf8::Decode(text);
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

void Label::setTextColor(Rgba color) { set(m_text_color, color); }

void Label::setOutline(Rgba color, int width) {
    if (color == m_outline && width == m_outline_width) return;
    m_outline = color;
    m_outline_width = std::max(0, width);
    dropImage();
    changed();
}

void Label::setShadow(uint8_t opacity, Vec2 offset) {
    m_shadow = opacity;
    m_shadow_offset = offset;
    changed();
}

bool Label::canShow(const std::string& text) { return std::ranges::all_of(ToSet(text), Fonts::Has); }

float Label::measure(const std::string& text, float font_size) {
    float width = 0, widest = 0;
    for (char32_t c : ToSet(text)) {
        width = c == '\n' ? 0 : width + Fonts::Advance(g_face, false, c);
        widest = std::max(widest, width);
    }
    return widest * font_size;
}

void Label::layout() {
    const std::u32string text = ToSet(m_text);
    std::vector<float> advances;
    for (char32_t c : text) advances.push_back(Fonts::Advance(m_face, m_bold, c));
    const float box = m_box.w > 0 ? m_box.w / std::max(1.f, m_font_size) + 0.01f : 1e9f;
    m_lines.clear();
    for (const auto [from, to] : LineBreaks::Fold(text, advances, box, m_align == TextAlign::Center)) {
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

// Text and outline come from the font as how much of each pixel they cover, and are laid over each other here.
void Label::typeset(Renderer& renderer, float scale, Rgba color) {
    dropImage();
    m_image_scale = scale;
    m_image_color = color;
    const float pixels = m_font_size * scale;
    const int edge = m_outline_width > 0
                         ? std::max(1, static_cast<int>(std::lround(static_cast<float>(m_outline_width) * scale)))
                         : 0;
    TTF_Font* font = Fonts::Get(m_face, m_bold, pixels, 0);
    TTF_Font* outline = edge ? Fonts::Get(m_face, m_bold, pixels, edge) : nullptr;
    if (!font) return;

    struct Set {
        SDL_Surface *text, *outline;
    };
    std::vector<Set> lines;
    int w = 0;
    for (const Line& line : m_lines) {
        const auto render = [&](TTF_Font* with) {
            return with && !line.text.empty() ? TTF_RenderUTF8_Blended(with, line.text.c_str(), {255, 255, 255, 255})
                                              : nullptr;
        };
        lines.push_back({render(font), render(outline)});
        if (lines.back().text) w = std::max(w, lines.back().text->w + 2 * edge);
    }
    constexpr int kWidest = 8192;
    w = std::min(w, kWidest);
    const float step = kLine * pixels;
    const int h = static_cast<int>(std::ceil(step * static_cast<float>(lines.size()))) + 2 * edge;
    std::vector<uint8_t> text_cover(static_cast<size_t>(w) * h), outline_cover(edge ? text_cover.size() : 0);

    const auto lay = [&](SDL_Surface* from, std::vector<uint8_t>& cover, int left, int top) {
        for (int y = std::max(0, -top); y < from->h && y + top < h; ++y) {
            const auto* row =
                reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(from->pixels) + y * from->pitch);
            for (int x = std::max(0, -left); x < from->w && x + left < w; ++x) {
                uint8_t& target = cover[static_cast<size_t>(y + top) * w + x + left];
                target = std::max(target, static_cast<uint8_t>(row[x] >> 24));
            }
        }
    };
    for (size_t i = 0; i < lines.size(); ++i) {
        const auto [text, around] = lines[i];
        const int baseline = static_cast<int>(std::lround(step * static_cast<float>(i) + kBaseline * pixels)) + edge;
        if (text) {
            const int spare = w - 2 * edge - text->w;
            const int left = edge + (m_align == TextAlign::Left ? 0 : m_align == TextAlign::Right ? spare : spare / 2);
            lay(text, text_cover, left, baseline - TTF_FontAscent(font));
            if (around) lay(around, outline_cover, left - edge, baseline - TTF_FontAscent(font) - edge);
        }
        SDL_FreeSurface(text);
        SDL_FreeSurface(around);
    }
    if (w == 0) return;

    std::vector<uint32_t> image(text_cover.size());
    const Rgba other = renderer.look(m_outline);
    for (size_t i = 0; i < image.size(); ++i) {
        const unsigned over = text_cover[i] * color.a / 255u;
        const unsigned under = edge ? outline_cover[i] * other.a / 255u * (255 - over) / 255u : 0;
        const unsigned alpha = over + under;
        if (alpha == 0) continue;
        const auto mix = [&](uint8_t a, uint8_t b) { return (a * over + b * under) / alpha; };
        image[i] = alpha << 24 | mix(color.r, other.r) << 16 | mix(color.g, other.g) << 8 | mix(color.b, other.b);
    }
    m_image = SDL_CreateTexture(renderer.sdl(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, w, h);
    if (!m_image) return;
    SDL_UpdateTexture(m_image, nullptr, image.data(), w * 4);
    SDL_SetTextureBlendMode(m_image, SDL_BLENDMODE_BLEND);
}

void Label::draw(Renderer& renderer) {
    if (m_text.empty()) return;
    // text that keeps its scale is set for it; while the scale changes, its picture is stretched
    const float scale = renderer.textScale();
    const bool same = std::abs(scale - m_image_scale) < 0.005f * scale;
    const bool steady = std::abs(scale - m_wanted_scale) < 0.005f * scale && m_wanted_frame + 1 == renderer.frame();
    m_wanted_scale = scale;
    m_wanted_frame = renderer.frame();
    const Rgba color = renderer.look(m_text_color);
    if (!m_image || m_image_color != color || (!same && steady))
        typeset(renderer, same || steady ? scale : m_image_scale > 0 ? m_image_scale : renderer.pixelScale(), color);
    if (!same && !steady) renderer.again();
    if (!m_image) return;

    int w = 0, h = 0;
    SDL_QueryTexture(m_image, nullptr, nullptr, &w, &h);
    const float edge = static_cast<float>(m_outline_width);
    const Size size{static_cast<float>(w) / m_image_scale, static_cast<float>(h) / m_image_scale};
    const float spare_x = m_size.w - size.w, spare_y = m_size.h - size.h;
    const float x = m_align == TextAlign::Left ? -edge : m_align == TextAlign::Right ? spare_x + edge : spare_x / 2;
    const float y = m_valign == TextVAlign::Top ? spare_y + edge : m_valign == TextVAlign::Bottom ? -edge : spare_y / 2;
    if (m_shadow > 0)
        renderer.image(m_image, {x + m_shadow_offset.x, y + m_shadow_offset.y, size.w, size.h}, {0, 0, 0, m_shadow});
    renderer.image(m_image, {x, y, size.w, size.h}, m_color);
}
