/*
 * Checks that a text is shortened by characters and not by bytes, with dots added on request.
 */
#include "Services/Texts.h"

#include <gtest/gtest.h>

namespace {

TEST(NarrowTexts, AreCutBetweenCharacters) {
    const struct {
        const char* text;
        int most;
        const char* cut;
    } cases[] = {
        {"Kestrel", 7, "Kestrel"},
        {"Kestrels", 7, "Kestrel..."},
        {"바둑두는고양이", 4, "바둑두는..."},
        {"下棋的猫", 4, "下棋的猫"},
        {"囲碁 Go", 3, "囲碁 ..."},
        {"é𠮷é𠮷", 3, "é𠮷é..."},
        {"바둑\xEB\x91", 2, "바둑\xEB\x91"},  // the piece of a character at the end counts nothing
        {"", 3, ""},
        {"Go", 0, "..."},
    };
    // The dots don't count towards the limit: "Kestrels" with 7 keeps seven letters and gains
    // three dots, while "Kestrel" stays as it is.
    for (const auto& [text, most, cut] : cases) EXPECT_EQ(GetUtf8_MaxString(text, most, true), cut);
    EXPECT_EQ(GetUtf8_MaxString("囲碁太郎", 2, false), "囲碁");
}

}  // namespace
