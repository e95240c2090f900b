/*
 * Checks how foreign text enters the program: UTF-16 units, answers of the web service and
 * purchase records. Damaged input must be replaced, refused, or leave the earlier values alone.
 * The purchase test works through the shared Purchase(), which is filled before each conversion
 * and emptied at the end.
 */
#include "Spare/Services/TextTools.h"

#include <gtest/gtest.h>

#include "State/Account.h"

namespace {

TEST(ForeignTexts, BecomeWellFormedUtf8) {
    const std::pair<std::u16string, const char*> cases[] = {{u"", ""},
                                                            {u"Go é 바둑", "Go é 바둑"},
                                                            {u"\u007F\u0080\u07FF\u0800", "\u007F\u0080\u07FF\u0800"},
                                                            {u"𠮷田", "𠮷田"},
                                                            {{0xD842, 'a', 0xDFB7, 0xD842}, "\uFFFDa\uFFFD\uFFFD"}};
    // Half of a surrogate pair without its partner becomes U+FFFD, one for each such unit, even at
    // the end.
    for (const auto& [units, bytes] : cases) EXPECT_EQ(UnicodeToUTF8(units), bytes);
}

TEST(ForeignTexts, OnlyWholeAnswersOfTheWebServiceAreAccepted) {
    EXPECT_TRUE(XmlGetInfo("<?xml version='1.0'?><api-value><a/></api-value>"));
    for (const char* text : {"", "api-value", "<a><api-value/></a>", "<api-value><a>"})
        EXPECT_FALSE(XmlGetInfo(text)) << text;
    EXPECT_TRUE(Get_ItemName(5) && !Get_ItemName(6) && !Get_ItemName(-1));
    EXPECT_TRUE(Get_AvatarFileName(7).ends_with("_007.webp"));
}

TEST(ForeignTexts, TheSecondStoreHasOneValueALine) {
    const char* const cases[][3] = {{"id:77\nname:gold:5\n", "77", "gold:5"},
                                    {"name:gold\r\nid:77", "77", "gold"},
                                    {"id:77\nname\nprice:5", "77", "old"},
                                    {"name:gold", "old", "old"},
                                    {"id:\nname:gold", "old", "old"}};
    for (const auto& [text, order, product] : cases) {
        // A value runs from the first colon to the end of its line, so "gold:5" stays whole.
        // Without an id nothing is taken over, not even a good name.
        Purchase() = {.order_id = "old", .product_id = "old", .purchase_text = text};
        Convert_JsonData_OneStore();
        EXPECT_EQ(Purchase().order_id + " " + Purchase().product_id, std::string(order) + " " + product) << text;
    }
    Purchase() = {};
}

}  // namespace
