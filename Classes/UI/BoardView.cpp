/*
 * Draws an engine's stones as sprites and remembers in m_Shown which colour is drawn on each
 * point. Place() draws the stone just played and then lets Refresh() compare every point with the
 * engine, so captured stones disappear there. Preview() asks the engine about a touched point and
 * keeps the answer for WhyNoPreview(). Stones and their texts are found again by tags made from
 * the point's index, so sprites and m_Shown must change together.
 */
#include "UI/BoardView.h"

#include <algorithm>
#include <cstdio>
#include <cstring>

#include "Engine/Script.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Estimate.h"
#include "UI/Parts.h"

// Drawing order on the board: stones, marker of the last move, text on stones, marks of a count
static constexpr int kStoneZ = 0, kMarkerZ = 1, kTextZ = 2, kMarksZ = 6;
static constexpr int kNumberTheme = 3, kTextTheme = 2;

// Boards in the order they entered; the last one receives `tappoint`. The pointers own nothing, so
// onExit() has to take each board out.
static std::vector<CBoardView*> g_Shown;

void CBoardView::onEnter() {
    g_Shown.push_back(this);
    // The command looks up the board when it runs instead of capturing this one, so it still works
    // after this board has gone. Without a board or two numbers it reports failure.
    Script::AddCommand("tappoint", [](const std::string& point) {
        int x = 0, y = 0;
        if (g_Shown.empty() || std::sscanf(point.c_str(), "%d %d", &x, &y) != 2) return false;
        const Vec2 at = g_Shown.back()->PlaceOf(x, y);
        Script::Tap(ToEngine(at.x, at.y));
        return true;
    });
    Node::onEnter();
}

void CBoardView::onExit() {
    std::erase(g_Shown, this);
    Node::onExit();
}

std::string CBoardView::describe() const {
    std::string text;
    for (int y = 1; y <= m_Spec.lines; ++y) {
        // The stored colour picks the character: 0 is a dot, 1 (black) X, 2 (white) O.
        for (int x = 1; x <= m_Spec.lines; ++x) text += ".XO"[m_Shown[Index(x, y)]];
        if (y < m_Spec.lines) text += '/';
    }
    return text;
}

CBoardView* CBoardView::create(Node* parent, const BoardSpec& spec) {
    auto* view = new CBoardView;
    view->autorelease();
    // The spec is in place before the view joins its parent. The view starts without stones even
    // if the engine has some, so Refresh() is needed to show them.
    view->m_Spec = spec;
    parent->add(view, spec.z);
    return view;
}

// Leaves an empty board: m_Shown is zeroed along with the sprites, or Refresh() would take removed
// stones for drawn ones. Call Refresh() afterwards to show the new engine's position.
void CBoardView::SetEngine(CBadukEngine* engine, int lines) {
    ClearPreview();
    removeAll();
    std::memset(m_Shown, 0, sizeof m_Shown);
    m_pMarker = m_pMarks = nullptr;
    m_Spec.engine = engine;
    m_Spec.lines = lines;
}

Vec2 CBoardView::PlaceOf(int x, int y) const {
    int px = 0, py = 0;
    // The geometry counts points from 0, the view from 1.
    Get_Al_ViewPos_ByMultiLine(x - 1, y - 1, px, py, m_Spec.layout, m_Spec.lines);
    return {static_cast<float>(px), static_cast<float>(py)};
}

// The smaller the board, the larger its markers
float CBoardView::MarkerScale() const { return 1 + 0.15f * static_cast<float>((19 - m_Spec.lines) / 2); }

int CBoardView::Index(int x, int y) const { return Get_BadukAry_ByMultiLine(x, y, m_Spec.lines); }

static std::string Picture(const BoardSpec& spec, int color) {
    const std::string name = color == 1 ? "black" : "white";
    // For black on 9 lines this is game/black_alsize_9.png. Otherwise 19 is passed whatever the
    // board's size.
    if (spec.by_size) return "game/" + name + "_alsize_" + std::to_string(spec.lines) + ".png";
    return StonePicture(color, 19, spec.theme);
}

