#pragma once

#include <cstdint>
#include <string>

// The app's own files, by their name in the writable folder. A protected file carries a check byte before its data, and
// every data byte is rotated, so that a damaged or hand-edited file is refused. A name with a slash is refused.

// Writes the whole file or leaves the old one. Returns the length, or -1 if that failed.
int vantix_filesave(const char* name, const void* data, int length, bool isProtected);

// Reads up to capacity bytes. Returns the size of the file with its check byte; -1 if it cannot be read, -2 if a
// protected file is damaged or does not fit, -3 if the file is empty. After an error the buffer is as it was.
int vantix_fileread(const char* name, void* buffer, int capacity, bool isProtected);

bool vantix_fileremove(const char* name);  // false also when there was none
std::string PathOf(const char* name);      // empty for a name that is refused

// What protects a file. Restoring changes nothing when the check byte does not fit.
uint8_t convert_checksum(uint8_t* data, int length);  // returns the check byte
bool convert_checksum_restore(uint8_t* data, int length, uint8_t check);
void rotate_bit(uint8_t& value, int n);  // to the right, for a negative n to the left
