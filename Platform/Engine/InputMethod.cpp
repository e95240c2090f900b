#include "InputMethod.h"

#include <SDL.h>
#include <dbus/dbus.h>

#include <bitset>
#include <cstdlib>
#include <memory>
#include <optional>
#include <string>
#include <utility>

#include "TextField.h"

// last, because it defines macros with common names
#include <SDL_syswm.h>
#include <X11/Xutil.h>

namespace {

constexpr const char *kService = "org.freedesktop.portal.IBus", *kDaemon = "org.freedesktop.IBus",
                     *kContext = "org.freedesktop.IBus.InputContext";
constexpr int kPatience = 300;  // milliseconds for an answer
constexpr dbus_uint32_t kShowsComposition = 1, kHasFocus = 8;
constexpr unsigned kReleased = 1u << 30;

DBusConnection* g_bus = nullptr;
std::string g_context;  // the object by which the input method knows the app
SDL_Rect g_field{};     // in the window
bool g_entered = false;
bool g_typing = false;   // this field has sent a key, so messages from now on are for it
unsigned g_code = 0;     // code of the last key that was sent
bool g_used = false;     // the input method has used the key: the field must not get SDL's events of it
bool g_key_due = false;  // the first of these events is still to come
std::bitset<SDL_NUM_SCANCODES> g_pressed;  // used keys that are not released yet

struct Unref {
    void operator()(DBusMessage* message) const { dbus_message_unref(message); }
};
using Message = std::unique_ptr<DBusMessage, Unref>;

// Takes the values as libdbus does: type, address, and so on, then DBUS_TYPE_INVALID. Null: no answer.
Message Call(const std::string& path, const char* interface, const char* method, int type, ...) {
    const Message call(dbus_message_new_method_call(kService, path.c_str(), interface, method));
    va_list values;
    va_start(values, type);
    dbus_message_append_args_valist(call.get(), type, values);
    va_end(values);
    return Message(dbus_connection_send_with_reply_and_block(g_bus, call.get(), kPatience, nullptr));
}

void Tell(const char* method) {
    if (!g_context.empty()) Call(g_context, kContext, method, DBUS_TYPE_INVALID);
}

bool IsThere() {
    return dbus_bus_name_has_owner(g_bus, kService, nullptr) || dbus_bus_name_has_owner(g_bus, kDaemon, nullptr);
}

// Makes a context if there is none, also after the input method was restarted. False: there is no input method.
bool HasContext() {
    if (!g_bus || !g_context.empty()) return g_bus;
    if (!IsThere()) return false;
    const char *name = "SDL", *path = nullptr;
    const Message answer = Call("/org/freedesktop/IBus", "org.freedesktop.IBus.Portal", "CreateInputContext",
                                DBUS_TYPE_STRING, &name, DBUS_TYPE_INVALID);
    if (!answer || !dbus_message_get_args(answer.get(), nullptr, DBUS_TYPE_OBJECT_PATH, &path, DBUS_TYPE_INVALID))
        return false;
    g_context = path;
    const std::string signals = "type='signal',interface='" + std::string(kContext) + "',path='" + g_context + "'";
    dbus_bus_add_match(g_bus, signals.c_str(), nullptr);
    const dbus_uint32_t abilities = kShowsComposition | kHasFocus;
    Call(g_context, kContext, "SetCapabilities", DBUS_TYPE_UINT32, &abilities, DBUS_TYPE_INVALID);
    Tell("FocusIn");
    return true;
}

template <class T>
T Take(DBusMessageIter& at, int type) {
    T value{};
    if (dbus_message_iter_get_arg_type(&at) == type) dbus_message_iter_get_basic(&at, &value);
    dbus_message_iter_next(&at);
    return value;
}

// Takes the text out of a variant that holds a name, attachments, the text and its attributes.
std::string TakeText(DBusMessageIter& at) {
    DBusMessageIter variant, parts;
    if (dbus_message_iter_get_arg_type(&at) != DBUS_TYPE_VARIANT) return {};
    dbus_message_iter_recurse(&at, &variant);
    dbus_message_iter_next(&at);
    if (dbus_message_iter_get_arg_type(&variant) != DBUS_TYPE_STRUCT) return {};
    dbus_message_iter_recurse(&variant, &parts);
    dbus_message_iter_next(&parts);
    dbus_message_iter_next(&parts);
    const char* text = Take<const char*>(parts, DBUS_TYPE_STRING);
    return text ? text : "";
}

void Hear(DBusMessage* message) {
    const auto is = [message](const char* signal) { return dbus_message_is_signal(message, kContext, signal); };
    const Keep<TextField> field = TextField::current();
    if (!field || !g_typing || !dbus_message_has_path(message, g_context.c_str())) return;
    DBusMessageIter at;
    dbus_message_iter_init(message, &at);
    if (is("CommitText")) {
        field->insert(TakeText(at));
    } else if (is("HidePreeditText")) {
        field->compose("");
    } else if (is("UpdatePreeditText")) {
        const std::string text = TakeText(at);
        Take<dbus_uint32_t>(at, DBUS_TYPE_UINT32);  // position of the caret
        field->compose(Take<dbus_bool_t>(at, DBUS_TYPE_BOOLEAN) ? text : "");
    } else if (is("ForwardKeyEvent")) {  // the input method gives the key back
        Take<dbus_uint32_t>(at, DBUS_TYPE_UINT32);
        if (Take<dbus_uint32_t>(at, DBUS_TYPE_UINT32) == g_code) g_used = false;
    }
}

// Changes an environment variable for as long as the object exists, so that SDL finds no input method.
class Hidden {
public:
    Hidden(const char* name, const char* value) : m_name(name) {
        if (const char* before = std::getenv(name)) m_before = before;
        setenv(name, value, true);
    }
    ~Hidden() { m_before ? setenv(m_name, m_before->c_str(), true) : unsetenv(m_name); }

private:
    const char* m_name;
    std::optional<std::string> m_before;
};

void AskAbout(XKeyEvent& event) {
    KeySym symbol = NoSymbol;
    char text[8];
    XLookupString(&event, text, sizeof text, &symbol, nullptr);
    InputMethod::Ask({.symbol = static_cast<unsigned>(symbol),
                      .code = event.keycode,
                      .state = event.state | (event.type == KeyRelease ? kReleased : 0),
                      .x = event.x_root - event.x,
                      .y = event.y_root - event.y});
}

}  // namespace

