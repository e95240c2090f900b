/*
 * Checks nicknames and works out how they look to a reader. For the looks, a name is decoded, its
 * letters are split into bare letter and marks, runs of marks are sorted, and each character is
 * replaced by its simplest lookalike. The order counts: the table of lookalikes holds bare
 * letters, so a marked one is recognised only after the splitting.
 */
#include "Server/Nickname.h"

#include <algorithm>
#include <utility>

#include "Engine/Utf8.h"
#include "State/Offers.h"

// Control and format characters, fillers, blanks other than the plain one, surrogates, private use
static constexpr std::pair<char32_t, char32_t> kUnseen[] = {
    {0x0000, 0x001F}, {0x007F, 0x00A0}, {0x00AD, 0x00AD}, {0x034F, 0x034F},   {0x061C, 0x061C},   {0x115F, 0x1160},
    {0x1680, 0x1680}, {0x17B4, 0x17B5}, {0x180B, 0x180F}, {0x2000, 0x200F},   {0x2028, 0x202F},   {0x205F, 0x206F},
    {0x2800, 0x2800}, {0x3000, 0x3000}, {0x3164, 0x3164}, {0xD800, 0xF8FF},   {0xFDD0, 0xFDEF},   {0xFE00, 0xFE0F},
    {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFF}, {0x1BCA0, 0x1BCA3}, {0x1D173, 0x1D17A}, {0xE0000, 0x1FFFFF},
};

static bool IsUnseen(char32_t character) {
    const auto holds = [&](const auto& range) { return character >= range.first && character <= range.second; };
    return std::ranges::any_of(kUnseen, holds);
}

// The limit in bytes is tested before decoding, the limits in characters after it. Just the plain
// blank needs a test at both ends, as the blanks in kUnseen are refused anywhere.
bool IsGoodNickname(std::string_view nickname) {
    if (nickname.size() > NICKNAME_BYTES || nickname.starts_with(' ') || nickname.ends_with(' ')) return false;
    const std::u32string characters = Utf8::Decode(nickname);
    const auto length = std::ssize(characters);
    return length >= NICKNAME_MIN && length <= NICKNAME_MAX && std::ranges::none_of(characters, IsUnseen);
}

// Bytes of UTF-8 characters beyond ASCII are all 0x80 or more, so none of them falls between A and
// Z: "ÉVA" becomes "Éva".
std::string FoldedName(std::string_view name) {
    std::string folded(name);
    for (char& c : folded)
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    return folded;
}

// --- Names that look the same ---

