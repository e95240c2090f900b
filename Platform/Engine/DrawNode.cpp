#include "DrawNode.h"

#include <cmath>

#include "Renderer.h"

DrawNode* DrawNode::create() {
    auto* node = new DrawNode;
    node->autorelease();
    return node;
}

void DrawNode::add(Shape shape) {
    m_shapes.push_back(shape);
    changed();
}

void DrawNode::fillRect(Vec2 a, Vec2 b, Rgba color) { add({Shape::Fill, a, b, color, 0}); }
void DrawNode::rect(Vec2 a, Vec2 b, Rgba color, float width) { add({Shape::Frame, a, b, color, width}); }
void DrawNode::line(Vec2 a, Vec2 b, Rgba color, float width) { add({Shape::Line, a, b, color, width}); }
void DrawNode::fillCircle(Vec2 centre, float radius, Rgba color) { add({Shape::Circle, centre, {}, color, radius}); }

void DrawNode::clear() {
    m_shapes.clear();
    changed();
}

void DrawNode::draw(Renderer& renderer) {
    for (const Shape& s : m_shapes) {
        const float x = std::min(s.a.x, s.b.x), y = std::min(s.a.y, s.b.y);
        const float w = std::abs(s.a.x - s.b.x), h = std::abs(s.a.y - s.b.y), half = s.width / 2;
        switch (s.kind) {
            case Shape::Fill: renderer.fill({x, y, w, h}, s.color); break;
            case Shape::Line: renderer.line(s.a, s.b, s.color, s.width); break;
            case Shape::Circle: renderer.circle(s.a, s.width, s.color); break;
            case Shape::Frame:  // four bars that do not overlap, since the colour may be translucent
                renderer.fill({x - half, y - half, w + s.width, s.width}, s.color);
                renderer.fill({x - half, y + h - half, w + s.width, s.width}, s.color);
                renderer.fill({x - half, y + half, s.width, h - s.width}, s.color);
                renderer.fill({x + w - half, y + half, s.width, h - s.width}, s.color);
        }
    }
}
