#include "JavaPart.h"

#include <cstdio>
#include <ctime>
#include <map>
#include <random>

#include "Engine/Clock.h"
#include "Engine/Director.h"
#include "Engine/Files.h"
#include "Engine/Script.h"

namespace Java {

using Function = std::function<void(const Values&)>;

constexpr char kSettingsFile[] = "java.ini", kSignInId[] = "signin_id";

// A call of a function that the app has registered.
struct Due {
    std::string name;
    Values values;
};

// What the Java part remembers
struct Part {
    Part();
    std::map<std::string, std::string> settings;
    std::map<std::string, Function> natives;  // by "class.name"
    bool banner = false, native_advert = false;
    std::optional<Values> buying;        // while the store waits
    std::multimap<double, Due> waiting;  // by the time at which they are due
    bool delivers = false;               // the next frame calls Deliver()
};

static Part& ThePart() {
    static auto* part = new Part;
    return *part;
}

static std::string Trimmed(const std::string& text) {
    const size_t first = text.find_first_not_of(" \t\r"), last = text.find_last_not_of(" \t\r");
    return first == text.npos ? "" : text.substr(first, last - first + 1);
}

static std::string ReadText(const std::string& path) {
    const auto data = Files::Read(path);
    return data ? std::string(data->begin(), data->end()) : std::string();
}

static void ReadSettings(const std::string& path, std::map<std::string, std::string>& settings) {
    const std::string text = ReadText(path);
    for (size_t at = 0; at < text.size();) {
        const size_t end = std::min(text.find('\n', at), text.size());
        const std::string line = text.substr(at, end - at);
        at = end + 1;
        const size_t equal = line.find('=');
        if (equal == line.npos || Trimmed(line)[0] == '#') continue;
        settings[Trimmed(line.substr(0, equal))] = Trimmed(line.substr(equal + 1));
    }
}

// Called once a frame while calls are waiting. Makes those that are due, in their order, however late the frame is.
static void Deliver() {
    const double now = Clock::Now();
    auto& waiting = ThePart().waiting;
    while (!waiting.empty() && waiting.begin()->first <= now) {
        const Due due = std::move(waiting.extract(waiting.begin()).mapped());
        const auto found = ThePart().natives.find(due.name);
        if (found == ThePart().natives.end()) continue;
        const Function call = found->second;
        call(due.values);
    }
    ThePart().delivers = !waiting.empty();
    if (ThePart().delivers) Director::get().runOnMain(Deliver);
}

static void Tell(const std::string& name, Values values, double seconds = 0) {
    ThePart().waiting.emplace(Clock::Now() + seconds, Due{name, std::move(values)});
    if (!std::exchange(ThePart().delivers, true)) Director::get().runOnMain(Deliver);
}

// `java KEY VALUE` sets a value; `java CLASS.NAME [VALUE]` makes the Java part call the app, for example as if a text
// message had arrived or an advert could not be loaded. Numbers, true and false keep their type. Everything else, and
// everything in quotes, is passed as text.
static bool Command(const std::string& rest) {
    const size_t blank = std::min(rest.find(' '), rest.size());
    const std::string key = rest.substr(0, blank), value = Trimmed(rest.substr(blank));
    if (key.empty()) return false;
    if (key.find('.') == key.npos) {
        Set(key, value);
        return true;
    }
    if (!ThePart().natives.contains(key)) return false;
    Values values;
    int number = 0, read = 0;
    if (value == "true" || value == "false")
        values.emplace_back(value == "true");
    else if (std::sscanf(value.c_str(), "%d%n", &number, &read) == 1 && read == static_cast<int>(value.size()))
        values.emplace_back(number);
    else if (value.size() >= 2 && value.front() == '"' && value.back() == '"')
        values.emplace_back(value.substr(1, value.size() - 2));
    else if (!value.empty())
        values.emplace_back(value);
    Tell(key, std::move(values));
    return true;
}

Part::Part() {
    ReadSettings(Files::Assets() + "config/" + kSettingsFile, settings);
    ReadSettings(Files::Writable() + kSettingsFile, settings);
    Script::AddCommand("java", Command);
    Script::AddState([] {
        return std::string("banner ") + (ThePart().banner ? "on" : "off") + ", native advert " +
               (ThePart().native_advert ? "on" : "off");
    });
}

std::string Setting(const std::string& key, const std::string& fallback) {
    const auto found = ThePart().settings.find(key);
    return found != ThePart().settings.end() ? found->second : fallback;
}

static Value Buy(const Values& arguments);

void Set(const std::string& key, const std::string& value) {
    ThePart().settings[key] = value;
    if (key != "purchase") return;
    if (const auto buying = std::exchange(ThePart().buying, std::nullopt)) Buy(*buying);
}

static int Number(const std::string& key, int fallback) {
    const std::string text = Setting(key);
    return text.empty() ? fallback : std::atoi(text.c_str());
}

static std::string RandomText(int characters) {
    static const char kDigits[] = "0123456789abcdef";
    std::random_device random;
    std::string text;
    for (int i = 0; i < characters; ++i) text += kDigits[random() % 16];
    return text;
}

// The device's account id. It is all that a player logs in with, so it is made once, at random, and stored. If it
// cannot be stored, there is none. Another window of the app may have made it since this one was started.
static std::string SignInId() {
    if (ThePart().settings.contains(kSignInId)) return Setting(kSignInId);
    const Files::FolderLock lock;
    const std::string path = Files::Writable() + kSettingsFile;
    std::map<std::string, std::string> stored;
    ReadSettings(path, stored);
    std::string id = stored[kSignInId];
    if (id.empty()) {
        id = RandomText(24);
        std::string text = ReadText(path);
        if (!text.empty() && text.back() != '\n') text += '\n';
        if (!Files::Write(path, text + kSignInId + "=" + id + "\n")) {
            std::fprintf(stderr, "java: the sign-in cannot be kept in %s\n", path.c_str());
            return "";
        }
    }
    Set(kSignInId, id);
    return id;
}

static Value SignIn(const Values&) {
    const std::string id = SignInId();
    if (!id.empty()) Tell("GoogleService.SetGoogleID", {id}, 0.5);
    return {};
}

static Value DeviceTime(const Values&) {
    const std::time_t now = Clock::WallTime();
    std::tm t{};
    localtime_r(&now, &t);
    return (t.tm_mon + 1) * 1000000 + t.tm_mday * 10000 + t.tm_hour * 100 + t.tm_min;
}

// An advert runs for a second, earns its reward and is closed. advert=skip: closed before the end.
static std::function<Value(const Values&)> Advert(const char* reward, const char* closed) {
    return [=](const Values&) -> Value {
        if (Setting("advert") != "skip") Tell(std::string("RewardGameCoin.") + reward, {}, 1);
        Tell(std::string("MyRewaredAd.") + closed, {}, 1);
        return {};
    };
}

// purchase=fail: the store refuses. purchase=second: the second store answers. purchase=wait: the store's screen stays
// open until the setting changes.
static Value Buy(const Values& arguments) {
    const auto* product = arguments.empty() ? nullptr : std::get_if<std::string>(&arguments[0]);
    const std::string how = Setting("purchase");
    if (how == "wait") {
        ThePart().buying = arguments;
        return {};
    }
    if (!product || how == "fail") {
        Tell("GoogleService.InAppResultFailed2", {}, 1);
        return {};
    }
    const std::string order = "KES." + RandomText(16),
                      text = R"({"orderId":")" + order + R"(","packageName":"org.kestrune.app","productId":")" +
                             *product + R"(","purchaseToken":")" + RandomText(32) + R"("})";
    const std::string signature = RandomText(32);
    if (how == "second")
        Tell("AppActivity.InAppResultSuccessOneStore", {order, *product, std::string(), text, signature}, 1);
    else
        Tell("GoogleService.InAppResultSuccess", {order, *product, text, signature}, 1);
    return {};
}

