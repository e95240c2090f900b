/*
 * Plays a text file of commands against the running app, much as a user would operate it.
 * Script::Load() creates the player, and each call of Script::Step() either makes one waiting
 * finger movement or tries the current line through Play(). Commands look for nodes among those
 * that can be seen, in drawing order, and touch or check them. A line that fails is printed to
 * stderr with a dump of the nodes, and then the player is deleted and the Director told to end.
 * The player is a single global, and the commands and states added from outside are kept apart
 * from it.
 */
#include "Script.h"

#include <SDL_events.h>

#include <cmath>
#include <cstdio>
#include <deque>
#include <filesystem>
#include <map>
#include <optional>

#include "Application.h"
#include "Clock.h"
#include "Director.h"
#include "Files.h"
#include "Layer.h"
#include "Menu.h"
#include "Slider.h"
#include "TextField.h"
#include "Utf8.h"

namespace {

constexpr double kPatience = 30;  // real seconds that `until` waits when the line does not say

// Failed ends the whole script, so a condition that may still come true has to answer Again.
enum class Result { Done, Again, Failed };  // Again: the same line in the next frame

struct Line {
    int number;
    std::string text;
};

struct Player {
    std::string file;
    std::vector<Line> lines;
    size_t next = 0;
    double started = -1;                       // when the current line was first tried; below 0: not yet
    std::deque<std::function<void()>> finger;  // its next movements, one a frame
};

// Null while no script plays. A command can delete it, so it has to be tested again after one has
// run.
Player* g_player = nullptr;

std::map<std::string, std::function<bool(const std::string&)>>& Added() {
    // Created at the first call and kept for good, so that commands can be added from static
    // initialisers in other files, whatever order these run in.
    static auto* commands = new std::map<std::string, std::function<bool(const std::string&)>>;
    return *commands;
}

std::vector<std::function<std::string()>>& States() {
    static auto* states = new std::vector<std::function<std::string()>>;
    return *states;
}

// Takes the first word, or the text between quotes, off the line.
std::string Take(std::string& rest) {
    // On a line of blanks the search gives npos, which min turns into the full length.
    rest.erase(0, std::min(rest.find_first_not_of(' '), rest.size()));
    const bool quoted = !rest.empty() && rest[0] == '"';
    // Without a closing quote the text runs to the end of the line. Given "a b" 5 with its quotes,
    // the word is a b and the rest is 5.
    const size_t end = std::min(quoted ? rest.find('"', 1) : rest.find(' '), rest.size());
    const std::string word = quoted ? rest.substr(1, end - 1) : rest.substr(0, end);
    rest.erase(0, std::min(end + 1, rest.size()));
    rest.erase(0, std::min(rest.find_first_not_of(' '), rest.size()));
    return word;
}

std::optional<float> TakeNumber(std::string& rest) {
    const std::string word = Take(rest);
    char* end = nullptr;
    const float value = std::strtof(word.c_str(), &end);
    // Text after the number, as in 12px, makes it invalid, and so do inf and nan, which strtof
    // accepts.
    if (word.empty() || *end || !std::isfinite(value)) return std::nullopt;
    return value;
}

// File names are relative to the folder in which the app was started.
std::string TakeFile(std::string& rest) { return std::filesystem::absolute(Take(rest)).string(); }

std::optional<Vec2> TakePlace(std::string& rest) {
    // Initialisers in one declaration run from left to right, so x is taken off the line before y.
    const auto x = TakeNumber(rest), y = TakeNumber(rest);
    if (!x || !y) return std::nullopt;
    const Size window = Director::get().winSize();
    // Scripts count from the middle of the window with y downwards: in a window of 800 by 600, the
    // place 100 50 becomes 500, 250.
    return Vec2{window.w / 2 + *x, window.h / 2 - *y};
}

Rect WorldBox(const Node* node) {
    return BoxAround({0, 0, node->size().w, node->size().h}, [node](Vec2 corner) { return node->toWorld(corner); });
}

Vec2 Middle(const Node* node) { return node->toWorld({node->size().w / 2, node->size().h / 2}); }

Rect Common(Rect a, Rect b) {
    const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    // Width or height comes out negative when the two are apart, and Seen() relies on that.
    return {x, y, std::min(a.x + a.w, b.x + b.w) - x, std::min(a.y + a.h, b.y + b.h) - y};
}

// What a user can see, in drawing order: nothing hidden, faded out, or outside the window or its scroll view.
void Seen(Node* node, Rect window, std::vector<Node*>& found) {
    // The same rule as in Renderer::visit(): a node at opacity 0 hides its children only if it
    // passes the opacity on.
    if (!node->visible() || (node->opacity() == 0 && node->passesOpacity())) return;
    const Rect box = Common(window, WorldBox(node));
    const bool inside = box.w >= 0 && box.h >= 0;
    if (node->clips()) {
        // Only a clipping node takes its children with it; those of other nodes may lie inside the
        // window although the parent does not.
        if (!inside) return;
        window = box;
    }
    const auto& children = node->children();
    auto child = children.begin();
    // Children with a negative z are drawn before the node itself, so they come before it in the
    // list.
    for (; child != children.end() && (*child)->z() < 0; ++child) Seen(*child, window, found);
    if (inside && node->opacity() > 0) found.push_back(node);
    for (; child != children.end(); ++child) Seen(*child, window, found);
}

// The scene and the message boxes above it.
std::vector<Node*> Roots() {
    std::vector<Node*> roots;
    // Both may be the same node, which must not be listed twice, and either may be null.
    for (Node* root : {static_cast<Node*>(Director::get().running()), Director::get().inputRoot()})
        if (root && (roots.empty() || roots[0] != root)) roots.push_back(root);
    return roots;
}

std::vector<Node*> Seen() {
    std::vector<Node*> found;
    const Size window = Director::get().winSize();
    for (Node* root : Roots()) Seen(root, {0, 0, window.w, window.h}, found);
    return found;
}

// The layer that takes the touches around a node: a popup or the screen.
const Node* Taker(const Node* node) {
    // Ends at the topmost ancestor if no layer on the way takes touches.
    for (; node->parent(); node = node->parent())
        if (auto* layer = dynamic_cast<const Layer*>(node); layer && layer->touchEnabled()) break;
    return node;
}

// The topmost label that contains the text. If a popup or screen has several, one with exactly this text is preferred.
// A plain number must be the whole text, so that it is not found in the time of day.
Node* FindText(const std::string& text) {
    const bool number = text.find_first_not_of("0123456789") == std::string::npos;
    Node* best = nullptr;
    const std::vector<Node*> seen = Seen();
    // From back to front of the list, since what is drawn last lies on top.
    for (auto node = seen.rbegin(); node != seen.rend(); ++node) {
        const auto* label = dynamic_cast<Label*>(*node);
        if (!label || label->string().find(text) == std::string::npos) continue;
        if (number && label->string() != text) continue;
        // A match in the upper popup settles it: even an exact text under another layer no longer
        // counts.
        if (best && Taker(best) != Taker(label)) break;
        // Looking for Play, a label Play again may be found first, but a plain Play in the same
        // popup replaces it.
        if (!best || label->string() == text) best = *node;
        if (label->string() == text) break;
    }
    return best;
}

// The topmost node with the tag, if possible one that can be pressed.
Node* FindTag(int tag) {
    Node* best = nullptr;
    const std::vector<Node*> seen = Seen();
    for (auto node = seen.rbegin(); node != seen.rend(); ++node) {
        if ((*node)->tag() != tag) continue;
        // A control wins over a plain node with the same tag, even if that node lies above it.
        if (dynamic_cast<Button*>(*node) || dynamic_cast<MenuItem*>(*node) || dynamic_cast<Slider*>(*node))
            return *node;
        if (!best) best = *node;
    }
    return best;
}

std::string Number(float value) {
    char text[32];
    std::snprintf(text, sizeof text, "%.1f", value + 0.0f);
    std::string result = text;
    // So 12 prints as 12 and 12.34 as 12.3. A value of -0.04 first becomes -0.0, then -0, and ends
    // as 0.
    if (result.ends_with(".0")) result.resize(result.size() - 2);
    return result == "-0" ? "0" : result;
}

void DumpNode(const Node* node, int depth, std::string& out) {
    const Size window = Director::get().winSize();
    const Vec2 at = Middle(node);
    out += std::string(2 * depth, ' ') + node->className();
    if (!node->name().empty()) out += " " + node->name();
    if (node->tag() != Node::kNoTag) out += " tag " + std::to_string(node->tag());
    // The same measure that TakePlace() reads, so a position from the dump can be used in a tap as
    // it stands.
    out += " z " + std::to_string(node->z()) + " at " + Number(at.x - window.w / 2) + " " + Number(window.h / 2 - at.y);
    if (!node->visible()) out += " hidden";
    if (node->opacity() < 255) out += " opacity " + std::to_string(node->opacity());
    if (std::string text = node->describe(); !text.empty()) {
        // Keeps each node on one line of the dump. The step of 2 passes over the two characters
        // just put in.
        for (size_t i = 0; (i = text.find('\n', i)) != text.npos; i += 2) text.replace(i, 1, "\\n");
        out += " \"" + text + "\"";
    }
    out += "\n";
    for (const Node* child : node->children()) DumpNode(child, depth + 1, out);
}

// No value means that the condition is unknown or incomplete, which fails a line at once, whereas
// false lets `until` go on waiting.
std::optional<bool> Holds(std::string condition) {
    const std::string word = Take(condition);
    if (word == "text" || word == "notext") {
        const std::string text = Take(condition);
        if (text.empty()) return std::nullopt;
        // One comparison serves both words: for notext the right side is false, so finding nothing
        // gives true.
        return (FindText(text) != nullptr) == (word == "text");
    }
    if (word == "tag" || word == "notag") {
        const auto tag = TakeNumber(condition);
        if (!tag) return std::nullopt;
        return (FindTag(static_cast<int>(*tag)) != nullptr) == (word == "tag");
    }
    // Added words are looked up before file and scene and would take their place, but not that of
    // the text and tag conditions above.
    if (const auto added = Added().find(word); added != Added().end()) return added->second(condition);
    if (word == "file") return std::filesystem::exists(TakeFile(condition));
    if (word == "scene") return Director::get().running() && Director::get().running()->name() == Take(condition);
    return std::nullopt;
}

Result Until(std::string& rest) {
    double patience = kPatience;
    std::string condition = rest;
    // A quote further on means that the word is part of a quoted text and no time limit. The 9 is
    // the length of the word with its two blanks.
    if (const size_t at = rest.rfind(" timeout "); at != rest.npos && rest.find('"', at) == rest.npos) {
        std::string seconds = rest.substr(at + 9);
        // A limit that cannot be read becomes -1, which has always passed already, so the line
        // fails on its first try.
        patience = TakeNumber(seconds).value_or(-1);
        condition.resize(at);
    }
    const auto holds = Holds(condition);
    // a busy machine must not fail a script whose clock runs fast
    if (!holds || Clock::Now() - g_player->started > patience * Clock::Speed()) return Result::Failed;
    return *holds ? Result::Done : Result::Again;
}

Result TapNode(const Node* node) {
    if (!node) return Result::Failed;
    Script::Tap(Middle(node));
    return Result::Done;
}

Result Drag(std::string& rest) {
    const auto from = TakePlace(rest), to = TakePlace(rest);
    if (!from || !to) return Result::Failed;
    constexpr int kSteps = 8, kRest = 4;  // the finger rests before it leaves, so that nothing glides on
    Events::get().touchDown(*from);
    // The finger goes down at once and the rest follows one movement a frame: from 0 to 80 it
    // moves by 10, reaches 80 at the eighth step, stays for four more and then lifts. The places
    // are captured by value, because they are gone when the movements run.
    for (int i = 1; i <= kSteps + kRest; ++i)
        g_player->finger.emplace_back([=] {
            Events::get().touchMove(*from + (*to - *from) * (static_cast<float>(std::min(i, kSteps)) / kSteps));
        });
    g_player->finger.emplace_back([=] { Events::get().touchUp(*to); });
    return Result::Done;
}

Result Type(std::string& rest) {
    if (!TextField::current()) return Result::Failed;
    // Without quotes the whole rest of the line is typed, blanks included. Quotes are needed for
    // blanks at the end, which Load() cuts off.
    const std::string text = !rest.empty() && rest[0] == '"' ? Take(rest) : rest;
    for (const char32_t character : Utf8::Decode(text)) {  // as the keyboard does it
        SDL_Event event{};
        event.type = SDL_TEXTINPUT;
        // Each character gets its own event. The event starts zeroed and the last byte is left
        // alone, so the text stays terminated.
        Utf8::Encode({&character, 1}).copy(event.text.text, sizeof event.text.text - 1);
        TextField::handle(event);
    }
    return Result::Done;
}

Result Back(std::string& rest) {
    if (Take(rest) != "back") return Result::Failed;
    SDL_Event event{};
    event.key.keysym.sym = SDLK_ESCAPE;
    event.type = SDL_KEYDOWN;
    TextField::handle(event);
    event.type = SDL_KEYUP;
    // The text field gets the key first; only if it does not take the release does the app receive
    // it as kBack.
    if (!TextField::handle(event)) Events::get().key(EventKeyboard::KeyCode::kBack);
    return Result::Done;
}

Result SetBackground(bool background) {
    if (!Application::current()) return Result::Failed;
    Application::current()->setBackground(background);
    return Result::Done;
}

Result Quit() {
    Director::get().end();
    // Step() sees the null pointer after Play() and leaves the player alone. The exchange clears
    // the global before the player is destroyed.
    delete std::exchange(g_player, nullptr);
    return Result::Done;
}

const std::map<std::string, std::function<Result(std::string&)>> kCommands = {
    {"wait",
     [](std::string& rest) {
         const auto seconds = TakeNumber(rest);
         if (!seconds) return Result::Failed;
         // Counts from the first try of this line, not from the end of the one before.
         return Clock::Now() - g_player->started < *seconds ? Result::Again : Result::Done;
     }},
    {"until", Until},
    {"expect", [](std::string& rest) { return Holds(rest).value_or(false) ? Result::Done : Result::Failed; }},
    {"tap",
     [](std::string& rest) {
         const auto place = TakePlace(rest);
         if (!place) return Result::Failed;
         Script::Tap(*place);
         return Result::Done;
     }},
    {"taptext", [](std::string& rest) { return TapNode(FindText(Take(rest))); }},
    {"taptag",
     [](std::string& rest) {
         const auto tag = TakeNumber(rest);
         return tag ? TapNode(FindTag(static_cast<int>(*tag))) : Result::Failed;
     }},
    {"drag", Drag},
    {"type", Type},
    {"key", Back},
    {"background", [](std::string&) { return SetBackground(true); }},
    {"foreground", [](std::string&) { return SetBackground(false); }},
    {"shot",
     [](std::string& rest) { return Director::get().screenshot(TakeFile(rest)) ? Result::Done : Result::Failed; }},
    {"dump",
     [](std::string& rest) { return Files::Write(TakeFile(rest), Script::Dump()) ? Result::Done : Result::Failed; }},
    {"quit", [](std::string&) { return Quit(); }},
};

Result Play(const Line& line) {
    // Commands eat up their text, so each try works on a fresh copy of the line.
    std::string rest = line.text;
    const std::string word = Take(rest);
    // Built-in commands come first; an added one with the same word is not reached.
    if (const auto known = kCommands.find(word); known != kCommands.end()) return known->second(rest);
    if (const auto added = Added().find(word); added != Added().end())
        return added->second(rest) ? Result::Done : Result::Failed;
    return Result::Failed;
}

}  // namespace

