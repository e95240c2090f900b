#include "TextField.h"

#include <SDL.h>

#include "Director.h"
#include "InputMethod.h"
#include "Renderer.h"
#include "Utf8.h"

static TextField* g_current = nullptr;
static bool g_escape_used = false;  // its release must not reach the screens as the back key

static size_t Characters(const std::string& text) { return Utf8::Decode(text).size(); }

// Marks that belong to the character before them: accents, Korean vowels and finals written apart, Japanese voicing
// marks, variants of a sign
static bool Joins(char32_t code) {
    return (code >= 0x300 && code <= 0x36F) || (code >= 0x1160 && code <= 0x11FF) || code == 0x3099 || code == 0x309A ||
           (code >= 0xFE00 && code <= 0xFE0F) || (code >= 0x1F3FB && code <= 0x1F3FF);
}

// Bytes of the character that a text begins with, and of its marks
static size_t FirstCharacter(std::string_view text) {
    std::string_view rest = text;
    if (!rest.empty()) Utf8::Take(rest);
    for (std::string_view next = rest; !next.empty() && Joins(Utf8::Take(next).value_or(0));) rest = next;
    return text.size() - rest.size();
}

// Where the last character begins
static size_t LastCharacter(std::string_view text) {
    size_t last = 0;
    for (size_t at = 0; at < text.size(); at += FirstCharacter(text.substr(at))) last = at;
    return last;
}

// Joins Korean letters into syllables: some systems write and copy file names in single letters.
static std::u32string JoinSyllables(std::u32string_view text) {
    constexpr char32_t kInitial = 0x1100, kVowel = 0x1161, kFinal = 0x11A7, kSyllable = 0xAC00;
    constexpr int kInitials = 19, kVowels = 21, kFinals = 28;
    const auto in = [](char32_t code, char32_t first, int count) { return code >= first && code < first + count; };
    std::u32string joined;
    for (const char32_t next : text) {
        const char32_t last = joined.empty() ? 0 : joined.back();
        if (in(last, kInitial, kInitials) && in(next, kVowel, kVowels))
            joined.back() = kSyllable + ((last - kInitial) * kVowels + next - kVowel) * kFinals;
        else if (in(last, kSyllable, kInitials * kVowels * kFinals) && (last - kSyllable) % kFinals == 0 &&
                 in(next, kFinal + 1, kFinals - 1))
            joined.back() = last + next - kFinal;
        else
            joined += next;
    }
    return joined;
}

// Copied text often has a blank or a line break at its ends.
static std::string Trimmed(const std::string& text) {
    const size_t first = text.find_first_not_of(" \t\r\n");
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(" \t\r\n") + 1 - first);
}

TextField::TextField() { setAnchor(0.5f, 0.5f); }

TextField::~TextField() {
    if (g_current == this) detach();
}

TextField* TextField::create(const std::string& placeholder, Size box, TextAlign align, float font_size) {
    auto* field = new TextField;
    field->autorelease();
    field->m_placeholder = placeholder;
    field->m_align = align;
    field->setSize(box);
    field->m_label = Label::create(placeholder, font_size);
    field->m_label->setAnchor(0, 0.5f);
    field->add(field->m_label);
    field->show();
    return field;
}

void TextField::setString(const std::string& text) {
    m_text = text;
    m_composing.clear();
    m_behind.clear();
    m_selected = false;
    show();
}

void TextField::setSecure(bool secure) {
    m_secure = secure;
    show();
}

void TextField::setTextColor(Rgb color) {
    m_text_color = color;
    show();
}

void TextField::attach() {
    if (g_current == this) return;
    if (g_current) g_current->detach();
    g_current = this;
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // long compositions come whole
    // where the input method may put its list of candidates
    const Vec2 low = toWorld({0, 0}), high = toWorld({m_size.w, m_size.h});
    const Rect box = Director::get().toWindow({low.x, low.y, high.x - low.x, high.y - low.y});
    const SDL_Rect place{static_cast<int>(box.x), static_cast<int>(box.y), static_cast<int>(box.w),
                         static_cast<int>(box.h)};
    showKeyboard(true);
    SDL_SetTextInputRect(&place);
    if (!m_secure) InputMethod::Enter(place);  // its list of candidates would show a password
    everyFrame([](float) { InputMethod::Listen(); });
    every(0.5f, [this](float) {
        m_caret_on = !m_caret_on;
        changed();
    });
    show();
}

void TextField::detach() {
    if (g_current != this) return;
    g_current = nullptr;
    InputMethod::Leave();
    m_text += std::exchange(m_composing, {});  // what the player has seen stays
    m_text += std::exchange(m_behind, {});
    m_selected = false;
    showKeyboard(false);
    unscheduleAll();
    if (m_label) show();
}

void TextField::showKeyboard(bool open) { open ? SDL_StartTextInput() : SDL_StopTextInput(); }

bool TextField::attached() const { return g_current == this; }

TextField* TextField::current() { return g_current; }

void TextField::onExit() {
    detach();
    Node::onExit();
}

