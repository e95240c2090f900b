#pragma once
// Stored settings: values by key in one text file of the writable folder. A value of another type gives the default.
// Main thread only. Changes are kept by flush(), which writes the file whole or not at all, and leaves alone what another
// window of the app has changed.

#include <functional>
#include <string>

namespace Settings {

bool getBool(const std::string& key, bool fallback = false);
int getInt(const std::string& key, int fallback = 0);
float getFloat(const std::string& key, float fallback = 0);
std::string getString(const std::string& key, const std::string& fallback = {});

void setBool(const std::string& key, bool value);
void setInt(const std::string& key, int value);
void setFloat(const std::string& key, float value);
void setString(const std::string& key, const std::string& value);

void remove(const std::string& key);
bool has(const std::string& key);
bool flush();   // false when the file could not be written; the old one stands then, and the next call tries again
void onFailure(std::function<void()> tell);  // what else flush() does then
void reload();  // forgets what was not flushed

}  // namespace Settings
