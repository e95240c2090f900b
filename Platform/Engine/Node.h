#pragma once
// The scene graph. A node has a place in its parent, children in drawing order, actions and timers.
//
// What every screen relies on:
//  - Children are drawn and searched by (z, order of adding); child(tag) gives the first in that order.
//  - A node's actions and timers run only while it is in the running scene (or in one that is being left).
//  - Removal with clean-up stops actions and timers and takes away the listeners of the node and all below it.
//  - A node may remove itself, its parent or the scene inside its own callback, action or timer; it stays alive until
//    the frame is over.
//  - A plain node is a point: its children stand relative to its position.

#include <functional>
#include <memory>
#include <vector>

#include "Base.h"

class Action;
class Renderer;

class Node : public Ref {
public:
    static constexpr int kNoTag = -1;

    static Node* create();
    Node();
    ~Node() override;

    // A node has one parent; adding one that has a parent is an error (reported, nothing changes).
    void add(Node* child, int z = 0, int tag = kNoTag);
    // For tests: called when a new child has the tag of a sibling, since child(tag) finds only one of them.
    static inline void (*onTwin)(const Node& parent, const Node& child, const Node& sibling) = nullptr;
    void removeFromParent(bool clean = true);
    void removeChild(int tag, bool clean = true);
    void removeAll(bool clean = true);
    Node* child(int tag) const;
    Node* parent() const { return m_parent; }
    const std::vector<Node*>& children() const;  // in drawing order

    void setPos(float x, float y);
    void setPos(Vec2 p) { setPos(p.x, p.y); }
    Vec2 pos() const { return m_pos; }
    int z() const { return m_z; }
    void setTag(int tag) { m_tag = tag; }
    int tag() const { return m_tag; }
    void setName(const std::string& name) { m_name = name; }  // for the script driver and the dump
    const std::string& name() const { return m_name; }

    void setScale(float scale);
    void setScaleX(float scale);
    void setScaleY(float scale);
    float scale() const { return m_scale_x; }
    float scaleY() const { return m_scale_y; }
    void setRotation(float degrees);  // clockwise
    float rotation() const { return m_rotation; }
    void setFlipX(bool flip);

    void setAnchor(float x, float y);  // 0..1 of the size: the point at the position, about which it turns
    Vec2 anchor() const { return m_anchor; }
    virtual void setSize(Size size);
    Size size() const { return m_size; }
    Rect box() const;  // in the parent's units

    void setVisible(bool visible);
    bool visible() const { return m_visible; }
    bool isShown() const;                  // it and all its parents are visible
    virtual void setOpacity(int opacity);  // 0..255
    int opacity() const { return m_opacity; }
    void setPassOpacity(bool pass);  // children are dimmed with it
    bool passesOpacity() const { return m_pass_opacity; }
    virtual void setColor(Rgb color);  // multiplies the picture
    Rgb color() const { return m_color; }

    enum Effect { kLookGrey, kLookRed, kLookTint, kLookDark, kLookNormal };  // the looks a picture can be shown in
    void setEffect(int effect);                                              // of this node and its children
    int effect() const { return m_effect; }

    Vec2 toLocal(Vec2 world) const;
    Vec2 toWorld(Vec2 local) const;
    bool hit(Vec2 world) const;  // inside its size, wherever it stands and however it is scaled

    Action* run(Action* action);
    void stopActions();
    void stopAction(Action* action);
    void everyFrame(std::function<void(float)> step);  // one such function a node; a new one replaces it
    void every(float seconds, std::function<void(float)> step);
    void once(float seconds, std::function<void()> step);
    void unscheduleAll();

    bool running() const { return m_running; }
    virtual void onEnter();  // overriders call the base
    virtual void onExit();

    virtual void draw(Renderer&) {}  // itself only; children of z below 0 are drawn before it, others after
    virtual bool clips() const { return false; }  // outside its size, its children are neither drawn nor touched
    virtual const char* className() const { return "Node"; }
    virtual std::string describe() const { return {}; }  // text or picture, for dumps and scripts

protected:
    // Asks for the window to be drawn again. Every setter that changes what is seen calls it.
    void changed();
    template <class T>
    void set(T& member, T value) {
        if (member == value) return;
        member = value;
        changed();
    }

    Vec2 m_pos, m_anchor;
    Size m_size;
    Rgb m_color;
    float m_scale_x = 1, m_scale_y = 1, m_rotation = 0;
    int m_opacity = 255, m_effect = kLookNormal;
    bool m_visible = true, m_pass_opacity = false, m_flip_x = false;
    bool m_running = false;
    bool m_anchor_moves = true;  // false for layers, scenes and menus: the position is that of the origin

private:
    friend class Director;
    friend class Renderer;
    friend class Events;
    struct Timers;

    // From the node's own units to its parent's.
    struct Transform {
        float a, b, c, d, x, y;
        Vec2 operator()(Vec2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    };
    Transform transform() const;

    void sortChildren() const;
    void clean();
    Timers& timers();
    void tick(bool on);
    static void stepAll(float seconds);  // actions, updates and timers of all running nodes

    Node* m_parent = nullptr;
    mutable std::vector<Node*> m_children;
    mutable bool m_sorted = true;
    int m_z = 0, m_tag = kNoTag;
    unsigned m_order = 0;  // order of adding among children of equal z
    std::string m_name;
    std::unique_ptr<Timers> m_timers;  // null until the node has an action or a timer
};

// What the director runs; as large as the window.
class Scene : public Node {
public:
    static Scene* create();
    Scene();
    // Set it for a scene that is shown again later: its actions, timers and listeners are kept and go on then.
    bool comes_back = false;
    const char* className() const override { return "Scene"; }
};