bool Script::Load(const std::string& file) {
    const auto data = Files::Read(file);
    if (!data) {
        std::fprintf(stderr, "The script %s cannot be read\n", file.c_str());
        return false;
    }
    // Happens only after the new file has been read, so a failed load leaves a running script as
    // it was.
    delete g_player;
    g_player = new Player{.file = file, .lines = {}, .finger = {}};
    const std::string all(data->begin(), data->end());
    int number = 0;
    for (size_t at = 0; at < all.size();) {
        // The last line may lack its line break.
        const size_t end = std::min(all.find('\n', at), all.size());
        std::string text = all.substr(at, end - at);
        at = end + 1;
        // Blank lines and remarks count too, so that the number in a message matches the file.
        ++number;
        text.erase(0, std::min(text.find_first_not_of(" \t"), text.size()));
        // The \r goes as well, for files with Windows line ends. If nothing else is left, npos + 1
        // is 0 and the text becomes empty.
        text.erase(text.find_last_not_of(" \t\r") + 1);
        if (!text.empty() && text[0] != '#') g_player->lines.push_back({number, text});
    }
    return true;
}

bool Script::Active() { return g_player != nullptr; }

void Script::Step() {
    if (!g_player) return;
    if (!g_player->finger.empty()) {
        // Taken off the queue before it runs, because the touch may set off code that adds
        // movements or ends the script.
        const auto move = std::move(g_player->finger.front());
        g_player->finger.pop_front();
        move();
        return;
    }
    // a change of scene takes no touches: a user waits until it is over
    if (g_player->next == g_player->lines.size() || Director::get().inTransition()) return;
    // A copy, because quit deletes the player and its lines while Play() is still using this one.
    const Line line = g_player->lines[g_player->next];
    if (g_player->started < 0) g_player->started = Clock::Now();
    const Result result = Play(line);
    // Again keeps the start time, so that `wait` and `until` measure over many frames. A player
    // that is gone has nothing more to count.
    if (result == Result::Again || !g_player) return;
    g_player->started = -1;
    ++g_player->next;
    if (result == Result::Done) return;
    std::fprintf(stderr, "%s, line %d failed: %s\n%s", g_player->file.c_str(), line.number, line.text.c_str(),
                 Dump().c_str());
    delete std::exchange(g_player, nullptr);
    Director::get().end(1);
}

