#pragma once
// The two folders the app knows: its assets, which it only reads, and its writable folder, which only its owner can
// open. A file is written whole or not at all: if the program ends halfway, the old file stays.

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Files {

using Bytes = std::vector<unsigned char>;

std::string Writable();                       // ends in a slash; made when it is missing
void SetWritable(const std::string& folder);  // for --home; call it before anything is read
std::string Assets();  // ends in a slash; KESTRUNE_ASSETS, or `assets` beside the program, or in the build
std::string FullPath(const std::string& name);  // of an asset by its name; a path that starts with a slash stays

bool Exists(const std::string& path);
std::optional<Bytes> Read(const std::string& path);                        // nothing when it cannot be read to its end
bool Write(const std::string& path, std::span<const unsigned char> data);  // 0600; by a temporary file and a rename
bool Write(const std::string& path, std::string_view text);
bool Remove(const std::string& path);
bool Rename(const std::string& from, const std::string& to);
std::vector<std::string> List(const std::string& folder);  // names of the plain files in it, sorted
bool CanWrite();                                           // into the writable folder, at this moment

// Hold this while you read a file of the writable folder and write it anew: another window of the app may do the same.
// Never hold two at a time: the second would wait for the first.
class FolderLock {
public:
    FolderLock();
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

private:
    int m_folder;
};

// Whether a name from outside may become a file in the writable folder: it must have no path, no leading dot, and no
// ending that the app's own files have.
bool IsPlainName(std::string_view name);

}  // namespace Files
