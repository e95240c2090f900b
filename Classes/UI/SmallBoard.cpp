/*
 * Shows a small go board in a list row. Make_SmallBoard puts a background picture for the board's
 * size into the row, and over it one node that paints all the stones. That node copies the colors,
 * so the caller's grid is needed only during the call.
 */
#include "UI/SmallBoard.h"

#include <array>

// One node for up to 361 stones: a list shows many of these boards.
class SmallBoard : public Node {
public:
    SmallBoard(const uint8_t* colors, int lines) : m_nLines(lines) {
        m_pStone[0] =
            TextureCache::get().load(Files::FullPath(lines < 19 ? "game/black_s1.png" : "game/GoAl_black_mini.png"));
        m_pStone[1] =
            TextureCache::get().load(Files::FullPath(lines < 19 ? "game/white_s1.png" : "game/GoAl_white_mini.png"));
        // The source has a border of one point on each side, so its rows are lines + 2 wide: with
        // 9 lines, the first point is at 1 * 11 + 1 = 12.
        for (int y = 0; y < lines; ++y)
            for (int x = 0; x < lines; ++x) m_Color[y * lines + x] = colors[(y + 1) * (lines + 2) + x + 1];
    }

    void draw(Renderer& renderer) override {
        static constexpr std::array<float, 6> kPitch = {14, 13, 11.15f, 9.5f, 8.3f, 7.7f};  // 9 to 19 lines
        const float pitch = kPitch[(m_nLines - 9) / 2], middle = static_cast<float>(m_nLines - 1) / 2;
        for (int i = 0; i < m_nLines * m_nLines; ++i) {
            if (m_Color[i] != 1 && m_Color[i] != 2) continue;
            // The 0.5 leads from a stone's middle to its lower left corner. With 9 lines, the
            // first point, at the top left, gives x = -4.5 * 14 = -63 and y = 3.5 * 14 - 0.5 =
            // 48.5.
            const float x = (static_cast<float>(i % m_nLines) - middle - 0.5f) * pitch;
            const float y = (middle - static_cast<float>(i / m_nLines) - 0.5f) * pitch - 0.5f;
            renderer.picture(m_pStone[m_Color[i] - 1], {x, y, pitch, pitch});
        }
    }
    const char* className() const override { return "SmallBoard"; }

private:
    int m_nLines;
    std::array<uint8_t, 361> m_Color{};
    Keep<Texture> m_pStone[2];
};

Node* Make_SmallBoard(Node* row, const uint8_t* colors, int lines) {
    // Only odd sizes from 9 to 19 have an entry in kPitch, and 19 lines just fill m_Color.
    if (lines < 9 || lines > 19 || lines % 2 == 0) lines = 19;
    Node* place = Node::create();
    place->setPos(row->size().w / 2 + 240, row->size().h / 2);
    row->add(place, 1);
    const std::string file =
        lines < 19 ? "lobby/mini_badukpan_line_" + std::to_string(lines) + ".webp" : "lobby/mini.webp";
    Make_Sprite(place, {.file = file, .origin = Origin::Parent});
    auto* stones = new SmallBoard(colors, lines);
    stones->autorelease();
    place->add(stones, 1);
    return place;
}
