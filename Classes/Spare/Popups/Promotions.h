#pragma once

#include <vector>

#include "UI/Popup.h"

// Popups that no screen opens at present.

// Offers coins for watching an advert, or for installing another game.
class CUI_ADChoose : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kWatch = 4, kInstall = 5 };
    static CUI_ADChoose* create() { return Autoreleased(new CUI_ADChoose); }
    const char* className() const override { return "ADChoose"; }

private:
    CUI_ADChoose();
};

struct AppAdvert {
    std::string name;
    int reward = 0;
    bool hidden = false;
    std::string picture{};  // a file of the writable folder
    std::string link{};
};

// Other games whose installation is rewarded. A button has the number of its entry, whatever row it stands in.
class CUI_ADPopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kFirstEntry = 7 };
    static constexpr int kMostEntries = 5;
    static CUI_ADPopup* create(const std::vector<AppAdvert>& entries) { return Autoreleased(new CUI_ADPopup(entries)); }
    const char* className() const override { return "ADPopup"; }

private:
    explicit CUI_ADPopup(const std::vector<AppAdvert>& entries);
    void Make_ADGame(const AppAdvert& entry, int tag, float y);
};

// Plays the animation of a promotion or a demotion, where one is registered. Every button closes it.
class CUI_SpinePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kGoOn = 5 };
    static CUI_SpinePopup* create() { return Autoreleased(new CUI_SpinePopup); }
    const char* className() const override { return "SpinePopup"; }

    void Make_RankUp();  // uses up the change of rank that the last game has left

protected:
    void OnPress(int tag) override;

private:
    CUI_SpinePopup() { MakeFrame({.title = Txt::FreeCoinsButton}); }
};
