#pragma once
// The frame loop and the window.
//
// Thirty frames a second, each in this order: input, calls from other threads, actions, per-frame updates in order of
// registration, timers, a pending change of scene, the release pool, drawing. A frame in which nothing changed is not
// drawn again. Only runOnMain() may be called from another thread.

#include <functional>
#include <string>

#include "Node.h"

enum class Fit { ShowAll, Exact };  // letter-boxed or stretched
enum class DeviceLanguage { Korean, Chinese, Japanese, Other };

class Director {
public:
    static Director& get();

    // Opens the window, once: as large as the screen allows in the design's proportions, and resizable.
    bool openWindow(const std::string& title, Size design, Fit);
    Size winSize() const { return m_design; }
    void setIcon(const std::string& picture);
    DeviceLanguage deviceLanguage() const;  // from the environment

    // A change takes effect after the update step. With a fade both scenes live until it ends: the new one is
    // entered at once and both are updated; touches and keys are off. A second change replaces the target.
    void replace(Scene* scene, float fade_seconds = 0);
    Scene* running() const { return m_scene; }  // during a fade: the new one
    bool inTransition() const;
    Node* inputRoot() const;  // the node that gets touches and keys: the scene, or the message box above it

    void setInterval(float seconds);  // 1/30 by default
    void stopAnimation();             // for the background: no updates and no drawing until startAnimation()
    void startAnimation();
    void end(int status = 0);       // run() returns `status` after this frame
    int run();                      // runs the loop; returns the exit status
    void frame(bool drawn = true);  // one turn of the loop, for tests

    void runOnMain(std::function<void()> call);  // from any thread
    void redraw();                               // something on screen has changed
    Rect toWindow(Rect area) const;              // from design units to the window's own, y downwards

    void messageBox(const std::string& text, const std::string& title);  // drawn by the engine; returns at once
    bool screenshot(const std::string& file);  // the window's picture as PNG; a plain name goes to the writable folder

private:
    friend class Renderer;
    struct Impl;
    Director();
    void step(float seconds);
    void handleInput();
    void changeScene();
    static void leave(Scene* scene);
    void paint();
    void draw();
    Impl* m;
    Size m_design{720, 1280};
    Keep<Scene> m_scene;
};
