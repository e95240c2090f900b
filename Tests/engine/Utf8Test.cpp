#include "Engine/Utf8.h"

#include <gtest/gtest.h>

namespace {

TEST(Utf8, ReadsWhatItWrites) {
    const std::u32string edges = U"\u007F\u0080\u07FF\u0800\uD7FF\uE000\uFFFF\U00010000\U0010FFFF";
    EXPECT_EQ(Utf8::Encode(edges), "\u007F\u0080\u07FF\u0800\uD7FF\uE000\uFFFF\U00010000\U0010FFFF");
    EXPECT_EQ(Utf8::Decode(Utf8::Encode(edges)), edges);
    EXPECT_EQ(Utf8::Encode(std::u32string{0xD800, 'a', 0x110000}), "\uFFFDa\uFFFD");
}

TEST(Utf8, EachInvalidByteBecomesOneUnknownCharacter) {
    const std::pair<const char*, std::u32string> cases[] = {
        {"\xED\x95", U"\uFFFD\uFFFD"},                      // a character that is cut off
        {"\xED\x95 Go", U"\uFFFD\uFFFD Go"},                // the next character is not eaten
        {"\x80", U"\uFFFD"},                                // a character without its beginning
        {"\xC0\x80", U"\uFFFD\uFFFD"},                      // longer than need be
        {"\xE0\x80\xAF", U"\uFFFD\uFFFD\uFFFD"},            // also longer than need be
        {"\xED\xA0\x80", U"\uFFFD\uFFFD\uFFFD"},            // half a surrogate pair
        {"\xF4\x90\x80\x80", U"\uFFFD\uFFFD\uFFFD\uFFFD"},  // behind the last character
        {"\xFF\xFEé", U"\uFFFD\uFFFD\u00E9"}};
    for (const auto& [bytes, read] : cases) EXPECT_EQ(Utf8::Decode(bytes), read) << bytes;
}

}  // namespace
