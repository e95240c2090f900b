/*
 * Keeps typed settings in memory as text and merges them into one file on demand. Getters and
 * setters work on a map that is filled from the file at its first use, and setters also note the
 * changed keys. Flush() rereads the file, lays only those keys over it and writes the result, so a
 * value that another window stored under a different key survives.
 */
#include "Settings.h"

#include <charconv>
#include <cstdio>
#include <map>
#include <optional>
#include <set>

#include "Files.h"

namespace Settings {

// One line a value: key=type:value. Type b, i, f or s. Line breaks and backslashes are escaped, in keys also '='.
struct Value {
    char type;
    std::string text;
    // Compares type and text, so the same text under another type counts as a change in Store().
    bool operator==(const Value&) const = default;
};

using ValueMap = std::map<std::string, Value>;

// Null until Values() reads the file; Reload() makes it null again.
static ValueMap* g_values = nullptr;
// A removed key is listed here but missing from the map, which is how WriteChanges() knows to drop
// it from the file.
static std::set<std::string> g_changed;  // keys
static std::function<void()> g_on_failure;

static std::string Path() { return Files::Writable() + "settings.ini"; }

// Stored() splits a line at its first '=', so only a key must hide its own: key "a=b" with the
// string "c=d" becomes a\eb=s:c=d.
static std::string Escape(const std::string& text, bool key) {
    std::string out;
    for (char c : text) {
        if (c == '\n')
            out += "\\n";
        else if (c == '\\')
            out += "\\\\";
        else if (c == '=' && key)
            out += "\\e";
        else
            out += c;
    }
    return out;
}

// A backslash at the very end stays as it is; before any character but n and e it just yields that
// character, which also turns a doubled one into one.
static std::string Unescape(std::string_view text) {
    std::string out;
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '\\' || i + 1 == text.size()) {
            out += text[i];
            continue;
        }
        const char c = text[++i];
        out += c == 'n' ? '\n' : c == 'e' ? '=' : c;
    }
    return out;
}

static ValueMap Stored() {
    ValueMap values;
    const auto data = Files::Read(Path());
    if (!data) return values;
    const std::string_view all(reinterpret_cast<const char*>(data->data()), data->size());
    for (size_t at = 0; at < all.size();) {
        // The last line may lack its break; the end of the text then ends it.
        const size_t end = std::min(all.find('\n', at), all.size());
        const std::string_view line = all.substr(at, end - at);
        at = end + 1;
        const size_t equal = line.find('=');
        // a damaged line is skipped, the others still count
        if (equal == line.npos || equal == 0 || equal + 2 >= line.size() || line[equal + 2] != ':') continue;
        // In "vol=i:70" the '=' is at 3, the type at 4, the colon at 5 and the text starts at 6.
        // Of two lines with the same key the later one wins.
        values[Unescape(line.substr(0, equal))] = {line[equal + 1], Unescape(line.substr(equal + 3))};
    }
    return values;
}

static ValueMap& Values() {
    if (!g_values) g_values = new ValueMap(Stored());
    return *g_values;
}

// The pointer leads into the map, so use it before the entry is changed or removed.
static const std::string* Find(const std::string& key, char type) {
    const auto found = Values().find(key);
    return found != Values().end() && found->second.type == type ? &found->second.text : nullptr;
}

static void Store(const std::string& key, Value value) {
    auto [place, added] = Values().try_emplace(key, value);
    // An unchanged value is not noted, so setting it again causes no write.
    if (!added && place->second == value) return;
    place->second = std::move(value);
    g_changed.insert(key);
}

template <class T>
static std::optional<T> Number(const std::string* text) {
    T value{};
    if (!text) return std::nullopt;
    const auto [end, error] = std::from_chars(text->data(), text->data() + text->size(), value);
    // The whole text must be a number in range: "12x" gives the caller's default.
    if (error != std::errc() || end != text->data() + text->size()) return std::nullopt;
    return value;
}

bool GetBool(const std::string& key, bool fallback) {
    const std::string* text = Find(key, 'b');
    return text ? *text == "1" : fallback;
}
int GetInt(const std::string& key, int fallback) { return Number<int>(Find(key, 'i')).value_or(fallback); }
float GetFloat(const std::string& key, float fallback) { return Number<float>(Find(key, 'f')).value_or(fallback); }
std::string GetString(const std::string& key, const std::string& fallback) {
    const std::string* text = Find(key, 's');
    return text ? *text : fallback;
}

void SetBool(const std::string& key, bool value) { Store(key, {'b', value ? "1" : "0"}); }
void SetInt(const std::string& key, int value) { Store(key, {'i', std::to_string(value)}); }
void SetFloat(const std::string& key, float value) {
    char text[32];
    // Writes the shortest text that reads back as the same float, whatever the locale.
    const auto [end, error] = std::to_chars(text, text + sizeof text, value);
    Store(key, {'f', error == std::errc() ? std::string(text, end) : "0"});
}
void SetString(const std::string& key, const std::string& value) { Store(key, {'s', value}); }

void Remove(const std::string& key) {
    if (Values().erase(key) > 0) g_changed.insert(key);
}
bool Has(const std::string& key) { return Values().contains(key); }

// Writes this window's changes into the file as it is now, and adds the values that the file has lost.
static bool WriteChanges() {
    // Held across both the read and the write, or a change stored by another window in between
    // would be lost.
    const Files::FolderLock lock;
    ValueMap values = Stored();
    // insert() never replaces a key, so the changed ones must go first. With b=5 in the file and
    // b=3 here, b stays 5 unless it was changed here.
    for (const std::string& key : g_changed) values.erase(key);
    values.insert(Values().begin(), Values().end());
    std::string text;
    for (const auto& [key, value] : values)
        text += Escape(key, true) + "=" + value.type + ":" + Escape(value.text, false) + "\n";
    if (!Files::Write(Path(), text)) return false;
    // Only after a successful write does memory take over the merged values and forget the
    // changes.
    Values() = std::move(values);
    g_changed.clear();
    return true;
}

bool Flush() {
    if (g_changed.empty() || WriteChanges()) return true;
    if (g_on_failure) g_on_failure();
    return false;
}

void OnFailure(std::function<void()> tell) { g_on_failure = std::move(tell); }

void Reload() {
    delete g_values;
    g_values = nullptr;
    g_changed.clear();
}

}  // namespace Settings
