#pragma once

// Pictures of the notice pop-up's entries. The server sends each once; they stay in the writable folder.

bool Check_ADFileTexture(int index);  // the entry's picture is there, and loaded anew

// Keeps the picture of an entry. 0 also when the entry names no file that may be written, -1 when writing failed.
int Download_ADFileName(int index, const void* data, int length);
