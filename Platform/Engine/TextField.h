#pragma once
#include "Label.h"

union SDL_Event;

// One line of input. The field that is attached gets the keyboard: input methods, paste, caret keys and deleting by
// whole characters, Ctrl+A. Enter and Escape give the keyboard back. A text wider than the box is shown around the
// caret; text under composition is underlined. The owner handles touches, and calls attach() and detach().
class TextField : public Node {
public:
    static TextField* create(const std::string& placeholder, Size box, TextAlign, float font_size);
    ~TextField() override;
    void setString(const std::string& text);
    std::string string() const { return m_text + m_composing + m_behind; }  // with what is still being composed
    void setSecure(bool secure);                                            // shown as dots
    void setTextColor(Rgb color);
    void attach();  // takes the keyboard from any other field
    void detach();
    static void showKeyboard(bool open);  // the keyboard on a touch screen; the field stays attached
    bool attached() const;
    std::function<void()> onChanged, onEnter, onTab, onEscape;

    void draw(Renderer&) override;
    bool clips() const override { return m_wide; }
    void onExit() override;
    const char* className() const override { return "TextField"; }
    std::string describe() const override;  // never the text of a secure field

    // The director calls it for every event, before anything else. True: the attached field has used it.
    static bool handle(const SDL_Event& event);
    static TextField* current();           // the attached one, or null
    void insert(const std::string& text);  // line breaks and control characters are left out
    void compose(const std::string& text);
    void backspace();

protected:
    TextField();

private:
    static constexpr float kCaret = 3;
    void show();
    bool moveCaret(int key);
    bool dropSelection();
    std::string m_text, m_composing, m_behind;  // before the caret, at it, behind it
    std::string m_placeholder;
    bool m_selected = false;  // all of it
    Label* m_label = nullptr;
    Rgb m_text_color;
    TextAlign m_align = TextAlign::Left;
    float m_left = 0, m_composing_from = 0, m_caret = 0;  // x of the text, of its composed part, of the caret
    bool m_secure = false, m_wide = false;                // shown as dots; the text is wider than the box
    bool m_caret_on = true;                               // the caret blinks, but not while something is typed
};
