#include "Services/Texts.h"

#include <gtest/gtest.h>

#include "Services/TextTools.h"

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
    for (const auto& [text, most, cut] : cases) EXPECT_EQ(GetUtf8_MaxString(text, most, true), cut);
    EXPECT_EQ(GetUtf8_MaxString("囲碁太郎", 2, false), "囲碁");
}

TEST(ForeignTexts, BecomeWellFormedUtf8) {
    const std::pair<std::u16string, const char*> cases[] = {{u"", ""},
                                                            {u"Go é 바둑", "Go é 바둑"},
                                                            {u"\u007F\u0080\u07FF\u0800", "\u007F\u0080\u07FF\u0800"},
                                                            {u"𠮷田", "𠮷田"},
                                                            {{0xD842, 'a', 0xDFB7, 0xD842}, "\uFFFDa\uFFFD\uFFFD"}};
    for (const auto& [units, bytes] : cases) EXPECT_EQ(UnicodeToUTF8(units), bytes);
}

TEST(ForeignTexts, AnAnswerOfTheWebServiceIsWholeAndHasItsRoot) {
    EXPECT_TRUE(XmlGetInfo("<?xml version='1.0'?><api-value><a/></api-value>"));
    for (const char* text : {"", "api-value", "<a><api-value/></a>", "<api-value><a>"})
        EXPECT_FALSE(XmlGetInfo(text)) << text;
    EXPECT_TRUE(Get_ItemName(5) && !Get_ItemName(6) && !Get_ItemName(-1));
    EXPECT_TRUE(Get_AvatarFileName(7).ends_with("_007.webp"));
}

}  // namespace
