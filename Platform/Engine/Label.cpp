#include "Label.h"

#include <SDL.h>
#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <string_view>
#include <tuple>

#include "Fonts.h"
#include "Renderer.h"
#include "Utf8.h"

// A line's height and where its letters stand in it, as shares of the font size: Chinese characters and capitals are
// centred.
static constexpr float kLine = 1.25f, kBaseline = 1.0f;

static Label::Face g_face = Label::Face::Other;

namespace {

struct Character {
    uint32_t code;
    size_t at, size;  // where it stands in the text
};

// Control characters but the line's end are left out.
std::vector<Character> Decode(std::string& text) {
    std::vector<Character> all;
    std::string clean;
    for (char32_t code : Utf8::Decode(text)) {
        if (code == '\t') code = ' ';
        if (code < 32 && code != '\n') continue;
        const std::string bytes = Utf8::Encode({&code, 1});
        all.push_back({code, clean.size(), bytes.size()});
        clean += bytes;
    }
    text = std::move(clean);
    return all;
}

// Chinese characters, kana and full-width signs: a line may break on either side of them. Korean has blanks.
bool BreaksAnywhere(uint32_t c) {
    return (c >= 0x2E80 && c < 0xA4D0 && !(c >= 0x3130 && c < 0x3190)) || (c >= 0xF900 && c < 0xFB00) ||
           (c >= 0xFF01 && c < 0xFF9E) || (c >= 0x20000 && c < 0x30000);
}
bool NeverFirst(uint32_t c) {
    static constexpr std::u32string_view signs =
        U"!%),.:;?]}’”、。々〉》」』】〕〗ーぁぃぅぇぉっゃゅょァィゥェォッャュョ！％），．：；？］｝";
    return signs.find(c) != signs.npos;
}
bool NeverLast(uint32_t c) {
    static constexpr std::u32string_view signs = U"([{‘“〈《「『【〔〖（［｛";
    return signs.find(c) != signs.npos;
}

bool IsHiragana(uint32_t c) { return c >= 0x3041 && c < 0x30A0; }
bool IsHan(uint32_t c) { return c >= 0x3400 && c < 0xA000; }

// How well a line can end before character i: between words, anywhere between Chinese and Japanese signs, or not at
// all.
enum class End { Word, Sign, None };
End EndBefore(const std::vector<Character>& all, size_t i) {
    const uint32_t before = all[i - 1].code, c = all[i].code;
    if (c == ' ') return End::None;
    if (before == ' ') return End::Word;
    if (!(BreaksAnywhere(before) || BreaksAnywhere(c)) || NeverFirst(c) || NeverLast(before)) return End::None;
    // A Japanese word begins where another kind of sign follows hiragana; polite prefixes belong to what they honour.
    const auto polite = [](uint32_t c) { return c == U'お' || c == U'ご'; };
    const bool begins = polite(c) ? i + 1 < all.size() && IsHan(all[i + 1].code) : !IsHiragana(c);
    constexpr std::u32string_view last = U"、。，！？；：的了";
    const bool word = last.find(before) != last.npos || (IsHiragana(before) && !polite(before) && begins);
    return word ? End::Word : End::Sign;
}

}  // namespace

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

bool Label::canShow(const std::string& text) {
    std::string clean = text;
    return std::ranges::all_of(Decode(clean), [](const Character& c) { return Fonts::Has(c.code); });
}

float Label::measure(const std::string& text, float font_size) {
    std::string clean = text;
    float width = 0, widest = 0;
    for (const Character& c : Decode(clean)) {
        width = c.code == '\n' ? 0 : width + Fonts::Advance(g_face, false, c.code);
        widest = std::max(widest, width);
    }
    return widest * font_size;
}

void Label::layout() {
    std::string text = m_text;
    const std::vector<Character> all = Decode(text);
    const auto advance = [&](size_t i) { return Fonts::Advance(m_face, m_bold, all[i].code); };

    struct Span {
        size_t from, to;
    };
    std::vector<Span> spans;
    // Breaks a paragraph into lines no wider than `room`, in shares of the font size.
    const auto fill = [&](Span paragraph, float room) {
        const auto add = [&](size_t from, size_t to) {
            while (to > from && all[to - 1].code == ' ') --to;
            spans.push_back({from, to});
        };
        size_t first = paragraph.from, last_break = first;  // a line may end before the character `last_break`
        float width = 0;
        for (size_t i = first; i < paragraph.to; ++i) {
            if (i > first && EndBefore(all, i) != End::None) last_break = i;
            width += advance(i);
            if (width <= room || all[i].code == ' ' || i == first) continue;
            const size_t end = last_break > first ? last_break : i;  // else: a word longer than the box
            add(first, end);
            first = last_break = end;
            width = 0;
            for (size_t k = first; k <= i; ++k) width += advance(k);
        }
        spans.push_back({first, paragraph.to});
    };
    // The same for centred lines: as few as can be, which end between words and are about equally long.
    const auto balance = [&](Span paragraph, float room) {
        struct Way {  // from one character to the end of the paragraph; the first member that differs decides
            int split = 0, lines = 0, signs = 0;
            float widest = 0;
            size_t next = 0, end = 0;
            bool operator<(const Way& other) const {
                return std::tie(split, lines, signs, widest) <
                       std::tie(other.split, other.lines, other.signs, other.widest);
            }
        };
        const size_t size = paragraph.to - paragraph.from;
        std::vector<Way> ways(size + 1);
        for (size_t from = size; from-- > 0;) {
            Way& best = ways[from];
            float width = 0, seen = 0;  // seen: without the blanks at the end
            size_t end = from;
            for (size_t to = from + 1; to <= size; ++to) {
                width += advance(paragraph.from + to - 1);
                if (all[paragraph.from + to - 1].code != ' ') seen = width, end = to;
                if (seen > room && to > from + 1) break;
                Way way = ways[to];
                const End kind = to < size ? EndBefore(all, paragraph.from + to) : End::Word;
                way.split += kind == End::None;
                way.signs += kind == End::Sign;
                ++way.lines;
                way.widest = std::max(way.widest, seen);
                way.next = to;
                way.end = end;
                if (best.next == 0 || !(best < way)) best = way;
            }
        }
        for (size_t at = 0; at < size; at = ways[at].next)
            spans.push_back({paragraph.from + at, paragraph.from + ways[at].end});
        if (size == 0) spans.push_back(paragraph);
    };
    const float box = m_box.w > 0 ? m_box.w / std::max(1.f, m_font_size) + 0.01f : 1e9f;
    for (size_t from = 0, to = 0; to <= all.size(); ++to) {
        if (to < all.size() && all[to].code != '\n') continue;
        const size_t start = spans.size();
        fill({from, to}, box);
        if (m_align == TextAlign::Center && spans.size() - start > 1) {
            spans.resize(start);
            balance({from, to}, box);
        }
        from = to + 1;
    }

    m_lines.clear();
    for (const auto [from, to] : spans) {
        float width = 0;
        for (size_t i = from; i < to; ++i) width += advance(i);
        const size_t start = from < all.size() ? all[from].at : text.size();
        const size_t end = to > from ? all[to - 1].at + all[to - 1].size : start;
        m_lines.push_back({text.substr(start, end - start), width * m_font_size});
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
