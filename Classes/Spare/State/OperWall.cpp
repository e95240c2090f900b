/*
 * Keeps the list of pictures in memory and in two files, one for the count and one for the raw
 * records. Awake() empties the list before loading, because LoadList() appends and would otherwise
 * double it.
 */
#include "Spare/State/OperWall.h"

#include <algorithm>

#include "GameLogic/FieldText.h"
#include "GameLogic/FileStore.h"

static const char* const kCountFile = "OperWall_DownLoadCheck_Count.dat";
static const char* const kListFile = "OperWall_DownLoadCheck.dat";
static constexpr int kPictureBytes = sizeof(COperWallList::PICTURE), kMostPictures = 10'000;

COperWallList& OperWallList() {
    static COperWallList list;
    return list;
}

void COperWallList::Awake() {
    pictures.clear();
    LoadList();
}

bool COperWallList::LoadList() {
    int32_t count = 0;
    // The limit is checked before the count is used for memory and sizes.
    if (vantix_fileread(kCountFile, &count, sizeof count, true) < 0 || count < 1 || count > kMostPictures) return false;
    std::vector<PICTURE> kept(count);
    const int bytes = count * kPictureBytes;
    // Reads into a separate vector, so a failed read leaves `pictures` as it was. Success is the
    // size plus one: 229 for three pictures of 76 bytes.
    if (vantix_fileread(kListFile, kept.data(), bytes, true) != bytes + 1) return false;
    pictures.insert(pictures.end(), kept.begin(), kept.end());
    return true;
}

// An empty list is saved too: otherwise its last picture would come back.
bool COperWallList::SaveList() const {
    const auto count = static_cast<int32_t>(pictures.size());
    return vantix_filesave(kListFile, pictures.data(), count * kPictureBytes, true) >= 0 &&
           vantix_filesave(kCountFile, &count, sizeof count, true) >= 0;
}

// Compares beginnings, so an empty name deletes the first picture, if there is one.
bool COperWallList::DeleteByName(std::string_view name) {
    const auto found =
        std::ranges::find_if(pictures, [name](const PICTURE& one) { return Str(one.name).starts_with(name); });
    if (found == pictures.end()) return false;
    pictures.erase(found);
    return true;
}

int COperWallList::FindOperWallDataIndex(int a, int b) const {
    for (int i = 0; i < std::ssize(entries); ++i)
        if (entries[i].key[0] == a && entries[i].key[1] == b) return i;
    return -1;
}
