/*
 * Lays out twelve animals as pairs of buttons and, after a second popup has confirmed the choice,
 * sends it to the server. The number of the animal travels in the button's tag: the constructor
 * adds it to kFirstAnimal and OnPress() takes it off again.
 */
#include "Popups/Profile/AnimalSelect.h"

#include "Net/SocketMng.h"
#include "Services/Sounds.h"
#include "UI/Avatar.h"

CUI_AnimalSelect::CUI_AnimalSelect() {
    constexpr int kAnimals = 12, kColumns = 4;
    MakeFrame({.frame = 3, .title = Txt::AnimalTitle, .with_close = false});
    Make_TextTTF(m_pContentLayer, {.text = Txt::ChooseAnimal, .y = -320, .z = 2, .size = 32});
    for (int i = 0; i < kAnimals; ++i) {
        // Four columns, 149 apart and centred on 0, and three rows, 232 apart. For i = 5 that is
        // column 1, row 1: x = -74.5, y = 40.
        const float x = i % kColumns * 149 - 223.5f, y = i / kColumns * 232 - 192.0f;
        // The picture can be pressed as well as the name below it.
        AddButton({.file = "common/avatar/avatar_bg.webp", .x = x, .y = y, .z = 2, .tag = kFirstAnimal + i});
        Put_Avatar(m_pContentLayer, {.animal = i + 1}, x, y);
        AddButton({.file = "common/avatar/avatar_button.webp",
                   .text = Numbered(Txt::Animal1, i + 1),
                   .x = x,
                   .y = y + 91,
                   .z = 2,
                   .tag = kFirstAnimal + i,
                   .size = 28,
                   .color = kBlack});
    }
}

void CUI_AnimalSelect::OnPress(int tag) {
    My_PlaySound(kClick);
    // Tags 33 to 44 become animals 1 to 12.
    const int animal = tag - kFirstAnimal + 1;
    // The callback copies animal, because it runs after OnPress() has returned. Any result but kOk
    // sends nothing and leaves the choice open.
    CUI_AnimalSelectOK::create(animal)->showPopup(this, {.on_result = [animal](int result) {
                                                      if (result == CUI_AnimalSelectOK::kOk)
                                                          Send(MSG_ANIMAL_REQ, OptionRequest(animal));
                                                  }});
}

CUI_AnimalSelectOK::CUI_AnimalSelectOK(int animal) {
    // Closing uses the same tag as the Cancel button.
    m_nCloseTag = kCancel;
    MakeFrame({.title = Txt::AnimalTitle, .with_close = false});
    Put_Avatar(m_pContentLayer, {.animal = animal}, 0, -140);
    Make_Lines(m_pContentLayer, 35, 180,
               {{.text = Fill(Txt::AskAnimal, Text(Numbered(Txt::AnimalInSentence1, animal))),
                 .z = 2,
                 .size = 32,
                 .width = 620},
                {.text = Txt::AnimalOnlyOnce, .z = 2, .color = kMist, .width = 620}});
    AddButton({.look = kMain, .text = Txt::Ok, .x = -150, .y = 200, .z = 4, .tag = kOk});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 200, .z = 4, .tag = kCancel});
}
