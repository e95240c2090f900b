#pragma once
#include "Node.h"

struct SDL_Texture;

enum class TextAlign { Center, Left, Right };
enum class TextVAlign { Center, Top, Bottom };

// Text in the system's font for the app's language, drawn at the window's real resolution. Without a box it is as wide
// as its longest line. With a width it wraps at blanks, or between characters if the script has no blanks; centred text
// gets lines of about the same length. The position is that of the box's centre, whatever the alignment.
class Label : public Node {
public:
    static Label* create(const std::string& text, float font_size, Size box = {}, TextAlign = TextAlign::Center,
                         TextVAlign = TextVAlign::Top);
    ~Label() override;

    void setString(const std::string& text);
    const std::string& string() const { return m_text; }
    void setFontSize(float size);
    float fontSize() const { return m_font_size; }
    void setBold(bool bold);
    void setBox(Size box);
    void setTextColor(Rgba color);  // apart from the node's colour, which multiplies it
    Rgba textColor() const { return m_text_color; }
    void setOutline(Rgba color, int width);  // width 0: none

    // Which forms Chinese characters have: Korean, Simplified Chinese or Japanese. Other also takes the Japanese ones.
    enum class Face { Korean, Chinese, Japanese, Other };
    static void setFace(Face face);  // for all labels made from now on

    Rect textBox() const;  // the part of the box that the lines fill, in the label's units

    static bool canShow(const std::string& text);  // the machine's font has all of its characters

    // Width of one line, in design units. For texts that must fit.
    static float measure(const std::string& text, float font_size);

    void draw(Renderer&) override;
    const char* className() const override { return "Label"; }
    std::string describe() const override { return m_text; }

protected:
    Label();

private:
    void layout();  // lines and size, the same at every window size
    Size textSize() const;
    void typeset(Renderer& renderer, float scale, Rgba color);  // makes the picture of the lines
    struct Coverage;  // how much of each pixel is covered by letters and outline
    Coverage coverage(float font_pixels, int edge) const;
    void dropImage();
    struct Line {
        std::string text;
        float width;
    };
    std::vector<Line> m_lines;
    SDL_Texture* m_image = nullptr;
    Rgba m_image_color;
    float m_image_scale = 0, m_wanted_scale = 0;
    unsigned m_wanted_frame = 0;
    std::string m_text;
    float m_font_size = 24;
    Size m_box;
    TextAlign m_align = TextAlign::Center;
    TextVAlign m_valign = TextVAlign::Top;
    Rgba m_text_color{255, 255, 255}, m_outline;
    int m_outline_width = 0;
    Face m_face;
    bool m_bold = false;
};
