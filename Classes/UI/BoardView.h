#pragma once

#include <cstdint>
#include <functional>

#include "GameLogic/BadukEngine.h"
#include "GameLogic/BoardGeometry.h"
#include "UI/NodeFactory.h"

struct BoardSpec {
    CBadukEngine* engine = nullptr;
    int lines = 19;
    BoardLayout layout = kNormal;
    int z = 2;
    bool theme = true;       // stones of the theme in use, if there is one; otherwise those of the settings
    bool by_size = false;    // one stone picture for each board size
    bool pop_in = false;     // a new stone jumps onto the board
    bool effect = false;     // a new stone flashes
    bool last_text = false;  // only the stone marked by MarkLast() gets the theme's text or number
    int effect_tag = 0, marker_tag = 0, preview_tag = 0;  // preview marker: preview_tag + 1
};

// Shows the stones of a rules engine, which it does not own. It decides nothing about the game: after changing the
// engine, call Place() for a new stone, or Refresh() for anything else. Points count from 1; colours: 1 black, 2 white.
class CBoardView : public Node {
public:
    static CBoardView* create(Node* parent, const BoardSpec&);

    void Place(int x, int y, bool quiet = false);  // the stone the engine just took; quiet: without sound and effect
    void Refresh();                                // shows what the engine has now
    void SetEngine(CBadukEngine* engine, int lines);

    bool PointAt(Vec2 touch, int& x, int& y) const;  // false beside the board
    Vec2 PlaceOf(int x, int y) const;                // layout units

    // Shows the stone that a touch would play. If it may not be played there, it shows nothing and returns false.
    bool Preview(Vec2 touch, int color);
    void ClearPreview();
    bool HasPreview() const { return m_nPreviewX > 0; }
    Txt WhyNoPreview() const;  // says why the last touch shows no stone
    int previewX() const { return m_nPreviewX; }
    int previewY() const { return m_nPreviewY; }
    void SetPreviewOpacity(int opacity) { m_nPreviewOpacity = opacity; }  // 150 at first

    void MarkLast(int move);             // marks this move of the engine's record, 0: none
    void ShowMarks(const uint8_t* map);  // result of a count, 361 codes at x * 19 + y; null removes the marks
    std::function<void()> on_refresh;

    // For scripts: `tappoint COLUMN ROW` touches the board shown last, and dumps list its stones, row by row.
    void onEnter() override;
    void onExit() override;
    std::string describe() const override;
    const char* className() const override { return "BoardView"; }

private:
    enum { kStoneTag = 1000, kTextTag = 10000 };  // the padded index of the point is added
    int Index(int x, int y) const;
    float MarkerScale() const;
    void MakeStone(int x, int y, int color);
    void MakeText(int x, int y, int color, int number);
    void MakeMarker(int x, int y);  // 0: none
    void MakeEffect(int x, int y);

    BoardSpec m_Spec;
    uint8_t m_Shown[BADUK_GRID_MAX] = {};  // colour of the picture on each point
    int m_nPreviewX = -1, m_nPreviewY = -1, m_nPreviewOpacity = 150;
    int m_nRefused = 0;  // the engine's answer to the last touch; below 0: not legal
    Keep<Node> m_pPreview[2], m_pMarker, m_pMarks;
};
