#include "GameLogic/FileStore.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <cstring>
#include <numeric>
#include <string>

#include "Engine/Files.h"

namespace {

constexpr int kRotation = 3;

uint8_t Sum(const Files::Bytes& data) {
    return static_cast<uint8_t>(std::accumulate(data.begin() + 1, data.end(), 0u));
}

std::string PathOf(const char* name) {
    return !name || !*name || std::strchr(name, '/') ? "" : Files::Writable() + name;
}

}  // namespace

int vantix_filesave(const char* name, const void* data, int length, bool isProtected) {
    const std::string path = PathOf(name);
    if (path.empty() || length < 0) return -1;
    const auto* bytes = static_cast<const uint8_t*>(data);
    Files::Bytes file(bytes, bytes + length);
    if (isProtected) {
        for (uint8_t& byte : file) byte = std::rotl(byte, kRotation);
        file.insert(file.begin(), 0);
        file[0] = Sum(file);
    }
    return Files::Write(path, file) ? length : -1;
}

int vantix_fileread(const char* name, void* buffer, int capacity, bool isProtected) {
    const std::string path = PathOf(name);
    if (path.empty()) return -1;
    auto file = Files::Read(path);
    if (!file) return -1;
    const int size = static_cast<int>(file->size());
    const int head = isProtected ? 1 : 0;
    if (size <= head) return -3;
    if (isProtected) {
        if (size - head > capacity || (*file)[0] != Sum(*file)) return -2;
        for (uint8_t& byte : *file) byte = std::rotr(byte, kRotation);
    }
    std::memcpy(buffer, file->data() + head, std::min(size - head, std::max(capacity, 0)));
    return size;
}

bool vantix_fileremove(const char* name) {
    const std::string path = PathOf(name);
    return !path.empty() && Files::Remove(path);
}
