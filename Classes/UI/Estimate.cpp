/*
 * Counts a position and lays the result over a screen: marks on the board and a panel with the
 * score. Run() fills the object itself with map and counts, and Show() reads them, so a successful
 * Run() has to come first. Show() works out komi and margin, builds one layer for everything and
 * leaves it to Hide() to take that layer away. The free functions compare records, format points
 * and draw the marks.
 */
#include "UI/Estimate.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "GameLogic/Counting/BadukCalcCodes.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/RecordText.h"

bool CEstimate::Run(const CBadukEngine& engine, int moves, Mode mode) {
    // The object is its own COUNT_RESULT. If counting fails, the former counts and mode stay
    // together.
    if (!Count_Game(engine, moves, mode == kEarly, *this)) return false;
    this->mode = mode;
    return true;
}

float CEstimate::Komi(const EstimateSpec& spec) {
    // The division is between ints: 19 lines give 6.5, 13 give 3.5 and 9 give 1.5. With a handicap
    // komi is 0.
    return spec.handicap ? 0 : static_cast<float>((spec.lines - 9) / 2) + 1.5f;
}

void CEstimate::Hide() {
    if (m_pLayer) m_pLayer->removeFromParent();
    m_pLayer = nullptr;
}

bool IsEndOf(const CBadukEngine& game, const CBadukEngine& shown, int moves) {
    const auto same = [](const BDTURN& a, const BDTURN& b) { return a.color == b.color && a.x == b.x && a.y == b.y; };
    // The length is tested first, which keeps the comparison within the record of `game`. Moves
    // that `shown` may have beyond that length are not looked at.
    return moves == game.m_nRecordCount && std::equal(game.m_Record, game.m_Record + moves, shown.m_Record, same);
}

std::string PointsText(float value) {
    char text[32];
    std::snprintf(text, sizeof text, "%.1f", value);
    return text;
}

void CEstimate::Show(Node* parent, const EstimateSpec& spec) {
    // Drops the layer of an earlier call, so that one object has at most one on screen.
    Hide();
    End_Alarm(parent);               // a toast would lie over the marks
    Events::get().endDoubleClick();  // its second press would close what has been paid for
    m_pLayer = Layer::create();
    parent->add(m_pLayer, spec.z, spec.tag ? spec.tag : Node::kNoTag);
    Show_ResultMarks(m_pLayer, map, spec.lines, spec.layout, spec.theme);
    // Hides the players' panels, which are a little wider than the picture.
    DrawNode* ground = DrawNode::create();
    // Covers y from 238 to 402, which is 82 to either side of the picture's centre at 320.
    ground->fillRect(ToEngine(-360, 402), ToEngine(360, 238), {20, 29, 37});
    m_pLayer->add(ground, 1);
    Take_Touches(Make_Sprite(m_pLayer, {.file = "game/judge_bg.webp", .y = 320, .z = 1}));

    // Above 0 black leads, below 0 white. Komi is a whole or half number, which a float holds
    // exactly, so it brings no rounding into the test for an even result.
    const float komi = Komi(spec), margin = Margin(komi);
    const std::string result =
        margin == 0      ? Text(Txt::CountEven)
        : mode == kFinal ? ResultText(margin > 0 ? 1 : 2, END_COUNT, margin)
                         : Text(margin > 0 ? Txt::Black : Txt::White) + Fill(Txt::Ahead, PointsText(std::abs(margin)));
    Make_Lines(m_pLayer, 320, 130,
               {{.text = spec.title, .x = -207, .z = 2, .size = 28, .color = kBrass, .width = 250},
                {.text = result, .x = -207, .z = 2, .size = 24, .color = kBrass, .width = 250}});

    // Columns for black and white, with the captions between them
    const auto cell = [&](const std::string& text, float x, float y, Rgb color = kWhite, int size = 24) {
        Make_TextTTF(m_pLayer, {.text = text,
                                .x = x,
                                .y = y,
                                .z = 2,
                                .size = size,
                                .color = color,
                                .width = 116,
                                .valign = VAlign::Center,
                                .height = 34});
    };
    const std::string points = Text(Txt::PointsUnit), stones = Text(Txt::StonesUnit);
    const float row = spec.rows_y;
    cell(Text(Txt::CountBlack), 22.5f, row - 52);
    cell(Text(Txt::CountWhite), 267, row - 52, kBlack);
    Txt captions[] = {Txt::CountPoints, Txt::Captures, Txt::Komi};
    // The captions stand 33.5 apart, and the values beside them at 0, 34 and 67 from the first
    // row.
    for (int i = 0; i < 3; ++i) cell(Text(captions[i]), 142, row + 33.5f * static_cast<float>(i), kMist, 20);
    cell(std::to_string(count[0]) + points, 22.5f, row);
    cell(std::to_string(count[1]) + points, 267, row);
    cell(std::to_string(count[2]) + stones, 22.5f, row + 34);
    cell(std::to_string(count[3]) + stones, 267, row + 34);
    // Komi is white's, so black's column has no entry in this row.
    cell(PointsText(komi) + points, 267, row + 67);
}

void Show_ResultMarks(Node* layer, const uint8_t* map, int lines, BoardLayout layout, bool theme) {
    // Needs both the caller's consent and the user's theme 4; otherwise dead stones of both
    // colours get the same flag.
    const bool own_stones = theme && Config().own.theme == 4;
    for (int x = 0; x < lines; ++x)
        for (int y = 0; y < lines; ++y) {
            const char* file = nullptr;
            // The step between columns is 19 whatever `lines` is, as in the map that counting
            // fills.
            switch (map[x * 19 + y]) {
                case MARK_DEAD_BLACK:
                    file = own_stones ? "game/theme/badukal_black_theme_04_2.png" : "game/XFlag.png";
                    break;
                case MARK_DEAD_WHITE:
                    file = own_stones ? "game/theme/badukal_white_theme_04_2.png" : "game/XFlag.png";
                    break;
                case MARK_BLACK_TERRITORY: file = "game/BlackDot.png"; break;
                case MARK_WHITE_TERRITORY: file = "game/WhiteDot.png"; break;
                // Goes on with the next point, so a point without a mark never reaches the drawing
                // below with a null file.
                default: continue;
            }
            int px = 0, py = 0;
            Get_Al_ViewPos_ByMultiLine(x, y, px, py, layout, lines);
            Make_Sprite(layer, {.file = file, .x = static_cast<float>(px), .y = static_cast<float>(py)});
        }
}
