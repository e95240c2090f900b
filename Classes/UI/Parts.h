#pragma once

#include <string>

#include "Engine/Layer.h"

// Small pieces that several screens show alike

void Make_Logo(Node* layer, int tag, bool small = false);
void Time_Battery(Node* layer, int tag, int z = 2);         // the clock; call it every frame
void RainBGMonoff(Node* layer, int tag, bool draw = true);  // rain sound and its check box: tag to tag + 3
void Make_Baduk_BG(Node* layer, int z);                     // the board that the user chose
std::string BoardPicture();
std::string StonePicture(int color, int lines = 19);  // 1 black, 2 white; below 19 lines by size
int changeGiboTabIndex(
    int tab = -1);  // record list of a tab: 0 own, 1 professional, 2 received, 3 bookmarks, 4 gold member
bool Open_Address(const std::string& address);  // http and https only

void Make_StartGameOver(Node* layer);  // fades out and ends the app
void Quit(Node* layer);                // the same, after logging out