struct Method {
    const char *class_name, *name, *signature;
    std::function<Value(const Values&)> run;  // empty: the call is only noted in the script's log
};

static const std::vector<Method>& Methods() {
    static const char kText[] = "()Ljava/lang/String;";
    static const auto* methods = new std::vector<Method>{
        {"AppActivity", "GetMainHostAddress", kText, [](auto&) { return Setting("main_host", "127.0.0.1"); }},
        {"AppActivity", "GetSubHostAddress", kText, [](auto&) { return Setting("sub_host", "127.0.0.1"); }},
        {"AppActivity", "AndroidAPILevel", "()V",
         [](auto&) { return Tell("AppActivity.GetAndroidAPILevel", {Number("api_level", 30)}), Value(); }},
        {"AppActivity", "Get_MyIpAddress", "()V",
         [](auto&) { return Tell("AppActivity.GetIpAddress", {Setting("device_ip", "127.0.0.1")}), Value(); }},
        {"AppActivity", "getDateTime", "()I", DeviceTime},
        {"AppActivity", "GotoReview", "()V", {}},

        {"BroadcastService", "getCallState", "()I", [](auto&) { return Number("call_state", 0); }},

        {"GoogleService", "GoogleApiClientBuilder", "(I)V", {}},
        {"GoogleService", "FirstGoogleLogin", "()V", SignIn},
        {"GoogleService", "GoogleLogin", "()V", SignIn},
        {"GoogleService", "GetGoogleID", "()V", {}},
        {"GoogleService", "GoogleLogout", "()V", {}},
        {"GoogleService", "GetGoogleServiceGameApp", "()I", [](auto&) { return Number("games_app", 1); }},
        {"GoogleService", "SetADVolume", "(ZZ)V", {}},
        {"GoogleService", "InAppBuyItem_U", "(Ljava/lang/String;)V", Buy},

        {"GoogleService", "AdmobShow_banner", "(I)V",
         [](auto& values) { return ThePart().banner = !values.empty() && values[0] != Value(0), Value(); }},
        {"GoogleService", "NativeADOn", "()V", [](auto&) { return ThePart().native_advert = true, Value(); }},
        {"GoogleService", "NativeADOff", "()V", [](auto&) { return ThePart().native_advert = false, Value(); }},
        {"GoogleService", "loadAdmob_FullSize", "()V", {}},
        {"GoogleService", "AdmobShow_FullSize", "()V", {}},
        {"GoogleService", "AdmobShow_RewardFullSize", "()V",
         Advert("GetGameAfterRewardedItem", "GetGameAfterRewardedADClosedBtn")},
        {"GoogleService", "AdmobRewarded_show", "()V", Advert("GetRewardedItem", "GetRewardedADClosedBtn")},
        {"GoogleService", "GameAfterRewarded_show", "()V",
         Advert("GetGameAfterRewardedItem", "GetGameAfterRewardedADClosedBtn")},
        {"GoogleService", "AdmobTimerRewarded_show", "()V",
         Advert("GetTimerRewardedItem", "GetTimerRewardedADClosedBtn")},
        // the adverts that follow share the closing call of the timed one
        {"GoogleService", "FacebookADRewarded_show", "()V",
         Advert("GetFaceBookRewardedItem", "GetTimerRewardedADClosedBtn")},
        {"GoogleService", "CouponADRewarded_show", "()V",
         Advert("GetCouponAdRewardedItem", "GetTimerRewardedADClosedBtn")},
        {"GoogleService", "RouletteRewarded_show", "()V",
         Advert("GetRouletteRewardedItem", "GetTimerRewardedADClosedBtn")},
    };
    return *methods;
}

