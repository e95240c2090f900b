#pragma once

// The doors between screens: each function opens one, and scenes know each other only through them. The first call
// wins: until the new screen is shown, further calls do nothing.

struct TitleEntry {
    bool from_loading = false;
    bool reconnects = false;  // drops the old connection and makes a new one
    bool expected = false;    // the user knows the reason, so no message explains it
    bool comes_back = false;  // the login leads back to the present screen, kept as it is
    float fade = 0.7f;
};

struct LobbyEntry {
    bool new_account = false;
    bool restore_records = false;
    bool restore_watch = false;
    bool single_menu = false;  // opens the menu of the offline games
    bool goes_on = false;      // returns to the waiting screen, unless the user has an unfinished game
};

struct AIEntry {
    bool rank_test = false;
    bool continue_saved = false;
    int type = 0;  // which computer a rank test is against: 0 certifies 9 kyu, 1 certifies 1 kyu
};

struct MATCH_INFO;

void ShowTitle(const TitleEntry& entry = {});
void ShowLobby(const LobbyEntry& entry = {});
void ShowGame();
void ShowMatch(const MATCH_INFO& match, bool comes_back);

// At most one screen waits, as it was: the last one that a match or a lost connection interrupted with `comes_back`.
void GoBack();  // to the waiting screen, or to the lobby if there is none
bool HasWaitingScreen();
void DropWaitingScreen();

void ShowWatch();
void ShowReplay();
void ShowAIGame(const AIEntry& entry = {});
void ShowTogether(bool continue_saved = false);
void ShowJoseki();

bool IsLeaving();  // whether another screen is opening, or the app is ending
