#pragma once

#include <string>
#include <string_view>

std::string HashPassword(const std::string& password);  // each has a salt of its own; takes some milliseconds
bool IsPassword(const std::string& password, const std::string& hash);

// Account ids are long and random, so a hash that is quick to compute is enough. Every login needs one.
std::string NewDeviceSalt();
bool IsDeviceSalt(const std::string& salt);
std::string HashDevice(std::string_view user_id, const std::string& salt);