// Letters with a mark, and the letters without it: a keyboard may send letter and mark one by one.
static constexpr struct {
    char32_t mark;
    // letters[i] with the mark gives marked[i], so both strings must keep the same length and
    // order. A letter may carry a mark already: Ü with U+0300 gives Ǜ.
    std::u32string_view letters, marked;
} kMarked[] = {
    {U'\u0300', U"AEIOUaeiouÜüNnЕИеиĒēŌōWwÂâĂăÊêÔôƠơƯưYy", U"ÀÈÌÒÙàèìòùǛǜǸǹЀЍѐѝḔḕṐṑẀẁẦầẰằỀềỒồỜờỪừỲỳ"},
    {U'\u0301', U"AEIOUYaeiouyCcLlNnRrSsZzÜüGgÅåÆæØøΑΕΗΙΟΥΩϊαεηιϋουωϒГКгкÇçĒēÏïKkMmÕõŌōPpŨũWwÂâĂăÊêÔôƠơƯư",
     U"ÁÉÍÓÚÝáéíóúýĆćĹĺŃńŔŕŚśŹźǗǘǴǵǺǻǼǽǾǿΆΈΉΊΌΎΏΐάέήίΰόύώϓЃЌѓќḈḉḖḗḮḯḰḱḾḿṌṍṒṓṔṕṸṹẂẃẤấẮắẾếỐốỚớỨứ"},
    {U'\u0302', U"AEIOUaeiouCcGgHhJjSsWwYyZzẠạẸẹỌọ", U"ÂÊÎÔÛâêîôûĈĉĜĝĤĥĴĵŜŝŴŵŶŷẐẑẬậỆệỘộ"},
    {U'\u0303', U"ANOanoIiUuVvÂâĂăEeÊêÔôƠơƯưYy", U"ÃÑÕãñõĨĩŨũṼṽẪẫẴẵẼẽỄễỖỗỠỡỮữỸỹ"},
    {U'\u0304', U"AaEeIiOoUuÜüÄäȦȧÆæǪǫÖöÕõȮȯYyИиУуGgḶḷṚṛ", U"ĀāĒēĪīŌōŪūǕǖǞǟǠǡǢǣǬǭȪȫȬȭȰȱȲȳӢӣӮӯḠḡḸḹṜṝ"},
    {U'\u0306', U"AaEeGgIiOoUuУИиуЖжАаЕеȨȩẠạ", U"ĂăĔĕĞğĬĭŎŏŬŭЎЙйўӁӂӐӑӖӗḜḝẶặ"},
    {U'\u0307', U"CcEeGgIZzAaOoBbDdFfHhMmNnPpRrSsŚśŠšṢṣTtWwXxYyſ", U"ĊċĖėĠġİŻżȦȧȮȯḂḃḊḋḞḟḢḣṀṁṄṅṖṗṘṙṠṡṤṥṦṧṨṩṪṫẆẇẊẋẎẏẛ"},
    {U'\u0308', U"AEIOUaeiouyYΙΥιυϒЕІеіАаӘәЖжЗзИиОоӨөЭэУуЧчЫыHhÕõŪūWwXxt",
     U"ÄËÏÖÜäëïöüÿŸΪΫϊϋϔЁЇёїӒӓӚӛӜӝӞӟӤӥӦӧӪӫӬӭӰӱӴӵӸӹḦḧṎṏṺṻẄẅẌẍẗ"},
    {U'\u0309', U"AaÂâĂăEeÊêIiOoÔôƠơUuƯưYy", U"ẢảẨẩẲẳẺẻỂểỈỉỎỏỔổỞởỦủỬửỶỷ"},
    {U'\u030A', U"AaUuwy", U"ÅåŮůẘẙ"},
    {U'\u030B', U"OoUuУу", U"ŐőŰűӲӳ"},
    {U'\u030C', U"CcDdEeLlNnRrSsTtZzAaIiOoUuÜüGgKkƷʒjHh", U"ČčĎďĚěĽľŇňŘřŠšŤťŽžǍǎǏǐǑǒǓǔǙǚǦǧǨǩǮǯǰȞȟ"},
    {U'\u031B', U"OoUu", U"ƠơƯư"},
    {U'\u0323', U"BbDdHhKkLlMmNnRrSsTtVvWwZzAaEeIiOoƠơUuƯưYy", U"ḄḅḌḍḤḥḲḳḶḷṂṃṆṇṚṛṢṣṬṭṾṿẈẉẒẓẠạẸẹỊịỌọỢợỤụỰựỴỵ"},
    {U'\u0326', U"SsTt", U"ȘșȚț"},
    {U'\u0327', U"CcGgKkLlNnRrSsTtEeDdHh", U"ÇçĢģĶķĻļŅņŖŗŞşŢţȨȩḐḑḨḩ"},
    {U'\u0328', U"AaEeIiUuOo", U"ĄąĘęĮįŲųǪǫ"},
};

