/*
 * Checks where labels break their lines, where they stand and what they look like. Some tests
 * compare sizes that Label computes without drawing; the others put a black label into the scene,
 * draw a frame with Look and search the pixels for ink, which is whatever differs from the white
 * background. y counts upwards, so y plus height is the upper edge. The tests that draw several
 * labels remove each one before the next, or its ink would be counted too.
 */
#include "EngineTest.h"

namespace {

class LabelTest : public EngineTest {
protected:
    Label* Put(const std::string& text, float size, Size box = {}, TextAlign align = TextAlign::Center,
               TextVAlign valign = TextVAlign::Top) {
        Label* label = Label::create(text, size, box, align, valign);
        label->setTextColor({0, 0, 0});
        // The middle of the window, which the expected positions below count from.
        label->setPos(360, 640);
        scene->add(label);
        return label;
    }
    // Counts lines by dividing the height by that of a label with one line. The height 0 leaves
    // the box open downwards, and the width 0 means no box, so that lines end at line breaks
    // alone.
    static int Lines(const std::string& text, float width) {
        return static_cast<int>(
            std::lround(Label::create(text, 20, {width, 0})->size().h / Label::create("x", 20)->size().h));
    }
};

TEST_F(LabelTest, LinesBreakWhereTheScriptAllows) {
    // At size 20 a Chinese character is about 20 wide, so a width of 100 takes five: the eleven
    // characters of the longest Chinese text need 5 + 5 + 1, three lines.
    const std::tuple<const char*, float, int> cases[] = {
        {"", 0, 1},
        {"one line however long it is, since it has no box", 0, 1},
        {"two\nlines", 0, 2},
        {"ends with a break\n", 0, 2},
        {"wide wide wide wide", 60, 4},
        {"Incomprehensibilities", 60, 4},    // no blank at all: broken where it must be
        {"바둑을 둡니다", 64, 2},            // at the blank, though five characters would fit
        {"中文可以在任何地方换行", 100, 3},  // five a line
        {"一二三四五。", 100, 2},            // no stop at the start of a line: 五 goes with it
        {"一二三四「五", 100, 2},            // no opening mark at the end of a line
    };
    for (const auto& [text, width, lines] : cases) EXPECT_EQ(Lines(text, width), lines) << text;
}

TEST_F(LabelTest, NoWordOfACentredTextStandsAloneOnItsLastLine) {
    const std::string text = "Leaving before move ten counts as bad manners";
    // Ten less than the whole text needs, so that filling the first line would leave just the last
    // word for the second.
    const float width = Label::measure(text, 20) - 10;
    const Rect centred = Put(text, 20, {width, 0})->textBox();
    EXPECT_LT(centred.w, width * 0.65f);
    // Two lines at this size.
    EXPECT_EQ(centred.h, 50);
    // Text aligned to the left is not evened out: its first line is filled as far as it goes.
    EXPECT_GT(Put(text, 20, {width, 0}, TextAlign::Left)->textBox().w, width * 0.8f);
    // No word is broken to make the lines equally long.
    EXPECT_GE(Put("a disproportionately", 20, {200, 0})->textBox().w, Label::measure("disproportionately", 20));
}

TEST_F(LabelTest, ChineseAndJapaneseLinesEndBetweenWords) {
    // The bar marks the expected break and is taken out before the text is shown.
    for (const std::string text :
         {"打ちかけの|対局があります。", "通知をこの|端末で受け取る", "お申し込みを|お待ちください",
          "棋币不足，|请到商店购买", "您的棋币不足。|请稍后再试"}) {
        const size_t bar = text.find('|');
        const std::string first = text.substr(0, bar), second = text.substr(bar + 1);
        const float whole = Label::measure(first + second, 20),
                    widest = std::max(Label::measure(first, 20), Label::measure(second, 20));
        // The box is 5 too narrow for one line, which forces a break. The text box is as wide as
        // its wider line, so a break at another place would as a rule give another width.
        EXPECT_EQ(Put(first + second, 20, {whole - 5, 0})->textBox().w, widest) << text;
    }
}

TEST_F(LabelTest, TheBoxStandsAtThePositionWhateverTheAlignment) {
    const std::tuple<TextAlign, TextVAlign, float, float> cases[] = {
        // left and top edge of the ink
        {TextAlign::Left, TextVAlign::Top, 210, 740},
        {TextAlign::Right, TextVAlign::Center, 490, 650},
        {TextAlign::Center, TextVAlign::Bottom, 350, 560},
    };
    // The box of 300 by 200 around (360, 640) reaches from 210 to 510 and from 540 to 740. A
    // square of 20 at the right and in the middle so starts at 510 - 20 = 490 and has its top at
    // 640 + 10 = 650. The tolerances leave room for the blank edge of the glyph.
    for (const auto& [align, valign, left, top] : cases) {
        Label* label = Put("■", 20, {300, 200}, align, valign);
        const Rect ink = Look().ink({255, 255, 255});
        EXPECT_NEAR(ink.x, left, 4);
        EXPECT_NEAR(ink.y + ink.h, top, 8);
        label->removeFromParent();
    }
}

TEST_F(LabelTest, CapitalsAndCharactersStandInTheMiddle) {
    for (const char* text : {"OK", "한국", "中国"}) {
        Label* label = Put(text, 48);
        const Rect ink = Look().ink({255, 255, 255});
        EXPECT_NEAR(ink.y + ink.h / 2, 640, 3) << text;
        EXPECT_NEAR(ink.x + ink.w / 2, 360, 2) << text;
        // What measure returns includes the blank at the sides of the glyphs, hence the wider
        // tolerance.
        EXPECT_NEAR(Label::measure(text, 48), ink.w, 8) << text;
        label->removeFromParent();
    }
}

TEST_F(LabelTest, ColoursAndOutline) {
    Label* label = Put("■", 100);
    label->setTextColor({200, 0, 0});
    EXPECT_EQ(Look().at(360, 640), (Rgb{200, 0, 0}));
    // The width without an outline, to compare with. An outline of 3 adds 3 on either side, so 6
    // in all.
    const float plain = Look().ink({255, 255, 255}).w;
    label->setOutline({0, 0, 255}, 3);
    {
        const Shot shot = Look();
        const Rect ink = shot.ink({255, 255, 255});
        EXPECT_NEAR(ink.w, plain + 6, 1);
        // Two pixels in from the left edge is still inside the outline of three.
        EXPECT_EQ(shot.at(static_cast<int>(ink.x) + 2, 640), (Rgb{0, 0, 255}));
        EXPECT_EQ(shot.at(360, 640), (Rgb{200, 0, 0}));
    }
    label->setOutline({}, 0);
    label->setColor({0, 255, 255});  // multiplies
    // The text colour (200, 0, 0) times (0, 255, 255) leaves nothing in any channel.
    EXPECT_EQ(Look().at(360, 640), (Rgb{0, 0, 0}));
}

TEST_F(LabelTest, EachLanguageHasItsOwnGlyphs) {
    const auto ink = [&](Label::Face face) {
        // The face holds for all labels, not for one, so it is set before the label is made and
        // put back to Other at the end of the test.
        Label::setFace(face);
        Label* label = Put("直骨角", 60);
        const Shot shot = Look();
        std::vector<uint8_t> pixels;
        // Three characters of size 60 are about 180 wide, so these 200 by 80 pixels around the
        // middle hold them whole. Black on white shows in the red channel alone.
        for (int y = 600; y < 680; ++y)
            for (int x = 260; x < 460; ++x) pixels.push_back(shot.at(x, y).r);
        label->removeFromParent();
        return pixels;
    };
    const auto chinese = ink(Label::Face::Chinese), japanese = ink(Label::Face::Japanese);
    Label::setFace(Label::Face::Other);
    EXPECT_NE(chinese, japanese);
}

TEST_F(LabelTest, DamagedTextIsShownAsFarAsItGoes) {
    // Invalid UTF-8, control characters, a null byte in the middle and one word of 5000 letters.
    // The loop compares nothing: it is enough that each is laid out and drawn without a crash.
    const std::string texts[] = {"\xFF\xFE",
                                 "cut \xED\x95",
                                 "\xC0\x80",
                                 "\xED\xA0\x80",
                                 "\x01\x02",
                                 std::string("a\0b", 3),
                                 std::string(5000, 'W')};
    for (const std::string& text : texts) {
        Label* label = Put(text, 30);
        Run(2);
        label->removeFromParent();
    }
    Put("cut \xED\x95", 30);
    // The intact letters before the damaged end have to be visible.
    EXPECT_GT(Look().ink({255, 255, 255}).w, 50);
}

}  // namespace
