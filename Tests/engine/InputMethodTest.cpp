/*
 * Types into text fields while a fake IBus input method answers over a real D-Bus connection, and
 * checks that the text arrives in the order of the keys. The test thread queues an answer with
 * Learn and then presses a key; the thread of StandIn takes the answer from the queue when the app
 * asks about that key, and sends its signals before or after the reply. The queue is shared under
 * a mutex. One StandIn serves all tests, so each test must leave the queue empty.
 */
#include "Engine/InputMethod.h"

#include <dbus/dbus.h>
#include <poll.h>

#include <atomic>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>

#include "EngineTest.h"

namespace {

constexpr const char* kContext = "org.freedesktop.IBus.InputContext";

// The kind is also the index into kNames in Say, so both must keep the same order. An empty text
// with kEdit takes the unfinished text away.
struct Signal {
    enum { kEdit, kCommit, kGiveBack } kind;
    const char* text = "";
};

// What a real input method sends for one key. fcitx5 sends it after its answer, ibus before.
struct Answer {
    // Goes back as the reply to ProcessKeyEvent: true means that the input method has taken the
    // key.
    bool used;
    std::vector<Signal> before, after;
};

// A session bus with nothing on it but a fake input method, which plays back the answers that it was given.
class StandIn {
public:
    StandIn() {
        // Two threads use libdbus here, so its locking is set up before anything else.
        dbus_threads_init_default();
        // With tmpdir, libdbus picks an unused socket name itself, so the real address has to be
        // asked for below.
        m_server = dbus_server_listen("unix:tmpdir=/tmp", nullptr);
        // Collects the watches of the server, because Run polls the socket itself instead of using
        // a main loop. The result false would tell libdbus that memory ran out.
        const auto watch = [](DBusWatch* watch, void* all) -> dbus_bool_t {
            return static_cast<std::vector<DBusWatch*>*>(all)->push_back(watch), true;
        };
        dbus_server_set_watch_functions(
            m_server, watch, [](DBusWatch*, void*) {}, nullptr, &m_watches, nullptr);
        // libdbus drops the new connection after this call unless somebody holds a reference to
        // it.
        const auto welcome = [](DBusServer*, DBusConnection* app, void* self) {
            static_cast<StandIn*>(self)->m_app = dbus_connection_ref(app);
        };
        dbus_server_set_new_connection_function(m_server, welcome, this, nullptr);
        // The thread uses m_watches[0] at once, so it starts after the functions above are set,
        // and before Connect, so that somebody is there to answer.
        m_thread = std::thread([this] { Run(); });
        char* address = dbus_server_get_address(m_server);
        InputMethod::Connect(address);
        dbus_free(address);
    }
    ~StandIn() {
        // The thread uses the connection and the watches without a lock, so it has to end before
        // they are taken down. It looks at this flag again after waiting 10 ms at most for
        // something to read.
        m_over = true;
        m_thread.join();
        // A connection accepted by a server is a private one, which must be closed before its last
        // reference goes.
        if (m_app) dbus_connection_close(m_app), dbus_connection_unref(m_app);
        dbus_server_disconnect(m_server);
        dbus_server_unref(m_server);
    }
    void Learn(const Answer& answer) {
        std::lock_guard lock(m_mutex);
        m_lines.push_back(answer);
    }
    // Empties the queue and returns how many answers no key has asked for.
    int Forgotten() {
        std::lock_guard lock(m_mutex);
        return static_cast<int>(std::exchange(m_lines, {}).size());
    }

private:
    // Waits at the listening socket until the app has connected, then serves that one connection
    // until it is closed or the test program ends.
    void Run() {
        while (!m_over) {
            if (!m_app) {
                pollfd door{dbus_watch_get_unix_fd(m_watches[0]), POLLIN, 0};
                // Accepts the connection, which calls welcome and so sets m_app.
                if (poll(&door, 1, 10) > 0) dbus_watch_handle(m_watches[0], DBUS_WATCH_READABLE);
                continue;
            }
            if (!dbus_connection_read_write(m_app, 10)) return;
            while (DBusMessage* message = dbus_connection_pop_message(m_app)) {
                if (dbus_message_get_type(message) == DBUS_MESSAGE_TYPE_METHOD_CALL) Reply(message);
                dbus_message_unref(message);
            }
        }
    }
    void Reply(DBusMessage* call) {
        const std::string method = dbus_message_get_member(call);
        Answer answer{};
        if (method == "ProcessKeyEvent") {
            std::lock_guard lock(m_mutex);
            // Each key that is sent takes one answer, so Learn must come before Press: the front
            // of an empty queue is undefined.
            answer = m_lines.front();
            m_lines.pop_front();
            // Remembers the key, because kGiveBack has to send the same one back.
            dbus_message_get_args(call, nullptr, DBUS_TYPE_UINT32, &m_symbol, DBUS_TYPE_UINT32, &m_code,
                                  DBUS_TYPE_INVALID);
        }
        if (method == "Reset") Say({Signal::kCommit, "수"});  // the field has kept it already
        // Messages on one connection keep their order, so these reach the app ahead of the reply.
        for (const Signal& signal : answer.before) Say(signal);
        DBusMessage* reply = dbus_message_new_method_return(call);
        // The app is told that the input method is running, whatever name it asks about. For
        // methods other than ProcessKeyEvent, answer.used is false.
        const dbus_bool_t yes = method == "NameHasOwner" || answer.used;
        const char *name = ":1.1", *path = "/context";
        if (method == "Hello") dbus_message_append_args(reply, DBUS_TYPE_STRING, &name, DBUS_TYPE_INVALID);
        if (method == "CreateInputContext")
            dbus_message_append_args(reply, DBUS_TYPE_OBJECT_PATH, &path, DBUS_TYPE_INVALID);
        if (method == "NameHasOwner" || method == "ProcessKeyEvent")
            dbus_message_append_args(reply, DBUS_TYPE_BOOLEAN, &yes, DBUS_TYPE_INVALID);
        Send(reply);
        for (const Signal& signal : answer.after) Say(signal);
    }
    // Packs the text as IBus does: a variant holding a struct of type name, an empty dictionary,
    // the text and a variant for the attributes, here just a string. The containers have to be
    // closed in the reverse order of their opening.
    void Say(const Signal& signal) {
        static constexpr const char* kNames[] = {"UpdatePreeditText", "CommitText", "ForwardKeyEvent"};
        DBusMessage* message = dbus_message_new_signal("/context", kContext, kNames[signal.kind]);
        DBusMessageIter at, variant, parts, none, attributes;
        const dbus_uint32_t nothing = 0;
        // An empty text is sent as not visible.
        const dbus_bool_t shown = *signal.text != 0;
        const char* name = "IBusText";
        // This signal carries a key and its state instead of a text.
        if (signal.kind == Signal::kGiveBack) {
            dbus_message_append_args(message, DBUS_TYPE_UINT32, &m_symbol, DBUS_TYPE_UINT32, &m_code, DBUS_TYPE_UINT32,
                                     &nothing, DBUS_TYPE_INVALID);
            return Send(message);
        }
        dbus_message_iter_init_append(message, &at);
        dbus_message_iter_open_container(&at, DBUS_TYPE_VARIANT, "(sa{sv}sv)", &variant);
        dbus_message_iter_open_container(&variant, DBUS_TYPE_STRUCT, nullptr, &parts);
        dbus_message_iter_append_basic(&parts, DBUS_TYPE_STRING, &name);
        dbus_message_iter_open_container(&parts, DBUS_TYPE_ARRAY, "{sv}", &none);
        dbus_message_iter_close_container(&parts, &none);
        dbus_message_iter_append_basic(&parts, DBUS_TYPE_STRING, &signal.text);
        dbus_message_iter_open_container(&parts, DBUS_TYPE_VARIANT, "s", &attributes);
        dbus_message_iter_append_basic(&attributes, DBUS_TYPE_STRING, &name);
        dbus_message_iter_close_container(&parts, &attributes);
        dbus_message_iter_close_container(&variant, &parts);
        dbus_message_iter_close_container(&at, &variant);
        // The cursor position and the visibility belong to UpdatePreeditText; CommitText ends
        // after the text.
        if (signal.kind == Signal::kEdit) {
            dbus_message_iter_append_basic(&at, DBUS_TYPE_UINT32, &nothing);
            dbus_message_iter_append_basic(&at, DBUS_TYPE_BOOLEAN, &shown);
        }
        Send(message);
    }
    void Send(DBusMessage* message) {
        dbus_connection_send(m_app, message, nullptr);
        // Sends at once. Otherwise the message could stay in the queue until the next round of
        // Run.
        dbus_connection_flush(m_app);
        // The connection holds its own reference while it sends, so ours is given back here.
        dbus_message_unref(message);
    }

