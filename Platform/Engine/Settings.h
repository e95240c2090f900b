#pragma once
// Stored settings: values by key in one text file of the writable folder. A value of another type gives the default.
// Main thread only. Flush() stores the changes: it writes the file whole or not at all, and keeps what another window
// of the app has changed.

#include <functional>
#include <string>

namespace Settings {

bool GetBool(const std::string& key, bool fallback = false);
int GetInt(const std::string& key, int fallback = 0);
float GetFloat(const std::string& key, float fallback = 0);
std::string GetString(const std::string& key, const std::string& fallback = {});

void SetBool(const std::string& key, bool value);
void SetInt(const std::string& key, int value);
void SetFloat(const std::string& key, float value);
void SetString(const std::string& key, const std::string& value);

void Remove(const std::string& key);
bool Has(const std::string& key);
bool Flush();  // false when the file could not be written; the old one stays, and the next call tries again
void OnFailure(std::function<void()> tell);  // called by Flush() when the file could not be written
void Reload();                               // forgets what was not flushed

}  // namespace Settings