// Takes off the outermost mark and calls itself for what is left, so marks end up behind the
// letter. Ǜ is found under U+0300 as Ü, and Ü under U+0308 as U, which gives U, U+0308, U+0300.
// What no row lists, and is no Korean syllable, is added unchanged.
static void AddInPieces(std::u32string& text, char32_t character) {
    if (character < 0x80) {  // most names
        text += character;
        return;
    }
    for (const auto& [mark, letters, marked] : kMarked)
        if (const size_t i = marked.find(character); i != marked.npos) {
            AddInPieces(text, letters[i]);
            text += mark;
            return;
        }
    static constexpr char32_t kSyllables = 0xAC00, kLast = 0xD7A3, kVowels = 21, kFinals = 28;  // of Korean
    if (character < kSyllables || character > kLast) {
        text += character;
        return;
    }
    // Syllables are numbered by first consonant, then vowel, then final, where final 0 means none.
    // U+D55C is number 10588: final 4, and 378 is left, which is consonant 18 and vowel 0. The
    // pieces are U+1112, U+1161 and U+11AB, the same as when they are typed one by one.
    const char32_t syllable = character - kSyllables, final = syllable % kFinals;
    text += {0x1100 + syllable / kFinals / kVowels, 0x1161 + syllable / kFinals % kVowels};
    if (final > 0) text += 0x11A7 + final;
}

static bool IsMark(char32_t character) { return character >= 0x0300 && character <= 0x036F; }

// Marks above and below a letter come in any order.
static void SortMarks(std::u32string& text) {
    // Each run of marks is sorted by itself and letters stay in place, so U+0323 before U+0302 and
    // the reverse give the same text. Without a further mark both iterators reach the end, and the
    // loop stops.
    for (auto next = text.begin(); next != text.end();) {
        const auto first = std::find_if(next, text.end(), IsMark);
        next = std::find_if_not(first, text.end(), IsMark);
        std::sort(first, next);
    }
}

// Letters of other scripts and wide ones that look like a Latin letter
static char32_t LatinTwin(char32_t character) {
    // Each letter stands at the same index as its twin. Capitals become capitals, because Simplest
    // still has to recognise a capital I.
    static constexpr std::pair<std::u32string_view, std::string_view> kTwins[] = {
        {U"\u0391\u0392\u0395\u0396\u0397\u0399\u039A\u039C\u039D\u039F\u03A1\u03A4\u03A5\u03A7", "ABEZHIKMNOPTYX"},
        {U"\u03B1\u03B9\u03BA\u03BD\u03BF\u03C1\u03C5\u03C7", "aikvopux"},
        {U"\u0405\u0406\u0408\u0410\u0412\u0415\u041A\u041C\u041D\u041E\u0420\u0421\u0422\u0423\u0425",
         "SIJABEKMHOPCTYX"},
        {U"\u0430\u0435\u043A\u043E\u0440\u0441\u0443\u0445\u0455\u0456\u0458\u04BB\u0501\u051B\u051D",
         "aekopcyxsijhdqw"},
    };
    for (const auto& [letters, twins] : kTwins)
        if (const size_t i = letters.find(character); i != letters.npos) return static_cast<char32_t>(twins[i]);
    // Wide characters follow the order of ASCII: U+FF21 becomes A.
    const bool is_wide = character >= 0xFF01 && character <= 0xFF5E;
    return is_wide ? character - 0xFF01 + '!' : character;
}

static char32_t Simplest(char32_t character, char32_t capital_i) {
    character = LatinTwin(character);
    if (character == 'I') return capital_i;
    if (character == '1' || character == '|') return 'l';
    if (character == '0') return 'o';
    return character >= 'A' && character <= 'Z' ? character - 'A' + 'a' : character;
}

std::set<std::u32string> LooksOf(std::string_view name) {
    std::u32string text;
    for (const char32_t character : Utf8::Decode(name)) AddInPieces(text, character);
    SortMarks(text);
    std::set<std::u32string> looks;
    for (const char32_t capital_i : {U'i', U'l'}) {
        std::u32string look = text;
        std::ranges::transform(look, look.begin(), [&](char32_t one) { return Simplest(one, capital_i); });
        looks.insert(look);
    }
    return looks;
}