void CBoardView::MakeStone(int x, int y, int color) {
    const int index = Index(x, y);
    const Vec2 at = PlaceOf(x, y);
    // Clears the point first, so that no two stones share a tag and an old text does not stay on a
    // new stone.
    Safe_RemoveChildTag(this, {kStoneTag + index, kTextTag + index});
    Sprite* stone = Make_Sprite(
        this, {.file = Picture(m_Spec, color), .x = at.x, .y = at.y, .z = kStoneZ, .tag = kStoneTag + index});
    // If the chosen picture gives no sprite, a plain stone takes its place under the same tag, so
    // later removal still finds it.
    if (!stone)
        Make_Sprite(this, {.file = color == 1 ? "game/black_s1.png" : "game/white_s1.png",
                           .x = at.x,
                           .y = at.y,
                           .z = kStoneZ,
                           .tag = kStoneTag + index});
    m_Shown[index] = static_cast<uint8_t>(color);
}

// Two of the themes write on a new stone: its number, or a text beside it.
void CBoardView::MakeText(int x, int y, int color, int number) {
    // A board without themes gets 0, which matches neither theme below, so nothing is written.
    const int theme = m_Spec.theme ? Config().own.theme : 0;
    const Vec2 at = PlaceOf(x, y);
    const int tag = kTextTag + Index(x, y);
    if (theme == kNumberTheme) {
        Label* label = Make_TextTTF(this, {.text = std::to_string(number),
                                           .x = at.x,
                                           .y = at.y + 1,
                                           .z = kTextZ,
                                           .tag = tag,
                                           .size = number < 100 ? 16 : 12,
                                           .color = color == 1 ? kWhite : kBlack});
        label->run(Sequence({FadeOut(1.5f), RemoveSelf()}));
    } else if (theme == kTextTheme) {
        // Column 8 gets the text 30 units to the right, column 9 to the left, and both 30 units
        // above the stone.
        const std::string language = ByNation("kor", "chn", "jpn", "eng");
        // It stands beside the stone, on the side where the board has room.
        Sprite* text =
            Make_Sprite(this, {.file = "game/theme/" + language +
                                       (color == 1 ? "_badukal_text_black_01.webp" : "_badukal_text_white_02.webp"),
                               .x = at.x + (x > 8 ? -30 : 30),
                               .y = at.y - 30,
                               .z = kTextZ,
                               .tag = tag,
                               .scale = 0});
        // The text starts at scale 0, overshoots to 1.2, settles at 1, then fades for a second and
        // removes itself.
        if (text) text->run(Sequence({ScaleTo(0.1f, 1.2f), ScaleTo(0.1f, 1), FadeOut(1), RemoveSelf()}));
    }
}

// The engine must have taken the move already, since the colour and the move number are read from
// it.
void CBoardView::Place(int x, int y, bool quiet) {
    const int index = Index(x, y);
    const int color = m_Spec.engine->m_pBadukPan->m_Color[index];
    if (color == 1 || color == 2) {  // a suicide leaves no stone
        // This also updates m_Shown, so the Refresh() below skips the point. Otherwise it would
        // make the stone again and delete the text just written.
        MakeStone(x, y, color);
        if (!m_Spec.last_text) MakeText(x, y, color, m_Spec.engine->m_nRecordCount);
        if (m_Spec.pop_in) Action_Inout(child(kStoneTag + index), 1.5f, 1, 0.6f);
    }
    // Marker, sound and effect come even when the move leaves no stone.
    MakeMarker(x, y);
    if (!quiet) {
        PlayStone(m_Spec.engine->m_nCurColor);
        if (m_Spec.effect) MakeEffect(x, y);
    }
    Refresh();
}

void CBoardView::MakeEffect(int x, int y) {
    const Vec2 at = PlaceOf(x, y);
    std::vector<std::string> frames;
    for (int i = 1; i <= 4; ++i) frames.push_back("game/baduk_al_effect_large_1_" + std::to_string(i) + ".webp");
    Sprite* effect = Make_Sprite(
        this,
        {.file = frames[0], .x = at.x, .y = at.y, .z = kMarkerZ, .tag = m_Spec.effect_tag, .scale = MarkerScale()});
    if (effect) effect->run(Sequence({Frames(frames, 0.1f, true), RemoveSelf()}));
}

void CBoardView::Refresh() {
    const BADUK_INFO& board = *m_Spec.engine->m_pBadukPan;
    for (int y = 1; y <= m_Spec.lines; ++y)
        for (int x = 1; x <= m_Spec.lines; ++x) {
            const int index = Index(x, y);
            // Without m_Stone the point counts as empty, whatever m_Color holds.
            const int color = board.m_Stone[index] ? board.m_Color[index] : 0;
            if (color == m_Shown[index]) continue;
            if (color) {
                MakeStone(x, y, color);
            } else {
                Safe_RemoveChildTag(this, {kStoneTag + index, kTextTag + index});
                m_Shown[index] = 0;
            }
        }
    // Called even when no stone has changed, after the whole board has been brought up to date.
    if (on_refresh) on_refresh();
}

