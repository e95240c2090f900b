#pragma once

#include "UI/Popup.h"

// The twelve animals, one of which every user must choose. It asks for confirmation and sends the choice itself. It
// cannot be closed: the owner removes it when the server has accepted a choice.
class CUI_AnimalSelect : public UI_PopupWindowBase {
public:
    enum { kFirstAnimal = 33 };
    static CUI_AnimalSelect* create() { return Autoreleased(new CUI_AnimalSelect); }
    const char* className() const override { return "AnimalSelect"; }

protected:
    void OnPress(int tag) override;

private:
    CUI_AnimalSelect();
};

// Asks the user to confirm the chosen animal.
class CUI_AnimalSelectOK : public UI_PopupWindowBase {
public:
    enum Result { kOk = 52, kCancel = 53 };
    static CUI_AnimalSelectOK* create(int animal) { return Autoreleased(new CUI_AnimalSelectOK(animal)); }
    const char* className() const override { return "AnimalSelectOK"; }

private:
    explicit CUI_AnimalSelectOK(int animal);
};
