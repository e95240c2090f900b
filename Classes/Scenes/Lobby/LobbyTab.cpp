/*
 * Holds what the five tabs share: opening a page, the two large buttons, and the row of buttons
 * that chooses a list. Open stores the page before it calls Make, because the helpers here add
 * their nodes to m_pTab; they need an open tab.
 */
#include "Scenes/Lobby/LobbyTab.h"

#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Rows.h"

void CLobbyTab::Open(Node* page) {
    m_pTab = page;
    Make();
}

static void Make_TabButton(Node* tab, ButtonSpec spec, std::function<void()> on_click) {
    spec.on_click = [on_click = std::move(on_click)](int) {
        My_PlaySound(kClick);
        on_click();
    };
    // These values replace whatever the caller has put into the spec.
    spec.z = 4;
    spec.size = 36;
    spec.outline_width = 2;
    Make_Button(tab, spec);
}

void CLobbyTab::Make_BigButton(Txt text, std::function<void()> on_click, const char* file) {
    Make_TabButton(m_pTab, {.file = file, .text = text, .y = 395, .tag = kBigButton}, std::move(on_click));
}

void CLobbyTab::Make_DeleteButton(Txt text, std::function<void()> on_click) {
    Make_TabButton(m_pTab, {.file = "lobby/button_friend_delete1.webp", .text = text, .y = 550, .tag = kDeleteButton},
                   std::move(on_click));
}

void CLobbyTab::ShowUse(int button, bool has_use) {
    Set_ButtonState(m_pTab, button, has_use ? ButtonState::On : ButtonState::Asleep);
}

void CLobbyTab::Make_SubTabs(const SubTabs& spec) {
    TabSpec row{.open = spec.open, .on_open = spec.on_open, .refresh = true, .y = -310, .tag = kSubTabs};
    const int last = static_cast<int>(spec.texts.size()) - 1;
    for (int i = 0; i <= last; ++i) {
        // The first button is tested before the last, so a single one gets the left picture.
        const char* side = i == 0 ? "left" : i == last ? "right" : "center";
        // Centres the row on x = 0. With a step of 200, three buttons stand at -200, 0 and 200,
        // and two at -100 and 100.
        row.tabs.push_back({.x = spec.step * static_cast<float>(2 * i - last) / 2,
                            .tag = spec.tag + i * spec.tag_step,
                            .on = FillText(spec.on, {side}),
                            .off = FillText(spec.off, {side}),
                            .text = spec.texts[i],
                            .ink = spec.ink,
                            .outline = spec.outline,
                            .size = spec.size + ByNation(4, 0, 0, 0)});
    }
    // Takes away the old row first, so that a repeated call leaves one node with this tag.
    Safe_RemoveChildTag(m_pTab, {kSubTabs});
    Make_TabRow(m_pTab, row);
}
