#pragma once

#include <array>

#include "UI/Popup.h"

// How the app looks. The first tab holds board, stones, their sound, the language and the screen fit, which are stored
// by Apply. The second holds the themes, which the server keeps. Apply uses the choices of both tabs. Buying a theme
// does not apply them.
class CUI_DisplayOption : public UI_PopupWindowBase {
public:
    enum Tag {
        kDisplayTab = 4,
        kThemeTab,
        kOk = 9,
        kCancel,
        kBoard = 111,  // this and the next three: the first of four buttons each
        kStones = 121,
        kSound = 131,
        kLanguage = 141,
        kExactFit = 161,
        kShowAll,
        kTheme = 171
    };
    static CUI_DisplayOption* create();
    const char* className() const override { return "DisplayOption"; }
    bool OnMessage(int id, MsgReader& body) override;

protected:
    void OnPress(int tag) override;

private:
    enum Row { kBoardRow, kStoneRow, kSoundRow, kLanguageRow, kRows };
    enum { kNoTheme = -1, kUntouched = 65535 };
    struct Choices {
        std::array<int, kRows> rows;  // each 1 to 4
        int fit;
        bool operator==(const Choices&) const = default;
    };

    void Make_TabInfo(bool themes);
    void MakeDisplayPage();
    void MakeThemePage();
    void AddToPage(ButtonSpec);
    void AL_SoundPlay(int set);
    void Set_Config(bool theme_chosen = false);
    void ApplyTheme();

    Choices m_Opening{}, m_Chosen{};
    bool m_bThemes = false;
    int m_nTheme = kUntouched;  // chosen: 0 to 3
    Node* m_pPage = nullptr;
};

// Asks whether to buy a theme. The server's answer goes to CUI_DisplayOption.
class CUI_DisplayShop : public UI_PopupWindowBase {
public:
    enum Tag { kCancel = 3, kBuy };
    static CUI_DisplayShop* create(int theme);

protected:
    void OnPress(int tag) override;

private:
    int m_nTheme = 0;
};