bool InputMethod::Connect(const char* address) {
    if (g_bus) return true;
    g_bus = address ? dbus_connection_open_private(address, nullptr) : dbus_bus_get_private(DBUS_BUS_SESSION, nullptr);
    if (!g_bus) return false;
    if (address) dbus_bus_register(g_bus, nullptr);
    dbus_connection_set_exit_on_disconnect(g_bus, false);
    if (IsThere()) return true;
    dbus_connection_close(g_bus);
    dbus_connection_unref(std::exchange(g_bus, nullptr));
    return false;
}

int InputMethod::InitVideo() {
    const char* driver = std::getenv("SDL_VIDEODRIVER");
    const bool x11 = std::getenv("DISPLAY") && (!driver || std::string(driver) == "x11");
    if (!x11 || !Connect()) return SDL_Init(SDL_INIT_VIDEO);
    const Hidden fcitx("SDL_IM_MODULE", "none"), ibus("IBUS_ADDRESS", "/dev/null");
    const int result = SDL_Init(SDL_INIT_VIDEO);
    SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE);  // X11's own key events, for Handle()
    return result;
}

void InputMethod::Enter(const SDL_Rect& field) {
    g_field = field;
    g_entered = true;
    Tell("FocusIn");
}

void InputMethod::Leave() {
    if (!std::exchange(g_entered, false)) return;
    g_typing = false;
    Tell("Reset");
    Tell("FocusOut");
}

void InputMethod::Listen() {
    if (!g_bus) return;
    dbus_connection_read_write(g_bus, 0);
    while (const Message message{dbus_connection_pop_message(g_bus)}) Hear(message.get());
}

void InputMethod::Ask(const Key& key) {
    const bool pressed = !(key.state & kReleased);
    if (pressed) g_used = false, g_key_due = true;
    if (!g_entered || !HasContext()) return;
    Listen();
    g_typing = true;
    g_code = key.code - 8;
    const dbus_uint32_t symbol = key.symbol, code = g_code, state = key.state;
    const Message answer = Call(g_context, kContext, "ProcessKeyEvent", DBUS_TYPE_UINT32, &symbol, DBUS_TYPE_UINT32,
                                &code, DBUS_TYPE_UINT32, &state, DBUS_TYPE_INVALID);
    dbus_bool_t used = false;
    if (!answer || !dbus_message_get_args(answer.get(), nullptr, DBUS_TYPE_BOOLEAN, &used, DBUS_TYPE_INVALID))
        return g_context.clear();
    if (pressed) g_used = used;
    // fcitx5 sends what it has made of the key after its answer, but before its next one: this call waits for that.
    const dbus_int32_t x = key.x + g_field.x, y = key.y + g_field.y;
    Call(g_context, kContext, "SetCursorLocation", DBUS_TYPE_INT32, &x, DBUS_TYPE_INT32, &y, DBUS_TYPE_INT32,
         &g_field.w, DBUS_TYPE_INT32, &g_field.h, DBUS_TYPE_INVALID);
    Listen();
}

bool InputMethod::Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_SYSWMEVENT: {
            XEvent x11 = event.syswm.msg->msg.x11.event;
            if ((x11.type == KeyPress || x11.type == KeyRelease) && x11.xkey.keycode) AskAbout(x11.xkey);
            return true;
        }
        case SDL_KEYDOWN:
            // Not due: X11 has kept the key to make an accent of it, and Ask() was not called.
            if (!std::exchange(g_key_due, false)) g_used = false;
            g_pressed.set(event.key.keysym.scancode, g_used);
            return g_used;
        case SDL_TEXTINPUT: return g_used;
        case SDL_KEYUP: {
            const bool used = g_pressed.test(event.key.keysym.scancode);
            g_pressed.reset(event.key.keysym.scancode);
            return used;
        }
        case SDL_WINDOWEVENT:
            if (!g_entered) return false;
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) Tell("FocusIn");
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Tell("FocusOut");
            return false;
        default: return false;
    }
}
