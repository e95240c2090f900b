#pragma once
#include <vector>

#include "Node.h"

// Plain shapes in the node's own units, drawn in the order they were given.
class DrawNode : public Node {
public:
    static DrawNode* create();
    void fillRect(Vec2 a, Vec2 b, Rgba color);
    void rect(Vec2 a, Vec2 b, Rgba color, float width = 1);
    void line(Vec2 a, Vec2 b, Rgba color, float width = 1);
    void fillCircle(Vec2 centre, float radius, Rgba color);
    void clear();
    void draw(Renderer&) override;
    const char* className() const override { return "DrawNode"; }

private:
    struct Shape {
        enum Kind { Fill, Frame, Line, Circle } kind;
        Vec2 a, b;
        Rgba color;
        float width;
    };
    using Node::add;
    void add(Shape shape);
    std::vector<Shape> m_shapes;
};
