/*
 * Passwords and device ids share one crypt call and differ in where the salt comes from:
 * HashPassword makes a new one, HashDevice takes the caller's. When crypt fails, the result is an
 * empty string.
 */
#include "Server/Secrets.h"

#include <crypt.h>

#include <memory>

static std::string Crypt(const std::string& secret, const std::string& setting) {
    const auto data = std::make_unique<crypt_data>();
    const char* hash = crypt_r(secret.c_str(), setting.c_str(), data.get());
    return hash && hash[0] != '*' ? hash : "";
}

static std::string NewSalt(const char* method, unsigned long effort) {
    char salt[CRYPT_GENSALT_OUTPUT_SIZE];
    return crypt_gensalt_rn(method, effort, nullptr, 0, salt, sizeof(salt)) ? salt : "";
}

std::string HashPassword(const std::string& password) { return Crypt(password, NewSalt("$y$", 3)); }

bool IsPassword(const std::string& password, const std::string& hash) {
    // The stored hash carries its method and salt, so it serves as the setting. An empty hash is
    // refused first because a failed Crypt also gives an empty string.
    return !hash.empty() && Crypt(password, hash) == hash;
}

std::string NewDeviceSalt() { return NewSalt("$5$", 1000); }

bool IsDeviceSalt(const std::string& salt) { return salt.size() == NewDeviceSalt().size() && !Crypt("", salt).empty(); }

std::string HashDevice(std::string_view user_id, const std::string& salt) {
    const std::string hash = Crypt(std::string(user_id), salt);
    return hash.substr(hash.rfind('$') + 1);
}