void Script::AddCommand(const std::string& word, std::function<bool(const std::string&)> command) {
    // Adding the same word again replaces the earlier command.
    Added()[word] = std::move(command);
}

void Script::AddState(std::function<std::string()> state) { States().push_back(std::move(state)); }

void Script::Tap(Vec2 at) {
    // While a script plays, the finger lifts in a later Step(), so the app has a frame with the
    // touch held down. Without a script nothing would empty the queue, so the finger lifts at
    // once.
    Events::get().touchDown(at);
    if (g_player)
        g_player->finger.emplace_back([at] { Events::get().touchUp(at); });
    else
        Events::get().touchUp(at);
}

void Script::Log(const std::string& line) {
    if (!g_player) return;
    // Opened at the first call made during a script and kept open. If that fails, later calls do
    // not try again.
    static std::FILE* file = std::fopen((Files::Writable() + "events.log").c_str(), "a");
    if (!file) return;
    std::fprintf(file, "%s\n", line.c_str());
    // Written out at once, so that the lines are there even if the app ends abruptly.
    std::fflush(file);
}

std::string Script::Dump() {
    std::string out;
    // The added states come first, one after another in the order they were added, then the tree
    // of each root.
    for (const auto& state : States()) out += state() + "\n";
    for (const Node* root : Roots()) DumpNode(root, 0, out);
    return out;
}
