/*
 * Short forms over the file store: PathOf turns a name into a path, and an empty path makes the
 * check and the renaming fail before any file is touched.
 */
#include "Spare/Records/Records.h"

#include "Engine/Files.h"
#include "GameLogic/FileStore.h"

bool vantix_filecheck(const char* name) {
    const std::string path = PathOf(name);
    return !path.empty() && Files::Exists(path);
}

bool vantix_filename_change(const char* oldName, const char* newName) {
    const std::string from = PathOf(oldName), to = PathOf(newName);
    return !from.empty() && !to.empty() && Files::Rename(from, to);
}

std::string Get_ImageFileName(const char* name) {
    const std::string path = PathOf(name);
    return path.empty() ? path : path + ".webp";
}

std::string Get_ImageFileNameNotExtension(const char* name) { return PathOf(name); }

int Save_FilePro(CKestruneRecodeManagerPlus& set, int i) {
    // Append is tried only once Get_List has accepted i.
    return g_RecodeManager.Get_List(i) && set.Append(g_RecodeManager.m_Current);
}
