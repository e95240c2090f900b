#pragma once

// The doors between screens. Scenes know each other only through these functions. The first door opened wins: until
// the new screen stands, further calls do nothing.

struct TITLE_ENTRY {
    bool from_loading = false;
    bool lost_line = false;   // the connection is lost, or given up here: it is started anew
    bool expected = false;    // the user knows why he is here: nothing explains it
    bool comes_back = false;  // the login leads back to this screen, as it is now
    float fade = 0.7f;
};

struct LOBBY_ENTRY {
    bool new_account = false;
    bool restore_records = false;
    bool restore_watch = false;
    bool single_menu = false;  // opens the menu of the offline games
    bool goes_on = false;      // leads on to the screen that waits, unless a game of the user still runs
};

struct AI_ENTRY {
    bool rank_test = false;
    bool continue_saved = false;
    int type = 0;  // of the computer in a rank test: 0 certifies 9 kyu, 1 certifies 1 kyu
};

struct MATCH_INFO;

void ShowTitle(const TITLE_ENTRY& entry = {});
void ShowLobby(const LOBBY_ENTRY& entry = {});
void ShowGame();
void ShowMatch(const MATCH_INFO& match, bool comes_back);

// One screen waits at most, as it was: the last that a match or a lost line has interrupted with `comes_back`.
void GoBack();  // to the screen that waits, else to the lobby
bool HasWaitingScreen();
void DropWaitingScreen();

void ShowWatch();
void ShowReplay();
void ShowAIGame(const AI_ENTRY& entry = {});
void ShowTogether(bool continue_saved = false);
void ShowJoseki();

bool IsLeaving();  // a change of screen is under way, or the end of the app