    DBusServer* m_server = nullptr;
    DBusConnection* m_app = nullptr;
    std::vector<DBusWatch*> m_watches;
    std::thread m_thread;
    std::atomic<bool> m_over = false;
    std::mutex m_mutex;
    std::deque<Answer> m_lines;
    // Used on the thread of Run alone, hence without the lock.
    dbus_uint32_t m_symbol = 0, m_code = 0;
};

class InputMethodTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        static StandIn stand_in;  // lives as long as the program, because the app never leaves its bus
        method = &stand_in;
        ASSERT_TRUE(InputMethod::Connect());
        for (TextField*& field : fields) {
            field = TextField::create("", {200, 40}, TextAlign::Left, 24);
            scene->add(field);
        }
        // Tab moves on to the second field, which is how the cases below see that the key got
        // through.
        fields[0]->onTab = [this] { fields[1]->attach(); };
        fields[0]->attach();
    }
    // Presses a key as X11 reports it first, and then SDL.
    void Press(char key) {
        // The code is not that of a real keyboard, just a different number for each key: 't' is
        // 116 and gives 124.
        InputMethod::Ask({.symbol = static_cast<unsigned>(key), .code = 8u + key, .state = 0, .x = 0, .y = 0});
        SDL_Event event{};
        event.type = SDL_KEYDOWN;
        event.key.keysym.sym = key;
        event.key.keysym.scancode = SDL_GetScancodeFromKey(key);
        TextField::handle(event);
        // Tab, Enter and backspace come as a key without a text event.
        if (key < ' ') return;
        event = {};
        event.type = SDL_TEXTINPUT;
        // The event was zeroed above, so the byte after the key ends the text.
        event.text.text[0] = key;
        TextField::handle(event);
    }
    StandIn* method = nullptr;
    TextField* fields[2] = {};
};