static std::string Shown(const Value& value) {
    if (const int* number = std::get_if<int>(&value)) return std::to_string(*number);
    if (const bool* flag = std::get_if<bool>(&value)) return *flag ? "true" : "false";
    if (const auto* text = std::get_if<std::string>(&value)) return *text;
    return {};
}

// Whether this device lacks the method: missing=CLASS or missing=CLASS.METHOD, as on a device with an older Java part.
static bool Missing(const Method& method) {
    const std::string missing = Setting("missing");
    return missing == method.class_name || missing == std::string(method.class_name) + "." + method.name;
}

std::optional<Value> Call(const std::string& class_name, const std::string& method, const std::string& signature,
                          const Values& arguments) {
    for (const Method& known : Methods()) {
        if (class_name != known.class_name || method != known.name || signature != known.signature) continue;
        if (Missing(known)) return std::nullopt;
        if (signature.ends_with("V")) {
            std::string line = "java " + class_name + "." + method;
            for (const Value& value : arguments) line.append(" ").append(Shown(value));
            Script::Log(line);
        }
        return known.run ? known.run(arguments) : Value();
    }
    return std::nullopt;
}

void OnNative(const std::string& class_name, const std::string& name, Function function) {
    const std::string full = class_name + "." + name;
    ThePart().natives[full] = std::move(function);
    // what the Java part says by itself at start
    if (full == "AppActivity.GetOneStoreApp") Tell(full, {Number("second_store", 0) != 0});
    if (full == "MyRewaredAd.GetLoadRewardedAD") Tell(full, {Number("advert_loaded", 1)});
}

}  // namespace Java