bool CBoardView::PointAt(Vec2 touch, int& x, int& y) const {
    // -1 stands for no point and becomes 0 below. The caller's x and y are overwritten even when
    // the result is false.
    int column = -1, row = -1;
    Get_ViewPos_Al_ByMultiLine(touch.x, touch.y, column, row, m_Spec.layout, m_Spec.lines);
    x = column + 1;
    y = row + 1;
    return x > 0 && y > 0;
}

bool CBoardView::Preview(Vec2 touch, int color) {
    int x = 0, y = 0;
    // Also resets the last refusal, so a touch beside the board does not repeat the reason of an
    // earlier one.
    ClearPreview();
    if (!PointAt(touch, x, y)) return false;
    m_nRefused = m_Spec.engine->CalcStone_Check(x, y, color);
    if (m_nRefused < 0) return false;
    // Set only once the engine has accepted the point, so HasPreview() is never true for a refused
    // touch.
    m_nPreviewX = x;
    m_nPreviewY = y;
    const Vec2 at = PlaceOf(m_nPreviewX, m_nPreviewY);
    m_pPreview[0] = Make_Sprite(this, {.file = Picture(m_Spec, color),
                                       .x = at.x,
                                       .y = at.y,
                                       .z = kMarkerZ,
                                       .tag = m_Spec.preview_tag,
                                       .opacity = m_nPreviewOpacity});
    // A preview_tag of 0 leaves both sprites untagged instead of giving this one tag 1.
    m_pPreview[1] = Make_Sprite(this, {.file = "game/selectpoint1.webp",
                                       .x = at.x,
                                       .y = at.y,
                                       .z = kMarkerZ,
                                       .tag = m_Spec.preview_tag ? m_Spec.preview_tag + 1 : 0,
                                       .scale = MarkerScale()});
    return true;
}

Txt CBoardView::WhyNoPreview() const {
    // Other refusals, and touches beside the board, share the general request to choose a point.
    return m_nRefused == STONE_IN_KO     ? Txt::KoForbidden
           : m_nRefused == STONE_SUICIDE ? Txt::NoFreePointThere
                                         : Txt::ChoosePointFirst;
}

void CBoardView::ClearPreview() {
    m_nPreviewX = m_nPreviewY = -1;
    m_nRefused = 0;
    for (Keep<Node>& node : m_pPreview) {
        if (node) node->removeFromParent();
        node = nullptr;
    }
}

void CBoardView::MakeMarker(int x, int y) {
    if (m_pMarker) m_pMarker->removeFromParent();
    const Vec2 at = PlaceOf(x, y);
    // An x of 0 only removes the old marker; the place worked out for it is not used.
    m_pMarker = x > 0 ? Make_Sprite(this, {.file = "game/selectpoint.webp",
                                           .x = at.x,
                                           .y = at.y,
                                           .z = kMarkerZ,
                                           .tag = m_Spec.marker_tag,
                                           .scale = MarkerScale()})
                      : nullptr;
}

void CBoardView::MarkLast(int move) {
    const CBadukEngine& engine = *m_Spec.engine;
    // The count is capped at the size of the record, so a longer game never leads to a read past
    // its end. Moves out of range clear the marker.
    if (move < 1 || move > std::min<int>(engine.m_nRecordCount, BADUK_RECORD_MAX)) {
        MakeMarker(0, 0);
        return;
    }
    // Move 1 is entry 0, and an entry with x 3 and y 15 is point 4, 16 of the view.
    const BDTURN& last = engine.m_Record[move - 1];
    MakeMarker(last.x + 1, last.y + 1);
    if (m_Spec.last_text && m_Spec.lines == 19) MakeText(last.x + 1, last.y + 1, last.color, move);
}

void CBoardView::ShowMarks(const uint8_t* map) {
    // Old marks go first in any case, so a new count replaces them and null just clears them. One
    // parent node holds them all, which lets a single call remove them.
    if (m_pMarks) m_pMarks->removeFromParent();
    m_pMarks = nullptr;
    if (!map) return;
    m_pMarks = Node::create();
    add(m_pMarks, kMarksZ);
    Show_ResultMarks(m_pMarks, map, m_Spec.lines, m_Spec.layout, false);
}
