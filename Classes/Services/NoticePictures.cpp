#include "Services/NoticePictures.h"

#include "Engine/Files.h"
#include "Engine/Texture.h"
#include "GameLogic/FileStore.h"
#include "State/Lists.h"

// The server chooses the file names, so only plain names are accepted, and none that the app uses itself.
static std::string FileOf(int index) {
    if (index < 0 || index >= static_cast<int>(g_NoticeADInfo.entries.size())) return "";
    const std::string name = Str(g_NoticeADInfo.entries[index].file_name);
    return Files::IsPlainName(name) ? name : "";
}

bool Check_ADFileTexture(int index) {
    const std::string name = FileOf(index);
    return !name.empty() && TextureCache::get().reload(Files::Writable() + name);
}

int Download_ADFileName(int index, const void* data, int length) {
    const std::string name = FileOf(index);
    if (name.empty()) return 0;
    const int written = vantix_filesave(name.c_str(), data, length, false);
    return written > 0 ? Check_ADFileTexture(index) : written;
}
