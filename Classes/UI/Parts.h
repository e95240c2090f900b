#pragma once

#include <string>

#include "GameLogic/BoardGeometry.h"
#include "GameLogic/RecodeManager.h"
#include "UI/NodeFactory.h"

// Small parts that several screens have in common

void Make_Logo(Node* layer, int tag, bool small = false);
void Time_Battery(Node* layer, int tag, int z = 2);         // the clock, no battery; call it every frame
void RainBGMonoff(Node* layer, int tag, bool draw = true);  // rain sound and its check box: tag to tag + 3

// The board under the stones: that of the bought theme, or of the settings. Each smaller size has its own picture.
Sprite* Make_Baduk_BG(Node* layer, int z, int tag = 0, BoardLayout layout = kNormal, int lines = 19);
std::string BoardPicture();
std::string StonePicture(int color, int lines = 19, bool theme = true);  // 1 black, 2 white; below 19 lines by size

void Make_MainButton(Node* screen, ButtonSpec button);  // the large button between the players' panels

// The four places in the row below the players, from the left, each with the tags of the buttons that may be there
using BoardRow = int[4][3];
// Makes a button of that row, in place of the one with its tag. If it is not `on`, it is grey and disabled, or says
// `why_off` when it is pressed.
void Make_BoardButton(Node* screen, const BoardRow& row, ButtonSpec button, bool on, Txt why_off = Txt::None);

// Which record list a tab shows: 0 own, 1 professional, 2 received, 3 bookmarks, 4 gold member. -1: the tab shown last
int changeGiboTabIndex(int tab = -1);
CKestruneRecodeManager& ShownRecords();  // the set behind the record tab shown last: received, bookmarks or own

bool Open_Address(const std::string& address);  // opens the browser; only for http and https
// Fades out and ends the app after a second. With `may_end`, it waits until that returns true, but for six seconds at
// most.
void Make_StartGameOver(Node* layer, std::function<bool()> may_end = {});
bool IsAppClosing();     // whether the app is fading out
void Quit(Node* layer);  // logs out first