TEST_F(InputMethodTest, TypedTextArrivesInOrder) {
    constexpr auto kEdit = Signal::kEdit, kCommit = Signal::kCommit, kGiveBack = Signal::kGiveBack;
    // In the first case the 7 is not used, but "수" is committed after that answer and still has to
    // stand before the 7. In the second case the 7 is given back after "수", the backspace is given
    // back too and deletes it, and "ㅜ" follows, which leaves "수ㅜ". The last key of each case is
    // Tab, so the unfinished text has to be settled before the focus moves.
    const struct {
        const char* name;
        std::vector<std::pair<char, Answer>> keys;
        const char* then;
    } cases[] = {
        {"fcitx5-hangul",
         {{'t', {true, {}, {{kEdit, "ㅅ"}}}},
          {'n', {true, {}, {{kEdit, "수"}}}},
          {'7', {false, {}, {{kCommit, "수"}, {kEdit}}}},
          {' ', {false, {}, {{kEdit}}}},
          {'t', {true, {}, {{kEdit, "ㅅ"}}}},
          {'\t', {false, {}, {{kCommit, "ㅅ"}, {kEdit}}}}},
         "수7 ㅅ"},
        {"ibus-hangul",
         {{'t', {true, {{kEdit}, {kEdit, "ㅅ"}}, {}}},
          {'n', {true, {{kEdit, "수"}}, {}}},
          {'7', {true, {{kEdit}, {kCommit, "수"}, {kEdit}, {kGiveBack}}, {}}},
          {'\b', {true, {{kEdit}, {kGiveBack}}, {}}},
          {'n', {true, {{kEdit, "ㅜ"}}, {}}},
          {'\t', {true, {{kEdit}, {kCommit, "ㅜ"}, {kEdit}, {kGiveBack}}, {}}}},
         "수ㅜ"},
        {"fcitx5-pinyin",
         {{'n', {true, {}, {{kEdit, "n"}}}},
          {'i', {true, {}, {{kEdit, "ni"}}}},
          {'1', {true, {}, {{kCommit, "你"}, {kEdit}}}},
          {'1', {false, {}, {{kEdit}}}},
          {'\t', {false, {}, {{kEdit}}}}},
         "你1"},
        {"ibus-anthy",
         {{'n', {true, {{kEdit, "n"}}, {}}},
          {'i', {true, {{kEdit, "に"}}, {}}},
          {' ', {true, {{kEdit, "二"}}, {}}},
          {'\r', {true, {{kCommit, "二"}, {kEdit}}, {}}},
          {'\t', {false, {}, {}}}},
         "二"},
    };
    for (const auto& [name, keys, then] : cases) {
        SCOPED_TRACE(name);
        for (const auto& [key, answer] : keys) {
            method->Learn(answer);
            Press(key);
        }
        EXPECT_EQ(fields[0]->string(), then);
        EXPECT_TRUE(fields[1]->attached()) << "Tab was lost";
        // The same two fields serve the next case, so the first is emptied and gets the focus
        // back.
        fields[0]->setString("");
        fields[0]->attach();
    }
}

TEST_F(InputMethodTest, UnfinishedTextOfOneFieldDoesNotReachTheNext) {
    method->Learn({true, {}, {{Signal::kEdit, "수"}}});
    Press('t');
    fields[1]->attach();
    // StandIn answers a Reset with one more commit. A few frames give it time to arrive, and it
    // must neither double the text in the first field nor land in the second.
    Run(3);
    EXPECT_EQ(fields[0]->string() + "|" + fields[1]->string(), "수|");
}

TEST_F(InputMethodTest, PasswordsAreNotSentToTheInputMethod) {
    fields[1]->setSecure(true);
    fields[1]->attach();
    method->Learn({true, {{Signal::kEdit, "ㅅ"}}, {}});
    Press('t');
    EXPECT_EQ(fields[1]->string(), "t");
    // The answer is still in the queue, so the key was not sent. Taking it out also keeps it from
    // the next test.
    EXPECT_EQ(method->Forgotten(), 1);
}

}  // namespace
