/*
 * Saves, loads and removes files by name, under the path that PathOf builds. A protected save
 * rotates a copy of the data, sums it and puts the sum in front; the read undoes this in its own
 * copy before it fills the caller's buffer. The sum covers the rotated bytes, so after a change of
 * kRotation older files would still pass the check but come back garbled.
 */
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

uint8_t Sum(const uint8_t* data, int length) { return static_cast<uint8_t>(std::accumulate(data, data + length, 0u)); }

}  // namespace

std::string PathOf(const char* name) {
    return !name || !*name || std::strchr(name, '/') ? "" : Files::Writable() + name;
}

int vantix_filesave(const char* name, const void* data, int length, bool isProtected) {
    const std::string path = PathOf(name);
    if (path.empty() || length < 0) return -1;
    const auto* bytes = static_cast<const uint8_t*>(data);
    Files::Bytes file(bytes, bytes + length);
    if (isProtected) {
        // Runs before the insert, so the check byte is neither rotated nor summed.
        const uint8_t check = convert_checksum(file.data(), length);
        file.insert(file.begin(), check);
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
    if (isProtected &&
        (size - head > capacity || !convert_checksum_restore(file->data() + head, size - head, file->front())))
        return -2;
    // A negative capacity copies nothing instead of turning into a huge size_t.
    std::memcpy(buffer, file->data() + head, std::min(size - head, std::max(capacity, 0)));
    return size;
}

bool vantix_fileremove(const char* name) {
    const std::string path = PathOf(name);
    return !path.empty() && Files::Remove(path);
}

// Bytes 0x01 and 0x20 become 0x08 and 0x01, which gives the check byte 0x09.
uint8_t convert_checksum(uint8_t* data, int length) {
    for (int i = 0; i < length; ++i) rotate_bit(data[i], -kRotation);
    return Sum(data, length);
}

bool convert_checksum_restore(uint8_t* data, int length, uint8_t check) {
    if (Sum(data, length) != check) return false;
    for (int i = 0; i < length; ++i) rotate_bit(data[i], kRotation);
    return true;
}

void rotate_bit(uint8_t& value, int n) { value = std::rotr(value, n); }
