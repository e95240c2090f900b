#pragma once

#include "GameLogic/KiboData.h"
#include "GameLogic/RecodeManager.h"

// More functions for the files of the writable folder and for kept games

bool vantix_filecheck(const char* name);  // there is such a file
bool vantix_filename_change(const char* oldName, const char* newName);

// The whole path of a picture, with ".webp" or as it is called. Empty for no name.
std::string Get_ImageFileName(const char* name);
std::string Get_ImageFileNameNotExtension(const char* name);

// Adds the current record of g_RecodeManager, whose list must have an entry i, to the set. 1 when the copy is there.
int Save_FilePro(CKestruneRecodeManagerPlus& set, int i);

// Empties a game that was read
inline void Release(CKiboData& game) { game = {}; }
inline void Create(CKiboData& game) { game = {}; }
