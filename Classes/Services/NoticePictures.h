#pragma once

// Pictures of the notice pop-up's entries. The server sends each once; they stay in the writable folder.

bool Check_ADFileTexture(int index);  // loads the entry's picture anew; false if there is none

// Stores the picture of an entry and loads it. 0 if its file name is not allowed or the picture is damaged, -1 if
// writing failed.
int Download_ADFileName(int index, const void* data, int length);
