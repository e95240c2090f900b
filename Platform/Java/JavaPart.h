#pragma once
// The stand-in for the app's Java part: sign-in, adverts, purchases and facts about the device. The app calls its
// methods by class, name and signature, as it would on the phone; answers that come later call functions the app has
// registered, on the main thread and never within the call. Main thread only.

#include <functional>
#include <optional>
#include <string>
#include <variant>
#include <vector>

namespace Java {

using Value = std::variant<std::monostate, int, bool, std::string>;
using Values = std::vector<Value>;

// Calls a method. No result at all means that this device lacks it; a method that returns nothing gives an empty value.
std::optional<Value> Call(const std::string& class_name, const std::string& method, const std::string& signature,
                          const Values& arguments = {});

// Registers the function that the Java part calls by this class and name. A new one replaces it.
void OnNative(const std::string& class_name, const std::string& name, std::function<void(const Values&)> function);

// Facts about the device and how adverts, purchases and the sign-in end: from java.ini of the assets' config folder,
// then of the writable folder, changed by `java KEY VALUE` of a script and by the app's options. README.md lists them.
std::string Setting(const std::string& key, const std::string& fallback = {});
void Set(const std::string& key, const std::string& value);

}  // namespace Java
