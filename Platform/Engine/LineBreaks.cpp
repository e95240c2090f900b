#include "LineBreaks.h"

#include <algorithm>
#include <tuple>

namespace LineBreaks {

namespace {

// Chinese characters, kana and full-width signs: a line may break on either side of them. Korean has blanks.
bool BreaksAnywhere(char32_t c) {
    return (c >= 0x2E80 && c < 0xA4D0 && !(c >= 0x3130 && c < 0x3190)) || (c >= 0xF900 && c < 0xFB00) ||
           (c >= 0xFF01 && c < 0xFF9E) || (c >= 0x20000 && c < 0x30000);
}
bool NeverFirst(char32_t c) {
    static constexpr std::u32string_view kSigns =
        U"!%),.:;?]}’”、。々〉》」』】〕〗ーぁぃぅぇぉっゃゅょァィゥェォッャュョ！％），．：；？］｝";
    return kSigns.find(c) != kSigns.npos;
}
bool NeverLast(char32_t c) {
    static constexpr std::u32string_view kSigns = U"([{‘“〈《「『【〔〖（［｛";
    return kSigns.find(c) != kSigns.npos;
}

bool IsHiragana(char32_t c) { return c >= 0x3041 && c < 0x30A0; }
bool IsHan(char32_t c) { return c >= 0x3400 && c < 0xA000; }

struct Paragraph {
    std::u32string_view text;
    std::span<const float> advances;
    size_t start;  // in the whole text
};

// Each line takes as much as it can.
void Fill(const Paragraph& paragraph, float room, std::vector<Line>& lines) {
    const auto& [text, advances, start] = paragraph;
    size_t first = 0, last_break = 0;  // a line may end before the character `last_break`
    float width = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        if (i > first && EndBefore(text, i) != End::None) last_break = i;
        width += advances[i];
        if (width <= room || text[i] == ' ' || i == first) continue;
        const size_t next = last_break > first ? last_break : i;  // otherwise the word is longer than the box
        size_t end = next;
        while (end > first && text[end - 1] == ' ') --end;
        lines.push_back({start + first, start + end});
        first = last_break = next;
        width = 0;
        for (size_t k = first; k <= i; ++k) width += advances[k];
    }
    lines.push_back({start + first, start + text.size()});
}

// Finds the best way to break the paragraph into lines. Works from its end: for each character, it finds the best way
// for the text from there on.
void Balance(const Paragraph& paragraph, float room, std::vector<Line>& lines) {
    const auto& [text, advances, start] = paragraph;
    struct Way {  // from one character to the end; of two ways, the first value that differs decides
        int split = 0, lines = 0, signs = 0;  // words that are cut, lines, and lines with End::Sign
        float widest = 0;                     // width of the widest line
        size_t next = 0, end = 0;
        bool operator<(const Way& other) const {
            return std::tie(split, lines, signs, widest) <
                   std::tie(other.split, other.lines, other.signs, other.widest);
        }
    };
    const size_t size = text.size();
    std::vector<Way> ways(size + 1);
    for (size_t from = size; from-- > 0;) {
        Way& best = ways[from];
        float width = 0, seen = 0;  // seen: without the blanks at the end
        size_t end = from;
        for (size_t to = from + 1; to <= size; ++to) {
            width += advances[to - 1];
            if (text[to - 1] != ' ') seen = width, end = to;
            if (seen > room && to > from + 1) break;
            Way way = ways[to];
            const End kind = to < size ? EndBefore(text, to) : End::Word;
            way.split += kind == End::None;
            way.signs += kind == End::Sign;
            ++way.lines;
            way.widest = std::max(way.widest, seen);
            way.next = to;
            way.end = end;
            if (best.next == 0 || !(best < way)) best = way;
        }
    }
    for (size_t at = 0; at < size; at = ways[at].next) lines.push_back({start + at, start + ways[at].end});
}

}  // namespace

End EndBefore(std::u32string_view text, size_t character) {
    const char32_t before = text[character - 1], c = text[character];
    if (c == ' ') return End::None;
    if (before == ' ') return End::Word;
    if (!(BreaksAnywhere(before) || BreaksAnywhere(c)) || NeverFirst(c) || NeverLast(before)) return End::None;
    // A Japanese word begins where another kind of sign follows hiragana; polite prefixes belong to the next word.
    const auto polite = [](char32_t sign) { return sign == U'お' || sign == U'ご'; };
    const bool begins = polite(c) ? character + 1 < text.size() && IsHan(text[character + 1]) : !IsHiragana(c);
    constexpr std::u32string_view kEndWords = U"、。，！？；：的了";
    const bool word = kEndWords.find(before) != kEndWords.npos || (IsHiragana(before) && !polite(before) && begins);
    return word ? End::Word : End::Sign;
}

std::vector<Line> Fold(std::u32string_view text, std::span<const float> advances, float room, bool balanced) {
    std::vector<Line> lines;
    for (size_t from = 0; from <= text.size();) {
        const size_t size = std::min(text.find('\n', from), text.size()) - from;
        const Paragraph paragraph{text.substr(from, size), advances.subspan(from, size), from};
        const size_t before = lines.size();
        Fill(paragraph, room, lines);
        if (balanced && lines.size() - before > 1) {
            lines.resize(before);
            Balance(paragraph, room, lines);
        }
        from += size + 1;
    }
    return lines;
}

}  // namespace LineBreaks