bool TextField::handle(const SDL_Event& event) {
    if (InputMethod::Handle(event)) return true;
    if (event.type == SDL_KEYUP && event.key.keysym.sym == SDLK_ESCAPE) return std::exchange(g_escape_used, false);
    const Keep<TextField> field = g_current;
    if (!field) return false;
    switch (event.type) {
        case SDL_TEXTINPUT: field->insert(event.text.text); return true;
        case SDL_TEXTEDITING: field->compose(event.edit.text); return true;
        case SDL_TEXTEDITING_EXT:
            field->compose(event.editExt.text);
            SDL_free(event.editExt.text);
            return true;
        case SDL_KEYDOWN: break;
        default: return false;
    }

    if (!field->m_composing.empty()) return true;  // these keys are for the input method
    const SDL_Keysym key = event.key.keysym;
    switch (key.sym) {
        case SDLK_BACKSPACE: field->backspace(); return true;
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            field->detach();
            if (const auto call = field->onEnter) call();
            return true;
        case SDLK_TAB:
            if (const auto call = field->onTab) call();
            return true;
        case SDLK_ESCAPE:
            g_escape_used = true;
            field->detach();
            if (const auto call = field->onEscape) call();
            return true;
        case SDLK_v:
        case SDLK_INSERT:
            if (!(key.mod & (key.sym == SDLK_v ? KMOD_CTRL : KMOD_SHIFT))) return false;
            if (char* text = SDL_GetClipboardText()) {
                // An empty text would delete the selection. SDL also gives one when it cannot read the clipboard.
                if (*text) field->insert(Trimmed(text));
                SDL_free(text);
            }
            return true;
        case SDLK_a:
            if (!(key.mod & KMOD_CTRL)) return false;
            field->moveCaret(SDLK_END);
            field->m_selected = true;
            return true;
        case SDLK_DELETE:
            if (field->m_selected || (!field->m_behind.empty() && field->moveCaret(SDLK_RIGHT))) field->backspace();
            return true;
        default: return field->moveCaret(key.sym);
    }
}

bool TextField::moveCaret(int key) {
    const std::string all = m_text + m_behind;
    size_t at = m_text.size();
    switch (key) {
        case SDLK_LEFT: at = m_selected ? 0 : LastCharacter(m_text); break;
        case SDLK_RIGHT: at += FirstCharacter(m_behind); break;
        case SDLK_HOME: at = 0; break;
        case SDLK_END: at = all.size(); break;
        default: return false;
    }
    m_text = all.substr(0, at);
    m_behind = all.substr(at);
    m_selected = false;
    show();
    return true;
}

bool TextField::dropSelection() {
    if (m_selected) m_text.clear();
    return std::exchange(m_selected, false);
}

void TextField::insert(const std::string& text) {
    dropSelection();
    m_composing.clear();
    std::u32string added = JoinSyllables(Utf8::Decode(text));
    std::erase_if(added, [](char32_t c) { return c < ' ' || c == 127; });
    m_text += Utf8::Encode(added);
    show();
    if (const auto call = onChanged; call && !added.empty()) call();
}

void TextField::compose(const std::string& text) {
    if (text == m_composing) return;
    dropSelection();
    m_composing = text;
    show();
    if (const auto call = onChanged) call();
}

void TextField::backspace() {
    if (m_text.empty()) return;
    if (!dropSelection()) m_text.resize(LastCharacter(m_text));
    show();
    if (const auto call = onChanged) call();
}

std::string TextField::describe() const {
    const std::string all = m_text + m_behind;
    return m_secure ? std::string(Characters(all), '*') : all;
}

void TextField::show() {
    const auto shown = [this](const std::string& text) {
        if (!m_secure) return text;
        std::string dots;
        for (size_t i = Characters(text); i > 0; --i) dots += "•";
        return dots;
    };
    const std::string before = shown(m_text), typed = before + shown(m_composing), all = typed + shown(m_behind);
    const float width = Label::measure(all, m_label->fontSize());
    const bool placeholder = all.empty();
    m_label->setString(placeholder ? m_placeholder : all);
    m_label->setTextColor(Rgba(m_text_color, placeholder ? 140 : 255));

    // A text wider than the box shows its end, or the caret if that is further left.
    const float taken = placeholder ? Label::measure(m_placeholder, m_label->fontSize()) : width,
                free = m_size.w - taken;
    m_wide = free < 0;
    const float x = m_align == TextAlign::Left ? 0 : m_align == TextAlign::Right ? free : free / 2;
    const float caret = Label::measure(typed, m_label->fontSize());
    m_left = m_wide && !placeholder ? std::max(free - kCaret, -caret) : std::max(x, 0.0f);
    m_label->setPos(m_left, m_size.h / 2);
    m_caret = m_left + caret;
    m_composing_from = m_left + Label::measure(before, m_label->fontSize());
    m_caret_on = true;
    changed();
}

void TextField::draw(Renderer& renderer) {
    if (!attached()) return;
    const float tall = m_label->fontSize() * 1.1f, low = (m_size.h - tall) / 2;
    if (m_selected) renderer.fill({m_left, low, m_caret - m_left, tall}, Rgba(m_text_color, 70));
    if (m_caret_on) renderer.fill({m_caret + 1, low, kCaret - 1, tall}, m_text_color);
    if (m_caret > m_composing_from)
        renderer.fill({m_composing_from, low - 2, m_caret - m_composing_from, 2}, m_text_color);
}
