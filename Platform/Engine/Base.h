#pragma once
// The small types that everything on screen is made of.

#include <algorithm>
#include <cstdint>
#include <functional>
#include <string>
#include <utility>

// Positions and sizes are design units: origin at the bottom left, y upwards.
struct Vec2 {
    float x = 0, y = 0;
    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vec2 operator*(Vec2 a, float k) { return {a.x * k, a.y * k}; }
    bool operator==(const Vec2&) const = default;
};

struct Size {
    float w = 0, h = 0;
    bool operator==(const Size&) const = default;
};

struct Rect {
    float x = 0, y = 0, w = 0, h = 0;
    bool has(Vec2 p) const { return p.x >= x && p.x <= x + w && p.y >= y && p.y <= y + h; }
};

// The upright box around an area whose corners `move` turns and scales
template <class MOVE>
Rect BoxAround(Rect area, const MOVE& move) {
    const Vec2 first = move(Vec2{area.x, area.y});
    Vec2 low = first, high = first;
    for (const Vec2 corner :
         {Vec2{area.x + area.w, area.y}, {area.x, area.y + area.h}, {area.x + area.w, area.y + area.h}}) {
        const Vec2 at = move(corner);
        low = {std::min(low.x, at.x), std::min(low.y, at.y)};
        high = {std::max(high.x, at.x), std::max(high.y, at.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

struct Rgb {
    uint8_t r = 255, g = 255, b = 255;
    bool operator==(const Rgb&) const = default;
};

struct Rgba {
    uint8_t r = 0, g = 0, b = 0, a = 255;
    constexpr Rgba() = default;
    constexpr Rgba(uint8_t red, uint8_t green, uint8_t blue, uint8_t alpha = 255)
        : r(red), g(green), b(blue), a(alpha) {}
    constexpr Rgba(Rgb c, uint8_t alpha = 255) : r(c.r), g(c.g), b(c.b), a(alpha) {}
    bool operator==(const Rgba&) const = default;
};

// Counted references for everything that lives in the scene graph. A new object holds one reference that autorelease()
// gives back at the end of the frame; a parent, a running action or a listener holds others. So `Sprite::create(...)`
// needs no owner, and a node that removes itself inside its own callback lives until the frame is over.
// Main thread only.
class Ref {
public:
    Ref() = default;
    Ref(const Ref&) = delete;
    Ref& operator=(const Ref&) = delete;
    virtual ~Ref() = default;

    void retain() { ++m_count; }
    void release();
    Ref* autorelease();
    int references() const { return m_count; }

    // Releases the references that autorelease() has collected. The director calls it after each frame; tests may, too.
    static void emptyPool();

private:
    int m_count = 1;
};

// Holds a counted reference as a member: `Keep<Node> m_panel;`
template <class T>
class Keep {
public:
    Keep(T* object = nullptr) : m_object(object) {
        if (m_object) m_object->retain();
    }
    Keep(const Keep& other) : Keep(other.m_object) {}
    Keep(Keep&& other) noexcept : m_object(std::exchange(other.m_object, nullptr)) {}
    ~Keep() {
        if (m_object) m_object->release();
    }
    Keep& operator=(Keep other) {
        std::swap(m_object, other.m_object);
        return *this;
    }
    T* get() const { return m_object; }
    T* operator->() const { return m_object; }
    T& operator*() const { return *m_object; }
    operator T*() const { return m_object; }

private:
    T* m_object;
};

using Callback = std::function<void(Ref*)>;
